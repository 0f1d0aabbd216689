/*
 * Checks which address a checkout ships to, when a saved checkout copy of a cart may be reused,
 * and which delivery type and store move from an old copy to a new one. The tests use the real
 * store and mock the service calls that would fetch or update a cart. The shared setup resets
 * addresses and cart IDs but not the order method, so the tests select an address or a store
 * themselves. The order of selecting, saving and looking up is part of what they check.
 */
import { refreshOrderMethodAction, resumeCartsAction } from '@/core/actions';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { CartService } from '../cart/cart-service';
import {
  changeLocationAtCheckout,
  findCheckoutCopy,
  getDeliveryToRestore,
  saveCheckoutCopy,
} from './checkout-copy';
import { CheckoutService } from './checkout-service';

const { dispatch } = stateStore;
/**
 * The default for both shipping and billing. The office has neither flag, so it is used when it is
 * selected or already set on a shipment.
 */
const HOME_ADDRESS = { id: 1, isPrimary: true, isBilling: true };
const OFFICE_ADDRESS = { id: 2 };

const createShipments = (deliveryAddressId?: number) => [
  { id: 7, deliveryAddressId, usableFields: ['delivery_address_id'] },
];
/**
 * Without an argument, an empty address clears the selection of an earlier test. The channel is
 * the one whose current cart is "cart" in the setup below.
 */
const selectAddress = (address?: { id: number }) =>
  dispatch(refreshOrderMethodAction({ commerceChannel: 'shipping', deliveryAddress: address ?? {} }));

beforeEach(() => {
  dispatch({ type: 'USER_ADDRESSES_CHANGED', deliveryAddresses: [HOME_ADDRESS, OFFICE_ADDRESS] });
  dispatch(resumeCartsAction({ cart: {}, cartIds: { shipping: 'cart' }, guestCartIds: {} }));
});

test.each([
  ['ships to the selected address', OFFICE_ADDRESS, 2],
  ['ships to the default address if none is selected', undefined, 1],
])('%s', async (_title, selectedAddress, deliveryAddressId) => {
  selectAddress(selectedAddress);
  const updateCart = jest.spyOn(CartService, 'updateCart').mockResolvedValue({ cart: { id: 'copy' } });
  await CheckoutService.setDefaultDeliveryAndBillingAddress({ cartId: 'copy', shipments: createShipments() });
  // The billing address stays 1 even when the parcel goes to the office. `toMatchObject` ignores
  // further fields but not the number or order of the actions, so the shipment must come before
  // the billing address.
  expect(updateCart.mock.lastCall?.[0].actions).toMatchObject([
    { id: 7, deliveryAddressId },
    { billingAddressId: 1 },
  ]);
});

// The columns after the title are the copy's address, the selected address, the cart's address and
// whether the copy is reused. With nothing selected and no address on the cart, the default
// address 1 is expected, so a copy that ships to 2 is discarded.
test.each([
  ['reuses the checkout copy of an unchanged cart', 1, undefined, undefined, true],
  ['discards a checkout copy that ships to a previous default address', 2, undefined, undefined, false],
  ['reuses a checkout copy that ships to the selected address', 2, OFFICE_ADDRESS, undefined, true],
  ['reuses a checkout copy that ships to the same address as the cart', 2, undefined, 2, true],
])('%s', async (_title, copyAddressId, selectedAddress, cartAddressId, isReused) => {
  selectAddress(selectedAddress);
  const cart: Cart = { id: 'cart', cartShipments: createShipments(cartAddressId) };
  const copy: Cart = { id: 'copy', cartShipments: createShipments(copyAddressId) };
  // The server returns the same copy that is saved below, so the outcome depends on the addresses
  // alone.
  jest.spyOn(CheckoutService, 'findIsolatedCart').mockResolvedValue({ cart: copy });
  saveCheckoutCopy(cart, copy);
  expect(await findCheckoutCopy(cart)).toBe(isReused ? copy : undefined);
});

// The first number is the address on the copy when it is saved, the second the one that the server
// returns later. The selection changes from home to office in every row, which must not matter to
// a copy without an address.
test.each([
  ['discards a checkout copy if the selected address has changed', 1, 1, false],
  [
    'reuses a checkout copy for a pickup even if the selected address has changed',
    undefined,
    undefined,
    true,
  ],
  ['discards a checkout copy if the server has added an address in the meantime', undefined, 1, false],
])('%s', async (_title, copyAddressId, latestAddressId, isReused) => {
  const cart: Cart = { id: 'cart', cartShipments: createShipments() };
  const copy: Cart = { id: 'copy', cartShipments: createShipments(latestAddressId) };
  jest.spyOn(CheckoutService, 'findIsolatedCart').mockResolvedValue({ cart: copy });
  // Must come before the save, so that the change to the office happens while the copy already
  // exists.
  selectAddress(HOME_ADDRESS);
  saveCheckoutCopy(cart, { ...copy, cartShipments: createShipments(copyAddressId) });
  selectAddress(OFFICE_ADDRESS);
  expect(await findCheckoutCopy(cart)).toBe(isReused ? copy : undefined);
});

describe('getDeliveryToRestore', () => {
  const HOME_DELIVERY = { id: 1, code: 'home' };
  const COLLECTION = { id: 2, code: 'collect' };
  const cart: Cart = { id: 'cart' };
  // Shipments name their type by ID, while a selection uses the code. The two are linked by
  // `availableDeliveryTypes`, where ID 2 is "collect".
  const createCopy = (id: string, availableDeliveryTypes = [HOME_DELIVERY, COLLECTION]): Cart => ({
    id,
    availableDeliveryTypes,
    cartShipments: [{ id: 7, deliveryTypeId: HOME_DELIVERY.id }],
  });
  const selectStore = (id: number) =>
    dispatch(refreshOrderMethodAction({ code: 'ecom', commerceChannel: 'shipping', store: { id } }));
  const selection = { deliveryType: 'collect', pickupStoreId: 3 };
  const savedCopy = { ...createCopy('old'), cartShipments: [{ id: 7, deliveryTypeId: 2, pickupStoreId: 3 }] };
  // Runs after the outer setup. Store 1 is the customer's choice before checkout and differs from
  // store 3, which is picked during checkout.
  beforeEach(() => selectStore(1));

  it('returns the delivery type and store of the previous copy, unless the new copy has them', () => {
    saveCheckoutCopy(cart, savedCopy, selection);
    expect(getDeliveryToRestore(cart, createCopy('new'))).toEqual(selection);
    expect(getDeliveryToRestore(cart, { ...savedCopy, id: 'new' })).toBeUndefined();
  });

  it('returns a delivery type that is still being saved, without the store of the previous one', () => {
    // The saved copy still has "collect" while the selection already says "home". Store 3 belongs
    // to the collection, so it must not come back with the new type.
    saveCheckoutCopy(cart, savedCopy, { deliveryType: 'home', pickupStoreId: 3 });
    expect(getDeliveryToRestore(cart, { ...savedCopy, id: 'new' })).toEqual({ deliveryType: 'home' });
  });

  it('ignores a delivery type that the cart already had or that had no alternative', () => {
    // The cart itself already ships "home", so selecting it at checkout was no change worth
    // restoring.
    const sourceCart = { ...cart, cartShipments: [{ id: 6, deliveryType: HOME_DELIVERY }] };
    saveCheckoutCopy(sourceCart, createCopy('old'), { deliveryType: 'home' });
    expect(getDeliveryToRestore(cart, { ...savedCopy, id: 'new' })).toBeUndefined();
    // Here "home" is the one available type, so it doesn't count as a choice either.
    saveCheckoutCopy(cart, createCopy('old', [HOME_DELIVERY]), { deliveryType: 'home' });
    expect(getDeliveryToRestore(cart, { ...savedCopy, id: 'new' })).toBeUndefined();
  });

  it('ignores the previous copy if a link has selected another store during checkout', () => {
    saveCheckoutCopy(cart, savedCopy, selection);
    selectStore(2);
    // Saving again after the switch to store 2 must not make the old selection valid for that
    // store.
    saveCheckoutCopy(cart, savedCopy, selection);
    expect(getDeliveryToRestore(cart, createCopy('new'))).toBeUndefined();
  });

  it('ignores a store from checkout only if the customer has selected another one since', () => {
    saveCheckoutCopy(cart, savedCopy, selection);
    // Puts store 3 into the order method as a checkout choice, so the selection survives.
    // Selecting store 1 afterwards ends it, even though store 1 was also selected when the copy
    // was saved.
    changeLocationAtCheckout({ store: { id: selection.pickupStoreId } });
    expect(getDeliveryToRestore(cart, createCopy('new'))).toEqual(selection);
    selectStore(1);
    expect(getDeliveryToRestore(cart, createCopy('new'))).toBeUndefined();
  });
});
