/*
 * Draws the card that both history screens show for a frozen account, with a button to top up and
 * links to phone or write to support. It takes no props and keeps no state: the texts and the
 * top-up handler are fixed when the module loads.
 */
import { StyleSheet, View } from 'react-native';
import { VeltoButton, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextColors, StylesHelper, textStyles } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import { NavigationService } from '@/navigation/NavigationService';
import texts from '@/texts/catalogue';

const { title, text1, text3 } = texts.inAppNotification.accountBlocked;
/**
 * tel is the number as it is displayed, while telTo goes into the link that dials it.
 */
const { addMoney, tel, telTo, mail } = texts.global;

const topUp = NavigationService.navigateTo('PayMasterInit');
/**
 * Returns a handler rather than opening at once: it is called during rendering, where opening
 * directly would launch the link unasked.
 */
const open = (address: string) => () => safeOpenURL('BlockHistoryNotification', address);

/** Stands in place of the calls while the account lacks the money to show them. */
export const BlockHistoryNotification = () => (
  <View style={styles.card}>
    <VeltoText accessibilityRole="header" style={styles.title}>
      {title}
    </VeltoText>
    <VeltoImage name={TImage.ic_lock} />
    <VeltoText style={styles.text}>{text1}</VeltoText>
    <VeltoButton title={addMoney} onPress={topUp} />
    <VeltoText accessibilityRole="link" onPress={open(`tel:${telTo}`)} style={styles.link}>
      {tel}
    </VeltoText>
    <VeltoText style={styles.text}>{text3}</VeltoText>
    <VeltoText accessibilityRole="link" onPress={open(`mailto:${mail}`)} style={styles.link}>
      {mail}
    </VeltoText>
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...StylesHelper.whiteCard,
    alignItems: 'center',
    gap: 16,
    marginVertical: 'auto',
    padding: 24,
  },
  title: { ...textStyles.title, textAlign: 'center' },
  text: { ...textStyles.paragraph, textAlign: 'center' },
  link: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: ETextColors.link },
});
