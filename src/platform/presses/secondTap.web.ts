import { isIPhoneBrowser } from '../device/iPhoneBrowser';

const DOUBLE_TAP_MS = 350;
const FINGER_WIDTH = 24;

/** Browsers count the presses of a double tap, but for those of iPhones: there time and place tell. */
const isSecondTap = (press: MouseEvent, last?: MouseEvent) =>
  isIPhoneBrowser
    ? last !== undefined &&
      press.timeStamp - last.timeStamp < DOUBLE_TAP_MS &&
      Math.hypot(press.clientX - last.clientX, press.clientY - last.clientY) < FINGER_WIDTH
    : press.detail > 1;

/**
 * A double tap is meant for the screen that its first half has hit: the second one would act on whatever
 * that has opened or uncovered. React hears a press only after the window.
 */
export const holdSecondTaps = () => {
  let screen: Element | null = null;
  let last: MouseEvent | undefined;
  const follow = (press: MouseEvent) => {
    const isSecond = isSecondTap(press, last);
    last = press;
    if (!isSecond) screen = (press.target as Element).closest('main');
    else if (screen && screen.getClientRects().length === 0) {
      press.stopPropagation();
      press.preventDefault();
    }
  };
  window.addEventListener('click', follow, { capture: true });
};
