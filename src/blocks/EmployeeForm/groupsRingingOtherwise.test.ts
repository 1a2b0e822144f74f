/*
 * Checks which groups are named as ringing other phones than the employee has chosen, both for one
 * who exists and for one about to be hired. Each case pairs a called member with the ids expected
 * from one shared list of groups. The generated groups use their setting as id, so an expected id
 * tells directly which setting differs.
 */
import { expect, it } from 'vitest';
import type { Group, MemberNumber } from '@/server/operations/models';
import { EDialAlgorithm, EProtocol, IReceiveCallCodes } from '@/texts/enums/dialAlgorithms';
import { deviceForCreateEmployeeList } from '@/texts/enums/dialOptions';
import { type CalledMember, groupsRingingOtherwise, toCalledMember } from './groupsRingingOtherwise';

/** A group of each kind, and two whose calls don't come to him. */
const groups = [
  ...Object.values(IReceiveCallCodes).map((code) => ({ id: code, dial_alg_users: code, members: [] })),
  { id: 'off', dial_alg_users: 'only_sip', members: [{ id: '7', active: false }] },
  { id: 'foreign', dial_alg_users: 'only_sip', members: [] },
] as unknown as Group[];
/**
 * The group 'off' stays among his, so that it is left out for his inactive membership alone, while
 * 'foreign' is left out for not being his.
 */
const his = groups.filter(({ id }) => id !== 'foreign');
/**
 * Only generated groups, without 'off': a member made by toCalledMember has no id to be found
 * inactive by.
 */
const chosen = groups.slice(0, 5);

const phone: MemberNumber = { id: '1', protocol: EProtocol.PROTOCOL_PHONE, is_active: true };
const sip: MemberNumber = { id: '2', protocol: EProtocol.PROTOCOL_SIP, is_active: true };
const { DEFAULT_NUMBER, ALL_NUMBERS_PARALLEL } = EDialAlgorithm;
const member = (dial_algorithm: EDialAlgorithm, ...numbers: MemberNumber[]): CalledMember => ({
  id: '7',
  groups: his,
  dial_algorithm,
  default_number_id: '1',
  numbers,
});
const [mobile, softphone] = deviceForCreateEmployeeList;

// In the third case the softphone is off, so "all" rings just the mobile, as default_number does;
// only_sip rings nothing and is the one that differs. With no device chosen there is no algorithm
// to compare with, hence the empty list.
it.each<[string, CalledMember, string[]]>([
  [
    'the main of two phones',
    member(DEFAULT_NUMBER, phone, sip),
    ['only_sip', 'all_numbers_queue', 'all_numbers'],
  ],
  ['all of two', member(ALL_NUMBERS_PARALLEL, phone, sip), ['default_number', 'only_sip']],
  [
    'all, of which one is on',
    member(ALL_NUMBERS_PARALLEL, phone, { ...sip, is_active: false }),
    ['only_sip'],
  ],
  ['the mobile phone, on being hired', toCalledMember(mobile, chosen), ['only_sip']],
  ['the softphone, on being hired', toCalledMember(softphone, chosen), ['all_numbers_queue', 'all_numbers']],
  ['nothing yet', toCalledMember(undefined, chosen), []],
])('names the groups that ring other phones for who has chosen %s', (_, called, expected) => {
  expect(groupsRingingOtherwise(groups, called).map(({ id }) => id)).toEqual(expected);
});
