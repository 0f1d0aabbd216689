/*
 * Takes a simulated phone through visits to a restaurant table: opening the table by QR code or
 * link, ordering, and paying in the app or at the till. The tests press the app's own buttons,
 * while `callDevEndpoint` plays the staff, the payment result or a failing network. `addToBasket`
 * and `placeOrder` have to run in that order, and the helpers for links and wallets build on the
 * same phone. Results are checked both on the screen and in the app's state, because a table or
 * basket can be wrong there before any text shows it.
 */
import { completePaymentPage } from './payment-steps';
import { type Phone, startPhone } from './phone';

const NOODLES_ID = 1015;
const CURRY_ID = 1016;

/**
 * Works only if the dine-in basket is empty, because it waits for a total of exactly 1. Dishes
 * that have already been ordered don't count, so it can run again after `placeOrder`. Two calls in
 * a row would give 2 and fail.
 */
async function addToBasket(phone: Phone, productId: number) {
  phone.openLink(`/shop/product/${productId}`);
  await phone.press('button', 'Add to Cart');
  await phone.waitFor(() => expect(phone.getState().cart.dineInTotalItems).toBe(1));
}

/**
 * Doesn't check that the order went through. Callers have to wait for the next screen themselves,
 * which also lets a test order while the network or the table is in a bad state.
 */
async function placeOrder(phone: Phone) {
  phone.openLink('/cart');
  await phone.press('button', 'Place Order');
}

test('completes a visit to a table with two orders, a call to the waiter and a payment', async () => {
  const phone = await startPhone({ customer: 'Every Member' });
  await phone.press('tab', 'Scan');
  await phone.press('button', 'Scan QR Code');
  // Looks up the camera by its type name, because it isn't a control with a role and a name. The
  // lookup throws an error until the camera is on the screen, so `waitFor` repeats it.
  const camera = await phone.waitFor(() => phone.getScreen().UNSAFE_getByType('CameraView' as never));
  phone.fireEvent(camera, 'barcodeScanned', { type: 'qr', data: `${phone.shopUrl}/ot/v/?t=stc&u=K01-05` });
  await phone.waitForRoute('ShopHome');

  // Places a separate order for each dish. Each round ends in the shop with an empty basket, which
  // `addToBasket` needs for the next dish.
  for (const productId of [NOODLES_ID, CURRY_ID]) {
    await addToBasket(phone, productId);
    await placeOrder(phone);
    await phone.see('Thank You!');
    await phone.press('tab', /^Shop/);
    await phone.waitForRoute('ShopHome');
  }

  await phone.press('button', 'Options');
  await phone.press('button', 'Some water, please');
  await phone.waitForRoute('ModalDialog');
  // The list must contain exactly one call, so a request that was sent twice would fail here too.
  expect((await phone.callDevEndpoint('GET', 'staff')).calls).toHaveLength(1);
  // Tap the notification with the waiter's response before closing the dialog that confirms the call.
  const custom = { type: 'assistance_request', title: 'Coming', body: 'On our way' };
  const request = { identifier: '1', content: { data: { custom } }, trigger: { payload: custom } };
  phone.emitNativeEvent('notification', { notification: { request } });
  await phone.see('On our way');
  await phone.goBack();
  await phone.waitForRoute('ShopHome');

  // Diners can still pay for dishes that have sold out or ended since they ordered them.
  await phone.callDevEndpoint('PUT', 'records/skus/NOODLE-01', { stock_level: 0 });
  await phone.callDevEndpoint('PUT', 'records/skus/CURRY-01', { active: false });
  await phone.press('button', 'View Placed Orders');
  await phone.press('checkbox');
  await phone.press('button', 'Continue to Payment');
  await phone.press('button', 'Confirm');
  await phone.press('button', 'VISA ****4242');
  await completePaymentPage(phone, 'paid');
  await phone.see('Thank you for your order');
  await phone.see('HK$176.00');
  // An empty code shows that the payment has ended the visit, so the app no longer orders for the
  // table.
  expect(phone.getState().orderMethod.orderMethod.code).toBe('');

  // After the payment, the cart tab shows the regular cart instead of the dine-in basket. Open the tab to
  // check that the cart screen loads.
  await phone.press('tab', /^Cart/);
  await phone.see('Your cart is empty.');
});

test("restores a guest's basket and an unconfirmed order after a restart", async () => {
  const phone = await startPhone({ link: '/ot/v/?t=tbl&u=K01-05' });
  await phone.press('button', 'Continue as Guest');
  await addToBasket(phone, NOODLES_ID);

  // The restart gets no table link, so the app has to restore the table and the basket without
  // one.
  await phone.restart();
  phone.openLink('/shop');
  await phone.press('button', 'View Cart');
  await phone.see('Barbecued pork noodles');
  // The order reaches the server, but the app never gets the response. The second rule stops it
  // from finding out by loading the cart, so it can only say that the order may have arrived.
  const rules = [
    { method: 'PUT', path: 'carts/*', loseResponse: true },
    { path: 'carts/*', drop: true },
  ];
  await phone.callDevEndpoint('PUT', 'switches', { rules });
  await phone.press('button', 'Place Order');
  await phone.see(/may have reached the kitchen/);

  // Restart while the cart requests still fail, so that the app can't settle the order before it
  // is closed.
  await phone.restart();
  await phone.callDevEndpoint('PUT', 'switches', { rules: [] });
  phone.openLink('/cart');
  await phone.see('Thank You!');
  await phone.see('Table 5');
  // The dish has moved from the basket to the placed order: 0 items are waiting to be ordered, but
  // the cart still holds 1. A total of 2 would mean that the dish was ordered twice.
  expect(phone.getState().cart).toMatchObject({ dineInTotalItems: 0, totalItems: 1 });

  await phone.press('checkbox');
  await phone.press('button', 'Continue to Payment');
  // Skipping this step doesn't lead to an online payment. The guest is sent to the staff and then
  // returns to the placed order.
  await phone.press('button', 'Skip');
  await phone.see(/ask our staff for the bill/);
  await phone.press('button', 'OK');
  await phone.waitForRoute('DineInOrderPlaced');
});

test('returns to the table and keeps the basket when a diner registers', async () => {
  const phone = await startPhone({ link: '/ot/v/?t=tbl&u=K01-05' });
  await phone.waitForRoute('ShopHome');
  await addToBasket(phone, NOODLES_ID);
  phone.openLink('/shop');
  await phone.press('button', 'Sign In');
  await phone.press('button', 'New here? Sign up');
  await phone.type('Mobile Number', '00000009');
  await phone.press('button', 'Continue');
  await phone.press('button', 'Choose');
  await phone.register();
  // Wait for this text before opening the cart, because it shows that the registration has
  // finished.
  await phone.see(/Your membership discount/);
  await phone.press('button', 'View Cart');
  // The dish was added before the registration, so it is here only if the basket has passed to the
  // new member.
  await phone.see('Barbecued pork noodles');
});

test('reports and removes unordered items when staff close the table', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/ot/v/?t=tbl&u=K01-05' });
  await phone.waitForRoute('ShopHome');
  await addToBasket(phone, NOODLES_ID);
  await placeOrder(phone);
  await phone.see('Thank You!');
  await phone.press('checkbox');
  await phone.press('button', 'Continue to Payment');
  await phone.press('button', 'Confirm');
  // Only find the payment method, without pressing it. The payment is then started but not
  // completed, and has to be cancelled after the restart before another dish can be added.
  await phone.find('button', 'VISA ****4242');

  await phone.restart();
  phone.openLink('/shop');
  await phone.press('button', 'Cancel Payment');
  await addToBasket(phone, CURRY_ID);
  const cartId = phone.getState().cart.cartIds.dine_in;
  // Staff move the party from table 5 to 12B. The cart stores the new table both as a whole and
  // split into the number 12 and the letter B, and the cart screen has to show "12B".
  const meta = { dineInTableNumber: '12', dineInTableSubNumber: 'B' };
  await phone.callDevEndpoint('PUT', `records/carts/${cartId}`, { table: 'K01-12B', meta });
  phone.openLink('/cart');
  await phone.see('12B');

  await phone.callDevEndpoint('POST', 'staff/tables/K01-12B/close', { withOrder: false });
  await phone.press('button', 'Place Order');
  // The noodles were ordered earlier, so the curry is the dish that has to follow "not ordered:".
  await phone.see(/not ordered: Vegetable curry with rice/);
  await phone.press('button', 'OK');
  await phone.see('Thank you for dining with us!');
  phone.openLink('/ot/v/?t=tbl&u=K01-05');
  await phone.waitForRoute('ShopHome');
  // The same table starts again with an empty basket, so the curry from the closed visit must not
  // come back.
  expect(phone.getState().cart.dineInTotalItems).toBe(0);
});

test('replaces the bill with the thank-you screen if the diner has paid at the till', async () => {
  const phone = await startPhone({ link: '/ot/v/?t=tbl&u=K01-05' });
  await phone.waitForRoute('ShopHome');
  await addToBasket(phone, NOODLES_ID);
  await placeOrder(phone);
  await phone.see('Thank You!');
  // Nothing changes during the first absence, so the bill has to stay. The table is closed in
  // connection with the second, longer one, and the bill then has to give way.
  await phone.returnLater(1);
  // "Thank You!" was on the screen before the absence. Without this wait, the next line could
  // match it before the app has finished its updates.
  await phone.waitUntilIdle();
  await phone.see('Thank You!');
  await phone.returnLater(20, () =>
    phone.callDevEndpoint('POST', 'staff/tables/K01-05/close', { withOrder: true }),
  );
  await phone.see('Thank you for dining with us!');
});

test('shows that the meal is over even if the paid order fails to load', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/ot/v/?t=tbl&u=K01-05' });
  await phone.waitForRoute('ShopHome');
  // The app can still learn that the table is closed, but every request for the paid order by its
  // reference number fails.
  const rules = [{ path: 'orders/by_reference_number/*', drop: true }];
  await phone.callDevEndpoint('PUT', 'switches', { rules });
  await phone.returnLater(1, () =>
    phone.callDevEndpoint('POST', 'staff/tables/K01-05/close', { withOrder: true }),
  );
  await phone.press('button', 'Continue');
  await phone.see('Thank you for dining with us!');
});

/** Returns to the app with a link after the diner has paid at the till. */
async function followLinkAfterMeal(phone: Phone, link: string) {
  // The order of these steps matters. Pending requests finish first, so that none of them reports
  // the closed table early. The table closes while the app is in the background, and the link
  // arrives before the app becomes active, so the app has to handle both on its return.
  await phone.waitUntilIdle();
  phone.setAppState('background');
  await phone.callDevEndpoint('POST', 'staff/tables/K01-05/close', { withOrder: true });
  phone.openLink(link);
  phone.setAppState('active');
  await phone.waitUntilIdle();
}

test('opens the next table from a link after the meal', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/ot/v/?t=tbl&u=K01-05' });
  await phone.waitForRoute('ShopHome');
  await followLinkAfterMeal(phone, '/ot/v/?t=tbl&u=K01-12B');
  await phone.press('button', 'Confirm');
  await phone.waitForRoute('ShopHome');
  // The link names the table as K01-12B, but the state holds only the part after the hyphen.
  expect(phone.getState().orderMethod.orderMethod.table).toBe('12B');
});

test('keeps the next cart if the customer returns from a linked product to the old bill', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/ot/v/?t=tbl&u=K01-05' });
  await phone.waitForRoute('ShopHome');
  await addToBasket(phone, NOODLES_ID);
  await placeOrder(phone);
  await phone.see('Thank You!');
  await followLinkAfterMeal(phone, '/shop/product/1009');
  await phone.waitForRoute('ProductDetail');
  await phone.press('button', 'Add to Cart');
  // A total of 1 means that the noodles from the finished meal are gone and only the linked
  // product is in the cart.
  await phone.waitFor(() => expect(phone.getState().cart.totalItems).toBe(1));
  await phone.goBack();
  await phone.waitForRoute('ShopHome');
  // Going back leads to the shop instead of the old bill. Check the total again, because clearing
  // up after the meal must not empty the new cart.
  expect(phone.getState().cart.totalItems).toBe(1);
});

/** Orders a dish at a table, and opens the payment page of a wallet. */
async function startWalletPayment() {
  const phone = await startPhone({ customer: 'Every Member', link: '/ot/v/?t=tbl&u=K01-05' });
  await phone.waitForRoute('ShopHome');
  await addToBasket(phone, NOODLES_ID);
  await placeOrder(phone);
  await phone.press('checkbox');
  await phone.press('button', 'Continue to Payment');
  await phone.press('button', 'Confirm');
  await phone.press('button', 'Mobile wallet');
  await phone.waitForRoute('HtmlPaymentForm');
  await phone.waitUntilIdle();
  const { records } = await phone.callDevEndpoint('GET', 'records/orders');
  // Relies on the first record being the order that was just placed. The ID lets a test settle the
  // payment, and the return URL is the link that leads from the payment page back to the app.
  const { id, return_url: returnUrl } = records[0].payment_requests[0];
  return { phone, id, returnUrl };
}

test('opens the paid order from the home page if the app was terminated during the payment', async () => {
  const { phone, id } = await startWalletPayment();
  await phone.callDevEndpoint('POST', `pay/${id}/paid`);
  // Restart without the return URL, so that the app has to discover the completed payment by
  // itself.
  await phone.restart();
  await phone.see('Thank you for your order');
});

test('keeps the home page open if the diner has already seen the paid order', async () => {
  const { phone, id, returnUrl } = await startWalletPayment();
  await phone.callDevEndpoint('POST', `pay/${id}/paid`);
  await phone.restart(returnUrl);
  await phone.see('Status: Completed');
  await phone.press('tab', 'Home');
  await phone.waitFor(() => expect(phone.getState().orderMethod.orderMethod.table).toBe(''));
  // The home page is already open at this point. Let all requests finish before checking the
  // route, or a late jump back to the paid order would go unnoticed.
  await phone.waitUntilIdle();
  await phone.waitForRoute('Home');
});

test.each([
  ['offers to retry a failed payment if the return URL reports the failure', '&failed=1'],
  ["offers to retry a failed payment even if the return URL doesn't contain the result", ''],
])('%s', async (_title, resultParam) => {
  const { phone, id, returnUrl } = await startWalletPayment();
  await phone.callDevEndpoint('POST', `pay/${id}/failed`);

  // The parameter is appended with "&", so the return URL must already contain a query string.
  await phone.restart(returnUrl + resultParam);
  // Without the parameter, the app has to get the result from the server, and it shows the bank's
  // message first. With "&failed=1", the test goes straight on to the retry.
  if (!resultParam) {
    await phone.see('The bank has refused this card.');
    await phone.press('button', 'OK');
  }
  await phone.press('button', 'Continue Payment');
  await phone.find('button', 'Mobile wallet');
});

test("asks for confirmation before claiming an order's points or changing tables, even if the same link is opened twice", async () => {
  const phone = await startPhone({ customer: 'Every Member', link: 'zorvik://or/OR-READY' });
  // Expects the link to have been opened once already. The question has to remain after the second
  // opening, so the repeated link must neither answer it nor close it.
  const openLinkAgain = async (link: string, question: string) => {
    await phone.see(question);
    phone.openLink(link);
    await phone.waitUntilIdle();
    await phone.see(question);
  };
  await openLinkAgain('/or/OR-READY', 'Claim Rewards Points');
  await phone.press('button', 'Cancel');
  phone.openLink('/ot/v/?t=tbl&u=K01-05');
  await phone.waitForRoute('ShopHome');
  await addToBasket(phone, NOODLES_ID);

  phone.openLink('/ot/v/?t=tbl&u=K01-12B');
  await openLinkAgain('/ot/v/?t=tbl&u=K01-12B', 'New location: Lanvoy Kitchen Sheung Wan – Table 12B');
  await phone.press('button', 'Cancel');
  // `addToBasket` left the product page open. Cancelling has to keep both this page and table 5.
  await phone.waitForRoute('ProductDetail');
  expect(phone.getState().orderMethod.orderMethod.table).toBe('5');
  // Close the other table, which the member has not switched to. Its order must not be assigned to the
  // member.
  const otherOrder = await phone.callDevEndpoint('POST', 'staff/tables/K01-12B/close', { withOrder: true });
  const { records } = await phone.callDevEndpoint('GET', 'records/orders');
  // `user_id` comes after the spread, so the check requires null whatever the closed order
  // contained.
  expect(records[0]).toMatchObject({ ...otherOrder, user_id: null });

  phone.openLink('/ot/v/?t=tbl&u=K01-12B');
  await phone.press('button', 'Confirm');
  await phone.waitForRoute('ShopHome');
  // The noodles were added at table 5 and never ordered, so the basket has to move to table 12B
  // with its 1 item.
  expect([phone.getState().orderMethod.orderMethod.table, phone.getState().cart.dineInTotalItems]).toEqual([
    '12B',
    1,
  ]);
});

test("doesn't open a table from a link if the table's QR code has to be scanned in the app", async () => {
  const phone = await startPhone();
  // The first test scans the same `t=stc` code with the camera and gets into the shop. Opened as a
  // link, it must only bring up a dialog and leave the table unset.
  phone.openLink('/ot/v/?t=stc&u=K01-05');
  await phone.waitForRoute('ModalDialog');
  await phone.goBack();
  await phone.waitForRoute('Home');
  expect(phone.getState().orderMethod.orderMethod.table).toBe('');
});
