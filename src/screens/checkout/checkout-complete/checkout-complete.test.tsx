/*
 * Opens the completed order screen in its route against the test shop, and checks what happens to
 * the cart in the store once the order has loaded. Each test starts with a cart called `ordered`,
 * so a different id means that the cart was cleared.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { refreshOrderMethodAction } from '@/core/actions';
import type { ParamsOf } from '@/core/routes';
import { persistor, stateStore } from '@/core/store';
import { renderInRoute } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';
import { pressBack } from '@/platform/back';
import { device } from '@/platform/device';
import { storage } from '@/platform/storage';
import { updateCartAction } from '@/services/actions';
import { CheckoutCompleteScreen } from '.';

const shop = setupTestShop();
const openCheckoutComplete = (params: ParamsOf<'CheckoutComplete'>) =>
  renderInRoute(<CheckoutCompleteScreen />, 'CheckoutComplete', params);
const getCartId = () => stateStore.getState().cart.cartIds.ecom;

beforeEach(async () => {
  await shop.signIn();
  // Has to run after the sign-in, so that this id is the last one written before the screen opens.
  stateStore.dispatch(updateCartAction({ id: 'ordered' }, 'ecom'));
});

test('shows payment instructions for a reserved order, and clears the cart only after the order has loaded', async () => {
  // Drops only the first lookup of the order. The first load fails, and the retry succeeds.
  await shop.send('PUT /dev/switches', {
    body: { rules: [{ path: 'orders/by_reference_number/*', times: 1, drop: true }] },
  });
  const { navigator } = openCheckoutComplete({ orderId: 1, orderReferenceNumber: 'LV10020' });
  const retryButton = await screen.findByRole('button', { name: /retry|try again/i });
  screen.getByRole('button', { name: 'Continue' });
  // The order has not loaded, so `onData` has not run and the cart is still there. `pressBack`
  // returns `true` because the screen handles the press itself, with a handler that does nothing.
  expect([getCartId(), pressBack()]).toEqual(['ordered', true]);

  fireEvent.press(retryButton);
  await screen.findByText('LV10020');
  for (const text of ['Reserved', 'LV0020CVS', /take about 6 to 24 hours/]) screen.getByText(text);
  expect(getCartId()).not.toBe('ordered');
  fireEvent.press(screen.getByRole('button', { name: 'Continue' }));
  expect(navigator.navigate).toHaveBeenLastCalledWith('ShopHome');
  // Wait for the next cart, which would otherwise arrive during the next test.
  await waitFor(() => expect(getCartId()).toBeDefined());
});

test('keeps the shopping cart after a membership purchase', async () => {
  openCheckoutComplete({ orderReferenceNumber: 'LV10022', checkoutType: 'membership' });
  // Wait for the loaded order first. Before that, the cart would be unchanged for any checkout
  // type.
  await screen.findByText(/^Shipping Company: \w/);
  expect(screen.queryByText(/take about 6 to 24 hours/)).not.toBeOnTheScreen();
  expect(getCartId()).toBe('ordered');
});

test('resets the dine-in order method even if another browser tab has already cleared the cart', async () => {
  const osMock = jest.replaceProperty(device, 'os', 'web');
  const tableOrderMethod = { code: 'dineIn', commerceChannel: 'dine_in', commerceType: 'dineIn' };
  // The state in memory still has the table's order method and cart, while the stored copy is
  // emptied below.
  stateStore.dispatch(refreshOrderMethodAction(tableOrderMethod));
  stateStore.dispatch(updateCartAction({ id: 'table' }, 'dine_in'));
  // Finish pending writes first. Otherwise a late one could overwrite the document that stands in
  // for the other tab's change.
  await persistor.flush();
  await storage.documents.set(`@ZQ:${device.app.bundleId}/store`, '{"cart":{"cartIds":{}}}');
  openCheckoutComplete({ orderReferenceNumber: 'LV10022' });
  await waitFor(() => expect(stateStore.getState().orderMethod.orderMethod.code).toBe(''));
  osMock.restore();
});
