/*
 * Runs browser tests of changing quantities and removing lines in a guest's cart. The tests
 * control what is normally a matter of timing: one holds back the cart requests, one lowers the
 * stock behind the page's back, and two freeze the clock. The shop is shared, so it is reset after
 * each test to undo such changes.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterEach(() => shop.reset());
afterAll(() => shop.close());

const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** Adds a table lamp to a guest's cart, and opens the cart. */
async function openCartWithLamp() {
  const page = await shop.visit('/shop/product/1009');
  await getButton(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await getButton(page, 'Choose Quantity, 1').waitFor();
  return page;
}

test('keeps the last quantity if the customer selects several in quick succession', async () => {
  const page = await openCartWithLamp();
  let releaseRequests = () => {};
  // Keeps the resolver outside the promise, so that the test decides when the held requests
  // continue. Until then, no cart request of this page gets an answer.
  const requestsReleased = new Promise<void>((resolve) => {
    releaseRequests = resolve;
  });
  await page.route(/\/carts\//, (route) => requestsReleased.then(() => route.continue()));
  // The last quantity, 3, is neither the highest nor the lowest, so keeping the largest or
  // smallest value wouldn't pass.
  for (const quantity of [2, 5, 1, 4, 3]) {
    await getButton(page, /^Choose Quantity/).click();
    await page.getByRole('radio', { name: String(quantity), exact: true }).click();
    // The requests are still held here, so the cart must display the new quantity before the
    // server has answered.
    await getButton(page, `Choose Quantity, ${quantity}`).waitFor();
  }
  releaseRequests();
  // Waits for the cart to settle, because the subtotal might already be right while updates are
  // still running.
  await page.locator('[aria-busy="false"]').getByText('Subtotal (3 Items)').waitFor();

  const rowBounds = await page.getByRole('link', { name: 'Ash table lamp' }).boundingBox();
  // An open dialog would receive the mouse events of the swipe.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.mouse.move(340, rowBounds!.y + 30);
  await page.mouse.down();
  // Swipes the row 180 pixels to the left in six moves of 30 pixels, which reveals the "Remove"
  // button. A single jump would give the page just one move event.
  await page.mouse.move(160, rowBounds!.y + 30, { steps: 6 });
  await page.mouse.up();
  // Needs an exact name, because `getButton` would also match names such as "Remove Ash table
  // lamp".
  await page.getByRole('button', { name: 'Remove', exact: true }).click();
  await page.getByText('Your cart is empty.').waitFor();
});

test('disables checkout while the quantity of a cart line exceeds the stock', async () => {
  const page = await openCartWithLamp();
  await page.getByRole('link', { name: 'Ash table lamp' }).click({ position: { x: 150, y: 30 } });
  await getButton(page, 'Update').waitFor();
  await page.goBack();
  await getButton(page, /^Choose Quantity/).click();
  await page.getByRole('radio', { name: '2', exact: true }).click();
  await page.getByText('Subtotal (2 Items)').waitFor();

  // The cart holds 2 lamps, so a stock of 1 is one too few. The page learns of it through
  // "Refresh".
  await shop.callDevEndpoint('PUT', 'records/skus/LAMP-01-mustard', { stock_level: 1 });
  await getButton(page, 'Refresh').click();
  await page.getByText("We don't have enough stock").waitFor();
  expect(await getButton(page, 'Checkout').isDisabled()).toBe(true);

  await getButton(page, /^Choose Quantity/).click();
  await page.getByRole('radio', { name: '1', exact: true }).click();
  await page.getByRole('button', { name: 'Checkout', disabled: false }).waitFor();
});

describe('after a line has been removed', () => {
  const PRODUCT_IDS = [1009, 1034, 1057, 1036];
  const getRemoveButton = (page: Page, title: string) => getButton(page, `Remove ${title}`);

  /** Opens a cart with four products, and freezes `Date.now()`. */
  async function openFullCart(height: number) {
    const page = await shop.visit('/', { viewport: { width: 390, height } });
    for (const id of PRODUCT_IDS) {
      await page.goto(`${shop.url}/shop/product/${id}`);
      await getButton(page, 'Add to Cart').click();
      await page.getByText('Added to your cart.').waitFor();
    }
    await page.getByRole('tab', { name: /^Cart/ }).click();
    await page.getByText('Subtotal (4 Items)').waitFor();
    const now = await page.evaluate<number>('Date.now()');
    // Only the date stands still. Timers keep running, so the page still works, but no time passes
    // for code that compares dates.
    await page.clock.setFixedTime(now);
    return { page, advanceClock: (milliseconds: number) => page.clock.setFixedTime(now + milliseconds) };
  }

  async function removeLine(page: Page, title: string) {
    await getRemoveButton(page, title).click();
    // Waits until the line has left the page, so that the next press meets the lines in their new
    // places.
    await getRemoveButton(page, title).waitFor({ state: 'detached' });
  }

  test('ignores "Remove" for 0.4 seconds, but only for lines that have moved', async () => {
    const { page, advanceClock } = await openFullCart(1400);
    await removeLine(page, 'Quiet wall clock');
    // The beanie's line has moved up into the gap, so this press must have no effect.
    await getRemoveButton(page, 'Chunky beanie').click();
    // The line above the removed one has not moved.
    await removeLine(page, 'Ash table lamp');
    await getRemoveButton(page, 'Chunky beanie').waitFor();
    // Exactly 400 milliseconds after the frozen time, the button has to work again.
    await advanceClock(400);
    await removeLine(page, 'Chunky beanie');
  });

  test('ignores "Remove" on the lines above if they have moved down at the end of the page', async () => {
    // The lower window makes the cart scroll. At the end of the page, removing the last line
    // leaves nothing to move up, so the lines above move down instead.
    const { page, advanceClock } = await openFullCart(844);
    await page.getByRole('link', { name: 'Wooden handle umbrella' }).hover();
    await page.mouse.wheel(0, 5000);
    await removeLine(page, 'Wooden handle umbrella');
    await getRemoveButton(page, 'Quiet wall clock').click();
    await advanceClock(400);
    // Removing another line first gives a wrongly accepted press on the clock's button time to
    // show in the check below.
    await removeLine(page, 'Chunky beanie');
    await getRemoveButton(page, 'Quiet wall clock').waitFor();
  });
});
