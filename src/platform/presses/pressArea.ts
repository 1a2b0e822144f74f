import type { ViewProps } from 'react-native';

/** For a view that answers the presses beside its controls. */
export const pressArea = (press?: () => void): ViewProps => ({
  onStartShouldSetResponder: () => Boolean(press),
  onResponderRelease: press,
});
