import { act, fireEvent, waitFor } from '@testing-library/react-native';
import { createCartCheckout } from '@/api/endpoints/checkout';
import { fetchOrder } from '@/api/endpoints/orders';
import type { Cart, Order } from '@/core/records';
import { wait } from '@/helpers/utils';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { declineOrder } from '@/services/cart/decline-order';
import { findOrderByCart } from '@/services/orders/find-order';

const shop = setupTestShop();
beforeEach(() => shop.signIn());

/** A product that costs only points. */
const FREE_BAG = 'BAG-01';

const checkOut = async ({ id, checksum }: Cart) => (await createCartCheckout({ id, checksum })).order;
const fetchOrderState = async ({ id }: { id: number }) => (await fetchOrder({ id })).order.state;

describe('if the order could not be created', () => {
  test('does not offer an earlier order that was declined', async () => {
    const cart = await shop.createIsolatedCart();
    await declineOrder(await checkOut(cart));
    await shop.setRules({ path: 'carts/*/checkout', drop: true });
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    expect(alertFake.alerts).toHaveLength(1);
  });

  test.each([
    ['neither offers nor declines an unpaid order that was created on another device', undefined],
    ['does not decline the unpaid order of another diner', { isCheckoutOperator: false }],
  ])('%s', async (_title, otherOperator) => {
    const cart = await shop.createIsolatedCart();
    const otherOrder = await checkOut(cart);
    const awaitConfirmOrder = otherOperator && { ...otherOrder, ...otherOperator };
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', {
      cart: { ...cart, awaitConfirmOrder },
    });
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    expect([alertFake.alerts.length, await fetchOrderState(otherOrder)]).toEqual([1, 'pending']);
  });

  test('sends no second request until the lookup of the first order has succeeded', async () => {
    const cart = await shop.createIsolatedCart(FREE_BAG);
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
    const fetchSpy = jest.spyOn(globalThis, 'fetch');
    const getCheckoutCount = () =>
      fetchSpy.mock.calls.filter(([url]) => /\/checkout\b/.test(String(url))).length;
    await shop.setRules({ path: 'carts/*/checkout', loseResponse: true }, { path: 'orders', drop: true });
    for (const alertCount of [1, 2]) {
      await pressButton('Confirm');
      await waitFor(() => expect(alertFake.alerts).toHaveLength(alertCount));
    }
    await shop.setRules();
    await pressButton('Confirm');
    await waitFor(() => expect(navigator.replace).toHaveBeenCalledTimes(1));
    expect([navigator.replace.mock.lastCall?.[0], getCheckoutCount()]).toEqual(['CheckoutPayment', 1]);
    fetchSpy.mockRestore();
  });
});

describe('when the customer closes the sheet early', () => {
  const findCreatedOrder = async ({ referenceNumber }: Cart) =>
    (await findOrderByCart(referenceNumber)) as Order;

  test('creates no order if the previous unpaid order is still being declined', async () => {
    const cart = await shop.createIsolatedCart();
    const previousOrder = await checkOut(cart);
    await shop.setRules({ path: 'orders/by_reference_number/*', delay: 300 });
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', {
      cart: { ...cart, awaitConfirmOrder: previousOrder },
    });
    await pressButton('Close');
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    await waitFor(async () => expect(await fetchOrderState(previousOrder)).toBe('declined'));
    await act(() => wait(200));
    expect((await findCreatedOrder(cart)).id).toBe(previousOrder.id);
  });

  test('does not open the payment if the customer presses "Confirm" before the sheet has closed', async () => {
    const cart = await shop.createIsolatedCart();
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
    const [closeButton, confirmButton] = [await findButton('Close'), await findButton('Confirm')];
    act(() => {
      fireEvent.press(closeButton);
      fireEvent.press(confirmButton);
    });
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    expect([navigator.replace.mock.calls, (await findCreatedOrder(cart)).state]).toEqual([[], 'declined']);
  });

  test('stops waiting after three seconds, but still declines the order', async () => {
    const cart = await shop.createIsolatedCart();
    await shop.setRules({ path: 'carts/*/checkout', delay: 4500 });
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
    await pressButton('Close');
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    expect(await findCreatedOrder(cart)).toBeUndefined();
    await waitFor(async () => expect((await findCreatedOrder(cart))?.state).toBe('declined'));
  });

  test('waits for a free order and shows it, because it is already placed', async () => {
    const cart = await shop.createIsolatedCart(FREE_BAG);
    await shop.setRules({ path: 'carts/*/checkout', delay: 3300 });
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
    await pressButton('Confirm');
    await pressButton('Close');
    await waitFor(() => expect(navigator.replace).toHaveBeenCalled());
    const { id, state } = await findCreatedOrder(cart);
    expect(navigator.replace.mock.calls).toEqual([
      ['CheckoutComplete', expect.objectContaining({ orderId: id })],
    ]);
    expect([state, navigator.back.mock.calls]).toEqual(['confirmed', []]);
  });
});
