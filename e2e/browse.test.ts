import type { Page } from 'playwright-core';
import { openShop, type Shop, waitForAnnouncement } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const press = (page: Page, role: 'button' | 'checkbox' | 'link' | 'tab', name: string | RegExp) =>
  page.getByRole(role, { name }).click();
const waitForCount = (page: Page, items: number) => page.getByText(`Showing: ${items} items`).waitFor();
const getCards = (page: Page) => page.getByRole('link', { name: /HK\$/ });

/** Returns how far the visible product list has been scrolled. */
const getScrollTop = (page: Page) =>
  getCards(page)
    .first()
    .evaluate((card) => {
      let element: Element | null = card;
      while (element && element.scrollTop === 0) element = element.parentElement;
      return element?.scrollTop ?? 0;
    });

test('keeps the filters after a reload, and the scroll position after viewing a product', async () => {
  const page = await shop.visit();
  await press(page, 'link', 'Clothes');
  await press(page, 'button', 'Choose Method');
  await press(page, 'button', 'Start Shopping');
  await waitForCount(page, 26);

  await press(page, 'tab', 'Clothing');
  await waitForCount(page, 15);
  await press(page, 'button', 'Sort');
  await page.getByText('Price: low to high').click();
  await getCards(page).first().filter({ hasText: 'Boat neck T-shirt' }).waitFor();

  await press(page, 'button', 'FILTERS');
  await press(page, 'button', 'Brands');
  await press(page, 'checkbox', 'Bobbin Lane');
  await press(page, 'checkbox', 'Dune & Daughter');
  await press(page, 'button', 'VIEW ITEMS');
  await waitForCount(page, 5);
  await waitForAnnouncement(page, 'Showing: 5 items');
  await page.reload();
  await waitForCount(page, 5);
  await press(page, 'button', 'FILTERS');
  await press(page, 'button', 'CLEAR ALL');
  await press(page, 'button', 'Close');
  await waitForCount(page, 5);
  await press(page, 'button', 'FILTERS');
  await press(page, 'button', 'CLEAR ALL');
  await press(page, 'button', 'VIEW ITEMS');
  await press(page, 'tab', 'All');
  await waitForCount(page, 26);

  await getCards(page).first().hover();
  const lastCard = getCards(page).filter({ hasText: 'Belted wool coat' });
  while (!(await lastCard.count())) await page.mouse.wheel(0, 500);
  await lastCard.scrollIntoViewIfNeeded();
  const previousScrollTop = await getScrollTop(page);
  expect(previousScrollTop).toBeGreaterThan(1000);
  await lastCard.click();
  await page.getByRole('heading', { name: 'Product Details' }).waitFor();
  await page.goBack();
  await lastCard.waitFor();
  expect(await getScrollTop(page)).toBe(previousScrollTop);
});

test('finds products by category and by search term, even after a reload', async () => {
  const page = await shop.visit();
  await press(page, 'tab', 'Shop');
  await press(page, 'button', 'Start Shopping');
  await press(page, 'link', 'Accessories');
  await waitForCount(page, 6);
  await page.reload();
  // The reload resets the preselected category tab, so the list has more products.
  await waitForCount(page, 11);
  await page.goBack();
  await press(page, 'button', 'Search');
  await page.locator('input:focus').pressSequentially('mug');
  await getCards(page).nth(3).waitFor();
  expect(await getCards(page).count()).toBe(4);
  await waitForAnnouncement(page, 'Showing: 4 items');
  await page.reload();
  await getCards(page).nth(3).waitFor();
  expect(await getCards(page).count()).toBe(4);
  await page.getByRole('textbox').fill('mug with wings');
  await page.getByText('Sorry, no result found.').waitFor();
  await waitForAnnouncement(page, 'Sorry, no result found.');
  await press(page, 'button', 'Refine Search');
  await page.keyboard.press('Control+A');
  await page.keyboard.type('cup');
  await getCards(page).filter({ hasText: 'Espresso cup' }).press('Enter');
  await page.getByRole('heading', { name: 'Espresso cup' }).waitFor();
});

test('moves the focus through the products of a list in visual order', async () => {
  const page = await shop.visit();
  await press(page, 'link', 'Clothes');
  await press(page, 'button', 'Choose Method');
  await press(page, 'button', 'Start Shopping');
  await press(page, 'tab', 'Clothing');
  await waitForCount(page, 15);
  await getCards(page).first().focus();
  const positions: number[] = [];
  // Record the product links only, and skip the favourite and colour buttons of each card. Stop at the tab
  // bar, which comes after the list.
  for (;;) {
    const position = await page.evaluate(`(() => {
      const { activeElement } = document;
      if (activeElement.matches('[role=tab], body')) return null;
      if (!activeElement.matches('[role=link]')) return 0;
      let list = activeElement;
      while (!list.matches('[data-route]') && list.scrollTop === 0) list = list.parentElement;
      const { left, top } = activeElement.getBoundingClientRect();
      return Math.round(top + list.scrollTop) * 1000 + left;
    })()`);
    if (position === null) break;
    if (position) positions.push(position as number);
    await page.keyboard.press('Tab');
    // Give the list time to render the next rows. No customer presses Tab faster than this.
    await page.waitForTimeout(50);
  }
  expect(positions).toHaveLength(15);
  expect(positions).toEqual([...positions].sort((a, b) => a - b));
});

test('shows two categories side by side in a browser with visible scroll bars', async () => {
  const page = await shop.visit();
  await press(page, 'link', 'Clothes');
  await press(page, 'button', 'Choose Method');
  await press(page, 'button', 'Start Shopping');
  await waitForCount(page, 26);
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
