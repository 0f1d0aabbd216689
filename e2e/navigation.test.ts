import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const getTab = (page: Page, name: string) => page.getByRole('tab', { name });
const waitForPath = (page: Page, path: string) => page.waitForURL(shop.url + path);

/** Returns the texts of a screen that have moved since they appeared. */
const getMovedTexts = (page: Page, route: string) =>
  page.evaluate(`new Promise((resolve) => {
    const texts = [];
    new PerformanceObserver((list) => {
      for (const { node } of list.getEntries().flatMap(({ sources }) => sources))
        if (node?.parentElement?.closest('[data-route="${route}"]')) texts.push(node.textContent);
    }).observe({ type: 'layout-shift', buffered: true });
    setTimeout(() => resolve(texts), 300);
  })`);

test("keeps each tab's open screen, and goes back through the visited tabs", async () => {
  const page = await shop.visit('/user/help');
  await page.getByRole('heading', { name: 'Help' }).waitFor();
  await getTab(page, 'Cart').click();
  await waitForPath(page, '/cart');
  await getTab(page, 'Account').click();
  await waitForPath(page, '/user/help');
  // Pressing the selected tab again must return to the tab's first screen.
  await getTab(page, 'Account').click();
  await waitForPath(page, '/user');

  // The back stack must survive a reload.
  await page.reload();
  await page.getByRole('heading', { name: 'Profile' }).waitFor();
  await page.goBack();
  await waitForPath(page, '/cart');
  await page.goForward();
  await waitForPath(page, '/user');
  await page.keyboard.press('Escape');
  await waitForPath(page, '/cart');
});

test('returns to the home screen from a product opened through a link', async () => {
  const page = await shop.visit('/home/product/12?colorOptionId=3&utm_source=mail');
  await waitForPath(page, '/home/product/12?colorOptionId=3');
  await page.reload();
  await page.getByRole('heading', { name: 'Product Details' }).waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await waitForPath(page, '/home');
});

test('keeps the URL of a member page while a guest is asked to sign in', async () => {
  const page = await shop.visit('/user/orders/5');
  // Wait until the sign-in screen has opened on top of the shop.
  await page.waitForFunction(() => window.history.state?.step === 1);
  expect(await page.getByRole('heading', { name: 'Order Details' }).count()).toBe(0);
  await waitForPath(page, '/user/orders/5');
  await page.goBack();
  await waitForPath(page, '/home');
});

test('keeps the tab bar visible in landscape mode, and the header visible at high zoom', async () => {
  const page = await shop.visit('/shop', { viewport: { width: 844, height: 390 } });
  await getTab(page, 'Cart').waitFor();
  expect((await getTab(page, 'Cart').boundingBox())!.y).toBeLessThan(350);

  await page.setViewportSize({ width: 320, height: 256 });
  await page.goto(`${shop.url}/user/orders`);
  await page.getByRole('button', { name: 'New here? Sign up' }).click();
  // Clicking this button scrolls the page down. The country list must still open at the top, even though the
  // URL does not change.
  await page.getByRole('button', { name: /^Country code/ }).click();
  const header = page.getByRole('heading', { name: 'Select Country / Region' });
  await header.waitFor();
  expect((await header.boundingBox())!.y).toBeGreaterThan(0);
});

test('shows an offline notice instead of opening another tab', async () => {
  const page = await shop.visit();
  await getTab(page, 'Home').waitFor();
  await page.context().setOffline(true);
  await getTab(page, 'Cart').click();
  await getTab(page, 'Cart').waitFor({ state: 'hidden' });
  await waitForPath(page, '/home');
  await page.keyboard.press('Escape');
  await page.context().setOffline(false);
  await getTab(page, 'Cart').click();
  await waitForPath(page, '/cart');
});

test('opens the sign-in with all buttons in their final position', async () => {
  const page = await shop.visit('/user/orders');
  await page.getByRole('button', { name: 'New here? Sign up' }).waitFor();
  expect(await getMovedTexts(page, 'LoginRegisterChallenge')).toEqual([]);
});

test('opens the membership ranks with all buttons in their final position', async () => {
  const page = await shop.signIn('/user/customer-ranks');
  await page.getByRole('button', { name: 'Extend' }).waitFor();
  expect(await getMovedTexts(page, 'CustomerRanksHome')).toEqual([]);
});
