import type { Locator, Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const TEE = '/shop/product/1002';
const button = (page: Page, name: string) => page.getByRole('button', { name });

test('a customer looks at a product, chooses and buys it', async () => {
  const page = await shop.visit(TEE);
  await button(page, 'Select Size').last().waitFor();
  const pictures = page.locator('img[src*="tee-white"]');
  expect(await pictures.count()).toBeGreaterThan(1);
  await page.getByRole('radio', { name: 'Mustard' }).click();
  await page.locator('img[src*="tee-mustard"]').first().waitFor();

  await button(page, 'Select Size').first().click();
  await page.getByRole('radio', { name: 'M', exact: true }).click();
  await button(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();

  // Another product on top, and back to the same place of this one.
  const related = page.getByRole('link', { name: 'Boat neck T-shirt' });
  await related.click();
  await page.getByRole('heading', { name: 'Boat neck T-shirt' }).waitFor();
  await page.goBack();
  expect(await related.evaluate((link) => link.getBoundingClientRect().top < window.innerHeight)).toBe(true);
  await button(page, 'Add to Cart').waitFor();
});

test('the message about what was added leaves the way to the cart and the checkout free', async () => {
  const page = await shop.visit('/shop/product/1009');
  // Playwright's own clicks wait until nothing covers their target.
  const press = async (target: Locator) => {
    const { x, y, width, height } = (await target.boundingBox())!;
    await page.mouse.click(x + width / 2, y + height / 2);
  };
  await button(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await press(page.getByRole('tab', { name: /^Cart/ }));
  const checkout = page.getByRole('button', { name: 'Checkout', disabled: false });
  await checkout.waitFor();
  await press(checkout);
  await button(page, 'Sign In with Mobile or Email').waitFor();
});

test('a guest signs in to say what he thinks', async () => {
  const page = await shop.visit(TEE);
  await page.getByText('Sign In').click();
  await signInWithPassword(page);
  const comment = page.getByPlaceholder('Write a comment...');
  await comment.fill('Thick and soft');
  await page.getByRole('radio', { name: '4 of 5 stars' }).click();
  await button(page, 'send').click();
  await page.getByText('Congrats! Your review was added.').waitFor();
  await button(page, 'Ok').click();
  await page.getByRole('listitem').filter({ hasText: 'Thick and soft' }).waitFor();
  expect(await comment.inputValue()).toBe('');
});

test('the wheel scrolls the page, and moves pictures only sideways and strips as far as they go', async () => {
  const page = await shop.visit(TEE);
  const isAt = (selector: string, left: number, top: number) =>
    page.waitForFunction(
      ([name, ...place]) => {
        const { x, y } = document.querySelector(String(name))!.getBoundingClientRect();
        return [x, y].every((value, index) => Math.abs(value - Number(place[index])) < 1);
      },
      [selector, left, top],
    );
  const picture = 'img[src*="tee-white"]';
  await button(page, 'Select Size').last().waitFor();
  await isAt(picture, 0, 55);
  await page.mouse.move(200, 300);
  await page.mouse.wheel(0, 100);
  await isAt(picture, 0, -45);
  await page.mouse.wheel(100, 0);
  await isAt(picture, -390, -45);

  await page.goto(`${shop.url}/development`);
  const strip = page.getByTestId('strip');
  await strip.hover();
  const { x = 0, y = 0 } = (await strip.boundingBox()) ?? {};
  await page.mouse.wheel(0, 9000);
  await page.getByText('Category 20').hover();
  await isAt('[data-testid=strip]', x, y);
  await page.mouse.wheel(0, 100);
  await isAt('[data-testid=strip]', x, y - 100);
});

test('beside the column of a wide window the wheel scrolls the page, but not beneath a sheet', async () => {
  // Chromium halves what the wheel reports where it only plays a screen of double density.
  const page = await shop.visit(TEE, { viewport: { width: 1280, height: 800 }, deviceScaleFactor: 1 });
  const title = page.getByRole('heading', { name: 'Heavy cotton T-shirt' });
  const top = async () => Math.round((await title.boundingBox())!.y);
  await button(page, 'Select Size').last().waitFor();
  const start = await top();
  await page.mouse.move(100, 300);
  await page.mouse.wheel(0, 100);
  while ((await top()) !== start - 100) await page.waitForTimeout(20);

  await button(page, 'Select Size').first().click();
  await page.getByRole('radio', { name: 'M', exact: true }).waitFor();
  const place = await top();
  await page.mouse.move(100, 300);
  await page.mouse.wheel(0, 100);
  await page.waitForTimeout(300);
  expect(await top()).toBe(place);
});

test('the quick-add sheet steps aside for a page that it opens, and returns as it was', async () => {
  const value = { screens: { products: { enable_quick_add_item: true } } };
  await shop.callDevEndpoint('PUT', 'settings/theme.mobile.config', { value, merge: true });
  const page = await shop.visit();
  await page.getByRole('link', { name: 'Clothes' }).click();
  await button(page, 'Choose Method').click();
  await button(page, 'Start Shopping').click();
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
