/*
 * Draws a checklist of call statuses in which a row stands for one status or for several. It keeps
 * no state: each tick is worked out from `chosenStatuses` at render, and a press hands the
 * complete next list to `onChange`. Headings and the rows below them therefore agree without being
 * told of each other.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { TouchableOpacity, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import { defaultChosenStatuses } from '@/store/history/limits';
import texts from '@/texts/catalogue';
import { TCallStatus } from '@/texts/enumIndex';
import { type Checked, CheckMark } from './CheckMark';
import { toggle } from './choice';

const { calls, history } = texts;

/**
 * `ROWS` takes these by index to pair each with its outcome text, so a changed order here would
 * put wrong words beside the statuses.
 */
const MISSED = [
  TCallStatus.INCOMING_FAILED_RECALL_SUCCESS,
  TCallStatus.INCOMING_FAILED_RECALL_FAILED,
  TCallStatus.INCOMING_FAILED_NO_RECALL,
];

interface CallRow {
  label: string;
  /** What became of a missed call. */
  outcome?: string;
  /** One status, or all that a heading stands for. */
  statuses: readonly TCallStatus[];
  isInside?: boolean;
  /**
   * Draws the border under the row. The missed heading has it on iOS only.
   */
  hasLine: boolean;
}

/**
 * An outcome also marks the row as inside a heading, which indents it.
 */
const toRow = (status: TCallStatus, label: string, outcome?: string): CallRow => ({
  label,
  outcome,
  statuses: [status],
  isInside: Boolean(outcome),
  hasLine: true,
});

const ROWS: readonly CallRow[] = [
  { label: history.all, statuses: defaultChosenStatuses, hasLine: true },
  toRow(TCallStatus.INCOMING_SUCCESSFUL, calls.incoming),
  { label: calls.missedSection, statuses: MISSED, hasLine: Device.isIOS },
  toRow(MISSED[0], calls.missed, calls.recalled),
  toRow(MISSED[1], calls.missed, calls.notPhoned),
  toRow(MISSED[2], calls.missed, calls.notRecalled),
  toRow(TCallStatus.OUTGOING_SUCCESSFUL, calls.outgoing),
  toRow(TCallStatus.OUTGOING_FAILED, calls.outgoingFailed),
  toRow(TCallStatus.INTERNAL, calls.internal),
];

/** A heading ticks what it lacks before it unticks all. */
function press(chosen: readonly TCallStatus[], statuses: readonly TCallStatus[]): TCallStatus[] {
  // A row with one status simply flips it; the all-or-nothing rule below is for headings.
  if (statuses.length === 1) return toggle(chosen, statuses[0]);
  // Taking the heading's statuses out first keeps duplicates away. With INTERNAL and one missed
  // status chosen, a press on the missed heading leaves INTERNAL here and then adds all three
  // missed ones; a second press finds all three and returns INTERNAL alone.
  const others = chosen.filter((status) => !statuses.includes(status));
  return statuses.every((status) => chosen.includes(status)) ? others : [...others, ...statuses];
}

interface CallsFilterProps {
  chosenStatuses: readonly TCallStatus[];
  onChange: (statuses: TCallStatus[]) => void;
}

/** Which kinds of calls the list shows. */
export const CallsFilter = ({ chosenStatuses, onChange }: CallsFilterProps) => (
  <ScrollView contentContainerStyle={styles.list}>
    {ROWS.map(({ label, outcome, statuses, isInside, hasLine }) => {
      const count = statuses.filter((status) => chosenStatuses.includes(status)).length;
      // For the missed heading, a count of 3 gives true, 1 or 2 gives 'mixed' and 0 gives false. A
      // row with one status can't be mixed.
      const checked: Checked = count === statuses.length || (count > 0 && 'mixed');
      // Three rows share the label `calls.missed`, so the key needs the outcome to tell them
      // apart.
      return (
        <TouchableOpacity
          key={`${label}${outcome}`}
          accessibilityRole="checkbox"
          accessibilityState={{ checked }}
          aria-checked={checked}
          onPress={() => onChange(press(chosenStatuses, statuses))}
          style={[styles.row, isInside && styles.inside, hasLine && styles.line]}
        >
          <CheckMark checked={checked} />
          <View style={styles.texts}>
            <VeltoText style={styles.label}>{label}</VeltoText>
            {outcome && (
              <>
                <VeltoImage name={TImage.arrow_right} style={styles.arrow} />
                <VeltoText style={styles.label}>{outcome}</VeltoText>
              </>
            )}
          </View>
        </TouchableOpacity>
      );
    })}
  </ScrollView>
);

/**
 * `minHeight` with a wrapping text box lets a row grow when a label and its outcome don't fit on
 * one line.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 64 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 4 },
  inside: { paddingLeft: 20 },
  line: { borderBottomWidth: 1, borderColor: EViewColors.lightBorder },
  texts: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  label: textStyles.row,
  arrow: { width: 16, height: 16 },
});
