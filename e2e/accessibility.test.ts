import type { Locator, Page } from 'playwright-core';
import { takeAccessibilityIssues } from './accessibility';
import { waitForAnimations } from './axe';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

test('the check reports a lasting fault once, and not a text that is fading in', async () => {
  const page = await shop.visit('/shop/brands');
  await page.getByRole('link', { name: '88 Lanes' }).waitFor();
  await page.evaluate(`document.body.insertAdjacentHTML('beforeend', \`
    <div style="position: fixed; top: 300px; background: white">
      <button style="width: 44px; height: 44px"></button>
      <p style="color: #ccc">Pale</p>
      <p id="fading">Fading</p>
    </div>\`);
    fading.animate({ opacity: [0.1, 0.2] }, 2000) && undefined`);
  await page.getByText('Pale').click();
  await page.getByText('Pale').click();
  expect(await takeAccessibilityIssues()).toEqual([
    expect.stringMatching(/Brands\s+button-name/),
    expect.stringMatching(/Brands\s+color-contrast: <p>Pale/),
  ]);
});

/** Says what is wrong with the element that has the focus, if anything. */
const FOCUS_FAULT = `(() => {
  const focused = document.activeElement;
  // The focus has left the page, or a frame shows it in its own way.
  if (focused.matches('body, iframe')) return '';
  const name = focused.ariaLabel || focused.textContent.slice(0, 60) || focused.outerHTML.slice(0, 200);
  const hasRing = (element) => getComputedStyle(element).outlineStyle !== 'none';
  // The ring of a field is on the box around it.
  if (![focused, focused.parentElement, focused.parentElement.parentElement].some(hasRing)) return 'No ring: ' + name;
  const { left, top, width, height } = focused.getBoundingClientRect();
  const isSeenAt = (x, y) => focused.contains(document.elementFromPoint(left + x * width, top + y * height));
  const shares = [0.05, 0.5, 0.95];
  return shares.some((x) => shares.some((y) => isSeenAt(x, y))) ? '' : 'Hidden: ' + name;
})()`;

const hasFocus = (target: Locator) => target.evaluate((element) => element === document.activeElement);
const focusArrives = (target: Locator) => target.and(target.page().locator(':focus')).waitFor();

/** Presses Tab until the target has the focus. Every stop on the way must show it. */
async function tabTo(target: Locator, { most = 25 } = {}) {
  const page = target.page();
  await target.waitFor();
  await waitForAnimations(page);
  for (let presses = 0; !(await hasFocus(target)); presses++) {
    if (presses === most) throw new Error(`${most} presses of Tab do not reach ${target}.`);
    await page.keyboard.press('Tab');
    // The stop may still be scrolling into view.
    if (await page.evaluate(FOCUS_FAULT)) await waitForAnimations(page);
    expect(await page.evaluate(FOCUS_FAULT)).toBe('');
  }
}

async function choose(target: Locator, key = 'Enter') {
  await tabTo(target);
  await target.page().keyboard.press(key);
}

test('a new device gets to a paid order by keyboard alone', async () => {
  const page = await shop.visit('/', { hasTouch: false });
  const { keyboard } = page;
  await choose(page.getByRole('link', { name: /Heavy cotton T-shirt/ }).first());

  // A sheet takes the focus, and Escape hands it back.
  const size = button(page, /^Select Size/).first();
  await choose(size);
  await page.locator('[role=dialog]:focus-within').waitFor();
  await keyboard.press('Escape');
  await focusArrives(size);
  await page.locator('[role=dialog]').waitFor({ state: 'detached' });
  await keyboard.press('Enter');
  await focusArrives(page.getByRole('dialog').getByRole('radio').first());
  await keyboard.press('ArrowDown');
  await keyboard.press('Space');
  await focusArrives(button(page, /^Select Size, M/));
  await choose(button(page, 'Add to Cart'));
  await page.getByText('Added to your cart.').waitFor();
  await page.getByText('Added to your cart.').waitFor({ state: 'detached' });
  await choose(page.getByRole('tab', { name: /^Cart/ }));
  await choose(button(page, 'Checkout'));

  await choose(button(page, 'Sign In with Mobile or Email'));
  await choose(page.getByRole('tab', { name: 'Email' }));
  await tabTo(page.getByRole('textbox', { name: 'Email' }));
  await keyboard.type('member@example.com');
  await tabTo(page.getByLabel('Password', { exact: true }), { most: 1 });
  await keyboard.type('shop-server');
  await keyboard.press('Enter');
  await page.getByLabel('Password', { exact: true }).waitFor({ state: 'detached' });

  await choose(button(page, 'Checkout'));
  await choose(button(page, 'Start Shopping'));
  await tabTo(page.getByRole('radio', { name: /^Standard delivery/ }));
  await keyboard.press('ArrowDown');
  await focusArrives(page.getByRole('radio', { name: /^On a day you choose/, checked: true }));
  await keyboard.press('ArrowUp');
  await focusArrives(page.getByRole('radio', { name: /^Standard delivery/, checked: true }));
  await choose(page.getByRole('checkbox'), 'Space');
  await choose(button(page, 'Continue to Payment'));
  await choose(button(page, 'Confirm'));
  await choose(button(page, 'One Time Payment'));
  await choose(page.frameLocator('iframe:visible').getByRole('button', { name: 'Pay', exact: true }));
  await page.getByText('Thank you for your order').waitFor();
});
