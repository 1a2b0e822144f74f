export { SearchInput } from './SearchInput';
export { findInList, VeltoSearch, type VeltoSearchProps } from './VeltoSearch';
export { VeltoSearchPanel, type VeltoSearchPanelProps } from './VeltoSearchPanel';
