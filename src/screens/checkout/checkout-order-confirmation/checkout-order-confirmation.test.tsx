/*
 * Runs the confirmation sheet against the test shop, and checks which orders exist afterwards,
 * their state, and where the navigator went. A cart that costs money gets its order when the sheet
 * opens, so an enabled "Confirm" button means that the order is ready. A free cart gets its order
 * only after "Confirm" is pressed. Rules delay, drop or reject requests by path, which gives the
 * tests time to act while a request is running.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createCartCheckout } from '@/api/endpoints/checkout';
import { fetchOrder } from '@/api/endpoints/orders';
import { ImageRatio } from '@/components/media/image-views';
import type { Cart, Order } from '@/core/records';
import { stateStore } from '@/core/store';
import { wait } from '@/helpers/utils';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, getLastDialog, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { CartService } from '@/services/cart/cart-service';
import { declineOrder } from '@/services/cart/decline-order';
import { findOrderByCart } from '@/services/orders/find-order';

const shop = setupTestShop();
beforeEach(() => shop.signIn());

/** A product that costs only points. */
const FREE_BAG = 'BAG-01';

/**
 * Creates an order without the sheet, so that a test can start with an unpaid order on the cart.
 */
const checkOut = async ({ id, checksum }: Cart) => (await createCartCheckout({ id, checksum })).order;
const fetchOrderState = async ({ id }: { id: number }) => (await fetchOrder({ id })).order.state;
/**
 * Asks the server for the cart again, because the cart object in the test doesn't change when an
 * order is created or declined.
 */
const fetchUnpaidOrder = async ({ id }: Cart) => (await CartService.findCart(id)).cart.awaitConfirmOrder;
/**
 * The cast hides that the result is undefined while the cart has no order. Some tests check for
 * exactly that.
 */
const findCreatedOrder = async ({ referenceNumber }: Cart) =>
  (await findOrderByCart(referenceNumber)) as Order;

test('declines the previous unpaid order before creating a new one, and declines the new one when the sheet closes', async () => {
  const cart = await shop.createIsolatedCart();
  const previousOrder = (await createCartCheckout({ id: cart.id, checksum: cart.checksum })).order;
  const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', {
    cart: { ...cart, awaitConfirmOrder: await fetchUnpaidOrder(cart) },
  });
  // The button is enabled only after the previous order has been declined and the new one has
  // loaded.
  await screen.findByRole('button', { name: 'Confirm', disabled: false });
  // Read this before closing the sheet. Once the order is declined, the cart no longer refers to
  // it.
  const createdOrder = (await fetchUnpaidOrder(cart))!;
  await pressButton('Close');
  await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
  // Different ids prove that a second order was created, and that the first one was not simply
  // reused and declined.
  expect(createdOrder.id).not.toBe(previousOrder.id);
  expect([await fetchOrderState(previousOrder), await fetchOrderState(createdOrder)]).toEqual([
    'declined',
    'declined',
  ]);
});

test('declines the order if the sheet closes while the order is being created', async () => {
  const cart = await shop.createIsolatedCart();
  // The spy only records the calls. The requests still reach the test shop.
  const fetchSpy = jest.spyOn(globalThis, 'fetch');
  const getPaths = () => fetchSpy.mock.calls.map(([url]) => String(url)).join(' ');
  // Keeps the request open for half a second, so that the sheet closes while the order is being
  // created.
  await shop.setRules({ path: 'carts/*/checkout', delay: 500 });
  const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
  // Close only after the request has been sent. If the sheet closed earlier, there might be no
  // order to decline.
  await waitFor(() => expect(getPaths()).toContain('/checkout'));
  await pressButton('Close');
  // Wait for this request before looking at the cart. Until the order is created, the cart has no
  // unpaid order either, and the next check would pass too early.
  await waitFor(() => expect(getPaths()).toContain('orders/by_reference_number'));
  await waitFor(async () => expect(await fetchUnpaidOrder(cart)).toBeFalsy());
  // No alert appears, because `checkOut` ignores errors once its scope is closed.
  expect([navigator.back.mock.calls.length, alertFake.alerts]).toEqual([1, []]);
  fetchSpy.mockRestore();
});

test('shows the same text before and after the order has been created', async () => {
  await shop.loadData();
  const cart = await shop.createIsolatedCart();
  await shop.setRules({ path: 'carts/*/checkout', delay: 300 });
  await renderScreen('CheckoutOrderConfirmationModal', { cart });
  // A text can have several children, such as a label and a value, so they are joined before
  // comparing.
  const getTexts = () => screen.getAllByText(/./).map(({ children }) => children.map(String).join(''));
  // `true` finds the disabled button, which is shown while the preview is on the screen.
  await findButton('Confirm', true);
  const previewTexts = getTexts();
  await findButton('Confirm');
  expect(previewTexts).toEqual(getTexts());
  // Comparing the two lists alone would also pass if the store and the product were missing from
  // both.
  expect(previewTexts).toEqual(expect.arrayContaining(['Lanvoy Central', '竹間, Dipped mug, small']));
});

test('announces the payment page unless the order is free', async () => {
  const isPaymentAnnounced = () => screen.queryAllByText(/secure payment/).length > 0;
  const freeCart = await shop.createIsolatedCart(FREE_BAG);
  await renderScreen('CheckoutOrderConfirmationModal', { cart: freeCart });
  // The button is enabled at once, because no order is created until it is pressed.
  await findButton('Confirm');
  expect(isPaymentAnnounced()).toBe(false);
  // Remove the first sheet, so that the queries below can't find its texts.
  screen.unmount();

  const cart = await shop.createIsolatedCart();
  // Without price details, the cart can't be recognised as free. The payment page must be
  // announced from the start, and not only once the order is there.
  await renderScreen('CheckoutOrderConfirmationModal', { cart: { ...cart, priceDetails: undefined } });
  await findButton('Confirm', true);
  expect(isPaymentAnnounced()).toBe(true);
  await findButton('Confirm');
  expect(isPaymentAnnounced()).toBe(true);
});

test('covers the page with a spinner only if declining the order takes long', async () => {
  const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', {
    cart: await shop.createIsolatedCart(),
  });
  await findButton('Confirm');
  // Set after the order exists, so that only declining is slow. The 1500 ms are longer than the
  // 1000 ms before the overlay appears, and shorter than the time limit for closing.
  await shop.setRules({ path: 'orders/by_reference_number/*', delay: 1500 });
  await pressButton('Close');
  // Checked directly after closing, when the 1000 ms have not passed yet.
  expect(screen.queryByLabelText('Loading')).not.toBeOnTheScreen();
  await screen.findByLabelText('Loading');
  expect(navigator.back).not.toHaveBeenCalled();
  await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
});

test('keeps the product images when the order replaces its preview', async () => {
  const cart = await shop.createIsolatedCart();
  await shop.setRules({ path: 'carts/*/checkout', delay: 300 });
  await renderScreen('CheckoutOrderConfirmationModal', { cart });
  await findButton('Confirm', true);
  // Takes the first host element inside the image, whose type is a string. If the image were
  // mounted again for the created order, this instance would no longer be on the screen.
  const [previewImage] = screen.UNSAFE_getByType(ImageRatio).findAll(({ type }) => typeof type === 'string');
  await findButton('Confirm');
  expect(previewImage).toBeOnTheScreen();
});

describe('for a cart that is paid with points only', () => {
  // Opens the sheet for a free cart and waits for its product. At this point no order has been
  // created.
  async function openFreeOrder() {
    const cart = await shop.createIsolatedCart(FREE_BAG);
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
    await screen.findByText(/Members’ leather bag$/);
    return { cart, navigator };
  }

  test('creates no order if the customer closes the sheet', async () => {
    const { cart, navigator } = await openFreeOrder();
    await pressButton('Close');
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    // Leaving the sheet is not enough as proof, so the server is asked whether the cart has an
    // order.
    expect(await findCreatedOrder(cart)).toBeUndefined();
  });

  test('declines an order that has to be paid after all if its details cannot be loaded', async () => {
    const cart = await shop.createIsolatedCart(FREE_BAG);
    // The cart above was read while the product was free, so the sheet still expects a free order.
    // The created order costs 150.
    await shop.send('PUT /dev/records/skus/BAG-01', { body: { sell_price: 150 } });
    // The server needs the checksum of the changed cart. Only this is taken over, and the old
    // prices stay.
    const { checksum } = (await CartService.findCart(cart.id, { schemaType: 'isolate' })).cart;
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', {
      cart: { ...cart, checksum },
    });
    // Drops the request for the order's details once. The order is not placed yet, so
    // `fetchPayableOrder` passes the failure on, and the sheet closes and declines the order.
    await shop.setRules({ path: 'orders/*', method: 'GET', drop: true, times: 1 });
    await pressButton('Confirm');
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    expect((await findCreatedOrder(cart)).state).toBe('declined');
  });

  test('reloads the customer’s points if the server rejects the order for lack of points', async () => {
    const { navigator } = await openFreeOrder();
    const getPoints = () => stateStore.getState().userProfile.loyaltyPointTransactions;
    const previousPoints = getPoints();
    // A rejected request leaves no order behind. The sheet therefore closes, while after a lost
    // response to a free order it would stay open.
    await shop.setRules({
      path: 'carts/*/checkout',
      status: 422,
      message: 'You do not have enough points.',
    });
    await pressButton('Confirm');
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    // Compares by identity, so the test waits until the reload has put a new value into the store.
    await waitFor(() => expect(getPoints()).not.toBe(previousPoints));
  });

  // Each case has a title, the rules for the requests, and how often the customer has to press
  // "Confirm". In the last case, the first press ends with an alert because the lookup fails too,
  // and the second press finds the existing order.
  test.each([
    ['creates one order when the customer confirms', [], 1],
    [
      'creates only one order even if the response is lost',
      [{ path: 'carts/*/checkout', loseResponse: true }],
      1,
    ],
    [
      'creates only one order even if the response is lost and the first lookup of the order fails',
      [
        { path: 'carts/*/checkout', loseResponse: true, times: 1 },
        { path: 'orders', drop: true, times: 1 },
      ],
      2,
    ],
  ])('%s', async (_title, rules, pressCount) => {
    const { cart, navigator } = await openFreeOrder();
    await shop.setRules(...rules);
    for (let press = 1; press <= pressCount; press += 1) {
      await pressButton('Confirm');
      // Each press ends with either an alert or the payment screen. With two presses the sum is 1
      // + 0 after the first and 1 + 1 after the second.
      await waitFor(() => expect(alertFake.alerts.length + navigator.replace.mock.calls.length).toBe(press));
    }
    const order = expect.objectContaining({ cartReferenceNumber: cart.referenceNumber });
    // Lists all calls, so a second order or a second navigation would fail the test. `toEqual`
    // ignores `checkoutType`, which is undefined here.
    expect(navigator.replace.mock.calls).toEqual([['CheckoutPayment', { order }]]);
    expect(navigator.back).not.toHaveBeenCalled();
  });
});

test('shows a price increase before the customer can confirm the order', async () => {
  const cart = await shop.createIsolatedCart();
  await shop.send('PUT /dev/records/skus/MUG-01', { body: { sell_price: 150 } });
  // The new checksum belongs to the price of 150, while the cart passed to the sheet still has the
  // old price of 98. The difference is what the dialog reports.
  const { checksum } = (await CartService.findCart(cart.id, { schemaType: 'isolate' })).cart;
  const confirmation = await renderScreen('CheckoutOrderConfirmationModal', {
    cart: { ...cart, checksum },
  });
  await waitFor(() => expect(getLastDialog(confirmation)?.html).toMatch(/was \$98.00 and is now \$150.00/));
  // The order is only stored in the controller's state after the dialog has been answered, so the
  // button stays disabled until then.
  expect(screen.queryByRole('button', { name: 'Confirm', disabled: false })).not.toBeOnTheScreen();
  act(() => getLastDialog(confirmation)?.buttons?.[0]?.onPress?.());
  await findButton('Confirm');
});

describe('if the order could not be created', () => {
  test('does not offer an earlier order that was declined', async () => {
    const cart = await shop.createIsolatedCart();
    // The cart has an order on the server, but it is already declined.
    await declineOrder(await checkOut(cart));
    // Has no `times`, so every attempt to create an order fails.
    await shop.setRules({ path: 'carts/*/checkout', drop: true });
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    expect(alertFake.alerts).toHaveLength(1);
  });

  // In the first case the cart passed to the sheet doesn't mention the order. In the second case
  // it does, but the flag says that somebody else created it.
  test.each([
    ['neither offers nor declines an unpaid order that was created on another device', undefined],
    ['does not decline the unpaid order of another diner', { isCheckoutOperator: false }],
  ])('%s', async (_title, otherOperator) => {
    const cart = await shop.createIsolatedCart();
    const otherOrder = await checkOut(cart);
    // Stays undefined in the first case. Otherwise the flag has to be spread last, to replace the
    // one in the order.
    const awaitConfirmOrder = otherOperator && { ...otherOrder, ...otherOperator };
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', {
      cart: { ...cart, awaitConfirmOrder },
    });
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    // The order is still `pending`, so closing the sheet did not decline it.
    expect([alertFake.alerts.length, await fetchOrderState(otherOrder)]).toEqual([1, 'pending']);
  });

  test('sends no second request until the lookup of the first order has succeeded', async () => {
    const cart = await shop.createIsolatedCart(FREE_BAG);
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
    const fetchSpy = jest.spyOn(globalThis, 'fetch');
    // Counts the requests that create orders. The lookups use other paths and are left out.
    const getCheckoutCount = () =>
      fetchSpy.mock.calls.filter(([url]) => /\/checkout\b/.test(String(url))).length;
    // The server creates the order, but the app learns this neither from the response nor from the
    // lookup. Both rules stay active for the two presses below.
    await shop.setRules({ path: 'carts/*/checkout', loseResponse: true }, { path: 'orders', drop: true });
    for (const alertCount of [1, 2]) {
      await pressButton('Confirm');
      await waitFor(() => expect(alertFake.alerts).toHaveLength(alertCount));
    }
    // Without arguments, this removes the rules, so the next lookup succeeds.
    await shop.setRules();
    await pressButton('Confirm');
    await waitFor(() => expect(navigator.replace).toHaveBeenCalledTimes(1));
    // Three presses led to one checkout request. The second and third only looked for the first
    // order.
    expect([navigator.replace.mock.lastCall?.[0], getCheckoutCount()]).toEqual(['CheckoutPayment', 1]);
    fetchSpy.mockRestore();
  });
});

describe('when the customer closes the sheet early', () => {
  test('creates no order if the previous unpaid order is still being declined', async () => {
    const cart = await shop.createIsolatedCart();
    const previousOrder = await checkOut(cart);
    // Declining takes 300 ms, which leaves time to close the sheet before a new order is
    // requested.
    await shop.setRules({ path: 'orders/by_reference_number/*', delay: 300 });
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', {
      cart: { ...cart, awaitConfirmOrder: previousOrder },
    });
    await pressButton('Close');
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    await waitFor(async () => expect(await fetchOrderState(previousOrder)).toBe('declined'));
    // Give an unwanted new order time to arrive. Without this pause, the check below could pass
    // before it exists.
    await act(() => wait(200));
    // The cart's order is still the previous one, because `checkOut` stops when it finds its scope
    // closed after declining.
    expect((await findCreatedOrder(cart)).id).toBe(previousOrder.id);
  });

  test('does not open the payment if the customer presses "Confirm" before the sheet has closed', async () => {
    const cart = await shop.createIsolatedCart();
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
    // Find both buttons first, because there must be no waiting between the two presses.
    const [closeButton, confirmButton] = [await findButton('Close'), await findButton('Confirm')];
    // Both presses happen in one `act`, so "Confirm" is pressed before the closed sheet has
    // rendered. Closing the scope is what stops the payment, since the button is still enabled.
    act(() => {
      fireEvent.press(closeButton);
      fireEvent.press(confirmButton);
    });
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    expect([navigator.replace.mock.calls, (await findCreatedOrder(cart)).state]).toEqual([[], 'declined']);
  });

  test('stops waiting after three seconds, but still declines the order', async () => {
    const cart = await shop.createIsolatedCart();
    // Longer than the three seconds that closing waits for, so the screen goes back while the
    // order is still being created.
    await shop.setRules({ path: 'carts/*/checkout', delay: 4500 });
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
    await pressButton('Close');
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    // Shows that the screen really left early: at about 3000 of the 4500 ms there is no order yet.
    expect(await findCreatedOrder(cart)).toBeUndefined();
    // The time limit only ends the waiting. `declineUnlessPlaced` keeps running and declines the
    // order when it arrives.
    await waitFor(async () => expect((await findCreatedOrder(cart))?.state).toBe('declined'));
  });

  test('waits for a free order and shows it, because it is already placed', async () => {
    const cart = await shop.createIsolatedCart(FREE_BAG);
    // Also longer than three seconds. With the time limit of a paid order, the sheet would go back
    // without showing the placed order.
    await shop.setRules({ path: 'carts/*/checkout', delay: 3300 });
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
    await pressButton('Confirm');
    // The order is already requested here, so closing can't prevent it any more.
    await pressButton('Close');
    await waitFor(() => expect(navigator.replace).toHaveBeenCalled());
    const { id, state } = await findCreatedOrder(cart);
    expect(navigator.replace.mock.calls).toEqual([
      ['CheckoutComplete', expect.objectContaining({ orderId: id })],
    ]);
    // The order was kept and not declined, and the completed order replaced the sheet instead of
    // the previous screen returning.
    expect([state, navigator.back.mock.calls]).toEqual(['confirmed', []]);
  });
});
