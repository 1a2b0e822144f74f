import dayjs, { type Dayjs } from 'dayjs';
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { getClock } from '@/blocks/Timetable';
import { Page, PageScroll, SettingsGroup, ToastService, useDateDialog } from '@/components';
import { useChange } from '@/components/hooks';
import { switchRow as SwitchRow } from '@/components/switchRow';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import type { TimetableRule, TimetableSchedule } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { ETimetableDays } from '@/texts/enumIndex';
import { DayPicker } from './DayPicker';
import { TimeBox } from './TimeBox';
import { TimetableRuleRow } from './TimetableRuleRow';

const { ivrSchemeCreate } = texts.dashboard.settings;

const toDate = (time?: Dayjs | string | null) => (time ? dayjs(time) : dayjs()).toDate();
const isLater = (date: Dayjs | string, other?: Dayjs | string | null) =>
  Boolean(other) && dayjs(date).isAfter(dayjs(other));

const makeRule = (day: ETimetableDays | Date): TimetableRule => {
  if (day === ETimetableDays.work) {
    return { day, from: DateUtil.getTime('09:00'), to: DateUtil.getTime('18:00') };
  }
  const wholeDay = { from: dayjs().startOf('day'), to: dayjs().endOf('day') };
  return day instanceof Date
    ? { day: ETimetableDays.direct, exact_day: dayjs(day), ...wholeDay }
    : { day, ...wholeDay };
};

type TimetableTuneProps = ScreenProps<'TimetableTune' | 'TimetableTuneIVR'> & {
  /** Of a scheme's block: its period has another name for its end, and its times must make sense. */
  isIVR?: boolean;
};

/** Edits when something applies, and hands it back to whoever asked. */
export function TimetableTuneComponent({ navigation, route, isIVR = false }: TimetableTuneProps) {
  const { schedule: initial, addSchedule } = route.params;
  const endKey = isIVR ? 'to' : 'until';
  const [schedule, setSchedule] = useState<TimetableSchedule>(initial);
  const scroll = useRef<ScrollView>(null);
  const { askDate, dateSheet } = useDateDialog();

  const { from, rules } = schedule;
  const end = schedule[endKey];
  const hasPeriod = Boolean(from && end);
  const isAnyOtherTime = isIVR && rules.length === 1 && rules[0].day === ETimetableDays.another;
  const hasChanged = !isIVR || JSON.stringify(schedule) !== JSON.stringify(initial);

  const change = (changes: Partial<TimetableSchedule>) =>
    setSchedule((before) => ({ ...before, ...changes }));
  const changeRules = (toRules: (rules: TimetableRule[]) => TimetableRule[]) =>
    setSchedule((before) => ({ ...before, rules: toRules(before.rules) }));

  const togglePeriod = (isOn: boolean) => {
    const start = from ?? DateUtil.getTime('09:00');
    const tomorrow = DateUtil.getTime('18:00').add(1, 'day');
    // A start that was kept from an earlier period may lie behind tomorrow.
    const newEnd = isLater(start, tomorrow) ? dayjs(start).add(1, 'day') : tomorrow;
    change({ from: start, [endKey]: isOn ? (end ?? newEnd) : null });
  };
  const changeStart = async () => {
    const picked = await askDate({
      title: ivrSchemeCreate.start,
      mode: 'datetime',
      value: toDate(from),
      minimumDate: isIVR ? new Date() : undefined,
    });
    if (!picked) return;
    const start = dayjs(picked);
    change({ from: start, ...(isIVR && isLater(start, end) && { [endKey]: start.add(1, 'day') }) });
  };
  const changeEnd = async () => {
    const picked = await askDate({
      title: ivrSchemeCreate.end,
      mode: 'datetime',
      value: toDate(end),
      minimumDate: toDate(from),
    });
    if (picked) change({ [endKey]: dayjs(picked) });
  };

  const handleSetDay = (day: ETimetableDays | Date) => changeRules((before) => [...before, makeRule(day)]);
  useChange(rules.length, (before) => {
    if (isIVR && rules.length > before) setTimeout(() => scroll.current?.scrollToEnd());
  });

  const submitSchedule = () => {
    if (isIVR && !rules.every((rule) => getClock(rule.from) < getClock(rule.to))) {
      return ToastService.getInstance().showError(ivrSchemeCreate.wrongInterval);
    }
    addSchedule(schedule);
    navigation.goBack();
  };

  const renderMoment = (title: string, moment: Dayjs | string, onPress: () => void) => (
    <View style={styles.moment}>
      <VeltoText style={styles.title}>{title}</VeltoText>
      <TimeBox
        isWide
        name={title}
        text={`${dayjs(moment).format(DateUtil.DATEPICKER_FORMAT)}\u00A0 ${getClock(moment)}`}
        onPress={onPress}
      />
    </View>
  );

  return (
    <Page
      title={ivrSchemeCreate.timetable}
      rightNavBarItem={{ title: texts.global.save, disabled: !hasChanged, onPress: submitSchedule }}
      scrolls={false}
    >
      <PageScroll ref={scroll}>
        {rules.length > 0 && (!isAnyOtherTime || hasPeriod) && (
          <SettingsGroup>
            {!isAnyOtherTime && (
              <SwitchRow
                text={ivrSchemeCreate.period}
                switcher={{ value: hasPeriod, onValueChange: togglePeriod }}
                style={styles.switch}
              />
            )}
            {from && end && renderMoment(ivrSchemeCreate.start, from, changeStart)}
            {from && end && renderMoment(ivrSchemeCreate.periodEnd, end, changeEnd)}
          </SettingsGroup>
        )}
        <SettingsGroup title={ivrSchemeCreate.daysAndTime}>
          {rules.map((rule, index) => (
            <TimetableRuleRow
              // biome-ignore lint/suspicious/noArrayIndexKey: two rules may be the same
              key={index}
              rule={rule}
              isBounded={isIVR}
              change={(changed) =>
                changeRules((before) => before.map((other, at) => (at === index ? changed : other)))
              }
              remove={() => changeRules((before) => before.filter((_, at) => at !== index))}
            />
          ))}
          <DayPicker setDay={handleSetDay} isFromToday={isIVR} />
        </SettingsGroup>
        {dateSheet}
      </PageScroll>
    </Page>
  );
}

const styles = StyleSheet.create({
  switch: { minHeight: 52, paddingHorizontal: 16 },
  moment: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingHorizontal: 16 },
  title: { ...textStyles.row, flex: 1 },
});
