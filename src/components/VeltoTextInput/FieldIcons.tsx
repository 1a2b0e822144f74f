/*
 * Renders the icons on either side of a text field, as plain pictures or as buttons depending on
 * the handlers given. The right one can also give way to a spinner or open a hint, which waits for
 * the keyboard to close first.
 */
import { useRef, useState } from 'react';
import { Image, Keyboard, View } from 'react-native';
import { touchArea } from '@/platform/presses/touchArea';
import { spokenNames } from '@/texts/spoken';
import { imageSources } from '../images';
import { Spinner } from '../MainLoader';
import { ETextColors } from '../theme';
import { TouchableOpacity } from '../touchables';
import { VeltoHint } from '../VeltoHint';
import { VeltoImage } from '../VeltoImage';
import { styles } from './styles';
import type { FieldIconProps } from './types';

const wideArea = touchArea(10);

interface LeftIconProps extends FieldIconProps {
  newStyle?: boolean;
  showError?: boolean;
}

export function LeftIcon({
  leftIcon,
  leftIconComponent,
  leftIconStyle,
  onLeftIconPress,
  newStyle,
  showError,
}: LeftIconProps) {
  if (!leftIcon && !leftIconComponent) return null;
  // The new style's tint wins over the error tint, so with newStyle set showError changes nothing
  // here.
  const tint = newStyle ? styles.newTint : showError ? styles.errorTint : styles.tint;
  // A component given by the caller wins over the named image and is drawn as it is, without the
  // tint or leftIconStyle.
  const icon = leftIconComponent ?? (
    <Image source={leftIcon && imageSources[leftIcon]} style={[styles.icon, tint, leftIconStyle]} />
  );
  return onLeftIconPress ? (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={leftIcon && spokenNames[leftIcon]}
      {...wideArea}
      onPress={onLeftIconPress}
      style={styles.leftIcon}
    >
      {icon}
    </TouchableOpacity>
  ) : (
    <View style={styles.leftIcon}>{icon}</View>
  );
}

/** The hint's bubble needs its target at rest, so that it waits until the keyboard has gone. */
const afterKeyboard = (action: () => void) => {
  if (!Keyboard.isVisible()) {
    action();
    return;
  }
  // Subscribed before dismiss is called, so that the event cannot be missed, and removed on its
  // first call, or every later closing of the keyboard would run the action again.
  const subscription = Keyboard.addListener('keyboardDidHide', () => {
    subscription.remove();
    action();
  });
  Keyboard.dismiss();
};

export function RightIcon({
  rightIcon,
  rightIconTintColor,
  rightIconStyle,
  onRightIconPress,
  rightIconHint,
  rightIconLabel,
  isLoading,
}: FieldIconProps) {
  const target = useRef<View>(null);
  const [isHintShown, setIsHintShown] = useState(false);
  // Also closes the hint. The updater form matters because the action may run well after the
  // render that created it.
  const toggleHint = () => afterKeyboard(() => setIsHintShown((isShown) => !isShown));
  // Checked before isLoading, so a field without a right icon shows no spinner either.
  if (!rightIcon) return null;
  if (isLoading) return <Spinner color={ETextColors.hint} style={styles.spinner} />;

  const icon = (
    <VeltoImage name={rightIcon} tintColor={rightIconTintColor} style={[styles.icon, rightIconStyle]} />
  );
  // Without a handler or a hint there is nothing to press, so no button is announced. With both,
  // the press goes to onRightIconPress.
  if (!onRightIconPress && !rightIconHint) return <View style={styles.rightIcon}>{icon}</View>;
  return (
    <>
      <TouchableOpacity
        ref={target}
        accessibilityRole="button"
        accessibilityLabel={rightIconLabel ?? spokenNames[rightIcon]}
        {...wideArea}
        onPress={onRightIconPress ?? toggleHint}
        style={styles.rightIcon}
      >
        {icon}
      </TouchableOpacity>
      {rightIconHint && (
        <VeltoHint
          targetRef={target}
          visible={isHintShown}
          text={rightIconHint}
          cursorPositionLeftCorrection={16}
          onRequestClose={toggleHint}
        />
      )}
    </>
  );
}
