/*
 * Draws a captioned grid of the icon components and another of the images. Both grids are read
 * from the registries at render time, so a new entry appears here without a change to this code.
 */
import { Image, StyleSheet, View } from 'react-native';
import { iconGallery } from '@/components/icons/iconGallery';
import { imageSizes, imageSources, TImage } from '@/components/images';
import { ETextCategory, ETextColor, VeltoText } from '@/components/VeltoText';
import { Example } from '../Example';

const Caption = ({ children }: { children: string }) => (
  <VeltoText category={ETextCategory.caption} color={ETextColor.primary}>
    {children}
  </VeltoText>
);

/**
 * Icons are components keyed by their registry name. Images are names that look up a source and a
 * size, so a new image needs an entry in both tables.
 */
export default function Pictures() {
  return (
    <>
      <Example title="@/components/icons">
        <View style={styles.grid}>
          {Object.entries(iconGallery).map(([name, Icon]) => (
            <View key={name} style={styles.cell}>
              <Icon />
              <Caption>{name}</Caption>
            </View>
          ))}
        </View>
      </Example>
      <Example title="@/components/images">
        <View style={styles.grid}>
          {Object.values(TImage).map((name) => (
            <View key={name} style={styles.cell}>
              <Image source={imageSources[name]} style={imageSizes[name]} />
              <Caption>{name}</Caption>
            </View>
          ))}
        </View>
      </Example>
    </>
  );
}

/**
 * Cells have no fixed width: each takes the width of its picture or caption, and the row wraps
 * when it is full.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  cell: { padding: 8, backgroundColor: '#C9D3D8' },
});
