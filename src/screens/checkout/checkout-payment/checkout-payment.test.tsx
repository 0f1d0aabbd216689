import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createCartCheckout } from '@/api/endpoints/checkout';
import { fetchOrder } from '@/api/endpoints/orders';
import { ImageRatio } from '@/components/media/image-views';
import type { Cart, Order } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, getLastDialog, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { pressBack } from '@/platform/back';
import { linksFake } from '@/platform/links/fake';
import { payments } from '@/platform/payments';
import { paymentsFake } from '@/platform/payments/fake';
import { webViewFake } from '@/platform/web-view/fake';
import { CartService } from '@/services/cart/cart-service';
import { OrderService } from '@/services/orders/order-service';
import { PaymentService } from '@/services/payment/payment-service';

const shop = setupTestShop();
const fetchOrderState = async ({ id }: { id: number }) => (await fetchOrder({ id })).order.state;
const fetchUnpaidOrder = async ({ id }: Cart) => (await CartService.findCart(id)).cart.awaitConfirmOrder;
const getCompletedOrderRoute = (order: Order) => [
  'CheckoutComplete',
  expect.objectContaining({ orderId: order.id }),
];

/** Creates an order that can only be paid through the given gateways. */
async function createOrderWithGateways(...gateways: string[]): Promise<Order> {
  const cart = await shop.createIsolatedCart();
  const { id } = (await createCartCheckout({ id: cart.id, checksum: cart.checksum })).order;
  const { order } = await fetchOrder({ id, includeGroups: ['checkout'] });
  const providers = order.availablePaymentProviders?.filter((provider) =>
    gateways.includes(provider.paymentGatewayServiceCode ?? ''),
  );
  return { ...order, availablePaymentProviders: providers };
}

beforeEach(async () => {
  webViewFake.reset();
  paymentsFake.reset();
  await shop.signIn();
  shop.setSettings({ 'frontend.app_url': 'https://shop.example' });
});

describe('the order confirmation sheet', () => {
  test('declines the previous unpaid order before creating a new one, and declines the new one when the sheet closes', async () => {
    const cart = await shop.createIsolatedCart();
    const previousOrder = (await createCartCheckout({ id: cart.id, checksum: cart.checksum })).order;
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', {
      cart: { ...cart, awaitConfirmOrder: await fetchUnpaidOrder(cart) },
    });
    await screen.findByRole('button', { name: 'Confirm', disabled: false });
    const createdOrder = (await fetchUnpaidOrder(cart))!;
    await pressButton('Close');
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    expect(createdOrder.id).not.toBe(previousOrder.id);
    expect([await fetchOrderState(previousOrder), await fetchOrderState(createdOrder)]).toEqual([
      'declined',
      'declined',
    ]);
  });

  test('declines the order if the sheet closes while the order is being created', async () => {
    const cart = await shop.createIsolatedCart();
    const fetchSpy = jest.spyOn(globalThis, 'fetch');
    const getPaths = () => fetchSpy.mock.calls.map(([url]) => String(url)).join(' ');
    await shop.setRules({ path: 'carts/*/checkout', delay: 500 });
    const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
    await waitFor(() => expect(getPaths()).toContain('/checkout'));
    await pressButton('Close');
    await waitFor(() => expect(getPaths()).toContain('orders/by_reference_number'));
    await waitFor(async () => expect(await fetchUnpaidOrder(cart)).toBeFalsy());
    expect([navigator.back.mock.calls.length, alertFake.alerts]).toEqual([1, []]);
    fetchSpy.mockRestore();
  });

  test('shows the same text before and after the order has been created', async () => {
    await shop.loadData();
    const cart = await shop.createIsolatedCart();
    await shop.setRules({ path: 'carts/*/checkout', delay: 300 });
    await renderScreen('CheckoutOrderConfirmationModal', { cart });
    const getTexts = () => screen.getAllByText(/./).map(({ children }) => children.map(String).join(''));
    await findButton('Confirm', true);
    const previewTexts = getTexts();
    await findButton('Confirm');
    expect(previewTexts).toEqual(getTexts());
    expect(previewTexts).toEqual(expect.arrayContaining(['Lanvoy Central', '竹間, Dipped mug, small']));
  });

  test('announces the payment page unless the order is free', async () => {
    const isPaymentAnnounced = () => screen.queryAllByText(/secure payment/).length > 0;
    const freeCart = await shop.createIsolatedCart('BAG-01');
    await renderScreen('CheckoutOrderConfirmationModal', { cart: freeCart });
    await findButton('Confirm');
    expect(isPaymentAnnounced()).toBe(false);
    screen.unmount();

    const cart = await shop.createIsolatedCart();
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
    await shop.setRules({ path: 'orders/by_reference_number/*', delay: 1500 });
    await pressButton('Close');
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
    const [previewImage] = screen
      .UNSAFE_getByType(ImageRatio)
      .findAll(({ type }) => typeof type === 'string');
    await findButton('Confirm');
    expect(previewImage).toBeOnTheScreen();
  });

  describe('for a cart that is paid with points only', () => {
    const findCreatedOrder = async ({ referenceNumber }: Cart) =>
      (await OrderService.findOrderByCartReferenceNumber(referenceNumber).catch(() => undefined))?.order;
    async function openFreeOrder() {
      const cart = await shop.createIsolatedCart('BAG-01');
      const { navigator } = await renderScreen('CheckoutOrderConfirmationModal', { cart });
      await screen.findByText(/Members’ leather bag$/);
      return { cart, navigator };
    }

    test('creates no order if the customer closes the sheet', async () => {
      const { cart, navigator } = await openFreeOrder();
      await pressButton('Close');
      await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
      expect(await findCreatedOrder(cart)).toBeUndefined();
    });

    test('reloads the customer’s points if the server rejects the order for lack of points', async () => {
      const { navigator } = await openFreeOrder();
      const getPoints = () => stateStore.getState().userProfile.loyaltyPointTransactions;
      const previousPoints = getPoints();
      await shop.setRules({
        path: 'carts/*/checkout',
        status: 422,
        message: 'You do not have enough points.',
      });
      await pressButton('Confirm');
      await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
      await waitFor(() => expect(getPoints()).not.toBe(previousPoints));
    });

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
        await waitFor(() =>
          expect(alertFake.alerts.length + navigator.replace.mock.calls.length).toBe(press),
        );
      }
      const order = expect.objectContaining({ cartReferenceNumber: cart.referenceNumber });
      expect(navigator.replace.mock.calls).toEqual([['CheckoutPayment', { order }]]);
      expect(navigator.back).not.toHaveBeenCalled();
    });
  });

  test('shows a price increase before the customer can confirm the order', async () => {
    const cart = await shop.createIsolatedCart();
    await shop.send('PUT /dev/records/skus/MUG-01', { body: { sell_price: 150 } });
    const { checksum } = (await CartService.findCart(cart.id, { schemaType: 'isolate' })).cart;
    const confirmation = await renderScreen('CheckoutOrderConfirmationModal', {
      cart: { ...cart, checksum },
    });
    await waitFor(() => expect(getLastDialog(confirmation)?.html).toMatch(/was \$98.00 and is now \$150.00/));
    expect(screen.queryByRole('button', { name: 'Confirm', disabled: false })).not.toBeOnTheScreen();
    act(() => getLastDialog(confirmation)?.buttons?.[0]?.onPress?.());
    await findButton('Confirm');
  });
});

describe('the payment method screen', () => {
  test('opens the payment page directly if there is only one payment method', async () => {
    const { navigator } = await renderScreen('CheckoutPayment', {
      order: await createOrderWithGateways('card_demo'),
    });
    const page = expect.objectContaining({
      paymentParams: expect.objectContaining({ merchant_id: 'lanvoy-sample' }),
    });
    await waitFor(() => expect(navigator.replace).toHaveBeenCalledWith('HtmlPaymentForm', page));
  });

  test('does not charge the only saved card until the customer presses it', async () => {
    const order = await createOrderWithGateways('cybersource');
    const [cardProvider] = order.availablePaymentProviders!.filter(
      (provider) => provider.availablePaymentProviderTokens?.length,
    );
    const { navigator } = await renderScreen('CheckoutPayment', {
      order: {
        ...order,
        availablePaymentProviders: [
          {
            ...cardProvider!,
            availablePaymentProviderTokens: cardProvider!.availablePaymentProviderTokens!.slice(0, 1),
          },
        ],
      },
    });
    const card = await findButton('VISA ****4242');
    expect(navigator.replace).not.toHaveBeenCalled();
    fireEvent.press(card);
    await waitFor(() => expect(navigator.push).toHaveBeenCalledWith('HtmlPaymentForm', expect.anything()));
  });

  test('skips the payment if the total is zero', async () => {
    const order = { id: 1, priceDetails: { totalPrice: '0.0' } };
    const { navigator } = await renderScreen('CheckoutPayment', { order, checkoutType: 'membership' });
    expect(navigator.navigate).toHaveBeenCalledWith('CheckoutComplete', {
      orderId: 1,
      checkoutType: 'membership',
    });
  });

  test('blocks the back button during the payment request, and declines the order if the request is rejected', async () => {
    const order = await createOrderWithGateways('card_demo', 'stripe');
    await shop.setRules({ path: 'payment_requests', status: 422, message: 'The gateway is down.' });
    const { navigator, getParams } = await renderScreen('CheckoutPayment', { order });
    await pressButton('Lanvoy store card');
    expect([getParams().headerLeftOnPress, pressBack()]).toEqual([null, true]);
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    expect([alertFake.alerts.length, await fetchOrderState(order)]).toEqual([1, 'declined']);
  });

  test.each([
    ['lets the customer sign in and retry if the session has expired', 401],
    [
      'lets the customer sign in and retry if the server reports an expired session as "sign-in required"',
      20009,
    ],
  ])('%s', async (_title, code) => {
    const order = await createOrderWithGateways('card_demo', 'stripe');
    const { navigator } = await renderScreen('CheckoutPayment', { order });
    await shop.setRules({ path: 'payment_requests', status: 401, code, times: 1 });
    await pressButton('Lanvoy store card');
    await waitFor(() =>
      expect(navigator.navigate).toHaveBeenCalledWith('LoginRegisterModal', expect.anything()),
    );
    await act(() => shop.signIn());
    await pressButton('Lanvoy store card');
    await waitFor(() => expect(navigator.push).toHaveBeenCalledWith('HtmlPaymentForm', expect.anything()));
    expect([navigator.back.mock.calls, await fetchOrderState(order)]).toEqual([[], 'pending']);
  });

  test('explains that the order has been cancelled, instead of showing the server’s error message', async () => {
    const order = await createOrderWithGateways('card_demo', 'stripe');
    const { navigator } = await renderScreen('CheckoutPayment', { order });
    await PaymentService.declineOrder(order);
    await pressButton('Lanvoy store card');
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    const message = 'This order has been cancelled, so there is nothing to pay.';
    expect(alertFake.alerts).toEqual([expect.objectContaining({ message })]);
  });

  test('declines the order instead of charging the customer for a take-away time that has passed', async () => {
    const order = await createOrderWithGateways('card_demo', 'stripe');
    const getTime = (hoursAgo: number) => new Date(Date.now() - hoursAgo * 3_600_000).toISOString();
    const { navigator } = await renderScreen('CheckoutPayment', {
      order: { ...order, createdAt: getTime(3), cartMeta: { takeAwayTime: getTime(2) } },
    });
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
    const message = expect.stringMatching(/some of your choices may have been reset/);
    expect(alertFake.alerts).toEqual([expect.objectContaining({ message })]);
    expect(await fetchOrderState(order)).toBe('declined');
  });

  test('opens an outdated order that has been paid on another device, instead of declining it', async () => {
    const order = await createOrderWithGateways('card_demo', 'stripe');
    const payment = { state: 'confirmed', paymentState: 'payment_paid' };
    await shop.send(`PUT /dev/records/orders/${order.id}`, { body: payment });
    const getTime = (hoursAgo: number) => new Date(Date.now() - hoursAgo * 3_600_000).toISOString();
    const { navigator } = await renderScreen('CheckoutPayment', {
      order: { ...order, createdAt: getTime(3), cartMeta: { takeAwayTime: getTime(2) } },
    });
    await waitFor(() => expect(navigator.navigate.mock.calls).toEqual([getCompletedOrderRoute(order)]));
    expect(await fetchOrderState(order)).toBe('confirmed');
  });

  test('charges no saved card if an order only seemed outdated because the clock was wrong', async () => {
    const order = await createOrderWithGateways('cybersource');
    const { now } = Date;
    const takeAwayTime = new Date(now() + 3_600_000).toISOString();
    const clockSpy = jest.spyOn(Date, 'now').mockImplementation(() => now() + 5 * 3_600_000);
    const fetchSpy = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...args) => {
      clockSpy.mockRestore();
      fetchSpy.mockRestore();
      return fetch(...args);
    });
    await renderScreen('CheckoutPayment', { order: { ...order, cartMeta: { takeAwayTime } } });
    await findButton('VISA ****4242');
    expect(await fetchOrderState(order)).toBe('pending');
    expect((await fetchOrder({ id: order.id, includeGroups: ['checkout'] })).order.paymentRequests).toEqual(
      [],
    );
  });

  test('shows why the payment sheet has declined a card, and offers the payment methods again', async () => {
    const message = 'Your card was declined.';
    paymentsFake.outcome = { result: 'failed', message };
    const order = await createOrderWithGateways('stripe', 'cod');
    const { navigator } = await renderScreen('CheckoutPayment', { order });
    await pressButton('Debit card');
    await waitFor(() => expect(alertFake.alerts).toEqual([expect.objectContaining({ message })]));
    await findButton('Debit card');
    expect([navigator.back.mock.calls, await fetchOrderState(order)]).toEqual([[], 'pending']);
  });

  test('opens the completed order immediately for cash payments, without polling', async () => {
    const order = await createOrderWithGateways('cod');
    const setIntervalSpy = jest.spyOn(globalThis, 'setInterval');
    const { navigator } = await renderScreen('CheckoutPayment', { order, checkoutType: 'membership' });
    await waitFor(() => expect(navigator.navigate).toHaveBeenCalledWith(...getCompletedOrderRoute(order)));
    expect(navigator.navigate.mock.lastCall?.[1]).toMatchObject({ checkoutType: 'membership' });
    expect(setIntervalSpy).not.toHaveBeenCalledWith(expect.anything(), 5000);
    setIntervalSpy.mockRestore();
  });

  test('opens the completed order instead of going back if an earlier payment attempt was successful', async () => {
    const order = await createOrderWithGateways('card_demo', 'stripe');
    const { navigator } = await renderScreen('CheckoutPayment', { order });
    await pressButton('Lanvoy store card');
    await waitFor(() => expect(navigator.push).toHaveBeenCalled());
    const { paymentUrl } = navigator.push.mock.calls[0]![1] as ParamsOf<'HtmlPaymentForm'>;
    await fetch(`${paymentUrl}/paid`, { method: 'POST', redirect: 'manual' });
    await findButton('Lanvoy store card');
    act(() => void pressBack());
    await waitFor(() => expect(navigator.navigate).toHaveBeenCalledWith(...getCompletedOrderRoute(order)));
    expect(navigator.back).not.toHaveBeenCalled();
  });

  test('opens the completed order if the payment is confirmed after the customer has left the payment page', async () => {
    const order = await createOrderWithGateways('card_demo', 'stripe');
    const { navigator } = await renderScreen('CheckoutPayment', { order });
    const setIntervalSpy = jest.spyOn(globalThis, 'setInterval');
    await pressButton('Lanvoy store card');
    await findButton('Lanvoy store card');
    const pollNow = setIntervalSpy.mock.calls.findLast(([, delay]) => delay === 5000)![0];
    setIntervalSpy.mockRestore();
    const { paymentUrl } = navigator.push.mock.calls[0]![1] as ParamsOf<'HtmlPaymentForm'>;
    await fetch(`${paymentUrl}/paid`, { method: 'POST', redirect: 'manual' });
    act(() => void pollNow());
    await waitFor(() => expect(navigator.navigate).toHaveBeenCalledWith(...getCompletedOrderRoute(order)));
  });

  test('opens the completed order on the next attempt if the response to a bank transfer was lost', async () => {
    const order = await createOrderWithGateways('customer_manual');
    const paymentScreen = await renderScreen('CheckoutPayment', { order });
    const payByTransfer = async () => {
      await pressButton('Bank transfer');
      await act(async () => getLastDialog(paymentScreen)?.buttons?.[0]?.onPress?.());
    };
    await shop.setRules({ path: 'payment_requests', loseResponse: true }, { path: 'orders/*', drop: true });
    await payByTransfer();
    await waitFor(() => expect(alertFake.alerts).toHaveLength(1));
    await shop.setRules();
    await payByTransfer();
    await waitFor(() =>
      expect(paymentScreen.navigator.navigate).toHaveBeenCalledWith(...getCompletedOrderRoute(order)),
    );
    expect([paymentScreen.navigator.back.mock.calls, alertFake.alerts.length]).toEqual([[], 1]);
  });

  test('closes the screen even if the request to decline the order gets no response', async () => {
    const order = await createOrderWithGateways('card_demo', 'stripe');
    const { navigator } = await renderScreen('CheckoutPayment', { order });
    let rejectResponse = () => {};
    const pendingResponse = new Promise<Response>((_, reject) => {
      rejectResponse = () => reject(new Error('No response'));
    });
    jest.spyOn(globalThis, 'fetch').mockReturnValueOnce(pendingResponse);
    act(() => void pressBack());
    await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1), { timeout: 10_000 });
    const consoleErrorSpy = jest.spyOn(console, 'error').mockImplementation(() => {});
    await act(async () => rejectResponse());
    await waitFor(() =>
      expect(consoleErrorSpy).toHaveBeenCalledWith('Failed to decline an order', expect.anything()),
    );
    consoleErrorSpy.mockRestore();
  });

  test('removes a saved card on the second attempt if the first response was lost', async () => {
    const paymentScreen = await renderScreen('CheckoutPayment', {
      order: await createOrderWithGateways('cybersource'),
    });
    await shop.setRules({ path: 'payment_provider_tokens/*', loseResponse: true, times: 1 });
    async function removeCard() {
      await pressButton('Remove VISA ****4242');
      await act(async () => getLastDialog(paymentScreen)?.buttons?.[0]?.onPress?.());
      await screen.findByText('MASTER');
    }
    await removeCard();
    await removeCard();
    expect(screen.queryByText('VISA')).not.toBeOnTheScreen();
    expect(alertFake.alerts).toHaveLength(1);
  });

  test('stops polling once an on-device payment is complete, even if the customer signs in again', async () => {
    const order = await createOrderWithGateways('stripe');
    const setIntervalSpy = jest.spyOn(globalThis, 'setInterval');
    const { navigator, blur } = await renderScreen('CheckoutPayment', { order });
    await screen.findByText(/Your Payment is processing/);
    const getPolls = () => setIntervalSpy.mock.calls.filter(([, delay]) => delay === 5000);
    const { paymentRequests } = (await fetchOrder({ id: order.id, includes: 'orders.payment_requests' }))
      .order;
    await shop.send(`POST /dev/pay/${paymentRequests?.[0]?.id}/paid`);
    act(() => void getPolls()[0]?.[0]());
    await waitFor(() => expect(navigator.navigate).toHaveBeenCalledWith(...getCompletedOrderRoute(order)));
    blur();
    act(() => void stateStore.dispatch({ type: 'CLEAR_STORE_STATE' }));
    await act(() => shop.signIn());
    expect(getPolls()).toHaveLength(1);
    setIntervalSpy.mockRestore();
  });

  test.each([
    ['offers to open the order if the server has not confirmed the payment after a minute', false],
    ['offers to open the order if the native payment sheet has not returned a result after a minute', true],
  ])('%s', async (_title, isSheetStuck) => {
    const paySheetSpy = jest.spyOn(payments, 'paySheet');
    if (isSheetStuck) paySheetSpy.mockReturnValue(new Promise(() => {}));
    const order = await createOrderWithGateways('stripe');
    const setTimeoutSpy = jest.spyOn(globalThis, 'setTimeout');
    // Hide the mock from Testing Library. Otherwise, it would assume fake timers and stop waiting for the
    // server.
    Object.assign(setTimeoutSpy, { _isMockFunction: false });
    const { navigator } = await renderScreen('CheckoutPayment', { order });
    await (isSheetStuck
      ? waitFor(() => expect(paySheetSpy).toHaveBeenCalled())
      : screen.findByText(/Your Payment is processing/));
    expect(screen.queryByText('View Order')).not.toBeOnTheScreen();
    const oneMinuteCallback = setTimeoutSpy.mock.calls.findLast(([, delay]) => delay === 60_000)?.[0];
    for (const spy of [setTimeoutSpy, paySheetSpy]) spy.mockRestore();
    act(() => oneMinuteCallback?.());
    await pressButton('View Order');
    expect(navigator.navigate).toHaveBeenCalledWith(
      'OrderDetail',
      expect.objectContaining({ orderId: order.id, unsettledAt: expect.any(Number) }),
    );
    expect(await fetchOrderState(order)).toBe('pending');
  });
});

describe('the payment form', () => {
  async function openForm() {
    const order = await createOrderWithGateways('card_demo');
    const { navigator } = await renderScreen('CheckoutPayment', { order });
    await waitFor(() => expect(navigator.replace).toHaveBeenCalled());
    screen.unmount();
    const form = renderScreen('HtmlPaymentForm', navigator.replace.mock.calls[0]?.[1]);
    await waitFor(() => expect(webViewFake.page).not.toBeNull());
    return { order, ...(await form) };
  }
  function requestUrl(url: string) {
    let isAllowed: boolean | undefined;
    act(() => {
      isAllowed = webViewFake.page?.onRequest?.({ url });
    });
    return isAllowed;
  }

  test('opens wallet links in their apps, and closes the screen only once if the payment page redirects to the shop twice', async () => {
    const { navigator, getParams } = await openForm();
    requestUrl('about:blank');
    expect(getParams().headerLeftOnPress).toBeNull();
    act(() => webViewFake.page?.onLoadEnd?.());
    expect(getParams().headerLeftOnPress).toEqual(expect.any(Function));

    jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
    expect([requestUrl('weixin://pay'), requestUrl('file:///secrets')]).toEqual([false, false]);
    expect(linksFake.openedTargets).toEqual(['weixin://pay']);
    requestUrl(`https://shop.example/en-HK/checkout/`);
    requestUrl(`https://shop.example/en-HK/checkout/`);
    expect(navigator.back).toHaveBeenCalledTimes(1);
  });

  test('opens the completed order if the customer goes back right after paying', async () => {
    const { navigator, getParams, order } = await openForm();
    await fetch(`${getParams().paymentUrl}/paid`, { method: 'POST', redirect: 'manual' });
    act(() => void pressBack());
    await waitFor(() => expect(navigator.navigate).toHaveBeenCalledWith(...getCompletedOrderRoute(order)));
    expect(navigator.back).not.toHaveBeenCalled();
  });
});
