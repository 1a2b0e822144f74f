/*
 * Draws a centred column with a microphone, a title, a text and one button. It keeps no state: the
 * parent decides when it appears and what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { VeltoButton, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextColors, textStyles } from '@/components/theme';
import { ETextAlign, ETextCategory, VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

const { upSale, upSaleTitle, upSaleButton } = texts.dashboard.settings.callRecords;

/** Stands in the place of recordings while nobody records. */
export const RecordingOffer = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.offer}>
    <VeltoImage name={TImage.ic_microphone} />
    <VeltoText category={ETextCategory.title} textAlign={ETextAlign.center} style={styles.title}>
      {upSaleTitle}
    </VeltoText>
    <VeltoText textAlign={ETextAlign.center} style={styles.text}>
      {upSale}
    </VeltoText>
    <VeltoButton title={upSaleButton} stretch={false} onPress={onPress} style={styles.button} />
  </View>
);

/**
 * The icon has no margin; title, text and button each set their own distance from what stands
 * above them, 24, 12 and 24 points.
 */
const styles = StyleSheet.create({
  offer: { alignItems: 'center', paddingHorizontal: 16, paddingVertical: 24 },
  title: { marginTop: 24, color: ETextColors.dark },
  text: { ...textStyles.paragraph, marginTop: 12 },
  button: { marginTop: 24, paddingHorizontal: 48 },
});
