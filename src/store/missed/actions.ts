/*
 * Makes the action that sets the filter of the missed calls; its period may be left out.
 */
import type { dateUnit } from '@/texts/DateUtil';
import { BaseActionCreator } from '../base/BaseActionCreator';

export enum MissedActions {
  SetMissedFilter = 'SetMissedFilter',
}

export class MissedActionCreator extends BaseActionCreator {
  setFilter = (payload: { period?: dateUnit }) => ({ type: MissedActions.SetMissedFilter, payload }) as const;
}

export const missedAC = new MissedActionCreator();
