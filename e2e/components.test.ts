/*
 * Tries the interactive samples on the development page with mouse and keyboard. All tests share
 * one page that is opened once and not reset in between, so a test that needs a sample in its
 * initial state has to reload the page. Gestures go through `drag`, and results that arrive after
 * an animation are polled with `waitForValue`, which reads positions or text from the DOM.
 */
import type { Locator, Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
let page: Page;
beforeAll(async () => {
  shop = await openShop();
  // Use a wide window without touch input, because everything must also work with a mouse and keyboard.
  page = await shop.visit('/development', { viewport: { width: 1200, height: 800 }, hasTouch: false });
});
afterAll(() => shop.close());

const getButton = (name: string) => page.getByRole('button', { name, exact: true });
const getSample = (name: string) => page.getByTestId(name);
/**
 * If nothing has the focus, `activeElement` is usually the body, so the whole page's text is
 * returned and a comparison with a button's label fails.
 */
const getFocusedText = () => page.evaluate(() => document.activeElement?.textContent);

/**
 * Waits until `read` returns the expected value. After 20 seconds, fails the test and reports the actual
 * value.
 */
async function waitForValue<T>(read: () => Promise<T>, expected: T) {
  // The limit is 200 pauses of 100 ms, plus the time the reads take. Values are compared by
  // identity, so `read` must return a primitive; a fresh object would never match.
  for (let attempts = 0; attempts < 200 && (await read()) !== expected; attempts += 1)
    await page.waitForTimeout(100);
  expect(await read()).toBe(expected);
}

/**
 * Presses at the horizontal centre, at most 100 px below the top, so that the start point of a
 * tall element is still near its top edge. A 40 px row is pressed at 20 px, a 600 px sheet at 100
 * px.
 */
async function drag(target: Locator, dx: number, dy: number) {
  await target.scrollIntoViewIfNeeded();
  // The box is relative to the viewport, as mouse coordinates are, so it has to be measured after
  // scrolling.
  const box = (await target.boundingBox())!;
  const [x, y] = [box.x + box.width / 2, box.y + Math.min(box.height / 2, 100)];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Intermediate moves let the page see a gradual gesture instead of a jump: a `dx` of -250
  // becomes ten moves of 25 px.
  await page.mouse.move(x + dx, y + dy, { steps: 10 });
  await page.mouse.up();
}

test('returns the focus to the button that opened a sheet when the sheet is closed', async () => {
  const sheet = page.getByRole('dialog', { name: 'Sort By' });
  const closeActions = [
    () => page.keyboard.press('Escape'),
    () => sheet.getByRole('button', { name: 'Close' }).click(),
    () => page.mouse.click(50, 400),
  ];
  for (const close of closeActions) {
    await getButton('Short').click();
    await sheet.waitFor();
    await page.keyboard.press('Tab');
    // The focus must stay inside the open sheet when Tab is pressed.
    expect(await sheet.evaluate((element) => element.contains(document.activeElement))).toBe(true);
    await close();
    await sheet.waitFor({ state: 'detached' });
    expect(await getFocusedText()).toBe('Short');
  }
});

test('closes a toast on click without pressing the button underneath', async () => {
  await getButton('For a minute').click();
  const toast = page.getByText('Press anywhere');
  await toast.waitFor();
  const buttonBounds = (await getButton('Short').boundingBox())!;
  // Clicks by coordinates, because a click on the button's locator would wait until the toast no
  // longer covers it.
  await page.mouse.click(buttonBounds.x + 5, buttonBounds.y + 5);
  await toast.waitFor({ state: 'detached' });
  // The "Short" button opens a sheet with the dialog role, so a count of 0 shows that the click
  // didn't reach it.
  expect(await page.getByRole('dialog').count()).toBe(0);
});

test('moves through an endless gallery with its buttons or by dragging', async () => {
  const gallery = getSample('endless');
  const getVisibleImage = () =>
    gallery.evaluate((element) => {
      // The visible image is the one that spans a point 179 px from the gallery's left edge. While
      // a boundary between two images lies exactly there, neither matches and the result is
      // undefined, so callers poll.
      const middle = element.getBoundingClientRect().left + 179;
      const images = [...element.querySelectorAll('img')];
      const image = images.find((candidate) => {
        const { left, right } = candidate.getBoundingClientRect();
        return left < middle && right > middle;
      });
      // Reduces the image's address to its name with one digit, such as "shirt-indigo-1".
      return /([a-z]+-[a-z]+-\d)/.exec(image?.src ?? '')?.[1];
    });
  await gallery.scrollIntoViewIfNeeded();
  await waitForValue(getVisibleImage, 'shirt-indigo-1');
  await gallery.getByRole('button', { name: 'Previous' }).click();
  // Going back from the starting image must wrap round to another product instead of stopping.
  await waitForValue(getVisibleImage, 'beanie-coral-1');
  await gallery.getByRole('button', { name: 'Next' }).click();
  await waitForValue(getVisibleImage, 'shirt-indigo-1');
  // Wait until the gallery has stopped moving, because the drag starts from its current position.
  await page.waitForTimeout(500);
  await drag(gallery, -250, 0);
  await waitForValue(getVisibleImage, 'shirt-indigo-2');
});

test("scrolls a horizontal list with the mouse wheel or by dragging, and reveals a row's actions on swipe", async () => {
  const strip = getSample('strip');
  const getScrollLeft = () => strip.evaluate((element) => Math.round(element.scrollLeft));
  await strip.hover();
  // Pause, so that the browser doesn't treat the next wheel event as part of an earlier page scroll.
  await page.waitForTimeout(300);
  await page.mouse.wheel(0, 200);
  await waitForValue(async () => (await getScrollLeft()) > 0, true);
  // Dragging 400 px to the right goes further than the wheel's 200, so the list must end at its
  // left limit, 0.
  await drag(strip, 400, 0);
  await waitForValue(getScrollLeft, 0);

  const rows = getSample('swipeable rows');
  await drag(rows.getByText('Shirt'), -80, 0);
  await rows.getByText('Remove').click();
  await rows.getByText('removed Shirt').waitFor();
});

test('opens a sheet by dragging it up, and closes it with the close button', async () => {
  const sheet = getSample('draggable');
  const title = sheet.getByText('My Benefits');
  await drag(title, 0, -150);
  await sheet.getByText(/, open$/).waitFor();
  const lastBenefit = sheet.getByText('Benefit 30');
  await title.hover();
  await sheet.getByText('Benefit 5', { exact: true }).hover();
  await page.mouse.wheel(0, 2000);
  // The window is 800 px high, so the last benefit counts as reached once its top is above the
  // window's bottom edge.
  await waitForValue(async () => ((await lastBenefit.boundingBox())?.y ?? 0) < 800, true);
  await sheet.getByRole('button', { name: 'Close' }).click();
  await sheet.getByText(/, closed$/).waitFor();
});

test('expands a sheet with the mouse wheel, and collapses it when its content is dragged down from the top', async () => {
  const sheet = getSample('draggable');
  const benefit = sheet.getByText('Benefit 2', { exact: true });
  // The previous test used the same sample, so reloading puts it back in its initial state. The
  // locators above stay valid, because they are resolved anew on each use.
  await page.reload();
  await sheet.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  await benefit.hover();
  await page.mouse.wheel(0, 50);
  await sheet.getByRole('button', { name: 'Close' }).waitFor();
  await drag(benefit, 0, 120);
  await sheet.getByRole('button', { name: 'Expand' }).waitFor();
});

test('renders only the visible part of a list with 5,000 rows, without gaps while scrolling', async () => {
  const list = getSample('long-list');
  await list.scrollIntoViewIfNeeded();
  await list.hover();
  const countElements = () => page.evaluate(() => document.querySelectorAll('*').length);
  // Counts the elements of the whole document before scrolling, as the baseline for the last
  // check.
  const initialCount = await countElements();
  const isFilled = () =>
    list.evaluate((element) => {
      const listBounds = element.getBoundingClientRect();
      const rows = [...element.querySelectorAll('[data-testid=row]')].map((row) =>
        row.getBoundingClientRect(),
      );
      // Only two heights are checked, 1 px inside the list's edges. For a list from 100 to 700,
      // rendered rows must cover both 101 and 699.
      const isCovered = (y: number) => rows.some(({ top, bottom }) => top <= y && bottom >= y);
      return [listBounds.top + 1, listBounds.bottom - 1].every(isCovered);
    });
  // Don't check how fast the rows appear, because that depends on the machine's load. The benchmark measures
  // frame times.
  for (let step = 0; step < 60; step += 1) {
    await page.mouse.wheel(0, 300);
    await waitForValue(isFilled, true);
  }
  // After up to 60 × 300 = 18,000 px of scrolling, the first row must have been removed from the
  // DOM.
  expect(await list.getByText('Product 1', { exact: true }).count()).toBe(0);
  // Allows a tenth more elements than at the start: with 1,000 at first, there must be fewer than
  // 1,100 now.
  expect(await countElements()).toBeLessThan(initialCount * 1.1);
});
