export { NotificationsContainer as NotificationsScreen } from './NotificationsContainer';
