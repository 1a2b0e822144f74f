/*
 * Loads the free numbers for a sign-up and sums the whole run up in one request state. A call of
 * loadData waits for the region dictionary, then asks all the loaders in the list at once, and
 * ends in success or in an error with a toast. The counter in newest is shared by the calls and
 * the unmount effect, and decides whose answers still count.
 */
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { ToastService } from '@/components';
import { useHandler } from '@/components/hooks';
import {
  getDidNumbersFree495Loader,
  getDidNumbersFree812Loader,
  getDidNumbersFree8800Loader,
  getRegionDictionaryLoader,
  RequestState,
} from '@/server/loaders';
import { selfPurchaseAC } from '@/store/actionCreatorIndex';
import { sendAndWait } from '@/store/requests/outcomes';
import { getRegistrationProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import type { ENumberType } from '@/texts/enums/numberTypes';
import { getBeautyRatingValue } from './numberTypes';

export const numbersLoaders = [
  getDidNumbersFree8800Loader,
  getDidNumbersFree495Loader,
  getDidNumbersFree812Loader,
];

/** Fetches the regions and then the free numbers of a type in the three main ones. All of them or none count. */
export function useLoadNumbers(onLoaded: () => void) {
  const { dispatch, getState } = useStore<RootState>();
  const [state, setState] = useState(RequestState.initial);
  // Nobody waits for the answers once the screen has closed or another type is chosen.
  const newest = useRef(0);
  const tellLoaded = useHandler(onLoaded);
  useEffect(
    () => () => {
      // Raising the counter outdates a load that is still waiting, so it sets no state, shows no
      // toast and does not call onLoaded.
      newest.current++;
    },
    [],
  );

  const loadData = useHandler(async (type: ENumberType) => {
    // Two quick choices take 1 and 2; when the first one's answer arrives, 1 is no longer
    // newest.current and that call stops without touching the state of the second.
    const load = ++newest.current;
    setState(RequestState.in_progress);

    const productId = getRegistrationProductId(getState()) ?? '';
    const beautyRating = getBeautyRatingValue(type);
    const regions = await sendAndWait(
      dispatch,
      selfPurchaseAC.getRegionDictionary(),
      getRegionDictionaryLoader,
    );
    if (load !== newest.current) return;
    // Regions that did not end in 'done' become the single outcome, so no numbers are requested
    // and the check below takes the error branch.
    const outcomes =
      regions.end === 'done'
        ? await Promise.all(
            numbersLoaders.map((loader) => {
              const didPrefix = String(loader.details?.didPrefix);
              const request = selfPurchaseAC.getDidNumbersFree({
                productId,
                didPrefix,
                beautyRating,
                loader,
              });
              return sendAndWait(dispatch, request, loader);
            }),
          )
        : [regions];
    if (load !== newest.current) return;

    if (outcomes.every(({ end }) => end === 'done')) {
      tellLoaded();
      setState(RequestState.success);
    } else {
      setState(RequestState.error);
      ToastService.getInstance().showError();
    }
  });

  return { state, loadData };
}
