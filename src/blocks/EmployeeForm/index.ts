export { EmployeeForm } from './EmployeeForm';
