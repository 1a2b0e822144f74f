/*
 * Keeps the state of the employee form: the user's changes and the errors by field. The shown
 * fields are worked out on each render by laying the changes over what the employee, the group and
 * the roles give. Comparing the two yields the changed fields, which decide what is judged when a
 * field is left or the form is checked.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import type { Member, MemberGroup } from '@/server/operations/models';
import { changedFields } from '@/store/requests/layOver';
import { getProductRoles } from '@/store/selectorIndex';
import {
  type CheckedField,
  checkAll,
  checkLeft,
  type EmployeeFields,
  type FieldErrors,
  type FieldName,
  toFields,
} from './fields';

/** What the form holds, and what is wrong with it. */
export function useEmployeeFields(member?: Member, group?: MemberGroup) {
  const roles = useSelector(getProductRoles);
  // Only the changes are kept, not whole fields: a role that can be found only after the roles
  // have loaded still appears, unless the user has picked another.
  const [changes, setChanges] = useState<Partial<EmployeeFields>>({});
  const [errors, setErrors] = useState<FieldErrors>({});
  const opened = toFields(roles, member, group);
  const fields: EmployeeFields = { ...opened, ...changes };
  const changed = changedFields(opened, fields);
  const isJudged = (name: FieldName) => !member || changed.includes(name);

  const addErrors = useHandler((found: FieldErrors) => setErrors((current) => ({ ...current, ...found })));
  const change = useHandler((next: Partial<EmployeeFields>) => {
    // An undefined entry overwrites the old error, so editing a field clears its mark.
    addErrors(Object.fromEntries(Object.keys(next).map((name) => [name, undefined])));
    setChanges((current) => ({ ...current, ...next }));
  });
  const toggleGroup = useHandler((toggled: MemberGroup) =>
    setChanges((current) => {
      // The first toggle starts from the opened groups, later ones from the changed list. With A
      // and B chosen, toggling B leaves A, and toggling C then gives A and C.
      const groups = current.groups ?? opened.groups;
      const rest = groups.filter(({ id }) => id !== toggled.id);
      return { ...current, groups: rest.length < groups.length ? rest : [...rest, toggled] };
    }),
  );

  return {
    fields,
    changed,
    errors,
    addErrors,
    change,
    toggleGroup,
    onLeave: (name: CheckedField) => addErrors(checkLeft(name, fields, isJudged)),
    /** Marks what keeps the form from being saved, and tells it. What the server said stays until it changes. */
    check: (): string[] => {
      const found = { ...errors, ...checkAll(fields, isJudged) };
      setErrors(found);
      // The texts come from found, as the state just set is readable only on the next render. An
      // empty list means that nothing was found wrong.
      return Object.values(found).filter((text) => text !== undefined);
    },
  };
}
