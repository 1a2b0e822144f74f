export { EDotType } from './EDotType';
export type { VeltoRadioButtonProps } from './Row';
export type { RadioItemId, RadioListGroup, RadioListItem } from './selection';
export { VeltoRadioButton } from './VeltoRadioButton';
export { VeltoRadioList, type VeltoRadioListProps } from './VeltoRadioList';
