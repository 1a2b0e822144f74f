/*
 * Asks what a drop on another group should mean and passes the answer to onFinish. It is drawn
 * only while there is a target, and closing it or answering no goes to onClose without any move.
 */
import { VeltoActionSheet } from '@/components';
import { TImage } from '@/components/images';
import type { GroupListEntry } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { MemberItem } from './MemberItem';
import { isPseudoGroup, type Spot } from './moves';
import type { Drag } from './useMemberDrag';

/** Another group over which an employee was let go. */
export interface Target {
  drag: Drag;
  to: Spot;
  group: GroupListEntry;
}

interface MoveSheetProps {
  target?: Target;
  /**
   * stays tells whether he also remains in the group he was dragged from: true for adding, false
   * for moving and for leaving all groups.
   */
  onFinish: (target: Target, stays: boolean) => void;
  onClose: () => void;
}

const { addToGroup, moveToGroup, excludeFromAllGroups } = texts.employees;

/** Asks whether he joins the other group or changes into it. */
export function MoveSheet({ target, onFinish, onClose }: MoveSheetProps) {
  if (!target) return null;
  const { drag, group } = target;
  const finish = (stays: boolean) => () => onFinish(target, stays);
  // Over a pseudo group the question becomes whether to leave all groups, with yes and no. Over a
  // real group, adding is offered only if he comes from a real one; from a pseudo group there is
  // just the move.
  const isLeaving = isPseudoGroup(group);
  const add = { title: addToGroup, description: group.name, icon: TImage.plus, onPress: finish(true) };
  return (
    <VeltoActionSheet
      visible
      onRequestClose={onClose}
      header={<MemberItem member={drag.member} />}
      btnsTitle={isLeaving ? excludeFromAllGroups : undefined}
      btns={
        isLeaving
          ? [
              { title: texts.global.yes, icon: TImage.ic_checked, onPress: finish(false) },
              { title: texts.global.no, icon: TImage.ic_closed, onPress: onClose },
            ]
          : [
              ...(isPseudoGroup({ id: drag.from.groupId }) ? [] : [add]),
              { title: moveToGroup, description: group.name, icon: TImage.revert, onPress: finish(false) },
            ]
      }
    />
  );
}
