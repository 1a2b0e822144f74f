import type { DigitKey, ListenToDigitKeys } from './digitKeys.types';

export const listenToDigitKeys: ListenToDigitKeys = (view, onKey) => {
  const element = view as unknown as HTMLElement;
  const takeFocus = () => element.focus({ preventScroll: true });
  // A button that goes away when it is pressed takes the focus with it, and so does a click beside the page.
  const keepFocus = () => document.activeElement?.contains(element) && takeFocus();
  const keepFocusLater = () => setTimeout(keepFocus);
  const handleKey = ({ key, ctrlKey, metaKey, altKey }: KeyboardEvent) => {
    // A dialog that lay over the page has left it without focus, and a timer may come too late for the next key.
    keepFocus();
    const isBelow = !element.contains(document.activeElement);
    if (isBelow || ctrlKey || metaKey || altKey) return;
    if (/^\d$/.test(key)) onKey(key as DigitKey);
    if (key === 'Backspace') onKey('backspace');
  };

  const pressEvents = ['click', 'keydown', 'keyup', 'focusout'] as const;
  document.addEventListener('keydown', handleKey);
  for (const event of pressEvents) element.addEventListener(event, keepFocusLater);
  takeFocus();
  return () => {
    document.removeEventListener('keydown', handleKey);
    for (const event of pressEvents) element.removeEventListener(event, keepFocusLater);
  };
};
