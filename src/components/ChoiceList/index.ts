export { ChoiceList, type ChoiceListProps } from './ChoiceList';
export { ChoicePage, type ChoicePageProps } from './ChoicePage';
export type { Choice, ChoiceId } from './ChoiceRow';
