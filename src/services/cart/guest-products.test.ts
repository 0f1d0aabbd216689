import { refreshOrderMethodAction, resumeCartsAction } from '@/core/actions';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import * as queue from './cart-queue';
import * as writes from './cart-writes';
import { withGuestProducts } from './guest-products';

const line = { id: 5, skuId: 10, quantity: 2, isMainProperty: true };

test.each<[string, Partial<Cart>, string, string, boolean]>([
  ['joins the cart from before', {}, 'member', 'retail', true],
  [
    'waits while an order of that cart is unpaid',
    { awaitConfirmOrder: { id: 1 } },
    'member',
    'retail',
    false,
  ],
  ['does not go into a cart that is no longer the current one', {}, 'other', 'retail', false],
  ['does not go to a table', {}, 'member', 'dineIn', false],
])('what a guest has chosen %s', async (_, more, current, commerceType, isAdded) => {
  const { dispatch } = stateStore;
  dispatch(refreshOrderMethodAction({ commerceChannel: 'shipping', commerceType }));
  dispatch(
    resumeCartsAction({ cart: {}, cartIds: { shipping: current }, guestCartIds: { shipping: ['guest'] } }),
  );
  const guest = { id: 'guest', cartLineProperties: [line] };
  jest.spyOn(queue, 'readCart').mockResolvedValue({ cart: guest });
  const add = jest.spyOn(writes, 'addCartItems').mockResolvedValue({ cart: guest });
  add.mockClear();
  await withGuestProducts({ cart: { id: 'member', ...more } }, {});
  const items = [{ skuId: 10, quantity: 2, quantityMode: 'fixed' }];
  expect(add.mock.calls).toMatchObject(isAdded ? [[{ cartId: 'member', items }]] : []);
});
