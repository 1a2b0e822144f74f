import { Keyboard, StyleSheet, View } from 'react-native';
import { EViewColors } from '../theme';

/** For `onStartShouldSetResponder`: the touch still reaches the control under it. */
export const dismissKeyboard = () => {
  Keyboard.dismiss();
  return false;
};

/** Lies under a screen's content: a touch beside the controls hides the keyboard. */
export const KeyboardHideWrapper = () => (
  <View onStartShouldSetResponder={dismissKeyboard} style={[StyleSheet.absoluteFill, styles.layer]} />
);

const styles = StyleSheet.create({ layer: { backgroundColor: EViewColors.transparent } });
