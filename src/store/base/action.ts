/*
 * Derives the union of the store's actions from the return types of the creators, adds those that
 * no creator makes, and gives epics an operator that narrows by type. All of this but `ofAction`
 * exists for the compiler only. At run time `ofAction` compares nothing but the `type` text, so
 * the payload's shape is taken on trust.
 */
import { filter, type Observable, type OperatorFunction } from 'rxjs';
import type {
  MissedReasonsRequest,
  OperationResult,
  PaymentCard,
  QualityCallsRequest,
} from '@/server/operations/models';
import type { AnyAction } from '@/server/requestOptions';
import type { IHistoryScreensNames } from '@/texts/enumIndex';
import type * as creators from '../actionCreatorIndex';
import type { BusinessAnalyticsActions, HistoryActions, PaymentsActions } from '../actionTypeIndex';
import type { ActionOf } from './BaseActionCreator';

/**
 * Keeps only exports whose names end in AC, such as `businessAnalyticsAC`. The actions of a
 * creator exported under another name would be absent from StoreAction, and `ofAction` would not
 * accept their types.
 */
type Instances = {
  [Name in keyof typeof creators as Name extends `${string}AC` ? Name : never]: (typeof creators)[Name];
};

/** Actions that no creator makes but that the store understands. */
type BareAction =
  | { type: HistoryActions.HistoryFilterClearStart; payload: { screen: IHistoryScreensNames } }
  | { type: PaymentsActions.LoadAutoPaymentCardInfoCompleted; payload: PaymentCard }
  | { type: PaymentsActions.AutoPaymentCompleted; payload: OperationResult }
  | { type: BusinessAnalyticsActions.SwitcherData; payload: boolean }
  | { type: BusinessAnalyticsActions.SwitcherUnique; payload: boolean }
  | { type: BusinessAnalyticsActions.OutgoingQualityCalls; payload: QualityCallsRequest }
  | { type: BusinessAnalyticsActions.MissedCallsReasons; payload: MissedReasonsRequest };

/** Every action of the application, each type with its own payload. */
export type StoreAction =
  { [Name in keyof Instances]: ActionOf<Instances[Name]> }[keyof Instances] | BareAction;

/**
 * Needs creators that return `type` as a literal. One widened to its whole enum no longer fits {
 * type: Type } and drops out.
 */
export type ActionOfType<Type extends StoreAction['type']> = Extract<StoreAction, { type: Type }>;

/** Picks actions by type for an epic, with the payload that their creator gives them. */
export const ofAction =
  <Type extends StoreAction['type']>(...types: Type[]): OperatorFunction<AnyAction, ActionOfType<Type>> =>
  (action$: Observable<AnyAction>) =>
    action$.pipe(
      filter((action): action is ActionOfType<Type> => (types as readonly string[]).includes(action.type)),
    );
