import type {
  AutoAttendantExecute,
  AutoAttendantRule,
  Member,
  MemberGroup,
  MemberNumber,
} from '@/server/operations/models';
import { isSameRule } from '@/server/operations/queryBuilderIndex';
import { entries, fields, isSame, type Part, whole } from '../requests/layOver';

const keyOf = ({ id }: { id?: string | number }) => id || undefined;

const targetOf = ({ action, param }: AutoAttendantExecute) => ({ action, param });

/** Where a call goes is one choice of two fields; how long it rings before is another. */
const execute: Part<AutoAttendantExecute> = (opened, edited, stored) => ({
  ...whole(targetOf(opened), targetOf(edited), targetOf(stored)),
  wait_time: whole(opened.wait_time, edited.wait_time, stored.wait_time),
});

const rules = entries<AutoAttendantRule>({
  keyOf,
  part: fields<AutoAttendantRule>({ execute }),
  isTwin: isSameRule,
});

const numbers = entries<MemberNumber>({
  keyOf,
  isTwin: (added, stored) => added.number === stored.number && added.protocol === stored.protocol,
});

/** Where nothing was stored there is no list yet. */
const list =
  <T>(part: Part<readonly T[]>): Part<T[] | null | undefined> =>
  (opened, edited, stored) => [...part(opened ?? [], edited ?? [], stored ?? [])];

/** What the user has changed of an employee, over the employee as he stands now. */
export const layOverMember = fields<Member>({
  numbers: list(numbers),
  groups: list(entries<MemberGroup>({ keyOf })),
  auto_secretary: fields<Member['auto_secretary']>({ rules: list(rules) as Part<AutoAttendantRule[]> }),
});

/** Whether the user has changed a rule that somebody has deleted meanwhile. */
export function isRuleGone(opened: Member, edited: Member, stored: Member): boolean {
  const find = ({ auto_secretary }: Member, { id }: AutoAttendantRule) =>
    auto_secretary.rules.find((rule) => rule.id === id);
  return edited.auto_secretary.rules.some((rule) => {
    const before = rule.id && find(opened, rule);
    return before && !isSame(before, rule) && !find(stored, rule);
  });
}
