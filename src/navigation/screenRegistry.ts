import { Start } from '@/screens/Auth/Start/Start';
import { Welcome } from '@/screens/Auth/Welcome/Welcome';
import type { ScreenName } from './routeTable';
import type { ScreenComponent } from './screenNavigation';

type ScreenFile<N extends ScreenName> = Readonly<Record<N, ScreenComponent<N>>>;

const loadTariffResult = () => import('@/screens/Plans/TariffChangeResult');
const loadSchemeCreator = () => import('@/screens/Schemes/IVRSchemeCreate');
const loadAddScreen = () => import('@/screens/Employees/NewEmployees');
const loadNewCode = () => import('@/screens/Lock/CreateShortCode');

/**
 * The file behind each route, fetched when the screen first opens. Its component is called as the route. A route
 * that is missing here does not exist yet and cannot be opened. The start itself brings only what everybody sees
 * first.
 */
export const screenRegistry: {
  readonly [N in ScreenName]?: ScreenFile<N> | (() => Promise<ScreenFile<N>>);
} = {
  Start: { Start },
  Welcome: { Welcome },
  Auth: () => import('@/screens/Auth/SignIn/Auth'),
  Verification: () => import('@/screens/Auth/Verification/Verification'),
  VerificationTwoFa: () => import('@/screens/Auth/VerificationTwoFa/VerificationTwoFa'),
  PasswordRecoveryStep1: () => import('@/screens/Auth/PasswordRecovery/PasswordRecoveryStep1'),
  PasswordRecoveryStep2: () => import('@/screens/Auth/PasswordRecovery/PasswordRecoveryStep2'),
  PasswordRecoveryStep3: () => import('@/screens/Auth/PasswordRecovery/PasswordRecoveryStep3'),
  AuthVerifyDialog: () => import('@/screens/Lock/AuthVerifyDialog'),
  AuthSettings: () => import('@/screens/Lock/AuthSettings'),
  CreateShortCodeLogin: () => loadNewCode().then((file) => ({ CreateShortCodeLogin: file.CreateShortCode })),
  CreateShortCodeDashboard: () =>
    loadNewCode().then((file) => ({ CreateShortCodeDashboard: file.CreateShortCode })),
  IconsScreen: () => import('@/screens/IconsScreen/IconsScreen'),
  Employees: () => import('@/screens/Employees/Employees'),
  AddEmployee: () => import('@/screens/Employees/AddEmployee'),
  NewEmployees: loadAddScreen,
  NewEmployeesSwipeDisabled: () =>
    loadAddScreen().then((file) => ({ NewEmployeesSwipeDisabled: file.NewEmployees })),
  EmployeeCardNew: () => import('@/screens/Employees/EmployeeCardNew'),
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
  InitialConfiguration: () => import('@/screens/InitialConfiguration/InitialConfiguration'),
  MainScreenSettings: () => import('@/screens/Dashboard/MainScreenSettings'),
  History: () => import('@/screens/History/History'),
  WATSHistory: () => import('@/screens/History/WATSHistory'),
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
  IVRSchemeCreateSwipeDisabled: () =>
    loadSchemeCreator().then((file) => ({ IVRSchemeCreateSwipeDisabled: file.IVRSchemeCreate })),
  TimetableTune: () => import('@/screens/Timetable/TimetableTune'),
  TimetableTuneIVR: () => import('@/screens/Timetable/TimetableTuneIVR'),
  IncomingLines: () => import('@/screens/Numbers/IncomingLines'),
  ConnectedNumbers: () => import('@/screens/Numbers/ConnectedNumbers'),
  NumberEdit: () => import('@/screens/Numbers/NumberEdit'),
  RegionChange: () => import('@/screens/Numbers/RegionChange'),
  AvailablePlanList: () => import('@/screens/Plans/AvailablePlanList'),
  AvailablePlanDetail: () => import('@/screens/Plans/AvailablePlanDetail'),
  PlanChangeRestrictionsInfo: () => import('@/screens/Plans/PlanChangeRestrictionsInfo'),
  PlanChangeInfoSuccess: () => import('@/screens/Plans/PlanChangeInfoSuccess'),
  AvailableTariffList: () => import('@/screens/Plans/AvailableTariffList'),
  AvailableTariffDetail: () => import('@/screens/Plans/AvailableTariffDetail'),
  TariffChangeResult: loadTariffResult,
  TariffChangeResultSwipeDisabled: () =>
    loadTariffResult().then((file) => ({ TariffChangeResultSwipeDisabled: file.TariffChangeResult })),
  Melodies: () => import('@/screens/Melodies/Melodies'),
  AudioMessage: () => import('@/screens/Melodies/AudioMessage'),
  CallRecordList: () => import('@/screens/Recordings/CallRecordList'),
  VoiceMailList: () => import('@/screens/Recordings/VoiceMailList'),
  VoiceMail: () => import('@/screens/VoiceMail/VoiceMail'),
  VoiceMailSettings: () => import('@/screens/VoiceMail/VoiceMailSettings'),
  ContactList: () => import('@/screens/Pickers/ContactList'),
  RecallNumber: () => import('@/screens/Pickers/RecallNumber'),
  RoleChange: () => import('@/screens/Pickers/RoleChange'),
  CreateEmployeeMobileChange: () => import('@/screens/Pickers/CreateEmployeeMobileChange'),
  CallRecordEmployeeList: () => import('@/screens/Pickers/CallRecordEmployeeList'),
  ExternalPhone: () => import('@/screens/Pickers/ExternalPhone'),
  GroupChange: () => import('@/screens/Pickers/GroupChange'),
  GroupChangeByList: () => import('@/screens/Pickers/GroupChangeByList'),
  Finance: () => import('@/screens/Finance/Finance'),
  Bill: () => import('@/screens/Finance/Bill'),
  PayMasterInit: () => import('@/screens/Payments/PayMasterInit'),
  PayMasterType: () => import('@/screens/Payments/PayMasterType'),
  PayMaster: () => import('@/screens/Payments/PayMaster'),
  PayMasterResult: () => import('@/screens/Payments/PayMasterResult'),
  AutoPaymentDetail: () => import('@/screens/Payments/AutoPaymentDetail'),
  MainPayments: () => import('@/screens/Payments/MainPayments'),
  MyCards: () => import('@/screens/Payments/MyCards'),
  AutoPayment: () => import('@/screens/Payments/AutoPayment'),
  AutoPaymentSuccess: () => import('@/screens/Payments/AutoPaymentSuccess'),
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
  UpdateVersion: () => import('@/screens/UpdateVersion/UpdateVersion'),
  AlgorithmSubscribe: () => import('@/screens/Offers/AlgorithmSubscribe'),
  ExtensionSubscribe: () => import('@/screens/Offers/ExtensionSubscribe'),
  EmptyGroup: () => import('@/screens/Offers/EmptyGroup'),
  RequestSubscribe: () => import('@/screens/Offers/RequestSubscribe'),
  RequestSuccess: () => import('@/screens/Offers/RequestSuccess'),
  RequestUpSale: () => import('@/screens/Offers/RequestUpSale'),
  AutoAttendantUpSale: () => import('@/screens/Offers/AutoAttendantUpSale'),
  SpeechAnalyticsUpSale: () => import('@/screens/Offers/SpeechAnalyticsUpSale'),
  CallTranscriptionUpSale: () => import('@/screens/Offers/CallTranscriptionUpSale'),
  BusinessAnalyticsUpSale: () => import('@/screens/Offers/BusinessAnalyticsUpSale'),
  CloudStorageUpSale: () => import('@/screens/Offers/CloudStorageUpSale'),
};

/** Screens that a swipe must not close. Android's back button needs a handler of the screen itself. */
export const screensWithoutBackGesture: readonly ScreenName[] = [
  'NewEmployeesSwipeDisabled',
  'CallRecordSettingsSwipeDisabled',
  'IVRSchemeCreateSwipeDisabled',
  'TariffChangeResultSwipeDisabled',
  'IVRSchemeCreate',
  'IVRSchemeEdit',
];
