import type { RootState } from '../state';

export const getFilters = ({ filters }: RootState) => filters;

/** The period of the dashboard's charts. */
export const getCallsFilter = ({ graphAPI }: RootState) => graphAPI.filters.calls.period ?? '';

export const getBusinessAnalyticFilters = ({ filters }: RootState) => filters.BusinessAnalytic;

/** How the analytics cards draw their reports. */
export const baLiteTimeLostFilters = ({ feature }: RootState) => feature.baLite;
