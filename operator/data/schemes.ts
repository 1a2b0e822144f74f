/*
 * Makes sample call schemes as trees of nodes and searches such trees for a forwarding target. A
 * scheme holds blocks, a block may carry a schedule and holds actions, and an action such as the
 * menu may hold further nodes. createSchemes deals the samples out over the profile's scheme ids,
 * so the number of ids decides how many schemes there are.
 */
import type { IvrNode, ProductProfile, Scheme } from '../model';
import { groupIds, memberIds, schemeIds } from './ids';

const action = (name: string, attributes: Record<string, unknown>): IvrNode => ({
  type: 'ACTION',
  action: name,
  schedule: null,
  attributes,
  items: null,
});

/**
 * Several schemes hold this same object, as they do voiceMail, so changing it in place would
 * change each of them.
 */
const greeting = action('play', {
  play_trigger: 'ALWAYS',
  type: 'STORAGE',
  voice_id: 1,
  wait_greeting_end: true,
});
const voiceMail = action('voice_mail', { email: 'office@example.ru' });
const fax = action('fax', { email: 'fax@example.ru' });
/**
 * A profile without groups falls back to target 1.
 */
const toGroup = (id: string | undefined) =>
  action('dial', { target: 'acd', fwd_target_id: Number(id ?? 1), mbr_strategy: 'DEF_NUMBER' });
const toMember = (id: string | undefined) =>
  action('dial', { target: 'member', fwd_target_id: Number(id ?? 1), mbr_strategy: 'DEF_NUMBER' });
const toNumber = (number: string, timeout: number) =>
  action('dial', { target: 'number', fwd_number: number, timeout });

const hours = (day: string, from: string, to: string, exact_day: string | null = null) => ({
  day,
  exact_day,
  from,
  to,
});

/**
 * Without rules the schedule is null and the period is dropped. followCall uses such a block for
 * times that no scheduled block covers.
 */
const block = (
  items: IvrNode[],
  rules?: ReturnType<typeof hours>[],
  from?: string,
  to?: string,
): IvrNode => ({
  type: 'PROCEDURE',
  action: null,
  schedule: rules ? { from: from ?? null, to: to ?? null, rules } : null,
  attributes: null,
  items,
});

const workingDay = hours('WORK', '09:00:00', '18:00:00');

/**
 * The holiday block crosses the new year: for 2024 it runs from 2024-12-25 00:00 to 2025-01-10
 * 23:59.
 */
const trees = (
  profile: ProductProfile,
  year: number,
): readonly { name: string; desc: string; ivr: IvrNode[] }[] => {
  const [member] = memberIds(profile);
  const [group] = groupIds(profile);
  return [
    {
      name: 'Основная схема',
      desc: 'Рабочее время и остальное',
      ivr: [block([greeting, toGroup(group), voiceMail], [workingDay]), block([greeting, voiceMail])],
    },
    {
      name: 'Праздники',
      desc: '',
      ivr: [
        block(
          [greeting, toNumber('79035551000', 30), toNumber('office@sip.example.ru', 20)],
          [hours('DIRECT', '00:00:00', '23:59:59', `${year}-12-31`), hours('OFF', '10:00:00', '16:00:00')],
          `${year}-12-25 00:00`,
          `${year + 1}-01-10 23:59`,
        ),
      ],
    },
    { name: 'Без расписания', desc: '', ivr: [block([toMember(member), toMember('1'), fax])] },
    {
      name: 'По часам',
      desc: 'Двенадцать смен',
      ivr: Array.from({ length: 12 }, (_, index) => {
        // Index 3 gives 06:00:00 to 07:59:00, and index 11 gives 22:00:00 to 23:59:00.
        const from = String(index * 2).padStart(2, '0');
        const to = String(index * 2 + 1).padStart(2, '0');
        return block([toGroup(group)], [hours('ALL', `${from}:00:00`, `${to}:59:00`)]);
      }),
    },
    {
      name: 'Голосовое меню',
      desc: 'Собрана в личном кабинете',
      ivr: [
        block([
          { ...action('menu', { timeout: 5 }), items: [toGroup(group), { ...greeting, items: [voiceMail] }] },
        ]),
      ],
    },
    { name: 'Пустая', desc: '', ivr: [] },
  ];
};

export const createSchemes = (profile: ProductProfile, year: number): Scheme[] => {
  const samples = trees(profile, year);
  // Six samples repeat in turn, so a seventh id gets the first one again. The spread copies the
  // top level alone: both schemes then share one ivr array.
  return schemeIds(profile).flatMap((id, index) => {
    const sample = samples[index % samples.length];
    return sample ? [{ id, ...sample }] : [];
  });
};

/** Whether a scheme sends calls to this employee ("member") or group ("acd"). */
export const isForwardTarget = (schemes: readonly Scheme[], target: string, id: string) => {
  // Goes down through items to any depth. Targets are stored as numbers and compared as text, so
  // 12 matches "12".
  const leadsThere = ({ attributes, items }: IvrNode): boolean =>
    (attributes?.target === target && String(attributes.fwd_target_id) === id) ||
    (items ?? []).some(leadsThere);
  return schemes.some(({ ivr }) => ivr.some(leadsThere));
};
