/*
 * Saves an edited employee as a chain: read his current record, lay the user's changes over it,
 * work out the requests still needed and send them one by one. The same working out serves to tell
 * whether everything is stored already, which is when no step is left. Each save goes through
 * `inTurn`, and a refusal or a failed read ends in `saveFailed`.
 */
import {
  catchError,
  concat,
  concatMap,
  defer,
  EMPTY,
  filter,
  from,
  ignoreElements,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  take,
  tap,
} from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { GROUPS_REFUSED, RECORD_GONE } from '@/server/loaders';
import type { Member, MemberNumber } from '@/server/operations/models';
import {
  getEmployeesSipsQueryOption,
  groupsMoveToNewGroupQueryOptions,
  memberChanges,
  storedMemberOptions,
  updateEmployeeQueryOption,
  updateSipQuery,
} from '@/server/operations/queryBuilderIndex';
import {
  checkGraphApiErrorByResultKey,
  getGraphApiErrorTextByResultKey,
  getRefusalWords,
  inTurn,
  loaderErrors,
  lostAnswer,
  requestSucceeded,
} from '@/server/pipeline';
import { isOutdated } from '@/server/pipeline/places';
import type { AnyAction, QueryOptions } from '@/server/requestOptions';
import { EProtocol } from '@/texts/enums/dialAlgorithms';
import { graphAPIAC } from '../actionCreatorIndex';
import { EmployeesActions } from '../actionTypeIndex';
import { type ActionOfType, ofAction } from '../base/action';
import { isSame } from '../requests/layOver';
import { tellUnsent } from '../requests/outcomes';
import { noTimeLeft } from '../requests/pageLeft';
import type { RootEpic } from '../requests/requestEpics';
import { readNow, unlessSaved } from '../requests/saveOver';
import { getProductId } from '../selectorIndex';
import { saveFailed, saveIfUnique } from './employeeSaving';
import { isPartGone, layOverMember } from './memberChanges';

interface SipAccount {
  sip_id: string;
  login: string;
  domain: string;
}

interface Read {
  /** Nobody if he is gone. */
  memberDetail?: Member;
  sips?: { sips?: SipAccount[] | null };
}

/**
 * A SIP number is the address of an account and changes with it. To the employee's own record it is then the
 * number that was there already.
 */
function separateRenamings(member: Member, stored: Member, accounts: SipAccount[], productId: string) {
  // Login and domain joined by '@' have to equal the number exactly; a missing address finds
  // nothing.
  const findAccount = (address?: string | null) =>
    accounts.find(({ login, domain }) => `${login}@${domain}` === address);
  const renamings: QueryOptions[] = [];

  // Gives the stored number as it will stand once its account is renamed, and notes the request
  // for that on the way.
  const toRenamed = (old: MemberNumber): MemberNumber => {
    const address = member.numbers?.find(({ id }) => id === old.id)?.number;
    // Other protocols, numbers removed by the user and unchanged ones pass as they are, leaving
    // any difference to the employee's own update.
    if (old.protocol !== EProtocol.PROTOCOL_SIP || !address || address === old.number) return old;
    const account = findAccount(old.number);
    const [login = '', domain = ''] = address.split('@');
    if (account) {
      renamings.push({
        query: updateSipQuery(productId, account.sip_id, member.id, login, domain),
        resultKey: 'sipUpdate',
      });
    }
    // An account that has the new address already was renamed by a try before this one.
    return account || findAccount(address) ? { ...old, number: address } : old;
  };
  // Comparing with this instead of `stored` keeps a renamed number out of the changes sent for the
  // employee himself.
  const renamed: Member = { ...stored, numbers: stored.numbers?.map(toRenamed) };
  return { renamings, renamed };
}

interface Step extends QueryOptions {
  /** What the form is told in place of the server's own reason. */
  refusal?: string;
}

/**
 * Sorted, so that the same groups in another order don't count as a change. `map` has made a new
 * array, so the record's own list isn't reordered.
 */
const idsOf = ({ groups }: Member) => (groups ?? []).map(({ id }) => id).sort();

/** What is left to send, one after another: his groups change only once all else is accepted. */
function toSteps(member: Member, stored: Member, accounts: SipAccount[], productId: string): Step[] {
  // With one SIP number renamed, a new name and the same groups, this comes to two steps: the
  // renaming, then the update.
  const { renamings, renamed } = separateRenamings(member, stored, accounts, productId);
  const changes = memberChanges(member, renamed);
  const update = Object.keys(changes).length
    ? [updateEmployeeQueryOption(member.id, changes, productId)]
    : [];
  const groups = isSame(idsOf(member), idsOf(stored))
    ? []
    : [
        {
          ...groupsMoveToNewGroupQueryOptions(productId, member.id, idsOf(member), true),
          refusal: GROUPS_REFUSED,
        },
      ];
  return [...renamings, ...update, ...groups];
}

/** Sends the steps up to the first that the server refuses. */
const sendSteps = (steps: Step[]) =>
  from(steps).pipe(
    concatMap((step) =>
      RxGraphAPI.query(step.query).pipe(
        tap((answer) => {
          // An answer can arrive and still carry an error under the step's result key. Throwing
          // ends the `concatMap`, so later steps are never sent, though those before it have been
          // accepted.
          if (!checkGraphApiErrorByResultKey(answer, step)) return;
          const reason = getGraphApiErrorTextByResultKey(answer, step);
          throw step.refusal ?? (Array.isArray(reason) ? reason : (getRefusalWords(answer, step) ?? reason));
        }),
      ),
    ),
    ignoreElements(),
  );

/** Lays what the user has changed over the employee as he stands now. */
function updateEmployee(
  action: ActionOfType<EmployeesActions.UpdateEmployee>,
  productId: string,
  state$: Parameters<RootEpic>[1],
): Observable<AnyAction> {
  const { member: edited, oldMember: opened, loader } = action.payload;
  // Deferred, so that the action is marked as succeeded only when this is subscribed to, not when
  // the chain is built.
  const done$ = defer(() => {
    requestSucceeded(action);
    return of(graphAPIAC.loaderSuccess({ loader }));
  });
  if (isSame(opened, edited)) return done$;

  const changesNumbers = !isSame(opened.numbers, edited.numbers);
  // The accounts are needed only to rename SIP numbers, so that query is left out while the
  // numbers are unchanged.
  const reading = [
    storedMemberOptions(productId, edited.id),
    ...(changesNumbers ? [getEmployeesSipsQueryOption(edited, productId)] : []),
  ];
  const read$ = readNow<Read>(reading, state$);
  // Runs on whatever record was read, so steps that an earlier try got through drop out by
  // themselves.
  const toLeft = (stored: Member, sips: Read['sips']) =>
    toSteps(layOverMember(opened, edited, stored), stored, sips?.sips ?? [], productId);
  const isSaved$ = read$.pipe(
    map(({ memberDetail, sips }) => memberDetail && toLeft(memberDetail, sips).length === 0),
  );
  // Who leaves has no time for an answer: then what he found counts. Without its account no SIP number can be changed.
  const found$ = noTimeLeft(state$).pipe(
    filter(() => !changesNumbers),
    map((): Read => ({ memberDetail: opened })),
  );
  // Whichever comes first decides, and `take(1)` drops the other, so the steps are sent once at
  // most.
  return merge(read$, found$).pipe(
    take(1),
    mergeMap(({ memberDetail: stored, sips }) => {
      if (!stored || isPartGone(opened, edited, stored)) return loaderErrors([loader], RECORD_GONE);
      // Checked after the read, which takes time, and before anything is sent.
      if (isOutdated(action)) return lostAnswer([loader]);
      const member = layOverMember(opened, edited, stored);
      // An unchanged contact is left undefined, so only a newly entered one is handed over for the
      // uniqueness check.
      const contacts = {
        mobile: isSame(opened.mobile, edited.mobile) ? undefined : member.mobile,
        email: isSame(opened.email, edited.email) ? undefined : member.email,
      };
      // The steps emit nothing of their own; `done$` follows only once the last is accepted, and a
      // thrown refusal skips it.
      return saveIfUnique({ productId, memberId: member.id, ...contacts }, loader, () =>
        concat(sendSteps(toLeft(stored, sips)), done$),
      );
    }),
    catchError((error) => saveFailed(error, action, loader)),
    unlessSaved(isSaved$, () => done$),
  );
}

export const updateEmployeeEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(EmployeesActions.UpdateEmployee),
    mergeMap((action) => {
      // Taken when the action arrives, so a save that waits for its turn keeps the product it was
      // made for.
      const productId = getProductId(state$.value);
      if (productId) {
        return inTurn(action, [action.payload.loader], state$, () =>
          updateEmployee(action, productId, state$),
        );
      }
      tellUnsent(action);
      return EMPTY;
    }),
  );
