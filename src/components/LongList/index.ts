export type { ListSection } from './entries';
export { ListSkeleton } from './ListSkeleton';
export { type AnyRow, LongList, type LongListProps, type RowProps } from './LongList';
export { useNextPage } from './useNextPage';
export { useStableProps } from './useStableProps';
