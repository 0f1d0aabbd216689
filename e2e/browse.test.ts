/*
 * Runs browser tests of finding products: filters, sorting, categories, search, keyboard order and
 * the scroll position. The tests share one shop but start with separate visits, and they mostly
 * follow the list through its item count. Waiting for that count after each change matters,
 * because the checks that read the page directly don't retry.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop, waitForAnnouncement } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

/**
 * Without `exact`, a string name also matches as part of a longer name and regardless of case, so
 * "Clothes" finds a link whose name contains more text.
 */
const press = (page: Page, role: 'button' | 'checkbox' | 'link' | 'tab', name: string | RegExp) =>
  page.getByRole(role, { name }).click();
const waitForItemCount = (page: Page, count: number) => page.getByText(`Showing: ${count} items`).waitFor();
/**
 * Recognises a product card by the price in its link name, which leaves out links without a price,
 * such as categories.
 */
const getProductCards = (page: Page) => page.getByRole('link', { name: /HK\$/ });

/** Returns how far the visible product list has been scrolled. */
const getScrollTop = (page: Page) =>
  getProductCards(page)
    .first()
    .evaluate((card) => {
      let element: Element | null = card;
      // Climbs from the card to the nearest ancestor that is scrolled. If none is, `element` ends
      // up null and the result is 0.
      while (element && element.scrollTop === 0) element = element.parentElement;
      return element?.scrollTop ?? 0;
    });

test('keeps the filters after a reload, and restores the scroll position after viewing a product', async () => {
  const page = await shop.visit();
  await press(page, 'link', 'Clothes');
  await press(page, 'button', 'Choose Method');
  await press(page, 'button', 'Start Shopping');
  await waitForItemCount(page, 26);

  await press(page, 'tab', 'Clothing');
  await waitForItemCount(page, 15);
  await press(page, 'button', 'Sort');
  await page.getByText('Price: low to high').click();
  await getProductCards(page).first().filter({ hasText: 'Boat neck T-shirt' }).waitFor();

  await press(page, 'button', 'FILTERS');
  await press(page, 'button', 'Brands');
  await press(page, 'checkbox', 'Bobbin Lane');
  await press(page, 'checkbox', 'Dune & Daughter');
  await press(page, 'button', 'VIEW ITEMS');
  await waitForItemCount(page, 5);
  await waitForAnnouncement(page, 'Showing: 5 items');
  await page.reload();
  await waitForItemCount(page, 5);
  await press(page, 'button', 'FILTERS');
  await press(page, 'button', 'CLEAR ALL');
  // "Close" must discard the cleared filters, so the count stays at 5. Only "VIEW ITEMS" applies
  // them, as the next round shows.
  await press(page, 'button', 'Close');
  await waitForItemCount(page, 5);
  await press(page, 'button', 'FILTERS');
  await press(page, 'button', 'CLEAR ALL');
  await press(page, 'button', 'VIEW ITEMS');
  await press(page, 'tab', 'All');
  await waitForItemCount(page, 26);

  // The wheel scrolls whatever is under the mouse, so the pointer has to be over the list first.
  await getProductCards(page).first().hover();
  const lastCard = getProductCards(page).filter({ hasText: 'Belted wool coat' });
  // The list adds cards to the page as it scrolls, so the loop moves on by 500 pixels until the
  // coat's card exists.
  while (!(await lastCard.count())) await page.mouse.wheel(0, 500);
  await lastCard.scrollIntoViewIfNeeded();
  const previousScrollTop = await getScrollTop(page);
  // Without this check, a list that never scrolled would pass the comparison at the end with 0 on
  // both sides.
  expect(previousScrollTop).toBeGreaterThan(1000);
  await lastCard.click();
  await page.getByRole('heading', { name: 'Product Details' }).waitFor();
  await page.goBack();
  await lastCard.waitFor();
  expect(await getScrollTop(page)).toBe(previousScrollTop);
});

test('finds products by category or search term, even after a reload', async () => {
  const page = await shop.visit();
  await press(page, 'tab', 'Shop');
  await press(page, 'button', 'Start Shopping');
  await press(page, 'link', 'Accessories');
  await waitForItemCount(page, 6);
  await page.reload();
  // After the reload, no category tab is preselected, so the list shows more products.
  await waitForItemCount(page, 11);
  await page.goBack();
  await press(page, 'button', 'Search');
  // Matches only if the search field has taken the focus by itself.
  await page.locator('input:focus').pressSequentially('mug');
  // Index 3 is the fourth card. Waiting for it lets the results arrive, and the count then rules
  // out a fifth.
  await getProductCards(page).nth(3).waitFor();
  expect(await getProductCards(page).count()).toBe(4);
  await waitForAnnouncement(page, 'Showing: 4 items');
  await page.reload();
  await getProductCards(page).nth(3).waitFor();
  expect(await getProductCards(page).count()).toBe(4);
  await page.getByRole('textbox').fill('mug with wings');
  await page.getByText('Sorry, no result found.').waitFor();
  await waitForAnnouncement(page, 'Sorry, no result found.');
  await press(page, 'button', 'Refine Search');
  // Types over the old term through the keyboard, which works only if "Refine Search" has put the
  // focus into the field.
  await page.keyboard.press('Control+A');
  await page.keyboard.type('cup');
  await getProductCards(page).filter({ hasText: 'Espresso cup' }).press('Enter');
  await page.getByRole('heading', { name: 'Espresso cup' }).waitFor();
});

test('moves the keyboard focus through a product list in visual order', async () => {
  const page = await shop.visit();
  await press(page, 'link', 'Clothes');
  await press(page, 'button', 'Choose Method');
  await press(page, 'button', 'Start Shopping');
  await press(page, 'tab', 'Clothing');
  await waitForItemCount(page, 15);
  await getProductCards(page).first().focus();
  const positions: number[] = [];
  // Record only the product links, not the favourite and colour buttons on each card. Stop at the tab bar,
  // which comes after the list.
  for (;;) {
    // Returns null at the tab bar or the body, 0 for an element that isn't a link, and otherwise
    // one number that sorts by row, then by column. Adding the scroll offset keeps positions
    // comparable while the list scrolls. A link at top 300 and left 16 in a list scrolled by 600
    // gives 900 * 1000 + 16 = 900016, and its neighbour at left 203 gives 900203. This holds while
    // `left` is below 1000.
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
  // Sorts a copy, because `sort` changes the array in place and would make the comparison always
  // succeed.
  expect(positions).toEqual([...positions].sort((a, b) => a - b));
});

test("keeps two categories side by side if the browser's scroll bars take up space", async () => {
  const page = await shop.visit();
  await press(page, 'link', 'Clothes');
  await press(page, 'button', 'Choose Method');
  await press(page, 'button', 'Start Shopping');
  await waitForItemCount(page, 26);
  await page.getByRole('tab', { name: 'Shop' }).last().click();
  const getTop = async (name: string) => (await page.getByRole('link', { name }).boundingBox())?.y;
  await page.getByRole('link', { name: 'Accessories' }).waitFor();
  // Equal top edges mean that both links are in the same row.
  expect(await getTop('Accessories')).toBe(await getTop('Clothing'));
  await page.context().close();
});

test('focuses the store search field when its magnifier icon is pressed', async () => {
  const page = await shop.visit('/user/stores');
  const input = page.getByRole('textbox', { name: 'Search store' });
  const box = await input.locator('..').boundingBox();
  // Clicks 25 pixels from the right edge at half height, where the icon is, not on the input's
  // text. A box at x 16 and y 100 that measures 358 by 44 is clicked at 349, 122.
  await page.mouse.click(box!.x + box!.width - 25, box!.y + box!.height / 2);
  await page.locator('input:focus').waitFor();
  await page.context().close();
});
