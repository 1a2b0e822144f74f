/*
 * Maps every route name to the component that draws it, and lists the screens that a swipe must
 * not close. An entry is either the component itself, bundled with the start, or a function that
 * imports its file on demand. Loaders that several entries need stand at the top: with them a
 * result page is fetched along with the page that leads to it, or one component serves two routes.
 * The names come from the route table, and the compiler holds the registry to them.
 */
import { Start } from '@/screens/Auth/Start/Start';
import { Welcome } from '@/screens/Auth/Welcome/Welcome';
import type { ScreenName } from './routeTable';
import type { ScreenComponent } from './screenNavigation';

/**
 * What a loaded file must offer for one route: an export with the route's own name that accepts
 * this route's parameters. Other exports do no harm. For `Auth` that is `{ Auth: component }`, so
 * renaming a component without its route stops the compilation.
 */
type ScreenFile<N extends ScreenName> = Readonly<Record<N, ScreenComponent<N>>>;

/**
 * Used by both tariff result routes and by the detail page that waits for it. The loaders are
 * functions because a bare `import()` here would fetch the file at start-up. Calling one again is
 * cheap: a module that has been loaded is kept, and `import()` hands out the same one.
 */
const loadTariffResult = () => import('@/screens/Plans/TariffChangeResult');
/**
 * Fetched ahead by `AvailablePlanDetail`, so that its own route finds it loaded.
 */
const loadPlanResult = () => import('@/screens/Plans/PlanChangeInfoSuccess');
/**
 * Shared by the result route and the three payment pages that wait for it.
 */
const loadPaymentResult = () => import('@/screens/Payments/PayMasterResult');
/**
 * `MyCards` waits for this as well as `AutoPayment`.
 */
const loadAutoPaymentResult = () => import('@/screens/Payments/AutoPaymentSuccess');
/**
 * Four offer pages wait for this one before they open.
 */
const loadRequestResult = () => import('@/screens/Offers/RequestSuccess');
const loadSignUpResult = () => import('@/screens/SignUp/SignUpBpmSuccess');
/**
 * This loader and the three below bring no result page: each supplies one component to two routes.
 */
const loadSchemeCreator = () => import('@/screens/Schemes/IVRSchemeCreate');
const loadAddScreen = () => import('@/screens/Employees/NewEmployees');
const loadRecording = () => import('@/screens/RecordingRules/CallRecordSettings');
/**
 * The export bears the name of neither route, so both entries have to rename it. With the three
 * loaders above, one of the two routes matches as it is.
 */
const loadNewCode = () => import('@/screens/Lock/CreateShortCode');

/**
 * What tells that an order has succeeded comes before anybody can order. If it were fetched then and the connection was
 * lost, the page would tell of a failure, and people would pay again.
 */
const withResult = async <File>(screen: Promise<File>, result: Promise<unknown>) => {
  // Both imports are already running when they arrive here as promises, so the wait is only as
  // long as the slower one. `Promise.all` rejects as soon as either fails: without the result page
  // the order page doesn't open, and at that moment nothing has been ordered.
  const [file] = await Promise.all([screen, result]);
  // Only the order page's file is handed back; the other stays loaded until its own route asks for
  // it. The file's type passes through unchanged, so the registry can still check the name of its
  // export.
  return file;
};

/**
 * The file behind each route, fetched when the screen first opens. Its component is called as the route. The start
 * itself brings only what everybody sees first.
 */
export const screenRegistry: {
  /**
   * Goes through all of `ScreenName`: a name that a stack holds but that has no entry here is a
   * compile error, and so is an entry that no stack holds. A new screen therefore needs its name
   * in `routeTable` and its file here.
   */
  readonly [N in ScreenName]: ScreenFile<N> | (() => Promise<ScreenFile<N>>);
} = {
  Start: { Start },
  Welcome: { Welcome },
  // From here on the entries are functions. The arrow matters: without it, every import would run
  // while this module loads, and the start would fetch the whole application.
  Auth: () => import('@/screens/Auth/SignIn/Auth'),
  // This screen is used for different purposes: the action that checks the code and the one that
  // sends it again come in as parameters.
  Verification: () => import('@/screens/Auth/Verification/Verification'),
  VerificationTwoFa: () => import('@/screens/Auth/VerificationTwoFa/VerificationTwoFa'),
  PasswordRecoveryStep1: () => import('@/screens/Auth/PasswordRecovery/PasswordRecoveryStep1'),
  PasswordRecoveryStep2: () => import('@/screens/Auth/PasswordRecovery/PasswordRecoveryStep2'),
  PasswordRecoveryStep3: () => import('@/screens/Auth/PasswordRecovery/PasswordRecoveryStep3'),
  AuthVerifyDialog: () => import('@/screens/Lock/AuthVerifyDialog'),
  AuthSettings: () => import('@/screens/Lock/AuthSettings'),
  // The component is looked up under the route's name, so the loaded file is wrapped in an object
  // with that key. Returning the file itself wouldn't compile, as it has no export called
  // `CreateShortCodeLogin`.
  CreateShortCodeLogin: () => loadNewCode().then((file) => ({ CreateShortCodeLogin: file.CreateShortCode })),
  // Same component and same parameters as the login route. The separate name lets the settings
  // group hold it without the login one.
  CreateShortCodeDashboard: () =>
    loadNewCode().then((file) => ({ CreateShortCodeDashboard: file.CreateShortCode })),
  SignUpWelcome: () => import('@/screens/SignUp/SignUpWelcome'),
  // The success page is requested in the same moment as the form. Someone who loses the connection
  // after sending it still gets the confirmation.
  SignUpInit: () => withResult(import('@/screens/SignUp/SignUpInit'), loadSignUpResult()),
  SignUpBpmSuccess: loadSignUpResult,
  SignUpTariff: () => import('@/screens/SignUp/SignUpTariff'),
  Intro: () => import('@/screens/SignUp/Intro'),
  SelectNumber: () => import('@/screens/SignUp/SelectNumber'),
  // The chosen type goes back through the `callback` parameter, so the route can't be opened
  // without one.
  NumberType: () => import('@/screens/SignUp/NumberType'),
  SearchNumber: () => import('@/screens/SignUp/SearchNumber'),
  NumbersList: () => import('@/screens/SignUp/NumbersList'),
  Congratulations: () => import('@/screens/SignUp/Congratulations'),
  Address: () => import('@/screens/SignUp/Address'),
  CheckAddress: () => import('@/screens/SignUp/CheckAddress'),
  Passport: () => import('@/screens/SignUp/Passport'),
  CheckPassport: () => import('@/screens/SignUp/CheckPassport'),
  Contracts: () => import('@/screens/SignUp/Contracts'),
  // One entry is enough for a route that several stacks hold; this one is in the login and
  // settings stacks.
  IconsScreen: () => import('@/screens/IconsScreen/IconsScreen'),
  Employees: () => import('@/screens/Employees/Employees'),
  AddEmployee: () => import('@/screens/Employees/AddEmployee'),
  NewEmployees: loadAddScreen,
  // A second route for the component of `NewEmployees`, present only in the employees stack. Both
  // names are in `screensWithoutBackGesture`, and it is that list which counts, not the ending of
  // the name.
  NewEmployeesSwipeDisabled: () =>
    loadAddScreen().then((file) => ({ NewEmployeesSwipeDisabled: file.NewEmployees })),
  EmployeeCardNew: () => import('@/screens/Employees/EmployeeCardNew'),
  AutoAttendant: () => import('@/screens/AutoAttendant/AutoAttendant'),
  AutoAttendantRule: () => import('@/screens/AutoAttendant/AutoAttendantRule'),
  AnswerWaitingTime: () => import('@/screens/AutoAttendant/AnswerWaitingTime'),
  AttendantRulesNotifications: () => import('@/screens/AutoAttendant/AttendantRulesNotifications'),
  AddMailForVoiceMail: () => import('@/screens/AutoAttendant/AddMailForVoiceMail'),
  EmployeeGroupNew: () => import('@/screens/Employees/EmployeeGroupNew'),
  InnerEmployeeList: () => import('@/screens/Employees/InnerEmployeeList'),
  EditableEmployeeList: () => import('@/screens/Employees/EditableEmployeeList'),
  Telephony: () => import('@/screens/Telephony/Telephony'),
  EditEmployeeTelephony: () => import('@/screens/Telephony/EditEmployeeTelephony'),
  EditEmployeeMobileChange: () => import('@/screens/Pickers/EditEmployeeMobileChange'),
  MeansReceivingCalls: () => import('@/screens/Telephony/MeansReceivingCalls'),
  AddNumber: () => import('@/screens/Telephony/AddNumber'),
  AddPhone: () => import('@/screens/Telephony/AddPhone'),
  CreateEmployeeNumber: () => import('@/screens/Telephony/CreateEmployeeNumber'),
  AddSIP: () => import('@/screens/Telephony/AddSIP'),
  MemberHistory: () => import('@/screens/Employees/MemberHistory'),
  Dashboard: () => import('@/screens/Dashboard/Dashboard'),
  // The only screen of its branch. Tasks started from it carry the step with which it opens again.
  InitialConfiguration: () => import('@/screens/InitialConfiguration/InitialConfiguration'),
  MainScreenSettings: () => import('@/screens/Dashboard/MainScreenSettings'),
  History: () => import('@/screens/History/History'),
  WATSHistory: () => import('@/screens/History/WATSHistory'),
  // This route and `WATSHistoryDetail` import the same file without renaming anything, so that
  // file has to export a component under each of the two names.
  HistoryDetail: () => import('@/screens/Calls/HistoryDetail'),
  WATSHistoryDetail: () => import('@/screens/Calls/HistoryDetail'),
  RequestCallback: () => import('@/screens/Calls/RequestCallback'),
  AutoRecall: () => import('@/screens/Calls/AutoRecall'),
  CallRecord: () => import('@/screens/Calls/CallRecord'),
  BlackListSubscribe: () => import('@/screens/BlackList/BlackListSubscribe'),
  BlackList: () => import('@/screens/BlackList/BlackList'),
  AddNumberToBlackList: () => import('@/screens/BlackList/AddNumberToBlackList'),
  MainSettings: () => import('@/screens/MainSettings/MainSettings'),
  NotificationSettings: () => import('@/screens/NotificationSettings/NotificationSettings'),
  About: () => import('@/screens/About/About'),
  ATSSettings: () => import('@/screens/ATSSettings/ATSSettings'),
  IVRScheme: () => import('@/screens/Schemes/IVRScheme'),
  IVRSchemeEdit: () => import('@/screens/Schemes/IVRSchemeEdit'),
  IVRSchemeCreate: loadSchemeCreator,
  // Wrapped under its own name, as the file exports `IVRSchemeCreate`. Both routes are in the list
  // of screens without the back gesture.
  IVRSchemeCreateSwipeDisabled: () =>
    loadSchemeCreator().then((file) => ({ IVRSchemeCreateSwipeDisabled: file.IVRSchemeCreate })),
  TimetableTune: () => import('@/screens/Timetable/TimetableTune'),
  TimetableTuneIVR: () => import('@/screens/Timetable/TimetableTuneIVR'),
  IncomingLines: () => import('@/screens/Numbers/IncomingLines'),
  ConnectedNumbers: () => import('@/screens/Numbers/ConnectedNumbers'),
  NumberEdit: () => import('@/screens/Numbers/NumberEdit'),
  RegionChange: () => import('@/screens/Numbers/RegionChange'),
  AvailablePlanList: () => import('@/screens/Plans/AvailablePlanList'),
  // The page of a plan opens only together with the page that confirms the change, so the
  // confirmation can't fail to load once the plan is ordered.
  AvailablePlanDetail: () => withResult(import('@/screens/Plans/AvailablePlanDetail'), loadPlanResult()),
  PlanChangeRestrictionsInfo: () => import('@/screens/Plans/PlanChangeRestrictionsInfo'),
  PlanChangeInfoSuccess: loadPlanResult,
  AvailableTariffList: () => import('@/screens/Plans/AvailableTariffList'),
  // Waits for the file that serves both result routes, so it doesn't matter which of the two is
  // opened afterwards.
  AvailableTariffDetail: () =>
    withResult(import('@/screens/Plans/AvailableTariffDetail'), loadTariffResult()),
  TariffChangeResult: loadTariffResult,
  // Here the two routes do differ in behaviour: only this one is in `screensWithoutBackGesture`,
  // while the plain `TariffChangeResult` can be swiped away.
  TariffChangeResultSwipeDisabled: () =>
    loadTariffResult().then((file) => ({ TariffChangeResultSwipeDisabled: file.TariffChangeResult })),
  Melodies: () => import('@/screens/Melodies/Melodies'),
  AudioMessage: () => import('@/screens/Melodies/AudioMessage'),
  CallRecordList: () => import('@/screens/Recordings/CallRecordList'),
  CallRecordSettings: loadRecording,
  // Same component as `CallRecordSettings`, but its parameters require the step of the first
  // configuration that follows.
  CallRecordSettingsSwipeDisabled: () =>
    loadRecording().then((file) => ({ CallRecordSettingsSwipeDisabled: file.CallRecordSettings })),
  CallRecordEmployee: () => import('@/screens/RecordingRules/CallRecordEmployee'),
  CallRecordGroup: () => import('@/screens/RecordingRules/CallRecordGroup'),
  CallRecordNumber: () => import('@/screens/RecordingRules/CallRecordNumber'),
  CallRecordExceptions: () => import('@/screens/RecordingRules/CallRecordExceptions'),
  VoiceMailList: () => import('@/screens/Recordings/VoiceMailList'),
  VoiceMail: () => import('@/screens/VoiceMail/VoiceMail'),
  VoiceMailSettings: () => import('@/screens/VoiceMail/VoiceMailSettings'),
  ContactList: () => import('@/screens/Pickers/ContactList'),
  RecallNumber: () => import('@/screens/Pickers/RecallNumber'),
  RoleChange: () => import('@/screens/Pickers/RoleChange'),
  CreateEmployeeMobileChange: () => import('@/screens/Pickers/CreateEmployeeMobileChange'),
  // Picks for whoever opened it: the employee goes back through the `setEmployee` parameter.
  CallRecordEmployeeList: () => import('@/screens/Pickers/CallRecordEmployeeList'),
  ExternalPhone: () => import('@/screens/Pickers/ExternalPhone'),
  GroupChange: () => import('@/screens/Pickers/GroupChange'),
  GroupChangeByList: () => import('@/screens/Pickers/GroupChangeByList'),
  // A route of the branch with finance only; the other tab branch has no stack that holds it.
  Finance: () => import('@/screens/Finance/Finance'),
  Bill: () => import('@/screens/Finance/Bill'),
  // Each of the three payment pages waits for the result page by itself. Whichever opens first
  // brings it, and for the others it is already there. A new page from which money can be paid
  // needs the same wrapping.
  PayMasterInit: () => withResult(import('@/screens/Payments/PayMasterInit'), loadPaymentResult()),
  PayMasterType: () => withResult(import('@/screens/Payments/PayMasterType'), loadPaymentResult()),
  PayMaster: () => withResult(import('@/screens/Payments/PayMaster'), loadPaymentResult()),
  PayMasterResult: loadPaymentResult,
  AutoPaymentDetail: () => import('@/screens/Payments/AutoPaymentDetail'),
  MainPayments: () => import('@/screens/Payments/MainPayments'),
  // Wrapped like a payment page, because the success page of the automatic payment has to be at
  // hand here too.
  MyCards: () => withResult(import('@/screens/Payments/MyCards'), loadAutoPaymentResult()),
  // Asks for the same file as `MyCards`. If that page was open before, only this screen's own file
  // is still to be fetched.
  AutoPayment: () => withResult(import('@/screens/Payments/AutoPayment'), loadAutoPaymentResult()),
  AutoPaymentSuccess: loadAutoPaymentResult,
  AddCard: () => import('@/screens/Payments/AddCard'),
  AddCardPayMaster: () => import('@/screens/Payments/AddCardPayMaster'),
  PromisedPayment: () => import('@/screens/Payments/PromisedPayment'),
  Algorithm: () => import('@/screens/Pickers/Algorithm'),
  AlgorithmsInfo: () => import('@/screens/Pickers/AlgorithmsInfo'),
  ReceiveCall: () => import('@/screens/Pickers/ReceiveCall'),
  WaitingForOperatorResponse: () => import('@/screens/Groups/WaitingForOperatorResponse'),
  AddEmployeesToGroup: () => import('@/screens/Groups/AddEmployeesToGroup'),
  GroupsAndEmployeesList: () => import('@/screens/GroupsAndEmployeesList/GroupsAndEmployeesList'),
  AddGroup: () => import('@/screens/Groups/AddGroup'),
  EditGroup: () => import('@/screens/Groups/EditGroup'),
  // The only screen of the `updateVersion` branch, so it has no other screen of its stack below
  // it.
  UpdateVersion: () => import('@/screens/UpdateVersion/UpdateVersion'),
  AlgorithmSubscribe: () => import('@/screens/Offers/AlgorithmSubscribe'),
  ExtensionSubscribe: () => import('@/screens/Offers/ExtensionSubscribe'),
  EmptyGroup: () => import('@/screens/Offers/EmptyGroup'),
  // The success page takes the same `requestType` as this one and is loaded before the request can
  // be sent.
  RequestSubscribe: () => withResult(import('@/screens/Offers/RequestSubscribe'), loadRequestResult()),
  RequestSuccess: loadRequestResult,
  // Can be opened without parameters, unlike `RequestSubscribe`, but waits for the same success
  // page.
  RequestUpSale: () => withResult(import('@/screens/Offers/RequestUpSale'), loadRequestResult()),
  AutoAttendantUpSale: () => import('@/screens/Offers/AutoAttendantUpSale'),
  // Has a success page to wait for although its name doesn't begin with `Request`; the same holds
  // for the transcription offer below.
  SpeechAnalyticsUpSale: () =>
    withResult(import('@/screens/Offers/SpeechAnalyticsUpSale'), loadRequestResult()),
  CallTranscriptionUpSale: () =>
    withResult(import('@/screens/Offers/CallTranscriptionUpSale'), loadRequestResult()),
  BusinessAnalytics: () => import('@/screens/BusinessAnalytics/BusinessAnalytics'),
  QualityCallsDetails: () => import('@/screens/BusinessAnalytics/QualityCallsDetails'),
  IncomingRecallsDetails: () => import('@/screens/BusinessAnalytics/IncomingRecallsDetails'),
  MissedCallsReasonsDetails: () => import('@/screens/BusinessAnalytics/MissedCallsReasonsDetails'),
  MissedCallsReason: () => import('@/screens/BusinessAnalytics/MissedCallsReason'),
  Report: () => import('@/screens/BusinessAnalytics/Report'),
  ReportDetail: () => import('@/screens/BusinessAnalytics/ReportDetail'),
  BusinessAnalyticsUpSale: () => import('@/screens/Offers/BusinessAnalyticsUpSale'),
  CloudStorageUpSale: () => import('@/screens/Offers/CloudStorageUpSale'),
  Support: () => import('@/screens/Support/Support'),
  Chat: () => import('@/screens/Support/Chat'),
  FAQ: () => import('@/screens/Support/FAQ'),
  SupportRequestsList: () => import('@/screens/Support/SupportRequestsList'),
  CreateSupportRequest: () => import('@/screens/Support/CreateSupportRequest'),
  // Hands the choice to the `onSelect` parameter, which the route requires.
  SelectSupportCategory: () => import('@/screens/Support/SelectSupportCategory'),
  SupportRequest: () => import('@/screens/Support/SupportRequest'),
};

/** Screens that a swipe must not close. Android's back button needs a handler of the screen itself. */
export const screensWithoutBackGesture: readonly ScreenName[] = [
  'NewEmployeesSwipeDisabled',
  'CallRecordSettings',
  'CallRecordSettingsSwipeDisabled',
  'IVRSchemeCreateSwipeDisabled',
  'TariffChangeResultSwipeDisabled',
  'IVRSchemeCreate',
  'IVRSchemeEdit',
  'Congratulations',
  // Their arrows ask before changes are lost, or apply them.
  'NewEmployees',
  'AddGroup',
  'EditGroup',
  'EditEmployeeTelephony',
  'MeansReceivingCalls',
  'AutoAttendantRule',
  'TimetableTune',
  'TimetableTuneIVR',
  'CallRecordEmployee',
  'CallRecordGroup',
  'CallRecordNumber',
  'VoiceMailSettings',
  'MyCards',
  'AutoPayment',
  // Below it waits the sum that may have been paid. A failed payment is repeated by a button.
  'PayMasterResult',
];
