/*
 * Shows the master switch and, while it is on, one switch for each kind of push, with the
 * threshold cards below when the low balance kind is on. The switches read their position from the
 * settings and report presses upwards, so a press that changes no setting leaves them where they
 * were.
 */
import { StyleSheet, View } from 'react-native';
import { SettingsGroup } from '@/components';
import { SwitchRow } from '@/components/switchRow';
import { EGeneralColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { PushSettings } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { valueToBoolean } from '@/texts/format';
import { LimitBalance } from './LimitBalance';
import { type Kind, kinds } from './switches';
import type { Threshold } from './useThreshold';

/**
 * Texts are looked up by the same keys as the settings, so a kind added to kinds needs a text of
 * that name here.
 */
const { fields } = texts.dashboard.settings;

interface NotificationListProps {
  settings: PushSettings;
  /** The phone itself shows nothing of this application. */
  isForbidden: boolean;
  threshold: Threshold;
  /**
   * May end without any change, when the parent asks for permission instead.
   */
  onSwitchAll: (isOn: boolean) => void;
  onSwitch: (kind: Kind, isOn: boolean) => void;
}

export const NotificationList = (props: NotificationListProps) => {
  const { settings, isForbidden, threshold, onSwitchAll, onSwitch } = props;
  const isOn = (name: 'notifications' | Kind) => valueToBoolean(settings[name]);
  return (
    <>
      <SettingsGroup>
        <View style={styles.row}>
          <SwitchRow
            text={fields.notifications}
            switcher={{ value: isOn('notifications'), onValueChange: onSwitchAll }}
          />
          {isForbidden && <VeltoText style={styles.warning}>{fields.turnOnNotification}</VeltoText>}
        </View>
      </SettingsGroup>
      {isOn('notifications') && (
        <SettingsGroup>
          {(Object.keys(kinds) as Kind[]).map((kind) => (
            <SwitchRow
              key={kind}
              text={fields[kind]}
              switcher={{ value: isOn(kind), onValueChange: (value) => onSwitch(kind, value) }}
              style={styles.row}
            />
          ))}
          {isOn('notifications_limit_balance') && <LimitBalance threshold={threshold} />}
        </SettingsGroup>
      )}
    </>
  );
};

/**
 * The warning's margin of -16 outweighs the row's gap of 12, which draws the text 4 points into
 * the switch above it.
 */
const styles = StyleSheet.create({
  row: { gap: 12, paddingHorizontal: 16 },
  warning: { marginTop: -16, marginBottom: 12, fontSize: 13, lineHeight: 18, color: EGeneralColors.warning },
});
