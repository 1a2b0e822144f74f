import type { RouteParams } from '@/navigation/routeParams';
import type { BranchName } from '@/navigation/routeTable';
import { EAutoAttendantStatus } from '@/server/operations/models/autoAttendant';
import { EProtocol } from '@/texts/enums/dialAlgorithms';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { ERequestSubscribeType } from '@/texts/enums/offers';
import { createEmployeeNumberAction } from '@/texts/enums/screenModes';

interface Place {
  /** The tab that it belongs to, if that isn't the first one. */
  tab?: string;
  /** Where it stands, if that isn't among the tabs. */
  branch?: BranchName;
  /** Who has something to see there. */
  login?: string;
}

type Opening = {
  [Name in keyof RouteParams]: Place & { route: Name; params: RouteParams[Name] };
}[keyof RouteParams];

type Plain =
  | 'MainPayments'
  | 'AutoPayment'
  | 'BlackListSubscribe'
  | 'AutoAttendantUpSale'
  | 'CallTranscriptionUpSale'
  | 'SpeechAnalyticsUpSale'
  | 'UpdateVersion';

/** A screen that no control opens, or that lies too deep for chance, and what it would be opened with. */
export type Named = Opening | (Place & { route: Plain; params?: undefined });

/** What the navigation library is asked for. It enters a branch only with all that stands there. */
export const toDestination = ({ route, branch, params }: Named) => {
  // What is missing would reach a browser's page as null.
  if (!branch) return { method: 'navigate', given: params ? [route, params] : [route] } as const;
  const state = { index: 0, routes: [{ name: route, params }] };
  return {
    method: 'resetRoot',
    given: [{ index: 0, routes: [{ key: branch, name: branch, state }] }],
  } as const;
};

export const openedByName: readonly Named[] = [
  { route: 'UpdateVersion', branch: 'updateVersion' },
  {
    route: 'AuthVerifyDialog',
    branch: 'Login',
    params: { biometric: { biometric: true, code: null, codeVerify: false, biometricRetryCount: 0 } },
  },
  { route: 'MainPayments', tab: 'Финансы' },
  { route: 'AutoPayment', tab: 'Финансы' },
  { route: 'BlackListSubscribe' },
  { route: 'AutoAttendantUpSale' },
  { route: 'CallTranscriptionUpSale' },
  { route: 'SpeechAnalyticsUpSale' },
  { route: 'RequestSubscribe', params: { requestType: ERequestSubscribeType.call_center } },
  { route: 'MissedCallsReason', login: 'analytics', params: { reason: 'dial' } },
  {
    route: 'Report',
    login: 'analytics',
    params: { reason: 'dial', code: 101, description: 'Номер занят' },
  },
  {
    route: 'ReportDetail',
    login: 'analytics',
    params: { itemData: { context_id: '1', context_start_time: '2026-06-09 10:00:00', context_status: '0' } },
  },
  { route: 'CallRecordEmployee', tab: 'Еще', login: 'recording', params: undefined },
  { route: 'CallRecordNumber', tab: 'Еще', login: 'recording', params: undefined },
  {
    route: 'IVRSchemeCreateSwipeDisabled',
    tab: 'Еще',
    params: { goBackToInitialConfigurationStep: InitialConfigurationSteps.step3 },
  },
  {
    route: 'AddMailForVoiceMail',
    tab: 'Сотрудники',
    params: { title: 'Голосовая почта', onSubmit: () => {} },
  },
  { route: 'GroupChangeByList', tab: 'Сотрудники', params: { memberId: '1', onSuccess: () => {} } },
  {
    route: 'Telephony',
    tab: 'Сотрудники',
    params: {
      title: 'Анна Соколова',
      member: {
        id: '1',
        name: 'Анна Соколова',
        login: 'anna',
        numbers: [{ id: '2', number: '79035551000', protocol: EProtocol.PROTOCOL_PHONE }],
        auto_secretary: { status: EAutoAttendantStatus.NOT_SET, rules: [] },
      },
    },
  },
  {
    route: 'CreateEmployeeNumber',
    tab: 'Сотрудники',
    params: {
      action: createEmployeeNumberAction.create,
      protocol: EProtocol.PROTOCOL_SIP,
      onSuccess: () => {},
    },
  },
];
