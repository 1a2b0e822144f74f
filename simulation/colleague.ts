import { LAST_READINGS_MS } from '@/store/requests/pageLeft';
import type { Account } from '../operator/account';
import type { ProductState } from '../operator/model';
import type { Random } from '../operator/random';
import { clock } from './clock';
import type { Exchange } from './network';
import type { Press } from './person';

/** The longest that a log-off lasts on the screen. */
const LOG_OFF_MS = 3000;

/** Something that a colleague has changed, from another phone or from the web cabinet. */
export interface Edit {
  at: number;
  account: string;
  what: string;
  /** Whether it still stands there, or nobody could expect it to. */
  isKept: (presses: readonly Press[], exchanges: readonly Exchange[]) => boolean;
}

type Work = Pick<Edit, 'what' | 'isKept'>;
type Habit = (product: ProductState, random: Random, mark: number) => Work | undefined;

/** Changes a field that the user's own presses leave alone, in a record that they save. */
const write = <T extends object>(record: T, field: keyof T, value: T[keyof T], what: string): Work => {
  record[field] = value;
  return { what, isKept: () => record[field] === value };
};

const joinGroup: Habit = (product, random) => {
  const { groups, members } = product;
  const group = groups.length ? random.pick(groups) : undefined;
  const joined = members.find(({ id }) => !group?.members.some((member) => member.id === id));
  if (!group || !joined) return undefined;
  group.members = [...group.members, { id: joined.id, priority: 1, active: true }];
  // The simulated user takes out whoever is listed first.
  const isTakenOut = ({ operation, before }: Press) =>
    operation.name === 'groupUpdate' &&
    before.groups.find(({ id }) => id === group.id)?.members?.[0]?.id === joined.id;
  /** Put into other groups, and out of all the rest. */
  const isMoved = ({ operations, text }: Exchange) =>
    operations.includes('memberUpdateGroups') && text.includes(joined.id);
  return {
    what: `${joined.id} in the group ${group.id}`,
    isKept: (presses, exchanges) =>
      !product.groups.includes(group) ||
      !product.members.includes(joined) ||
      group.members.some(({ id }) => id === joined.id) ||
      presses.some(isTakenOut) ||
      exchanges.some(isMoved),
  };
};

/** What users save of the records in which a colleague changes something else. */
export const shared = [
  'groupUpdate',
  'memberUpdate',
  'callRecRuleUpdate',
  'callRecSettings',
  'voiceMailSettings',
];

const habits: readonly Habit[] = [
  joinGroup,
  joinGroup,
  ({ members }, random, mark) => {
    const member = members.length ? random.pick(members) : undefined;
    return member && write(member, 'department', `Отдел ${mark}`, `the department of ${member.id}`);
  },
  ({ members }, random, mark) => {
    const [rule] = (members.length ? random.pick(members) : undefined)?.auto_secretary.rules ?? [];
    return rule && write(rule, 'name', `Правило ${mark}`, `the name of the rule ${rule.id}`);
  },
  ({ recording: { rules } }, _random, mark) =>
    rules[0] && write(rules[0], 'email', `rule${mark}@example.ru`, `the address of the rule ${rules[0].id}`),
  ({ recording: { settings } }, _random, mark) =>
    write(settings, 'rec_mail', `rec${mark}@example.ru`, 'the address for recordings'),
  ({ voiceMail }, _random, mark) =>
    write(voiceMail, 'message_duration', 10 + mark, 'the length of voice messages'),
];

/** Works in the same exchanges as the user, at any moment, and never presses what he presses. */
export class Colleague {
  readonly edits: Edit[] = [];

  constructor(
    private readonly accounts: readonly Account[],
    private readonly random: Random,
    private readonly tell: (what: string) => void,
  ) {}

  /** Goes to work while the next things happen. */
  begin() {
    if (this.random.chance(0.6)) clock.wait(this.random.int(0, 3000)).then(this.work);
  }

  private work = () => {
    const account = this.random.pick(this.accounts);
    // An exchange that nobody has looked at yet holds nothing that could get lost.
    if (account.openProducts.length === 0) return;
    const product = this.random.pick(account.openProducts);
    const mark = this.edits.length;
    const work = this.random.pick(habits)(product, this.random, mark);
    if (!work) return;
    this.tell(`a colleague changes ${work.what}`);
    // Of two changes of the same thing the later one counts.
    for (const edit of this.edits) if (edit.what === work.what) edit.isKept = () => true;
    this.edits.push({ ...work, at: clock.now(), account: String(account.id) });
  };
}

/**
 * Nothing can keep what falls between the last reading of a record and its save: the two requests follow each other at
 * once. A log-off leaves that reading only a moment: then what was read last counts.
 */
export const isInBetween = (
  { at, account }: Edit,
  exchanges: readonly Exchange[],
  logOffs: readonly number[],
): boolean =>
  exchanges.some((change) => {
    if (!change.isChange || change.account !== account || (change.doneAt ?? 0) < at) return false;
    if (logOffs.some((left) => change.at >= left + LAST_READINGS_MS && change.at <= left + LOG_OFF_MS))
      return true;
    const readings = exchanges.filter(
      (exchange) =>
        !exchange.isChange &&
        exchange.account === account &&
        (exchange.endedAt ?? change.at + 1) <= change.at,
    );
    const last = Math.max(...readings.map(({ endedAt }) => Number(endedAt)));
    return readings.some(({ endedAt, doneAt = change.at }) => endedAt === last && doneAt <= at);
  });
