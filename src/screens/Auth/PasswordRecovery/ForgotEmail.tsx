/*
 * Renders one running text with a mail and a phone link inside it, styled for an alert.
 */
import { androidAlertStyles, VeltoAlertManager } from '@/components';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

const { part1, part2 } = texts.passwordRecovery.forgotEmailText;
/**
 * The number is shown as tel but dialled as telTo.
 */
const { mail, tel, telTo } = texts.global;

/**
 * Gives back a press handler that closes every alert first, then opens the link.
 */
const open = (url: string) => () => {
  VeltoAlertManager.closeAllAlerts();
  safeOpenURL('ForgotEmail', url);
};

/** Where to find the e-mail address, and whom to ask for it. */
export const ForgotEmail = () => (
  <VeltoText style={androidAlertStyles.text}>
    {part1}
    <VeltoText accessibilityRole="link" style={androidAlertStyles.link} onPress={open(`mailto:${mail}`)}>
      {mail}
    </VeltoText>
    {part2}
    <VeltoText accessibilityRole="link" style={androidAlertStyles.link} onPress={open(`tel:${telTo}`)}>
      {tel}
    </VeltoText>
  </VeltoText>
);
