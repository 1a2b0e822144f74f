/** Paid options, and what every exchange has. */
export type ServiceCode =
  | 'HISTORY_DETAIL_1'
  | 'HISTORY_DETAIL_2'
  | 'HISTORY_DETAIL_3'
  | 'CALLS_REC'
  | 'CALLS_REC_RULES'
  | 'MULTI_CHANNEL_REC'
  | 'ALLOW_GROUPS'
  | 'PROFILE'
  | 'ROLES_EXTEND'
  | 'GROUP_AUTO_CALLBACK'
  | 'ALG_PERSON_OPERATOR'
  | 'ALG_PARALLEL_PRIOR'
  | 'ALG_MOST_IDLE'
  | 'ALG_PARALLEL'
  | 'DYNAMIC_IVR'
  | 'DYNAMIC_SEQ_NUM'
  | 'ALG_M_MAIN'
  | 'ALG_M_CARD'
  | 'ALG_M_SIP'
  | 'ALG_M_LINE'
  | 'ALG_M_ALL'
  | 'ALG_RANDOM'
  | 'ALG_SERIAL_PRIOR'
  | 'ALG_ANSW_CALLS'
  | 'ALG_TALK_TIME'
  | 'BW_LIST'
  | 'FILE_BY_EMAIL'
  | 'BA_LITE';

/** What distinguishes one sample telephone exchange from another; everything else grows from it. */
export interface ProductProfile {
  id: string;
  name: string;
  brand: string;
  status: string;
  blockReason?: string;
  /**
   * An age rather than a date, so a profile holds no fixed day of creation.
   */
  createdMonthsAgo: number;
  /**
   * This and the next sizes are plain counts; the records themselves are in the arrays of
   * `ProductState`.
   */
  members: number;
  groups: number;
  schemes: number;
  /**
   * Test for null itself: a truthiness check would treat a limit of 0 like no limit value at all.
   */
  schemeLimit: number | null;
  lines: number;
  melodies: number;
  /** Calls of the first day, the day before, and an ordinary working day. */
  calls: readonly [today: number, yesterday: number, usual: number];
  plan: string;
  /** The plan's number of groups; null: the plan knows no groups. */
  groupLimit: number | null;
  seats: { free: number; limit: number | null };
  /** Paid options that can be had but aren't connected. */
  offered: readonly ServiceCode[] | 'all';
  /** Paid options that this exchange can't have at all. */
  missing: readonly ServiceCode[];
  /**
   * Either fee may be null on its own, which differs from a fee of 0.
   */
  cloud: { free: number; used: number; fee1: number | null; fee5: number | null };
  tariff: 'free' | 'changed' | 'denied';
  /** Recording tariffs on offer and the one in use. */
  recording: {
    tariffs: readonly string[];
    /**
     * The types don't tie this to `tariffs`, so whoever writes a profile has to keep the two in
     * step.
     */
    active: string;
    /**
     * Limited to three words here, while `Recording.mode` is any string: the compiler won't catch
     * a wrong word there.
     */
    mode: 'manual' | 'all' | 'rule';
    hasRules: boolean;
  };
  list: 'black' | 'white';
  hasRichVoiceMail: boolean;
  callback: 'ENABLED' | 'AVAILABLE' | 'NOT_AVAILABLE';
}

export interface AccountProfile {
  id: number;
  status: string;
  blockReason?: string;
  balance: number;
  card?: 'visa' | 'mir' | 'unionPay' | 'other';
  supportRequests: number;
  /**
   * One account can have several exchanges, and the list itself is read-only.
   */
  products: readonly ProductProfile[];
}

/** Records as the server keeps them. A field named as on the wire leaves unchanged. */
export interface MemberNumber {
  id: string;
  number: string;
  protocol: string;
  is_active: boolean;
  wait_time: number | null;
  order: number;
  number_editable: boolean;
}

/**
 * Numbers and answering rules are nested in the member rather than referred to by id, so they go
 * wherever the member goes.
 */
export interface Member {
  id: string;
  name: string;
  extension: string;
  email: string;
  mobile: string;
  department: string;
  position: string;
  dial_algorithm: string;
  role_id: string;
  sip_access: boolean;
  /**
   * A number among string ids: a strict comparison needs a conversion, as `301101 === '301101'` is
   * false.
   */
  subst_ani_abonent_id: number | null;
  default_number_id: string | null;
  login: string;
  numbers: MemberNumber[];
  auto_secretary: { status: string; rules: AutoRule[] };
}

export interface AutoRule {
  id: string;
  active: boolean;
  wait_time: number;
  name: string;
  call_internal: boolean;
  call_incoming: boolean;
  voice_message_id: string | null;
  /**
   * `param` may be null here but not in `notifications`, where it is always a string.
   */
  execute: { action: string; param: string | null; wait_time: number | null };
  notifications: { action: string; param: string }[];
  /**
   * No schedule is null, which is a different value from a schedule whose `items` are empty.
   */
  schedule: AutoSchedule | null;
}

/**
 * Each end can be null independently of the other, so code that reads a period must handle four
 * combinations.
 */
export interface AutoSchedule {
  id: string;
  from: string | null;
  until: string | null;
  items: AutoScheduleItem[];
}

export interface AutoScheduleItem {
  id: string;
  day_type: string;
  valid_from_time: string;
  valid_until_time: string;
  /**
   * The date can be null although both times are always given.
   */
  valid_date: string | null;
}

/**
 * Priority and the active mark belong to the membership, not to the person, so one member can have
 * different values in two groups. Name and extension aren't repeated here.
 */
export interface GroupMember {
  id: string;
  priority: number;
  active: boolean;
}

export interface Group {
  id: string;
  name: string;
  desc: string;
  extension: string;
  dial_alg_group: string;
  dial_alg_users: string;
  auto_redirect: string;
  auto_dial: boolean;
  auto_dial_abonent_id: string | null;
  /**
   * A string, unlike `auto_dial`: compare it with a value, since any text that isn't empty is
   * truthy.
   */
  use_dynamic_ivr: string;
  use_dynamic_seq_num: string;
  melody_id: string | null;
  /**
   * Each group needs an array of its own; with a shared one, adding a member to one group would
   * add it to the other.
   */
  members: GroupMember[];
}

export interface Line {
  number: string;
  abonent_id: string;
  profile_id: string;
  region_id: string;
  region_name: string;
  number_desc: string;
  number_title: string;
  number_type: string;
  active_fwd_schema_id: string | null;
}

export interface Service {
  code: string;
  name: string;
  /** 900 when connected, null when only offered. */
  status: number | null;
  quantity: number;
  quantity_free: number;
  is_primary: boolean;
  not_switch_off: boolean;
  limit_quantity: number | null;
  service_fee: number;
}

export interface ListNumber {
  number_id: string;
  number_type: string;
  number: string;
  comment: string;
}

export interface IvrRule {
  day: string;
  exact_day: string | null;
  from: string;
  to: string;
}

/**
 * A tree: nodes hold further nodes to any depth, so code that visits all of them has to recurse.
 */
export interface IvrNode {
  type: string;
  action: string | null;
  schedule: { from: string | null; to: string | null; rules: IvrRule[] } | null;
  /**
   * The values are `unknown`, so each must be narrowed before use.
   */
  attributes: Record<string, unknown> | null;
  /** Only the web cabinet sets one. */
  condition?: Record<string, unknown> | null;
  /**
   * Can be null as well as empty, and a walk through the tree must accept both.
   */
  items: IvrNode[] | null;
}

export interface Scheme {
  id: string;
  name: string;
  desc: string;
  /**
   * A list, so a scheme can have several nodes at its top level.
   */
  ivr: IvrNode[];
}

export interface Melody {
  id: string;
  name: string;
  is_system: boolean;
}

export interface VoiceMailSettings {
  message_duration: number;
  email: string;
  duplicate_to_mail: boolean;
  attach_transcript: boolean;
  action: string;
  greeting_id: string | null;
}

export interface SpeechServices {
  SPEECH_ANLT_PAY1: boolean;
  SPEECH_ANLT_PAY2: boolean;
  SPEECH_ANLT_TEXTS: boolean;
  limit_minutes: number;
}

export interface RecordingRule {
  id: number;
  active: boolean;
  /**
   * Numeric, while `Group.id` is a string; convert one before comparing. The same goes for
   * `member_id` and `Member.id`.
   */
  group_id: number | null;
  group_recording_type: string | null;
  member_id: number | null;
  member_number_id: number | null;
  number: string | null;
  number_type: string | null;
  email: string;
  desc: string;
  incoming: boolean;
  outgoing: boolean;
  internal: boolean;
}

export interface Recording {
  tariff: string;
  mode: string;
  /**
   * The excluded members are objects with a numeric id, not bare ids.
   */
  all: { incoming: boolean; outgoing: boolean; internal: boolean; exclude_members: { id: number }[] };
  settings: {
    rec_quality: string;
    rec_dest: string;
    rec_mail: string;
    call_rec_file_format: string;
    call_rec_member_format: string;
    rec_on_demand: boolean;
    delete_noize: boolean;
    rec_multichannel: boolean;
  };
  /**
   * Kept beside `all` whatever `mode` says, so the presence of rules doesn't tell which mode is in
   * use.
   */
  rules: RecordingRule[];
}

/** One telephone exchange with everything that people can change in it. */
export interface ProductState {
  /**
   * What people change is in the fields below, so the present number of members is
   * `members.length`, not `profile.members`.
   */
  profile: ProductProfile;
  id: string;
  /** Source of the ids of whatever is created. */
  nextId: number;
  members: Member[];
  groups: Group[];
  lines: Line[];
  services: Service[];
  schemes: Scheme[];
  melodies: Melody[];
  black: { active: string; allow_unknown_number: boolean; list_numbers: ListNumber[] };
  recording: Recording;
  voiceMail: VoiceMailSettings;
  speech: SpeechServices;
  cloud: { available_space: number; occupied_space: number };
  tariff: { id: string; hasChanged: boolean };
  planId: string;
}
