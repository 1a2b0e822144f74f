/*
 * Describes a sample company with ten members and no calls, then gives the first three their
 * counts of calls and changes some others into awkward cases: no role, no contacts, long texts,
 * equal names.
 */
import { product } from '../data/accounts';
import { sample } from './sample';

const exchange = '418000001';

/** How many calls of this month each of the first employees has. */
const callsOf = [0, 7, 120];

export const employees = sample({
  login: 'staff',
  shows:
    'employees with no call, 7 and 120, without contacts or with a role that is gone; each further one is paid',
  company: {
    id: 100180,
    status: 'ACTIVE',
    balance: 900,
    supportRequests: 0,
    products: [product(exchange, 'Сотрудники на любой случай', { members: 10, groups: 8, calls: [0, 0, 0] })],
  },
  furnish: (company, now) => {
    // Places up to 9 are used below, so the product needs its ten members.
    const { members } = company.product(exchange);
    callsOf.forEach((count, place) => {
      for (let index = 0; index < count; index++) {
        // Calls lie 17 minutes apart, so 120 of them reach back 34 hours. Counted from the latest,
        // the first and every third after it is outgoing, and the first and every fourth after it
        // is unanswered.
        company.calls(exchange).add(new Date(now.getTime() - (index + 1) * 17 * 60_000), {
          memberId: members[place].id,
          otherMemberId: members[place].id,
          direction: index % 3 ? 'INCOMING' : 'OUTGOING',
          answered: index % 4 > 0,
        });
      }
    });
    Object.assign(members[3], { name: 'Без роли', role_id: '99' });
    Object.assign(members[4], { name: 'Без контактов', extension: '', mobile: '', email: '', numbers: [] });
    // Two people of the same name, one of them without an extension.
    members[9].name = members[8].name;
    Object.assign(members[5], {
      name: 'Константин Константинопольский-Вознесенский',
      position: 'Ведущий специалист по внешнеэкономической деятельности',
      department: 'Департамент международного сотрудничества и внешнеэкономической деятельности',
    });
  },
});
