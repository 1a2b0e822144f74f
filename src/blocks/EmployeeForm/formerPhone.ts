import type { Member, MemberNumber } from '@/server/operations/models';
import { EProtocol } from '@/texts/enums/dialAlgorithms';
import { isRussianNumber } from '@/texts/format/russianNumber';
import { toMobile } from './fields';
import { findRinging } from './groupsRingingOtherwise';

/**
 * The former mobile number of an employee who gets another one here, if his calls ring there: where he is called is set
 * in "Телефония" alone.
 */
export function findFormerPhone(member: Member, phone: string): MemberNumber | undefined {
  const phones = findRinging(member)?.filter(({ protocol }) => protocol === EProtocol.PROTOCOL_PHONE) ?? [];
  const find = (mobile: string) => phones.find(({ number }) => toMobile(number ?? '') === toMobile(mobile));
  return isRussianNumber(phone) && !find(phone) ? find(member.mobile ?? '') : undefined;
}
