export type { ActionSheetButton } from './ActionRow';
export { VeltoActionSheet, type VeltoActionSheetProps } from './VeltoActionSheet';
