/*
 * Names the voice-mail actions and builds those for the message list and the box's settings. Loads
 * and clears are plain objects, while an edit of the settings goes through `sentOnce` and carries
 * both the new form and the one it started from. Some of the types have no creator in the class.
 */
import { BaseActionCreator } from '../base/BaseActionCreator';
import { HistoryActions } from '../history/actions';
import { sentOnce } from '../requests/replay';
import type { VoiceMailForm } from './voiceMailForm';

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

/**
 * The form's fields lie flat beside `product_id`, so taking the id away leaves the form itself.
 */
export interface VoiceMailSettingsChange extends VoiceMailForm {
  product_id: string;
}

/**
 * The inherited fields are the form as the user left it. With a `message_duration` of 2 in
 * `opened` and 5 beside it, the duration is the user's change.
 */
interface VoiceMailSettingsEdit extends VoiceMailSettingsChange {
  /** Only what differs from how the box was opened is the user's change. */
  opened: VoiceMailForm;
  /** The change has a price. */
  isBought?: boolean;
}

export class VoiceMailActionCreator extends BaseActionCreator {
  getVoiceMailList = (payload: unknown) => ({ type: VoiceMailAction.GetVoiceMailList, payload }) as const;
  getVoiceMailSettings = (payload: { productId: string }) =>
    ({ type: VoiceMailAction.GetVoiceMailSettings, payload }) as const;
  clearVoiceMailSettings = () => ({ type: VoiceMailAction.ClearVoiceMailSettings }) as const;
  /**
   * The last function tells `sentOnce` whether this edit costs money; a missing `isBought` counts
   * as false.
   */
  editVoiceMailSettings = sentOnce(
    VoiceMailAction.EditVoiceMailSettings,
    (payload: VoiceMailSettingsEdit) => payload,
    ({ isBought }) => Boolean(isBought),
  );
  /**
   * The type is `ClearVoiceMail`, without "List", so look for that name to find what handles it.
   */
  clearVoiceMailList = () => ({ type: VoiceMailAction.ClearVoiceMail }) as const;
}

export const voiceMailAC = new VoiceMailActionCreator();
