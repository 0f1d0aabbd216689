/*
 * Runs `addGuestProducts` against the real `stateStore`, with the cart read and write replaced by
 * spies. Each table row varies one condition that decides whether the guest cart's line is sent to
 * the member's cart.
 */
import { refreshOrderMethodAction, resumeCartsAction } from '@/core/actions';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import * as queue from './cart-queue';
import * as writes from './cart-writes';
import { addGuestProducts } from './guest-products';

const line = { id: 5, skuId: 10, quantity: 2, isMainProperty: true };

test.each<[string, Partial<Cart>, string, string, boolean]>([
  ["adds a guest cart's products to the member's cart", {}, 'member', 'retail', true],
  [
    'adds no guest products while an unpaid order locks the cart',
    { awaitConfirmOrder: { id: 1 } },
    'member',
    'retail',
    false,
  ],
  ['adds no guest products to a cart that is no longer current', {}, 'other', 'retail', false],
  ['adds no guest products to a dine-in cart', {}, 'member', 'dineIn', false],
])('%s', async (_title, cartFields, currentCartId, commerceType, areProductsAdded) => {
  const { dispatch } = stateStore;
  dispatch(refreshOrderMethodAction({ commerceChannel: 'shipping', commerceType }));
  // Seeds the guest list for each row, because a successful run dispatches `forgetGuestCartAction`
  // for this channel.
  dispatch(
    resumeCartsAction({
      cart: {},
      cartIds: { shipping: currentCartId },
      guestCartIds: { shipping: ['guest'] },
    }),
  );
  const guestCart = { id: 'guest', cartLineProperties: [line] };
  jest.spyOn(queue, 'readCart').mockResolvedValue({ cart: guestCart });
  const addCartItems = jest.spyOn(writes, 'addCartItems').mockResolvedValue({ cart: guestCart });
  // `spyOn` returns an existing spy unchanged, so calls from an earlier row could otherwise be
  // counted here.
  addCartItems.mockClear();
  await addGuestProducts({ cart: { id: 'member', ...cartFields } }, {});
  const items = [{ skuId: 10, quantity: 2, quantityMode: 'fixed' }];
  // Array lengths must match, so `[]` requires that no call was made, while extra item fields such
  // as `isMainProperty` are tolerated.
  expect(addCartItems.mock.calls).toMatchObject(areProductsAdded ? [[{ cartId: 'member', items }]] : []);
});
