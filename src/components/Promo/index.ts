export { Promo } from './Promo';
