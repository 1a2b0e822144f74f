import type { RootState } from '../state';
import { employeesAC } from './actions';
import { getSingleEmployee } from './selectors';

/**
 * What reads an employee again after a change. The store has room for one: whoever looks at another employee by
 * now needs that one.
 */
export const readEmployeeAgain = (state: RootState, employee: { productId: string; memberId: string }) =>
  getSingleEmployee(state)?.id === employee.memberId ? [employeesAC.getEmployee(employee)] : [];
