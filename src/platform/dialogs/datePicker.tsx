/*
 * Asks with Android's dialogs, each wrapped in a promise that gives undefined on dismissal, or
 * draws the system's spinner in place.
 */
import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import type { DateQuestion, DateWheel as DateWheelType, PickDate } from './datePicker.types';

const open = ({ title: _, ...question }: DateQuestion & { mode: 'date' | 'time' }) =>
  new Promise<Date | undefined>((resolve) => {
    DateTimePickerAndroid.open({
      ...question,
      is24Hour: true,
      onValueChange: (_event, date) => resolve(date),
      onDismiss: () => resolve(undefined),
    });
  });

/** Android has one dialog for the date and another for the time. */
export const pickDate: PickDate = async (question) => {
  const { mode = 'date', value } = question;
  if (mode === 'date') return open({ ...question, mode });
  // For both, two dialogs follow each other: the day chosen in the first is the value the second
  // starts from, and backing out of the first ends the question.
  const day = mode === 'time' ? value : await open({ ...question, mode: 'date' });
  return day && open({ value: day, mode: 'time' });
};

export const DateWheel: DateWheelType = ({ onChange, title: _, ...question }) => (
  <DateTimePicker
    {...question}
    display="spinner"
    locale="ru"
    onValueChange={(_event, date) => onChange(date)}
  />
);
