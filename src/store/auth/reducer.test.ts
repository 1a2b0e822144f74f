/*
 * Plays short sequences of actions through `AuthReducer` and checks what is left of the sign-in
 * data. The cases cover failed sign-ins, a password recovery and a registration, mostly starting
 * from a complete sign-in, to show that old tokens don't outlive it.
 */
import { describe, expect, it } from 'vitest';
import type { AnyAction } from '@/server/requestOptions';
import { authAC, passwordRecoveryAC } from '../actionCreatorIndex';
import { AuthReducer } from './reducer';

/**
 * The undefined start makes the reducer fall back on its own initial state, so each call of `play`
 * is independent of the others.
 */
const play = (...actions: AnyAction[]) => actions.reduce(AuthReducer, undefined as never);

const signedIn = authAC.setToken({
  data: { result: 1000, auth_token: 'a', refresh_token: 'r', account_id: 1 },
});

describe('a failed sign-in', () => {
  it('keeps nothing of what was before it: no tokens, no result, no wait, no second factor', () => {
    const secondFactor = authAC.loginError({ data: { result: 1120, token: 't', delay: 30 } });
    const lost = authAC.loginError({ error: { inAlert: 'Произошла ошибка' } });

    expect(play(signedIn, secondFactor).data).toEqual({ result: 1120, token: 't', delay: 30 });
    // The last failure brings no data at all, and even the token and delay of the second factor
    // must go.
    const { data, error, currentState } = play(signedIn, secondFactor, lost);
    expect({ data, error, currentState }).toEqual({
      data: {},
      error: { inAlert: 'Произошла ошибка' },
      currentState: 'error',
    });
  });

  it('leaves no sign-in of an account that the application cannot open', () => {
    const refused = authAC.loginError({ data: { result: 1000, auth_token: 'b', refresh_token: 's' } });

    // The result stays, but neither the refused tokens `b` and `s` nor the former `a` and `r` may
    // remain.
    expect(play(signedIn, refused).data).toEqual({ result: 1000 });
  });

  it('behind an accepted SMS code lets the user ask for another code', () => {
    const sent = authAC.mobileAuthStep2Start({ code: '1234', mobile: '+7 999 123-45-67' });

    expect(play(sent).step2.currentState).toBe('in_progress');
    // The code was accepted and a sign-in set, but opening the account then failed; the step must
    // not stay in progress.
    expect(play(sent, signedIn, authAC.loginError({})).step2.currentState).toBe('initial');
  });
});

it('lets go of a former sign-in once a password recovery has its own token', () => {
  // The recovery token `b` must not turn up here either, as it is no sign-in.
  expect(
    play(signedIn, passwordRecoveryAC.PasswordRecoveryStep2Success({ data: { auth_token: 'b' } })).data,
  ).toEqual({});
});

it('takes the ids of a new customer as numbers', () => {
  const registered = authAC.setRegistrationToken({
    authToken: 'a',
    refreshToken: 'r',
    billingClient: { customerId: '12', accountId: '34', productId: '56' },
  });

  // The strings '12' and '34' become 12 and 34, and the product id is not part of the sign-in
  // data.
  expect(play(registered).data).toEqual({
    auth_token: 'a',
    refresh_token: 'r',
    customer_id: 12,
    account_id: 34,
  });
});
