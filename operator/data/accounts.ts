import type { ServiceCode } from './services';

/** What distinguishes one sample telephone exchange from another; everything else grows from it. */
export interface ProductProfile {
  id: string;
  name: string;
  brand: string;
  status: string;
  blockReason?: string;
  createdMonthsAgo: number;
  members: number;
  groups: number;
  schemes: number;
  schemeLimit: number | null;
  lines: number;
  melodies: number;
  /** Calls of the first day, the day before, and an ordinary working day. */
  calls: readonly [today: number, yesterday: number, usual: number];
  plan: string;
  /** The plan's number of groups; null: the plan knows no groups. */
  groupLimit: number | null;
  seats: { free: number; limit: number | null };
  /** Paid options that can be had but aren't connected. */
  offered: readonly ServiceCode[] | 'all';
  /** Paid options that this exchange can't have at all. */
  missing: readonly ServiceCode[];
  cloud: { free: number; used: number; fee1: number | null; fee5: number | null };
  tariff: 'free' | 'changed' | 'denied';
  /** Recording tariffs on offer and the one in use. */
  recording: {
    tariffs: readonly string[];
    active: string;
    mode: 'manual' | 'all' | 'rule';
    hasRules: boolean;
  };
  list: 'black' | 'white';
  hasRichVoiceMail: boolean;
  callback: 'ENABLED' | 'AVAILABLE' | 'NOT_AVAILABLE';
}

export interface AccountProfile {
  id: number;
  status: string;
  blockReason?: string;
  balance: number;
  card?: 'visa' | 'mir' | 'other';
  supportRequests: number;
  products: readonly ProductProfile[];
}

const product = (id: string, name: string, more: Partial<ProductProfile> = {}): ProductProfile => ({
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

const foreignBrand = { brand: 'HOME3', members: 0, groups: 0, schemes: 0 };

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
  variety: {
    id: 100002,
    status: 'ACTIVE',
    balance: 87.5,
    card: 'other',
    supportRequests: 1,
    products: [
      product('400200001', 'Базовая версия', {
        groupLimit: 1,
        groups: 1,
        plan: '400000024',
        offered: 'all',
        recording: { tariffs: ['standart', 'disabled'], active: 'disabled', mode: 'manual', hasRules: false },
        cloud: { free: 100, used: 4900, fee1: null, fee5: 199 },
        tariff: 'denied',
      }),
      product('400200002', 'Расширенная версия', {
        groupLimit: 5,
        groups: 4,
        missing: ['ALG_ANSW_CALLS'],
        cloud: { free: 0.1, used: 5000.9, fee1: null, fee5: 249 },
      }),
      product('400200003', 'Все группы заняты', { groupLimit: 5, groups: 5, members: 6 }),
      product('400200004', 'Без групп', {
        groupLimit: null,
        groups: 0,
        members: 3,
        plan: 'virtual',
        missing: ['BA_LITE'],
        cloud: { free: 900, used: 100, fee1: null, fee5: null },
        callback: 'AVAILABLE',
      }),
      product('400200005', 'Не больше трех сотрудников', { members: 3, seats: { free: 3, limit: 3 } }),
      product('400200006', 'Ничего не подключено', {
        members: 2,
        groups: 0,
        groupLimit: 0,
        schemes: 0,
        lines: 0,
        melodies: 0,
        calls: [0, 0, 0],
        offered: 'all',
        recording: { tariffs: ['standart', 'all'], active: '', mode: 'manual', hasRules: false },
        hasRichVoiceMail: false,
        callback: 'NOT_AVAILABLE',
      }),
      product('400200007', 'Белый список', { groupLimit: 6, list: 'white' }),
      product('400200008', 'Без сотрудников', { members: 0, groups: 0, groupLimit: 4 }),
      product('400312728', ''),
      product('400200009', 'Замороженная', { status: 'FROZEN', blockReason: 'SELF' }),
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
