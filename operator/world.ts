import { Account, UnknownRecord } from './account';
import { allPermissions, type SignIn } from './accounts';
import { accountProfiles, newCustomerProfile } from './data/accounts';
import { sipDomain } from './data/members';
import { Gateway } from './gateway';
import { Leads } from './leads';
import type { AccountProfile } from './model';
import { createRandom, type Random } from './random';
import { samples, signIns } from './signIns';

export interface Session {
  authToken: string;
  refreshToken: string;
  signIn: SignIn;
  isExpired: boolean;
}

interface Report {
  args: object;
  polls: number;
}

const firstCustomerId = 200_001;

/** Everything that the server knows; a new world is a server just installed. */
export class World {
  readonly passwords = new Map<string, string>();
  readonly reports = new Map<string, Report>();
  readonly gateway = new Gateway(() => this.secret());
  readonly leads = new Leads(
    () => this.secret(),
    (name) => this.createCustomer(name),
  );
  private readonly random: Random;
  private readonly sessions = new Map<string, Session>();
  private readonly profiles = new Map<string, AccountProfile>([
    ...Object.entries(accountProfiles),
    ...samples.map(({ company }) => [String(company.id), company] as const),
  ]);
  private readonly accounts = new Map<string, Account>();
  private readonly newSignIns: SignIn[] = [];

  constructor(
    readonly now: () => Date,
    seed: number,
  ) {
    this.random = createRandom(seed);
  }

  account(name: string): Account {
    const profile = this.profiles.get(name);
    if (!profile) {
      throw new UnknownRecord(`There is no account "${name}"`);
    }
    const known = this.accounts.get(name);
    if (known) {
      return known;
    }
    const account = new Account(profile, this.now);
    this.accounts.set(name, account);
    for (const { company, furnish } of samples) {
      if (company === profile) {
        furnish?.(account, this.now());
      }
    }
    return account;
  }

  accountById(id: number): Account | undefined {
    const [name] = [...this.profiles].find(([, profile]) => profile.id === id) ?? [];
    return name === undefined ? undefined : this.account(name);
  }

  /** Text that nobody could guess on a real server; here the same for the same seed. */
  secret(): string {
    return Array.from({ length: 4 }, () => this.random.int(0, 0xffffffff).toString(16).padStart(8, '0')).join(
      '',
    );
  }

  get signIns(): readonly SignIn[] {
    return [...signIns, ...this.newSignIns];
  }

  /** By login, bare or as a SIP address, or by the number of an account for the first person who belongs to it. */
  findSignIn(name: string): SignIn | undefined {
    return this.signIns.find(({ login, account }) =>
      [login, `${login}@${sipDomain}`, String(this.profiles.get(account)?.id)].includes(name),
    );
  }

  passwordOf({ login, password }: SignIn): string {
    return this.passwords.get(login) ?? password;
  }

  open(signIn: SignIn): Session {
    return this.keep({ authToken: this.secret(), refreshToken: this.secret(), signIn, isExpired: false });
  }

  findSession(authToken: string): Session | undefined {
    const session = this.sessions.get(authToken);
    return session?.isExpired ? undefined : session;
  }

  /** The old token stays valid until its time is over, so requests on their way still arrive. */
  refresh(refreshToken: string): Session | undefined {
    const known = [...this.sessions.values()].find((session) => session.refreshToken === refreshToken);
    return known && this.keep({ ...known, authToken: this.secret(), isExpired: false });
  }

  close(authToken: string) {
    const refreshToken = this.sessions.get(authToken)?.refreshToken;
    for (const session of [...this.sessions.values()]) {
      if (session.refreshToken === refreshToken) {
        this.sessions.delete(session.authToken);
      }
    }
  }

  expireTokens() {
    for (const session of this.sessions.values()) {
      session.isExpired = true;
    }
  }

  createCustomer(name: string) {
    const id = firstCustomerId + this.newSignIns.length;
    const productId = String(400_900_000 + this.newSignIns.length + 1);
    const login = String(id);
    this.profiles.set(login, newCustomerProfile(id, productId));
    const signIn: SignIn = {
      login,
      password: 'demo',
      email: `${login}@example.ru`,
      account: login,
      permissions: allPermissions,
      shows: name,
    };
    this.newSignIns.push(signIn);
    return { session: this.open(signIn), accountId: login, productId };
  }

  private keep(session: Session): Session {
    this.sessions.set(session.authToken, session);
    return session;
  }
}
