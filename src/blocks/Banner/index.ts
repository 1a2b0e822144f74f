export { Banner, renderBanner } from './renderBanner';
