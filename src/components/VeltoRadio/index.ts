export { EDotType } from './EDotType';
export { Row as VeltoRadioButton, type VeltoRadioButtonProps } from './Row';
export type { RadioItemId, RadioListGroup, RadioListItem } from './selection';
export { VeltoRadioList, type VeltoRadioListProps } from './VeltoRadioList';
