export type { NavBarItem } from './NavBarItem';
export { navBar } from './navBar';
