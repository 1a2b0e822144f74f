/*
 * Keeps a filter for each list under its screen's name, and the analytics filter beside them.
 * Every change makes new objects and leaves the other filters as they are.
 */
import { BusinessAnalyticsActions, FiltersActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { type BusinessAnalyticFilter, type FiltersState, initialFilters } from './state';

/**
 * Merges one level deep: a given `numbers` list replaces the old one whole, and fields not given
 * stay.
 */
const changeAnalytics = (
  { payload }: { payload: Partial<BusinessAnalyticFilter> },
  state: FiltersState,
): FiltersState => ({ ...state, BusinessAnalytic: { ...state.BusinessAnalytic, ...payload } });

/**
 * Setting a list's filter keeps earlier fields except `dateRange`, which is always taken from the
 * payload: without one there, the old dates are dropped.
 */
export const FiltersReducer = reduce<FiltersState>(
  {
    // The home screen's card asks for a list's records by dates of its own.
    [FiltersActions.SetFilters]: ({ payload }, state) =>
      payload.isWidget
        ? state
        : {
            ...state,
            [payload.screen]: { ...state[payload.screen], ...payload, dateRange: payload.dateRange },
          },
    [FiltersActions.ResetFilters]: ({ payload }, state) => ({ ...state, [payload.screen]: {} }),
    [BusinessAnalyticsActions.SetFilter]: changeAnalytics,
    [BusinessAnalyticsActions.UpdateCount]: changeAnalytics,
    [BusinessAnalyticsActions.GetQualityCalls]: changeAnalytics,
  },
  initialFilters,
);
