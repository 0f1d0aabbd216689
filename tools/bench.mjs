// npm run bench: weight and speed in a browser, each beside a bare application of the same libraries.
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { bin, findBrowser, installPackages, root, run, stop } from './machine.mjs';

installPackages();
const executablePath = findBrowser();
const { bundleForBrowser, startShop, webRoot } = await import('./application.mjs');
const { chromium } = await import('playwright-core');

const RUNS = 5;
const bareRoot = join(root, 'dist', 'bare');

/** What the two applications call the same things. */
const applications = {
  shop: {
    webRoot,
    list: '/home/products?title=All',
    async prepare(page) {
      await page.getByRole('button', { name: 'Choose Method' }).click();
      await page.getByRole('button', { name: 'Continue' }).click();
    },
    products: (page) => page.getByRole('link', { name: /HK\$/ }),
    opened: (page, title) => page.getByText(title).filter({ visible: true }).first(),
  },
  bare: {
    webRoot: bareRoot,
    list: '/',
    prepare: async () => {},
    products: (page) => page.getByTestId('product'),
    opened: (page) => page.getByTestId('title'),
  },
};

function bundleBare() {
  if (existsSync(join(bareRoot, 'index.html'))) return;
  console.log('Bundling the bare application ...');
  const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1' };
  const args = ['export', '--platform', 'web', '--output-dir', bareRoot];
  if (!run(bin('expo'), args, { cwd: join(root, 'tools', 'bare'), env, stdio: 'ignore' })) {
    stop('The bare application could not be bundled.');
  }
}

const median = (values) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

async function opening(browser, application, address) {
  const figures = { cold: [], warm: [], weight: 0, requests: 0 };
  for (let i = 0; i < RUNS; i++) {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-HK' });
    const page = await context.newPage();
    const bodies = [];
    let requests = 0;
    page.on('response', (reply) => {
      if (reply.url().includes('/_expo/') && reply.url().endsWith('.js'))
        bodies.push(reply.body().catch(() => ''));
      if (new URL(reply.url()).pathname.match(/^\/(api|maintenance)/)) requests++;
    });
    const open = async (load) => {
      const started = performance.now();
      await load();
      await application.products(page).first().waitFor();
      return performance.now() - started;
    };
    const first = [];
    figures.cold.push(await open(() => page.goto(address, { waitUntil: 'commit' })));
    first.push(...bodies);
    figures.weight = (await Promise.all(first)).reduce((sum, body) => sum + gzipSync(body).length, 0) / 1024;
    await page.waitForTimeout(1500);
    requests = 0;
    figures.warm.push(await open(() => page.reload({ waitUntil: 'commit' })));
    await page.waitForTimeout(1500);
    figures.requests = requests;
    await context.close();
  }
  return { ...figures, cold: median(figures.cold), warm: median(figures.warm) };
}

/** Frames and memory while the whole list passes by, then a press on a product. */
async function scrolling(browser, application, address) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, locale: 'en-HK' });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  const memory = async () => {
    await session.send('HeapProfiler.collectGarbage');
    return (await session.send('Runtime.getHeapUsage')).usedSize / 1024 / 1024;
  };
  await page.goto(address);
  await application.prepare(page);
  await application.products(page).first().waitFor();
  const before = await memory();
  await page.evaluate(() => {
    let last = performance.now();
    window.longestFrame = 0;
    const tick = (now) => {
      window.longestFrame = Math.max(window.longestFrame, now - last);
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
  const frame = await page.evaluate(() => window.longestFrame);
  const after = await memory();

  const card = application.products(page).nth(2);
  const title = (await card.innerText()).split('\n')[0];
  const started = performance.now();
  await card.click();
  await application.opened(page, title).waitFor();
  const tap = performance.now() - started;
  await context.close();
  return { frame, before, after, tap };
}

bundleForBrowser();
bundleBare();
const browser = await chromium.launch({
  executablePath,
  args: ['--disable-gpu', '--disable-background-networking'],
});
const results = {};
for (const [name, application] of Object.entries(applications)) {
  console.log(`Measuring the ${name === 'bare' ? 'bare application' : 'application'} ...`);
  const { address, server } = await startShop(0, { webRoot: application.webRoot });
  const opened = await opening(browser, application, address);
  await fetch(`${address}/dev/reset`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ products: 5000 }),
  });
  results[name] = { ...opened, ...(await scrolling(browser, application, address + application.list)) };
  server.removeAllListeners('exit');
  server.kill();
}
await browser.close();

const rows = [
  ['scripts until the first products, compressed', 'weight', 'KB'],
  ['opening the address to the first products, cold', 'cold', 'ms'],
  ['the same, warm', 'warm', 'ms'],
  ['requests of a warm start', 'requests', ''],
  ['5,000 products: longest frame while scrolling', 'frame', 'ms'],
  ['5,000 products: memory before scrolling', 'before', 'MB'],
  ['5,000 products: memory after scrolling', 'after', 'MB'],
  ['press on a product to its page', 'tap', 'ms'],
];
console.log(`\n${''.padEnd(50)}${'shop'.padStart(10)}${'bare'.padStart(10)}${'ratio'.padStart(8)}`);
for (const [text, key, unit] of rows) {
  const [shop, bare] = [results.shop[key], results.bare[key]];
  const shown = (value) => `${Math.round(value)} ${unit}`.trim().padStart(10);
  console.log(`${text.padEnd(50)}${shown(shop)}${shown(bare)}${(shop / bare).toFixed(1).padStart(8)}`);
}
process.exit(0);
