/*
 * Runs answers and refused requests through the pipeline and looks at what reaches the store. The
 * first group feeds ready answers straight to the result handler and compares the list of actions
 * that comes out. The other tests start a whole test store with a simulated operator, whose handle
 * method they spy on to hold an answer back, count requests or note their paths. Timing is the
 * point of most of these: an answer is released, or a token renewed, only once a later step has
 * happened.
 */
import { toArray } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import {
  authAC,
  employeesAC,
  graphAPIAC,
  IVRAC,
  paymentsAC,
  selfPurchaseAC,
  supportAC,
} from '@/store/actionCreatorIndex';
import {
  getGroupsList,
  getIsCutOff,
  getLoadersRequestError,
  getLoadersRequestState,
} from '@/store/selectorIndex';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { ILoaderName, Loader } from '../loaders';
import { groupsQueryOptions } from '../operations/queryBuilderIndex';
import type { QueryOptions } from '../requestOptions';
import { GraphRequestOptionsHelper } from './GraphRequestOptionsHelper';
import { MainHandleGraphResult } from './MainHandleGraphResult';

vi.mock('@/platform/dialogs/dialogs', () => ({ showAlert: vi.fn() }));

/**
 * One shared handler serves the whole first group. The empty state is enough there, because none
 * of the records has a mapper that would read it.
 */
const handler = MainHandleGraphResult.getInstance();
const state$ = { value: {} } as never;

/**
 * The extra options are spread last, so they can replace even the query, as the failure table
 * below does to ask for two root fields.
 */
const record = (resultKey: string, more: Partial<QueryOptions> = {}): QueryOptions => ({
  query: `{ ${resultKey} { status } }`,
  resultKey,
  loader: new Loader(resultKey as ILoaderName),
  ...more,
});

/**
 * Gathers everything the handler emits into one array. The promise settles only when the stream
 * completes, so a stream that stays open shows up as a timeout.
 */
const handle = (answer: object, options: QueryOptions | QueryOptions[]) =>
  new Promise<{ type: string; payload?: unknown }[]>((done) => {
    handler
      .handleGraphApiResult(answer as never, new GraphRequestOptionsHelper(options), state$)
      .pipe(toArray())
      .subscribe(done);
  });

describe('an answer', () => {
  it('to several records gives the data, the finished loaders, and then what follows from each', async () => {
    const done = (name: string) => ({ type: `${name}Done` });
    const options = ['one', 'two', 'three'].map((name) => record(name, { onSuccessActions: [done(name)] }));
    // Here 1000 counts as success and 3104 as a refusal. The refused record sits in the middle, to
    // show that it stops neither the one before it nor the one after it.
    const data = { one: { status: 1000 }, two: { status: 3104 }, three: { status: 1000, extra: 1 } };

    const actions = await handle({ data }, options);
    expect(actions.map(({ type }) => type)).toEqual([
      'GraphAPISuccess',
      'LoaderSuccess',
      'oneDone',
      'LoaderError',
      'threeDone',
    ]);
    // With no mapper each record is stored as its own result. Those of the first and third are
    // merged into a single success action, so the extra field stands beside the shared status.
    expect(actions[0].payload).toEqual({ status: 1000, extra: 1 });
    // toEqual passes over keys whose value is undefined, so refusal words without a value would
    // not disturb this comparison.
    expect(actions[3].payload).toEqual({ loader: options[1].loader, error: 3104 });
  });

  // The last column is the error the loader must carry, and undefined means that no loader error
  // may come. A status other than 1000 is not always a failure: 3247, 0 and a text all pass. For
  // 2001 the details or the refused fields are told in place of the bare number.
  it.each([
    ['status 1000', { status: 1000, errorFields: [] }, undefined],
    ['a wrong SMS code', { status: 3247, errorFields: [{ errorCode: 3247 }] }, undefined],
    ['a report on its way', { status: 'request' }, undefined],
    ['status 0', { status: 0 }, undefined],
    ['a code', { status: 2001 }, 2001],
    ['words', { status: 2001, details: 'Так нельзя' }, 'Так нельзя'],
    ['refused fields', { status: 2001, errorFields: [{ errorCode: 1 }] }, [{ errorCode: 1 }]],
  ])('with %s is judged by its result', async (_, result, error) => {
    const actions = await handle({ data: { save: result } }, record('save'));
    const failure = actions.find(({ type }) => type === 'LoaderError');

    expect((failure?.payload as { error?: unknown } | undefined)?.error).toEqual(error);
  });

  const errors = [{ message: 'Internal error' }];
  it.each([
    ['nothing but errors', { data: { save: null }, errors }],
    ['an error in place of one part of a change', { data: { save: { status: 1000 }, start: null }, errors }],
    ['no data at all', { data: null }],
  ])('with %s is a failure', async (_, answer) => {
    // The record's result key names only the first of two root fields. That is why the second row
    // must fail: its save has status 1000, but the start that was asked for along with it is null.
    const query = 'mutation { save { status } start { status } }';
    const actions = await handle(answer, record('save', { query }));

    // The loader success action still comes, with an empty list. Were it missing, the payload
    // would be undefined and this check would fail.
    expect(actions.find(({ type }) => type === 'LoaderSuccess')?.payload).toEqual([]);
    expect(actions).toContainEqual(expect.objectContaining({ type: 'LoaderError' }));
  });
});

it('a list that was asked for again keeps the newer answer when the former comes last', async () => {
  const app = await startTestStore();
  const productId = await openProduct(app);
  const { groups } = app.operator.account('demo').product(productId);
  // Bound before the spy is set, so that calling it reaches the operator directly and does not
  // count as another request in the check at the end.
  const handle = app.operator.handle.bind(app.operator);
  // Only the first request is held back. Its answer is taken before the group is renamed, so it
  // carries the old name, and the 300 ms let the second request overtake it.
  const isSent = vi.spyOn(app.operator, 'handle').mockImplementationOnce(async (request) => {
    const former = await handle(request);
    groups[0].name = 'Новое имя';
    await new Promise((done) => setTimeout(done, 300));
    return former;
  });
  const loader = new Loader(ILoaderName.Members);
  app.dispatch(graphAPIAC.optimizationGraphAPIStart([{ ...groupsQueryOptions(productId), loader }]));
  // The second request may go out only after the renaming, otherwise both answers would hold the
  // old name and the test would prove nothing.
  await vi.waitFor(() => expect(groups[0].name).toBe('Новое имя'));
  app.dispatch(employeesAC.getGroups({ productId }));
  // This loader belongs to the older request. It has to succeed although its answer is dropped,
  // and only then is it certain that the late answer has been dealt with.
  await app.until((state) => getLoadersRequestState(state, loader.name) === 'success');

  expect(isSent).toHaveBeenCalledTimes(2);
  expect(getGroupsList(app.getState()).map(({ name }) => name)).toContain('Новое имя');
});

it('what was asked before a change does not pass for the answer that failed after it', async () => {
  const app = await startTestStore();
  const productId = await openProduct(app);
  const stateOf = (name: ILoaderName) => getLoadersRequestState(app.getState(), name);
  const handle = app.operator.handle.bind(app.operator);
  // Does nothing until the held request has its answer ready; then it becomes the switch that lets
  // that answer go.
  let release = () => {};
  const spy = vi.spyOn(app.operator, 'handle').mockImplementationOnce(async (request) => {
    const former = await handle(request);
    await new Promise<void>((done) => {
      release = done;
    });
    return former;
  });
  app.dispatch(paymentsAC.autoPaymentSuccess());
  const loader = new Loader(ILoaderName.SetAllowUnknownNumber);
  app.dispatch(IVRAC.setAllowUnknownNumberStart({ productId, loader, allowUnknownNumber: true }));
  // The change must have ended before the account is read again. Take 1 for the order of the held
  // reading, 2 for the end of the change and 3 for the second reading: 3 failed, nothing was
  // answered, and 2 is later than 1, so the answer to 1 counts as out of date.
  await app.until(() => stateOf(loader.name) === 'success');
  app.operator.faults.set({ on: 'account', answer: 400 });
  app.dispatch(paymentsAC.autoPaymentSuccess());
  await app.until(() => stateOf(ILoaderName.getAccount) === 'error');
  // The promise of the held request, picked up before the release so that its end can be awaited.
  const ended = spy.mock.results[0].value;
  release();
  await ended;
  // Gives the late answer time to travel to the store. Without the pause the check could pass
  // before that answer had any effect.
  await new Promise((done) => setTimeout(done, 50));

  expect(stateOf(ILoaderName.getAccount)).toBe('error');
});

it('two places that ask alike both get their answer, whichever comes first', async () => {
  const app = await startTestStore();
  const productId = await openProduct(app);
  const handle = app.operator.handle.bind(app.operator);
  vi.spyOn(app.operator, 'handle').mockImplementationOnce(async (request) => {
    // Holds the first answer until the widget's list is in the store, so the later request is sure
    // to be answered first.
    await vi.waitFor(() => expect(app.getState().graphAPI.data.widgetsWATSGroups?.list).toBeDefined());
    return handle(request);
  });
  app.dispatch(employeesAC.getGroups({ productId, isList: true }));
  app.dispatch(employeesAC.getGroups({ productId, isList: true, isWidget: true }));
  // This wait is the assertion. If readings were told apart by their query alone, the first would
  // count as overtaken, its answer would be mapped to nothing and the list would stay empty.
  await app.until(({ graphAPI }) => Boolean(graphAPI.data.groupsList?.list.length));
});

describe('a refused request', () => {
  let app: Awaited<ReturnType<typeof startTestStore>>;
  let paths: string[];
  beforeEach(async () => {
    app = await startTestStore();
    // The spy below replaces the method for good, so the original has to be kept first; calling it
    // through the operator would run into the spy again without end.
    const handle = app.operator.handle.bind(app.operator);
    paths = [];
    vi.spyOn(app.operator, 'handle').mockImplementation((request) => {
      paths.push(request.path);
      return handle(request);
    });
  });
  const stateOf = (name: ILoaderName) => getLoadersRequestState(app.getState(), name);
  const refreshes = () => paths.filter((path) => path === '/refresh').length;

  it('waits with the others for one new token, and all of them go on', async () => {
    await openProduct(app);
    app.operator.expireTokens();
    app.dispatch(supportAC.receiveCategoryStart());
    app.dispatch(supportAC.receiveRequestsStart({ offset: 0, limit: 20 }));
    const both = [ILoaderName.receiveSupportCategories, ILoaderName.receiveSupportRequests];
    await app.until((state) => getLoadersRequestState(state, both) === 'success');

    // Both requests were refused for the same expired token, yet they share one refresh.
    expect(refreshes()).toBe(1);
  });

  // The last column is the number of refreshes before the pipeline gives up: one for a server
  // failure of a change that may be sent again, three for a refused token. The fault has no limit
  // on its times, so every try meets it.
  it.each([
    ['stays broken', 500, 1],
    ['refuses each new token', 401, 3],
  ])('is told as failed when the server %s', async (_, answer, tries) => {
    const productId = await openProduct(app);
    app.operator.faults.set({ on: 'changeBlackWhiteListMode', answer });
    const loader = new Loader(ILoaderName.SetAllowUnknownNumber);
    app.dispatch(IVRAC.setAllowUnknownNumberStart({ productId, loader, allowUnknownNumber: false }));
    await app.until(() => stateOf(ILoaderName.SetAllowUnknownNumber) === 'error');

    // The user sees the general text, whatever number the server answered with.
    expect(getLoadersRequestError(app.getState(), loader.key)).toBe(
      'Произошла ошибка при получении данных сервера.',
    );
    expect(refreshes()).toBe(tries);
  });

  it.each([500, 'dropped'] as const)(
    'succeeds at the second try without a new token (%s)',
    async (answer) => {
      await openProduct(app);
      // The categories fail just once, while the refresh keeps failing. The request must therefore
      // be sent again even though no new token came.
      app.operator.faults.set({ on: 'feedbackCategories', answer: 500, times: 1 });
      app.operator.faults.set({ on: '/refresh', answer });
      app.dispatch(supportAC.receiveCategoryStart());
      await app.until(() => stateOf(ILoaderName.receiveSupportCategories) === 'success');

      expect(getIsCutOff(app.getState())).toBe(false);
    },
  );

  it('for a list is not sent again when the user has asked for another one meanwhile', async () => {
    const productId = await openProduct(app);
    const sent = watchRequests(app);
    app.operator.faults.set({ on: 'groups', answer: 401, times: 1 });
    // The slow refresh leaves a gap in which the user can ask for another list while the first one
    // still waits for its token.
    app.operator.faults.set({ on: '/refresh', delay: 100 });
    app.dispatch(employeesAC.getGroups({ productId, searchText: 'former' }));
    await vi.waitFor(() => expect(refreshes()).toBe(1));
    app.dispatch(employeesAC.getGroups({ productId, searchText: 'newer' }));
    await app.until(({ auth }) => auth.currentState === 'updateTokenSuccess');

    // One is the first, refused sending. A second would mean that the former search was repeated
    // after the refresh.
    expect(sent('former')).toHaveLength(1);
    expect(sent('newer')).toHaveLength(1);
  });

  it('asks for no new token while the user signs off', async () => {
    await openProduct(app);
    // Keeps the sign-off running for a while, so that the 401 arrives in the middle of it.
    app.operator.faults.set({ on: 'pushNotificationTokenDelete', delay: 200 });
    app.operator.faults.set({ on: 'feedbackCategories', answer: 401 });
    app.dispatch(authAC.logoffStart());
    app.dispatch(supportAC.receiveCategoryStart());
    await app.until(({ auth }) => auth.currentState === 'logoffSuccess');

    expect(refreshes()).toBe(0);
  });

  // No product is opened here, unlike in the tests above. A 500 then leads to no refresh, and the
  // empty list of visited pages shows that he was not sent elsewhere.
  it('of somebody who is only signing up is told at once, and he keeps his form', async () => {
    app.operator.faults.set({ on: 'getListAvailablePlans', answer: 500 });
    app.dispatch(selfPurchaseAC.getListAvailablePlansStart());
    await app.until(() => stateOf(ILoaderName.listAvailablePlans) === 'error');

    expect(refreshes()).toBe(0);
    expect(app.visited).toEqual([]);
  });
});
