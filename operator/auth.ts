/*
 * Answers the sign-in, token and ticket requests of the local operator. A path picks a handler,
 * which takes the body and returns a status with an answer; refusals that carry a result code
 * still have status 200. Successful sign-ins end in one method that opens a session in World,
 * which also finds people and sessions. Only sign-ins waiting for a second code and tickets not
 * yet redeemed are kept here.
 */
import { askedResult, type SignIn, secondCode, smsCode } from './accounts';
import { digitsOf } from './data/texts';
import type { Session, World } from './world';

type Body = Record<string, string | undefined>;

export interface AuthAnswer {
  status: number;
  body: Record<string, unknown>;
}

/**
 * success is declared further down, which works because this body runs only on a request, after
 * the module has loaded.
 */
const tokensOf = ({ authToken, refreshToken }: Session) => ({
  result: success,
  auth_token: authToken,
  refresh_token: refreshToken,
});

const ok = (body: Record<string, unknown>): AuthAnswer => ({ status: 200, body });
/**
 * An undefined delay leaves the key out altogether: refused(1108) answers with a result alone,
 * refused(3247, 60) with both.
 */
const refused = (result: number, delay?: number) => ok(delay === undefined ? { result } : { result, delay });
const unauthorized: AuthAnswer = { status: 401, body: {} };

const success = 1000;
const missingParameter = 1101;
const wrongCredentials = 1102;
const invalidToken = 1103;
const unknownPhone = 1108;
const badPhone = 1111;
const secondFactorNeeded = 1120;
const wrongSmsCode = 3247;

const smsDelay = 60;
const triesPerCode = 5;

export class AuthServer {
  /** Sign-ins that wait for their second code, by the token of the first answer. */
  private readonly halfway = new Map<string, { signIn: SignIn; tries: number }>();
  private readonly tickets = new Map<string, string>();

  constructor(private readonly world: World) {}

  /**
   * The handlers are arrow functions, so this is still the server when answer() calls them out of
   * the table.
   */
  private readonly routes: Record<string, (body: Body) => AuthAnswer> = {
    '/auth/vpbx': ({ username, password }) => {
      if (!username || !password) {
        return refused(missingParameter);
      }
      // Comes before the person is looked up, so the login r1102d30 gets result 1102 and delay 30
      // with whatever password was filled in.
      const refusal = askedResult(username);
      if (refusal) {
        return ok(refusal);
      }
      const signIn = this.world.findSignIn(username);
      if (!signIn || this.world.passwordOf(signIn) !== password) {
        return refused(wrongCredentials);
      }
      if (signIn.needsSecondCode) {
        // No session exists yet: this token only leads back to the waiting sign-in, and the
        // session tokens follow after the second code.
        const token = this.world.secret();
        this.halfway.set(token, { signIn, tries: 0 });
        return ok({ result: secondFactorNeeded, token });
      }
      return this.welcome(signIn);
    },
    '/auth/vpbx-two-factor-code': ({ code, token }) => {
      const waiting = this.halfway.get(token ?? '');
      if (!waiting) {
        return refused(invalidToken);
      }
      // The try is counted before the code is compared. Tries 1 to 5 are compared; the sixth gets
      // 429 even with the right code, and so do later ones, until a new sign-in with the password
      // gives another token.
      waiting.tries += 1;
      if (waiting.tries > triesPerCode) {
        return { status: 429, body: {} };
      }
      if (code !== secondCode) {
        return refused(wrongCredentials);
      }
      // The token works once: a repeat finds no entry and gets result 1103.
      this.halfway.delete(token ?? '');
      return this.welcome(waiting.signIn);
    },
    '/auth/code/mobile/step1': ({ mobile }) => {
      const digits = digitsOf(mobile);
      if (digits.length < 11) {
        return refused(badPhone);
      }
      // Works on bare digits, so the number has to be normalised first: +7 900 000-11-08 becomes
      // 79000001108, which asks for result 1108.
      const refusal = askedResult(digits);
      if (refusal) {
        return ok(refusal);
      }
      return this.byMobile(digits) ? ok({ result: success, delay: smsDelay }) : refused(unknownPhone);
    },
    '/auth/code/mobile/step2': ({ code, mobile }) => {
      const signIn = this.byMobile(digitsOf(mobile));
      // This code asks for its own refusal, with a delay of 60, whether or not the number belongs
      // to somebody.
      if (code === String(wrongSmsCode)) {
        return refused(wrongSmsCode, smsDelay);
      }
      return signIn && code === smsCode ? this.welcome(signIn) : refused(wrongCredentials);
    },
    '/auth/code/account/step1': ({ account, email }) => {
      if (!account || !email) {
        return refused(missingParameter);
      }
      const refusal = askedResult(account);
      if (refusal) {
        return ok(refusal);
      }
      return this.byEmail(account, email) ? ok({ result: success }) : refused(wrongCredentials);
    },
    '/auth/code/account/step2': ({ account, code, email }) => {
      const signIn = this.byEmail(account, email);
      return signIn && code === smsCode ? this.welcome(signIn) : refused(wrongCredentials);
    },
    '/check': ({ auth_token }) =>
      this.world.findSession(auth_token ?? '') ? ok({ result: success }) : unauthorized,
    '/refresh': ({ refresh_token }) => {
      const session = this.world.refresh(refresh_token ?? '');
      return session ? ok(tokensOf(session)) : unauthorized;
    },
    '/logoff': ({ auth_token }) => {
      this.world.close(auth_token ?? '');
      return ok({ result: success });
    },
    '/auth/ticket/step1': ({ auth_token }) => {
      const session = this.world.findSession(auth_token ?? '');
      if (!session) {
        return refused(invalidToken);
      }
      const ticket = this.world.secret();
      this.tickets.set(ticket, session.signIn.login);
      return ok({ result: success, ticket });
    },
  };

  answer(path: string, readBody: () => Body): AuthAnswer | undefined {
    // The optional call skips its argument too: for a path outside the table readBody doesn't run,
    // and the answer is undefined.
    return this.routes[path]?.(readBody());
  }

  /** A ticket opens the web cabinet once. */
  redeem(ticket: string): string | undefined {
    // The login has to be read before the entry is deleted. A second call with the same ticket
    // gives undefined, as does an unknown ticket.
    const login = this.tickets.get(ticket);
    this.tickets.delete(ticket);
    return login;
  }

  private welcome(signIn: SignIn): AuthAnswer {
    // The session is opened in either case; hasNoAccountId only keeps account_id out of the
    // answer.
    const tokens = tokensOf(this.world.open(signIn));
    return ok(
      signIn.hasNoAccountId ? tokens : { ...tokens, account_id: this.world.account(signIn.account).id },
    );
  }

  private byMobile(digits: string) {
    return this.world.signIns.find(({ mobile }) => mobile === digits);
  }

  private byEmail(account = '', email = '') {
    // Both have to belong to the same person: an email that is known under another login finds
    // nobody.
    const signIn = this.world.findSignIn(account);
    return signIn?.email === email ? signIn : undefined;
  }
}
