export { SmsAuthenticationContainer as SmsAuthenticationScreen } from './SmsAuthenticationContainer';
