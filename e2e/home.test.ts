/*
 * Checks the home page for guests and members: where its links lead, how it recovers from server
 * errors and missing scripts, and content pages opened by ID. One shop serves the whole file and
 * is not reset between tests, so a test that makes requests fail through the switches must clear
 * those rules itself before it ends. Each test opens its own page and closes the browser context
 * afterwards.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());

/**
 * A string matches part of a link's name here, while headings must match in full.
 */
const getLink = (page: Page, name: string | RegExp) => page.getByRole('link', { name });
const getHeading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('shows products to guests, but asks them to sign in before opening a member page', async () => {
  const page = await shop.visit();
  await getLink(page, 'Tableware').waitFor();
  expect(await getHeading(page, 'Your coupons').count()).toBe(0);

  await getLink(page, /Ash table lamp/).click();
  await page.getByText('Any questions? Our staff are happy to help, online and in every store.').waitFor();
  await page.goBack();
  await getLink(page, 'Your orders').click();
  // The orders link leads a guest to the sign-in choices instead of the orders.
  await page
    .getByRole('button', { name: /e-?mail/i })
    .first()
    .waitFor();
  await page.context().close();
});

test('returns to the home page from orders, coupons, product lists and products', async () => {
  const page = await shop.signIn();
  const links: [name: string | RegExp, path: RegExp][] = [
    ['Your orders', /\/home\/orders$/],
    [/x3 COUPONS/, /\/home\/coupon_tokens\/by_coupon\/1$/],
    ['Tableware', /\/home\/products\?/],
    [/Ash table lamp/, /\/home\/product\/\d+/],
  ];
  for (const [name, path] of links) {
    // Several links can match, such as those to products, and a click on more than one match would
    // be an error.
    await getLink(page, name).first().click();
    await page.waitForURL(path);
    await page.goBack();
    // The next link is on the home page, so the return has to be complete before the loop goes on.
    await page.waitForURL(/\/home$/);
  }
  await page.context().close();
});

test('loads the home page on retry after a server error', async () => {
  await shop.callDevEndpoint('PUT', 'switches', {
    rules: [{ path: 'content_groups/by_code/*', status: 500, times: 99 }],
  });
  const page = await shop.visit();
  const retryButton = page.getByRole('button', { name: /try again|retry/i });
  await retryButton.waitFor();
  // The rule must be gone before the button is pressed, or the retry would meet the same error
  // 500.
  await shop.callDevEndpoint('PUT', 'switches', { rules: [] });
  await retryButton.click();
  await getHeading(page, 'New in').waitFor();

  await page.goto(`${shop.url}/order_method/takeAway?storeCode=K01`);
  await page.waitForURL(/\/shop/);
  // More than one tab named Home can be in the document at this point, so the last is taken.
  await page.getByRole('tab', { name: 'Home' }).last().click();
  await getLink(page, 'Our menu').waitFor();
  await page.context().close();
});

test('shows the missing home page sections after a refresh if their script failed to load at first', async () => {
  const page = await shop.visit();
  await getHeading(page, 'New in').waitFor();
  // The route is added after a first complete load, so it takes effect on the reload below.
  await page.route(/\/(shared|html|lazy-templates)-\w+\.js$/, (route) => route.abort());
  const message = '<p>Closed <b>today</b></p>';
  await shop.callDevEndpoint('PUT', 'switches', {
    rules: [{ path: 'content_groups/by_code/*', status: 422, message, times: 99 }],
  });
  await page.reload();
  // The message contains a b element, yet it is read as plain "Closed today", so its tags do not
  // appear on the screen.
  await page.getByText('Closed today').waitFor();

  await shop.callDevEndpoint('PUT', 'switches', { rules: [] });
  // The wait starts before the click, because the request could fail before a later wait began. It
  // is awaited after the click.
  const failedRequest = page.waitForEvent('requestfailed', (request) =>
    request.url().includes('lazy-templates'),
  );
  await page.getByRole('button', { name: /try again|retry/i }).click();
  await failedRequest;
  await getLink(page, 'Tableware').waitFor();
  // The server answers again and the categories are listed, but the section that needs the blocked
  // script is left out without an error page.
  expect(await getHeading(page, 'Shop by category').count()).toBe(0);

  await page.unrouteAll();
  // With the scripts available again, a refresh within the page is enough to add the section; no
  // reload is needed.
  await page.getByRole('button', { name: 'Refresh' }).click();
  await getHeading(page, 'Shop by category').waitFor();
  await page.context().close();
});

test('opens a content page by its ID, even after a reload', async () => {
  const page = await shop.visit('/pages/by_id/2');
  // A locator is resolved anew at each use, so the same one also finds the text after the reload.
  const pageText = page.frameLocator('iframe[title=Returns]').getByText('Changed your mind?');
  await pageText.waitFor();
  await getHeading(page, 'Returns').waitFor();
  await page.reload();
  await pageText.waitFor();
  await page.context().close();
});
