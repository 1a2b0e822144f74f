/*
 * Describes a sample company with two products that start without calls, then writes the same
 * hand-made log into both. Each entry of courses becomes one call, and a missed call with its
 * return is put on top as the latest pair. The products differ in what they offer, not in their
 * calls.
 */
import { product } from '../data/accounts';
import { sample } from './sample';

const shapes = 'У каждого вызова свой ход';
const offers = 'Ничего не подключено';
/**
 * With no calls of their own, the products show just those that furnish adds, in a known order.
 */
const quiet = { members: 6, groups: 3, calls: [0, 0, 0] } as const;

/** From the latest on. Each course is one of the ways that a call can take. */
const courses = [
  { name: 'Конференция', answered: true, course: 1 },
  { name: 'Переведён на сотрудника', answered: true, course: 5 },
  { name: 'Переведён на группу', answered: true, course: 9, isForGroup: true },
  { name: 'Принят в группе', answered: true, course: 50, isForGroup: true },
  { name: 'Принят сотрудником', answered: true, course: 50 },
  { name: 'Никто в группе не ответил', answered: false, course: 50, isForGroup: true },
  { name: 'Пропущен сотрудником', answered: false, course: 50 },
  { name: 'Голосовое меню', answered: false, course: 26 },
  { name: 'Без подробностей', answered: true, course: 20 },
  { name: 'Не открывается из виджета', answered: true, course: 22 },
  { name: 'Звонок с SIP-адреса', answered: true, course: 50, number: 'a&b#c@sip.example.ru' },
  { name: 'Сергей <b>&" Власов', answered: true, course: 50 },
  { name: 'Неизвестный вид вызова', answered: true, course: 21 },
  { name: 'Без вида вызова', answered: true, course: 25 },
  { name: 'Запись потеряна', answered: true, course: 23 },
  { name: 'Запись идёт медленно', answered: true, course: 24 },
  { name: '', answered: true, course: 0, number: '' },
];

export const calls = sample({
  login: 'calls',
  shows:
    'one call of each kind, a missed one that was returned, odd names and numbers; a second exchange where all options are on offer',
  company: {
    id: 100160,
    status: 'ACTIVE',
    balance: 1500,
    supportRequests: 0,
    products: [
      product('416000001', shapes, { ...quiet, offered: ['GROUP_AUTO_CALLBACK'] }),
      product('416000002', offers, {
        ...quiet,
        offered: 'all',
        recording: {
          tariffs: ['standart', 'all', 'disabled'],
          active: 'disabled',
          mode: 'manual',
          hasRules: false,
        },
        cloud: { free: 900, used: 100, fee1: 99, fee5: 199 },
      }),
    ],
  },
  furnish: (company, now) => {
    const minutesAgo = (minutes: number) => new Date(now.getTime() - minutes * 60_000);
    for (const { id } of company.profile.products) {
      const log = company.calls(id);
      const { groups, lines, black } = company.product(id);
      // Needs at least one group, and the two lines below need a second line and a second blocked
      // number.
      const [{ id: groupId }] = groups;
      // Numbers as some people leave them: without a name, and in digits alone.
      lines[1].number_title = ' ';
      black.list_numbers[1].number = '79261112233';
      // isForGroup is split off because it only decides about the group and is no field of a call.
      courses.forEach(({ isForGroup, ...call }, index) => {
        // The first course lies three minutes back, which leaves minutes one and two to the pair
        // below. The spread stands last, so a number given in courses, even an empty one, replaces
        // the usual one.
        log.add(minutesAgo(index + 3), {
          number: '79161234567',
          direction: 'INCOMING',
          initType: 'CALL',
          talkSeconds: call.answered ? 258 : 0,
          cost: call.answered ? 12.6 : 0,
          groupId: isForGroup ? groupId : null,
          ...call,
        });
      });
      const back = { number: '78123334455', name: '', answered: true, talkSeconds: 65, groupId: null };
      // The return is added before the call that it answers, because that call has to refer to it.
      log.add(minutesAgo(1), { ...back, direction: 'OUTGOING', initType: 'SIP', cost: 3.6, course: 50 });
      // Reaches back two minutes only, so it finds the return and none of the courses, which begin
      // at three.
      const [recall] = log.list(minutesAgo(2), now);
      // The fields after the spread turn the answered call into a missed one from the same number.
      log.add(minutesAgo(2), {
        ...back,
        direction: 'INCOMING',
        answered: false,
        talkSeconds: 0,
        course: 50,
        recall,
      });
    }
  },
});
