import type { Store } from 'redux';
import { getAppState, TAppState } from '@/platform/device/appState';
import { randomUUID } from '@/platform/device/randomId';
import { localNotifications } from '@/platform/notifications/localNotifications';
import {
  askPushPermission,
  getPushState,
  handlePushes,
  removePushUser,
  setPushUser,
  startPush,
} from '@/platform/notifications/push';
import type { PushMessage } from '@/platform/notifications/push.types';
import { ILoaderName, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { ConfigService } from '@/services/ConfigService';
import { Device } from '@/services/Device';
import { LocalStore } from '@/services/LocalStore';
import { accountAC, alertAC, appAC, historyAC, settingsAC } from '@/store/actionCreatorIndex';
import { HistoryActions } from '@/store/actionTypeIndex';
import { readCallsAgain } from '@/store/history/cards';
import { getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IPushType, IScreensNames, IStatusType } from '@/texts/enumIndex';
import { EStackNames, NavigationService, Navigator } from './NavigationService';
import { navigateCommercialPush } from './offerRoutes';

const DEVICE_ID_POLL_MS = 1000;
const PREVIEW_DELAY_MS = 200;
/** An open alert has to leave the screen before the preview may come. */
const PREVIEW_DELAY_AFTER_ALERT_MS = 1000;

/** Android lets the user set the sound of each kind apart. */
const LocalChannels = {
  withSound: {
    id: '876c5866-275e-4e3e-99eb-a236beec3066',
    name: texts.pushChannels.withSound,
    hasSound: true,
  },
  silent: { id: '7b2f01b5-218e-42ce-9b34-12dbb13a34b9', name: texts.pushChannels.silent, hasSound: false },
};

const CHANNELS: Partial<Record<string, keyof typeof LocalChannels>> = {
  [IPushType.commercial]: 'withSound',
  [IPushType.missedCall]: 'silent',
  [IPushType.paymentAccepted]: 'silent',
  [IPushType.criticalBalance]: 'silent',
  [IPushType.accountStatusChange]: 'silent',
  [IPushType.criticalBalanceUpcoming]: 'silent',
} satisfies Record<IPushType, keyof typeof LocalChannels>;

const STATUS_SCREENS: Partial<Record<number, IScreensNames.Dashboard | IScreensNames.PayMasterInit>> = {
  [IStatusType.inWork]: IScreensNames.Dashboard,
  [IStatusType.blocked]: IScreensNames.PayMasterInit,
} satisfies Record<IStatusType, IScreensNames>;

/** After these the balance or the account's state is another one. */
const ABOUT_MONEY: readonly unknown[] = [
  IPushType.paymentAccepted,
  IPushType.accountStatusChange,
  IPushType.criticalBalance,
  IPushType.criticalBalanceUpcoming,
];

const SIGNED_OUT_STACKS: readonly (string | undefined)[] = [undefined, EStackNames.startStack, 'Login'];

/** Makes this device known to the push service and leads a tapped push to the screen it is about. */
export class PushNotificationService {
  private static readonly instance = new PushNotificationService();
  private store?: Store<RootState>;
  private startInit = false;

  static getInstance = () => PushNotificationService.instance;

  /** For test builds: what a push looks like on this phone. */
  static testPush = () => {
    const body = texts.testTools.pushBody;
    localNotifications.show({ body, channel: LocalChannels.withSound }).catch(() => undefined);
  };

  setStore = (store: Store<RootState>) => {
    this.store = store;
  };

  init = async () => {
    if (this.startInit) return;
    this.startInit = true;
    await this.initToken();
    startPush(ConfigService.getEnvConfig().ONESIGNAL_API_KEY);
    if (Device.isIOS && !(await askPushPermission())) {
      this.startInit = false;
      return;
    }
    await this.initPushService();
  };

  destroy = () => {
    this.startInit = false;
    // A kept sign-in can end before anything has started the service, which still knows the user from the last run.
    startPush(ConfigService.getEnvConfig().ONESIGNAL_API_KEY);
    removePushUser();
    // They name callers and sums.
    localNotifications.removeAll().catch(() => undefined);
  };

  getToken = () => this.store?.getState().app.pushToken ?? '';

  changeNavigation = (message: PushMessage, delay = 0) => {
    const { additionalData } = message;
    // A push stays on the phone after the log-off: a tap must lead past neither the sign-in nor the PIN code.
    if (!additionalData || SIGNED_OUT_STACKS.includes(Navigator.stack)) return;
    this.readAnew(message);
    const { newStatus, product_id, context_id } = additionalData;
    const kind = additionalData.type as IPushType;
    switch (kind) {
      case IPushType.commercial:
        navigateCommercialPush({ additionalData });
        return;
      case IPushType.criticalBalance:
      case IPushType.criticalBalanceUpcoming:
        NavigationService.navigate(IScreensNames.PayMasterInit);
        return;
      case IPushType.accountStatusChange:
        NavigationService.navigate(STATUS_SCREENS[Number(newStatus)] ?? IScreensNames.PayMasterInit);
        return;
      case IPushType.missedCall:
        setTimeout(() => this.openCall(String(product_id), String(context_id)), delay);
        return;
      default:
        // So do pushes that the server knows and this version doesn't.
        kind satisfies IPushType.paymentAccepted;
        NavigationService.navigate(IScreensNames.Dashboard);
    }
  };

  private initToken = async () => {
    const key = 'ONESIGNAL_PUSH_NOTIFICATION_TOKEN';
    let token = await LocalStore.retrieveData(key);
    if (!token) {
      token = randomUUID();
      await LocalStore.storeData(key, token);
    }
    this.store?.dispatch(appAC.setPushToken({ token }));
    this.store?.dispatch(settingsAC.getPushSettings());
  };

  private initPushService = async () => {
    if (Device.isAndroid) askPushPermission();
    handlePushes({ onReceived: this.onReceived, onOpened: this.onOpened });
    await this.onIds();
  };

  /** The service gives the device its id in its own time; without one there is nothing to register. */
  private onIds = async () => {
    const state = await getPushState();
    if (!state || !this.startInit) return;
    if (!state.id) {
      setTimeout(this.onIds, DEVICE_ID_POLL_MS);
      return;
    }
    const token = this.getToken();
    setPushUser(token);
    this.store?.dispatch(settingsAC.savePushTokenStart({ token, playerId: state.id }));
  };

  /** Whoever reads that he has paid must not find his account blocked, and pay again. */
  private readAnew = ({ additionalData }: PushMessage) => {
    const { store } = this;
    if (!store || SIGNED_OUT_STACKS.includes(Navigator.stack)) return;
    const { type, product_id } = additionalData ?? {};
    if (ABOUT_MONEY.includes(type)) store.dispatch(appAC.readShown(['account']));
    if (type === IPushType.missedCall && String(product_id) === getProductId(store.getState())) {
      readCallsAgain(store.getState()).forEach(store.dispatch);
    }
  };

  private onReceived = (message: PushMessage): boolean => {
    AnalyticsService.onNotification(message.additionalData);
    this.readAnew(message);
    // Asked of the phone: the store knows nothing of it before the user has once left the application.
    if (getAppState() !== TAppState.Active) return false;
    if (Device.isAndroid) {
      const channel = LocalChannels[CHANNELS[String(message.additionalData?.type)] ?? 'silent'];
      localNotifications.show({ ...message, channel }).catch(() => undefined);
    }
    this.store?.dispatch(accountAC.setPushNotificationStart(message));
    return Device.isAndroid;
  };

  private onOpened = (message: PushMessage) => {
    const isAlertOpen = Boolean(this.store?.getState().alert.alerts.length);
    this.store?.dispatch(alertAC.closeAllAlerts());
    this.store?.dispatch(historyAC.closeHistoryPreview());
    AnalyticsService.onNotificationOpen(message.additionalData);
    this.changeNavigation(message, isAlertOpen ? PREVIEW_DELAY_AFTER_ALERT_MS : PREVIEW_DELAY_MS);
  };

  private openCall = (productId: string, contextId: string) => {
    this.store?.dispatch(
      historyAC.openHistoryPreview({
        productId,
        contextId,
        loader: new Loader(ILoaderName.HistoryDetailPreview),
        takeUntil: HistoryActions.CloseHistoryPreview,
      }),
    );
  };
}
