import { BusinessAnalyticsActions, FiltersActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { type BusinessAnalyticFilter, type FiltersState, initialFilters } from './state';

const changeAnalytics = (
  { payload }: { payload: Partial<BusinessAnalyticFilter> },
  state: FiltersState,
): FiltersState => ({ ...state, BusinessAnalytic: { ...state.BusinessAnalytic, ...payload } });

export const FiltersReducer = reduce<FiltersState>(
  {
    [FiltersActions.SetFilters]: ({ payload }, state) => {
      const { screen, isWidget, dateRange } = payload;
      const period = isWidget ? { widgetDateRange: dateRange, dateRange: {} } : { dateRange };
      return { ...state, [screen]: { ...state[screen], ...payload, ...period } };
    },
    [FiltersActions.ResetFilters]: ({ payload }, state) => ({ ...state, [payload.screen]: {} }),
    [BusinessAnalyticsActions.SetFilter]: changeAnalytics,
    [BusinessAnalyticsActions.UpdateCount]: changeAnalytics,
    [BusinessAnalyticsActions.GetQualityCalls]: changeAnalytics,
  },
  initialFilters,
);
