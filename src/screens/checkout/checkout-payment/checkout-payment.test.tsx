import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createCartCheckout } from '@/api/endpoints/checkout';
import { fetchOrder } from '@/api/endpoints/orders';
import type { Order } from '@/core/records';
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
import { PaymentService } from '@/services/payment/payment-service';

const shop = setupTestShop();
const fetchOrderState = async ({ id }: { id: number }) => (await fetchOrder({ id })).order.state;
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
