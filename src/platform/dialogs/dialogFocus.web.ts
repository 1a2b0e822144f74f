import { focusInView, showDialog } from '../drawing/enlargedPage';
import type { HoldFocus } from './dialogFocus.types';

interface Scope {
  element: HTMLElement;
  /** What had the focus before. */
  previous: Element | null;
  onEscape: () => void;
}

const STOPS = 'a[href], button, input, select, textarea, [tabindex]';

const scopes: Scope[] = [];

/** Gives the focus to the page below all dialogs. */
let focusPage: (() => void) | undefined;
/** That page has changed under a dialog. */
let isWaiting = false;

/** Lets a new page take the focus at once, or when the last dialog has closed. */
export const whenFocusIsFree = (takeFocus: () => void) => {
  focusPage = takeFocus;
  isWaiting = scopes.length > 0;
  if (!isWaiting) takeFocus();
};

/** What had the focus before the element that has it now. */
let lastFocused: Element | null = null;
globalThis.document?.addEventListener('focusin', ({ relatedTarget }) => {
  lastFocused = relatedTarget as Element | null;
});

export const findStops = (element: HTMLElement) =>
  [...element.querySelectorAll<HTMLElement>(STOPS)].filter(
    (stop) => stop.tabIndex >= 0 && !stop.matches(':disabled') && stop.getClientRects().length > 0,
  );

/** Hears a key before the field that has the focus: text fields keep their keys to themselves. */
const handleKey = (event: KeyboardEvent) => {
  const scope = scopes.at(-1);
  // The system's own dialog answers for itself, and so does a word that is still being put together.
  if (!scope || event.isComposing || document.querySelector('dialog[open]')) return;
  if (event.key === 'Escape' && !event.defaultPrevented) {
    event.preventDefault();
    scope.onEscape();
  }
  const { element } = scope;
  // The press that opened the dialog may still be held.
  if (event.key === 'Enter' && !event.repeat && document.activeElement === element) {
    const buttons = element.querySelectorAll<HTMLElement>('[role="button"]');
    if (buttons.length === 1) {
      event.preventDefault();
      buttons[0]?.click();
    }
  }
  if (event.key !== 'Tab') return;
  const stops = findStops(element);
  const focused = document.activeElement ?? element;
  const ahead = event.shiftKey ? Node.DOCUMENT_POSITION_PRECEDING : Node.DOCUMENT_POSITION_FOLLOWING;
  if (element.contains(focused) && stops.some((stop) => focused.compareDocumentPosition(stop) & ahead))
    return;
  // Forward, the browser takes the first step itself: it also stops at a text that only scrolls.
  if (!event.shiftKey && stops.length > 0) return element.focus({ preventScroll: true });
  event.preventDefault();
  (stops.at(-1) ?? element).focus();
};

export const holdFocus: HoldFocus = (dialog, onEscape) => {
  const element = dialog as unknown as HTMLElement;
  // A field that takes the focus by itself has it by now.
  const previous = element.contains(document.activeElement) ? lastFocused : document.activeElement;
  const scope: Scope = { element, previous, onEscape };
  if (scopes.length === 0) document.addEventListener('keydown', handleKey, true);
  scopes.push(scope);
  // Only once it is drawn: the browser would have to lay it out twice.
  const timer = setTimeout(() => {
    showDialog(element);
    if (element.contains(document.activeElement)) return;
    const chosen = element.querySelector<HTMLElement>('[role="radio"][aria-checked="true"]');
    (chosen ?? element).focus({ preventScroll: true });
  });
  // A sheet may put another page in place of the one with the pressed button.
  const observer = new MutationObserver(() => {
    if (scopes.at(-1) !== scope || document.activeElement !== document.body) return;
    element.focus({ preventScroll: true });
    showDialog(element);
  });
  observer.observe(element, { childList: true, subtree: true });

  return () => {
    clearTimeout(timer);
    observer.disconnect();
    scopes.splice(scopes.indexOf(scope), 1);
    if (scopes.length === 0) document.removeEventListener('keydown', handleKey, true);
    // A dialog opened from this one and still open has to return the focus further back.
    for (const other of scopes) if (element.contains(other.previous)) other.previous = scope.previous;
    const focused = document.activeElement;
    const isStillHere = element.contains(focused) || focused === document.body || !focused;
    if (isStillHere && scope.previous instanceof HTMLElement) focusInView(scope.previous);
    // What opened the dialog may be gone by now.
    const isLost = document.activeElement === document.body || element.contains(document.activeElement);
    const below = scopes.at(-1)?.element;
    if (below) {
      if (isLost) below.focus({ preventScroll: true });
    } else if (isWaiting || isLost) {
      isWaiting = false;
      focusPage?.();
    }
  };
};
