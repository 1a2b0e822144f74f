/*
 * Checks how call record options turn a filter into request arguments and a server page into
 * stored sections. Nothing is sent: the tests call dataMapper directly or read the arguments back
 * out of hashRequest.
 */
import dayjs from 'dayjs';
import type { Store } from 'redux';
import { beforeAll, expect, test } from 'vitest';
import { ConfigService } from '@/services/ConfigService';
import { ESpeechChannel, ESpeechIsSpoken } from '@/store/history/filter';
import { createInitialState } from '@/store/root/initialState';
import { argumentsOf } from '@/testing/argumentsOf';
import type { CallRecording, RecordSection } from './models';
import { callRecordListCycleOptions } from './recordLists';

beforeAll(() => {
  // One fixed state serves all the tests; the stub store can only be read, not dispatched to.
  const state = createInitialState();
  ConfigService.setStore({ getState: () => state } as Store);
});

/**
 * The extra fields are spread last, so they replace the defaults: the second record below loses
 * its initiator and gets another size.
 */
const record = (blob_id: string, more: object = {}) => ({
  blob_id,
  size: 2048,
  created_at: '2024-03-05 14:07:09',
  initiator: { display_name: 'Анна' },
  receiver: { display_name: 'Борис' },
  ...more,
});

const map = (stored: RecordSection<CallRecording>[], page: object[], isWidget = false) =>
  callRecordListCycleOptions({ productId: '1', isWidget }).dataMapper?.(stored, page) as typeof stored;

test('a record tells who, when and how large, as far as it knows', () => {
  const [section] = map(
    [],
    [
      {
        period: '2020-03-05',
        total_duration: 125,
        list: [record('1'), record('2', { initiator: null, size: 1024 })],
      },
    ],
  );
  // 125 seconds split into 2 minutes and 5 seconds. The page has no total_count, which becomes 0.
  expect(section).toMatchObject({
    formattedPeriod: '05 марта 2020',
    total_count: 0,
    formattedTotalCallDurationMin: 2,
    formattedTotalCallDurationSec: 5,
  });
  expect(section?.data[0]).toMatchObject({
    title: 'Анна',
    mediaTitle: 'Вызов 05.03.2024 14:07:09',
    time: '14:07',
    standardSubTitle: 'Входящий на Борис',
    remoteSubTitle: 'с Анна на Борис',
    sizeFormatted: '2 МБ',
    transcriptsAvailable: false,
    recordUrl: expect.stringMatching(/\/blob\/play-call-record\/product_id\/1\/record_id\/1$/),
  });
  // Without an initiator the title is empty and the subtitle keeps only its second half. A size of
  // 1024 still reads in KB, while 2048 above has moved to the next unit.
  expect(section?.data[1]).toMatchObject({ title: '', remoteSubTitle: 'на Борис', sizeFormatted: '1024 KB' });
});

test('pages join by the day; the dashboard keeps one page', () => {
  const page = (id: string) => [{ period: '2020-03-05', total_count: 9, list: [record(id)] }];
  const stored = map([], page('1'));
  expect(map(stored, page('2'))[0]?.data.map(({ blob_id }) => blob_id)).toEqual(['1', '2']);
  expect(map(stored, page('2'), true)[0]?.data.map(({ blob_id }) => blob_id)).toEqual(['2']);
});

test('a week reaches to the end of today: in Kaliningrad the last hour’s records carry a later time than the phone', () => {
  // toDate is 13:10, yet the request must run to 23:59:59 of that day.
  const dateRange = { fromDate: dayjs('2024-02-28 00:00:00'), toDate: dayjs('2024-03-05 13:10:00') };
  const { hashRequest } = callRecordListCycleOptions({ productId: '1', dateRange });
  expect(argumentsOf(hashRequest)).toMatchObject({
    start_date: '2024-02-28 00:00:00',
    end_date: '2024-03-05 23:59:59',
  });
});

test('speech is searched only with a phrase', () => {
  const tags = { speechIsSpoken: ESpeechIsSpoken.SPOKEN, speechChannel: ESpeechChannel.CLIENT };
  const asked = (speechText: string) =>
    argumentsOf(
      callRecordListCycleOptions({ productId: '1', durationMin: 0, tags: { ...tags, speechText } })
        .hashRequest,
    );
  expect(asked('возврат')).toMatchObject({ speech_text: 'возврат', speech_is_spoken: 'SPOKEN' });
  // durationMin is 0 in the filter, but no duration_min is expected: a zero minimum counts as not
  // given.
  expect(Object.keys(asked(''))).toEqual(['product_id', 'limit', 'offset', 'start_date', 'end_date']);
});
