export { useChange } from './useChange';
export { useHandler } from './useHandler';
export { usePrevValue } from './usePrevValue';
export { useTabBarRoom } from './useTabBarRoom';
