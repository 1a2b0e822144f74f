/*
 * Turns a phone's tree of views into what a person could see and press at one moment. A look lays
 * the views out, flattens them into entries with clipped boxes, and keeps those that a touch at
 * their centre shows to be open. From these come the controls, the texts that make up the state,
 * and the signs of an empty, turning or overflowing screen. What a control does is kept apart in a
 * map shared by the module, so targetOf needs the very control object that a look returned.
 */
import type { Control, Sight } from '../wander/sight';
import type { Phone } from './phone';
import { isField, isSwitch, linksOf, textOf } from './screen';
import type { Box, View } from './view';

/** What a control does when it is pressed, and its view, if the application drew it. */
interface Target {
  view?: View;
  press: () => void;
}

const targets = new WeakMap<Control, Target>();
export function targetOf(control: Control): Target {
  const target = targets.get(control);
  if (!target) throw new Error(`Nobody has seen "${control.name}"`);
  return target;
}

export interface Seen {
  sight: Sight;
  /** Touches whatever lies there. */
  pressAt: (x: number, y: number) => void;
  scroll: (distance: number) => void;
}

const PRESSABLE =
  /^(button|link|tab|radio|checkbox|switch|slider|option|menuitem|togglebutton|imagebutton|adjustable)$/;
/**
 * Stands in for a missing box. With no width or height it contains no point, so a touch never
 * meets such a view itself.
 */
const NOTHING: Box = { x: 0, y: 0, w: 0, h: 0 };

const roleOf = ({ name, props }: View) =>
  String(props.role ?? props.accessibilityRole ?? (/TextInput/.test(name) ? 'field' : 'view'));
const isDisabled = ({ props }: View) =>
  Boolean((props.accessibilityState as { disabled?: boolean } | undefined)?.disabled) ||
  props.editable === false ||
  props.enabled === false ||
  props.disabled === true;
/**
 * Fields and switches count in any case; other views need a pressable role or a click handler, and
 * must not be marked as inaccessible.
 */
const isControl = (view: View) =>
  isField(view) ||
  isSwitch(view) ||
  (view.props.accessible !== false && (PRESSABLE.test(roleOf(view)) || Boolean(view.props.onClick)));
const isScroll = ({ name }: View) => /ScrollView$/.test(name);
/**
 * Compares the last placed child, taken as the content, with the scroll view itself. One unit is
 * tolerated: in a width of 320, content of 321 doesn't scroll sideways, 322 does.
 */
const isScrollingSideways = (view: View) => {
  const content = isScroll(view) ? view.placed?.at(-1) : undefined;
  return content !== undefined && (content.box?.w ?? 0) > (view.box?.w ?? 0) + 1;
};
const isSpinner = (view: View) =>
  (/ActivityIndicator|ProgressBar/.test(view.name) && view.props.animating !== false) ||
  roleOf(view) === 'progressbar';
const isContent = ({ name }: View) => /^RCTText$|Image|TextInput|SVG|WebView/.test(name);
/** Views that only hold others tell nothing. */
const isTelling = (view: View) =>
  isControl(view) ||
  isContent(view) ||
  isScroll(view) ||
  isSpinner(view) ||
  /^(header|tablist)$/.test(roleOf(view));
const isClipping = (view: View) => view.props.overflow === 'hidden' || isScroll(view);

/**
 * The right and lower edges are left out, so neighbours that share an edge are not both met there.
 */
const contains = ({ x, y, w, h }: Box, atX: number, atY: number) =>
  atX >= x && atX < x + w && atY >= y && atY < y + h;
/**
 * Boxes from 0 to 100 and from 80 to 130 share x = 80, w = 20. For boxes that lie apart the
 * difference is negative and becomes 0.
 */
const overlap = (one: Box, other: Box): Box => {
  const x = Math.max(one.x, other.x);
  const y = Math.max(one.y, other.y);
  const w = Math.min(one.x + one.w, other.x + other.w) - x;
  const h = Math.min(one.y + one.h, other.y + other.h) - y;
  return { x, y, w: Math.max(w, 0), h: Math.max(h, 0) };
};

/**
 * Sorts a copy, because the tree must keep its order. Views of equal zIndex stay as they were,
 * since the sort is stable.
 */
const inOrder = (views: View[]) =>
  views.some(({ props }) => props.zIndex)
    ? [...views].sort((one, other) => Number(one.props.zIndex ?? 0) - Number(other.props.zIndex ?? 0))
    : views;

/** The view that a finger meets, as both systems look for it. */
function hit(views: View[], x: number, y: number): View | undefined {
  const ordered = inOrder(views);
  // Goes from the last view to the first, as later ones are drawn on top.
  for (let at = ordered.length - 1; at >= 0; at--) {
    const view = ordered[at];
    const { pointerEvents } = view.props;
    const isMet = contains(view.box ?? NOTHING, x, y);
    // A view that clips hides its children outside its box, so they are skipped with it. Without
    // clipping, children that stick out can still be met.
    if (pointerEvents === 'none' || (isClipping(view) && !isMet)) continue;
    const below = pointerEvents === 'box-only' ? undefined : hit(view.placed ?? [], x, y);
    if (below) return below;
    // With "box-none" the view itself lets the touch through to what lies behind it, though its
    // children were tried above.
    if (isMet && pointerEvents !== 'box-none') return view;
  }
}

/**
 * A label replaces everything inside the view. Otherwise the names of the children are joined, and
 * a field adds its placeholder.
 */
const spokenName = (view: View): string => {
  const { accessibilityLabel, placeholder } = view.props;
  if (accessibilityLabel) return String(accessibilityLabel);
  if (view.name === 'RCTText') return textOf(view);
  return [...view.children.map(spokenName), isField(view) ? placeholder : ''].filter(Boolean).join(' ');
};

interface Entry {
  view: View;
  /** The part of it that is on the screen and in no other view's dark. */
  shown: Box;
  isOff: boolean;
  isSideways: boolean;
}

// biome-ignore lint/suspicious/noExplicitAny: React's own records
type Fiber = any;
const findNavigation = (first: Fiber): Fiber => {
  for (let fiber = first; fiber; fiber = fiber.sibling) {
    const held = fiber.ref?.current;
    if (held?.getCurrentRoute) return held;
    const below = findNavigation(fiber.child);
    if (below) return below;
  }
};
/** What moves the application from screen to screen. */
export function navigationOf([view]: View[]) {
  // Climbs to the root of React's tree and comes down again through its current version, because a
  // view's own record may belong to the alternate one.
  let fiber: Fiber = view?.handle;
  while (fiber?.return) fiber = fiber.return;
  return findNavigation(fiber?.stateNode?.current?.child);
}

/** What somebody who holds the phone sees, and what he can press. */
export function lookAt(phone: Phone): Seen {
  const { width, height } = phone.screen;
  // Must come first: all boxes read below result from this layout.
  phone.places.layOut();
  const entries: Entry[] = [];
  const parents = new Map<View, View>();
  const add = (views: View[], clip: Box, isOff: boolean, isSideways: boolean) => {
    for (const view of inOrder(views)) {
      const box = view.box ?? NOTHING;
      const shown = overlap(box, clip);
      const entry = {
        view,
        shown,
        isOff: isOff || isDisabled(view),
        isSideways: isSideways || isScrollingSideways(view),
      };
      entries.push(entry);
      for (const child of view.placed ?? []) parents.set(child, view);
      // Children inherit being off or sideways from any ancestor, but the clip narrows just at
      // views that clip.
      add(view.placed ?? [], isClipping(view) ? shown : clip, entry.isOff, entry.isSideways);
    }
  };
  add(phone.views, { x: 0, y: 0, w: width, h: height }, false, false);

  const isWithin = (view: View | undefined, wanted: View) => {
    let at = view;
    while (at && at !== wanted) at = parents.get(at);
    return at === wanted;
  };
  const centre = ({ x, y, w, h }: Box) => [x + w / 2, y + h / 2] as const;
  /** Whether it lies open, or only beneath something that belongs to it or that lets touches through. */
  const isOpen = ({ view, shown }: Entry) => {
    if (shown.w <= 1 || shown.h <= 1) return false;
    const met = hit(phone.views, ...centre(shown));
    // The touch may end inside the view or at one of its ancestors, as with a text that ignores
    // touches. If it meets nothing, the second climb ends at undefined as well, and the view
    // counts as open.
    return isWithin(met, view) || isWithin(view, met as View);
  };

  const controls: Control[] = [];
  const addControl = (named: Omit<Control, 'x' | 'y'>, [x, y]: readonly [number, number], target: Target) => {
    const control = { ...named, x: Math.round(x), y: Math.round(y) };
    controls.push(control);
    targets.set(control, target);
  };

  const dialog = phone.dialogs.at(-1);
  for (const { text, press } of dialog?.buttons ?? []) {
    // A system dialog has no views here, so its buttons are all placed at the centre of the
    // screen.
    addControl({ role: 'button', name: text, isField: false, isOff: false }, [width / 2, height / 2], {
      press,
    });
  }
  const open = entries.filter((entry) => isTelling(entry.view) && isOpen(entry));
  // A tab list counts as the bar if it ends within 60 units of the bottom: on a height of 568, at
  // 508 or lower.
  const bar = open.findLast(
    ({ view, shown }) => roleOf(view) === 'tablist' && shown.y + shown.h >= height - 60,
  );
  const isInBar = (view: View) => bar !== undefined && isWithin(view, bar.view);
  for (const { view, shown, isOff } of dialog ? [] : open) {
    if (!isControl(view)) continue;
    const at = centre(shown);
    const met = hit(phone.views, ...at);
    // Stricter than being open: the touch must land in the control itself, not in an ancestor. The
    // press then goes to the innermost view met, as a finger's would.
    if (!met || !isWithin(met, view)) continue;
    const name = spokenName(view).replace(/\s+/g, ' ').trim();
    const press = () => (isSwitch(view) ? phone.turn(view) : phone.touch(met));
    // An iPhone calls the tabs of the application buttons.
    const role = isInBar(view) ? 'tab' : roleOf(view);
    addControl({ role, name, isField: isField(view), isOff }, at, { view, press });
  }

  for (const { view, shown } of dialog ? [] : open) {
    for (const { text, press } of linksOf(phone, view)) {
      addControl({ role: 'link', name: text, isField: false, isOff: false }, centre(shown), { view, press });
    }
  }

  const contents = open.filter(({ view }) => isContent(view));
  const heading = open.find(({ view }) => roleOf(view) === 'header');
  const top = heading ? heading.shown.y + heading.shown.h : 0;
  const texts = contents.flatMap(({ view }) => (view.name === 'RCTText' ? textOf(view) : []));
  // Measures how far a content's whole box passes either side. On a width of 320, a box from 300
  // to 330 gives 10, and the overflow below becomes 9 after one unit of tolerance.
  const beside = contents
    .filter(({ isSideways }) => !isSideways)
    .map(({ view: { box = NOTHING } }) => Math.max(box.x + box.w - width, -box.x));
  const route = navigationOf(phone.views)?.getCurrentRoute()?.name ?? '';

  return {
    sight: {
      route,
      state: `${route} ${phone.dialogs.length} ${texts.slice(0, 40).join('|')}`,
      controls,
      isEmpty: !dialog && !contents.some(({ view, shown }) => shown.y + shown.h > top + 1 && !isInBar(view)),
      isTurning: open.some(({ view }) => isSpinner(view)),
      overflow: Math.max(0, Math.floor(Math.max(0, ...beside) - 1)),
    },
    pressAt: (x, y) => {
      const met = hit(phone.views, x, y);
      // While a dialog is open, touches on the views behind it do nothing.
      if (met && !phone.dialogs.length) phone.touch(met);
    },
    scroll: (distance) => {
      const scrolling = open.filter(({ view }) => isScroll(view) && !isScrollingSideways(view));
      // Of the views that were open at this look and don't scroll sideways, the one with the
      // tallest visible part moves.
      const [largest] = scrolling.sort((one, other) => other.shown.h - one.shown.h);
      if (largest) phone.scroll(largest.view, distance);
    },
  };
}
