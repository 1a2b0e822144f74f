/*
 * Merges the sign-in, token, log-off and account-opening epics into one epic, so that all of them
 * listen to the same stream of actions and their results return to it together.
 */
import { combineEpics } from 'redux-observable';
import {
  loginEpic,
  mobileAuthStep1Epic,
  mobileAuthStep2Epic,
  SetRegistrationTokenEpic,
  SSOLoginEpic,
  verificationTwoFaEpic,
} from './loginEpics';
import { logoffEpic } from './logoffEpic';
import { loginSuccessEpic } from './openAccount';
import { checkTokenEpic, initTokenEpic, updateTokenEpic } from './tokenEpics';

export const authEpics = combineEpics(
  loginEpic,
  SSOLoginEpic,
  initTokenEpic,
  checkTokenEpic,
  updateTokenEpic,
  logoffEpic,
  mobileAuthStep1Epic,
  mobileAuthStep2Epic,
  SetRegistrationTokenEpic,
  verificationTwoFaEpic,
  loginSuccessEpic,
);
