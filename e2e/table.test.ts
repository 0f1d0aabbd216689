import type { Page } from 'playwright-core';
import { openShop, type Shop, signInByPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterEach(() => shop.reset());
afterAll(() => shop.close());

const link = (table: string) => `/ot/v/?t=tbl&u=${table}`;
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, disabled: false });
const tab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).click();

test('a member sits down, orders a dish, calls for water, and is thanked when the table is closed', async () => {
  const page = await shop.signIn(link('K01-12B'));
  await button(page, 'Dine-in: Table 12B').waitFor();
  await page.getByText('Your membership discount applies to this table.').waitFor();

  await page.getByText('Barbecued pork noodles').filter({ visible: true }).click();
  await button(page, 'Add to Cart').click();
  await tab(page, /^Shop/);
  await button(page, 'View Cart').click();
  await button(page, 'Place Order').click();
  await page.getByText('Thank You!').waitFor();
  await page.getByText('Service Charge').waitFor();

  await tab(page, /^Shop/);
  await button(page, 'Options').click();
  await button(page, 'Some water, please').click();
  await page.getByRole('dialog').getByRole('button').last().click();
  expect((await shop.tool('GET', 'staff')).calls).toHaveLength(1);

  await tab(page, /^Cart/);
  await page.getByText('Your cart is empty.').waitFor();
  await shop.tool('POST', 'staff/tables/K01-12B/close', { withOrder: false });
  await tab(page, /^Shop/);
  await page.getByText('Thank you for dining with us!').waitFor();
});

test('a table for members asks a guest to sign in and then opens', async () => {
  const page = await shop.visit(link('K01-MEMBER'));
  await signInByPassword(page);
  await button(page, 'View Placed Orders').click();
  await page.getByText('Nothing Ordered Yet').waitFor();
});
