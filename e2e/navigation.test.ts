import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const tab = (page: Page, name: string) => page.getByRole('tab', { name });
const arrive = (page: Page, path: string) => page.waitForURL(shop.url + path);

test('tabs keep what was open in them, and the browser goes back through them', async () => {
  const page = await shop.visit('/user/help');
  await page.getByRole('heading', { name: 'Help' }).waitFor();
  await tab(page, 'Cart').click();
  await arrive(page, '/cart');
  await tab(page, 'Account').click();
  await arrive(page, '/user/help');
  // Pressed again it returns to its first page.
  await tab(page, 'Account').click();
  await arrive(page, '/user');

  // Loaded again, the page still knows where it was opened from.
  await page.reload();
  await page.getByRole('heading', { name: 'Profile' }).waitFor();
  await page.goBack();
  await arrive(page, '/cart');
  await page.goForward();
  await arrive(page, '/user');
  await page.keyboard.press('Escape');
  await arrive(page, '/cart');
});

test('a link opens its page, a reload keeps it, and the way back leads through the shop', async () => {
  const page = await shop.visit('/home/product/12?colorOptionId=3&utm_source=mail');
  await arrive(page, '/home/product/12?colorOptionId=3');
  await page.reload();
  await page.getByRole('heading', { name: 'Product Details' }).waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await arrive(page, '/home');
});

test('a guest who opens a page of his own is asked to sign in and keeps its address', async () => {
  const page = await shop.visit('/user/orders/5');
  // Something lies above the shop now.
  await page.waitForFunction(() => window.history.state?.step === 1);
  expect(await page.getByRole('heading', { name: 'Order Details' }).count()).toBe(0);
  await arrive(page, '/user/orders/5');
  await page.goBack();
  await arrive(page, '/home');
});

test('on a phone held sideways the tabs are in sight, and on an enlarged page the top of what opens', async () => {
  const page = await shop.visit('/shop', { viewport: { width: 844, height: 390 } });
  await tab(page, 'Cart').waitFor();
  expect((await tab(page, 'Cart').boundingBox())!.y).toBeLessThan(350);

  await page.setViewportSize({ width: 320, height: 256 });
  await page.goto(`${shop.url}/user/orders`);
  await page.getByRole('button', { name: 'New here? Sign up' }).click();
  // It lies below, so the page scrolls there first. The list of countries has no address of its own.
  await page.getByRole('button', { name: /^Country code/ }).click();
  const header = page.getByRole('heading', { name: 'Select Country / Region' });
  await header.waitFor();
  expect((await header.boundingBox())!.y).toBeGreaterThan(0);
});

test('without a connection nothing opens but the notice of that, once', async () => {
  const page = await shop.visit();
  await tab(page, 'Home').waitFor();
  await page.context().setOffline(true);
  await tab(page, 'Cart').click();
  await tab(page, 'Cart').waitFor({ state: 'hidden' });
  await arrive(page, '/home');
  await page.keyboard.press('Escape');
  await page.context().setOffline(false);
  await tab(page, 'Cart').click();
  await arrive(page, '/cart');
});
