export { DatePicker, type DatePickerHandle, type DatePickerResult, IDataPickerStatus } from './DatePicker';
