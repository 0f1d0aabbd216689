import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a set menu shows what is missing, goes into the cart with its choices, and is changed from there', async () => {
  const page = await shop.visit('/user/stores/201');
  await button(page, 'Take-Away').click();
  await page.getByText('Set menus').first().waitFor();
  await page.goto(`${shop.url}/shop/product/1014`);
  await button(page, 'Select Addons').click({ force: true });
  await page.waitForFunction(() => {
    const top = document.querySelector('[role=alert]')?.getBoundingClientRect().top ?? 0;
    return Math.abs(top - 55) < 2;
  });
  await page.getByRole('alert').getByText('Main*').waitFor();

  await page.getByRole('radio', { name: 'Grilled steak' }).press('Space');
  await page.getByRole('radio', { name: 'Well done' }).click();
  await button(page, 'More, Coffee').click();
  await button(page, 'More, House set menu').click();
  await button(page, 'Add to Cart').click();
  await page.getByRole('tab', { name: 'Cart, 2' }).click();
  await page.getByRole('link', { name: 'House set menu' }).click({ position: { x: 150, y: 30 } });

  await page.getByRole('radio', { name: 'Well done', checked: true }).waitFor();
  await page.getByRole('radio', { name: 'Vegetable curry' }).click();
  await button(page, 'Update').click();
  const line = page.getByRole('link', { name: 'House set menu' }).locator('..');
  await line.getByText('Vegetable curry').waitFor();
  expect(await line.innerText()).toContain('Coffee');
  expect(await line.innerText()).not.toMatch(/steak|Well done/);
  await page.getByRole('tab', { name: 'Cart, 2' }).waitFor();
});

test('a set menu in the basket at a table is changed from there', async () => {
  const page = await shop.visit('/ot/v/?t=tbl&u=K01-12B');
  const shown = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();
  await button(page, 'Dine-in: Table 12B').waitFor();
  await shown('House set menu').click();
  await page.getByRole('radio', { name: 'Noodles in broth' }).click();
  await button(page, 'Add to Cart').click();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await shown(/Noodles in broth x1/).click();

  await page.getByRole('radio', { name: 'Noodles in broth', checked: true }).waitFor();
  await page.getByRole('radio', { name: 'Vegetable curry' }).click();
  await button(page, 'Update').click();
  await shown(/Vegetable curry x1/).waitFor();
  expect(await page.getByText(/Noodles in broth x1/).count()).toBe(0);
});
