import type { Loader } from '@/server/loaders';
import {
  EIVRSchemeAction,
  EIVRSchemeTarget,
  EIVRSchemeType,
  type IVRItemAttributes,
  type IVRNode,
  type IVRSchemeItem,
  type IVRServerSchedule,
  isIVRItemActionDialMember,
  isIVRItemActionDialNumber,
  isIVRItemActionEmail,
  isIVRItemActionMelody,
  type TimetableRule,
  type TimetableSchedule,
  WHOLE_DAY,
  WORKING_HOURS,
} from '@/server/operations/models';
import type { IVRSchemeSubmitOptions } from '@/store/IVR/actions';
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
  /** Nobody has changed the timetable since it was loaded. */
  isTimetableLoaded?: boolean;
}

let lastId = 0;
const makeId = () => String(++lastId);

export const makeItem = (properties: IVRSchemeItem): DropItem => ({ id: makeId(), properties });

/** Covers the time that no other block does. */
export const initialRules = (): TimetableSchedule => ({
  rules: [{ day: ETimetableDays.another, ...WHOLE_DAY }],
});

const makeBlock = (schedule: TimetableSchedule, actions: readonly EIVRSchemeAction[] = []): SchemeBlock => ({
  id: makeId(),
  schedule,
  items: actions.map((action) => makeItem({ action })),
});

const { play, dial, voice_mail } = EIVRSchemeAction;

/** What a new scheme begins with: the working hours and the rest. */
export const makeNewBlocks = (): SchemeBlock[] => [
  makeBlock({ rules: [{ day: ETimetableDays.work, ...WORKING_HOURS }] }, [play, dial, voice_mail]),
  makeBlock(initialRules(), [play, voice_mail]),
];

export const isAnyOtherTime = ({ schedule }: Pick<SchemeBlock, 'schedule'>) =>
  schedule.rules[0]?.day === ETimetableDays.another;

const hasNoTime = ({ rules, from, to }: TimetableSchedule) => !rules.length && !from && !to;

/** The exchange keeps blocks that never take a call. They aren't shown, and go back as they came. */
export const isHidden = ({ schedule, isTimetableLoaded }: SchemeBlock) =>
  Boolean(isTimetableLoaded) && hasNoTime(schedule);

const toTimetable = (schedule?: IVRServerSchedule | null): TimetableSchedule => {
  if (!schedule || !(schedule.rules || schedule.from || schedule.to)) return initialRules();
  return { from: schedule.from, to: schedule.to, rules: (schedule.rules ?? []) as TimetableRule[] };
};

/** The blocks of a loaded scheme, with one for any other time at the end. */
export function toBlocks(scheme: ReadonlyMap<number, IVRNode>): SchemeBlock[] {
  const blocks = [...scheme.values()].map(
    ({ schedule, items }): SchemeBlock => ({
      id: makeId(),
      schedule: toTimetable(schedule),
      // Only known actions get this far, see below.
      items: (items ?? []).map((item) => makeItem({ ...item } as IVRSchemeItem)),
      isTimetableLoaded: true,
    }),
  );
  const [beforeLast, last] = blocks.slice(-2);
  const isCovered = last && isAnyOtherTime(beforeLast) && !last.items.length;
  return isCovered ? blocks.slice(0, -1) : blocks;
}

/** Whether the server keeps something there: empty texts, switches that are off and records of these don't count. */
const isSet = (value: unknown): boolean =>
  value && typeof value === 'object' ? Object.values(value).some(isSet) : Boolean(value);

const isOneOf = (known: Record<string, string>, value: unknown) =>
  Object.values(known).some((name) => name === value);

/** What only the web cabinet sets, and a save from here would lose. */
const foreignAttributes = ['disable', 'pass_disable', 'passwords', 'text', 'path'] as const;

const isItemEditable = ({ type, action, attributes, condition, schedule, items }: IVRNode) =>
  type === EIVRSchemeType.ACTION &&
  isOneOf(EIVRSchemeAction, action) &&
  !(action === dial && attributes?.target && !isOneOf(EIVRSchemeTarget, attributes.target)) &&
  !items?.length &&
  !isSet(condition) &&
  !isSet(schedule) &&
  !foreignAttributes.some((name) => isSet(attributes?.[name]));

/** A scheme made in the web cabinet may hold what this editor can neither show nor send back. */
export const isSchemeUnavailableToShow = (blocks: readonly IVRNode[]): boolean =>
  blocks.some(
    ({ type, condition, items }) =>
      type !== EIVRSchemeType.PROCEDURE ||
      isSet(condition) ||
      (items ?? []).some((item) => !isItemEditable(item)),
  );

/** The record that saves a scheme. Two that print the same text are the same scheme. */
export const buildActionOptions = (
  name: string,
  blocks: readonly SchemeBlock[],
  request: { loader: Loader; productId: string; schemeId?: string },
): IVRSchemeSubmitOptions => ({
  ...request,
  name,
  data: blocks.map((block) => ({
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

export const hasTimetable = ({ schedule, isTimetableLoaded }: SchemeBlock) =>
  Boolean(isTimetableLoaded) || schedule.rules.length > 0;

/** The same blocks with a mark on every step that lacks something; the very same when none does. */
export function markIncomplete(blocks: readonly SchemeBlock[]): readonly SchemeBlock[] {
  const isWrong = (block: SchemeBlock, { properties }: DropItem) =>
    !isHidden(block) && !isComplete(properties);
  const first = blocks.flatMap((block) => block.items.filter((item) => isWrong(block, item)))[0];
  if (!first) return blocks;
  return blocks.map((block) => ({
    ...block,
    items: block.items.map((item) =>
      isWrong(block, item) ? { ...item, isError: true, isFirstError: item === first } : item,
    ),
  }));
}

/**
 * A block with another timetable. Behind a last one for certain times follows one for any other. Whoever keeps
 * "any other time" keeps just that: the exchange knows no hours, days or period beside it.
 */
export function addSchedule(blocks: readonly SchemeBlock[], id: string, edited: TimetableSchedule) {
  const coversRest = edited.rules.some(({ day }) => day === ETimetableDays.another);
  const schedule = coversRest ? initialRules() : edited;
  const changed = blocks.map((block) =>
    block.id === id ? { ...block, schedule, isTimetableLoaded: false } : block,
  );
  const isLast = blocks.at(-1)?.id === id;
  return isLast && !coversRest ? [...changed, makeBlock(initialRules())] : changed;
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
