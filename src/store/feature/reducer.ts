/*
 * Joins the four feature slices into one reducer. The keys here, not the slices' own names, form
 * the path in the state: `period` is found under `filterPeriod`.
 */
import { combineReducers } from 'redux';
import { baLiteSlice } from './baLiteSlice';
import { employeesSlice } from './employeesSlice';
import { notificationSlice } from './notificationSlice';
import { periodSlice } from './periodSlice';

export const featureReducer = combineReducers({
  employees: employeesSlice.reducer,
  filterPeriod: periodSlice.reducer,
  baLite: baLiteSlice.reducer,
  notification: notificationSlice.reducer,
});

export type FeatureState = ReturnType<typeof featureReducer>;
