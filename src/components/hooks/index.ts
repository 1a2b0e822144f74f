export { useChange } from './useChange';
export { useHandler } from './useHandler';
