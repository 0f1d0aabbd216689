export { DevelopmentScreen } from './DevelopmentScreen';
