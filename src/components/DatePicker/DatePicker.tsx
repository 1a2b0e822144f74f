/*
 * Offers the promise-based date dialog as an imperative handle with an observable answer. A date
 * that comes back becomes formatted text with success; undefined becomes dismissed.
 */
import dayjs from 'dayjs';
import { type Ref, useImperativeHandle } from 'react';
import { from, map, type Observable } from 'rxjs';
import { DateUtil } from '@/texts/DateUtil';
import { useDateDialog } from './useDateDialog';

export enum IDataPickerStatus {
  success = 'success',
  dismissed = 'dismissed',
}

export interface DatePickerResult {
  status: IDataPickerStatus;
  /** "DD.MM.YYYY", only with success. */
  date?: string;
}

export interface DatePickerHandle {
  /** Gives one answer. */
  open: (date?: Date) => Observable<DatePickerResult>;
}

const toResult = (date?: Date): DatePickerResult =>
  date
    ? { status: IDataPickerStatus.success, date: dayjs(date).format(DateUtil.DATEPICKER_FORMAT) }
    : { status: IDataPickerStatus.dismissed };

/** Asks for a date and gives it as text. */
export function DatePicker({ ref }: { ref?: Ref<DatePickerHandle> }) {
  const { askDate, dateSheet } = useDateDialog();
  // askDate runs at the call of open, not at the subscription, so the dialog appears even if
  // nobody subscribes.
  useImperativeHandle(ref, () => ({
    open: (date = new Date()) => from(askDate({ value: date })).pipe(map(toResult)),
  }));
  // Must be rendered, or the wheel on iOS has no place to appear.
  return dateSheet;
}
