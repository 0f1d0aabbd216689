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

interface Choice {
  order: Order;
  paymentProvider: PaymentMethodRow;
  /** "membership" for a membership purchase. */
  type?: string | null;
}

/**
 * Starts a payment on the server; the result says whether it continues on the device (`useSdk`) or on a web
 * page.
 */
async function generateRequest({ order, paymentProvider, type }: Choice, scope?: RequestScope) {
  const amount = String(getPaymentAmount(order));
  const module = getPaymentModule(paymentProvider);
  const extra = module ? await module.getExtraPaymentRequestOptions({ order }) : { mode: 'SA' };
  const options = { paymentProviderId: paymentProvider.id, ...extra, ...paymentProvider.extraParams };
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
        logger.warn('A payment cannot be aborted', error);
      }
    },
    paymentUrl,
    paymentParams:
      [data.newebpayParams, data.pay2GoParams, data.payParams].find((one) => !isEmpty(one)) ?? {},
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

/** Takes an order from the choice of a method to the outcome of its payment. */
export const PaymentService = {
  /** To be awaited before `getAvailablePaymentMethods`. */
  walletsReady,
  getAvailablePaymentMethods,
  generateRequest,
  checkOrderStatus,
  declineOrder,
  getPaymentModule,
  hasSdk: (provider: PaymentProvider) => getPaymentModule(provider) !== undefined,
  /** Cancels the requests that were sent without a scope; a screen's own end with the screen. */
  cleanup: () => cancelRequest.cancel(['createPaymentRequest', 'fetchOrderStatus']),
};
