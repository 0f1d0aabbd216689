/*
 * Checks how the app starts: what it requests, how it handles a lost connection, a closed shop, a
 * refused version or missing files, and how pages behave when the back button restores them. The
 * tests steer the server through its switches and the browser through intercepted requests and
 * injected scripts. Only the switches are restored before each test, not the sample data, so
 * changes to records would carry over to later tests.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword, waitForStoredLogin } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop({ keepsPages: true });
});
afterAll(() => shop.close());
beforeEach(() =>
  shop.callDevEndpoint('PUT', 'switches', { maintenance: 'off', version: 'current', rules: [] }),
);

/**
 * Returns no boolean: it waits for the Home tab, and fails if the tab doesn't appear in time.
 */
const isOpen = (page: Page) => page.getByRole('tab', { name: 'Home' }).waitFor();

/** What a page asks the server for until the shop is open, without locale and channel. */
async function requestsOf(page: Page, open: () => Promise<unknown>) {
  // The listener must be in place before open() runs, or the first requests would be missing from
  // the list.
  const asked: string[] = [];
  page.on('request', (request) => {
    const path = new URL(request.url()).pathname;
    if (!/^\/(api|maintenance)/.test(path)) return;
    // Reduces /api/v2/a/mobile_b/carts/12 to "carts/12" and then to "carts/id", so the result
    // doesn't depend on the cart. /maintenance.json keeps its slash.
    asked.push(path.replace(/^\/api\/(v2\/[^/]+\/mobile_[^/]+\/)?/, '').replace(/^carts\/.+/, 'carts/id'));
  });
  await open();
  await isOpen(page);
  // Requests run in parallel, so only the sorted list is predictable.
  return asked.sort();
}

test('a warm start asks only for what changes by itself', async () => {
  const page = await shop.visit();
  await isOpen(page);
  // A reload keeps the storage that the first visit has filled, which makes this start a warm one.
  const asked = await requestsOf(page, () => page.reload());
  // Must be in sorted order, like the result it is compared with. The comparison also fails if one
  // of these is requested twice.
  const changing = ['/maintenance.json', 'carts/id', 'departments', 'helper/check_mobile_version', 'stores'];
  expect(asked.filter((path) => changing.includes(path))).toEqual(changing);
  // The first screen may ask for more, but not for what the last run has left.
  expect(asked.join()).not.toMatch(/settings|countries|brands|currencies|definitions/);
});

test('a customer signs in on the way to a page, and nothing of them is left after signing out', async () => {
  const page = await shop.visit('/user/orders/5');
  await signInWithPassword(page);
  await page.getByRole('heading', { name: 'Order Details' }).waitFor();
  await waitForStoredLogin(page);
  await page.goto(`${shop.url}/development?section=customers`);
  await page.getByRole('button', { name: 'Sign out' }).click();
  await page.waitForURL(`${shop.url}/home`);
  await page.goto(`${shop.url}/user/orders/5`);
  await page.getByRole('button', { name: 'Sign In with Mobile or Email' }).waitFor();
});

test('without a connection the start waits, and goes on when it is back', async () => {
  const page = await shop.visit();
  // Affects only pages loaded from now on. The network itself keeps working; the app is merely
  // told that it is offline. This listener is registered before those of the app, so they already
  // read the new value when the event arrives.
  await page.addInitScript(() => {
    let isOnline = false;
    Object.defineProperty(navigator, 'onLine', { get: () => isOnline });
    window.addEventListener('online', () => {
      isOnline = true;
    });
  });
  await page.goto(`${shop.url}/cart`);
  await page.getByText(/no network/i).waitFor();
  await page.evaluate(() => window.dispatchEvent(new Event('online')));
  await page.getByRole('tab', { name: 'Cart', selected: true }).waitFor();
});

test('while the shop is closed or the version refused, that is all there is', async () => {
  await shop.callDevEndpoint('PUT', 'switches', { maintenance: 'html' });
  const page = await shop.visit();
  await page.getByText('We are tidying up the shop').waitFor();

  await shop.callDevEndpoint('PUT', 'switches', { maintenance: 'off', version: 'forced' });
  await page.reload();
  await page.getByRole('button', { name: 'Upgrade' }).waitFor();
  // count() doesn't wait, so this check is only meaningful once the Upgrade button is there.
  expect(await page.getByRole('tab').count()).toBe(0);
});

test('after a release an open page reloads when a screen cannot be loaded at the second attempt either', async () => {
  const page = await shop.visit();
  await isOpen(page);
  await page.route('**/_expo/**', (route) => route.fulfill({ status: 404 }));
  // A page loaded from now on names the new files.
  await page.route(`${shop.url}/user`, async (route) => {
    // Switching tabs within the app doesn't request this document, so the files stay blocked until
    // the page really reloads. Only then can the account screen appear.
    await page.unroute('**/_expo/**');
    await route.continue();
  });
  await page.getByRole('tab', { name: 'Account' }).click();
  await page.getByRole('button', { name: 'Try Again' }).click();
  await page.getByRole('button', { name: 'Try Again' }).click();
  await page.getByText('Sign Up or Login').waitFor();
});

test('pages kept for the back key leave the connections to the next ones, and get messages again', async () => {
  const page = await shop.signIn();
  // Loads seven full pages, more than the six connections that Chromium opens to one host over
  // HTTP/1.1. If kept pages held on to theirs, a later page could not load.
  for (const path of ['/shop', '/cart', '/user', '/home', '/shop', '/cart', '/user']) {
    await page.goto(shop.url + path, { timeout: 15_000 });
    await isOpen(page);
  }
  const isConnected = page.waitForResponse('**/dev/push/*');
  // A restored page doesn't load again, so wait only until the navigation is committed.
  await page.goBack({ waitUntil: 'commit' });
  await isConnected;
  // A page that is loaded anew says "back_forward".
  expect(await page.evaluate('performance.getEntriesByType("navigation")[0].type')).toBe('navigate');
  // The second message shows that the connection still works after the first one.
  for (const title of ['Ready', 'Collected']) {
    await shop.callDevEndpoint('POST', 'push', { customer: 1, title });
    await page.getByText(title).waitFor();
    await page.getByRole('button', { name: 'Close' }).click();
  }
});
