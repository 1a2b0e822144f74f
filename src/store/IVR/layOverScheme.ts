import { RECORD_GONE } from '@/server/loaders';
import type { IVRNode } from '@/server/operations/models';
import { printIVRBlock } from '@/server/operations/queryBuilderIndex';
import { entries, isChangeGone, isSame, type Part, whole } from '../requests/layOver';
import { completeScheme, type NamedBlock, type SchemeRecord, toSchemeBlocks } from './schemeBlocks';

/** A scheme as the server has it. */
export interface StoredScheme {
  name: string;
  nodes: readonly IVRNode[];
}

type Likeness = (one: NamedBlock, other: NamedBlock) => boolean;
type Names = ReadonlyMap<NamedBlock, string>;

const isAlike: Likeness = (one, other) => printIVRBlock(one) === printIVRBlock(other);

/** A block that somebody has changed is still recognised by its times or by its steps. */
const likenesses: readonly Likeness[] = [
  isAlike,
  (one, other) => isSame(one.schedule, other.schedule),
  (one, other) => isSame(one.items, other.items),
  () => true,
];

/** Gives the stored blocks that have no name yet those of the known blocks that they are like. */
function nameAlike(
  names: Names,
  stored: readonly NamedBlock[],
  known: readonly NamedBlock[],
  isLike: Likeness,
): Names {
  const named = new Map(names);
  for (const block of stored) {
    const isFree = ({ id }: NamedBlock) => ![...named.values()].includes(id);
    const twin = named.has(block) ? undefined : known.find((one) => isFree(one) && isLike(one, block));
    if (twin) named.set(block, twin.id);
  }
  return named;
}

/** What an earlier try, whose answer was lost, has saved already. */
function nameSaved(stored: readonly NamedBlock[], opened: SchemeRecord, edited: SchemeRecord): Names {
  const isUntouched = (block: NamedBlock) => opened.data.some((one) => isSame(one, block));
  const untouched = nameAlike(new Map(), stored, edited.data.filter(isUntouched), isAlike);
  const names = nameAlike(untouched, stored, edited.data, isAlike);
  const isSaved = edited.data.every((block) => isUntouched(block) || [...names.values()].includes(block.id));
  return isSaved ? names : new Map();
}

/** The server knows blocks by their place alone, and some may have been added or removed meanwhile. */
function nameBlocks({ nodes }: StoredScheme, opened: SchemeRecord, edited: SchemeRecord): NamedBlock[] {
  const stored = toSchemeBlocks(completeScheme(nodes));
  const names = likenesses.reduce(
    (known, isLike) => nameAlike(known, stored, opened.data, isLike),
    nameSaved(stored.slice(0, nodes.length), opened, edited),
  );
  return stored.map((block, index) => ({ ...block, id: names.get(block) ?? `new ${index}` }));
}

const keyOf = ({ id }: NamedBlock) => id;
const layOverBlocks: Part<readonly NamedBlock[]> = entries({ keyOf, part: whole });

/** The parts of a scheme are its name and each block. */
export function layOverScheme(
  opened: SchemeRecord,
  edited: SchemeRecord,
  stored: StoredScheme,
): SchemeRecord {
  const blocks = nameBlocks(stored, opened, edited);
  if (isChangeGone(keyOf, opened.data, edited.data, blocks)) throw RECORD_GONE;
  const laid = layOverBlocks(opened.data, edited.data, blocks);
  return {
    name: whole(opened.name, edited.name, stored.name),
    // Nobody has filled in the block that only the editor has put behind the others.
    data: laid.filter((block) => blocks.indexOf(block) < stored.nodes.length),
  };
}
