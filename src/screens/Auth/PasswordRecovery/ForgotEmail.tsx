import { Text } from 'react-native';
import { androidAlertStyles, VeltoAlertManager } from '@/components/VeltoAlert';
import { safeOpenURL } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

const { part1, part2 } = texts.passwordRecovery.forgotEmailText;
const { mail, tel, telTo } = texts.global;

const open = (url: string) => () => {
  VeltoAlertManager.closeAllAlerts();
  safeOpenURL('ForgotEmail', url);
};

/** Where to find the e-mail address, and whom to ask for it. */
export const ForgotEmail = () => (
  <Text style={androidAlertStyles.text}>
    {part1}
    <Text accessibilityRole="link" style={androidAlertStyles.link} onPress={open(`mailto:${mail}`)}>
      {mail}
    </Text>
    {part2}
    <Text accessibilityRole="link" style={androidAlertStyles.link} onPress={open(`tel:${telTo}`)}>
      {tel}
    </Text>
  </Text>
);
