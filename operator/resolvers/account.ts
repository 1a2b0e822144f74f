import { dayText, startOfMonth } from '../dates';
import type { PushSettings } from '../world';
import {
  accountOf,
  type Context,
  type ForProduct,
  productOf,
  type Resolvers,
  signInOf,
  success,
} from './context';

const promisedSum = 500;
const supportedFrom = [1, 0, 0];

const isSupported = (version: string) => {
  const parts = version.split('.').map(Number);
  for (const [index, least] of supportedFrom.entries()) {
    const part = parts[index] ?? 0;
    if (part !== least) {
      return part > least;
    }
  }
  return true;
};

const defaultSettings: PushSettings = {
  notifications: 'yes',
  notifications_account_status_change: 'yes',
  notifications_missed_calls: 'yes',
  notifications_payments: 'yes',
  notifications_limit_balance: 'yes',
  notifications_limit_balance_threshold: null,
  notifications_limit_balance_threshold_calc: 150,
};

interface ForToken {
  token?: string;
}

export const accountQueries: Resolvers = {
  appVersionCheck: ({ version }: { version: string }) => isSupported(version),
  account: (_: unknown, context: Context) => {
    const account = accountOf(context);
    const { status, blockReason, products } = account.profile;
    const promised = account.promisedPayment;
    return {
      control: String(account.id),
      balance: account.balance,
      status,
      block_reason: blockReason ?? null,
      prev_expense: 3120.5,
      current_expense: 1480.2,
      products: products.map((product) => ({
        id: product.id,
        name: product.name,
        status: product.status,
        block_reason: product.blockReason ?? null,
        create_date: dayText(startOfMonth(context.world.now(), -product.createdMonthsAgo)),
        brand: product.brand,
        limit_quantity_fwd_schemas: product.schemeLimit,
        count_members: account.product(product.id).members.length,
      })),
      promised_payment: {
        is_available: status === 'ACTIVE' && !promised,
        is_already_issued: promised !== null,
        date: promised?.date ?? null,
        sum: promised?.sum ?? promisedSum,
      },
    };
  },
  payMaster: () => ({ merchant_id: 'sample-merchant' }),
  abonent: (_: unknown, context: Context) => {
    const { login, permissions, account } = signInOf(context);
    const { id, products } = context.world.account(account).profile;
    const [product] = products;
    return {
      id: String(id),
      type: 'ACCOUNT',
      name: login,
      active: true,
      product_id: product?.id,
      product: { status: product?.status },
      permissions: permissions?.map((code) => ({ code, params: null })) ?? null,
      is_system: false,
    };
  },
  settings: ({ token = '' }: ForToken, context: Context) =>
    accountOf(context).pushTokens.get(token) ?? defaultSettings,
  getBannerInfo: () => ({
    ...success,
    bannerInfo: [],
  }),
  cloudStorage: (args: ForProduct, context: Context) => {
    productOf(context, args);
    return {
      ...success,
      available_space: 740,
      occupied_space: 284,
      extra_1GB_fee: 49,
      extra_5GB_fee: 199,
    };
  },
};

export const accountMutations: Resolvers = {
  pushNotificationTokenSave: ({ token = '' }: ForToken, context: Context) => {
    const { pushTokens } = accountOf(context);
    pushTokens.set(token, pushTokens.get(token) ?? { ...defaultSettings });
    return success;
  },
  pushNotificationTokenDelete: ({ token = '' }: ForToken, context: Context) => {
    accountOf(context).pushTokens.delete(token);
    return success;
  },
  settings: ({ token = '', ...changes }: ForToken & Partial<PushSettings>, context: Context) => {
    const { pushTokens } = accountOf(context);
    pushTokens.set(token, { ...(pushTokens.get(token) ?? defaultSettings), ...changes });
    return success;
  },
  accountPasswordUpdate: ({ password }: { password: string }, context: Context) => {
    context.world.passwords.set(signInOf(context).login, password);
    return success;
  },
};
