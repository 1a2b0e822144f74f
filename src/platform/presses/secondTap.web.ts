/**
 * A double tap is meant for the screen that its first half has hit: the second one would act on whatever
 * that has opened or uncovered. React hears a press only after the window.
 */
export const holdSecondTaps = () => {
  let screen: Element | null = null;
  const follow = (press: MouseEvent) => {
    const isSecond = press.detail > 1;
    if (!isSecond) screen = (press.target as Element).closest('main');
    else if (screen && screen.getClientRects().length === 0) {
      press.stopPropagation();
      press.preventDefault();
    }
  };
  window.addEventListener('click', follow, { capture: true });
};
