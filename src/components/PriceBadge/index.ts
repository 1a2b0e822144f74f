export { PriceBadge } from './PriceBadge';
