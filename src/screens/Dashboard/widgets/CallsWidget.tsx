import dayjs from 'dayjs';
import { useDispatch, useSelector } from 'react-redux';
import { HistoryItem } from '@/blocks/HistoryList';
import { ToastService } from '@/components';
import { useHandler } from '@/components/hooks';
import { NavigationService } from '@/navigation/NavigationService';
import { copyText } from '@/platform/device/clipboard';
import { readCallsCard } from '@/store/history/cards';
import { type FormattedCall, getOutsideNumber } from '@/store/history/formatCall';
import { getHistoryDataByWidget, getWidgetHistoryDataState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { useProductCard } from '../useProductCard';
import { ROW_HEIGHT, ShortList, type ShortListCard } from './ShortList';

/** As far back as the whole list goes. */
const HISTORY_DAYS = 179;

const openCall = ({ context_id }: FormattedCall) =>
  NavigationService.navigate(IScreensNames.HistoryDetail, { id: context_id });

export function CallsWidget({ widget }: ShortListCard) {
  const dispatch = useDispatch();
  const days = useSelector(getHistoryDataByWidget);

  const load = useHandler(() => dispatch(readCallsCard()));
  const card = useProductCard({ requestState: useSelector(getWidgetHistoryDataState), load });

  const openAll = () =>
    NavigationService.navigate(IScreensNames.WATSHistory, {
      title: widget.title,
      filter: {
        statuses: [],
        dateRange: { fromDate: dayjs().subtract(HISTORY_DAYS, 'day'), toDate: dayjs().endOf('day') },
      },
    });
  const copyNumber = async (call: FormattedCall) => {
    if (await copyText(getOutsideNumber(call)).catch(() => false))
      ToastService.getInstance().show(texts.dashboard.home.copied);
  };

  return (
    <ShortList
      widget={widget}
      rows={days?.flatMap(({ list }) => list)}
      {...card}
      onOpenAll={openAll}
      getKey={({ context_id }) => context_id}
      renderRow={(call) => (
        <HistoryItem
          isWidget
          item={call}
          itemHeight={ROW_HEIGHT}
          openCall={openCall}
          longPress={() => copyNumber(call)}
        />
      )}
    />
  );
}
