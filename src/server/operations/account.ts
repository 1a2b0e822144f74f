import dayjs from 'dayjs';
import texts from '@/texts/catalogue';
import { IAccountStatus, IProductBrand } from '@/texts/enumIndex';
import { FeatureFlags } from '../FeatureFlags';
import { accountLoader, type Loader } from '../loaders';
import type { QueryOptions } from '../requestOptions';
import { boolean, contract, list, number, record, required, text } from './contract';
import { field, mutation, query, selectionOf, word } from './document';
import type { Account, EBpmRequestTypes, Product } from './models';
import { OUTCOME, OUTCOME_BY_FIELD } from './selections';

/** Only products of these brands are served by the application. */
export const filterProductsByBrand = ({ brand }: { brand?: string | null }) =>
  brand === IProductBrand.rizo1 || brand === IProductBrand.ride2;

/** How many employees it has is asked only at the sign-in. */
const PRODUCT = selectionOf({
  id: '',
  name: '',
  status: '',
  block_reason: '',
  create_date: '',
  brand: '',
  limit_quantity_fwd_schemas: '',
} satisfies Record<keyof Omit<Product, 'count_members'>, string>);

export const accountQuery = () =>
  query(
    field(
      'account',
      {},
      `control balance status prev_expense current_expense block_reason
      products { ${PRODUCT} }
      promised_payment { is_available is_already_issued date sum }`,
    ),
    field('payMaster', {}, 'merchant_id'),
  );

const accountContract = contract({
  // Only the gateway's pages need it.
  payMaster: record({ merchant_id: text }),
  account: record({
    control: required(text),
    status: required(text),
    balance: required(number),
    current_expense: required(number),
    prev_expense: required(number),
    block_reason: text,
    products: list(
      record({
        id: required(text),
        // An exchange that nobody has named must not keep the whole company out.
        name: text,
        status: required(text),
        // One without a brand isn't served, and the others are.
        brand: text,
        block_reason: text,
        create_date: text,
        limit_quantity_fwd_schemas: number,
      }),
    ),
    promised_payment: record({
      is_available: required(boolean),
      is_already_issued: required(boolean),
      date: text,
      sum: number,
    }),
  }),
});

/** The last day before the month in which the earliest product was made. */
const getMaxSearchDate = (products: Product[]) =>
  products
    .map(({ create_date }) => dayjs(create_date ?? null))
    .reduce((earliest, date) => (date.isValid() && date.isBefore(earliest) ? date : earliest), dayjs())
    .startOf('month')
    .subtract(1, 'day');

export const accountQueryOptions = (): QueryOptions => ({
  query: accountQuery(),
  loader: accountLoader,
  validationModel: accountContract,
  dataMapper: ({ graphAPI }, { account, payMaster }): { account: Account } => {
    const products: Product[] = account.products.filter(filterProductsByBrand);
    const isFrozen = account.status === IAccountStatus.frozen;
    const { date, ...promisedPayment } = account.promised_payment;
    return {
      account: {
        ...account,
        products,
        isFrozen,
        isCanceled: account.status === IAccountStatus.canceled,
        isInsufficientFunds: isFrozen && account.block_reason === texts.api.block_reason.insufficientFunds,
        // Whoever is paying must not lose the gateway's page.
        payMaster: payMaster?.merchant_id ? payMaster : graphAPI.data.account?.payMaster,
        maxSearchDate: getMaxSearchDate(products),
        promised_payment: { ...promisedPayment, date: date ? dayjs(date) : undefined },
      },
    };
  },
});

/** The products by which the sign-in decides where it leads. */
export const productsQuery = () =>
  query(
    field('account', {}, 'status products { id name status block_reason create_date brand count_members }'),
  );

const bannerQuery = (bannerFields: string) =>
  query(field('getBannerInfo', {}, `${OUTCOME} bannerInfo { ${bannerFields} }`));

export const getBannerQuery = () => bannerQuery('id url route imageUrl');

export const getNewBannerQuery = () => bannerQuery('id url route imageUrl text1 text2 color1 color2');

export const getBannerQueryOption = (loader: Loader): QueryOptions => ({
  query: FeatureFlags.features.newBanners ? getNewBannerQuery() : getBannerQuery(),
  resultKey: 'getBannerInfo',
  loader,
  validationModel: contract({
    status: required(text),
    bannerInfo: list(record({ id: text, url: text, route: text, imageUrl: text })),
  }),
});

interface BpmRequest {
  type: EBpmRequestTypes;
  name: string;
  /** Digits only. */
  phone: string;
}

export const bpmRequestQuery = ({ type, name, phone }: BpmRequest) =>
  mutation(field('bpmCreateRequest', { type: word(type), name, phone }, OUTCOME_BY_FIELD));

/** Asks the sales department to call about a paid option. */
export const bpmRequestQueryOption = ({
  loader,
  ...request
}: BpmRequest & { loader: Loader }): QueryOptions => ({
  query: bpmRequestQuery(request),
  resultKey: 'bpmCreateRequest',
  loader,
});
