/*
 * Builds one object of spacings and looks when the module loads, and exports that single instance,
 * so screens share the same style objects and must not change them in place. Sizes that depend on
 * `Device.isSE` are settled at that moment. Some fields are spread from earlier ones through
 * `this`, so their order matters: `elevationLevel1`, then `whiteCard`, then `liftedCard`.
 */
import { type ImageStyle, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Device } from '@/services/Device';
import { EGeneralColors, EViewColors } from './colors';
import { EFontWeight } from './typography';

const forwardIcon: ImageStyle = {
  width: 16,
  height: 16,
  marginRight: 4,
  tintColor: EGeneralColors.secondary,
};

const screenContainer: ViewStyle = { paddingTop: 24, flex: 1, backgroundColor: EViewColors.background };

const authContainer: ViewStyle = {
  alignItems: 'center',
  paddingTop: Device.isSE ? 20 : 40,
  paddingHorizontal: Device.isSE ? 8 : 16,
};

/** Spacings and card looks that many screens share. */
class StylesHelper {
  /**
   * Reads the window's width at each call: 375 with a margin of 16 gives 343. Being an arrow
   * function, it can be handed on without its object.
   */
  fullWidth = (margin: number) => Device.windowWidth - margin * 2;
  /** What stands between the screen's edge and its cards, fields and buttons. */
  screenSide = Device.isSE ? 8 : 16;
  tabBarHeight = 64;
  tabBar: ViewStyle = { height: 40 };
  /**
   * `paddingLeft` overrides `padding` on that side, leaving the left 8 wider than the others on
   * either kind of device.
   */
  wrapper: ViewStyle = { padding: Device.isSE ? 8 : 16, paddingLeft: Device.isSE ? 16 : 24 };
  /**
   * On the small device `card` runs from edge to edge with square corners: spreading `false` adds
   * nothing.
   */
  layout = {
    safeAreaViewStyleFlex: { flex: 1 } as ViewStyle,
    safeAreaViewStyleWithBackground: {
      backgroundColor: EGeneralColors.primaryLightNew,
      height: '100%',
    } as ViewStyle,
    newCard: {
      backgroundColor: EGeneralColors.white,
      paddingVertical: 16,
      marginTop: 12,
      marginBottom: 4,
    } as ViewStyle,
    card: {
      backgroundColor: EGeneralColors.white,
      marginVertical: 12,
      paddingVertical: 16,
      elevation: 4,
      shadowColor: EViewColors.shadow,
      shadowOffset: { width: 0, height: 2 },
      shadowOpacity: 0.18,
      shadowRadius: 8,
      ...(!Device.isSE && { borderRadius: 8, marginHorizontal: 8 }),
    } as ViewStyle,
  };
  /** For pictures that point down; those that point right take `forwardIconNewStyle`. */
  forwardIconStyle: ImageStyle = { ...forwardIcon, transform: [{ rotate: '-90deg' }] };
  forwardIconNewStyle = forwardIcon;
  screenContainer = screenContainer;
  authContainer = authContainer;
  /**
   * `authContainer` is spread last, so its top padding of 40, or 20 on the small device, replaces
   * the 24 of `screenContainer`.
   */
  authScreenContainer: ViewStyle = { ...screenContainer, ...authContainer };
  icon = { width: 24, height: 24 };
  /** The width of the lines between rows and around the bars. */
  thinLine = 1.4 * StyleSheet.hairlineWidth;
  /**
   * Android draws its shadow from `elevation`, iOS from the offset, opacity and radius, so change
   * them together.
   */
  elevationLevel1: ViewStyle = {
    elevation: 2,
    shadowColor: EViewColors.bannerShadow,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.1,
    shadowRadius: 8,
  };
  /** What the content of a page stands on. */
  whiteCard = {
    ...this.elevationLevel1,
    borderRadius: 12,
    backgroundColor: EGeneralColors.white,
  };
  /** What the finger has taken up. */
  liftedCard = {
    ...this.whiteCard,
    elevation: 12,
    shadowOffset: { width: 0, height: 8 },
    shadowOpacity: 0.28,
    shadowRadius: 24,
  };
  /**
   * 30 of 120 gives `25%`. An unknown duration, be it 0 or NaN, fails the comparison and gives
   * `0%` instead of dividing. The position isn't limited here, so it should lie within the
   * duration.
   */
  progressPlayerBar = (position: number, duration: number): `${number}%` =>
    duration > 0 ? `${Math.round((position / duration) * 100)}%` : '0%';
  whiteContainer: ViewStyle = { backgroundColor: EGeneralColors.white, marginTop: 10 };
  donutContainer: ViewStyle = { alignContent: 'center' };
  donutStyle: ViewStyle = { height: 100, width: 95 };
  donutText: TextStyle = {
    position: 'absolute',
    width: '100%',
    top: 38,
    textAlign: 'center',
    fontSize: 20,
    fontWeight: EFontWeight.bold,
  };
  /**
   * Its middle falls on that of a `donutStyle` box, 95 by 100: 30 + 36 / 2 = 48 across and 38 + 24
   * / 2 = 50 down. Move it when that size changes.
   */
  shimmer: ViewStyle = { position: 'absolute', width: 36, height: 24, top: 38, left: 30, borderRadius: 20 };
  safeAreaViewStyleWithBackground: ViewStyle = {
    backgroundColor: EGeneralColors.primaryWATSBackground,
    height: '100%',
    flex: 1,
  };
}

export default new StylesHelper();
