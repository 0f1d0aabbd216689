/*
 * Checks which changes a chosen order method still asks of a cart. Each row passes a method and a
 * cart straight to `getOrderMethodActions`, so the stored order method plays no part, and compares
 * the resulting actions without their type and shipment ID. The settings registered before each
 * call matter for entries that an earlier method left in the cart's meta.
 */
import type { Cart, Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { getOrderMethodActions } from './order-method-cart';

/**
 * The address decides on the store here, so both IDs are expected although the rows' shipments
 * list no `usableFields`.
 */
const lunch = {
  code: 'delivery',
  commerceChannel: 'delivery',
  deliveryType: 'delivered_by_store',
  store: { id: 101 },
  deliveryAddress: { id: 7 },
  selectStoreApproach: { deliveryAddress: true },
};
const eatIn = { code: 'eatIn', commerceChannel: 'food', extraCartMeta: { diningMode: 'dine_in' } };
/**
 * Store 5 gives "collect", while the online store gives "ship". The method's own store counts
 * before the shipment's `inventoryStore`, so store 5 still collects from a cart that the warehouse
 * supplies.
 */
const both = { code: 'shop', deliveryType: 'collect', deliveryTypeForWarehouse: 'ship' };
const online = { id: 'warehouse', code: 'warehouse' };

const cartWith = (shipment: object, cart: object = {}) =>
  ({ cartShipments: [{ id: 1, ...shipment }], ...cart }) as Partial<Cart>;
/**
 * `usableFields` matters once the delivery type is settled. When the type changes, the store is
 * sent even if the current type doesn't list it: going from `ships` to "collect" with store 5
 * sends `pickupStoreId: 5`.
 */
const collects = { deliveryType: { code: 'collect' }, usableFields: ['pickup_store_id'] };
const ships = { deliveryType: { code: 'ship' }, usableFields: ['delivery_address_id'] };

test.each<[string, Json, Partial<Cart>, object[]]>([
  [
    'a delivery names address and restaurant',
    lunch,
    cartWith({ deliveryType: { code: 'delivered_by_store' } }),
    [{ deliveryType: 'delivered_by_store', deliveryAddressId: 7, pickupStoreId: 101 }],
  ],
  [
    'a cart that holds all of it is left alone',
    lunch,
    cartWith({ deliveryType: 'delivered_by_store', deliveryAddressId: 7, pickupStoreId: 101 }),
    [],
  ],
  ['the online store ships', { ...both, store: online }, cartWith(collects), [{ deliveryType: 'ship' }]],
  [
    'another store of the same method does not',
    { ...both, store: { id: 5 } },
    cartWith({ ...ships, inventoryStore: online }),
    [{ deliveryType: 'collect', pickupStoreId: 5 }],
  ],
  [
    'the server chooses the type for a store when the method names none',
    { code: 'shop', store: { id: 5 } },
    cartWith(ships),
    [{ pickupStoreId: 5 }],
  ],
  [
    'a type that takes no store is not asked to',
    { code: 'shop', deliveryType: 'ship', store: { id: 5 } },
    cartWith(ships),
    [],
  ],
  [
    'a parcel goes to the address that was chosen at checkout',
    { ...both, store: online, deliveryAddress: { id: 7 } },
    cartWith(ships),
    [{ deliveryType: 'ship', deliveryAddressId: 7 }],
  ],
  [
    'which a collection ignores',
    { ...both, store: { id: 5 }, deliveryAddress: { id: 7 } },
    cartWith({ ...collects, pickupStoreId: 5 }),
    [],
  ],
  ['the method’s own entries', eatIn, cartWith({}), [{ mergeMeta: { diningMode: 'dine_in' } }]],
  [
    'a record among them counts by what it holds',
    { ...eatIn, extraCartMeta: { table: { zone: 'bar', seats: [1, 2] } } },
    cartWith({}, { meta: { table: { seats: [1, 2], zone: 'bar' } } }),
    [],
  ],
  [
    'those of the method before it go',
    { code: 'plain', commerceChannel: 'food' },
    cartWith({}, { meta: { diningMode: 'dine_in', note: 'Ring' } }),
    [{ removeMeta: ['dining_mode'] }],
  ],
  [
    'without a method, the only type',
    {},
    cartWith({}, { availableDeliveryTypes: [{ id: 1, code: 'ship' }] }),
    [{ deliveryType: 'ship' }],
  ],
  ['a table’s cart belongs to the table', { ...lunch, commerceType: 'dineIn' }, cartWith({}), []],
])('%s', (_, method, cart, expected) => {
  // `eatIn` has the same channel as the method "plain", so its `diningMode` counts as left over
  // and is removed as "dining_mode". No registered method has a `note`, so that entry stays.
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { availableOrderMethod: [eatIn] } }],
  });
  const actions = getOrderMethodActions(cart, method).map(({ actionType, ...fields }) => {
    if (actionType !== 'update_cart_shipment') return fields;
    // The ID is the 1 from `cartWith` and says nothing about the method.
    const { id, ...shipment } = fields as { id: number };
    return shipment;
  });
  expect(actions).toEqual(expected);
});
