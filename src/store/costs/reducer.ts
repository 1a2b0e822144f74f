import { CostsActions } from '../actionTypeIndex';
import { reduce } from '../reduce';
import { type CostsState, initialCosts } from './state';

export const CostsReducer = reduce<CostsState>(
  { [CostsActions.SetOpenedCost]: ({ payload }, state) => ({ ...state, openedCost: payload }) },
  initialCosts,
);
