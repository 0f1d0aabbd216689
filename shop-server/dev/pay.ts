import { findPayment } from '../routes/payments';
import { providerOf } from '../seed/payment-providers';
import { formatPrice } from '../seed/reference';
import { cancel, markFailed, markPaid, numberOf } from '../state/orders';
import type { Order, PaymentRequest } from '../state/records';
import type { Shop } from '../state/shop';
import { Redirect, type Routes } from '../wire/edge';
import { ErrorResponse } from '../wire/errors';
import { ensureFound, type ShopRequest, translateTo } from '../wire/shop-request';
import { defineText, escapeHtml, formatAmount } from '../wire/text';
import { button, page, table } from './page';

const paymentOf = (req: ShopRequest) => ensureFound(findPayment(req.shop, ({ id }) => id === req.getId()));

const refusedCard = defineText('The bank has refused this card.', '銀行拒絕此信用卡。');

function saveCard(shop: Shop, order: Order, request: PaymentRequest) {
  if (!request.generatePaymentToken || order.userId === null) return;
  const id = shop.nextId('card');
  const displayCardNumber = `xxxxxxxxxxxx${String(id).slice(-4)}`;
  shop.paymentProviderTokens.push({ id, userId: order.userId, cardType: 'VISA', displayCardNumber });
}

const outcomes: Record<string, (shop: Shop, order: Order, request: PaymentRequest) => void> = {
  paid(shop, order, request) {
    markPaid(shop, order, request);
    saveCard(shop, order, request);
  },
  failed: (_, order, request) => markFailed(order, request, refusedCard),
  cancelled(shop, order) {
    cancel(shop, order);
    order.paymentState = 'payment_cancelled';
  },
};

/** A customer may be sent back to this server only. */
const returnTo = ({ returnUrl }: PaymentRequest, origin: string) =>
  returnUrl === origin || returnUrl.startsWith(`${origin}/`) ? returnUrl : '{{origin}}/order/complete';

function payPage(req: ShopRequest) {
  const { order, request } = paymentOf(req);
  const changed = Object.entries(request.payParams ?? {}).filter(
    ([name, value]) => name in req.rawBody && req.rawBody[name] !== value,
  );
  const posted = Object.keys(req.rawBody).length > 0;
  const expected =
    posted && providerOf(request.providerId)?.runs === 'form' ? Object.keys(request.payParams ?? {}) : [];
  const lost = expected.filter((name) => !(name in req.rawBody));
  if (changed.length || lost.length) {
    throw new ErrorResponse(422, {
      message: `The form fields arrived changed: ${[...changed.map(([name]) => name), ...lost].join(', ')}`,
    });
  }
  const address = `{{origin}}/dev/pay/${request.id}`;
  const { locale } = request;
  const say = (en: string, zh: string) => translateTo(locale, defineText(en, zh));
  const outcome = (name: string, label: string) => button(`${address}/${name}`, label, {}, 'block');
  const amount = formatPrice(req.shop.currencyCode, order.prices.total);
  return page(
    say('Practice payment', '測試付款'),
    `${table([say('Order', '訂單'), say('Amount', '金額')], [[escapeHtml(numberOf(order)), amount]])}
    ${outcome('paid', say('Pay', '付款'))}${outcome('failed', say('Fail', '付款失敗'))}
    ${outcome('cancelled', say('Cancel order', '取消訂單'))}
    <p><a href="{{origin}}/${locale}/checkout/">${say('Back to the shop', '返回商店')}</a></p>`,
    {
      orderNumber: order.referenceNumber,
      amount: formatAmount(order.prices.total),
      state: order.paymentState,
    },
    locale,
  );
}

function settle(req: ShopRequest, outcome: string, { order, request }: ReturnType<typeof paymentOf>) {
  const apply = ensureFound(outcomes[outcome]);
  if (order.state !== 'pending') throw new ErrorResponse(422, { message: 'This payment is over.' });
  apply(req.shop, order, request);
}

const takenOver = (req: ShopRequest) =>
  page(
    req.translate(defineText('One moment', '請稍候')),
    `<p>${req.translate(defineText('The application takes over from here.', '應用程式將繼續處理。'))}</p>`,
  );

export const payRoutes: Routes = {
  'GET /dev/pay/:id': payPage,
  'POST /dev/pay/:id': payPage,
  'POST /dev/pay/:id/:outcome': (req) => {
    const payment = paymentOf(req);
    settle(req, req.pathParams.outcome ?? '', payment);
    return new Redirect(returnTo(payment.request, req.origin));
  },
  'POST /dev/payments/settle': (req) => {
    const { clientSecret, outcome } = req.body;
    const payment = ensureFound(
      findPayment(req.shop, ({ payParams }) => !!clientSecret && payParams?.client_secret === clientSecret),
    );
    // Closing the card sheet leaves the order open for another try.
    if (outcome !== 'cancelled') settle(req, outcome, payment);
    return new Redirect('{{origin}}/dev', { state: payment.order.paymentState });
  },
  'GET /order/complete': takenOver,
  'GET /:locale/checkout': takenOver,
  'GET /:locale/checkout/*': takenOver,
};
