/*
 * Names the actions of business analytics and makes them. Some payloads are finished requests that
 * the epics pass on as they are; others are filters, which the epics first complete with the
 * product, dates, numbers and groups from the store. The return types of the creators also feed
 * StoreAction, which types the handlers and epics.
 */
import type {
  EMissCategory,
  IncomingRecallsRequest,
  MissedReasonsHistoryRequest,
  MissedTimeRequest,
} from '@/server/operations/models';
import { BaseActionCreator } from '../base/BaseActionCreator';
import type { BusinessAnalyticFilter } from '../filters/state';
import { sentOnce } from '../requests/replay';

/**
 * Reducers and epics match these texts across the whole store, so a value must not repeat one of
 * another enum. Some differ from their member's name: `SwitcherData` is 'SetSwitcherData', and
 * `IncomingRecalls` begins with a small letter.
 */
export enum BusinessAnalyticsActions {
  SwitchBALite = 'SwitchBALite',
  OutgoingQualityCalls = 'OutgoingQualityCalls',
  StopOutgoingQualityCalls = 'StopOutgoingQualityCalls',
  StopIncomingMissedTime = 'StopIncomingMissedTime',
  IncomingMissedTime = 'IncomingMissedTime',
  MissedCallsReasons = 'MissedCallsReasons',
  StopMissedCallsReasons = 'StopMissedCallsReasons',
  MissedCallsReasonsHistory = 'MissedCallsReasonsHistory',
  SetFilter = 'SetFilter',
  UpdateCount = 'UpdateCount',
  SwitcherData = 'SetSwitcherData',
  SwitcherUnique = 'SetSwitcherUnique',
  MissCategory = 'MissCategory',
  ClearData = 'ClearData',
  IncomingRecalls = 'incomingRecalls',
  SwitchBusinessAnalytics = 'SwitchBusinessAnalytics',
  GetQualityCalls = 'GetQualityCalls',
  GetRecalls = 'GetRecalls',
  GetQualityCallsByMembers = 'GetQualityCallsByMembers',
  GetMissedReasons = 'GetMissedReasons',
}

/**
 * `as const` keeps each `type` a single enum member; without it `ofAction` could not find the
 * payload that belongs to a type.
 */
export class BusinessAnalyticsActionCreators extends BaseActionCreator {
  /**
   * Sends `SwitchBALite`, the type that SwitchBALiteEpic listens to, and not
   * `SwitchBusinessAnalytics`.
   */
  switchBusinessAnalytics = sentOnce(
    BusinessAnalyticsActions.SwitchBALite,
    (payload: { productId: string; status: boolean }) => payload,
  );
  incomingMissedTime = (payload: MissedTimeRequest) =>
    ({ type: BusinessAnalyticsActions.IncomingMissedTime, payload }) as const;
  missedCallsReasonsHistory = (payload: MissedReasonsHistoryRequest) =>
    ({ type: BusinessAnalyticsActions.MissedCallsReasonsHistory, payload }) as const;
  /**
   * One such action starts two reports, on quality calls and on recalls, since two epics listen to
   * it.
   */
  setFilter = (payload: Partial<BusinessAnalyticFilter>) =>
    ({ type: BusinessAnalyticsActions.SetFilter, payload }) as const;
  updateCount = (payload: Pick<BusinessAnalyticFilter, 'group_ids' | 'numbers'>) =>
    ({ type: BusinessAnalyticsActions.UpdateCount, payload }) as const;
  setMissCategory = (payload: { miss_category: EMissCategory }) =>
    ({ type: BusinessAnalyticsActions.MissCategory, payload }) as const;
  /**
   * Takes a finished request; `getRecalls` takes a filter and leaves the rest to the epic.
   */
  incomingRecalls = (payload: IncomingRecallsRequest) =>
    ({ type: BusinessAnalyticsActions.IncomingRecalls, payload }) as const;
  /** Asks for that report alone: for a longer period than it has covered so far, or after a failure. */
  getQualityCalls = (payload: BusinessAnalyticFilter) =>
    ({ type: BusinessAnalyticsActions.GetQualityCalls, payload }) as const;
  /** The same for the report on recalls, after a failure. */
  getRecalls = (payload: BusinessAnalyticFilter) =>
    ({ type: BusinessAnalyticsActions.GetRecalls, payload }) as const;
  getQualityByMembers = (payload: Partial<BusinessAnalyticFilter>) =>
    ({ type: BusinessAnalyticsActions.GetQualityCallsByMembers, payload }) as const;
  /**
   * Fields may be missing: the epic puts in all numbers or all groups, and a month as the
   * request's period.
   */
  getMissedReasons = (payload: Partial<BusinessAnalyticFilter>) =>
    ({ type: BusinessAnalyticsActions.GetMissedReasons, payload }) as const;
}

/**
 * The ending AC is what lets the types in action.ts pick this instance up.
 */
export const businessAnalyticsAC = new BusinessAnalyticsActionCreators();
