import type { AnyAction } from '@/server/requestOptions';
import { dateUnit } from '@/texts/DateUtil';
import type { IHistoryScreensNames } from '@/texts/enumIndex';
import { callsAC } from '../calls/actions';
import { filtersAC } from '../filters/actions';
import type { RootState } from '../state';
import { historyAC } from './actions';
import { getDateRangeByPeriod } from './dateRange';

// The home screen's short lists show the last week, whatever the lists behind them search for or filter.

export const readCallsCard = () =>
  historyAC.setPeriodFilter({ isWidget: true, dateRange: getDateRangeByPeriod(dateUnit.week) ?? {} });

export const readSoundsCard = (
  productId: string | undefined,
  screen: IHistoryScreensNames.CallRecordList | IHistoryScreensNames.VoiceMailList,
) =>
  filtersAC.getVoiceMailWidgetData({
    productId,
    screen,
    offset: 0,
    isWidget: true,
    dateRange: getDateRangeByPeriod(dateUnit.week),
  });

/** A call has just come in: what the home screen shows of calls, as far as it shows any. */
export const readCallsAgain = (state: RootState): AnyAction[] => {
  const { data, filters } = state.graphAPI;
  return [
    ...(data.calls ? [callsAC.setFilter(filters.calls)] : []),
    ...(data.widgetsWATSCalls ? [readCallsCard()] : []),
  ];
};
