import type {
  AutoAttendantExecute,
  AutoAttendantRule,
  Member,
  MemberGroup,
  MemberNumber,
  TimetableSchedule,
} from '@/server/operations/models';
import { isSameRule } from '@/server/operations/queryBuilderIndex';
import { entries, fields, isChangeGone, type Part, whole } from '../requests/layOver';

const keyOf = ({ id }: { id?: string | number }) => id || undefined;

const targetOf = ({ action, param }: AutoAttendantExecute) => ({ action, param });

/** Where a call goes is one choice of two fields; how long it rings before is another. */
const execute: Part<AutoAttendantRule['execute']> = (opened, edited, stored) =>
  opened && edited && stored
    ? {
        ...whole(targetOf(opened), targetOf(edited), targetOf(stored)),
        wait_time: whole(opened.wait_time, edited.wait_time, stored.wait_time),
      }
    : whole(opened, edited, stored);

/** For how long a rule applies is one choice, on which days another. */
const schedule: Part<AutoAttendantRule['schedule']> = (opened, edited, stored) =>
  opened && edited && stored
    ? fields<TimetableSchedule>()(opened, edited, stored)
    : whole(opened, edited, stored);

/** Who gets a text message is one choice, who gets an e-mail another. */
const notifications: Part<AutoAttendantRule['notifications']> = (...versions) => {
  const [, edited, stored] = versions;
  const kinds = new Set([...(edited ?? []), ...(stored ?? [])].map(({ action }) => action));
  return [...kinds].flatMap((kind) => {
    const [before, after, now] = versions.map((list) => list?.filter(({ action }) => action === kind) ?? []);
    return whole(before, after, now);
  });
};

const rules = entries<AutoAttendantRule>({
  keyOf,
  part: fields<AutoAttendantRule>({ execute, schedule, notifications }),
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

/** Whether the user has changed a rule or a number that somebody has deleted meanwhile. */
export const isPartGone = (opened: Member, edited: Member, stored: Member): boolean =>
  isChangeGone(
    keyOf,
    opened.auto_secretary.rules,
    edited.auto_secretary.rules,
    stored.auto_secretary.rules,
  ) || isChangeGone(keyOf, opened.numbers ?? [], edited.numbers ?? [], stored.numbers ?? []);
