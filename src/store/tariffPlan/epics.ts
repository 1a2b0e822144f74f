import { combineEpics } from 'redux-observable';
import type { PlanInfo, TariffInfo } from '@/server/operations/models';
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
  find: ({ tariffInfo }: Pick<ServerData, 'tariffInfo'>) => tariffInfo,
  toChange: ({ tariff_id }: TariffInfo) =>
    tariff_id === payload.tariffId ? undefined : switchTariffQueryOptions(payload),
}));

const startLoadPlanInfoEpic = sendEach(TariffPlanActions.StartLoadPlanInfo, ({ payload }) =>
  getPlanInfoQueryOptions(payload),
);

const startSwitchPlanEpic = sendOver(TariffPlanActions.StartSwitchPlan, ({ payload }) => ({
  loader: payload.loader,
  isTouched: true,
  reading: getPlanInfoQueryOptions(payload),
  find: ({ planInfo }: Pick<ServerData, 'planInfo'>) => planInfo,
  toChange: ({ plan_id }: PlanInfo) =>
    plan_id === payload.planId ? undefined : switchPlanQueryOptions(payload),
}));

export const tariffPlanEpics = combineEpics(
  startSwitchTariffEpic,
  startSwitchPlanEpic,
  ofChosenProduct(getCurrentTariffPlanEpic, startLoadTariffInfoEpic, startLoadPlanInfoEpic),
);
