import { combineEpics } from 'redux-observable';
import {
  costsCycleOptions,
  getInvoiceStartQueryOptions,
  getReceiptStartQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import { CostsActions, FinanceActions } from '../actionTypeIndex';
import { report, sendLatest } from '../requestEpics';

const loadCostsByMonthEpic = report(CostsActions.LoadCostsByMonthStart, ({ payload }) =>
  costsCycleOptions(payload),
);

const getReceiptEpic = sendLatest(FinanceActions.GetReceiptStart, ({ payload }) =>
  getReceiptStartQueryOptions(payload),
);

const getInvoiceEpic = sendLatest(FinanceActions.GetInvoiceStart, ({ payload }) =>
  getInvoiceStartQueryOptions(payload),
);

export const financeEpics = combineEpics(loadCostsByMonthEpic, getReceiptEpic, getInvoiceEpic);
