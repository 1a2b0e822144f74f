import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { type ExtraSpace, reloadProduct } from '@/blocks/UpSale';
import { useHandler } from '@/components/hooks';
import {
  cloudStorageUpgradeLoader,
  getCloudStorageInfoLoader,
  type Loader,
  setCallRecModeLoader,
  setCallRecTariffLoader,
} from '@/server/loaders';
import { ECallRecordModeType, type ICallRecTariffMode } from '@/server/operations/models';
import type { AnyAction } from '@/server/requestOptions';
import { accountAC } from '@/store/actionCreatorIndex';
import { sendAndWait } from '@/store/requests/outcomes';
import { getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';

interface Order {
  tariff: ICallRecTariffMode;
  /** Everybody is recorded from now on. */
  isForAll: boolean;
  extraSpace?: ExtraSpace;
}

type Part = 'tariff' | 'mode' | 'space';

/**
 * Buys call recording in its parts. After a failure the next press buys only what is still missing, and what was
 * bought counts also when the screen has closed.
 */
export function useRecordingPurchase(onEnd: (isConnected: boolean) => void) {
  const { dispatch, getState } = useStore<RootState>();
  const [isBuying, setIsBuying] = useState(false);
  const isBusy = useRef(false);
  const isOpen = useRef(true);
  const bought = useRef(new Set<Part>());
  const productId = useRef<string>(undefined);

  const reload = useHandler(() => {
    if (bought.current.size === 0) return;
    bought.current.clear();
    reloadProduct(getState(), productId.current).forEach(dispatch);
  });
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      if (!isBusy.current) reload();
    };
  }, [reload]);

  const buyPart = async (part: Part, action: AnyAction, loader: Loader) => {
    if (bought.current.has(part)) return true;
    const { end } = await sendAndWait(dispatch, action, loader);
    if (end === 'done') bought.current.add(part);
    return end === 'done';
  };

  const buy = async ({ tariff, isForAll, extraSpace }: Order) => {
    const id = getProductId(getState());
    if (isBusy.current || !id) return;
    isBusy.current = true;
    productId.current = id;
    setIsBuying(true);

    const buySpace = async ({ apiValue }: ExtraSpace) => {
      const loader = cloudStorageUpgradeLoader;
      const order = accountAC.cloudStorageUpgradeStart({ productId: id, extraSpace: apiValue, loader });
      const isBought = await buyPart('space', order, loader);
      // A lost answer may have been a yes: the next offer shows it.
      if (!isBought) {
        dispatch(accountAC.getCloudStorageInfoStart({ productId: id, loader: getCloudStorageInfoLoader }));
      }
      return isBought;
    };
    const buyTariff = async () => {
      const loader = setCallRecTariffLoader;
      const order = accountAC.setCallRecTariffStart({ productId: id, mode: tariff, loader });
      return (await buyPart('tariff', order, loader)) && (!extraSpace || buySpace(extraSpace));
    };
    const setMode = async () => {
      const loader = setCallRecModeLoader;
      const order = accountAC.setCallRecModeStart({ productId: id, mode: ECallRecordModeType.all, loader });
      return !isForAll || buyPart('mode', order, loader);
    };
    const parts = await Promise.all([buyTariff(), setMode()]);

    isBusy.current = false;
    const isConnected = parts.every(Boolean);
    if (isConnected || !isOpen.current) reload();
    // Who has logged off meanwhile is told nothing.
    if (!getProductId(getState())) return;
    if (isOpen.current) setIsBuying(false);
    onEnd(isConnected);
  };

  return { buy, isBuying };
}
