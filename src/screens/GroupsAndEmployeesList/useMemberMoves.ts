/*
 * Carries out moves of members and keeps what is still to be asked about them. A drop within a
 * group is made at once; a drop into another group waits in `target` or in an alert until `finish`
 * or `cancel` is called. Steps by key skip the question. All of them end in `move`, which works
 * out the new groups and dispatches them. Every way out of a drop has to call `reset`, or no
 * further row can be lifted.
 */
import { useState } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { EAlert, IButtonType, ToastService, VeltoAlertManager } from '@/components';
import { useHandler } from '@/components/hooks';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { Device } from '@/services/Device';
import { employeesAC } from '@/store/actionCreatorIndex';
import { type GroupMemberEntry, getFilteredGroups, getGroups } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import type { Target } from './MoveSheet';
import { getDrawnBlocks, isByPriority, isPseudoGroup, moveEmployee, type Spot } from './moves';
import { useMemberDrag } from './useMemberDrag';

const TOAST_MS = 2000;

/** Moves employees by hand, by keys and by screen reader. Between groups it is asked whether he also stays. */
export function useMemberMoves(isBlocked: () => boolean) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const filteredGroups = useSelector(getFilteredGroups);
  const [target, setTarget] = useState<Target>();

  const move = (member: GroupMemberEntry, from: Spot, to: Spot, stays = false) => {
    if (isBlocked()) return;
    // Read at the moment of the move, since an answer may come long after the drop. `moveEmployee`
    // returns the groups that it was given, so it gets this list and not the filtered one.
    const groups = getGroups(getState());
    const moved = moveEmployee(groups, { member, from, to, stays });
    if (!moved) return;
    AnalyticsService.reportEvent(stays ? TEvent.Groups_Employee_Add : TEvent.Groups_Employee_Move);
    dispatch(employeesAC.changeGroups(moved.groups, moved.changed));
    const find = (groupId: string) => groups.find(({ id }) => id === groupId);
    const activeGroup = find(from.groupId);
    // Left undefined within one group, where only the order or the priority changes.
    const targetGroup = from.groupId === to.groupId ? undefined : find(to.groupId);
    if (activeGroup) {
      dispatch(
        employeesAC.moveMemberToGroup({ member: moved.member, targetGroup, activeGroup, move: stays }),
      );
    }
  };

  // `reset` is declared further down, which works because this runs only after the hook has been
  // through.
  const cancel = useHandler(() => {
    setTarget(undefined);
    reset();
  });
  const finish = (chosen: Target, stays: boolean) => {
    // If moving is blocked by now, nothing is changed, but the row and the question still go away.
    move(chosen.drag.member, chosen.drag.from, chosen.to, stays);
    cancel();
  };
  const {
    active: drag,
    list,
    line,
    reset,
    gesture,
  } = useMemberDrag(filteredGroups, (dropped, to) => {
    const { member, from } = dropped;
    const group = filteredGroups.find(({ id }) => id === to.groupId);
    const isThere = group?.members?.some(({ id }) => id === member.id);
    // Nothing to ask here: he stays in his group, is already in the other one, or the group is no
    // longer among the filtered ones.
    if (!group || to.groupId === from.groupId || isThere) {
      if (to.groupId === from.groupId) move(member, from, to);
      else if (isThere) ToastService.getInstance().show(texts.employees.alreadyExist, TOAST_MS);
      return reset();
    }
    const chosen = { drag: dropped, to, group };
    // The drag stays active on this path, so the row keeps floating behind the question.
    if (Device.isIOS || !isPseudoGroup(group)) return setTarget(chosen);
    VeltoAlertManager.addAlert({
      id: EAlert.prompt,
      content: texts.employees.excludeFromAllGroups,
      onRequestClose: cancel,
      buttons: [
        { title: texts.global.cancel, type: IButtonType.empty, onPress: cancel },
        { title: texts.employees.exclude, type: IButtonType.warning, onPress: () => finish(chosen, false) },
      ],
    });
  });

  /** The arrow keys and screen readers move by one place, at the end of a priority into the next one. */
  const step = (member: GroupMemberEntry, from: Spot, way: -1 | 1) => {
    const group = filteredGroups.find(({ id }) => id === from.groupId);
    if (!group) return;
    const blocks = getDrawnBlocks(group);
    const index = from.index + way;
    // The index counts the others without him, so one more is one place down: B at 1 in "A B C D"
    // goes to 2 and gives "A C B D". Before the first and after the last there is nobody, which
    // leads on to the next block.
    if (blocks[from.block]?.employees[index]) return move(member, from, { ...from, index });
    const block = from.block + way;
    if (!isByPriority(group) || block < 0) return;
    // Downwards he becomes the first of the next block, which may be a new one after the last.
    // Upwards he goes behind everyone in the block before: with three employees there, the index
    // is 3.
    move(member, from, { ...from, block, index: way > 0 ? 0 : blocks[block].employees.length });
  };

  return { target, finish, cancel, drag, list, line, gesture, step: useHandler(step) };
}

export type Moving = ReturnType<typeof useMemberMoves>;
