/** Events that also go to outside analytics: views, cart changes and purchases. */
import type { Cart, Json, Order, Product, Sku } from '@/core/records';
import { stateStore } from '@/core/store';
import { logEvent, logPurchase } from '../facebook-analytics-service';
import { type AnalyticsItem, FirebaseAnalyticsService, getUnitPrice } from '../firebase-analytics-service';
import type { MetricFields } from '../metrics-service';
import { databin, toContentId, toFirebase, toServer } from './report';

/**
 * Neither function uses `this`, so both work when detached from the service object.
 */
const { mapItem, mapItems } = FirebaseAnalyticsService;

/**
 * Goes through toContentId, which leaves a single short code bare, lists several as JSON and drops
 * trailing codes beyond 100 characters.
 */
const products = (codes: readonly (string | null | undefined)[]) => ({
  fb_content_type: 'product',
  fb_content_id: toContentId(codes),
});

/** A line of a cart or an order. */
type Line = Omit<AnalyticsItem, 'id'>;

/**
 * mapItem prefers `id` to the SKU code, so a line's own id, such as 1, would be reported as the
 * product if it were passed along.
 */
const only = (lines: readonly Line[]) =>
  mapItems(lines.map(({ sku, priceDetails, quantity }) => ({ sku, priceDetails, quantity })));

/**
 * Reads the store at the time of the call, and turns a null code into undefined.
 */
const cartCurrency = () => stateStore.getState().cart.cart.currencyCode ?? undefined;

/** Nothing for an empty cart. */
function totalsOf(cart?: Partial<Cart> | null) {
  const lines = cart?.cartLineProperties ?? [];
  if (!lines.length) return null;
  // An empty currency code also falls back to 'HKD', and a total given as text becomes a number.
  return {
    currency: cart?.currencyCode || 'HKD',
    items: only(lines),
    value: Number(cart?.priceDetails?.totalPrice || 0),
  };
}

/**
 * Gives null for an order without lines, which makes the trackers of completed orders and payments
 * send nothing.
 */
function orderTotalsOf(order?: Partial<Order> | null) {
  const lines = order?.orderLineProperties ?? [];
  if (!lines.length) return null;
  // `totalPrice` takes precedence; an order with only an orderTotalPrice of '294.0' is valued at
  // 294.
  const { orderTotalPrice, totalPrice } = order?.priceDetails ?? {};
  return {
    currency: order?.currencyCode || 'HKD',
    items: only(lines),
    value: Number(totalPrice || orderTotalPrice || 0),
  };
}

interface OfCart {
  cart?: Partial<Cart> | null;
  slugName?: string | null;
}

interface OfOrder {
  order?: (Partial<Order> & { paymentRequests?: Json }) | null;
  slugName?: string | null;
}

export function trackCheckoutBeginCheckout({ cart }: OfCart = {}) {
  const totals = totalsOf(cart);
  if (totals) toFirebase('logBeginCheckout', totals);
}

export function trackCheckoutViewCart({ cart, slugName }: OfCart = {}) {
  const totals = totalsOf(cart);
  // Returns before the metric too, so a view of an empty cart reaches neither the server nor
  // Firebase.
  if (!totals) return;
  toServer('customer_checkout_view_cart', { eventData: databin(slugName) });
  toFirebase('logViewCart', totals);
}

export function trackCheckoutDeliveryType({
  cart,
  shippingTier,
  slugName,
}: OfCart & { shippingTier?: string | null } = {}) {
  const totals = totalsOf(cart);
  if (!totals) return;
  toServer('customer_checkout_delivery_type', { eventData: databin(slugName) });
  toFirebase('logAddShippingInfo', { ...totals, shippingTier });
}

/**
 * Repeats the reference number at the top level and in the event data; it is undefined if the
 * order has none.
 */
function toServerWithOrder(event: string, { order, slugName }: OfOrder) {
  const orderReferenceNumber = order?.referenceNumber;
  toServer(event, {
    orderReferenceNumber,
    eventData: { orderReferenceNumber, ...databin(slugName) },
  });
}

export function trackCheckoutCompleteOrder({ order, slugName }: OfOrder = {}) {
  const totals = orderTotalsOf(order);
  if (!totals) return;
  const lines = order?.orderLineProperties ?? [];
  toServerWithOrder('customer_checkout_complete_order', { order, slugName });
  // Facebook gets amount and currency as separate arguments, and counts units, not lines: one line
  // of quantity 3 gives fb_num_items 3.
  logPurchase(totals.value, totals.currency, {
    ...products(lines.map(({ sku }) => sku?.code ?? '')),
    fb_num_items: lines.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0),
  });
  // A missing delivery fee is reported as shipping of 0.
  toFirebase('logPurchase', {
    ...totals,
    shipping: Number(order?.priceDetails?.deliveryFee || 0),
    transactionId: order?.referenceNumber,
  });
}

export function trackCheckoutCompletePayment({ order, slugName }: OfOrder = {}) {
  const totals = orderTotalsOf(order);
  if (!totals) return;
  // Just the first payment request is considered; its providerPaymentType wins over the computed
  // name.
  const request = order?.paymentRequests?.[0];
  toServerWithOrder('customer_checkout_complete_payment', { order, slugName });
  toFirebase('logAddPaymentInfo', {
    ...totals,
    paymentType: request?.providerPaymentType || request?.providerComputedName,
  });
}

interface Row {
  skuCode?: string | null;
}

export function trackCheckoutStartPayment({
  currencyCode,
  rows = [],
  slugName,
  totalCount,
  totalPrice,
}: {
  currencyCode?: string | null;
  rows?: Row[];
  slugName?: string | null;
  totalCount?: number;
  totalPrice?: number | string | null;
} = {}) {
  // Sent even without rows, unlike the Facebook event below, which is built from their SKU codes.
  toServer('customer_checkout_start_payment', { eventData: databin(slugName) });
  if (!rows.length) return;
  logEvent('fb_mobile_initiated_checkout', Number(totalPrice), {
    ...products(rows.map(({ skuCode }) => skuCode)),
    fb_num_items: totalCount,
    fb_payment_info_available: 1,
    fb_currency: currencyCode,
  });
}

interface SignedIn {
  /** The sign-in approach. */
  method?: string | null;
}

export function trackLogin({ method }: SignedIn = {}) {
  // The event value is the time of the login in milliseconds.
  toServer('customer_login', { eventValue: Date.now() });
  toFirebase('logLogin', { method });
}

/**
 * Goes to Firebase alone; no metric is sent to the shop's server.
 */
export const trackSignUp = ({ method }: SignedIn = {}) => toFirebase('logSignUp', { method });

interface CartRow {
  productId?: number | null;
  colorOptionId?: number | null;
  sizeOptionId?: number | null;
  quantity?: number | string | null;
  eventData?: MetricFields['eventData'];
}

/**
 * Sends a separate metric for each row, with its quantity as the value; a quantity that is missing
 * or 0 counts as 1.
 */
const perRow = (event: string, rows: readonly CartRow[]) => {
  for (const { colorOptionId, eventData, productId, quantity, sizeOptionId } of rows) {
    toServer(event, { productId, colorOptionId, sizeOptionId, eventValue: quantity || 1, eventData });
  }
};

export function trackMultiAddToCart({
  items = [],
  rows = [],
}: {
  items?: (AnalyticsItem & Omit<CartRow, 'quantity'>)[];
  rows?: unknown[];
} = {}) {
  const currency = cartCurrency();
  // Two units at 10 and one at 5 give 2 × 10 + 1 × 5 = 25.
  const value = items.reduce((sum, { price, quantity }) => sum + Number(quantity) * Number(price), 0);
  perRow('customer_add_to_cart', items);
  // `rows` only decides whether Facebook is told; the codes and the value come from `items`.
  if (rows.length) {
    logEvent('fb_mobile_add_to_cart', value, {
      ...products(items.map(({ id }) => id)),
      fb_currency: currency,
    });
  }
  toFirebase('logAddToCart', { currency, items: mapItems(items), value });
}

/**
 * The two lists serve different receivers: `rows` produce the server metrics and `items` the
 * Firebase event, which is sent even if both are empty.
 */
export function trackMultiRemoveFromCart({
  items = [],
  rows = [],
}: {
  items?: readonly Line[];
  rows?: CartRow[];
} = {}) {
  perRow('customer_remove_from_cart', rows);
  toFirebase('logRemoveFromCart', {
    currency: cartCurrency(),
    items: only(items),
    value: items.reduce((sum, item) => sum + Number(item.quantity) * getUnitPrice(item), 0),
  });
}

export function trackMultiProductImpressions({
  currencyCode,
  rows = [],
  totalPrice,
}: {
  currencyCode?: string | null;
  rows?: Row[];
  totalPrice?: number | string | null;
} = {}) {
  if (!rows.length) return;
  const skuCodes = rows.map(({ skuCode }) => skuCode);
  // The server receives all codes, while the Facebook content ID below may lose the last ones to
  // its length limit.
  toServer('product_impressions', { eventData: { skuCodes } });
  logEvent('fb_mobile_content_view', Number(totalPrice || 0), {
    ...products(skuCodes),
    fb_currency: currencyCode || cartCurrency(),
  });
}

export function trackProductSearch({
  keywords,
  totalCount,
  type,
}: {
  keywords?: string;
  totalCount?: number;
  type?: string;
} = {}) {
  // A search without a type is recorded as 'quick_search'. Firebase gets just the search term.
  toServer('customer_search_product', {
    eventData: { type: type || 'quick_search', keyword: keywords, totalCount },
  });
  toFirebase('logViewSearchResults', { searchTerm: keywords });
}

/**
 * The currency default is evaluated on each call, and applies to undefined but not to null.
 */
export function trackProductView({
  currencyCode = cartCurrency(),
  eventData = {},
  product,
  refererProductId,
  sku,
}: {
  currencyCode?: string;
  eventData?: MetricFields['eventData'];
  product?: Partial<Product> | null;
  refererProductId?: number | string;
  sku?: Partial<Sku> | null;
} = {}) {
  // The SKU's price wins over the product's; without either the value is 0.
  const value = Number(sku?.sellPrice || product?.sellPrice || 0);
  toServer('product_view', {
    productId: product?.id,
    colorOptionId: sku?.colorOptionId,
    sizeOptionId: sku?.sizeOptionId,
    refererProductId,
    eventData,
  });
  // The same Facebook event as for product impressions, but with the code of a single SKU, passed
  // as it is.
  logEvent('fb_mobile_content_view', value, {
    fb_content_type: 'product',
    fb_content_id: sku?.code,
    fb_currency: currencyCode,
  });
  // A view is reported as one unit, whatever quantity the customer may choose later.
  toFirebase('logViewItem', {
    currency: currencyCode,
    items: [mapItem({ sku, product, quantity: 1 })],
    value,
  });
}
