/*
 * Passes digits and Backspace typed within a view to a callback until the returned function is
 * called.
 */
import type { DigitKey, ListenToDigitKeys } from './digitKeys.types';

export const listenToDigitKeys: ListenToDigitKeys = (view, onKey) => {
  const element = view as unknown as HTMLElement;
  const handleKey = ({ key, ctrlKey, metaKey, altKey }: KeyboardEvent) => {
    if (ctrlKey || metaKey || altKey) return;
    if (/^\d$/.test(key)) onKey(key as DigitKey);
    if (key === 'Backspace') onKey('backspace');
  };
  element.addEventListener('keydown', handleKey);
  // Key events reach the element only while the focus is inside it.
  element.focus({ preventScroll: true });
  return () => element.removeEventListener('keydown', handleKey);
};
