/*
 * Draws one member within a block: a press shows him, a long press opens his menu, and the handle
 * at the side drags him or moves him by one step. The row keeps no state and sends everything to
 * the shared actions, along with the spot it stands on.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { DragHandle, Pressable, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { EAutoAttendantStatus } from '@/server/operations/models';
import type { GroupMemberEntry } from '@/store/selectorIndex';
import { EDialAlgorithms } from '@/texts/enums/dialAlgorithms';
import { MemberItem } from './MemberItem';
import type { Spot } from './moves';

export interface RowActions {
  show: (member: GroupMemberEntry) => void;
  openMenu: (member: GroupMemberEntry, groupId: string) => void;
  /**
   * Has to come before drag and drop: those two receive only a distance, so whoever implements
   * them must remember from here which member was lifted and from where.
   */
  activateDrag: (member: GroupMemberEntry, from: Spot) => void;
  drag: (way: number) => void;
  drop: (way: number) => void;
  step: (member: GroupMemberEntry, from: Spot, way: -1 | 1) => void;
}

interface MemberRowProps {
  member: GroupMemberEntry;
  groupId: string;
  algorithm?: EDialAlgorithms | null;
  block: number;
  /**
   * The place within the whole block, counted from 0, including rows that a search hides.
   */
  index: number;
  /** Of the rows in its block. */
  count: number;
  filterString?: string | null;
  /** It is under the finger: its place stays free. */
  isActive: boolean;
  actions: RowActions;
}

/**
 * Partial on purpose: a status that isn't listed here, like a missing one, draws no icon.
 */
const marks: Partial<Record<EAutoAttendantStatus, TImage>> = {
  [EAutoAttendantStatus.ACTIVE]: TImage.ic_autosecretary_enable,
  [EAutoAttendantStatus.INACTIVE]: TImage.ic_autosecretary_disabled,
  [EAutoAttendantStatus.NOT_SET]: TImage.ic_autosecretary_disabled,
};

export const MemberRow = memo(function MemberRow(props: MemberRowProps) {
  const { member, groupId, algorithm, block, index, count, filterString, isActive, actions } = props;
  const mark = member.autoSecretaryStatus && marks[member.autoSecretaryStatus];
  // Where the row stands now. Both lifting and stepping start from this spot, so block and index
  // must match the order in which the group is drawn.
  const from = { groupId, block, index };
  // The lifted row is made transparent and not removed: it keeps its height, and the handle under
  // the finger stays mounted. During a search there is no handle, since rows that look like
  // neighbours may have hidden ones between them. The number shown is index + 1, so each block
  // starts at 1. A line is drawn under every row but the last: with a count of 3, under index 0
  // and 1.
  return (
    <View style={[styles.row, isActive && styles.slot]}>
      <View style={[styles.content, isActive && styles.hidden]}>
        <Pressable
          onPress={() => actions.show(member)}
          onLongPress={() => actions.openMenu(member, groupId)}
          style={styles.pressable}
        >
          {algorithm === EDialAlgorithms.serial_by_priority && (
            <VeltoText style={styles.number}>{index + 1}</VeltoText>
          )}
          <MemberItem member={member} filterString={filterString} />
          {mark && <VeltoImage name={mark} style={styles.mark} />}
        </Pressable>
        {filterString ? null : (
          <DragHandle
            name={member.name}
            place={index}
            count={count}
            onLift={() => actions.activateDrag(member, from)}
            onDrag={actions.drag}
            onDrop={actions.drop}
            onStep={(way) => actions.step(member, from, way)}
          />
        )}
      </View>
      {index < count - 1 && <View style={styles.line} />}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { minHeight: 64 },
  slot: { backgroundColor: EViewColors.lightBorder },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: 5 },
  hidden: { opacity: 0 },
  pressable: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 64, paddingLeft: 16 },
  number: { width: 24, fontSize: 15, lineHeight: 20, color: EGeneralColors.secondary },
  mark: { width: 20, height: 20, marginLeft: 8 },
  line: {
    position: 'absolute',
    right: 16,
    bottom: 0,
    left: 16,
    height: 1,
    backgroundColor: EViewColors.border,
  },
});
