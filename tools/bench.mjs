// npm run bench: weight and speed in a browser, each beside a bare application of the same libraries, and how much of
// a phone's bundle runs to start.
import { existsSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { bin, findBrowser, installPackages, root, run, stop } from './machine.mjs';

installPackages();
const executablePath = findBrowser();
const { bundleForBrowser, offline, startPhone, startShop, webRoot } = await import('./application.mjs');
const { chromium } = await import('playwright-core');

/** Both are measured in turns, so that whatever else the machine does slows down both. */
const ROUNDS = 5;
const bareSource = join(root, 'tools', 'bare');
const bareRoot = join(root, 'dist', 'bare');

/** Where the two show the same things. */
const applications = {
  shop: {
    name: 'shop',
    webRoot,
    list: '/home/products?title=All',
    async prepare(page) {
      await page.getByRole('button', { name: 'Choose Method' }).click();
      await page.getByRole('button', { name: 'Start Shopping' }).click();
    },
    product: { selector: '[role=link]', text: 'HK$' },
    title: '[role=heading]',
    back: (page) => page.goBack(),
  },
  bare: {
    name: 'bare',
    webRoot: bareRoot,
    list: '/',
    prepare: async () => {},
    product: { selector: '[data-testid=product]', text: '' },
    title: '[data-testid=title]',
    back: (page) => page.getByLabel('back').click(),
  },
};

/** Runs in the page: `seen` completes with the time when something that fits has been painted. */
function watch() {
  const isThere = ({ selector, text }) =>
    [...document.querySelectorAll(selector)].some(
      (element) =>
        element.textContent.includes(text) &&
        element.checkVisibility({ opacityProperty: true, visibilityProperty: true }),
    );
  window.seen = (what) =>
    new Promise((resolve, reject) => {
      const limit = performance.now() + 30_000;
      const look = () => {
        if (isThere(what)) requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
        else if (performance.now() > limit) reject(new Error(`Not shown: ${what.selector} "${what.text}"`));
        else requestAnimationFrame(look);
      };
      look();
    });
}

function bundleBare() {
  const made = join(bareRoot, 'index.html');
  const source = join(bareSource, 'index.tsx');
  if (existsSync(made) && statSync(made).mtimeMs > statSync(source).mtimeMs) return;
  console.log('Bundling the bare application ...');
  const env = { ...process.env, ...offline };
  const args = ['export', '--platform', 'web', '--output-dir', bareRoot];
  if (!run(bin('expo'), args, { cwd: bareSource, env, stdio: 'ignore' })) {
    stop('The bare application could not be bundled.');
  }
}

async function newPage(browser) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-HK' });
  await context.addInitScript(watch);
  return context.newPage();
}

const firstProducts = (page, { product }) => page.evaluate((what) => window.seen(what), product);

/** From the URL to the first products: for a new visitor, then for one who comes back. */
async function opening(browser, application, address) {
  const page = await newPage(browser);
  const scripts = [];
  let requests = 0;
  page.on('response', (reply) => {
    const { pathname } = new URL(reply.url());
    if (pathname.startsWith('/_expo/') && pathname.endsWith('.js'))
      scripts.push(reply.body().catch(() => ''));
    if (/^\/(api|maintenance)/.test(pathname)) requests += 1;
  });
  await page.goto(address, { waitUntil: 'commit' });
  const cold = await firstProducts(page, application);
  const first = await Promise.all([...scripts]);
  await page.waitForTimeout(1500);
  requests = 0;
  await page.reload({ waitUntil: 'commit' });
  const warm = await firstProducts(page, application);
  await page.waitForTimeout(1000);
  await page.context().close();
  return { cold, warm, requests, weight: first.reduce((sum, body) => sum + gzipSync(body).length, 0) / 1024 };
}

/** The time from the next press until something that fits has been painted. */
const timeFromPress = (page, content) =>
  page.evaluate(
    (what) =>
      new Promise((resolve, reject) => {
        const pressed = () => {
          const start = performance.now();
          window.seen(what).then((end) => resolve(end - start), reject);
        };
        addEventListener('pointerup', pressed, { once: true, capture: true });
      }),
    content,
  );

/** From the press on a product until its page shows the title. */
async function pressing(page, { product, title, back }) {
  const cards = page.locator(product.selector).filter({ hasText: product.text });
  const times = [];
  for (let round = 0; round < 5; round++) {
    // By its name, since the list reuses its cards for other products.
    const text = await cards.evaluateAll((elements) => {
      const inSight = elements.find((element) => {
        const { top, bottom } = element.getBoundingClientRect();
        return top > 100 && bottom < innerHeight - 100;
      });
      return /\w+ no\. \d+/.exec(inSight.textContent)[0];
    });
    const opened = timeFromPress(page, { selector: title, text });
    await cards
      .filter({ hasText: new RegExp(`${text}(?!\\d)`) })
      .first()
      .click();
    times.push(await opened);
    await page.waitForTimeout(1000);
    await back(page);
    await page.waitForTimeout(500);
  }
  return median(times);
}

/** Frames and memory while a list of 5,000 products passes by. */
async function scrolling(browser, application, address) {
  const page = await newPage(browser);
  const session = await page.context().newCDPSession(page);
  const memory = async () => {
    await session.send('HeapProfiler.collectGarbage');
    return (await session.send('Runtime.getHeapUsage')).usedSize / 1024 / 1024;
  };
  await page.goto(address + application.list);
  await application.prepare(page);
  await firstProducts(page, application);
  await page.waitForTimeout(1500);
  const before = await memory();
  await page.evaluate(() => {
    let last = performance.now();
    window.frames = [];
    const tick = (now) => {
      window.frames.push(now - last);
      last = now;
      requestAnimationFrame(tick);
    };
    requestAnimationFrame(tick);
  });
  await page.mouse.move(195, 500);
  for (let i = 0; i < 300; i++) {
    await page.mouse.wheel(0, 1200);
    await page.waitForTimeout(30);
  }
  const frames = (await page.evaluate(() => window.frames)).sort((a, b) => b - a);
  const way = await page.evaluate(() =>
    Math.max(...[...document.querySelectorAll('*')].map((element) => element.scrollTop)),
  );
  if (way < 50_000) stop(`The list of the ${application.name} application has not scrolled.`);
  const after = await memory();
  const press = await pressing(page, application);
  await page.context().close();
  return {
    frame: frames[0],
    slow: (100 * frames.filter((time) => time > 34).length) / frames.length,
    before,
    after,
    press,
  };
}

const REPLY_DELAY = 150;

/** The length of the longest chain of requests in which each begins after the one before has been answered. */
function inSequence(requests) {
  const depths = [];
  for (const [index, { start }] of requests.entries()) {
    depths.push(
      1 + Math.max(0, ...depths.filter((_, earlier) => earlier < index && requests[earlier].end <= start)),
    );
  }
  return Math.max(0, ...depths);
}

/** With slow replies: the round trips until home, cart and checkout can be used, and a quantity press. */
async function buying(browser, address) {
  const page = await newPage(browser);
  const button = (name) => page.getByRole('button', { name, exact: true });
  const cartTab = page.getByRole('tab', { name: /^Cart/ });
  await page.goto(`${address}/development`);
  await button('Every Member').click();
  await page.getByRole('button', { name: 'Sign out', disabled: false }).waitFor();
  await page.waitForTimeout(500);
  await page.goto(address + applications.shop.list);
  await applications.shop.prepare(page);
  await page.waitForTimeout(1000);
  await page.goto(`${address}/shop/product/1009`);
  await button('Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.waitForTimeout(500);

  let requests = [];
  await page.route(/\/(api|maintenance)/, async (route) => {
    const request = { start: Date.now(), end: Number.POSITIVE_INFINITY };
    requests.push(request);
    await new Promise((resolve) => setTimeout(resolve, REPLY_DELAY));
    request.end = Date.now();
    await route.continue().catch(() => {});
  });
  async function roundTrips(begin, content) {
    requests = [];
    await begin();
    await page.evaluate((what) => window.seen(what), content);
    const count = inSequence(requests.filter(({ end }) => Number.isFinite(end)));
    await page.waitForTimeout(2000);
    return count;
  }

  const home = await roundTrips(() => page.goto(address, { waitUntil: 'commit' }), {
    selector: '[role=heading]',
    text: 'New in',
  });
  const cart = await roundTrips(() => cartTab.click(), { selector: '[role=button]', text: 'Remove' });

  await page.getByRole('button', { name: /^Choose Quantity/ }).click();
  const option = page.getByRole('radio', { name: '2', exact: true });
  await option.hover();
  const shown = timeFromPress(page, { selector: '[role=button][aria-label^="Choose Quantity"]', text: '2' });
  await option.click();
  const quantity = await shown;
  await page.waitForTimeout(2000);

  const checkout = await roundTrips(() => button('Checkout').click(), {
    selector: '[role=radio]',
    text: 'Standard delivery',
  });
  await page.context().close();
  return { home, cart, checkout, quantity };
}

const median = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

const rows = [
  ['weight', 'scripts until the first products, compressed', 'KB'],
  ['cold', 'opening the URL to the first products, cold', 'ms'],
  ['warm', 'the same, warm', 'ms'],
  ['requests', 'requests of a warm start', ''],
  ['frame', '5,000 products: longest frame while scrolling', 'ms'],
  ['slow', '5,000 products: frames that come late', '%'],
  ['before', '5,000 products: memory before scrolling', 'MB'],
  ['after', '5,000 products: memory after scrolling', 'MB'],
  ['press', 'press on a product to its page', 'ms'],
];

bundleForBrowser();
bundleBare();
const browser = await chromium.launch({
  executablePath,
  args: ['--disable-gpu', '--disable-background-networking'],
});
const all = Object.values(applications);
for (const application of all) {
  Object.assign(application, await startShop(0, { webRoot: application.webRoot }), { figures: [] });
}
async function measure(what, rounds) {
  for (let round = 0; round < rounds; round++) {
    for (const application of all) {
      application.figures.push(await what(browser, application, application.address));
    }
  }
}
console.log('Starting as on a phone ...');
const phone = startPhone(applications.shop.address);
if (!phone) stop('The application did not start as on a phone.');
console.log('Buying with slow replies ...');
const slow = await buying(browser, applications.shop.address);
console.log('Opening both applications ...');
await measure(opening, ROUNDS);
for (const { address } of all) {
  await fetch(`${address}/dev/reset`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ products: 5000 }),
  });
}
console.log('Scrolling through 5,000 products ...');
await measure(scrolling, 3);
await browser.close();

console.log(`\n${''.padEnd(50)}${'shop'.padStart(10)}${'bare'.padStart(10)}${'ratio'.padStart(8)}`);
for (const [key, text, unit] of rows) {
  const [shop, bare] = all.map(({ figures }) =>
    median(figures.map((one) => one[key]).filter((value) => value !== undefined)),
  );
  const shown = (value) => `${Math.round(value)} ${unit}`.trim().padStart(10);
  const ratio = bare ? (shop / bare).toFixed(1) : '';
  console.log(`${text.padEnd(50)}${shown(shop)}${shown(bare)}${ratio.padStart(8)}`);
}
console.log(`\nWith every reply delayed by ${REPLY_DELAY} ms:`);
for (const [text, value] of [
  ['requests in sequence until home content, warm', slow.home],
  ['requests in sequence until the cart', slow.cart],
  ['requests in sequence until a usable checkout', slow.checkout],
  ['press on a quantity to the new number', `${Math.round(slow.quantity)} ms`],
]) {
  console.log(`${text.padEnd(50)}${String(value).padStart(10)}`);
}

console.log('\nModules that run on a phone:');
console.log(`${'until the bundle has loaded'.padEnd(50)}${String(phone.loaded).padStart(10)}`);
console.log(`${'until the home page shows its products'.padEnd(50)}${String(phone.home).padStart(10)}`);
const largest = phone.libraries.slice(0, 8).map(([name, count]) => `${name} ${count}`);
console.log(`most of them in ${largest.join(', ')}`);
process.exit(0);
