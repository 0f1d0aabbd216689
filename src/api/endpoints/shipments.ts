/*
 * Builds the requests for what a cart shipment can use, such as couriers, dates, time slots and
 * pickup stores, and for calling staff to a table. The shipment lookups mostly share one path
 * builder and differ in how the response is read: as a paged list, or as a plain array under one
 * key. An assistance request needs a reason ID, which comes from the operation reasons.
 */
import { joinWithCommas } from '../builders/build';
import * as build from '../builders/shipments';
import type { Query } from '../client';
import { createFetchAll } from '../create-fetch-all';
import { type Arguments, createEndpoint, type Id } from '../endpoint';

interface ShipmentArguments {
  /** ID of the cart shipment. */
  id: Id;
  /**
   * The first page is 1, which is also the default.
   */
  page?: number;
}

/**
 * The outer call fixes the resource and the inner function runs for each request. For
 * `pickup_stores` and ID 5 without a page, the last path segment is `available_pickup_stores` and
 * the query is `{ page: 1 }`.
 */
const createAvailabilityRequestBuilder =
  (resource: string) =>
  ({ id, page = 1 }: ShipmentArguments) => ({
    path: ['cart_shipments', { id }, `available_${resource}`],
    query: { page },
  });

export const fetchAvailableCourierServices = createEndpoint('fetchAvailableCourierServices', {
  listKey: 'courierServices',
  request: createAvailabilityRequestBuilder('courier_services'),
});

/**
 * The value under `dates` is an array, so `Array.isArray` is the validity check. An empty array
 * also passes.
 */
export const fetchAvailableDeliveryDates = createEndpoint('fetchAvailableDeliveryDates', {
  recordKey: 'dates',
  isRecordValid: Array.isArray,
  request: createAvailabilityRequestBuilder('delivery_dates'),
});

/** Fetches the time slots for the shipment's delivery date. */
export const fetchAvailableDeliveryTimeSlots = createEndpoint('fetchAvailableDeliveryTimeSlots', {
  recordKey: 'deliveryTimeSlots',
  isRecordValid: Array.isArray,
  request: createAvailabilityRequestBuilder('delivery_time_slots'),
});

export const fetchAvailablePickupStores = createEndpoint('fetchAvailablePickupStores', {
  listKey: 'stores',
  request: createAvailabilityRequestBuilder('pickup_stores'),
});

/**
 * The key must match the `listKey` of the endpoint that is passed in.
 */
export const fetchAvailablePickupStoresAll = createFetchAll('stores', fetchAvailablePickupStores);

/**
 * Uses the same path as `fetchAvailablePickupStores`, but reads `stores` as one array value.
 */
export const fetchCartShipmentAvailablePickupStores = createEndpoint(
  'fetchCartShipmentAvailablePickupStores',
  {
    recordKey: 'stores',
    isRecordValid: Array.isArray,
    // `params` becomes the whole query, so no default page is added here.
    request: ({ id, params }: { id: Id; params?: Query }) => ({
      path: ['cart_shipments', { id }, 'available_pickup_stores'],
      query: params,
    }),
  },
);

/**
 * Uses the same path as `fetchAvailableCourierServices`, but asks for a specific schema version,
 * sends no page and expects a plain array.
 */
export const fetchCartShipmentCourierServices = createEndpoint('fetchCartShipmentCourierServices', {
  recordKey: 'courierServices',
  isRecordValid: Array.isArray,
  request: ({ id }: { id: Id }) => ({
    path: ['cart_shipments', { id }, 'available_courier_services'],
    query: { schemaVersion: '2020-07-20' },
  }),
});

/** Calls the staff to the customer's table. */
export const createAssistanceRequests = createEndpoint('createAssistanceRequests', {
  method: 'post',
  recordKey: 'assistanceRequest',
  builders: build.createAssistanceRequestsParams,
  // An omitted remark is sent as an empty string, because the default applies to undefined. A null
  // remark stays null.
  request: ({
    cartId,
    storeId,
    assistanceReasonId,
    assistanceReasonRemark = '',
    includes,
    type,
  }: Arguments & {
    cartId?: Id;
    storeId?: Id;
    assistanceReasonId?: Id;
    assistanceReasonRemark?: string;
  }) => ({
    path: ['assistance_requests'],
    type,
    query: { includes: joinWithCommas(includes) },
    body: { data: { assistanceRequest: { cartId, storeId, assistanceReasonId, assistanceReasonRemark } } },
  }),
});

export const fetchOperationReasons = createEndpoint('fetchOperationReasons', {
  listKey: 'operationReasons',
  builders: {
    default: build.fetchOperationReasonsParams,
    assistance: build.fetchOperationReasonsAssistanceParams,
  },
  // `page`, `pageSize`, `includes` and `type` are taken out first. What remains is spread last, so
  // a caller's `pageCountless: false` replaces the default.
  request: ({ page = 1, pageSize = 25, includes, type, ...query }: Arguments) => ({
    path: ['operation_reasons'],
    type,
    query: { page, pageSize, includes: joinWithCommas(includes), pageCountless: true, ...query },
  }),
});
