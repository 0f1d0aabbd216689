export { SendSmsButton, type SendSmsButtonProps } from './SendSmsButton';
