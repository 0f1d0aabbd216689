import { type Phone, startPhone } from './phone';
import { readCheckoutSummary } from './shopper/shopper-model';

const LAMP_ID = 1009;
const TEAPOT_ID = 1028;
const NOODLES_ID = 1015;
const CURRY_ID = 1016;
const MEMBER_EMAIL = 'member@example.com';

/** Launches the app as a member. Limits the sign-in methods to e-mail, which takes the fewest steps. */
const startAsMember = () =>
  startPhone({
    customer: 'Every Member',
    link: '/shop',
    prepare: ({ callDevEndpoint }) =>
      callDevEndpoint('PUT', 'settings/account.login.mobile.supported_codes', { value: ['email'] }),
  });

async function addToCart(phone: Phone, productId: number) {
  phone.openLink(`/shop/product/${productId}`);
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
  // The toast may be from the previous product, so also wait until the cart has been updated.
  await phone.waitUntilIdle();
}

async function selectOrderMethod(phone: Phone, link: string) {
  phone.openLink(`/order_method/${link}`);
  await phone.waitUntilIdle();
  // The app applies the first order method immediately. For every later change, it first opens the order
  // method sheet.
  if (phone.getRouteName() === 'OrderMethodModal') await phone.press('button', /^Start /);
  await phone.waitForRoute('ShopHome');
}

async function signIn(phone: Phone, email = MEMBER_EMAIL) {
  if (phone.getRouteName() !== 'LoginRegisterChallenge') phone.openLink('/user/orders');
  await phone.press('button', /with Email/);
  await phone.type('Email', email);
  await phone.type('Password', 'shop-server', { submit: true });
  await phone.waitFor(() => expect(phone.getState().userProfile.user.isLoggedIn).toBe(true));
  await phone.waitUntilIdle();
}

async function getCartItemNames(phone: Phone) {
  phone.openLink('/cart');
  await phone.waitForRoute('CartHome');
  await phone.waitUntilIdle();
  return phone.readScreen().controls.flatMap(({ name }) => /^Remove (.*)/.exec(name)?.[1] ?? []);
}

const waitForSignOut = (phone: Phone) =>
  phone.waitFor(() => expect(phone.getState().login.auth.userId).toBeNull());

const signOutCases: Record<string, (phone: Phone) => Promise<unknown>> = {
  async 'after the app has detected an expired session on launch'(phone) {
    await phone.callDevEndpoint('POST', 'sign_out');
    await phone.restart();
  },
  async 'after the app has detected an expired session on the account page'(phone) {
    await phone.callDevEndpoint('POST', 'sign_out');
    phone.openLink('/user');
  },
  async 'after the app has detected an expired session on the member code screen'(phone) {
    await phone.callDevEndpoint('POST', 'sign_out');
    phone.openLink('/memberQrcode');
  },
  async 'after the app has detected an expired session when reloading the order list'(phone) {
    await phone.callDevEndpoint('POST', 'sign_out');
    phone.openLink('/user/orders');
    await phone.press('button', 'Try Again');
  },
  async 'after the app has detected an expired session when reloading the favourites'(phone) {
    await phone.callDevEndpoint('POST', 'sign_out');
    phone.openLink('/user/favourites');
    await phone.press('button', 'Try Again');
  },
  async 'after the customer has signed out'(phone) {
    phone.openLink('/user/profile');
    await phone.press('button', 'Sign Out');
    await phone.waitForRoute('Home');
  },
};

test.each(Object.entries(signOutCases))(
  'restores the cart and the order method at the next sign-in %s',
  async (_title, signOut) => {
    const phone = await startAsMember();
    await selectOrderMethod(phone, 'ecom?storeCode=S01');
    await addToCart(phone, LAMP_ID);
    await signOut(phone);
    await waitForSignOut(phone);
    await phone.waitUntilIdle();
    expect(phone.getState().orderMethod.orderMethod.code).toBe('');
    await signIn(phone);
    expect(await getCartItemNames(phone)).toEqual(['Ash table lamp']);
    expect(phone.getState().orderMethod.orderMethod.store.code).toBe('S01');
  },
);

test("hides a member's carts from other customers, and restores them at the member's next sign-in", async () => {
  const phone = await startAsMember();
  await selectOrderMethod(phone, 'ecom?storeCode=S01');
  await addToCart(phone, LAMP_ID);
  await selectOrderMethod(phone, 'takeAway?storeCode=K01');
  await addToCart(phone, NOODLES_ID);
  phone.openLink('/user/profile');
  await phone.press('button', 'Sign Out');
  await phone.waitForRoute('Home');
  expect(await getCartItemNames(phone)).toEqual([]);

  await signIn(phone, 'friend@example.com');
  expect(await getCartItemNames(phone)).toEqual([]);
  expect(phone.getState().orderMethod.orderMethod.code).toBe('');
  await addToCart(phone, TEAPOT_ID);
  phone.openLink('/user/profile');
  await phone.press('button', 'Sign Out');
  await phone.waitForRoute('Home');

  await phone.restart();
  await signIn(phone);
  expect(await getCartItemNames(phone)).toEqual(['Barbecued pork noodles']);
  await selectOrderMethod(phone, 'ecom?storeCode=S01');
  expect(await getCartItemNames(phone)).toEqual(['Ash table lamp']);
});

test('restores the delivery address at the next sign-in, unless the address has been deleted', async () => {
  const phone = await startAsMember();
  phone.openLink('/order_method/delivery');
  await phone.press('button', /^Choose|Address/);
  await phone.press('radio', /Lantern House/);
  await phone.press('button', 'Continue');
  await phone.press('button', 'Start Ordering');
  await phone.waitForRoute('ShopHome');
  await addToCart(phone, NOODLES_ID);
  const signOutAndIn = async (whileSignedOut?: () => Promise<unknown>) => {
    phone.openLink('/user/profile');
    await phone.press('button', 'Sign Out');
    await phone.waitForRoute('Home');
    await whileSignedOut?.();
    await phone.restart();
    await signIn(phone);
    phone.openLink('/cart');
    await phone.press('button', 'Checkout');
  };
  await signOutAndIn();
  await phone.waitForRoute('Checkout');
  await phone.see(/Lantern House/);
  await phone.find('radio', /^By bicycle/);

  await signOutAndIn(() => phone.callDevEndpoint('PUT', 'records/delivery_addresses/9', { userId: 2 }));
  await phone.waitForRoute('OrderMethodModal');
  await phone.find('button', 'Choose a delivery address');
});

test("merges a guest's items into the member's cart for the same channel after the sign-in", async () => {
  const phone = await startAsMember();
  await selectOrderMethod(phone, 'takeAway?storeCode=K01');
  await addToCart(phone, NOODLES_ID);
  await selectOrderMethod(phone, 'ecom?storeCode=S01');
  await addToCart(phone, LAMP_ID);
  await phone.callDevEndpoint('POST', 'sign_out');
  await phone.restart();
  await selectOrderMethod(phone, 'takeAway?storeCode=K01');
  await addToCart(phone, CURRY_ID);
  await selectOrderMethod(phone, 'ecom?storeCode=S01');
  await addToCart(phone, TEAPOT_ID);
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await signIn(phone);
  expect(await getCartItemNames(phone)).toEqual(['Ash table lamp', 'Everyday teapot']);
  await selectOrderMethod(phone, 'takeAway?storeCode=K01');
  expect(await getCartItemNames(phone)).toEqual(['Barbecued pork noodles', 'Vegetable curry with rice']);
});

test('restores the table and the basket when a diner signs in again', async () => {
  const phone = await startAsMember();
  phone.openLink('/ot/v/?t=tbl&u=K01-05');
  await phone.waitForRoute('ShopHome');
  phone.openLink(`/shop/product/${NOODLES_ID}`);
  await phone.press('button', 'Add to Cart');
  await phone.waitFor(() => expect(phone.getState().cart.dineInTotalItems).toBe(1));
  await phone.callDevEndpoint('POST', 'sign_out');
  phone.openLink('/user');
  await waitForSignOut(phone);
  expect(phone.getState().cart.dineInTotalItems).toBe(0);
  await signIn(phone);
  phone.openLink('/cart');
  await phone.press('button', 'Place Order');
  await phone.see('Thank You!');
  await phone.see('Table 5');
});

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
  const links: Record<string, string> = {
    'a product page': `/shop/product/${TEAPOT_ID}`,
    'the cart': '/cart',
    'the order method sheet': '/order_method/takeAway?storeCode=K01',
  };
  phone.openLink(links[screenName]!);
  await phone.find('button', buttonName);
  await phone.waitUntilIdle();
  await phone.callDevEndpoint('POST', 'sign_out');
  await phone.press('button', buttonName);
  await phone.see('Please sign in again.');
  await phone.press('button', 'OK');
  await phone.waitForRoute('LoginRegisterChallenge');
  await signIn(phone);
  await phone.press('button', buttonName);
  await phone.waitUntilIdle();
  const expectedItems = screenName === 'a product page' ? ['Ash table lamp', 'Everyday teapot'] : [];
  expect([phone.native.alerts, await getCartItemNames(phone)]).toEqual([[], expectedItems]);
});

interface ExpiredSessionCase {
  /** Opens the screen on which the session expires. */
  prepare: (phone: Phone) => Promise<unknown>;
  /** Fills in the form before the button is pressed. Runs again after the sign-in. */
  fillInForm?: (phone: Phone) => Promise<unknown>;
  button: string;
  expectedText: string | RegExp;
}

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
    await phone.waitUntilIdle();
    await phone.callDevEndpoint('POST', 'sign_out');
    await phone.press('button', button);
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
  expect([phone.getRouteName(), phone.getState().userProfile.user.isLoggedIn]).toEqual(['OrdersHome', true]);
  await phone.waitUntilGone('Try Again');
});

/** Opens checkout as a member whose session expires before the delivery time is selected. */
async function expireSessionAtCheckout() {
  const phone = await startAsMember();
  await selectOrderMethod(phone, 'ecom?storeCode=warehouse');
  await addToCart(phone, LAMP_ID);
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await phone.press('radio', /^On a day/);
  await phone.press('button', /^Delivery Date/);
  await phone.press('radio', undefined, 1);
  await phone.waitUntilIdle();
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
  await phone.see('HK$58.00');
  await phone.press('checkbox');
  await phone.waitUntilIdle();
  await phone.callDevEndpoint('POST', 'sign_out');
  await phone.press('button', 'Continue to Payment');
  await phone.see('Please sign in again.');
  await phone.press('button', 'OK');
  await phone.waitForRoute('LoginRegisterChallenge');
  await phone.press('button', 'Skip');
  await phone.waitForRoute('ShopHome');

  await signIn(phone);
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await phone.see('HK$58.00');
});

test('closes an open checkout when another customer signs in', async () => {
  const { phone } = await expireSessionAtCheckout();
  await signIn(phone, 'friend@example.com');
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
  await phone.press('link', /#C1022/);
  await phone.press('button', 'Try Again');
  await phone.press('button', 'New here? Sign up');
  await phone.type('Mobile Number', '00000009');
  await phone.press('button', 'Continue');
  await phone.press('button', 'Choose', 1);
  await phone.waitForRoute('SmsAuthentication');
  await phone.type('Mobile Validation Code', await phone.getVerificationCode());
  await phone.see(/^Upgrade to/);
  await phone.waitUntilIdle();
  await phone.goBack();
  await phone.waitUntilIdle();
  expect(phone.getRouteName()).toBe('Home');
});
