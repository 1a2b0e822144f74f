import { filter, ignoreElements, map, merge, mergeMap, of, switchMap, takeUntil, tap, timer } from 'rxjs';
import { TAppState } from '@/platform/device/appState.types';
import { ILoaderName, Loader } from '@/server/loaders';
import {
  accountQueryOptions,
  aniNumbersQueryOptions,
  autoPaymentCardInfoQueryOptions,
  employeesQueryListOptions,
  employeesQueryOptions,
  fwdSchemasOptions,
  getCallRecTariffQueryOption,
  getCloudStorageInfoQueryOptions,
  getPlanInfoQueryOptions,
  getTariffInfoQueryOptions,
  groupsListQueryOptions,
  groupsQueryOptions,
  incomingLinesQueryOptions,
  loadBlackListQueryOptions,
  melodiesQueryOptions,
  productQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import { readQuietly } from '@/server/pipeline';
import { isBeingRead } from '@/server/pipeline/overtaken';
import type { QueryOptions } from '@/server/requestOptions';
import { IScreensNames } from '@/texts/enumIndex';
import { appAC, graphAPIAC } from '../actionCreatorIndex';
import { AppActions, GraphAPIActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import {
  getAccount,
  getEmployeeSearchPhrase,
  getEmployeeSort,
  getPayerId,
  getProductId,
} from '../selectorIndex';
import type { RootState } from '../state';
import { isSame } from './layOver';
import type { RootEpic } from './requestEpics';
import type { Shown } from './shown';

const MINUTE = 60_000;
/** What a page reads by itself when it opens is on its way by then: it isn't asked for twice. */
const OPENING_MS = 1500;
/** Whole pages depend on these, and none reads them by itself. */
const AT_ONCE: readonly Shown[] = ['account', 'productInfo'];

interface Reading {
  options: (productId: string, state: RootState) => QueryOptions | undefined;
  /** What is younger is taken for what stands there now. A minute, if nothing else is said. */
  maxAge?: (state: RootState) => number;
  /** It is the same whichever exchange is chosen. */
  isOfAccount?: boolean;
  /** Its page reads it first. */
  isOfPage?: boolean;
}

/** Nobody follows how a reading of old data is getting on: whoever sends it leaves this out. */
const loader = new Loader(ILoaderName.ProductInfo);

/** Thousands of employees are a large answer. */
const peoplesAge = () => 5 * MINUTE;

const readings: Readonly<Record<Shown, Reading>> = {
  account: {
    options: accountQueryOptions,
    // Somebody may just have paid, and everything waits for it.
    maxAge: (state) => (getAccount(state)?.isFrozen ? 0 : MINUTE),
    isOfAccount: true,
  },
  autoPaymentCardInfo: {
    options: (_productId, state) => {
      const payerId = getPayerId(state);
      return payerId ? autoPaymentCardInfoQueryOptions(payerId) : undefined;
    },
    isOfAccount: true,
  },
  productInfo: { options: (productId) => productQueryOptions(productId) },
  planInfo: { options: (productId) => getPlanInfoQueryOptions({ productId, loader }) },
  tariffInfo: { options: (productId) => getTariffInfoQueryOptions({ productId, loader }) },
  callRecTariff: { options: (productId) => getCallRecTariffQueryOption({ productId, loader }) },
  cloudStorageInfo: { options: (productId) => getCloudStorageInfoQueryOptions({ productId, loader }) },
  members: { options: employeesQueryOptions, maxAge: peoplesAge },
  groups: { options: (productId) => groupsQueryOptions(productId), maxAge: peoplesAge },
  membersList: {
    options: (productId, state) => {
      const { length } = state.graphAPI.data.membersList.list;
      return employeesQueryListOptions(
        productId,
        getEmployeeSearchPhrase(state),
        0,
        getEmployeeSort(state),
        length,
      );
    },
    maxAge: peoplesAge,
    isOfPage: true,
  },
  groupsList: {
    options: (productId, state) => {
      const { length } = state.graphAPI.data.groupsList.list;
      return groupsListQueryOptions(productId, getEmployeeSearchPhrase(state), 0, false, length);
    },
    maxAge: peoplesAge,
    isOfPage: true,
  },
  aniNumbers: { options: aniNumbersQueryOptions },
  fwdSchemas: { options: fwdSchemasOptions },
  incomingLines: {
    options: (productId) => incomingLinesQueryOptions({ productId, screen: IScreensNames.IncomingLines }),
    isOfPage: true,
  },
  melodies: { options: melodiesQueryOptions },
  blackWhiteListInfo: { options: (productId) => loadBlackListQueryOptions({ productId, loader }) },
};

/** When each was last read, whoever asked. Lists of another exchange say nothing of this one's. */
class ReadingTimes {
  private readonly times = new Map<string, number>();

  note = (names: readonly string[], state: RootState) => {
    for (const name of names)
      if (name in readings) this.times.set(this.keyOf(name as Shown, state), Date.now());
  };

  isOld = (name: Shown, state: RootState) => {
    const { isOfPage, maxAge } = readings[name];
    const readAt = this.times.get(this.keyOf(name, state));
    if (readAt === undefined) return !isOfPage;
    return Date.now() - readAt > (maxAge?.(state) ?? MINUTE);
  };

  private keyOf = (name: Shown, state: RootState) =>
    readings[name].isOfAccount ? name : `${getProductId(state)} ${name}`;
}

/**
 * Colleagues, the web cabinet and time itself change what is held. When a page or a sheet comes to the front, whatever
 * it shows or judges by is read again if it is old, with the old in sight meanwhile.
 */
export const readOldEpic: RootEpic = (action$, state$) => {
  const times = new ReadingTimes();
  let ofPage: readonly Shown[] = [];

  const noted$ = action$.pipe(
    ofAction(GraphAPIActions.GraphAPISuccess),
    tap(({ payload }) => times.note(Object.keys(payload ?? {}), state$.value)),
    ignoreElements(),
  );

  const inFront$ = merge(
    action$.pipe(
      ofAction(AppActions.PageInFront),
      tap(({ payload }) => {
        ofPage = payload;
      }),
      switchMap(({ payload }) =>
        merge(
          of(payload.filter((name) => AT_ONCE.includes(name))),
          timer(OPENING_MS).pipe(map(() => payload.filter((name) => !AT_ONCE.includes(name)))),
        ),
      ),
    ),
    action$.pipe(
      ofAction(AppActions.SheetInFront),
      map(({ payload }) => payload),
    ),
    action$.pipe(
      ofAction(AppActions.SetAppState),
      filter(({ payload }) => payload.appState === TAppState.Active),
      map(() => ofPage),
    ),
  );
  const recordOf = (name: Shown) => {
    const productId = getProductId(state$.value);
    // While the account is read again there is no exchange to ask about.
    return productId ? readings[name].options(productId, state$.value) : undefined;
  };
  const old$ = inFront$.pipe(
    map((names) =>
      names.filter((name) => {
        const record = recordOf(name);
        return record && times.isOld(name, state$.value) && !isBeingRead(record);
      }),
    ),
    filter((names) => names.length > 0),
    map(appAC.readShown),
  );

  const read$ = action$.pipe(
    ofAction(AppActions.ReadShown),
    mergeMap(({ payload }) => {
      const productId = getProductId(state$.value);
      const asked = new Map(payload.map((name) => [name, recordOf(name)]));
      const records = [...asked.values()].filter((record) => record !== undefined);
      if (!records.length) return [];
      return readQuietly(records, state$).pipe(
        takeUntil(state$.pipe(filter((state) => getProductId(state) !== productId))),
        mergeMap(({ payload: read }) => {
          const { data } = state$.value.graphAPI;
          times.note(Object.keys(read ?? {}), state$.value);
          // A list may be searched, sorted or longer by now.
          const outdated: string[] = payload.filter(
            (name) => recordOf(name)?.query !== asked.get(name)?.query,
          );
          // What still reads the same draws nothing anew.
          const changed = Object.entries(read ?? {}).filter(
            ([key, value]) => !outdated.includes(key) && !isSame(data[key as Shown], value),
          );
          return changed.length ? [graphAPIAC.graphAPISuccess(Object.fromEntries(changed))] : [];
        }),
      );
    }),
  );

  return merge(noted$, old$, read$);
};
