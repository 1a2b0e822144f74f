/*
 * Lays out the welcome page: the environment selector at the top, the promo with the sign-in
 * button and an optional sign-up link in the middle, and the consent to the policy at the bottom.
 * Navigation is left to the handlers passed in. The only state is whether the privacy window is
 * open, which the policy link sets and the window's onClose clears.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EnvSelector } from '@/blocks/EnvSelector';
import { PrivacyModal } from '@/blocks/Privacy';
import { IButtonType, Page, Promo, VeltoButton } from '@/components';
import { ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

interface WelcomeViewProps {
  goToAuth: () => void;
  /** Only test builds offer it so far. */
  goToSignUp?: () => void;
}

/** What a user without a sign-in sees first. */
export function WelcomeView({ goToAuth, goToSignUp }: WelcomeViewProps) {
  const [isPrivacyVisible, setIsPrivacyVisible] = useState(false);
  // The order in the catalogue matters: the first part is drawn as plain text, the second as the
  // link that opens the privacy window. The second is trimmed because it stands in a text element
  // of its own, where a space that once joined the parts would only shift it.
  const [consent, policy] = texts.welcomeScreen.policy;

  return (
    <Page
      testID="login"
      hidesBackButton
      title={texts.welcomeScreen.title}
      top={
        <View style={styles.tools}>
          <EnvSelector style={styles.envSelector} />
        </View>
      }
      contentStyle={styles.content}
    >
      <View style={styles.middle}>
        <Promo />
        <VeltoButton
          testID="GoToLogin"
          type={IButtonType.main}
          title={texts.global.in}
          onPress={goToAuth}
          style={styles.button}
        />
        {goToSignUp && (
          <VeltoButton
            type={IButtonType.link}
            title={texts.signUpInitScreen.title}
            onPress={goToSignUp}
            style={styles.signUp}
          />
        )}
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
      <PrivacyModal isVisible={isPrivacyVisible} onClose={() => setIsPrivacyVisible(false)} />
    </Page>
  );
}

/**
 * The policy link has a padding of 12 above and below, which enlarges the area that takes a press.
 * Its top margin of -12 cancels the upper padding, so the text still begins right below the
 * consent and not 12 lower. The selector is positioned absolutely within a box of height 0, so it
 * overlaps the page without pushing it down.
 */
const styles = StyleSheet.create({
  content: { gap: 0, paddingTop: 0, paddingBottom: 12 },
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 56,
  },
  button: { marginTop: Device.isSE ? 20 : 40 },
  signUp: { marginTop: 24 },
  consent: { alignItems: 'center' },
  consentText: { fontSize: 13, lineHeight: 20, textAlign: 'center' },
  policy: { marginTop: -12, paddingVertical: 12 },
  // Takes no room from the page below the header.
  tools: { zIndex: 1, height: 0 },
  envSelector: { position: 'absolute', top: 10, right: 10 },
});
