export { NeededFirst } from './NeededFirst';
