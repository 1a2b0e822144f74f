/*
 * Converts a rule into flat form values and back, and puts the result into the employee's list of
 * rules. The form has no optional texts: what a rule lacks becomes an empty text or zero, and is
 * left out again on the way back. Saving takes toForm, then toRule with the former rule, then
 * withRules.
 */
import {
  type AutoAttendantExecute,
  type AutoAttendantNotification,
  type AutoAttendantRule,
  EAutoAttendantNotification,
  type Member,
  type TimetableSchedule,
} from '@/server/operations/models';
import { toOnlyDigits } from '@/texts/format';

const { SEND_SMS_EXT_NUMBER, SEND_EMAIL } = EAutoAttendantNotification;

export interface RuleForm {
  name: string;
  active: boolean;
  /** Seconds, as text. */
  waitTime: string;
  incoming: boolean;
  internal: boolean;
  /** Empty for none. */
  melodyId: string;
  execute?: AutoAttendantExecute;
  /** None for a rule that works at any time. */
  schedule?: TimetableSchedule | null;
  sms: string;
  email: string;
  /**
   * Kept apart from the two contacts, so they can stay filled in while notices are off.
   */
  isNotified: boolean;
}

export function toForm(rule: AutoAttendantRule): RuleForm {
  const getParam = (kind: EAutoAttendantNotification) =>
    rule.notifications?.find(({ action }) => action === kind)?.param ?? '';
  return {
    name: rule.name ?? '',
    active: rule.active,
    waitTime: String(rule.wait_time || 0),
    incoming: rule.call_incoming,
    internal: rule.call_internal,
    melodyId: rule.voice_message_id ? String(rule.voice_message_id) : '',
    execute: rule.execute,
    schedule: rule.schedule,
    sms: getParam(SEND_SMS_EXT_NUMBER),
    email: getParam(SEND_EMAIL),
    isNotified: Boolean(rule.notifications?.length),
  };
}

/**
 * The id and, if the form has no action, the action come from the former rule. With isNotified off
 * the list is empty even if contacts are filled in; with it on, a contact without text is dropped.
 */
export function toRule(form: RuleForm, { id, execute }: AutoAttendantRule): AutoAttendantRule {
  const notifications: AutoAttendantNotification[] = [
    { action: SEND_SMS_EXT_NUMBER, param: toOnlyDigits(form.sms) },
    { action: SEND_EMAIL, param: form.email },
  ];
  return {
    id,
    active: form.active,
    wait_time: Number(form.waitTime),
    name: form.name,
    call_incoming: form.incoming,
    call_internal: form.internal,
    voice_message_id: form.melodyId || undefined,
    execute: form.execute ?? execute,
    notifications: form.isNotified ? notifications.filter(({ param }) => param) : [],
    schedule: form.schedule,
  };
}

/**
 * The server replaces all rules of an employee by those it gets. One that it doesn't know yet only stands for
 * none, and goes unless it is what is saved.
 */
export const withRules = (
  member: Member,
  edited: Pick<AutoAttendantRule, 'id'>,
  saved?: AutoAttendantRule,
): Member => {
  // The edited rule is taken out here and its saved form is put at the end: with ids 1, 2 and 3,
  // saving 1 gives 2, 3, 1. Without saved it is simply removed.
  const others = (member.auto_secretary?.rules ?? []).filter(({ id }) => id && id !== edited.id);
  return {
    ...member,
    auto_secretary: { ...member.auto_secretary, rules: saved ? [...others, saved] : others },
  };
};
