/*
 * Loads a product with its paid options, the roles available to it, and the check of the
 * application's version. Products are kept in a map by id, so loading one leaves the others in
 * place. The mapper adds to each paid option its fee for one day, which the server is not asked
 * for.
 */
import Big from 'big.js';
import dayjs from 'dayjs';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { Device } from '@/services/Device';
import { ILoaderName, Loader } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { field, num, query, selectionOf, word } from './document';
import type { ProductInfo, ProductService } from './models';

/**
 * `satisfies` ties the selection to the model: a field added to ProductService but not here stops
 * the build. The daily fee is excluded because withDailyFee computes it.
 */
const SERVICE = selectionOf({
  code: '',
  name: '',
  status: '',
  quantity: '',
  quantity_free: '',
  is_primary: '',
  not_switch_off: '',
  limit_quantity: '',
  service_fee: '',
} satisfies Record<keyof Omit<ProductService, 'service_fee_by_day'>, string>);

/** No server tells of the second factor yet. */
const PRODUCT = selectionOf({
  calls_history_period_limit_days: '',
  services: SERVICE,
} satisfies Record<keyof Omit<ProductInfo, 'id' | 'two_factor_auth_config'>, string>);

export const productQuery = (productId: string) =>
  query(field('product', { product_id: num(productId) }, PRODUCT));

/**
 * Divides by the days of the current month and cuts to two decimals without rounding up: 200 in a
 * month of 30 days gives 6.66, not 6.67. A fee of zero or null leaves the service without
 * service_fee_by_day. Big avoids the errors of binary fractions.
 */
const withDailyFee = (service: ProductService): ProductService =>
  service.service_fee
    ? {
        ...service,
        service_fee_by_day: new Big(service.service_fee)
          .div(dayjs().daysInMonth())
          .round(2, Big.roundDown)
          .toNumber(),
      }
    : service;

export const productQueryOptions = (
  productId: string,
  loader = new Loader(ILoaderName.ProductInfo),
): QueryOptions => ({
  query: productQuery(productId),
  loader,
  // Copies the earlier map first, then replaces the entry of this product and points idForSearch
  // to it. The id is set by hand since the query doesn't select it, and as text so that it matches
  // the key.
  dataMapper: ({ graphAPI }, { product }) => ({
    productInfo: {
      ...graphAPI.data.productInfo,
      idForSearch: String(productId),
      [productId]: { id: String(productId), ...product, services: product.services?.map(withDailyFee) },
    },
  }),
});

export const rolesQuery = (productId: string) =>
  query(field('roles', { product_id: num(productId) }, 'id name desc is_paid is_available'));

export const productRolesQueryOptions = (productId: string): QueryOptions => ({
  query: rolesQuery(productId),
  loader: new Loader(ILoaderName.ProductRoles),
  // Takes empty entries out of the list, so readers need no check for each role; an answer that
  // isn't a list, such as null, is passed on as it is.
  dataMapper: (_state, { roles }) => ({ roles: Array.isArray(roles) ? roles.filter(Boolean) : roles }),
});

/** Answers whether this version may still be used; any answer shows that the server can be reached. */
export const checkVersionQuery = () =>
  query(
    field('appVersionCheck', { platform: word(Device.os.toUpperCase()), version: deviceInfo.appVersion }),
  );
