import { joinWithCommas } from '../builders/build';
import * as build from '../builders/shipments';
import type { Query } from '../client';
import { createFetchAll } from '../create-fetch-all';
import { type Arguments, endpoint, type Id } from '../endpoint';

interface OfShipment {
  /** The cart shipment. */
  id: Id;
  page?: number;
}

const offered =
  (what: string) =>
  ({ id, page = 1 }: OfShipment) => ({
    path: ['cart_shipments', { id }, `available_${what}`],
    query: { page },
  });

export const fetchAvailableCourierServices = endpoint('fetchAvailableCourierServices', {
  listKey: 'courierServices',
  request: offered('courier_services'),
});

export const fetchAvailableDeliveryDates = endpoint('fetchAvailableDeliveryDates', {
  recordKey: 'dates',
  isRecordValid: Array.isArray,
  request: offered('delivery_dates'),
});

/** The time slots of the date that the shipment has. */
export const fetchAvailableDeliveryTimeSlots = endpoint('fetchAvailableDeliveryTimeSlots', {
  recordKey: 'deliveryTimeSlots',
  isRecordValid: Array.isArray,
  request: offered('delivery_time_slots'),
});

export const fetchAvailablePickupStores = endpoint('fetchAvailablePickupStores', {
  listKey: 'stores',
  request: offered('pickup_stores'),
});

export const fetchAvailablePickupStoresAll = createFetchAll('stores', fetchAvailablePickupStores);

export const fetchCartShipmentAvailablePickupStores = endpoint('fetchCartShipmentAvailablePickupStores', {
  recordKey: 'stores',
  isRecordValid: Array.isArray,
  request: ({ id, params }: { id: Id; params?: Query }) => ({
    path: ['cart_shipments', { id }, 'available_pickup_stores'],
    query: params,
  }),
});

export const fetchCartShipmentCourierServices = endpoint('fetchCartShipmentCourierServices', {
  recordKey: 'courierServices',
  isRecordValid: Array.isArray,
  request: ({ id }: { id: Id }) => ({
    path: ['cart_shipments', { id }, 'available_courier_services'],
    query: { schemaVersion: '2020-07-20' },
  }),
});

/** Calls the staff to a table. */
export const createAssistanceRequests = endpoint('createAssistanceRequests', {
  method: 'post',
  recordKey: 'assistanceRequest',
  builders: build.createAssistanceRequestsParams,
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

export const fetchOperationReasons = endpoint('fetchOperationReasons', {
  listKey: 'operationReasons',
  builders: {
    default: build.fetchOperationReasonsParams,
    assistance: build.fetchOperationReasonsAssistanceParams,
  },
  request: ({ page = 1, pageSize = 25, includes, type, ...query }: Arguments) => ({
    path: ['operation_reasons'],
    type,
    query: { page, pageSize, includes: joinWithCommas(includes), pageCountless: true, ...query },
  }),
});
