export { NetworkConnectionContainer as NetworkConnectionScreen } from './NetworkConnectionContainer';
