/*
 * Draws a group's name, number and dial algorithm, and under them its members as a list to drag.
 * The rows mix members with delimiters: a delimiter becomes the heading of a priority level, and
 * the members between two delimiters look like one card. Nothing is kept here; a drop goes up
 * through onReorder, and the new order comes back as rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Avatar, CardSlice, DraggableList, type DragPlace, GroupTitle, Pressable } from '@/components';
import { EFontWeight, ETextColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { GroupListEntry, GroupMemberEntry } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { EDialAlgorithms } from '@/texts/enums/dialAlgorithms';
import { canReorder, isDelimiter, type OrderRow } from './memberOrder';
import { NameLines } from './Rows';

const { extendNumber, dialAlgorithm, dialAlgorithmTypes, priority } = texts.employees;
/**
 * The wider type lets the lookup take an arbitrary string. An algorithm without a title gives
 * undefined, and its line in the head is left out.
 */
const titles: Partial<Record<string, string>> = dialAlgorithmTypes;

/**
 * Used twice: above the list for level 1, and in place of a delimiter for the level that its id
 * names.
 */
const PriorityTitle = ({ level }: { level: number }) => (
  <GroupTitle level={3} style={styles.priority}>
    {priority(level)}
  </GroupTitle>
);

/**
 * Everything here but member, hasNumber and onPress arrives through the spread of the place that
 * DraggableList gives to renderItem.
 */
interface MemberLineProps extends Pick<DragPlace<OrderRow>, 'previous' | 'next' | 'isLifted'> {
  member: GroupMemberEntry;
  handle: ReactNode;
  hasNumber: boolean;
  onPress: () => void;
}

/**
 * The divider stands only between two members of one card, and a lifted row goes without it. Its
 * left edge is 108 with a handle and 72 without, plus 24 when the number is shown: a row with both
 * gets 108 + 24 = 132.
 */
function MemberLine({ member, handle, hasNumber, previous, next, isLifted, onPress }: MemberLineProps) {
  // A delimiter ends a card just as the end of the list does. In the rows A, B, delimiter, C, the
  // member B is the last of the first card, while C is both first and last and makes a card alone.
  const isFirst = !previous || isDelimiter(previous);
  const isLast = !next || isDelimiter(next);
  return (
    <View style={styles.row}>
      <CardSlice isFirst={isFirst} isLast={isLast} />
      {handle}
      {hasNumber && <VeltoText style={styles.number}>{member.order}</VeltoText>}
      <Pressable onPress={onPress} style={[styles.member, !handle && styles.alone]}>
        <Avatar name={member.name} />
        <NameLines {...member} />
      </Pressable>
      {!isLast && !isLifted && (
        <View style={[styles.line, { left: (handle ? 108 : 72) + (hasNumber ? 24 : 0) }]} />
      )}
    </View>
  );
}

interface EditableEmployeeListViewProps {
  group: GroupListEntry;
  rows: readonly OrderRow[];
  canEdit: boolean;
  /**
   * The rows are in their new order already; to is the index that the parent needs to find the
   * dropped member among them.
   */
  onReorder: (rows: OrderRow[], to: number) => void;
  openCard: (member: GroupMemberEntry) => void;
}

export function EditableEmployeeListView({
  group,
  rows,
  canEdit,
  onReorder,
  openCard,
}: EditableEmployeeListViewProps) {
  const { name, extension, dial_alg_group } = group;
  const title = titles[dial_alg_group ?? ''];
  // Dragging takes three things: an algorithm that can be reordered, the permission to edit, and a
  // row that is no delimiter. The serial algorithm shows each member's own number, so the heading
  // of level 1 is left out for it.
  const isSorted = canReorder(dial_alg_group);
  const isSerial = dial_alg_group === EDialAlgorithms.serial_by_priority;
  // The heading of level 1 stands outside the list, so nothing can be dropped above it. A
  // delimiter's key is its heading's text and not its id, since level 2 and a member with the id 2
  // would otherwise share a key.
  return (
    <>
      <View style={styles.head}>
        <VeltoText accessibilityRole="header" aria-level={2} style={styles.name}>
          {name}
        </VeltoText>
        {Boolean(extension) && <VeltoText style={styles.detail}>{extendNumber(extension ?? '')}</VeltoText>}
        {title && <VeltoText style={styles.detail}>{dialAlgorithm(title)}</VeltoText>}
      </View>
      <View>
        {isSorted && !isSerial && rows.length > 0 && <PriorityTitle level={1} />}
        <DraggableList
          items={rows}
          getKey={(row) => (isDelimiter(row) ? priority(row.id) : row.id)}
          getName={(row) => (isDelimiter(row) ? priority(row.id) : row.name)}
          canLift={(row) => canEdit && isSorted && !isDelimiter(row)}
          renderItem={(row, place) =>
            isDelimiter(row) ? (
              <PriorityTitle level={row.id} />
            ) : (
              <MemberLine {...place} member={row} hasNumber={isSerial} onPress={() => openCard(row)} />
            )
          }
          onReorder={(reordered, _from, to) => onReorder(reordered, to)}
        />
      </View>
    </>
  );
}

/**
 * The number's width is the same 24 that MemberLine adds to the divider's left edge, so the two
 * have to change together. Tabular figures keep the numbers steady from row to row.
 */
const styles = StyleSheet.create({
  head: { alignItems: 'center' },
  name: {
    marginBottom: 4,
    fontSize: 22,
    lineHeight: 26,
    fontWeight: EFontWeight.bold,
    textAlign: 'center',
    color: ETextColors.dark,
  },
  detail: { ...textStyles.note, textAlign: 'center' },
  priority: { paddingTop: 16, paddingBottom: 8, paddingHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 64 },
  number: { ...textStyles.caption, width: 24, fontVariant: ['tabular-nums'], textAlign: 'center' },
  member: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 12,
    paddingLeft: 8,
    paddingRight: 16,
  },
  alone: { paddingLeft: 16 },
  line: { position: 'absolute', right: 0, bottom: 0, height: 1, backgroundColor: EViewColors.lightBorder },
});
