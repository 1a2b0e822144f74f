/*
 * Holds a copy of the schedule while it is edited and gives it to addSchedule on saving. The
 * period settings, the rule rows and the day picker all write into the one edited state, and from
 * it each render derives whether the period applies, what would be handed back and what is wrong.
 * Saving checks that derived schedule and then goes back; leaving compares the edited state with
 * the initial one.
 */
import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { getHours } from '@/blocks/Timetable';
import { Page, PageScroll, SettingsGroup, ToastService, useLeaving } from '@/components';
import { useChange } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { focusRefused } from '@/platform/typing/refusedField';
import {
  type TimetableRule,
  type TimetableSchedule,
  WHOLE_DAY,
  WORKING_HOURS,
} from '@/server/operations/models';
import { isSame } from '@/store/requests/layOver';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { ETimetableDays } from '@/texts/enumIndex';
import { DayPicker } from './DayPicker';
import { type Period, PeriodSettings } from './PeriodSettings';
import { TimetableRuleRow } from './TimetableRuleRow';

const { ivrSchemeCreate } = texts.dashboard.settings;

/**
 * A date becomes a direct rule with its exact_day. Only work starts with WORKING_HOURS, other
 * kinds and dates with WHOLE_DAY.
 */
const makeRule = (day: ETimetableDays | Date): TimetableRule =>
  day instanceof Date
    ? {
        day: ETimetableDays.direct,
        exact_day: dayjs(day).format(DateUtil.BACK_FULL_DATE_FORMAT),
        ...WHOLE_DAY,
      }
    : { day, ...(day === ETimetableDays.work ? WORKING_HOURS : WHOLE_DAY) };

const isAnyOtherTime = ({ day }: TimetableRule) => day === ETimetableDays.another;

type TimetableTuneProps = ScreenProps<'TimetableTune' | 'TimetableTuneIVR'> & {
  /** Of a scheme's block: its period has another name for its end, and is written without seconds. */
  isIVR?: boolean;
};

/** Edits when something applies, and hands it back to whoever asked. */
export function TimetableTuneComponent({ navigation, route, isIVR = false }: TimetableTuneProps) {
  const { schedule: initial, addSchedule } = route.params;
  // The same bound has two names, so it is read and written through this key throughout.
  const endKey = isIVR ? 'to' : 'until';
  const [edited, setEdited] = useState<TimetableSchedule>(initial);
  // Set by the first refused save and not reset. The marks also depend on the present values, so a
  // row loses its mark as soon as its hours are right.
  const [isRefused, setIsRefused] = useState(false);
  const scroll = useRef<ScrollView>(null);
  const { rules } = edited;

  const changePeriod = ({ from, end }: Period) => setEdited((before) => ({ ...before, from, [endKey]: end }));
  const changeRules = (toRules: (rules: TimetableRule[]) => TimetableRule[]) =>
    setEdited((before) => ({ ...before, rules: toRules(before.rules) }));
  // A new day pushes out any rule for "any other time": adding work to [another] leaves [work].
  // That also makes the period apply again.
  const handleSetDay = (day: ETimetableDays | Date) =>
    changeRules((before) => [...before.filter((rule) => !isAnyOtherTime(rule)), makeRule(day)]);
  useChange(rules.length, (before) => {
    // Only a longer list scrolls, so removing a rule leaves the view where it is. The timeout puts
    // the scrolling off until the present work is done, when the new row can already be counted
    // in.
    if (isIVR && rules.length > before) setTimeout(() => scroll.current?.scrollToEnd());
  });

  // The web cabinet also makes periods without days.
  const isOnlyPeriod = !initial.rules.length && Boolean(initial.from || initial[endKey]);
  // With rules the period applies unless one of them is for any other time. Without rules it
  // applies only if the schedule came in that way, so removing the last rule of an ordinary
  // timetable hides it.
  const hasPeriod = rules.length ? !rules.some(isAnyOtherTime) : isOnlyPeriod;
  // What isn't shown isn't handed back either.
  const schedule = hasPeriod ? edited : { ...edited, from: null, [endKey]: null };
  // Outside a scheme's block the schedule can be saved even unchanged.
  const hasChanged = !isIVR || !isSame(schedule, initial);

  const isWrong = (rule: TimetableRule) => {
    const { from, to } = getHours(rule);
    // Hours are compared as strings, which works while they are padded alike: '09:00' < '18:00'.
    // Equal ends are wrong too. A rule that came in as 22:00 to 06:00 passes as long as it is
    // untouched, so old data doesn't block saving other changes.
    return from >= to && !initial.rules.some((stored) => isSame(stored, rule));
  };
  const { from: begin, [endKey]: end } = schedule;
  // Needs both bounds, so an open or hidden period can't be wrong. Two equal moments are, since
  // neither is before the other, and a pair that came in like that is let through unchanged.
  const isPeriodWrong =
    Boolean(begin && end && !dayjs(begin).isBefore(end)) &&
    !isSame([begin, end], [initial.from, initial[endKey]]);
  const submitSchedule = () => {
    if (isPeriodWrong || rules.some(isWrong)) {
      setIsRefused(true);
      focusRefused();
      return ToastService.getInstance().showError(ivrSchemeCreate.wrongInterval);
    }
    addSchedule(schedule);
    navigation.goBack();
  };

  // Compares what was edited and not what would be handed back, so a period that is merely hidden
  // doesn't count as a change.
  const leave = useLeaving({ hasChanged: !isSame(edited, initial), onLeave: navigation.goBack });

  return (
    <Page
      title={ivrSchemeCreate.timetable}
      backButtonAction={leave}
      rightNavBarItem={{ title: texts.global.save, disabled: !hasChanged, onPress: submitSchedule }}
      scrolls={false}
    >
      <PageScroll ref={scroll}>
        {hasPeriod && (
          <PeriodSettings
            from={edited.from}
            end={edited[endKey]}
            format={isIVR ? DateUtil.BACK_FULL_DATE_TIME_FORMAT : DateUtil.BACK_FULL_DATE_TIME_FORMAT_S}
            isRefused={isRefused && isPeriodWrong}
            change={changePeriod}
          />
        )}
        <SettingsGroup title={ivrSchemeCreate.daysAndTime}>
          {rules.map((rule, index) => (
            <TimetableRuleRow
              // biome-ignore lint/suspicious/noArrayIndexKey: two rules may be the same
              key={index}
              rule={rule}
              isRefused={isRefused && isWrong(rule)}
              isWholeDay={isAnyOtherTime(rule)}
              change={(changed) =>
                changeRules((before) => before.map((other, at) => (at === index ? changed : other)))
              }
              remove={() => changeRules((before) => before.filter((_, at) => at !== index))}
            />
          ))}
          <DayPicker setDay={handleSetDay} isFromToday={isIVR} />
        </SettingsGroup>
      </PageScroll>
    </Page>
  );
}
