export { ProductsLoadingView, type ProductsLoadingViewProps } from './ProductsLoadingView';
export { productGrid } from './styles';
