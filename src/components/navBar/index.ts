export type { NavBarItem } from './NavBarItem';
export { type NavBarProps, navBar } from './navBar';
