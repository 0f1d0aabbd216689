export { CheckoutContainer as CheckoutScreen } from './CheckoutContainer';
