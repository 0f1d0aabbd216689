export { type ProductSearch, type ProductSearchOptions, useProductSearch } from './use-product-search';
