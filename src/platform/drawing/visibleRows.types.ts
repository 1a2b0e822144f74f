import type { RefObject } from 'react';
import type { View } from 'react-native';

/** The rows from `first` up to, but without, `end`. */
export interface RowRange {
  first: number;
  end: number;
}

/**
 * Which rows of a long list are worth drawing, wherever the list stands and whoever scrolls it. The rows lie
 * in `rows`, all of one height, between two views that keep the room of those not drawn.
 */
export type UseVisibleRows = (rows: RefObject<View | null>, count: number, rowHeight: number) => RowRange;
