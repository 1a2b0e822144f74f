/*
 * Holds the starting data of the sample companies as plain objects, from which Account builds its
 * live state. An exchange is described by its differences from one set of defaults, which are
 * spread over them last. That spread is shallow: whoever gives cloud, recording or calls has to
 * give the whole value, since nothing inside is merged. The keys of the table are the names by
 * which sign-ins choose a company, and a separate function makes the profile of a new customer.
 */
import type { AccountProfile, ProductProfile } from '../model';

/** An ordinary exchange, but for what is told. */
export const product = (id: string, name: string, more: Partial<ProductProfile> = {}): ProductProfile => ({
  id,
  name,
  brand: 'RIZO1',
  status: 'ACTIVE',
  createdMonthsAgo: 72,
  members: 4,
  groups: 2,
  schemes: 2,
  schemeLimit: null,
  lines: 4,
  melodies: 4,
  calls: [6, 5, 2],
  plan: '400000025',
  groupLimit: 10,
  seats: { free: 3, limit: null },
  offered: [],
  missing: [],
  cloud: { free: 740, used: 284, fee1: 49, fee5: 199 },
  tariff: 'free',
  recording: { tariffs: ['standart', 'all', 'disabled'], active: 'all', mode: 'all', hasRules: false },
  list: 'black',
  hasRichVoiceMail: true,
  callback: 'ENABLED',
  ...more,
});

/**
 * Passed as the differences of a product, so what it doesn't name, such as status and plan, is
 * that of an ordinary exchange. In main it stands beside two exchanges; in foreign it is the only
 * product.
 */
const foreignBrand = { brand: 'HOME3', members: 0, groups: 0, schemes: 0 };

/**
 * Within a company the last two digits of the product ids must differ, because CallLog builds them
 * into its call ids: 400100001 gives 1 and 400100002 gives 2. The three numbers in calls are for
 * the day the server starts, the day before and a usual weekday; with 130, 100, 40 an earlier
 * weekend day gets 40 / 5 = 8. In frozen, account and product are blocked together, and a credit
 * above 312.4 opens both.
 */
export const accountProfiles = {
  main: {
    id: 100001,
    status: 'ACTIVE',
    balance: 4815.16,
    card: 'visa',
    supportRequests: 45,
    products: [
      product('400100001', 'Главный офис', {
        members: 12,
        groups: 6,
        schemes: 6,
        lines: 7,
        calls: [130, 100, 40],
        offered: [
          'GROUP_AUTO_CALLBACK',
          'ALG_ANSW_CALLS',
          'ALG_TALK_TIME',
          'DYNAMIC_IVR',
          'FILE_BY_EMAIL',
          'ROLES_EXTEND',
        ],
      }),
      product('400100002', 'Розничная сеть', {
        brand: 'RIDE2',
        createdMonthsAgo: 29,
        members: 45,
        groups: 25,
        schemes: 3,
        schemeLimit: 3,
        lines: 45,
        groupLimit: 30,
        plan: '400000026',
        calls: [60, 99, 24],
        tariff: 'changed',
        recording: {
          tariffs: ['standart', 'all', 'disabled'],
          active: 'standart',
          mode: 'rule',
          hasRules: true,
        },
        cloud: { free: 4, used: 4997, fee1: null, fee5: 199 },
      }),
      product('400100003', 'Домашний интернет', foreignBrand),
    ],
  },
  small: {
    id: 100003,
    status: 'ACTIVE',
    balance: 1000,
    card: 'mir',
    supportRequests: 2,
    products: [
      product('400300001', 'Мастерская', { createdMonthsAgo: 5, members: 3, groups: 1, schemes: 1 }),
      product('400300002', 'Лавка', { createdMonthsAgo: 3, members: 2, groups: 1, schemes: 1 }),
    ],
  },
  other: {
    id: 100004,
    status: 'ACTIVE',
    balance: 2500,
    supportRequests: 0,
    products: [product('400400001', 'Пекарня', { createdMonthsAgo: 8, members: 3, groups: 1, schemes: 1 })],
  },
  fresh: {
    id: 100005,
    status: 'ACTIVE',
    balance: 0,
    supportRequests: 0,
    products: [
      product('400500001', 'Новая компания', {
        createdMonthsAgo: 0,
        members: 0,
        groups: 0,
        schemes: 0,
        calls: [0, 0, 0],
      }),
    ],
  },
  frozen: {
    id: 100006,
    status: 'FROZEN',
    blockReason: 'Недостаточно средств',
    balance: -312.4,
    supportRequests: 0,
    products: [
      product('400600001', 'Филиал', { status: 'FROZEN', blockReason: 'BALANCE', createdMonthsAgo: 29 }),
    ],
  },
  canceled: {
    id: 100007,
    status: 'CANCELED',
    balance: 0,
    supportRequests: 0,
    products: [product('400700001', 'Закрытый офис', { status: 'TERMINATED' })],
  },
  foreign: {
    id: 100008,
    status: 'ACTIVE',
    balance: 100,
    supportRequests: 0,
    products: [product('400800001', 'Домашний интернет', foreignBrand)],
  },
} satisfies Record<string, AccountProfile>;

/**
 * Depends on satisfies above, which checks the shape of the table but keeps its keys literal.
 * Annotated as a Record with string keys, the table would turn this type into plain string, and
 * signIn would accept a misspelt company.
 */
export type AccountName = keyof typeof accountProfiles;

/** The company of somebody who has just signed up. */
export const newCustomerProfile = (id: number, productId: string): AccountProfile => ({
  id,
  status: 'NEW',
  balance: 0,
  supportRequests: 0,
  products: [
    product(productId, 'Виртуальная АТС', {
      createdMonthsAgo: 0,
      members: 0,
      groups: 0,
      schemes: 0,
      lines: 0,
      calls: [0, 0, 0],
      plan: '400000024',
      groupLimit: 1,
    }),
  ],
});
