import {
  catchError,
  concat,
  concatMap,
  EMPTY,
  from,
  ignoreElements,
  mergeMap,
  type Observable,
  tap,
} from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import type { Member, MemberNumber } from '@/server/operations/models';
import {
  getEmployeesSipsQueryOption,
  updateEmployeeQueryOption,
  updateSipQuery,
} from '@/server/operations/queryBuilderIndex';
import {
  checkGraphApiErrorByResultKey,
  getGraphApiErrorTextByResultKey,
  graphHandler,
  inTurn,
} from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { EProtocol } from '@/texts/enums/dialAlgorithms';
import { EmployeesActions } from '../actionTypeIndex';
import { type ActionOfType, ofAction } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';
import { getProductId } from '../selectorIndex';
import type { UpdateEmployeeRequest } from './actions';
import { saveFailed, saveIfUnique } from './employeeSaving';

interface SipAccount {
  sip_id: string;
  login: string;
  domain: string;
}

interface Renaming {
  sipId: string;
  address: string;
}

/**
 * A SIP number is the address of an account and changes with it. To the employee's own record it is then the
 * number that was there already.
 */
function separateRenamings({ member, oldMember }: UpdateEmployeeRequest, accounts: SipAccount[]) {
  const findAccount = (address?: string | null) =>
    accounts.find(({ login, domain }) => `${login}@${domain}` === address);
  const renamings: Renaming[] = [];

  const toRenamed = (old: MemberNumber): MemberNumber => {
    const address = member.numbers?.find(({ id }) => id === old.id)?.number;
    if (old.protocol !== EProtocol.PROTOCOL_SIP || !address || address === old.number) return old;
    const account = findAccount(old.number);
    if (account) renamings.push({ sipId: account.sip_id, address });
    // An account that has the new address already was renamed by a try before this one.
    return account || findAccount(address) ? { ...old, number: address } : old;
  };
  const renamed: Member = { ...oldMember, numbers: oldMember.numbers?.map(toRenamed) };
  return { renamings, renamed };
}

const SIP_UPDATE = { resultKey: 'sipUpdate' };

/** Renames the accounts one after another, up to the first that the server refuses. */
const rename = (renamings: Renaming[], productId: string, memberId: string) =>
  from(renamings).pipe(
    concatMap(({ sipId, address }) => {
      const [login = '', domain = ''] = address.split('@');
      return RxGraphAPI.query(updateSipQuery(productId, sipId, memberId, login, domain));
    }),
    tap((answer) => {
      if (checkGraphApiErrorByResultKey(answer, SIP_UPDATE)) {
        throw getGraphApiErrorTextByResultKey(answer, SIP_UPDATE);
      }
    }),
    ignoreElements(),
  );

function updateEmployee(
  action: ActionOfType<EmployeesActions.UpdateEmployee>,
  productId: string,
  ...[action$, state$]: Parameters<RootEpic>
): Observable<AnyAction> {
  const { payload: request } = action;
  const { member, loader, isRuleOnly } = request;
  const { id: memberId, mobile, email } = member;
  const save = (oldMember: Member) =>
    graphHandler(updateEmployeeQueryOption({ ...request, oldMember }, productId), action, action$, state$);
  if (isRuleOnly && !mobile) return save(request.oldMember);

  return RxGraphAPI.query(getEmployeesSipsQueryOption(request, productId).query).pipe(
    mergeMap(({ sips }) => {
      const { renamings, renamed } = separateRenamings(request, sips.sips ?? []);
      return saveIfUnique({ productId, memberId, mobile, email }, loader, () =>
        concat(rename(renamings, productId, memberId), save(renamed)),
      );
    }),
    catchError((error) => saveFailed(error, action, loader)),
  );
}

export const updateEmployeeEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(EmployeesActions.UpdateEmployee),
    mergeMap((action) => {
      const productId = getProductId(state$.value);
      return productId
        ? inTurn(action, [action.payload.loader], state$, () =>
            updateEmployee(action, productId, action$, state$),
          )
        : EMPTY;
    }),
  );
