export { VeltoPicker, type VeltoPickerItem, type VeltoPickerProps } from './VeltoPicker';
