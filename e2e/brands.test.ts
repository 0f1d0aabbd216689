import type { Page } from 'playwright-core';
import { openShop, type Shop, signInByPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

async function pay(page: Page) {
  await button(page, 'Continue to Payment').click();
  await button(page, 'Confirm').click();
  await button(page, 'VISA ****4242').click();
  await page.frameLocator('iframe:visible').getByRole('button', { name: 'Pay', exact: true }).click();
  await page.getByText('Thank you for your order').waitFor();
}

test('a dark fashion label asks its customers to sign in, and for no order method', async () => {
  await shop.reset({ brand: 'fashion' });
  const page = await shop.visit();
  await signInByPassword(page);
  await page.getByRole('tab', { name: 'Shop', selected: true }).waitFor();
  await page.getByText('Belted wool coat').filter({ visible: true }).first().click();
  await button(page, 'Select Size').first().click();
  await page.getByRole('radio', { name: 'M', exact: true }).click();
  await button(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await button(page, 'Checkout').click();
  await page.getByRole('radio', { name: /^Standard delivery/ }).click();
  await page.getByRole('checkbox').press('Space');
  await pay(page);
});

test('a food chain with one shop in Taiwan asks neither how nor where, and takes its own currency', async () => {
  await shop.reset({ brand: 'food' });
  const page = await shop.visit();
  await page.getByRole('tab', { name: 'Shop', selected: true }).waitFor();
  await button(page, 'Mains').waitFor();
  await page.goto(`${shop.url}/shop/product/1015`);
  const other = page.getByRole('link', { name: /^Roast pumpkin soup/ });
  await other.getByText('NT$52').waitFor();
  await button(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await button(page, 'Checkout').click();
  await signInByPassword(page);
  await button(page, 'Checkout').click();
  await page.getByRole('button', { name: /^Take-Away Time/ }).click();
  await page.getByRole('radio', { name: 'Now' }).click();
  await page.getByRole('checkbox').press('Space');
  await page.getByText('NT$78').filter({ visible: true }).first().waitFor();
  expect(await page.getByText('We accept').count()).toBe(0);
  await pay(page);
});

test('its guests open a table without a question, and are promised no points', async () => {
  await shop.reset({ brand: 'food' });
  const page = await shop.visit('/ot/v/?t=tbl&u=K01-05');
  await button(page, 'Dine-in: Table 5').waitFor();
  await page.getByText('Sign in to enjoy member prices.', { exact: true }).waitFor();
});
