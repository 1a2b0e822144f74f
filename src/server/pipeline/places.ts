import { ReplaySubject } from 'rxjs';
import type { AnyAction } from '../requestOptions';

interface Place {
  /** Takes the change up once it may be sent again. */
  again$?: ReplaySubject<void>;
  isOutdated: boolean;
}

/** Changes that have begun. */
const places = new WeakMap<AnyAction, Place>();

export const takePlace = (action: AnyAction, isOutdated = false) => {
  places.set(action, { isOutdated });
};

/** It has waited so long that somebody else may have decided otherwise: it must not be sent any more. */
export const isOutdated = (action: AnyAction) => Boolean(places.get(action)?.isOutdated);

/** It has no answer yet, whatever else turns its loader. */
export const isUnderWay = (action: AnyAction) => places.has(action);

export const leavePlace = (action: AnyAction) => {
  places.delete(action);
};

/** The change has no answer yet and will be sent again: nothing that was begun later may pass it. */
export const keepPlace = (action: AnyAction) => {
  const place = places.get(action);
  if (place) place.again$ = new ReplaySubject(1);
};

/** What a change waits for that couldn't be sent; nothing if it has its answer. */
export const whatItWaitsFor = (action: AnyAction) => places.get(action)?.again$;

/** Takes up a change where it stands. False for whatever has no place: that has to be dispatched again. */
export const takeUp = (action: AnyAction): boolean => {
  const again$ = places.get(action)?.again$;
  again$?.next();
  return Boolean(again$);
};
