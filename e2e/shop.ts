import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { startShopServer } from '../shop-server/server';
import { watchAccessibility } from './accessibility';
import { createShopClient } from './shop-client';

export const phoneOptions = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2, hasTouch: true };

/** The button labels of the sample customers on the development page. */
export type SampleCustomer = 'Every Member' | 'Gift Friend' | 'New Member' | 'Social Member' | 'Test Member';

/** The default time in the tests: a Wednesday at noon, when the sample stores are open. */
const NOON = new Date(2026, 5, 10, 12);

/**
 * Returns a script that shifts the page's `Date` by the given number of milliseconds, without affecting
 * timers. Page scripts are strings, because compiled functions may call helpers that don't exist in the page.
 */
const createClockScript = (offsetInMs: number) => `{
  const RealDate = Date;
  const now = () => RealDate.now() + ${offsetInMs};
  globalThis.Date = new Proxy(RealDate, {
    construct: (target, args, made) => Reflect.construct(target, args.length ? args : [now()], made),
    get: (target, key) => (key === 'now' ? now : Reflect.get(target, key)),
  });
}`;

/**
 * Checks whether the app has stored the session on the device. The app does so after a short delay, and
 * leaving the page earlier would lose the session.
 */
const sessionCheckScript = `new Promise((resolve) => {
  indexedDB.open('shop').onsuccess = ({ target: { result: database } }) => {
    const transaction = database.transaction(['documents', 'credentials']);
    const documents = transaction.objectStore('documents').getAll();
    const token = transaction.objectStore('credentials').count('login.auth.token');
    transaction.oncomplete = () => {
      database.close();
      resolve(token.result > 0 && documents.result.some((text) => /"auth":{[^}]*"userId":[1-9]/.test(text)));
    };
  };
})`;

export async function waitForStoredSession(page: Page) {
  while (!(await page.evaluate(sessionCheckScript))) await page.waitForTimeout(20);
}

/** Waits until the app has stored a cart with the given number of items, so that other tabs can load it. */
export async function waitForStoredCart(page: Page, itemCount: number) {
  const cartCheckScript = `new Promise((resolve) => {
    indexedDB.open('shop').onsuccess = ({ target: { result: database } }) => {
      database.transaction('documents').objectStore('documents').getAll().onsuccess = ({ target }) => {
        database.close();
        resolve(target.result.some((text) => text.includes('"totalItems":${itemCount},')));
      };
    };
  })`;
  while (!(await page.evaluate(cartCheckScript))) await page.waitForTimeout(20);
}

/**
 * Waits until screen readers announce the text. Searches the accessibility tree, because selectors cannot
 * reach the live region in its closed shadow root.
 */
export async function waitForAnnouncement(page: Page, text: string) {
  const devTools = await page.context().newCDPSession(page);
  const isAnnounced = async () => {
    const { nodes } = await devTools.send('Accessibility.getFullAXTree');
    const nodesById = new Map(nodes.map((node) => [node.nodeId, node]));
    const isInLiveRegion = (node?: (typeof nodes)[number]): boolean =>
      node !== undefined &&
      (node.properties?.some(({ name }) => name === 'live') ||
        isInLiveRegion(nodesById.get(node.parentId ?? '')));
    return nodes.some((node) => node.name?.value === text && isInLiveRegion(node));
  };
  while (!(await isAnnounced())) await page.waitForTimeout(50);
  await devTools.detach();
}

/** Simulates a switch between browser tabs, because Playwright reports all tabs as visible. */
export const setTabVisibility = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate(`{
    Object.defineProperty(document, 'visibilityState', { configurable: true, value: '${state}' });
    document.dispatchEvent(new Event('visibilitychange'));
  }`);

/** Simulates a switch between windows, because Playwright reports all windows as focused. */
export const setWindowFocus = (page: Page, isFocused: boolean) =>
  page.evaluate(`{
    document.hasFocus = () => ${isFocused};
    window.dispatchEvent(new Event('${isFocused ? 'focus' : 'blur'}'));
  }`);

/** Signs in with e-mail and password, starting from the first sign-in screen. */
export async function signInWithPassword(page: Page, email = 'member@example.com', password = 'shop-server') {
  await page.getByRole('button', { name: 'Sign In with Mobile or Email' }).click();
  await page.getByRole('tab', { name: 'Email' }).click();
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Sign In', exact: true }).click();
}

/** Starts the shop server and a browser. Each visit uses a new browser context, like a new device. */
export async function openShop({
  browserArgs = [],
  hasBackForwardCache = false,
}: {
  browserArgs?: string[];
  /**
   * Whether the back button restores pages from the browser's back/forward cache, as it does for customers.
   * Playwright disables this cache by default.
   */
  hasBackForwardCache?: boolean;
} = {}) {
  const server = await startShopServer({ port: 0, webRoot: `${__dirname}/../dist/web` });
  const { callDevEndpoint, getVerificationCode } = createShopClient(server.url);
  const { BROWSER_PATH, HEADLESS_SHELL_PATH } = process.env;
  const needsFullBrowser = hasBackForwardCache || browserArgs.length > 0;
  const browser: Browser = await chromium.launch({
    // Chromium's headless shell is a third faster, but has neither a camera nor a back/forward cache.
    executablePath: (!needsFullBrowser && HEADLESS_SHELL_PATH) || BROWSER_PATH,
    // Show scroll bars, which take up space in the layout. Browsers show them on Windows, on Linux and on a
    // Mac with a mouse.
    ignoreDefaultArgs: [
      '--hide-scrollbars',
      ...(hasBackForwardCache ? ['--disable-back-forward-cache'] : []),
    ],
    args: [
      '--disable-gpu',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      // Keep sandboxed frames in their page's process. Otherwise, Playwright sometimes can't find them.
      '--disable-site-isolation-trials',
      ...browserArgs,
    ],
  });

  let clockOffset = 0;

  async function openPage(path: string, options: BrowserContextOptions): Promise<Page> {
    const context = await browser.newContext({ ...phoneOptions, locale: 'en-HK', ...options });
    await context.addInitScript(createClockScript(clockOffset));
    const page = await context.newPage();
    await page.goto(server.url + path);
    return page;
  }

  const visit = async (path = '/', options: BrowserContextOptions = {}) =>
    watchAccessibility(await openPage(path, options));

  /**
   * Hides the tab, moves all clocks forward by the given number of hours, and shows the tab again, as if the
   * customer had used other apps in the meantime. `changeShop` runs while the tab is hidden.
   */
  async function returnLater(page: Page, hours: number, changeShop?: () => Promise<unknown>) {
    await setTabVisibility(page, 'hidden');
    const milliseconds = hours * 3_600_000;
    clockOffset += milliseconds;
    await callDevEndpoint('POST', 'clock', { now: new Date(Date.now() + clockOffset) });
    await page.context().addInitScript(createClockScript(milliseconds));
    await page.evaluate(createClockScript(milliseconds));
    await changeShop?.();
    await setTabVisibility(page, 'visible');
  }

  /**
   * Restores the sample data. Sets the clock of the server and of all pages that are opened after the reset.
   */
  async function reset({
    now = NOON,
    ...options
  }: {
    now?: Date;
    empty?: boolean;
    products?: number;
    brand?: string;
  } = {}) {
    clockOffset = now.getTime() - Date.now();
    await callDevEndpoint('POST', 'reset', { now, ...options });
  }

  /** Opens a path as a sample customer, without going through the sign-in screens. */
  async function signIn(
    path = '/',
    customer: SampleCustomer = 'Every Member',
    options: BrowserContextOptions = {},
  ) {
    const page = await openPage('/development?section=customers', options);
    await page.getByRole('button', { name: customer }).click();
    // Wait until the buttons are enabled again. By then, the profile and the cart are stored.
    await page.getByRole('button', { name: 'Sign out', disabled: false }).waitFor();
    await page.getByRole('button', { name: customer, disabled: false }).waitFor();
    await waitForStoredSession(page);
    await page.goto(server.url + path);
    return watchAccessibility(page);
  }

  async function close() {
    await browser.close();
    await server.close();
  }

  await reset();
  return { url: server.url, visit, signIn, getVerificationCode, reset, returnLater, callDevEndpoint, close };
}

export type Shop = Awaited<ReturnType<typeof openShop>>;
