import { findMainNumber, type Group, type Member, type MemberNumber } from '@/server/operations/models';
import { EDialAlgorithm, EProtocol, IReceiveCallCodes } from '@/texts/enums/dialAlgorithms';
import type { NewEmployeeDevice } from '@/texts/enums/dialOptions';

const { member_card_option, default_number, only_sip, all_numbers, all_numbers_queue } = IReceiveCallCodes;

/** An employee as far as it decides which of his phones ring. */
export type CalledMember = Pick<Member, 'dial_algorithm' | 'default_number_id' | 'numbers' | 'groups'> &
  Partial<Pick<Member, 'id'>>;

/** What an employee has chosen for his own calls, as groups call it. */
const ownChoices: Record<EDialAlgorithm, IReceiveCallCodes> = {
  [EDialAlgorithm.DEFAULT_NUMBER]: default_number,
  [EDialAlgorithm.ALL_NUMBERS_PARALLEL]: all_numbers,
  [EDialAlgorithm.ALL_NUMBERS_SERIAL]: all_numbers_queue,
};

function findPhones(member: CalledMember, choice: IReceiveCallCodes): MemberNumber[] {
  const phones = (member.numbers ?? []).filter(({ is_active }) => is_active);
  if (choice === default_number) return phones.filter((phone) => phone === findMainNumber(member));
  return choice === only_sip ? phones.filter(({ protocol }) => protocol === EProtocol.PROTOCOL_SIP) : phones;
}

/** The phones that ring for an employee's own calls; nothing where that isn't known. */
export function findRinging(member: CalledMember): MemberNumber[] | undefined {
  const own = member.dial_algorithm && ownChoices[member.dial_algorithm];
  return own ? findPhones(member, own) : undefined;
}

/** Those of an employee's groups whose calls ring other phones of his than he has chosen: the group's setting holds. */
export function groupsRingingOtherwise(groups: readonly Group[], member: CalledMember): Group[] {
  const chosen = findRinging(member);
  if (!chosen) return [];
  return groups.filter(({ id, dial_alg_users, members }) => {
    const isCalled =
      member.groups?.some((group) => group.id === id) &&
      members?.find((each) => each.id === member.id)?.active !== false;
    if (!isCalled || !dial_alg_users || dial_alg_users === member_card_option) return false;
    const rung = findPhones(member, dial_alg_users);
    return rung.length !== chosen.length || rung.some((phone) => !chosen.includes(phone));
  });
}

/** Whom such a choice makes: the exchange gives him these numbers. */
export function toCalledMember(
  device: NewEmployeeDevice | undefined,
  groups: Member['groups'],
): CalledMember {
  const phone = { id: 'phone', protocol: EProtocol.PROTOCOL_PHONE, is_active: true };
  const sip = { id: 'sip', protocol: EProtocol.PROTOCOL_SIP, is_active: true };
  return {
    groups,
    dial_algorithm: device?.dialAlgorithm,
    numbers: device?.needCreateSip ? [phone, sip] : [phone],
    default_number_id: device?.type === 'ip' ? sip.id : phone.id,
  };
}
