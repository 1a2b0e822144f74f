import { type RefObject, useRef } from 'react';
import type { TextInput } from 'react-native';
import { useOutsidePress } from '@/platform/presses/outsidePress';
import { completeMobile, toOnlyDigits } from '@/texts/format';
import { useHandler } from '../hooks';
import type { VeltoTextInputProps } from './types';

type SubmitEvent = Parameters<NonNullable<VeltoTextInputProps['onSubmitEditing']>>[0];

const countPluses = (text: string) => text.split('+').length - 1;

/**
 * Puts the 7 before a mobile number that was typed without it, when the field is left or sent. A number that was there
 * before, and that nobody has changed, stays as it is.
 */
export function useMobile(field: RefObject<TextInput | null>, shown: string, props: VeltoTextInputProps) {
  const { keyboardType, textContentType, onChangeText } = props;
  const isPhone = keyboardType === 'phone-pad' || textContentType === 'telephoneNumber';
  const isTyped = useRef(false);
  /** The mask puts a "+" before every number: only the user's own says that he has named the country. */
  const hasOwnPlus = useRef(false);

  const complete = useHandler(() => {
    const written = `${hasOwnPlus.current ? '+' : ''}${toOnlyDigits(shown)}`;
    const whole = completeMobile(written);
    const isShort = isTyped.current && whole !== written;
    isTyped.current = false;
    if (isShort) onChangeText?.(whole);
    return isShort;
  });
  // On phones a button can be pressed while the field keeps the focus.
  useOutsidePress(field, complete, isPhone);

  const leave = useHandler(() => props.onBlur?.());
  const submit = useHandler((event: SubmitEvent) => props.onSubmitEditing?.(event));
  /** The form judges and sends what it holds by then. */
  const completeBefore =
    <Event>(handle: (event: Event) => void) =>
    (event: Event) => {
      if (complete()) setTimeout(() => handle(event));
      else handle(event);
    };

  return {
    notice: (typed: string) => {
      const isAdded = countPluses(typed) > countPluses(shown);
      // Some fields show the digits alone.
      const isLeft = typed.includes('+') || (typed !== '' && !shown.includes('+'));
      hasOwnPlus.current = isAdded || (hasOwnPlus.current && isLeft);
      isTyped.current = true;
    },
    handlers: isPhone && { onBlur: completeBefore(leave), onSubmitEditing: completeBefore(submit) },
  };
}
