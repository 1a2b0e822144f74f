export type { ListSection } from './entries';
export { LongList, type LongListProps } from './LongList';
