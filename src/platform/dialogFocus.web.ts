/*
 * Keeps the keyboard inside the topmost of the open dialogs. Each call of holdFocus pushes a scope
 * onto a shared stack, and one key listener on the document, there only while the stack has
 * entries, serves the last of them. The returned function takes its scope out again and gives the
 * focus back.
 */
import type { HoldFocus } from './dialogFocus.types';

interface Scope {
  element: HTMLElement;
  onEscape: () => void;
}

const STOPS = 'a[href], button, input, select, textarea, [tabindex]';

const scopes: Scope[] = [];

const findStops = (element: HTMLElement) =>
  [...element.querySelectorAll<HTMLElement>(STOPS)].filter(
    (stop) => stop.tabIndex >= 0 && !stop.matches(':disabled') && stop.getClientRects().length > 0,
  );

const handleKey = (event: KeyboardEvent) => {
  const scope = scopes.at(-1);
  // The system's own dialog answers for itself.
  if (!scope || document.querySelector('dialog[open]')) return;
  if (event.key === 'Escape' && !event.defaultPrevented) {
    event.preventDefault();
    scope.onEscape();
  }
  if (event.key !== 'Tab') return;
  const stops = findStops(scope.element);
  const focused = document.activeElement;
  const isInside = scope.element.contains(focused) && focused !== scope.element;
  // The edge is where the focus would leave, next is where it goes instead: with stops A, B and C,
  // Tab on C leads to A, and Shift+Tab on A to C.
  const [edge, next] = event.shiftKey ? [stops[0], stops.at(-1)] : [stops.at(-1), stops[0]];
  if (isInside && focused !== edge) return;
  event.preventDefault();
  (next ?? scope.element).focus();
};

export const holdFocus: HoldFocus = (dialog, onEscape) => {
  const element = dialog as unknown as HTMLElement;
  const previous = document.activeElement;
  const scope = { element, onEscape };
  if (scopes.length === 0) document.addEventListener('keydown', handleKey);
  scopes.push(scope);
  if (!element.contains(previous)) element.focus({ preventScroll: true });

  return () => {
    scopes.splice(scopes.indexOf(scope), 1);
    if (scopes.length === 0) document.removeEventListener('keydown', handleKey);
    const focused = document.activeElement;
    const isStillHere = element.contains(focused) || focused === document.body || !focused;
    // If something outside the dialog has taken the focus meanwhile, it keeps it.
    if (isStillHere && previous instanceof HTMLElement && previous.isConnected) {
      previous.focus({ preventScroll: true });
    }
  };
};
