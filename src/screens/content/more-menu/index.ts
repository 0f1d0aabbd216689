export { MoreMenuController as MoreMenuScreen } from './MoreMenuController';
