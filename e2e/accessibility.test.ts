import type { Locator, Page } from 'playwright-core';
import { takeAccessibilityIssues } from './accessibility';
import { waitForAnimations } from './axe';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const getButton = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

test('reports each accessibility issue only once, and ignores the low contrast of text that is fading in', async () => {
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

/**
 * Checks that the focused element is visible and has a focus ring. Returns the problem, or an empty string.
 */
const FOCUS_CHECK_SCRIPT = `(() => {
  const focused = document.activeElement;
  // Skip the body, which is the active element when nothing has the focus. Skip frames, which draw their own
  // focus ring.
  if (focused.matches('body, iframe')) return '';
  const name = focused.ariaLabel || focused.textContent.slice(0, 60) || focused.outerHTML.slice(0, 200);
  const hasRing = (element) => getComputedStyle(element).outlineStyle !== 'none';
  // Check the ancestors too, because a text field's focus ring is on the box around it.
  if (![focused, focused.parentElement, focused.parentElement.parentElement].some(hasRing)) return 'No ring: ' + name;
  const { left, top, width, height } = focused.getBoundingClientRect();
  const isSeenAt = (x, y) => focused.contains(document.elementFromPoint(left + x * width, top + y * height));
  const shares = [0.05, 0.5, 0.95];
  return shares.some((x) => shares.some((y) => isSeenAt(x, y))) ? '' : 'Hidden: ' + name;
})()`;

const hasFocus = (target: Locator) => target.evaluate((element) => element === document.activeElement);
const waitForFocus = (target: Locator) => target.and(target.page().locator(':focus')).waitFor();

/**
 * Presses Tab until the target has the focus. Fails if any element that gets the focus is hidden or has no
 * focus ring.
 */
async function tabTo(target: Locator, { most = 25 } = {}) {
  const page = target.page();
  await target.waitFor();
  await waitForAnimations(page);
  for (let pressCount = 0; !(await hasFocus(target)); pressCount++) {
    if (pressCount === most)
      throw new Error(`${target} does not have the focus after pressing Tab ${most} times.`);
    await page.keyboard.press('Tab');
    // If the check fails, the element may still be scrolling into view. Wait for the scrolling to end, then
    // check again.
    if (await page.evaluate(FOCUS_CHECK_SCRIPT)) await waitForAnimations(page);
    expect(await page.evaluate(FOCUS_CHECK_SCRIPT)).toBe('');
  }
}

/** Moves the focus to the target with Tab, then presses Enter or the given key. */
async function activate(target: Locator, key = 'Enter') {
  await tabTo(target);
  await target.page().keyboard.press(key);
}

test('completes an order using only the keyboard', async () => {
  const page = await shop.visit('/', { hasTouch: false });
  const { keyboard } = page;
  await activate(page.getByRole('link', { name: /Heavy cotton T-shirt/ }).first());

  // Opening a sheet must move the focus into it. Escape must return the focus to the button.
  const sizeButton = getButton(page, /^Select Size/).first();
  await activate(sizeButton);
  await page.locator('[role=dialog]:focus-within').waitFor();
  await keyboard.press('Escape');
  await waitForFocus(sizeButton);
  await page.locator('[role=dialog]').waitFor({ state: 'detached' });
  await keyboard.press('Enter');
  await waitForFocus(page.getByRole('dialog').getByRole('radio').first());
  await keyboard.press('ArrowDown');
  await keyboard.press('Space');
  await waitForFocus(getButton(page, /^Select Size, M/));
  await activate(getButton(page, 'Add to Cart'));
  await page.getByText('Added to your cart.').waitFor();
  await page.getByText('Added to your cart.').waitFor({ state: 'detached' });
  await activate(page.getByRole('tab', { name: /^Cart/ }));
  await activate(getButton(page, 'Checkout'));

  await activate(getButton(page, 'Sign In with Mobile or Email'));
  await activate(page.getByRole('tab', { name: 'Email' }));
  await tabTo(page.getByRole('textbox', { name: 'Email' }));
  await keyboard.type('member@example.com');
  await tabTo(page.getByLabel('Password', { exact: true }), { most: 1 });
  await keyboard.type('shop-server');
  await keyboard.press('Enter');
  await page.getByLabel('Password', { exact: true }).waitFor({ state: 'detached' });

  await activate(getButton(page, 'Checkout'));
  await activate(getButton(page, 'Start Shopping'));
  await tabTo(page.getByRole('radio', { name: /^Standard delivery/ }));
  await keyboard.press('ArrowDown');
  await waitForFocus(page.getByRole('radio', { name: /^On a day you choose/, checked: true }));
  await keyboard.press('ArrowUp');
  await waitForFocus(page.getByRole('radio', { name: /^Standard delivery/, checked: true }));
  await activate(page.getByRole('checkbox'), 'Space');
  await activate(getButton(page, 'Continue to Payment'));
  await activate(getButton(page, 'Confirm'));
  await activate(getButton(page, 'One Time Payment'));
  await activate(page.frameLocator('iframe:visible').getByRole('button', { name: 'Pay', exact: true }));
  await page.getByText('Thank you for your order').waitFor();
});
