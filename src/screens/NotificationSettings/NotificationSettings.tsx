/*
 * Loads the push settings and the phone's permission on opening and on pulling, and passes them to
 * the list together with the threshold. Switches and threshold alike are saved through one
 * function that takes only the changed keys. The typed threshold lives in this component, through
 * useThreshold, so the list can be redrawn or taken away without losing it.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { EAlert, Loadable, Page, VeltoAlertManager } from '@/components';
import { useHandler } from '@/components/hooks';
import { TImage } from '@/components/images';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { NotificationSettingsOpener } from '@/platform/notifications/notificationSettings';
import { getsPushes } from '@/platform/notifications/push';
import { getPushSettingsLoader, isRequestStateLoading } from '@/server/loaders';
import type { PushSettings } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { appAC, settingsAC } from '@/store/actionCreatorIndex';
import { EPushNotificationEnableState } from '@/store/app/state';
import { getPushNotificationEnableState, getSettings, selectRequestState } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { booleanToValue } from '@/texts/format';
import { NotificationList } from './NotificationList';
import { allSwitches, type Kind, kinds } from './switches';
import { useThreshold } from './useThreshold';

const { fields, notifications: title } = texts.dashboard.settings;

/**
 * A failure to open them is swallowed: the user stays on this screen and no rejection is left
 * unhandled.
 */
const openSystemSettings = () => {
  NotificationSettingsOpener.open().catch(() => undefined);
};

const askForPermission = () =>
  VeltoAlertManager.addAlert({
    id: EAlert.prompt,
    os: 'android',
    isFullScreen: true,
    showCloseIcon: true,
    image: TImage.push,
    ...fields.alert,
    buttons: [{ title: texts.global.allow, onPress: openSystemSettings }],
  });

/** Which pushes this device gets. */
export function NotificationSettings() {
  const dispatch = useDispatch();
  const settings = useSelector(getSettings);
  // Only the disabled state holds anything back; any other one counts as allowed.
  const isForbidden = useSelector(getPushNotificationEnableState) === EPushNotificationEnableState.disabled;
  const requestState = useSelector(selectRequestState(getPushSettingsLoader.key));

  const save = (change: Partial<PushSettings>) => {
    dispatch(settingsAC.setSettings(change));
  };
  const threshold = useThreshold(settings, save);

  // Clearing comes first, so that a half typed sum or an awaited manual mode does not cover what
  // the server sends. The permission is checked again because it can change outside the
  // application.
  const load = useHandler(() => {
    threshold.clear();
    dispatch(settingsAC.getPushSettings());
    dispatch(appAC.checkPushNotificationEnableState());
  });
  // The handler can be the effect itself, since it returns nothing that React would take for a
  // cleanup.
  useEffect(load, [load]);

  // Turning on while the phone forbids pushes saves nothing and asks for permission, so the switch
  // stays off. Turning off is saved in either case, and the report goes out before that decision.
  const switchAll = async (value: boolean) => {
    await AnalyticsService.reportEvent(TEvent.Push_Notification, { value });
    if (value && isForbidden) askForPermission();
    else save(allSwitches(booleanToValue(value)));
  };
  // Saves a single key, such as notifications_payments: 'no', and leaves the other kinds alone.
  const switchKind = async (kind: Kind, value: boolean) => {
    await AnalyticsService.reportEvent(kinds[kind], { value });
    save({ [kind]: booleanToValue(value) });
  };

  return (
    <Page title={title} onRefresh={load} isLoading={isRequestStateLoading(requestState)}>
      {!getsPushes && <VeltoText style={styles.note}>{fields.onPhonesOnly}</VeltoText>}
      <Loadable state={requestState} data={settings} onRetry={load}>
        {(loaded) => (
          <NotificationList
            settings={loaded}
            isForbidden={isForbidden}
            threshold={threshold}
            onSwitchAll={switchAll}
            onSwitch={switchKind}
          />
        )}
      </Loadable>
    </Page>
  );
}

const styles = StyleSheet.create({ note: { ...textStyles.paragraph, marginHorizontal: 16 } });
