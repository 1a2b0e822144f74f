/*
 * Draws a placeholder of three groups, each with one bar on top and three rows of a short and a
 * long bar under it, nine rows in all. The outer view carries the role and label that tell a
 * screen reader about the loading.
 */
import { StyleSheet, View } from 'react-native';
import { TextLoader } from '@/components';
import { EViewColors } from '@/components/theme';
import { LOADING } from '@/texts/spoken';

const HEIGHT = 23;
const colors = [EViewColors.lightBorder, EViewColors.transparent] as const;

/** Stands for numbers by region that are still loading. */
export const incomingLinesLoader = () => (
  <View role="progressbar" accessibilityLabel={LOADING} style={styles.regions}>
    {['a', 'b', 'c'].map((region) => (
      <View key={region} style={styles.region}>
        <TextLoader height={HEIGHT} colors={colors} />
        {['1', '2', '3'].map((line) => (
          <View key={line} style={styles.line}>
            <TextLoader height={HEIGHT} width={42} colors={colors} />
            <TextLoader height={HEIGHT} colors={colors} />
          </View>
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  regions: { gap: 24, padding: 16 },
  region: { gap: 16 },
  line: { flexDirection: 'row', gap: 16 },
});

/**
 * JSX takes a lower-case tag for a built-in element, so use as a tag needs the capitalised name.
 */
export { incomingLinesLoader as IncomingLinesLoader };
