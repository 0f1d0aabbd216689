/*
 * Runs purchases in a browser against one shop that the tests share: it opens before the first
 * test, resets after each one and closes at the end. A test opens a product, signs in at the start
 * or during checkout, follows the shared steps and then branches at the choice of a payment
 * method. The outcome comes from a button on the payment page, or from a dev endpoint when the
 * result has to arrive without a press. Waiting for a text or a button is both the check and the
 * signal that the next step can start.
 */
import type { Page } from 'playwright-core';
import {
  addToCartAndCheckOut,
  completeCheckoutForm,
  getButton,
  getPayPageButton,
  LAMP_PATH,
  placeOrder,
  waitForThankYouPage,
} from './payment-steps';
import { openShop, type Shop, signInWithPassword } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterEach(() => shop.reset());
afterAll(() => shop.close());

test('completes the order when the customer retries a failed payment', async () => {
  const page = await shop.visit(LAMP_PATH);
  await addToCartAndCheckOut(page, () => signInWithPassword(page));
  await completeCheckoutForm(page);
  await placeOrder(page);
  await getButton(page, 'One Time Payment').click();
  await getPayPageButton(page, 'Fail').click();
  await page.getByText('The bank has refused this card.').waitFor();
  await getButton(page, 'OK').click();
  await getButton(page, 'VISA ****4242').click();
  await getPayPageButton(page, 'Pay').click();
  await waitForThankYouPage(page);

  await getButton(page, 'View My Orders').click();
  // A locator searches the page again on each use. After goBack, newestOrder therefore finds the
  // first order link of the list as it is then, with its new status.
  const newestOrder = page.getByRole('link', { name: /#/ }).first();
  await newestOrder.filter({ hasText: 'HK$680.00' }).click();
  await getButton(page, 'Cancel Order').click();
  await getButton(page, 'Yes').click();
  await page.getByText('Delivery Status: Cancelled').waitFor();
  await page.goBack();
  await newestOrder.filter({ hasText: 'cancelled' }).waitFor();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await page.getByText('Your cart is empty.').waitFor();
});

test('shows the thank-you page after a new sign-in if the session expires during payment', async () => {
  const page = await shop.signIn(LAMP_PATH);
  await addToCartAndCheckOut(page);
  await completeCheckoutForm(page);
  await placeOrder(page);
  await getButton(page, 'VISA ****4242').click();
  await getPayPageButton(page, 'Pay').waitFor();
  // This relies on the pay page being the last frame in the list. Waiting for its Pay button first
  // makes sure that the frame has loaded and has its final URL.
  const payPageUrl = page.frames().at(-1)!.url();
  await shop.callDevEndpoint('POST', 'sign_out');
  await page.getByText('Please sign in again.').waitFor();
  // Pay with a direct request, because the sign-in prompt now covers the pay page.
  expect((await fetch(`${payPageUrl}/paid`, { method: 'POST' })).ok).toBe(true);
  await getButton(page, 'OK').click();
  // The payment has already gone through. After this sign-in nothing else is pressed, so the app
  // has to find out by itself that the order is paid.
  await signInWithPassword(page);
  await waitForThankYouPage(page);
});

test('explains why a wallet payment failed when the customer returns to the order', async () => {
  const page = await shop.signIn(LAMP_PATH);
  await addToCartAndCheckOut(page);
  await completeCheckoutForm(page);
  await placeOrder(page);
  await getButton(page, 'Mobile wallet').click();
  await getPayPageButton(page, 'Fail').waitFor();
  // Leaves the shop before the payment fails. No checkout is open to receive the result, so the
  // order page has to explain the failure when it loads later.
  await page.goto('about:blank');
  // The order just placed must come first in the records, because both the payment request and the
  // order URL are taken from records[0].
  const { records } = await shop.callDevEndpoint('GET', 'records/orders');
  await shop.callDevEndpoint('POST', `pay/${records[0].payment_requests[0].id}/failed`);

  await page.goto(`${shop.url}/user/orders/${records[0].uuid}`);
  await page.getByText('The bank has refused this card.').waitFor();
  await getButton(page, 'OK').click();
  await getButton(page, 'Checkout').click();
  await getButton(page, 'Continue Payment').click();
  await getButton(page, 'VISA ****4242').click();
  await getPayPageButton(page, 'Pay').click();
  await waitForThankYouPage(page);
});

test('reports a declined payment on the order page if the customer left checkout before the bank responded', async () => {
  const page = await shop.signIn(LAMP_PATH);
  await addToCartAndCheckOut(page);
  await completeCheckoutForm(page);
  await placeOrder(page);
  // Answers the settle request with an empty object instead of passing it to the server. The order
  // stays pending until the dev endpoint below marks the payment as failed.
  await page.route('**/payments/settle', (route) => route.fulfill({ json: {} }));
  await getButton(page, 'Debit card').click();
  await getButton(page, 'Pay').waitFor();
  // The app offers to view the order after one minute. Skip this delay.
  await page.evaluate(`{
    const start = setTimeout;
    window.setTimeout = (run, delay) => {
      if (delay !== 60000) return start(run, delay);
      window.setTimeout = start;
      return start(run);
    };
  }`);
  // The replaced setTimeout only affects timers that start after it, so it must be in place before
  // this press. The first one-minute timer then runs at once, and the original function is back
  // for later timers.
  await getButton(page, 'Pay').click();
  await getButton(page, 'View Order').click();
  await page.getByText('Status: Pending').waitFor();
  // The pending status must come back after a reload too, when nothing is left of the checkout's
  // state in the page.
  await page.reload();
  await page.getByText('Status: Pending').waitFor();
  const { records } = await shop.callDevEndpoint('GET', 'records/orders');
  await shop.callDevEndpoint('POST', `pay/${records[0].payment_requests[0].id}/failed`);
  // The page isn't reloaded after the payment has failed, so the open order page must pick up the
  // change by itself.
  await page.getByText('The bank has refused this card.').waitFor();
  await getButton(page, 'OK').click();
  await getButton(page, 'Checkout').click();
  await getButton(page, 'Continue Payment').waitFor();
});

test('accepts another payment attempt after a cancelled or declined payment', async () => {
  const page = await shop.signIn(LAMP_PATH);
  await addToCartAndCheckOut(page);
  await completeCheckoutForm(page);
  await placeOrder(page);
  await getButton(page, 'Other e-wallets').click();
  await getPayPageButton(page, 'Cancel order').click();
  await page.getByText(/^This order has been cancelled/).waitFor();
  await getButton(page, 'OK').click();
  // The form isn't completed again here. After the cancelled attempt, its choices must still be in
  // place, or Continue to Payment would not lead to Confirm.
  await placeOrder(page);
  // Real payment pages belong to other websites, so browsers don't allow the app to fetch them.
  await page.route('**/dev/pay/*', (route) =>
    route.request().resourceType() === 'fetch' ? route.abort() : route.continue(),
  );
  // The route above aborts only requests of the type fetch. The iframe loads the pay page as a
  // document, which continues as usual, so the page still appears.
  await getButton(page, 'Mobile wallet').click();
  await page.frameLocator('iframe:visible').getByText('Back to the shop').click();
  await getButton(page, 'Debit card').waitFor();
  await page.goBack();

  await placeOrder(page);
  // Cancel and Decline must both lead back to the choice of payment methods, because each round
  // starts with Debit card again. Only Decline shows a message that has to be closed first. The
  // last round pays.
  for (const buttonName of ['Cancel', 'Decline', 'Pay']) {
    await getButton(page, 'Debit card').click();
    await getButton(page, buttonName).click();
    if (buttonName === 'Decline') await getButton(page, 'OK').click();
  }
  await waitForThankYouPage(page);
  await getButton(page, 'Continue').click();
  await page.getByRole('tab', { name: 'Shop', selected: true }).waitFor();
});

/** Taps a button twice, as on an iPhone, where both taps report a click count of 1. */
async function doubleTap(page: Page, name: string) {
  await page.evaluate(`Object.defineProperty(UIEvent.prototype, 'detail', { get: () => 1 })`);
  // Wait until the button can be tapped. With `trial`, Playwright waits without tapping it.
  await getButton(page, name).tap({ trial: true });
  // Touchscreen taps need coordinates. The button is measured once, so the second tap hits the
  // same point even if the button has gone by then. A button of 80 by 40 at x 100 and y 600 gets
  // both taps at 140, 620.
  const { x, y, width, height } = (await getButton(page, name).boundingBox())!;
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  // The pause gives the app time to react to the first tap, so the second one can land on whatever
  // has replaced the button.
  await page.waitForTimeout(60);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
}

// The first item of each row fills %s in the title and reaches the callback as the unused first
// argument. The second item does the pressing, and both functions take a page and a button name.
test.each([
  ['click', (page: Page, name: string) => getButton(page, name).dblclick({ delay: 60 })],
  ['tap', doubleTap],
])('does not select a payment method by accident after a double %s on Confirm', async (_, pressTwice) => {
  // Use a window height at which the debit card option appears exactly where the Confirm button was.
  const page = await shop.signIn(LAMP_PATH, 'Every Member', { viewport: { width: 390, height: 664 } });
  await addToCartAndCheckOut(page);
  await completeCheckoutForm(page);
  // The second press must not trigger anything on the sheet that opens, since the next step still
  // needs its Confirm button.
  await pressTwice(page, 'Continue to Payment');
  await pressTwice(page, 'Confirm');
  await getButton(page, 'Debit card').click();
  await getButton(page, 'Pay').click();
  await waitForThankYouPage(page);
});

test('cancels a pending payment from the cart after a reload', async () => {
  const page = await shop.signIn(LAMP_PATH);
  await addToCartAndCheckOut(page);
  await completeCheckoutForm(page);
  await placeOrder(page);
  await getButton(page, 'Remove VISA ****4242').click();
  // getButton matches the whole name, so this finds the button that confirms the removal and not
  // one such as "Remove MASTER ****4444".
  await getButton(page, 'Remove').click();
  await getButton(page, 'MASTER ****4444').waitFor();
  await getButton(page, 'VISA ****4242').waitFor({ state: 'detached' });

  await page.goto(`${shop.url}/cart`);
  await getButton(page, 'Checkout').click();
  await getButton(page, 'Continue Payment').click();
  await getButton(page, 'MASTER ****4444').waitFor();
  await page.reload();
  await page.getByRole('tab', { name: /^Cart/ }).click();
  await getButton(page, 'Checkout').click();
  await getButton(page, 'Cancel Payment').click();
  // After the reload, Cancel Payment leads back to a form that has to be completed again before a
  // second order can be placed.
  await completeCheckoutForm(page);
  await placeOrder(page);
  await getButton(page, 'Bank transfer').click();
  // Unlike getButton, this matches part of a name. Searching only in the dialog keeps similar
  // buttons on the page behind it out of the result.
  await page.getByRole('dialog').getByRole('button', { name: 'Place Order' }).click();
  await waitForThankYouPage(page);

  await page.goto(`${shop.url}/user/payment-provider-tokens`);
  // The VISA card was removed during checkout, so these two are the last ones and the page must
  // then report that no cards are left.
  for (const card of ['MASTER ****4444', 'JCB ****0505']) {
    await getButton(page, `Remove ${card}`).click();
    await getButton(page, 'Remove').click();
  }
  await page.getByText('You have no saved cards').waitFor();
});

test('offers to return items only after the order has been shipped', async () => {
  const page = await shop.signIn(LAMP_PATH);
  await addToCartAndCheckOut(page);
  await completeCheckoutForm(page);
  await placeOrder(page);
  await getButton(page, 'VISA ****4242').click();
  await getPayPageButton(page, 'Pay').click();
  await waitForThankYouPage(page);
  await page.reload();
  // count() doesn't wait. Without this wait, it could return 0 just because the order hasn't been
  // rendered yet, and the check below would prove nothing.
  await getButton(page, 'Cancel Order').waitFor();
  expect(await getButton(page, 'Return Items').count()).toBe(0);

  const { orders } = await shop.callDevEndpoint('GET', 'staff');
  await shop.callDevEndpoint('POST', `staff/orders/${orders[0].reference_number}/ship`);
  // The order was shipped on the server, behind the page's back. Refresh loads the new status,
  // which brings up Return Items.
  await getButton(page, 'Refresh').click();
  await getButton(page, 'Return Items').click();
  await page.getByText('24/06/2026').waitFor();
  await page.getByRole('radio', { name: 'Yes' }).click();
  await getButton(page, /^Return Reason/).click();
  await page.getByRole('dialog').getByText('I changed my mind').click();
  await getButton(page, 'CONFIRM').click();
  await getButton(page, 'View Returns').waitFor();
  expect(await getButton(page, 'Return Items').count()).toBe(0);
  await getButton(page, 'View Returns').click();
  await page.getByText('Unit Price: HK$680.00').waitFor();
});

test('does not place an order that costs only points until the customer has confirmed it', async () => {
  // Reads the number from the server's data, so the test can tell whether an order exists without
  // relying on what the page shows.
  const getNewestOrderNumber = async () =>
    (await shop.callDevEndpoint('GET', 'staff')).orders[0].reference_number;
  const previousOrderNumber = await getNewestOrderNumber();
  const page = await shop.signIn('/shop/product/1011');
  await addToCartAndCheckOut(page);
  await page.getByRole('radio', { name: 'Collect at a store' }).click();
  await getButton(page, /^Store, Choose a store/).click();
  await page.getByText('Lanvoy Central', { exact: true }).click();
  await page.getByRole('checkbox').press('Space');
  await getButton(page, 'Continue to Payment').click();
  const sheet = page.getByRole('dialog');
  for (const text of ['Lanvoy Central', 'Members’ leather bag']) await sheet.getByText(text).waitFor();
  await getButton(page, 'Close').click();
  // Wait until the sheet has gone, so that the comparison runs after the customer has really
  // backed out.
  await sheet.waitFor({ state: 'detached' });
  expect(await getNewestOrderNumber()).toBe(previousOrderNumber);

  // No payment method is chosen this time. For an order that costs only points, Confirm leads
  // straight to the thank-you page.
  await placeOrder(page);
  await waitForThankYouPage(page);
  expect(await getNewestOrderNumber()).not.toBe(previousOrderNumber);
});
