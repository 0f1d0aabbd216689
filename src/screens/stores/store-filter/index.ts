export { StoreFilterContainer as StoreFilterHomeScreen } from './StoreFilterContainer';
export { StoreFilterListController as StoreFilterListScreen } from './StoreFilterController';
export { StoreFilterScreen } from './StoreFilterScreen';
