/*
 * Goes through the ways to sign in, with a mobile number, WhatsApp, e-mail and password, an
 * e-mailed code or Facebook, and checks what happens to the language, the cart and the scroll
 * position. Many tests open /user/orders as a guest, which leads to the sign-in screen, so the
 * heading "My Orders" proves that the sign-in worked and returned to the requested page. All tests
 * share one server and browser. The sample data is reset before each test, and each visit is a new
 * device without a session. Settings are changed before the page opens.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());
beforeEach(() => shop.reset());

/**
 * Without the exact match, "Continue" would also find "Continue on WhatsApp". Playwright ignores
 * the option for regular expressions.
 */
const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
/**
 * Takes the last match, because Playwright refuses to act on a locator that matches several
 * elements.
 */
const getField = (page: Page, name: string) => page.getByLabel(name, { exact: true }).last();
const waitForHeading = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).waitFor();
const updateTheme = (value: object) =>
  shop.callDevEndpoint('PUT', 'settings/theme.mobile.config', { value, merge: true });

/**
 * Expects the first sign-in screen, and leaves it to the caller to handle what follows: a code,
 * WhatsApp, a registration form or the requested page.
 */
async function continueWithMobileNumber(page: Page, mobileNumber: string) {
  await getButton(page, 'New here? Sign up').click();
  await getField(page, 'Mobile Number').fill(mobileNumber);
  await getButton(page, 'Continue').click();
}

test('requires a verification code only for the first sign-in with a mobile number', async () => {
  await updateTheme({ enable_get_phone_token_via_whats_app: false });
  const page = await shop.visit('/user/orders');
  await continueWithMobileNumber(page, '00000001');
  await page.getByText('+852 00000001').waitFor();
  const code = await shop.getVerificationCode();
  // Makes sure that the wrong code really is wrong: if the server has sent 000000, the test types
  // 111111, and otherwise 000000.
  const wrongCode = code === '000000' ? '111111' : '000000';
  await getField(page, 'Mobile Validation Code').fill(wrongCode);
  await getButton(page, 'OK').click();
  // The rejected code must still be in the field here, or the next step would not show that typing
  // replaces it.
  expect(await getField(page, 'Mobile Validation Code').inputValue()).toBe(wrongCode);
  // Type the correct code without clearing the wrong one first, as customers do.
  await getField(page, 'Mobile Validation Code').pressSequentially(code);
  await waitForHeading(page, 'My Orders');

  await page.goto(`${shop.url}/development?section=customers`);
  await getButton(page, 'Sign out').click();
  // Wait until signing out has led to the home page, so that the next navigation doesn't interrupt
  // it.
  await page.waitForURL(`${shop.url}/home`);
  await page.goto(`${shop.url}/user/orders`);
  // The same number again: this time the orders must appear without a code.
  await continueWithMobileNumber(page, '00000001');
  await waitForHeading(page, 'My Orders');
});

test('returns the focus to the password field when an error message is closed', async () => {
  const page = await shop.visit('/user/orders', { hasTouch: false });
  await getButton(page, 'Sign In with Mobile or Email').click();
  // The live region must exist before the first message. Otherwise, screen readers would not announce the
  // message.
  expect(await page.locator('live-region').count()).toBe(1);
  await page.getByRole('tab', { name: 'Email' }).click();
  await page.getByRole('textbox', { name: 'Email' }).fill('member@example.com');
  await page.getByLabel('Password', { exact: true }).fill('wrong password');
  // Submits with the keyboard, so that the focus is still in the password field when the error
  // message opens.
  await page.keyboard.press('Enter');
  await getButton(page, 'OK').click();
  await page.locator('input[type=password]:focus').waitFor();
});

test('signs in with a WhatsApp message without asking for the mobile number again', async () => {
  const page = await shop.visit('/user/orders');
  // Answers for WhatsApp, so that the test doesn't depend on the real service. The route belongs
  // to the context rather than the page, so it also covers a new tab.
  await page.context().route('https://wa.me/**', (route) => route.fulfill({ body: '' }));
  await continueWithMobileNumber(page, '00000001');
  await getButton(page, 'Sign In Via WhatsApp').click();
  // Start waiting before the click and await the result later. Otherwise, the request could be
  // over before anyone listens.
  const chatRequest = page
    .context()
    .waitForEvent('request', (request) => request.url().startsWith('https://wa.me/'));
  await getButton(page, 'Continue on WhatsApp').click();
  const message = new URL((await chatRequest).url()).searchParams.get('text') ?? '';
  // Opens the first link in the prepared message, in place of the recipient of the chat message. A
  // message without a link makes fetch fail on the empty URL, and so fails the test.
  await fetch(/http\S+/.exec(message)?.[0] ?? '');
  await page.bringToFront();
  await waitForHeading(page, 'My Orders');
});

test('accepts the same verification code again after the e-mail address was rejected', async () => {
  await updateTheme({ enable_membership_selection: false });
  const password = { required: true, require_confirmation: true, type: 'password' };
  await shop.callDevEndpoint('PUT', 'settings/account.user_registration_fields', {
    value: { password },
    merge: true,
  });
  const page = await shop.visit('/user/orders');
  await continueWithMobileNumber(page, '00000009');
  // Submits the untouched form first, to check that a missing name and a missing code are both
  // reported.
  await getButton(page, 'SUBMIT').click();
  await page.getByText('First name is required').waitFor();
  await page.getByText('Validation Code is required').waitFor();
  const fieldValues = {
    Email: 'member@example.com',
    Password: 'long enough',
    'Confirm Password': 'long enough',
    'First Name': 'Ada',
    'Last Name': 'Wong',
  };
  for (const [name, text] of Object.entries(fieldValues)) await getField(page, name).fill(text);
  await getButton(page, 'Alternatively Verify Mobile Number Via SMS').click();
  await getButton(page, 'OK').click();
  // The code fills only the left half of its field. Clicking the right half must focus the field too.
  const codeField = getField(page, 'Mobile Validation Code');
  const box = await codeField.locator('../..').boundingBox();
  // The position counts from the left edge of the input, but the width is that of the box two
  // levels above it: a box 300 pixels wide gives a click at 280.
  await codeField.click({ position: { x: box!.width - 20, y: 20 } });
  // Types on the keyboard instead of filling the field, so the code only arrives if the click has
  // focused the field.
  await page.keyboard.type(await shop.getVerificationCode());
  await page.getByRole('checkbox', { name: /terms and conditions/ }).click();
  await getButton(page, 'SUBMIT').click();
  await page.getByText('This e-mail address is already in use.').waitFor();
  // Replaces only the e-mail address. The code is neither requested nor typed again, so the second
  // attempt must succeed with the first code.
  await getField(page, 'Email').fill('nobody@example.com');
  await getButton(page, 'SUBMIT').click();
  await waitForHeading(page, 'My Orders');
});

test('signs in with an e-mailed verification code after requesting a password reset', async () => {
  const page = await shop.visit('/user/orders');
  await signInWithPassword(page, 'member@example.com', 'not the right one');
  await getButton(page, 'OK').click();
  await getButton(page, 'Forgot Password?').click();
  await waitForHeading(page, 'Forgot Password');
  await getField(page, 'Email').fill('member@example.com');
  await getButton(page, 'Reset Password').click();
  await page.getByText(/If there is an account for member@example.com/).waitFor();
  await getButton(page, 'OK').click();
  await getButton(page, 'Sign In With Email Code').click();
  // Wait for the field before reading the code. The argument of fill() is evaluated first, and
  // getVerificationCode asks the server only once and throws if there is no code yet.
  await getField(page, 'Email Validation Code').waitFor();
  await getField(page, 'Email Validation Code').fill(await shop.getVerificationCode());
  await getButton(page, 'Confirm').click();
  await waitForHeading(page, 'My Orders');
});

test('lets guests skip the sign-in, and sign in with Facebook later', async () => {
  const page = await shop.visit('/user/orders');
  await getButton(page, /Eng$/).click();
  await page.getByRole('radio', { name: '繁體中文' }).click();
  await getButton(page, 'Confirm').click();
  await getButton(page, 'Restart Now').click();
  await getButton(page, '略過').click();
  await page.getByRole('tab', { name: '主頁' }).waitFor();

  // A second visit has its own storage, so it starts in English again and has not skipped the
  // sign-in yet.
  const otherPage = await shop.visit('/user/orders');
  await getButton(otherPage, 'Skip').click();
  await otherPage.getByRole('tab', { name: 'Home' }).waitFor();
  await otherPage.goto(`${shop.url}/user/orders`);
  await getButton(otherPage, 'Continue with Facebook').click();
  await getButton(otherPage, 'Continue as test customer').click();
  await waitForHeading(otherPage, 'My Orders');
});

test("returns to the requested page after restarting in the account's language", async () => {
  // The account's language now differs from that of the browser, which is en-HK by default, so
  // signing in leads to a restart.
  await shop.callDevEndpoint('PUT', 'records/users/1', { locale: 'zh-HK' });
  const page = await shop.visit('/user/orders');
  await signInWithPassword(page);
  await getButton(page, '立即重新啟動').click();
  await waitForHeading(page, '我的訂單');
  // Although the orders were opened directly and the app has restarted, going back must lead to
  // the account page.
  await page.goBack();
  await page.waitForURL(`${shop.url}/user`);
});

test('restores the cart when a member signs in again after the session has expired', async () => {
  const page = await shop.signIn('/shop/product/1009');
  await getButton(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  // Ends the session on the server only. The app finds out when it next loads.
  await shop.callDevEndpoint('POST', 'sign_out');
  await page.goto(`${shop.url}/cart`);
  // Seeing the empty cart first proves that the item below comes back through the sign-in and was
  // not simply left on the device.
  await page.getByText('Your cart is empty.').waitFor();
  await page.goto(`${shop.url}/user/orders`);
  await signInWithPassword(page);
  await waitForHeading(page, 'My Orders');
  await page.getByRole('tab', { name: 'Cart, 1' }).click();
  await getButton(page, 'Remove Ash table lamp').waitFor();
});

test('keeps the member card visible after signing in from a scrolled account page', async () => {
  const page = await shop.visit('/', { viewport: { width: 390, height: 600 } });
  await page.getByRole('tab', { name: 'Account' }).click();
  const signUpButton = getButton(page, 'Sign Up or Login');
  // Wheel events go to whatever is under the pointer, so move it over the page's content first.
  await signUpButton.hover();
  await page.mouse.wheel(0, 60);
  // Playwright's wheel() doesn't wait until the scrolling has finished.
  await page.waitForTimeout(300);
  await signUpButton.click({ position: { x: 100, y: 70 } });
  await signInWithPassword(page);
  const cardNumber = page.getByText('M0001');
  await cardNumber.waitFor();
  // Waiting for the number is not enough, because Playwright also regards elements outside the
  // viewport as visible. A card that is scrolled off the top has a negative position.
  expect(await cardNumber.evaluate((text) => text.getBoundingClientRect().top)).toBeGreaterThan(0);
});
