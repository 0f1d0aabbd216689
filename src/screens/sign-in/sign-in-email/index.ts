export { SignInEmailContainer as SignInEmailScreen } from './SignInEmailContainer';
