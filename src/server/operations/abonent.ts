/*
 * Asks for the abonent record without arguments, with its product's status and its permissions,
 * and names abonentResponse as the result key.
 */
import type { QueryOptions } from '../requestOptions';
import { field, query } from './document';

export const getAbonentQuery = () =>
  query(
    field(
      'abonent',
      {},
      'id type name active product_id product { status } permissions { code params } is_system',
    ),
  );

export const getGetAbonentQueryOption = (): QueryOptions => ({
  query: getAbonentQuery(),
  resultKey: 'abonentResponse',
});
