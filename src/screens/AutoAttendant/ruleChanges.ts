import { type AutoAttendantRule, EAutoAttendantNotification, type Member } from '@/server/operations/models';

/** Who gets one kind of notice of a missed call; an empty text for nobody. */
export const getNotified = ({ notifications }: AutoAttendantRule, kind: EAutoAttendantNotification): string =>
  notifications?.find(({ action }) => action === kind)?.param ?? '';

/** The text message stands before the e-mail. */
export function withNotified(rule: AutoAttendantRule, action: EAutoAttendantNotification, param: string) {
  if (param === getNotified(rule, action)) return rule;
  const others = (rule.notifications ?? []).filter((notice) => notice.action !== action);
  const own = param ? [{ action, param }] : [];
  const isFirst = action === EAutoAttendantNotification.SEND_SMS_EXT_NUMBER;
  return { ...rule, notifications: isFirst ? [...own, ...others] : [...others, ...own] };
}

/**
 * An employee with one rule changed, added or, without `edited`, left out. One that the server doesn't know yet only
 * stands for none, and goes unless it is the one.
 */
export function withRule(member: Member, opened: AutoAttendantRule, edited?: AutoAttendantRule): Member {
  const known = member.auto_secretary.rules.filter(({ id }) => id);
  const place = known.findIndex(({ id }) => id === opened.id);
  const rules = [...known];
  rules.splice(place < 0 ? known.length : place, 1, ...(edited ? [edited] : []));
  return { ...member, auto_secretary: { ...member.auto_secretary, rules } };
}
