/*
 * Runs browser tests in which a signed-in customer checks out in one window and changes the cart
 * in another. Both pages belong to the same browser context, so they share its storage. The tests
 * simulate switching windows through visibility and focus, and the order of these calls matters:
 * one page is left before the other is used. In the end, the ordered lamp must be gone and the
 * vase that was added meanwhile must remain.
 */
import {
  addToCartAndCheckOut,
  completeCheckoutForm,
  getButton,
  getPayPageButton,
  LAMP_PATH,
  placeOrder,
  waitForThankYouPage,
} from './payment-steps';
import { openShop, type Shop, setTabVisibility, setWindowFocus, waitForStoredCart } from './shop';

let shop: Shop;
beforeAll(async () => {
  shop = await openShop();
});
afterEach(() => shop.reset());
afterAll(() => shop.close());

test('keeps products that were added to the cart in another tab during checkout', async () => {
  const page = await shop.signIn(LAMP_PATH);
  await addToCartAndCheckOut(page);
  await completeCheckoutForm(page);
  // The checkout must be in the background before the other tab changes the cart, as it would be
  // for a customer who switches tabs.
  await setTabVisibility(page, 'hidden');
  const otherTab = await page.context().newPage();
  await otherTab.goto(`${shop.url}/shop/product/1025`);
  await getButton(otherTab, 'Add to Cart').click();
  await otherTab.getByText('Added to your cart.').waitFor();
  // The count of 2 shows that this tab added the vase to the cart with the lamp and didn't start a
  // new one.
  await otherTab.getByRole('tab', { name: 'Cart, 2' }).click();
  await getButton(otherTab, 'Remove Round bud vase').waitFor();
  await setWindowFocus(otherTab, false);

  await setTabVisibility(page, 'visible');
  await placeOrder(page);
  await getButton(page, 'Bank transfer').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Place Order' }).click();
  await waitForThankYouPage(page);
  await getButton(page, 'Continue').click();
  // One item is left of the two, because the lamp was ordered and the vase wasn't part of the
  // order.
  await page.getByRole('tab', { name: 'Cart, 1' }).click();
  await getButton(page, 'Remove Round bud vase').waitFor();

  // The other tab still has the ordered cart. It must switch to the new cart when its window gets the focus.
  await getButton(page, 'Choose Quantity, 1').click();
  // A quantity of 3 occurs only in the new cart, so the other tab can't pass the last check with
  // its old one.
  await page.getByRole('radio', { name: '3' }).click();
  await page.getByRole('tab', { name: 'Cart, 3' }).waitFor();
  await setTabVisibility(page, 'hidden');
  // The other tab must not get the focus before the new cart has been stored, or it could read the
  // old one.
  await waitForStoredCart(page, 3);
  await setWindowFocus(otherTab, true);
  await getButton(otherTab, 'Choose Quantity, 3').waitFor();
});

test('keeps products that were added in another window if the checkout window closes during payment', async () => {
  const page = await shop.signIn(LAMP_PATH);
  await addToCartAndCheckOut(page);
  await getButton(page, /^Delivery Address/).click();
  // Selects an address other than the default one, which the last step of this test relies on.
  await page.getByRole('radio', { name: /Temple House/ }).click();
  await getButton(page, 'Continue').click();
  await completeCheckoutForm(page);
  await setWindowFocus(page, false);
  const otherWindow = await page.context().newPage();
  await otherWindow.goto(`${shop.url}/shop/product/1025`);
  await getButton(otherWindow, 'Add to Cart').click();
  await otherWindow.getByText('Added to your cart.').waitFor();
  await setWindowFocus(otherWindow, false);

  await setWindowFocus(page, true);
  await placeOrder(page);
  await getButton(page, 'VISA ****4242').click();
  await getPayPageButton(page, 'Pay').waitFor();
  // Closing the window before the payment is reported as paid ensures that it can't react to the
  // payment. The other window has to find out by itself.
  await page.close();
  const { records } = await shop.callDevEndpoint('GET', 'records/orders');
  // Takes the first record as the order just placed and completes its payment from outside the
  // browser, in place of the "Pay" button.
  await shop.callDevEndpoint('POST', `pay/${records[0].payment_requests[0].id}/paid`);

  await setWindowFocus(otherWindow, true);
  await otherWindow.getByRole('tab', { name: /^Cart/ }).click();
  await otherWindow.getByText(/^Items that are no longer in your cart are in your order/).waitFor();
  await getButton(otherWindow, 'OK').click();
  await getButton(otherWindow, 'Remove Round bud vase').waitFor();
  await getButton(otherWindow, 'Checkout').click();
  // The next order must use the default address again, not the address selected for the lamp.
  await getButton(otherWindow, /^Delivery Address.*Ladder Court/s).waitFor();
});

test('keeps a new cart that was created in another window during the payment', async () => {
  const page = await shop.signIn(LAMP_PATH);
  await addToCartAndCheckOut(page);
  await completeCheckoutForm(page);
  await placeOrder(page);
  await getButton(page, 'VISA ****4242').click();
  await getPayPageButton(page, 'Pay').waitFor();
  // Block the order requests, so that this window doesn't detect the payment yet.
  await page.route(/\/orders/, (route) => route.abort());
  const { records } = await shop.callDevEndpoint('GET', 'records/orders');
  await shop.callDevEndpoint('POST', `pay/${records[0].payment_requests[0].id}/paid`);

  const otherWindow = await page.context().newPage();
  await otherWindow.goto(`${shop.url}/shop/product/1025`);
  await getButton(otherWindow, 'Add to Cart').click();
  await otherWindow.getByText('Added to your cart.').waitFor();
  await setWindowFocus(otherWindow, false);

  // The response that reports the payment also contains new checksums. Delay the order request, so that this
  // window stores the checksums while it still has the ordered cart. Even then, the app must keep the new
  // cart.
  await page.route(/by_reference_number/, async (route) => {
    await page.waitForTimeout(1000);
    await route.continue();
  });
  // From here on, this window can find out that the order has been paid.
  await page.unroute(/\/orders/);
  await waitForThankYouPage(page);
  await getButton(page, 'Continue').click();
  // A count of 1 means that the new cart replaced the ordered one: the lamp wasn't merged into it,
  // and the vase wasn't lost.
  await page.getByRole('tab', { name: 'Cart, 1' }).click();
  await getButton(page, 'Remove Round bud vase').waitFor();
  await setWindowFocus(otherWindow, true);
  // The window that created the cart must also keep it once it has the focus again.
  await otherWindow.getByRole('tab', { name: 'Cart, 1' }).waitFor();
});
