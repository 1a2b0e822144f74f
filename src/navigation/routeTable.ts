import type { IScreensNames } from '@/texts/enumIndex';

export type ScreenName = `${IScreensNames}`;

/** A stack's screens; the first one is its root. */
export type StackRoutes = readonly ScreenName[];
/** The stacks behind the tabs, in the order of the tab bar. */
export type TabRoutes = Readonly<Record<string, StackRoutes>>;

const paymentRoutes: StackRoutes = [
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
];

const reportRoutes: StackRoutes = [
  'QualityCallsDetails',
  'IncomingRecallsDetails',
  'MissedCallsReasonsDetails',
  'MissedCallsReason',
  'Report',
  'ReportDetail',
];

const algorithmRoutes: StackRoutes = ['Algorithm', 'AlgorithmsInfo'];

const sharedRoutes: StackRoutes = [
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
];

const planRoutes: StackRoutes = [
  'AvailablePlanDetail',
  'AvailablePlanList',
  'PlanChangeInfoSuccess',
  'PlanChangeRestrictionsInfo',
];

const settingsRoutes: StackRoutes = [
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
];

const upSaleRoutes: StackRoutes = [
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
];

const supportRequestRoutes: StackRoutes = [
  'SupportRequestsList',
  'CreateSupportRequest',
  'SelectSupportCategory',
  'SupportRequest',
];

/** A name that several groups hold keeps its first place. */
const stack = (...groups: StackRoutes[]): StackRoutes => [...new Set(groups.flat())];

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

const onlyWithFinance: StackRoutes = [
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
    'EditEmployee',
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
  startStack: ['Start'],
  updateVersion: ['UpdateVersion'],
  initialConfigurationStack: ['InitialConfiguration'],
} satisfies Record<string, StackRoutes | TabRoutes>;

export type BranchName = keyof typeof routeTable;
export type RouteTable = Readonly<Record<string, StackRoutes | TabRoutes>>;

export const isStack = (routes: StackRoutes | TabRoutes): routes is StackRoutes => Array.isArray(routes);

/**
 * The table without the screens that are not built yet. A stack needs its root, so that nobody ever lands on
 * an empty page.
 */
export function withScreens(table: RouteTable, isBuilt: (name: ScreenName) => boolean): RouteTable {
  const built = (routes: StackRoutes) => (isBuilt(routes[0]) ? routes.filter(isBuilt) : []);
  const branches = Object.entries(table).map(([branch, routes]) => {
    if (isStack(routes)) return [branch, built(routes)] as const;
    const tabs = Object.entries(routes).map(([tab, screens]) => [tab, built(screens)] as const);
    return [branch, Object.fromEntries(tabs.filter(([, screens]) => screens.length))] as const;
  });
  return Object.fromEntries(branches.filter(([, routes]) => Object.keys(routes).length));
}
