/*
 * Runs the catalogue's request builders against an operator object called directly in the same
 * process, and checks that the documents are accepted, pass the response checks and land in a real
 * Redux store. A builder's options go through run, which sends the document by way of send and
 * post, judges the answer and dispatches the resulting actions. The store, token and card code are
 * shared by the whole run. Many cases take ids from what earlier ones stored, so the order of the
 * table matters. A second table sends plain query texts and only looks for the expected field.
 */
import dayjs from 'dayjs';
import { legacy_createStore as createStore } from 'redux';
import type { StateObservable } from 'redux-observable';
import { firstValueFrom, from } from 'rxjs';
import { beforeAll, expect, test, vi } from 'vitest';
import type { PickedFile } from '@/platform/files/filePickers.types';
import { ConfigService } from '@/services/ConfigService';
import { GraphAPIActions } from '@/store/actionTypeIndex';
import { UpSaleService } from '@/store/product/UpSaleService';
import { rootReducer } from '@/store/root/rootReducer';
import type { RootState } from '@/store/state';
import { IHistoryScreensNames, IScreensNames } from '@/texts/enumIndex';
import { samplePassword, smsCode } from '../../../operator/accounts';
import { createOperator } from '../../../operator/operator';
import { getFormData } from '../graphql/multipart';
import { runReport } from '../graphql/report';
import { ILoaderName, Loader } from '../loaders';
import {
  CheckGraphAPIResponseErrors,
  MapToStoreGraphAPIResponse,
  ValidateGraphAPIResponse,
} from '../pipeline/responseChain';
import type { AnswerData, CycleOptions, QueryOptions } from '../requestOptions';
import * as models from './models';
import * as builders from './queryBuilderIndex';
import type { ServerData } from './serverData';

const productId = '400100001';
const accountId = '100001';
const loader = new Loader(ILoaderName.NoLoader);
/**
 * Spread into the arguments of the many builders that want both a product and a loader, so a case
 * spells out only what is particular to it.
 */
const load = { productId, loader };
// Each day has sample calls of its own, and some calls can't be opened.
vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 20, 15, 30) });
/**
 * Reads the faked clock, so it must stay below the useFakeTimers call. Months count from zero
 * there, which makes this 20 May 2026, 15:30 local time. Only Date is faked: real timeouts still
 * fire, and code that waits on them doesn't hang.
 */
const today = dayjs();
/**
 * Both ends are the same day as text, '20.05.2026', for the builders that take formatted dates.
 */
const days = { startDate: today.format('DD.MM.YYYY'), endDate: today.format('DD.MM.YYYY') };
/**
 * Here the dates stay Dayjs objects, from 14 May 15:30 to 20 May 15:30, so the range touches seven
 * calendar days. Formatting them is left to the builders that get this period.
 */
const period = { product_id: productId, start_date: today.subtract(6, 'day'), end_date: today };

/**
 * One store for all the tests and never reset: what a case dispatches stays there for the cases
 * after it.
 */
const store = createStore(rootReducer);
const operator = createOperator();
/**
 * Filled by beforeAll. post reads it at the time of each call, so the sign-in request itself goes
 * out with an empty bearer value and the later ones carry the real token.
 */
let token = '';
/**
 * Also filled by beforeAll. The card case reads it inside its build function; a value taken while
 * the table is being created would still be empty.
 */
let cardCode = '';

/**
 * Posts a body as the signed-in user and gives the parsed answer. It serves both the sign-in and
 * the GraphQL path, so the checks below hold for both.
 */
const post = async (path: string, body: BodyInit): Promise<AnswerData> => {
  // Nothing is fetched from this address. The Request only encodes the body: for a form it
  // produces the multipart bytes together with a content type that names their boundary. Header
  // and bytes must therefore come from the same object, or the receiver couldn't split the parts.
  const request = new Request(`http://operator${path}`, { method: 'POST', body });
  const answer = await operator.handle({
    method: 'POST',
    path,
    headers: {
      authorization: `Bearer ${token}`,
      'content-type': request.headers.get('content-type') ?? undefined,
    },
    body: new Uint8Array(await request.arrayBuffer()),
  });
  const content = JSON.parse(String(answer.body));
  // Checked before the status, so that a failed run prints the error entries themselves and not
  // just an unexpected status number. An answer without an errors field counts as having none.
  expect(content.errors ?? []).toEqual([]);
  expect(answer.status).toBe(200);
  return content;
};

/** Sends a document that the server must take as it is: no refusal, not even one that nobody would judge. */
const send = async (query: string, variables?: string, files?: PickedFile[]): Promise<AnswerData> => {
  // Variables decide the encoding: with them the request is a form that can carry files, without
  // them it is JSON holding the query alone. Files passed without variables are not sent, so a
  // builder with files has to give variables too.
  const body = variables ? getFormData(query, variables, files) : JSON.stringify({ query });
  const answer: AnswerData = (await post('/graphql/vvpbx', body)).data;
  // One document may ask for several fields, and each result can have a status of its own. A null
  // result gives undefined here instead of throwing.
  const statuses = Object.values(answer).map((result) => result?.status);
  // 1000 is the one number let through. Results with a text status or with none are ignored, so
  // statuses [1000, 'ok', undefined, 7] leave [7] and the test fails showing that 7.
  expect(statuses.filter((status) => typeof status === 'number' && status !== 1000)).toEqual([]);
  return answer;
};

/**
 * The variable keeps the first link, not what setNext returns, so handling starts with the error
 * check. The three handlers are created once and serve all the cases.
 */
const chain = new CheckGraphAPIResponseErrors();
chain.setNext(new ValidateGraphAPIResponse()).setNext(new MapToStoreGraphAPIResponse());

/** Sends the request, takes its answer through the real checks and gives what is stored. */
const run = async (options: QueryOptions | CycleOptions): Promise<Partial<ServerData>> => {
  // This property tells the two kinds of options apart, for TypeScript as well as at run time:
  // only cycle options have a hashRequest.
  if ('hashRequest' in options) {
    // Takes the first value the report emits and rejects if it ends without one. The queries of
    // the report go through send, so the status check covers each step of the cycle.
    const stored = await firstValueFrom(
      runReport(options, { send: (query) => from(send(query)), state: store.getState }),
    );
    // A cycle bypasses the response chain, and nobody else would dispatch its result. Without this
    // the cases that read calls or reasons from the store would find nothing.
    store.dispatch({ type: GraphAPIActions.GraphAPISuccess, payload: stored });
    return stored;
  }
  // Only value is filled in, with the state of this moment; the cast hides that there is nothing
  // to subscribe to. It is made anew for each request, so the handlers see what earlier cases
  // stored.
  const state$ = { value: store.getState() } as StateObservable<RootState>;
  const actions = await chain.handle(
    await send(options.query, options.variables, options.files),
    options,
    state$,
  );
  // Looked at before anything is dispatched: an answer that the chain turned into an error stops
  // the case and leaves the store as it was.
  expect(actions.filter(({ type }) => type === GraphAPIActions.LoaderError)).toEqual([]);
  // All the actions go to the store, in the order the chain gave them, not just the success one
  // whose payload is returned.
  for (const action of actions) {
    store.dispatch(action);
  }
  // With no success action this is undefined. Cases marked 'nothing' can live with that, as their
  // result isn't read.
  return actions.find(({ type }) => type === GraphAPIActions.GraphAPISuccess)?.payload;
};

/**
 * A function, because the state object is replaced as actions are dispatched: each call sees the
 * newest data, where a constant would keep the initial state.
 */
const data = () => store.getState().graphAPI.data;

/**
 * Gives the first item or throws, so that a case lacking its sample data fails with a clear
 * message here and not later, on a document with 'undefined' in it.
 */
const first = <T>(list: readonly T[] | undefined): T => {
  const [item] = list ?? [];
  // Tests for any falsy value: an undefined list, an empty one, and also a first item that is 0 or
  // an empty string all count as lacking.
  if (!item) {
    throw new Error('The sample data lack an example');
  }
  return item;
};

/**
 * An empty list gives an empty slice, so first throws here too. The cases that delete an employee,
 * a scheme or a group take the last entry and spare the first one, which other cases work on; this
 * needs at least two entries in the list.
 */
const last = <T>(list: readonly T[]): T => first(list.slice(-1));

/**
 * This helper and the ones below must be called from inside a build function. The table is created
 * before any request has run, and at that time they would find no data and throw.
 */
const member = () => first(data().members);
const group = () => first(data().groups);
/**
 * Incoming lines are stored as sections with a data list each, hence the two steps: the first line
 * of the first section. An empty first section throws even if a later one has lines.
 */
const line = () => first(first(data().incomingLines).data);
/**
 * Needs the loadBlackListQueryOptions case to have run. If the black list is absent, the empty
 * list makes first throw its own message.
 */
const blackNumber = () => first(data().blackWhiteListInfo?.black?.list_numbers ?? []);
/**
 * The stored value is an object whose values are lists of numbers; this takes the first number of
 * the first list. With no keys the index gives undefined, which first reports as missing data.
 */
const freeNumber = () => first(Object.values(data().didNumbersFee)[0]);
/**
 * Unlike the helpers above it doesn't throw: with no agreements stored, the case that accepts them
 * sends an empty list of ids.
 */
const agreements = () => data().selfPurchaseGetAgreements?.registrationGetAgreements?.agreementsData ?? [];
const call = () => first(first(data().History?.callsHistoryResult.data).list);

/**
 * The line break in desc puts to the test how text is written into a document. The member_id is
 * only a filler for the type: the create case replaces it with the id of a stored member.
 */
const rule: models.CallRecRule = {
  active: true,
  incoming: true,
  outgoing: true,
  internal: false,
  member_id: 1,
  desc: 'Строка\nи ещё одна',
};

/**
 * Shared by the cases that add and edit a scheme; the edit overrides the name and adds the id of a
 * stored scheme. The quotes in the name would end the string early if they went into the document
 * unescaped.
 */
const scheme = {
  ...load,
  name: 'Схема "для проверки"',
  data: [
    {
      schedule: null,
      items: [{ action: models.EIVRSchemeAction.voice_mail, attributes: { email: 'a@b.ru' } }],
    },
  ],
};

/**
 * The content is four bytes of plain text, not an image, so the cases using it show that files
 * travel with the request, not that pictures are examined.
 */
const photo: PickedFile = { fileName: 'photo.jpg', uri: 'blob:photo', file: new Blob(['jpeg']) };

/**
 * Both steps of the individual registration use this phone: step 2 sends it along with the code,
 * so the number has to stay the same in the two cases.
 */
const applicant = { name: 'Иван Петров', phone: '+7 912 000-00-01', email: 'new@example.ru' };

type Builders = typeof builders;
/**
 * The union of the export names whose function returns options. Each name maps to itself or to
 * never, and indexing by all the keys drops the never entries. Parameters typed never[] let a
 * function with any arguments match. Builders that return a plain query text fall out and have to
 * be listed by hand in the second table.
 */
type OptionsBuilder = {
  [Name in keyof Builders]: Builders[Name] extends (...args: never[]) => QueryOptions | CycleOptions
    ? Name
    : never;
}[keyof Builders];

/**
 * Pairs the key of the store where the answer must appear with a function that makes the request.
 * 'nothing' skips the look into the store, though the request must still be accepted. The function
 * delays the building until earlier cases have stored their data.
 */
type Case = [stored: keyof ServerData | 'nothing', build: () => QueryOptions | CycleOptions];

/** Every builder of the catalogue: a new one without a line here doesn't compile. */
const cases: Record<OptionsBuilder, Case> = {
  accountQueryOptions: ['account', () => builders.accountQueryOptions()],
  getGetAbonentQueryOption: ['abonent', () => builders.getGetAbonentQueryOption()],
  getBannerQueryOption: ['bannerInfo', () => builders.getBannerQueryOption(loader)],
  productQueryOptions: ['productInfo', () => builders.productQueryOptions(productId)],
  productRolesQueryOptions: ['roles', () => builders.productRolesQueryOptions(productId)],
  bpmRequestQueryOption: [
    'status',
    () =>
      builders.bpmRequestQueryOption({
        type: models.EBpmRequestTypes.integrations,
        name: 'Иван',
        phone: '79120000001',
        loader,
      }),
  ],

  settingsQueryOptions: ['settings', () => builders.settingsQueryOptions('device')],
  savePushTokenQueryOptions: [
    'pushNotificationTokenSave',
    () => builders.savePushTokenQueryOptions({ token: 'device', playerId: 'player' }),
  ],
  updateSettingsQueryOptions: [
    'nothing',
    () =>
      builders.updateSettingsQueryOptions(
        { notifications: 'yes', notifications_limit_balance_threshold: null },
        'device',
      ),
  ],

  getCurrentTariffPlanQueryOptions: [
    'currentTariffPlan',
    () => builders.getCurrentTariffPlanQueryOptions({ product: { id: productId }, loader }),
  ],
  getTariffInfoQueryOptions: ['tariffInfo', () => builders.getTariffInfoQueryOptions(load)],
  getPlanInfoQueryOptions: ['planInfo', () => builders.getPlanInfoQueryOptions(load)],
  switchTariffQueryOptions: [
    'status',
    () =>
      builders.switchTariffQueryOptions({
        ...load,
        tariffId: String(first(data().tariffInfo?.available_tariffs).tariff_id),
      }),
  ],
  switchPlanQueryOptions: [
    'status',
    () => {
      // A plan that carries reasons is passed over, and one with null or an empty list is taken.
      // Without the filter the first plan might be one with reasons listed against it.
      const free = data().planInfo?.available_plans?.filter(({ reasons }) => !reasons?.length);
      return builders.switchPlanQueryOptions({ ...load, planId: first(free).plan_id });
    },
  ],

  getCloudStorageInfoQueryOptions: ['cloudStorageInfo', () => builders.getCloudStorageInfoQueryOptions(load)],
  cloudStorageUpgradeQueryOption: [
    'status',
    () =>
      builders.cloudStorageUpgradeQueryOption({
        ...load,
        extraSpace: models.ECloudStorageExtraSpace.EXTRA_5_GB,
      }),
  ],
  getSpeechToTextServiceQueryOption: [
    'getSpeechToTextServiceState',
    () => builders.getSpeechToTextServiceQueryOption(load),
  ],
  getSpeechToTextServiceStateQueryOptions: [
    'getSpeechToTextServiceState',
    () => builders.getSpeechToTextServiceStateQueryOptions(load),
  ],
  setSpeechToTextServiceQueryOption: [
    'switchSpeechToText',
    () =>
      builders.setSpeechToTextServiceQueryOption({
        ...load,
        speechAnalytic: true,
        speechAnalytic2: true,
        speechAnalyticText: false,
        limit: 300,
      }),
  ],

  costsCycleOptions: ['costs', () => builders.costsCycleOptions({ limit: 30, offset: 0 })],
  monthCostsCycleOptions: ['costsByMonth', () => builders.monthCostsCycleOptions('2026-01-01')],
  paymentsCycleOptions: ['payments', () => builders.paymentsCycleOptions({ limit: 30, offset: 0 })],
  getReceiptStartQueryOptions: [
    'status',
    () =>
      builders.getReceiptStartQueryOptions({
        name: 'Иван',
        address: 'Тверская, 1',
        amountPayment: 500,
        date: today.format('DD.MM.YYYY'),
        email: 'a@example.ru',
        loader,
      }),
  ],
  getInvoiceStartQueryOptions: [
    'status',
    () =>
      builders.getInvoiceStartQueryOptions({
        amountPayment: 500,
        invoiceType: models.IInvoiceType.VAT,
        email: 'a@example.ru',
        loader,
      }),
  ],
  autoPaymentCardInfoQueryOptions: [
    'autoPaymentCardInfo',
    () => builders.autoPaymentCardInfoQueryOptions(accountId),
  ],
  loadPayMasterAddCardSignOptions: [
    'payMasterAddCardSign',
    () =>
      builders.loadPayMasterAddCardSignOptions({
        accountId,
        chargeLimit: 1000,
        selectedPeriod: models.EPaymentPeriodsCodes.week,
        redirectUri: 'https://cabinet.example.ru',
        loader,
      }),
  ],
  autoPaymentAttachCardQueryOptions: [
    'autoPaymentAttachCard',
    () =>
      builders.autoPaymentAttachCardQueryOptions({
        code: cardCode,
        accountId,
        chargeLimit: 1000,
        selectedPeriod: models.EPaymentPeriodsCodes.week,
        redirectUri: 'https://cabinet.example.ru',
        loader,
      }),
  ],
  startEditAutoPaymentQueryOptions: [
    'autoPaymentPay',
    () =>
      builders.startEditAutoPaymentQueryOptions(accountId, {
        cardInfo: { autoPayId: '1', accountId, active: true, critBal: 100, autoPay: 500 },
        loader,
      }),
  ],
  autoPaymentQueryOptions: ['autoPaymentFastpay', () => builders.autoPaymentQueryOptions(accountId, 100)],
  autoPaymentDetachCardQueryOptions: [
    'autoPaymentDetachCard',
    () => builders.autoPaymentDetachCardQueryOptions({ accountId, loader }),
  ],
  promisedPaymentRegisterQueryOptions: [
    'nothing',
    () => builders.promisedPaymentRegisterQueryOptions(loader),
  ],

  callsCycleOptions: ['calls', () => builders.callsCycleOptions({ ...days, periodGroup: 'HOUR', productId })],
  missedCycleOptions: [
    'missed',
    () => builders.missedCycleOptions({ ...days, periodGroup: 'DAY', productId }),
  ],
  callsHistoryCycleOptions: [
    'History',
    () =>
      builders.callsHistoryCycleOptions({
        productId,
        startDate: today.startOf('day'),
        endDate: today,
        limit: 100,
        screen: IHistoryScreensNames.History,
      }),
  ],
  callHistoryOneCycleOptions: [
    'historyOnes',
    () => builders.callHistoryOneCycleOptions({ ...load, contextId: call().context_id }),
  ],
  getCallbackServiceStatusQueryOptions: [
    'callbackServiceStatus',
    () => builders.getCallbackServiceStatusQueryOptions(load),
  ],
  placeCallbackRequestQueryOptions: [
    'status',
    () =>
      builders.placeCallbackRequestQueryOptions({
        ...load,
        callTo: '79120000001',
        callbackTo: '79120000002',
        saveCallbackTo: true,
      }),
  ],

  employeesQueryOptions: ['members', () => builders.employeesQueryOptions(productId)],
  getMemberHistoryCycleOptions: [
    'memberHistoryData',
    () => builders.getMemberHistoryCycleOptions({ productId, memberId: [member().id] }),
  ],
  employeeQueryOptions: ['memberDetail', () => builders.employeeQueryOptions(productId, member().id)],
  storedMemberOptions: ['memberDetail', () => builders.storedMemberOptions(productId, member().id)],
  employeesQueryListOptions: [
    'membersList',
    () => builders.employeesQueryListOptions(productId, 'а', 0, { field: 'name', direction: 'ASC' }),
  ],
  createEmployeeQueryOption: [
    'nothing',
    () =>
      builders.createEmployeeQueryOption({
        ...load,
        name: 'Новый "сотрудник"',
        mobile: '79120000003',
        roleId: '3',
        extension: '779',
        login: `${productId}/novy`,
      }),
  ],
  updateEmployeeQueryOption: [
    'status',
    () => builders.updateEmployeeQueryOption(member().id, { name: 'Другое имя' }, productId),
  ],
  getEmployeesSipsQueryOption: ['nothing', () => builders.getEmployeesSipsQueryOption(member(), productId)],
  groupsQueryOptions: ['groups', () => builders.groupsQueryOptions(productId)],
  groupsListQueryOptions: ['groupsList', () => builders.groupsListQueryOptions(productId)],
  groupsUpdateQueryOptions: [
    'nothing',
    () => builders.groupsUpdateQueryOptions(productId, group().id, group()),
  ],
  groupsMoveToNewGroupQueryOptions: [
    'nothing',
    () => builders.groupsMoveToNewGroupQueryOptions(productId, member().id, [group().id]),
  ],
  deleteEmployeeQueryOption: [
    'status',
    () => builders.deleteEmployeeQueryOption(last(data().members), productId, loader),
  ],

  aniNumbersQueryOptions: ['aniNumbers', () => builders.aniNumbersQueryOptions(productId)],
  incomingLinesQueryOptions: [
    'incomingLines',
    () => builders.incomingLinesQueryOptions({ productId, screen: IScreensNames.IncomingLines }),
  ],
  widgetsQueryOptions: ['widgetsLines', () => builders.widgetsQueryOptions(productId)],
  regionsQueryOptions: ['regions', () => builders.regionsQueryOptions(productId)],
  numberDescUpdateQueryOptions: [
    'numberDescUpdate',
    () => builders.numberDescUpdateQueryOptions(productId, String(line().abonent_id), 'Офис "Север"', '1'),
  ],
  melodiesQueryOptions: ['melodies', () => builders.melodiesQueryOptions(productId)],

  addIVRSchemeQueryOptions: ['status', () => builders.addIVRSchemeQueryOptions(scheme)],
  fwdSchemasOptions: ['fwdSchemas', () => builders.fwdSchemasOptions(productId)],
  loadIVRSchemeQueryOptions: [
    'IVRSchemeData',
    () => builders.loadIVRSchemeQueryOptions({ ...load, schemaId: first(data().fwdSchemas).id }),
  ],
  editIVRSchemeQueryOptions: [
    'status',
    () =>
      builders.editIVRSchemeQueryOptions({
        ...scheme,
        name: 'Другое имя',
        schemeId: first(data().fwdSchemas).id,
      }),
  ],
  activateSchemeQueryOptions: [
    'status',
    () =>
      builders.activateSchemeQueryOptions(
        first(data().fwdSchemas).id,
        String(line().profile_id),
        productId,
        loader,
      ),
  ],
  deleteIVRSchemeQueryOptions: [
    'fwdSchemaDelete',
    () => builders.deleteIVRSchemeQueryOptions({ productId, schemeId: last(data().fwdSchemas).id }),
  ],

  enableBlackWhiteListQueryOption: [
    'status',
    () => builders.enableBlackWhiteListQueryOption(productId, loader),
  ],
  loadBlackListQueryOptions: ['blackWhiteListInfo', () => builders.loadBlackListQueryOptions(load)],
  addNumberToBlackWhiteListQueryOptions: [
    'status',
    () =>
      builders.addNumberToBlackWhiteListQueryOptions({
        ...load,
        number: '79120000004',
        comment: 'Звонит\nпо ночам',
        type: models.IBlackListNumberType.tel,
      }),
  ],
  updateNumberToBlackWhiteListQueryOptions: [
    'status',
    () =>
      builders.updateNumberToBlackWhiteListQueryOptions({
        ...load,
        numberId: blackNumber().number_id,
        number: '79120000005',
        type: models.IBlackListNumberType.tel,
      }),
  ],
  removeNumberFromBlackListQueryOptions: [
    'status',
    () =>
      builders.removeNumberFromBlackListQueryOptions({
        ...load,
        numberId: blackNumber().number_id,
        type: models.IBlackListNumberType.tel,
      }),
  ],
  setAllowUnknownNumberQueryOptions: [
    'status',
    () => builders.setAllowUnknownNumberQueryOptions({ ...load, allowUnknownNumber: true }),
  ],
  disableBlackWhiteListQueryOption: [
    'status',
    () => builders.disableBlackWhiteListQueryOption(productId, loader),
  ],

  getCallRecTariffQueryOption: ['callRecTariff', () => builders.getCallRecTariffQueryOption(load)],
  setCallRecTariffQueryOption: [
    'callRecTariffStatus',
    () => builders.setCallRecTariffQueryOption({ ...load, mode: models.ICallRecTariffMode.all }),
  ],
  getCallRecModeQueryOption: ['callRecMode', () => builders.getCallRecModeQueryOption(load)],
  setCallRecModeQueryOption: [
    'nothing',
    () => builders.setCallRecModeQueryOption({ ...load, mode: models.ECallRecordModeType.rule }),
  ],
  getCallRecModeAllQueryOption: ['callRecModeAll', () => builders.getCallRecModeAllQueryOption(load)],
  setCallRecModeAllQueryOption: [
    'callRecModeAll',
    () =>
      builders.setCallRecModeAllQueryOption({
        ...load,
        mode: { incoming: true, outgoing: true, internal: false, exclude_members: [{ id: 1 }] },
      }),
  ],
  getCallRecSettingsQueryOption: ['callRecSettings', () => builders.getCallRecSettingsQueryOption(load)],
  setCallRecSettingsQueryOption: [
    'callRecSettings',
    () => builders.setCallRecSettingsQueryOption({ ...load, settings: data().callRecSettings?.data ?? {} }),
  ],
  callRecRuleCreateQueryOption: [
    'status',
    () =>
      builders.callRecRuleCreateQueryOption(productId, { ...rule, member_id: Number(member().id) }, loader),
  ],
  getCallRecRulesQueryOption: ['callRecRules', () => builders.getCallRecRulesQueryOption(load)],
  callRecRuleUpdateQueryOption: [
    'status',
    () => builders.callRecRuleUpdateQueryOption(productId, first(data().callRecRules), loader),
  ],
  callRecRuleDeleteQueryOption: [
    'status',
    () => builders.callRecRuleDeleteQueryOption(productId, Number(first(data().callRecRules).id), loader),
  ],

  callRecordListCycleOptions: [
    'callRecordListData',
    () =>
      builders.callRecordListCycleOptions({
        productId,
        limit: 100,
        dateRange: { fromDate: today.subtract(7, 'day') },
      }),
  ],
  voiceMailListCycleOptions: [
    'widgetsWATSVoiceMail',
    () => builders.voiceMailListCycleOptions({ productId, isWidget: true }),
  ],
  getSettingsQueryOptions: ['voiceMailSettings', () => builders.getSettingsQueryOptions({ productId })],
  editSettingsQueryOptions: [
    'voiceMailSettings',
    () =>
      builders.editSettingsQueryOptions({
        product_id: productId,
        message_duration: 5,
        duplicate_to_mail: true,
        email: 'a@example.ru',
        attach_transcript: false,
        action: models.EAdditionAction.SEND_ONLY_EMAIL,
      }),
  ],

  outgoingQualityCallsCycleOptions: [
    'outgoingQualityCallsData',
    () => builders.outgoingQualityCallsCycleOptions({ ...period, call_duration: 0.5, group_ids: ['1'] }),
  ],
  incomingMissedTimeCycleOptions: [
    'incomingMissedTimeData',
    () => builders.incomingMissedTimeCycleOptions({ ...period, lines: [line().number] }),
  ],
  missedCallsReasonsCycleOptions: [
    'missedCallsReasonsData',
    () => builders.missedCallsReasonsCycleOptions({ ...period, period: 'day' }),
  ],
  missedCallsReasonsHistoryCycleOptions: [
    'missedCallsReasonsHistoryData',
    () => {
      // Relies on the missedCallsReasonsCycleOptions case just above. The end reason is a code
      // from the group part of that report, to agree with the GROUP category sent beside it; a
      // code from another part wouldn't belong to that category.
      const { data: report } = data().missedCallsReasonsData.missedCallsReasonsResult;
      return builders.missedCallsReasonsHistoryCycleOptions({
        ...period,
        limit: 100,
        offset: 0,
        miss_category: models.EMissCategory.GROUP,
        end_reason: first(report?.info.reasons.group.details).code,
      });
    },
  ],
  incomingRecallsRequestCycleOptions: [
    'widgetsWATSIncomingRecallsData',
    () => builders.incomingRecallsRequestCycleOptions({ ...period, isWidget: true }),
  ],
  switchBAOptions: ['switchBALite', () => builders.switchBAOptions({ productId, status: true })],

  receiveSupportCategoriesQueryOptions: [
    'supportCategories',
    () => builders.receiveSupportCategoriesQueryOptions(),
  ],
  receiveSupportRequestsQueryOptions: [
    'supportRequests',
    () => builders.receiveSupportRequestsQueryOptions({ limit: 20 }),
  ],
  receiveSupportRequestQueryOptions: [
    'supportRequest',
    () => builders.receiveSupportRequestQueryOptions(first(data().supportRequests).id),
  ],
  createSupportRequestQueryOptions: [
    'status',
    () =>
      builders.createSupportRequestQueryOptions({
        category: first(first(data().supportCategories?.groups).list),
        subject: 'Тема',
        message: 'Текст',
        fullName: 'Иван',
        email: 'a@example.ru',
      }),
  ],
  createCommentSupportRequestQueryOptions: [
    'status',
    () =>
      builders.createCommentSupportRequestQueryOptions({
        id: first(data().supportRequests).id,
        message: '',
        files: [photo],
      }),
  ],
  supportViewRequestQueryOptions: [
    'status',
    () => builders.supportViewRequestQueryOptions(first(data().supportRequests).id),
  ],

  registrationLegalEnityQueryOption: [
    'status',
    () => builders.registrationLegalEnityQueryOption({ ...applicant, company: 'ООО "Ромашка"' }),
  ],
  registrationIndividualStep1QueryOption: [
    'registrationIndividualStep1',
    () => builders.registrationIndividualStep1QueryOption(applicant),
  ],
  registrationIndividualStep2QueryOption: [
    'registrationIndividualStep2',
    () => builders.registrationIndividualStep2QueryOption({ phone: applicant.phone, code: smsCode }),
  ],
  getListAvailablePlansQueryOption: ['listAvailablePlans', () => builders.getListAvailablePlansQueryOption()],
  registerCustomerQueryOptions: [
    'registrationCustomerResult',
    () =>
      builders.registerCustomerQueryOptions({
        leadId: String(data().registrationIndividualStep2?.leadId),
        planId: first(data().listAvailablePlans?.listPlans).planInfo.planId,
      }),
  ],
  getRegionDictionaryQueryOptions: ['regionDidDictionary', () => builders.getRegionDictionaryQueryOptions()],
  getDidNumbersFreeQueryOptions: [
    'didNumbersFee',
    () => builders.getDidNumbersFreeQueryOptions({ ...load, didPrefix: '495' }),
  ],
  addDidNumbersQueryOptions: [
    'status',
    () => builders.addDidNumbersQueryOptions({ productId, didNumbers: freeNumber(), leadId: '1' }),
  ],
  selfPurchaseUpdateAddressDataQueryOption: [
    'registrationUpdateBillingData',
    () =>
      builders.selfPurchaseUpdateAddressDataQueryOption({
        customerId: '1',
        addressType: models.EAddressTypes.BILL_TO,
        city: 'Орёл',
      }),
  ],
  selfPurchaseUpdatePassportDataQueryOption: [
    'registrationUpdatePassportData',
    () =>
      builders.selfPurchaseUpdatePassportDataQueryOption({
        file: [photo, photo],
        accountId,
        psptSeries: '4510',
        psptNumber: '123456',
        psptIssueBy: 'ОВД',
        psptIssueDate: '01.02.2015',
        psptIssueCode: '770001',
      }),
  ],
  registrationGetAgreementsQueryOptions: [
    'selfPurchaseGetAgreements',
    () => builders.registrationGetAgreementsQueryOptions({ accountId, customerId: '1' }),
  ],
  registrationSetAgreementsQueryOptions: [
    'status',
    () =>
      builders.registrationSetAgreementsQueryOptions({
        accountId,
        agreementIds: agreements().map(({ agreementId }) => agreementId),
        acceptanceIp: '127.0.0.1',
        offerAccepted: '2024-01-01',
      }),
  ],
};

// Runs once before the first case, while the tables above already exist. That is enough because
// the build functions are called later, when the services have their store and the token is known.
beforeAll(async () => {
  ConfigService.setStore(store);
  UpSaleService.setStore(store);
  operator.faults.set({ on: '*', polls: 0 });
  const signIn = { username: 'demo', password: samplePassword, app: 'ruv', device_id: 'test' };
  // The outer parentheses are needed: a line starting with a brace would be read as a block, not
  // as an assignment to the existing token variable. post has already checked that the sign-in
  // succeeded.
  ({ auth_token: token } = await post('/auth/vpbx', JSON.stringify(signIn)));
  const path = '/gateway/direct/security/auth?sign=1&iat=1';
  // Goes straight to the operator, since post would send the wrong method and parse the answer as
  // JSON, while this one is searched as text.
  const cardForm = await operator.handle({ method: 'GET', path, headers: {}, body: '' });
  // The code must follow '?', '&' or ';'. The last one covers an ampersand escaped in HTML: from
  // '&amp;code=ab12&amp;x=1' the group takes 'ab12', stopping at the first character that isn't a
  // letter, digit or underscore. If nothing matches, the card code stays empty.
  cardCode = /[?&;]code=(\w+)/.exec(String(cardForm.body))?.[1] ?? '';
});

// In the order of the table: what one request stored is what the next one asks about.
test.each(Object.entries(cases))(
  '%s is answered, passes its contract and is stored',
  async (_name, [key, build]) => {
    // Building happens right here, so ids are read from the store as the previous cases left it. A
    // case picked out by name can fail for want of those, and one failure can bring down the cases
    // that depend on it.
    const stored = await run(build());
    if (key !== 'nothing') {
      // Null is turned into undefined first, as toBeDefined alone would accept a null answer.
      expect(stored[key] ?? undefined).toBeDefined();
      // Compares the payload with the state after the dispatch: the reducer has to keep the value
      // under the same key and unaltered.
      expect(data()[key]).toEqual(stored[key]);
    }
  },
);

// These builders return the query text itself, so neither the response chain nor the store takes
// part. The first column is the field expected in the answer. Some ids come from the first table's
// data, so this table has to stay below it. Quotes, backslashes, a line break and a brace in the
// password and the group name try the escaping. One builder serves both groupCreate and
// groupUpdate: the latter passes true and a group id.
test.each([
  ['appVersionCheck', () => builders.checkVersionQuery()],
  ['account', () => builders.productsQuery()],
  ['expensesReportResult', () => builders.weekAccountCostsQuery()],
  ['pushNotificationTokenDelete', () => builders.clearPushToken('device')],
  ['accountPasswordUpdate', () => builders.newPassword('new "password" 1\\')],
  [
    'checkMemberContactsOnUnique',
    () => builders.checkMemberContactsOnUniqueQuery({ product_id: productId, phone: '79120000001' }),
  ],
  ['sipUpdate', () => builders.updateSipQuery(productId, '1', member().id, 'ivan', 'example.ru')],
  ['groupCreate', () => builders.createGroupQuery(productId, { name: 'Отдел "А"\\\n}', extension: '778' })],
  ['groupUpdate', () => builders.createGroupQuery(productId, { auto_dial: false }, [], true, group().id)],
  ['groupDelete', () => builders.createDeleteQuery(productId, last(data().groups).id)],
  ['fwdSchemaUpdate', () => builders.editScheme({ id: first(data().fwdSchemas).id, desc: 'Описание' })],
])('%s, which its caller sends itself, is answered', async (field, build) => {
  // The status check inside send still applies; beyond that the field only has to be present and
  // not null.
  expect((await send(build()))[field] ?? undefined).toBeDefined();
});
