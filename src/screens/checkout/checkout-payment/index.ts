export { CheckoutPaymentContainer as CheckoutPaymentScreen } from './CheckoutPaymentContainer';
