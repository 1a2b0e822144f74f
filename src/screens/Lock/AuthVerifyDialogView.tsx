import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { IButtonType, navBar as NavBar, VeltoButton, VeltoImage } from '@/components';
import type { TImage } from '@/components/images';
import { EFontWeight, EGeneralColors, ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

export interface OfferLook {
  image: TImage;
  title: string;
  description: string;
  button: string;
}

interface AuthVerifyDialogViewProps {
  look: OfferLook;
  onAccept: () => void;
  onDecline: () => void;
}

export const AuthVerifyDialogView = ({ look, onAccept, onDecline }: AuthVerifyDialogViewProps) => (
  <SafeAreaView style={styles.page}>
    <NavBar title={texts.login.title} hidesBackButton />
    <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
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
    </ScrollView>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: EGeneralColors.primaryWATSBackground },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-evenly', padding: 24 },
  image: { width: 112, height: 112 },
  title: {
    marginBottom: 8,
    fontSize: 20,
    lineHeight: 24,
    fontWeight: EFontWeight.bold,
    textAlign: 'center',
    color: ETextColors.dark,
  },
  description: { fontSize: 15, lineHeight: 28, textAlign: 'center', color: EGeneralColors.secondary },
  buttons: { alignSelf: 'stretch' },
  link: { marginTop: 24 },
});
