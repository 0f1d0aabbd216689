export {
  DraggableBottomSheet,
  type DraggableBottomSheetHandle,
  type DraggableBottomSheetProps,
} from './DraggableBottomSheet';
export { Overlay } from './Overlay';
