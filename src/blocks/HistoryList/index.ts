export { HistoryItem, type HistoryItemProps } from './HistoryItem';
export { HistorySectionList } from './HistorySectionList';
