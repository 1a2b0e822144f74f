/*
 * Describes call recordings and voice messages from the paged list down to one item, along with
 * the voice mailbox settings and the speech-analytics options. Both kinds of recording extend one
 * audio base, so code written for the base takes either. Items sit in sections, and the page data
 * hold arrays of those sections. The settings and switch types extend the common operation result,
 * and their payload is optional beside it.
 */
import type { Dayjs } from 'dayjs';
import type { NamedItem, OperationResult, ReportPage } from './common';

export interface RecordParty {
  display_name?: string | null;
  number?: string | null;
  member?: NamedItem | null;
}

export interface Transcripts {
  names?: { client?: string | null; operator?: string | null } | null;
  phrases?: { name: string; phrase: string }[] | null;
}

/** What the list rows and the player need of any audio message. */
export interface AudioItem {
  record_id: string;
  blob_id: string;
  /** Seconds. */
  duration: number;
  /** Kilobytes. */
  size: number;
  /**
   * A Dayjs object, not a text: a raw answer has to be parsed before it fits this type, and a trip
   * through JSON turns it back into a string.
   */
  created_at: Dayjs;
  title: string;
  mediaTitle: string;
  time: string;
  standardSubTitle: string;
  remoteSubTitle: string;
  listSubTitle: string;
  recordUrl: string;
  sizeFormatted: string;
  playerDateFormatted: string;
  transcriptsAvailable: boolean;
}

export interface CallRecording extends AudioItem {
  info?: string | null;
  initiator?: RecordParty | null;
  receiver?: RecordParty | null;
  transcripts?: Transcripts | null;
}

export interface VoiceMailMessage extends AudioItem {
  from_number?: string | null;
  to_number?: string | null;
  /**
   * From here on the types are literals: the compiler accepts only an empty list, zeros and an
   * empty text. A message therefore carries no totals of its own; real ones belong to
   * RecordSection.
   */
  list: [];
  total_count: 0;
  total_duration: 0;
  period: '';
}

/** The records of one day under their caption. */
export interface RecordSection<T extends AudioItem = AudioItem> {
  period: string;
  /** Seconds. */
  total_duration: number;
  total_count: number;
  data: T[];
  formattedPeriod: string;
  /**
   * Minutes and seconds are plain numbers despite the prefix, so a leading zero, as in 2:05, has
   * to be added where they are shown.
   */
  formattedTotalCallDurationMin: number;
  formattedTotalCallDurationSec: number;
}

export interface CallRecordListData extends ReportPage {
  /**
   * Can't be null, unlike the cost and payment reports: whoever fills the state must supply a
   * list, an empty one if there are no records.
   */
  callRecordListResult: { data: RecordSection<CallRecording>[] };
  /** The filter of the request that brought the last page. */
  previousFilter?: unknown;
}

export interface VoiceMailListData extends ReportPage {
  voiceMailListResult: { data: RecordSection<VoiceMailMessage>[] };
}

/** What the exchange does when a voice message arrives. */
export enum EAdditionAction {
  SEND_ONLY_EMAIL = 'SEND_ONLY_EMAIL',
  SEND_MESSAGE_AS_ATTACHMENT = 'SEND_MESSAGE_AS_ATTACHMENT',
  SEND_MESSAGE_AS_ATTACHMENT_AND_REMOVE = 'SEND_MESSAGE_AS_ATTACHMENT_AND_REMOVE',
  DO_NOT_SEND = 'DO_NOT_SEND',
}

export interface PaidAction {
  action: EAdditionAction;
  isPaid: boolean;
  isLong: boolean;
}

export interface VoiceMailBox {
  /** Minutes. */
  message_duration?: number | null;
  email?: string | null;
  duplicate_to_mail?: boolean | null;
  attach_transcript?: boolean | null;
  action?: EAdditionAction | null;
  greeting_id?: string | null;
  /**
   * Repeats three names of the settings above with other types: message_duration is minutes there
   * and a flag here, action is one value there and a list here. Code that handles both levels must
   * not mix them up.
   */
  availability?: {
    message_duration?: boolean | null;
    attach_transcript?: boolean | null;
    action?: EAdditionAction[] | null;
  } | null;
  services_info?: {
    /** JSON text. */
    VOICE_MAIL_EXTENDED?: { pricing?: string | null } | null;
    VOICE_MAIL_RCG?: { price_per_call?: number | null } | null;
  } | null;
}

export interface VoiceMailSettings extends OperationResult {
  settings?: VoiceMailBox | null;
  paidActions?: PaidAction[];
}

/** The speech-analytics options of a product. */
export interface SpeechServices {
  SPEECH_ANLT_PAY1?: { status?: boolean | null; price_month?: number | null } | null;
  SPEECH_ANLT_PAY2?: {
    status?: boolean | null;
    price_minute?: number | null;
    limit_minutes?: number | null;
  } | null;
  SPEECH_ANLT_TEXTS?: { status?: boolean | null; price_month?: number | null } | null;
  SPEECH_ANLT_DEMO?: boolean | null;
  SPEECH_ANLT_EX?: boolean | null;
  SPEECH_ANLT_IN_OUT?: boolean | null;
  SPEECH_IVR_RCG?: boolean | null;
  CALL_REC?: boolean | null;
}

export interface SpeechServicesState extends OperationResult {
  speechAnltService?: SpeechServices | null;
}

export interface SpeechServicesSwitch extends OperationResult {
  /**
   * Uses option names of SpeechServices, but each one is a bare flag here instead of an object
   * with status and price, so this answer can't simply be spread over that state.
   */
  speechToTextServices?: {
    SPEECH_ANLT_PAY1?: boolean | null;
    SPEECH_ANLT_PAY2?: boolean | null;
    SPEECH_ANLT_TEXTS?: boolean | null;
  } | null;
}
