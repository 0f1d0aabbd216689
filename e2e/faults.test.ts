/*
 * Runs the shop in a browser and checks product pages under trouble: descriptions that carry
 * scripts, foreign links, embedded media or desktop widths, and cart replies that get lost. The
 * tests share one shop, which is reset before each of them because they overwrite the details of
 * one product. For a description, the markup is first stored through a development endpoint, then
 * the product page is opened and its frame is returned together with the page, so that a test can
 * look from both sides.
 */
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

const FOREIGN = 'https://foreign.example/';
const LAMP = 1009;
const button = (page: Page, name: string) => page.getByRole('button', { name });

/** Opens a product whose description is shown in a frame, in a world with one foreign site. */
async function openDescription(details: string, foreignPage = 'A foreign page') {
  // The details are stored before the product page opens, so its first load already shows them.
  await shop.callDevEndpoint('PUT', `records/products/${LAMP}`, { details });
  // A page has to exist before a route can be set on it, hence this stop on another screen.
  const page = await shop.visit('/development?section=customers');
  // Names under .example do not resolve, so this route stands in for the whole foreign site. It
  // must be in place before the product page loads, because a script in the description may ask
  // for the site at once.
  await page.route(`${FOREIGN}**`, (route) => route.fulfill({ contentType: 'text/html', body: foreignPage }));
  await page.goto(`${shop.url}/shop/product/${LAMP}`);
  return { page, description: page.frameLocator('iframe[title="Description"]') };
}

test('a description opens a link only when it is pressed, and the page behind it cannot take the tab', async () => {
  // The script tries two ways around a real press: a click made by code, and the message to the
  // parent window sent directly. The foreign page in turn tries to replace the whole tab and
  // writes "Refused" on its button if the browser throws.
  const { page, description } = await openDescription(
    `<a href="${FOREIGN}">Read more</a><script>
      document.querySelector('a').click();
      parent.postMessage({ webView: 'request', value: '${FOREIGN}' }, '*');
    </script>`,
    `<button onclick="try { top.location = '${FOREIGN}taken' } catch { this.textContent = 'Refused' }">Win</button>`,
  );
  await description.getByText('Read more').waitFor();
  // The link's text is visible by now, and neither attempt of the script has put a foreign frame
  // on the page.
  expect(await page.locator(`iframe[src^="${FOREIGN}"]`).count()).toBe(0);
  expect(await description.locator('body').evaluate(() => document.fonts.size)).toBe(2);

  await description.getByText('Read more').click();
  // The foreign frame is looked up in the page itself, not inside the description.
  const foreign = page.frameLocator(`iframe[src^="${FOREIGN}"]`);
  await foreign.getByText('Win').click();
  await foreign.getByText('Refused').waitFor();
  expect(page.url()).toContain(shop.url);
});

test('a description that leaves for a foreign page by itself is shown without its scripts', async () => {
  // The script hides the body and then leaves. Playwright clicks visible elements, so the click
  // below succeeds only if the text is shown without the script having run.
  const { description } = await openDescription(
    `<p>Fired twice</p><script>document.body.hidden = true; location = '${FOREIGN}'</script>`,
  );
  await description.getByText('Fired twice').click();
});

test('a picture host does not learn of the page, and a video player learns which site shows it', async () => {
  const requests: string[] = [];
  let shown = '';
  const host = createServer(({ url, headers }, reply) => {
    // Without a Referer header the entry ends in "undefined", which the filter at the end of the
    // test relies on.
    requests.push(`${url} from ${headers.referer}`);
    reply.setHeader('Content-Type', 'text/html').end(url === '/page' ? shown : '<p>A film</p>');
  });
  // Port 0 lets the system pick a free port, and unref keeps this server from holding the test
  // process open.
  host.listen(0).unref();
  const { port } = host.address() as AddressInfo;
  const foreign = `http://127.0.0.1:${port}`;
  const { page } = await openDescription(
    `<img src="${foreign}/picture" alt=""><iframe src="${foreign}/video" title="Film"></iframe>`,
  );
  // The finished markup of the frame is taken over and served as a page of its own at /page. It
  // must be assigned before the visit below, or that page would be empty.
  shown = (await page.locator('iframe[title="Description"]').getAttribute('srcdoc'))!;
  // On a phone the page has a URL, without which this browser would send no referrer at all.
  await page.goto(`http://localhost:${port}/page`);
  // Once the film is visible, its request has been recorded.
  await page.frameLocator('.video-wrapper iframe').getByText('A film').waitFor();
  expect(requests.filter((request) => !request.endsWith('undefined'))).toEqual([
    `/video from http://localhost:${port}/`,
  ]);
});

test('a product is added once, whichever replies are lost on the way', async () => {
  const page = await shop.visit(`/shop/product/${LAMP}`);
  await page.getByRole('button', { name: 'Add to Cart', disabled: false }).waitFor();
  let isWritten = false;
  await page.route('**/carts/*', async (route) => {
    const isWrite = route.request().method() === 'PUT';
    // The write reaches the server, but its reply is dropped when the route is aborted below.
    if (isWrite) await route.fetch();
    // From the first write on, reads of the cart fail too, so the app cannot find out that the
    // product was already added.
    isWritten ||= isWrite;
    await (isWritten ? route.abort() : route.continue());
  });
  await button(page, 'Add to Cart').click();
  await page.getByText('Cannot connect to server').waitFor();
  await button(page, 'Ok').click();

  await page.unrouteAll();
  await button(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  // The server has now received the product from two presses, yet the cart must count one.
  await page.getByRole('tab', { name: 'Cart, 1' }).waitFor();
});

test('fits a description that was made for a desktop to the screen', async () => {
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
  const measure = () =>
    description.locator('body').evaluate((body) => {
      const [image] = body.getElementsByTagName('img');
      const [heading] = body.querySelectorAll('h2 span');
      // The table itself keeps its width. Its parent element is expected to be the box that
      // scrolls.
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
  // The image keeps its shape at 1000 / 400 = 2.5, whatever size it is shrunk to. The line height
  // of 36px is 1.2 times the heading's own 30px, so it follows the text and not the body's 14px.
  expect(await measure()).toEqual({
    isTooWide: false,
    aspectRatio: 2.5,
    canScrollSizes: true,
    fontSize: '14px',
    lineHeight: '36px',
  });
});
