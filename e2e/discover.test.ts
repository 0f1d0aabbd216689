import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword, waitForAnnouncement } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true, disabled: false });
const topCard = (page: Page) => page.getByRole('link', { name: /HK\$/, disabled: false });
const titleOf = async (page: Page) => (await topCard(page).innerText()).split('\n')[0]!;

/** Makes a move and waits until the server has stored it and the next card can be moved. */
async function swiped(page: Page, move: () => Promise<void>) {
  const title = await titleOf(page);
  await Promise.all([
    page.waitForResponse(
      (response) => response.request().method() === 'POST' && response.url().includes('/favourites'),
    ),
    move(),
  ]);
  return title;
}

test('likes by mouse, key and button are among the favourites, and one switched off stays off', async () => {
  const page = await shop.signIn('/', 'New Member');
  const door = button(page, 'Find your style').first();
  await page.getByRole('heading', { name: 'New in' }).hover();
  while (!(await door.count())) await page.mouse.wheel(0, 300);
  await door.click();
  await button(page, 'Get Started').click();
  const dragged = await swiped(page, async () => {
    await page.mouse.move(80, 400);
    await page.mouse.down();
    await page.mouse.move(340, 420, { steps: 8 });
    await page.mouse.up();
  });
  const undone = await swiped(page, () => page.keyboard.press('ArrowRight'));
  await button(page, 'Undo').click();
  await topCard(page).filter({ hasText: undone }).waitFor();
  await swiped(page, () => page.keyboard.press('ArrowLeft'));
  const pressed = await swiped(page, () => button(page, 'Like').click());
  // Who hears the page is told the next product, and can go on pressing.
  await button(page, 'Like').and(page.locator(':focus')).waitFor();
  await waitForAnnouncement(page, await titleOf(page));

  await page.goto(`${shop.url}/user/favourites`);
  const cards = page.getByRole('link', { name: /HK\$/ });
  await cards.first().waitFor();
  expect(await cards.allInnerTexts()).toEqual([
    expect.stringContaining(pressed),
    expect.stringContaining(dragged),
  ]);
  await button(page, /^Remove from favourites/)
    .first()
    .click();
  await button(page, /^Add to favourites/).waitFor();
  await cards.first().click();
  await page
    .getByRole('button', { name: /Add to Cart|Select/ })
    .last()
    .waitFor();
  await page.getByRole('heading', { name: 'Product Details' }).waitFor();
  await page.reload();
  await button(page, /^Add to favourites/)
    .first()
    .waitFor();
});

test('a guest who follows a link to the owned items signs in, and opens one', async () => {
  const page = await shop.visit('/user/owned');
  await signInWithPassword(page);
  await page
    .getByRole('link', { name: /Colour: / })
    .first()
    .click();
  await page.waitForURL(/\/user\/owned\/product\/\d+/);
});
