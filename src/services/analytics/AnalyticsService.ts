/*
 * Turns screens, pushes, departures and changes of the user's data into Amplitude events. Pushes
 * and screen names are first looked up in a table, and what has no event there is dropped; the
 * rest goes straight to reportEvent. That method refreshes one shared set of default properties
 * from the store, merges it with the event's own properties and sends both. The store has to be
 * set for the account to be known, and init has to run for the API key.
 */
import type { Store } from 'redux';
import { Amplitude } from '@/platform/builds/analytics';
import { onAppStateChange, TAppState } from '@/platform/device/appState';
import type { RootState } from '@/store/state';
import { IPushType, IScreensNames } from '@/texts/enumIndex';
import { BuildFlags } from '../BuildFlags';
import { ConfigService } from '../ConfigService';
import { Log } from '../Log';
import { TEvent, type TEventPropValue, type TEventRoleType } from './events';

type Id = string | number;

type DefaultProperties = {
  profile_id?: Id;
  account_id?: string;
  product_type: string;
  product_role?: TEventRoleType;
  vats_version?: string;
  login_type?: TEventPropValue;
  debug: boolean;
};

interface Push {
  type?: unknown;
}

/**
 * The wide key type allows a lookup by whatever string a push carries, while the satisfies check
 * below makes a new IPushType fail to compile until it is entered here, if only as undefined.
 */
const RECEIVED: Partial<Record<string, TEvent>> = {
  [IPushType.accountStatusChange]: TEvent.Push_Received_Account_Status_Change,
  [IPushType.missedCall]: TEvent.Push_Received_Missed_Calls,
  [IPushType.paymentAccepted]: TEvent.Push_Received_Payments,
  [IPushType.criticalBalance]: TEvent.Push_Received_Critical,
  [IPushType.criticalBalanceUpcoming]: undefined,
  [IPushType.commercial]: undefined,
} satisfies Record<IPushType, TEvent | undefined>;

const OPENED: Partial<Record<string, TEvent>> = {
  [IPushType.accountStatusChange]: TEvent.Push_Opened_Account_Status_Change,
  [IPushType.missedCall]: TEvent.Push_Opened_Missed_Calls,
  [IPushType.paymentAccepted]: TEvent.Push_Opened_Payments,
  [IPushType.criticalBalance]: TEvent.Push_Opened_Critical,
  [IPushType.criticalBalanceUpcoming]: undefined,
  [IPushType.commercial]: undefined,
} satisfies Record<IPushType, TEvent | undefined>;

/**
 * Unlike the push tables this one needn't be complete: a screen left out is simply not reported.
 */
const SCREENS: Partial<Record<string, TEvent>> = {
  [IScreensNames.Dashboard]: TEvent.ShowScreen_Main,
  [IScreensNames.Employees]: TEvent.ShowScreen_Groups,
  [IScreensNames.Finance]: TEvent.ShowScreen_Finance,
  [IScreensNames.History]: TEvent.ShowScreen_History,
  [IScreensNames.MainSettings]: TEvent.ShowScreen_Settings,
  [IScreensNames.HistoryDetail]: TEvent.History_OpenCallDetails,
};

/** The plan and the tariff, once both names are known. */
function getVersion({ planInfo, tariffInfo }: RootState['graphAPI']['data']): string | undefined {
  // The ids are compared strictly, so '2' finds the tariff '2' but not a numeric 2. Without a
  // match there is no version at all, not half of one.
  const tariff = tariffInfo?.available_tariffs?.find(({ tariff_id }) => tariff_id === tariffInfo.tariff_id);
  return planInfo?.plan_name && tariff?.tariff_name
    ? `${planInfo.plan_name} + ${tariff.tariff_name}`
    : undefined;
}

/** Reports what the user does. A report never fails towards its caller. */
class AnalyticsServiceSingleton {
  private store?: Store<RootState>;
  /**
   * One object, changed in place and spread into each event. Its debug stays true until init has
   * asked the build.
   */
  private readonly defaultProperties: DefaultProperties = { product_type: 'ruv', debug: true };

  /** Needs the environment, which names the service's key. */
  init = async () => {
    this.defaultProperties.debug = BuildFlags.IS_TEST_BUILD;
    Amplitude.initializeApiKey(ConfigService.getEnvConfig().AMPLITUDE_API_KEY);
    onAppStateChange(this.onChangeAppState);
  };

  setStore = (store: Store<RootState>) => {
    this.store = store;
  };

  setProduct = (id?: Id) => {
    // The comparison is strict: after '7' another '7' is ignored, but a numeric 7 would count as a
    // change. The id is stored before the report so that the event already carries it.
    if (!id || id === this.defaultProperties.profile_id) return;
    this.defaultProperties.profile_id = id;
    this.reportEvent(TEvent.VATS_Changed);
  };

  /**
   * Sends no event of its own: the role goes out with the user properties at once and with later
   * events.
   */
  setRole = async (role: TEventRoleType) => {
    this.defaultProperties.product_role = role;
    Amplitude.setUserProperties(this.defaultProperties);
  };

  setLoginType = (type?: TEventPropValue) => {
    if (!type || type === this.defaultProperties.login_type) return;
    this.defaultProperties.login_type = type;
    this.reportEvent(TEvent.VATS_Changed);
  };

  reportEvent = async (name: TEvent | 'export_call_history', properties?: Record<string, unknown>) => {
    // Several callers don't await the result, so an error that got out of here would become an
    // unhandled rejection.
    try {
      this.fillDefaults();
      // The order decides who wins: the event's own properties override defaults of the same name.
      const event = { name, ...this.defaultProperties, ...properties };
      Amplitude.setUserProperties(this.defaultProperties);
      Amplitude.logEventWithProperties(event);
    } catch (error) {
      Log.message(`The event ${name} is lost`, error);
    }
  };

  onNotification = (push?: Push) => this.reportKnown(RECEIVED, push?.type);
  onNotificationOpen = (push?: Push) => this.reportKnown(OPENED, push?.type);
  onChangeScreen = (routeName?: string) => this.reportKnown(SCREENS, routeName);

  onChangeAppState = (state: TAppState) => {
    if (state === TAppState.Background) this.reportEvent(TEvent.FinishApp);
  };

  private async reportKnown(events: Partial<Record<string, TEvent>>, key: unknown) {
    // The type of a push is unchecked data, hence the test for a string before the lookup.
    const event = typeof key === 'string' ? events[key] : undefined;
    if (event) await this.reportEvent(event);
  }

  private fillDefaults() {
    // Before setStore an event still goes out, with the defaults as they stand.
    if (!this.store) return;
    const { graphAPI, product } = this.store.getState();
    const defaults = this.defaultProperties;
    const account = graphAPI.data.account?.control;
    // An account that has become undefined counts as a change too. The first account known clears
    // nothing, so a profile_id set before it stays.
    if (defaults.account_id && account !== defaults.account_id) {
      // Someone else signs in: nothing may be reported under the former user's name.
      defaults.profile_id = undefined;
      defaults.vats_version = undefined;
    }
    defaults.account_id = account;
    // Fills only a gap: an id given by setProduct is kept until the account changes.
    defaults.profile_id ||= product.product?.id;
    // While the plan or tariff isn't loaded, the version last known for this account stays.
    defaults.vats_version = getVersion(graphAPI.data) ?? defaults.vats_version;
  }
}

export const AnalyticsService = new AnalyticsServiceSingleton();
