export { useProductSearch } from '@/components/product-search';
export { usePrevious } from './use-previous';
