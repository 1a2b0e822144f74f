import {
  callRecTariffLoader,
  getCloudStorageInfoLoader,
  getSpeechToTextServiceLoader,
  ILoaderName,
  isRequestStateLoading,
  Loader,
  planInfoLoader,
  productInfoLoader,
  tariffInfoLoader,
} from '@/server/loaders';
import { ECallRecordModeType } from '@/server/operations/models';
import type { AnyAction } from '@/server/requestOptions';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import {
  accountAC,
  aniNumbersAC,
  employeesAC,
  IVRAC,
  paymentsAC,
  productAC,
  tariffPlanAC,
} from '../actionCreatorIndex';
import {
  AccountActions,
  BusinessAnalyticsActions,
  EmployeesActions,
  FinanceActions,
  HistoryActions,
  IVRActions,
  PaymentsActions,
  SelfPurchaseActions,
  SettingsActions,
  SupportActionTypes,
  TariffPlanActions,
  VoiceMailAction,
} from '../actionTypeIndex';
import type { ActionOfType, StoreAction } from '../base/action';
import type { GroupSaving } from '../employees/actions';
import { readCallsCard, readSoundsCard } from '../history/cards';
import { getHiddenServicesList } from '../product/groupServices';
import {
  getCurrentProductInfo,
  getLoadersRequestState,
  getProduct,
  getProductId,
  getProductRoles,
  getSingleEmployee,
} from '../selectorIndex';
import type { RootState } from '../state';
import { changedFields } from './layOver';

/** What several places show and none of them reads when it opens. */
export type Topic =
  | 'account'
  /** The bound bank card with its automatic payment. */
  | 'card'
  /** The options of the exchange with their prices. The home screen's cards follow them. */
  | 'services'
  | 'tariff'
  | 'storage'
  /** The speech services, and the banners that offer them. */
  | 'speech'
  | 'members'
  /** The employee whose page is open. */
  | 'member'
  | 'memberPages'
  | 'groups'
  | 'groupPages'
  /** The home screen's cards that name employees and groups. */
  | 'callCards'
  | 'numbers'
  | 'schemes'
  | 'blackList'
  /** All of the exchange: a bought option may change anything. */
  | 'exchange';

/** Whether somebody has opened it. What is still on its way may be older than the change. */
const isOpened = (state: RootState, data: unknown, loader: ILoaderName) =>
  Boolean(data) || isRequestStateLoading(getLoadersRequestState(state, loader));

/** How each is read. What nobody has opened isn't read. */
const readings: Readonly<Record<Topic, (productId: string, state: RootState) => AnyAction[]>> = {
  // The start of the home screen would drop the chosen exchange for a moment.
  account: () => [paymentsAC.autoPaymentSuccess()],
  card: () => [paymentsAC.loadAutoPaymentCardInfoStart()],
  services: (productId) => [productAC.startLoadProductInfo({ productId, loader: productInfoLoader })],
  tariff: (productId) => [
    accountAC.getCallRecTariffStart({ productId, loader: callRecTariffLoader }),
    tariffPlanAC.startLoadPlanInfo({ productId, loader: planInfoLoader }),
    tariffPlanAC.startLoadTariffInfo({ productId, loader: tariffInfoLoader }),
  ],
  storage: (productId) => [
    accountAC.getCloudStorageInfoStart({ productId, loader: getCloudStorageInfoLoader }),
  ],
  speech: (productId) => [
    accountAC.getSpeechToTextServiceStart({ productId, loader: getSpeechToTextServiceLoader }),
    accountAC.getBannerStart(new Loader(ILoaderName.getBanner)),
  ],
  members: (productId) => [employeesAC.getEmployees({ productId })],
  member: (productId, state) => {
    const memberId = getSingleEmployee(state)?.id;
    return memberId ? [employeesAC.getEmployee({ productId, memberId })] : [];
  },
  memberPages: (productId, state) => {
    const { list, page } = state.graphAPI.data.membersList;
    return isOpened(state, page, ILoaderName.MembersList)
      ? [employeesAC.getEmployees({ productId, isList: true, heldRows: list.length })]
      : [];
  },
  groups: (productId) => [employeesAC.getGroups({ productId })],
  groupPages: (productId, state) => {
    const { groupsList, widgetsWATSGroups } = state.graphAPI.data;
    return [
      ...(isOpened(state, groupsList.page, ILoaderName.PagedGroups)
        ? [employeesAC.getGroups({ productId, isList: true, heldRows: groupsList.list.length })]
        : []),
      ...(isOpened(state, widgetsWATSGroups, ILoaderName.WidgetGroups)
        ? [employeesAC.getGroups({ productId, isList: true, isWidget: true })]
        : []),
    ];
  },
  callCards: (productId, state) => {
    const { widgetsWATSCalls, widgetsWATSCallRecords } = state.graphAPI.data;
    return [
      ...(isOpened(state, widgetsWATSCalls, ILoaderName.HistoryWidget) ? [readCallsCard()] : []),
      ...(isOpened(state, widgetsWATSCallRecords, ILoaderName.CallRecordWidget)
        ? [readSoundsCard(productId, IHistoryScreensNames.CallRecordList)]
        : []),
    ];
  },
  numbers: (productId) => [aniNumbersAC.loadAniNumbersStart(productId)],
  schemes: (productId) => [IVRAC.getFwdSchemas(productId)],
  blackList: (productId) => [
    IVRAC.loadBlackListStart({ productId, loader: new Loader(ILoaderName.LoadBlackList) }),
  ],
  exchange: (_productId, state) => [productAC.setProduct(getProduct(state))],
};

/** These are the same whichever exchange is chosen. */
const OF_ACCOUNT: readonly Topic[] = ['account', 'card'];

/** Reads topics again. What belongs to another exchange is read when that is chosen. */
export const readAgain = (topics: readonly Topic[], productId: string, state: RootState): AnyAction[] => {
  const isChosen = productId === getProductId(state);
  return [...new Set(topics)]
    .filter((topic) => isChosen || OF_ACCOUNT.includes(topic))
    .flatMap((topic) => readings[topic](productId, state));
};

type Payload<T extends StoreAction['type']> = ActionOfType<T> extends { payload: infer P } ? P : undefined;

/** Some changes touch more or less by what they say. */
type Touched<T extends StoreAction['type']> =
  readonly Topic[] | ((payload: Payload<T>, state: RootState) => readonly Topic[]);

/** A bought option has its price, too. */
const SOLD: readonly Topic[] = ['services', 'account'];

const soldIf = (isPaid?: boolean) => (isPaid ? SOLD : []);

/** The options that the user agreed to, and those that come with his other choices. */
const soldWithGroup = ({ paidServices = [], settings }: GroupSaving, state: RootState) =>
  soldIf(paidServices.length + getHiddenServicesList(settings, getCurrentProductInfo(state)).length > 0);

/** Of a role that isn't known the price isn't either. */
const soldRole = (state: RootState, roleId?: string | null) =>
  soldIf(Boolean(roleId) && getProductRoles(state).find(({ id }) => id === roleId)?.is_paid !== false);

/** Calls name employees and groups together with their internal numbers. */
const isCalledAnew = (changed: readonly string[]) =>
  changed.includes('name') || changed.includes('extension');

/**
 * What each change makes stale elsewhere. A change without a line fails while it is being built; an empty one says that
 * it touches nothing but what its own screen reads.
 */
export const touched: { readonly [T in StoreAction['type']]?: Touched<T> } = {
  [EmployeesActions.CreateGroup]: (saving, state) => [
    'groups',
    'groupPages',
    ...soldWithGroup(saving, state),
  ],
  [EmployeesActions.EditGroup]: (saving, state) => {
    const changed = changedFields(saving.opened, saving.settings);
    if (!changed.length && !saving.paidServices?.length) return [];
    return [
      'groups',
      'groupPages',
      'member',
      ...(isCalledAnew(changed) ? (['callCards'] as const) : []),
      ...soldWithGroup(saving, state),
    ];
  },
  [EmployeesActions.DeleteGroup]: ['groups', 'groupPages', 'members', 'member', 'callCards'],
  [EmployeesActions.ChangeGroups]: ['groups', 'members', 'member'],
  [EmployeesActions.UpdateGroupMembers]: ['groups', 'members', 'member'],
  [EmployeesActions.moveMemberToNewGroup]: ['groups', 'members', 'member'],
  // One beyond those that the plan includes costs money.
  [EmployeesActions.CreateEmployee]: ({ roleId, groups }, state) => [
    'members',
    'memberPages',
    'account',
    ...(groups?.length ? (['groups'] as const) : []),
    ...soldRole(state, roleId),
  ],
  [EmployeesActions.JoinGroups]: ['groups', 'members'],
  [EmployeesActions.UpdateEmployee]: ({ member, oldMember }, state) => {
    const changed = changedFields(oldMember, member);
    if (!changed.length) return [];
    return [
      'members',
      'memberPages',
      'member',
      ...(isCalledAnew(changed) ? (['groups', 'callCards'] as const) : []),
      ...(changed.includes('groups') ? (['groups'] as const) : []),
      ...(changed.includes('role_id') ? soldRole(state, member.role_id) : []),
    ];
  },
  [EmployeesActions.DeleteEmployee]: ['members', 'memberPages', 'groups', 'callCards'],

  [AccountActions.EnableBlackWhiteListStart]: ['exchange', 'account'],
  [AccountActions.DisableBlackWhiteListStart]: ['services'],
  [BusinessAnalyticsActions.SwitchBALite]: ({ status }) => (status ? ['exchange', 'account'] : ['services']),
  [AccountActions.SetSpeechToTextServiceStart]: ['speech', 'account'],
  [AccountActions.CloudStorageUpgradeStart]: ['storage', 'account'],
  [TariffPlanActions.StartSwitchPlan]: ['tariff', ...SOLD],
  [TariffPlanActions.StartSwitchTariff]: ['tariff', ...SOLD],
  // Their screens save several of them as one, and read the exchange once all have ended.
  [AccountActions.SetCallRecTariffStart]: ['account'],
  [AccountActions.ConnectRecordingStart]: ['account'],
  [AccountActions.SetCallRecModeStart]: ({ mode }) => (mode === ECallRecordModeType.rule ? ['account'] : []),
  [AccountActions.SetCallRecSettingsStart]: ({ opened, settings }) =>
    opened.rec_dest === settings.rec_dest ? [] : ['account'],
  [AccountActions.SetCallRecModeAllStart]: [],
  [AccountActions.CallRecRuleCreateStart]: [],
  [AccountActions.CallRecRuleUpdateStart]: [],
  [AccountActions.CallRecRuleDeleteStart]: [],
  [AccountActions.BpmRequestStart]: [],

  [IVRActions.ActivateFwdSchemaStart]: ['schemes'],
  [IVRActions.AddIVRSchemeStart]: ['schemes'],
  [IVRActions.EditIVRSchemeStart]: ['schemes'],
  [IVRActions.DeleteIVRSchema]: ['schemes'],
  [IVRActions.NumberDescUpdateStart]: ['numbers'],
  [IVRActions.AddNumberToBlackListStart]: ['blackList'],
  [IVRActions.UpdateNumberToBlackListStart]: ['blackList'],
  [IVRActions.RemoveNumberFromBlackListStart]: ['blackList'],
  [IVRActions.SetAllowUnknownNumberStart]: ['blackList'],
  [VoiceMailAction.EditVoiceMailSettings]: ({ message_duration, opened, isBought }) => [
    ...soldIf(isBought),
    ...(message_duration === opened.message_duration ? [] : (['account'] as const)),
  ],
  [SettingsActions.SetSettings]: [],

  [PaymentsActions.AutoPaymentStart]: ['account'],
  [PaymentsActions.PromisedPaymentRegisterStart]: ['account'],
  [PaymentsActions.AutoPaymentAttachCard]: ['card'],
  [PaymentsActions.AutoPaymentDetachCard]: ['card'],
  [PaymentsActions.StarEditAutoPayment]: ['card'],
  [FinanceActions.GetReceiptStart]: [],
  [FinanceActions.GetInvoiceStart]: [],

  [HistoryActions.PlaceCallbackRequestStart]: [],
  [SupportActionTypes.CreateSupportRequestStart]: [],
  [SupportActionTypes.CreateCommentSupportRequestStart]: [],

  [SelfPurchaseActions.AddDidNumbers]: ['numbers', 'account'],
  [SelfPurchaseActions.RegistrationLegalEnityStart]: [],
  [SelfPurchaseActions.RegistrationIndividualStep1Start]: [],
  [SelfPurchaseActions.RegistrationIndividualStep2Start]: [],
  [SelfPurchaseActions.RegisterCustomerStart]: [],
  [SelfPurchaseActions.SelfPurchaseSetAgreements]: [],
  [SelfPurchaseActions.SelfPurchaseUpdateAddressData]: [],
  [SelfPurchaseActions.SelfPurchaseUpdateBillingData]: [],
  [SelfPurchaseActions.SelfPurchaseUpdatePassportData]: [],
};

/** What a change touches, by what it says. Nothing for an action that is none, or that nobody has thought of. */
export const topicsOf = (action: AnyAction, state: RootState): readonly Topic[] | undefined => {
  const line = touched[action.type as StoreAction['type']] as Touched<StoreAction['type']> | undefined;
  return typeof line === 'function' ? line(action.payload as never, state) : line;
};
