/*
 * Turns a refusal passed in by the caller into a full-screen alert: an icon chosen by name, a
 * title, a text and, when isLink is set, a link to the client URL of the environment. The
 * component keeps no state of its own. Its button and link handler are constants outside it, and
 * closing is left to the caller through onClose.
 */
import { StyleSheet, View } from 'react-native';
import { EAlert, IButtonType, VeltoAlert } from '@/components';
import { AlertIconRound, GuardIconRound, LockIconRound } from '@/components/icons';
import { EFontWeight, ETextAlign, ETextColor, ETextColors } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import { ConfigService } from '@/services/ConfigService';
import type { AuthErrorModal } from '@/store/auth/state';
import texts, { EIconErrorType } from '@/texts/catalogue';

/**
 * A name without an entry gives undefined at run time, though the Record type doesn't say so; the
 * lookup in the component therefore needs its fallback.
 */
const icons: Record<string, typeof GuardIconRound> = {
  [EIconErrorType.Lock]: LockIconRound,
  [EIconErrorType.Alert]: AlertIconRound,
};

const buttons = [{ title: 'OK', type: IButtonType.main }];
/**
 * The configuration is read at the press and not at import, so the link follows the environment in
 * force at that moment.
 */
const openCabinet = () => safeOpenURL('RefusalAlert', ConfigService.getEnvConfig().CLIENT_URL);

interface RefusalAlertProps {
  refusal: AuthErrorModal;
  onClose: () => void;
}

/** Explains a refusal that the user can only mend elsewhere. */
export function RefusalAlert({ refusal: { icon = '', title, text, isLink }, onClose }: RefusalAlertProps) {
  // An icon name that the table doesn't list ends as the guard icon.
  const Icon = icons[icon] ?? GuardIconRound;
  const content = (
    <View style={styles.content}>
      <Icon />
      <VeltoText color={ETextColor.primary} textAlign={ETextAlign.center} style={styles.title}>
        {title}
      </VeltoText>
      <VeltoText color={ETextColor.primary} textAlign={ETextAlign.center} style={styles.text}>
        {text}
      </VeltoText>
      {isLink && (
        <VeltoText accessibilityRole="link" onPress={openCabinet} style={styles.link}>
          {texts.auth.toCabinet}
        </VeltoText>
      )}
    </View>
  );
  return (
    <VeltoAlert
      id={EAlert.prompt}
      os="android"
      isFullScreen
      content={content}
      buttons={buttons}
      onRequestClose={onClose}
    />
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 8 },
  title: { marginTop: 16, fontSize: 17, lineHeight: 22, fontWeight: EFontWeight.semibold },
  text: { fontSize: 13, lineHeight: 18 },
  link: {
    paddingVertical: 11,
    fontSize: 17,
    lineHeight: 22,
    fontWeight: EFontWeight.bold,
    color: ETextColors.link,
  },
});
