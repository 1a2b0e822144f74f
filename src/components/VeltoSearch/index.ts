export { SearchInput } from './SearchInput';
export { VeltoSearch, type VeltoSearchProps } from './VeltoSearch';
export { VeltoSearchPanel, type VeltoSearchPanelProps } from './VeltoSearchPanel';
