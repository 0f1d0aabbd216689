/*
 * Swipes through product cards and checks which of them end up in the favourites, then opens a
 * product from the past purchases. `swipeCard` returns the title of the card it swiped, and the
 * first test compares these titles with the favourites page. The shop isn't reset between the
 * tests.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword, waitForAnnouncement } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const getButton = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true, disabled: false });
/**
 * Only an enabled link with a price counts as the top card. Playwright reports an error if several
 * links match when the text is read.
 */
const getTopCard = (page: Page) => page.getByRole('link', { name: /HK\$/, disabled: false });
/**
 * The first line of the card's text is its title: "Ash table lamp" above a price gives "Ash table
 * lamp".
 */
const getTopCardTitle = async (page: Page) => (await getTopCard(page).innerText()).split('\n')[0]!;

/** Swipes the top card and waits until the server has stored the result. Returns the card's title. */
async function swipeCard(page: Page, swipe: () => Promise<void>) {
  // Read before the swipe, because another card is on top afterwards.
  const title = await getTopCardTitle(page);
  // Starts listening before the swipe, so that a fast response isn't missed.
  await Promise.all([
    page.waitForResponse(
      (response) => response.request().method() === 'POST' && response.url().includes('/favourites'),
    ),
    swipe(),
  ]);
  return title;
}

test('adds liked products to the favourites, unless the customer undoes the swipe', async () => {
  const page = await shop.signIn('/', 'New Member');
  const entryButton = getButton(page, 'Find your style').first();
  await page.getByRole('heading', { name: 'New in' }).hover();
  // The button isn't in the DOM until the page has been scrolled far enough, so this scrolls 300
  // px at a time and looks again.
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
  // The card that came back is now swiped the other way, so it must not appear among the
  // favourites.
  await swipeCard(page, () => page.keyboard.press('ArrowLeft'));
  const likedTitle = await swipeCard(page, () => getButton(page, 'Like').click());
  // For screen reader users, the button must keep the focus, and the next product must be announced.
  await getButton(page, 'Like').and(page.locator(':focus')).waitFor();
  await waitForAnnouncement(page, await getTopCardTitle(page));

  await page.goto(`${shop.url}/user/favourites`);
  const favouriteCards = page.getByRole('link', { name: /HK\$/ });
  await favouriteCards.first().waitFor();
  // Exactly two products are expected, with the one liked last at the top.
  expect(await favouriteCards.allInnerTexts()).toEqual([
    expect.stringContaining(likedTitle),
    expect.stringContaining(draggedTitle),
  ]);
  await getButton(page, /^Remove from favourites/)
    .first()
    .click();
  // The card stays in the list after its removal and offers to add the product again.
  await getButton(page, /^Add to favourites/).waitFor();
  await favouriteCards.first().click();
  await page
    .getByRole('button', { name: /Add to Cart|Select/ })
    .last()
    .waitFor();
  await page.getByRole('heading', { name: 'Product Details' }).waitFor();
  // After a reload, the button shows the stored state, so the removal must have reached the
  // server.
  await page.reload();
  await getButton(page, /^Add to favourites/)
    .first()
    .waitFor();
});

test('opens a product from the list of past purchases after a guest has signed in', async () => {
  const page = await shop.visit('/user/owned');
  // The guest signs in on the page that was asked for, and the list must then appear without
  // another visit.
  await signInWithPassword(page);
  await page
    .getByRole('link', { name: /Colour: / })
    .first()
    .click();
  await page.waitForURL(/\/user\/owned\/product\/\d+/);
});
