export { CountDownButton, type CountDownButtonProps } from './CountDownButton';
