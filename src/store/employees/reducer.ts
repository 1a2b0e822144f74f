/*
 * Keeps the employees' filter and sort, each replaced as a whole by its action while the other
 * stays as it was.
 */
import { EmployeesActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { type EmployeesState, initialEmployees } from './state';

export const EmployeesReducer = reduce<EmployeesState>(
  {
    [EmployeesActions.EmployeesFilterStart]: ({ payload }, state) => ({ ...state, filter: payload }),
    [EmployeesActions.SetEmployeeSort]: ({ payload }, state) => ({ ...state, sort: { ...payload } }),
  },
  initialEmployees,
);
