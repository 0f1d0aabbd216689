/*
 * Describes how orders reach the customer: delivery types, the channels that offer them, courier
 * services and time slots. A channel lists delivery type codes, a code leads to the shipment
 * fields that the type asks for, and a courier service names the delivery type it belongs to.
 * These links are plain strings that the compiler doesn't check, so a renamed code must be changed
 * everywhere.
 */
import { defineText, type Text } from '../wire/text';

export interface DeliveryType {
  id: number;
  code: string;
  name: Text;
  /**
   * The shipment fields of this delivery type. Fields marked `needs` are always required. Fields marked
   * `takes` are required only if the customer selects the `planned` courier service.
   */
  fields: Record<string, 'takes' | 'needs'>;
}

/**
 * Without `as const` the values would widen to `string` and no longer fit the type of `fields`.
 */
const courierDeliveryFields = { delivery_address_id: 'needs', courier_service_id: 'needs' } as const;

const deliveryTypes: DeliveryType[] = [
  {
    id: 1,
    code: 'shipped_from_warehouse',
    name: defineText('Home delivery', '送貨上門'),
    fields: { ...courierDeliveryFields, delivery_date: 'takes', delivery_time_slot_id: 'takes' },
  },
  {
    id: 2,
    code: 'collect_at_store',
    name: defineText('Collect at a store', '分店自取'),
    fields: { pickup_store_id: 'needs' },
  },
  {
    id: 3,
    code: 'delivered_by_store',
    name: defineText('Delivery by the restaurant', '餐廳外送'),
    fields: { ...courierDeliveryFields, pickup_store_id: 'needs' },
  },
  { id: 4, code: 'take_home', name: defineText('Served at your table', '送到您的枱'), fields: {} },
  {
    id: 5,
    code: 'electronic_purchase',
    name: defineText('Added to your membership', '直接加入會籍'),
    fields: {},
  },
];

/**
 * Expects one of the codes listed above. The cast removes `undefined` from the result type, so the
 * compiler won't point out an unknown code.
 */
export const getDeliveryType = (code: string) =>
  deliveryTypes.find((type) => type.code === code) as DeliveryType;

/** Codes of the delivery types that each channel offers. New carts start with the first delivery type. */
export const deliveryTypesByChannel: Record<string, string[]> = {
  ecom: ['shipped_from_warehouse', 'collect_at_store'],
  delivery: ['delivered_by_store'],
  take_away: ['collect_at_store'],
  dine_in: ['take_home'],
  membership_upgrade: ['electronic_purchase'],
};

export interface CourierService {
  id: number;
  code: string;
  name: Text;
  summary: Text;
  fee: number;
  /**
   * The subtotal from which the fee is dropped. Standard delivery costs HK$40, but nothing from
   * HK$500. Without a value, no such limit is set.
   */
  freeFromSubtotal?: number;
  /**
   * The smallest subtotal that the service is meant for, such as HK$200 for `planned`.
   */
  minimumSubtotal?: number;
  /**
   * The code of a delivery type, not its id. Several services can share one, as `standard` and
   * `planned` do.
   */
  deliveryType: string;
}

export const courierServices: CourierService[] = [
  {
    id: 1,
    code: 'standard',
    name: defineText('Standard delivery', '標準送貨'),
    summary: defineText(
      'HK$40, free from HK$500. Two to three working days.',
      'HK$40，滿 HK$500 免運費。二至三個工作天。',
    ),
    fee: 40,
    freeFromSubtotal: 500,
    deliveryType: 'shipped_from_warehouse',
  },
  {
    id: 2,
    code: 'planned',
    name: defineText('On a day you choose', '指定日期送貨'),
    summary: defineText(
      'HK$60. You choose day and time, for orders of HK$200 or more.',
      'HK$60。自選日期及時段，訂單須滿 HK$200。',
    ),
    fee: 60,
    minimumSubtotal: 200,
    deliveryType: 'shipped_from_warehouse',
  },
  {
    id: 3,
    code: 'rider',
    name: defineText('By bicycle', '單車外送'),
    summary: defineText('HK$25. About 35 minutes.', 'HK$25。約 35 分鐘。'),
    fee: 25,
    deliveryType: 'delivered_by_store',
  },
];

/**
 * Accepts null for a choice not yet made. No service has that id, so the result is undefined, just
 * as for an unknown id.
 */
export const findCourierService = (id: number | null) => courierServices.find((service) => service.id === id);

/**
 * Each slot starts when the one before it ends. The label repeats the two times as text, so change
 * them together.
 */
export const deliveryTimeSlots = [
  { id: 1, label: '09:00 – 13:00', fromTime: '09:00', toTime: '13:00' },
  { id: 2, label: '13:00 – 18:00', fromTime: '13:00', toTime: '18:00' },
  { id: 3, label: '18:00 – 21:00', fromTime: '18:00', toTime: '21:00' },
];
