/*
 * Lays out the offer of a sensor: picture, heading, explanation and two buttons. It decides
 * nothing; the caller chooses the look and handles both presses.
 */
import { StyleSheet, View } from 'react-native';
import { IButtonType, Page, VeltoButton, VeltoImage } from '@/components';
import type { TImage } from '@/components/images';
import { EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

/**
 * Holds what differs between sensors, so the view needn't know which one it offers.
 */
export interface OfferLook {
  image: TImage;
  title: string;
  /**
   * May hold a line break. Where Device.isSE is true the first one becomes a space; a second would
   * stay.
   */
  description: string;
  button: string;
}

interface AuthVerifyDialogViewProps {
  look: OfferLook;
  onAccept: () => void;
  onDecline: () => void;
}

/**
 * The back button is hidden, so the page itself offers two ways on: accept or decline.
 */
export const AuthVerifyDialogView = ({ look, onAccept, onDecline }: AuthVerifyDialogViewProps) => (
  <Page
    title={texts.login.title}
    hidesBackButton
    background={EGeneralColors.primaryWATSBackground}
    contentStyle={styles.content}
  >
    <VeltoImage name={look.image} style={styles.image} />
    <View>
      <VeltoText accessibilityRole="header" style={styles.title}>
        {look.title}
      </VeltoText>
      <VeltoText style={styles.description}>
        {Device.isSE ? look.description.replace('\n', ' ') : look.description}
      </VeltoText>
    </View>
    <View style={styles.buttons}>
      <VeltoButton type={IButtonType.main} title={look.button} onPress={onAccept} />
      <VeltoButton
        type={IButtonType.link}
        title={texts.extensionAuth.verifyDialog.applyCode}
        onPress={onDecline}
        style={styles.link}
      />
    </View>
  </Page>
);

/**
 * The content is centred, which would shrink the buttons to their text; alignSelf stretch gives
 * them the full width.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'space-evenly', paddingTop: 24, paddingHorizontal: 24 },
  image: { width: 112, height: 112 },
  title: { ...textStyles.title, marginBottom: 8, textAlign: 'center' },
  description: { fontSize: 15, lineHeight: 28, textAlign: 'center', color: EGeneralColors.secondary },
  buttons: { alignSelf: 'stretch' },
  link: { marginTop: 24 },
});
