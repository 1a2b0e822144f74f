import { useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import {
  type ExtraSpace,
  recogniseSpace,
  recordingModeRecognition,
  recordingTariffRecognition,
} from '@/blocks/UpSale';
import { useHandler } from '@/components/hooks';
import {
  cloudStorageUpgradeLoader,
  isRequestStateLoading,
  setCallRecModeLoader,
  setCallRecTariffLoader,
} from '@/server/loaders';
import { ECallRecordModeType, type ICallRecTariffMode } from '@/server/operations/models';
import type { AnyAction } from '@/server/requestOptions';
import { accountAC } from '@/store/actionCreatorIndex';
import { type Fate, type Recognition, sendOrder } from '@/store/requests/recognise';
import { readAgain } from '@/store/requests/stale';
import { getCloudStorageInfo, getLoadersRequestState, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';

interface Order {
  tariff: ICallRecTariffMode;
  /** Everybody is recorded from now on. */
  isForAll: boolean;
  extraSpace?: ExtraSpace;
}

type Part = 'tariff' | 'mode' | 'space';

/** Also of a purchase that began before the screen was left and opened again. */
const isAnyRunning = (state: RootState) =>
  [setCallRecTariffLoader, setCallRecModeLoader, cloudStorageUpgradeLoader].some(({ key }) =>
    isRequestStateLoading(getLoadersRequestState(state, key)),
  );

/** Of several orders: what has to be told. */
const join = (fates: readonly Fate[]): Fate =>
  fates.find((fate) => fate === 'unknown') ?? fates.find((fate) => fate !== 'done') ?? 'done';

/**
 * Buys call recording in its parts. After a failure the next press buys only what is still missing, and what was
 * bought counts also when the screen has closed.
 */
export function useRecordingPurchase(onEnd: (fate: Fate, isLeft: boolean) => void) {
  const store = useStore<RootState>();
  const { dispatch, getState } = store;
  const [isBuying, setIsBuying] = useState(false);
  const isRunning = useSelector(isAnyRunning);
  const isBusy = useRef(false);
  const isOpen = useRef(true);
  const bought = useRef(new Set<Part>());
  const productId = useRef('');

  const reload = useHandler(() => {
    if (bought.current.size === 0) return;
    bought.current.clear();
    readAgain(['exchange'], productId.current, getState()).forEach(dispatch);
  });
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      if (!isBusy.current) reload();
    };
  }, [reload]);

  const buyPart = async (part: Part, action: AnyAction, recognition: Recognition): Promise<Fate> => {
    if (bought.current.has(part)) return 'done';
    const fate = await sendOrder(store, action, action.payload.loader, recognition);
    if (fate === 'done') bought.current.add(part);
    return fate;
  };

  const buy = async ({ tariff, isForAll, extraSpace }: Order) => {
    const id = getProductId(getState());
    if (isBusy.current || isRunning || !id) return;
    isBusy.current = true;
    productId.current = id;
    setIsBuying(true);

    const buyTariff = async () => {
      const order = { productId: id, mode: tariff, loader: setCallRecTariffLoader };
      const fate = await buyPart(
        'tariff',
        accountAC.setCallRecTariffStart(order),
        recordingTariffRecognition,
      );
      if (fate !== 'done' || !extraSpace) return fate;
      const storage = getCloudStorageInfo(getState());
      const space = {
        productId: id,
        extraSpace: extraSpace.apiValue,
        seen: storage?.allSpace,
        loader: cloudStorageUpgradeLoader,
      };
      const recognition = recogniseSpace(storage);
      return buyPart('space', accountAC.cloudStorageUpgradeStart(space), recognition);
    };
    const setMode = async (): Promise<Fate> => {
      const order = { productId: id, mode: ECallRecordModeType.all, loader: setCallRecModeLoader };
      return isForAll
        ? buyPart('mode', accountAC.setCallRecModeStart(order), recordingModeRecognition)
        : 'done';
    };
    const fate = join(await Promise.all([buyTariff(), setMode()]));

    isBusy.current = false;
    if (fate === 'done' || !isOpen.current) reload();
    // Who has logged off meanwhile is told nothing.
    if (!getProductId(getState())) return;
    if (isOpen.current) setIsBuying(false);
    onEnd(fate, !isOpen.current);
  };

  return { buy, isBuying: isBuying || isRunning };
}
