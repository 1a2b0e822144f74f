/*
 * Shows a switch for a timetable's period and, while it is on, a row for each bound. It holds no
 * bounds of its own: they come in as strings, and every edit goes out through change as a full
 * pair. The one thing it remembers is the pair that was switched off, so that switching on again
 * can restore it.
 */
import dayjs from 'dayjs';
import { useContext, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RowCorners, SettingsGroup, useDateDialog } from '@/components';
import { SwitchRow } from '@/components/switchRow';
import { EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { isAnother, toEnd, toStart } from './pickedTime';
import { TimeBox } from './TimeBox';

const { start, end, period, periodEnd, emptyValue } = texts.dashboard.settings.ivrSchemeCreate;

export interface Period {
  /**
   * Null and a missing value both mean that this side has no bound.
   */
  from?: string | null;
  end?: string | null;
}

interface PeriodSettingsProps extends Period {
  /** In which the server takes its bounds. */
  format: string;
  /** Its end isn't behind its start. */
  isRefused: boolean;
  change: (period: Period) => void;
}

/**
 * Without a stored moment the dialog opens at the present one.
 */
const toDate = (moment?: string | null) => (moment ? dayjs(moment) : dayjs()).toDate();

interface MomentProps extends Pick<PeriodSettingsProps, 'isRefused'> {
  title: string;
  moment: Period['from'];
  onPress: () => void;
}

/**
 * One bound of the period. A missing moment shows emptyValue but can still be pressed, which is
 * how a period open on one side gets its other bound.
 */
function Moment({ title, moment, isRefused, onPress }: MomentProps) {
  const corners = useContext(RowCorners);
  return (
    <View style={[styles.moment, isRefused && [styles.refused, corners]]}>
      <VeltoText style={styles.title}>{title}</VeltoText>
      <TimeBox
        isWide
        name={title}
        text={
          moment
            ? dayjs(moment).format(`${DateUtil.DATEPICKER_FORMAT}\u00A0 ${DateUtil.TIME_FORMAT}`)
            : emptyValue
        }
        isRefused={isRefused}
        onPress={onPress}
      />
    </View>
  );
}

/** Between which moments a timetable counts at all. */
export function PeriodSettings({ from, end: until, format, isRefused, change }: PeriodSettingsProps) {
  const { askDate, dateSheet } = useDateDialog();
  // Lasts as long as the component is mounted: once the parent takes the period settings off the
  // screen, the remembered pair is gone.
  const [former, keep] = useState<Period>();
  // One bound is enough to count as on, so a period that has just a start shows both rows.
  const isOn = Boolean(from || until);

  const toggle = (isWanted: boolean) => {
    if (!isWanted) {
      keep({ from, end: until });
      return change({ from: null, end: null });
    }
    // The default for a first switching on: both times come from getTime, and the end is moved a
    // day on, so the period runs from 09:00 to 18:00 of the following day.
    const begin = DateUtil.getTime('09:00');
    const ending = DateUtil.getTime('18:00').add(1, 'day');
    // The former pair goes back as the very strings it was, without being formatted anew, so
    // switching off and on changes nothing.
    change(former ?? { from: begin.format(format), end: ending.format(format) });
  };
  const changeStart = async () => {
    const picked = await askDate({ title: start, mode: 'datetime', value: toDate(from) });
    // The other bound is passed along because change replaces the pair: leaving it out would erase
    // it. A cancelled dialog gives no date, and isAnother then answers false.
    if (isAnother(picked, from)) change({ from: toStart(picked).format(format), end: until });
  };
  const changeEnd = async () => {
    const picked = await askDate({ title: end, mode: 'datetime', value: toDate(until) });
    // An end picked as 23:59 becomes 23:59:59.999 in toEnd, and the format decides whether the
    // seconds are written.
    if (isAnother(picked, until)) change({ from, end: toEnd(picked).format(format) });
  };

  return (
    <>
      <SettingsGroup>
        <SwitchRow text={period} switcher={{ value: isOn, onValueChange: toggle }} style={styles.switch} />
        {isOn && <Moment title={start} moment={from} isRefused={isRefused} onPress={changeStart} />}
        {isOn && <Moment title={periodEnd} moment={until} isRefused={isRefused} onPress={changeEnd} />}
      </SettingsGroup>
      {dateSheet}
    </>
  );
}

const styles = StyleSheet.create({
  switch: { paddingHorizontal: 16 },
  moment: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingHorizontal: 16 },
  refused: { backgroundColor: EGeneralColors.redError },
  title: { ...textStyles.row, flex: 1 },
});
