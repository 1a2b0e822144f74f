export { LongCards, type LongCardsHandle, type LongCardsProps } from './LongCards';
