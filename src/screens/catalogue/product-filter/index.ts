export { ProductFilterContainer as ProductFilterHomeScreen } from './ProductFilterContainer';
export { ProductFilterListController as ProductFilterListScreen } from './ProductFilterListController';
export { ProductFilterScreen } from './ProductFilterScreen';
