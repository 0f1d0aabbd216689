export { OriginalPrice, PriceTag, type PriceTagProps } from './PriceTag';
export { PriceTagList, type PriceTagListProps } from './PriceTagList';
