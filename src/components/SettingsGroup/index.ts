export { CardLink, type CardLinkProps } from './CardLink';
export { MenuGroup, type MenuGroupProps, type MenuRow } from './MenuGroup';
export { SettingsGroup } from './SettingsGroup';
