/*
 * Plays through the ways in which a payment can be interrupted: a restart, a lost connection, a
 * cancelled order, a closed card sheet, a return from a wallet, a slow bank or an ended sign-in.
 * `orderLamp` brings a phone to the confirmation, and helpers such as `openPayPage`, `openWallet`
 * and `viewOrder` go on from there to the point of interruption. The tests then decide the payment
 * on the shop server through dev endpoints and check what the app tells the customer. The order of
 * these two sides matters: whether the outcome is set before or after a restart or return is often
 * the difference between two tests.
 */
import { setTimerSpeed } from './harness/process';
import { completePayPage } from './pay-page';
import { type Phone, startPhone } from './phone';

/** Up to the confirmation. */
async function orderLamp(phone: Phone) {
  phone.openLink('/shop/product/1009');
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await phone.press('button', 'Start Shopping');
  await phone.press('radio', /^Standard delivery/);
  await phone.press('checkbox');
  await phone.press('button', 'Continue to Payment');
}

/**
 * Expects the sign-in screen to be open and to offer e-mail. `openPayPage` switches that on
 * through its `prepare` step. Submitting the password field sends the form, so no button is
 * pressed.
 */
async function signInAgain(phone: Phone) {
  await phone.press('button', /with Email/);
  await phone.type('Email', 'member@example.com');
  await phone.type('Password', 'shop-server', { submit: true });
}

test('a member closes the confirmation, pays on a web page after a restart, and cancels the order', async () => {
  const phone = await startPhone({ as: 'Every Member', link: '/user/orders' });
  // Loads the order list before the new order exists. The end of the test depends on this, because
  // it looks for the new order in a list that was opened earlier.
  await phone.see(/LV10025|0025/);
  await orderLamp(phone);
  // Wait for the dialog before going back. `goBack` closes the topmost layer, so without the
  // dialog it would act on the screen beneath.
  await phone.find('button', 'Confirm');
  await phone.goBack();
  await phone.waitForRoute('Checkout');

  await phone.press('button', 'Continue to Payment');
  await phone.press('button', 'Confirm');
  await phone.find('button', 'VISA ****4242');
  await phone.restart();
  // `restart` without a link clears the launch link, so the cart has to be opened separately.
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await phone.press('button', 'Continue Payment');
  await phone.press('button', 'VISA ****4242');
  await phone.waitForRoute('HtmlPaymentForm');
  // The outcome arrives in the last moment before the connection is lost.
  phone.setOnline(false);
  // Posts to the part of the form's action after `/dev/`, followed by the outcome. An action that
  // ends in `/dev/pay/7` would give `pay/7/paid`.
  await completePayPage(phone, 'paid');
  await phone.see('Thank you for your order');
  phone.setOnline(true);
  await phone.goBack();
  await phone.waitForRoute('CheckoutComplete');

  // The list has been open since the start.
  phone.openLink('/user/orders');
  await phone.press('link', /HK\$680/);
  await phone.press('button', 'Cancel Order');
  await phone.press('button', 'Yes');
  await phone.see('Delivery Status: Cancelled');
});

test('a customer hears on the pay page that the staff have cancelled the order', async () => {
  const phone = await startPhone({ as: 'Every Member', link: '/shop' });
  await orderLamp(phone);
  await phone.press('button', 'Confirm');
  await phone.press('button', 'VISA ****4242');
  await phone.waitForRoute('HtmlPaymentForm');
  const { records } = await phone.callDevEndpoint('GET', 'records/orders');
  // Takes the first order that is still pending, which sets the lamp's order apart from sample
  // orders in other states.
  const order = records.find(({ state }: { state: string }) => state === 'pending');
  await phone.callDevEndpoint('PUT', `records/orders/${order.id}`, { state: 'cancelled' });
  // The customer touches nothing after the cancellation, so the app has to find out by itself
  // while the pay page is open.
  await phone.see(/has been cancelled/);
  await phone.press('button', 'OK');
  await phone.waitForRoute('Checkout');
});

const WECHAT = 'qfpay_overseas___wechat_h5_web_mainland_hk';

describe('a phone with WeChat offers WeChat Pay at the first payment after a start', () => {
  // Keeps the original object. `toPayment` replaces `process.env` with a copy instead of changing
  // it, so putting this object back undoes everything.
  const { env } = process;
  afterEach(() => {
    process.env = env;
  });

  async function toPayment(methods: string) {
    // Has to be set before `startPhone`, which launches the app. Several methods are separated by
    // commas.
    process.env = { ...env, EXPO_PUBLIC_PAYMENT_METHODS: methods };
    const phone = await startPhone({
      as: 'Every Member',
      link: '/shop',
      native: { applications: ['weixin'] },
    });
    await orderLamp(phone);
    await phone.press('button', 'Confirm');
    return phone;
  }

  test('beside another wallet', async () => {
    const phone = await toPayment(`payme___payment_request,${WECHAT}`);
    await phone.find('button', 'Mobile wallet');
    await phone.press('button', 'WeChat Pay');
    await phone.waitForRoute('HtmlPaymentForm');
  });

  test('and opens its page when it is the only method', async () => {
    // No method is pressed here: with a single one, the confirmation has to lead straight to its
    // page.
    const phone = await toPayment(WECHAT);
    await phone.waitForRoute('HtmlPaymentForm');
  });
});

/** A member before the page of a payment method, who can sign in again by e-mail. */
async function openPayPage(method: string) {
  const phone = await startPhone({
    as: 'Every Member',
    link: '/shop',
    // `startPhone` runs this after it has reset the sample data and before it launches the app.
    // The setting therefore survives the reset and is in place for the first request.
    prepare: ({ callDevEndpoint }) =>
      callDevEndpoint('PUT', 'settings/account.login.mobile.supported_codes', { value: ['email'] }),
  });
  await orderLamp(phone);
  await phone.press('button', 'Confirm');
  await phone.press('button', method);
  await phone.waitForRoute('HtmlPaymentForm');
  return phone;
}

const shownSheet = (phone: Phone) =>
  phone.waitFor(() => {
    const { cardSheet } = phone.native;
    // The error keeps `waitFor` going. Returning undefined would count as success and end the wait
    // without a sheet.
    if (!cardSheet) throw new Error('The card sheet does not open.');
    return cardSheet;
  });

async function openSheet(phone: Phone) {
  await phone.press('button', 'Debit card');
  return shownSheet(phone);
}

/**
 * Needs an order whose payment is still open, because the checkout then offers "Continue Payment".
 * Stops at the pay page, so the caller decides the outcome.
 */
async function payAgain(phone: Phone) {
  await phone.waitForRoute('CartHome');
  await phone.press('button', 'Checkout');
  await phone.press('button', 'Continue Payment');
  await phone.press('button', 'VISA ****4242');
  await phone.waitForRoute('HtmlPaymentForm');
}

describe('the card sheet', () => {
  test('opens on the return of a customer who was elsewhere when it was ready', async () => {
    const phone = await startPhone({ as: 'Every Member', link: '/shop' });
    await orderLamp(phone);
    await phone.press('button', 'Confirm');
    await phone.press('button', 'Debit card');
    // `press` doesn't wait for the requests that it starts. The app therefore goes to the
    // background while the sheet is being prepared, and returns after three checks in a row
    // without a pending request.
    await phone.leaveAppUntilIdle();
    await shownSheet(phone);
  });

  test('opens again in a process in which Android has closed the application', async () => {
    const phone = await startPhone({ as: 'Every Member', link: '/shop' });
    await orderLamp(phone);
    await phone.press('button', 'Confirm');
    const first = await openSheet(phone);
    // The shop names no merchant for it.
    expect(first.hasApplePay).toBe(false);
    // Closing with an error code stands for a customer who cancels. The payment methods have to be
    // on offer again afterwards.
    first.close({ code: 'Canceled', message: 'The payment has been canceled' });
    await phone.find('button', 'Debit card');

    phone.reopen('/cart');
    // On iOS the same process carries on. Both platforms meet again at the cart.
    if (phone.os === 'android') {
      await phone.waitFor(() => expect(phone.native.wantsRestart).toBe(true));
      await phone.restart();
    }
    await phone.waitForRoute('CartHome');
    await phone.press('button', 'Checkout');
    await phone.press('button', 'Continue Payment');
    const second = await openSheet(phone);
    // Settle before closing the sheet, so that the shop already knows the result when the app asks
    // for it. The client secret names the payment of the second sheet.
    await phone.callDevEndpoint('POST', 'payments/settle', {
      client_secret: second.clientSecret,
      outcome: 'paid',
    });
    second.close();
    await phone.see('Thank you for your order');
  });
});

describe('a customer who comes back from a wallet', () => {
  /** Stands before the wallet's page. The result tells the shop how the payment ends, and where the wallet returns. */
  async function openWallet() {
    const phone = await openPayPage('Mobile wallet');
    // The order and its payment request are read from the server next, so let the app finish its
    // requests first.
    await phone.waitUntilIdle();
    const { records } = await phone.callDevEndpoint('GET', 'records/orders');
    const [request] = records[0].payment_requests;
    // Works by the request's ID and needs no web view, unlike `completePayPage`. The tests can
    // therefore call it after a restart has removed the pay page.
    const end = (outcome: 'paid' | 'failed') => phone.callDevEndpoint('POST', `pay/${request.id}/${outcome}`);
    return { phone, end, address: request.return_url as string };
  }

  test('hears on the pay page that the payment was refused', async () => {
    const { phone, end, address } = await openWallet();
    await end('failed');
    phone.openLink(address);
    await phone.see('The bank has refused this card.');
    await phone.press('button', 'OK');
    await phone.waitForRoute('CheckoutPayment');
  });

  test('sees the order turn paid when the application has been ended meanwhile', async () => {
    const { phone, end, address } = await openWallet();
    // The wallet's return address launches the app while the payment has no result yet. The page
    // has to show "Pending" first and then turn to "Completed" without a touch.
    await phone.restart(address);
    await phone.waitForRoute('OrderDetail');
    await phone.see('Status: Pending');
    await end('paid');
    await phone.see('Status: Completed');
    phone.openLink('/cart');
    await phone.see(/are in your order/);
    await phone.press('button', 'OK');
    await phone.see('Your cart is empty.');
  });

  describe('after a refusal, when the application has been ended meanwhile,', () => {
    test('finds the cart, from which the payment goes on', async () => {
      const { phone, end, address } = await openWallet();
      await end('failed');
      // The address already has a query, so the flag is appended with `&`. It tells the app of the
      // refusal at launch, and the customer lands in the cart instead of on the order.
      await phone.restart(`${address}&failed=1`);
      await payAgain(phone);
    });

    test('hears why from a wallet whose address does not tell, also when the shop learns it late', async () => {
      const { phone, end, address } = await openWallet();
      // Without the flag the app can't know of a refusal, so it opens the order as pending. The
      // refusal reaches the shop after that.
      await phone.restart(address);
      await phone.see('Status: Pending');
      await end('failed');
      await phone.see('The bank has refused this card.');
      await phone.press('button', 'OK');
      // The order looks confirmed there, so its page has gone.
      await phone.press('tab', /^Account/);
      await phone.waitForRoute('OrdersHome');
      await phone.press('tab', /^Cart/);
      await payAgain(phone);
    });

    test('signs in first when the sign-in has ended too', async () => {
      const { phone, end, address } = await openWallet();
      await end('failed');
      // Ends the sign-in on the server while the app is still running. The restarted app has to
      // ask for a new sign-in and still remember where the link was leading.
      await phone.callDevEndpoint('POST', 'sign_out');
      await phone.restart(`${address}&failed=1`);
      await signInAgain(phone);
      await phone.see('The bank has refused this card.');
      await phone.press('button', 'OK');
      await payAgain(phone);
    });
  });

  test('signs in first when the sign-in has ended too', async () => {
    const { phone, end, address } = await openWallet();
    await end('paid');
    await phone.callDevEndpoint('POST', 'sign_out');
    await phone.restart(address);
    await signInAgain(phone);
    await phone.waitForRoute('OrderDetail');
    await phone.see('Status: Completed');
  });
});

describe('a customer who views the order after a long wait for the bank', () => {
  beforeAll(() => setTimerSpeed(10));
  afterAll(() => setTimerSpeed(1));

  async function viewOrder({ delay = 0 } = {}) {
    const phone = await startPhone({ as: 'Every Member', link: '/shop' });
    await orderLamp(phone);
    await phone.press('button', 'Confirm');
    const sheet = await openSheet(phone);
    // The minute after which the order is offered passes at once.
    const { setTimeout: start } = globalThis;
    Object.assign(globalThis, {
      // Shortens a delay of exactly 60,000 ms to 0 and passes others on, so 300 stays 300. This
      // `delay` is the timer's own and hides the option of the same name.
      setTimeout: (run: () => void, delay?: number) => start(run, delay === 60_000 ? 0 : delay),
    });
    // Closes without an error although nothing has been settled, which leaves the app waiting for
    // the bank.
    sheet.close();
    await phone.find('button', 'View Order');
    await phone.callDevEndpoint('PUT', 'switches', { rules: [{ path: 'orders/*', delay }] });
    await phone.press('button', 'View Order');
    // Writes are given up after a minute too.
    Object.assign(globalThis, { setTimeout: start });
    // With a delay the order hasn't loaded yet. Return at once, so that the test can leave the
    // page before it does.
    if (!delay) await phone.see('Status: Pending');
    const end = (outcome: 'paid' | 'failed') =>
      phone.callDevEndpoint('POST', 'payments/settle', { client_secret: sheet.clientSecret, outcome });
    return { phone, end };
  }

  test('hears of a refusal there, and pays from the cart', async () => {
    const { phone, end } = await viewOrder();
    await end('failed');
    await phone.see('The bank has refused this card.');
    await phone.press('button', 'OK');
    await payAgain(phone);
  });

  test('hears of a refusal on the return from another application, long after the last look', async () => {
    setTimerSpeed(50);
    const { phone, end } = await viewOrder();
    // The looks of more than a minute.
    await new Promise((resolve) => setTimeout(resolve, 3000));
    setTimerSpeed(10);
    for (const appState of ['background', 'active'] as const) {
      // The refusal is settled between the two states, while the customer is away. The look on the
      // return then finds it.
      if (appState === 'active') await end('failed');
      phone.setAppState(appState);
      await phone.waitUntilIdle();
    }
    await phone.see('The bank has refused this card.');
  });

  test.each([
    ['', 0],
    [', also when the order had not loaded before', 2000],
  ])('hears of no refusal any more after having paid from the cart%s', async (_, delay) => {
    const { phone, end } = await viewOrder({ delay });
    // Leave the order page before the refusal, so that it isn't reported there.
    await phone.press('tab', /^Cart/);
    await end('failed');
    await phone.waitUntilIdle();
    // Lifts the slowdown before the second payment starts.
    await phone.callDevEndpoint('PUT', 'switches', { rules: [] });
    await payAgain(phone);
    await completePayPage(phone, 'paid');
    await phone.see('Thank you for your order');
    await phone.press('button', 'Continue');
    await phone.press('tab', /^Account/);
    // While an alert is open, `see` reads nothing but the alert. A late message about the first
    // refusal would therefore make this step fail.
    await phone.see('Status: Completed');
  });
});

describe('a customer whose sign-in ends before the payment is confirmed', () => {
  async function payAndEnd() {
    const phone = await openPayPage('VISA ****4242');
    // Comes before the payment, so the app can't learn the result with its old sign-in.
    await phone.callDevEndpoint('POST', 'sign_out');
    await completePayPage(phone, 'paid');
    return phone;
  }

  test.each(['the pay page', 'the checkout'])('signs in at %s and is thanked', async (place) => {
    const phone = await payAndEnd();
    // Takes the longer way: two steps back to the checkout, then on to the payment again, where
    // the request to sign in has to appear.
    if (place === 'the checkout') {
      await phone.goBack();
      await phone.waitForRoute('CheckoutPayment');
      await phone.goBack();
      await phone.waitForRoute('Checkout');
      await phone.press('button', 'Continue to Payment');
    }
    await phone.see('Please sign in again.');
    await phone.press('button', 'OK');
    await signInAgain(phone);
    await phone.see('Thank you for your order');
    phone.openLink('/cart');
    await phone.see('Your cart is empty.');
  });

  test('finds the order after going on as a guest', async () => {
    const phone = await payAndEnd();
    await phone.see('Please sign in again.');
    await phone.press('button', 'OK');
    await phone.press('button', 'Skip');
    await phone.waitForRoute('ShopHome');
    // The list needs a sign-in, so the guest is asked for it here. The order has to be there
    // although the app never showed its confirmation.
    phone.openLink('/user/orders');
    await signInAgain(phone);
    await phone.press('link', /HK\$680/);
    await phone.see('Status: Completed');
  });
});
