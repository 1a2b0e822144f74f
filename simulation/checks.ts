import { DATA_CHANGED, GROUPS_REFUSED, RECORD_GONE, RequestState } from '@/server/loaders';
import type { Group } from '@/server/operations/models';

import type { RootState } from '@/store/state';
import type { Account } from '../operator/account';
import { type Edit, isInBetween } from './colleague';
import { mirrors } from './mirrors';
import type { Exchange } from './network';
import type { Press } from './person';
import type { Scene } from './scene';

interface Outcome {
  state: RootState;
  presses: Press[];
  exchanges: Exchange[];
  isStill: boolean;
  accounts: Account[];
  edits: Edit[];
  /** When the user has logged off. */
  logOffs: readonly number[];
  /** What the user has before him in the end. */
  scene?: Scene;
}

const ACCEPTED = 1000;
const NO_RIGHTS = 1116;

/** True when the operator did what the request asked for. */
const isDone = (name: string, { operations, answer }: Exchange) =>
  operations.includes(name) && answer?.body?.data?.[name]?.status === ACCEPTED;

/** One press moves money, creates something or calls somebody at most once. */
function* happenedTwice({ presses, exchanges }: Outcome) {
  for (const { operation, mark } of presses) {
    const done = exchanges.filter((exchange) => isDone(operation.name, exchange));
    const ofThis = done.filter(({ text }) => text.includes(String(mark)));
    if (operation.isOnce && ofThis.length > 1) yield `${operation.name} ${mark} was done twice`;
  }
  for (const operation of new Set(presses.map((press) => press.operation))) {
    const pressed = presses.filter((press) => press.operation === operation);
    const done = exchanges.filter((exchange) => isDone(operation.name, exchange));
    if (operation.isOnce && done.length > pressed.length) yield `${operation.name} was done too often`;
  }
}

/** Any number may stand in one by chance. */
const TOKENS = /\b[0-9a-f]{32}\b/g;

/** Nothing of one account is ever sent under another one's token, or under none. */
function* strayed({ presses, exchanges, accounts }: Outcome) {
  for (const { account, operations, text: sent } of exchanges) {
    const text = sent.replace(TOKENS, '');
    const strangers = accounts.filter(({ id }) => String(id) !== account);
    const isStrange =
      strangers.some(({ profile }) => profile.products.some(({ id }) => text.includes(id))) ||
      presses.some(
        (press) => press.account && press.account !== account && text.includes(String(press.mark)),
      );
    if (isStrange) yield `${operations} of another account was sent for ${account ?? 'nobody'}`;
  }
}

/** Nobody has to sign in again because the application forgot the token that it was given last. */
function* forgotten({ exchanges }: Outcome) {
  for (const { isOutdated, account } of exchanges) {
    if (isOutdated) yield `an outdated token of ${account} was sent`;
  }
}

/** Whoever was told that he has no rights any more is signed off, unless he ended the application at that moment. */
function* admitted({ state, exchanges }: Outcome) {
  const signIn = exchanges.findLastIndex(({ operations: [first] }) => /^\/(auth\/|check)/.test(first));
  const isExpelled = exchanges
    .slice(signIn)
    .flatMap(({ fate, answer }) => (fate === 'answered' ? Object.values(answer?.body?.data ?? {}) : []))
    .some((member) => (member as { status?: number } | null)?.status === NO_RIGHTS);
  if (isExpelled && state.auth.data.auth_token) yield 'somebody without rights is still signed in';
}

/** With the faults over, every loader has ended and nothing goes on by itself. */
function* unfinished({ state, isStill }: Outcome) {
  if (!isStill) yield 'something repeats without end';
  const { graphAPI, app, auth, accountCosts } = state;
  const running = {
    ...graphAPI.loaders,
    'SMS code': { state: auth.step1.currentState },
    'sign-in by phone': { state: auth.data.auth_token ? undefined : auth.step2.currentState },
    retry: { state: app.internetRetryState },
    weekCosts: { state: accountCosts.week.currentState },
    monthCosts: { state: accountCosts.month.currentState },
  };
  for (const [name, loader] of Object.entries(running)) {
    if (loader.state === RequestState.in_progress) yield `${name} turns for ever`;
  }
  if (/ing$/.test(auth.currentState)) yield `the sign-in stays ${auth.currentState}`;
  if (!app.internet || auth.checkTokenError || auth.updateTokenError) yield 'the connection stays lost';
}

/** The operator understands whatever it is asked. */
function* meaningless({ exchanges }: Outcome) {
  for (const { answer, text } of exchanges) {
    if (answer?.status === 400) yield `the operator could not read ${text}`;
  }
}

/** Reasons that screens put into words of their own. */
const CODES: readonly unknown[] = [DATA_CHANGED, GROUPS_REFUSED, RECORD_GONE];

/** Whoever reads why something failed can read it. */
function* unreadable({ state }: Outcome) {
  for (const [name, { error }] of Object.entries(state.graphAPI.loaders ?? {})) {
    const isForeign = typeof error === 'string' && !/[а-я]/i.test(error) && !CODES.includes(error);
    if (error instanceof Error || isForeign) yield `${name} failed with "${error}"`;
  }
}

/**
 * Whether the operator did what the press asked for, by its very own request. Whoever presses for the same again while
 * it is under way adds nothing.
 */
const isOf = ({ operation, account, at, request }: Press, exchange: Exchange) =>
  (exchange.endedAt ?? at) >= at &&
  exchange.account === account &&
  isDone(operation.name, exchange) &&
  request.every((part) => exchange.text.includes(part));

/** What the application told as saved is saved, and of every press it told something. */
function* untrue({ presses, exchanges }: Outcome) {
  for (const press of presses) {
    const { shown, isLeft, operation, mark } = press;
    if (!shown && !isLeft) yield `nothing was told of ${operation.name} ${mark}`;
    const isSaved = exchanges.some((exchange) => isOf(press, exchange));
    if (shown === RequestState.success && !isSaved) yield `${operation.name} ${mark} was told as saved`;
  }
}

/**
 * An older change never undoes a newer one. What happens once only keeps to the order among its like. What a former
 * sign-in has left on its way can't be held back.
 */
function* overtaken({ presses, exchanges }: Outcome) {
  const done = exchanges
    .filter(({ doneAt, isChange }) => isChange && doneAt !== undefined)
    .sort((one, other) => Number(one.doneAt) - Number(other.doneAt));
  const lineOf = ({ operation, account }: Press) => `${account} ${operation.isOnce ? operation.name : ''}`;
  for (const line of new Set(presses.map(lineOf))) {
    const pressed = presses.filter((press) => lineOf(press) === line && !press.operation.isMerged);
    let last = 0;
    for (const exchange of done) {
      const next = pressed.findIndex((press, index) => index >= last && isOf(press, exchange));
      if (next >= 0) last = next;
      else if (pressed.some((press) => !press.isLeft && isOf(press, exchange)))
        yield `an older ${exchange.operations} was saved after ${pressed[last].mark}`;
    }
  }
}

/** Whoever was taken out of a group stays out of it, unless he is put there again. */
function* cameBack({ presses, exchanges, edits }: Outcome) {
  for (const { operation, action, shown, at, before } of presses) {
    if (operation.name !== 'groupUpdate' || shown !== RequestState.success) continue;
    const [groupId] = action.payload.updateGroupsList;
    // By the loader alone this press can't be told from one a moment before: a screen goes by the action.
    const isNextTo = (other: Press) =>
      other.operation.name === 'groupUpdate' && other.at < at && at - other.at < 2000;
    if (presses.some(isNextTo)) continue;
    const membersIn = (groups: readonly Group[]) =>
      groups.find(({ id }) => id === groupId)?.members?.map(({ id }) => id) ?? [];
    const left = membersIn(action.payload.groups);
    const gone = membersIn(before.groups).find((id) => !left.includes(id));
    const isAbout = (name: string, id?: string) => (exchange: Exchange) =>
      isDone(name, exchange) && new RegExp(`\\b${id}\\b`).test(exchange.text);
    const last = exchanges.findLast(
      (exchange) => exchange.at >= at && isAbout('groupUpdate', groupId)(exchange),
    );
    const isPutBack =
      exchanges.some(isAbout('memberUpdateGroups', gone)) ||
      edits.some(({ what }) => what === `${gone} in the group ${groupId}`);
    if (last && isAbout('groupUpdate', gone)(last) && !isPutBack) {
      yield `${gone} is back in the group ${groupId}`;
    }
  }
}

/** What a colleague has done stays done, unless the user has changed the very same. */
function* undone({ edits, presses, exchanges, logOffs }: Outcome) {
  for (const edit of edits) {
    if (!edit.isKept(presses, exchanges) && !isInBetween(edit, exchanges, logOffs))
      yield `a colleague's work is lost: ${edit.what}`;
  }
}

/** The screens show what the operator holds. */
function* outOfDate({ scene, edits }: Outcome) {
  // Nothing tells the screens what a colleague does.
  if (!scene || edits.length > 0) return;
  for (const [name, compare] of Object.entries(mirrors)) {
    const [shown, held] = compare(scene);
    if (shown !== held) yield `${name}: shown ${shown}; held ${held}`;
  }
}

export const findFaults = (outcome: Outcome): string[] =>
  [
    happenedTwice,
    strayed,
    forgotten,
    admitted,
    unfinished,
    meaningless,
    unreadable,
    untrue,
    overtaken,
    cameBack,
    undone,
    outOfDate,
  ].flatMap((check) => [...check(outcome)]);
