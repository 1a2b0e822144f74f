/*
 * Turns a button's type and size into colours and measures, and holds the style sheets that
 * VeltoButton layers on one another. The button picks one look by its type, or the untyped one,
 * and lays it over the common frame; the small size, the disabled part and the caller's style
 * follow, each overriding what stands before it. Whether the platform draws ripples is read once,
 * at load, and decides if the common frame clips.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { hasRipple } from '@/platform/presses/ripple';
import { Device } from '@/services/Device';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors } from '../theme';

/**
 * The values are the keys of `buttonLooks`, whose Record type won't compile until a new member has
 * its look.
 */
export enum IButtonType {
  main = 'main',
  empty = 'empty',
  link = 'link',
  underline = 'underline',
  warning = 'warning',
  error = 'error',
  grey = 'grey',
}

export enum IButtonSize {
  big = 'big',
  small = 'small',
}

interface ButtonLook {
  frame: ViewStyle;
  disabled?: ViewStyle;
  title: TextStyle;
  /** Colour of the ripple and of the spinner. */
  feedback: string;
}

const { primary, secondary, warning, error, white } = EGeneralColors;
const { transparent, greyButton } = EViewColors;
const { link } = ETextColors;
const faded: ViewStyle = { opacity: 0.6 };

/**
 * A look without a `disabled` part; a spread adds one, as `main` does.
 */
const filled = (backgroundColor: string): ButtonLook => ({
  frame: { backgroundColor },
  title: { color: white },
  feedback: white,
});

const textLink: TextStyle = { color: link, fontWeight: EFontWeight.regular };

/**
 * The small frame is laid over these, so its numbers win: a small link is 32 high instead of
 * `auto`, and a small underlined button gets a side padding of 8 instead of 0.
 */
export const buttonLooks: Record<IButtonType, ButtonLook> = {
  main: { ...filled(primary), disabled: { backgroundColor: secondary } },
  empty: {
    frame: { backgroundColor: transparent, borderWidth: 1, borderColor: primary },
    title: { color: primary },
    feedback: primary,
  },
  link: {
    frame: { backgroundColor: transparent, borderRadius: 0, height: 'auto' },
    disabled: faded,
    title: textLink,
    feedback: white,
  },
  underline: {
    frame: {
      borderWidth: 1,
      borderStyle: 'dashed',
      borderColor: link,
      borderRadius: Device.isIOS ? 0 : 1,
      height: 'auto',
      paddingHorizontal: 0,
      overflow: 'visible',
    },
    disabled: faded,
    title: textLink,
    feedback: white,
  },
  warning: filled(warning),
  error: filled(error),
  grey: filled(greyButton),
};

/**
 * Differs from `main` only while disabled: it fades to 0.6 and keeps its colour.
 */
export const untypedLook: ButtonLook = { ...filled(primary), disabled: faded };

export const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    height: 48,
    paddingHorizontal: 16,
    // Only a ripple would leave the round corners; a clipped frame loses its wider touch area in browsers.
    overflow: hasRipple ? 'hidden' : 'visible',
  },
  stretched: { width: '100%' },
  fitted: { alignSelf: 'center' },
  smallFrame: { height: 32, paddingHorizontal: 8 },
  content: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  ripple: { alignSelf: 'stretch' },
  filling: { flexGrow: 1 },
  title: {
    flexShrink: 1,
    paddingVertical: 0,
    textAlign: 'center',
    fontSize: 15,
    fontWeight: EFontWeight.semibold,
  },
  smallTitle: { fontSize: 12 },
});

/** The dashed line of an underlined button is a border whose other three edges lie under these strips. */
export const maskStyles = StyleSheet.create({
  top: { position: 'absolute', top: -1, left: -1, right: -1, height: 2 },
  left: { position: 'absolute', top: -1, bottom: -1, left: -1, width: 2 },
  right: { position: 'absolute', top: -1, bottom: -1, right: -1, width: 2 },
}) satisfies Record<string, TextStyle>;
