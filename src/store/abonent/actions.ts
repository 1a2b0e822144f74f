/*
 * Builds the action, without a payload, on which the abonent's record is fetched and his rights
 * are kept anew.
 */
import { BaseActionCreator } from '../base/BaseActionCreator';

export enum AbonentActions {
  ReceiveAbonent = 'ReceiveAbonent',
}

export class AbonentActionCreator extends BaseActionCreator {
  getAbonent = () => ({ type: AbonentActions.ReceiveAbonent }) as const;
}

export const abonentAC = new AbonentActionCreator();
