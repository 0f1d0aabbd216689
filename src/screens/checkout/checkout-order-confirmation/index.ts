export { CheckoutOrderConfirmationContainer as CheckoutOrderConfirmationScreen } from './CheckoutOrderConfirmationContainer';
