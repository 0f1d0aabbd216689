import { randomUUID } from 'node:crypto';
import { bankAccount, providerOf } from '../seed/payment-providers';
import { formatPrice } from '../seed/reference';
import { checkMembership, isPaidLater, markPaid, numberOf, reserveOrder } from '../state/orders';
import { contactOf, sendMessage } from '../state/proofs';
import type { Customer, Order, PaymentRequest } from '../state/records';
import type { Shop } from '../state/shop';
import { cardView, paymentRequestView, providersFor } from '../views/orders';
import type { Routes } from '../wire/edge';
import { ErrorResponse } from '../wire/errors';
import { list } from '../wire/lists';
import { ensureFound, type Json, type ShopRequest } from '../wire/shop-request';
import { defineText, formatAmount } from '../wire/text';

export function findPayment({ orders }: Shop, fits: (request: PaymentRequest) => boolean) {
  const order = orders.find(({ paymentRequests }) => paymentRequests.some(fits));
  return order && { order, request: order.paymentRequests.find(fits) as PaymentRequest };
}

/** What the pay page is given, with the characters that get lost most easily. */
const formFields = (order: Order) => ({
  merchant_id: 'lanvoy-sample',
  order_no: order.referenceNumber,
  amount: formatAmount(order.prices.total),
  note: 'Gift "to you & yours"',
});

const sheetFields = () => ({ publishable_key: 'pk_sample', client_secret: `secret_${randomUUID()}` });

function newRequest(req: ShopRequest, order: Order, sent: Json): PaymentRequest {
  const provider = ensureFound(providerOf(sent.paymentProviderId));
  const card = cards(req).find(({ id }) => id === sent.paymentProviderTokenId);
  if (!card && (sent.paymentProviderTokenId || sent.mode === 'TOKEN')) {
    throw new ErrorResponse(422, {
      message: defineText('This card is no longer saved.', '此信用卡已不再儲存。'),
    });
  }
  return {
    id: req.shop.nextId('payment'),
    providerId: provider.id,
    state: 'pending',
    paidAmount: 0,
    errorMessages: [],
    payParams:
      provider.runs === 'form' ? formFields(order) : provider.runs === 'sheet' ? sheetFields() : null,
    offlineParams: null,
    generatePaymentToken: !!sent.generatePaymentToken,
    cardType: card?.cardType ?? (provider.runs === 'later' ? '' : 'VISA'),
    locale: req.locale,
    returnUrl: String(sent.redirectUrl ?? sent.h5CompleteUrl ?? ''),
  };
}

const needsNoPayment = () =>
  new ErrorResponse(422, { message: defineText('This order needs no payment.', '此訂單毋須付款。') });

/** An order gets its number only when it is placed, so a message names it together with the account. */
function sendAccount(req: ShopRequest, customer: Customer, order: Order) {
  const number = numberOf(order);
  const total = formatPrice(req.shop.currencyCode, order.prices.total);
  const text = defineText(
    `Thank you for your order ${number}. Please transfer ${total} to ${bankAccount.en}, and give the order number as the reference.`,
    `感謝您的訂購。請將 ${total} 轉賬至 ${bankAccount.zh}，並註明訂單編號 ${number}。`,
  );
  sendMessage(req.shop, { ...contactOf(customer), text: req.translate(text) });
}

function pay(req: ShopRequest) {
  const customer = req.requireMember();
  const sent = req.getPayload('paymentRequest');
  const order = ensureFound(
    req.shop.orders.find(({ id, userId }) => id === sent.orderId && userId === customer.id),
  );
  if (order.state !== 'pending' || order.paymentState === 'payment_paid') throw needsNoPayment();
  checkMembership(req.shop, order.prices, customer);
  if (Number(sent.amount) !== order.prices.total) {
    throw new ErrorResponse(422, {
      message: defineText('The amount is not that of the order.', '金額與訂單不符。'),
    });
  }
  const provider = ensureFound(providersFor(order, req).find(({ id }) => id === sent.paymentProviderId));
  const request = newRequest(req, order, sent);
  order.paymentRequests.unshift(request);
  order.paymentState = 'payment_pending';
  if (isPaidLater(request)) reserveOrder(req.shop, order);
  if (provider.paymentProviderInternalCode === 'bank_transfer') sendAccount(req, customer, order);
  return { paymentRequest: paymentRequestView(request, order, req) };
}

const cards = (req: ShopRequest) => {
  const { id } = req.requireMember();
  return req.shop.paymentProviderTokens.filter(({ userId }) => userId === id);
};

export const paymentRoutes: Routes = {
  'POST payment_requests': pay,
  'POST payment_responses': (req) => {
    const { id } = req.requireMember();
    const { paymentRequestId } = req.getPayload('paymentResponse');
    const { order, request } = ensureFound(findPayment(req.shop, (one) => one.id === paymentRequestId));
    ensureFound(order.userId === id ? order : undefined);
    if (order.state === 'declined' || order.state === 'cancelled') throw needsNoPayment();
    markPaid(req.shop, order, request);
    return {};
  },
  'GET payment_provider_tokens': (req) => list(req, 'paymentProviderTokens', cards(req), cardView),
  'DELETE payment_provider_tokens/:id': (req) => {
    const card = ensureFound(cards(req).find(({ id }) => id === req.getId()));
    req.shop.paymentProviderTokens = req.shop.paymentProviderTokens.filter((one) => one !== card);
    return {};
  },
};
