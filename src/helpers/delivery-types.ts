import type { DeliveryType } from '@/core/records';

const DELIVERY_TYPES: Omit<DeliveryType, 'id'>[] = [
  {
    code: 'take_home',
    name: 'Take home',
    requireDeliveryAddress: false,
    requireCourierService: false,
    requirePickupStore: false,
  },
  {
    code: 'collect_at_store',
    name: 'Collect at store',
    requireDeliveryAddress: false,
    requireCourierService: false,
    requirePickupStore: true,
  },
  {
    code: 'delivered_by_store',
    name: 'Delivered by store',
    requireDeliveryAddress: true,
    requireCourierService: true,
    requirePickupStore: true,
  },
  {
    code: 'shipped_from_warehouse',
    name: 'Shipped from warehouse',
    requireDeliveryAddress: true,
    requireCourierService: true,
    requirePickupStore: false,
  },
];

/** Returns the delivery type with this code. If `type` is already a delivery type, returns it unchanged. */
export const resolveDeliveryType = <T>(type: T) =>
  typeof type === 'string' ? DELIVERY_TYPES.find(({ code }) => code === type) : type;
