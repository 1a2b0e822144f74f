import type { MonthWindow } from '@/server/operations/models';
import { BaseActionCreator } from '../base/BaseActionCreator';

export enum CostsActions {
  SetOpenedCost = 'SetOpenedCost',
  LoadCostsByMonthStart = 'LoadCostsByMonthStart',
  LoadMonthCostsStart = 'LoadMonthCostsStart',
}

export class CostsActionCreator extends BaseActionCreator {
  /** The opened month, or nothing when the open one closes. */
  setCostOpened = (payload?: string) => ({ type: CostsActions.SetOpenedCost, payload }) as const;
  loadCostsByMonthStart = (payload: MonthWindow) =>
    ({ type: CostsActions.LoadCostsByMonthStart, payload }) as const;
  /** The days of the month that begins on this one. */
  loadMonthCostsStart = (payload: string) => ({ type: CostsActions.LoadMonthCostsStart, payload }) as const;
}

export const costsAC = new CostsActionCreator();
