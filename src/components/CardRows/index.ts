export { CardField } from './CardField';
export { CardLink, type CardLinkProps } from './CardLink';
