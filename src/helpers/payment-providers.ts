import type { PaymentProvider } from '@/core/records';

type ProviderCodes = Pick<PaymentProvider, 'paymentGatewayServiceCode' | 'paymentProviderInternalCode'>;

/** Returns the type that identifies a payment provider, such as "cybersource___cybs_vm". */
export const getPaymentProviderType = (provider: ProviderCodes) =>
  `${provider.paymentGatewayServiceCode}___${provider.paymentProviderInternalCode}`.toLowerCase();

export const findPaymentProviderByType = <Provider extends ProviderCodes>(
  providers: readonly Provider[],
  type?: string,
) => providers.find((provider) => getPaymentProviderType(provider) === type);

/** Returns whether the customer pays outside the app, for example by bank transfer. */
export const isManualPayment = (provider: ProviderCodes) =>
  provider.paymentGatewayServiceCode?.toLowerCase() === 'customer_manual';
