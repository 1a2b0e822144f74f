import type { OperationResult, ReportPage, ReportResult } from './common';

/** Amounts of one month or day; `period` is the date that opens it. */
export interface CostRow {
  calls_expenses: number;
  services_expenses: number;
  currency: string;
  period: string;
}

export interface PaymentRow {
  payment_sum: number;
  currency: string;
  date: string;
}

export interface MonthWindow {
  /** Months per page. */
  limit: number;
  /** Page index, from 0. */
  offset: number;
}

export interface CostsData extends ReportPage, MonthWindow {
  expensesReportResult: ReportResult<CostRow[]> | null;
}

export interface PaymentsData extends ReportPage, MonthWindow {
  paymentsReportResult: ReportResult<PaymentRow[]> | null;
}

/** How often the charge limit of a bound card starts anew. */
export enum EPaymentPeriodsCodes {
  day = 'day',
  week = 'week',
  month = 'month',
}

/** The bank card bound for automatic payments. */
export interface PaymentCard {
  autoPayId: string;
  accountId: string;
  limPeriod?: string | null;
  createDate?: string | null;
  period?: EPaymentPeriodsCodes | null;
  /** Masked; its first digit tells the card network. */
  cardNum?: string | null;
  /** Automatic payment is on. */
  active?: boolean | null;
  limSum?: number | null;
  /** The balance that triggers a top-up. */
  critBal?: number | null;
  /** The sum of one top-up. */
  autoPay?: number | null;
  limUsed?: number | null;
}

export interface PaymentCardInfo extends OperationResult {
  cardInfo?: PaymentCard | null;
}

/** With or without VAT. */
export enum IInvoiceType {
  VAT = 'VAT',
  NO_VAT = 'NO_VAT',
}

/** The gateway's permission to bind a card. */
export interface PayMasterSign {
  sign?: string;
  iat?: number;
}
