import type { CallRecRule, Group, Member } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { getPhoneNumberFormatted } from '@/texts/format';

const { deleteGroup, deleteMember, deleteNumber } = texts.dashboard.settings.callRecordSettings;

export type RuleType = 'employee' | 'group' | 'number';

/** Whom a rule records. One that says nothing can't be edited. */
export function getRuleType({ group_id, member_id, number }: CallRecRule): RuleType | undefined {
  if (group_id) return 'group';
  if (member_id) return 'employee';
  return number ? 'number' : undefined;
}

export const findById = <T extends { id?: string | number }>(list: readonly T[], id?: number | null) =>
  id ? list.find((item) => Number(item.id) === Number(id)) : undefined;

interface Targets {
  groups: readonly Pick<Group, 'id' | 'name'>[];
  employees: readonly Member[];
}

/** Nothing for a rule whose employee or group is gone. */
export function getRuleName(rule: CallRecRule, { groups, employees }: Targets) {
  if (rule.group_recording_type) return findById(groups, rule.group_id)?.name;
  if (rule.member_id) return findById(employees, rule.member_id)?.name;
  return getPhoneNumberFormatted(rule.number);
}

/** The only number whose calls an employee's rule records, unless he has it no longer. */
export const findDevice = ({ member_id, member_number_id }: CallRecRule, employees: readonly Member[]) =>
  findById(findById(employees, member_id)?.numbers ?? [], member_number_id);

/** Whether a rule is on and shown with somebody whom it can record. */
export const isRecording = (rule: CallRecRule, targets: Targets) =>
  rule.active &&
  Boolean(getRuleName(rule, targets)) &&
  (!rule.member_number_id || Boolean(findDevice(rule, targets.employees)));

export function getDeleteHeader(rule: CallRecRule, targets: Targets) {
  const name = getRuleName(rule, targets) ?? '';
  if (rule.group_id) return deleteGroup(name);
  return rule.member_id ? deleteMember(name) : deleteNumber(rule.number ?? '');
}

/** Rules keep their places, new ones come first, and those that the server has no longer go. */
export function updateRules(shown: readonly CallRecRule[], read: readonly CallRecRule[]) {
  const isShown = ({ id }: CallRecRule) => shown.some((rule) => rule.id === id);
  return [
    ...read.filter((rule) => !isShown(rule)),
    ...shown.flatMap(({ id }) => read.find((rule) => rule.id === id) ?? []),
  ];
}
