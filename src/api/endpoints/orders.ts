/*
 * Defines the requests for reading orders and bought items, assigning an order to a customer, and
 * cancelling or declining it. Orders can be read by ID or by reference number with the same
 * parameter builders. The payment endpoints read the same path as `fetchOrder` but ask only for
 * payment requests. Updates identify the order by its reference number and send a command in the
 * body.
 */
import type { SystemSetting } from '@/core/records';
import { getQueryFromSettings, joinWithCommas } from '../builders/build';
import * as build from '../builders/orders';
import { type Arguments, createEndpoint, type Id } from '../endpoint';

/**
 * Shared by both ways of fetching an order, so that an order has the same fields whether it is
 * found by ID or by reference number.
 */
const ORDER_PARAMS_BUILDERS = { default: build.fetchOrderParams, membership: build.fetchOrderMemberParams };

export const fetchOrder = createEndpoint('fetchOrder', {
  recordKey: 'order',
  builders: ORDER_PARAMS_BUILDERS,
  // Takes `type` out of the arguments and returns it beside `query`, so it is not among the query
  // values. All other arguments except `id` are.
  request: ({ id, type, ...query }: Arguments & { id: Id }) => ({ path: ['orders', { id }], type, query }),
});

export const fetchOrderByReferenceNumber = createEndpoint('fetchOrderByReferenceNumber', {
  recordKey: 'order',
  builders: ORDER_PARAMS_BUILDERS,
  request: ({ referenceNumber, type, ...query }: Arguments & { referenceNumber: Id }) => ({
    path: ['orders/by_reference_number', { referenceNumber }],
    type,
    query,
  }),
});

/**
 * `fetchOrderStatus` and `fetchOrderError` both use this function, so a change here affects both.
 * They send the same request under different endpoint names.
 */
const buildPaymentStatusRequest = ({ id, type }: { id: Id; type?: string | null }) => ({
  path: ['orders', { id }],
  type,
  query: { includes: 'orders.payment_requests' },
});

/** Fetches only the payment status of an order. */
export const fetchOrderStatus = createEndpoint('fetchOrderStatus', {
  recordKey: 'order',
  request: buildPaymentStatusRequest,
});

/** Fetches the reasons for a failed payment. They are in `errorMessages` of the order's payment requests. */
export const fetchOrderError = createEndpoint('fetchOrderError', {
  recordKey: 'order',
  request: buildPaymentStatusRequest,
});

export const fetchOrders = createEndpoint('fetchOrders', {
  listKey: 'orders',
  builders: build.fetchOrdersParams,
  request: ({ page = 1, ...query }: Arguments) => ({ path: ['orders'], query: { page, ...query } }),
});

/** Fetches one order item for each SKU that the customer has bought. */
export const fetchOwnedItems = createEndpoint('fetchOwnedItems', {
  listKey: 'orderItems',
  // The configured query is spread last and can override the defaults, including `includes`,
  // `skuDistinct` and `page`.
  request: ({ page = 1, settings }: { page?: number; settings?: SystemSetting[] }) => ({
    path: ['order_items'],
    query: {
      includes: joinWithCommas([
        'sku',
        'skus.color_option',
        'skus.meta',
        'skus.price_details',
        'skus.product',
        'skus.active_custom_labels',
        'skus.stock_level',
        'skus.size_option',
        'products.brands',
        'products.color_option_variant_type',
      ]),
      skuDistinct: 'sku',
      page,
      ...getQueryFromSettings(settings, 'order_items.index.owned_items'),
    },
  }),
});

/**
 * Assigns an order to the customer. Identifies the order by its reference number or by the content of a
 * scanned QR code (`rawData`).
 */
export const createOrderByReferenceNumber = createEndpoint('createOrderByReferenceNumber', {
  method: 'post',
  recordKey: 'order',
  // Either value is enough for the `required` check, and `||` makes an empty reference number fall
  // back to `rawData`. In the body, `null` becomes `undefined`, so the field is left out of the
  // JSON. If both values are given, both are sent.
  request: ({ referenceNumber, rawData }: { referenceNumber?: Id; rawData?: string | null }) => ({
    path: ['orders/assign_to_customer'],
    required: [{ referenceNumber: referenceNumber || rawData }],
    body: { data: { rawData: rawData ?? undefined, referenceNumber: referenceNumber ?? undefined } },
  }),
});

export const updateOrderByReferenceNumber = createEndpoint('updateOrderByReferenceNumber', {
  method: 'put',
  // Spreading `false` adds nothing, so the body contains only the matching command: "cancel" gives
  // `{ __cancel_order: {} }`. An action other than "cancel" or "decline" passes the `required`
  // check but sends empty data.
  request: ({ referenceNumber, action }: { referenceNumber: Id; action: string }) => ({
    path: ['orders/by_reference_number', { referenceNumber }],
    required: [{ action }],
    body: {
      data: {
        ...(action === 'cancel' && { __cancel_order: {} }),
        ...(action === 'decline' && { __try_decline_order: {} }),
      },
    },
  }),
});

export const updateDeclineOrder = createEndpoint('updateDeclineOrder', {
  method: 'put',
  // Sends the same command as `updateOrderByReferenceNumber` with the action "decline", but states
  // a schema version and needs no action argument.
  request: ({ referenceNumber }: { referenceNumber: Id }) => ({
    path: ['orders/by_reference_number', { referenceNumber }],
    body: { schema_version: '2017-08-24', data: { __try_decline_order: {} } },
  }),
});
