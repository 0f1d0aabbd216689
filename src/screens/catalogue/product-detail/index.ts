export { ProductDetailContainer as ProductDetailScreen } from './ProductDetailContainer';
