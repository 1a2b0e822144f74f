export { CloseButton } from './CloseButton';
export type { VeltoBottomSheetHandle, VeltoBottomSheetProps } from './types';
export { VeltoBottomSheet } from './VeltoBottomSheet';
