/*
 * Asks for dates and times with the browser's own input fields, in a dialog or in place. toField
 * turns the date into the local text that such a field holds, and fromField turns the text back,
 * taking what the field doesn't show from the original value. Without a mode both treat the
 * question as one for a date.
 */
import dayjs from 'dayjs';
import texts from '@/texts/catalogue';
import type { DateQuestion, DateWheel as DateWheelType, PickDate } from './datePicker.types';
import { showDialog } from './dialogs.web';

const { date, time, datetime } = texts.dateFields;

const FIELDS = {
  date: { type: 'date', format: 'YYYY-MM-DD', title: date },
  time: { type: 'time', format: 'HH:mm', title: time },
  datetime: { type: 'datetime-local', format: 'YYYY-MM-DDTHH:mm', title: datetime },
};

const toField = ({ value, mode = 'date', minimumDate }: DateQuestion) => {
  const { type, format } = FIELDS[mode];
  const toText = (date: Date) => dayjs(date).format(format);
  return { type, value: toText(value), min: minimumDate && toText(minimumDate) };
};

/** The field says only what it shows: a time keeps its day, a date its time. */
const fromField = (text: string, { value, mode }: DateQuestion) => {
  const day = dayjs(value).format('YYYY-MM-DD');
  const time = dayjs(value).format('HH:mm:ss.SSS');
  // With a value on the 3rd at 14:30:20, a date field set to the 5th gives the 5th at 14:30:20,
  // and a time field set to 09:15 gives the 3rd at 09:15:00.
  const moment = mode === 'datetime' ? text : mode === 'time' ? `${day}T${text}` : `${text}T${time}`;
  return dayjs(moment).toDate();
};

export const pickDate: PickDate = (question) =>
  new Promise((resolve) => {
    // Without a bound min has to be an empty string: the input would turn undefined into a word.
    const { min = '', ...field } = toField(question);
    const input = Object.assign(document.createElement('input'), { ...field, min, required: true });
    const title = question.title ?? FIELDS[question.mode ?? 'date'].title;
    input.setAttribute('aria-label', title);
    input.addEventListener('keydown', ({ key, target }) => {
      if (key !== 'Enter') return;
      // Enter presses the last button, so OK has to stay last in the list below.
      (target as HTMLElement).closest('dialog')?.querySelector<HTMLElement>('button:last-of-type')?.click();
    });
    // The calendar keeps to the bound, the keyboard doesn't.
    const confirm = () => resolve(input.checkValidity() ? fromField(input.value, question) : undefined);
    showDialog(
      {
        title,
        isCancelable: true,
        buttons: [
          { text: texts.global.cancel, style: 'cancel', onPress: () => resolve(undefined) },
          { text: texts.global.ok, onPress: confirm },
        ],
      },
      input,
      () => resolve(undefined),
    );
  });

/**
 * An emptied field reports nothing, as its text makes no date.
 */
export const DateWheel: DateWheelType = ({ onChange, ...question }) => (
  <input
    {...toField(question)}
    onChange={({ target }) => target.value && onChange(fromField(target.value, question))}
  />
);
