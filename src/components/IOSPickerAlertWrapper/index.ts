export { IOSPickerAlertWrapper, type IOSPickerAlertWrapperProps } from './IOSPickerAlertWrapper';
export type { IOSPickerButton } from './PickerRow';
