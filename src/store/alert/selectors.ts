import type { RootState } from '../state';

export const getAlertsState = ({ alert }: RootState) => alert;

export const getAlerts = ({ alert }: RootState) => alert.alerts;

/** Tells whether the dialog, sheet or hint of this number is open. */
export const selectIsOpen = (id: number) => (state: RootState) =>
  getAlerts(state).some((alert) => alert.id === id);
