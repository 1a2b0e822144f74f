/*
 * Defines the actions that set a list's filter, reset it whole or drop a single chip of it, with
 * one shared creator for them. `as const` keeps each type literal, so that handlers can infer the
 * payload from it.
 */
import type { IHistoryScreensNames } from '@/texts/enumIndex';
import { BaseActionCreator } from '../base/BaseActionCreator';
import type { FilterChip, ListFilterChange } from '../history/filter';

export enum FiltersActions {
  SetFilters = 'SetFilters',
  ResetFilters = 'ResetFilters',
  ResetFilter = 'ResetFilter',
}

export class FiltersActionCreator extends BaseActionCreator {
  setFilters = (payload: ListFilterChange) => ({ type: FiltersActions.SetFilters, payload }) as const;
  /**
   * Sends the same type as `setFilters`, so only `isWidget` in the payload can set a card's
   * request apart.
   */
  getVoiceMailWidgetData = (payload: ListFilterChange) =>
    ({ type: FiltersActions.SetFilters, payload }) as const;
  resetFilters = (payload: { screen: IHistoryScreensNames }) =>
    ({ type: FiltersActions.ResetFilters, payload }) as const;
  resetFilter = (payload: FilterChip) => ({ type: FiltersActions.ResetFilter, payload }) as const;
}

export const filtersAC = new FiltersActionCreator();
