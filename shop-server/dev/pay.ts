/*
 * Simulates a payment provider on which the tester chooses how a payment ends. The pay page first
 * compares posted fields with the stored payment parameters, then offers one button per outcome. A
 * button posts to the outcome route, where applyOutcome runs the matching handler on the order
 * before the browser is redirected to the return URL. The settle route reaches the same handlers
 * for clients that identify the payment by its client secret.
 */
import { findPayment } from '../routes/payments';
import { findPaymentProvider } from '../seed/payment-providers';
import { formatPrice } from '../seed/reference';
import { cancelOrder, getOrderNumber, markOrderPaid, markPaymentFailed } from '../state/orders';
import type { Order, PaymentRequest } from '../state/records';
import type { Shop } from '../state/shop';
import { ErrorResponse } from '../wire/errors';
import { Redirect, type Routes } from '../wire/routing';
import { ensureFound, type ShopRequest, translateTo } from '../wire/shop-request';
import { defineText, escapeHtml, formatAmount } from '../wire/text';
import { createPage, renderButton, renderTable } from './page';

/**
 * The result holds both the order and its payment request, which the handlers need together.
 */
const getPayment = (req: ShopRequest) => ensureFound(findPayment(req.shop, ({ id }) => id === req.getId()));

const declinedCardMessage = defineText('The bank has refused this card.', '銀行拒絕此信用卡。');

function saveCard(shop: Shop, order: Order, request: PaymentRequest) {
  // A card is kept only if the payment request asked for a token and the order belongs to a user,
  // since a guest order has no owner for it.
  if (!request.generatePaymentToken || order.userId === null) return;
  const id = shop.nextId('card');
  // An ID that ends in 1234 gives xxxxxxxxxxxx1234. An ID shorter than four characters is used
  // whole, without padding.
  const displayCardNumber = `xxxxxxxxxxxx${String(id).slice(-4)}`;
  shop.paymentProviderTokens.push({ id, userId: order.userId, cardType: 'VISA', displayCardNumber });
}

/**
 * The keys are the outcome names in the URLs of the pay page's buttons and in the body of the
 * settle request. Renaming one means changing renderPayPage too.
 */
const outcomeHandlers: Record<string, (shop: Shop, order: Order, request: PaymentRequest) => void> = {
  paid(shop, order, request) {
    markOrderPaid(shop, order, request);
    saveCard(shop, order, request);
  },
  failed: (_, order, request) => markPaymentFailed(order, request, declinedCardMessage),
  cancelled(shop, order) {
    cancelOrder(shop, order);
    // Set after cancelOrder, so that this is the final payment state whatever that call leaves
    // there.
    order.paymentState = 'payment_cancelled';
  },
};

/** Returns the URL to open after the payment. Redirects to other servers are not allowed. */
const getReturnUrl = ({ returnUrl }: PaymentRequest, origin: string) =>
  returnUrl === origin || returnUrl.startsWith(`${origin}/`) ? returnUrl : '{{origin}}/order/complete';

function renderPayPage(req: ShopRequest) {
  const { order, request } = getPayment(req);
  // Compares only fields that were posted, so opening the page with GET reports no changes. If the
  // parameters are amount 100 and ref A, and the form posts only amount 90, then amount counts as
  // changed here and ref can count only as missing below.
  const changedFields = Object.entries(request.payParams ?? {}).filter(
    ([name, value]) => name in req.rawBody && req.rawBody[name] !== value,
  );
  const isFormPosted = Object.keys(req.rawBody).length > 0;
  // Absent fields matter only when something was posted and the provider uses the form flow.
  // Otherwise the list is empty and nothing can be missing.
  const expectedFields =
    isFormPosted && findPaymentProvider(request.providerId)?.paymentFlow === 'form'
      ? Object.keys(request.payParams ?? {})
      : [];
  const missingFields = expectedFields.filter((name) => !(name in req.rawBody));
  if (changedFields.length || missingFields.length) {
    throw new ErrorResponse(422, {
      message: `These form fields are missing or have changed: ${[...changedFields.map(([name]) => name), ...missingFields].join(', ')}`,
    });
  }
  const url = `{{origin}}/dev/pay/${request.id}`;
  // The page follows the language stored with the payment, not that of the current request, and
  // the link back to the shop uses the same locale.
  const { locale } = request;
  const translateText = (en: string, zh: string) => translateTo(locale, defineText(en, zh));
  const renderOutcomeButton = (name: string, label: string) =>
    renderButton(`${url}/${name}`, label, {}, 'block');
  const amount = formatPrice(req.shop.currencyCode, order.prices.total);
  return createPage(
    translateText('Practice payment', '測試付款'),
    `${renderTable([translateText('Order', '訂單'), translateText('Amount', '金額')], [[escapeHtml(getOrderNumber(order)), amount]])}
    ${renderOutcomeButton('paid', translateText('Pay', '付款'))}${renderOutcomeButton('failed', translateText('Fail', '付款失敗'))}
    ${renderOutcomeButton('cancelled', translateText('Cancel order', '取消訂單'))}
    <p><a href="{{origin}}/${locale}/checkout/">${translateText('Back to the shop', '返回商店')}</a></p>`,
    {
      orderNumber: order.referenceNumber,
      amount: formatAmount(order.prices.total),
      state: order.paymentState,
    },
    locale,
  );
}

function applyOutcome(req: ShopRequest, outcome: string, { order, request }: ReturnType<typeof getPayment>) {
  // Looked up before the order is touched, because the name comes straight from the URL or the
  // request body.
  const handleOutcome = ensureFound(outcomeHandlers[outcome]);
  // An outcome applies only while the order is pending. In another state the request fails with
  // 422 and the handler does not run, so neither the order nor the saved cards change.
  if (order.state !== 'pending')
    throw new ErrorResponse(422, { message: 'This payment has already been completed.' });
  handleOutcome(req.shop, order, request);
}

const renderReturnPage = (req: ShopRequest) =>
  createPage(
    req.translate(defineText('One moment', '請稍候')),
    `<p>${req.translate(defineText('The application takes over from here.', '應用程式將繼續處理。'))}</p>`,
  );

export const payRoutes: Routes = {
  'GET /dev/pay/:id': renderPayPage,
  'POST /dev/pay/:id': renderPayPage,
  'POST /dev/pay/:id/:outcome': (req) => {
    const payment = getPayment(req);
    applyOutcome(req, req.pathParams.outcome ?? '', payment);
    // A return URL outside the request's origin is replaced by /order/complete, which
    // renderReturnPage serves. The accepted prefix ends in a slash, so a longer host name that
    // merely begins like the origin does not pass.
    return new Redirect(getReturnUrl(payment.request, req.origin));
  },
  'POST /dev/payments/settle': (req) => {
    const { clientSecret, outcome } = req.body;
    // The check for a non-empty clientSecret matters: without it, a request that lacks the secret
    // would match a payment that has none, because undefined equals undefined.
    const payment = ensureFound(
      findPayment(req.shop, ({ payParams }) => !!clientSecret && payParams?.client_secret === clientSecret),
    );
    // If the customer closes the native payment sheet, keep the order pending so that they can try again.
    if (outcome !== 'cancelled') applyOutcome(req, outcome, payment);
    // Read after the outcome has been applied, so the client sees the new payment state, or the
    // unchanged one if the sheet was closed.
    return new Redirect('{{origin}}/dev', { state: payment.order.paymentState });
  },
  'GET /order/complete': renderReturnPage,
  'GET /:locale/checkout': renderReturnPage,
  'GET /:locale/checkout/*': renderReturnPage,
};
