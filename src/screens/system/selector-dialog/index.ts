export { SelectorDialogController as SelectorDialogScreen } from './SelectorDialogController';
