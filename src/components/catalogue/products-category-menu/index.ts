export type { CategoryTab } from './ProductsCategoryMenu';
export {
  ProductsCategoryMenuController as ProductsCategoryMenu,
  type ProductsCategoryMenuControllerProps as ProductsCategoryMenuProps,
} from './ProductsCategoryMenuController';
