/** Trackers that send events to Firebase or Facebook, and usually to the shop's own server too. */
import type { Cart, Json, Order, Product, Sku } from '@/core/records';
import { stateStore } from '@/core/store';
import { logEvent, logPurchase } from '../facebook-analytics-service';
import { type AnalyticsItem, FirebaseAnalyticsService } from '../firebase-analytics-service';
import type { MetricFields } from '../metrics-service';
import { sendToFirebase, sendToServer, toContentId, toDatabinField } from './send-event';

const { mapItem, mapItems } = FirebaseAnalyticsService;

/**
 * Codes may be null or undefined here, so callers can pass the SKU codes of their rows without
 * filtering them first.
 */
const toFacebookContent = (codes: readonly (string | null | undefined)[]) => ({
  fb_content_type: 'product',
  fb_content_id: toContentId(codes),
});

/** A cart line or an order line. */
type Line = Omit<AnalyticsItem, 'id'>;

/**
 * Picks five fields from each line, so that the rest of a line, such as its ID or the `payload` of
 * a removed line, stays out of the items. Cart lines, order lines and removed lines all pass
 * through here and so reach Firebase in the same form.
 */
const toFirebaseItems = (lines: readonly Line[]) =>
  mapItems(
    lines.map(({ sku, priceDetails, quantity, groupUuid, isMainProperty }) => ({
      sku,
      priceDetails,
      quantity,
      groupUuid,
      isMainProperty,
    })),
  );

/**
 * Multiplies the mapped items instead of the raw lines, so the value agrees with the items sent in
 * the same event. Items of 50 × 2 and 30 × 1 give 130, and an empty list gives 0.
 */
const getTotalValue = (firebaseItems: ReturnType<typeof mapItems>) =>
  firebaseItems.reduce((sum, { price, quantity }) => sum + price * quantity, 0);

/**
 * Reads the store on each call, so the result follows the current cart. A null currency becomes
 * undefined.
 */
const getCartCurrency = () => stateStore.getState().cart.cart.currencyCode ?? undefined;

/** Returns the cart's currency, items and total price for Firebase, or null if the cart is empty. */
function getCartTotals(cart?: Partial<Cart> | null) {
  const lines = cart?.cartLineProperties ?? [];
  if (!lines.length) return null;
  return {
    currency: cart?.currencyCode || 'HKD',
    items: toFirebaseItems(lines),
    value: Number(cart?.priceDetails?.totalPrice || 0),
  };
}

/**
 * Returns the same shape as `getCartTotals`, so callers can spread either result into a Firebase
 * event. Null means that the order is missing or has no lines, and callers then send nothing at
 * all.
 */
function getOrderTotals(order?: Partial<Order> | null) {
  const lines = order?.orderLineProperties ?? [];
  if (!lines.length) return null;
  // The empty object lets an order without price details pass, with a value of 0. Below,
  // `totalPrice` wins unless it is falsy: with a `totalPrice` of 0 and an `orderTotalPrice` of 80,
  // the value is 80.
  const { orderTotalPrice, totalPrice } = order?.priceDetails ?? {};
  return {
    currency: order?.currencyCode || 'HKD',
    items: toFirebaseItems(lines),
    value: Number(totalPrice || orderTotalPrice || 0),
  };
}

interface CartEvent {
  cart?: Partial<Cart> | null;
  slugName?: string | null;
}

interface OrderEvent {
  order?: (Partial<Order> & { paymentRequests?: Json }) | null;
  slugName?: string | null;
}

export function trackCheckoutBeginCheckout({ cart }: CartEvent = {}) {
  const totals = getCartTotals(cart);
  if (totals) sendToFirebase('logBeginCheckout', totals);
}

export function trackCheckoutViewCart({ cart, slugName }: CartEvent = {}) {
  const totals = getCartTotals(cart);
  // This check comes before both calls, so an empty cart reaches neither the server nor Firebase.
  if (!totals) return;
  sendToServer('customer_checkout_view_cart', { eventData: toDatabinField(slugName) });
  sendToFirebase('logViewCart', totals);
}

export function trackCheckoutDeliveryType({
  cart,
  shippingTier,
  slugName,
}: CartEvent & { shippingTier?: string | null } = {}) {
  const totals = getCartTotals(cart);
  if (!totals) return;
  sendToServer('customer_checkout_delivery_type', { eventData: toDatabinField(slugName) });
  sendToFirebase('logAddShippingInfo', { ...totals, shippingTier });
}

/**
 * The reference number goes out twice, as a field of its own and inside `eventData`. The slug's
 * fields are spread last, so they would win if they had a field of the same name.
 */
function sendOrderEventToServer(event: string, { order, slugName }: OrderEvent) {
  const orderReferenceNumber = order?.referenceNumber;
  sendToServer(event, {
    orderReferenceNumber,
    eventData: { orderReferenceNumber, ...toDatabinField(slugName) },
  });
}

export function trackCheckoutCompleteOrder({ order, slugName }: OrderEvent = {}) {
  const totals = getOrderTotals(order);
  if (!totals) return;
  // `getOrderTotals` has already returned null for an order without lines, so this list has at
  // least one line.
  const lines = order?.orderLineProperties ?? [];
  sendOrderEventToServer('customer_checkout_complete_order', { order, slugName });
  // Uses the same value and currency as the Firebase event below. The number of items is the sum
  // of the quantities, not the number of lines: two lines with quantities 2 and 3 give 5. A
  // missing quantity counts as 0.
  logPurchase(totals.value, totals.currency, {
    ...toFacebookContent(lines.map(({ sku }) => sku?.code ?? '')),
    fb_num_items: lines.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0),
  });
  // The delivery fee is sent as a separate field and is not added to `value` here. A missing fee
  // becomes 0.
  sendToFirebase('logPurchase', {
    ...totals,
    shipping: Number(order?.priceDetails?.deliveryFee || 0),
    transactionId: order?.referenceNumber,
  });
}

export function trackCheckoutCompletePayment({ order, slugName }: OrderEvent = {}) {
  const totals = getOrderTotals(order);
  if (!totals) return;
  // Looks at the first payment request alone. If there is none, the payment type below is
  // undefined and the event is still sent.
  const paymentRequest = order?.paymentRequests?.[0];
  sendOrderEventToServer('customer_checkout_complete_payment', { order, slugName });
  sendToFirebase('logAddPaymentInfo', {
    ...totals,
    paymentType: paymentRequest?.providerPaymentType || paymentRequest?.providerComputedName,
  });
}

interface ProductRow {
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
  rows?: ProductRow[];
  slugName?: string | null;
  totalCount?: number;
  totalPrice?: number | string | null;
} = {}) {
  // Sent before the check for rows, so the server hears of the payment even if there are no rows
  // to report to Facebook.
  sendToServer('customer_checkout_start_payment', { eventData: toDatabinField(slugName) });
  if (!rows.length) return;
  // `totalCount` is passed on as the caller gives it and is not counted from `rows`.
  logEvent('fb_mobile_initiated_checkout', Number(totalPrice), {
    ...toFacebookContent(rows.map(({ skuCode }) => skuCode)),
    fb_num_items: totalCount,
    fb_payment_info_available: 1,
    fb_currency: currencyCode,
  });
}

interface SignInEvent {
  /** How the customer signed in, such as "email". */
  method?: string | null;
}

export function trackLogin({ method }: SignInEvent = {}) {
  // The event value is the time of the login in milliseconds.
  sendToServer('customer_login', { eventValue: Date.now() });
  sendToFirebase('logLogin', { method });
}

export const trackSignUp = ({ method }: SignInEvent = {}) => sendToFirebase('logSignUp', { method });

interface CartRow {
  productId?: number | null;
  colorOptionId?: number | null;
  sizeOptionId?: number | null;
  quantity?: number | string | null;
  eventData?: MetricFields['eventData'];
}

/**
 * Sends one server event for each row, so three rows cause three calls and an empty list causes
 * none. A quantity that is missing, 0 or an empty string is sent as 1.
 */
const sendEventPerRow = (event: string, rows: readonly CartRow[]) => {
  for (const { colorOptionId, eventData, productId, quantity, sizeOptionId } of rows) {
    sendToServer(event, { productId, colorOptionId, sizeOptionId, eventValue: quantity || 1, eventData });
  }
};

export function trackMultiAddToCart({
  items = [],
  rows = [],
}: {
  items?: (AnalyticsItem & Omit<CartRow, 'quantity'>)[];
  rows?: unknown[];
} = {}) {
  const currency = getCartCurrency();
  // Both the Facebook and the Firebase events take their value from these mapped items, while the
  // server gets the original items, one by one.
  const firebaseItems = mapItems(items);
  const value = getTotalValue(firebaseItems);
  sendEventPerRow('customer_add_to_cart', items);
  // `rows` merely decides whether Facebook gets the event. Everything that is sent comes from
  // `items`.
  if (rows.length) {
    logEvent('fb_mobile_add_to_cart', value, {
      ...toFacebookContent(items.map(({ id }) => id)),
      fb_currency: currency,
    });
  }
  sendToFirebase('logAddToCart', { currency, items: firebaseItems, value });
}

export function trackMultiRemoveFromCart({
  items = [],
  rows = [],
}: {
  /** The removed main lines. `payload` contains the lines of their add-ons. */
  items?: readonly (Line & { payload?: readonly Line[] })[];
  rows?: CartRow[];
} = {}) {
  // Puts each main line in front of its add-ons in one flat list. A line with two add-ons gives
  // three items, so the add-ons count towards the value too.
  const firebaseItems = toFirebaseItems(items.flatMap((line) => [line, ...(line.payload ?? [])]));
  // The server events come from `rows` and the Firebase items from `items`. Nothing here compares
  // the two lists, so the caller must keep them in step.
  sendEventPerRow('customer_remove_from_cart', rows);
  sendToFirebase('logRemoveFromCart', {
    currency: getCartCurrency(),
    items: firebaseItems,
    value: getTotalValue(firebaseItems),
  });
}

export function trackMultiProductImpressions({
  currencyCode,
  rows = [],
  totalPrice,
}: {
  currencyCode?: string | null;
  rows?: ProductRow[];
  totalPrice?: number | string | null;
} = {}) {
  if (!rows.length) return;
  const skuCodes = rows.map(({ skuCode }) => skuCode);
  sendToServer('product_impressions', { eventData: { skuCodes } });
  // An empty currency code also falls back to the cart's currency, because `||` skips empty
  // strings.
  logEvent('fb_mobile_content_view', Number(totalPrice || 0), {
    ...toFacebookContent(skuCodes),
    fb_currency: currencyCode || getCartCurrency(),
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
  // The same search text is called `keyword` for the server and `searchTerm` for Firebase. A
  // missing or empty type becomes "quick_search".
  sendToServer('customer_search_product', {
    eventData: { type: type || 'quick_search', keyword: keywords, totalCount },
  });
  sendToFirebase('logViewSearchResults', { searchTerm: keywords });
}

export function trackProductView({
  currencyCode = getCartCurrency(),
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
  // The SKU's price wins over the product's price unless it is missing or 0. With an SKU price of
  // 0 and a product price of 120, the value is 120.
  const value = Number(sku?.sellPrice || product?.sellPrice || 0);
  sendToServer('product_view', {
    productId: product?.id,
    colorOptionId: sku?.colorOptionId,
    sizeOptionId: sku?.sizeOptionId,
    refererProductId,
    eventData,
  });
  logEvent('fb_mobile_content_view', value, {
    fb_content_type: 'product',
    fb_content_id: sku?.code,
    fb_currency: currencyCode,
  });
  sendToFirebase('logViewItem', {
    currency: currencyCode,
    items: [mapItem({ sku, product, quantity: 1 })],
    value,
  });
}
