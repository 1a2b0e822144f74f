import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { CallsSegment, Dropdown } from '@/components';
import { useHandler } from '@/components/hooks';
import { ETextCategory, ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { ILoaderName } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { LocalStore } from '@/services/LocalStore';
import { callsAC } from '@/store/actionCreatorIndex';
import {
  getCalls,
  getCallsChartData,
  getMissed,
  getMissedChartData,
  getProductId,
  selectRequestState,
} from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { dateUnit } from '@/texts/DateUtil';
import { useLoadInFront } from '../useLoadInFront';
import { Calls } from './Calls';
import { Card } from './Card';
import { MissedCalls } from './MissedCalls';

const PERIODS = [dateUnit.day, dateUnit.week, dateUnit.month] as const;

const { title, all, periods } = texts.dashboard.home.reports;
const tabs = [all, texts.dashboard.missed.title];

const getCallsState = selectRequestState(ILoaderName.Calls);
const getMissedState = selectRequestState(ILoaderName.Missed);

/** The reports on accepted and missed calls. Their period also holds for the analytics card. */
export function CallsFc() {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const [periodIndex, setPeriodIndex] = useState<number>();
  const [tab, setTab] = useState(0);

  useEffect(() => {
    LocalStore.retrieveData('CALLS_FILTERS').then((stored) =>
      setPeriodIndex(Math.max(PERIODS.indexOf(stored as (typeof PERIODS)[number]), 0)),
    );
  }, []);

  const period = periodIndex === undefined ? undefined : PERIODS[periodIndex];
  const load = useHandler(() => {
    if (period) dispatch(callsAC.setFilter({ period }));
  });
  useLoadInFront({ about: productId && period && `${productId} ${period}`, load });

  const selectPeriod = (index: number) => {
    setPeriodIndex(index);
    AnalyticsService.reportEvent(TEvent.Dashboard_Missed, { period: PERIODS[index] });
    LocalStore.storeData('CALLS_FILTERS', PERIODS[index]);
  };

  const calls = useSelector(getCallsChartData);
  const callsPeriod = useSelector(getCalls)?.filter?.period;
  const callsState = useSelector(getCallsState);
  const missed = useSelector(getMissedChartData);
  const missedPeriod = useSelector(getMissed)?.filter?.period;
  const missedState = useSelector(getMissedState);

  return (
    <Card>
      <View style={styles.header}>
        <VeltoText
          accessibilityRole="header"
          aria-level={2}
          category={ETextCategory.headline}
          color={ETextColor.primary}
        >
          {title}
        </VeltoText>
        <Dropdown list={periods} selectedIndex={periodIndex ?? 0} onChange={selectPeriod} />
      </View>
      <CallsSegment values={tabs} selectedIndex={tab} onChange={setTab} />
      <View style={[styles.pane, tab !== 0 && styles.hidden]}>
        {/* After a failure the former period's totals must not stand for this one's. */}
        <Calls
          chartData={callsPeriod === period ? calls : undefined}
          period={period}
          requestState={callsState}
          onRetry={load}
        />
      </View>
      <View style={[styles.pane, tab !== 1 && styles.hidden]}>
        <MissedCalls
          chartData={missedPeriod === period ? missed : undefined}
          requestState={missedState}
          onRetry={load}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  pane: { marginTop: 8 },
  hidden: { display: 'none' },
});
