/*
 * Connects the storage offer to the store: it reads the current storage on opening, sends the
 * order for more and passes the state of both to `CloudStorageUpSaleView`. A successful order
 * shows a confirmation, is reported and closes the screen. The order settings also carry a way to
 * recognise the result from the storage, and a text for a lost answer.
 */
import { useSelector } from 'react-redux';
import { recogniseSpace } from '@/blocks/UpSale';
import { ToastService } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { cloudStorageUpgradeLoader, getCloudStorageInfoLoader } from '@/server/loaders';
import { ECloudStorageExtraSpace } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { accountAC } from '@/store/actionCreatorIndex';
import { useFound } from '@/store/hooks/useFound';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useSend } from '@/store/hooks/useSend';
import { getCloudStorageInfo, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { CloudStorageUpSaleView } from './CloudStorageUpSaleView';

/** Sells more room for recordings, messages and faxes. */
export function CloudStorageUpSale({ navigation }: ScreenProps<'CloudStorageUpSale'>) {
  const productId = useSelector(getProductId) ?? '';
  const storage = useSelector(getCloudStorageInfo);
  // `found` starts from the total space and travels with the order as `seen`; `forget` is called
  // when a sending ends.
  const { found, forget } = useFound(storage?.allSpace);
  // Builds a new action at each call, so a retry uses the current exchange. The action and the
  // hook below name the same loader, which ties the request to the state shown.
  const readStorage = () =>
    accountAC.getCloudStorageInfoStart({ productId, loader: getCloudStorageInfoLoader });
  const { loadData, requestState } = useLoadDataByAction({
    dispatchFn: readStorage,
    loader: getCloudStorageInfoLoader,
    loadOnStart: true,
  });
  const { send, isSending } = useSend({
    loader: cloudStorageUpgradeLoader,
    onEnd: forget,
    onDone: () => {
      ToastService.getInstance().show(texts.global.paidServiceConfirm);
      AnalyticsService.reportEvent(TEvent.Upsale_Cloud_Success);
      navigation.goBack();
    },
    failedText: texts.global.paidServiceError,
    order: {
      recognition: recogniseSpace(storage),
      lostText: texts.cloudStorageUpSale.lostAnswer,
      doneText: texts.global.paidServiceConfirm,
    },
  });

  // Each press orders the same fixed amount, `EXTRA_5_GB`.
  const extend = () =>
    send(
      accountAC.cloudStorageUpgradeStart({
        productId,
        extraSpace: ECloudStorageExtraSpace.EXTRA_5_GB,
        seen: found,
        loader: cloudStorageUpgradeLoader,
      }),
    );

  return (
    <CloudStorageUpSaleView
      storage={storage}
      requestState={requestState}
      onRetry={loadData}
      isSending={isSending}
      onExtend={extend}
    />
  );
}
