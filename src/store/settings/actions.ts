/*
 * Builds the actions that register the device's push token, read the push settings and change
 * them; the settings epics answer the first and the last.
 */
import type { PushSettings } from '@/server/operations/models';
import { BaseActionCreator } from '../base/BaseActionCreator';

export enum SettingsActions {
  SavePushTokenStart = 'SavePushTokenStart',
  GetPushSettings = 'GetPushSettings',
  SetSettings = 'SetSettings',
}

export class SettingsActionCreator extends BaseActionCreator {
  savePushTokenStart = (payload: { token: string; playerId: string }) =>
    ({ type: SettingsActions.SavePushTokenStart, payload }) as const;
  getPushSettings = () => ({ type: SettingsActions.GetPushSettings }) as const;
  /**
   * Holds just the switches that changed: the epic merges the payloads of one go, later values
   * winning.
   */
  setSettings = (payload: Partial<PushSettings>) => ({ type: SettingsActions.SetSettings, payload }) as const;
}

export const settingsAC = new SettingsActionCreator();
