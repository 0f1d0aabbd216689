/*
 * Tries the interface building blocks of the development screen with mouse, wheel and keys in a
 * wide window: sheets, messages, picture pagers, strips, swipeable rows and a long list. The tests
 * share one page and run in order, so each has to leave the screen usable for the next, and one
 * reloads it for a fresh start. Results of animations and scrolling are polled, because they
 * arrive some time after the input.
 */
import type { Locator, Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
let page: Page;
beforeAll(async () => {
  shop = await openShop();
  // A wide window, in which everything must work with a mouse and with keys.
  page = await shop.visit('/development', { viewport: { width: 1200, height: 800 }, hasTouch: false });
});
afterAll(() => shop.close());

const button = (name: string) => page.getByRole('button', { name, exact: true });
const sample = (name: string) => page.getByTestId(name);
const focused = () => page.evaluate(() => document.activeElement?.textContent);

/** Waits until what is read is as expected, or says what it is instead. */
async function until<T>(read: () => Promise<T>, expected: T) {
  // Up to 200 reads, 100 ms apart, give about 20 seconds. Values are compared by identity, so read
  // must return a primitive; a new object would never match.
  for (let tries = 0; tries < 200 && (await read()) !== expected; tries += 1) await page.waitForTimeout(100);
  expect(await read()).toBe(expected);
}

async function drag(from: Locator, dx: number, dy: number) {
  // Mouse positions count from the window's corner, so the element must be in view before it is
  // measured.
  await from.scrollIntoViewIfNeeded();
  const box = (await from.boundingBox())!;
  // The drag starts in the middle, but no more than 100 pixels below the top edge: at 20 for a
  // height of 40, and at 100 for a height of 600. A tall element may reach below the window.
  const [x, y] = [box.x + box.width / 2, box.y + Math.min(box.height / 2, 100)];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Several small moves give the page a path to follow, where one jump would give a single event.
  await page.mouse.move(x + dx, y + dy, { steps: 10 });
  await page.mouse.up();
}

test('a sheet keeps the focus and closes by Escape, its cross and a click beside the column', async () => {
  const sheet = page.getByRole('dialog', { name: 'Sort By' });
  const closings = [
    () => page.keyboard.press('Escape'),
    () => sheet.getByRole('button', { name: 'Close' }).click(),
    () => page.mouse.click(50, 400),
  ];
  for (const close of closings) {
    await button('Short').click();
    await sheet.waitFor();
    await page.keyboard.press('Tab');
    // Tab must not carry the focus out to the page behind the open sheet.
    expect(await sheet.evaluate((element) => element.contains(document.activeElement))).toBe(true);
    await close();
    await sheet.waitFor({ state: 'detached' });
    // The focus returns to the button that opened the sheet, so keyboard users continue where they
    // were.
    expect(await focused()).toBe('Short');
  }
});

test('a press during a message closes it and reaches nothing beneath', async () => {
  await button('For a minute').click();
  const message = page.getByText('Press anywhere');
  await message.waitFor();
  const below = (await button('Short').boundingBox())!;
  // The click goes to a position and not to the button, since Playwright would wait for a covered
  // button to become free. "Short" opens a sheet, so the absence of a dialog shows that the press
  // did not get through.
  await page.mouse.click(below.x + 5, below.y + 5);
  await message.waitFor({ state: 'detached' });
  expect(await page.getByRole('dialog').count()).toBe(0);
});

test('pictures turn by buttons, by dragging and without end', async () => {
  const many = sample('endless');
  const shown = () =>
    many.evaluate((element) => {
      const middle = element.getBoundingClientRect().left + 179;
      const images = [...element.querySelectorAll('img')];
      // Neighbouring pictures are in the document too, so the one lying over this point counts as
      // shown. While none does, the result is undefined and polling goes on.
      const image = images.find((one) => {
        const { left, right } = one.getBoundingClientRect();
        return left < middle && right > middle;
      });
      return /([a-z]+-[a-z]+-\d)/.exec(image?.src ?? '')?.[1];
    });
  await many.scrollIntoViewIfNeeded();
  await until(shown, 'shirt-indigo-1');
  // Going back from the first picture leads to the last, and Next crosses the same seam the other
  // way.
  await many.getByRole('button', { name: 'Previous' }).click();
  await until(shown, 'beanie-coral-1');
  await many.getByRole('button', { name: 'Next' }).click();
  await until(shown, 'shirt-indigo-1');
  // The drag counts from where the page has come to rest.
  await page.waitForTimeout(500);
  await drag(many, -250, 0);
  await until(shown, 'shirt-indigo-2');
});

test('a strip follows wheel and mouse, and a dragged row is not pressed', async () => {
  const strip = sample('strip');
  // Scroll positions can be fractional, and without rounding the exact comparison with 0 below
  // could fail.
  const left = () => strip.evaluate((element) => Math.round(element.scrollLeft));
  await strip.hover();
  // The page has come to rest, so that the wheel begins anew.
  await page.waitForTimeout(300);
  await page.mouse.wheel(0, 200);
  await until(async () => (await left()) > 0, true);
  // Dragging to the right moves the strip back to its start.
  await drag(strip, 400, 0);
  await until(left, 0);

  const rows = sample('swipeable rows');
  // Pulling the row to the left uncovers its Remove button.
  await drag(rows.getByText('Shirt'), -80, 0);
  await rows.getByText('Remove').click();
  await rows.getByText('removed Shirt').waitFor();
});

test('a dragged sheet rests at its points, and its handle does without dragging', async () => {
  const sheet = sample('draggable');
  const title = sheet.getByText('My Benefits');
  await drag(title, 0, -150);
  await sheet.getByText(/, open$/).waitFor();
  const last = sheet.getByText('Benefit 30');
  await title.hover();
  // The wheel acts on what lies under the pointer, so the pointer moves from the title onto the
  // list first.
  await sheet.getByText('Benefit 5', { exact: true }).hover();
  await page.mouse.wheel(0, 2000);
  // The window is 800 pixels high, so the last line has scrolled into it once its top is above
  // that.
  await until(async () => ((await last.boundingBox())?.y ?? 0) < 800, true);
  await sheet.getByRole('button', { name: 'Close' }).click();
  await sheet.getByText(/, closed$/).waitFor();
});

test('the wheel opens a sheet, and contents at their top hand a drag over to it', async () => {
  const sheet = sample('draggable');
  const line = sheet.getByText('Benefit 2', { exact: true });
  await page.reload();
  await sheet.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  await line.hover();
  await page.mouse.wheel(0, 50);
  await sheet.getByRole('button', { name: 'Close' }).waitFor();
  // The list is at its top and cannot scroll further up, so a downward drag moves the sheet itself
  // and closes it.
  await drag(line, 0, 120);
  await sheet.getByRole('button', { name: 'Expand' }).waitFor();
});

test('a list of 5,000 rows fills its view while it scrolls, without growing', async () => {
  const list = sample('long-list');
  await list.scrollIntoViewIfNeeded();
  await list.hover();
  const elements = () => page.evaluate(() => document.querySelectorAll('*').length);
  const atStart = await elements();
  const isFilled = () =>
    list.evaluate((element) => {
      const view = element.getBoundingClientRect();
      const rows = [...element.querySelectorAll('[data-testid=row]')].map((row) =>
        row.getBoundingClientRect(),
      );
      const isCovered = (y: number) => rows.some(({ top, bottom }) => top <= y && bottom >= y);
      // Rows must cover a point one pixel inside the top edge and one inside the bottom edge,
      // where gaps would appear first during scrolling.
      return [view.top + 1, view.bottom - 1].every(isCovered);
    });
  // How soon the rows follow depends on the machine's load, so frame times are left to the benchmark.
  for (let turn = 0; turn < 60; turn += 1) {
    // Sixty turns of 300 pixels ask for 18,000 pixels in total, and the view is checked after
    // each.
    await page.mouse.wheel(0, 300);
    await until(isFilled, true);
  }
  expect(await list.getByText('Product 1', { exact: true }).count()).toBe(0);
  // Rows that scroll away must leave the document as new ones come: from 1,000 elements at the
  // start, the page may grow to just under 1,100.
  expect(await elements()).toBeLessThan(atStart * 1.1);
});
