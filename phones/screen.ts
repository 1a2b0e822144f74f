import type { Phone } from './phone';
import type { View } from './view';

/** A whole text, or a part of one as a regular expression. */
export type Wanted = string | RegExp;

export const isField = ({ name }: View) => /TextInput/.test(name);
export const isSwitch = ({ name }: View) => /Switch$/.test(name);
const isText = ({ name }: View) => name === 'RCTText';

export const textOf = ({ name, props, children }: View): string =>
  name === 'RCTRawText' ? String(props.text) : children.map(textOf).join('');

/** Screens below the uppermost one and pages beside the chosen one stay in the tree, but nobody sees them. */
export function visibleChildren({ name, props: { initialPage }, children }: View) {
  const shown = children.filter(({ props }) => props.display !== 'none' && props.activityState !== 0);
  if (name === 'RNCViewPager') return shown.slice(Number(initialPage), Number(initialPage) + 1);
  return name === 'RNSScreenStack' ? shown.slice(-1) : shown;
}

export const visible = (views: View[]): View[] =>
  views.flatMap((view) => [view, ...visible(visibleChildren(view))]);

const contentOf = (phone: Phone, view: View) => {
  const { props } = view;
  const text = phone.contentOf(view) ?? '';
  return `[${(props.secureTextEntry ? '•'.repeat(text.length) : text) || (props.placeholder ?? '')}]`;
};

/** The links of the page that a web view shows. */
export const linksOf = (phone: Phone, view: View) =>
  (phone.links[view.tag] ?? []).map(({ name, address }) => ({
    text: name,
    press: () => phone.follow(view, address),
  }));

/** What can be read on the screen, a system dialog last. */
export function textsOf(phone: Phone) {
  const { views, dialogs } = phone;
  const texts = visible(views).flatMap((view) => {
    if (isField(view)) return contentOf(phone, view);
    return isText(view) ? textOf(view) : [];
  });
  const dialog = dialogs.at(-1);
  if (dialog) texts.push(...dialog.texts, ...dialog.buttons.map(({ text }) => `(${text})`));
  return texts.filter((text) => text.trim());
}

export const matches = (text: unknown, wanted: Wanted) =>
  typeof text === 'string' && (wanted instanceof RegExp ? wanted.test(text) : text === wanted);

/** The uppermost view with this test id, spoken name, placeholder or text. */
export function find({ views }: Phone, wanted: Wanted, isWanted: (view: View) => boolean = () => true) {
  const all = visible(views).filter(isWanted).reverse();
  return (
    all.find(({ props }) => matches(props.testID, wanted)) ??
    all.find(
      ({ props }) => matches(props.accessibilityLabel, wanted) || matches(props.placeholder, wanted),
    ) ??
    all.find((view) => isText(view) && matches(textOf(view), wanted))
  );
}

/** Whether a button that is switched off holds the view: some are for the first seconds of a screen. */
export const isOff = ({ views }: Phone, wanted: View) =>
  visible(views).some(({ props, ...view }) => {
    const { disabled } = (props.accessibilityState ?? {}) as { disabled?: boolean };
    return disabled && visible([{ props, ...view }]).some(({ tag }) => tag === wanted.tag);
  });
