import { product } from '../data/accounts';
import { sample } from './sample';

const tariffs = ['standart', 'all', 'disabled'];
const everything = '423000001';

export const recording = sample({
  login: 'recording',
  shows: 'everything recorded but some employees; rules of every kind; recording that was never connected',
  company: {
    id: 100230,
    status: 'ACTIVE',
    balance: 900,
    supportRequests: 0,
    products: [
      product(everything, 'Все, кроме некоторых', {
        members: 9,
        calls: [0, 0, 0],
        offered: ['FILE_BY_EMAIL'],
      }),
      product('423000002', 'По правилам', {
        members: 6,
        calls: [0, 0, 0],
        recording: { tariffs, active: 'standart', mode: 'rule', hasRules: true },
      }),
      product('423000003', 'Ничего не подключено', {
        members: 0,
        groups: 0,
        groupLimit: null,
        calls: [0, 0, 0],
        offered: 'all',
        recording: { tariffs: ['standart'], active: '', mode: 'manual', hasRules: false },
      }),
    ],
  },
  furnish: (company) => {
    // Somebody who left the company before the others.
    company.product(everything).recording.all.exclude_members.push({ id: 1 });
  },
});
