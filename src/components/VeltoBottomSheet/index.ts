export { androidButtons, androidHeader } from './androidParts';
export { closeButton } from './closeButton';
export type { VeltoBottomSheetHandle, VeltoBottomSheetProps } from './types';
export { VeltoBottomSheet } from './VeltoBottomSheet';
