import { type Phone, startPhone } from './phone';

export const LAMP_ID = 1009;
export const TEAPOT_ID = 1028;
export const NOODLES_ID = 1015;
const MEMBER_EMAIL = 'member@example.com';

/** Launches the app as a member. Limits the sign-in methods to e-mail, which takes the fewest steps. */
export const startAsMember = () =>
  startPhone({
    customer: 'Every Member',
    link: '/shop',
    prepare: ({ callDevEndpoint }) =>
      callDevEndpoint('PUT', 'settings/account.login.mobile.supported_codes', { value: ['email'] }),
  });

export async function addToCart(phone: Phone, productId: number) {
  phone.openLink(`/shop/product/${productId}`);
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
  // The toast may be from the previous product, so also wait until the cart has been updated.
  await phone.waitUntilIdle();
}

export async function selectOrderMethod(phone: Phone, link: string) {
  phone.openLink(`/order_method/${link}`);
  await phone.waitUntilIdle();
  // The app applies the first order method immediately. For every later change, it first opens the order
  // method sheet.
  if (phone.getRouteName() === 'OrderMethodModal') await phone.press('button', /^Start /);
  await phone.waitForRoute('ShopHome');
}

/** Signs in on the open sign-in screen. Doesn't wait for the response. */
export async function submitSignIn(phone: Phone, email = MEMBER_EMAIL) {
  await phone.press('button', /with Email/);
  await phone.type('Email', email);
  await phone.type('Password', 'shop-server', { submit: true });
}

export async function signIn(phone: Phone, email?: string) {
  if (phone.getRouteName() !== 'LoginRegisterChallenge') phone.openLink('/user/orders');
  await submitSignIn(phone, email);
  await phone.waitFor(() => expect(phone.getState().userProfile.user.isLoggedIn).toBe(true));
  await phone.waitUntilIdle();
}

export async function getCartItemNames(phone: Phone) {
  phone.openLink('/cart');
  await phone.waitForRoute('CartHome');
  await phone.waitUntilIdle();
  return phone.readScreen().controls.flatMap(({ name }) => /^Remove (.*)/.exec(name)?.[1] ?? []);
}

export const waitForSignOut = (phone: Phone) =>
  phone.waitFor(() => expect(phone.getState().login.auth.userId).toBeNull());
