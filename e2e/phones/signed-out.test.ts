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
import type { Phone } from './phone';

const CURRY_ID = 1016;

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
