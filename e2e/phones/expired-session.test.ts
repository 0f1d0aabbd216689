/*
 * Ends a member's session on the server while the app is in use, and checks that the customer can
 * sign in and carry on. The app isn't told about the sign-out, so it notices only when a later
 * request is refused. The tests therefore bring a screen into position, let its requests finish,
 * end the session and then press a button. After the sign-in, they check what must survive, such
 * as the cart, a promo code or the delivery choices, and what another customer must not see.
 */
import {
  addToCart,
  getCartItemNames,
  LAMP_ID,
  NOODLES_ID,
  selectOrderMethod,
  signIn,
  startAsMember,
  TEAPOT_ID,
  waitForSignOut,
} from './member-steps';
import { type Phone, startPhone } from './phone';
import { readCheckoutSummary } from './shopper/shopper-model';

test.each([
  ['a product page', 'Add to Cart'],
  ['the cart', 'Remove Ash table lamp'],
  ['the order method sheet', 'Start Ordering'],
])('lets a customer with an expired session sign in and continue from %s', async (screenName, buttonName) => {
  const phone = await startAsMember();
  await selectOrderMethod(phone, 'ecom?storeCode=S01');
  await addToCart(phone, LAMP_ID);
  await selectOrderMethod(phone, 'takeAway?storeCode=K01');
  await selectOrderMethod(phone, 'ecom?storeCode=S01');
  // The keys have to match the screen names in the table above. The `!` below hides a missing key
  // from the type checker.
  const links: Record<string, string> = {
    'a product page': `/shop/product/${TEAPOT_ID}`,
    'the cart': '/cart',
    'the order method sheet': '/order_method/takeAway?storeCode=K01',
  };
  phone.openLink(links[screenName]!);
  // Make sure that the screen has loaded before the session ends. Otherwise its own loading could
  // fail instead of the button.
  await phone.find('button', buttonName);
  await phone.waitUntilIdle();
  await phone.callDevEndpoint('POST', 'sign_out');
  await phone.press('button', buttonName);
  await phone.see('Please sign in again.');
  await phone.press('button', 'OK');
  await phone.waitForRoute('LoginRegisterChallenge');
  await signIn(phone);
  // The first press only led to the sign-in, so the customer has to repeat the action.
  await phone.press('button', buttonName);
  await phone.waitUntilIdle();
  // The product page adds the teapot to the lamp. The cart screen removes the lamp, and the order
  // method sheet switches to take-away, where nothing has been added, so both of these end with an
  // empty list.
  const expectedItems = screenName === 'a product page' ? ['Ash table lamp', 'Everyday teapot'] : [];
  // The alerts are read first, because items of an array are evaluated in order and
  // `getCartItemNames` is awaited after them.
  expect([phone.native.alerts, await getCartItemNames(phone)]).toEqual([[], expectedItems]);
});

/**
 * Describes one action that is tried twice with the same button: first with the expired session,
 * then after the sign-in.
 */
interface ExpiredSessionCase {
  /** Opens the screen on which the session expires. */
  prepare: (phone: Phone) => Promise<unknown>;
  /** Fills in the form before the button is pressed. Runs again after the sign-in. */
  fillInForm?: (phone: Phone) => Promise<unknown>;
  /**
   * The name of the button that sends the request. It has to be on the screen again after the
   * sign-in, if necessary with the help of `fillInForm`.
   */
  button: string;
  /**
   * Must appear after the second press, as proof that the action has worked.
   */
  expectedText: string | RegExp;
}

/**
 * Each key is the start of a test title, which continues with "after a customer whose session
 * expired has signed in again".
 */
const expiredSessionCases: Record<string, ExpiredSessionCase> = {
  'continues to a dine-in payment': {
    async prepare(phone) {
      phone.openLink('/ot/v/?t=tbl&u=K01-05');
      await phone.waitForRoute('ShopHome');
      phone.openLink(`/shop/product/${NOODLES_ID}`);
      await phone.press('button', 'Add to Cart');
      await phone.waitFor(() => expect(phone.getState().cart.dineInTotalItems).toBe(1));
      phone.openLink('/cart');
      await phone.press('button', 'Place Order');
      await phone.see('Thank You!');
    },
    // The terms have to be accepted again after the sign-in, because the prices may have changed.
    fillInForm: (phone) => phone.press('checkbox'),
    button: 'Continue to Payment',
    expectedText: 'Ready to Pay?',
  },
  'orders a rank upgrade': {
    // The checkbox is ticked here and not in `fillInForm`, so the tick has to survive the sign-in.
    async prepare(phone) {
      phone.openLink('/user/customer-ranks');
      await phone.press('button', 'Upgrade');
      await phone.press('button', 'Confirm');
      await phone.press('checkbox');
    },
    button: 'Place Order',
    expectedText: 'Ready to Pay?',
  },
  'submits a redemption code': {
    // The code is typed only once. The form has to keep it while the customer signs in.
    async prepare(phone) {
      phone.openLink('/coupons/coupon_market');
      await phone.press('button', 'Add Redemption Code');
      await phone.type('Enter redemption code', 'ONE');
    },
    button: 'Apply',
    expectedText: /Preparing|Processing/,
  },
  'applies a promo code': {
    async prepare(phone) {
      await selectOrderMethod(phone, 'ecom?storeCode=warehouse');
      await addToCart(phone, LAMP_ID);
      phone.openLink('/cart');
      await phone.press('button', 'Checkout');
    },
    // Opens the promo code form each time, because this case has to enter the code again after the
    // sign-in.
    async fillInForm(phone) {
      await phone.press('button', 'Add Promo Code');
      await phone.type('Promo Code', 'WELCOME20');
    },
    button: 'Apply',
    expectedText: 'WELCOME20',
  },
};

test.each(Object.entries(expiredSessionCases))(
  '%s after a customer whose session expired has signed in again',
  async (_title, { prepare, fillInForm, button, expectedText }) => {
    const phone = await startAsMember();
    await prepare(phone);
    await fillInForm?.(phone);
    // Let earlier requests finish, so that the button's own request is the one that meets the
    // expired session.
    await phone.waitUntilIdle();
    await phone.callDevEndpoint('POST', 'sign_out');
    await phone.press('button', button);
    // Matches only the beginning, so the cases may show different endings of this message.
    await phone.see(/^Please sign in/);
    await phone.press('button', 'OK');
    await phone.waitForRoute('LoginRegisterChallenge');
    await signIn(phone);
    await fillInForm?.(phone);
    await phone.press('button', button);
    await phone.see(expectedText);
  },
);

test('loads the order list when the customer retries after signing in on another screen', async () => {
  const phone = await startAsMember();
  // The session ends before the order list is opened, so its first load fails and leaves the "Try
  // Again" button.
  await phone.callDevEndpoint('POST', 'sign_out');
  phone.openLink('/home/orders');
  await phone.find('button', 'Try Again');
  phone.openLink('/user');
  await waitForSignOut(phone);
  await phone.press('button', 'Sign Up or Login');
  await signIn(phone);
  await phone.press('tab', 'Home');
  await phone.press('button', 'Try Again');
  await phone.waitUntilIdle();
  // The Home tab has to return to the order list that failed earlier, and the retry must not sign
  // the customer out again.
  expect([phone.getRouteName(), phone.getState().userProfile.user.isLoggedIn]).toEqual(['OrdersHome', true]);
  await phone.waitUntilGone('Try Again');
});

/** Opens checkout as a member whose session expires before the delivery time is selected. */
async function expireSessionAtCheckout() {
  // Leaves the phone at the sign-in, so callers can go straight on with `signIn`.
  const phone = await startAsMember();
  await selectOrderMethod(phone, 'ecom?storeCode=warehouse');
  await addToCart(phone, LAMP_ID);
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await phone.press('radio', /^On a day/);
  await phone.press('button', /^Delivery Date/);
  // Takes the second option, whatever its name is, because the index starts at 0.
  await phone.press('radio', undefined, 1);
  await phone.waitUntilIdle();
  // Read the summary while the session is still valid. It contains the chosen date but no time
  // slot yet, and serves as the reference for the state after the sign-in.
  const summary = readCheckoutSummary(phone.readScreen());
  await phone.callDevEndpoint('POST', 'sign_out');
  await phone.press('button', /^Delivery Time/);
  await phone.press('radio', undefined, 0);
  await phone.see('Please sign in again.');
  await phone.press('button', 'OK');
  return { phone, summary };
}

test('keeps the courier and the delivery date when the customer signs in again at checkout', async () => {
  const { phone, summary } = await expireSessionAtCheckout();
  // Delay the delivery addresses, so that the address book seems empty at first.
  await phone.callDevEndpoint('PUT', 'switches', { rules: [{ path: 'delivery_addresses', delay: 2000 }] });
  await signIn(phone);
  await phone.waitForRoute('Checkout');
  await phone.waitUntilIdle();
  await phone.press('button', /^Delivery Time/);
  await phone.press('radio', undefined, 0);
  await phone.waitUntilGone('Choose a time slot');
  await phone.waitUntilIdle();
  // Everything except the slot must equal the earlier summary. The slot is new, and needs only a
  // colon, as in a time of day.
  expect(readCheckoutSummary(phone.readScreen())).toEqual({ ...summary, slot: expect.stringMatching(/:/) });
});

test('keeps the promo code if the customer skips the sign-in at checkout and signs in later', async () => {
  const phone = await startAsMember();
  await selectOrderMethod(phone, 'takeAway?storeCode=K01');
  await addToCart(phone, NOODLES_ID);
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await phone.press('button', /^Take-Away Time/);
  await phone.press('radio', 'Now');
  await phone.press('button', 'Add Promo Code');
  await phone.type('Promo Code', 'WELCOME20', { submit: true });
  // This price includes the promo code. Seeing it again at the end shows that the code was kept,
  // although the customer had left checkout.
  await phone.see('HK$58.00');
  await phone.press('checkbox');
  await phone.waitUntilIdle();
  await phone.callDevEndpoint('POST', 'sign_out');
  await phone.press('button', 'Continue to Payment');
  await phone.see('Please sign in again.');
  await phone.press('button', 'OK');
  await phone.waitForRoute('LoginRegisterChallenge');
  await phone.press('button', 'Skip');
  // Skipping the sign-in leads to the shop instead of back to checkout, so the later sign-in
  // starts from there.
  await phone.waitForRoute('ShopHome');

  await signIn(phone);
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await phone.see('HK$58.00');
});

test('closes an open checkout when another customer signs in', async () => {
  const { phone } = await expireSessionAtCheckout();
  await signIn(phone, 'friend@example.com');
  // The checkout and the lamp belong to the first member. The other customer has to land on the
  // home page with an empty cart.
  expect([phone.getRouteName(), await getCartItemNames(phone)]).toEqual(['Home', []]);
});

test("hides the previous member's order from a new customer who registers on the same phone", async () => {
  const value = { quick_register: true, enable_get_phone_token_via_whats_app: false };
  const phone = await startPhone({
    customer: 'Every Member',
    link: '/user/orders',
    prepare: ({ callDevEndpoint }) =>
      callDevEndpoint('PUT', 'settings/theme.mobile.config', { value, merge: true }),
  });
  await phone.find('link', /#C1022/);
  await phone.callDevEndpoint('POST', 'sign_out');
  // The list still shows the order from before the sign-out, but opening it now fails and offers a
  // retry.
  await phone.press('link', /#C1022/);
  await phone.press('button', 'Try Again');
  await phone.press('button', 'New here? Sign up');
  await phone.type('Mobile Number', '00000009');
  await phone.press('button', 'Continue');
  // Takes the second choice, which leads to a code by text message.
  await phone.press('button', 'Choose', 1);
  await phone.waitForRoute('SmsAuthentication');
  await phone.type('Mobile Validation Code', await phone.getVerificationCode());
  await phone.see(/^Upgrade to/);
  await phone.waitUntilIdle();
  // Going back must not uncover the order that the previous member had tried to open.
  await phone.goBack();
  await phone.waitUntilIdle();
  expect(phone.getRouteName()).toBe('Home');
});
