export type { NavBarItem } from './NavBarItem';
export { NavBar, type NavBarProps, navBar } from './navBar';
