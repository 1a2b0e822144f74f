/*
 * Offers a handful of shared styles under one name; five of them are the very values
 * `StylesHelper` holds, so changes there show here too.
 */
import type { ViewStyle } from 'react-native';
import StylesHelper from './StylesHelper';

class Styles {
  fullWidth = StylesHelper.fullWidth;
  forwardIconStyle = StylesHelper.forwardIconStyle;
  screenContainer = StylesHelper.screenContainer;
  authContainer = StylesHelper.authContainer;
  safeAreaViewStyleWithBackground = StylesHelper.safeAreaViewStyleWithBackground;
  safeAreaViewStyleFlex: ViewStyle = { flex: 1 };
  defaultHorizontalMargin: ViewStyle = { marginHorizontal: 16 };
}

export const globalStyles = new Styles();
