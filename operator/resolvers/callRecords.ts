/*
 * Shapes a call into the record that call lists show, with the legs it took through the company.
 * callRecord fills in the summary and leaves the legs to a function, which runs legsOf on demand.
 * legsOf picks the shape by course, outcome and group, legOf supplies the fields that legs have in
 * common, and groupLeg nests the legs of the members inside that of their group. Names are looked
 * up in the product at that moment; an id that it no longer holds gets a fixed text instead of
 * failing.
 */
import { type Call, isMissed, losses, lossOf } from '../data/calls';
import { phoneText } from '../data/texts';
import { dateTimeText, dayText } from '../dates';
import type { ProductState } from '../model';

interface Leg {
  call_type: string;
  call_icon_type: string;
  call_status_desc: string;
  call_abonent_info: string;
  call_start_time: string;
  call_duration: number;
  dial_duration: number;
  talk_duration: number;
  call_record_blob_id: string | null;
  conference_id?: string;
  call_end_reason: { code: number; description: string };
  /**
   * Set on the leg of a group: the members that were rung, in order.
   */
  members?: Leg[];
  BlindTransfer?: boolean;
  ConsultTransfer?: boolean;
}

const talkedEnd = { code: 16, description: 'Разговор завершен' };
const busyEnd = { code: 17, description: 'Абонент занят' };
const silentEnd = { code: 19, description: 'Абонент не ответил' };

/**
 * Spread first into each leg, so that a flag nobody turns on is still present as false.
 */
const flags = {
  DirectionInbound: false,
  DirectionOutbound: false,
  ModeConversation: false,
  ModeListen: false,
  ModePrompt: false,
  ModeConference: false,
  ModeGroup: false,
  RecordInbound: false,
  RecordOutbound: false,
  BlindTransfer: false,
  ConsultTransfer: false,
  ClirAtBaseCall: false,
  ClirAtOutCall: false,
  OutboundDialing: false,
  Intercepted: false,
  IvrNotUsed: false,
};

/** Internal calls are recorded only now and then. */
export const isRecorded = ({ talkSeconds, direction, course }: Call) =>
  talkSeconds > 0 && (direction !== 'INTERNAL' || course < 30);

/**
 * Joins text rather than adding: call 12 has recording 121.
 */
export const recordingId = ({ id }: Call) => `${id}1`;

/**
 * An unanswered call with the same course isn't a conference and goes through the ordinary cases.
 */
const isConference = ({ course, answered }: Call) => answered && course < 4;

const iconOf = (call: Call) => {
  // These two courses override the usual icons, whether or not the call was answered.
  if (call.course === 21 || call.course === 25) {
    return call.course === 21 ? 'unknown' : null;
  }
  if (isConference(call)) {
    return 'conf';
  }
  // Anything but an incoming call points up, an internal one included.
  return `${call.answered ? 'green' : 'red'}_${call.direction === 'INCOMING' ? 'down' : 'up'}`;
};

const extensionOf = ({ members }: ProductState, wanted: string) =>
  members.find(({ id }) => id === wanted)?.extension ?? '';

export const memberText = ({ members }: ProductState, wanted: string) => {
  const member = members.find(({ id }) => id === wanted);
  // The trim drops the trailing space of a member who has no extension.
  return member ? `${member.name} ${member.extension}`.trim() : 'Удаленный сотрудник';
};

/** Everybody in the company who spoke or should have: the other side too when colleagues call. */
export const memberIdsOf = ({ direction, memberId, otherMemberId }: Call) =>
  direction === 'INTERNAL' ? [memberId, otherMemberId] : [memberId];

/**
 * An empty choice lets every call through. For an internal call either colleague is enough.
 */
export const isOfMembers = (wanted: readonly string[], call: Call) =>
  wanted.length === 0 || memberIdsOf(call).some((id) => wanted.includes(id));

const groupText = ({ groups }: ProductState, wanted: string | null) => {
  const group = groups.find(({ id }) => id === wanted);
  return group ? `${group.name} ${group.extension}` : 'Удаленная группа';
};

/**
 * Builds a leg from the call, then lays the caller's own fields over it, so those win.
 */
const legOf = (call: Call, info: string, more: Partial<Leg> = {}): Leg & Partial<typeof flags> => {
  // An overriding talk time has to be known first, because the icon, status, total, recording and
  // end reason follow from it. With 0 talked and 12 seconds of dialling, the leg is red, lasts 12
  // seconds and has no recording.
  const talk = more.talk_duration ?? call.talkSeconds;
  return {
    ...flags,
    DirectionInbound: call.direction === 'INCOMING',
    DirectionOutbound: call.direction === 'OUTGOING',
    ModeConversation: talk > 0,
    call_type: 'member',
    call_icon_type: `${talk > 0 ? 'green' : 'red'}_${call.direction === 'OUTGOING' ? 'up' : 'down'}`,
    call_status_desc: talk > 0 ? 'Принял вызов' : 'Не ответил',
    call_abonent_info: info,
    call_start_time: dateTimeText(call.start),
    call_duration: call.dialSeconds + talk,
    dial_duration: call.dialSeconds,
    talk_duration: talk,
    call_record_blob_id: talk > 0 && isRecorded(call) ? recordingId(call) : null,
    call_end_reason: talk > 0 ? talkedEnd : silentEnd,
    ...more,
  };
};

const groupLeg = (product: ProductState, call: Call): Leg => {
  const last = legOf(call, memberText(product, call.memberId));
  // The colleague tried first was busy: no talk time, whatever the call itself had.
  const first = legOf(call, memberText(product, call.otherMemberId), {
    talk_duration: 0,
    call_end_reason: busyEnd,
  });
  // The group's leg wraps those of its members. When both ids are the same there was one member,
  // who is listed once.
  return legOf(call, groupText(product, call.groupId), {
    call_type: 'group',
    call_icon_type: call.answered ? 'green_group' : 'red_group',
    call_status_desc: 'Вызов на группу',
    members: call.otherMemberId === call.memberId ? [last] : [first, last],
  });
};

/** The ways that a call takes through the company. */
const legsOf = (product: ProductState, call: Call): Leg[] => {
  // The order of the cases matters: each test on course relies on the earlier ones having
  // returned.
  const { course, answered } = call;
  const inside = memberText(product, call.memberId);
  const other = memberText(product, call.otherMemberId);
  if (course === 20) {
    return [];
  }
  // Both members share one conference_id, by which their legs belong together; the third leg is a
  // short talk of 5 seconds without it.
  if (isConference(call)) {
    const conference = { conference_id: `${call.id}5`, call_icon_type: 'conf' };
    return [
      legOf(call, inside, conference),
      legOf(call, other, conference),
      legOf(call, inside, { talk_duration: 5 }),
    ];
  }
  // Conferences have already returned, so this takes the answered calls with a course from 4 up to
  // 7.
  if (answered && course < 8) {
    return [legOf(call, inside), legOf(call, other, { BlindTransfer: true })];
  }
  // Courses 8 to 11. The second leg is copied with its flag on, and may be a whole group with its
  // members.
  if (answered && course < 12) {
    const target = call.groupId ? groupLeg(product, call) : legOf(call, other);
    return [legOf(call, inside), { ...target, ConsultTransfer: true }];
  }
  if (isMissed(call)) {
    const code = lossOf(call);
    const { stage, description } = losses[code];
    // A call lost in the voice menu reached no employee, so its leg names the line that was
    // called.
    if (stage === 'ivr') {
      const reason = { call_status_desc: 'Голосовое меню', call_end_reason: { code, description } };
      return [legOf(call, phoneText(call.lineNumber), { ...reason, call_type: 'ivr' })];
    }
    // The loss replaces the end reason of the outer leg only; members nested in a group leg keep
    // their own.
    return [
      {
        ...(call.groupId ? groupLeg(product, call) : legOf(call, inside)),
        call_end_reason: { code, description },
      },
    ];
  }
  // What remains are answered calls without a transfer and unanswered ones that don't count as
  // missed. In an internal call memberId is the caller, so the leg belongs to the other colleague.
  return [
    call.groupId ? groupLeg(product, call) : legOf(call, call.direction === 'INTERNAL' ? other : inside),
  ];
};

/**
 * Takes the product first, so that the result can be handed straight to map.
 */
export const callRecord = (product: ProductState) => (call: Call) => {
  const inside = memberText(product, call.memberId);
  const target = call.groupId ? groupText(product, call.groupId) : inside;
  const isInternal = call.direction === 'INTERNAL';
  // May be empty for a caller without a name; the description then falls back to the formatted
  // number, while caller_name stays empty.
  const outside = isInternal ? memberText(product, call.otherMemberId) : call.name;
  return {
    context_id: call.id,
    icon_type: iconOf(call),
    context_type: call.direction,
    context_status: call.answered ? '1' : '0',
    external_number: isInternal ? extensionOf(product, call.otherMemberId) : call.number,
    external_number_desc: outside || phoneText(call.number),
    internal_number_desc: isMissed(call) ? `Пропущенный ${target}` : target,
    context_start_time: dateTimeText(call.start),
    call_duration: call.dialSeconds + call.talkSeconds,
    dial_duration: call.dialSeconds,
    talk_duration: call.talkSeconds,
    context_cost: call.cost,
    recall_context_id: call.recall?.id ?? '',
    context_init_type: call.initType,
    caller_name: call.direction === 'INCOMING' ? outside : inside,
    call_end_reason: isMissed(call)
      ? { code: lossOf(call), description: losses[lossOf(call)].description }
      : call.answered
        ? talkedEnd
        : silentEnd,
    // A function, so that legs aren't built for a list that doesn't ask for them.
    context_calls: () => legsOf(product, call),
  };
};

interface Dated {
  readonly start: Date;
}

/** One section for every day of a page; a day that a page border cuts appears on both pages. */
export const daySections = <Item extends Dated, Section extends object>(
  all: readonly Item[],
  page: readonly Item[],
  describe: (wholeDay: readonly Item[], listed: readonly Item[]) => Section,
) =>
  [...new Set(page.map(({ start }) => dayText(start)))].map((period) => {
    const isOfDay = ({ start }: Item) => dayText(start) === period;
    // The describer gets the full day for totals and the page's share for the list: with 30 calls
    // on a day and 10 of them on the page, it sees 30 and 10.
    return { period, ...describe(all.filter(isOfDay), page.filter(isOfDay)) };
  });

export const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
