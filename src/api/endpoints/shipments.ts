import { joined } from '../builders/build';
import * as build from '../builders/shipments';
import type { Query } from '../client';
import { type Arguments, endpoint, type Id } from '../endpoint';
import { wholeList } from '../whole-list';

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
  lists: 'courierServices',
  request: offered('courier_services'),
});

export const fetchAvailableDeliveryDates = endpoint('fetchAvailableDeliveryDates', {
  gives: 'dates',
  isPayload: Array.isArray,
  request: offered('delivery_dates'),
});

/** The time slots of the date that the shipment has. */
export const fetchAvailableDeliveryTimeSlots = endpoint('fetchAvailableDeliveryTimeSlots', {
  gives: 'deliveryTimeSlots',
  isPayload: Array.isArray,
  request: offered('delivery_time_slots'),
});

export const fetchAvailablePickupStores = endpoint('fetchAvailablePickupStores', {
  lists: 'stores',
  request: offered('pickup_stores'),
});

export const fetchAvailablePickupStoresAll = wholeList('stores', fetchAvailablePickupStores);

export const fetchCartShipmentAvailablePickupStores = endpoint('fetchCartShipmentAvailablePickupStores', {
  gives: 'stores',
  isPayload: Array.isArray,
  request: ({ id, params }: { id: Id; params?: Query }) => ({
    path: ['cart_shipments', { id }, 'available_pickup_stores'],
    query: params,
  }),
});

export const fetchCartShipmentCourierServices = endpoint('fetchCartShipmentCourierServices', {
  gives: 'courierServices',
  isPayload: Array.isArray,
  request: ({ id }: { id: Id }) => ({
    path: ['cart_shipments', { id }, 'available_courier_services'],
    query: { schemaVersion: '2020-07-20' },
  }),
});

/** Calls the staff to a table. */
export const createAssistanceRequests = endpoint('createAssistanceRequests', {
  method: 'post',
  gives: 'assistanceRequest',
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
    query: { includes: joined(includes) },
    body: { data: { assistanceRequest: { cartId, storeId, assistanceReasonId, assistanceReasonRemark } } },
  }),
});

export const fetchOperationReasons = endpoint('fetchOperationReasons', {
  lists: 'operationReasons',
  builders: {
    default: build.fetchOperationReasonsParams,
    assistance: build.fetchOperationReasonsAssistanceParams,
  },
  request: ({ page = 1, pageSize = 25, includes, type, ...query }: Arguments) => ({
    path: ['operation_reasons'],
    type,
    query: { page, pageSize, includes: joined(includes), pageCountless: true, ...query },
  }),
});
