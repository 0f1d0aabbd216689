export { FilterOptionsController as ProductFilterListScreen } from '@/components/lists/filter-list';
export { ProductFilterContainer as ProductFilterHomeScreen } from './ProductFilterContainer';
export { ProductFilterScreen } from './ProductFilterScreen';
