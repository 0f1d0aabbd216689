/*
 * Runs browser tests that put a set menu into a cart, open it again from there and choose a
 * different main dish. Both tests use one shop, opened before the first test and closed after the
 * last, and each starts with its own visit. The edit must act as a replacement: the new dish
 * appears on the line, and the old one is gone.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const getButton = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('replaces the selected options when a set menu is edited from the cart', async () => {
  const page = await shop.visit('/user/stores/201');
  await getButton(page, 'Take-Away').click();
  await page.getByText('Set menus').first().waitFor();
  await page.goto(`${shop.url}/shop/product/1014`);
  await getButton(page, 'Select Addons').click({ force: true });
  // Wait until the page has scrolled to the error about the missing selection, just below the header.
  await page.waitForFunction(() => {
    // While there is no alert, the fallback of 0 keeps the wait going, because 0 is 55 away from
    // the target. A top of 56.5 ends the wait, but 57 doesn't.
    const top = document.querySelector('[role=alert]')?.getBoundingClientRect().top ?? 0;
    return Math.abs(top - 55) < 2;
  });
  await page.getByRole('alert').getByText('Main*').waitFor();

  await page.getByRole('radio', { name: 'Grilled steak' }).press('Space');
  await page.getByRole('radio', { name: 'Well done' }).click();
  await getButton(page, 'More, Coffee').click();
  await getButton(page, 'More, House set menu').click();
  await getButton(page, 'Add to Cart').click();
  await page.getByRole('tab', { name: 'Cart, 2' }).click();
  await page.getByRole('link', { name: 'House set menu' }).click({ position: { x: 150, y: 30 } });

  // The editor must open with the stored choice already checked. Without this wait, the test could
  // pass on an editor that starts empty.
  await page.getByRole('radio', { name: 'Well done', checked: true }).waitFor();
  await page.getByRole('radio', { name: 'Vegetable curry' }).click();
  await getButton(page, 'Update').click();
  const line = page.getByRole('link', { name: 'House set menu' }).locator('..');
  await line.getByText('Vegetable curry').waitFor();
  // The edit doesn't touch the coffee, so it must survive the update.
  expect(await line.innerText()).toContain('Coffee');
  // "Well done" was chosen along with the steak and has to disappear with it. `innerText()` reads
  // the line once without retrying, so the wait for the new dish must come first.
  expect(await line.innerText()).not.toMatch(/steak|Well done/);
  await page.getByRole('tab', { name: 'Cart, 2' }).waitFor();
});

test('replaces the selected options when a set menu is edited from the dine-in basket', async () => {
  const page = await shop.visit('/ot/v/?t=tbl&u=K01-12B');
  // Hidden matches are dropped before `first()`, which could otherwise pick a copy of the text
  // that can't be clicked.
  const getVisibleText = (text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();
  await getButton(page, 'Dine-in: Table 12B').waitFor();
  await getVisibleText('House set menu').click();
  await page.getByRole('radio', { name: 'Noodles in broth' }).click();
  await getButton(page, 'Add to Cart').click();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await getVisibleText(/Noodles in broth x1/).click();

  await page.getByRole('radio', { name: 'Noodles in broth', checked: true }).waitFor();
  await page.getByRole('radio', { name: 'Vegetable curry' }).click();
  await getButton(page, 'Update').click();
  await getVisibleText(/Vegetable curry x1/).waitFor();
  // `count()` doesn't wait, so this check is meaningful only once the new dish is displayed.
  expect(await page.getByText(/Noodles in broth x1/).count()).toBe(0);
});
