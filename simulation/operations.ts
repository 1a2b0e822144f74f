/*
 * Describes as data what a simulated user can do: apply before having an account, change
 * something, or only look. Each entry is a function that takes the scene and returns an action for
 * the application's store, built by the same action creators that the application has; nothing is
 * dispatched here. Changes also carry the operator's name for them, the loader that reports their
 * outcome and a flag for those that must not happen twice. A change may return no action when the
 * scene offers nothing to press, whereas a reading returns one whatever the scene. The comparison
 * at the end sets the shown notices beside the held ones.
 */
import { ILoaderName, Loader, RequestState } from '@/server/loaders';
import {
  EAdditionAction,
  EBpmRequestTypes,
  ECallRecordModeType,
  ECloudStorageExtraSpace,
  IBlackListNumberType,
  ICallRecTariffMode,
} from '@/server/operations/models';
import { createDeleteQuery, createGroupQuery } from '@/server/operations/queryBuilderIndex';
import type { AnyAction } from '@/server/requestOptions';
import {
  accountAC,
  accountCostsAC,
  aniNumbersAC,
  businessAnalyticsAC,
  callsAC,
  employeesAC,
  filtersAC,
  financeAC,
  historyAC,
  IVRAC,
  paymentsAC,
  selfPurchaseAC,
  settingsAC,
  supportAC,
  tariffPlanAC,
  voiceMailAC,
} from '@/store/actionCreatorIndex';
import { getLoadersRequestState } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import type { Account } from '../operator/account';
import { categories } from '../operator/data/support';
import type { ProductState } from '../operator/model';
import type { Random } from '../operator/random';

/** What a user has before him when he presses something. */
export interface Scene {
  /**
   * The application's side, which can lag behind the operator's. A press that depends on what is
   * on the screen, such as deleting an employee or changing the notices, reads this.
   */
  state: RootState;
  /**
   * The exchange that the press is about. Most actions carry it along, so it has to belong to the
   * same exchange as product does.
   */
  productId: string;
  /** The same company and exchange as the operator holds them. */
  account: Account;
  /**
   * Presses that choose a group, a line or a scheme take it from here, so they can name something
   * that the application has not loaded yet.
   */
  product: ProductState;
  /**
   * Every choice within a press is drawn from this and not from Math.random, which takes no seed
   * and so could not repeat a run.
   */
  random: Random;
  /** Makes what this press makes different from all else. */
  mark: number;
  /** What he types as a name; now and then one that the operator refuses. */
  name: string;
}

/**
 * Before is what the press needs to know. It is a whole Scene by default, and only a name and a
 * mark for people who have no account yet, so the compiler stops such a press from reading an
 * exchange that does not exist.
 */
export interface Operation<Before = Scene> {
  /** The operator's name of it. */
  name: string;
  /** No action: there is nothing to press here. */
  press: (scene: Before, loader: Loader) => AnyAction | undefined;
  /** Tells the user how it went. */
  loader: ILoaderName;
  /** Must never happen twice, because it spends money, creates something or disturbs people. */
  isOnce?: boolean;
}

/**
 * Leaves isOnce undefined, which reads as false: an operation made this way may be carried out
 * twice without breaking the rule that isOnce states. The order of the arguments, with press last,
 * keeps each entry of the lists below readable as one call.
 */
const change = <Before = Scene>(
  name: string,
  loader: ILoaderName,
  press: Operation<Before>['press'],
): Operation<Before> => ({ name, press, loader });

/**
 * Takes its arguments from the signature of change, so the two cannot drift apart. The flag is set
 * after the spread and therefore holds whatever change returns. Choose this one for a new entry
 * whose repetition would cost money, create a second record or disturb someone.
 */
const once = <Before = Scene>(...given: Parameters<typeof change<Before>>): Operation<Before> => ({
  ...change(...given),
  isOnce: true,
});

/**
 * The mark makes the number unique to its press: 1234567 gives 79031234567. The mark needs seven
 * digits for a number of that usual length. The same mark also serves as an extension or an amount
 * in other entries, so a request can be traced back to its press by it.
 */
const phoneOf = (mark: number) => `7903${mark}`;
/**
 * The same for every press, so an address cannot tell two requests apart; the name or the mark has
 * to do that.
 */
const email = 'anna@example.ru';

/**
 * Picked from Scene, so a full scene also fits wherever a Blank is asked for.
 */
type Blank = Pick<Scene, 'name' | 'mark'>;

/** What people can do before they have an account. */
export const applications: readonly Operation<Blank>[] = [
  once('registrationLegalEntity', ILoaderName.registrationLegalEntityStart, ({ name, mark }) =>
    selfPurchaseAC.registrationLegalEnityStart({ name, company: name, phone: phoneOf(mark), email }),
  ),
  once('registrationIndividualStep1', ILoaderName.registrationIndividualStep1Start, ({ name, mark }) =>
    selfPurchaseAC.registrationIndividualStep1Start({ name, phone: phoneOf(mark), email }),
  ),
  change('getListAvailablePlans', ILoaderName.listAvailablePlans, () =>
    selfPurchaseAC.getListAvailablePlansStart(),
  ),
];

/** All that users change. A further feature joins with its line. */
export const changes: readonly Operation[] = [
  once('autoPaymentFastpay', ILoaderName.AutoPayment, ({ mark }) => paymentsAC.autoPaymentStart(mark)),
  once('promisedPaymentRegister', ILoaderName.promisedPaymentRegister, (_scene, loader) =>
    paymentsAC.promisedPaymentRegisterStart(loader),
  ),
  once('cloudStorageUpgrade', ILoaderName.cloudStorageUpgrade, ({ productId }, loader) =>
    accountAC.cloudStorageUpgradeStart({ productId, loader, extraSpace: ECloudStorageExtraSpace.EXTRA_1_GB }),
  ),
  once('switchPlan', ILoaderName.switchPlan, ({ productId, random }, loader) =>
    tariffPlanAC.startSwitchPlan({
      productId,
      loader,
      planId: random.pick(['400000024', '400000025', '400000026']),
    }),
  ),
  once('switchTariff', ILoaderName.switchTariff, ({ productId, random }, loader) =>
    tariffPlanAC.startSwitchTariff({ productId, loader, tariffId: random.pick(['1', '2', '3']) }),
  ),
  once('switchSpeechToText', ILoaderName.setSpeechToTextService, ({ productId, random }, loader) =>
    accountAC.setSpeechToTextServiceStart({
      productId,
      loader,
      speechAnalytic: random.chance(0.5),
      speechAnalytic2: false,
      speechAnalyticText: random.chance(0.5),
    }),
  ),
  once('switchBALite', ILoaderName.switchBusinessAnalytics, ({ productId, random }) =>
    businessAnalyticsAC.switchBusinessAnalytics({ productId, status: random.chance(0.5) }),
  ),
  once('bpmCreateRequest', ILoaderName.bpmRequest, ({ name, mark }, loader) =>
    accountAC.bpmRequestStart({ type: EBpmRequestTypes.integrations, name, phone: phoneOf(mark), loader }),
  ),
  once('placeCallbackRequest', ILoaderName.placeCallbackRequest, ({ productId, mark }, loader) =>
    historyAC.placeCallbackRequestStart({
      productId,
      loader,
      callTo: phoneOf(mark),
      callbackTo: '79035551000',
      saveCallbackTo: false,
    }),
  ),
  once('feedbackCreateRequest', ILoaderName.createSupportRequestLoader, ({ name }) =>
    supportAC.createSupportRequestStart({
      category: { id: categories[0].items[0].id },
      subject: name,
      message: name,
      files: [],
      fullName: 'Анна',
      email,
      phone: '79035551000',
    }),
  ),
  once('feedbackCreateComment', ILoaderName.supportCreateCommentLoader, ({ account, name }) => {
    // Takes the first request that the operator holds for this account, whether or not the
    // application has loaded it.
    const [request] = account.support;
    // Without any request, && yields undefined, which means that there is nothing to press. A
    // comment becomes possible only once a support request exists, for instance after
    // feedbackCreateRequest has gone through.
    return (
      request && supportAC.CreateCommentSupportRequestStart({ id: request.id, message: name, files: [] })
    );
  }),
  once('groupCreate', ILoaderName.CreateGroup, ({ productId, name, mark }, loader) =>
    employeesAC.createGroup({
      query: createGroupQuery(productId, { name, extension: String(mark) }),
      loader,
    }),
  ),
  once('memberCreate', ILoaderName.CreateEmployee, ({ productId, name, mark }, loader) =>
    employeesAC.createEmployee({
      productId,
      loader,
      name,
      mobile: phoneOf(mark),
      roleId: '1',
      extension: String(mark),
    }),
  ),
  once('fwdSchemaAdd', ILoaderName.IVRSchemeCreate, ({ productId, name }, loader) =>
    IVRAC.addIVRSchemeStart({ productId, loader, name, data: [] }),
  ),
  once('addNumberIntoBlackWhiteList', ILoaderName.AddNumberToBlackList, ({ productId, name, mark }, loader) =>
    IVRAC.addNumberToBlackListStart({
      productId,
      loader,
      number: phoneOf(mark),
      comment: name,
      type: IBlackListNumberType.tel,
    }),
  ),
  once('callRecRuleCreate', ILoaderName.callRecRuleCreate, ({ name, mark }, loader) =>
    accountAC.callRecRuleCreateStart({
      loader,
      rule: {
        active: true,
        incoming: true,
        outgoing: true,
        internal: false,
        number: phoneOf(mark),
        desc: name,
      },
    }),
  ),
  once('receipt', ILoaderName.GetReceipt, ({ mark }, loader) =>
    financeAC.getReceiptStart({
      name: 'Анна',
      address: 'Москва',
      amountPayment: mark,
      date: '01.03.2026',
      email,
      loader,
    }),
  ),
  once('invoice', ILoaderName.GetInvoice, ({ mark }, loader) =>
    financeAC.getInvoiceStart({ amountPayment: mark, email, invoiceType: 'with_vat', loader }),
  ),

  change('groupDelete', ILoaderName.DeleteGroup, ({ productId, product, random }, loader) =>
    product.groups.length
      ? employeesAC.deleteGroup({
          query: createDeleteQuery(productId, random.pick(product.groups).id),
          loader,
        })
      : undefined,
  ),
  change('memberDelete', ILoaderName.DeleteEmployee, ({ state, random }, loader) => {
    // Picks from the employees on the screen and not from the operator's, because the action takes
    // the whole member as the application holds it. The one picked may already be gone at the
    // operator, for example when an earlier deletion succeeded but its answer was lost.
    const { members } = state.graphAPI.data;
    // An empty list, as before the employees are first loaded, leaves nothing to press, and pick
    // is not called on it.
    return members.length ? employeesAC.deleteEmployee({ member: random.pick(members), loader }) : undefined;
  }),
  change('numberDescUpdate', ILoaderName.NumberDescUpdate, ({ product, random, name }) => {
    // Expects the exchange to have at least one line, as there is no branch for an empty list. The
    // line is kept in a variable because both its ids are needed below.
    const line = random.pick(product.lines);
    // Both ids must come from the same line; picking twice could join the number of one line with
    // the region of another. The typed name serves as the new description.
    return IVRAC.numberDescUpdateStart(line.abonent_id, name, line.region_id);
  }),
  change('removeNumberFromBlackWhiteList', ILoaderName.RemoveNumberFromBlackList, (scene, loader) => {
    // Takes the first entry and not a random one; number is the whole record, or undefined when
    // the black list is empty.
    const [number] = scene.product.black.list_numbers;
    // The same type with which addNumberIntoBlackWhiteList adds its numbers.
    const type = IBlackListNumberType.tel;
    const { productId } = scene;
    // The record is an object, so && stops only when there is none, and the undefined that results
    // means nothing to press. The entry is removed by its number_id, not by the phone number.
    return (
      number && IVRAC.removeNumberFromBlackListStart({ productId, loader, type, numberId: number.number_id })
    );
  }),
  change('changeBlackWhiteListMode', ILoaderName.SetAllowUnknownNumber, ({ productId, random }, loader) =>
    IVRAC.setAllowUnknownNumberStart({ productId, loader, allowUnknownNumber: random.chance(0.5) }),
  ),
  change('fwdSchemaActivate', ILoaderName.ActivateScheme, ({ productId, product, random }, loader) =>
    product.schemes.length
      ? IVRAC.activateFwdSchemaStart(
          random.pick(product.schemes).id,
          random.pick(product.lines).profile_id,
          productId,
          loader,
        )
      : undefined,
  ),
  change('callRecTariff', ILoaderName.SetCallRecTariff, ({ productId, random }, loader) =>
    accountAC.setCallRecTariffStart({
      productId,
      loader,
      mode: random.pick(Object.values(ICallRecTariffMode)),
    }),
  ),
  change('callRecMode', ILoaderName.SetCallRecMode, ({ productId, random }, loader) =>
    accountAC.setCallRecModeStart({
      productId,
      loader,
      mode: random.pick(Object.values(ECallRecordModeType)),
    }),
  ),
  change('settings', ILoaderName.setNotification, ({ state, random }) =>
    state.graphAPI.data.settings
      ? settingsAC.setSettings({
          [random.pick(['notifications_payments', 'notifications_missed_calls'])]: random.pick(['yes', 'no']),
        })
      : undefined,
  ),
  change('voiceMailSettings', ILoaderName.voiceMailSettings, ({ productId, random }) =>
    voiceMailAC.editVoiceMailSettings({
      product_id: productId,
      duplicate_to_mail: random.chance(0.5),
      email,
      attach_transcript: false,
      action: EAdditionAction.SEND_ONLY_EMAIL,
    }),
  ),
];

/** All that users only look at. */
export const readings: readonly ((scene: Scene) => AnyAction)[] = [
  ({ productId }) => employeesAC.getEmployees({ productId }),
  ({ productId }) => employeesAC.getEmployees({ productId, isList: true, page: 0 }),
  ({ productId }) => employeesAC.getGroups({ productId }),
  ({ productId }) => aniNumbersAC.loadAniNumbersStart(productId),
  ({ productId }) => IVRAC.loadIncomeLinesStart(productId),
  ({ productId }) => IVRAC.getFwdSchemas(productId),
  ({ productId }) => tariffPlanAC.startLoadPlanInfo({ productId, loader: new Loader(ILoaderName.planInfo) }),
  () => supportAC.receiveCategoryStart(),
  ({ random }) => supportAC.receiveRequestsStart({ offset: random.pick([0, 0, 20]), limit: 20 }),
  () => paymentsAC.loadAutoPaymentCardInfoStart(),
  () => accountCostsAC.receiveWeekAccountCostsStart(),
  () => accountCostsAC.receiveMonthAccountCostsStart(),
  ({ random }) => callsAC.setFilter({ period: random.pick([dateUnit.day, dateUnit.week]) }),
  ({ random }) =>
    historyAC.setFilter({
      screen: IHistoryScreensNames.History,
      offset: random.pick([0, 0, 100]),
      limit: 100,
    }),
  () => filtersAC.setFilters({ screen: IHistoryScreensNames.CallRecordList, offset: 0, limit: 20 }),
  () => filtersAC.setFilters({ screen: IHistoryScreensNames.VoiceMailList, offset: 0, limit: 20 }),
  () => businessAnalyticsAC.setFilter({ period: dateUnit.week }),
];

/** What the application shows before the operator has agreed to it, beside what the operator holds in the end. */
export const mirrors: Readonly<Record<string, (scene: Scene) => [shown: unknown, held: unknown]>> = {
  'the notices': ({ state, account }) => {
    // Falls back to 'yes' when the operator has no settings for this push token, so a user who
    // never changed the notices is expected to see them switched on.
    const held = account.pushTokens.get(state.app.pushToken)?.notifications_payments ?? 'yes';
    // Any other state, such as a reading that is under way or has failed, means that the store
    // proves nothing about the operator.
    const isKnown = getLoadersRequestState(state, ILoaderName.getPushSettings) === RequestState.success;
    // When the settings are not known, the held value stands on both sides and the pair is equal.
    // When they are known but missing from the store, shown is undefined and differs from the held
    // value.
    return [isKnown ? state.graphAPI.data.settings?.notifications_payments : held, held];
  },
};
