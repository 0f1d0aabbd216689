import { cancelRequest } from '@/api/cancel-request';
import { createPaymentRequest, getPaymentAmount } from '@/api/endpoints/payments';
import type { RequestScope } from '@/api/scope';
import { isEmpty } from '@/core/json';
import { toSnakeCase } from '@/core/key-case';
import { logger } from '@/core/logger';
import type { Order, PaymentProvider } from '@/core/records';
import { declineOrder } from '../cart/decline-order';
import { walletsReady } from './modules/web-wallets';
import { checkOrderStatus } from './order-status';
import { getAvailablePaymentMethods, getPaymentModule } from './payment-methods';
import type { PaymentMethodRow } from './provider-module';

interface PaymentOptions {
  order: Order;
  paymentProvider: PaymentMethodRow;
  /** "membership" for a membership purchase. */
  type?: string | null;
}

/**
 * Creates a payment request on the server. The result tells whether the payment continues on the device
 * (`useSdk`) or on a web page.
 */
async function generateRequest({ order, paymentProvider, type }: PaymentOptions, scope?: RequestScope) {
  const amount = String(getPaymentAmount(order));
  const module = getPaymentModule(paymentProvider);
  const extraOptions = module ? await module.getExtraPaymentRequestOptions({ order }) : { mode: 'SA' };
  const options = { paymentProviderId: paymentProvider.id, ...extraOptions, ...paymentProvider.extraParams };
  const { paymentRequest } = await createPaymentRequest({ order, type, options }, scope);

  const data = paymentRequest.paymentData ?? {};
  const paymentUrl = data.newebpayUrl || data.pay2GoUrl || data.payWebLink || data.payUrl || '';
  return {
    async onCreatePayment() {
      await module?.handlePaymentRequestCreated?.(amount, toSnakeCase(paymentRequest));
    },
    async onAbortPayment() {
      try {
        module?.handlePaymentRequestAborted?.();
      } catch (error) {
        logger.warn('Failed to abort a payment', error);
      }
    },
    paymentUrl,
    paymentParams:
      [data.newebpayParams, data.pay2GoParams, data.payParams].find((params) => !isEmpty(params)) ?? {},
    paymentUrlMethod: data.payUrlMethod?.toLowerCase() ?? '',
    useSdk: (module !== undefined && !module.useHtml) || !paymentUrl,
    htmlHeaders: module?.getHtmlHeaders?.() ?? null,
    shouldShowWebviewError: module?.shouldShowWebviewError,
    shouldStartLoadWithRequest: module?.shouldStartLoadWithRequest,
    paymentRequest,
    paymentProvider,
  };
}

export type PreparedPayment = Awaited<ReturnType<typeof generateRequest>>;

/** Handles the payment of an order, from the available payment methods to the outcome. */
export const PaymentService = {
  /** Wait for this before calling `getAvailablePaymentMethods`. */
  walletsReady,
  getAvailablePaymentMethods,
  generateRequest,
  checkOrderStatus,
  declineOrder,
  getPaymentModule,
  hasSdk: (provider: PaymentProvider) => getPaymentModule(provider) !== undefined,
  /**
   * Cancels the requests that were sent without a request scope. Other requests are cancelled when their
   * scope closes.
   */
  cleanup: () => cancelRequest.cancel(['createPaymentRequest', 'fetchOrderStatus']),
};
