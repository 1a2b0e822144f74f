/*
 * Drives the GraphQL client with a real store, imitated answers and a fake clock. It covers the
 * polling of a report, the joining of its pages, the alert about a broken server and the shape of
 * a picked file. Each test fills answers before it asks; sentAt collects the time of each request,
 * from which the pauses are worked out.
 */
import { firstValueFrom } from 'rxjs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { showAlert } from '@/platform/dialogs/dialogs';
import { ConfigService } from '@/services/ConfigService';
import { configureStore } from '@/store/root/configureStore';
import { answerRequestsBy } from '../../../operator/inProcess';
import type { CycleOptions } from '../requestOptions';
import { toFileReference } from './multipart';
import RxGraphAPI from './RxGraphAPI';
import { toStoredReport } from './report';

vi.mock('@/platform/dialogs/dialogs', () => ({ showAlert: vi.fn() }));
/**
 * vi.mock is lifted above the imports, so the object its factory uses must be lifted too. Tests
 * change isIOS on this same object.
 */
const device = vi.hoisted(() => ({ isIOS: false }));
vi.mock('@/services/Device', () => ({ Device: device }));

let answers: { status?: number; data?: object | null }[];
let sentAt: number[];

beforeEach(() => {
  vi.useFakeTimers();
  sentAt = [];
  answerRequestsBy({
    handle: async () => {
      sentAt.push(Date.now());
      // Answers are used up in order, but the last one stays and serves any further request.
      const { status = 200, data } = answers.length > 1 ? (answers.shift() ?? {}) : answers[0];
      return { status, headers: {}, body: JSON.stringify({ data }) };
    },
  });
  const store = configureStore();
  // The store must be in place before init, which reads the server's address from ConfigService.
  ConfigService.setStore(store);
  RxGraphAPI.setStore(store);
  RxGraphAPI.init();
});
afterEach(() => {
  vi.useRealTimers();
});

const options: CycleOptions = {
  hashRequest: '{ callsRequest { hash } }',
  mapperRequest: ({ callsRequest }) => `{ callsResult(hash: "${callsRequest.hash}") { status data } }`,
  resultKey: 'callsResult',
  stateKey: 'calls',
};
const hash = { data: { callsRequest: { hash: 'h' } } };
const result = (fields: object) => ({ data: { callsResult: fields } });
const ask = () => {
  const asked = firstValueFrom(RxGraphAPI.queryCycle(options));
  // A rejection may come while the timers run, before the test looks at it. This handler keeps it
  // from being reported as unhandled; the returned promise still rejects.
  asked.catch(() => undefined);
  return asked;
};

describe('a report', () => {
  it('is asked for again until it is ready, and calmer the longer it takes', async () => {
    const polls = 25;
    answers = [
      hash,
      ...Array(polls).fill(result({ status: 'in_progress' })),
      result({ status: 'complete', data: [1] }),
    ];
    const asked = ask();
    const begun = Date.now();
    await vi.runAllTimersAsync();

    expect(await asked).toEqual({ calls: { callsResult: { status: 'complete', data: [1] } } });
    // One request for the hash, 25 unfinished answers and the complete one make 27.
    expect(sentAt).toHaveLength(polls + 2);
    // Once it is ready nobody waits any more.
    expect((sentAt.at(-1) ?? 0) - begun).toBe(4 * 500 + 7 * 1000 + 10 * 1500 + 3 * 2500);
    // The clock has run through all pending timers, so one left over would have moved it past the
    // last request.
    expect(Date.now()).toBe(sentAt.at(-1));
  });

  it('that the server could not begin says so', async () => {
    // Without a hash there is nothing to poll for. The failure is a plain text, not an Error,
    // hence toBe.
    answers = [{ data: { callsRequest: null } }];

    await expect(ask()).rejects.toBe('Произошла ошибка при получении данных сервера.');
  });

  it.each([
    [{ status: 'error', errorCode: 'db-error' }, 'Ошибка базы данных'],
    [{ status: 0, errorCode: 'db-error' }, 'Ошибка базы данных'],
    [{ status: 'error', errorCode: 'other' }, 'Произошла ошибка при получении данных сервера.'],
  ])('that ends with %j says why', async (ending, text) => {
    answers = [hash, result(ending)];
    const asked = ask();
    await vi.runAllTimersAsync();

    await expect(asked).rejects.toBe(text);
  });

  it.each([
    ['a further page joins the rows before it', { extraData: { offset: 20 } }, [3], [1, 2, 3], true],
    ['an empty page is the last', { extraData: { offset: 20 } }, [], [1, 2], false],
    ['a first page replaces them', { extraData: { offset: 0 } }, [3], [3], undefined],
    ['a report can merge its rows itself', { dataMapper: (old: number[]) => old.length }, [3], 2, true],
  ])('%s', (_, more, data, stored, isLastNotEmpty) => {
    // The stored rows 1 and 2 lie under the stateKey and then the resultKey of the options, where
    // the joining looks for them.
    const state = { graphAPI: { data: { calls: { callsResult: { data: [1, 2] } } } } } as never;
    const outcome = toStoredReport({ ...options, ...more }, { callsResult: { data } }, state);

    expect(outcome).toMatchObject({ callsResult: { data: stored } });
    expect((outcome as { isLastNotEmpty?: boolean }).isLastNotEmpty).toBe(isLastNotEmpty);
  });
});

it('tells of a broken server once, until it has worked again', async () => {
  answers = [{ status: 500 }, { status: 503 }, { data: { ok: true } }, { status: 500 }];
  const outcomes: unknown[] = [];
  let told = 0;
  // Closing the alert at once matters: while one counts as open, the second outage would not be
  // told.
  vi.mocked(showAlert).mockImplementation(({ onClose }) => {
    told++;
    onClose?.();
  });
  for (let requests = 0; requests < 4; requests++) {
    outcomes.push(await firstValueFrom(RxGraphAPI.query('{ ok }')).catch((error) => error));
  }

  expect(outcomes).toEqual([500, 503, { ok: true }, 500]);
  // The 500 is told, the 503 is not, the success arms the alert again, and the last 500 is told:
  // two in all.
  expect(told).toBe(2);
});

describe('a file', () => {
  // Both addresses are given to show that the copy wins over uri.
  const document = { name: 'a.pdf', fileCopyUri: 'content://a', type: 'application/pdf', uri: 'x' };
  const picture = { path: '/tmp/b.png', mime: 'image/png' };
  // It has no fileName, so the name is what follows "images/" in the address: c.jpg.
  const photo = { uri: 'file:///data/images/c.jpg', type: 'image/jpeg' };

  it.each([
    [false, document, { name: 'a.pdf', uri: 'content://a', type: 'application/pdf' }],
    [false, picture, { name: 'b.png', uri: '/tmp/b.png', type: 'image/png' }],
    [true, picture, { name: 'b.png', uri: 'file:///tmp/b.png', type: 'image/png' }],
    [false, photo, { name: 'c.jpg', uri: 'file:///data/images/c.jpg', type: 'image/jpeg' }],
    [true, photo, { name: 'c.jpg', uri: '/private/data/images/c.jpg', type: 'image/jpeg' }],
  ])('is named as the phone finds it (iOS: %s)', (isIOS, file, reference) => {
    device.isIOS = isIOS;

    expect(toFileReference(file)).toEqual(reference);
  });
});
