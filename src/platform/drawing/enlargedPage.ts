/**
 * An enlarged page scrolls as a whole: public/index.html makes it higher than the window. Others have nowhere to
 * scroll to, and none of this moves them.
 */
const scrollBy = (way: number) => {
  document.documentElement.scrollTop += way;
};

/** Lists below stay where they were scrolled to. */
export function focusInView(element: HTMLElement) {
  element.focus({ preventScroll: true });
  // On the way back through its history a browser first scrolls by itself.
  requestAnimationFrame(() => {
    if (document.activeElement !== element) return;
    const { top, bottom } = element.getBoundingClientRect();
    if (top < 0) scrollBy(top);
    else scrollBy(Math.max(bottom - window.innerHeight, 0));
  });
}

/** Where the element will stand once it has slid in. */
function getRestingTop(element: HTMLElement) {
  let top = 0;
  for (let node: Element | null = element; node instanceof HTMLElement; node = node.offsetParent) {
    top += node.offsetTop;
  }
  return top;
}

const ROOM_ABOVE = 32;

/** Scrolls to the beginning of a dialog, most of which stand at the end of the page. */
export function showDialog(dialog: HTMLElement) {
  const first = dialog.querySelector<HTMLElement>('h1, h2, h3, [role="button"], [role^="menuitem"]');
  if (first) document.documentElement.scrollTop = getRestingTop(first) - ROOM_ABOVE;
}
