import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  CardField,
  CardLink,
  Page,
  SettingsGroup,
  ToastService,
  type VeltoBottomSheetHandle,
} from '@/components';
import { useHandler } from '@/components/hooks';
import { switchRow as SwitchRow } from '@/components/switchRow';
import {
  EAdditionAction,
  type MelodyChoice,
  type PaidAction,
  type VoiceMailBox,
} from '@/server/operations/models';
import type { VoiceMailSettingsChange } from '@/store/voiceMail/actions';
import texts from '@/texts/catalogue';
import { emailCheck } from '@/texts/format';
import { ActionSheet } from './ActionSheet';
import { DurationCard } from './DurationCard';
import { Note, PriceLine } from './PriceLine';

const { voiceMail, ivrSchemeCreate } = texts.dashboard.settings;
const MAX_EMAIL_LENGTH = 64;
const NO_GREETING = '0';
/** The line of an error moves what stands below: the press that left the field must still hit its target. */
const BLUR_DELAY_MS = 150;

interface VoiceMailSettingsViewProps {
  title: string;
  /** As loaded: what the form begins with. */
  box: VoiceMailBox;
  actions: readonly PaidAction[];
  /** The name of the stored greeting, as soon as the melodies are known. */
  greetingName?: string;
  /** What it costs to send messages as files. */
  attachmentFee?: number | null;
  isSaving: boolean;
  onChooseGreeting: (current: MelodyChoice, onSubmit: (melody?: MelodyChoice) => void) => void;
  onSave: (change: Omit<VoiceMailSettingsChange, 'product_id'>) => void;
}

export function VoiceMailSettingsView(props: VoiceMailSettingsViewProps) {
  const { title, box, actions, attachmentFee, isSaving, onChooseGreeting, onSave } = props;
  const { availability, services_info } = box;
  const actionSheet = useRef<VeltoBottomSheetHandle>(null);
  const [isEdited, setIsEdited] = useState(false);
  const [minutes, setMinutes] = useState(box.message_duration ?? 1);
  const [hasCopies, setHasCopies] = useState(Boolean(box.duplicate_to_mail));
  const [hasTranscript, setHasTranscript] = useState(Boolean(box.attach_transcript));
  const [email, setEmail] = useState(box.email ?? '');
  const [isEmailWrong, setIsEmailWrong] = useState(false);
  const [action, setAction] = useState<EAdditionAction>(box.action ?? EAdditionAction.SEND_ONLY_EMAIL);
  const [greeting, setGreeting] = useState<MelodyChoice | undefined>({ id: box.greeting_id ?? null });
  const greetingName = greeting?.id === box.greeting_id ? props.greetingName : greeting?.name;
  const isPaidAction = actions.some((each) => each.action === action && each.isPaid);

  /** Each change of the form can be saved. */
  const editing =
    <T,>(change: (value: T) => void) =>
    (value: T) => {
      setIsEdited(true);
      change(value);
    };

  const switchCopies = editing((isOn: boolean) => {
    setHasCopies(isOn);
    if (!isOn) setHasTranscript(false);
  });
  const switchTranscript = editing((isOn: boolean) => {
    setHasTranscript(isOn);
    if (isOn) ToastService.getInstance().show(voiceMail.toastMessage);
  });
  const checkEmail = useHandler(() => {
    const isWrong = Boolean(emailCheck(email));
    setIsEmailWrong(isWrong);
    if (isWrong) setIsEdited(false);
  });

  const openActions = () => {
    setIsEdited(true);
    actionSheet.current?.setVisible(true);
  };

  const save = () => {
    // Copies without an address would reach nobody.
    if (hasCopies && (!email || emailCheck(email))) return setIsEmailWrong(true);
    onSave({
      message_duration: minutes,
      duplicate_to_mail: hasCopies,
      email,
      attach_transcript: hasCopies && hasTranscript,
      action,
      greeting_id: greeting?.id ?? undefined,
    });
  };

  return (
    <Page
      title={title}
      rightNavBarItem={{ title: texts.global.save, disabled: !isEdited || isSaving, onPress: save }}
      isBusy={isSaving}
    >
      {availability?.message_duration && (
        <DurationCard
          minutes={minutes}
          pricing={services_info?.VOICE_MAIL_EXTENDED?.pricing}
          onChange={editing(setMinutes)}
        />
      )}
      <SettingsGroup title={voiceMail.dispatch}>
        <SwitchRow
          text={voiceMail.duplicate}
          switcher={{ value: hasCopies, onValueChange: switchCopies }}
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
            onChangeText={editing((typed: string) => setEmail(typed.trim()))}
            onBlur={() => setTimeout(checkEmail, BLUR_DELAY_MS)}
            maxLength={MAX_EMAIL_LENGTH}
            keyboardType="email-address"
            autoComplete="off"
            isWrong={isEmailWrong}
            errorText={texts.global.wrongFormatEmail}
          />
        )}
      </SettingsGroup>
      <SettingsGroup title={voiceMail.startRecording}>
        <CardLink
          text={greeting?.id && greetingName ? greetingName : ivrSchemeCreate.noMelody}
          onPress={() =>
            onChooseGreeting(
              { id: greeting?.id ? String(greeting.id) : NO_GREETING, name: greetingName },
              editing(setGreeting),
            )
          }
        />
      </SettingsGroup>
      <SettingsGroup title={voiceMail.additionally}>
        <CardLink text={voiceMail.actions[action]} onPress={openActions} />
        <View style={styles.notes}>
          {isPaidAction && <PriceLine price={attachmentFee ? voiceMail.payment(attachmentFee) : undefined} />}
          <Note>{voiceMail.info2}</Note>
        </View>
      </SettingsGroup>
      <ActionSheet
        ref={actionSheet}
        actions={actions}
        onChoose={(chosen) => {
          setAction(chosen);
          actionSheet.current?.setVisible(false);
        }}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16 },
  longText: { marginRight: 16 },
  transcriptPrice: { marginTop: -6, marginBottom: 12 },
  notes: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
});
