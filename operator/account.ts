/*
 * Keeps the changing state of one company on top of its profile. Status and balance are copied
 * from the profile once, and payments then change the copies. Products, call logs and support
 * requests are made on first use and kept, so later callers get the same objects with the earlier
 * changes in them. Top-ups and charges go to both the balance and the finance records.
 */
import { CallLog } from './data/calls';
import { Finance } from './data/finance';
import { createProduct } from './data/products';
import { type Author, createRequests, type SupportRequest } from './data/support';
import { dateTimeText, startOfDay } from './dates';
import type { AccountProfile, ProductProfile, ProductState } from './model';

export interface PushSettings {
  notifications: string;
  notifications_account_status_change: string;
  notifications_missed_calls: string;
  notifications_payments: string;
  notifications_limit_balance: string;
  notifications_limit_balance_threshold: number | null;
  notifications_limit_balance_threshold_calc: number | null;
}

export interface Card {
  autoPayId: string;
  accountId: string;
  limPeriod: string;
  createDate: string;
  period: string;
  cardNum: string;
  active: boolean;
  limSum: number;
  critBal: number;
  autoPay: number;
  limUsed: number;
}

/** Somebody asks for what this server has never had. */
export class UnknownRecord extends Error {}

const sampleCards = {
  visa: '400000******1111',
  mir: '220000******2222',
  unionPay: '620000******6666',
  other: '350000******3333',
};

/** One company. Its parts are made when somebody first asks for them, and then changed by what people do. */
export class Account {
  readonly id: number;
  status: string;
  balance: number;
  card: Card | null = null;
  /** Its bank says no to whatever moves money or binds a card. */
  isDeclined = false;
  promisedPayment: { date: string; sum: number } | null = null;
  readonly pushTokens = new Map<string, PushSettings>();
  readonly addresses = new Map<string, object>();
  /** Bills and receipts that left by e-mail. */
  readonly letters: object[] = [];
  readonly salesRequests: object[] = [];
  readonly finance: Finance;
  private requests: SupportRequest[] | undefined;
  private readonly products = new Map<string, ProductState>();
  private readonly callLogs = new Map<string, CallLog>();

  constructor(
    readonly profile: AccountProfile,
    private readonly now: () => Date,
  ) {
    this.id = profile.id;
    this.status = profile.status;
    this.balance = profile.balance;
    // Finance gets a function in place of the logs, so they are made only when it calls that
    // function. Going through calls() means that it shares them with everybody else who asks.
    this.finance = new Finance(profile, () => profile.products.map(({ id }) => this.calls(id)), now);
    if (profile.card) {
      this.attachCard(sampleCards[profile.card], 5000, 'week');
      // attachCard makes an inactive card with zeros, so these values have to come after it. A
      // visa starts active and a mir stays inactive; both get a creation date 60 days back.
      Object.assign(this.card ?? {}, {
        active: profile.card === 'visa',
        critBal: 300,
        autoPay: 1000,
        createDate: dateTimeText(startOfDay(now(), -60)),
      });
    }
  }

  get author(): Author {
    return {
      member_id: '1',
      full_name: 'Анна Соколова',
      email: 'anna@example.ru',
      phone: '79035551000',
      account_id: String(this.id),
    };
  }

  get support(): SupportRequest[] {
    // The requests are dated from the moment of the first read, and later reads return the same
    // array.
    this.requests ??= createRequests(this.profile.supportRequests, this.author, this.now());
    return this.requests;
  }

  get openProducts(): ProductState[] {
    // Holds only what product() has already made, not the whole list of the profile; reading it
    // makes nothing.
    return [...this.products.values()];
  }

  product(id: string): ProductState {
    // An unknown id throws in productProfile before the map is touched, so no record is left
    // behind. A product gets the moment of its making, whereas a call log gets the clock itself.
    const product = this.products.get(id) ?? createProduct(this.productProfile(id), this.now());
    this.products.set(id, product);
    return product;
  }

  calls(productId: string): CallLog {
    const log = this.callLogs.get(productId) ?? new CallLog(this.productProfile(productId), this.now);
    this.callLogs.set(productId, log);
    return log;
  }

  attachCard(cardNum: string, limit: number, interval: string) {
    this.card = {
      autoPayId: '1',
      accountId: String(this.id),
      limPeriod: interval,
      period: interval,
      createDate: dateTimeText(this.now()),
      cardNum,
      active: false,
      limSum: limit,
      critBal: 0,
      autoPay: 0,
      limUsed: 0,
    };
  }

  topUp(sum: number) {
    this.credit(sum);
    this.finance.pay(sum);
  }

  charge(sum: number) {
    // Rounding to hundredths keeps binary fractions from piling up over many payments. The status
    // stays as it is, whatever the new balance.
    this.balance = Math.round((this.balance - sum) * 100) / 100;
    this.finance.spend(sum);
  }

  /** Money opens an account that was blocked for the lack of it. */
  credit(sum: number) {
    this.balance = Math.round((this.balance + sum) * 100) / 100;
    // The balance must end above zero: a frozen account at -312.4 stays frozen after a credit of
    // 312.4, which gives 0, and opens after 400, which gives 87.6. Other statuses, such as
    // CANCELED, are kept.
    if (this.status === 'FROZEN' && this.balance > 0) {
      this.status = 'ACTIVE';
    }
  }

  /** An exchange blocked for lack of funds opens again with its account. */
  blockOf({ status, blockReason }: ProductProfile) {
    // Worked out from the account's present status, while the product's profile stays unchanged.
    // Once credit() has opened the account, a FROZEN product with the reason BALANCE is reported
    // ACTIVE; otherwise a product keeps its own status, with null for a missing reason.
    return blockReason === 'BALANCE' && this.status === 'ACTIVE'
      ? { status: 'ACTIVE', block_reason: null }
      : { status, block_reason: blockReason ?? null };
  }

  private productProfile(id: string): ProductProfile {
    const profile = this.profile.products.find((product) => product.id === id);
    if (!profile) {
      throw new UnknownRecord(`This account has no product ${id}`);
    }
    return profile;
  }
}
