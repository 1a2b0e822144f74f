/*
 * Offers the call recording tariff that fits the chosen product and buys it, together with extra
 * cloud space unless the user unticks that. Tariffs come through a hook, storage from the store
 * after an effect has asked for it. `CallRecordView` draws the offer, and its connect button hands
 * tariff, space and the values held by `useFound` to the purchase hook. The callback given to that
 * hook turns the outcome into a toast, and after success also leaves the screen.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { extraSpaceData, useRecordingTariffs } from '@/blocks/UpSale';
import { READING_MS, ToastService } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { getCloudStorageInfoLoader } from '@/server/loaders';
import { ICallRecTariffMode } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { accountAC } from '@/store/actionCreatorIndex';
import { useFound } from '@/store/hooks/useFound';
import { getCloudStorageInfo, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { CallRecordView } from './CallRecordView';
import { useRecordingPurchase } from './useRecordingPurchase';

const { all, standart, disabled } = ICallRecTariffMode;

/** Sells call recording, by the minute where there is nothing else, with more room for the recordings. */
export function CallRecord({ navigation }: ScreenProps<'CallRecord'>) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const tariffs = useRecordingTariffs(productId);
  const storage = useSelector(getCloudStorageInfo);
  const space = extraSpaceData(storage);
  const foundTariffs = useFound(tariffs);
  const foundSpace = useFound(storage?.allSpace);
  const [extraSpaceAdded, setExtraSpaceAdded] = useState(true);
  // Unticking removes the space from the order only. The view still gets `space`, so the box stays
  // there to be ticked again.
  const extraSpace = extraSpaceAdded ? space : undefined;

  useEffect(() => {
    if (productId) {
      dispatch(accountAC.getCloudStorageInfoStart({ productId, loader: getCloudStorageInfoLoader }));
    }
  }, [dispatch, productId]);

  // While the tariffs are undefined this gives an empty list, so nothing counts as offered.
  const ofMode = (wanted: ICallRecTariffMode) => tariffs?.filter(({ mode }) => mode === wanted) ?? [];
  const isOffered = (mode: ICallRecTariffMode) => ofMode(mode).some(({ active }) => !active);
  // The per-minute tariff is offered only where there is no `all` tariff, active or not. With
  // `standart` inactive and `all` active, the first test fails on the length and the second on
  // `active`, so `offered` stays undefined.
  const offered =
    isOffered(standart) && ofMode(all).length === 0 ? standart : isOffered(all) ? all : undefined;

  // An active `disabled` tariff doesn't count as recording. Passing undefined picks the default,
  // so `subscribe` falls back to the current tariffs when `foundTariffs.found` is empty.
  const isRecording = (known = tariffs) => known?.some(({ mode, active }) => active && mode !== disabled);

  const { buy, isBuying } = useRecordingPurchase((fate, isLeft, refusal) => {
    const isConnected = fate === 'done';
    // Just these two outcomes drop the held values that `subscribe` sends as `seen`.
    if (fate === 'changed' || fate === 'without space') {
      foundTariffs.forget();
      foundSpace.forget();
    }
    AnalyticsService.reportEvent(TEvent.Upsale_Record_Success, { [TEventProp.success]: isConnected });
    const toast = ToastService.getInstance();
    if (fate === 'unknown') return toast.showError(texts.global.paidServiceLost, READING_MS);
    if (fate === 'changed') return toast.showError(texts.global.dataChanged, READING_MS);
    if (fate === 'without space') return toast.showError(texts.callRecord.withoutSpace, READING_MS);
    // Catches what the fates above left over, so the lines below run for `done` alone.
    if (!isConnected) return toast.showError(refusal ?? texts.global.paidServiceError);
    // Whoever has left and come back finds more room on sale, and must not take it for what he has just bought.
    toast.show(texts.global.paidServiceConfirm, isLeft ? READING_MS : undefined);
    navigation.goBack();
  });

  const subscribe = () => {
    AnalyticsService.reportEvent(TEvent.Upsale_Record_On);
    buy({
      tariff: offered,
      // Where recording is on, its rules tell who is recorded.
      isForAll: !isRecording(foundTariffs.found),
      extraSpace,
      seen: { tariffs: foundTariffs.found, space: foundSpace.found },
    });
  };

  return (
    <CallRecordView
      tariff={offered && ofMode(offered)[0]}
      space={space}
      isSpaceAdded={extraSpaceAdded}
      isBuying={isBuying}
      isRecording={!offered && Boolean(isRecording())}
      onAddSpace={setExtraSpaceAdded}
      onConnect={subscribe}
    />
  );
}
