/*
 * Lists the screens of every navigation stack and derives the types of route names from those
 * lists. Small groups are merged into larger ones and then into the stacks of the tabs, so one
 * screen can stand in several stacks. `routeTable` arranges the stacks into branches, some a
 * single stack and some a set of tabs. Because the lists keep their literal names, `ScreenName`
 * follows from them: adding a name to a stack makes it a route, and the parameters and the screen
 * registry are checked against it.
 */
import type { IScreensNames } from '@/texts/enumIndex';

/**
 * The template turns the enum into a union of its string values, so the lists can use plain
 * strings while a misspelt name still fails to compile.
 */
type KnownName = `${IScreensNames}`;

/** A name that several groups hold keeps its first place. */
const stack = <Name extends KnownName>(...groups: (readonly Name[])[]): readonly Name[] => [
  ...new Set(groups.flat()),
];

/**
 * Reaches the login, finance and history stacks directly, the dashboard and settings stacks
 * through `settingsRoutes`. `MainSettings` is among them, so it exists in each of these stacks,
 * not only as the root of its own tab.
 */
const paymentRoutes = stack([
  'PayMaster',
  'PayMasterInit',
  'PayMasterType',
  'PayMasterResult',
  'AutoPaymentDetail',
  'MainPayments',
  'MainSettings',
  'MyCards',
  'AutoPayment',
  'AutoPaymentSuccess',
  'AddCard',
  'AddCardPayMaster',
]);

/**
 * Only `settingsRoutes` takes these in, which brings them to the dashboard and settings stacks and
 * to no other.
 */
const reportRoutes = stack([
  'QualityCallsDetails',
  'IncomingRecallsDetails',
  'MissedCallsReasonsDetails',
  'MissedCallsReason',
  'Report',
  'ReportDetail',
]);

const algorithmRoutes = stack(['Algorithm', 'AlgorithmsInfo']);

/**
 * Held by the employees stack and, through `settingsRoutes`, by the dashboard and settings stacks.
 * A name added here becomes a route in all three.
 */
const sharedRoutes = stack([
  'VoiceMail',
  'VoiceMailSettings',
  'AudioMessage',
  'GroupChange',
  'CallRecordEmployeeList',
  'ExternalPhone',
  'TimetableTune',
  'TimetableTuneIVR',
  'Melodies',
  'EmptyGroup',
  'AddGroup',
  'NewEmployees',
  'ContactList',
  'BusinessAnalytics',
]);

/**
 * Spread inside the lists of other stacks, not passed as a group. Both ways give the same set;
 * only the position differs.
 */
const planRoutes = stack([
  'AvailablePlanDetail',
  'AvailablePlanList',
  'PlanChangeInfoSuccess',
  'PlanChangeRestrictionsInfo',
]);

/**
 * Larger than the settings tab: the dashboard stack takes in the whole group as well, so a change
 * here affects two tabs.
 */
const settingsRoutes = stack([
  'NotificationSettings',
  'ATSSettings',
  'IncomingLines',
  'IVRScheme',
  'IVRSchemeCreate',
  'IVRSchemeEdit',
  'AuthSettings',
  'CreateShortCodeDashboard',
  'ConnectedNumbers',
  'RegionChange',
  'NumberEdit',
  'Support',
  'Chat',
  'FAQ',
  'BlackList',
  'AddNumberToBlackList',
  'CallRecordSettings',
  'CallRecordExceptions',
  'CallRecordEmployee',
  'CallRecordGroup',
  'CallRecordNumber',
  'AvailableTariffDetail',
  'AvailableTariffList',
  'TariffChangeResult',
  'TariffChangeResultSwipeDisabled',
  ...planRoutes,
  'MainScreenSettings',
  ...paymentRoutes,
  ...sharedRoutes,
  ...reportRoutes,
]);

/**
 * Every stack behind a tab holds these, the login stack doesn't.
 */
const upSaleRoutes = stack([
  'AlgorithmSubscribe',
  'RequestSubscribe',
  'RequestSuccess',
  'RequestUpSale',
  'ExtensionSubscribe',
  'CloudStorageUpSale',
  'AutoAttendantUpSale',
  'SpeechAnalyticsUpSale',
  'CallTranscriptionUpSale',
  'BusinessAnalyticsUpSale',
]);

const supportRequestRoutes = stack([
  'SupportRequestsList',
  'CreateSupportRequest',
  'SelectSupportCategory',
  'SupportRequest',
]);

/**
 * `Welcome` has to stay first, as a stack's first name is its root. The same goes for the first
 * name of each stack below.
 */
const loginStack = stack(
  [
    'Welcome',
    'Auth',
    'AuthVerifyDialog',
    'SignUpWelcome',
    'SignUpInit',
    'SignUpBpmSuccess',
    'SignUpTariff',
    'Verification',
    'VerificationTwoFa',
    'PasswordRecoveryStep1',
    'PasswordRecoveryStep2',
    'PasswordRecoveryStep3',
    'Intro',
    'SelectNumber',
    'NumberType',
    'SearchNumber',
    'NumbersList',
    'Congratulations',
    'CreateShortCodeLogin',
    'Passport',
    'CheckPassport',
    'Address',
    'CheckAddress',
    'Contracts',
    'IconsScreen',
  ],
  paymentRoutes,
);

/**
 * Several names come twice, here and through `settingsRoutes`, such as `VoiceMail` or `Melodies`.
 * They end up in the list once, at the place they have here.
 */
const dashboardStack = stack(
  [
    'Dashboard',
    'WATSHistory',
    'WATSHistoryDetail',
    'RequestCallback',
    'CallRecord',
    'VoiceMail',
    'VoiceMailList',
    'HistoryDetail',
    'EditableEmployeeList',
    'CallRecordList',
    'MainScreenSettings',
    'IVRSchemeEdit',
    'GroupChange',
    'RecallNumber',
    'AutoRecall',
    'AddNumberToBlackList',
    'BlackListSubscribe',
    ...planRoutes,
    'RoleChange',
    'CreateEmployeeMobileChange',
    'EditEmployeeMobileChange',
    'WaitingForOperatorResponse',
    'Melodies',
    'ReceiveCall',
    'AddEmployeesToGroup',
    'EditGroup',
    'InnerEmployeeList',
    'GroupChangeByList',
    'PromisedPayment',
    'CreateShortCodeLogin',
  ],
  supportRequestRoutes,
  algorithmRoutes,
  settingsRoutes,
  upSaleRoutes,
);

/**
 * Taken out of the dashboard stack when there is no finance tab. The four remain routes of that
 * branch in other tabs: `VoiceMailList` and `CallRecordList` under settings,
 * `EditableEmployeeList` under employees, `HistoryDetail` under employees and history. The wide
 * type is needed, because `includes` on a narrower list wouldn't accept every name of the
 * dashboard.
 */
const onlyWithFinance: readonly KnownName[] = [
  'VoiceMailList',
  'HistoryDetail',
  'EditableEmployeeList',
  'CallRecordList',
];

const employeesStack = stack(
  [
    'Employees',
    'GroupsAndEmployeesList',
    'Telephony',
    'EditEmployeeTelephony',
    'AddNumber',
    'MemberHistory',
    'AutoAttendant',
    'AnswerWaitingTime',
    'AttendantRulesNotifications',
    'AddSIP',
    'AddPhone',
    'EmployeeCardNew',
    'EmployeeGroupNew',
    'AddEmployee',
    'AddGroup',
    'NewEmployeesSwipeDisabled',
    'CreateEmployeeNumber',
    'RoleChange',
    'GroupChangeByList',
    'CreateEmployeeMobileChange',
    'EditEmployeeMobileChange',
    'WaitingForOperatorResponse',
    'Melodies',
    'ReceiveCall',
    'RecallNumber',
    'AddEmployeesToGroup',
    'EditGroup',
    ...planRoutes,
    'HistoryDetail',
    'AddMailForVoiceMail',
    'AutoRecall',
    'AddNumberToBlackList',
    'CallRecord',
    'BlackListSubscribe',
    'RequestCallback',
    'InnerEmployeeList',
    'EditableEmployeeList',
    'MeansReceivingCalls',
  ],
  algorithmRoutes,
  upSaleRoutes,
  sharedRoutes,
  ['AutoAttendantRule'],
);

/**
 * `Finance` and `Bill` stand in no other stack, so the branch without finance has no such routes
 * at all.
 */
const financeStack = stack(['Finance', 'Bill', 'CallRecord'], paymentRoutes, upSaleRoutes);

const historyStack = stack(
  [
    'History',
    'HistoryDetail',
    'RequestCallback',
    'AutoRecall',
    'GroupChange',
    'RecallNumber',
    'AddNumberToBlackList',
    'CallRecord',
    'BlackListSubscribe',
    ...planRoutes,
  ],
  paymentRoutes,
  upSaleRoutes,
);

/**
 * `MainSettings` comes again through `settingsRoutes` and its payment group. The first place wins,
 * so it remains the root.
 */
const settingsStack = stack(
  [
    'MainSettings',
    'About',
    'IconsScreen',
    'IVRSchemeCreateSwipeDisabled',
    'CallRecordSettingsSwipeDisabled',
    'CallRecordList',
    'VoiceMailList',
    'CallRecord',
    'RoleChange',
    'CreateEmployeeMobileChange',
    'RecallNumber',
    'ReceiveCall',
    'WaitingForOperatorResponse',
  ],
  algorithmRoutes,
  settingsRoutes,
  upSaleRoutes,
  supportRequestRoutes,
);

/**
 * Every branch of the application with its screens. Exactly one branch is open at a time. Their order counts:
 * a screen that the open branch lacks opens in the first branch that holds it.
 */
export const routeTable = {
  Login: loginStack,
  innerStack: {
    DashboardStack: dashboardStack,
    EmployeesStack: employeesStack,
    FinanceStack: financeStack,
    HistoryStack: historyStack,
    SettingsStack: settingsStack,
  },
  innerStackWithoutFinance: {
    DashboardStack: dashboardStack.filter((name) => !onlyWithFinance.includes(name)),
    EmployeesStack: employeesStack,
    HistoryStack: historyStack,
    SettingsStack: settingsStack,
  },
  startStack: stack(['Start']),
  updateVersion: stack(['UpdateVersion']),
  initialConfigurationStack: stack(['InitialConfiguration']),
};

/**
 * Exact keys, because `routeTable` is declared without a type. Annotated as `RouteTable`, its keys
 * would widen to `string` and the checks on route names would be lost.
 */
export type BranchName = keyof typeof routeTable;

/**
 * For a list, the names in it; for a set of tabs, the names of all its stacks, found by going one
 * level down. `startStack` gives `'Start'`, `innerStack` the union over its five tabs.
 */
type NamesIn<Held> = Held extends readonly (infer Name)[] ? Name : NamesIn<Held[keyof Held]>;
/** A screen that exists: `screenRegistry` has to hold each of them. */
export type ScreenName = NamesIn<(typeof routeTable)[BranchName]>;

/** A stack's screens; the first one is its root. */
export type StackRoutes = readonly ScreenName[];
/** The stacks behind the tabs, in the order of the tab bar. */
export type TabRoutes = Readonly<Record<string, StackRoutes>>;
/**
 * The loose view of the table, for code that walks through branches without knowing their names.
 */
export type RouteTable = Readonly<Record<string, StackRoutes | TabRoutes>>;

/**
 * Tells a branch that is one stack from a branch with tabs. The declared result type is needed,
 * since `Array.isArray` alone doesn't narrow readonly lists properly.
 */
export const isStack = (routes: StackRoutes | TabRoutes): routes is StackRoutes => Array.isArray(routes);
