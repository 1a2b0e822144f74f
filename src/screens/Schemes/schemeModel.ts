import type { Loader } from '@/server/loaders';
import {
  EIVRSchemeAction,
  type IVRItemAttributes,
  type IVRNode,
  type IVRSchemeItem,
  isIVRItemActionDialMember,
  isIVRItemActionDialNumber,
  isIVRItemActionEmail,
  isIVRItemActionMelody,
  type TimetableSchedule,
  WHOLE_DAY,
  WORKING_HOURS,
} from '@/server/operations/models';
import type { IVRSchemeSubmitOptions } from '@/store/IVR/actions';
import { type SchemeRecord, toSchemeBlocks } from '@/store/IVR/schemeBlocks';
import { ETimetableDays } from '@/texts/enumIndex';

/** A step of a block. Its place in the list is its place in the call. */
export interface DropItem {
  id: string;
  /** What is sent; a step that isn't configured yet has an action alone. */
  properties: IVRSchemeItem;
  /** Something is missing, and the scheme can't be saved without it. */
  isError?: boolean;
  /** The one to be shown to who wanted to save. */
  isFirstError?: boolean;
}

export interface SchemeBlock {
  id: string;
  schedule: TimetableSchedule;
  items: readonly DropItem[];
}

let lastId = 0;
const makeId = () => String(++lastId);

export const makeItem = (properties: IVRSchemeItem): DropItem => ({ id: makeId(), properties });

/** Covers the time that no other block does. */
export const initialRules = (): TimetableSchedule => ({
  rules: [{ day: ETimetableDays.another, ...WHOLE_DAY }],
});

const makeBlock = (schedule: TimetableSchedule, steps: readonly IVRSchemeItem[]): SchemeBlock => ({
  id: makeId(),
  schedule,
  items: steps.map(makeItem),
});

const { play, dial, voice_mail } = EIVRSchemeAction;
const toSteps = (...actions: EIVRSchemeAction[]) => actions.map((action) => ({ action }));

/** What a new scheme begins with: the working hours and the rest. */
export const makeNewBlocks = (): SchemeBlock[] => [
  makeBlock({ rules: [{ day: ETimetableDays.work, ...WORKING_HOURS }] }, toSteps(play, dial, voice_mail)),
  makeBlock(initialRules(), toSteps(play, voice_mail)),
];

export const isAnyOtherTime = ({ schedule }: Pick<SchemeBlock, 'schedule'>) =>
  schedule.rules[0]?.day === ETimetableDays.another;

const hasNoTime = ({ rules, from, to }: TimetableSchedule) => !rules.length && !from && !to;

/** The exchange keeps blocks that never take a call. They aren't shown, and go back as they came. */
export const isHidden = ({ schedule }: SchemeBlock) => hasNoTime(schedule);

/** The blocks of a loaded scheme. */
export const toBlocks = (scheme: ReadonlyMap<number, IVRNode>): SchemeBlock[] =>
  toSchemeBlocks([...scheme.values()]).map(({ id, schedule, items }) => ({
    id,
    schedule: schedule ?? initialRules(),
    items: items.map(makeItem),
  }));

/** The record that saves a scheme. */
export const buildActionOptions = (
  name: string,
  blocks: readonly SchemeBlock[],
  request: { loader: Loader; productId: string; schemeId?: string },
): IVRSchemeSubmitOptions & SchemeRecord => ({
  ...request,
  name,
  data: blocks.map((block) => ({
    id: block.id,
    schedule: isAnyOtherTime(block) ? null : block.schedule,
    items: block.items.map(({ properties }) => properties),
  })),
});

const isComplete = (item: IVRSchemeItem): boolean => {
  const attributes: IVRItemAttributes = item.attributes ?? {};
  if (isIVRItemActionMelody(item)) return Boolean(attributes.voice_id);
  if (isIVRItemActionEmail(item)) return Boolean(attributes.email);
  item satisfies { action: EIVRSchemeAction.dial };
  if (isIVRItemActionDialNumber(item)) return Boolean(attributes.fwd_number);
  return isIVRItemActionDialMember(item) && Boolean(attributes.fwd_target_id);
};

/**
 * The same blocks with a mark on every step that lacks something; the very same when none does. Those that the exchange
 * has `stored` so are left alone.
 */
export function markIncomplete(blocks: readonly SchemeBlock[], stored: readonly SchemeBlock[] = []) {
  const known = stored.flatMap(({ items }) => items.map(({ properties }) => properties));
  const isWrong = ({ properties }: DropItem) => !known.includes(properties) && !isComplete(properties);
  const first = blocks.flatMap(({ items }) => items).find(isWrong);
  if (!first) return blocks;
  return blocks.map((block) => ({
    ...block,
    items: block.items.map((item) =>
      isWrong(item) ? { ...item, isError: true, isFirstError: item === first } : item,
    ),
  }));
}

/**
 * Whether a block would never take a call with this timetable, and goes. The last one covers any other time again, and
 * so does the only one that does something: else every caller would be hung up on.
 */
export const isGoing = (blocks: readonly SchemeBlock[], id: string, edited: TimetableSchedule) =>
  hasNoTime(edited) &&
  blocks.at(-1)?.id !== id &&
  blocks.some((block) => block.id !== id && !isHidden(block) && block.items.length > 0);

/**
 * A block with another timetable. Behind a last one for certain times follows one for any other, with the same steps:
 * without any, the callers of that time would be hung up on from now on. Whoever keeps "any other time" keeps just that:
 * the exchange knows no hours, days or period beside it.
 */
export function addSchedule(blocks: readonly SchemeBlock[], id: string, edited: TimetableSchedule) {
  const others = blocks.filter((block) => block.id !== id);
  if (isGoing(blocks, id, edited)) return others;
  const isLast = blocks.at(-1)?.id === id;
  if (hasNoTime(edited) && !isLast) {
    // It takes the place of the last one, which does nothing.
    const only = blocks.filter((block) => block.id === id);
    return [...others.slice(0, -1), ...only.map((block) => ({ ...block, schedule: initialRules() }))];
  }
  const coversRest = hasNoTime(edited) || edited.rules.some(({ day }) => day === ETimetableDays.another);
  const schedule = coversRest ? initialRules() : edited;
  const changed = blocks.map((block) => (block.id === id ? { ...block, schedule } : block));
  if (!isLast || coversRest) return changed;
  const steps = blocks.at(-1)?.items.map(({ properties }) => properties) ?? [];
  return [...changed, makeBlock(initialRules(), steps)];
}

export const changeItems = (
  blocks: readonly SchemeBlock[],
  id: string,
  toItems: (items: readonly DropItem[]) => readonly DropItem[],
) => blocks.map((block) => (block.id === id ? { ...block, items: toItems(block.items) } : block));

/** Another choice takes the place of all that was chosen for the step before. */
export const setAttributes = (
  blocks: readonly SchemeBlock[],
  itemId: string,
  toAttributes: (attributes: IVRItemAttributes) => IVRItemAttributes,
) =>
  blocks.map((block) => ({
    ...block,
    items: block.items.map((item) =>
      item.id === itemId
        ? {
            id: item.id,
            properties: {
              ...item.properties,
              attributes: toAttributes(item.properties.attributes ?? {}),
            },
          }
        : item,
    ),
  }));
