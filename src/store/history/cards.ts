import { dateUnit } from '@/texts/DateUtil';
import type { IHistoryScreensNames } from '@/texts/enumIndex';
import { filtersAC } from '../filters/actions';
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
