/*
 * Runs the choice of a product in a whole test store, against a simulated operator that can answer
 * late, fail or expire its tokens. Before each test a user signs in and the account brings the
 * products, of which the first two are kept in shared variables. The tests dispatch a choice and
 * wait for loaders by their keys. Several switch products while something is still on its way and
 * check that nothing late shows up under the new one.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { ILoaderName, Loader, RequestState } from '@/server/loaders';
import { IBlackListNumberType, type Product } from '@/server/operations/models';
import { LocalStore } from '@/services/LocalStore';
import { startTestStore } from '@/testing/startTestStore';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { accountAC, employeesAC, historyAC, IVRAC, productAC, voiceMailAC } from '../actionCreatorIndex';
import { getLoadersRequestState, getProducts } from '../selectorIndex';

let app: Awaited<ReturnType<typeof startTestStore>>;
let first: Product;
let second: Product;

const choose = (product: Product) => app.dispatch(productAC.setProduct(product));
const data = () => app.getState().graphAPI.data;
/**
 * Loader keys that the tests wait for together after a choice; data of a loader that isn't listed
 * may still be missing then.
 */
const BATCH = [
  'ProductRoles',
  'EmployeesList',
  'GroupList',
  'MelodiesList',
  'LoadBlackList',
  'GetCallRecTariff',
  'tariffInfo',
  'getBanner',
  'getCloudStorageInfo',
  'getSpeechToTextServiceState',
];
const untilLoaded = (...keys: string[]) =>
  app.until((state) => getLoadersRequestState(state, keys) === RequestState.success);

beforeEach(async () => {
  app = await startTestStore();
  await app.signIn();
  app.dispatch(accountAC.receiveAccountStart());
  // The products come with the account, so the two can't be taken before this.
  await app.until(getProducts);
  [first, second] = getProducts(app.getState()) ?? [];
});

describe('the choice of a product', () => {
  it('loads all that the main screens show of it, and is remembered', async () => {
    choose(first);
    await untilLoaded(...BATCH, 'ProductInfo', 'getSpeechToTextService', 'AniNumbers');

    const { members, groups, roles, melodies, aniNumbers, productInfo, abonent, callRecTariff, tariffInfo } =
      data();
    // Melodies are kept by product id, so the list is looked up under the chosen product, unlike
    // the others here.
    for (const list of [members, groups, roles, melodies[first.id], aniNumbers, callRecTariff]) {
      expect(list).not.toHaveLength(0);
    }
    expect(productInfo[first.id]).toMatchObject({ id: first.id });
    expect({ abonent, tariffInfo }).toEqual({ abonent: expect.anything(), tariffInfo: expect.anything() });
    expect(await LocalStore.retrieveData('SELECTED_PRODUCT_ID')).toBe(first.id);
  });

  it('outlives a refresh, whatever another tab of the browser has chosen since', async () => {
    choose(second);
    await untilLoaded(...BATCH);
    // Plays the other tab: the storage now names the first product while this store still holds
    // the second.
    await LocalStore.storeData('SELECTED_PRODUCT_ID', first.id);
    app.dispatch(accountAC.receiveAccountStart());

    await app.until(({ product }) => product.product);
    expect(app.getState().product.product?.id).toBe(second.id);
  });

  it.each([
    ['answers late', { delay: 200, times: 1 }],
    ['has to wait for a new token', { answer: 401, times: 1 }],
  ])('drops what is still coming for the one before, also when that %s', async (_, fault) => {
    app.operator.faults.set({ on: 'roles', ...fault });
    // Slows the refresh too, so that the second choice falls while the new token is still awaited.
    if ('answer' in fault) app.operator.faults.set({ on: '/refresh', delay: 100 });
    choose(first);
    // Long enough for the first requests to go out, yet shorter than the delays of 200 and 100 ms,
    // so the roles are still open at the second choice.
    await new Promise((done) => setTimeout(done, 30));
    choose(second);
    await untilLoaded(...BATCH);
    // Exceeds both delays, so a late answer would have arrived before the checks.
    await new Promise((done) => setTimeout(done, 300));

    // A second key here would mean that melodies of the first product were kept.
    expect(Object.keys(data().melodies)).toEqual([second.id]);
    expect(getLoadersRequestState(app.getState(), BATCH)).toBe(RequestState.success);
  });

  it('ends what two lists had turned together when a new token let both go on at once', async () => {
    choose(first);
    await untilLoaded(...BATCH);
    app.operator.expireTokens();
    // Five seconds keep the history on its way while the product changes, so its loader has to be
    // ended by something other than a quick answer.
    app.operator.faults.set({ on: 'callsHistoryResult', delay: 5000 });
    const screen = IHistoryScreensNames.History;
    app.dispatch(historyAC.setFilterSuccess({ screen, offset: 0, limit: 100 }));
    app.dispatch(employeesAC.getMemberHistory({ productId: first.id, memberId: [data().members[0].id] }));
    // The refresh is over here and the held requests may go on; an earlier choice would miss the
    // moment that is tested.
    await app.until(({ auth }) => auth.currentState === 'updateTokenSuccess');
    choose(second);
    await untilLoaded(...BATCH);

    expect(getLoadersRequestState(app.getState(), ILoaderName.History)).toBe(RequestState.success);
  });

  it('shows nothing of the one before when its own lists fail to come', async () => {
    choose(first);
    await untilLoaded(...BATCH);
    // Set after the first product has loaded, so the failure hits the second one's list.
    app.operator.faults.set({ on: 'members', answer: 500 });
    choose(second);
    await app.until((state) => getLoadersRequestState(state, 'EmployeesList') === RequestState.error);

    const { members, groups, roles, blackWhiteListInfo } = data();
    // `toEqual` ignores undefined properties, so `blackWhiteListInfo` has to be undefined although
    // the expected object doesn't name it.
    expect({ members, groups, roles, blackWhiteListInfo }).toEqual({ members: [], groups: [], roles: [] });
  });

  it('keeps its lists when a change of the product before it is saved late', async () => {
    const number = { number: '79031112233', comment: '', type: IBlackListNumberType.tel };
    const loader = new Loader(ILoaderName.AddNumberToBlackList);
    choose(first);
    app.operator.faults.set({ on: 'addNumberIntoBlackWhiteList', delay: 300 });
    app.dispatch(IVRAC.addNumberToBlackListStart({ ...number, productId: first.id, loader }));
    choose(second);
    await untilLoaded(...BATCH);
    const shown = data().blackWhiteListInfo;
    await untilLoaded(loader.key);
    // Leaves time for whatever the finished save may set off.
    await new Promise((done) => setTimeout(done, 50));

    // Compares references, so even an equal copy written by the late save would fail.
    expect(data().blackWhiteListInfo).toBe(shown);
  });

  it('keeps its voice-mail box when the one before it is saved late', async () => {
    choose(first);
    // `times: 1` spends the delay on the save, so the box of the second product is read without
    // it.
    app.operator.faults.set({ on: 'voiceMailSettings', delay: 300, times: 1 });
    const opened = { duplicate_to_mail: false, attach_transcript: false };
    const change = { ...opened, duplicate_to_mail: true, email: 'first@example.ru' };
    app.dispatch(voiceMailAC.editVoiceMailSettings({ product_id: first.id, opened, ...change }));
    choose(second);
    app.dispatch(voiceMailAC.getVoiceMailSettings({ productId: second.id }));
    await app.until(() => data().voiceMailSettings);
    const shown = data().voiceMailSettings;
    // Longer than the delay of 300 ms, so the save of the first box is back before the check.
    await new Promise((done) => setTimeout(done, 400));

    expect(data().voiceMailSettings).toBe(shown);
  });

  it('of none loads nothing', async () => {
    choose(first);
    await untilLoaded(...BATCH);
    app.dispatch(productAC.setProduct(null));

    expect(app.getState().product).toEqual({ product: null, productInitialized: true });
    // The loaders still show the success of the first product; a new load would put them in
    // progress.
    expect(getLoadersRequestState(app.getState(), BATCH)).toBe(RequestState.success);
  });
});
