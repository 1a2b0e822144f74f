/*
 * Lists the reasons for missed calls, each with its count and a bar as wide as its share of the
 * total. The figures come from the store, and the caller only says whether they are out of date
 * and whether rows can be pressed. That second choice also picks the layout: with a handler the
 * total leads the list, without one it closes the list above a bar made of all the shares. While
 * loading, the names stay and the figures and bars are blanked.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { Pressable, TextLoader } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { EFontWeight, EGeneralColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { ownColors } from '@/platform/drawing/ownColors';
import type { MissCategoryKey } from '@/server/operations/models';
import { getMissedCallsReasonsReportChartData } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { reasonColors } from '../series';

const { total: totalText, totalLarge } =
  texts.dashboard.businessAnalytics.businessAnalyticsMain.missedCallsReasonsReport;

/**
 * 30 of 120 gives 25%. A total that is unknown or 0 gives 0%, which avoids dividing by zero and a
 * width of NaN%.
 */
const getShare = (value: number, total?: number): `${number}%` => `${total ? (value / total) * 100 : 0}%`;

/**
 * Width of the arrow and of the blank that replaces it, so the counts stay in one column whether
 * or not a row can be opened.
 */
const ARROW = 20;

interface MissedCallsReasonsListProps {
  /** Opens the reasons within a category: each row becomes a button then, and the total comes first. */
  onPress?: (category: MissCategoryKey) => void;
  /** The figures are those of another period. */
  isLoading?: boolean;
}

/** At which stages calls get lost, each with its share. */
export function MissedCallsReasonsList({ onPress, isLoading = false }: MissedCallsReasonsListProps) {
  const { values, total: known } = useSelector(getMissedCallsReasonsReportChartData);
  // Undefined means that no figure may be shown, either because the known one is out of date or
  // because none has come. It hides the counts and brings the bars down to 0% in one step. A real
  // total of 0 is different: the counts are then shown as zeros.
  const total = isLoading ? undefined : known;

  // Used for both places of the total. In the pressable layout it ends with a blank as wide as the
  // arrow, to line up with the counts in the rows.
  const renderTotal = (text: string) => (
    <View style={styles.line}>
      <VeltoText style={[styles.text, styles.bold]}>{text}</VeltoText>
      {isLoading ? (
        <TextLoader width={24} />
      ) : (
        <VeltoText style={[styles.text, styles.count, styles.bold]}>{total ?? 0}</VeltoText>
      )}
      {onPress && <View style={styles.noArrow} />}
    </View>
  );

  return (
    <View style={styles.list}>
      {onPress && renderTotal(totalLarge)}
      {values.map(({ reasonCode, reason, value }) => {
        // A reason without calls has nothing to open, and during loading the value may be out of
        // date, so both give a plain row.
        const canPress = onPress && !isLoading && value > 0;
        // Built once and then wrapped either way, so a row looks the same in a button as in a
        // plain view, apart from the arrow.
        const row = (
          <>
            <View style={styles.line}>
              <VeltoText style={styles.text}>{reason}</VeltoText>
              {isLoading && <TextLoader width={24} />}
              {total !== undefined && (
                <VeltoText style={[styles.text, styles.count, onPress && styles.secondary]}>
                  {value}
                </VeltoText>
              )}
              {onPress &&
                (canPress ? <ChevronIcon width={ARROW} height={ARROW} /> : <View style={styles.noArrow} />)}
            </View>
            <View style={styles.track}>
              <View
                style={[
                  styles.bar,
                  { width: getShare(value, total), backgroundColor: reasonColors[reasonCode] },
                ]}
              />
            </View>
          </>
        );
        // The key belongs on the outer element in both branches. When a row turns from plain to
        // pressable the element type changes, so React mounts it anew.
        return canPress ? (
          <Pressable key={reasonCode} onPress={() => onPress(reasonCode)}>
            {row}
          </Pressable>
        ) : (
          <View key={reasonCode}>{row}</View>
        );
      })}
      {!onPress && (
        <View style={styles.whole}>
          {renderTotal(totalText)}
          <View style={[styles.track, styles.totalLine]}>
            {values.map(({ reasonCode, value }) => (
              <View
                key={reasonCode}
                style={[
                  styles.bar,
                  { width: getShare(value, total), backgroundColor: reasonColors[reasonCode] },
                ]}
              />
            ))}
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * In the closing bar the shares lie side by side: 30 and 90 of 120 fill 25% and 75%. They fill the
 * whole track only if the values add up to the total. The track hides overflow, which also cuts
 * the coloured parts to its rounded ends.
 */
const styles = StyleSheet.create({
  list: { gap: 12, marginTop: 16 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 24,
  },
  text: { ...textStyles.row, flexShrink: 1 },
  count: { flexShrink: 0, marginLeft: 'auto' },
  secondary: { color: EGeneralColors.secondary },
  bold: { fontWeight: EFontWeight.bold },
  noArrow: { width: ARROW, height: ARROW },
  track: {
    ...ownColors,
    height: 4,
    marginTop: 4,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: EViewColors.segmentBackground,
  },
  totalLine: { flexDirection: 'row' },
  bar: { height: 3, borderRadius: 2 },
  whole: { marginTop: 4 },
});
