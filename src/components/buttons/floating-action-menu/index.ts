export {
  type FloatingAction,
  FloatingActionMenuController as default,
  type FloatingActionMenuProps,
} from './FloatingActionMenuController';
