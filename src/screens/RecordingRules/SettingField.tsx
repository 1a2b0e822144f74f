/*
 * Shows a setting as a text input that can't be typed in: the whole field acts as a button with a
 * chevron.
 */
import { StyleSheet, View } from 'react-native';
import { VeltoTextInput, type VeltoTextInputProps } from '@/components';
import { ChevronIcon } from '@/components/icons';

/**
 * These props are spread after `numberOfLines={2}`, so a caller can override that default, as
 * RecordRules does with 1. What follows the spread, such as the icon and the press, can't be
 * replaced this way.
 */
interface SettingFieldProps
  extends Pick<
    VeltoTextInputProps,
    'title' | 'value' | 'count' | 'descriptionText' | 'disabled' | 'errorText' | 'numberOfLines'
  > {
  icon: VeltoTextInputProps['leftIcon'];
  onPress: () => void;
}

/** A setting by itself: a press opens what it is changed with. */
export const SettingField = ({ icon, onPress, ...props }: SettingFieldProps) => (
  <View>
    <VeltoTextInput
      newStyle
      isTouchable
      editable={false}
      numberOfLines={2}
      {...props}
      leftIcon={icon}
      rightIconComponent={<ChevronIcon />}
      showError={Boolean(props.errorText)}
      onTouchablePress={onPress}
      style={[styles.value, Boolean(props.count) && styles.counted]}
    />
  </View>
);

const styles = StyleSheet.create({
  value: { paddingVertical: 4, lineHeight: 20 },
  counted: { paddingRight: 4 },
});
