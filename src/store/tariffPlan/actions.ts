/*
 * Builds the actions that load and switch tariffs and plans. Loads are plain objects of a type and
 * a payload, while both switches are made through `sentOnce`. The epics match on the same enum
 * values and build their requests from the payload.
 */
import type { Loader } from '@/server/loaders';
import type { Product } from '@/server/operations/models';
import { BaseActionCreator } from '../base/BaseActionCreator';
import type { ProductLoad } from '../base/payloads';
import { sentOnce } from '../requests/replay';

export enum TariffPlanActions {
  StartLoadCurrentTariffPlan = 'StartLoadCurrentTariffPlan',
  StartLoadTariffInfo = 'StartLoadTariffInfo',
  StartSwitchTariff = 'StartSwitchTariff',
  StartLoadPlanInfo = 'StartLoadPlanInfo',
  StartSwitchPlan = 'StartSwitchPlan',
}

/**
 * An order for plan "B" placed while "A" was on the screen carries `planId` "B" and `seen` "A".
 * The epic compares both with the plan it reads from the server.
 */
interface PlanOrder extends ProductLoad {
  planId: string;
  /** The plan in force, as its user found it. */
  seen?: string | null;
}

export class TariffPlanActionCreator extends BaseActionCreator {
  getCurrentTariffPlan = (payload: { product: Product; loader: Loader }) =>
    ({ type: TariffPlanActions.StartLoadCurrentTariffPlan, payload }) as const;
  startLoadTariffInfo = (payload: ProductLoad) =>
    ({ type: TariffPlanActions.StartLoadTariffInfo, payload }) as const;
  /**
   * The function hands the payload on unchanged; it states what an order must hold, the tariff's
   * id beside the load's own fields.
   */
  startSwitchTariff = sentOnce(
    TariffPlanActions.StartSwitchTariff,
    (payload: ProductLoad & { tariffId: string }) => payload,
  );
  startLoadPlanInfo = (payload: ProductLoad) =>
    ({ type: TariffPlanActions.StartLoadPlanInfo, payload }) as const;
  startSwitchPlan = sentOnce(TariffPlanActions.StartSwitchPlan, (payload: PlanOrder) => payload);
}

export const tariffPlanAC = new TariffPlanActionCreator();
