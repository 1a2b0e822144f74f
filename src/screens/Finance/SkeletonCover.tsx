/*
 * Imitates the list of months with grey bars while the first page loads. One card has a header
 * line and rowCount lines under it; closed cards follow to fill the screen. The whole is announced
 * as a single progress bar.
 */
import { StyleSheet, View } from 'react-native';
import { TextLoader } from '@/components';
import { EGeneralColors, EViewColors, StylesHelper } from '@/components/theme';
import { Device } from '@/services/Device';
import { LOADING } from '@/texts/spoken';

const CLOSED_HEIGHT = 76;
/**
 * Worked out once, when the module loads. A height of 800 gives floor(800 / 76) = 10 closed cards;
 * with the open card above them they may run past the bottom, where overflow: 'hidden' cuts them.
 */
const closedCount = Math.floor(Device.windowHeightWithOutStatusBar / CLOSED_HEIGHT);

/**
 * The height is that of the bars; the row around them keeps its own 44.
 */
const Line = ({ height }: { height: number }) => (
  <View style={styles.row}>
    <TextLoader height={height} width={96} />
    <TextLoader height={height} width={120} />
  </View>
);

/** Covers the page with months that are still to come, the first of them open. */
export const SkeletonCover = ({ rowCount }: { rowCount: number }) => (
  <View role="progressbar" accessibilityLabel={LOADING} style={styles.cover}>
    <View style={styles.card}>
      <Line height={16} />
      {Array.from({ length: rowCount }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all of them are the same
        <View key={index} style={styles.line}>
          <Line height={15} />
        </View>
      ))}
    </View>
    {Array.from({ length: closedCount }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: all of them are the same
      <View key={index} style={styles.card}>
        <Line height={16} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    overflow: 'hidden',
    gap: 16,
    paddingTop: 24,
    paddingHorizontal: StylesHelper.screenSide,
    backgroundColor: EGeneralColors.white,
  },
  card: {
    ...StylesHelper.whiteCard,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 44,
    paddingHorizontal: 16,
  },
  line: { borderTopWidth: 1, borderColor: EViewColors.lightBorder },
});
