import { combineEpics } from 'redux-observable';
import {
  getCurrentTariffPlanQueryOptions,
  getPlanInfoQueryOptions,
  getTariffInfoQueryOptions,
  switchPlanQueryOptions,
  switchTariffQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import { TariffPlanActions } from '../actionTypeIndex';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { sendEach } from '../requests/requestEpics';

const getCurrentTariffPlanEpic = sendEach(TariffPlanActions.StartLoadCurrentTariffPlan, ({ payload }) =>
  getCurrentTariffPlanQueryOptions(payload),
);

const startLoadTariffInfoEpic = sendEach(TariffPlanActions.StartLoadTariffInfo, ({ payload }) =>
  getTariffInfoQueryOptions(payload),
);

const startSwitchTariffEpic = sendEach(TariffPlanActions.StartSwitchTariff, ({ payload }) =>
  switchTariffQueryOptions(payload),
);

const startLoadPlanInfoEpic = sendEach(TariffPlanActions.StartLoadPlanInfo, ({ payload }) =>
  getPlanInfoQueryOptions(payload),
);

const startSwitchPlanEpic = sendEach(TariffPlanActions.StartSwitchPlan, ({ payload }) =>
  switchPlanQueryOptions(payload),
);

export const tariffPlanEpics = combineEpics(
  startSwitchTariffEpic,
  startSwitchPlanEpic,
  ofChosenProduct(getCurrentTariffPlanEpic, startLoadTariffInfoEpic, startLoadPlanInfoEpic),
);
