/*
 * Asks for a date in Android's own dialog, or draws the system's wheel in place.
 */
import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { DateWheel as DateWheelType, PickDate } from './datePicker.types';

export const pickDate: PickDate = (question) =>
  new Promise((resolve) => {
    DateTimePickerAndroid.open({
      ...question,
      is24Hour: true,
      onValueChange: (_, date) => resolve(date),
      // Backing out settles the promise too; otherwise whoever awaits the answer would wait for
      // ever.
      onDismiss: () => resolve(undefined),
    });
  });

export const DateWheel: DateWheelType = ({ onChange, ...question }) => (
  <DateTimePicker {...question} display="spinner" locale="ru" onValueChange={(_, date) => onChange(date)} />
);
