import type { Loader } from '@/server/loaders';
import { BaseActionCreator } from '../BaseActionCreator';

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
  getReceiptStart = (payload: ReceiptRequest) => ({ type: FinanceActions.GetReceiptStart, payload }) as const;
  getInvoiceStart = (payload: InvoiceRequest) => ({ type: FinanceActions.GetInvoiceStart, payload }) as const;
}

export const financeAC = new FinanceActionCreator();
