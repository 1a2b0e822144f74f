export interface EmployeeSort {
  field: 'created' | 'name' | 'extension' | 'subst_ani_abonent';
  direction: 'ASC' | 'DESC';
}
