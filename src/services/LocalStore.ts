import { secureStorage } from '@/platform/storage/secureStorage';
import { storage } from '@/platform/storage/storage';
import { ErrorHandler } from './ErrorHandler';

const KEYS = [
  'TOKEN',
  'SELECTED_PRODUCT_ID',
  'ROLE',
  'TOKEN_SENDED',
  'SELECTED_ENV',
  'LOGIN_TIME',
  'LAST_CANCEL_RATE_APP_TIME',
  'APP_USE_COUNTER',
  'RATE_APP_SHOWN_AFTER_LOGIN',
  'CONTACTS_ENABLED',
  'FIRST_RUN',
  'CODE_VERIFY',
  'CODE',
  'BIOMETRIC',
  'BIOMETRIC_RETRY_COUNT',
  'INACTIVE_TIME',
  'ONBOARDING_WELCOME_SHOWN',
  'ONBOARDING_HISTORY_SHOWN',
  'ONBOARDING_SETTINGS_SHOWN',
  'ONBOARDING_CREATE_GROUP_BEFORE_SHOWN',
  'ONBOARDING_CREATE_GROUP_AFTER_SHOWN',
  'LOGGED_IN_EARLIER',
  'PHONE_CALLBACK_TO',
  'CHECKED_SAVE_CALLBACK_TO',
  'WHATS_NEW_VERSION_SHOWN',
  'ONESIGNAL_PUSH_NOTIFICATION_TOKEN',
  'ONESIGNAL_PUSH_NOTIFICATION_TOKEN_SENT',
  'PAYMENT_TYPE',
  'UNHEARD_PAYMENT',
  'POLL_STATE',
  'MAIN_SCREEN_ORDER',
  'INITIAL_CONFIGURATION_STEP',
  'NEW_CUSTOMER',
  'CALLS_FILTERS',
  'BA_FILTERS',
  'BA_PERIOD_RANGE',
  'PERMISSIONS_LIST',
  'NOTIFICATION_WITH_SOUND',
] as const;

export type LocalStoreKey = (typeof KEYS)[number];

/** These tell of the device and the installation, not of the user. */
const KEPT_ON_LOGOFF: readonly LocalStoreKey[] = [
  'SELECTED_ENV',
  'FIRST_RUN',
  'LOGGED_IN_EARLIER',
  'ONBOARDING_WELCOME_SHOWN',
  'WHATS_NEW_VERSION_SHOWN',
];

const SECRETS: readonly LocalStoreKey[] = ['TOKEN', 'CODE'];

const placeOf = (key: LocalStoreKey) => (SECRETS.includes(key) ? secureStorage : storage);

/** What a failed read gives. */
export const UNREADABLE = '';

let isTelling = false;

/** A full phone refuses one value after the other: an iPhone would pile up as many alerts. */
const alertFailure = (error: Error) => {
  if (isTelling) return;
  isTelling = true;
  ErrorHandler.alert({
    error,
    onClose: () => {
      isTelling = false;
    },
  });
};

function retrieveData(key: LocalStoreKey): Promise<string | null>;
function retrieveData<T>(
  key: LocalStoreKey,
  mapper: (text: string | null) => T,
): Promise<T | typeof UNREADABLE>;
async function retrieveData<T>(key: LocalStoreKey, mapper?: (text: string | null) => T) {
  try {
    const text = await placeOf(key).getItem(key);
    return mapper ? mapper(text) : text;
  } catch (error) {
    alertFailure(error as Error);
    return UNREADABLE;
  }
}

const storeData = (key: LocalStoreKey, text: string): Promise<void> =>
  placeOf(key).setItem(key, text).catch(alertFailure);

const removeData = (key: LocalStoreKey): Promise<void> => placeOf(key).removeItem(key).catch(alertFailure);

/**
 * What the application keeps across runs. Every value is a text.
 * No operation fails towards its caller: a failure is shown, and a failed read gives the empty text.
 */
export const LocalStore = {
  names: Object.fromEntries(KEYS.map((key) => [key, key])) as { [K in LocalStoreKey]: K },

  storeData,
  retrieveData,
  removeData,

  /** Forgets the user at log-off. */
  clearAll: async (): Promise<void> => {
    await Promise.all(KEYS.filter((key) => !KEPT_ON_LOGOFF.includes(key)).map(removeData));
  },
};
