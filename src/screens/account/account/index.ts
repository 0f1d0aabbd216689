export { AccountContainer as AccountScreen } from './AccountContainer';
