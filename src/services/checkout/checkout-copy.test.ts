import { refreshOrderMethodAction, resumeCartsAction } from '@/core/actions';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { CartService } from '../cart/cart-service';
import { findCheckoutCopy, saveCheckoutCopy } from './checkout-copy';
import { CheckoutService } from './checkout-service';

const { dispatch } = stateStore;
const HOME = { id: 1, isPrimary: true, isBilling: true };
const OFFICE = { id: 2 };

const sentTo = (deliveryAddressId?: number) => [
  { id: 7, deliveryAddressId, usableFields: ['delivery_address_id'] },
];
const choose = (address?: { id: number }) =>
  dispatch(refreshOrderMethodAction({ commerceChannel: 'shipping', deliveryAddress: address ?? {} }));

beforeEach(() => {
  dispatch({ type: 'USER_ADDRESSES_CHANGED', deliveryAddresses: [HOME, OFFICE] });
  dispatch(resumeCartsAction({ cart: {}, cartIds: { shipping: 'cart' }, guestCartIds: {} }));
});

test.each([
  ['the chosen address', OFFICE, 2],
  ['the default address without a choice', undefined, 1],
])('a parcel goes to %s', async (_, chosen, deliveryAddressId) => {
  choose(chosen);
  const write = jest.spyOn(CartService, 'updateCart').mockResolvedValue({ cart: { id: 'copy' } });
  await CheckoutService.setDefaultDeliveryAndBillingAddress({ cartId: 'copy', shipments: sentTo() });
  expect(write.mock.lastCall?.[0].actions).toMatchObject([
    { id: 7, deliveryAddressId },
    { billingAddressId: 1 },
  ]);
});

test.each([
  ['is used again', 1, undefined, undefined, true],
  ['for an earlier default address is not', 2, undefined, undefined, false],
  ['for an address that was chosen is', 2, OFFICE, undefined, true],
  ['for the address of the cart is', 2, undefined, 2, true],
])('the copy of an unchanged cart %s', async (_, copyTo, chosen, cartTo, isFound) => {
  choose(chosen);
  const cart: Cart = { id: 'cart', cartShipments: sentTo(cartTo) };
  const copy: Cart = { id: 'copy', cartShipments: sentTo(copyTo) };
  jest.spyOn(CheckoutService, 'findIsolatedCart').mockResolvedValue({ cart: copy });
  saveCheckoutCopy(cart, copy);
  expect(await findCheckoutCopy(cart)).toBe(isFound ? copy : undefined);
});
