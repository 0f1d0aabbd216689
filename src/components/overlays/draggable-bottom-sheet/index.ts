export { DraggableBottomSheet } from './DraggableBottomSheet';
export { Overlay } from './Overlay';
export type { DraggableBottomSheetHandle, DraggableBottomSheetProps } from './types';
