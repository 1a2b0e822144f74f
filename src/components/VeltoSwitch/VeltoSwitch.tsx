import { memo } from 'react';
import { Switch, type SwitchProps } from 'react-native';
import { touchArea } from '@/platform/touchArea';
import { Device } from '@/services/Device';
import { EGeneralColors, ESwitchColor } from '../theme';

const trackColor = { true: '#34C759', false: ESwitchColor.trackColorFalse };
// The browser's switch keeps the thumb's colour of the switched-on state apart.
const browserColors = { activeThumbColor: ESwitchColor.thumbColor };
// Colours of one's own take the disabled look from every switch but that of iOS.
const disabledLook = Device.isAndroid && { opacity: 0.5 };

export const VeltoSwitch = memo(function VeltoSwitch(props: SwitchProps) {
  const thumbColor = props.value ? ESwitchColor.thumbColor : EGeneralColors.white;
  return (
    <Switch
      trackColor={trackColor}
      ios_backgroundColor={EGeneralColors.secondary}
      thumbColor={Device.isIOS ? undefined : thumbColor}
      style={props.disabled && disabledLook}
      {...browserColors}
      {...touchArea(12)}
      {...props}
    />
  );
});
