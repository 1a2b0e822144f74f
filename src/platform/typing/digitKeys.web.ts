import type { DigitKey, ListenToDigitKeys } from './digitKeys.types';

export const listenToDigitKeys: ListenToDigitKeys = (view, onKey) => {
  const element = view as unknown as HTMLElement;
  const takeFocus = () => element.focus({ preventScroll: true });
  const handleKey = ({ key, ctrlKey, metaKey, altKey }: KeyboardEvent) => {
    if (ctrlKey || metaKey || altKey) return;
    if (/^\d$/.test(key)) onKey(key as DigitKey);
    if (key === 'Backspace') onKey('backspace');
  };
  // A button that goes away when it is pressed takes the focus with it, and so does a click beside the page.
  const keepFocus = () => document.activeElement === document.body && takeFocus();
  const keepFocusLater = () => setTimeout(keepFocus);
  // Sooner than the next key, which a timer may come too late for.
  const removals = new MutationObserver(keepFocus);

  const pressEvents = ['click', 'keydown', 'keyup', 'focusout'] as const;
  element.addEventListener('keydown', handleKey);
  for (const event of pressEvents) element.addEventListener(event, keepFocusLater);
  removals.observe(element, { childList: true, subtree: true });
  takeFocus();
  return () => {
    element.removeEventListener('keydown', handleKey);
    for (const event of pressEvents) element.removeEventListener(event, keepFocusLater);
    removals.disconnect();
  };
};
