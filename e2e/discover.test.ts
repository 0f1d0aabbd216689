import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword, waitForAnnouncement } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const getButton = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true, disabled: false });
const getTopCard = (page: Page) => page.getByRole('link', { name: /HK\$/, disabled: false });
const getTopTitle = async (page: Page) => (await getTopCard(page).innerText()).split('\n')[0]!;

/** Swipes the top card, waits until the server has stored the result, and returns the title of the card. */
async function swipeCard(page: Page, swipe: () => Promise<void>) {
  const title = await getTopTitle(page);
  await Promise.all([
    page.waitForResponse(
      (response) => response.request().method() === 'POST' && response.url().includes('/favourites'),
    ),
    swipe(),
  ]);
  return title;
}

test('saves products as favourites that were liked by mouse, keyboard or button', async () => {
  const page = await shop.signIn('/', 'New Member');
  const entryButton = getButton(page, 'Find your style').first();
  await page.getByRole('heading', { name: 'New in' }).hover();
  while (!(await entryButton.count())) await page.mouse.wheel(0, 300);
  await entryButton.click();
  await getButton(page, 'Get Started').click();
  const draggedTitle = await swipeCard(page, async () => {
    await page.mouse.move(80, 400);
    await page.mouse.down();
    await page.mouse.move(340, 420, { steps: 8 });
    await page.mouse.up();
  });
  const undoneTitle = await swipeCard(page, () => page.keyboard.press('ArrowRight'));
  await getButton(page, 'Undo').click();
  await getTopCard(page).filter({ hasText: undoneTitle }).waitFor();
  await swipeCard(page, () => page.keyboard.press('ArrowLeft'));
  const likedTitle = await swipeCard(page, () => getButton(page, 'Like').click());
  // The button keeps the focus and the next product is announced, so that screen reader users can continue.
  await getButton(page, 'Like').and(page.locator(':focus')).waitFor();
  await waitForAnnouncement(page, await getTopTitle(page));

  await page.goto(`${shop.url}/user/favourites`);
  const favouriteCards = page.getByRole('link', { name: /HK\$/ });
  await favouriteCards.first().waitFor();
  expect(await favouriteCards.allInnerTexts()).toEqual([
    expect.stringContaining(likedTitle),
    expect.stringContaining(draggedTitle),
  ]);
  await getButton(page, /^Remove from favourites/)
    .first()
    .click();
  await getButton(page, /^Add to favourites/).waitFor();
  await favouriteCards.first().click();
  await page
    .getByRole('button', { name: /Add to Cart|Select/ })
    .last()
    .waitFor();
  await page.getByRole('heading', { name: 'Product Details' }).waitFor();
  await page.reload();
  await getButton(page, /^Add to favourites/)
    .first()
    .waitFor();
});

test('opens an owned item after a guest has followed a link and signed in', async () => {
  const page = await shop.visit('/user/owned');
  await signInWithPassword(page);
  await page
    .getByRole('link', { name: /Colour: / })
    .first()
    .click();
  await page.waitForURL(/\/user\/owned\/product\/\d+/);
});
