/*
 * Checks that a customer gets a correct answer about a payment that doesn't run straight through.
 * The steps in `payment-steps` bring the app to the confirmation or the payment page, and the
 * helpers here open the native sheet, a pending order or a payment with an expired session. Each
 * test then sets the result on the shop server, which the app has to discover through its own
 * requests. Results are set at a chosen moment, so moving a server call before or after a step on
 * the phone changes what is tested.
 */
import { setIntervalSpeed } from './harness/app-process';
import { submitSignIn } from './member-steps';
import { completePaymentPage, openPaymentPage, orderLamp, retryPayment } from './payment-steps';
import { type Phone, startPhone } from './phone';

test('completes a payment despite a restart and a lost connection', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/user/orders' });
  // Wait until the list has loaded without the new order. Otherwise, the last part of the test
  // wouldn't show that the list refreshes.
  await phone.see(/LV10025|0025/);
  await orderLamp(phone);
  await phone.find('button', 'Confirm');
  // Dismisses the dialog without confirming. The checkout has to remain usable for the second
  // attempt.
  await phone.goBack();
  await phone.waitForRoute('Checkout');

  await phone.press('button', 'Continue to Payment');
  await phone.press('button', 'Confirm');
  await phone.find('button', 'VISA ****4242');
  await phone.restart();
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  // The restarted app has to offer the payment of the existing order instead of a new checkout.
  await phone.press('button', 'Continue Payment');
  await phone.press('button', 'VISA ****4242');
  await phone.waitForRoute('HtmlPaymentForm');
  // Change only the reported connection status. Requests still work, as if the payment result had arrived
  // just before the connection was lost.
  phone.setOnline(false);
  await completePaymentPage(phone, 'paid');
  await phone.see('Thank you for your order');
  phone.setOnline(true);
  await phone.goBack();
  await phone.waitForRoute('CheckoutComplete');

  // Check that the order list refreshes, because it was opened before this order was placed.
  phone.openLink('/user/orders');
  // Matches by price, because the test doesn't know the number of the new order. `press` takes the
  // first match.
  await phone.press('link', /HK\$680/);
  await phone.press('button', 'Cancel Order');
  await phone.press('button', 'Yes');
  await phone.see('Delivery Status: Cancelled');
});

test('reports on the payment page that staff have cancelled the order', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/shop' });
  await orderLamp(phone);
  await phone.press('button', 'Confirm');
  await phone.press('button', 'VISA ****4242');
  await phone.waitForRoute('HtmlPaymentForm');
  const { records } = await phone.callDevEndpoint('GET', 'records/orders');
  const order = records.find(({ state }: { state: string }) => state === 'pending');
  // Changes the order behind the app's back. No step on the phone follows, so the message has to
  // come from the app's own checks.
  await phone.callDevEndpoint('PUT', `records/orders/${order.id}`, { state: 'cancelled' });
  await phone.see(/has been cancelled/);
  await phone.press('button', 'OK');
  await phone.waitForRoute('Checkout');
});

const waitForPaymentSheet = (phone: Phone) =>
  phone.waitFor(() => {
    const { paymentSheet } = phone.native;
    // Throwing makes `waitFor` retry until the sheet opens or the time runs out.
    if (!paymentSheet) throw new Error('The payment sheet is not open.');
    return paymentSheet;
  });

async function openPaymentSheet(phone: Phone) {
  await phone.press('button', 'Debit card');
  return waitForPaymentSheet(phone);
}

describe('the native payment sheet', () => {
  test('opens the payment sheet only once the app is in the foreground', async () => {
    const phone = await startPhone({ customer: 'Every Member', link: '/shop' });
    await orderLamp(phone);
    await phone.press('button', 'Confirm');
    await phone.press('button', 'Debit card');
    // The app leaves right after the press, before the sheet is ready, and returns once no request
    // has been pending for three checks in a row.
    await phone.leaveAppUntilIdle();
    await waitForPaymentSheet(phone);
  });

  test("reopens the payment sheet after Android has closed the activity but kept the app's process", async () => {
    const phone = await startPhone({ customer: 'Every Member', link: '/shop' });
    await orderLamp(phone);
    await phone.press('button', 'Confirm');
    const firstSheet = await openPaymentSheet(phone);
    // The shop has no Apple Pay merchant ID, so the sheet must not offer Apple Pay.
    expect(firstSheet.hasApplePay).toBe(false);
    firstSheet.close({ code: 'Canceled', message: 'The payment has been canceled' });
    await phone.find('button', 'Debit card');

    // Keeps the process and its memory, unlike `restart`, which terminates the app and launches it
    // with its stored data.
    phone.reopen('/cart');
    if (phone.os === 'android') {
      // The app has to request the restart itself. The test then carries it out, which also resets
      // the flag.
      await phone.waitFor(() => expect(phone.native.isRestartRequested).toBe(true));
      await phone.restart();
    }
    await phone.waitForRoute('CartHome');
    await phone.press('button', 'Checkout');
    await phone.press('button', 'Continue Payment');
    const secondSheet = await openPaymentSheet(phone);
    await phone.callDevEndpoint('POST', 'payments/settle', {
      client_secret: secondSheet.clientSecret,
      outcome: 'paid',
    });
    // No error is passed, so the sheet reports success. The payment has been settled above, and
    // the app can confirm it.
    secondSheet.close();
    await phone.see('Thank you for your order');
  });
});

describe('opening an order while its payment is pending', () => {
  beforeAll(() => setIntervalSpeed(10));
  afterAll(() => setIntervalSpeed(1));

  /** Opens the order page before the card payment has a result. `delay` slows down requests for the order. */
  async function openPendingOrder({ delay = 0 } = {}) {
    const phone = await startPhone({ customer: 'Every Member', link: '/shop' });
    await orderLamp(phone);
    await phone.press('button', 'Confirm');
    const sheet = await openPaymentSheet(phone);
    // Skip the minute that the app waits before it offers to show the order.
    const { setTimeout: originalSetTimeout } = globalThis;
    // The swap has to be in place before the sheet closes, because the app starts its one-minute
    // timer after that. Delays other than 60,000 ms pass unchanged.
    Object.assign(globalThis, {
      setTimeout: (run: () => void, delay?: number) => originalSetTimeout(run, delay === 60_000 ? 0 : delay),
    });
    // Reports success while the server has no result yet, which is what keeps the payment pending.
    sheet.close();
    await phone.find('button', 'View Order');
    // Set before the press, so that the first request of the order page is already slowed down.
    await phone.callDevEndpoint('PUT', 'switches', { rules: [{ path: 'orders/*', delay }] });
    await phone.press('button', 'View Order');
    // Restore `setTimeout`. Otherwise, write requests would time out immediately instead of after a minute.
    Object.assign(globalThis, { setTimeout: originalSetTimeout });
    // A slowed order is still loading here. Waiting for it would defeat the test that leaves the
    // page early.
    if (!delay) await phone.see('Status: Pending');
    const completePayment = (outcome: 'paid' | 'failed') =>
      phone.callDevEndpoint('POST', 'payments/settle', { client_secret: sheet.clientSecret, outcome });
    return { phone, completePayment };
  }

  test('reports a failed payment on the order page, then opens the cart for a retry', async () => {
    const { phone, completePayment } = await openPendingOrder();
    await completePayment('failed');
    await phone.see('The bank has refused this card.');
    await phone.press('button', 'OK');
    await retryPayment(phone);
  });

  test('reports a failed payment when the customer returns to the app after polling has stopped', async () => {
    setIntervalSpeed(50);
    const { phone, completePayment } = await openPendingOrder();
    // Wait until the app stops polling. At normal speed, this would take more than a minute.
    await new Promise((resolve) => setTimeout(resolve, 3000));
    setIntervalSpeed(10);
    for (const appState of ['background', 'active'] as const) {
      // First round: go to the background and let requests finish. Second round: let the payment
      // fail, then return. The failure thus happens while the customer is away, and the return has
      // to trigger a new check.
      if (appState === 'active') await completePayment('failed');
      phone.setAppState(appState);
      await phone.waitUntilIdle();
    }
    await phone.see('The bank has refused this card.');
  });

  test.each([
    ['ignores an earlier failed payment once the customer has paid from the cart', 0],
    ['ignores an earlier failed payment even if the customer left the order page before it had loaded', 2000],
  ])('%s', async (_title, delay) => {
    const { phone, completePayment } = await openPendingOrder({ delay });
    await phone.press('tab', /^Cart/);
    await completePayment('failed');
    // Also waits for a slowed request that is still running, so its late answer arrives before the
    // retry.
    await phone.waitUntilIdle();
    await phone.callDevEndpoint('PUT', 'switches', { rules: [] });
    await retryPayment(phone);
    await completePaymentPage(phone, 'paid');
    await phone.see('Thank you for your order');
    await phone.press('button', 'Continue');
    await phone.press('tab', /^Account/);
    // An open alert hides all other texts from `see`, so an outdated failure message would make
    // this time out.
    await phone.see('Status: Completed');
  });
});

describe('a session that expires during a payment', () => {
  async function payWithExpiredSession() {
    const phone = await openPaymentPage('VISA ****4242');
    // Expire the session first. The app then can't fetch the result of the payment until the
    // customer has signed in.
    await phone.callDevEndpoint('POST', 'sign_out');
    await completePaymentPage(phone, 'paid');
    return phone;
  }

  test.each(['the payment page', 'the checkout'])(
    'shows the order confirmation after a customer whose session expired has signed in again from %s',
    async (screenName) => {
      const phone = await payWithExpiredSession();
      // Going back to the checkout must not lose the payment. Continuing from there has to lead to
      // the same request to sign in.
      if (screenName === 'the checkout') {
        await phone.goBack();
        await phone.waitForRoute('CheckoutPayment');
        await phone.goBack();
        await phone.waitForRoute('Checkout');
        await phone.press('button', 'Continue to Payment');
      }
      await phone.see('Please sign in again.');
      await phone.press('button', 'OK');
      await submitSignIn(phone);
      await phone.see('Thank you for your order');
      phone.openLink('/cart');
      await phone.see('Your cart is empty.');
    },
  );

  test('lists the paid order even if the customer skips the sign-in at first and signs in later', async () => {
    const phone = await payWithExpiredSession();
    await phone.see('Please sign in again.');
    await phone.press('button', 'OK');
    await phone.press('button', 'Skip');
    await phone.waitForRoute('ShopHome');
    // The customer is a guest now, so this link leads to the sign-in first and to the list
    // afterwards.
    phone.openLink('/user/orders');
    await submitSignIn(phone);
    await phone.press('link', /HK\$680/);
    await phone.see('Status: Completed');
  });
});
