/*
 * Converts call directions between the server's three flags and the list that the screens edit,
 * and gives the text for a list. A full list is replaced by the shared `everyDirection`, whatever
 * order it was chosen in.
 */
import type { CallDirections } from '@/server/operations/models';
import texts from '@/texts/catalogue';

export type Direction = keyof CallDirections;

const { callDirectionsTypes } = texts.dashboard.settings.callRecordSettings;

export const everyDirection: readonly Direction[] = ['incoming', 'outgoing', 'internal'];

/**
 * Compares lengths only, so a list must hold no direction twice.
 */
export const isEveryDirection = (chosen: readonly Direction[]) => chosen.length === everyDirection.length;

/** What is chosen after a tap on one direction, or on "all" of them. */
export function toggleDirection(chosen: readonly Direction[], tapped: Direction | 'all') {
  if (tapped === 'all') return isEveryDirection(chosen) ? [] : everyDirection;
  if (chosen.includes(tapped)) return chosen.filter((direction) => direction !== tapped);
  // Appended in the order of taps: 'incoming' after 'internal' gives ['internal', 'incoming'].
  const next = [...chosen, tapped];
  return isEveryDirection(next) ? everyDirection : next;
}

export const getRecordDirectionsValue = (chosen: readonly Direction[]) =>
  isEveryDirection(chosen)
    ? callDirectionsTypes.all
    : chosen.map((direction) => callDirectionsTypes[direction]).join(', ');

/**
 * The order in which a partial choice read from flags is shown; it differs from `everyDirection`.
 */
const inOrder: readonly Direction[] = ['incoming', 'internal', 'outgoing'];

export const fromFlags = (flags: CallDirections): readonly Direction[] => {
  const chosen = inOrder.filter((direction) => flags[direction]);
  return isEveryDirection(chosen) ? everyDirection : chosen;
};

export const toFlags = (chosen: readonly Direction[]): CallDirections => ({
  incoming: chosen.includes('incoming'),
  outgoing: chosen.includes('outgoing'),
  internal: chosen.includes('internal'),
});
