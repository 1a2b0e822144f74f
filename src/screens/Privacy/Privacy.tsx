/*
 * Shows the privacy policy as a web page that fills the screen but for a margin, with a close
 * button over its corner. Address and title come from the texts; closing is left to the
 * handleClose of the screen that shows it.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { imageSources, TImage } from '@/components/images';
import { EGeneralColors } from '@/components/theme';
import { WebPage } from '@/platform/webView';
import texts from '@/texts/catalogue';

interface PrivacyProps {
  handleClose: () => void;
}

/** The operator's privacy policy, which its screens open in a modal. */
export const Privacy = ({ handleClose }: PrivacyProps) => (
  <SafeAreaView style={styles.screen}>
    <View style={styles.content}>
      <View style={styles.page}>
        <WebPage url={texts.about.privacyUrl} title={texts.about.privacy} />
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={texts.global.close}
        onPress={handleClose}
        style={styles.close}
      >
        <Image source={imageSources[TImage.ic_close]} style={styles.closeIcon} />
      </TouchableOpacity>
    </View>
  </SafeAreaView>
);

/**
 * The close button is positioned absolutely and follows the page in the tree, so it lies above it.
 * Its 44 by 44 area gives a finger more room than the icon of 24.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: EGeneralColors.white },
  content: { flex: 1 },
  page: { flex: 1, margin: 8 },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  closeIcon: { width: 24, height: 24 },
});
