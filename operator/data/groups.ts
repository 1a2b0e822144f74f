/*
 * Builds the sample groups of an exchange, one for each id from `groupIds`. A group starts as
 * `emptyGroup`, takes the settings of a variant by its place, and then gets its own id, name,
 * extension and members. Members are picked by their place in `memberIds`, so reordering that list
 * moves people between groups.
 */
import type { Group, Line, ProductProfile } from '../model';
import { groupIds } from './ids';

const names = ['Продажи', 'Поддержка', 'Бухгалтерия', 'Администрация', 'Резерв', 'Дежурные'];

/**
 * A spread copies only the reference to `members`, so whoever builds on this must set an array of
 * their own, as `createGroups` does.
 */
export const emptyGroup: Omit<Group, 'id'> = {
  name: '',
  desc: '',
  extension: '',
  dial_alg_group: 'serial_by_priority',
  dial_alg_users: 'default_number',
  auto_redirect: 'no',
  auto_dial: false,
  auto_dial_abonent_id: null,
  use_dynamic_ivr: 'no',
  use_dynamic_seq_num: 'no',
  melody_id: null,
  members: [],
};

/** Groups differ in what a group can be set to; the fifth is empty. */
const variants: readonly Partial<Group>[] = [
  { dial_alg_group: 'serial_by_priority', auto_redirect: 'yes', melody_id: '1' },
  { dial_alg_group: 'parallel_by_priority', dial_alg_users: 'all_numbers', use_dynamic_seq_num: 'yes' },
  { dial_alg_group: 'random', dial_alg_users: 'only_sip' },
  { dial_alg_group: 'parallel', dial_alg_users: 'member_card_option' },
  { dial_alg_group: 'most_idle', dial_alg_users: 'all_numbers_queue' },
  { dial_alg_group: 'answ_calls', auto_dial: true, auto_dial_abonent_id: '1' },
  { dial_alg_group: 'talk_time' },
  { dial_alg_group: 'same_employee' },
];

const withoutMembers = 4;
/** Places of the employees who belong to no group. */
const outsiders = [7, 9];

export const createGroups = (
  profile: ProductProfile,
  memberIds: readonly string[],
  lines: readonly Line[],
): Group[] =>
  groupIds(profile).map((id, index) => {
    const variant = variants[index % variants.length] ?? {};
    // Every fourth employee, eight at most: the group at index 1 gets places 1, 5, 13, 17 and so
    // on, as 9 is an outsider. The group at index 5 gets the same people.
    const picked = memberIds
      .filter(
        (_, position) => !outsiders.includes(position) && (position % 4 === index % 4 || position === index),
      )
      .slice(0, 8);
    // Later entries win, so the order of the spreads matters. Past the six names shops are counted
    // from one: index 6 becomes `Магазин 1`.
    return {
      ...emptyGroup,
      ...variant,
      // The other group that calls back does so from a line that is gone.
      ...(index === 1 && lines[0] ? { auto_dial: true, auto_dial_abonent_id: lines[0].abonent_id } : {}),
      id,
      name: names[index] ?? `Магазин ${index + 1 - names.length}`,
      extension: String(501 + index),
      members:
        index === withoutMembers
          ? []
          : picked.map((memberId, position) => ({
              id: memberId,
              priority: position < 2 ? 1 : 3,
              active: position !== 2,
            })),
    };
  });
