/*
 * A stateless button that hands its caller the opposite of the current chart form; the icon and
 * the spoken label both name the form that a press leads to, not the one on the screen.
 */
import { StyleSheet } from 'react-native';
import { TouchableOpacity } from '@/components';
import { ChartGraphIcon, ChartPieIcon } from '@/components/icons';
import { touchArea } from '@/platform/presses/touchArea';
import { SHOW_AS_BARS, SHOW_AS_RING } from '@/texts/spoken';

interface ChartKindProps {
  isPieChart: boolean;
  onChange: (isPieChart: boolean) => void;
}

/** Shows the report as bars in place of the ring, and back. */
export const ChartKind = ({ isPieChart, onChange }: ChartKindProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={isPieChart ? SHOW_AS_BARS : SHOW_AS_RING}
    {...touchArea(6)}
    onPress={() => onChange(!isPieChart)}
    style={styles.button}
  >
    {isPieChart ? <ChartGraphIcon /> : <ChartPieIcon />}
  </TouchableOpacity>
);

/**
 * The automatic left margin takes up the free room of a row, which pushes the button to its right
 * end.
 */
const styles = StyleSheet.create({ button: { width: 32, height: 32, marginLeft: 'auto' } });
