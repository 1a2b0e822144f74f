export { DatePicker, type DatePickerHandle, type DatePickerResult, IDataPickerStatus } from './DatePicker';
export { useDateDialog } from './useDateDialog';
