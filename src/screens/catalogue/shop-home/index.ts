export { ShopHomeContainer as SearchScreen } from './ShopHomeContainer';
