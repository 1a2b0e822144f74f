/*
 * Holds the form for voice mail and decides when it may be saved or left. `opened` is the form as
 * it was loaded and never changes; `form` collects the edits that the cards send through `change`.
 * Saving checks the address against both and hands both to the parent, which can then tell what is
 * new. Leaving compares the two, so edits that were undone by hand don't count. The greeting is
 * chosen on another screen, which answers through `chooseGreeting`.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardLink, Page, SettingsGroup, useLeaving, type VeltoBottomSheetHandle } from '@/components';
import { useHandler } from '@/components/hooks';
import {
  EAdditionAction,
  type MelodyChoice,
  type PaidAction,
  type VoiceMailBox,
} from '@/server/operations/models';
import { isSame } from '@/store/requests/layOver';
import { toVoiceMailForm, type VoiceMailForm } from '@/store/voiceMail/voiceMailForm';
import texts from '@/texts/catalogue';
import { emailCheck } from '@/texts/format';
import { ActionSheet } from './ActionSheet';
import { DurationCard } from './DurationCard';
import { MailCopies } from './MailCopies';
import { Note, PriceLine } from './PriceLine';

const { voiceMail, ivrSchemeCreate } = texts.dashboard.settings;
/**
 * Handed to the greeting screen as the current choice when the form has no greeting.
 */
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
  /**
   * The callback gets no melody when none is wanted.
   */
  onChooseGreeting: (current: MelodyChoice, onSubmit: (melody?: MelodyChoice) => void) => void;
  onLeave: () => void;
  onSave: (opened: VoiceMailForm, edited: VoiceMailForm) => void;
}

export function VoiceMailSettingsView(props: VoiceMailSettingsViewProps) {
  const { title, box, actions, attachmentFee, isSaving, onChooseGreeting, onLeave, onSave } = props;
  const { availability, services_info } = box;
  const actionSheet = useRef<VeltoBottomSheetHandle>(null);
  // Enables Save, and is separate from the comparison of forms used on leaving: it also turns true
  // when the list of actions opens, and false when an address is found wrong.
  const [isEdited, setIsEdited] = useState(false);
  // The initializer runs once, so a later `box` can't shift the baseline under edits in progress.
  const [opened] = useState(() => toVoiceMailForm(box));
  const [form, setForm] = useState(opened);
  const [isEmailMarked, setIsEmailMarked] = useState(false);
  const [chosenGreeting, setChosenGreeting] = useState<MelodyChoice>();
  const { duplicate_to_mail: hasCopies, email = '' } = form;
  // These defaults serve the display alone. The form keeps its undefined values, so a default
  // isn't saved unless it is chosen.
  const { message_duration: minutes = 1, action = EAdditionAction.SEND_ONLY_EMAIL } = form;
  // Once a choice was made, the stored name must not come back: after choosing no greeting,
  // `chosenGreeting` has no name and this is undefined.
  const greetingName = chosenGreeting ? chosenGreeting.name : props.greetingName;
  const isPaidAction = actions.some((each) => each.action === action && each.isPaid);

  /** Each change of the form can be saved. */
  const change = (changes: Partial<VoiceMailForm>) => {
    setIsEdited(true);
    // Merging into the newest form keeps both edits when two come before the next render.
    setForm((newest) => ({ ...newest, ...changes }));
  };
  // No melody is recorded as a choice with a null id, which differs from undefined, the state
  // before any choice.
  const chooseGreeting = (melody?: MelodyChoice) => {
    setChosenGreeting(melody ?? { id: null });
    change({ greeting_id: melody?.id ?? undefined });
  };

  // An absent stored address counts as empty, so leaving the field blank isn't an edit.
  const isEmailTyped = email !== (opened.email ?? '');
  const checkEmail = useHandler(() => {
    const isWrong = isEmailTyped && Boolean(emailCheck(email));
    setIsEmailMarked(isWrong);
    // Save stays disabled until the next change of the form or the opening of the action list.
    if (isWrong) setIsEdited(false);
  });

  const openActions = () => {
    setIsEdited(true);
    actionSheet.current?.setVisible(true);
  };

  // With copies on, a wrong address stops the save. With copies off it can't be seen or corrected,
  // so the stored address is put back in its place and the other edits are saved.
  const save = () => {
    // Copies without an address would reach nobody. A stored one is right, whatever it looks like.
    const isMissing = !email && (isEmailTyped || !opened.duplicate_to_mail);
    if (hasCopies && (isMissing || (isEmailTyped && emailCheck(email)))) return setIsEmailMarked(true);
    // An address that nobody asks for may have been left half typed.
    onSave(opened, hasCopies || !emailCheck(email) ? form : { ...form, email: opened.email });
  };

  const leave = useLeaving({ hasChanged: !isSame(opened, form), isSaving, onLeave });

  return (
    <Page
      title={title}
      backButtonAction={leave}
      rightNavBarItem={{ title: texts.global.save, disabled: !isEdited || isSaving, onPress: save }}
      isBusy={isSaving}
    >
      {availability?.message_duration && (
        <DurationCard
          minutes={minutes}
          pricing={services_info?.VOICE_MAIL_EXTENDED?.pricing}
          onChange={(message_duration) => change({ message_duration })}
        />
      )}
      <MailCopies
        box={box}
        form={form}
        isEmailMarked={isEmailMarked}
        change={change}
        onLeaveEmail={() => setTimeout(checkEmail, BLUR_DELAY_MS)}
      />
      <SettingsGroup title={voiceMail.startRecording}>
        <CardLink
          text={form.greeting_id && greetingName ? greetingName : ivrSchemeCreate.noMelody}
          onPress={() =>
            onChooseGreeting(
              { id: String(form.greeting_id ?? NO_GREETING), name: greetingName },
              chooseGreeting,
            )
          }
        />
      </SettingsGroup>
      <SettingsGroup title={voiceMail.additionally}>
        <CardLink text={voiceMail.actions[action]} onPress={openActions} />
        <View style={styles.notes}>
          {isPaidAction && (
            <PriceLine price={attachmentFee ? voiceMail.messagePrice(attachmentFee) : undefined} />
          )}
          <Note>{voiceMail.info2}</Note>
        </View>
      </SettingsGroup>
      <ActionSheet
        ref={actionSheet}
        actions={actions}
        onChoose={(chosen) => {
          // The choice goes into the form, not to the server; it is sent with the rest on saving.
          change({ action: chosen });
          actionSheet.current?.setVisible(false);
        }}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  notes: { gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
});
