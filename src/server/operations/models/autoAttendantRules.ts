/*
 * Names new secretary rules and builds the default one, which is inactive, covers the whole of
 * every day and ends the call.
 */
import texts from '@/texts/catalogue';
import { ETimetableDays } from '@/texts/enumIndex';
import { type AutoAttendantRule, EAutoAttendantAction } from './autoAttendant';
import { WHOLE_DAY } from './timetable';

const RULE_NUMBERS = [1, 2, 3, 4, 5];
const NUMBERED_NAME = new RegExp(`${texts.autoAttendant.rule} (\\d+)`);

/** The name with the smallest number that no rule has yet. */
export const ruleNameGenerator = (rules: readonly Pick<AutoAttendantRule, 'name'>[] = []): string => {
  // A name that doesn't fit the pattern gives NaN, which equals none of the candidates and so
  // occupies no number.
  const taken = rules.map(({ name }) => Number(NUMBERED_NAME.exec(name)?.[1]));
  // With numbers 1 and 3 taken, 2 is found.
  const free = RULE_NUMBERS.find((number) => !taken.includes(number));
  return texts.autoAttendant.ruleNameGenerator(free ?? RULE_NUMBERS.length);
};

export const getDefaultAutoAttendantRule = (name: string): AutoAttendantRule => ({
  active: false,
  wait_time: 0,
  name,
  call_incoming: true,
  call_internal: true,
  execute: { action: EAutoAttendantAction.END_CALL, wait_time: 0 },
  notifications: [],
  schedule: { rules: [{ day: ETimetableDays.all, ...WHOLE_DAY }] },
});
