export { DialogCard, type DialogCardProps } from './DialogCard';
export { modalDialogStyles } from './styles';
