import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterEach(() => shop.reset());
afterAll(() => shop.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** A guest with a table lamp in the cart. */
async function cartWithLamp() {
  const page = await shop.visit('/shop/product/1009');
  await button(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await button(page, 'Choose Quantity, 1').waitFor();
  return page;
}

test('quick quantity changes show at once and end on the last, and a swipe removes the line', async () => {
  const page = await cartWithLamp();
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(/\/carts\//, (route) => held.then(() => route.continue()));
  for (const quantity of [2, 5, 1, 4, 3]) {
    await button(page, /^Choose Quantity/).click();
    await page.getByRole('radio', { name: String(quantity), exact: true }).click();
    await button(page, `Choose Quantity, ${quantity}`).waitFor();
  }
  release();
  await page.locator('[aria-busy="false"]').getByText('Subtotal (3 Items)').waitFor();

  const row = await page.getByRole('link', { name: 'Ash table lamp' }).boundingBox();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.mouse.move(340, row!.y + 30);
  await page.mouse.down();
  await page.mouse.move(160, row!.y + 30, { steps: 6 });
  await page.mouse.up();
  await page.getByRole('button', { name: 'Remove', exact: true }).click();
  await page.getByText('Your cart is empty.').waitFor();
});

test('a line that has run short locks Checkout until its quantity fits', async () => {
  const page = await cartWithLamp();
  await page.getByRole('link', { name: 'Ash table lamp' }).click({ position: { x: 150, y: 30 } });
  await button(page, 'Update').waitFor();
  await page.goBack();
  await button(page, /^Choose Quantity/).click();
  await page.getByRole('radio', { name: '2', exact: true }).click();
  await page.getByText('Subtotal (2 Items)').waitFor();

  await shop.callDevEndpoint('PUT', 'records/skus/LAMP-01-mustard', { stock_level: 1 });
  await button(page, 'Refresh').click();
  await page.getByText("We don't have enough stock").waitFor();
  expect(await button(page, 'Checkout').isDisabled()).toBe(true);

  await button(page, /^Choose Quantity/).click();
  await page.getByRole('radio', { name: '1', exact: true }).click();
  await page.getByRole('button', { name: 'Checkout', disabled: false }).waitFor();
});
