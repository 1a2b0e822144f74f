/*
 * Fills the area inside the safe edges with the web page of the privacy policy and floats a close
 * button over its top right corner. When the page fails it draws a `Retry`, whose press calls the
 * `retry` that the page hands in. No state is kept here, so closing is left to the owner through
 * `handleClose`.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Pressable, Retry, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors } from '@/components/theme';
import { WebPage } from '@/platform/links/webView';
import texts from '@/texts/catalogue';

interface PrivacyProps {
  handleClose: () => void;
}

export const Privacy = ({ handleClose }: PrivacyProps) => (
  <SafeAreaView style={styles.screen}>
    <View style={styles.content}>
      <View style={styles.page}>
        <WebPage
          url={texts.about.privacyUrl}
          title={texts.about.privacy}
          renderFailure={(retry) => <Retry onPress={retry} />}
        />
      </View>
      <Pressable accessibilityLabel={texts.global.close} onPress={handleClose} style={styles.close}>
        <VeltoImage name={TImage.ic_close} />
      </Pressable>
    </View>
  </SafeAreaView>
);

/**
 * The close button is absolute and comes after the page in the tree, so it lies over the page
 * without taking height from it, whatever the page shows.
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
});
