export { EmailTokenAuthenticationContainer as EmailTokenAuthenticationScreen } from './EmailTokenAuthenticationContainer';
