import type { RequestState } from '@/server/loaders';
import type { ServerData } from '@/server/operations/serverData';
import { dateUnit } from '@/texts/DateUtil';
import type { MembersChange } from '../employees/changeMembers';

export interface LoaderState {
  state: RequestState;
  /** Whatever the failed step gave: a text, the refused fields or the failure itself. */
  error?: unknown;
}

interface PeriodFilter {
  period?: dateUnit;
}

/** What the server told, and how its requests are getting on. */
export interface GraphAPIState {
  data: ServerData;
  /** By the keys of the loaders. */
  loaders?: Record<string, LoaderState>;
  /** What the user has changed in the members of each group and the server has not settled yet. */
  unsavedGroups?: Record<string, readonly MembersChange[]>;
  /** Whose lists are here while no product is chosen: the account is being read anew. */
  leftProductId?: string;
  filters: { calls: PeriodFilter; missed: PeriodFilter };
  currentState?: RequestState;
  error?: unknown;
}

const noPage = { offset: null, limit: null, page: null, total: null, pages: null };

export const initialGraphAPI: GraphAPIState = {
  data: {
    calls: null,
    costs: { expensesReportResult: null, limit: 0, offset: 0 },
    costsByMonth: { expensesReportResult: { data: {} } },
    missed: null,
    payments: { paymentsReportResult: null, limit: 0, offset: 0 },
    settings: null,
    incomingLines: [],
    melodies: {},
    groupsList: { list: [], page: noPage },
    membersList: { list: [], page: noPage },
    groups: [],
    members: [],
    roles: [],
    outgoingNumbers: [],
    productInfo: {},
    autoPaymentFastpay: { status: undefined },
    widgets: { call_site: [], multi_channel: [] },
    widgetsLines: [],
    regions: [],
    fwdSchemas: [],
    IVRSchemeData: [],
    regionDidDictionary: [],
    aniNumbers: [],
    blackWhiteListInfo: undefined,
    callRecTariff: undefined,
    currentTariffPlan: undefined,
    callRecMode: undefined,
    callRecSettings: undefined,
    voiceMailSettings: undefined,
    callRecRules: undefined,
    callRecModeAll: undefined,
    account: undefined,
    selfPurchaseGetAgreements: undefined,
    selfPurchaseSetAgreements: undefined,
    selfPurchaseUpdatePassportData: undefined,
    listAvailablePlans: undefined,
    registrationIndividualStep2: undefined,
    registrationIndividualStep1: undefined,
    didNumbersFee: {},
    registrationUpdatePassportData: {},
    registrationUpdateAddressData: {},
    registrationUpdateBillingData: {},
    callRecordListData: { callRecordListResult: { data: [] } },
    voiceMailListData: { voiceMailListResult: { data: [] } },
    outgoingQualityCallsData: { outgoingQualityCallsResult: {} },
    outgoingQualityCallsDataByMembers: { outgoingQualityCallsResult: {} },
    missedCallsReasonsData: { missedCallsReasonsResult: {} },
    missedCallsReasonsHistoryData: { missedCallsReasonsHistoryResult: {} },
    incomingRecallsData: { incomingRecallsResult: {} },
    incomingMissedTimeData: { incomingMissedTimeResult: {} },
    businessAnalyticsData: { state: {}, switcherData: true, switcherUnique: true },
  },
  filters: { calls: { period: dateUnit.day }, missed: { period: dateUnit.day } },
};
