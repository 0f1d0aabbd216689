export { ProductsLoadingView, type ProductsLoadingViewProps } from './ProductsLoadingView';
export { productGridStyles } from './styles';
