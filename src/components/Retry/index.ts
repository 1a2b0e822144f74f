export { Retry } from './Retry';
