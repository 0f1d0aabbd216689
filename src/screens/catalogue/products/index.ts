export { ProductsContainer as ProductsScreen } from './ProductsContainer';
