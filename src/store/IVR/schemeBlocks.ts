import {
  EIVRSchemeAction,
  EIVRSchemeTarget,
  EIVRSchemeType,
  type IVRNode,
  type IVRSchemeBlock,
  type IVRSchemeItem,
  type IVRServerSchedule,
  type TimetableRule,
} from '@/server/operations/models';

/** A block while it is edited. */
export interface NamedBlock extends IVRSchemeBlock {
  /** The editor's own name of it: the server knows blocks by their place alone. */
  id: string;
}

/** What an editor holds of a scheme. */
export interface SchemeRecord {
  name: string;
  data: readonly NamedBlock[];
}

/** What a save ends with when somebody has made more of the scheme than can be sent back from here. */
export const SCHEME_TOO_COMPLEX = 'schemeTooComplex';

const emptyBlock: IVRNode = { type: EIVRSchemeType.PROCEDURE, items: null, schedule: null };

/** A block without one covers the time that no other does. */
const hasSchedule = (schedule?: IVRServerSchedule | null): schedule is IVRServerSchedule =>
  Boolean(schedule?.rules || schedule?.from || schedule?.to);

/** The blocks of a scheme. Behind a last one for certain times stands an empty one for any other, to be filled in. */
export const completeScheme = (nodes: readonly IVRNode[]): readonly IVRNode[] => {
  const last = nodes.at(-1);
  return last && !hasSchedule(last.schedule) ? nodes : [...nodes, emptyBlock];
};

export const toSchemeBlocks = (nodes: readonly IVRNode[]): NamedBlock[] =>
  nodes.map(({ schedule, items }, index) => ({
    id: `stored ${index}`,
    schedule: hasSchedule(schedule)
      ? { from: schedule.from, to: schedule.to, rules: (schedule.rules ?? []) as TimetableRule[] }
      : null,
    // Only known actions get this far, see below.
    items: (items ?? []) as IVRSchemeItem[],
  }));

/** Whether the server keeps something there: empty texts, switches that are off and records of these don't count. */
const isSet = (value: unknown): boolean =>
  value && typeof value === 'object' ? Object.values(value).some(isSet) : Boolean(value);

const isOneOf = (known: Record<string, string>, value: unknown) =>
  Object.values(known).some((name) => name === value);

/** What only the web cabinet sets, and a save from here would lose. */
const foreignAttributes = ['disable', 'pass_disable', 'passwords', 'text', 'path'] as const;

const isForeign = ({ condition, attributes }: IVRNode) =>
  isSet(condition) || foreignAttributes.some((name) => isSet(attributes?.[name]));

const isItemEditable = (item: IVRNode) => {
  const { type, action, attributes, schedule, items } = item;
  const hasKnownTarget = !attributes?.target || isOneOf(EIVRSchemeTarget, attributes.target);
  return (
    type === EIVRSchemeType.ACTION &&
    isOneOf(EIVRSchemeAction, action) &&
    (action !== EIVRSchemeAction.dial || hasKnownTarget) &&
    !items?.length &&
    !isSet(schedule) &&
    !isForeign(item)
  );
};

/** A scheme made in the web cabinet may hold what this editor can neither show nor send back. */
export const isSchemeUnavailableToShow = (blocks: readonly IVRNode[]): boolean =>
  blocks.some(
    (block) =>
      block.type !== EIVRSchemeType.PROCEDURE ||
      isForeign(block) ||
      (block.items ?? []).some((item) => !isItemEditable(item)),
  );
