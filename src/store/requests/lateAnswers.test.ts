/*
 * Checks that an answer which arrives after a newer one leaves the store's data alone. Each test
 * lists places in the server data with the action that loads each of them, and overtake asks for
 * all of them twice. It holds back the first answers, lets the second ones arrive, then releases
 * the first and compares. The app is started anew with an opened product before each test, so
 * nothing carries over.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { ILoaderName, Loader } from '@/server/loaders';
import type { ServerData } from '@/server/operations/serverData';
import type { AnyAction } from '@/server/requestOptions';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import {
  accountAC,
  aniNumbersAC,
  employeesAC,
  IVRAC,
  productAC,
  supportAC,
  tariffPlanAC,
  voiceMailAC,
} from '../actionCreatorIndex';
import { getEmployees, getProducts, getSchemas } from '../selectorIndex';

let app: Awaited<ReturnType<typeof startTestStore>>;
let productId: string;
beforeEach(async () => {
  app = await startTestStore();
  productId = await openProduct(app);
});

const pause = (ms: number) => new Promise((done) => setTimeout(done, ms));

/** Until nothing more is written: the choice of an exchange reads something, too, and employees wait for a second. */
async function settle() {
  // Compares the data object by identity: two looks 1100 ms apart must find the same one. As shown
  // starts undefined, at least one pause always passes, and it is longer than the second that
  // employees wait.
  for (let shown: unknown; shown !== app.getState().graphAPI.data; ) {
    shown = app.getState().graphAPI.data;
    await pause(1100);
  }
}

/** What asks for the contents of each place, by whatever it is asked about. */
type Places<About> = { [Place in keyof ServerData]?: (about: About) => AnyAction };

/** Asks for each place twice. The answers to the first questions come after all others and must change nothing. */
async function overtake<About>(places: Places<About>, first: About, second: About, between?: AnyAction) {
  const ask = (about: About) => {
    for (const toAction of Object.values(places)) app.dispatch(toAction(about));
  };
  const getShown = () =>
    Object.fromEntries(
      Object.keys(places).map((place) => [place, app.getState().graphAPI.data[place as never]]),
    );
  // Taken before the spy replaces the method; calling app.operator.handle from within the spy
  // would end up in the spy again.
  const handle = app.operator.handle.bind(app.operator);
  const answers: (() => void)[] = [];
  // The real answer is worked out at once but kept until its entry in answers is called. Each
  // entry releases one request.
  const spy = vi.spyOn(app.operator, 'handle').mockImplementation(async (request) => {
    const answer = await handle(request);
    await new Promise<void>((done) => answers.push(done));
    return answer;
  });
  ask(first);
  // Counts on one request for each place: an action that sent two, or none, would keep the numbers
  // from matching.
  await app.until(() => answers.length === Object.keys(places).length);
  // From here on requests are answered normally, while those already caught go on waiting for
  // their release.
  spy.mockRestore();

  if (between) app.dispatch(between);
  // Read after the action in between, so that what this action changes at once isn't taken for an
  // answer to the second question.
  const former = getShown();
  ask(second);
  // A place counts as answered when it holds another value than before, compared by identity.
  // Without this wait the held answers might be released before the second ones had arrived, and
  // the order under test would be lost.
  await app.until(() => Object.entries(getShown()).every(([place, value]) => value !== former[place]));
  await settle();
  const shown = getShown();
  for (const answer of answers) answer();
  // Gives the released answers time to reach the store; a comparison made at once would pass
  // without having seen them.
  await pause(300);
  // An answer that says the same is written anew, too.
  const late = Object.entries(getShown()).filter(([place, value]) => value !== shown[place]);
  // Comparing names instead of a count makes a failure tell which places were overwritten.
  expect(late.map(([place]) => place)).toEqual([]);
}

it('keeps the record that was opened last, whatever is answered about the one before', async () => {
  app.dispatch(IVRAC.getFwdSchemas(productId));
  await app.until((state) => getSchemas(state)?.length);
  const members = getEmployees(app.getState());
  const schemes = getSchemas(app.getState()) ?? [];
  const requests = app.operator.account('demo').support;
  // The number is an index into members, schemes and requests, and for groupsList the page itself.
  // So 0 and 1 ask about two different records, and each list needs at least two entries.
  const places: Places<number> = {
    memberDetail: (at) => employeesAC.getEmployee({ productId, memberId: members[at].id }),
    memberHistoryData: (at) => employeesAC.getMemberHistory({ productId, memberId: [members[at].id] }),
    IVRSchemeData: (at) => {
      const { id: schemaId } = schemes[at];
      const loader = new Loader(ILoaderName.IVRSchemeLoad, { schemeId: schemaId });
      return IVRAC.loadIVRSchemeStart({ productId, schemaId, loader });
    },
    supportRequest: (at) => supportAC.receiveRequestStart(requests[at].id),
    supportRequests: (at) =>
      supportAC.receiveRequestsStart({ offset: 0, limit: 20, search: requests[at].subject }),
    groupsList: (page) => employeesAC.getGroups({ productId, isList: true, page }),
  };
  await overtake(places, 0, 1);
});

it('shows nothing of an exchange under the name of the one that was chosen after it', async () => {
  // Has to be another exchange than the one openProduct has chosen, or there would be no change of
  // product between the questions.
  const [, other] = getProducts(app.getState()) ?? [];
  const loader = (name: string) => new Loader(name as ILoaderName);
  const load = (about: string) => ({ productId: about, loader: loader('late') });
  const places: Places<string> = {
    members: (id) => employeesAC.getEmployees({ productId: id }),
    groups: (id) => employeesAC.getGroups({ productId: id }),
    aniNumbers: (id) => aniNumbersAC.loadAniNumbersStart(id),
    roles: (id) => productAC.getProductRoles(id),
    incomingLines: (id) => IVRAC.loadIncomeLinesStart(id),
    fwdSchemas: (id) => IVRAC.getFwdSchemas(id),
    widgets: (id) => IVRAC.loadWidgetsStart(id),
    blackWhiteListInfo: (id) => IVRAC.loadBlackListStart(load(id)),
    callRecMode: (id) => accountAC.getCallRecModeStart(load(id)),
    callRecModeAll: (id) => accountAC.getCallRecModeAllStart(load(id)),
    callRecRules: (id) => accountAC.getCallRecRulesStart(load(id)),
    callRecSettings: (id) => accountAC.getCallRecSettingsStart(load(id)),
    callRecTariff: (id) => accountAC.getCallRecTariffStart(load(id)),
    cloudStorageInfo: (id) => accountAC.getCloudStorageInfoStart(load(id)),
    getSpeechToTextServiceState: (id) => accountAC.getSpeechToTextServiceStart(load(id)),
    voiceMailSettings: (id) => voiceMailAC.getVoiceMailSettings({ productId: id }),
    tariffInfo: (id) => tariffPlanAC.startLoadTariffInfo(load(id)),
    planInfo: (id) => tariffPlanAC.startLoadPlanInfo(load(id)),
    currentTariffPlan: (id) =>
      tariffPlanAC.getCurrentTariffPlan({ product: { id }, loader: loader('late') } as never),
  };
  // The choice is dispatched between the two rounds, while the answers about the first exchange
  // are still held.
  await overtake(places, productId, String(other.id), productAC.setProduct(other));
});
