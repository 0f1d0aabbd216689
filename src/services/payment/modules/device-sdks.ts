/*
 * Connects payments that run in a native sheet or wallet app to the common module interface. Each
 * module receives the created payment request, passes its parameters to the SDK and resolves if
 * the payment went through. Cancellations and failures become rejections with a reason. Apple Pay
 * takes one step more than the others: its token goes to the server, and the sheet then has to be
 * told the result.
 */
import { cancelRequest } from '@/api/cancel-request';
import { createPaymentResponse } from '@/api/endpoints/payments';
import { __CONF__ } from '@/core/config';
import { t } from '@/core/locale';
import type { Json } from '@/core/records';
import { handleErrorMsg } from '@/helpers/errors';
import { device } from '@/platform/device';
import { applePay, payments } from '@/platform/payments';
import type { Outcome } from '@/platform/payments/types';
import type { PaymentProviderModule, PaymentRejection } from '../provider-module';

const ALIPAY_CANCELLED_STATUS = 6001;

/**
 * A failure without a usable `message`, such as a plain string, goes to the general error helper
 * as a whole.
 */
const createRejection = (failure: Json): PaymentRejection => ({
  reason: 'FAIL',
  message: (typeof failure?.message === 'string' && failure.message) || handleErrorMsg(failure),
});

function throwUnlessPaid(outcome: Outcome) {
  if (outcome.result === 'failed') throw createRejection(outcome);
  if (outcome.result === 'cancelled') throw { reason: 'CANCELLED', message: '' } satisfies PaymentRejection;
}

export const StripePaymentModule: PaymentProviderModule = {
  canMakePayment: () => payments.available,
  getExtraPaymentRequestOptions: () => ({ mode: 'card' }),
  provider: 'stripe',
  async handlePaymentRequestCreated(amount, request) {
    const params = request.payment_data?.pay_params ?? {};
    const outcomePromise = payments.paySheet({
      publishableKey: params.publishable_key,
      clientSecret: params.client_secret,
      merchantName: __CONF__.APP_NAME,
      merchantId: request.payment_provider?.apple_merchant_id || undefined,
      scheme: __CONF__.LAUNCH_SCHEME,
      amount,
    });
    // The `catch` belongs to the payment sheet's promise only. If it also covered
    // `throwUnlessPaid`, a cancellation would be wrapped again and reported as a failure.
    throwUnlessPaid(await outcomePromise.catch((failure) => Promise.reject(createRejection(failure))));
  },
};

export const ApplePayPaymentModule: PaymentProviderModule = {
  canMakePayment: () => applePay.available,
  getExtraPaymentRequestOptions: () => ({ mode: 'APPLEPAY' }),
  provider: 'cybersource_applepay',
  async handlePaymentRequestCreated(amount, request) {
    if (!applePay.available) throw createRejection('Apple Pay is not supported');
    const params = request.payment_data?.pay_params ?? {};
    const outcome = await applePay.requestToken(params.merchant_id, {
      amount,
      description: params.company_name,
      currencyCode: request.order?.currency_code ?? undefined,
    });
    // Stays false until the server has accepted the token, so a cancelled sheet, a failed one and
    // a rejected response are all reported to Apple Pay as not accepted.
    let isAccepted = false;
    try {
      throwUnlessPaid(outcome);
      const responsePromise = createPaymentResponse({ id: request.id, payload: { token: outcome.token } });
      const response = await responsePromise.catch((failure) => Promise.reject(createRejection(failure)));
      isAccepted = true;
      return response;
    } finally {
      // Runs on success and on failure, because the sheet waits for a result. An error from
      // `requestToken` itself doesn't get here, since that call precedes the `try`.
      await applePay.finish(isAccepted);
    }
  },
  handlePaymentRequestAborted: () => cancelRequest.cancel(['createPaymentResponse']),
};

/**
 * Takes the wallet object rather than its flag, so `available` is read at each check and not once
 * when the module loads.
 */
const createWalletAppOptions = (wallet: { available: boolean }) => ({
  canMakePayment: () => device.os === 'android' && wallet.available,
  getExtraPaymentRequestOptions: async () => ({ mode: 'app' }),
  handlePaymentRequestAborted() {},
});

export const AlipayPaymentModule: PaymentProviderModule = {
  ...createWalletAppOptions(payments.alipay),
  provider: 'alipay',
  handlePaymentRequestCreated: (_amount, request) =>
    payments.alipay.pay(request.meta?.signed_order_info).catch(({ resultStatus }) => {
      // The status can arrive as a string such as '6001', hence the conversion before the strict
      // comparison.
      if (Number(resultStatus) === ALIPAY_CANCELLED_STATUS)
        throw { reason: 'CANCEL' } satisfies PaymentRejection;
      throw createRejection(`${t('services.paymentService.alipay.alipay_error')}, ${resultStatus}`);
    }),
};

export const WechatPaymentModule: PaymentProviderModule = {
  ...createWalletAppOptions(payments.wechatPay),
  provider: 'wechat',
  handlePaymentRequestCreated: (_amount, { meta }) =>
    payments.wechatPay.pay({
      partnerId: meta.partnerid,
      prepayId: meta.prepayid,
      nonceStr: meta.noncestr,
      timeStamp: meta.timestamp,
      packageValue: meta.package,
      sign: meta.sign,
    }),
};
