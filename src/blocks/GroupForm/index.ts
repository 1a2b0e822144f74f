export { GroupForm, type GroupFormProps } from './GroupForm';
export { PaidNote } from './PaidOptions';
