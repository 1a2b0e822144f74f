export type { ListSection } from './entries';
export { ListSkeleton } from './ListSkeleton';
export { type AnyRow, LongList, type LongListProps, type RowProps, StillList } from './LongList';
export { type Selection, useIsSelected, useSelection } from './selection';
export { useNextPage } from './useNextPage';
export { useStableProps } from './useStableProps';
