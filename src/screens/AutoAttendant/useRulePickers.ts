/*
 * Opens the screens on which a rule's timetable, waiting time, melody and notifications are set,
 * and writes their answers back into the rule. Each opener passes the present value along with a
 * callback, and the callbacks end in `setRule` through `change` or `notify`. Both build on the
 * rule as it is when the answer comes, not on the one that was there when the screen opened.
 */
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { type AutoAttendantRule, EAutoAttendantNotification } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { limitNumber, toOnlyDigits } from '@/texts/format';
import { getNotified, withNotified } from './ruleChanges';

const { SEND_SMS_EXT_NUMBER, SEND_EMAIL } = EAutoAttendantNotification;
const NO_MELODY = '0';

/** Gives what asks for the parts of a rule on screens of their own. What nobody changes there stays as it was stored. */
export function useRulePickers(
  navigation: Pick<ScreenNavigation, 'navigate'>,
  rule: AutoAttendantRule,
  setRule: (toChanged: (rule: AutoAttendantRule) => AutoAttendantRule) => void,
) {
  const { schedule, voice_message_id } = rule;
  const change = (changes: Partial<AutoAttendantRule>) => setRule((before) => ({ ...before, ...changes }));
  // A missing time is shown as '0'. Comparing with this same string below means that confirming
  // '0' leaves a stored null alone.
  const waitTime = String(rule.wait_time || 0);
  const notify = (kind: EAutoAttendantNotification, param: string) =>
    setRule((before) => withNotified(before, kind, param));

  return {
    // Emptying a timetable that exists stores the emptied one, so the removal of its last entry
    // isn't lost.
    openTimetable: () =>
      navigation.navigate('TimetableTune', {
        schedule: schedule ?? { rules: [] },
        // A rule that works at any time has no timetable, and gets none that is empty.
        addSchedule: (edited) => change({ schedule: edited.rules.length ? edited : schedule && edited }),
      }),
    openWaiting: () =>
      navigation.navigate('AnswerWaitingTime', {
        waitTime,
        handleSetTime: (time) => time !== waitTime && change({ wait_time: limitNumber(time) }),
      }),
    chooseMelody: () =>
      navigation.navigate('Melodies', {
        headerText: texts.autoAttendant.melody,
        selectedMelody: { id: voice_message_id || NO_MELODY },
        useHeaderSubmitButton: true,
        enableZeroValue: true,
        // No melody and the id '0' are both stored as null, the reverse of the fallback above.
        onSubmit: (melody) =>
          change({ voice_message_id: melody?.id && melody.id !== NO_MELODY ? String(melody.id) : null }),
      }),
    openNotifications: () =>
      navigation.navigate('AttendantRulesNotifications', {
        sms: getNotified(rule, SEND_SMS_EXT_NUMBER),
        email: getNotified(rule, SEND_EMAIL),
        setSms: (number) => notify(SEND_SMS_EXT_NUMBER, toOnlyDigits(number)),
        setEmail: (address) => notify(SEND_EMAIL, address),
        // Only switching off changes the rule here, and it drops the SMS and the email
        // notification together.
        handleSetMissedNotification: (isOn) => isOn || change({ notifications: [] }),
      }),
  };
}
