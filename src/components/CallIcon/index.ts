export { CallIcon } from './CallIcon';
