/*
 * Stacks the groups as cards in one container, then draws the drop line and, during a drag, the
 * floating row after them. Levels fall down the list: three cards get 3, 2 and 1. Only the card
 * the row was lifted from receives activeId, so the same member listed in another group stays
 * visible there.
 */
import { StyleSheet, View } from 'react-native';
import type { GroupListEntry } from '@/store/selectorIndex';
import { type CardActions, EmployeesGroup } from './EmployeesGroup';
import { DropLine, FloatingRow } from './useMemberDrag';
import type { Moving } from './useMemberMoves';

interface GroupCardsProps {
  groups: readonly GroupListEntry[];
  filterString?: string | null;
  moving: Pick<Moving, 'drag' | 'list' | 'line'>;
  actions: CardActions;
}

/** The groups, and the employee who is being dragged among them. */
export const GroupCards = ({
  groups,
  filterString,
  moving: { drag, list, line },
  actions,
}: GroupCardsProps) => (
  <View ref={list} collapsable={false} style={styles.cards}>
    {groups.map((group, index) => (
      <EmployeesGroup
        key={group.id}
        group={group}
        level={groups.length - index}
        filterString={filterString}
        isDragging={drag !== undefined}
        activeId={drag?.from.groupId === group.id ? drag.member.id : undefined}
        actions={actions}
      />
    ))}
    <DropLine ref={line} />
    {drag && <FloatingRow drag={drag} />}
  </View>
);

const styles = StyleSheet.create({ cards: { gap: 12 } });
