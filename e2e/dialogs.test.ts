import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a question lies over the shop until it is answered', async () => {
  const page = await shop.visit();
  const question = page.getByRole('dialog', { name: 'Scan to Start Your Order' });
  const ask = async () => {
    await page.getByRole('tab', { name: 'Scan' }).click();
    await question.waitFor();
  };
  const dismissals = [
    () => page.keyboard.press('Escape'),
    () => page.goBack(),
    () => page.mouse.click(20, 20),
    () => button(page, 'Cancel').click(),
  ];
  for (const dismiss of dismissals) {
    await ask();
    await dismiss();
    await question.waitFor({ state: 'detached' });
    await page.waitForURL(`${shop.url}/home`);
  }
  await ask();
  // The first answer has the focus.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.waitForURL(`${shop.url}/camera`);
});

test('a picture opens at a double tap, zooms and closes', async () => {
  const page = await shop.visit('/shop/product/1002');
  await page.locator('img[src*="tee-white"]').first().tap();
  const viewer = button(page, 'Close');
  await viewer.waitFor();
  await page.touchscreen.tap(195, 300);
  // The viewer closes a quarter of a second after a tap, since another one could follow.
  await page.waitForTimeout(800);
  await page.locator('[data-route=ImageViewerModal]').getByRole('progressbar').waitFor({ state: 'detached' });
  await viewer.dblclick();
  await page.waitForTimeout(400);
  await viewer.click();
  await viewer.waitFor({ state: 'detached' });
  await button(page, 'Select Size').last().waitFor();
  // The page still follows the window.
  await page.setViewportSize({ width: 390, height: 700 });
  await page.waitForFunction(() => document.body.clientHeight === 700);
});

test('while the shop rests it says so, and opens again on request', async () => {
  await shop.callDevEndpoint('PUT', 'switches', { maintenance: 'html' });
  const page = await shop.visit();
  await page.getByRole('heading', { name: 'We are tidying up the shop' }).waitFor();
  await shop.callDevEndpoint('PUT', 'switches', { maintenance: 'off' });
  await button(page, 'Try again').click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});
