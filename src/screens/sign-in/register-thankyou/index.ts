export { RegisterThankyouContainer as RegisterThankyouScreen } from './RegisterThankyouContainer';
