/*
 * Turns numbers and ways of calling into the words and rows that screens display, without touching
 * the records. The incoming text and the incoming lines both branch on the member's dial
 * algorithm, with the main number as the fallback, so the two have to be changed together.
 */
import {
  findMainNumber,
  type Member,
  type MemberNumber,
  type OutgoingNumber,
} from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { EDialAlgorithm, EProtocol } from '@/texts/enums/dialAlgorithms';
import { EOutgoingNumbersType } from '@/texts/enums/numberTypes';
import { getPhoneNumberFormatted, maskKnownNumber } from '@/texts/format';

const { incomingTypes } = texts.employees.employeeCard.cardItemTitlesList;
const { sip, phone } = texts.global;

/** How a number stands in a list. */
export interface NumberLine {
  /**
   * Tells the rows of one list apart: the id for an employee's number, the number itself for an
   * outgoing line.
   */
  key: string;
  title: string;
  value: string;
  isSip: boolean;
}

/**
 * The Record type demands an entry for each protocol, so a new one doesn't compile until it has
 * its word here.
 */
const defaultTypes: Record<EProtocol, string> = {
  [EProtocol.PROTOCOL_PHONE]: incomingTypes.mobile,
  [EProtocol.PROTOCOL_SIP]: incomingTypes.sip,
  [EProtocol.PROTOCOL_SKYPE]: incomingTypes.skype,
};

/** A number as the editors show it. */
export const getNumberText = ({ number, protocol }: MemberNumber) =>
  (protocol === EProtocol.PROTOCOL_PHONE ? maskKnownNumber(number ?? '') : number) ?? '';

/** Where the employee's calls arrive; nothing when that isn't known. */
export function getIncomingText(member: Member): string | undefined {
  if (member.dial_algorithm === EDialAlgorithm.ALL_NUMBERS_PARALLEL) return incomingTypes.all;
  if (member.dial_algorithm === EDialAlgorithm.ALL_NUMBERS_SERIAL) return incomingTypes.allSeries;
  // Does nothing at run time. It makes the compiler refuse a new algorithm that isn't handled
  // above, which would otherwise fall through to the main number.
  member.dial_algorithm satisfies EDialAlgorithm.DEFAULT_NUMBER | null | undefined;
  const protocol = findMainNumber(member)?.protocol;
  return protocol ? defaultTypes[protocol] : undefined;
}

const toLine = ({ id, number, protocol }: MemberNumber): NumberLine => ({
  key: String(id),
  title: protocol === EProtocol.PROTOCOL_SIP ? sip : phone,
  value: (protocol === EProtocol.PROTOCOL_PHONE ? getPhoneNumberFormatted(number) : number) ?? '',
  isSip: protocol === EProtocol.PROTOCOL_SIP,
});

/** The numbers that ring. */
export function getIncomingLines(member: Member): NumberLine[] {
  const { dial_algorithm, numbers } = member;
  // False for a missing algorithm too, which is then treated like the main number alone, as in
  // getIncomingText.
  const ringsAll = dial_algorithm !== EDialAlgorithm.DEFAULT_NUMBER && Boolean(dial_algorithm);
  if (ringsAll) return (numbers ?? []).filter(({ is_active }) => is_active).map(toLine);
  const number = findMainNumber(member);
  return number ? [toLine(number)] : [];
}

/**
 * Only a DID number is formatted as a phone; a number of another type is shown as it is stored.
 */
export const getOutgoingLine = ({ number, number_type }: OutgoingNumber): NumberLine => ({
  key: number,
  title: number_type === EOutgoingNumbersType.SIP ? sip : phone,
  value: number_type === EOutgoingNumbersType.DID ? getPhoneNumberFormatted(number) : number,
  isSip: number_type === EOutgoingNumbersType.SIP,
});
