import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { TextLoader } from '../TextLoader';
import { EFontWeight, EGeneralColors, ETextCategory, ETextColor, EViewColors } from '../theme';
import { VeltoText } from '../VeltoText';
import { getArcPath, getArcs } from './geometry';

const THICKNESS = 3.5;
/** Between neighbours, in radians. */
const GAP = 0.02;

export interface PieSlice {
  value: number;
  color: string;
  /** The key of its series in `activeCallType`. */
  graph_title?: string;
}

export interface PieChartProps {
  data: PieSlice[];
  /** Stands in the middle. Without it, or with 0, the ring is grey. */
  total?: number;
  width?: number;
  isLoading?: boolean;
  /** Only the slices that `activeCallType` switches on are drawn. */
  isEditable?: boolean;
  activeCallType?: Record<string, boolean>;
  /** False where a list beside the ring already says what the total is. */
  hasCaption?: boolean;
  /** What a screen reader says in place of the total: the slices with their figures. */
  label?: string;
}

const EMPTY: PieSlice[] = [{ value: 1, color: EGeneralColors.secondary }];

/** A thin ring of coloured slices around their total. */
export const PieChart = memo(function PieChart(props: PieChartProps) {
  const { data, total, width = 180, isLoading = false, isEditable = false, activeCallType } = props;
  const { hasCaption = true, label } = props;
  const slices = total ? data : EMPTY;
  const arcs = getArcs(slices.map(({ value }) => value));
  const middle = width / 2;
  const radius = middle - THICKNESS / 2;
  const roundEnd = THICKNESS / 2 / radius;

  const renderSlice = ({ value, color, graph_title = '' }: PieSlice, index: number) => {
    if (!value || (total && isEditable && !activeCallType?.[graph_title])) return null;
    const { start, end } = arcs[index];
    const line = { stroke: color, strokeWidth: THICKNESS, fill: 'none' };
    const isWhole = slices.every((slice, other) => other === index || !slice.value);
    if (isWhole) return <Circle key={index} {...line} cx={middle} cy={middle} r={radius} />;
    // A share too small for round ends, or even for the gaps, still shows as a hairline.
    const isRound = end - start > GAP + 2 * roundEnd;
    const inset = isRound ? GAP / 2 + roundEnd : Math.min(GAP / 2, (end - start) / 4);
    const arc = { start: start + inset, end: end - inset };
    return (
      <Path
        key={index}
        {...line}
        strokeLinecap={isRound ? 'round' : 'butt'}
        d={getArcPath(arc, middle, radius)}
      />
    );
  };

  return (
    <View
      accessible
      role={label ? 'img' : undefined}
      aria-label={label}
      style={[styles.ring, { width, height: width }]}
    >
      <View aria-hidden style={[StyleSheet.absoluteFill, Device.isIOS && styles.shadow]}>
        <Svg width={width} height={width}>
          {slices.map(renderSlice)}
        </Svg>
      </View>
      {hasCaption && (
        <VeltoText category={ETextCategory.caption} style={styles.caption}>
          {texts.dashboard.missed.countAll}
        </VeltoText>
      )}
      {isLoading ? (
        <View style={styles.loader}>
          <TextLoader width={30} height={15} />
        </View>
      ) : (
        <VeltoText color={ETextColor.primary} weight={EFontWeight.bold} style={styles.total}>
          {total}
        </VeltoText>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  ring: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  shadow: {
    shadowColor: EViewColors.shadow,
    shadowOffset: { width: 0, height: 8 },
    shadowOpacity: 0.18,
    shadowRadius: 8,
  },
  caption: { color: EViewColors.statusBarOnboardingAndroid },
  total: { fontSize: 20, lineHeight: 24 },
  loader: { margin: 4, borderRadius: 12, overflow: 'hidden' },
});
