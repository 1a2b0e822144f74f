/*
 * Keeps what was last chosen on the analytics screens, one field per kind of choice. Each handler
 * copies the state and replaces a single field, so the other choices survive. Three report actions
 * share one handler, so the field `state` holds whichever request came last rather than one for
 * each report.
 */
import type { AnalyticsRequest } from '@/server/operations/models';
import { BusinessAnalyticsActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { type BusinessAnalyticsState, initialBusinessAnalytics } from './state';

const keepRequest = (
  { payload }: { payload: AnalyticsRequest },
  state: BusinessAnalyticsState,
): BusinessAnalyticsState => ({ ...state, state: payload });

export const BusinessAnalyticsReducer = reduce<BusinessAnalyticsState>(
  {
    [BusinessAnalyticsActions.OutgoingQualityCalls]: keepRequest,
    [BusinessAnalyticsActions.IncomingMissedTime]: keepRequest,
    [BusinessAnalyticsActions.MissedCallsReasons]: keepRequest,
    [BusinessAnalyticsActions.SwitcherData]: ({ payload }, state) => ({ ...state, switcherData: payload }),
    [BusinessAnalyticsActions.SwitcherUnique]: ({ payload }, state) => ({
      ...state,
      switcherUnique: payload,
    }),
    // Takes only `status` out of the payload, whereas the handlers around it store theirs whole.
    [BusinessAnalyticsActions.SwitchBALite]: ({ payload }, state) => ({ ...state, BAStatus: payload.status }),
    [BusinessAnalyticsActions.MissCategory]: ({ payload }, state) => ({ ...state, miss_category: payload }),
  },
  initialBusinessAnalytics,
);
