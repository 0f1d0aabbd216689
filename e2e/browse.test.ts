import type { Page } from 'playwright-core';
import { openShop, type Shop, waitForAnnouncement } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const press = (page: Page, role: 'button' | 'checkbox' | 'link' | 'tab', name: string | RegExp) =>
  page.getByRole(role, { name }).click();
const count = (page: Page, items: number) => page.getByText(`Showing: ${items} items`).waitFor();
const cards = (page: Page) => page.getByRole('link', { name: /HK\$/ });

/** How far down the list in front is. */
const depth = (page: Page) =>
  cards(page)
    .first()
    .evaluate((card) => {
      let element: Element | null = card;
      while (element && element.scrollTop === 0) element = element.parentElement;
      return element?.scrollTop ?? 0;
    });

test('a customer narrows a department down, looks at a product and comes back to the same place', async () => {
  const page = await shop.visit();
  await press(page, 'link', 'Clothes');
  await press(page, 'button', 'Choose Method');
  await press(page, 'button', 'Start Shopping');
  await count(page, 26);

  await press(page, 'tab', 'Clothing');
  await count(page, 15);
  await press(page, 'button', 'Sort');
  await page.getByText('Price: low to high').click();
  await cards(page).first().filter({ hasText: 'Boat neck T-shirt' }).waitFor();

  await press(page, 'button', 'FILTERS');
  await press(page, 'button', 'Brands');
  await press(page, 'checkbox', 'Bobbin Lane');
  await press(page, 'checkbox', 'Dune & Daughter');
  await press(page, 'button', 'VIEW ITEMS');
  await count(page, 5);
  await waitForAnnouncement(page, 'Showing: 5 items');
  await page.reload();
  await count(page, 5);
  await press(page, 'button', 'FILTERS');
  await press(page, 'button', 'CLEAR ALL');
  await press(page, 'button', 'Close');
  await count(page, 5);
  await press(page, 'button', 'FILTERS');
  await press(page, 'button', 'CLEAR ALL');
  await press(page, 'button', 'VIEW ITEMS');
  await press(page, 'tab', 'All');
  await count(page, 26);

  await cards(page).first().hover();
  const last = cards(page).filter({ hasText: 'Belted wool coat' });
  while (!(await last.count())) await page.mouse.wheel(0, 500);
  await last.scrollIntoViewIfNeeded();
  const before = await depth(page);
  expect(before).toBeGreaterThan(1000);
  await last.click();
  await page.getByRole('heading', { name: 'Product Details' }).waitFor();
  await page.goBack();
  await last.waitFor();
  expect(await depth(page)).toBe(before);
});

test('categories and words find products, and a reload finds them again', async () => {
  const page = await shop.visit();
  await press(page, 'tab', 'Shop');
  await press(page, 'button', 'Start Shopping');
  await press(page, 'link', 'Accessories');
  await count(page, 6);
  await page.reload();
  // Without the tab that was chosen beforehand.
  await count(page, 11);
  await page.goBack();
  await press(page, 'button', 'Search');
  await page.locator('input:focus').pressSequentially('mug');
  await cards(page).nth(3).waitFor();
  expect(await cards(page).count()).toBe(4);
  await waitForAnnouncement(page, 'Showing: 4 items');
  await page.reload();
  await cards(page).nth(3).waitFor();
  expect(await cards(page).count()).toBe(4);
  await page.getByRole('textbox').fill('mug with wings');
  await page.getByText('Sorry, no result found.').waitFor();
  await waitForAnnouncement(page, 'Sorry, no result found.');
  await press(page, 'button', 'Refine Search');
  await page.keyboard.press('Control+A');
  await page.keyboard.type('cup');
  await cards(page).filter({ hasText: 'Espresso cup' }).press('Enter');
  await page.getByRole('heading', { name: 'Espresso cup' }).waitFor();
});

test('the Tab key goes through every product of a list in the order in which they are seen', async () => {
  const page = await shop.visit();
  await press(page, 'link', 'Clothes');
  await press(page, 'button', 'Choose Method');
  await press(page, 'button', 'Start Shopping');
  await press(page, 'tab', 'Clothing');
  await count(page, 15);
  await cards(page).first().focus();
  const places: number[] = [];
  // Each card has a heart and colours beside its link. The tab bar follows the list.
  for (;;) {
    const place = await page.evaluate(`(() => {
      const { activeElement } = document;
      if (activeElement.matches('[role=tab], body')) return null;
      if (!activeElement.matches('[role=link]')) return 0;
      let list = activeElement;
      while (!list.matches('[data-route]') && list.scrollTop === 0) list = list.parentElement;
      const { left, top } = activeElement.getBoundingClientRect();
      return Math.round(top + list.scrollTop) * 1000 + left;
    })()`);
    if (place === null) break;
    if (place) places.push(place as number);
    await page.keyboard.press('Tab');
    // Nobody is faster than the list, which renders the next rows as the focus moves down.
    await page.waitForTimeout(50);
  }
  expect(places).toHaveLength(15);
  expect(places).toEqual([...places].sort((one, other) => one - other));
});

test('shows two categories side by side in a browser with visible scroll bars', async () => {
  const page = await shop.visit();
  await press(page, 'link', 'Clothes');
  await press(page, 'button', 'Choose Method');
  await press(page, 'button', 'Start Shopping');
  await count(page, 26);
  await page.getByRole('tab', { name: 'Shop' }).last().click();
  const getTop = async (name: string) => (await page.getByRole('link', { name }).boundingBox())?.y;
  await page.getByRole('link', { name: 'Accessories' }).waitFor();
  expect(await getTop('Accessories')).toBe(await getTop('Clothing'));
  await page.context().close();
});

test('focuses a search box when its magnifier is pressed', async () => {
  const page = await shop.visit('/user/stores');
  const input = page.getByRole('textbox', { name: 'Search store' });
  const box = await input.locator('..').boundingBox();
  await page.mouse.click(box!.x + box!.width - 25, box!.y + box!.height / 2);
  await page.locator('input:focus').waitFor();
  await page.context().close();
});
