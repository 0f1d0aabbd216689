import { cancelRequest } from '@/api/cancel-request';
import { createPaymentRequest, getPaymentAmount } from '@/api/endpoints/payments';
import type { RequestScope } from '@/api/scope';
import { isEmpty } from '@/core/json';
import { convertKeysToSnakeCase } from '@/core/key-case';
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
  /** Set this to "membership" for a membership purchase. */
  type?: string | null;
}

/**
 * Creates a payment request on the server. In the result, `useSdk` is true if the payment continues on the
 * device instead of on a web page.
 */
async function generateRequest({ order, paymentProvider, type }: PaymentOptions, scope?: RequestScope) {
  const amount = String(getPaymentAmount(order));
  const module = getPaymentModule(paymentProvider);
  const extraOptions = module ? await module.getExtraPaymentRequestOptions({ order }) : { mode: 'SA' };
  const options = { paymentProviderId: paymentProvider.id, ...extraOptions, ...paymentProvider.extraParams };
  const { paymentRequest } = await createPaymentRequest({ order, type, options }, scope);

  const paymentData = paymentRequest.paymentData ?? {};
  const paymentUrl =
    paymentData.newebpayUrl || paymentData.pay2GoUrl || paymentData.payWebLink || paymentData.payUrl || '';
  return {
    async onCreatePayment() {
      // Apple Pay needs the order's currency, but many servers omit the order from the response.
      const currencyCode = order.currencyCode ?? paymentRequest.order?.currencyCode;
      const request = convertKeysToSnakeCase({ ...paymentRequest, order: { currencyCode } });
      await module?.handlePaymentRequestCreated?.(amount, request);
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
      [paymentData.newebpayParams, paymentData.pay2GoParams, paymentData.payParams].find(
        (params) => !isEmpty(params),
      ) ?? {},
    paymentUrlMethod: paymentData.payUrlMethod?.toLowerCase() ?? '',
    useSdk: (module !== undefined && !module.useHtml) || !paymentUrl,
    htmlHeaders: module?.getHtmlHeaders?.() ?? null,
    shouldShowWebviewError: module?.shouldShowWebviewError,
    shouldStartLoadWithRequest: module?.shouldStartLoadWithRequest,
    paymentRequest,
    paymentProvider,
  };
}

export type PreparedPayment = Awaited<ReturnType<typeof generateRequest>>;

/** Handles order payments, from listing the payment methods to polling for the outcome. */
export const PaymentService = {
  /** Await this promise before calling `getAvailablePaymentMethods`. */
  walletsReady,
  getAvailablePaymentMethods,
  generateRequest,
  checkOrderStatus,
  declineOrder,
  getPaymentModule,
  hasSdk: (provider: PaymentProvider) => getPaymentModule(provider) !== undefined,
  /**
   * Cancels pending requests that were sent without a request scope. Other requests are cancelled when their
   * scope closes.
   */
  cleanup: () => cancelRequest.cancel(['createPaymentRequest', 'fetchOrderStatus']),
};
