const STEPS: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };
const CHOICES = [
  ...['radio', 'checkbox', 'tab', 'option', 'menuitemradio'].map((role) => `[role="${role}"]`),
  '[aria-pressed]',
];
/** What holds the choices that belong together; without one of the first, all of a page or a dialog do. */
const GROUPS =
  '[role="radiogroup"], [role="tablist"], [role="listbox"], [role="menu"], [role="dialog"], main';

const CHOSEN = ['checked', 'selected', 'pressed'].map((state) => `[aria-${state}="true"]`).join();

/** A dialog has the focus itself at first: from there the keys lead to what is chosen in it. */
function findEntry(dialog: HTMLElement) {
  const choices = [...dialog.querySelectorAll<HTMLElement>(CHOICES.join())];
  return choices.find((choice) => choice.matches(CHOSEN)) ?? choices[0];
}

function moveTo(event: KeyboardEvent, next: HTMLElement | undefined) {
  if (!next) return;
  event.preventDefault();
  next.focus();
}

const followKey = (event: KeyboardEvent) => {
  if (event.defaultPrevented || event.ctrlKey || event.metaKey || event.altKey) return;
  const focused = event.target as HTMLElement;
  const step = STEPS[event.key];
  if (step && focused.matches('[role="dialog"]')) return moveTo(event, findEntry(focused));
  const kind = CHOICES.find((choice) => focused.matches(choice));
  if (!kind) return;
  // Enter presses by itself, Space only presses buttons.
  if (event.key === ' ' && focused.getAttribute('role') !== 'button') {
    event.preventDefault();
    if (!event.repeat) focused.click();
  }
  if (!step) return;
  const choices = [...(focused.closest(GROUPS) ?? document).querySelectorAll<HTMLElement>(kind)];
  moveTo(event, choices[choices.indexOf(focused) + step]);
};

/** Rows, tabs and buttons of which some are chosen: Space presses them, and the arrow keys move among them. */
export const answerChoiceKeys = () => document.addEventListener('keydown', followKey);
