import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { startShopServer } from '../shop-server/server';

export const phone = { viewport: { width: 390, height: 844 }, deviceScaleFactor: 2, hasTouch: true };

/** The running application with a shop server of its own; every customer is a fresh browser. */
export async function openShop() {
  const server = await startShopServer({ port: 0, webRoot: `${__dirname}/../dist/web` });
  const browser: Browser = await chromium.launch({
    executablePath: process.env.BROWSER_PATH,
    args: [
      '--disable-gpu',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
    ],
  });

  async function visit(path = '/', options: BrowserContextOptions = {}): Promise<Page> {
    const context = await browser.newContext({ ...phone, locale: 'en-HK', ...options });
    const page = await context.newPage();
    await page.goto(server.url + path);
    return page;
  }

  /** One of the server's switches for trying things out. */
  async function tool(method: 'POST' | 'PUT', path: string, body: object = {}) {
    const reply = await fetch(`${server.url}/dev/${path}`, {
      method,
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    if (!reply.ok) throw new Error(`${path}: ${reply.status} ${await reply.text()}`);
    return reply.json();
  }

  async function close() {
    await browser.close();
    await server.close();
  }

  return { url: server.url, visit, tool, close };
}

export type Shop = Awaited<ReturnType<typeof openShop>>;
