/*
 * Draws the settings for copies of voice messages by e-mail. It keeps no state of its own: the
 * values come from `form`, and edits go back through `change` as partial forms. The address field
 * shows while copies are on, the transcript switch also needs the box to offer it, and its price
 * also needs the transcript to be on.
 */
import { StyleSheet, View } from 'react-native';
import { CardField, SettingsGroup, ToastService } from '@/components';
import { SwitchRow } from '@/components/switchRow';
import type { VoiceMailBox } from '@/server/operations/models';
import type { VoiceMailForm } from '@/store/voiceMail/voiceMailForm';
import texts from '@/texts/catalogue';
import { PriceLine } from './PriceLine';

const { voiceMail } = texts.dashboard.settings;
const MAX_EMAIL_LENGTH = 64;

interface MailCopiesProps {
  box: Pick<VoiceMailBox, 'availability' | 'services_info'>;
  form: VoiceMailForm;
  isEmailMarked: boolean;
  change: (changes: Partial<VoiceMailForm>) => void;
  onLeaveEmail: () => void;
}

/** Whether messages also go by e-mail, to which address, and with what. */
export function MailCopies(props: MailCopiesProps) {
  const { box, form, isEmailMarked, change } = props;
  const { availability, services_info } = box;
  const { duplicate_to_mail: hasCopies, attach_transcript: hasTranscript, email = '' } = form;

  // The toast comes at the moment of switching on, before anything is saved; switching off is
  // silent.
  const switchTranscript = (isOn: boolean) => {
    change({ attach_transcript: isOn });
    if (isOn) ToastService.getInstance().show(voiceMail.toastMessage);
  };

  return (
    <SettingsGroup title={voiceMail.dispatch}>
      <SwitchRow
        text={voiceMail.duplicate}
        switcher={{
          value: hasCopies,
          // The transcript switch disappears together with the copies, so it is cleared with them
          // and can't stay on unseen. From on/on, switching copies off gives off/off, and
          // switching them on again leaves the transcript off.
          onValueChange: (isOn) =>
            change({ duplicate_to_mail: isOn, attach_transcript: isOn && hasTranscript }),
        }}
        style={styles.row}
      />
      {hasCopies && availability?.attach_transcript && (
        <View style={styles.row}>
          <SwitchRow
            text={voiceMail.decryption}
            textStyle={styles.longText}
            switcher={{ value: hasTranscript, onValueChange: switchTranscript }}
          />
          {hasTranscript && (
            <PriceLine
              price={voiceMail.payment(
                (services_info?.VOICE_MAIL_RCG?.price_per_call ?? 0).toLocaleString('ru-RU'),
              )}
              style={styles.transcriptPrice}
            />
          )}
        </View>
      )}
      {hasCopies && (
        <CardField
          title={texts.global.email}
          value={email}
          onChangeText={(typed) => change({ email: typed.trim() })}
          onBlur={props.onLeaveEmail}
          maxLength={MAX_EMAIL_LENGTH}
          keyboardType="email-address"
          autoComplete="off"
          isWrong={isEmailMarked}
          errorText={texts.global.wrongFormatEmail}
        />
      )}
    </SettingsGroup>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16 },
  longText: { marginRight: 16 },
  transcriptPrice: { marginTop: -10, marginBottom: 12 },
});
