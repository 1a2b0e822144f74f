/*
 * Turns logged calls into two paged lists, one of recordings and one of voice mail, and reads or
 * changes the voice mail settings of a product. Both lists run through one filter that is handed
 * functions: which calls belong, how long their sound lasts and how an entry looks. Lengths,
 * sizes, ids and transcripts are worked out from the call on each request, none is stored here.
 * The lists are wrapped by report, so they are built when the result is fetched, while the
 * settings answer at once.
 */
import { type Call, isMissed } from '../data/calls';
import { matches, phoneText } from '../data/texts';
import { dateTimeText } from '../dates';
import type { ProductState } from '../model';
import { daySections, isOfMembers, isRecorded, memberIdsOf, recordingId, sum } from './callRecords';
import { callsWithin, type ForPeriod } from './calls';
import { buy, type Context, type ForProduct, type Paging, productOf, type Resolvers } from './context';
import { refusalIn, refuse, success } from './outcome';
import { report } from './reports';

interface RecordsArgs extends ForPeriod, Paging {
  member_ids?: string[];
  duration_min?: number;
  duration_max?: number;
  search_string?: string;
  speech_text?: string;
  speech_is_spoken?: string;
  speech_channel?: string;
}

/** Kilobytes of a recording as the sound really takes them. */
const sizeOf = (seconds: number) => Math.ceil((seconds * 2000) / 1024);

const client = 'Клиент';
const employee = 'Сотрудник';

/**
 * Each phrase is a pair of speaker and text. The last talk is empty, so a long call can have a
 * recording without a transcript.
 */
const conversations = [
  [
    [employee, 'Добрый день, чем могу помочь?'],
    [client, 'Здравствуйте. Хочу уточнить срок доставки заказа.'],
    [employee, 'Минутку… Курьер приедет завтра до обеда.'],
    [client, 'Отлично, спасибо!'],
  ],
  [
    [employee, 'Слушаю вас.'],
    [client, 'Пришлите, пожалуйста, счет на оплату.'],
    [employee, 'Счет отправлю в течение часа.'],
  ],
  [],
] as const;

/**
 * Under 20 seconds of talk there are no phrases. Above that the remainder of course picks the
 * talk, so a call keeps the same one: course 4 gives 4 % 3 = 1, the talk about the invoice, and
 * course 50 gives 2, the empty one.
 */
const phrasesOf = ({ course, talkSeconds }: Call) =>
  talkSeconds < 20 ? [] : (conversations[course % conversations.length] ?? []);

/**
 * One and the same phrase must fit both the speaker and the text, in either case of letters.
 * CLIENT_MEMBER lets both speakers count, CLIENT the client alone, and any other value the
 * employee.
 */
const isSpoken = (call: Call, { speech_text = '', speech_channel = 'CLIENT_MEMBER' }: RecordsArgs) =>
  phrasesOf(call).some(
    ([name, phrase]) =>
      (speech_channel === 'CLIENT_MEMBER' || name === (speech_channel === 'CLIENT' ? client : employee)) &&
      phrase.toLowerCase().includes(speech_text.toLowerCase()),
  );

const party = (number: string, name: string, member?: { id: string; name: string }) => ({
  display_name: name || phoneText(number),
  number,
  member: member ?? null,
});

/**
 * A member who is no longer in the product still gives a party, with a fixed name, an empty number
 * and a null member, so old calls stay in the list.
 */
const insideParty = ({ members }: ProductState, wanted: string) => {
  const member = members.find(({ id }) => id === wanted);
  return party(member?.extension ?? '', member?.name ?? 'Удаленный сотрудник', member);
};

const recordingOf = (product: ProductState) => (call: Call) => {
  const inside = insideParty(product, call.memberId);
  // An internal call has a member at both ends, so the other side is looked up by id instead of
  // being taken from the number and name of the call.
  const outside =
    call.direction === 'INTERNAL' ? insideParty(product, call.otherMemberId) : party(call.number, call.name);
  return {
    blob_id: recordingId(call),
    record_id: recordingId(call),
    duration: call.talkSeconds,
    size: sizeOf(call.talkSeconds),
    info: '',
    created_at: dateTimeText(call.start),
    initiator: call.direction === 'INCOMING' ? outside : inside,
    receiver: call.direction === 'INCOMING' ? inside : outside,
    transcripts: {
      names: { client, operator: employee },
      phrases: phrasesOf(call).map(([name, phrase]) => ({ name, phrase })),
    },
  };
};

/**
 * soundSeconds builds this id again to tell a message from a recording, so the two must agree on
 * it. Call 17 has the message "172".
 */
const voiceMailId = ({ id }: Call) => `${id}2`;

const voiceMailSeconds = ({ course }: Call) => 5 + course;

/**
 * A missed call has a message unless its course divides by 4: course 50 leaves 2 and has one,
 * course 8 leaves 0 and has none.
 */
const hasVoiceMail = (call: Call) => isMissed(call) && call.course % 4 > 0;

const voiceMailOf = (call: Call) => ({
  record_id: voiceMailId(call),
  blob_id: voiceMailId(call),
  created_at: dateTimeText(call.start),
  from_number: call.name || phoneText(call.number),
  to_number: phoneText(call.lineNumber),
  duration: voiceMailSeconds(call),
  size: sizeOf(voiceMailSeconds(call)),
});

/** Seconds of sound under an id that a list gave out. */
export const soundSeconds = (call: Call, blobId: string) =>
  blobId === voiceMailId(call) ? voiceMailSeconds(call) : call.talkSeconds;

/** The lists send what people search for with a backslash before every special character. */
const withoutBackslashes = (text = '') => text.replace(/\\(.)/g, '$1');

/**
 * The same secondsOf serves the limits on length and the totals of a day, so a voice mail list
 * never mixes in talk time.
 */
const listRecords = (
  args: RecordsArgs,
  context: Context,
  isListed: (call: Call) => boolean,
  secondsOf: (call: Call) => number,
  describe: (call: Call) => object,
) => {
  const { offset = 0, limit = 100, member_ids = [], duration_min = 0, duration_max } = args;
  const product = productOf(context, args);
  // Everything is filtered before paging, because the totals need all matches and not just one
  // page. With NOT_SPOKEN a call passes when no phrase fits, which includes calls without any
  // phrases. Without speech_text that condition is skipped.
  const calls = callsWithin(args, context).calls.filter(
    (call) =>
      isListed(call) &&
      isOfMembers(member_ids, call) &&
      secondsOf(call) >= duration_min &&
      secondsOf(call) <= (duration_max ?? Number.POSITIVE_INFINITY) &&
      matches(
        withoutBackslashes(args.search_string),
        call.number,
        phoneText(call.number),
        call.name,
        ...memberIdsOf(call).map((id) => insideParty(product, id).display_name),
      ) &&
      (!args.speech_text || isSpoken(call, args) === (args.speech_is_spoken !== 'NOT_SPOKEN')),
  );
  // Counts and durations come from day and the entries from listed, which is why both the full
  // match and the page are handed over.
  return daySections(calls, calls.slice(offset, offset + limit), (day, listed) => ({
    list: listed.map(describe),
    total_count: day.length,
    total_duration: sum(day.map(secondsOf)),
  }));
};

/** A price for each length that can be chosen: the application takes a missing one for free. */
const voiceMailPricing = JSON.stringify(
  Object.fromEntries(
    Array.from({ length: 30 }, (_, index) => index + 1).map((minutes) => [
      minutes,
      minutes === 1 ? '0' : minutes <= 5 ? '50' : minutes <= 10 ? '90' : '150',
    ]),
  ),
);

const voiceMailSettings = ({ profile, voiceMail }: ProductState) => ({
  ...success,
  settings: {
    ...voiceMail,
    availability: {
      message_duration: profile.hasRichVoiceMail,
      attach_transcript: profile.hasRichVoiceMail,
      action: profile.hasRichVoiceMail
        ? [
            'SEND_ONLY_EMAIL',
            'SEND_MESSAGE_AS_ATTACHMENT',
            'SEND_MESSAGE_AS_ATTACHMENT_AND_REMOVE',
            'DO_NOT_SEND',
          ]
        : ['SEND_ONLY_EMAIL', 'DO_NOT_SEND'],
    },
    services_info: {
      VOICE_MAIL_EXTENDED: { pricing: voiceMailPricing },
      VOICE_MAIL_RCG: { price_per_call: profile.hasRichVoiceMail ? 2.5 : null },
    },
  },
});

export const recordQueries: Resolvers = {
  ...report('callRecordList', (args: RecordsArgs, context) =>
    listRecords(
      args,
      context,
      isRecorded,
      ({ talkSeconds }) => talkSeconds,
      recordingOf(productOf(context, args)),
    ),
  ),
  ...report('voiceMailList', (args: RecordsArgs, context) =>
    listRecords(args, context, hasVoiceMail, voiceMailSeconds, voiceMailOf),
  ),
  voiceMailSettings: (args: ForProduct, context: Context) => voiceMailSettings(productOf(context, args)),
};

/**
 * Whatever comes besides product_id is taken as a change to the settings.
 */
export const recordMutations: Resolvers = {
  voiceMailSettings: (
    { product_id, ...changes }: ForProduct & Partial<ProductState['voiceMail']>,
    context: Context,
  ) => {
    const product = productOf(context, { product_id });
    // The email is checked before anything is written, so a refusal leaves the settings as they
    // were.
    const asked = refusalIn(changes.email);
    if (asked) {
      return refuse(asked, 'Настройки не сохранены');
    }
    // Changes are merged into the stored object, so settings that were not sent keep their values.
    Object.assign(product.voiceMail, changes);
    // The prefix covers both actions that attach the sound, with and without removal.
    if (changes.action?.startsWith('SEND_MESSAGE_AS_ATTACHMENT')) {
      buy(context, { product_id }, 'FILE_BY_EMAIL');
    }
    return voiceMailSettings(product);
  },
};
