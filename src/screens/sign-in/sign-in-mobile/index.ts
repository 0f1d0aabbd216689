export { SignInMobileContainer as SignInMobileScreen } from './SignInMobileContainer';
