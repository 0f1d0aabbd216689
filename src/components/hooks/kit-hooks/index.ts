export { useProductSearch } from '@/components/catalogue/product-search';
export { usePrevious } from './use-previous';
