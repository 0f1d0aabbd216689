import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());
beforeEach(() => shop.reset());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByLabel(name, { exact: true }).last();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true }).waitFor();
const theme = (value: object) =>
  shop.callDevEndpoint('PUT', 'settings/theme.mobile.config', { value, merge: true });

async function continueWith(page: Page, number: string) {
  await button(page, 'New here? Sign up').click();
  await field(page, 'Mobile Number').fill(number);
  await button(page, 'Continue').click();
}

test('a guest confirms their number and arrives at the guarded page; the second time needs no code', async () => {
  await theme({ enable_get_phone_token_via_whats_app: false });
  const page = await shop.visit('/user/orders');
  await continueWith(page, '00000001');
  await page.getByText('+852 00000001').waitFor();
  const code = await shop.getLastCode();
  const wrong = code === '000000' ? '111111' : '000000';
  await field(page, 'Mobile Validation Code').fill(wrong);
  await button(page, 'OK').click();
  expect(await field(page, 'Mobile Validation Code').inputValue()).toBe(wrong);
  // Typed behind the refused one, as a customer does.
  await field(page, 'Mobile Validation Code').pressSequentially(code);
  await heading(page, 'My Orders');

  await page.goto(`${shop.url}/development?section=customers`);
  await button(page, 'Sign out').click();
  await page.waitForURL(`${shop.url}/home`);
  await page.goto(`${shop.url}/user/orders`);
  await continueWith(page, '00000001');
  await heading(page, 'My Orders');
});

test('with a keyboard, the first message of a visit gives the focus back to the refused password', async () => {
  const page = await shop.visit('/user/orders', { hasTouch: false });
  await button(page, 'Sign In with Mobile or Email').click();
  // Screen readers miss the first text of a live region that comes with it.
  expect(await page.locator('live-region').count()).toBe(1);
  await page.getByRole('tab', { name: 'Email' }).click();
  await page.getByRole('textbox', { name: 'Email' }).fill('member@example.com');
  await page.getByLabel('Password', { exact: true }).fill('wrong password');
  await page.keyboard.press('Enter');
  await button(page, 'OK').click();
  await page.locator('input[type=password]:focus').waitFor();
});

test('a WhatsApp message signs in, and the number need not be typed twice', async () => {
  const page = await shop.visit('/user/orders');
  await page.context().route('https://wa.me/**', (route) => route.fulfill({ body: '' }));
  await continueWith(page, '00000001');
  await button(page, 'Sign In Via WhatsApp').click();
  const chat = page
    .context()
    .waitForEvent('request', (request) => request.url().startsWith('https://wa.me/'));
  await button(page, 'Continue on WhatsApp').click();
  const message = new URL((await chat).url()).searchParams.get('text') ?? '';
  await fetch(/http\S+/.exec(message)?.[0] ?? '');
  await page.bringToFront();
  await heading(page, 'My Orders');
});

test('a newcomer registers, corrects a refused entry with the same code, and arrives', async () => {
  await theme({ enable_membership_selection: false });
  const password = { required: true, require_confirmation: true, type: 'password' };
  await shop.callDevEndpoint('PUT', 'settings/account.user_registration_fields', {
    value: { password },
    merge: true,
  });
  const page = await shop.visit('/user/orders');
  await continueWith(page, '00000009');
  await button(page, 'SUBMIT').click();
  await page.getByText('First name is required').waitFor();
  await page.getByText('Validation Code is required').waitFor();
  const entries = {
    Email: 'member@example.com',
    Password: 'long enough',
    'Confirm Password': 'long enough',
    'First Name': 'Ada',
    'Last Name': 'Wong',
  };
  for (const [name, text] of Object.entries(entries)) await field(page, name).fill(text);
  await button(page, 'Alternatively Verify Mobile Number Via SMS').click();
  await button(page, 'OK').click();
  // The six digits take up only the left half of the box.
  const code = field(page, 'Mobile Validation Code');
  const box = await code.locator('../..').boundingBox();
  await code.click({ position: { x: box!.width - 20, y: 20 } });
  await page.keyboard.type(await shop.getLastCode());
  await page.getByRole('checkbox', { name: /terms and conditions/ }).click();
  await button(page, 'SUBMIT').click();
  await page.getByText('This e-mail address is already in use.').waitFor();
  await field(page, 'Email').fill('nobody@example.com');
  await button(page, 'SUBMIT').click();
  await heading(page, 'My Orders');
});

test('a forgotten password is requested by e-mail, and a code signs in meanwhile', async () => {
  const page = await shop.visit('/user/orders');
  await signInWithPassword(page, 'member@example.com', 'not the right one');
  await button(page, 'OK').click();
  await button(page, 'Forgot Password?').click();
  await heading(page, 'Forgot Password');
  await field(page, 'Email').fill('member@example.com');
  await button(page, 'Reset Password').click();
  await page.getByText(/sent to your email address, member@example.com/).waitFor();
  await button(page, 'OK').click();
  await button(page, 'Sign In With Email Code').click();
  await field(page, 'Email Validation Code').waitFor();
  await field(page, 'Email Validation Code').fill(await shop.getLastCode());
  await button(page, 'Confirm').click();
  await heading(page, 'My Orders');
});

test('a guest changes the language, skips, and later continues with Facebook', async () => {
  const page = await shop.visit('/user/orders');
  await button(page, /Eng$/).click();
  await page.getByRole('radio', { name: '繁體中文' }).click();
  await button(page, 'Confirm').click();
  await button(page, 'Restart Now').click();
  await button(page, '略過').click();
  await page.getByRole('tab', { name: '主頁' }).waitFor();

  const other = await shop.visit('/user/orders');
  await button(other, 'Skip').click();
  await other.getByRole('tab', { name: 'Home' }).waitFor();
  await other.goto(`${shop.url}/user/orders`);
  await button(other, 'Continue with Facebook').click();
  await button(other, 'Continue as test customer').click();
  await heading(other, 'My Orders');
});

test('a member whose account speaks another language stays at the guarded page after the restart', async () => {
  await shop.callDevEndpoint('PUT', 'records/users/1', { locale: 'zh-HK' });
  const page = await shop.visit('/user/orders');
  await signInWithPassword(page);
  await button(page, '立即重新啟動').click();
  await heading(page, '我的訂單');
  await page.goBack();
  await page.waitForURL(`${shop.url}/user`);
});

test('a member whose sign-in has ended over the days finds the cart again after the next one', async () => {
  const page = await shop.signIn('/shop/product/1009');
  await button(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await shop.callDevEndpoint('POST', 'sign_out');
  await page.goto(`${shop.url}/cart`);
  await page.getByText('Your cart is empty.').waitFor();
  await page.goto(`${shop.url}/user/orders`);
  await signInWithPassword(page);
  await heading(page, 'My Orders');
  await page.getByRole('tab', { name: 'Cart, 1' }).click();
  await button(page, 'Remove Ash table lamp').waitFor();
});

test('shows the member card after signing in from a scrolled account page', async () => {
  const page = await shop.visit('/', { viewport: { width: 390, height: 600 } });
  await page.getByRole('tab', { name: 'Account' }).click();
  const signUp = button(page, 'Sign Up or Login');
  await signUp.hover();
  await page.mouse.wheel(0, 60);
  await page.waitForTimeout(300);
  await signUp.click({ position: { x: 100, y: 70 } });
  await signInWithPassword(page);
  const card = page.getByText('M0001');
  await card.waitFor();
  expect(await card.evaluate((text) => text.getBoundingClientRect().top)).toBeGreaterThan(0);
});
