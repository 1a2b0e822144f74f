import type { ReactNode } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { Timer } from '@/components';
import { useHandler } from '@/components/hooks';
import { CallRecordMainIcon, VoiceMailMainIcon } from '@/components/icons';
import { NavigationService } from '@/navigation/NavigationService';
import type { RequestState } from '@/server/loaders';
import type { AudioItem, RecordSection } from '@/server/operations/models';
import { readSoundsCard } from '@/store/history/cards';
import {
  getCallRecordsDataByWidget,
  getCallRecordsDataState,
  getProductId,
  getVoiceMailDataByWidget,
  getWidgetVoiceMailDataState,
} from '@/store/selectorIndex';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { useProductCard } from '../useProductCard';
import { ShortList, type ShortListCard, ShortRow } from './ShortList';

const RECORDS_DELAY = 6000;

const describe = ({ duration, created_at }: AudioItem) =>
  `${Timer.timeFormat(duration)}\u00a0\u00a0${created_at.format('DD.MM.YY HH.mm')}`;

interface AudioWidgetProps extends ShortListCard {
  /** The whole list behind the card: its route, and the name of its filter. */
  screen: IHistoryScreensNames.CallRecordList | IHistoryScreensNames.VoiceMailList;
  days?: readonly RecordSection[];
  requestState: RequestState;
  icon: ReactNode;
  delay?: number;
}

/** The last week's sounds. A press plays one in the whole list. */
function AudioWidget({ widget, screen, days, requestState, icon, delay }: AudioWidgetProps) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const load = useHandler(() => {
    dispatch(readSoundsCard(productId, screen));
  });
  const card = useProductCard({ requestState, delay, load });
  const play = (record: AudioItem) =>
    NavigationService.dispatch({
      type: 'navigate',
      name: screen,
      params: { period: dateUnit.week, autoplay: true, record },
    });
  return (
    <ShortList
      widget={widget}
      rows={days?.flatMap(({ data }) => data)}
      {...card}
      onOpenAll={() => NavigationService.navigate(screen, { period: dateUnit.week })}
      getKey={({ record_id }) => record_id}
      renderRow={(record) => (
        <ShortRow
          icon={icon}
          title={record.title}
          description={describe(record)}
          onPress={() => play(record)}
        />
      )}
    />
  );
}

export const CallRecordsWidget = ({ widget }: ShortListCard) => (
  <AudioWidget
    widget={widget}
    screen={IHistoryScreensNames.CallRecordList}
    days={useSelector(getCallRecordsDataByWidget)}
    requestState={useSelector(getCallRecordsDataState)}
    icon={<VoiceMailMainIcon />}
    delay={RECORDS_DELAY}
  />
);

export const VoiceMailWidget = ({ widget }: ShortListCard) => (
  <AudioWidget
    widget={widget}
    screen={IHistoryScreensNames.VoiceMailList}
    days={useSelector(getVoiceMailDataByWidget)}
    requestState={useSelector(getWidgetVoiceMailDataState)}
    icon={<CallRecordMainIcon />}
  />
);
