/*
 * Describes a sample company with 45 numbers and adds 250 missed calls that all share one course,
 * spread evenly over the last 28 full days.
 */
import { product } from '../data/accounts';
import { startOfDay } from '../dates';
import { sample } from './sample';

const exchange = '424700001';
const busyCalls = 250;
const days = 28;

export const analytics = sample({
  login: 'analytics',
  shows: 'the reports of a busy company: 45 numbers, over 250 calls lost for one reason, none for another',
  company: {
    id: 100240,
    status: 'ACTIVE',
    balance: 3200,
    supportRequests: 0,
    products: [
      product(exchange, 'Отдел продаж', {
        members: 14,
        groups: 8,
        lines: 45,
        calls: [60, 80, 45],
      }),
    ],
  },
  furnish: (company, now) => {
    // One every day at 10, 11, and so on: they fill three pages of the list behind that reason.
    for (let index = 0; index < busyCalls; index++) {
      // Index 0 is yesterday, 27 is 28 days ago, and 28 is yesterday again, one hour later. The
      // last, 249, falls at 18 hours.
      const day = startOfDay(now, -1 - (index % days));
      const hour = 10 + Math.floor(index / days);
      company.calls(exchange).add(new Date(day.getTime() + hour * 3_600_000 + index * 1000), {
        direction: 'INCOMING',
        answered: false,
        talkSeconds: 0,
        groupId: null,
        course: 5,
      });
    }
  },
});
