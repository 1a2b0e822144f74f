/*
 * Reads a drawn page as its user would meet it: controls with their names and points to press, the
 * texts in view, and signs of loading or emptiness. Much of it rests on `findPlace`, which asks
 * the browser what lies uppermost at the middle of an element's visible part, so that covered or
 * scrolled-away elements drop out. The result is plain data, since it has to travel out of the
 * page. One trace stays behind: the navigation object is left on `window`.
 */
import type { Control, Sight } from './sight';

/** Runs in the page and tells what its user sees; nothing outside of this function exists there. */
export function look(): Sight {
  const { innerWidth: width, innerHeight: height } = window;

  /** The pages within the application's own, as the one where a payment is made. */
  function findPages() {
    return [...document.querySelectorAll('iframe')].flatMap((frame) =>
      frame.contentDocument && isSeen(frame) ? frame.contentDocument : [],
    );
  }

  function findPlace(element: Element) {
    const page = element.ownerDocument;
    const frame = page.defaultView?.frameElement?.getBoundingClientRect();
    const { left, right, top, bottom } = element.getBoundingClientRect();
    // The middle of the part in view, not of the whole: a button from 300 to 400 in a window 320
    // wide is pressed at 310.
    const x = (Math.max(left, 0) + Math.min(right, width)) / 2;
    const y = (Math.max(top, 0) + Math.min(bottom, height)) / 2;
    const isInView =
      right - left > 1 && bottom - top > 1 && right > 1 && left < width && bottom > 1 && top < height;
    // A framed page counts from its own corner, so the frame's offset is added only after this
    // question.
    const uppermost = isInView ? page.elementFromPoint(x, y) : null;
    return (
      uppermost && {
        x: Math.round(x + (frame?.left ?? 0)),
        y: Math.round(y + (frame?.top ?? 0)),
        uppermost,
      }
    );
  }

  const nameOf = (element: Element): string => {
    const label = element.getAttribute('aria-labelledby');
    const labels = label?.split(' ').map((id) => document.getElementById(id)?.textContent) ?? [];
    const pictures = [...element.querySelectorAll('img[alt], [aria-label]')];
    // Only a missing `aria-label` lets the search go on; an empty one ends it with an empty name.
    // The later sources give way when they are empty.
    const name =
      element.getAttribute('aria-label') ??
      (labels.join(' ') ||
        (element as HTMLInputElement).labels?.[0]?.textContent ||
        element.textContent ||
        element.getAttribute('placeholder') ||
        pictures
          .map((picture) => picture.getAttribute('aria-label') ?? picture.getAttribute('alt'))
          .join(' '));
    return name.replace(/\s+/g, ' ').trim();
  };

  const pressable =
    'a[href], button, input, textarea, select, ' +
    ['button', 'link', 'tab', 'radio', 'checkbox', 'switch', 'slider', 'option', 'menuitem']
      .map((role) => `[role=${role}]`)
      .join();
  const findControls = (page: Document): Control[] =>
    [...page.querySelectorAll(pressable)].flatMap((element): Control[] => {
      const place = findPlace(element);
      if (!place || !element.contains(place.uppermost)) return [];
      const role = element.getAttribute('role') ?? element.localName;
      const isTyped = element.matches(
        'textarea, input:not([type=checkbox], [type=radio], [type=range], [type=file])',
      );
      return [
        {
          role,
          name: nameOf(element),
          x: place.x,
          y: place.y,
          isField: isTyped && role !== 'switch',
          isOff: element.matches(':disabled, [aria-disabled=true]'),
        },
      ];
    });
  const controls = [document, ...findPages()].flatMap(findControls);

  // Wider than the test for controls: an element also counts when what lies uppermost is around
  // it, as happens if it takes no pointer events.
  function isSeen(element: Element) {
    const place = findPlace(element);
    return place !== null && (element.contains(place.uppermost) || place.uppermost.contains(element));
  }
  const headings = [...document.querySelectorAll('h1')].filter(isSeen);
  // What begins below the lowest visible heading counts as content: with a heading that ends at
  // 56, a text at 60 does and one at 20 doesn't.
  const top = Math.max(0, ...headings.map((heading) => heading.getBoundingClientRect().bottom));
  const bar = [...document.querySelectorAll('[role=tablist]')].find(
    (list) => list.getBoundingClientRect().bottom >= height - 1,
  );
  const texts: string[] = [];
  let isEmpty = true;
  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (walker.nextNode() && texts.length < 40) {
    const { parentElement: parent, data } = walker.currentNode as Text;
    if (!parent || !data.trim() || !isSeen(parent)) continue;
    texts.push(data);
    if (!bar?.contains(parent) && parent.getBoundingClientRect().top >= top) isEmpty = false;
  }
  const others = document.querySelectorAll('img, svg, iframe, input, textarea');
  isEmpty &&= ![...others].some(
    (element) => !bar?.contains(element) && element.getBoundingClientRect().top >= top && isSeen(element),
  );

  // `judgeExit` takes any change of `state` for having left, so a closed dialog or a new text is
  // enough.
  return {
    route: findRoute(),
    state: `${findRoute()} ${document.querySelectorAll('[role=dialog]').length} ${texts.join('|')}`,
    controls,
    isEmpty,
    isTurning: [...document.querySelectorAll('[role=progressbar]'), ...findPlaceholders()].some(isSeen),
    overflow: document.documentElement.scrollWidth - width,
  };

  /** What pulses until something has loaded. */
  function findPlaceholders() {
    return document.getAnimations().flatMap(({ effect }) => {
      const { target } = effect as KeyframeEffect;
      return target && effect?.getTiming().iterations === Number.POSITIVE_INFINITY ? target : [];
    });
  }

  function findRoute(): string {
    // biome-ignore lint/suspicious/noExplicitAny: React's own records
    type Record = any;
    const root: Record = document.getElementById('root');
    // Looks at a node, then at all below it, then at its next sibling, and stops at the first ref
    // that can tell the current route.
    const findNavigation = (first: Record): Record => {
      for (let fiber = first; fiber; fiber = fiber.sibling) {
        const held = fiber.ref?.current;
        if (held?.getCurrentRoute) return held;
        const below = findNavigation(fiber.child);
        if (below) return below;
      }
    };
    // React ends this key with random characters, so only its beginning can be looked for.
    const key = Object.keys(root ?? {}).find((name) => name.startsWith('__reactContainer'));
    const navigation = key && findNavigation(root[key]);
    // `openByName` of the browser device calls its methods through this, so a look has to come
    // first.
    Object.assign(window, { library: navigation });
    return navigation?.getCurrentRoute()?.name ?? '';
  }
}
