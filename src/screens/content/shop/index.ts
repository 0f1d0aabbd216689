export { ShopContainer as ShopScreen } from './ShopContainer';
