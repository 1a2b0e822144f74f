import type { Group } from '@/server/operations/models';

export interface EmployeeSort {
  field: 'created' | 'name' | 'extension' | 'subst_ani_abonent';
  direction: 'ASC' | 'DESC';
}

export interface EmployeesState {
  groups: Group[];
  /** What is searched for in the groups' list. */
  filter: { name?: string | null };
  /** By name until another order is chosen. */
  sort?: EmployeeSort;
}

export const initialEmployees: EmployeesState = { groups: [], filter: { name: null } };
