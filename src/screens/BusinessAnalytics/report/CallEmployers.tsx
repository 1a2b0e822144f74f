/*
 * Lists employees with their calls, a percentage and a bar that has one coloured stretch per
 * active call type. The rows from the store are sorted by the order chosen here and the types that
 * the parent has switched on, then drawn. Switching a type changes the bars and what the sorting
 * gets, but not the number of calls beside a name.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';
import { TextLoader } from '@/components';
import { EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { ownColors } from '@/platform/drawing/ownColors';
import { Device } from '@/services/Device';
import { getQualityCallsReportByMember } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { qualitySeries, sum } from '../series';
import { type MemberSort, SortModal } from './SortModal';
import { sortMembers } from './sortMembers';

const { columns, qualityCallsDetails } =
  texts.dashboard.businessAnalytics.businessAnalyticsMain.qualityCallsReport;

/** How wide the last column's heading is, and its longer word: larger letters wrap between the two. */
const [HEADING, HEADING_WORD] = Device.isIOS ? [124, 108] : [110, 96];

interface CallEmployersProps {
  /**
   * Keyed by the graph_title of a series; a key that is missing counts as switched off.
   */
  activeCallType: Readonly<Record<string, boolean>>;
  /** The figures from before may be of another period. */
  isLoading: boolean;
}

/** How the calls of each employee went. */
export function CallEmployers({ activeCallType, isLoading }: CallEmployersProps) {
  const members = useSelector(getQualityCallsReportByMember);
  // Kept only as long as this component is mounted; after that the order is by name again.
  const [sortBy, setSortBy] = useState<MemberSort>('name');
  // Filtering makes a new array each time. Without this memo the sorting below would run on every
  // render, as active is one of its dependencies.
  const active = useMemo(
    () => qualitySeries.filter(({ graph_title }) => activeCallType[graph_title]),
    [activeCallType],
  );
  const sorted = useMemo(() => sortMembers(members, sortBy, active), [members, sortBy, active]);

  // Comes from a hook, so a change of the system's text size redraws the column with a new width.
  const { fontScale } = useWindowDimensions();
  // On iOS a scale of 1 gives the larger of 124 and 108, so 124; a scale of 1.5 gives 162, enough
  // for the longer word. The heading and the percentages share this style, or the column would not
  // line up.
  const quality = [styles.quality, { width: Math.max(HEADING, HEADING_WORD * fontScale) }];

  return (
    <View style={styles.block}>
      <VeltoText accessibilityRole="header" style={styles.heading}>
        {qualityCallsDetails.conversations.title}
      </VeltoText>
      <SortModal sortBy={sortBy} onChange={setSortBy} />
      <View style={[styles.line, styles.head]}>
        <VeltoText style={[styles.caption, styles.name]}>{columns.name}</VeltoText>
        <VeltoText style={[styles.caption, styles.calls]}>{columns.calls}</VeltoText>
        <VeltoText style={[styles.caption, quality]}>{columns.quality}</VeltoText>
      </View>
      {sorted.map((member, index) => {
        // Adds up all call types, also those switched off. The bar's widths are shares of this
        // sum, so switching a type off shortens the bar and doesn't stretch the rest. Number turns
        // figures that come as text into numbers, as plus would join them, and a missing figure
        // counts as 0.
        const calls = sum(qualitySeries.map(({ graph_title }) => Number(member[graph_title] ?? 0)));
        // Of 8 calls, 5 and 3 are 62.5% and 37.5%, rounded to 63% and 38%. Together that is 101%,
        // and the track's hidden overflow cuts off the excess. Without any calls the width is 0%,
        // which avoids dividing by zero.
        return (
          // Two employees may have one name.
          // biome-ignore lint/suspicious/noArrayIndexKey: the server sends no ids
          <View key={index} style={styles.member}>
            <View accessible style={styles.line}>
              <VeltoText numberOfLines={2} style={[styles.text, styles.name]}>
                {member.name}
              </VeltoText>
              {isLoading ? (
                <TextLoader width={40} />
              ) : (
                <>
                  <VeltoText style={[styles.text, styles.calls]}>{calls}</VeltoText>
                  <VeltoText style={[styles.text, quality]}>{member.quality_calls_percent}</VeltoText>
                </>
              )}
            </View>
            <View style={styles.track}>
              {!isLoading &&
                active.map(({ graph_title, color }) => (
                  <View
                    key={graph_title}
                    style={{
                      width: `${calls ? Math.round((Number(member[graph_title] ?? 0) * 100) / calls) : 0}%`,
                      backgroundColor: color,
                    }}
                  />
                ))}
            </View>
          </View>
        );
      })}
    </View>
  );
}

/**
 * The name takes the room that the two right-aligned columns leave. Lines align at the bottom, so
 * a heading that wraps still ends level with its neighbours, and so do the figures beside a name
 * of two lines.
 */
const styles = StyleSheet.create({
  block: { gap: 12, paddingVertical: 20 },
  heading: textStyles.heading,
  head: { marginTop: 4 },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  caption: textStyles.note,
  text: textStyles.row,
  name: { flex: 1 },
  calls: { minWidth: 46, textAlign: 'right' },
  quality: { textAlign: 'right' },
  member: { gap: 6 },
  track: {
    ...ownColors,
    flexDirection: 'row',
    height: 4,
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: EViewColors.segmentBackground,
  },
});
