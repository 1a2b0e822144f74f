/*
 * Answers each action with the next state of the server data and its requests. The handlers stand
 * in tables by subject: the progress of requests, the loaders, the filters, and changes to the
 * data itself. Successful answers, whether single, cyclic or paged, all end in answered, which is
 * where unsaved edits of groups are kept from being overwritten. The longer data changes are
 * worked out in dataChanges and only put in place here.
 */
import { RequestState } from '@/server/loaders';
import type { ServerData } from '@/server/operations/serverData';
import { dateUnit } from '@/texts/DateUtil';
import {
  CallRecordListActions,
  CallsActions,
  CycleActions,
  EmployeesActions,
  GraphAPIActions,
  HistoryActions,
  IVRActions,
  MissedActions,
  PaginationActions,
  PaymentsActions,
  ProductActions,
  SelfPurchaseActions,
  SettingsActions,
  SupportActionTypes,
  VoiceMailAction,
} from '../actionTypeIndex';
import { type Handlers, reduce } from '../base/reduce';
import {
  changeGroups,
  changeLineDescription,
  changeLineScheme,
  dropFromBlackList,
  joinGroups,
  keepUnsavedMembers,
  leaveGroup,
  moveMember,
  renewOpenedCalls,
  settleMembers,
} from './dataChanges';
import { loaders } from './loaders';
import { type GraphAPIState, initialGraphAPI } from './state';

/**
 * Merges one level deep: a given key replaces its whole value, and a key given as undefined
 * overwrites too. The handlers that empty something rely on that.
 */
const write = (state: GraphAPIState, data: Partial<ServerData>): GraphAPIState => ({
  ...state,
  data: { ...state.data, ...data },
});

/** Empties single keys of the data, or sets them to a fixed value. */
const set = (data: Partial<ServerData>) => (_: unknown, state: GraphAPIState) => write(state, data);

/**
 * Marks success and clears the error even when the payload is null, in which case the data stays
 * as it is.
 */
const answered = (
  { payload }: { payload: Partial<ServerData> | null },
  state: GraphAPIState,
): GraphAPIState => {
  // Groups just read may be older than the user's edits, so the unsaved ones are laid over them
  // again. An answer without groups adds no groups key below; writing undefined there would wipe
  // the stored ones.
  const groups = payload?.groups && keepUnsavedMembers(payload.groups, state.unsavedGroups);
  return {
    ...write(state, { ...payload, ...(groups && { groups }) }),
    currentState: RequestState.success,
    error: null,
  };
};

/**
 * Leaves the data alone, so what was read before the failure stays on hand.
 */
const failed = ({ payload }: { payload: { error: unknown } }, state: GraphAPIState): GraphAPIState => ({
  ...state,
  currentState: RequestState.error,
  error: payload.error,
});

const requests: Handlers<GraphAPIState> = {
  [GraphAPIActions.GraphAPISuccess]: answered,
  [GraphAPIActions.GraphAPIError]: failed,
  // An earlier error stays until an answer or another handler clears it, unlike with
  // PaginationStart, which clears it at once.
  [CycleActions.CycleStart]: (_, state) => ({ ...state, currentState: RequestState.in_progress }),
  // The calls have to be renewed before the write: renewOpenedCalls compares the answer with the
  // lists still stored, and afterwards both would be the same.
  [CycleActions.CycleSuccess]: ({ payload }, state) =>
    answered({ payload: renewOpenedCalls(state.data, payload) }, state),
  [CycleActions.CycleError]: failed,
  [PaginationActions.PaginationStart]: (_, state) => ({
    ...state,
    currentState: RequestState.in_progress,
    error: null,
  }),
  // Offset 0 starts the list anew and any other offset appends to it: with 1 and 2 stored, offset
  // 2 and data 3 give 1, 2, 3. A further page with nothing stored simply becomes the list.
  [PaginationActions.PaginationSuccess]: ({ payload: { data, offset, stateKey } }, state) => {
    // The key is known only at run time, hence the wider type. It has to name a place whose value
    // keeps its rows under data.
    const stored = (state.data as unknown as Record<string, { data?: unknown[] } | undefined>)[stateKey];
    const list = offset ? [...(stored?.data ?? []), ...data] : data;
    // The stored value becomes an object with data alone; other fields it had under this key don't
    // survive.
    return answered({ payload: { [stateKey]: { data: list } } }, state);
  },
  // Here the payload is itself the error. The shared failed handler looks for it in payload.error
  // and would store undefined.
  [PaginationActions.PaginationError]: ({ payload }, state) => ({
    ...state,
    currentState: RequestState.error,
    error: payload,
  }),
};

const filters: Handlers<GraphAPIState> = {
  // The payload replaces the whole calls filter, so a field it leaves out is gone; the missed
  // filter is untouched.
  [CallsActions.SetCallsFilter]: ({ payload }, state) => ({
    ...state,
    filters: { ...state.filters, calls: payload },
    error: null,
  }),
  [MissedActions.SetMissedFilter]: ({ payload }, state) => ({
    ...state,
    filters: { ...state.filters, missed: payload },
    error: null,
  }),
  // Both filters are built anew with nothing but their period, and one without a period gets a
  // week: calls with month and missed with none become month and week.
  [ProductActions.SetProduct]: (_, state) => ({
    ...write(state, {
      callRecRules: undefined,
      callRecSettings: undefined,
      callRecModeAll: undefined,
      callRecTariff: undefined,
      tariffInfo: undefined,
      planInfo: undefined,
    }),
    error: null,
    filters: {
      calls: { period: state.filters.calls.period || dateUnit.week },
      missed: { period: state.filters.missed.period || dateUnit.week },
    },
  }),
};

const noPaymentResult = { status: undefined, details: undefined };

const changes: Handlers<GraphAPIState> = {
  // Merges into the settings, so a payload with one field keeps the others. They start as null,
  // which spreads to nothing.
  [SettingsActions.SetSettings]: ({ payload }, state) =>
    write(state, { settings: { ...state.data.settings, ...payload } }),
  // A further page joins the list that is there.
  [HistoryActions.HistoryFilterStart]: ({ payload: { screen, offset = 0 } }, state) =>
    offset > 0 ? state : write(state, { [screen]: null }),
  // Writes undefined, whereas a first page writes null, so a list cleared and a list being asked
  // for remain distinct.
  [HistoryActions.ClearHistory]: ({ payload: { screen } }, state) => write(state, { [screen]: undefined }),
  // These four work on the whole state rather than on data alone, because the groups and
  // unsavedGroups have to change together.
  [EmployeesActions.ChangeGroups]: ({ payload }, state) => changeGroups(state, payload),
  [EmployeesActions.LeaveGroup]: ({ payload }, state) => leaveGroup(state, payload),
  [EmployeesActions.JoinGroups]: ({ payload }, state) => joinGroups(state, payload),
  [EmployeesActions.GroupMembersSettled]: ({ payload }, state) => settleMembers(state, payload),
  [EmployeesActions.MoveMemberToGroup]: ({ payload }, state) => {
    const members = moveMember(state.data.members, payload);
    // moveMember returns the same array when nothing moved. Keeping the state object too means
    // that whoever compares it sees no change.
    return members === state.data.members ? state : write(state, { members });
  },
  [EmployeesActions.ResetEmployee]: set({ memberDetail: {} }),
  [IVRActions.ActivateFwdSchemaSuccess]: ({ payload }, state) =>
    write(state, { incomingLines: changeLineScheme(state.data.incomingLines, payload) }),
  [IVRActions.NumberDescUpdateStart]: set({ numberDescUpdate: { status: undefined, details: undefined } }),
  [IVRActions.NumberDescUpdateSuccess]: ({ payload }, state) =>
    write(state, { incomingLines: changeLineDescription(state.data.incomingLines, payload) }),
  // Without a black list the state stays as it is; dropFromBlackList would otherwise put one
  // there.
  [IVRActions.RemoveNumberFromBlackListSuccess]: ({ payload }, state) => {
    const info = state.data.blackWhiteListInfo;
    return info?.black
      ? write(state, { blackWhiteListInfo: dropFromBlackList(info, payload.numberId) })
      : state;
  },
  [IVRActions.ClearIVRSchemeStart]: set({ IVRSchemeData: [] }),
  [PaymentsActions.AutoPaymentStart]: set({ autoPaymentFastpay: noPaymentResult }),
  [PaymentsActions.ClearAutoPayment]: set({ autoPaymentFastpay: noPaymentResult }),
  [PaymentsActions.AutoPaymentCompleted]: ({ payload }, state) =>
    write(state, { autoPaymentFastpay: payload }),
  [SupportActionTypes.ClearSupportRequestStart]: set({ supportRequest: null }),
  [SelfPurchaseActions.SelfPurchaseUpdatePassportData]: set({ registrationUpdatePassportData: {} }),
  // An address that was saved once is changed from then on, also after an attempt that failed.
  [SelfPurchaseActions.SelfPurchaseUpdateAddressData]: (_, state) =>
    write(state, {
      registrationUpdateAddressData: { addressId: state.data.registrationUpdateAddressData?.addressId },
    }),
  // Only addressId outlives the start of a new attempt, as with the address above; the earlier
  // outcome is dropped.
  [SelfPurchaseActions.SelfPurchaseUpdateBillingData]: (_, state) =>
    write(state, {
      registrationUpdateBillingData: { addressId: state.data.registrationUpdateBillingData?.addressId },
    }),
  // The resumed client becomes the entire result, in place of whatever an earlier registration
  // left there.
  [SelfPurchaseActions.ResumeRegistration]: ({ payload }, state) =>
    write(state, { registrationCustomerResult: { billingClient: payload } }),
  [SelfPurchaseActions.EndRegistration]: set({
    registrationCustomerResult: undefined,
    registrationUpdatePassportData: {},
    registrationUpdateAddressData: {},
    registrationUpdateBillingData: {},
    selfPurchaseGetAgreements: undefined,
  }),
  [CallRecordListActions.ClearCallRecordList]: set({
    callRecordListData: { callRecordListResult: { data: [] } },
  }),
  [VoiceMailAction.ClearVoiceMail]: set({ voiceMailListData: { voiceMailListResult: { data: [] } } }),
  [VoiceMailAction.ClearVoiceMailSettings]: set({ voiceMailSettings: {} }),
};

/**
 * The tables are spread into one, so an action type can have a single handler: if two tables held
 * the same type, the later would silently win.
 */
export const GraphAPIReducer = reduce<GraphAPIState>(
  { ...requests, ...loaders, ...filters, ...changes },
  initialGraphAPI,
);
