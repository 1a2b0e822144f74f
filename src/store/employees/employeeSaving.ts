import { mergeMap, type Observable, of } from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import type { Loader } from '@/server/loaders';
import { checkMemberContactsOnUniqueQuery } from '@/server/operations/queryBuilderIndex';
import { requestFailure } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { toOnlyDigits, toSeven } from '@/texts/format';
import { employeesAC, graphAPIAC } from '../actionCreatorIndex';
import { GraphAPIActions } from '../actionTypeIndex';

interface Contact {
  is_unique: boolean;
  /** Who has it already. */
  members?: { id: string; name: string }[] | null;
}

/** What the loader of a save tells when another employee has the same number or address. */
export interface TakenContacts {
  errorField: 'unique';
  data: { checkMemberContactsOnUnique: { phone?: Contact | null; email?: Contact | null } };
}

interface Contacts {
  productId: string;
  /** Of the employee whose own contacts don't count. */
  memberId?: string;
  mobile?: string | null;
  email?: string | null;
}

/** Goes on to save an employee only if nobody else has the same contacts. Only those that are new are given. */
export const saveIfUnique = (
  { productId, memberId, mobile, email }: Contacts,
  loader: Loader,
  save: () => Observable<AnyAction>,
): Observable<AnyAction> => {
  if (!mobile && !email) return save();
  return RxGraphAPI.query(
    checkMemberContactsOnUniqueQuery({
      product_id: productId,
      member_id: memberId,
      email: email ?? undefined,
      phone: toSeven(toOnlyDigits(mobile)),
    }),
  ).pipe(
    mergeMap((answer) => {
      const data = answer as TakenContacts['data'];
      const { phone, email } = data.checkMemberContactsOnUnique;
      const isTaken = [phone, email].some((contact) => contact && !contact.is_unique);
      const error: TakenContacts[] = [{ errorField: 'unique', data }];
      return isTaken ? of(graphAPIAC.loaderError({ loader, error })) : save();
    }),
  );
};

/** The form stays open with what was typed, and its loader says why, unless the save waits to be tried again. */
export const saveFailed = (error: unknown, action: AnyAction, loader: Loader): Observable<AnyAction> =>
  requestFailure(error, action, [loader]).pipe(
    mergeMap((told) =>
      told.type === GraphAPIActions.LoaderError ? [employeesAC.errorEmployee(error), told] : [told],
    ),
  );
