import dayjs from 'dayjs';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { from, map, type Observable, Subject } from 'rxjs';
import { DateWheel, pickDate } from '@/platform/datePicker';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { IOSPickerAlertWrapper } from '../IOSPickerAlertWrapper';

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

/** Asks for a date: in the system's dialog on Android, on a wheel in a sheet on iOS. */
export function DatePicker({ ref }: { ref?: Ref<DatePickerHandle> }) {
  const [isIOSDataPickerVisible, setIsIOSDataPickerVisible] = useState(false);
  const [selectedDate, setSelectedDate] = useState(() => new Date());
  const answer = useRef<Subject<DatePickerResult>>(undefined);

  useImperativeHandle(ref, () => ({
    open: (date = new Date()) => {
      if (Device.isAndroid) return from(pickDate({ value: date })).pipe(map(toResult));
      const next = new Subject<DatePickerResult>();
      answer.current = next;
      setSelectedDate(date);
      setIsIOSDataPickerVisible(true);
      return next;
    },
  }));

  const finish = (date?: Date) => {
    answer.current?.next(toResult(date));
    answer.current?.complete();
    setIsIOSDataPickerVisible(false);
  };

  return (
    <IOSPickerAlertWrapper
      isVisible={isIOSDataPickerVisible}
      onClose={() => finish()}
      lastButtonText={texts.global.submit}
      lastButtonPress={() => finish(selectedDate)}
    >
      <DateWheel value={selectedDate} onChange={setSelectedDate} />
    </IOSPickerAlertWrapper>
  );
}
