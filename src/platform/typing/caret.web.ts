import { type RefObject, useLayoutEffect } from 'react';
import type { TextInput } from 'react-native';

const getSigns = (text: string) => text.toLowerCase().match(/[\p{L}\p{N}]/gu) ?? [];

/** How many of the signs are still shown: a mask drops those that it refuses. */
const countKept = (signs: string[], shown: string[]) => {
  let kept = 0;
  for (const sign of signs) if (sign === shown[kept]) kept++;
  return kept;
};

/**
 * A mask rewrites what is typed, and browsers then move the caret to the end: the next digit would land there.
 * Called with what was typed, this takes the caret back behind the same letters and digits.
 */
export const holdCaret = (typed: string) => {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement) || field.value !== typed) return;
  const caret = field.selectionEnd;
  // At the end it stays there; some kinds of fields don't tell where it is.
  if (caret === null || caret === typed.length) return;
  const before = getSigns(typed.slice(0, caret));
  const isDeletedAhead =
    window.event instanceof InputEvent && window.event.inputType === 'deleteContentForward';
  // By then the field shows the masked text.
  queueMicrotask(() => {
    const { value } = field;
    if (value === typed) return;
    if (value === typed.replace(/\s/g, ' ')) return field.setSelectionRange(caret, caret);
    const shown = getSigns(value);
    const count = shown.length < getSigns(typed).length ? countKept(before, shown) : before.length;
    let place = 0;
    while (place < value.length && getSigns(value.slice(0, place)).length < count) place++;
    // The mask has put its own sign back: the next press of the key must reach what stands behind.
    while (isDeletedAhead && place < value.length && getSigns(value[place]).length === 0) place++;
    field.setSelectionRange(place, place);
  });
};

/** Browsers begin a text of several lines at its start, also in a field that takes the focus by itself. */
export const useCaretAtEnd = (field: RefObject<TextInput | null>, takesFocus?: boolean) =>
  useLayoutEffect(() => {
    const element = field.current as unknown as HTMLElement | null;
    if (takesFocus && element instanceof HTMLTextAreaElement) {
      element.setSelectionRange(element.value.length, element.value.length);
    }
  }, [field, takesFocus]);
