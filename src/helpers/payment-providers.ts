import type { PaymentProvider } from '@/core/records';

type Codes = Pick<PaymentProvider, 'paymentGatewayServiceCode' | 'paymentProviderInternalCode'>;

/** The code that tells providers apart, such as "cybersource___cybs_vm". */
export const getPaymentProviderType = (provider: Codes) =>
  `${provider.paymentGatewayServiceCode}___${provider.paymentProviderInternalCode}`.toLowerCase();

export const findPaymentProviderByType = <Provider extends Codes>(
  providers: readonly Provider[],
  type?: string,
) => providers.find((provider) => getPaymentProviderType(provider) === type);

/** A manual method, such as a bank transfer, is paid outside the application. */
export const isManualPayment = (provider: Codes) =>
  provider.paymentGatewayServiceCode?.toLowerCase() === 'customer_manual';
