/*
 * Turns signing in, recovering a password and checking, renewing or ending a session into single
 * POST requests. A method builds the body, mostly through RequestMapper, sends it with post and
 * passes the answer through a ResponseMapper function, so callers receive the mapped value.
 * Nothing is remembered between calls: the code or token that a second step needs comes in as an
 * argument.
 */
import { map, type Observable } from 'rxjs';
import type { RxHttpClient } from '../http/RxHttpClient';
import type { AuthAnswer, AuthTokenData } from './AuthAnswer';
import { type Credentials, RequestMapper } from './RequestMapper';
import { ResponseMapper } from './ResponseMapper';

/** Every request that the authentication server knows. The tokens travel in the body. */
export class UsersAPI {
  constructor(private readonly client: RxHttpClient) {}

  login = (fields: Credentials) =>
    this.post('/auth/vpbx', RequestMapper.login(fields)).pipe(map(ResponseMapper.login));

  /**
   * The fields go out under the names that the caller gave them, as a shallow copy; no
   * RequestMapper function shapes them.
   */
  ssoLogin = (fields: object) =>
    this.post('/sso/saml/get-auth-request', { ...fields }).pipe(map(ResponseMapper.login));

  passwordRecoveryStep1 = ({ account, email }: { account: string; email: string }) =>
    this.post('/auth/code/account/step1', RequestMapper.passwordRecovery({ account, email })).pipe(
      map(ResponseMapper.passwordRecovery),
    );

  passwordRecoveryStep2 = ({ account, code, email }: { account: string; code: string; email: string }) =>
    this.post('/auth/code/account/step2', RequestMapper.passwordRecoveryStep2({ account, code, email })).pipe(
      map(ResponseMapper.login),
    );

  mobileAuthStep1 = ({ mobile }: { mobile: string }) =>
    this.post('/auth/code/mobile/step1', RequestMapper.mobileAuthStep1({ mobile })).pipe(
      map(ResponseMapper.passwordRecovery),
    );

  /**
   * Takes the mobile number again along with the code, because the first step leaves nothing
   * behind here.
   */
  mobileAuthStep2 = ({ code, mobile }: { code: string; mobile: string }) =>
    this.post('/auth/code/mobile/step2', RequestMapper.mobileAuthStep2({ code, mobile })).pipe(
      map(ResponseMapper.login),
    );

  loginTwoFA = ({ code, token }: { code: string; token: string }) =>
    this.post('/auth/vpbx-two-factor-code', RequestMapper.twoFa({ code, token })).pipe(
      map(ResponseMapper.checkTwoFACode),
    );

  checkToken = (token?: string) =>
    this.post('/check', RequestMapper.checkToken(token)).pipe(map(ResponseMapper.checkToken));

  refreshToken = (data: AuthTokenData) =>
    this.post('/refresh', RequestMapper.refreshToken(data)).pipe(map(ResponseMapper.refreshToken));

  logoff = (token?: string) =>
    this.post('/logoff', RequestMapper.logoff(token)).pipe(map(ResponseMapper.login));

  getTicketStart = (data: AuthTokenData) =>
    this.post('auth/ticket/step1', RequestMapper.refreshToken(data)).pipe(map(ResponseMapper.getTicket));

  /**
   * The type argument is a promise to the compiler alone: nothing checks the answer's shape here
   * before ResponseMapper reads it.
   */
  private post(path: string, body: object): Observable<AuthAnswer> {
    return this.client.post<AuthAnswer>(path, body);
  }
}
