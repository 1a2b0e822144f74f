export { EmployeeForm } from './EmployeeForm';
export { GroupsRinging } from './GroupsRinging';
export { type CalledMember, toCalledMember } from './groupsRingingOtherwise';
