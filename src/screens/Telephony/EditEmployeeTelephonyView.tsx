/*
 * Draws the telephony editor from the draft it is given and reports each press through a callback,
 * holding no state of its own but the row keys. From the member it works out which number is the
 * main one and which phones are never reached, so the marks and notes follow every edit at once.
 * Deleted numbers come separately, as they are no longer in the member, and are passed on for the
 * warning about recording rules. Numbers are told apart by their record and not by their id, both
 * in the keys and in the callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { type CalledMember, GroupsRinging } from '@/blocks/EmployeeForm';
import { CardField, CardNote, Pressable, SettingsGroup, SwipeRow } from '@/components';
import { ChevronIcon, IncomingIcon, OutgoingIcon, PlusIcon } from '@/components/icons';
import { EGeneralColors, ETabBarColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { findMainNumber, type MemberNumber, type OutgoingNumber } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import type { EmployeeDevice } from '@/texts/enums/dialOptions';
import { getPhoneNumberFormatted, toNoBreaks } from '@/texts/format';
import { EndingRules } from './EndingRules';
import { findUnreached } from './numberEdits';
import { getNumberText } from './numberLines';

const { newEmployee, editEmployee, memberNumbers } = texts.employees;
const { formTitle } = newEmployee;
const ICON_COLOR = ETabBarColors.iconInactive;
/**
 * Used twice: as the text start of the group of fields and, in the styles, to align the row for
 * adding. Both have to move together.
 */
const FIELD_TEXT_START = 56;

/** An entry that isn't saved yet has no id: its record itself tells it apart. */
const keys = new WeakMap<MemberNumber, number>();
let lastKey = 0;
/**
 * The same record keeps its key across renders, so deleting one row leaves the others' keys alone.
 * A changed copy is a new record and gets a new key. The WeakMap doesn't hold on to records that
 * are dropped.
 */
const getKey = (number: MemberNumber) => {
  if (!keys.has(number)) keys.set(number, ++lastKey);
  return keys.get(number);
};

const getWaitText = (seconds?: number | null) => {
  // Zero has to be handled before the test for truth below, which would treat it like a missing
  // time. So 0 reads as without a limit, 20 as '20' with the unit, and null or undefined leaves
  // the place empty.
  if (seconds === 0) return texts.global.withoutLimit;
  return seconds ? `${seconds} ${editEmployee.sec}` : undefined;
};

interface NumberRowProps {
  item: MemberNumber;
  isMain: boolean;
  onPress: () => void;
}

function NumberItem({ item, isMain, onPress }: NumberRowProps) {
  const { is_active, wait_time } = item;
  // False for an active number, which a style array ignores. For an inactive one the colour comes
  // last in the array and wins over the row's own.
  const color = !is_active && styles.inactive;
  return (
    <Pressable onPress={onPress} style={styles.row}>
      <View style={styles.number}>
        <VeltoText numberOfLines={1} style={[styles.text, color]}>
          {getNumberText(item)}
        </VeltoText>
        {isMain && <VeltoText style={styles.main}>{memberNumbers.main}</VeltoText>}
      </View>
      <VeltoText style={[styles.text, styles.wait, color]}>{getWaitText(wait_time)}</VeltoText>
      <ChevronIcon />
    </Pressable>
  );
}

interface EditEmployeeTelephonyViewProps {
  /** As he would be saved now. */
  member: CalledMember;
  /** What he would have no longer. */
  deleted: readonly MemberNumber[];
  /**
   * Undefined when the algorithm isn't in the list of devices; the field then has no value.
   */
  device?: EmployeeDevice;
  /** The number that the employee's own calls show, as soon as it's known. */
  line?: OutgoingNumber;
  openDevices: () => void;
  openLines: () => void;
  openNumber: (number: MemberNumber) => void;
  /**
   * Gets the very record from member.numbers: the screen drops the entry by reference, so a copy
   * would remove nothing.
   */
  removeNumber: (number: MemberNumber) => void;
  addNumber: () => void;
}

export function EditEmployeeTelephonyView(props: EditEmployeeTelephonyViewProps) {
  const { member, deleted, device, line, openNumber, removeNumber } = props;
  // Rows are compared with this by reference, so the mark depends on findMainNumber returning the
  // record that stands in member.numbers. Two entries with the same number aren't both marked.
  const main = findMainNumber(member);
  // Only filled when the numbers ring one after another. With active phones waiting 20, 0 and 30
  // seconds, the third is named in the note, as the second never gives up its turn.
  const unreached = findUnreached(member);
  return (
    <>
      <SettingsGroup textStart={FIELD_TEXT_START}>
        <CardField
          title={formTitle.incoming}
          value={device?.title}
          leftIconComponent={<IncomingIcon fill={ICON_COLOR} />}
          onPress={props.openDevices}
        />
        <CardField
          title={formTitle.outgoing}
          value={line && (getPhoneNumberFormatted(line.number_title) || texts.group.noOutgoingCall)}
          leftIconComponent={<OutgoingIcon fill={ICON_COLOR} />}
          onPress={props.openLines}
        />
      </SettingsGroup>
      <GroupsRinging member={member} />
      <SettingsGroup title={editEmployee.numberListTitle}>
        {member.numbers?.map((number, index) => (
          <SwipeRow
            key={getKey(number)}
            action={texts.global.remove}
            name={getNumberText(number)}
            onAction={() => removeNumber(number)}
          >
            <View style={[styles.surface, index === 0 && styles.first]}>
              <NumberItem item={number} isMain={number === main} onPress={() => openNumber(number)} />
            </View>
          </SwipeRow>
        ))}
        <Pressable onPress={props.addNumber} style={styles.row}>
          <PlusIcon fill={EGeneralColors.primary} />
          <VeltoText style={[styles.text, styles.number, styles.add]}>{memberNumbers.add}</VeltoText>
          <ChevronIcon />
        </Pressable>
      </SettingsGroup>
      {unreached.length > 0 && (
        <CardNote
          text={memberNumbers.unreached(unreached.map((number) => toNoBreaks(getNumberText(number))))}
        />
      )}
      {deleted.length > 0 && <EndingRules deleted={deleted} />}
    </>
  );
}

/**
 * The margin in add is 56 - 16 - 24 - 4 = 12, where 16 is the row's left padding and 4 its gap; a
 * change of either has to be made there too. The first row rounds its own upper corners because
 * its white surface is drawn over the group.
 */
const styles = StyleSheet.create({
  surface: { backgroundColor: EGeneralColors.white },
  first: { borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 52,
    paddingLeft: 16,
    paddingRight: 12,
  },
  text: textStyles.row,
  number: { flex: 1, marginVertical: 12 },
  main: textStyles.caption,
  // Beside a long number it takes two lines.
  wait: { maxWidth: '40%', textAlign: 'right' },
  inactive: { color: EGeneralColors.secondary },
  add: { marginLeft: FIELD_TEXT_START - 16 - 24 - 4 },
});
