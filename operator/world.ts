import { type SignIn, signIns } from './accounts';
import { type AccountName, type AccountProfile, accountProfiles, type ProductProfile } from './data/accounts';
import { CallLog } from './data/calls';
import { createProduct, groupIds, memberIds } from './data/products';
import type { ProductState } from './model';
import { createRandom, type Random } from './random';

export interface Session {
  authToken: string;
  refreshToken: string;
  signIn: SignIn;
}

export interface PushSettings {
  notifications: string;
  notifications_account_status_change: string;
  notifications_missed_calls: string;
  notifications_payments: string;
  notifications_limit_balance: string;
  notifications_limit_balance_threshold: number | null;
  notifications_limit_balance_threshold_calc: number | null;
}

/** One company: made when somebody first asks for it, and then changed by what people do. */
export class Account {
  readonly id: number;
  balance: number;
  promisedPayment: { date: string; sum: number } | null = null;
  readonly pushTokens = new Map<string, PushSettings>();
  private readonly products = new Map<string, ProductState>();
  private readonly callLogs = new Map<string, CallLog>();

  constructor(
    readonly profile: AccountProfile,
    private readonly world: World,
  ) {
    this.id = profile.id;
    this.balance = profile.balance;
  }

  product(id: string): ProductState {
    const known = this.products.get(id);
    if (known) {
      return known;
    }
    const product = createProduct(this.productProfile(id));
    this.products.set(id, product);
    return product;
  }

  calls(productId: string): CallLog {
    const known = this.callLogs.get(productId);
    if (known) {
      return known;
    }
    const profile = this.productProfile(productId);
    const log = new CallLog(
      {
        productId,
        memberIds: memberIds(profile),
        groupIds: groupIds(profile),
        lineNumbers: this.product(productId).lines.map(({ number }) => number),
        amounts: [130, 100, 24],
        keptDays: 180,
      },
      this.world.seed,
      this.world.now,
    );
    this.callLogs.set(productId, log);
    return log;
  }

  private productProfile(id: string): ProductProfile {
    const profile = this.profile.products.find((product) => product.id === id);
    if (!profile) {
      throw new Error(`This account has no product ${id}`);
    }
    return profile;
  }
}

interface Report {
  args: object;
  polls: number;
}

/** Everything that the server knows; a new world is a server just installed. */
export class World {
  readonly random: Random;
  readonly sessions = new Map<string, Session>();
  readonly passwords = new Map<string, string>();
  readonly reports = new Map<string, Report>();
  private readonly accounts = new Map<AccountName, Account>();

  constructor(
    readonly now: () => Date,
    readonly seed: number,
  ) {
    this.random = createRandom(seed);
  }

  account(name: AccountName): Account {
    const account = this.accounts.get(name) ?? new Account(accountProfiles[name], this);
    this.accounts.set(name, account);
    return account;
  }

  /** Text that nobody can guess on a real server; here the same for the same seed. */
  secret(): string {
    return Array.from({ length: 4 }, () => this.random.int(0, 0xffffffff).toString(16).padStart(8, '0')).join(
      '',
    );
  }

  findSignIn(login: string): SignIn | undefined {
    return signIns.find(
      (signIn) => signIn.login === login || String(accountProfiles[signIn.account].id) === login,
    );
  }

  passwordOf(signIn: SignIn): string {
    return this.passwords.get(signIn.login) ?? signIn.password;
  }

  open(signIn: SignIn): Session {
    const session = { authToken: this.secret(), refreshToken: this.secret(), signIn };
    this.sessions.set(session.authToken, session);
    return session;
  }
}
