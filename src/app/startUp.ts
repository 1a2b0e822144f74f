import dayjs from 'dayjs';
import isoWeek from 'dayjs/plugin/isoWeek';
import { startCrashReports } from '@/platform/builds/crashReports';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { showAlert } from '@/platform/dialogs/dialogs';
import { filePickers } from '@/platform/files/filePickers';
import { reloadOnLostStorage } from '@/platform/storage/lostStorage';
import { reloadOnChangeElsewhere } from '@/platform/storage/otherTabs';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { BiometricService } from '@/services/BiometricService';
import { ConfigService } from '@/services/ConfigService';
import { LocalStore } from '@/services/LocalStore';
import { PlaybackService } from '@/services/player/PlaybackService';
import { historyAC } from '@/store/actionCreatorIndex';
import type { AppStore } from '@/store/root/configureStore';
import { getIsVerifyOpen } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { wireServices } from './wireServices';

dayjs.extend(isoWeek);

/** Nothing is drawn before it has ended. */
export async function startUp(store: AppStore) {
  startCrashReports();
  // They may be of a passport, or attached to a request.
  filePickers.forgetAll();
  // Written by every sign-in and removed by every log-off.
  reloadOnChangeElsewhere(LocalStore.names.LOGIN_TIME);
  wireServices(store);
  // After the service that locks.
  askToReload(store);
  PlaybackService();
  await ConfigService.init();
  await forgetFormerInstallation();
  await BiometricService.init();
  await AnalyticsService.init();
  handleFirstRunTime();
  retrieveFormPlaceCallbackRequest(store);
}

/** A page without its storage knows no PIN code and keeps no sign-in. Where the code is asked for nothing can get lost. */
function askToReload(store: AppStore) {
  const { title, message } = texts.lostStorage;
  let isAsking = false;
  reloadOnLostStorage((reload) => {
    if (getIsVerifyOpen(store.getState())) return reload();
    if (isAsking) return;
    isAsking = true;
    const onClose = () => {
      isAsking = false;
    };
    const buttons = [
      { text: texts.global.later, style: 'cancel' as const },
      { text: texts.updateVersion.update, onPress: reload },
    ];
    showAlert({ title, message, buttons, onClose });
  });
}

/** A phone's keychain outlives the application: without this a new installation opens the old account. */
async function forgetFormerInstallation() {
  if ((await LocalStore.retrieveData('FIRST_RUN')) !== null) return;
  await LocalStore.removeData('TOKEN');
  await LocalStore.removeData('CODE');
}

async function handleFirstRunTime() {
  if (await LocalStore.retrieveData('FIRST_RUN', Number)) return;
  await LocalStore.storeData('WHATS_NEW_VERSION_SHOWN', deviceInfo.appVersion);
  await LocalStore.storeData('FIRST_RUN', String(Date.now()));
  const now = dayjs();
  AnalyticsService.reportEvent(TEvent.FirstStart, {
    cohort_day: String(now.day()),
    cohort_week: String(now.isoWeek()),
    cohort_month: String(now.month() + 1),
  });
}

/** The form of a callback request opens with the number that the user chose to keep. */
async function retrieveFormPlaceCallbackRequest(store: AppStore) {
  const phoneCallbackTo = await LocalStore.retrieveData('PHONE_CALLBACK_TO');
  const checked = await LocalStore.retrieveData('CHECKED_SAVE_CALLBACK_TO');
  store.dispatch(
    historyAC.initFormPlaceCallbackRequest({
      phoneCallbackTo: phoneCallbackTo ?? undefined,
      checkedSaveCallbackTo: checked === null || checked === 'yes',
    }),
  );
}
