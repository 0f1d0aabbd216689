import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const press = (page: Page, role: 'button' | 'link' | 'radio', name: string | RegExp) =>
  page.getByRole(role, { name }).click();
const getFrame = (page: Page) => page.locator('iframe').last().contentFrame();

test('sorts and filters news, and reopens an article after a reload', async () => {
  const page = await shop.visit('/news');
  const cards = page.getByRole('link');
  await cards.first().filter({ hasText: 'A pot for two' }).waitFor();
  await cards.last().scrollIntoViewIfNeeded();
  await cards.nth(13).waitFor();

  await press(page, 'button', 'Sort By');
  await press(page, 'radio', 'Oldest');
  await press(page, 'button', 'Apply');
  await cards.first().filter({ hasNotText: 'A pot for two' }).waitFor();

  await press(page, 'button', 'FILTERS');
  await press(page, 'radio', 'From the kitchen');
  await press(page, 'button', 'Close');
  await press(page, 'button', 'FILTERS');
  await page.getByRole('radio', { name: 'From the kitchen', checked: false }).waitFor();
  await press(page, 'radio', 'At home');
  await press(page, 'button', 'VIEW ARTICLES');
  await cards.nth(5).waitFor({ state: 'detached' });

  await press(page, 'link', 'Reading after dark');
  await page.waitForURL(/news\/\d+/);
  await page.reload();
  await getFrame(page).getByRole('heading', { name: 'Reading after dark' }).waitFor();
  await getFrame(page).getByRole('link', { name: 'Lanvoy' }).click();
  await page.waitForURL(/brands/);
});

test('marks an inbox message as read when it is opened', async () => {
  const page = await shop.signIn('/user/notifications');
  await press(page, 'button', /^Unread, A new lamp/);
  await page.waitForURL(/product\/\d+/);
  await page.goBack();
  await page.getByRole('tab', { name: 'Account, 4' }).waitFor();
  // Reload the page. Otherwise, the next click would count as the second half of a double tap.
  await page.reload();
  await page.getByRole('button', { name: /^A new lamp/ }).waitFor();
  await press(page, 'button', /^How to brew a pot/);
  await page.waitForURL(/notifications\/article\/\d+/);
  await page.reload();
  await getFrame(page).getByRole('heading', { name: 'A pot for two' }).waitFor();
});

test('opens the coupon or product list that an inbox message links to', async () => {
  const page = await shop.signIn('/user/notifications');
  await press(page, 'button', /^A coupon runs out soon/);
  await page.waitForURL(/coupon\/\d+/);
  await page.reload();
  await page.getByText('HK$10 off from HK$100').first().waitFor();

  await page.goto(`${shop.url}/user/notifications`);
  await press(page, 'button', /Everything by Über Garten/);
  await press(page, 'button', 'Start Shopping');
  await page.waitForURL(/notifications\/products.*brandCode/);
  await page.getByRole('link', { name: /lamp/i }).first().waitFor();
  await page.goBack();
  await page.getByRole('button', { name: /^Everything by Über Garten/ }).waitFor();
});

test('reopens a help page after a reload', async () => {
  const page = await shop.visit('/user/help');
  await press(page, 'link', 'Returns');
  await page.waitForURL(/help\/\d+/);
  await page.reload();
  await page.getByRole('heading', { name: 'Returns' }).waitFor();
});

test('opens app screens from the embedded menu page, and does not embed a page from another site', async () => {
  const page = await shop.visit('/shop/menu?pageUrl=https%3A%2F%2Fother.example%2F');
  await getFrame(page).getByText('The application has answered.').waitFor();
  await page.reload();
  await getFrame(page).getByRole('button', { name: 'Show everything' }).first().click();
  await press(page, 'button', 'Start Shopping');
  await page.waitForURL(/departmentCode/);
});
