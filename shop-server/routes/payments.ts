/*
 * Starts and confirms payments for orders and manages saved cards. `startPayment` checks the
 * order, the amount and the provider before it adds a pending request to the order. A payment
 * response then refers to that request by its id, and `findPayment` leads back to the order, which
 * is marked as paid. Requests are stored inside their order, so there is no separate list to keep
 * in step. Saved cards are read through `getSavedCards`, which limits them to the signed-in
 * customer.
 */
import { randomUUID } from 'node:crypto';
import { getAvailableProvidersJson, toCardJson, toPaymentRequestJson } from '../json/orders';
import { bankAccountText, findPaymentProvider } from '../seed/payment-providers';
import { formatPrice } from '../seed/reference';
import {
  assertMembershipAvailable,
  getOrderNumber,
  isPaidLater,
  markOrderPaid,
  reserveOrder,
} from '../state/orders';
import type { Customer, Order, PaymentRequest } from '../state/records';
import type { Shop } from '../state/shop';
import { getMessageRecipient, sendMessage } from '../state/verification-codes';
import { ErrorResponse } from '../wire/errors';
import { paginate } from '../wire/paginate';
import type { Routes } from '../wire/routing';
import { ensureFound, type Json, type ShopRequest } from '../wire/shop-request';
import { defineText, formatAmount } from '../wire/text';

/**
 * Returns the first order that has a matching request, together with that request, or undefined if
 * there is none. The cast holds because `some` has already found a match in this order with the
 * same condition.
 */
export function findPayment({ orders }: Shop, isMatch: (request: PaymentRequest) => boolean) {
  const order = orders.find(({ paymentRequests }) => paymentRequests.some(isMatch));
  return order && { order, request: order.paymentRequests.find(isMatch) as PaymentRequest };
}

/**
 * Creates the form fields for the payment page. The special characters in `note` test whether the app escapes
 * the fields correctly.
 */
const createPaymentPageFields = (order: Order) => ({
  merchant_id: 'lanvoy-sample',
  order_no: order.referenceNumber,
  amount: formatAmount(order.prices.total),
  note: 'Gift "to you & yours"',
});

/**
 * Each call creates a new random value, so two payment attempts don't share a `client_secret`.
 */
const createCardFormFields = () => ({
  publishable_key: 'pk_sample',
  client_secret: `secret_${randomUUID()}`,
});

function createPaymentRequest(req: ShopRequest, order: Order, payload: Json): PaymentRequest {
  const provider = ensureFound(findPaymentProvider(payload.paymentProviderId));
  const card = getSavedCards(req).find(({ id }) => id === payload.paymentProviderTokenId);
  // Rejects a card id that isn't among the customer's own cards, and `TOKEN` mode without a card.
  // A request with neither a card id nor that mode continues without a saved card.
  if (!card && (payload.paymentProviderTokenId || payload.mode === 'TOKEN')) {
    throw new ErrorResponse(422, {
      message: defineText('This card is no longer saved.', '此信用卡已不再儲存。'),
    });
  }
  // The provider's flow decides what the app receives in `payParams`: fields for a payment page,
  // values for a card form, or null. A saved card supplies its own `cardType`. Without one, the
  // type is empty for the flow `later` and `VISA` for the others.
  return {
    id: req.shop.nextId('payment'),
    providerId: provider.id,
    state: 'pending',
    paidAmount: 0,
    errorMessages: [],
    payParams:
      provider.paymentFlow === 'form'
        ? createPaymentPageFields(order)
        : provider.paymentFlow === 'sheet'
          ? createCardFormFields()
          : null,
    offlineParams: null,
    generatePaymentToken: !!payload.generatePaymentToken,
    cardType: card?.cardType ?? (provider.paymentFlow === 'later' ? '' : 'VISA'),
    locale: req.locale,
    returnUrl: String(payload.redirectUrl ?? payload.h5CompleteUrl ?? ''),
  };
}

const createNoPaymentNeededError = () =>
  new ErrorResponse(422, { message: defineText('This order needs no payment.', '此訂單毋須付款。') });

/** Sends the bank details and the order number, which the customer has to enter as the payment reference. */
function sendTransferDetails(req: ShopRequest, customer: Customer, order: Order) {
  // The same number appears in both languages, and `order.prices.total` is formatted in the shop's
  // currency.
  const orderNumber = getOrderNumber(order);
  const total = formatPrice(req.shop.currencyCode, order.prices.total);
  const instructions = defineText(
    `Thank you for your order ${orderNumber}. Please transfer ${total} to ${bankAccountText.en}, and give the order number as the reference.`,
    `感謝您的訂購。請將 ${total} 轉賬至 ${bankAccountText.zh}，並註明訂單編號 ${orderNumber}。`,
  );
  sendMessage(req.shop, { ...getMessageRecipient(customer), text: req.translate(instructions) });
}

function startPayment(req: ShopRequest) {
  const customer = req.requireMember();
  const payload = req.getPayload('paymentRequest');
  // Another customer's order is treated like one that doesn't exist. The id is compared without
  // conversion, so a numeric id sent as text doesn't match.
  const order = ensureFound(
    req.shop.orders.find(({ id, userId }) => id === payload.orderId && userId === customer.id),
  );
  // All checks up to the provider lookup come before the order is modified, so a request that
  // fails one of them adds no payment attempt.
  if (order.state !== 'pending' || order.paymentState === 'payment_paid') throw createNoPaymentNeededError();
  assertMembershipAvailable(req.shop, order.prices, customer);
  // Refuses the payment if the app's amount differs from the order's total. `Number` also accepts
  // text, so "120.00" matches a total of 120.
  if (Number(payload.amount) !== order.prices.total) {
    throw new ErrorResponse(422, {
      message: defineText('The amount is not that of the order.', '金額與訂單不符。'),
    });
  }
  // Searches only the providers offered for this order. The lookup in `createPaymentRequest` goes
  // by id alone and doesn't replace this check.
  const provider = ensureFound(
    getAvailableProvidersJson(order, req).find(({ id }) => id === payload.paymentProviderId),
  );
  const paymentRequest = createPaymentRequest(req, order, payload);
  // The newest request goes first, and earlier attempts stay in the list, so a response that names
  // an older request can still be matched.
  order.paymentRequests.unshift(paymentRequest);
  order.paymentState = 'payment_pending';
  if (isPaidLater(paymentRequest)) reserveOrder(req.shop, order);
  // Clear `holdAt`. Otherwise, the app shows cash orders as "Payment Pending" until they are paid.
  if (provider.paymentProviderInternalCode === 'cod') order.holdAt = null;
  if (provider.paymentProviderInternalCode === 'bank_transfer') sendTransferDetails(req, customer, order);
  return { paymentRequest: toPaymentRequestJson(paymentRequest, order, req) };
}

/**
 * `createPaymentRequest` above uses this constant before its definition in the file. This works
 * because it is only called while handling a request, after the module has loaded.
 */
const getSavedCards = (req: ShopRequest) => {
  const { id } = req.requireMember();
  return req.shop.paymentProviderTokens.filter(({ userId }) => userId === id);
};

export const paymentRoutes: Routes = {
  'POST payment_requests': startPayment,
  'POST payment_responses': (req) => {
    const { id } = req.requireMember();
    const { paymentRequestId } = req.getPayload('paymentResponse');
    // This search covers the orders of all customers. The next line therefore turns an order that
    // belongs to someone else into "not found".
    const { order, request } = ensureFound(findPayment(req.shop, (item) => item.id === paymentRequestId));
    ensureFound(order.userId === id ? order : undefined);
    // An order that was cancelled or declined after the payment started can't become paid any
    // more.
    if (order.state === 'declined' || order.state === 'cancelled') throw createNoPaymentNeededError();
    markOrderPaid(req.shop, order, request);
    return {};
  },
  'GET payment_provider_tokens': (req) => {
    const savedCards = getSavedCards(req);
    // Return all cards on one page, because the app doesn't request further pages.
    const pageSize = Math.max(savedCards.length, 1);
    // The page size is at least 1, even if the customer has no saved cards.
    return paginate(req, 'paymentProviderTokens', savedCards, toCardJson, { pageSize, fixed: true });
  },
  'DELETE payment_provider_tokens/:id': (req) => {
    const card = ensureFound(getSavedCards(req).find(({ id }) => id === req.getId()));
    // The card was picked from the customer's own cards, so comparing by identity removes exactly
    // this one from the shop-wide list.
    req.shop.paymentProviderTokens = req.shop.paymentProviderTokens.filter((item) => item !== card);
    return {};
  },
};
