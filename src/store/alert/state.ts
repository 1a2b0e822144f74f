import type { AlertPayload } from './AlertPayload';

export interface AlertState {
  alerts: AlertPayload[];
  /** How many entries were offered to the queue so far. */
  lastId: number;
}

export const initialAlert: AlertState = { alerts: [], lastId: 0 };
