import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

const link = (page: Page, name: string | RegExp) => page.getByRole('link', { name });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('a guest looks at a product of the home page, and is asked to sign in for a member’s link only', async () => {
  const page = await shop.visit();
  await link(page, 'Tableware').waitFor();
  expect(await heading(page, 'Your coupons').count()).toBe(0);

  await link(page, /Ash table lamp/).click();
  await page.getByText('Any questions? Our staff are happy to help, online and in every store.').waitFor();
  await page.goBack();
  await link(page, 'Your orders').click();
  await page
    .getByRole('button', { name: /e-?mail/i })
    .first()
    .waitFor();
  await page.context().close();
});

test('a member follows links of each kind on the home page, and comes back to it from all of them', async () => {
  const page = await shop.signIn();
  const links: [name: string | RegExp, path: RegExp][] = [
    ['Your orders', /\/home\/orders$/],
    [/x3 COUPONS/, /\/home\/coupon_tokens\/by_coupon\/1$/],
    ['Tableware', /\/home\/products\?/],
    [/Ash table lamp/, /\/home\/product\/\d+/],
  ];
  for (const [name, path] of links) {
    await link(page, name).first().click();
    await page.waitForURL(path);
    await page.goBack();
    await page.waitForURL(/\/home$/);
  }
  await page.context().close();
});

test('a home page that could not be loaded can be tried again, and the kitchen has its own', async () => {
  await shop.callDevEndpoint('PUT', 'switches', {
    rules: [{ path: 'content_groups/by_code/*', status: 500, times: 99 }],
  });
  const page = await shop.visit();
  const retry = page.getByRole('button', { name: /try again|retry/i });
  await retry.waitFor();
  await shop.callDevEndpoint('PUT', 'switches', { rules: [] });
  await retry.click();
  await heading(page, 'New in').waitFor();

  await page.goto(`${shop.url}/order_method/takeAway?storeCode=K01`);
  await page.waitForURL(/\/shop/);
  await page.getByRole('tab', { name: 'Home' }).last().click();
  await link(page, 'Our menu').waitFor();
  await page.context().close();
});

test('a message with tags shows without the parser, and templates whose code failed come with a refresh', async () => {
  const page = await shop.visit();
  await heading(page, 'New in').waitFor();
  await page.route(/\/(shared|html|lazy-templates)-\w+\.js$/, (route) => route.abort());
  const message = '<p>Closed <b>today</b></p>';
  await shop.callDevEndpoint('PUT', 'switches', {
    rules: [{ path: 'content_groups/by_code/*', status: 422, message, times: 99 }],
  });
  await page.reload();
  await page.getByText('Closed today').waitFor();

  await shop.callDevEndpoint('PUT', 'switches', { rules: [] });
  const failed = page.waitForEvent('requestfailed', (request) => request.url().includes('lazy-templates'));
  await page.getByRole('button', { name: /try again|retry/i }).click();
  await failed;
  await link(page, 'Tableware').waitFor();
  expect(await heading(page, 'Shop by category').count()).toBe(0);

  await page.unrouteAll();
  await page.getByRole('button', { name: 'Refresh' }).click();
  await heading(page, 'Shop by category').waitFor();
  await page.context().close();
});

test('a page opens by its id and after a reload', async () => {
  const page = await shop.visit('/pages/by_id/2');
  const body = page.frameLocator('iframe[title=Returns]').getByText('Changed your mind?');
  await body.waitFor();
  await heading(page, 'Returns').waitFor();
  await page.reload();
  await body.waitFor();
  await page.context().close();
});
