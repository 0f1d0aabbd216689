/*
 * Checks what happens when the shop starts or its page comes back: which data is requested again,
 * and how it deals with sign-out, lost connections, maintenance, outdated versions, new releases
 * and the back/forward cache. The shop runs for the whole file with that cache enabled. Before
 * each test the switches go back to normal, since a test may leave maintenance or a forced upgrade
 * behind. A visible Home tab is the sign that the shop has loaded.
 */
import type { Page } from 'playwright-core';
import { openShop, type Shop, signInWithPassword, waitForStoredSession } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop({ hasBackForwardCache: true });
});
afterAll(() => shop.close());
beforeEach(() =>
  shop.callDevEndpoint('PUT', 'switches', { maintenance: 'off', version: 'current', rules: [] }),
);

const waitForShop = (page: Page) => page.getByRole('tab', { name: 'Home' }).waitFor();

/**
 * Returns the API paths that the page requests until the shop has loaded. Omits the locale and channel from
 * the paths.
 */
async function recordRequestedPaths(page: Page, load: () => Promise<unknown>) {
  const requestedPaths: string[] = [];
  // The listener is attached before loading starts, so that the earliest requests are recorded as
  // well.
  page.on('request', (request) => {
    const path = new URL(request.url()).pathname;
    if (!/^\/(api|maintenance)/.test(path)) return;
    requestedPaths.push(
      path.replace(/^\/api\/(v2\/[^/]+\/mobile_[^/]+\/)?/, '').replace(/^carts\/.+/, 'carts/id'),
    );
  });
  await load();
  await waitForShop(page);
  // Requests arrive in no fixed order, so the paths are sorted. Expected lists must be in the same
  // order.
  return requestedPaths.sort();
}

test('requests only frequently changing data on the second launch', async () => {
  const page = await shop.visit();
  await waitForShop(page);
  const requestedPaths = await recordRequestedPaths(page, () => page.reload());
  const changingPaths = [
    '/maintenance.json',
    'carts/id',
    'departments',
    'helper/check_mobile_version',
    'stores',
  ];
  // The filter keeps duplicates, so the comparison also fails if one of these paths is requested
  // twice.
  expect(requestedPaths.filter((path) => changingPaths.includes(path))).toEqual(changingPaths);
  // The first screen may send more requests, but not for data that the previous launch has stored.
  expect(requestedPaths.join()).not.toMatch(/settings|countries|brands|currencies|definitions/);
});

test('requires a new sign-in for member pages after a sign-out', async () => {
  const page = await shop.visit('/user/orders/5');
  await signInWithPassword(page);
  await page.getByRole('heading', { name: 'Order Details' }).waitFor();
  // The next goto loads the app anew, and the sign-in survives that only if it has been stored.
  await waitForStoredSession(page);
  await page.goto(`${shop.url}/development?section=customers`);
  await page.getByRole('button', { name: 'Sign out' }).click();
  // Waiting for the home page lets the sign-out finish before another page load could interrupt
  // it.
  await page.waitForURL(`${shop.url}/home`);
  await page.goto(`${shop.url}/user/orders/5`);
  await page.getByRole('button', { name: 'Sign In with Mobile or Email' }).waitFor();
});

test('waits for a network connection on launch', async () => {
  const page = await shop.visit();
  // Init scripts run before the page's own scripts on the next load, so the app sees itself
  // offline from the start. This listener is also registered first: when the app hears the online
  // event, onLine is already true.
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

test('blocks the shop during maintenance, and when the app version is no longer supported', async () => {
  await shop.callDevEndpoint('PUT', 'switches', { maintenance: 'html' });
  const page = await shop.visit();
  await page.getByText('We are tidying up the shop').waitFor();

  await shop.callDevEndpoint('PUT', 'switches', { maintenance: 'off', version: 'forced' });
  await page.reload();
  await page.getByRole('button', { name: 'Upgrade' }).waitFor();
  // Without tabs there is no way past the upgrade screen into the shop.
  expect(await page.getByRole('tab').count()).toBe(0);
});

test('reloads the page after a new release if a screen repeatedly fails to load', async () => {
  const page = await shop.visit();
  await waitForShop(page);
  // The app has started already, so this affects the scripts that it loads later for other
  // screens.
  await page.route('**/_expo/**', (route) => route.fulfill({ status: 404 }));
  // Simulate a new release: the scripts are available again once the page is reloaded.
  await page.route(`${shop.url}/user`, async (route) => {
    await page.unroute('**/_expo/**');
    await route.continue();
  });
  await page.getByRole('tab', { name: 'Account' }).click();
  await page.getByRole('button', { name: 'Try Again' }).click();
  // One failed retry is not enough for a reload, so the button is pressed a second time.
  await page.getByRole('button', { name: 'Try Again' }).click();
  await page.getByText('Sign Up or Login').waitFor();
});

test('closes the push connection while a page is in the back/forward cache, and reconnects afterwards', async () => {
  const page = await shop.signIn();
  // Each goto is a full page load that leaves the previous page in the history. Browsers allow
  // about six HTTP/1.1 connections to one host, so if cached pages kept theirs, a later load could
  // stall and run into the timeout.
  for (const path of ['/shop', '/cart', '/user', '/home', '/shop', '/cart', '/user']) {
    await page.goto(shop.url + path, { timeout: 15_000 });
    await waitForShop(page);
  }
  // The wait is set up before going back, so that a quick reconnection is not missed.
  const pushResponse = page.waitForResponse('**/dev/push/*');
  // A page restored from the cache does not load again, so only the start of the navigation is
  // awaited.
  await page.goBack({ waitUntil: 'commit' });
  await pushResponse;
  // Check that the browser restored the page from its cache. If the browser had loaded the page again, the
  // type would be "back_forward".
  expect(await page.evaluate('performance.getEntriesByType("navigation")[0].type')).toBe('navigate');
  // Two messages in a row show that the connection stays in use after the first one has been
  // delivered.
  for (const title of ['Ready', 'Collected']) {
    await shop.callDevEndpoint('POST', 'push', { customer: 1, title });
    await page.getByText(title).waitFor();
    await page.getByRole('button', { name: 'Close' }).click();
  }
});
