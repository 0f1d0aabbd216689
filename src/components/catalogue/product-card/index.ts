export { ProductCard } from './ProductCard';
export { ProductCardImageView, type ProductCardImageViewProps } from './ProductCardImageView';
export type { CardOptions, ContentPart, ProductCardProps } from './types';
