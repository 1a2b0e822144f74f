import type { EAdditionAction } from '@/server/operations/models';
import { BaseActionCreator } from '../base/BaseActionCreator';
import { HistoryActions } from '../history/actions';

/** Four of these are the history's own actions under a second name. */
export const VoiceMailAction = {
  GetVoiceMailHash: 'GetVoiceMailHash',
  GetVoiceMailList: 'GetVoiceMailList',
  GetVoiceMailSettings: 'GetVoiceMailSettings',
  ClearVoiceMailSettings: 'ClearVoiceMailSettings',
  EditVoiceMailSettings: 'EditVoiceMailSettings',
  ClearVoiceMail: 'ClearVoiceMail',
  DeleteVoiceMailFilterItem: 'DeleteVoiceMailFilterItem',
  PlaceCallbackRequestStart: HistoryActions.PlaceCallbackRequestStart,
  InitFormPlaceCallbackRequest: HistoryActions.InitFormPlaceCallbackRequest,
  SaveFormPlaceCallbackRequest: HistoryActions.SaveFormPlaceCallbackRequest,
  GetCallbackServiceStatusStart: HistoryActions.GetCallbackServiceStatusStart,
} as const;

export interface VoiceMailSettingsChange {
  product_id: string;
  message_duration?: number;
  duplicate_to_mail: boolean;
  email?: string;
  attach_transcript: boolean;
  action?: EAdditionAction;
  greeting_id?: string;
}

export class VoiceMailActionCreator extends BaseActionCreator {
  getVoiceMailList = (payload: unknown) => ({ type: VoiceMailAction.GetVoiceMailList, payload }) as const;
  getVoiceMailSettings = (payload: { productId: string }) =>
    ({ type: VoiceMailAction.GetVoiceMailSettings, payload }) as const;
  clearVoiceMailSettings = () => ({ type: VoiceMailAction.ClearVoiceMailSettings }) as const;
  editVoiceMailSettings = (payload: VoiceMailSettingsChange) =>
    ({ type: VoiceMailAction.EditVoiceMailSettings, payload }) as const;
  clearVoiceMailList = () => ({ type: VoiceMailAction.ClearVoiceMail }) as const;
}

export const voiceMailAC = new VoiceMailActionCreator();
