/*
 * Sends the requests behind the tariff and plan actions. Loads turn their payload straight into a
 * query. A switch also names a reading of the present state, and what that reading tells decides
 * whether a change request is built at all.
 */
import { combineEpics } from 'redux-observable';
import type { TariffInfo } from '@/server/operations/models';
import {
  getCurrentTariffPlanQueryOptions,
  getPlanInfoQueryOptions,
  getTariffInfoQueryOptions,
  switchPlanQueryOptions,
  switchTariffQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import type { ServerData } from '@/server/operations/serverData';
import { TariffPlanActions } from '../actionTypeIndex';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { readFirst } from '../requests/readFirst';
import { sendEach } from '../requests/requestEpics';
import { sendOver } from '../requests/saveOver';

const getCurrentTariffPlanEpic = sendEach(TariffPlanActions.StartLoadCurrentTariffPlan, ({ payload }) =>
  getCurrentTariffPlanQueryOptions(payload),
);

const startLoadTariffInfoEpic = sendEach(TariffPlanActions.StartLoadTariffInfo, ({ payload }) =>
  getTariffInfoQueryOptions(payload),
);

/** What a colleague or another tab has switched to since isn't paid again. */
const startSwitchTariffEpic = sendOver(TariffPlanActions.StartSwitchTariff, ({ payload }) => ({
  loader: payload.loader,
  isTouched: true,
  reading: getTariffInfoQueryOptions(payload),
  // Picks out of the reading the record that `toChange` works on.
  find: ({ tariffInfo }: Pick<ServerData, 'tariffInfo'>) => tariffInfo,
  // Undefined stands for no request: with "7" ordered and "7" already in force nothing is built,
  // with "5" in force the switch to "7" is.
  toChange: ({ tariff_id }: TariffInfo) =>
    tariff_id === payload.tariffId ? undefined : switchTariffQueryOptions(payload),
}));

const startLoadPlanInfoEpic = sendEach(TariffPlanActions.StartLoadPlanInfo, ({ payload }) =>
  getPlanInfoQueryOptions(payload),
);

const startSwitchPlanEpic = readFirst(TariffPlanActions.StartSwitchPlan, ({ payload }) => ({
  loader: payload.loader,
  reading: getPlanInfoQueryOptions(payload),
  // If the user saw plan "A" and the reading now says "C", the order was made on outdated terms.
  // The comparison is strict: a missing `planInfo` gives undefined, which equals an absent `seen`
  // but not a null one.
  isAsSeen: ({ planInfo }: Pick<ServerData, 'planInfo'>) => planInfo?.plan_id === payload.seen,
  toRequest: ({ planInfo }) =>
    planInfo?.plan_id === payload.planId ? undefined : switchPlanQueryOptions(payload),
}));

/**
 * Only the loads go through `ofChosenProduct`; the switches are combined beside it, so wrapping
 * them too would change when they take effect.
 */
export const tariffPlanEpics = combineEpics(
  startSwitchTariffEpic,
  startSwitchPlanEpic,
  ofChosenProduct(getCurrentTariffPlanEpic, startLoadTariffInfoEpic, startLoadPlanInfoEpic),
);
