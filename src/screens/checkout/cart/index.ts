export { CartContainer as CartScreen } from './CartContainer';
