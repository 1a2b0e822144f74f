/*
 * Builds the actions by which the screens ask for changes and readings of call recording, the
 * black and white list, cloud room, speech services and banners. Nothing is sent here: the epics
 * pick the actions up by their type, and the reducer stores the taken offers and the push. Plain
 * creators return a type and a payload, while those for orders and new records are wrapped in
 * sentOnce. Payloads with a ProductLoad name their product; those with a bare loader leave it to
 * be taken from the state or need none.
 */
import type { Loader } from '@/server/loaders';
import {
  type CallDirections,
  type CallRecRule,
  type CallRecSettingsData,
  type CallRecTariff,
  type EBpmRequestTypes,
  type ECallRecordModeType,
  type ECloudStorageExtraSpace,
  ERectDest,
  type ICallRecTariffMode,
} from '@/server/operations/models';
import { BaseActionCreator } from '../base/BaseActionCreator';
import type { ProductLoad } from '../base/payloads';
import { sentOnce } from '../requests/replay';
import type { PushNotification } from './state';

/**
 * SetBannerSubmitStart and SetPushNotificationStart change the account's own state in the reducer;
 * the others are handled by the epics.
 */
export enum AccountActions {
  ReceiveAccountStart = 'ReceiveAccountStart',
  SetCallRecTariffStart = 'SetCallRecTariffStart',
  ConnectRecordingStart = 'ConnectRecordingStart',
  SetCallRecModeStart = 'SetCallRecModeStart',
  GetCallRecTariffStart = 'GetCallRecTariffStart',
  GetCallRecSettingsStart = 'GetCallRecSettingsStart',
  SetCallRecSettingsStart = 'SetCallRecSettingsStart',
  EnableBlackWhiteListStart = 'EnableBlackWhiteListStart',
  DisableBlackWhiteListStart = 'DisableBlackWhiteListStart',
  GetCallRecRulesStart = 'GetCallRecRulesStart',
  GetCallRecModeStart = 'GetCallRecModeStart',
  GetCallRecModeAllStart = 'GetCallRecModeAllStart',
  SetCallRecModeAllStart = 'SetCallRecModeAllStart',
  CallRecRuleCreateStart = 'CallRecRuleCreateStart',
  CallRecRuleUpdateStart = 'CallRecRuleUpdateStart',
  CallRecRuleDeleteStart = 'CallRecRuleDeleteStart',
  GetBannerStart = 'GetBannerStart',
  SetBannerSubmitStart = 'SetBannerSubmitStart',
  GetCloudStorageInfoStart = 'GetCloudStorageInfoStart',
  CloudStorageUpgradeStart = 'CloudStorageUpgradeStart',
  BpmRequestStart = 'BpmRequestStart',
  GetSpeechToTextServiceStart = 'GetSpeechToTextServiceStart',
  SetSpeechToTextServiceStart = 'SetSpeechToTextServiceStart',
  SetPushNotificationStart = 'SetPushNotificationStart',
}

/**
 * After the change `mode` is also looked for among the tariffs read back: it has taken hold when
 * the entry with this mode is active.
 */
export interface CallRecTariffChange extends ProductLoad {
  mode: ICallRecTariffMode;
}

export interface CallRecModeAllChange extends CallDirections {
  /** The employees who aren't recorded. */
  exclude_members: readonly { id: number }[];
}

/**
 * `availability` is part of the stored settings but not of a change, and layOverSettings takes it
 * off the stored record too before merging.
 */
export type CallRecSettingsChange = Partial<Omit<CallRecSettingsData, 'availability'>>;

/** An order names only what it changes. */
export interface SpeechToTextServices {
  /**
   * The three flags stand for SPEECH_ANLT_PAY1, SPEECH_ANLT_PAY2 and SPEECH_ANLT_TEXTS, in this
   * order. The limit belongs to the second.
   */
  speechAnalytic: boolean;
  speechAnalytic2: boolean;
  speechAnalyticText: boolean;
  /** Minutes a day. */
  limit?: number;
}

/**
 * Without `seen` the order can't pass its check, because isSameSpace is false as soon as one of
 * the two readings is unknown.
 */
interface SpaceOrder extends ProductLoad {
  extraSpace: ECloudStorageExtraSpace;
  /** The total room, as its user found it. */
  seen?: number;
}

/**
 * A missing `space` means that no room is ordered along: it is then neither read nor compared.
 * `seen` itself stays out of the request.
 */
interface RecordingOrder extends CallRecTariffChange {
  /** As their user found them: the tariffs, and the total room where more of it is ordered along. */
  seen: { tariffs?: readonly CallRecTariff[]; space?: number };
}

/** Changes of a whole record say also how it was `opened`: only what differs from that is the user's. */
export class AccountActionCreator extends BaseActionCreator {
  receiveAccountStart = () => ({ type: AccountActions.ReceiveAccountStart }) as const;
  setCallRecTariffStart = sentOnce(
    AccountActions.SetCallRecTariffStart,
    (payload: CallRecTariffChange) => payload,
  );
  connectRecordingStart = sentOnce(
    AccountActions.ConnectRecordingStart,
    (payload: RecordingOrder) => payload,
  );
  setCallRecModeStart = (payload: ProductLoad & { mode: ECallRecordModeType }) =>
    ({ type: AccountActions.SetCallRecModeStart, payload }) as const;
  getCallRecTariffStart = (payload: ProductLoad) =>
    ({ type: AccountActions.GetCallRecTariffStart, payload }) as const;
  getCallRecSettingsStart = (payload: ProductLoad) =>
    ({ type: AccountActions.GetCallRecSettingsStart, payload }) as const;
  /**
   * The condition compares the destinations: from cloud to e-mail it is true, from e-mail to cloud
   * false, and false too where the destination stays as it was, whatever else changes.
   */
  setCallRecSettingsStart = sentOnce(
    AccountActions.SetCallRecSettingsStart,
    (payload: ProductLoad & { opened: CallRecSettingsChange; settings: CallRecSettingsChange }) => payload,
    // Recordings by e-mail have a price.
    ({ opened, settings }) => settings.rec_dest !== opened.rec_dest && settings.rec_dest !== ERectDest.cloud,
  );
  /**
   * The payload is the loader alone, so the order goes to the product that is chosen when the epic
   * handles it.
   */
  enableBlackWhiteListStart = sentOnce(
    AccountActions.EnableBlackWhiteListStart,
    (payload: Loader) => payload,
  );
  disableBlackWhiteListStart = (payload: Loader) =>
    ({ type: AccountActions.DisableBlackWhiteListStart, payload }) as const;
  getCallRecRulesStart = (payload: ProductLoad) =>
    ({ type: AccountActions.GetCallRecRulesStart, payload }) as const;
  getCallRecModeStart = (payload: ProductLoad) =>
    ({ type: AccountActions.GetCallRecModeStart, payload }) as const;
  getCallRecModeAllStart = (payload: ProductLoad) =>
    ({ type: AccountActions.GetCallRecModeAllStart, payload }) as const;
  /**
   * `opened` has to be the record as it was before editing. If both are equal, the epic takes the
   * change for untouched; otherwise their difference is laid over what the server holds by then.
   */
  setCallRecModeAllStart = (
    payload: ProductLoad & { opened: CallRecModeAllChange; mode: CallRecModeAllChange },
  ) => ({ type: AccountActions.SetCallRecModeAllStart, payload }) as const;
  /**
   * A new rule has no stored version to be merged with, so unlike an update it needs no `opened`.
   */
  callRecRuleCreateStart = sentOnce(
    AccountActions.CallRecRuleCreateStart,
    (payload: { rule: CallRecRule; loader: Loader }) => payload,
  );
  /**
   * The stored rule is found by the id in `rule`, so editing must leave that id as it was.
   */
  callRecRuleUpdateStart = (payload: { opened: CallRecRule; rule: CallRecRule; loader: Loader }) =>
    ({ type: AccountActions.CallRecRuleUpdateStart, payload }) as const;
  /**
   * The id is enough: the rule is deleted whatever a colleague has changed in it meanwhile.
   */
  callRecRuleDeleteStart = (payload: { ruleId: number; loader: Loader }) =>
    ({ type: AccountActions.CallRecRuleDeleteStart, payload }) as const;
  getBannerStart = (payload: Loader) => ({ type: AccountActions.GetBannerStart, payload }) as const;
  /** The key of the service whose offer was taken, so that its banner is not shown again. */
  setBannerSubmitStart = (payload: string) =>
    ({ type: AccountActions.SetBannerSubmitStart, payload }) as const;
  getCloudStorageInfoStart = (payload: ProductLoad) =>
    ({ type: AccountActions.GetCloudStorageInfoStart, payload }) as const;
  cloudStorageUpgradeStart = sentOnce(
    AccountActions.CloudStorageUpgradeStart,
    (payload: SpaceOrder) => payload,
  );
  bpmRequestStart = sentOnce(
    AccountActions.BpmRequestStart,
    (payload: { type: EBpmRequestTypes; name: string; phone: string; loader: Loader }) => payload,
  );
  getSpeechToTextServiceStart = (payload: ProductLoad) =>
    ({ type: AccountActions.GetSpeechToTextServiceStart, payload }) as const;
  /**
   * A flag that is left out keeps the state the server holds. One that is present wins, even as
   * false or undefined, because the order is spread over the stored state.
   */
  setSpeechToTextServiceStart = sentOnce(
    AccountActions.SetSpeechToTextServiceStart,
    (payload: ProductLoad & Partial<SpeechToTextServices>) => payload,
  );
  setPushNotificationStart = (payload: PushNotification) =>
    ({ type: AccountActions.SetPushNotificationStart, payload }) as const;
}

export const accountAC = new AccountActionCreator();
