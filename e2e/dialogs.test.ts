import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const getButton = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('closes the scan dialog with Escape, the back button, Cancel or a click outside', async () => {
  const page = await shop.visit();
  const dialog = page.getByRole('dialog', { name: 'Scan to Start Your Order' });
  const openDialog = async () => {
    await page.getByRole('tab', { name: 'Scan' }).click();
    await dialog.waitFor();
  };
  const dismissals = [
    () => page.keyboard.press('Escape'),
    () => page.goBack(),
    () => page.mouse.click(20, 20),
    () => getButton(page, 'Cancel').click(),
  ];
  for (const dismiss of dismissals) {
    await openDialog();
    await dismiss();
    await dialog.waitFor({ state: 'detached' });
    await page.waitForURL(`${shop.url}/home`);
  }
  await openDialog();
  // The dialog's first button has the focus. Tab moves to the second button, which opens the camera.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await page.waitForURL(`${shop.url}/camera`);
});

test('keeps the image viewer open after a double tap on a picture, and closes it after a single tap', async () => {
  const page = await shop.visit('/shop/product/1002');
  await page.locator('img[src*="tee-white"]').first().tap();
  const viewer = getButton(page, 'Close');
  await viewer.waitFor();
  await page.touchscreen.tap(195, 300);
  // The tap on the picture and the tap on the viewer count as a double tap, so the viewer must stay open.
  // Wait as long as a single tap would take to close the viewer.
  await page.waitForTimeout(800);
  await page.locator('[data-route=ImageViewerModal]').getByRole('progressbar').waitFor({ state: 'detached' });
  await viewer.dblclick();
  await page.waitForTimeout(400);
  await viewer.click();
  await viewer.waitFor({ state: 'detached' });
  await getButton(page, 'Select Size').last().waitFor();
  // Check that the page still adapts to the window's height after the viewer has closed.
  await page.setViewportSize({ width: 390, height: 700 });
  await page.waitForFunction(() => document.body.clientHeight === 700);
});

test('shows the maintenance page, and opens the shop on retry once the maintenance is over', async () => {
  await shop.callDevEndpoint('PUT', 'switches', { maintenance: 'html' });
  const page = await shop.visit();
  await page.getByRole('heading', { name: 'We are tidying up the shop' }).waitFor();
  await shop.callDevEndpoint('PUT', 'switches', { maintenance: 'off' });
  await getButton(page, 'Try again').click();
  await page.getByRole('tab', { name: 'Home' }).waitFor();
});

test('opens the linked page when the customer returns after the maintenance', async () => {
  await shop.callDevEndpoint('PUT', 'switches', { maintenance: 'html' });
  const page = await shop.visit('/shop/product/1009');
  await page.getByRole('heading', { name: 'We are tidying up the shop' }).waitFor();
  await shop.returnLater(page, 5, () => shop.callDevEndpoint('PUT', 'switches', { maintenance: 'off' }));
  await page.getByRole('heading', { name: 'Ash table lamp' }).waitFor();
});
