import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SettingsGroup, useDateDialog } from '@/components';
import { SwitchRow } from '@/components/switchRow';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { isAnother, toEnd, toStart } from './pickedTime';
import { TimeBox } from './TimeBox';

const { start, end, period, periodEnd, emptyValue } = texts.dashboard.settings.ivrSchemeCreate;

export interface Period {
  from?: string | null;
  end?: string | null;
}

interface PeriodSettingsProps extends Period {
  /** In which the server takes its bounds. */
  format: string;
  /** Whether it can't be made to begin in the past. */
  isFromNow: boolean;
  change: (period: Period) => void;
}

const toDate = (moment?: string | null) => (moment ? dayjs(moment) : dayjs()).toDate();

/** Between which moments a timetable counts at all. */
export function PeriodSettings({ from, end: until, format, isFromNow, change }: PeriodSettingsProps) {
  const { askDate, dateSheet } = useDateDialog();
  const [formerStart, keepStart] = useState<Period['from']>();
  const isOn = Boolean(from || until);

  /** One without a length would never apply: its end moves along. */
  const set = (begin: Period['from'], ending: Period['end']) => {
    const isOver = begin && ending && !dayjs(begin).isBefore(ending);
    change({ from: begin, end: isOver ? dayjs(begin).add(1, 'day').format(format) : ending });
  };
  const toggle = (isWanted: boolean) => {
    if (isWanted) {
      const tomorrow = DateUtil.getTime('18:00').add(1, 'day').format(format);
      return set(formerStart ?? DateUtil.getTime('09:00').format(format), tomorrow);
    }
    keepStart(from);
    change({ from: null, end: null });
  };
  const changeStart = async () => {
    const minimumDate = isFromNow ? new Date() : undefined;
    const picked = await askDate({ title: start, mode: 'datetime', value: toDate(from), minimumDate });
    if (isAnother(picked, from)) set(toStart(picked).format(format), until);
  };
  const changeEnd = async () => {
    const minimumDate = toDate(from);
    const picked = await askDate({ title: end, mode: 'datetime', value: toDate(until), minimumDate });
    if (isAnother(picked, until)) set(from, toEnd(picked).format(format));
  };

  const renderMoment = (title: string, moment: string | null | undefined, onPress: () => void) => (
    <View style={styles.moment}>
      <VeltoText style={styles.title}>{title}</VeltoText>
      <TimeBox
        isWide
        name={title}
        text={
          moment
            ? dayjs(moment).format(`${DateUtil.DATEPICKER_FORMAT}\u00A0 ${DateUtil.TIME_FORMAT}`)
            : emptyValue
        }
        onPress={onPress}
      />
    </View>
  );
  return (
    <>
      <SettingsGroup>
        <SwitchRow text={period} switcher={{ value: isOn, onValueChange: toggle }} style={styles.switch} />
        {isOn && renderMoment(start, from, changeStart)}
        {isOn && renderMoment(periodEnd, until, changeEnd)}
      </SettingsGroup>
      {dateSheet}
    </>
  );
}

const styles = StyleSheet.create({
  switch: { paddingHorizontal: 16 },
  moment: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingHorizontal: 16 },
  title: { ...textStyles.row, flex: 1 },
});
