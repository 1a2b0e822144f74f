/*
 * Draws the settings of the lock from its props and keeps no state; presses go out through the
 * callbacks. The row that changes the code and the sensor's switch depend on a code, so without
 * one they stay in place but can't be used.
 */
import { StyleSheet } from 'react-native';
import { Page, SettingsGroup, VeltoTextInput, WithHide } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { TImage } from '@/components/images';
import { SwitchRow } from '@/components/switchRow';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { BiometryType } from '@/platform/device/biometrics.types';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';

interface AuthSettingsViewProps {
  /** Unknown until the lock has been read: a switch drawn earlier would turn itself on before the user's eyes. */
  enabledShortCode?: boolean;
  /** The code can't be switched off. */
  isCodeNeeded: boolean;
  /**
   * Tells whether the sensor is in use, not whether there is one; biometryType tells that.
   */
  enabledTouchAuth: boolean;
  /** The phone's sensor; without one it isn't offered. */
  biometryType?: BiometryType;
  /**
   * Gets the position wanted, not the present one.
   */
  switchShortCode: (isOn: boolean) => void;
  /**
   * Without a code the row gets no press handler, so this can't be called then.
   */
  changeShortCode: () => void;
  /**
   * A wish for true may still end as off, since the caller scans first.
   */
  switchTouchAuth: (isOn: boolean) => void;
}

const { settings } = texts.extensionAuth;

/**
 * Worked out once at load. A fingerprint sensor is named differently on iOS and elsewhere, while
 * FaceID has one name. The Record type demands an entry for each BiometryType.
 */
const sensorNames: Record<BiometryType, string> = {
  TouchID: Device.isIOS ? settings.touchId : settings.fingerPrint,
  FaceID: settings.faceId,
};

/**
 * The check is against undefined and not for truth, because false is a known state and has to draw
 * the switch as off.
 */
export const AuthSettingsView = ({
  enabledShortCode,
  isCodeNeeded,
  enabledTouchAuth,
  biometryType,
  switchShortCode,
  changeShortCode,
  switchTouchAuth,
}: AuthSettingsViewProps) => (
  <Page title={texts.dashboard.settings.authOptions}>
    {enabledShortCode !== undefined && (
      <>
        <SettingsGroup title={settings.title} textStart={[16, 56]}>
          <SwitchRow
            text={settings.shortCode}
            switcher={{ value: enabledShortCode, disabled: isCodeNeeded, onValueChange: switchShortCode }}
            style={styles.switch}
          />
          <WithHide isVisible isDisabled={!enabledShortCode}>
            <VeltoTextInput
              newStyle
              isTouchable
              editable={false}
              value={settings.changeShortCode}
              numberOfLines={3}
              style={styles.value}
              leftIcon={TImage.key}
              rightIconComponent={<ChevronIcon />}
              onTouchablePress={enabledShortCode ? changeShortCode : undefined}
              wrapperStyle={styles.change}
            />
          </WithHide>
          {biometryType && (
            <WithHide isVisible isDisabled={!enabledShortCode}>
              <SwitchRow
                text={sensorNames[biometryType]}
                switcher={{
                  value: enabledTouchAuth,
                  disabled: !enabledShortCode,
                  onValueChange: switchTouchAuth,
                  // The row is faded already.
                  style: styles.opaque,
                }}
                style={styles.switch}
              />
            </WithHide>
          )}
        </SettingsGroup>
        {biometryType && <VeltoText style={styles.description}>{settings.touchDescription}</VeltoText>}
      </>
    )}
  </Page>
);

/**
 * The change style strips the input of border and shadow, so it looks like a plain row. One line
 * of its text needs 20 + 2 × 12 = 44, less than minHeight 52; two lines need 64, which is why the
 * height isn't fixed.
 */
const styles = StyleSheet.create({
  switch: { gap: 12, paddingHorizontal: 16 },
  opaque: { opacity: 1 },
  change: {
    minHeight: 52,
    paddingLeft: 16,
    paddingRight: 12,
    borderWidth: 0,
    elevation: 0,
    shadowOpacity: 0,
  },
  value: { paddingVertical: 12, lineHeight: 20 },
  description: { marginTop: -8, marginHorizontal: 16, fontSize: 13, lineHeight: 18, color: ETextColors.hint },
});
