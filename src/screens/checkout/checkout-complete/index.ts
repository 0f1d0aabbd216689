export { CheckoutCompleteContainer as CheckoutCompleteScreen } from './CheckoutCompleteContainer';
