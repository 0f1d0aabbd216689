import type { Page } from 'playwright-core';
import { openShop, type Shop, setTabVisibility, setWindowFocus, signInWithPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterEach(() => shop.reset());
afterAll(() => shop.close());

const LAMP = '/shop/product/1009';
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const payPage = (page: Page, name: string) =>
  page.frameLocator('iframe:visible').getByRole('button', { name, exact: true });
const thanked = (page: Page) => page.getByText('Thank you for your order').waitFor();

async function toCheckout(page: Page, signIn?: () => Promise<void>) {
  // The order is polled every five seconds, which is too long to wait for at each ending.
  await page.evaluate(`{
    const repeat = setInterval;
    window.setInterval = (tick, delay) => repeat(tick, delay === 5000 ? 200 : delay);
  }`);
  await button(page, 'Add to Cart').click();
  await page.getByText('Added to your cart.').waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await button(page, 'Checkout').click();
  if (signIn) {
    await signIn();
    await button(page, 'Checkout').click();
  }
  await button(page, 'Start Shopping').click();
}

async function chooseDelivery(page: Page) {
  await page.getByRole('radio', { name: /^Standard delivery/ }).click();
  await page.getByRole('checkbox').press('Space');
}

async function placeOrder(page: Page) {
  await button(page, 'Continue to Payment').click();
  await button(page, 'Confirm').click();
}

test('a guest signs in, fails once on the pay page, pays, and cancels the order', async () => {
  const page = await shop.visit(LAMP);
  await toCheckout(page, () => signInWithPassword(page));
  await chooseDelivery(page);
  await placeOrder(page);
  await button(page, 'One Time Payment').click();
  await payPage(page, 'Fail').click();
  await page.getByText('The bank has refused this card.').waitFor();
  await button(page, 'OK').click();
  await button(page, 'VISA ****4242').click();
  await payPage(page, 'Pay').click();
  await thanked(page);

  await button(page, 'View My Orders').click();
  const newest = page.getByRole('link', { name: /#/ }).first();
  await newest.filter({ hasText: 'HK$680.00' }).click();
  await button(page, 'Cancel Order').click();
  await button(page, 'Yes').click();
  await page.getByText('Delivery Status: Cancelled').waitFor();
  await page.goBack();
  await newest.filter({ hasText: 'cancelled' }).waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await page.getByText('Your cart is empty.').waitFor();
});

test('a member whose sign-in ends on the pay page signs in again and is thanked', async () => {
  const page = await shop.signIn(LAMP);
  await toCheckout(page);
  await chooseDelivery(page);
  await placeOrder(page);
  await button(page, 'VISA ****4242').click();
  await payPage(page, 'Pay').waitFor();
  const address = page.frames().at(-1)!.url();
  await shop.callDevEndpoint('POST', 'sign_out');
  await page.getByText('Please sign in again.').waitFor();
  // The sign-in covers the page by now, on which the payment goes through.
  expect((await fetch(`${address}/paid`, { method: 'POST' })).ok).toBe(true);
  await button(page, 'OK').click();
  await signInWithPassword(page);
  await thanked(page);
});

test('a member whom a wallet sends to the order of a refused payment hears why, and pays from the cart', async () => {
  const page = await shop.signIn(LAMP);
  await toCheckout(page);
  await chooseDelivery(page);
  await placeOrder(page);
  await button(page, 'Mobile wallet').click();
  await payPage(page, 'Fail').waitFor();
  await page.goto('about:blank');
  const { records } = await shop.callDevEndpoint('GET', 'records/orders');
  await shop.callDevEndpoint('POST', `pay/${records[0].payment_requests[0].id}/failed`);

  await page.goto(`${shop.url}/user/orders/${records[0].uuid}`);
  await page.getByText('The bank has refused this card.').waitFor();
  await button(page, 'OK').click();
  await button(page, 'Checkout').click();
  await button(page, 'Continue Payment').click();
  await button(page, 'VISA ****4242').click();
  await payPage(page, 'Pay').click();
  await thanked(page);
});

test('a member who no longer waits for the bank hears on the order’s page that it has refused', async () => {
  const page = await shop.signIn(LAMP);
  await toCheckout(page);
  await chooseDelivery(page);
  await placeOrder(page);
  await page.route('**/payments/settle', (route) => route.fulfill({ json: {} }));
  await button(page, 'Debit card').click();
  await button(page, 'Pay').waitFor();
  // The minute after which the order is offered passes at once.
  await page.evaluate(`{
    const start = setTimeout;
    window.setTimeout = (run, delay) => {
      if (delay !== 60000) return start(run, delay);
      window.setTimeout = start;
      return start(run);
    };
  }`);
  await button(page, 'Pay').click();
  await button(page, 'View Order').click();
  await page.getByText('Status: Pending').waitFor();
  await page.reload();
  await page.getByText('Status: Pending').waitFor();
  const { records } = await shop.callDevEndpoint('GET', 'records/orders');
  await shop.callDevEndpoint('POST', `pay/${records[0].payment_requests[0].id}/failed`);
  await page.getByText('The bank has refused this card.').waitFor();
  await button(page, 'OK').click();
  await button(page, 'Checkout').click();
  await button(page, 'Continue Payment').waitFor();
});

test('every way out frees the cart, and the card sheet pays at the third try', async () => {
  const page = await shop.signIn(LAMP);
  await toCheckout(page);
  await chooseDelivery(page);
  await placeOrder(page);
  await button(page, 'Other e-wallets').click();
  await payPage(page, 'Cancel order').click();
  await page.getByText(/^This order has been cancelled/).waitFor();
  await button(page, 'OK').click();
  await placeOrder(page);
  await button(page, 'Mobile wallet').click();
  await page.frameLocator('iframe:visible').getByText('Back to the shop').click();
  await button(page, 'Debit card').waitFor();
  await page.goBack();

  await placeOrder(page);
  for (const answer of ['Cancel', 'Decline', 'Pay']) {
    await button(page, 'Debit card').click();
    await button(page, answer).click();
    if (answer === 'Decline') await button(page, 'OK').click();
  }
  await thanked(page);
  await button(page, 'Continue').click();
  await page.getByRole('tab', { name: 'Shop', selected: true }).waitFor();
});

/** Two taps as on an iPhone, which calls each of them the first. */
async function doubleTap(page: Page, name: string) {
  await page.evaluate(`Object.defineProperty(UIEvent.prototype, 'detail', { get: () => 1 })`);
  // Waits until the button can be tapped.
  await button(page, name).tap({ trial: true });
  const { x, y, width, height } = (await button(page, name).boundingBox())!;
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.waitForTimeout(60);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
}

test.each([
  ['click', (page: Page, name: string) => button(page, name).dblclick({ delay: 60 })],
  ['tap', doubleTap],
])('a double %s on Confirm shows the ways to pay, and chooses none', async (_, pressTwice) => {
  // In this height the debit card stands where the button was.
  const page = await shop.signIn(LAMP, 'Every Member', { viewport: { width: 390, height: 664 } });
  await toCheckout(page);
  await chooseDelivery(page);
  await pressTwice(page, 'Continue to Payment');
  await pressTwice(page, 'Confirm');
  await button(page, 'Debit card').click();
  await button(page, 'Pay').click();
  await thanked(page);
});

test('after a reload the awaiting order is declined from the cart, and a bank transfer ends the checkout', async () => {
  const page = await shop.signIn(LAMP);
  await toCheckout(page);
  await chooseDelivery(page);
  await placeOrder(page);
  await button(page, 'Remove VISA ****4242').click();
  await button(page, 'Remove').click();
  await button(page, 'MASTER ****4444').waitFor();
  await button(page, 'VISA ****4242').waitFor({ state: 'detached' });

  await page.goto(`${shop.url}/cart`);
  await button(page, 'Checkout').click();
  await button(page, 'Continue Payment').click();
  await button(page, 'MASTER ****4444').waitFor();
  await page.reload();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await button(page, 'Checkout').click();
  await button(page, 'Cancel Payment').click();
  await chooseDelivery(page);
  await placeOrder(page);
  await button(page, 'Bank transfer').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Place Order' }).click();
  await thanked(page);

  await page.goto(`${shop.url}/user/payment-provider-tokens`);
  for (const card of ['MASTER ****4444', 'JCB ****0505']) {
    await button(page, `Remove ${card}`).click();
    await button(page, 'Remove').click();
  }
  await page.getByText('You have no saved cards').waitFor();
});

test('a member buys, the staff ship the order, and a line of it goes back', async () => {
  const page = await shop.signIn(LAMP);
  await toCheckout(page);
  await chooseDelivery(page);
  await placeOrder(page);
  await button(page, 'VISA ****4242').click();
  await payPage(page, 'Pay').click();
  await thanked(page);
  await page.reload();
  await button(page, 'Cancel Order').waitFor();
  expect(await button(page, 'Return Items').count()).toBe(0);

  const { orders } = await shop.callDevEndpoint('GET', 'staff');
  await shop.callDevEndpoint('POST', `staff/orders/${orders[0].reference_number}/ship`);
  await button(page, 'Refresh').click();
  await button(page, 'Return Items').click();
  await page.getByText('24/06/2026').waitFor();
  await page.getByRole('radio', { name: 'Yes' }).click();
  await button(page, /^Return Reason/).click();
  await page.getByRole('dialog').getByText('I changed my mind').click();
  await button(page, 'CONFIRM').click();
  await button(page, 'View Returns').waitFor();
  expect(await button(page, 'Return Items').count()).toBe(0);
  await button(page, 'View Returns').click();
  await page.getByText('Unit Price: HK$680.00').waitFor();
});

test('an order that costs only points is placed on Confirm, and not before', async () => {
  const newestOrder = async () => (await shop.callDevEndpoint('GET', 'staff')).orders[0].reference_number;
  const before = await newestOrder();
  const page = await shop.signIn('/shop/product/1011');
  await toCheckout(page);
  await page.getByRole('radio', { name: 'Collect at a store' }).click();
  await button(page, /^Store, Choose a store/).click();
  await page.getByText('Lanvoy Central', { exact: true }).click();
  await page.getByRole('checkbox').press('Space');
  await button(page, 'Continue to Payment').click();
  const sheet = page.getByRole('dialog');
  for (const text of ['Lanvoy Central', 'Members’ leather bag']) await sheet.getByText(text).waitFor();
  await button(page, 'Close').click();
  await sheet.waitFor({ state: 'detached' });
  expect(await newestOrder()).toBe(before);

  await placeOrder(page);
  await thanked(page);
  expect(await newestOrder()).not.toBe(before);
});

test('what was put into the cart in another tab is still there when this one has paid', async () => {
  const page = await shop.signIn(LAMP);
  await toCheckout(page);
  await chooseDelivery(page);
  await setTabVisibility(page, 'hidden');
  const other = await page.context().newPage();
  await other.goto(`${shop.url}/shop/product/1025`);
  await button(other, 'Add to Cart').click();
  await other.getByText('Added to your cart.').waitFor();
  await other.getByRole('tab', { name: 'Cart, 2' }).click();
  await button(other, 'Remove Round bud vase').waitFor();
  await setWindowFocus(other, false);

  await setTabVisibility(page, 'visible');
  await placeOrder(page);
  await button(page, 'Bank transfer').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Place Order' }).click();
  await thanked(page);
  await button(page, 'Continue').click();
  await page.getByRole('tab', { name: 'Cart, 1' }).click();
  await button(page, 'Remove Round bud vase').waitFor();

  // The window that still has the ordered cart takes over the one that has been begun since.
  await button(page, 'Choose Quantity, 1').click();
  await page.getByRole('radio', { name: '3' }).click();
  await page.getByRole('tab', { name: 'Cart, 3' }).waitFor();
  await setTabVisibility(page, 'hidden');
  await setWindowFocus(other, true);
  await button(other, 'Choose Quantity, 3').waitFor();
});

test('what was put into the cart in another window outlives an order that this one could not thank for', async () => {
  const page = await shop.signIn(LAMP);
  await toCheckout(page);
  await button(page, /^Delivery Address/).click();
  await page.getByRole('radio', { name: /Temple House/ }).click();
  await button(page, 'Continue').click();
  await chooseDelivery(page);
  await setWindowFocus(page, false);
  const other = await page.context().newPage();
  await other.goto(`${shop.url}/shop/product/1025`);
  await button(other, 'Add to Cart').click();
  await other.getByText('Added to your cart.').waitFor();
  await setWindowFocus(other, false);

  await setWindowFocus(page, true);
  await placeOrder(page);
  await button(page, 'VISA ****4242').click();
  await payPage(page, 'Pay').waitFor();
  await page.close();
  const { records } = await shop.callDevEndpoint('GET', 'records/orders');
  await shop.callDevEndpoint('POST', `pay/${records[0].payment_requests[0].id}/paid`);

  await setWindowFocus(other, true);
  await other.getByRole('tab', { name: /^Cart/ }).click();
  await other.getByText(/^Items that are no longer in your cart are in your order/).waitFor();
  await button(other, 'OK').click();
  await button(other, 'Remove Round bud vase').waitFor();
  await button(other, 'Checkout').click();
  // The lamp alone was a present.
  await button(other, /^Delivery Address.*Ladder Court/s).waitFor();
});

test('the next cart, begun in another window while this one was paying, outlives the thank-you page', async () => {
  const page = await shop.signIn(LAMP);
  await toCheckout(page);
  await chooseDelivery(page);
  await placeOrder(page);
  await button(page, 'VISA ****4242').click();
  await payPage(page, 'Pay').waitFor();
  // This window hears of the payment only later.
  await page.route(/\/orders/, (route) => route.abort());
  const { records } = await shop.callDevEndpoint('GET', 'records/orders');
  await shop.callDevEndpoint('POST', `pay/${records[0].payment_requests[0].id}/paid`);

  const other = await page.context().newPage();
  await other.goto(`${shop.url}/shop/product/1025`);
  await button(other, 'Add to Cart').click();
  await other.getByText('Added to your cart.').waitFor();
  await setWindowFocus(other, false);

  // The reply that tells of it brings new checksums too, which are stored before the thank-you page has loaded.
  await page.route(/by_reference_number/, async (route) => {
    await page.waitForTimeout(1000);
    await route.continue();
  });
  await page.unroute(/\/orders/);
  await thanked(page);
  await button(page, 'Continue').click();
  await page.getByRole('tab', { name: 'Cart, 1' }).click();
  await button(page, 'Remove Round bud vase').waitFor();
  await setWindowFocus(other, true);
  await other.getByRole('tab', { name: 'Cart, 1' }).waitFor();
});
