import { BaseActionCreator } from '../base/BaseActionCreator';
import type { AlertPayload } from './AlertPayload';

export enum AlertActions {
  AddAlert = 'AddAlert',
  CloseAlert = 'CloseAlert',
  CloseAllAlerts = 'CloseAllAlerts',
}

export class AlertActionCreator extends BaseActionCreator {
  addAlert = (payload: AlertPayload) => ({ type: AlertActions.AddAlert, payload }) as const;
  closeAlert = (payload?: number) => ({ type: AlertActions.CloseAlert, payload }) as const;
  closeAllAlerts = () => ({ type: AlertActions.CloseAllAlerts }) as const;
}

export const alertAC = new AlertActionCreator();
