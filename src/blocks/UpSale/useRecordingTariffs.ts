/*
 * Loads the recording tariffs when a screen first needs them and repeats the request after each
 * failure, with growing pauses. An empty list counts as not known.
 */
import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { callRecTariffLoader, RequestState } from '@/server/loaders';
import { accountAC } from '@/store/actionCreatorIndex';
import { getCallsRecTariff, selectRequestState } from '@/store/selectorIndex';

const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/** The recording tariffs of the chosen exchange, asked for until they have come. */
export function useRecordingTariffs(productId?: string) {
  const dispatch = useDispatch();
  const tariffs = useSelector(getCallsRecTariff);
  const isKnown = Boolean(tariffs?.length);
  const hasFailed = useSelector(selectRequestState(callRecTariffLoader.key)) === RequestState.error;
  // A ref, because lengthening the pause must not cause a render.
  const pause = useRef(FIRST_PAUSE);

  const load = useHandler(() => {
    if (productId) dispatch(accountAC.getCallRecTariffStart({ productId, loader: callRecTariffLoader }));
  });
  const start = useHandler(() => {
    if (!isKnown) load();
  });
  useEffect(start, [start]);

  useEffect(() => {
    if (isKnown || !hasFailed) return;
    // Cleared on unmount or once tariffs arrive, so no late request goes out.
    const timer = setTimeout(load, pause.current);
    // The pauses run 2, 4, 8, 16 and 32 seconds, then stay at 60.
    pause.current = Math.min(pause.current * 2, LONGEST_PAUSE);
    return () => clearTimeout(timer);
  }, [load, isKnown, hasFailed]);

  return tariffs;
}
