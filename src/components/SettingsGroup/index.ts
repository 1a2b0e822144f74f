export { CardLink, type CardLinkProps } from './CardLink';
export { CardNote } from './CardNote';
export { GroupTitle } from './GroupTitle';
export { MenuGroup, type MenuGroupProps, type MenuRow } from './MenuGroup';
export { RowCorners, SettingsGroup } from './SettingsGroup';
