import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { startShopServer } from '../shop-server/server';
import { watchAccessibility } from './accessibility';

export const phoneOptions = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2, hasTouch: true };

/** The sample customers' buttons on the development page. */
export type Customer = 'Every Member' | 'Gift Friend' | 'New Member' | 'Social Member' | 'Test Member';

/** A Wednesday at noon, local time: the sample stores are open, whenever the tests run. */
const NOON = new Date(2026, 5, 10, 12);

/** Shifts `Date` in a page and leaves its timers alone. It is a string so that no compiler adds helpers to it. */
const shiftedClock = (offset: number) => `{
  const RealDate = Date;
  const now = () => RealDate.now() + ${offset};
  globalThis.Date = new Proxy(RealDate, {
    construct: (target, args, made) => Reflect.construct(target, args.length ? args : [now()], made),
    get: (target, key) => (key === 'now' ? now : Reflect.get(target, key)),
  });
}`;

/** The state is written with a short delay, and a page that is left earlier forgets the login. */
const isLoginStored = `new Promise((resolve) => {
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

export async function waitForStoredLogin(page: Page) {
  while (!(await page.evaluate(isLoginStored))) await page.waitForTimeout(20);
}

/** Waits for a text that is spoken. It stands in a closed root, into which only the accessibility tree looks. */
export async function waitForAnnouncement(page: Page, text: string) {
  const session = await page.context().newCDPSession(page);
  const isSpoken = async () => {
    const { nodes } = await session.send('Accessibility.getFullAXTree');
    const parents = new Map(nodes.map((node) => [node.nodeId, node]));
    const isLive = (node?: (typeof nodes)[number]): boolean =>
      node !== undefined &&
      (node.properties?.some(({ name }) => name === 'live') || isLive(parents.get(node.parentId ?? '')));
    return nodes.some((node) => node.name?.value === text && isLive(node));
  };
  while (!(await isSpoken())) await page.waitForTimeout(50);
  await session.detach();
}

/** Tests cannot cover a tab with another one, so the page is told that it has happened. */
export const setTabVisibility = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate(`{
    Object.defineProperty(document, 'visibilityState', { configurable: true, value: '${state}' });
    document.dispatchEvent(new Event('visibilitychange'));
  }`);

/** To pages under test each window has the focus all the time, so they are told about a change too. */
export const setWindowFocus = (page: Page, isFocused: boolean) =>
  page.evaluate(`{
    document.hasFocus = () => ${isFocused};
    window.dispatchEvent(new Event('${isFocused ? 'focus' : 'blur'}'));
  }`);

/** Goes through the sign-in screens, from their entry, as a customer with a password. */
export async function signInWithPassword(page: Page, email = 'member@example.com', password = 'shop-server') {
  await page.getByRole('button', { name: 'Sign In with Mobile or Email' }).click();
  await page.getByRole('tab', { name: 'Email' }).click();
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Sign In', exact: true }).click();
}

/** The running application with a shop server of its own; every customer is a fresh browser. */
export async function openShop({
  browserArgs = [],
  keepsPages = false,
}: {
  browserArgs?: string[];
  /** Whether the browser keeps pages alive for its back key, as it does for customers. */
  keepsPages?: boolean;
} = {}) {
  const server = await startShopServer({ port: 0, webRoot: `${__dirname}/../dist/web` });
  const browser: Browser = await chromium.launch({
    executablePath: process.env.BROWSER_PATH,
    // Customers on Windows, on Linux and on a Mac with a mouse see scroll bars, which take space from the layout.
    ignoreDefaultArgs: ['--hide-scrollbars', ...(keepsPages ? ['--disable-back-forward-cache'] : [])],
    args: [
      '--disable-gpu',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      // Sandboxed frames in a process of their own are sometimes lost to the driver.
      '--disable-site-isolation-trials',
      ...browserArgs,
    ],
  });

  let clockOffset = 0;

  async function open(path: string, options: BrowserContextOptions): Promise<Page> {
    const context = await browser.newContext({ ...phoneOptions, locale: 'en-HK', ...options });
    await context.addInitScript(shiftedClock(clockOffset));
    const page = await context.newPage();
    await page.goto(server.url + path);
    return page;
  }

  const visit = async (path = '/', options: BrowserContextOptions = {}) =>
    watchAccessibility(await open(path, options));

  /** One of the server's switches for trying things out. */
  async function callDevEndpoint(method: 'GET' | 'POST' | 'PUT', path: string, body: object = {}) {
    const reply = await fetch(`${server.url}/dev/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json', Accept: 'application/json' },
      body: method === 'GET' ? undefined : JSON.stringify(body),
    });
    if (!reply.ok) throw new Error(`${path}: ${reply.status} ${await reply.text()}`);
    return reply.json();
  }

  /** Restores the sample data and sets the clock of the server and of every browser opened afterwards. */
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
    customer: Customer = 'Every Member',
    options: BrowserContextOptions = {},
  ) {
    const page = await open('/development?section=customers', options);
    await page.getByRole('button', { name: customer }).click();
    // The buttons are enabled again when the profile and the cart have been stored.
    await page.getByRole('button', { name: 'Sign out', disabled: false }).waitFor();
    await page.getByRole('button', { name: customer, disabled: false }).waitFor();
    await waitForStoredLogin(page);
    await page.goto(server.url + path);
    return watchAccessibility(page);
  }

  /** The newest code that the shop has sent by SMS or e-mail. */
  async function getLastCode(): Promise<string> {
    const { messages } = await callDevEndpoint('GET', 'messages');
    const code = (messages as { code?: string }[]).find((message) => message.code)?.code;
    if (!code) throw new Error('The shop has sent no code.');
    return code;
  }

  async function close() {
    await browser.close();
    await server.close();
  }

  await reset();
  return { url: server.url, visit, signIn, getLastCode, reset, callDevEndpoint, close };
}

export type Shop = Awaited<ReturnType<typeof openShop>>;
