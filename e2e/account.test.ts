import type { Page } from 'playwright-core';
import { openShop, type Shop, setTabVisibility, signInWithPassword, waitForStoredSession } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());
beforeEach(() => shop.reset());

const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const getField = (page: Page, name: string) => page.getByLabel(name, { exact: true });

async function requestVerificationCode(page: Page, buttonName: string) {
  await getButton(page, buttonName).click();
  await getButton(page, 'OK').click();
  return shop.getVerificationCode();
}

test('updates the mobile number and e-mail address after a wrong verification code is corrected', async () => {
  const page = await shop.signIn('/user/profile/edit');
  const smsButtonName = 'Alternatively Verify Mobile Number Via SMS';
  await getField(page, 'Mobile Number').fill('00000008');
  await getField(page, 'Mobile Validation Code').fill(await requestVerificationCode(page, smsButtonName));
  await getField(page, 'Mobile Number').fill('00000009');
  await getField(page, 'Email').fill('nobody@example.com');
  const smsCode = await requestVerificationCode(page, smsButtonName);
  expect(await getField(page, 'Mobile Validation Code').inputValue()).toBe('');
  await getField(page, 'Mobile Validation Code').fill(smsCode);
  const emailCode = await requestVerificationCode(page, 'Send Verification Code');
  await getField(page, 'Email Validation Code').fill(emailCode === '000000' ? '111111' : '000000');
  await getButton(page, 'Update').click();
  await page.getByText('This code is wrong or has expired.').waitFor();
  await getField(page, 'Email Validation Code').fill(emailCode);
  await getButton(page, 'Update').click();
  await page.getByText('+852 0000 0009').waitFor();
  await page.getByText('nobody@example.com').waitFor();

  await getButton(page, /^District Preference/).click();
  const district = page.getByRole('radio', { checked: false }).first();
  const districtName = (await district.textContent()) ?? '';
  await district.click();
  await getButton(page, 'Update').click();
  await getButton(page, /^District Preference/)
    .filter({ hasText: districtName })
    .waitFor();
});

test('selects the last district with the arrow up key on the first one', async () => {
  // Use a short window, so that the list doesn't render the last district before the key is pressed.
  const page = await shop.signIn('/user/profile', 'Every Member', { viewport: { width: 390, height: 500 } });
  await getButton(page, /^District Preference/).click();
  const districts = page.getByRole('radiogroup', { name: 'Preferred District' });
  const [firstDistrict, lastDistrict] = ['Central', 'Tung Chung'].map((name) =>
    districts.getByRole('radio', { name }),
  );
  await firstDistrict!.waitFor();
  expect(await lastDistrict!.count()).toBe(0);
  await firstDistrict!.press('ArrowUp');
  await lastDistrict!.and(page.getByRole('radio', { checked: true })).press('ArrowDown');
  await firstDistrict!.and(page.getByRole('radio', { checked: true })).waitFor();
});

test('scrolls to the saved district', async () => {
  const meta = { userPreferDistrict: '東涌' };
  await shop.callDevEndpoint('PUT', 'records/users/1', { meta });
  // Use a short window, so that the list doesn't render the last district while it is at the top.
  const page = await shop.signIn('/user/profile', 'Every Member', { viewport: { width: 390, height: 500 } });
  await getButton(page, /^District Preference/).click();
  const savedDistrict = page.getByRole('radio', { name: 'Tung Chung', checked: true });
  await savedDistrict.waitFor();
  expect((await savedDistrict.boundingBox())!.y).toBeLessThan(400);
});

test('requires a password before a member can unlink Facebook', async () => {
  const page = await shop.signIn('/user', 'Social Member');
  await getButton(page, 'Personal details').click();
  await page.getByRole('switch', { name: 'Facebook' }).click();
  await page.getByText('Disconnect is not allowed').waitFor();
  await getButton(page, 'OK').click();

  await getButton(page, 'Add Password').click();
  await getField(page, 'New Password').fill('long enough');
  await getField(page, 'Confirm New Password').fill('long enough');
  await getButton(page, 'Done').click();
  await getButton(page, 'Change Password').waitFor();
  await page.getByRole('switch', { name: 'Facebook' }).click();
  await page.getByRole('switch', { name: 'Facebook', checked: false }).click();
  await getButton(page, 'Continue as somebody new').click();
  await page.getByRole('switch', { name: 'Facebook', checked: true }).waitFor();

  await getButton(page, 'Sign Out').click();
  await page.waitForURL(`${shop.url}/home`);
  await page.getByRole('tab', { name: 'Account' }).click();
  await getButton(page, 'Sign Up or Login').click();
  await signInWithPassword(page, 'social@example.com', 'long enough');
  await getButton(page, 'My Orders').waitFor();
});

test('signs the member out in all browser tabs', async () => {
  const page = await shop.signIn('/user/addresses');
  await page.getByText(/Ladder Court/).waitFor();
  await setTabVisibility(page, 'hidden');
  const otherTab = await page.context().newPage();
  await otherTab.goto(`${shop.url}/user/profile`);
  await getButton(otherTab, 'Sign Out').click();
  await otherTab.waitForURL(`${shop.url}/home`);
  await setTabVisibility(page, 'visible');
  await page.waitForURL(`${shop.url}/home`);
  await page.getByRole('tab', { name: 'Account' }).click();
  await getButton(page, 'Sign Up or Login').waitFor();
});

test('keeps the new session when another window detects that the old session has expired', async () => {
  const olderWindow = await shop.signIn('/home');
  const newerWindow = await olderWindow.context().newPage();
  await shop.callDevEndpoint('POST', 'sign_out');
  await newerWindow.goto(`${shop.url}/user/orders`);
  await signInWithPassword(newerWindow);
  await newerWindow.getByRole('link', { name: /#C1022/ }).waitFor();
  await waitForStoredSession(newerWindow);

  await olderWindow.getByRole('tab', { name: 'Account' }).click();
  await getButton(olderWindow, 'Sign Up or Login').waitFor();
  // Give the older window time to store its signed-out state. This must not overwrite the new session.
  await olderWindow.waitForTimeout(500);
  await newerWindow.reload();
  await newerWindow.getByRole('link', { name: /#C1022/ }).waitFor();
});

test('returns to the order when a member signs in again after a password change on another device', async () => {
  const [page, otherDevice] = [await shop.signIn('/user/profile'), await shop.signIn('/user/orders')];
  await otherDevice.getByRole('link', { name: /#C1022/ }).waitFor();
  await getButton(page, 'Change Password').click();
  await getField(page, 'Current Password').fill('shop-server');
  await getField(page, 'New Password').fill('long enough');
  await getField(page, 'Confirm New Password').fill('long enough');
  await getButton(page, 'Done').click();
  await getButton(page, 'Sign Out').waitFor();

  await otherDevice.getByRole('link', { name: /#C1022/ }).click();
  await otherDevice.getByText('Please sign in again.').waitFor();
  await getButton(otherDevice, 'Try Again').click();
  await signInWithPassword(otherDevice, 'member@example.com', 'long enough');
  await otherDevice.getByText('Delivery Status: Preparing').waitFor();
});

test('continues as a guest after the account has been deleted', async () => {
  const page = await shop.signIn('/user/profile', 'New Member');
  await getButton(page, 'Delete Account').click();
  await page.getByRole('checkbox').first().click();
  await page.getByRole('checkbox').last().click();
  await getField(page, 'Reason').fill('Moving abroad');
  await getButton(page, 'Yes, Delete Now').click();
  await page.getByText('Your account has been permanently deleted.').waitFor();
  await page.keyboard.press('Escape');
  await getButton(page, 'Done').click();
  await page.getByRole('tab', { name: 'Account' }).click();
  await getButton(page, 'Sign Up or Login').waitFor();
  expect(JSON.stringify(await shop.callDevEndpoint('GET', 'messages'))).toContain('Moving abroad');
});

test('uploads a photo from the library as the avatar', async () => {
  const page = await shop.signIn('/development?section=customers');
  await getButton(page, 'Change Avatar').click();
  const fileChooser = page.waitForEvent('filechooser');
  await page.getByRole('radio', { name: 'Choose from Library' }).click();
  const buffer = await page.screenshot({ scale: 'css' });
  await (await fileChooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer });
  // Accept both the local photo and the uploaded one, which replaces it when the customer's profile is
  // reloaded.
  await getButton(page, 'Change Avatar')
    .locator('img[src^="data:image/jpeg"], img[src*="/uploads/"]')
    .first()
    .waitFor();
});
