import { useDispatch, useSelector } from 'react-redux';
import { Timer } from '@/components';
import { useHandler } from '@/components/hooks';
import { CallRecordMainIcon, VoiceMailMainIcon } from '@/components/icons';
import { NavigationService } from '@/navigation/NavigationService';
import { RequestState } from '@/server/loaders';
import type { AudioItem } from '@/server/operations/models';
import { filtersAC } from '@/store/actionCreatorIndex';
import { getDateRangeByPeriod } from '@/store/history/dateRange';
import {
  getCallRecordsDataByWidget,
  getCallRecordsDataState,
  getCurrentProductInfo,
  getVoiceMailDataByWidget,
  getWidgetVoiceMailDataState,
} from '@/store/selectorIndex';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames, IScreensNames } from '@/texts/enumIndex';
import { useLoadInFront } from '../useLoadInFront';
import { ShortList, type ShortListCard, ShortRow } from './ShortList';

const RECORDS_DELAY = 6000;

const describe = ({ duration, created_at }: AudioItem) =>
  `${Timer.timeFormat(duration)}\u00a0\u00a0${created_at.format('DD.MM.YY HH.mm')}`;

/** Asks for the last week's rows, once the chosen exchange is known and when it changes. */
function useWeek(
  screen: IHistoryScreensNames.CallRecordList | IHistoryScreensNames.VoiceMailList,
  delay?: number,
) {
  const dispatch = useDispatch();
  const productInfo = useSelector(getCurrentProductInfo);
  const load = useHandler(() => {
    dispatch(
      filtersAC.getVoiceMailWidgetData({
        productId: productInfo?.id,
        screen,
        offset: 0,
        isWidget: true,
        dateRange: getDateRangeByPeriod(dateUnit.week),
      }),
    );
  });
  return { load, isAsked: useLoadInFront({ about: productInfo, delay, load }) };
}

export function CallRecordsWidget({ widget }: ShortListCard) {
  const days = useSelector(getCallRecordsDataByWidget);
  const requestState = useSelector(getCallRecordsDataState);
  const { load, isAsked } = useWeek(IHistoryScreensNames.CallRecordList, RECORDS_DELAY);
  return (
    <ShortList
      widget={widget}
      rows={days?.flatMap(({ data }) => data)}
      requestState={isAsked ? requestState : RequestState.in_progress}
      onRetry={load}
      onOpenAll={() => NavigationService.navigate(IScreensNames.CallRecordList, { period: dateUnit.week })}
      getKey={({ record_id }) => record_id}
      renderRow={(record) => (
        <ShortRow
          icon={<VoiceMailMainIcon />}
          title={record.title}
          description={describe(record)}
          onPress={() =>
            NavigationService.dispatch({
              type: 'navigate',
              name: IScreensNames.CallRecordList,
              params: { period: dateUnit.week, autoplay: true, record },
            })
          }
        />
      )}
    />
  );
}

export function VoiceMailWidget({ widget }: ShortListCard) {
  const days = useSelector(getVoiceMailDataByWidget);
  const requestState = useSelector(getWidgetVoiceMailDataState);
  const { load, isAsked } = useWeek(IHistoryScreensNames.VoiceMailList);
  return (
    <ShortList
      widget={widget}
      rows={days?.flatMap(({ data }) => data)}
      requestState={isAsked ? requestState : RequestState.in_progress}
      onRetry={load}
      onOpenAll={() => NavigationService.navigate(IScreensNames.VoiceMailList, { period: dateUnit.week })}
      getKey={({ record_id }) => record_id}
      renderRow={(record) => (
        <ShortRow
          icon={<CallRecordMainIcon />}
          title={record.title}
          description={describe(record)}
          onPress={() =>
            NavigationService.dispatch({
              type: 'navigate',
              name: IScreensNames.VoiceMailList,
              params: { period: dateUnit.week, autoplay: true, record },
            })
          }
        />
      )}
    />
  );
}
