import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { EnvSelector } from '@/blocks/EnvSelector';
import {
  IButtonType,
  navBar as NavBar,
  Promo,
  VeltoButton,
  renderVeltoModal as VeltoModal,
} from '@/components';
import { ETextColor, EViewColors, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { Privacy } from './Privacy';

interface WelcomeViewProps {
  goToAuth: () => void;
}

/** What a user without a sign-in sees first. */
export function WelcomeView({ goToAuth }: WelcomeViewProps) {
  const [isPrivacyVisible, setIsPrivacyVisible] = useState(false);
  const closePrivacy = () => setIsPrivacyVisible(false);
  const [consent, policy] = texts.welcomeScreen.policy;

  return (
    <SafeAreaView testID="login" style={styles.screen}>
      <NavBar title={texts.welcomeScreen.title} hidesBackButton />
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <View style={styles.middle}>
          <Promo />
          <VeltoButton
            testID="GoToLogin"
            type={IButtonType.main}
            title={texts.global.in}
            onPress={goToAuth}
            style={styles.button}
          />
        </View>
        <View style={styles.consent}>
          <VeltoText color={ETextColor.inactive} style={styles.consentText}>
            {consent}
          </VeltoText>
          <VeltoText
            accessibilityRole="link"
            color={ETextColor.link}
            onPress={() => setIsPrivacyVisible(true)}
            style={[styles.consentText, styles.policy]}
          >
            {policy.trim()}
          </VeltoText>
        </View>
      </ScrollView>
      <VeltoModal
        visible={isPrivacyVisible}
        label={texts.about.privacy}
        animationIn="slideInUp"
        animationOut="slideOutDown"
        onRequestClose={closePrivacy}
      >
        <Privacy handleClose={closePrivacy} />
      </VeltoModal>
      <EnvSelector style={styles.envSelector} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: EViewColors.background },
  content: { flexGrow: 1 },
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: StylesHelper.authContainer.paddingHorizontal,
    paddingBottom: 56,
  },
  button: { marginTop: Device.isSE ? 20 : 40 },
  consent: { alignItems: 'center', marginHorizontal: 16, marginBottom: 12 },
  consentText: { fontSize: 13, lineHeight: 20, textAlign: 'center' },
  policy: { marginTop: -12, paddingVertical: 12 },
  envSelector: { position: 'absolute', top: 10, right: 10 },
});
