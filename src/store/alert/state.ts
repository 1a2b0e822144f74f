import type { AlertPayload } from './AlertPayload';

export interface AlertState {
  alerts: AlertPayload[];
  /** How many entries the queue has taken so far; also the last number it gave. */
  lastId: number;
}

export const initialAlert: AlertState = { alerts: [], lastId: 0 };
