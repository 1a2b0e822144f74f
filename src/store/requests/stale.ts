import { callRecTariffLoader, planInfoLoader, productInfoLoader, tariffInfoLoader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { dateUnit } from '@/texts/DateUtil';
import {
  accountAC,
  aniNumbersAC,
  employeesAC,
  historyAC,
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
import { getDateRangeByPeriod } from '../history/dateRange';
import { getProduct, getProductRoles, getSingleEmployee } from '../selectorIndex';
import type { RootState } from '../state';

/** What several places show and none of them reads when it opens. */
export type Topic =
  /** The options of the exchange, with their prices. */
  | 'services'
  | 'tariff'
  | 'account'
  | 'members'
  | 'groups'
  | 'numbers'
  | 'roles'
  /** The employee whose page is open. */
  | 'member'
  | 'memberPages'
  | 'groupPages'
  | 'callsCard'
  | 'schemes'
  /** All of the exchange: a bought option may change anything. */
  | 'exchange';

/** How each is read. What nobody has opened isn't read. */
export const readings: Readonly<Record<Topic, (productId: string, state: RootState) => AnyAction[]>> = {
  services: (productId) => [productAC.startLoadProductInfo({ productId, loader: productInfoLoader })],
  tariff: (productId) => [
    accountAC.getCallRecTariffStart({ productId, loader: callRecTariffLoader }),
    tariffPlanAC.startLoadPlanInfo({ productId, loader: planInfoLoader }),
    tariffPlanAC.startLoadTariffInfo({ productId, loader: tariffInfoLoader }),
  ],
  // The start of the home screen would drop the chosen exchange for a moment.
  account: () => [paymentsAC.autoPaymentSuccess()],
  members: (productId) => [employeesAC.getEmployees({ productId })],
  groups: (productId) => [employeesAC.getGroups({ productId })],
  numbers: (productId) => [aniNumbersAC.loadAniNumbersStart(productId)],
  roles: (productId) => [productAC.getProductRoles(productId)],
  member: (productId, state) => {
    const memberId = getSingleEmployee(state)?.id;
    return memberId ? [employeesAC.getEmployee({ productId, memberId })] : [];
  },
  memberPages: (productId, { graphAPI }) =>
    graphAPI.data.membersList.page
      ? [employeesAC.getEmployees({ productId, searchText: '', isList: true })]
      : [],
  groupPages: (productId, { graphAPI }) => {
    const { groupsList, widgetsWATSGroups } = graphAPI.data;
    const page = { productId, searchText: '', isList: true };
    return [
      ...(groupsList.page ? [employeesAC.getGroups(page)] : []),
      ...(widgetsWATSGroups ? [employeesAC.getGroups({ ...page, isWidget: true })] : []),
    ];
  },
  callsCard: (_productId, { graphAPI }) =>
    graphAPI.data.WidgetHistory
      ? [historyAC.setPeriodFilter({ isWidget: true, dateRange: getDateRangeByPeriod(dateUnit.week) ?? {} })]
      : [],
  schemes: (productId, { graphAPI }) =>
    graphAPI.data.fwdSchemas.length ? [IVRAC.getFwdSchemas(productId)] : [],
  exchange: (productId, state) => {
    const product = getProduct(state);
    return product?.id === productId ? [productAC.setProduct(product)] : [];
  },
};

type Payload<T extends StoreAction['type']> = ActionOfType<T> extends { payload: infer P } ? P : undefined;

/** Some changes touch more or less by what they say. */
type Touched<T extends StoreAction['type']> =
  readonly Topic[] | ((payload: Payload<T>, state: RootState) => readonly Topic[]);

/** A bought option has its price, too. */
const SOLD = ['services', 'account'] as const;
const EMPLOYEES = ['members', 'memberPages', 'member', 'groups', 'groupPages'] as const;

const soldWith = (paidServices?: readonly unknown[]) => (paidServices?.length ? SOLD : []);
const soldRole = (state: RootState, roleId?: string | null) =>
  getProductRoles(state).some(({ id, is_paid }) => id === roleId && is_paid) ? SOLD : [];

/**
 * What each change makes stale elsewhere. A change without a line fails while it is being built; an empty one says that
 * it touches nothing but what its own screen reads.
 */
export const touched: { readonly [T in StoreAction['type']]?: Touched<T> } = {
  [EmployeesActions.CreateGroup]: ({ paidServices }) => ['groups', 'groupPages', ...soldWith(paidServices)],
  [EmployeesActions.EditGroup]: ({ paidServices }) => [...EMPLOYEES, ...soldWith(paidServices)],
  [EmployeesActions.DeleteGroup]: [...EMPLOYEES, 'numbers'],
  [EmployeesActions.ChangeGroups]: EMPLOYEES,
  [EmployeesActions.UpdateGroupMembers]: EMPLOYEES,
  [EmployeesActions.moveMemberToNewGroup]: EMPLOYEES,
  [EmployeesActions.CreateEmployee]: ({ roleId }, state) => [...EMPLOYEES, ...soldRole(state, roleId)],
  [EmployeesActions.UpdateEmployee]: ({ member, oldMember }, state) => [
    ...EMPLOYEES,
    ...(member.name === oldMember.name ? [] : (['callsCard'] as const)),
    ...(member.role_id === oldMember.role_id ? [] : soldRole(state, member.role_id)),
  ],
  // The creation of an employee goes on with it, and has a line of its own.
  [EmployeesActions.JoinGroups]: [],
  [EmployeesActions.DeleteEmployee]: EMPLOYEES,

  [AccountActions.EnableBlackWhiteListStart]: ['exchange', 'account'],
  [AccountActions.DisableBlackWhiteListStart]: ['exchange'],
  [AccountActions.SetSpeechToTextServiceStart]: ['exchange', 'account'],
  // Their screens buy several of them as one and read the exchange when all have ended.
  [AccountActions.SetCallRecTariffStart]: SOLD,
  [AccountActions.CloudStorageUpgradeStart]: SOLD,
  [AccountActions.SetCallRecModeStart]: ['services'],
  [AccountActions.SetCallRecSettingsStart]: ['services'],
  [AccountActions.SetCallRecModeAllStart]: [],
  [AccountActions.CallRecRuleCreateStart]: [],
  [AccountActions.CallRecRuleUpdateStart]: [],
  [AccountActions.CallRecRuleDeleteStart]: [],
  [AccountActions.BpmRequestStart]: [],
  [BusinessAnalyticsActions.SwitchBALite]: SOLD,
  [TariffPlanActions.StartSwitchPlan]: ['tariff', ...SOLD],
  [TariffPlanActions.StartSwitchTariff]: ['tariff', ...SOLD],

  [IVRActions.ActivateFwdSchemaStart]: ['schemes'],
  [IVRActions.AddIVRSchemeStart]: ['schemes'],
  [IVRActions.EditIVRSchemeStart]: ['schemes'],
  [IVRActions.DeleteIVRSchema]: ['schemes'],
  [IVRActions.NumberDescUpdateStart]: ['numbers'],
  [IVRActions.AddNumberToBlackListStart]: [],
  [IVRActions.UpdateNumberToBlackListStart]: [],
  [IVRActions.RemoveNumberFromBlackListStart]: [],
  [IVRActions.SetAllowUnknownNumberStart]: [],
  [VoiceMailAction.EditVoiceMailSettings]: ({ action }) => (action ? SOLD : []),
  [SettingsActions.SetSettings]: [],

  // A payment reads the account by itself.
  [PaymentsActions.AutoPaymentStart]: ['account'],
  [PaymentsActions.PromisedPaymentRegisterStart]: ['account'],
  [PaymentsActions.AutoPaymentAttachCard]: [],
  [PaymentsActions.AutoPaymentDetachCard]: [],
  [PaymentsActions.StarEditAutoPayment]: [],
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
