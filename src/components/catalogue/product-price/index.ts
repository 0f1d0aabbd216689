export { getLowestPrices, type LowestPrices, type Prices } from './lowest-prices';
export { PriceLoader } from './PriceLoader';
export { ProductPrice, type ProductPriceProps } from './ProductPrice';
export { ProductPriceView, type ProductPriceViewProps } from './ProductPriceView';
