import { memo } from 'react';
import { StyleSheet, Switch, type SwitchProps } from 'react-native';
import { touchArea } from '@/platform/presses/touchArea';
import { Device } from '@/services/Device';
import { EGeneralColors, ESwitchColor } from '../theme';

const trackColor = { true: '#34C759', false: ESwitchColor.trackColorFalse };
// The browser's switch keeps the thumb's colour of the switched-on state apart.
const browserColors = { activeThumbColor: ESwitchColor.thumbColor };

export const VeltoSwitch = memo(function VeltoSwitch({ style, ...props }: SwitchProps) {
  const thumbColor = props.value ? ESwitchColor.thumbColor : EGeneralColors.white;
  return (
    <Switch
      trackColor={trackColor}
      ios_backgroundColor={EGeneralColors.secondary}
      thumbColor={Device.isIOS ? undefined : thumbColor}
      {...browserColors}
      {...touchArea(12)}
      {...props}
      style={[styles.inRow, props.disabled && Device.isAndroid && styles.disabled, style]}
    />
  );
});

const styles = StyleSheet.create({
  /** Where the row puts it; by itself the switch of iOS would hang at the row's top. */
  inRow: { alignSelf: 'auto' },
  /** Colours of one's own take this look from every switch but that of iOS. */
  disabled: { opacity: 0.5 },
});
