export { PasswordForgotController as PasswordForgotScreen } from './PasswordForgotController';
