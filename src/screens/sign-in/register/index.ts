export { RegisterContainer as RegisterScreen } from './RegisterContainer';
