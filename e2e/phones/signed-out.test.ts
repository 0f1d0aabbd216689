import { type Phone, startPhone } from './phone';
import { answersOf } from './shopper/ledger';

const LAMP = 1009;
const TEAPOT = 1028;
const NOODLES = 1015;
const CURRY = 1016;
const MEMBER = 'member@example.com';

/** A sign-in needs fewer steps where e-mail is the only way. */
const startMember = () =>
  startPhone({
    as: 'Every Member',
    link: '/shop',
    prepare: ({ callDevEndpoint }) =>
      callDevEndpoint('PUT', 'settings/account.login.mobile.supported_codes', { value: ['email'] }),
  });

async function add(phone: Phone, productId: number) {
  phone.openLink(`/shop/product/${productId}`);
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
  // The toast may still be that of the product before.
  await phone.waitUntilIdle();
}

async function choose(phone: Phone, link: string) {
  phone.openLink(`/order_method/${link}`);
  await phone.waitUntilIdle();
  // The first method is taken at once, and another one asked about.
  if (phone.getRouteName() === 'OrderMethodModal') await phone.press('button', /^Start /);
  await phone.waitForRoute('ShopHome');
}

async function signIn(phone: Phone, email = MEMBER) {
  if (phone.getRouteName() !== 'LoginRegisterChallenge') phone.openLink('/user/orders');
  await phone.press('button', /with Email/);
  await phone.type('Email', email);
  await phone.type('Password', 'shop-server', { submit: true });
  await phone.waitFor(() => expect(phone.getState().userProfile.user.isLoggedIn).toBe(true));
  await phone.waitUntilIdle();
}

/** What the cart screen lists. */
async function goodsOf(phone: Phone) {
  phone.openLink('/cart');
  await phone.waitForRoute('CartHome');
  await phone.waitUntilIdle();
  return phone.readScreen().controls.flatMap(({ name }) => /^Remove (.*)/.exec(name)?.[1] ?? []);
}

const isGuest = (phone: Phone) => phone.waitFor(() => expect(phone.getState().login.auth.userId).toBeNull());

const ways: Record<string, (phone: Phone) => Promise<unknown>> = {
  async 'the start notices that the sign-in has ended'(phone) {
    await phone.callDevEndpoint('POST', 'sign_out');
    await phone.restart();
  },
  async 'the account page notices it'(phone) {
    await phone.callDevEndpoint('POST', 'sign_out');
    phone.openLink('/user');
  },
  async 'the member code notices it'(phone) {
    await phone.callDevEndpoint('POST', 'sign_out');
    phone.openLink('/memberQrcode');
  },
  async 'an order that is tried again notices it'(phone) {
    await phone.callDevEndpoint('POST', 'sign_out');
    phone.openLink('/user/orders');
    await phone.press('button', 'Try Again');
  },
  async 'a list that guests have too notices it'(phone) {
    await phone.callDevEndpoint('POST', 'sign_out');
    phone.openLink('/user/favourites');
    await phone.press('button', 'Try Again');
  },
  async 'the customer signs out'(phone) {
    phone.openLink('/user/profile');
    await phone.press('button', 'Sign Out');
    await phone.waitForRoute('Home');
  },
};

test.each(Object.entries(ways))(
  '%s, and the next sign-in brings cart and order method back',
  async (_, leave) => {
    const phone = await startMember();
    await choose(phone, 'ecom?storeCode=S01');
    await add(phone, LAMP);
    await leave(phone);
    await isGuest(phone);
    await phone.waitUntilIdle();
    expect(phone.getState().orderMethod.orderMethod.code).toBe('');
    await signIn(phone);
    expect(await goodsOf(phone)).toEqual(['Ash table lamp']);
    expect(phone.getState().orderMethod.orderMethod.store.code).toBe('S01');
  },
);

test('another customer and a guest find nothing, and the first one finds it all after a restart', async () => {
  const phone = await startMember();
  await choose(phone, 'ecom?storeCode=S01');
  await add(phone, LAMP);
  await choose(phone, 'takeAway?storeCode=K01');
  await add(phone, NOODLES);
  phone.openLink('/user/profile');
  await phone.press('button', 'Sign Out');
  await phone.waitForRoute('Home');
  expect(await goodsOf(phone)).toEqual([]);

  await signIn(phone, 'friend@example.com');
  expect(await goodsOf(phone)).toEqual([]);
  expect(phone.getState().orderMethod.orderMethod.code).toBe('');
  await add(phone, TEAPOT);
  phone.openLink('/user/profile');
  await phone.press('button', 'Sign Out');
  await phone.waitForRoute('Home');

  await phone.restart();
  await signIn(phone);
  expect(await goodsOf(phone)).toEqual(['Barbecued pork noodles']);
  await choose(phone, 'ecom?storeCode=S01');
  expect(await goodsOf(phone)).toEqual(['Ash table lamp']);
});

test('food goes to the same door after the next sign-in, unless the address has been deleted', async () => {
  const phone = await startMember();
  phone.openLink('/order_method/delivery');
  await phone.press('button', /^Choose|Address/);
  await phone.press('radio', /Lantern House/);
  await phone.press('button', 'Continue');
  await phone.press('button', 'Start Ordering');
  await phone.waitForRoute('ShopHome');
  await add(phone, NOODLES);
  const signOutAndIn = async (meanwhile?: () => Promise<unknown>) => {
    phone.openLink('/user/profile');
    await phone.press('button', 'Sign Out');
    await phone.waitForRoute('Home');
    await meanwhile?.();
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

test('what a guest has chosen meanwhile joins the cart from before, each in its own shop', async () => {
  const phone = await startMember();
  await choose(phone, 'takeAway?storeCode=K01');
  await add(phone, NOODLES);
  await choose(phone, 'ecom?storeCode=S01');
  await add(phone, LAMP);
  await phone.callDevEndpoint('POST', 'sign_out');
  await phone.restart();
  await choose(phone, 'takeAway?storeCode=K01');
  await add(phone, CURRY);
  await choose(phone, 'ecom?storeCode=S01');
  await add(phone, TEAPOT);
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await signIn(phone);
  expect(await goodsOf(phone)).toEqual(['Ash table lamp', 'Everyday teapot']);
  await choose(phone, 'takeAway?storeCode=K01');
  expect(await goodsOf(phone)).toEqual(['Barbecued pork noodles', 'Vegetable curry with rice']);
});

test('a diner who signs in again is back at the table with the dishes that are still to be ordered', async () => {
  const phone = await startMember();
  phone.openLink('/ot/v/?t=tbl&u=K01-05');
  await phone.waitForRoute('ShopHome');
  phone.openLink(`/shop/product/${NOODLES}`);
  await phone.press('button', 'Add to Cart');
  await phone.waitFor(() => expect(phone.getState().cart.dineInTotalItems).toBe(1));
  await phone.callDevEndpoint('POST', 'sign_out');
  phone.openLink('/user');
  await isGuest(phone);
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
])('%s leads a customer whose sign-in has ended to the next one', async (place, name) => {
  const phone = await startMember();
  await choose(phone, 'ecom?storeCode=S01');
  await add(phone, LAMP);
  await choose(phone, 'takeAway?storeCode=K01');
  await choose(phone, 'ecom?storeCode=S01');
  const links: Record<string, string> = {
    'a product page': `/shop/product/${TEAPOT}`,
    'the cart': '/cart',
    'the order method sheet': '/order_method/takeAway?storeCode=K01',
  };
  phone.openLink(links[place]!);
  await phone.find('button', name);
  await phone.waitUntilIdle();
  await phone.callDevEndpoint('POST', 'sign_out');
  await phone.press('button', name);
  await phone.see('Please sign in again.');
  await phone.press('button', 'OK');
  await phone.waitForRoute('LoginRegisterChallenge');
  await signIn(phone);
  await phone.press('button', name);
  await phone.waitUntilIdle();
  const goods = place === 'a product page' ? ['Ash table lamp', 'Everyday teapot'] : [];
  expect([phone.native.alerts, await goodsOf(phone)]).toEqual([[], goods]);
});

interface Deed {
  /** Leads to where `finish` begins. */
  prepare: (phone: Phone) => Promise<unknown>;
  /** Comes again after the sign-in. */
  finish?: (phone: Phone) => Promise<unknown>;
  button: string;
  done: string | RegExp;
}

const deeds: Record<string, Deed> = {
  'the bill of a table': {
    async prepare(phone) {
      phone.openLink('/ot/v/?t=tbl&u=K01-05');
      await phone.waitForRoute('ShopHome');
      phone.openLink(`/shop/product/${NOODLES}`);
      await phone.press('button', 'Add to Cart');
      await phone.waitFor(() => expect(phone.getState().cart.dineInTotalItems).toBe(1));
      phone.openLink('/cart');
      await phone.press('button', 'Place Order');
      await phone.see('Thank You!');
    },
    // The new sign-in may have changed the prices.
    finish: (phone) => phone.press('checkbox'),
    button: 'Continue to Payment',
    done: 'Ready to Pay?',
  },
  'a membership': {
    async prepare(phone) {
      phone.openLink('/user/customer-ranks');
      await phone.press('button', 'Upgrade');
      await phone.press('button', 'Confirm');
      await phone.press('checkbox');
    },
    button: 'Place Order',
    done: 'Ready to Pay?',
  },
  'a redemption code': {
    async prepare(phone) {
      phone.openLink('/coupons/coupon_market');
      await phone.press('button', 'Add Redemption Code');
      await phone.type('Enter redemption code', 'ONE');
    },
    button: 'Apply',
    done: /Preparing|Processing/,
  },
  'a promo code': {
    async prepare(phone) {
      await choose(phone, 'ecom?storeCode=warehouse');
      await add(phone, LAMP);
      phone.openLink('/cart');
      await phone.press('button', 'Checkout');
    },
    async finish(phone) {
      await phone.press('button', 'Add Promo Code');
      await phone.type('Promo Code', 'WELCOME20');
    },
    button: 'Apply',
    done: 'WELCOME20',
  },
};

test.each(Object.entries(deeds))(
  '%s leads a customer whose sign-in has ended to the next one, and then works',
  async (_, { prepare, finish, button, done }) => {
    const phone = await startMember();
    await prepare(phone);
    await finish?.(phone);
    await phone.waitUntilIdle();
    await phone.callDevEndpoint('POST', 'sign_out');
    await phone.press('button', button);
    await phone.see(/^Please sign in/);
    await phone.press('button', 'OK');
    await phone.waitForRoute('LoginRegisterChallenge');
    await signIn(phone);
    await finish?.(phone);
    await phone.press('button', button);
    await phone.see(done);
  },
);

test('a list that has failed for want of a sign-in loads after the next one, wherever that was', async () => {
  const phone = await startMember();
  await phone.callDevEndpoint('POST', 'sign_out');
  phone.openLink('/home/orders');
  await phone.find('button', 'Try Again');
  phone.openLink('/user');
  await isGuest(phone);
  await phone.press('button', 'Sign Up or Login');
  await signIn(phone);
  await phone.press('tab', 'Home');
  await phone.press('button', 'Try Again');
  await phone.waitUntilIdle();
  expect([phone.getRouteName(), phone.getState().userProfile.user.isLoggedIn]).toEqual(['OrdersHome', true]);
  await phone.waitUntilGone('Try Again');
});

/** A member at checkout, whose sign-in ends just before the answer to a question. */
async function endAtCheckout() {
  const phone = await startMember();
  await choose(phone, 'ecom?storeCode=warehouse');
  await add(phone, LAMP);
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await phone.press('radio', /^On a day/);
  await phone.press('button', /^Delivery Date/);
  await phone.press('radio', undefined, 1);
  await phone.waitUntilIdle();
  const answers = answersOf(phone.readScreen());
  await phone.callDevEndpoint('POST', 'sign_out');
  await phone.press('button', /^Delivery Time/);
  await phone.press('radio', undefined, 0);
  await phone.see('Please sign in again.');
  await phone.press('button', 'OK');
  return { phone, answers };
}

test('checkout keeps courier and date for a customer who signs in again there', async () => {
  const { phone, answers } = await endAtCheckout();
  // For a while the address book only seems to be empty.
  await phone.callDevEndpoint('PUT', 'switches', { rules: [{ path: 'delivery_addresses', delay: 2000 }] });
  await signIn(phone);
  await phone.waitForRoute('Checkout');
  await phone.waitUntilIdle();
  await phone.press('button', /^Delivery Time/);
  await phone.press('radio', undefined, 0);
  await phone.waitUntilGone('Choose a time slot');
  await phone.waitUntilIdle();
  expect(answersOf(phone.readScreen())).toEqual({ ...answers, slot: expect.stringMatching(/:/) });
});

test('a promo code outlives a sign-in that is put off at checkout', async () => {
  const phone = await startMember();
  await choose(phone, 'takeAway?storeCode=K01');
  await add(phone, NOODLES);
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

test('another customer who signs in at an open checkout sees nothing of the first', async () => {
  const { phone } = await endAtCheckout();
  await signIn(phone, 'friend@example.com');
  expect([phone.getRouteName(), await goodsOf(phone)]).toEqual(['Home', []]);
});

test('a newcomer who buys a rank where the sign-in of another customer has ended finds nothing of theirs', async () => {
  const value = { quick_register: true, enable_get_phone_token_via_whats_app: false };
  const phone = await startPhone({
    as: 'Every Member',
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
  await phone.type('Mobile Validation Code', await phone.getLastCode());
  await phone.see(/^Upgrade to/);
  await phone.waitUntilIdle();
  await phone.goBack();
  await phone.waitUntilIdle();
  expect(phone.getRouteName()).toBe('Home');
});
