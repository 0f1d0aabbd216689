import type { Locator, Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const TSHIRT_PATH = '/shop/product/1002';
const getButton = (page: Page, name: string) => page.getByRole('button', { name });

test('returns to the same scroll position after viewing a related product', async () => {
  const page = await shop.visit(TSHIRT_PATH);
  await getButton(page, 'Select Size').last().waitFor();
  // Expect at least two pictures of the selected colour.
  await page.locator('img[src*="tee-white"]').nth(1).waitFor({ state: 'attached' });
  await page.getByRole('radio', { name: 'Mustard' }).click();
  await page.locator('img[src*="tee-mustard"]').first().waitFor();

  await getButton(page, 'Select Size').first().click();
  await page.getByRole('radio', { name: 'M', exact: true }).click();
  await getButton(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();

  const relatedLink = page.getByRole('link', { name: 'Boat neck T-shirt' });
  await relatedLink.click();
  await page.getByRole('heading', { name: 'Boat neck T-shirt' }).waitFor();
  await page.goBack();
  expect(await relatedLink.evaluate((link) => link.getBoundingClientRect().top < window.innerHeight)).toBe(
    true,
  );
  await getButton(page, 'Add to Cart').waitFor();
});

test('keeps the cart tab and the checkout button clickable while a toast is visible', async () => {
  const page = await shop.visit('/shop/product/1009');
  // Click at the button's position. Playwright's own `click` would wait until the toast no longer covers the
  // button.
  const clickAtPosition = async (target: Locator) => {
    const { x, y, width, height } = (await target.boundingBox())!;
    await page.mouse.click(x + width / 2, y + height / 2);
  };
  await getButton(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await clickAtPosition(page.getByRole('tab', { name: /^Cart/ }));
  const checkoutButton = page.getByRole('button', { name: 'Checkout', disabled: false });
  await checkoutButton.waitFor();
  await clickAtPosition(checkoutButton);
  await getButton(page, 'Sign In with Mobile or Email').waitFor();
});

test('publishes a review after the guest has signed in', async () => {
  const page = await shop.visit(TSHIRT_PATH);
  await page.getByText('Sign In').click();
  await signInWithPassword(page);
  const commentField = page.getByPlaceholder('Write a comment...');
  await commentField.fill('Thick and soft');
  await page.getByRole('radio', { name: '4 of 5 stars' }).click();
  await getButton(page, 'send').click();
  await page.getByText('Congrats! Your review was added.').waitFor();
  await getButton(page, 'Ok').click();
  await page.getByRole('listitem').filter({ hasText: 'Thick and soft' }).waitFor();
  expect(await commentField.inputValue()).toBe('');
});

test('scrolls the page vertically and its pictures horizontally with the mouse wheel', async () => {
  const page = await shop.visit(TSHIRT_PATH);
  const waitForPosition = (selector: string, left: number, top: number) =>
    page.waitForFunction(
      ([name, ...position]) => {
        const { x, y } = document.querySelector(String(name))!.getBoundingClientRect();
        return [x, y].every((value, index) => Math.abs(value - Number(position[index])) < 1);
      },
      [selector, left, top],
    );
  const pictureSelector = 'img[src*="tee-white"]';
  await getButton(page, 'Select Size').last().waitFor();
  await waitForPosition(pictureSelector, 0, 55);
  await page.mouse.move(200, 300);
  await page.mouse.wheel(0, 100);
  await waitForPosition(pictureSelector, 0, -45);
  await page.mouse.wheel(100, 0);
  await waitForPosition(pictureSelector, -390, -45);

  await page.goto(`${shop.url}/development`);
  const strip = page.getByTestId('strip');
  await strip.hover();
  const { x = 0, y = 0 } = (await strip.boundingBox()) ?? {};
  await page.mouse.wheel(0, 9000);
  await page.getByText('Category 20').hover();
  await waitForPosition('[data-testid=strip]', x, y);
  await page.mouse.wheel(0, 100);
  await waitForPosition('[data-testid=strip]', x, y - 100);
});

test('scrolls the page even if the mouse wheel is used beside the content, unless a sheet is open', async () => {
  // Use a pixel ratio of 1. With an emulated ratio of 2, Chromium halves the wheel's scroll distance.
  const page = await shop.visit(TSHIRT_PATH, {
    viewport: { width: 1280, height: 800 },
    deviceScaleFactor: 1,
  });
  const title = page.getByRole('heading', { name: 'Heavy cotton T-shirt' });
  const getTitleTop = async () => Math.round((await title.boundingBox())!.y);
  await getButton(page, 'Select Size').last().waitFor();
  const initialTop = await getTitleTop();
  await page.mouse.move(100, 300);
  await page.mouse.wheel(0, 100);
  while ((await getTitleTop()) !== initialTop - 100) await page.waitForTimeout(20);

  await getButton(page, 'Select Size').first().click();
  await page.getByRole('radio', { name: 'M', exact: true }).waitFor();
  const currentTop = await getTitleTop();
  await page.mouse.move(100, 300);
  await page.mouse.wheel(0, 100);
  await page.waitForTimeout(300);
  expect(await getTitleTop()).toBe(currentTop);
});

test('shows the quick-add sheet again when the customer returns from the size guide', async () => {
  const value = { screens: { products: { enable_quick_add_item: true } } };
  await shop.callDevEndpoint('PUT', 'settings/theme.mobile.config', { value, merge: true });
  const page = await shop.visit();
  await page.getByRole('link', { name: 'Clothes' }).click();
  await getButton(page, 'Choose Method').click();
  await getButton(page, 'Start Shopping').click();
  await page.getByRole('button', { name: /Heavy cotton T-shirt.*HK\$/ }).click();
  const sheet = page.getByRole('dialog').first();
  await sheet.getByRole('button', { name: 'Select Size' }).first().click();
  await page.getByRole('radio', { name: 'M', exact: true }).click();
  await sheet.getByText('Size Guide').click();
  await sheet.waitFor({ state: 'hidden' });
  await page.goBack();
  await sheet.getByRole('button', { name: 'Add to Cart' }).click();
  await page.getByText('Added to your cart.').waitFor();
  await shop.reset();
});
