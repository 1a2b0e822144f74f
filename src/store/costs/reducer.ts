/*
 * Remembers which month is open; an action without a payload leaves none open.
 */
import { CostsActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { type CostsState, initialCosts } from './state';

export const CostsReducer = reduce<CostsState>(
  { [CostsActions.SetOpenedCost]: ({ payload }, state) => ({ ...state, openedCost: payload }) },
  initialCosts,
);
