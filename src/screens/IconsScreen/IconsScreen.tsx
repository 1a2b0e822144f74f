/*
 * Draws one row for each entry of the icon gallery, in the order of its keys, with the icon beside
 * its key, so a new entry appears here without a change to the screen.
 */
import { StyleSheet, View } from 'react-native';
import { Page } from '@/components';
import { iconGallery } from '@/components/icons/iconGallery';
import { EGeneralColors, ETextCategory, ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

/** The developers' list of every icon with its name. */
export const IconsScreen = () => (
  <Page
    title={texts.testTools.iconsTitle}
    background={EGeneralColors.primaryLightNew}
    contentStyle={styles.list}
  >
    {Object.entries(iconGallery).map(([name, Icon]) => (
      <View key={name} style={styles.row}>
        <Icon />
        <VeltoText category={ETextCategory.body} color={ETextColor.primary} style={styles.name}>
          {name}
        </VeltoText>
      </View>
    ))}
  </Page>
);

/**
 * React Native doesn't shrink flex items by default, so without flexShrink a long name would run
 * past the row's edge.
 */
const styles = StyleSheet.create({
  list: { gap: 20, paddingBottom: 60 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  name: { flexShrink: 1 },
});
