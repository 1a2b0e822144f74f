export { useSetStatusBar } from './useSetStatusBar';
