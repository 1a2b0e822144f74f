import { useSelector } from 'react-redux';
import { CardNote } from '@/components';
import { getGroupsList } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { receiveCallArray } from '@/texts/enums/dialOptions';
import { uncapitalize } from '@/texts/format';
import { type CalledMember, groupsRingingOtherwise } from './groupsRingingOtherwise';

/** Under the choice of phones that ring: a line for each group whose calls don't follow it. */
export function GroupsRinging({ member }: { member: CalledMember }) {
  const groups = useSelector(getGroupsList);
  return groupsRingingOtherwise(groups, member).map(({ id, name, dial_alg_users }) => {
    const phones = receiveCallArray.find(({ code }) => code === dial_alg_users)?.title;
    return phones && <CardNote key={id} text={texts.employees.form.groupRings(name, uncapitalize(phones))} />;
  });
}
