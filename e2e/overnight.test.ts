import type { Page } from 'playwright-core';
import { openShop, type Shop } from './shop';

const COATS_PATH = '/shop/category?filters|categoryCode=coats';
const TIMEOUT = 10_000;

let shop: Shop;
let page: Page;
beforeAll(async () => {
  shop = await openShop();
  page = await shop.signIn(COATS_PATH);
  await getButton('Start Shopping').click();
  await page.getByText('Light raincoat').waitFor();
});
afterAll(() => shop.close());

const getButton = (name: string) => page.getByRole('button', { name });

/** Changes a record of the shop. */
const update = (record: string, fields: object) => shop.callDevEndpoint('PUT', `records/${record}`, fields);

test('updates the relative times of messages when the customer returns on the same day', async () => {
  await page.goto(`${shop.url}/user/notifications`);
  await page.getByText(/2\d minutes ago/).waitFor();
  await shop.returnLater(page, 2);
  await page.getByText('2 hours ago').first().waitFor({ timeout: TIMEOUT });
});

test.each([
  ['/user/orders', '#C1024', () => update('orders/127', { userId: 1 }), '#C1027'],
  [
    '/user/coupons/coupon_tokens',
    'Cash voucher HK$50',
    () => update('couponTokens/1015', { graceUntil: '2026-12-24T12:00:00Z' }),
    /24\/12\/2026/,
  ],
])(
  'refreshes %s when the customer returns on the same day',
  async (path, visibleText, changeShop, newText) => {
    await page.goto(shop.url + path);
    await page.getByText(visibleText).first().waitFor();
    await shop.returnLater(page, 1, changeShop);
    await page.getByText(newText).first().waitFor({ timeout: TIMEOUT });
  },
);

test.each([
  [
    '/user/notifications',
    'Your food is ready',
    () => update('pushMessages/500', { title: 'Hot tea' }),
    'Hot tea',
  ],
  ['/user/orders', '#C1024', () => update('orders/128', { userId: 1 }), '#C1028'],
  ['/user/reservations', '4 Adult(s)', () => update('reservations/1', { adultPax: 9 }), '9 Adult(s)'],
  ['/user/stores/201', '00:00 – 24:00', () => update('stores/201', { hours: 'none' }), 'Closed today'],
  ['/news', 'A pot for two', () => update('articles/1', { title: 'Tea for three' }), 'Tea for three'],
  [COATS_PATH, 'HK$750.00', () => update('products/COAT-01', { sellPrice: '61' }), 'HK$61.00'],
  [
    '/shop/productSearch?filters|keywords=lamp',
    'HK$680.00',
    () => update('products/LAMP-01', { sellPrice: '62' }),
    'HK$62.00',
  ],
  ['/user/favourites', 'HK$150.00', () => update('skus/BEANIE-18-coral', { sellPrice: '63' }), 'HK$63.00'],
  ['/user/stores', 'Lanvoy Central', () => update('stores/101', { name: 'Lanvoy Pier' }), 'Lanvoy Pier'],
  ['/user/stores/101', 'Harbour Arcade', () => update('stores/101', { about: 'Open late' }), 'Open late'],
  ['/user/owned', 'HK$640.00', () => update('skus/JACKET-12-navy-M', { sellPrice: '64' }), 'HK$64.00'],
])(
  'refreshes %s when the customer returns on the next day',
  async (path, visibleText, changeShop, newText) => {
    await page.goto(shop.url + path);
    await page.getByText(visibleText).first().waitFor();
    expect(await page.getByText(newText).count()).toBe(0);
    await shop.returnLater(page, 24, changeShop);
    await page.getByText(newText).first().waitFor({ timeout: TIMEOUT });
  },
);

test.each([
  ['/home', '66'],
  ['/shop', '67'],
])('updates %s overnight without a loading state', async (path, sellPrice) => {
  await page.goto(shop.url + path);
  const product = await page.getByText('Everyday teapot').elementHandle();
  await shop.returnLater(page, 24, () => update('products/TEAPOT-17', { sellPrice }));
  await page.getByText(`HK$${sellPrice}.00`).waitFor({ timeout: TIMEOUT });
  // If the page had shown a loading state, the product would now be another element.
  expect(await product?.isVisible()).toBe(true);
});

test('updates the validity period of a redeemable coupon overnight', async () => {
  await page.goto(`${shop.url}/user/coupons/1`);
  const period = page.getByText(/^Valid Period:/);
  const previousText = await period.innerText();
  await shop.returnLater(page, 24);
  await page.waitForFunction(`!document.body.innerText.includes(${JSON.stringify(previousText)})`);
  await period.waitFor();
});

test('keeps the selection, scroll position and half-written review on a product page overnight', async () => {
  await page.goto(`${shop.url}/shop/product/1002`);
  await page.getByRole('radio', { name: 'Mustard' }).click();
  await getButton('Select Size').first().click();
  await page.getByRole('radio', { name: 'M', exact: true }).click();
  await getButton('Add to Cart').waitFor();
  const reviewField = page.getByPlaceholder('Write a comment...');
  await reviewField.fill('Thick and');
  const reviewPosition = await reviewField.boundingBox();

  await shop.returnLater(page, 24, async () => {
    await update('skus/TEE-01-mustard-M', { sellPrice: '65' });
    await update('reviews/1', { productId: 1002 });
  });
  await page.getByText('HK$65.00').first().waitFor({ timeout: TIMEOUT });
  expect([await reviewField.inputValue(), await reviewField.boundingBox()]).toEqual([
    'Thick and',
    reviewPosition,
  ]);
});
