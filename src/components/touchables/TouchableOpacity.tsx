import type { Ref } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the one that all others use
import { TouchableOpacity as NativeTouchable, type TouchableOpacityProps, type View } from 'react-native';

/** How much of a pressed part is still seen, wherever no ripple answers the press. */
export const PRESSED_OPACITY = 0.6;

/** The framework's own would all but vanish under the finger. */
export const TouchableOpacity = ({
  activeOpacity = PRESSED_OPACITY,
  ...props
}: TouchableOpacityProps & { ref?: Ref<View> }) => (
  <NativeTouchable activeOpacity={activeOpacity} {...props} />
);
