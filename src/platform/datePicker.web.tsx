/*
 * Asks for dates and times with the browser's own input fields. `toField` turns a question into
 * the field's texts, and `fromField` turns the typed text back into a Date, both in local time.
 * `pickDate` puts such a field into a dialog and answers once; `DateWheel` draws it in place and
 * reports each complete value.
 */
import dayjs from 'dayjs';
import type { DateQuestion, DateWheel as DateWheelType, PickDate } from './datePicker.types';
import { showDialog } from './dialogs.web';

const FORMATS = { date: 'YYYY-MM-DD', time: 'HH:mm' };

const toField = ({ value, mode = 'date', minimumDate, maximumDate }: DateQuestion) => {
  const format = (date?: Date) => date && dayjs(date).format(FORMATS[mode]);
  return { type: mode, value: format(value), min: format(minimumDate), max: format(maximumDate) };
};

/** The field says only what it shows: a time keeps its day, a date its time. */
const fromField = (text: string, { value, mode }: DateQuestion) => {
  const [first = 0, second = 0, third = 0] = text.split(/[-:]/).map(Number);
  const day = dayjs(value);
  // Months count from 0 here: "2024-03-15" becomes year 2024, month 2, day 15, with the hours of
  // `value`. Without a `mode` the text is read as a date.
  return (
    mode === 'time'
      ? day.hour(first).minute(second)
      : day
          .date(1)
          .year(first)
          .month(second - 1)
          .date(third)
  ).toDate();
};

export const pickDate: PickDate = (question) =>
  new Promise((resolve) => {
    // Assigned to an element, undefined would turn into the word "undefined", so a missing limit
    // gets a default.
    const { min = '', max = '', ...field } = toField(question);
    const input = Object.assign(document.createElement('input'), { ...field, min, max, required: true });
    const title = question.mode === 'time' ? 'Время' : 'Дата';
    input.setAttribute('aria-label', title);
    input.addEventListener('keydown', ({ key, target }) => {
      if (key !== 'Enter') return;
      (target as HTMLElement).closest('dialog')?.querySelector<HTMLElement>('button:last-of-type')?.click();
    });
    // An empty field or one beyond its limits is invalid, and then confirming answers the same as
    // backing out.
    const confirm = () => resolve(input.validity.valid ? fromField(input.value, question) : undefined);
    showDialog(
      {
        title,
        isCancelable: true,
        buttons: [
          { text: 'Отмена', style: 'cancel', onPress: () => resolve(undefined) },
          { text: 'Ок', onPress: confirm },
        ],
      },
      input,
      () => resolve(undefined),
    );
  });

export const DateWheel: DateWheelType = ({ onChange, ...question }) => (
  <input
    {...toField(question)}
    onChange={({ target }) => target.value && onChange(fromField(target.value, question))}
  />
);
