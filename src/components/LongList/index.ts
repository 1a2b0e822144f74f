export type { ListSection } from './entries';
export { ListSkeleton } from './ListSkeleton';
export { LongList, type LongListProps } from './LongList';
