export { useNewGroup } from './useNewGroup';
