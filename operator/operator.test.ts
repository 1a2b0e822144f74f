/*
 * Drives the operator through `handle`, without a server or a network, and checks what a client
 * would see. Before each test a new operator is made with a fixed clock and a wait that only notes
 * its length, so results don't depend on the day and nothing is slow. `signIn` stores the token
 * that `post` sends along; `ask` and `report` build on `post`, so tests of protected data have to
 * sign in first.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { createOperator, type Operator } from './operator';

/**
 * Months count from 0, so this is 20 May 2026, 15:30 local time.
 */
const now = new Date(2026, 4, 20, 15, 30);
/**
 * The exchange that `report` asks about; it is read after signing in as `demo`.
 */
const office = '400100001';

interface Answer {
  status: number;
  // biome-ignore lint/suspicious/noExplicitAny: an answer has whatever shape the document asks for
  body: any;
}

let operator: Operator;
/**
 * The delays asked for, in milliseconds and in order.
 */
let waited: number[];
let token: string;

/**
 * Bytes go out as they are, for forms; anything else becomes JSON. Headers of the caller come last
 * and so replace the defaults. The answer is always parsed as JSON, which is why tests that fetch
 * files call `handle` themselves.
 */
const post = async (path: string, body: unknown, headers = {}): Promise<Answer> => {
  const answer = await operator.handle({
    method: 'POST',
    path,
    headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json', ...headers },
    body: body instanceof Uint8Array ? body : JSON.stringify(body),
  });
  return { status: answer.status, body: JSON.parse(String(answer.body)) };
};

const signIn = async (username = 'demo') => {
  const { body } = await post('/auth/vpbx', { username, password: 'demo' });
  // A refused or halfway sign-in brings no `auth_token`, so the former token is lost here as well.
  token = body.auth_token;
  return body;
};

/**
 * Hands on `data` alone; a test that expects a status or errors uses `post`.
 */
const ask = async (query: string) => (await post('/graphql/vvpbx', { query })).body.data;

/**
 * Reports take two steps: the request gives a hash, and the result is asked for with that hash.
 * The first question for the result must find it in progress, the second gets the data, so the
 * query is sent twice on purpose.
 */
const report = async (name: string, args: string, selection: string) => {
  const { hash } = (await ask(`{ ${name}Request(product_id: ${office}, ${args}) { hash } }`))[
    `${name}Request`
  ];
  const result = `{ ${name}Result(product_id: ${office}, hash: "${hash}") { status data ${selection} } }`;
  expect((await ask(result))[`${name}Result`]).toMatchObject({ status: 'in_progress', data: null });
  return (await ask(result))[`${name}Result`].data;
};

beforeEach(() => {
  waited = [];
  token = '';
  // A new operator each time, so faults, changes and sign-ins of one test can't reach the next.
  operator = createOperator({ now: () => now, wait: async (milliseconds) => void waited.push(milliseconds) });
});

describe('signing in', () => {
  it('takes a password, an SMS code or a second code', async () => {
    // The login, the account's number and the SIP address all lead to the same account.
    expect(await signIn('small')).toMatchObject({ result: 1000, account_id: 100003 });
    expect(await signIn('100003')).toMatchObject({ result: 1000, account_id: 100003 });
    expect(await signIn('small@sip.example.ru')).toMatchObject({ result: 1000, account_id: 100003 });

    const mobile = '+7 900 000-00-04';
    expect((await post('/auth/code/mobile/step1', { mobile })).body).toMatchObject({
      result: 1000,
      delay: 60,
    });
    // A wrong code doesn't use up the right one, which is taken on the next line.
    expect((await post('/auth/code/mobile/step2', { mobile, code: '9999' })).body).toEqual({ result: 1102 });
    expect((await post('/auth/code/mobile/step2', { mobile, code: '1234' })).body.account_id).toBe(100003);

    const halfway = await signIn('2fa');
    expect(halfway.result).toBe(1120);
    // The halfway answer carries a token of its own, which ties the second code to the password
    // already given.
    const second = { token: halfway.token, code: '12345' };
    expect((await post('/auth/vpbx-two-factor-code', second)).body).toMatchObject({
      result: 1000,
      account_id: 100001,
    });
  });

  it('refuses what the login asks for', async () => {
    // The login itself spells the answer: `r1102d30` gives result 1102 and delay 30. In the same
    // way, the phone ending in 11-08 gives 1108.
    expect(await signIn('r1102d30')).toEqual({ result: 1102, delay: 30 });
    expect((await post('/auth/code/mobile/step1', { mobile: '+7 900 000-11-08' })).body).toEqual({
      result: 1108,
    });
  });

  it('keeps a token until it expires, and a refreshed one until the log-off', async () => {
    const { auth_token, refresh_token } = await signIn();
    operator.expireTokens();
    expect((await post('/check', { auth_token })).status).toBe(401);
    expect((await post('/graphql/vvpbx', { query: '{ account { control } }' })).status).toBe(401);

    // The refresh token outlives the expiry, and the new access token works at once.
    token = (await post('/refresh', { auth_token, refresh_token })).body.auth_token;
    expect(await ask('{ account { control } }')).toEqual({ account: { control: '100001' } });

    await post('/logoff', { auth_token: token });
    // Logging off with the new token ends the refresh token too, although it was issued with the
    // first one.
    expect((await post('/refresh', { auth_token, refresh_token })).status).toBe(401);
  });

  it('lets a forgotten password be replaced', async () => {
    const account = { account: 'demo', email: 'demo@example.ru' };
    await post('/auth/code/account/step1', account);
    // The code from the second step gives a token, and with it the mutation may set a password
    // without the old one.
    token = (await post('/auth/code/account/step2', { ...account, code: '1234' })).body.auth_token;
    await ask('mutation { accountPasswordUpdate(password: "new-password-1") { status } }');

    // `signIn` always sends `demo` as the password, so this is the old one being refused.
    expect(await signIn()).toEqual({ result: 1102 });
    const { body } = await post('/auth/vpbx', { username: 'demo', password: 'new-password-1' });
    expect(body.result).toBe(1000);
  });
});

describe('the calls', () => {
  // Runs after the outer hook, which has made the operator by then.
  beforeEach(() => signIn());

  const days = 'start_date: "2026-05-19 00:00:00", end_date: "2026-05-20 23:59:59"';

  it('come in pages that cut a day and lose none', async () => {
    const page = (offset: number) =>
      report(
        'callsHistory',
        `limit: 100, offset: ${offset}, ${days}`,
        '{ period total_calls_count list { context_id } }',
      );
    // The 20th has 130 calls and the 19th has 100. Pages of 100 therefore hold 100 of the 20th,
    // then 30 and 70, then the last 30, then nothing.
    const pages = [await page(0), await page(100), await page(200), await page(300)];

    expect(pages.map((sections) => sections.map(({ period }: { period: string }) => period))).toEqual([
      ['2026-05-20'],
      ['2026-05-20', '2026-05-19'],
      ['2026-05-19'],
      [],
    ]);
    // The total is that of the whole day, although this page holds only 30 of its calls.
    expect(pages[1][0].total_calls_count).toBe(130);
    const ids = pages
      .flat()
      .flatMap(({ list }) => list.map((call: { context_id: string }) => call.context_id));
    // Equal sizes with and without duplicates show that no call appears on two pages.
    expect([ids.length, new Set(ids).size]).toEqual([230, 230]);
  });

  it('count the same in every report', async () => {
    const missed = 'INCOMING_FAILED_RECALL_SUCCESS INCOMING_FAILED_RECALL_FAILED INCOMING_FAILED_NO_RECALL';
    // The limit of 500 exceeds the 230 calls of both days, so one page has them all.
    const sections = await report(
      'callsHistory',
      `limit: 500, call_statuses: [${missed}], ${days}`,
      '{ total_calls_count }',
    );
    const total = sections.reduce(
      (sum: number, day: { total_calls_count: number }) => sum + day.total_calls_count,
      0,
    );

    // The charts take days as day.month.year. The text stops at `period_group` so that each use
    // can add its own unit.
    const chart = 'start_date: "19.05.2026", end_date: "20.05.2026", period_group';
    // Adds the named fields over all rows; a missing or null field counts as 0.
    const sum = (rows: Record<string, number>[], ...fields: string[]) =>
      rows.reduce((all, row) => all + fields.reduce((some, field) => some + (row[field] ?? 0), 0), 0);
    const byHour = await report('callMonitoring', `${chart}: HOUR`, '{ inb_fail_cnt }');
    const outcomes = await report(
      'missedCalls',
      `${chart}: DAY`,
      '{ success_callbacks_cnt failed_callbacks_cnt no_callbacks_cnt }',
    );
    const { info } = await report('missedCallsReasons', days, '{ info { total_count } }');

    // Without this, four reports that are all empty would agree as well.
    expect(total).toBeGreaterThan(0);
    // Two days of 24 hours: the hours after 15:30 on the last day have rows too.
    expect(byHour).toHaveLength(48);
    expect([
      sum(byHour, 'inb_fail_cnt'),
      sum(outcomes, 'success_callbacks_cnt', 'failed_callbacks_cnt', 'no_callbacks_cnt'),
      info.total_count,
    ]).toEqual([total, total, total]);
  });

  it('end at a given moment in the lists, with the whole last day in the analytics', async () => {
    // The end is the first moment of the 19th. The list stops there and shows only the 18th; the
    // analytics take the 19th as a whole and show two days.
    const untilMidnight = 'start_date: "2026-05-18 00:00:00", end_date: "2026-05-19 00:00:00"';
    const listed = await report('callsHistory', `limit: 500, ${untilMidnight}`, '{ period }');
    const { list } = await report('missedCallsReasons', untilMidnight, '{ list { period } }');

    expect([listed.length, list.length]).toEqual([1, 2]);
  });

  it('can be heard, whole and in part', async () => {
    const [{ list }] = await report('callRecordList', `limit: 100, ${days}`, '{ list { blob_id duration } }');
    const { blob_id, duration } = list[0];
    const hear = (headers: Record<string, string>) =>
      operator.handle({
        method: 'GET',
        path: `/blob/play-call-record/product_id/${office}/record_id/${blob_id}`,
        headers,
        body: '',
      });

    const whole = await hear({ 'x-auth-token': token });
    expect(whole.headers['content-type']).toBe('audio/mpeg');
    // The sound takes 2000 bytes a second, so the size gives back the duration.
    expect(Math.round(whole.body.length / 2000)).toBe(duration);
    // Both ends of a range count: 72 to 143 is 72 bytes.
    expect(await hear({ 'x-auth-token': token, range: 'bytes=72-143' })).toMatchObject({
      status: 206,
      headers: { 'content-range': `bytes 72-143/${whole.body.length}` },
    });
    expect((await hear({})).status).toBe(401);
  });
});

describe('changes', () => {
  it('are there at the next question, and gone after a reset', async () => {
    await signIn('small');
    const members = '{ members(product_id: 400300001) { name extension groups { id } } }';
    // The doubled backslashes leave `\"` in the query, so the name arrives with plain quotation
    // marks.
    const create = (extension: string) =>
      ask(`mutation { memberCreate(product_id: "400300001", params: {
        name: "Новый \\"А\\"", mobile: "", role_id: "1", extension: "${extension}", auto_generate_sip: true
      }) { status member { id } errorFields { errorCode errorField } } }`);

    // Extension 101 is in use already; 199 is free.
    expect((await create('101')).memberCreate).toMatchObject({
      member: null,
      errorFields: [{ errorCode: 3106, errorField: 'extension' }],
    });
    expect((await create('199')).memberCreate.status).toBe(1000);
    expect((await ask(members)).members.at(-1)).toEqual({
      name: 'Новый "А"',
      extension: '199',
      groups: null,
    });

    operator.reset();
    await signIn('small');
    // Three members is the initial state, so the created one is gone.
    expect((await ask(members)).members).toHaveLength(3);
  });

  it('of one new group leave the other alone', async () => {
    await signIn('small');
    const create = (name: string) =>
      `${name}: groupCreate(product_id: 400300001, params: { name: "${name}" }) { status }`;
    // The aliases let one request create two groups, and GraphQL runs the root fields of a
    // mutation one after another, so `new1` comes first.
    await ask(`mutation { ${create('new1')} ${create('new2')} }`);
    const groups = '{ groups(product_id: 400300001, search_text: "new") { id members { id } } }';
    const [, second] = (await ask(groups)).groups;
    await ask(
      `mutation { memberUpdateGroups(product_id: 400300001, member_id: 301101, group_ids: [${second.id}]) { status } }`,
    );

    const memberCounts = (await ask(groups)).groups.map(
      ({ members }: { members: unknown[] }) => members.length,
    );
    // If both new groups shared one array of members, this would be 1 and 1.
    expect(memberCounts).toEqual([0, 1]);
  });

  it('of money show in the balance, the payments and nowhere else', async () => {
    await signIn('small');
    await ask('mutation { autoPaymentFastpay(account_id: 100003, fastpay_amount: 250.5) { status } }');

    // 1000 at the start and 250.5 paid in.
    expect((await ask('{ account { balance } }')).account.balance).toBe(1250.5);
    // The latest payment stands first, dated by the test's clock.
    expect(operator.account('small').finance.payments[0]).toEqual({ payment_sum: 250.5, date: '2026-05-20' });
    expect(operator.account('other').balance).toBe(2500);
  });

  it('take files out of a form', async () => {
    await signIn();
    const form = new FormData();
    form.append(
      'query',
      'mutation Comment($request_id: ID!, $message: String!, $files: [Upload!]) { feedbackCreateComment(request_id: $request_id, message: $message, files: $files) { status } }',
    );
    form.append('variables', JSON.stringify({ request_id: '45', message: 'Смотрите\r\n--вложение' }));
    // Holds what could confuse a parser: a line break followed by two hyphens, a byte that isn't
    // valid UTF-8, and a line break at the very end that belongs to the file.
    const bytes = new Uint8Array([0, 13, 10, 45, 45, 255, 13, 10]);
    form.append('files[0]', new File([bytes], 'снимок "1".png', { type: 'image/png' }));
    // `Response` encodes the form and chooses the boundary, so header and body must come from the
    // same one.
    const request = new Response(form);
    const contentType = request.headers.get('content-type');
    const body = new Uint8Array(await request.arrayBuffer());

    const answer = await post('/graphql/vvpbx', body, { 'content-type': contentType });
    expect(answer.body).toEqual({ data: { feedbackCreateComment: { status: 1000 } } });
    const selection = 'request { comments { message attachments { filename type size download_url } } }';
    const { request: conversation } = (await ask(`{ feedbackRequest(id: "45") { ${selection} } }`))
      .feedbackRequest;
    const { message, attachments } = conversation.comments.at(-1);
    // The line break comes back as two characters, a backslash and an `n`.
    expect(message).toBe('Смотрите\\n--вложение');
    expect(attachments).toMatchObject([{ filename: 'снимок "1".png', type: 'image/png', size: 8 }]);

    // `handle` takes a path, so the host is cut off.
    const path = attachments[0].download_url.replace('http://localhost', '');
    const file = await operator.handle({ method: 'GET', path, headers: {}, body: '' });
    expect(new Uint8Array(file.body as Uint8Array)).toEqual(bytes);
  });
});

describe('faults', () => {
  const pay = 'mutation { autoPaymentFastpay(account_id: 100003, fastpay_amount: 100) { status } }';

  beforeEach(() => signIn('small'));

  // Without an answer a client can't tell whether its payment went through: a dropped connection
  // leaves 1000 in one case and 1100 in the other.
  it.each([
    { answer: 500, acts: false, balance: 1000 },
    { answer: 'dropped' as const, acts: false, balance: 1000 },
    { answer: 'dropped' as const, acts: true, balance: 1100 },
  ])('answer $answer, whether the server acted ($acts) or not', async ({ balance, ...fault }) => {
    // `times: 1` spends the fault on the first payment, so the repeated one goes through.
    operator.faults.set({ on: 'autoPaymentFastpay', ...fault, times: 1 });
    // A dropped connection rejects the promise; the word stands in for a status so that one
    // comparison serves all the cases.
    const outcome = await post('/graphql/vvpbx', { query: pay }).then(
      ({ status }) => status,
      () => 'dropped',
    );
    expect([outcome, operator.account('small').balance]).toEqual([fault.answer, balance]);

    await ask(pay);
    // After a payment that acted but whose answer was lost, the repetition pays again: 1000, 1100,
    // then 1200.
    expect(operator.account('small').balance).toBe(balance + 100);
  });

  it('refuse one operation of a batch and leave the others alone', async () => {
    operator.faults.set({ on: 'getBannerInfo', result: { status: 1116 }, delay: 700 });

    // The fault's result replaces the whole field, so `details`, which it doesn't have, is null,
    // while `payMaster` resolves as usual.
    expect(await ask('{ payMaster { merchant_id } getBannerInfo { status details } }')).toEqual({
      payMaster: { merchant_id: 'sample-merchant' },
      getBannerInfo: { status: 1116, details: null },
    });
    // The delay was asked for once and only noted, so the test doesn't take those 700
    // milliseconds.
    expect(waited).toEqual([700]);
  });

  it('are the application’s own when it asks for what is not there', async () => {
    // The schema has no such field, so validation refuses the document before anything is
    // resolved.
    const { status, body } = await post('/graphql/vvpbx', { query: '{ account { colour } }' });
    expect([status, body.errors[0].message]).toEqual([400, expect.stringContaining('"colour"')]);
  });
});
