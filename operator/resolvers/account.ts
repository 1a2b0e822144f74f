/*
 * Resolves the queries and mutations about the account, its push settings, password and promised
 * payment. The resolvers find the signed-in account through the context, and mutations change that
 * account or the world directly, so later queries see the change. Push settings are kept per
 * device token, with shared defaults for a token not yet saved.
 */
import type { PushSettings } from '../account';
import { listBanners } from '../data/banners';
import { dayText, startOfDay, startOfMonth } from '../dates';
import { accountOf, type Context, type Resolvers, signInOf } from './context';
import { declined, refuse, success } from './outcome';

const oldestVersion = [1, 0, 0];

/**
 * Compares at the first part that differs from the oldest version; missing parts count as 0. `1.2`
 * differs at the second part, 2 > 0, and passes; `0.9.9` fails at the first; `1` equals 1.0.0 and
 * passes. A part that isn't a number fails, since NaN is greater than nothing.
 */
const isSupported = (version: string) => {
  const parts = version.split('.').map(Number);
  const place = oldestVersion.findIndex((least, index) => (parts[index] ?? 0) !== least);
  return place < 0 || (parts[place] ?? 0) > (oldestVersion[place] ?? 0);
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

const notEnoughRights = 1116;

interface ForToken {
  token?: string;
}

export const accountQueries: Resolvers = {
  appVersionCheck: ({ version }: { version: string }) => isSupported(version),
  account: (_: unknown, context: Context) => {
    const account = accountOf(context);
    const now = context.world.now();
    const { status } = account;
    // The reason is shown only while the status is FROZEN; otherwise the field is null, even if
    // the profile holds one.
    const { blockReason, products } = account.profile;
    // Null means none is running. A CANCELED account without one is therefore neither available
    // nor already issued.
    const promised = account.promisedPayment;
    const thisMonth = startOfMonth(now);
    return {
      control: String(account.id),
      balance: account.balance,
      status,
      block_reason: (status === 'FROZEN' && blockReason) || null,
      // A function, so the sum isn't made while this object is built. On 15 May it covers 1 April
      // to 1 May, and the next field 1 May to now.
      prev_expense: () => account.finance.total(startOfMonth(now, -1), thisMonth),
      current_expense: () => account.finance.total(thisMonth, now),
      products: products.map((product) => ({
        id: product.id,
        name: product.name,
        ...account.blockOf(product),
        create_date: dayText(startOfMonth(now, -product.createdMonthsAgo)),
        brand: product.brand,
        // Another plan has room for any number.
        limit_quantity_fwd_schemas: () =>
          account.product(product.id).planId === product.plan ? product.schemeLimit : null,
        count_members: () => account.product(product.id).members.length,
      })),
      promised_payment: {
        is_available: status !== 'CANCELED' && !promised,
        is_already_issued: promised !== null,
        // What is on offer has its terms too.
        ...(promised ?? promisedPayment(now)),
      },
    };
  },
  payMaster: () => ({ merchant_id: 'sample-merchant' }),
  abonent: (_: unknown, context: Context) => {
    // Missing permissions become null, while an empty list stays an empty list, so clients can
    // tell the two apart.
    const { login, permissions } = signInOf(context);
    const account = accountOf(context);
    const [product] = account.profile.products;
    return {
      id: String(account.id),
      type: 'ACCOUNT',
      name: login,
      active: true,
      product_id: product?.id,
      product: product && account.blockOf(product),
      permissions: permissions?.map((code) => ({ code, params: null })) ?? null,
      is_system: false,
    };
  },
  // An unknown token gets the defaults, but reading doesn't save them.
  settings: ({ token = '' }: ForToken, context: Context) =>
    accountOf(context).pushTokens.get(token) ?? defaultSettings,
  // The banners are listed even when the rights are refused, so the refusal and the data arrive
  // together.
  getBannerInfo: (_: unknown, { origin, session }: Context) => ({
    ...(session?.signIn.losesRights ? refuse(notEnoughRights) : success),
    bannerInfo: listBanners(origin),
  }),
};

/**
 * Used both for the offer in the query and for the registration, so both follow the same terms.
 */
const promisedPayment = (now: Date) => ({ date: dayText(startOfDay(now, 5)), sum: 500 });

export const accountMutations: Resolvers = {
  pushNotificationTokenSave: ({ token = '' }: ForToken, context: Context) => {
    const { pushTokens } = accountOf(context);
    // Saving a known token again keeps its settings. A new one gets a copy, so the shared defaults
    // object is never the stored one.
    pushTokens.set(token, pushTokens.get(token) ?? { ...defaultSettings });
    return success;
  },
  pushNotificationTokenDelete: ({ token = '' }: ForToken, context: Context) => {
    accountOf(context).pushTokens.delete(token);
    return success;
  },
  settings: ({ token = '', ...changes }: ForToken & Partial<PushSettings>, context: Context) => {
    const { pushTokens } = accountOf(context);
    // Only the fields sent are changed: `notifications: 'no'` on a new token leaves the calculated
    // threshold at 150. `token` is taken out beforehand, so it doesn't end up among the settings.
    pushTokens.set(token, { ...(pushTokens.get(token) ?? defaultSettings), ...changes });
    return success;
  },
  accountPasswordUpdate: ({ password }: { password: string }, context: Context) => {
    context.world.passwords.set(signInOf(context).login, password);
    return success;
  },
  promisedPaymentRegister: (_: unknown, context: Context) => {
    const account = accountOf(context);
    // Checked first, so a declined account gets this answer even if a promised payment is running.
    if (account.isDeclined) {
      return declined;
    }
    if (account.promisedPayment) {
      return refuse(5005, 'Обещанный платеж уже подключен');
    }
    // Setting this is what makes a second call end in the refusal above, so the sum is credited
    // once.
    account.promisedPayment = promisedPayment(context.world.now());
    account.credit(account.promisedPayment.sum);
    return success;
  },
};
