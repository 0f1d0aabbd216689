export {
  ModalDropdownPickerController as ModalDropdownPicker,
  type ModalDropdownPickerProps,
} from './ModalDropdownPickerController';
export type { DropdownHandle } from './ModalDropdownPickerView';
