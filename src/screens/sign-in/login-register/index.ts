export { LoginRegisterContainer as LoginRegisterScreen } from './LoginRegisterContainer';
