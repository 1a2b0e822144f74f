/*
 * What users can change. A further change joins with one line in `changes`:
 *
 *   change('callRecMode', ILoaderName.SetCallRecMode, ({ productId, random }, loader) => accountAC.setCallRecModeStart(…))
 *
 * that is the operator's name of it, the loader that tells how it went, and what a press dispatches, or nothing where
 * there is nothing to press. `once` takes its place for what must never happen twice (money, new records, calls), and
 * `merged` where several presses go out as one request. `judged` goes around it where the loader ends well with any
 * answer, so that the screen itself has to look for a refusal. Take what is typed from the scene: `name`, or `mark` in
 * numbers. Last may stand what its screen reads again after the answer: only what the store's table of stale things
 * leaves to it.
 *
 * All else follows by itself: users press it at any moment, also while it runs, and `checks.ts` holds the request that
 * the press asks for against those that the operator has accepted. What screens show before the operator agrees
 * belongs into `mirrors.ts`.
 */
import { ILoaderName, Loader } from '@/server/loaders';
import {
  type CallRecRule,
  EAdditionAction,
  EBpmRequestTypes,
  ECallRecordModeType,
  ECloudStorageExtraSpace,
  EPaymentPeriodsCodes,
  IBlackListNumberType,
  ICallRecTariffMode,
} from '@/server/operations/models';
import type { ServerData } from '@/server/operations/serverData';
import {
  accountAC,
  businessAnalyticsAC,
  employeesAC,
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
import { readAgain } from '@/store/requests/stale';
import { getCallsRecTariff } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { categories } from '../operator/data/support';
import { change, judged, merged, type Operation, once, type Paper } from './scene';

/** Whoever buys in several parts has the exchange read once all have ended. */
const readExchange = (productId: string, state: RootState) => readAgain(['exchange'], productId, state);

/** How an exchange records, as the screen of its settings reads it. */
export const readRecording = (productId: string) => [
  accountAC.getCallRecModeStart({ productId, loader: new Loader(ILoaderName.GetCallRecMode) }),
  accountAC.getCallRecSettingsStart({ productId, loader: new Loader(ILoaderName.GetCallRecSettings) }),
  accountAC.getCallRecModeAllStart({ productId, loader: new Loader(ILoaderName.GetCallRecModeAll) }),
];
/**
 * Builds one action where `readRecording` builds a list of them. The creation, the deletion and
 * the update of a recording rule give it as their last argument, so that the list of rules is read
 * again after the answer. The call makes a `Loader` of its own, so this reading doesn't share one
 * with the press before it.
 */
export const readRules = (productId: string) =>
  accountAC.getCallRecRulesStart({ productId, loader: new Loader(ILoaderName.GetCallRecRules) });

/** The lists that are open, as their screens read them for another exchange. */
export const readLists = (productId: string, { groupsList, widgetsWATSGroups, membersList }: ServerData) => [
  ...(groupsList.list.length || widgetsWATSGroups
    ? [
        employeesAC.getGroups({ productId, searchText: '', isList: true }),
        employeesAC.getGroups({ productId, searchText: '', isList: true, isWidget: true }),
      ]
    : []),
  ...(membersList.list.length ? [employeesAC.getEmployees({ productId, isList: true })] : []),
];

/**
 * Puts the digits of the mark behind a fixed prefix without padding or cutting: the mark 1234567
 * gives `79031234567`. The mark has to stay in one piece, because `happenedTwice` and `strayed` in
 * `checks.ts` look for `String(mark)` in the text of the requests to tell whose press they belong
 * to.
 */
const phoneOf = (mark: number) => `7903${mark}`;
/**
 * The same for each press that uses it, so it can't tell one request from another. Where presses
 * must be told apart, the mark or the name beside it does that; `voiceMailSettings` builds an
 * address of its own from the mark for this reason.
 */
const email = 'anna@example.ru';
/**
 * The part that stays the same in each order of a number. `addDidNumbers` spreads it and adds
 * `didNumber` from the mark, so 1234567 orders `74951234567`. Only that field differs between two
 * orders, and by it `happenedTwice` finds a number that was ordered twice by one press.
 */
const numberOnOffer = {
  didSerial: 1,
  numFormated: '',
  beautyRating: 1,
  beautyRatingString: '',
  numCategory: 1,
  installCost: 0,
  didStat: 1,
  provRegionId: 1,
  providedId: 1,
};

/** What people can do before they have an account. */
export const applications: readonly Operation<Paper>[] = [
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

/**
 * The first argument of an entry must be spelled exactly as the operator's answer spells it:
 * `isDone` in `checks.ts` looks it up among the operations of a request and in `answer.body.data`.
 * With another spelling no request counts as done, and `untrue` reports each success as not saved.
 * `groupUpdate` is also written out in `checks.ts` and `colleague.ts`, so renaming it here alone
 * would silence `cameBack`. Where a `once` request carries the mark, it is counted for each press;
 * without it, as in `switchPlan`, there may just be no more done requests than presses.
 */
export const changes: readonly Operation[] = [
  judged(
    once('autoPaymentFastpay', ILoaderName.AutoPayment, ({ state, mark }) =>
      state.graphAPI.data.autoPaymentCardInfo?.cardInfo ? paymentsAC.autoPaymentStart(mark) : undefined,
    ),
  ),
  once('promisedPaymentRegister', ILoaderName.promisedPaymentRegister, (_scene, loader) =>
    paymentsAC.promisedPaymentRegisterStart(loader),
  ),
  once('autoPaymentAttachCard', ILoaderName.AutoPaymentAttachCard, ({ account, mark, enterCard }, loader) =>
    paymentsAC.autoPaymentAttachCard({
      accountId: String(account.id),
      code: enterCard(`220000******${String(mark).slice(-4)}`),
      chargeLimit: mark,
      selectedPeriod: EPaymentPeriodsCodes.week,
      redirectUri: 'https://cabinet.example.ru/',
      loader,
    }),
  ),
  once('cloudStorageUpgrade', ILoaderName.cloudStorageUpgrade, ({ productId, product: { cloud } }, loader) =>
    accountAC.cloudStorageUpgradeStart({
      productId,
      loader,
      extraSpace: ECloudStorageExtraSpace.EXTRA_1_GB,
      seen: cloud.available_space + cloud.occupied_space,
    }),
  ),
  // What is in use isn't sold.
  once('switchPlan', ILoaderName.switchPlan, ({ productId, product, random }, loader) =>
    tariffPlanAC.startSwitchPlan({
      productId,
      loader,
      seen: product.planId,
      planId: random.pick(['400000024', '400000025', '400000026'].filter((id) => id !== product.planId)),
    }),
  ),
  once('switchTariff', ILoaderName.switchTariff, ({ productId, product, random }, loader) =>
    tariffPlanAC.startSwitchTariff({
      productId,
      loader,
      tariffId: random.pick(['1', '2', '3'].filter((id) => id !== product.tariff.id)),
    }),
  ),
  once('switchSpeechToText', ILoaderName.setSpeechToTextService, ({ productId, product, mark }, loader) =>
    product.speech.SPEECH_ANLT_PAY2
      ? undefined
      : accountAC.setSpeechToTextServiceStart({ productId, loader, speechAnalytic2: true, limit: mark }),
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
    // The comment goes to the first request of the account. Without requests `request` is
    // undefined, and the `&&` below hands that on, so there is nothing to press.
    const [request] = account.support;
    return (
      request && supportAC.CreateCommentSupportRequestStart({ id: request.id, message: name, files: [] })
    );
  }),
  once('groupCreate', ILoaderName.CreateGroup, ({ productId, name, mark }, loader) =>
    employeesAC.createGroup({
      productId,
      settings: { name, extension: String(mark) },
      loader,
    }),
  ),
  once('memberCreate', ILoaderName.CreateEmployee, ({ state, productId, name, mark, random }, loader) =>
    employeesAC.createEmployee({
      productId,
      isFeeAccepted: true,
      loader,
      name,
      mobile: phoneOf(mark),
      roleId: random.pick(['1', '21']),
      extension: String(mark),
      groups: state.graphAPI.data.groups.filter(() => random.chance(0.2)),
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
  once('addDidNumbers', ILoaderName.addDidNumbers, ({ productId, mark }) =>
    selfPurchaseAC.addDidNumbers({
      productId,
      didNumbers: { ...numberOnOffer, didNumber: `7495${mark}` },
      leadId: '1',
    }),
  ),
  once(
    'callRecRuleCreate',
    ILoaderName.callRecRuleCreate,
    ({ name, mark }, loader) =>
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
    readRules,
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
          productId,
          groupId: random.pick(product.groups).id,
          loader,
        })
      : undefined,
  ),
  change('memberDelete', ILoaderName.DeleteEmployee, ({ state, random }, loader) => {
    // Taken from the store and not from the operator's `product`, as `groupDelete` does with its
    // groups: only somebody whom the application has loaded can be deleted. Until a list has been
    // read there may be nobody.
    const { members } = state.graphAPI.data;
    // The length is tested before the pick, so an empty list ends as nothing to press. The whole
    // member goes into the action, not just an id.
    return members.length ? employeesAC.deleteEmployee({ member: random.pick(members), loader }) : undefined;
  }),
  judged(
    change('numberDescUpdate', ILoaderName.NumberDescUpdate, ({ product, random, name }) => {
      // Counts on at least one line in the exchange: other than with groups or schemes, there is
      // no way out for an empty list. It is picked once and kept, because the two ids below must
      // belong to the same line; two picks could mix the subscriber of one with the region of
      // another.
      const line = random.pick(product.lines);
      // Goes without a loader of this press, as the creator is given only the line's ids and the
      // new description. `judged` around it leaves the verdict to the screen.
      return IVRAC.numberDescUpdateStart(line.abonent_id, name, line.region_id);
    }),
  ),
  change('removeNumberFromBlackWhiteList', ILoaderName.RemoveNumberFromBlackList, (scene, loader) => {
    // Takes the first entry, the same one that `updateNumberIntoBlackWhiteList` changes. Both
    // presses therefore meet on one record, and a removal can come while a change of it is still
    // under way. An empty list gives undefined and nothing to press.
    const [number] = scene.product.black.list_numbers;
    // The same type under which `addNumberIntoBlackWhiteList` puts numbers on the list.
    const type = IBlackListNumberType.tel;
    const { productId } = scene;
    return (
      number && IVRAC.removeNumberFromBlackListStart({ productId, loader, type, numberId: number.number_id })
    );
  }),
  change('updateNumberIntoBlackWhiteList', ILoaderName.UpdateNumberToBlackList, (scene, loader) => {
    const { productId, product, name, mark } = scene;
    // Again the first entry, so that changes and removals compete for one record.
    const [entry] = product.black.list_numbers;
    const type = IBlackListNumberType.tel;
    // Made from the mark, so two changes of the same entry ask for different numbers and
    // `overtaken` can tell the older request from the newer one.
    const number = phoneOf(mark);
    // `opened` holds the entry as it was before, next to the new number and comment. A missing
    // number or comment becomes an empty text there; `??` leaves other values as they are, also a
    // text that is empty already.
    return (
      entry &&
      IVRAC.updateNumberToBlackListStart({
        productId,
        loader,
        type,
        numberId: entry.number_id,
        opened: { number: entry.number ?? '', comment: entry.comment ?? '' },
        number,
        comment: name,
      })
    );
  }),
  change('changeBlackWhiteListMode', ILoaderName.SetAllowUnknownNumber, ({ productId, product }, loader) =>
    IVRAC.setAllowUnknownNumberStart({
      productId,
      loader,
      allowUnknownNumber: !product.black.allow_unknown_number,
    }),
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
  once(
    'callRecTariff',
    ILoaderName.SetCallRecTariff,
    ({ productId, product, random, state }, loader) => {
      // Leaves out the mode that the exchange has now, so the order asks for a real change. If the
      // present tariff equals none of the values, all of them stay open to the pick.
      const modes = Object.values(ICallRecTariffMode).filter((mode) => mode !== product.recording.tariff);
      // Shared by both ways of ordering below. Since both get the same loader, the press learns
      // how it went in the same place, whichever way was taken.
      const order = { productId, loader, mode: random.pick(modes) };
      // What the store knows of the tariffs at the moment of the press, while the modes above are
      // filtered by what the operator holds. The two can differ when the store has not read the
      // latest change.
      const seen = { tariffs: getCallsRecTariff(state) };
      // A 0 takes `connectRecordingStart`, anything else the plain order; only the former is told
      // what the user has seen. Both count as `callRecTariff`, so `happenedTwice` holds the sum of
      // both ways against the number of presses.
      return random.int(0, 1)
        ? accountAC.setCallRecTariffStart(order)
        : accountAC.connectRecordingStart({ ...order, seen });
    },
    readExchange,
  ),
  change(
    'callRecMode',
    ILoaderName.SetCallRecMode,
    ({ productId, product, random }, loader) =>
      accountAC.setCallRecModeStart({
        productId,
        loader,
        mode: random.pick(
          Object.values(ECallRecordModeType).filter((mode) => mode !== product.recording.mode),
        ),
      }),
    (productId, state) => [...readExchange(productId, state), ...readRecording(productId)],
  ),
  merged('settings', ILoaderName.setNotification, ({ state, random }) =>
    state.graphAPI.data.settings
      ? settingsAC.setSettings({
          [random.pick(['notifications_payments', 'notifications_missed_calls'])]: random.pick(['yes', 'no']),
        })
      : undefined,
  ),
  change('voiceMailSettings', ILoaderName.voiceMailSettings, ({ productId, random, mark }) =>
    voiceMailAC.editVoiceMailSettings({
      product_id: productId,
      opened: { duplicate_to_mail: false, attach_transcript: false },
      duplicate_to_mail: random.chance(0.5),
      email: `box${mark}@example.ru`,
      attach_transcript: false,
      action: EAdditionAction.SEND_ONLY_EMAIL,
    }),
  ),
  change('memberUpdate', ILoaderName.UpdateEmployee, ({ state, random, name }, loader) => {
    // From the store, since the update starts from the record as the user has it on the screen,
    // which may lag behind the operator's.
    const { members } = state.graphAPI.data;
    // Stays undefined while no members are loaded; the return below passes that on as nothing to
    // press.
    const oldMember = members.length ? random.pick(members) : undefined;
    // The spread makes a copy, so `oldMember` keeps its former name and the two differ in the name
    // alone. With `{ name: 'A', department: 'X' }` and the new name B, the member becomes `{ name:
    // 'B', department: 'X' }`. A colleague may write another department meanwhile, and `undone`
    // looks whether that survives this save.
    return oldMember && employeesAC.updateEmployee({ member: { ...oldMember, name }, oldMember, loader });
  }),
  merged('groupUpdate', ILoaderName.AddEmployeesToGroup, ({ state, random }, loader) => {
    // The whole list is needed, not just one group, because `changeGroups` gets all groups with
    // the changed one in its place.
    const { groups } = state.graphAPI.data;
    // An element of `groups` itself, not a copy: the comparison by identity below finds its place
    // only because of that.
    const group = groups.length ? random.pick(groups) : undefined;
    // Covers three cases at once: no group loaded, a group without a list of members, and an empty
    // list. In none of them is there anybody to take out, and `slice` would throw on a missing
    // list.
    if (!group?.members?.length) return undefined;
    // Takes out whoever is listed first: of a, b and c there remain b and c, and a single member
    // leaves the group empty. `joinGroup` in `colleague.ts` relies on this when it compares the
    // first member with the one whom the colleague has added, so another choice here must be
    // followed there. `slice` copies, so the store's own list stays as it is.
    const members = group.members.slice(1);
    // Replaces the one group and hands on the others as the same objects, in the same order.
    // `cameBack` finds out who is gone by comparing this list with the groups before the press.
    const changed = groups.map((other) => (other === group ? { ...group, members } : other));
    // Names only the one group that was changed. `cameBack` reads just the first id of
    // `updateGroupsList`, so a press that changed several groups would be checked for the first
    // alone.
    return employeesAC.changeGroups(changed, [group.id], loader);
  }),
  judged(
    change('autoPaymentChangeStatus', ILoaderName.EditAutoPayment, ({ state, random, mark }, loader) => {
      // Undefined while the store has no information on automatic payments and also when that has
      // no card. Either way there is nothing to edit.
      const cardInfo = state.graphAPI.data.autoPaymentCardInfo?.cardInfo;
      // `opened` is the card as the store has it, and the second is a copy with a new state and
      // the mark as `autoPay`. The state and `onlyChangeStatus` are drawn separately, so the mark
      // is also handed over where only the status is to change.
      return cardInfo
        ? paymentsAC.startEditAutoPayment({
            opened: cardInfo,
            cardInfo: { ...cardInfo, active: random.chance(0.5), autoPay: mark },
            loader,
            onlyChangeStatus: random.chance(0.5),
          })
        : undefined;
    }),
  ),
  change('autoPaymentDetachCard', ILoaderName.AutoPaymentDetachCard, ({ account }, loader) =>
    account.card
      ? paymentsAC.autoPaymentDetachCard({
          accountId: String(account.id),
          seen: account.card.cardNum,
          loader,
        })
      : undefined,
  ),
  judged(
    change(
      'callRecSettings',
      ILoaderName.SetCallRecSettings,
      ({ productId, random, mark }, loader) =>
        accountAC.setCallRecSettingsStart({
          productId,
          loader,
          opened: {},
          settings: { rec_on_demand: random.chance(0.5), call_rec_file_format: `%date%_${mark}` },
        }),
      readRecording,
    ),
  ),
  change(
    'callRecModeAll',
    ILoaderName.SetCallRecModeAll,
    ({ productId, product, random, mark }, loader) =>
      accountAC.setCallRecModeAllStart({
        productId,
        loader,
        opened: product.recording.all,
        mode: {
          incoming: random.chance(0.5),
          outgoing: true,
          internal: false,
          exclude_members: [...product.recording.all.exclude_members, { id: mark }],
        },
      }),
    readRecording,
  ),
  change(
    'callRecRuleDelete',
    ILoaderName.callRecRuleDelete,
    ({ product }, loader) => {
      // The first rule is also the one that `callRecRuleUpdate` saves and whose address a
      // colleague changes, so deletion, update and foreign work meet on one record.
      const [rule] = product.recording.rules;
      // Needs the id of the rule but no exchange; the exchange comes in only with `readRules`,
      // which reads the list afterwards. Without rules the `&&` yields undefined and nothing is
      // pressed.
      return rule && accountAC.callRecRuleDeleteStart({ ruleId: rule.id, loader });
    },
    readRules,
  ),
  change(
    'callRecRuleUpdate',
    ILoaderName.callRecRuleUpdate,
    ({ product, name }, loader) => {
      // Undefined when the exchange has no rules, which the return below has to catch.
      const [rule] = product.recording.rules;
      // The cast only satisfies the type checker and changes nothing at run time: without rules
      // `opened` is undefined too. So it may be used only behind the test of `rule`.
      const opened = rule as CallRecRule;
      // Only the description differs from `opened`; all other fields are copied as they are. Among
      // them is the address that a colleague may write into this very rule, and `undone` reports
      // it if this save puts the former one back.
      return rule && accountAC.callRecRuleUpdateStart({ opened, rule: { ...opened, desc: name }, loader });
    },
    readRules,
  ),
  once('enableBlackWhiteList', ILoaderName.EnableBlackWhiteList, (_scene, loader) =>
    accountAC.enableBlackWhiteListStart(loader),
  ),
  change('disableBlackWhiteList', ILoaderName.DisableBlackWhiteList, (_scene, loader) =>
    accountAC.disableBlackWhiteListStart(loader),
  ),
  judged(
    change('fwdSchemaDelete', ILoaderName.NoLoader, ({ productId, product, random }) =>
      product.schemes.length
        ? IVRAC.deleteIVRSchema({ productId, schemeId: random.pick(product.schemes).id })
        : undefined,
    ),
  ),
  change('fwdSchemaSettingsUpdate', ILoaderName.IVRSchemesEdit, ({ productId, product, name }, loader) => {
    // The first scheme, whereas activating and deleting pick any of them, so these presses can hit
    // the same one at times.
    const [scheme] = product.schemes;
    // `data` is an empty list both before and after, so the name is the only thing that this press
    // changes. Without schemes it yields undefined, and nothing is pressed.
    return (
      scheme &&
      IVRAC.editIVRSchemeStart({
        productId,
        loader,
        schemeId: scheme.id,
        name,
        data: [],
        opened: { name: scheme.name, data: [] },
      })
    );
  }),
];
