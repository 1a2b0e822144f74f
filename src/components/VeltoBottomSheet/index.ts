export { androidButtons, androidHeader } from './androidParts';
export { closeButton } from './closeButton';
export type { VeltoBottomSheetHandle, VeltoBottomSheetProps } from './types';
export { useSheetId } from './useSheetId';
export { VeltoBottomSheet } from './VeltoBottomSheet';
