import { useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import type { Store } from 'redux';
import {
  type ExtraSpace,
  recogniseSpace,
  recordingModeRecognition,
  recordingTariffRecognition,
} from '@/blocks/UpSale';
import { useHandler } from '@/components/hooks';
import {
  callRecTariffLoader,
  cloudStorageUpgradeLoader,
  ILoaderName,
  isRequestStateLoading,
  Loader,
  setCallRecModeLoader,
  setCallRecTariffLoader,
} from '@/server/loaders';
import { type CallRecTariff, ECallRecordModeType, type ICallRecTariffMode } from '@/server/operations/models';
import type { AnyAction } from '@/server/requestOptions';
import { accountAC } from '@/store/actionCreatorIndex';
import { sendAndWait } from '@/store/requests/outcomes';
import { type Fate, type Recognition, sendOrder } from '@/store/requests/recognise';
import { readAgain } from '@/store/requests/stale';
import {
  getCallsRecMode,
  getCallsRecRules,
  getCloudStorageInfo,
  getLoadersRequestState,
  getProductId,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';

interface Order {
  /** Nothing where recording is connected, and only more room is left to buy. */
  tariff?: ICallRecTariffMode;
  /** Everybody is recorded from now on, unless there are rules for it. */
  isForAll: boolean;
  extraSpace?: ExtraSpace;
  /** What the user went by: the tariffs and the total room. */
  seen: { tariffs?: readonly CallRecTariff[]; space?: number };
}

/** Recording is connected, and only the room for it was refused. */
type End = Fate | 'without space';

type Part = 'tariff' | 'mode' | 'space';

/** Also of a purchase that began before the screen was left and opened again. */
const isAnyRunning = (state: RootState) =>
  [setCallRecTariffLoader, setCallRecModeLoader, cloudStorageUpgradeLoader].some(({ key }) =>
    isRequestStateLoading(getLoadersRequestState(state, key)),
  );

const modeLoader = new Loader(ILoaderName.GetCallRecMode);
const rulesLoader = new Loader(ILoaderName.GetCallRecRules);

/** Whether rules tell who is recorded, also where recording was off for a while. Nothing if they can't be read. */
async function isByRules({ dispatch, getState }: Store<RootState>, productId: string) {
  const outcomes = await Promise.all([
    sendAndWait(dispatch, accountAC.getCallRecModeStart({ productId, loader: modeLoader }), modeLoader),
    sendAndWait(dispatch, accountAC.getCallRecRulesStart({ productId, loader: rulesLoader }), rulesLoader),
  ]);
  if (outcomes.some(({ end }) => end !== 'done')) return undefined;
  const isRuled = getCallsRecMode(getState())?.some(
    ({ mode, active }) => active && mode === ECallRecordModeType.rule,
  );
  return Boolean(isRuled && getCallsRecRules(getState())?.some(({ active }) => active));
}

/** Of several orders: what has to be told. */
const join = (fates: readonly Fate[]): Fate =>
  fates.find((fate) => fate === 'unknown') ?? fates.find((fate) => fate !== 'done') ?? 'done';

/**
 * Buys call recording in its parts. After a failure the next press buys only what is still missing, and what was
 * bought counts also when the screen has closed.
 */
export function useRecordingPurchase(onEnd: (end: End, isLeft: boolean, refusal?: string) => void) {
  const store = useStore<RootState>();
  const { dispatch, getState } = store;
  const [isBuying, setIsBuying] = useState(false);
  const isRunning = useSelector(isAnyRunning);
  const isBusy = useRef(false);
  const isOpen = useRef(true);
  const bought = useRef(new Set<Part>());
  const productId = useRef('');
  const refusal = useRef<string>(undefined);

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
    const fate = await sendOrder(store, action, action.payload.loader, recognition, (words) => {
      refusal.current ??= words;
    });
    if (fate === 'done') bought.current.add(part);
    return fate;
  };

  const buy = async ({ tariff, isForAll, extraSpace, seen }: Order) => {
    const id = getProductId(getState());
    if (isBusy.current || isRunning || !id) return;
    isBusy.current = true;
    productId.current = id;
    refusal.current = undefined;
    setIsBuying(true);

    const connect = async (): Promise<Fate> => {
      if (!tariff) return 'done';
      const order = {
        productId: id,
        mode: tariff,
        seen: { ...seen, space: extraSpace && seen.space },
        loader: setCallRecTariffLoader,
      };
      return buyPart('tariff', accountAC.connectRecordingStart(order), recordingTariffRecognition);
    };
    const setMode = async (): Promise<Fate> => {
      const hasRules = !isForAll || (await isByRules(store, id));
      if (hasRules !== false) return hasRules ? 'done' : 'not done';
      const order = { productId: id, mode: ECallRecordModeType.all, loader: setCallRecModeLoader };
      return buyPart('mode', accountAC.setCallRecModeStart(order), recordingModeRecognition);
    };
    const addSpace = async (): Promise<Fate> => {
      if (!extraSpace) return 'done';
      const order = {
        productId: id,
        extraSpace: extraSpace.apiValue,
        seen: seen.space,
        loader: cloudStorageUpgradeLoader,
      };
      const recognition = recogniseSpace(getCloudStorageInfo(getState()));
      return buyPart('space', accountAC.cloudStorageUpgradeStart(order), recognition);
    };
    const connected = await connect();
    const isConnected = connected === 'done';
    const [mode, space] = await Promise.all([
      // It may be connected also where nobody knows.
      isConnected || connected === 'unknown' ? setMode() : connected,
      isConnected ? addSpace() : connected,
    ]);
    const recording = join([connected, mode]);
    const isWithoutSpace =
      bought.current.has('tariff') && recording === 'done' && (space === 'not done' || space === 'changed');
    if (isWithoutSpace) {
      dispatch(accountAC.getCallRecTariffStart({ productId: id, loader: callRecTariffLoader }));
    }
    const fate = join([recording, space]);

    isBusy.current = false;
    if (fate === 'done' || !isOpen.current) reload();
    // Who has logged off meanwhile is told nothing.
    if (!getProductId(getState())) return;
    if (isOpen.current) setIsBuying(false);
    onEnd(isWithoutSpace ? 'without space' : fate, !isOpen.current, refusal.current);
  };

  return { buy, isBuying: isBuying || isRunning };
}
