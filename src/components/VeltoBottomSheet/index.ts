export { AndroidButtons, AndroidHeader, androidButtons, androidHeader } from './androidParts';
export { CloseButton, closeButton } from './closeButton';
export type { VeltoBottomSheetHandle, VeltoBottomSheetProps } from './types';
export { useSheetId } from './useSheetId';
export { VeltoBottomSheet } from './VeltoBottomSheet';
