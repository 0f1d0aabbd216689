import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword } from './shop';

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
  await signInWithPassword(page);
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
  await signInWithPassword(page);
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

test('the search of a brand that offers all countries stays in view while a letter is deleted', async () => {
  await shop.reset();
  const page = await shop.visit();
  await page.route('**/addresses/countries?*', async (route) => {
    const reply = await route.fetch();
    const body = await reply.json();
    const country = body.data.countries[0];
    body.data.countries = Array.from({ length: 100 }, (_, index) => ({
      ...country,
      alpha2: String(index),
      name: `${index < 50 ? 'Land' : 'Isle'} ${index}`,
      preferred: false,
    }));
    await route.fulfill({ response: reply, json: body });
  });
  await page.goto(`${shop.url}/user/orders`);
  await button(page, 'New here? Sign up').click();
  await button(page, /^Country code/).click();
  const search = page.getByRole('textbox', { name: 'Search country or code' });
  const first = (name: string) => page.getByRole('button', { name }).first().waitFor();
  await first('Land 0');
  const place = await search.boundingBox();
  await search.fill('i');
  await first('Isle 50');
  await search.press('Backspace');
  await first('Land 0');
  // The list scrolls after it has been rendered.
  await page.waitForTimeout(300);
  expect(await search.boundingBox()).toEqual(place);
});
