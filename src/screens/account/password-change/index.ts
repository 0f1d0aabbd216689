export { PasswordChangeContainer as PasswordChangeScreen } from './PasswordChangeContainer';
