/*
 * Turns finance actions into requests. Costs by month go through report, the receipt and the
 * invoice through sendLatest, while month costs and payments only become a cycleStart action
 * carrying their query options. The epics meet the rest of the store in financeEpics: one left out
 * of that call takes no part in it.
 */
import { combineEpics } from 'redux-observable';
import { map } from 'rxjs';
import {
  costsCycleOptions,
  getInvoiceStartQueryOptions,
  getReceiptStartQueryOptions,
  monthCostsCycleOptions,
  paymentsCycleOptions,
} from '@/server/operations/queryBuilderIndex';
import { cycleAC } from '../actionCreatorIndex';
import { CostsActions, FinanceActions, PaymentsActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { type RootEpic, report, sendLatest } from '../requests/requestEpics';

const loadCostsByMonthEpic = report(CostsActions.LoadCostsByMonthStart, ({ payload }) =>
  costsCycleOptions(payload),
);

const getReceiptEpic = sendLatest(FinanceActions.GetReceiptStart, ({ payload }) =>
  getReceiptStartQueryOptions(payload),
);

const getInvoiceEpic = sendLatest(FinanceActions.GetInvoiceStart, ({ payload }) =>
  getInvoiceStartQueryOptions(payload),
);

/**
 * Translates one action into another: nothing is requested here, and the progress shows in the
 * state through the cycle actions.
 */
const loadMonthCostsEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(CostsActions.LoadMonthCostsStart),
    map(({ payload }) => cycleAC.cycleStart(monthCostsCycleOptions(payload))),
  );

const loadPaymentsByMonthEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(PaymentsActions.LoadPaymentsByMonthStart),
    map(({ payload }) => cycleAC.cycleStart(paymentsCycleOptions(payload))),
  );

export const financeEpics = combineEpics(
  loadCostsByMonthEpic,
  loadMonthCostsEpic,
  loadPaymentsByMonthEpic,
  getReceiptEpic,
  getInvoiceEpic,
);
