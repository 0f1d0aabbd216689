import type { Cart } from '../state/records';
import type { Shop } from '../state/shop';
import { shortHash } from '../wire/checksums';
import { money, words } from '../wire/text';

const type = (id: number, code: string, en: string, zh: string, needs: string) => ({
  id,
  code,
  name: words(en, zh),
  requireDeliveryAddress: needs.includes('address'),
  requireCourierService: needs.includes('courier'),
  requirePickupStore: needs.includes('store'),
});

export const deliveryTypes = [
  type(1, 'shipped_from_warehouse', 'Home delivery', '送貨上門', 'address courier'),
  type(2, 'collect_at_store', 'Collect at a store', '門市自取', 'store'),
  type(3, 'delivered_by_store', 'Delivery by the restaurant', '餐廳外送', 'address courier store'),
  type(4, 'take_home', 'Served at your table', '送到您的枱', ''),
  type(5, 'electronic_purchase', 'Added to your membership', '直接加入會籍', ''),
];

export const offeredTypes: Record<string, string[]> = {
  ecom: ['shipped_from_warehouse', 'collect_at_store'],
  delivery: ['delivered_by_store'],
  take_away: ['collect_at_store'],
  dine_in: ['take_home'],
  membership_upgrade: ['electronic_purchase'],
};

export const deliveryTypeOf = (code: string) => deliveryTypes.find((one) => one.code === code);

export function cartView(cart: Cart, _shop: Shop) {
  const deliveryType = deliveryTypeOf(cart.shipment.deliveryType);
  return {
    id: cart.id,
    checksum: shortHash([cart.referenceNumber, cart.version]),
    state: cart.state,
    referenceNumber: cart.referenceNumber,
    createdAt: cart.createdAt,
    cartUpdatedAt: cart.updatedAt,
    isGuest: cart.userId === null,
    currencyCode: 'HKD',
    physicalStoreId: null,
    billingAddressId: null,
    consumer: null,
    meta: cart.meta,
    cartMaxNumOfSku: 20,
    cartMaxNumOfQty: 50,
    cartMaxNumOfQtyPerSku: 10,
    availableDeliveryTypes: offeredTypes[cart.channel]?.map(deliveryTypeOf),
    cartLineProperties: [],
    cartShipments: [
      {
        id: cart.shipment.id,
        deliveryType,
        deliveryTypeId: deliveryType?.id,
        deliveryAddress: null,
        pickupStore: null,
        courierService: null,
        deliveryAddressId: null,
        pickupStoreId: null,
        courierServiceId: null,
        deliveryTimeSlotId: null,
        deliveryDate: null,
        inventoryStore: { id: 'warehouse', code: 'warehouse' },
        usableFields: [],
        requiredFields: [],
      },
    ],
    cartCouponTokens: [],
    priceDetails: {
      subtotalPrice: money(0),
      deliveryFee: money(0),
      serviceCharge: money(0),
      totalPrice: money(0),
      totalLoyaltyPoints: money(0),
      discountGroup: [],
      voucherAmount: [],
    },
    validationErrors: {},
  };
}
