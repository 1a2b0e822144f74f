import type { KeyboardEvent } from 'react';
import type { ViewProps } from 'react-native';

const STEPS: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };
const SPACE_ROLES = ['radio', 'checkbox', 'tab', 'option', 'menuitemradio'];

const onKeyDown = (event: KeyboardEvent<HTMLElement>) => {
  const focused = event.target as HTMLElement;
  const role = focused.getAttribute('role');
  if (!role || event.defaultPrevented) return;
  // Enter presses by itself, Space only presses buttons.
  if (event.key === ' ' && SPACE_ROLES.includes(role)) {
    event.preventDefault();
    focused.click();
  }
  const step = STEPS[event.key];
  if (!step) return;
  const choices = [...event.currentTarget.querySelectorAll<HTMLElement>(`[role="${role}"]`)];
  const next = choices[choices.indexOf(focused) + step];
  if (!next) return;
  event.preventDefault();
  next.focus();
};

/** For the view around rows, tabs or buttons of which one is chosen: the arrow keys move among them. */
export const choiceKeys = { onKeyDown } as ViewProps;
