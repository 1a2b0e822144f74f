/*
 * Lists the algorithms' explanations from the text catalogue, one block for each, with an icon and
 * a heading above the text. It reads nothing from the store or the route.
 */
import { StyleSheet, View } from 'react-native';
import { Page, SettingsGroup, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, ETextColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

/**
 * The blocks' titles also serve as React keys, so no two of them may be the same.
 */
const { algorithmDescription, info } = texts.group.algorithm;

/** Explains what each algorithm of a group does and whom it suits. */
export const AlgorithmsInfo = () => (
  <Page title={algorithmDescription}>
    <SettingsGroup>
      {info.blocks.map(({ title, text }) => (
        <View key={title} style={styles.block}>
          <View style={styles.head}>
            <VeltoImage name={TImage.ic_algorithm} style={styles.icon} />
            <VeltoText accessibilityRole="header" aria-level={2} style={styles.title}>
              {title}
            </VeltoText>
          </View>
          <VeltoText style={styles.text}>{text}</VeltoText>
        </View>
      ))}
    </SettingsGroup>
  </Page>
);

/**
 * The title takes the width left beside the icon, so that a long one wraps within the row. Its
 * weight stands after the spread, or the row style's own could override it.
 */
const styles = StyleSheet.create({
  block: { gap: 8, padding: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 24, height: 24, tintColor: ETextColors.success },
  title: { ...textStyles.row, flex: 1, fontWeight: EFontWeight.bold },
  text: textStyles.paragraph,
});
