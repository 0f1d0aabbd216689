/*
 * Defines the requests that start a payment, report the result of a wallet payment, and list or
 * delete payment tokens. The amount comes from the order's price details unless the caller gives
 * one in `options`. Listed tokens first lose their null entries and then get a masked card number
 * for display.
 */
import type { Order, PaymentProviderToken } from '@/core/records';
import { getFirstAmount } from '@/helpers/decimal';
import type { Query } from '../client';
import { createEndpoint, type Id, removeNulls } from '../endpoint';
import { createLocalError } from '../error';

/** Returns the amount to pay for an order. Throws if the order has no total, to avoid charging zero. */
export function getPaymentAmount(order: Order) {
  const { totalPrice, orderTotalPrice } = order.priceDetails ?? {};
  // A `totalPrice` of zero is passed over at first, so that `orderTotalPrice` gets its turn. It
  // comes again at the end, so an order whose only price is a `totalPrice` of '0.0' yields '0.0'
  // instead of an error.
  const amount = getFirstAmount(Number(totalPrice) ? totalPrice : null, orderTotalPrice, totalPrice);
  if (amount === undefined) throw createLocalError();
  return amount;
}

/**
 * Replaces only the first run of x, because the pattern has no global flag: '12xxxxxx34' becomes
 * '12****34'. The field is undefined if the token has no display number.
 */
export const addFormattedCardNumber = (token: PaymentProviderToken): PaymentProviderToken => ({
  ...token,
  formattedCardNumber: token.displayCardNumber?.replace(/x+/, '****'),
});

/**
 * Starts the payment for an order. The response contains form fields for the payment gateway. Their names
 * must not be converted to camel case.
 */
export const createPaymentRequest = createEndpoint('createPaymentRequest', {
  method: 'post',
  recordKey: 'paymentRequest',
  camelCaseStopPaths: ['newebpay_params', 'pay2go_params', 'pay_params'].map(
    (name) => `data.payment_request.payment_data.${name}`,
  ),
  // The amount is computed while the request is built, so an order without a total throws before
  // anything is sent. The options are spread last and can add fields, such as a mode, or replace
  // those taken from the order.
  request: ({
    order,
    type,
    options = {},
  }: {
    order: Order | null | undefined;
    type?: string | null;
    options?: Query;
  }) => ({
    path: ['payment_requests'],
    required: [{ order }],
    type,
    query: { includes: 'order,payment_provider' },
    body: order
      ? {
          data: {
            paymentRequest: {
              amount: options.amount ?? getPaymentAmount(order),
              orderId: order.id,
              orderUuid: order.uuid ?? '',
              ...options,
            },
          },
        }
      : undefined,
  }),
});

/** Sends the result of a wallet payment to the server. */
export const createPaymentResponse = createEndpoint('createPaymentResponse', {
  method: 'post',
  request: ({ id, payload = {}, message = '' }: { id: Id; payload?: Query; message?: string }) => ({
    path: ['payment_responses'],
    body: {
      data: { paymentResponse: { paymentRequestId: id, payloadParams: payload, payloadBody: message } },
    },
  }),
});

export const fetchPaymentProviderTokens = createEndpoint('fetchPaymentProviderTokens', {
  request: () => ({ path: ['payment_provider_tokens'], query: { includes: '' } }),
  // The parser below maps over this list, so the data counts as valid only if it is an array.
  isDataValid: (data) => Array.isArray(data?.paymentProviderTokens),
  parseResponse: (response): { paymentProviderTokens: PaymentProviderToken[] } => ({
    paymentProviderTokens: removeNulls(response.data.paymentProviderTokens).map(addFormattedCardNumber),
  }),
});

export const deletePaymentProviderToken = createEndpoint('deletePaymentProviderToken', {
  method: 'delete',
  request: ({ id }: { id: Id }) => ({
    path: ['payment_provider_tokens', { id }],
    body: { data: { paymentProviderToken: {} } },
  }),
});
