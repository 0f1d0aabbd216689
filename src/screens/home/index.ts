export { HomeController as HomeScreen } from './HomeController';
