/*
 * Checks which cart changes follow from an order method, and what happens to the selected address
 * when the default address changes. The first table passes an order method and a cart straight to
 * `getOrderMethodActions` and compares the resulting actions. The second goes through the shared
 * `stateStore`: it dispatches addresses, order method and cart, calls `applyNewDefaultAddress`,
 * then reads the selected address back. Nothing resets the store between cases, so each one has to
 * write all three.
 */
import { refreshOrderMethodAction, updateDeliveryAddressesAction } from '@/core/actions';
import type { Cart, DeliveryAddress, Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { updateCartAction } from '../actions';
import { applyNewDefaultAddress, getOrderMethodActions } from './cart-order-method';

/**
 * `selectStoreApproach.deliveryAddress` makes the address and the store go out together without a
 * look at `usableFields`, so carts paired with this method don't list any.
 */
const deliveryMethod = {
  code: 'delivery',
  commerceChannel: 'delivery',
  deliveryType: 'delivered_by_store',
  store: { id: 101 },
  deliveryAddress: { id: 7 },
  selectStoreApproach: { deliveryAddress: true },
};
/**
 * Also registered below as the available order method, which makes `diningMode` a key that another
 * method in the `food` channel has to remove.
 */
const eatInMethod = { code: 'eatIn', commerceChannel: 'food', extraCartMeta: { diningMode: 'dine_in' } };
/**
 * Resolves to `ship` if the warehouse is selected, or if no store is selected and the warehouse
 * supplies the cart. Otherwise it resolves to `collect`.
 */
const shopMethod = { code: 'shop', deliveryType: 'collect', deliveryTypeForWarehouse: 'ship' };
const warehouse = { id: 'warehouse', code: 'warehouse' };

const createCart = (shipment: object, cart: object = {}) =>
  ({ cartShipments: [{ id: 1, ...shipment }], ...cart }) as Partial<Cart>;
const pickupShipment = { deliveryType: { code: 'collect' }, usableFields: ['pickup_store_id'] };
/**
 * Accepts an address but no pickup store. A store is still sent if the order method has no
 * delivery type, because the server may then choose one that needs it.
 */
const deliveryShipment = { deliveryType: { code: 'ship' }, usableFields: ['delivery_address_id'] };

// Each row holds the title, the order method, the cart and the expected actions. A shipment action
// repeats the delivery type even if only another field differs, as in the checkout row, where
// `ship` stays and address 7 is new.
test.each<[string, Json, Partial<Cart>, object[]]>([
  [
    'sets the address and the restaurant for a delivery',
    deliveryMethod,
    createCart({ deliveryType: { code: 'delivered_by_store' } }),
    [{ deliveryType: 'delivered_by_store', deliveryAddressId: 7, pickupStoreId: 101 }],
  ],
  [
    'returns no changes if the cart already matches the order method',
    deliveryMethod,
    createCart({ deliveryType: 'delivered_by_store', deliveryAddressId: 7, pickupStoreId: 101 }),
    [],
  ],
  [
    'switches from collection to shipping if the warehouse is selected',
    { ...shopMethod, store: warehouse },
    createCart(pickupShipment),
    [{ deliveryType: 'ship' }],
  ],
  [
    'switches from shipping to collection if a store is selected',
    { ...shopMethod, store: { id: 5 }, deliveryAddress: { id: 7 } },
    createCart({ ...deliveryShipment, inventoryStore: warehouse }),
    [{ deliveryType: 'collect', pickupStoreId: 5 }],
  ],
  [
    'sets the pickup store if the server does not list the accepted fields',
    { code: 'shop', deliveryType: 'collect', store: { id: 5 }, deliveryAddress: { id: 7 } },
    createCart({ deliveryType: 'collect' }),
    [{ deliveryType: 'collect', pickupStoreId: 5 }],
  ],
  [
    'lets the server choose the delivery type if the order method has none',
    { code: 'shop', store: { id: 5 } },
    createCart(deliveryShipment),
    [{ pickupStoreId: 5 }],
  ],
  [
    'sets no pickup store if the delivery type does not accept one',
    { code: 'shop', deliveryType: 'ship', store: { id: 5 } },
    createCart(deliveryShipment),
    [],
  ],
  [
    'ships to the address that was selected at checkout',
    { ...shopMethod, store: warehouse, deliveryAddress: { id: 7 } },
    createCart(deliveryShipment),
    [{ deliveryType: 'ship', deliveryAddressId: 7 }],
  ],
  [
    'ignores the selected address if the customer collects the order',
    { ...shopMethod, store: { id: 5 }, deliveryAddress: { id: 7 } },
    createCart({ ...pickupShipment, pickupStoreId: 5 }),
    [],
  ],
  [
    "adds the order method's metadata to the cart",
    eatInMethod,
    createCart({}),
    [{ mergeMeta: { diningMode: 'dine_in' } }],
  ],
  [
    'ignores the key order when comparing metadata',
    { ...eatInMethod, extraCartMeta: { table: { zone: 'bar', seats: [1, 2] } } },
    createCart({}, { meta: { table: { seats: [1, 2], zone: 'bar' } } }),
    [],
  ],
  [
    "removes the previous order method's metadata from the cart",
    { code: 'plain', commerceChannel: 'food' },
    createCart({}, { meta: { diningMode: 'dine_in', note: 'Ring' } }),
    [{ removeMeta: ['dining_mode'] }],
  ],
  [
    'sets the only available delivery type if no order method is selected',
    {},
    createCart({}, { availableDeliveryTypes: [{ id: 1, code: 'ship' }] }),
    [{ deliveryType: 'ship' }],
  ],
  [
    'returns no changes for a dine-in cart',
    { ...deliveryMethod, commerceType: 'dineIn' },
    createCart({}),
    [],
  ],
])('%s', (_title, method, cart, expected) => {
  // Stale metadata is found through the registered methods of the same channel. That is why
  // `diningMode` is removed in the `plain` row, while `note`, which no registered method has,
  // stays.
  SystemSettingService.register({
    systemSettings: [{ name: 'theme.mobile.config', value: { availableOrderMethod: [eatInMethod] } }],
  });
  // Drops the action type, and the shipment ID below, so that the rows list only the fields that
  // change.
  const actions = getOrderMethodActions(cart, method).map(({ actionType, ...fields }) => {
    if (actionType !== 'update_cart_shipment') return fields;
    const { id, ...shipment } = fields as { id: number };
    return shipment;
  });
  expect(actions).toEqual(expected);
});

describe('when the default address changes from 1 to 2', () => {
  // With this method, a selected address other than the new default is cleared instead of
  // replaced.
  const storeDelivery = { selectStoreApproach: { deliveryAddress: true } };

  interface AddressCase {
    selectedId?: number;
    /**
     * Counts only if no address is selected, because the selected one takes precedence.
     */
    cartAddressId?: number;
    /** The fields of address 1. By default, it is the previous default address. */
    firstAddress?: Partial<DeliveryAddress>;
    /**
     * Left out if no address should be selected afterwards.
     */
    expectedId?: number;
  }

  test.each<[string, Json, AddressCase]>([
    ['clears the selected address if it determines the store', storeDelivery, { selectedId: 3 }],
    ['keeps the new default address if it is selected', storeDelivery, { selectedId: 2, expectedId: 2 }],
    ['replaces the previous default address of a shipment', {}, { selectedId: 1, expectedId: 2 }],
    [
      'replaces the previous default address even if only the cart contains it',
      {},
      { cartAddressId: 1, expectedId: 2 },
    ],
    [
      "replaces the customer's first address if there was no default address",
      {},
      { selectedId: 1, firstAddress: {}, expectedId: 2 },
    ],
    [
      "keeps a friend's address if there was no default address",
      {},
      { selectedId: 1, firstAddress: { firstName: 'Friend' }, expectedId: 1 },
    ],
    ['keeps any other address that was selected for a shipment', {}, { selectedId: 3, expectedId: 3 }],
    ['keeps any other address that only the cart contains', {}, { cartAddressId: 3 }],
  ])('%s', (_title, method, { selectedId, cartAddressId, firstAddress, expectedId }) => {
    const deliveryAddress = selectedId ? { id: selectedId } : {};
    // An empty `firstAddress` leaves no default address, so the previous one is found by name.
    // Address 1 then matches address 2, since neither has a name. With the name `Friend` it
    // doesn't match, address 3 is found instead, and the selected address 1 is kept.
    const addresses = [
      { id: 1, ...(firstAddress ?? { isPrimary: true }) },
      { id: 2 },
      { id: 3 },
    ] as DeliveryAddress[];
    // Has to come before `applyNewDefaultAddress`, which looks for the previous default address in
    // the stored list.
    stateStore.dispatch(updateDeliveryAddressesAction(addresses));
    stateStore.dispatch(refreshOrderMethodAction({ ...method, deliveryAddress }));
    stateStore.dispatch(updateCartAction(createCart({ deliveryAddressId: cartAddressId })));
    applyNewDefaultAddress(addresses[1]!);
    expect(stateStore.getState().orderMethod.orderMethod.deliveryAddress.id).toBe(expectedId);
  });
});
