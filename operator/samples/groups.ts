import { product } from '../data/accounts';
import { sample } from './sample';

const kinds = 'Группы всех видов';

export const groups = sample({
  login: 'groups',
  shows:
    'groups with priorities, namesakes and settings from elsewhere; some can’t be deleted; plans that are full',
  company: {
    id: 100170,
    status: 'ACTIVE',
    balance: 1500,
    supportRequests: 0,
    products: [
      product('417000001', kinds, {
        members: 16,
        groups: 9,
        groupLimit: 50,
        offered: 'all',
        calls: [0, 0, 0],
      }),
      product('417000002', 'Одна группа из одной', {
        members: 4,
        groups: 1,
        groupLimit: 1,
        calls: [0, 0, 0],
      }),
      product('417000003', 'Пять групп из пяти', { members: 8, groups: 5, groupLimit: 5, calls: [0, 0, 0] }),
    ],
  },
  furnish: (company) => {
    const { members, groups } = company.product('417000001');
    const [first, second, third, , , , , ninth] = groups;
    members[10].name = members[12].name;
    first.members = members.slice(0, 5).map(({ id }) => ({ id, priority: 1, active: true }));
    second.name = 'Приоритеты';
    second.members = members
      .slice(4, 10)
      .map(({ id }, index) => ({ id, priority: 1 + Math.floor(index / 2), active: index !== 3 }));
    // Set up by a later version of the exchange's own cabinet.
    third.dial_alg_users = 'by_timetable';
    ninth.name = 'Для знакомых клиентов';
  },
});
