export { ModalDialogScreen } from './ModalDialogScreen';
