export { BrandsContainer as BrandsScreen } from './BrandsContainer';
