/*
 * Describes what is needed to ask for a receipt or an invoice, and makes the actions that ask. The
 * function given to sentOnce returns the payload as it came, loader included, so the finance epics
 * can build the query options from it directly.
 */
import type { Loader } from '@/server/loaders';
import { BaseActionCreator } from '../base/BaseActionCreator';
import { sentOnce } from '../requests/replay';

export enum FinanceActions {
  GetReceiptStart = 'GetReceiptStart',
  GetInvoiceStart = 'GetInvoiceStart',
}

export interface ReceiptRequest {
  name: string;
  address: string;
  amountPayment: number;
  date: string;
  email: string;
  loader: Loader;
}

export interface InvoiceRequest {
  amountPayment: number;
  email: string;
  /** With or without VAT. */
  invoiceType: string;
  loader: Loader;
}

export class FinanceActionCreator extends BaseActionCreator {
  /** Both leave by e-mail. */
  getReceiptStart = sentOnce(FinanceActions.GetReceiptStart, (payload: ReceiptRequest) => payload);
  getInvoiceStart = sentOnce(FinanceActions.GetInvoiceStart, (payload: InvoiceRequest) => payload);
}

export const financeAC = new FinanceActionCreator();
