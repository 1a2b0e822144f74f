import type { AnalyticsParams } from './params/analytics';
import type { CallSchemesParams } from './params/callSchemes';
import type { CallsParams } from './params/calls';
import type { EmployeesParams } from './params/employees';
import type { GroupsParams } from './params/groups';
import type { PaymentsParams } from './params/payments';
import type { RecordingsParams } from './params/recordings';
import type { SettingsParams } from './params/settings';
import type { SignInParams } from './params/signIn';
import type { SignUpParams } from './params/signUp';
import type { SupportParams } from './params/support';
import type { UpSaleParams } from './params/upSale';
import type { BranchName, ScreenName } from './routeTable';

/**
 * What each screen is opened with, one file for each feature in `params`. A screen that isn't named there takes
 * nothing. A screen that can also be opened without gets `| undefined`.
 */
export interface RouteParams
  extends SignInParams,
    SignUpParams,
    CallsParams,
    RecordingsParams,
    EmployeesParams,
    GroupsParams,
    CallSchemesParams,
    AnalyticsParams,
    PaymentsParams,
    SettingsParams,
    UpSaleParams,
    SupportParams {}

/** The parameters of one route, or of the several that show one screen. */
export type ParamsOf<Name extends ScreenName | BranchName> = Name extends Name
  ? `${Name}` extends keyof RouteParams
    ? RouteParams[`${Name}`]
    : undefined
  : never;

type CanBeLeftOut<Params> = undefined extends Params
  ? true
  : Record<never, never> extends Params
    ? true
    : false;

/**
 * What follows a route's name in a call: its parameters, which can be left out only where all are optional, then
 * the call's other arguments. Those belong in here: appended by the caller, they leave callbacks among the
 * parameters untyped.
 */
export type ParamsArgument<
  Name extends ScreenName | BranchName,
  Others extends unknown[] = [],
> = Name extends Name
  ? CanBeLeftOut<ParamsOf<Name>> extends true
    ? [params?: ParamsOf<Name>, ...Others]
    : [params: ParamsOf<Name>, ...Others]
  : never;

/** The routes that open without parameters. */
export type PlainScreenName = {
  [Name in ScreenName]: [] extends ParamsArgument<Name> ? Name : never;
}[ScreenName];
