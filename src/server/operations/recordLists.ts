/*
 * Builds the two-step requests for call records and voice mail and maps their pages into stored
 * sections. The filter becomes the arguments of a first request; its answer holds a hash, with
 * which the second query fetches the page. Each page then passes through a record mapper and
 * joinRecords. Both lists share the argument and query builders and differ in fields, store keys
 * and mappers, and a widget variant of each has its own key and loader.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { CallRecordListActions, VoiceMailAction } from '@/store/actionTypeIndex';
import type { RecordListFilter } from '@/store/history/filter';
import texts from '@/texts/catalogue';
import { callRecordListLoader, ILoaderName, Loader, voiceMailListLoader } from '../loaders';
import type { CycleOptions } from '../requestOptions';
import { describeAudio, joinRecords, type ServerAudio, type ServerAudioSection } from './audioItem';
import { cycle, field, ifGiven, listOf, num, query, str, word } from './document';
import type { CallRecording, RecordParty, RecordSection, Transcripts, VoiceMailMessage } from './models';

type ListRequest = Omit<RecordListFilter, 'screen'>;

const WIDGET_LIMIT = 5;

/**
 * Without a date range the request covers today: on 5 March from '2024-03-05 00:00:00' to
 * '2024-03-06 00:00:00'. Limits, offset and dates are always set, and a missing offset means 0. A
 * widget asks for WIDGET_LIMIT records whatever limit the filter has.
 */
const toArguments = (filter: ListRequest) => {
  const { productId, isWidget, limit, offset, memberIds, dateRange, durationMin, durationMax, searchString } =
    filter;
  const today = dayjs().startOf('day');
  const toTime = (date: Dayjs) => str(date.format(texts.dateFormat.historyFilter.dateRange));
  return {
    product_id: num(productId),
    limit: num(isWidget ? WIDGET_LIMIT : limit),
    offset: num(offset ?? 0),
    member_ids: memberIds?.length ? listOf(num, memberIds) : undefined,
    start_date: toTime(dateRange?.fromDate ?? today),
    // The servers' clock may be ahead of the phone's: what came just now would be missing until then.
    end_date: toTime(dateRange?.toDate?.endOf('day') ?? today.add(1, 'day')),
    duration_min: ifGiven(num, durationMin),
    duration_max: ifGiven(num, durationMax),
    search_string: ifGiven(str, searchString),
  };
};

/**
 * All three tags are needed. If one is missing, the empty object adds no speech arguments when
 * spread into the request.
 */
const toSpeechArguments = ({ tags }: ListRequest) =>
  tags?.speechText && tags.speechIsSpoken && tags.speechChannel
    ? {
        speech_text: str(tags.speechText),
        speech_is_spoken: word(tags.speechIsSpoken),
        speech_channel: word(tags.speechChannel),
      }
    : {};

interface ResultRequest {
  productId?: string;
  hash: string;
}

/**
 * The record parameter is the selection inside list, the only part of the answer's shape that
 * differs between the two lists.
 */
const listResultQuery = (name: string, { productId, hash }: ResultRequest, record: string) =>
  query(
    field(
      name,
      { product_id: num(productId), hash },
      `status errorCode hash data { period total_count total_duration list { ${record} } }`,
    ),
  );

interface ServerCallRecord extends ServerAudio {
  info?: string | null;
  initiator?: RecordParty | null;
  receiver?: RecordParty | null;
  transcripts?: Transcripts | null;
}

const { callRecords, ivrSchemeCreate } = texts.dashboard.settings;

/** "с … на …", of which a record may know only one side. */
const getMediaTrackSubTitle = (from: string, to: string) =>
  [from && `${ivrSchemeCreate.from.toLowerCase()} ${from}`, to && `${callRecords.at.toLowerCase()} ${to}`]
    .filter(Boolean)
    .join(' ');

/**
 * Later spreads win, so the texts set here replace fields of the same name from the server or
 * describeAudio. A missing party becomes an empty name, and the subtitle then stays empty too
 * instead of showing a lone preposition.
 */
const toCallRecording = (record: ServerCallRecord, productId: string): CallRecording => {
  const from = record.initiator?.display_name ?? '';
  const to = record.receiver?.display_name ?? '';
  return {
    ...record,
    ...describeAudio(record, productId),
    title: from,
    standardSubTitle: to && `${callRecords.incomingAt} ${to}`,
    remoteSubTitle: getMediaTrackSubTitle(from, to),
    listSubTitle: to,
    transcriptsAvailable: Boolean(record.transcripts?.phrases?.length),
  };
};

/**
 * The mapper reads display_name and the transcript phrases from this selection; dropping them here
 * would silently empty titles and turn transcriptsAvailable false.
 */
export const callRecordListCycleQuery = (request: ResultRequest) =>
  listResultQuery(
    'callRecordListResult',
    request,
    `blob_id duration info size record_id created_at
    initiator { display_name number member { id name } }
    receiver { display_name number member { id name } }
    transcripts { names { client operator } phrases { name phrase } }`,
  );

export const callRecordListCycleOptions = (filter: ListRequest): CycleOptions => {
  const { productId, isWidget } = filter;
  return {
    hashRequest: cycle('callRecordListRequest', { ...toArguments(filter), ...toSpeechArguments(filter) }),
    // Runs once the first request has answered, as it needs the hash from it.
    mapperRequest: ({ callRecordListRequest }) =>
      callRecordListCycleQuery({ productId, hash: callRecordListRequest.hash }),
    resultKey: 'callRecordListResult',
    stateKey: isWidget ? 'widgetsWATSCallRecords' : 'callRecordListData',
    loader: isWidget ? new Loader(ILoaderName.CallRecordWidget) : callRecordListLoader,
    // A list that empties itself stops its own request, not the dashboard's.
    takeUntil: isWidget ? undefined : CallRecordListActions.ClearCallRecordList,
    extraData: { previousFilter: filter },
    // A list adds the page to the sections already stored, while a widget starts from nothing, so
    // each load replaces the last. A null page counts as empty.
    dataMapper: (
      stored: RecordSection<CallRecording>[] | undefined,
      page: ServerAudioSection<ServerCallRecord>[] | null,
    ) =>
      joinRecords(isWidget ? [] : (stored ?? []), page ?? [], (record) =>
        toCallRecording(record, String(productId)),
      ),
  };
};

interface ServerVoiceMail extends ServerAudio {
  from_number?: string | null;
  to_number?: string | null;
}

/**
 * The list fields at the end are fixed empty values that complete the VoiceMailMessage shape;
 * standing after the spread, they override whatever the server sent under those names.
 */
const toVoiceMailMessage = (message: ServerVoiceMail, productId: string): VoiceMailMessage => {
  const receiver = message.to_number ?? '';
  return {
    ...message,
    ...describeAudio(message, productId),
    title: message.from_number ?? '',
    standardSubTitle: receiver,
    remoteSubTitle: receiver,
    listSubTitle: receiver,
    transcriptsAvailable: false,
    list: [],
    total_count: 0,
    total_duration: 0,
    period: '',
  };
};

export const voiceMailListCycleQuery = (request: ResultRequest) =>
  listResultQuery(
    'voiceMailListResult',
    request,
    'record_id created_at from_number to_number duration size blob_id',
  );

/**
 * Takes the same filter type as call records, but speech tags in it are ignored: only the common
 * arguments are sent.
 */
export const voiceMailListCycleOptions = (filter: ListRequest): CycleOptions => {
  const { productId, isWidget } = filter;
  return {
    hashRequest: cycle('voiceMailListRequest', toArguments(filter)),
    mapperRequest: ({ voiceMailListRequest }) =>
      voiceMailListCycleQuery({ productId, hash: voiceMailListRequest.hash }),
    resultKey: 'voiceMailListResult',
    stateKey: isWidget ? 'widgetsWATSVoiceMail' : 'voiceMailListData',
    loader: isWidget ? new Loader(ILoaderName.VoiceMailWidget) : voiceMailListLoader,
    takeUntil: isWidget ? undefined : VoiceMailAction.ClearVoiceMail,
    // Joins or replaces by the same rule as call records, so clearing the stored section is what
    // starts a full list afresh.
    dataMapper: (
      stored: RecordSection<VoiceMailMessage>[] | undefined,
      page: ServerAudioSection<ServerVoiceMail>[] | null,
    ) =>
      joinRecords(isWidget ? [] : (stored ?? []), page ?? [], (message) =>
        toVoiceMailMessage(message, String(productId)),
      ),
  };
};
