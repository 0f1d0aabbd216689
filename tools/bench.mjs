// npm run bench: measures the app's size and speed in a browser, and compares them with a minimal app that
// uses the same libraries. Also counts the modules that run when the app launches on a phone.
import { existsSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { exitWithError, findBrowser, installPackages, root } from './machine.mjs';

installPackages();
const executablePath = findBrowser();
const { bundleForBrowser, exportBundle, offlineEnv, runAndroidBundle, startShop, webRoot } = await import(
  './application.mjs'
);
const { chromium } = await import('playwright-core');

/**
 * How many times the launch of each app is measured. The apps are launched in turns, so that other work on
 * this machine slows down both.
 */
const LAUNCH_ROUNDS = 5;
const bareAppFolder = join(root, 'tools', 'bare');
const bareAppWebRoot = join(root, 'dist', 'bare');

/** How to open the product list, a product and the previous page in the shop app and in the minimal app. */
const apps = {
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
    webRoot: bareAppWebRoot,
    list: '/',
    prepare: async () => {},
    product: { selector: '[data-testid=product]', text: '' },
    title: '[data-testid=title]',
    back: (page) => page.getByLabel('back').click(),
  },
};

/**
 * Runs in the page. Adds `window.seen()`, which waits until a matching element has been painted and resolves
 * with the time of the paint.
 */
function addPaintObserver() {
  const isVisible = ({ selector, text: expectedText }) =>
    [...document.querySelectorAll(selector)].some(
      (element) =>
        element.textContent.includes(expectedText) &&
        element.checkVisibility({ opacityProperty: true, visibilityProperty: true }),
    );
  window.seen = (target) =>
    new Promise((resolve, reject) => {
      const deadline = performance.now() + 30_000;
      const check = () => {
        if (isVisible(target)) requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
        else if (performance.now() > deadline)
          reject(new Error(`Not visible: ${target.selector} "${target.text}"`));
        else requestAnimationFrame(check);
      };
      check();
    });
}

function bundleBareApp() {
  const bundledPagePath = join(bareAppWebRoot, 'index.html');
  const sourcePath = join(bareAppFolder, 'index.tsx');
  if (existsSync(bundledPagePath) && statSync(bundledPagePath).mtimeMs > statSync(sourcePath).mtimeMs) return;
  console.log('Bundling the bare app ...');
  const env = { ...process.env, ...offlineEnv };
  const args = ['--platform', 'web', '--output-dir', bareAppWebRoot];
  if (!exportBundle(args, { cwd: bareAppFolder, env })) {
    exitWithError('The bare app could not be bundled.');
  }
}

async function openPage(browser) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-HK' });
  await context.addInitScript(addPaintObserver);
  return context.newPage();
}

const waitForProducts = (page, { product }) => page.evaluate((target) => window.seen(target), product);

/**
 * Measures the time from opening the URL until the first products are visible, first for a new visitor and
 * then for a returning visitor.
 */
async function measureLaunch(browser, app, appUrl) {
  const page = await openPage(browser);
  const scriptPromises = [];
  let requests = 0;
  page.on('response', (response) => {
    const { pathname } = new URL(response.url());
    if (pathname.startsWith('/_expo/') && pathname.endsWith('.js'))
      scriptPromises.push(response.body().catch(() => ''));
    if (/^\/(api|maintenance)/.test(pathname)) requests += 1;
  });
  await page.goto(appUrl, { waitUntil: 'commit' });
  const coldLaunchTime = await waitForProducts(page, app);
  const initialScripts = await Promise.all([...scriptPromises]);
  await page.waitForTimeout(1500);
  requests = 0;
  await page.reload({ waitUntil: 'commit' });
  const warmLaunchTime = await waitForProducts(page, app);
  await page.waitForTimeout(1000);
  await page.context().close();
  return {
    cold: coldLaunchTime,
    warm: warmLaunchTime,
    requests,
    weight: initialScripts.reduce((sum, body) => sum + gzipSync(body).length, 0) / 1024,
  };
}

/** Measures the time from the next press until a matching element has been painted. */
const measureNextPress = (page, content) =>
  page.evaluate(
    (target) =>
      new Promise((resolve, reject) => {
        const onPress = () => {
          const startTime = performance.now();
          window.seen(target).then((end) => resolve(end - startTime), reject);
        };
        addEventListener('pointerup', onPress, { once: true, capture: true });
      }),
    content,
  );

/** Measures the median time from pressing a product until its page shows the title. */
async function measureProductPress(page, { product, title, back }) {
  const cards = page.locator(product.selector).filter({ hasText: product.text });
  const openingTimes = [];
  for (let round = 0; round < 5; round++) {
    // Find the card by product name, because the list reuses card elements for other products.
    const productName = await cards.evaluateAll((elements) => {
      const visibleCard = elements.find((element) => {
        const { top, bottom } = element.getBoundingClientRect();
        return top > 100 && bottom < innerHeight - 100;
      });
      return /\w+ no\. \d+/.exec(visibleCard.textContent)[0];
    });
    const openingTimePromise = measureNextPress(page, { selector: title, text: productName });
    await cards
      .filter({ hasText: new RegExp(`${productName}(?!\\d)`) })
      .first()
      .click();
    openingTimes.push(await openingTimePromise);
    await page.waitForTimeout(1000);
    await back(page);
    await page.waitForTimeout(500);
  }
  return getMedian(openingTimes);
}

/** Measures frame times and memory while scrolling through a list of 5,000 products. */
async function measureScrolling(browser, app, appUrl) {
  const page = await openPage(browser);
  const cdpSession = await page.context().newCDPSession(page);
  const measureMemory = async () => {
    await cdpSession.send('HeapProfiler.collectGarbage');
    return (await cdpSession.send('Runtime.getHeapUsage')).usedSize / 1024 / 1024;
  };
  await page.goto(appUrl + app.list);
  await app.prepare(page);
  await waitForProducts(page, app);
  await page.waitForTimeout(1500);
  const memoryBefore = await measureMemory();
  await page.evaluate(() => {
    let previousTime = performance.now();
    window.frames = [];
    const recordFrame = (now) => {
      window.frames.push(now - previousTime);
      previousTime = now;
      requestAnimationFrame(recordFrame);
    };
    requestAnimationFrame(recordFrame);
  });
  await page.mouse.move(195, 500);
  for (let i = 0; i < 300; i++) {
    await page.mouse.wheel(0, 1200);
    await page.waitForTimeout(30);
  }
  const frameTimes = (await page.evaluate(() => window.frames)).sort((a, b) => b - a);
  const scrollPosition = await page.evaluate(() =>
    Math.max(...[...document.querySelectorAll('*')].map((element) => element.scrollTop)),
  );
  if (scrollPosition < 50_000) exitWithError(`The list of the ${app.name} app did not scroll.`);
  const memoryAfter = await measureMemory();
  const pressTime = await measureProductPress(page, app);
  await page.context().close();
  return {
    frame: frameTimes[0],
    slow: (100 * frameTimes.filter((time) => time > 34).length) / frameTimes.length,
    before: memoryBefore,
    after: memoryAfter,
    press: pressTime,
  };
}

const RESPONSE_DELAY = 150;

/**
 * Returns the length of the longest chain of requests in which each request starts after the previous
 * response.
 */
function countSequentialRequests(requests) {
  const chainLengths = [];
  for (const [index, { start }] of requests.entries()) {
    chainLengths.push(
      1 +
        Math.max(
          0,
          ...chainLengths.filter((_, earlier) => earlier < index && requests[earlier].end <= start),
        ),
    );
  }
  return Math.max(0, ...chainLengths);
}

/**
 * Measures a purchase with slow responses. Counts the sequential requests until the home page, the cart and
 * checkout are usable, and measures how long a quantity change takes.
 */
async function measurePurchase(browser, shopUrl) {
  const page = await openPage(browser);
  const getButton = (name) => page.getByRole('button', { name, exact: true });
  const cartTab = page.getByRole('tab', { name: /^Cart/ });
  await page.goto(`${shopUrl}/development`);
  await getButton('Every Member').click();
  await page.getByRole('button', { name: 'Sign out', disabled: false }).waitFor();
  await page.waitForTimeout(500);
  await page.goto(shopUrl + apps.shop.list);
  await apps.shop.prepare(page);
  await page.waitForTimeout(1000);
  await page.goto(`${shopUrl}/shop/product/1009`);
  await getButton('Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.waitForTimeout(500);

  let requests = [];
  await page.route(/\/(api|maintenance)/, async (route) => {
    const request = { start: Date.now(), end: Number.POSITIVE_INFINITY };
    requests.push(request);
    await new Promise((resolve) => setTimeout(resolve, RESPONSE_DELAY));
    request.end = Date.now();
    await route.continue().catch(() => {});
  });
  async function countRoundTrips(action, content) {
    requests = [];
    await action();
    await page.evaluate((target) => window.seen(target), content);
    const count = countSequentialRequests(requests.filter(({ end }) => Number.isFinite(end)));
    await page.waitForTimeout(2000);
    return count;
  }

  const homeRequestCount = await countRoundTrips(() => page.goto(shopUrl, { waitUntil: 'commit' }), {
    selector: '[role=heading]',
    text: 'New in',
  });
  const cartRequestCount = await countRoundTrips(() => cartTab.click(), {
    selector: '[role=button]',
    text: 'Remove',
  });

  await page.getByRole('button', { name: /^Choose Quantity/ }).click();
  const quantityOption = page.getByRole('radio', { name: '2', exact: true });
  await quantityOption.hover();
  const updateTimePromise = measureNextPress(page, {
    selector: '[role=button][aria-label^="Choose Quantity"]',
    text: '2',
  });
  await quantityOption.click();
  const quantityUpdateTime = await updateTimePromise;
  await page.waitForTimeout(2000);

  const checkoutRequestCount = await countRoundTrips(() => getButton('Checkout').click(), {
    selector: '[role=radio]',
    text: 'Standard delivery',
  });
  await page.context().close();
  return {
    home: homeRequestCount,
    cart: cartRequestCount,
    checkout: checkoutRequestCount,
    quantity: quantityUpdateTime,
  };
}

const getMedian = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

const resultRows = [
  ['weight', 'scripts until the first products, compressed', 'KB'],
  ['cold', 'URL to first products, new visitor', 'ms'],
  ['warm', 'URL to first products, returning visitor', 'ms'],
  ['requests', 'requests for a returning visitor', ''],
  ['frame', '5,000 products: longest frame while scrolling', 'ms'],
  ['slow', '5,000 products: late frames', '%'],
  ['before', '5,000 products: memory before scrolling', 'MB'],
  ['after', '5,000 products: memory after scrolling', 'MB'],
  ['press', 'press on a product until its page is visible', 'ms'],
];

bundleForBrowser();
bundleBareApp();
const browser = await chromium.launch({
  executablePath,
  args: ['--disable-gpu', '--disable-background-networking'],
});
const allApps = Object.values(apps);
for (const app of allApps) {
  Object.assign(app, await startShop(0, { webRoot: app.webRoot }), { figures: [] });
}
async function measureApps(takeMeasurement, rounds) {
  for (let round = 0; round < rounds; round++) {
    for (const app of allApps) {
      app.figures.push(await takeMeasurement(browser, app, app.address));
    }
  }
}
const moduleReport = runAndroidBundle(apps.shop.address);
if (!moduleReport) exitWithError('The Android bundle did not launch.');
console.log('Measuring a purchase with slow responses ...');
const purchaseResults = await measurePurchase(browser, apps.shop.address);
console.log('Opening both apps ...');
await measureApps(measureLaunch, LAUNCH_ROUNDS);
for (const { address } of allApps) {
  await fetch(`${address}/dev/reset`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ products: 5000 }),
  });
}
console.log('Scrolling through 5,000 products ...');
await measureApps(measureScrolling, 3);
await browser.close();

console.log(`\n${''.padEnd(50)}${'shop'.padStart(10)}${'bare'.padStart(10)}${'ratio'.padStart(8)}`);
for (const [key, text, unit] of resultRows) {
  const [shop, bare] = allApps.map(({ figures }) =>
    getMedian(figures.map((figure) => figure[key]).filter((value) => value !== undefined)),
  );
  const formatValue = (value) => `${Math.round(value)} ${unit}`.trim().padStart(10);
  const ratio = bare ? (shop / bare).toFixed(1) : '';
  console.log(`${text.padEnd(50)}${formatValue(shop)}${formatValue(bare)}${ratio.padStart(8)}`);
}
console.log(`\nWith every response delayed by ${RESPONSE_DELAY} ms:`);
for (const [text, value] of [
  ['sequential requests until the home page is usable', purchaseResults.home],
  ['sequential requests until the cart is usable', purchaseResults.cart],
  ['sequential requests until checkout is usable', purchaseResults.checkout],
  ['press on a quantity until it is updated', `${Math.round(purchaseResults.quantity)} ms`],
]) {
  console.log(`${text.padEnd(50)}${String(value).padStart(10)}`);
}

console.log('\nModules that run on a phone:');
console.log(`${'until the bundle has loaded'.padEnd(50)}${String(moduleReport.loaded).padStart(10)}`);
console.log(
  `${'until the home page shows its products'.padEnd(50)}${String(moduleReport.home).padStart(10)}`,
);
const largestLibraries = moduleReport.libraries.slice(0, 8).map(([name, count]) => `${name} ${count}`);
console.log(`most of them in ${largestLibraries.join(', ')}`);
process.exit(0);
