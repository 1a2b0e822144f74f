import { AuthResponseHandler } from '@/server/auth/AuthResponseHandler';
import { getRefusal, type Handled } from '@/server/auth/handled';
import { isNetworkError, isServerFailure, NOT_ENOUGH_RIGHTS } from '@/server/graphql/requestErrors';
import { LocalStore } from '@/services/LocalStore';
import { RateAppService } from '@/services/RateAppService';
import texts from '@/texts/catalogue';
import type { AuthOutcome } from './state';

const { codes, codesNames, icon, text } = texts.api.authService;

export const authHandler = new AuthResponseHandler();

/** A refusal means the same whichever HTTP status brings it. */
export const toAnswer = (failure: Handled): Handled => getRefusal(failure) ?? failure;

export const isAccepted = ({ data }: AuthOutcome): boolean => data?.result === codes.success;

export const storeToken = (record: object | undefined) =>
  LocalStore.storeData('TOKEN', JSON.stringify(record));

/**
 * Keeps the token of who has more to do before he sees his account. The time of the sign-in goes with it: left to the
 * next start, it would have another tab of the browser lead this one home.
 */
export function storeEarlyToken(record: object | undefined) {
  storeToken(record);
  RateAppService.setLoginTime();
}

/** Refusals that need more words than an alert holds get a window of their own. */
export function withModal(outcome: AuthOutcome): AuthOutcome {
  const result = Number(outcome.data?.result);
  const [paragraph, link] = text[result] ?? [];
  if (!paragraph) return outcome;
  const inModal = {
    icon: icon[result],
    title: codesNames[result] ?? '',
    text: paragraph,
    isLink: link === 'hasLink',
  };
  return { ...outcome, error: { ...outcome.error, inAlert: '', inModal } };
}

export const SECOND_FACTOR_REQUIRED = 1120;

/** A refusal or a broken server for which no words are kept must not look like a press that did nothing. */
export function withWords(outcome: AuthOutcome): AuthOutcome {
  const { data, error } = outcome;
  const isTold =
    error?.inBody ||
    error?.inAlert ||
    error?.inModal ||
    isNetworkError(data) ||
    data?.result === SECOND_FACTOR_REQUIRED;
  return isTold ? outcome : { ...outcome, error: { ...error, inBody: texts.global.errorMessage } };
}

/** Finds the words for a failure of the application server during a sign-in. */
export function toLoginFailure(error: unknown): AuthOutcome {
  if ((error as { status?: unknown } | null)?.status === NOT_ENOUGH_RIGHTS) {
    return authHandler.handle({ result: codes.notEnoughRights });
  }
  // A lost connection has a screen of its own, which knows it by its message.
  if (isNetworkError(error)) return authHandler.handle(error as Error);
  // The client has told it: a second alert would lie over the first.
  if (isServerFailure(error)) return { error: {} };
  return { error: { inAlert: texts.api.mainError } };
}
