export { CardSlice } from './CardSlice';
