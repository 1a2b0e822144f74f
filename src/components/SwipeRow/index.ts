export { SwipeRow } from './SwipeRow';
