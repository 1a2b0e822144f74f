import { StyleSheet, View } from 'react-native';
import { IButtonType, Page, VeltoButton, VeltoImage } from '@/components';
import type { TImage } from '@/components/images';
import { ETextColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

interface NeededFirstProps {
  /** Of the page that can't be used yet. */
  title: string;
  picture: TImage;
  missing: string;
  reason: string;
  buttonTitle: string;
  onPress: () => void;
}

/** A page that can't be used before something else exists: says what, and leads to making it. */
export const NeededFirst = ({ title, picture, missing, reason, buttonTitle, onPress }: NeededFirstProps) => (
  <Page
    title={title}
    contentStyle={styles.content}
    footer={<VeltoButton type={IButtonType.main} title={buttonTitle} onPress={onPress} />}
  >
    <VeltoImage name={picture} />
    <VeltoText accessibilityRole="header" style={styles.missing}>
      {missing}
    </VeltoText>
    <View style={styles.reason}>
      <View style={styles.bar} />
      <VeltoText style={styles.text}>{reason}</VeltoText>
    </View>
  </Page>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: 24, paddingBottom: 48 },
  missing: { ...textStyles.title, textAlign: 'center' },
  reason: { flexDirection: 'row', alignSelf: 'stretch', gap: 12 },
  bar: { width: 3, borderRadius: 2, backgroundColor: ETextColors.dark },
  text: { ...textStyles.paragraph, flex: 1 },
});
