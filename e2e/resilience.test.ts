import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterAll(() => shop.close());
beforeEach(() => shop.reset());

const EXTERNAL_URL = 'https://foreign.example/';
const LAMP_ID = 1009;
const getButton = (page: Page, name: string) => page.getByRole('button', { name });

/**
 * Opens a product whose description contains the given HTML. The app renders the description in a frame.
 * Links to `EXTERNAL_URL` open a page with `externalPageHtml`.
 */
async function openDescription(details: string, externalPageHtml = 'A foreign page') {
  await shop.callDevEndpoint('PUT', `records/products/${LAMP_ID}`, { details });
  const page = await shop.visit('/development?section=customers');
  await page.route(`${EXTERNAL_URL}**`, (route) =>
    route.fulfill({ contentType: 'text/html', body: externalPageHtml }),
  );
  await page.goto(`${shop.url}/shop/product/${LAMP_ID}`);
  return { page, description: page.frameLocator('iframe[title="Description"]') };
}

test("opens description links only on click, and keeps the linked page inside the description's frame", async () => {
  const { page, description } = await openDescription(
    `<a href="${EXTERNAL_URL}">Read more</a><script>
      document.querySelector('a').click();
      parent.postMessage({ webView: 'request', value: '${EXTERNAL_URL}' }, '*');
    </script>`,
    `<button onclick="try { top.location = '${EXTERNAL_URL}taken' } catch { this.textContent = 'Refused' }">Win</button>`,
  );
  await description.getByText('Read more').waitFor();
  expect(await page.locator(`iframe[src^="${EXTERNAL_URL}"]`).count()).toBe(0);
  expect(await description.locator('body').evaluate(() => document.fonts.size)).toBe(2);

  await description.getByText('Read more').click();
  const externalFrame = page.frameLocator(`iframe[src^="${EXTERNAL_URL}"]`);
  await externalFrame.getByText('Win').click();
  await externalFrame.getByText('Refused').waitFor();
  expect(page.url()).toContain(shop.url);
});

test('removes the scripts from a description that redirects to another site', async () => {
  const { description } = await openDescription(
    `<p>Fired twice</p><script>document.body.hidden = true; location = '${EXTERNAL_URL}'</script>`,
  );
  await description.getByText('Fired twice').click();
});

test('sends a referrer to embedded videos, but not to image hosts', async () => {
  const requests: string[] = [];
  let descriptionHtml = '';
  const server = createServer(({ url, headers }, response) => {
    requests.push(`${url} from ${headers.referer}`);
    response.setHeader('Content-Type', 'text/html').end(url === '/page' ? descriptionHtml : '<p>A film</p>');
  });
  server.listen(0).unref();
  const { port } = server.address() as AddressInfo;
  const externalOrigin = `http://127.0.0.1:${port}`;
  const { page } = await openDescription(
    `<img src="${externalOrigin}/picture" alt=""><iframe src="${externalOrigin}/video" title="Film"></iframe>`,
  );
  descriptionHtml = (await page.locator('iframe[title="Description"]').getAttribute('srcdoc'))!;
  // Load the description from a URL, as the phone apps do. Otherwise, Chromium would never send a referrer.
  await page.goto(`http://localhost:${port}/page`);
  await page.frameLocator('.video-wrapper iframe').getByText('A film').waitFor();
  expect(requests.filter((request) => !request.endsWith('undefined'))).toEqual([
    `/video from http://localhost:${port}/`,
  ]);
});

test('does not add a product twice when the customer retries after a network error', async () => {
  const page = await shop.visit(`/shop/product/${LAMP_ID}`);
  await page.getByRole('button', { name: 'Add to Cart', disabled: false }).waitFor();
  let isCartUpdated = false;
  await page.route('**/carts/*', async (route) => {
    const isCartUpdate = route.request().method() === 'PUT';
    if (isCartUpdate) await route.fetch();
    isCartUpdated ||= isCartUpdate;
    await (isCartUpdated ? route.abort() : route.continue());
  });
  await getButton(page, 'Add to Cart').click();
  await page.getByText('Cannot connect to server').waitFor();
  await getButton(page, 'Ok').click();

  await page.unrouteAll();
  await getButton(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.getByRole('tab', { name: 'Cart, 1' }).waitFor();
});

test('fits a description with a desktop layout to a phone screen', async () => {
  const sizes = ['36.5', '37', '38.5', '39', '40', '41.5', '42', '43'];
  const { description } = await openDescription(`
    <table width="800"><tr><td width="400">Chest</td><td width="400">Length</td></tr></table>
    <table id="sizes" style="white-space: nowrap"><tr>${sizes.map((size) => `<td>EU ${size}</td>`).join('')}</tr></table>
    <div style="width: 1000px; padding: 10px">
      <img width="1000" height="400" alt="Lamp" src="data:image/svg+xml,<svg xmlns='http://www.w3.org/2000/svg'/>">
    </div>
    <h2><span style="font-size: 30px">Lamps for long evenings at home</span></h2>
    Loose text`);
  await description.getByText('Loose text').waitFor();
  const measureLayout = () =>
    description.locator('body').evaluate((body) => {
      const [image] = body.getElementsByTagName('img');
      const [heading] = body.querySelectorAll('h2 span');
      const scrollBox = body.querySelector('#sizes')!.parentElement!;
      return {
        isTooWide:
          body.ownerDocument.documentElement.scrollWidth > body.ownerDocument.documentElement.clientWidth,
        aspectRatio: Math.round((image!.width / image!.height) * 10) / 10,
        canScrollSizes: scrollBox.scrollWidth > scrollBox.clientWidth,
        fontSize: getComputedStyle(body).fontSize,
        lineHeight: getComputedStyle(heading!).lineHeight,
      };
    });
  expect(await measureLayout()).toEqual({
    isTooWide: false,
    aspectRatio: 2.5,
    canScrollSizes: true,
    fontSize: '14px',
    lineHeight: '36px',
  });
});
