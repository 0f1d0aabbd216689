/*
 * Runs browser tests of what changes with the brand: the sign-in, the choice of order method and
 * store, and the texts for guests. One more test checks the layout of the country search. The
 * tests share one shop, so each calls `reset` before its first visit, and the order in which they
 * run doesn't decide which brand they see. Two of them go through the whole checkout and end in
 * the same payment steps.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

/**
 * Playwright ignores `exact` if the name is a regular expression, so patterns need their own
 * anchors, such as `^`.
 */
const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/**
 * Expects a checkout form that is already filled in, including the checkbox, and ends on the page
 * that thanks the customer.
 */
async function pay(page: Page) {
  await getButton(page, 'Continue to Payment').click();
  await getButton(page, 'Confirm').click();
  await getButton(page, 'VISA ****4242').click();
  // The final button is inside a frame, which page locators don't search. `:visible` skips hidden
  // frames.
  await page.frameLocator('iframe:visible').getByRole('button', { name: 'Pay', exact: true }).click();
  await page.getByText('Thank you for your order').waitFor();
}

test('requires a sign-in, but no order method, for a brand that only sells online', async () => {
  await shop.reset({ brand: 'fashion' });
  const page = await shop.visit();
  await signInWithPassword(page);
  await page.getByRole('tab', { name: 'Shop', selected: true }).waitFor();
  await page.getByText('Belted wool coat').filter({ visible: true }).first().click();
  await getButton(page, 'Select Size').first().click();
  await page.getByRole('radio', { name: 'M', exact: true }).click();
  await getButton(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await getButton(page, 'Checkout').click();
  await page.getByRole('radio', { name: /^Standard delivery/ }).click();
  await page.getByRole('checkbox').press('Space');
  await pay(page);
});

test('skips the choice of order method and store for a brand with a single restaurant', async () => {
  await shop.reset({ brand: 'food' });
  const page = await shop.visit();
  await page.getByRole('tab', { name: 'Shop', selected: true }).waitFor();
  await getButton(page, 'Mains').waitFor();
  await page.goto(`${shop.url}/shop/product/1015`);
  const relatedProduct = page.getByRole('link', { name: /^Roast pumpkin soup/ });
  await relatedProduct.getByText('NT$52').waitFor();
  await getButton(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await getButton(page, 'Checkout').click();
  await signInWithPassword(page);
  // Signing in doesn't resume the checkout, so the button has to be pressed a second time.
  await getButton(page, 'Checkout').click();
  await page.getByRole('button', { name: /^Take-Away Time/ }).click();
  await page.getByRole('radio', { name: 'Now' }).click();
  await page.getByRole('checkbox').press('Space');
  await page.getByText('NT$78').filter({ visible: true }).first().waitFor();
  // Must follow the wait for the total, because `count()` would also return 0 while the page is
  // still empty.
  expect(await page.getByText('We accept').count()).toBe(0);
  await pay(page);
});

test('does not advertise points to guests if the brand has no loyalty programme', async () => {
  await shop.reset({ brand: 'food' });
  const page = await shop.visit('/ot/v/?t=tbl&u=K01-05');
  await getButton(page, 'Dine-in: Table 5').waitFor();
  await page.getByText('Sign in to enjoy member prices.', { exact: true }).waitFor();
});

test('keeps the country search field in place when the results change', async () => {
  await shop.reset();
  const page = await shop.visit();
  // Has to be in place before the page requests the countries. The handler fetches the real
  // response and fills it with 100 copies of its first country, "Land 0" to "Land 49" and "Isle
  // 50" to "Isle 99". Each copy gets its own `alpha2`, so no two share a code.
  await page.route('**/addresses/countries?*', async (route) => {
    const response = await route.fetch();
    const body = await response.json();
    const country = body.data.countries[0];
    body.data.countries = Array.from({ length: 100 }, (_, index) => ({
      ...country,
      alpha2: String(index),
      name: `${index < 50 ? 'Land' : 'Isle'} ${index}`,
      preferred: false,
    }));
    await route.fulfill({ response, json: body });
  });
  await page.goto(`${shop.url}/user/orders`);
  await getButton(page, 'New here? Sign up').click();
  await getButton(page, /^Country code/).click();
  const searchField = page.getByRole('textbox', { name: 'Search country or code' });
  const waitForCountry = (name: string) => page.getByRole('button', { name }).first().waitFor();
  await waitForCountry('Land 0');
  // Measured only after the first results are displayed, so that loading them can't count as a
  // movement.
  const initialPosition = await searchField.boundingBox();
  // "Land" contains no "i", so this search removes the first 50 countries and "Isle 50" becomes
  // the first match. Deleting the letter brings "Land 0" back, which makes the results change
  // twice.
  await searchField.fill('i');
  await waitForCountry('Isle 50');
  await searchField.press('Backspace');
  await waitForCountry('Land 0');
  // Wait before comparing the positions, because the list might still scroll after rendering.
  await page.waitForTimeout(300);
  expect(await searchField.boundingBox()).toEqual(initialPosition);
});
