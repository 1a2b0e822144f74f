/*
 * Defines three action types and the creators that build them, which callers reach through the one
 * instance exported at the end. `as const` keeps each `type` a literal, so a handler that matches
 * it also knows the payload.
 */
import { BaseActionCreator } from '../base/BaseActionCreator';
import type { ProductLoad } from '../base/payloads';
import type { RecordListFilter } from '../history/filter';

export enum CallRecordListActions {
  CallRecordListFilterStart = 'CallRecordListFilterStart',
  ClearCallRecordList = 'ClearCallRecordList',
  GetSpeechToTextServiceState = 'GetSpeechToTextServiceState',
}

export class CallRecordListActionCreator extends BaseActionCreator {
  callRecordListFilterStart = (payload: RecordListFilter) =>
    ({ type: CallRecordListActions.CallRecordListFilterStart, payload }) as const;
  /**
   * Has no payload: the list is cleared as a whole.
   */
  clearCallRecordList = () => ({ type: CallRecordListActions.ClearCallRecordList }) as const;
  getSpeechToTextServiceState = (payload: ProductLoad) =>
    ({ type: CallRecordListActions.GetSpeechToTextServiceState, payload }) as const;
}

export const callRecordListAC = new CallRecordListActionCreator();
