import { useRef, useState } from 'react';
import { DateWheel, pickDate } from '@/platform/dialogs/datePicker';
import type { DateQuestion, PickDate } from '@/platform/dialogs/datePicker.types';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { IOSPickerAlertWrapper } from '../IOSPickerAlertWrapper';

/**
 * Asks for a date, a time or both: in the system's dialog on Android, on a wheel in a sheet on iOS. The sheet must
 * stand somewhere in the screen.
 *
 *     const { askDate, dateSheet } = useDateDialog();
 *     const date = await askDate({ mode: 'time', value: start });
 */
export function useDateDialog() {
  const [question, setQuestion] = useState<DateQuestion>();
  const [isOpen, setIsOpen] = useState(false);
  const answer = useRef<(date?: Date) => void>(undefined);

  const askDate: PickDate = (asked) => {
    if (Device.isAndroid) return pickDate(asked);
    answer.current?.();
    setQuestion(asked);
    setIsOpen(true);
    return new Promise((resolve) => {
      answer.current = resolve;
    });
  };
  const finish = (date?: Date) => {
    answer.current?.(date);
    answer.current = undefined;
    setIsOpen(false);
  };

  const dateSheet = question && (
    <IOSPickerAlertWrapper
      isVisible={isOpen}
      header={question.title}
      onClose={() => finish()}
      additionalButtonText={texts.global.submit}
      additionalButtonPress={() => finish(question.value)}
      lastButtonText={texts.global.cancel}
      lastButtonPress={() => finish()}
    >
      <DateWheel {...question} onChange={(value) => setQuestion({ ...question, value })} />
    </IOSPickerAlertWrapper>
  );
  return { askDate, dateSheet };
}
