/*
 * Checks what `UsersAPI` sends and what it makes of the answers, through the real HTTP client and
 * an in-process server. Each request is noted in `sent` and answered by `answer`, which a test
 * replaces before it asks; both are reset before every test.
 */
import { firstValueFrom } from 'rxjs';
import { beforeEach, expect, it } from 'vitest';
import { DroppedConnection } from '../../../operator/faults';
import { answerRequestsBy } from '../../../operator/inProcess';
import { RxHttpClient } from '../http/RxHttpClient';
import { UsersAPI } from './UsersAPI';

let sent: { path: string; body: Record<string, unknown>; authorization?: string }[];
/**
 * A function rather than a value, so that a test can also let it throw.
 */
let answer: () => { status: number; body: object };

beforeEach(() => {
  sent = [];
  answer = () => ({ status: 200, body: { result: 1000 } });
  answerRequestsBy({
    handle: async ({ path, body, headers }) => {
      sent.push({ path, body: JSON.parse(String(body)), authorization: headers.authorization });
      const { status, body: told } = answer();
      return { status, headers: {}, body: JSON.stringify(told) };
    },
  });
  // `users` and `apiAt` are declared below; the hook runs only after the module has been
  // evaluated.
  users = apiAt('https://auth.example.ru/v1/');
});

const apiAt = (baseURL: string) => new UsersAPI(new RxHttpClient({ baseURL, shouldLogResponse: false }));
let users: UsersAPI;
/**
 * An `app` field that the cast hides from the type checker. The expected bodies show it
 * overwritten or dropped.
 */
const other = { app: 'other' } as object;
const device = expect.any(String);

it.each([
  [
    'an account',
    () => users.login({ username: 'u', password: 'p', ...other }),
    { path: '/v1/auth/vpbx', body: { username: 'u', password: 'p', app: 'ruv', device_id: device } },
  ],
  [
    'a second factor',
    () => users.loginTwoFA({ code: '1', token: 't', ...other }),
    { path: '/v1/auth/vpbx-two-factor-code', body: { code: '1', token: 't', app: 'zeb', device_id: device } },
  ],
  [
    'a forgotten password',
    () => users.passwordRecoveryStep1({ account: 'a', email: 'e', ...other }),
    { path: '/v1/auth/code/account/step1', body: { account: 'a', email: 'e' } },
  ],
  [
    'a new token',
    () => users.refreshToken({ auth_token: 'a', refresh_token: 'r', account_id: 1 }),
    { path: '/v1/refresh', body: { auth_token: 'a', refresh_token: 'r' } },
  ],
  [
    'a ticket',
    () => apiAt('https://auth.example.ru/v1').getTicketStart({ auth_token: 'a', refresh_token: 'r' }),
    { path: '/v1/auth/ticket/step1', body: { auth_token: 'a', refresh_token: 'r' } },
  ],
])('asks for %s with what the server expects and nothing else', async (_, ask, expected) => {
  await firstValueFrom<unknown>(ask());

  // `toEqual` treats an undefined property like a missing one, so no authorization header may be
  // sent.
  expect(sent).toEqual([{ ...expected, authorization: undefined }]);
});

it('finds the words for a refusal, and leaves one with an error status to the screens', async () => {
  // With status 200 the refusal resolves, together with its words; with status 401 the promise
  // rejects with the bare status and data.
  answer = () => ({ status: 200, body: { result: 1102 } });
  await expect(firstValueFrom(users.login({ username: 'u', password: 'p' }))).resolves.toEqual({
    data: { result: 1102 },
    error: { inBody: 'Неверный лицевой счет или пароль' },
  });

  answer = () => ({ status: 401, body: { result: 1103 } });
  await expect(firstValueFrom(users.checkToken('a'))).rejects.toEqual({
    message: expect.any(String),
    response: { status: 401, data: { result: 1103 } },
  });
});

it('tells a lost connection by its name alone, and keeps the password out of it', async () => {
  answer = () => {
    throw new DroppedConnection();
  };

  // The whole rejected value is compared, so a further field, such as the request with its
  // password, would fail the test.
  await expect(firstValueFrom(users.login({ username: 'u', password: 'p' }))).rejects.toEqual({
    message: 'Network Error',
  });
});
