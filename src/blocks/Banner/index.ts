export { renderBanner } from './renderBanner';
