export { ProductCard } from './ProductCard';
export { ProductCardImageView, type ProductCardImageViewProps } from './ProductCardImageView';
export type { CardLook, ContentPart, ProductCardProps } from './types';
