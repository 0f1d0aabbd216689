export {
  SelectorDialogPickerController as SelectorDialogPicker,
  type SelectorDialogPickerProps,
} from './SelectorDialogPickerController';
export type { SelectorOption } from './SelectorDialogPickerView';
