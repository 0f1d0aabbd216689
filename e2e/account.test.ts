import type { Page } from 'playwright-core';
import { openShop, type Shop, setTabVisibility, signInWithPassword, waitForStoredLogin } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());
beforeEach(() => shop.reset());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByLabel(name, { exact: true });

async function requestCode(page: Page, name: string) {
  await button(page, name).click();
  await button(page, 'OK').click();
  return shop.getLastCode();
}

test('a member changes phone and e-mail, corrects a refused code, and chooses a district', async () => {
  const page = await shop.signIn('/user/profile/edit');
  const sms = 'Alternatively Verify Mobile Number Via SMS';
  await field(page, 'Mobile Number').fill('00000008');
  await field(page, 'Mobile Validation Code').fill(await requestCode(page, sms));
  await field(page, 'Mobile Number').fill('00000009');
  await field(page, 'Email').fill('nobody@example.com');
  const smsCode = await requestCode(page, sms);
  expect(await field(page, 'Mobile Validation Code').inputValue()).toBe('');
  await field(page, 'Mobile Validation Code').fill(smsCode);
  const emailCode = await requestCode(page, 'Send Verification Code');
  await field(page, 'Email Validation Code').fill(emailCode === '000000' ? '111111' : '000000');
  await button(page, 'Update').click();
  await page.getByText('This code is wrong or has expired.').waitFor();
  await field(page, 'Email Validation Code').fill(emailCode);
  await button(page, 'Update').click();
  await page.getByText('+852 0000 0009').waitFor();
  await page.getByText('nobody@example.com').waitFor();

  await button(page, /^District Preference/).click();
  const district = page.getByRole('radio', { checked: false }).first();
  const name = (await district.textContent()) ?? '';
  await district.click();
  await button(page, 'Update').click();
  await button(page, /^District Preference/)
    .filter({ hasText: name })
    .waitFor();
});

test('a Facebook member can unlink only after adding a password, links again and signs out', async () => {
  const page = await shop.signIn('/user', 'Social Member');
  await button(page, 'Personal details').click();
  await page.getByRole('switch', { name: 'Facebook' }).click();
  await page.getByText('Disconnect is not allowed').waitFor();
  await button(page, 'OK').click();

  await button(page, 'Add Password').click();
  await field(page, 'New Password').fill('long enough');
  await field(page, 'Confirm New Password').fill('long enough');
  await button(page, 'Done').click();
  await button(page, 'Change Password').waitFor();
  await page.getByRole('switch', { name: 'Facebook' }).click();
  await page.getByRole('switch', { name: 'Facebook', checked: false }).click();
  await button(page, 'Continue as somebody new').click();
  await page.getByRole('switch', { name: 'Facebook', checked: true }).waitFor();

  await button(page, 'Sign Out').click();
  await page.waitForURL(`${shop.url}/home`);
  await page.getByRole('tab', { name: 'Account' }).click();
  await button(page, 'Sign Up or Login').click();
  await signInWithPassword(page, 'social@example.com', 'long enough');
  await button(page, 'My Orders').waitFor();
});

test('a second tab shows nothing of a member who has signed out in the first', async () => {
  const page = await shop.signIn('/user/addresses');
  await page.getByText(/Ladder Court/).waitFor();
  await setTabVisibility(page, 'hidden');
  const other = await page.context().newPage();
  await other.goto(`${shop.url}/user/profile`);
  await button(other, 'Sign Out').click();
  await other.waitForURL(`${shop.url}/home`);
  await setTabVisibility(page, 'visible');
  await page.waitForURL(`${shop.url}/home`);
  await page.getByRole('tab', { name: 'Account' }).click();
  await button(page, 'Sign Up or Login').waitFor();
});

test('of two windows side by side, the older one leaves the newer one its sign-in', async () => {
  const older = await shop.signIn('/home');
  const newer = await older.context().newPage();
  await shop.callDevEndpoint('POST', 'sign_out');
  await newer.goto(`${shop.url}/user/orders`);
  await signInWithPassword(newer);
  await newer.getByRole('link', { name: /#C1022/ }).waitFor();
  await waitForStoredLogin(newer);

  await older.getByRole('tab', { name: 'Account' }).click();
  await button(older, 'Sign Up or Login').waitFor();
  // The older window stores its state with a short delay.
  await older.waitForTimeout(500);
  await newer.reload();
  await newer.getByRole('link', { name: /#C1022/ }).waitFor();
});

test('a new password signs the member’s other device out, which returns to its page with it', async () => {
  const [page, other] = [await shop.signIn('/user/profile'), await shop.signIn('/user/orders')];
  await other.getByRole('link', { name: /#C1022/ }).waitFor();
  await button(page, 'Change Password').click();
  await field(page, 'Current Password').fill('shop-server');
  await field(page, 'New Password').fill('long enough');
  await field(page, 'Confirm New Password').fill('long enough');
  await button(page, 'Done').click();
  await button(page, 'Sign Out').waitFor();

  await other.getByRole('link', { name: /#C1022/ }).click();
  await other.getByText('Please sign in again.').waitFor();
  await button(other, 'Try Again').click();
  await signInWithPassword(other, 'member@example.com', 'long enough');
  await other.getByText('Delivery Status: Preparing').waitFor();
});

test('a member deletes the account and starts over as a guest', async () => {
  const page = await shop.signIn('/user/profile', 'New Member');
  await button(page, 'Delete Account').click();
  await page.getByRole('checkbox').first().click();
  await page.getByRole('checkbox').last().click();
  await field(page, 'Reason').fill('Moving abroad');
  await button(page, 'Yes, Delete Now').click();
  await page.getByText('Your account has been permanently deleted.').waitFor();
  await page.keyboard.press('Escape');
  await button(page, 'Done').click();
  await page.getByRole('tab', { name: 'Account' }).click();
  await button(page, 'Sign Up or Login').waitFor();
  expect(JSON.stringify(await shop.callDevEndpoint('GET', 'messages'))).toContain('Moving abroad');
});

test('a photo is uploaded from the development page', async () => {
  const page = await shop.signIn('/development?section=customers');
  await button(page, 'Change Avatar').click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('radio', { name: 'Choose from Library' }).click();
  const buffer = await page.screenshot({ scale: 'css' });
  await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
  // The local copy gives way to the server's as soon as the customer is fetched again.
  await button(page, 'Change Avatar')
    .locator('img[src^="data:image/jpeg"], img[src*="/uploads/"]')
    .first()
    .waitFor();
});
