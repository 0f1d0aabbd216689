export { PaymentProviderTokensController as PaymentProviderTokensScreen } from './PaymentProviderTokensController';
