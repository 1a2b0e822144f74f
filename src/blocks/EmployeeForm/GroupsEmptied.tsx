import { useSelector } from 'react-redux';
import { CardNote } from '@/components';
import type { Member, MemberGroup } from '@/server/operations/models';
import { findEmptied, getGroupsList } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';

interface GroupsEmptiedProps {
  member: Member;
  /** As they are chosen by now. */
  chosen: readonly MemberGroup[];
}

/** Under the choice of an employee's groups: those that he leaves without anybody to take their calls. */
export function GroupsEmptied({ member, chosen }: GroupsEmptiedProps) {
  const groups = useSelector(getGroupsList);
  const isIn = (list: readonly MemberGroup[] | null | undefined, id: string) =>
    Boolean(list?.some((group) => group.id === id));
  const left = groups.filter(({ id }) => isIn(member.groups, id) && !isIn(chosen, id));
  const emptied = findEmptied(left, member.id).map(({ name }) => name);
  return emptied.length > 0 && <CardNote text={texts.employees.nobodyLeft(emptied)} />;
}
