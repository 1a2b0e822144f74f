/*
 * Builds the operations for push notifications and the account password. One table of rules drives
 * the reading of settings: its keys give the fields to query, the contract to check and the values
 * to store. Saving a device token triggers a fresh read of the settings, whereas changing settings
 * relies on the store being updated beforehand. Some functions return just a query, others full
 * options with a loader.
 */
import { settingsAC } from '@/store/actionCreatorIndex';
import { getPushSettingsLoader, ILoaderName, Loader } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { contract, number, text } from './contract';
import { field, ifGiven, mutation, query, str, word } from './document';
import type { PushSettings } from './models';
import { OUTCOME } from './selections';

interface PushDevice {
  token: string;
  /** The push service's own id of the device. */
  playerId: string;
}

export const savePushTokenQuery = ({ token, playerId }: PushDevice) =>
  mutation(field('pushNotificationTokenSave', { token, player_id: playerId }, OUTCOME));

/**
 * On success the settings are requested again, now that the server knows this device.
 */
export const savePushTokenQueryOptions = (device: PushDevice): QueryOptions => ({
  query: savePushTokenQuery(device),
  loader: new Loader(ILoaderName.savePushToken),
  onSuccessActions: [settingsAC.getPushSettings()],
});

export const clearPushToken = (token: string) =>
  mutation(field('pushNotificationTokenDelete', { token }, OUTCOME));

/**
 * The satisfies clause makes the compiler reject this table if a key of PushSettings is missing or
 * an unknown one is added.
 */
const SETTINGS_RULES = {
  notifications: text,
  notifications_account_status_change: text,
  notifications_missed_calls: text,
  notifications_payments: text,
  notifications_limit_balance: text,
  notifications_limit_balance_threshold: number,
  notifications_limit_balance_threshold_calc: number,
} satisfies Record<keyof PushSettings, unknown>;

const SETTINGS_FIELDS = Object.keys(SETTINGS_RULES);

export const settingsQuery = (token: string) =>
  query(field('settings', { token: ifGiven(str, token) }, SETTINGS_FIELDS.join(' ')));

export const settingsQueryOptions = (token: string): QueryOptions => ({
  query: settingsQuery(token),
  resultKey: 'settings',
  loader: getPushSettingsLoader,
  validationModel: contract(SETTINGS_RULES),
  // Copies the listed fields only, so anything else in the answer stays out of the store.
  dataMapper: (_state, { settings }) => ({
    settings: Object.fromEntries(SETTINGS_FIELDS.map((name) => [name, settings[name]])),
  }),
});

/** The store holds the change already. */
export const updateSettingsQueryOptions = (changes: Partial<PushSettings>, token: string): QueryOptions => ({
  query: mutation(
    field(
      'settings',
      {
        token,
        ...Object.fromEntries(
          Object.entries(changes).map(([name, value]) => [
            name,
            typeof value === 'string' ? word(value) : value,
          ]),
        ),
      },
      OUTCOME,
    ),
  ),
  resultKey: 'settings',
  loader: new Loader(ILoaderName.setNotification),
  // The change is answered under settings as well, but with status and details. Returning nothing
  // keeps that outcome from overwriting the stored settings.
  dataMapper: () => ({}),
});

export const newPassword = (password: string) =>
  mutation(field('accountPasswordUpdate', { password }, OUTCOME));
