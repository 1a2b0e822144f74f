import type { TImage } from '@/components/images';
import type {
  CallRecording,
  CallRecRule,
  MelodyChoice,
  Member,
  VoiceMailMessage,
} from '@/server/operations/models';
import type { dateUnit } from '@/texts/DateUtil';
import type { WizardTask } from './settings';

/** Recordings, voice mail, melodies and what is recorded. */
export interface RecordingsParams {
  CallRecordList: AudioListParams<CallRecording> | undefined;
  VoiceMailList: AudioListParams<VoiceMailMessage> | undefined;
  /** Asks for the address that gets voice messages or faxes. */
  VoiceMail: {
    title: string;
    inputIcon: TImage;
    defaultValue?: string | null;
    onSubmit: (email: string) => void;
  };
  AudioMessage: MelodyPickerParams;
  Melodies: MelodyPickerParams & { headerText: string };

  CallRecordSettingsSwipeDisabled: WizardTask;
  CallRecordEmployee: RecordRuleParams;
  CallRecordGroup: RecordRuleParams;
  CallRecordNumber: RecordRuleParams;
  /** Picks one employee for whoever asks. */
  CallRecordEmployeeList: {
    title?: string;
    selectedId?: string | null;
    setEmployee: (employee: Member) => void;
  };
  CallRecordExceptions: {
    selectedList?: Pick<Member, 'id'>[];
    setExceptions: (employees: Pick<Member, 'id'>[]) => void;
  };
}

interface AudioListParams<Item> {
  period?: dateUnit;
  /** Plays this one at once. */
  record?: Item;
  autoplay?: boolean;
}

interface MelodyPickerParams {
  selectedMelody?: MelodyChoice;
  /** Three texts have the second one in bold. */
  description?: string | readonly [string, string, string];
  /** A number to call, shown under the description. */
  sellPhone?: string;
  /** Offers the choice of no melody. */
  enableZeroValue?: boolean;
  hideDefault?: boolean;
  /** A choice counts only after the header's button; without that button, going back hands it over. */
  useHeaderSubmitButton?: boolean;
  onSubmit: (melody?: MelodyChoice) => void;
}

/** A new rule without `rule`. */
type RecordRuleParams = { rule: CallRecRule } | undefined;
