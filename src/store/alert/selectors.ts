import type { RootState } from '../state';

export const getAlertsState = ({ alert }: RootState) => alert;

export const getAlerts = ({ alert }: RootState) => alert.alerts;
