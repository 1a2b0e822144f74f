/*
 * Builds the query options that ask the server for a receipt or an invoice, each joining a query
 * with the result key of the same name and the caller's loader. Amounts go through num and the
 * invoice type through word, while the other arguments are passed on as given.
 */
import type { InvoiceRequest, ReceiptRequest } from '@/store/finance/actions';
import type { QueryOptions } from '../requestOptions';
import { field, num, query, word } from './document';
import { OUTCOME_BY_FIELD } from './selections';

/** The server sends the paper to the given address. */
export const getReceiptStartQueryOptions = ({
  name,
  address,
  amountPayment,
  date,
  email,
  loader,
}: ReceiptRequest): QueryOptions => ({
  query: query(
    field('receipt', { name, address, amount_payment: num(amountPayment), date, email }, OUTCOME_BY_FIELD),
  ),
  resultKey: 'receipt',
  loader,
});

export const getInvoiceStartQueryOptions = ({
  amountPayment,
  invoiceType,
  email,
  loader,
}: InvoiceRequest): QueryOptions => ({
  query: query(
    field(
      'invoice',
      { amount_payment: num(amountPayment), invoice_type: word(invoiceType), email },
      OUTCOME_BY_FIELD,
    ),
  ),
  resultKey: 'invoice',
  loader,
});
