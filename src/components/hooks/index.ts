export { useAndroidBackButton } from './useAndroidBackButton';
export { useChange } from './useChange';
export { useHandler } from './useHandler';
export { useIsEnlarged } from './useIsEnlarged';
export { useIsInFront } from './useIsInFront';
export { useKeyboard } from './useKeyboard';
export { usePrevValue } from './usePrevValue';
export { useTabBarRoom } from './useTabBarRoom';
