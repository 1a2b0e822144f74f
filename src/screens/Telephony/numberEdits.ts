import { findMainNumber, type Member, type MemberNumber } from '@/server/operations/models';
import { EDialAlgorithm, EProtocol } from '@/texts/enums/dialAlgorithms';
import { toOnlyDigits, toSeven } from '@/texts/format';

const toAddress = ({ number, protocol }: MemberNumber) =>
  protocol === EProtocol.PROTOCOL_PHONE
    ? toSeven(toOnlyDigits(number))
    : number?.toLowerCase().replace(/^sip:/, '');

/**
 * What was deleted and added again before it was saved gets its former entry, switched on: the exchange knows the main
 * number by its id.
 */
export function putBack(numbers: readonly MemberNumber[], stored: readonly MemberNumber[]): MemberNumber[] {
  const added = numbers.filter(({ id }) => !id);
  const findAgain = (deleted: MemberNumber) => added.find((each) => toAddress(each) === toAddress(deleted));
  const former = stored.flatMap((entry) => {
    const kept = numbers.find(({ id }) => id === entry.id);
    const again = kept ? undefined : findAgain(entry);
    if (again) added.splice(added.indexOf(again), 1);
    return kept ?? (again ? { ...entry, is_active: true } : []);
  });
  return [...former, ...added];
}

/** The phones whose turn never comes: one before them rings without a limit. */
export function findUnreached({ dial_algorithm, numbers }: Pick<Member, 'dial_algorithm' | 'numbers'>) {
  if (dial_algorithm !== EDialAlgorithm.ALL_NUMBERS_SERIAL) return [];
  const active = numbers?.filter(({ is_active }) => is_active) ?? [];
  const endless = active.findIndex(({ wait_time }) => wait_time === 0);
  return endless < 0 ? [] : active.slice(endless + 1);
}

/** Whether only the main number shall ring, and it can't. One that isn't known may ring. */
export const isSilent = (member: Member) =>
  member.dial_algorithm === EDialAlgorithm.DEFAULT_NUMBER &&
  Boolean(member.default_number_id) &&
  !findMainNumber(member)?.is_active;
