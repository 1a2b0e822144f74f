/** What distinguishes the sample companies; everything else grows from it. */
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
}

export interface AccountProfile {
  id: number;
  status: string;
  blockReason?: string;
  balance: number;
  products: readonly ProductProfile[];
}

const product = (id: string, name: string, more: Partial<ProductProfile> = {}): ProductProfile => ({
  id,
  name,
  brand: 'RIZO1',
  status: 'ACTIVE',
  createdMonthsAgo: 40,
  members: 12,
  groups: 6,
  schemes: 6,
  schemeLimit: null,
  ...more,
});

const insufficientFunds = 'Недостаточно средств';

export const accountProfiles = {
  main: {
    id: 100001,
    status: 'ACTIVE',
    balance: 4815.16,
    products: [
      product('400312728', 'Главный офис'),
      product('400312729', 'Склад', {
        brand: 'RIDE2',
        createdMonthsAgo: 29,
        members: 3,
        groups: 2,
        schemes: 3,
      }),
      product('400312730', 'Домашний интернет', { brand: 'HOME3' }),
    ],
  },
  fresh: {
    id: 100002,
    status: 'ACTIVE',
    balance: 0,
    products: [
      product('400312740', 'Новая компания', { createdMonthsAgo: 0, members: 0, groups: 0, schemes: 0 }),
    ],
  },
  frozen: {
    id: 100003,
    status: 'FROZEN',
    blockReason: insufficientFunds,
    balance: -312.4,
    products: [product('400312750', 'Филиал', { status: 'FROZEN', blockReason: 'BALANCE', members: 4 })],
  },
  canceled: {
    id: 100004,
    status: 'CANCELED',
    balance: 0,
    products: [product('400312760', 'Закрытый офис', { status: 'TERMINATED', members: 2 })],
  },
  foreign: {
    id: 100005,
    status: 'ACTIVE',
    balance: 100,
    products: [product('400312770', 'Домашний интернет', { brand: 'HOME3' })],
  },
} satisfies Record<string, AccountProfile>;

export type AccountName = keyof typeof accountProfiles;
