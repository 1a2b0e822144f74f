/*
 * Shows the logo, a button that opens the privacy text, and the version with its build number. One
 * local flag links the button to the modal: the press sets it and the modal's onClose clears it.
 * The version text can be selected for copying, and version 2.1 with build 30 would end in "2.1
 * (30)".
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrivacyModal } from '@/blocks/Privacy';
import { Page, Pressable, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { deviceInfo } from '@/platform/device/deviceInfo';
import texts from '@/texts/catalogue';

const { about } = texts;

/** Which version it is, and how the operator treats personal data. */
export function About() {
  // The modal is rendered all the time and only told whether it is visible.
  const [isPrivacyVisible, setIsPrivacyVisible] = useState(false);
  return (
    <Page title={texts.dashboard.settings.about} contentStyle={styles.content}>
      <View style={styles.logo}>
        <VeltoImage name={TImage.ic_block} />
      </View>
      <Pressable onPress={() => setIsPrivacyVisible(true)} style={styles.privacy}>
        <VeltoImage name={TImage.ic_lock_settings} />
        <VeltoText style={styles.privacyText}>{about.privacy}</VeltoText>
      </Pressable>
      <VeltoText selectable style={styles.version}>
        {`${about.version}${deviceInfo.appVersion} (${deviceInfo.buildNumber})`}
      </VeltoText>
      <PrivacyModal isVisible={isPrivacyVisible} onClose={() => setIsPrivacyVisible(false)} />
    </Page>
  );
}

/**
 * The logo takes all the spare height, which pushes the privacy button and the version to the
 * bottom.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 0 },
  logo: { flexGrow: 1, justifyContent: 'center', paddingBottom: 24 },
  privacy: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  privacyText: { ...textStyles.row, flexShrink: 1 },
  version: { marginTop: 8, fontSize: 13, lineHeight: 18, textAlign: 'center', color: ETextColors.hint },
});
