/*
 * Follows take-away, delivery and shipped orders through checkout on a simulated phone. A link
 * selects the order method, and once ShopHome is open, openCheckout adds a product and continues
 * to the Checkout route. startDeliveryOrder covers the first part for deliveries, including the
 * address. Tests then change prices, carts or addresses on the server, move time forward or
 * restart the app, and check which of the customer's choices are kept, reset or reported.
 */
import { type Phone, startPhone } from './phone';

test('warns the customer if the total has changed since they opened checkout', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/order_method/takeAway?storeCode=K01' });
  // The store from the link must have reached the app's state before a product goes into the cart.
  await phone.waitFor(() => expect(phone.getState().orderMethod.orderMethod.store.code).toBe('K01'));
  await phone.waitForRoute('ShopHome');
  await openCheckout(phone, 1015);

  await phone.press('checkbox');
  await phone.press('button', 'Continue to Payment');
  // Without a time, the press only shows this warning. The checkbox must stay ticked, because the
  // test doesn't press it again before it continues.
  await phone.see('You must choose a Take-Away time to continue.');
  await phone.press('button', 'Ok');
  await phone.press('button', /^Take-Away Time/);
  await phone.press('radio', 'Now');

  await phone.press('button', 'Add Promo Code');
  // The code is in lower case here and in capitals in a later test. Both lead to HK$58.00, so the
  // case must not matter.
  await phone.type('Promo Code', 'welcome20', { submit: true });
  await phone.see('HK$58.00');
  // Changes the price on the server while the app still shows the old total, so the next press has
  // a difference to find.
  await phone.callDevEndpoint('PUT', 'records/skus/NOODLE-01', { sellPrice: 88 });
  await phone.press('button', 'Continue to Payment');
  await phone.see('The Total Has Changed');
  await phone.press('button', 'Ok');
  // The warning doesn't send the customer back. After Ok, the confirmation opens without another
  // press on Continue to Payment.
  await phone.waitForRoute('CheckoutOrderConfirmationModal');
});

test('asks for another take-away time if the customer confirms the order hours later', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/order_method/takeAway?storeCode=K01' });
  await phone.waitForRoute('ShopHome');
  await openCheckout(phone, 1015);
  await phone.press('button', /^Take-Away Time/);
  await phone.press('radio', /PM$/);
  await phone.press('checkbox');
  await phone.press('button', 'Continue to Payment');
  await phone.find('button', 'Confirm');
  // The test relies on the selected time being over after these three hours, because Confirm must
  // then refuse the order and clear the time.
  await phone.returnLater(3);
  await phone.press('button', 'Confirm');
  await phone.see(/some of your choices may have been reset/);
  await phone.press('button', 'OK');
  await phone.find('button', 'Take-Away Time, Choose a time');
});

test('restores the take-away time and the promo code at checkout after a restart', async () => {
  const phone = await startPhone({ customer: 'Every Member', link: '/order_method/takeAway?storeCode=K01' });
  await phone.waitForRoute('ShopHome');
  await openCheckout(phone, 1015);
  await phone.press('button', 'Add Promo Code');
  await phone.type('Promo Code', 'WELCOME20', { submit: true });
  await phone.see('HK$58.00');
  // The cart's meta is read next and written back in the loop. The app's own requests must have
  // finished by then, or this copy could be out of date and undo them.
  await phone.waitUntilIdle();

  const { records } = await phone.callDevEndpoint('GET', 'records/carts');
  const isolatedCart = records.find(({ state }: Record<string, string>) => state === 'isolated');
  // The phone's clock shows noon. Checkout keeps the first time, but resets the second time, which is in the
  // past.
  for (const [time, expectedTime] of [
    [new Date(2026, 5, 10, 12, 47), '12:47 PM'],
    [new Date(2026, 5, 10, 11, 47), 'Choose a time'],
  ]) {
    await phone.callDevEndpoint('PUT', `records/carts/${isolatedCart.id}`, {
      meta: { ...isolatedCart.meta, take_away_time: time },
    });
    // The new time exists only on the server so far. The restart makes the app load the cart again
    // instead of showing what it has in memory.
    await phone.restart();
    phone.openLink('/cart');
    await phone.press('button', 'Checkout');
    await phone.see('HK$58.00');
    await phone.find('button', `Take-Away Time, ${expectedTime}`);
  }

  await phone.restart();
  // Checking out again with another product drops the promo code, and the app must tell the
  // customer instead of silently charging more.
  await openCheckout(phone, 1016);
  await phone.see(/apply your promo code or coupon again/);
});

async function startDeliveryOrder(address: RegExp) {
  const phone = await startPhone({ customer: 'Every Member', link: '/order_method/delivery' });
  // The ^ belongs to the first alternative only. The pattern finds a label that starts with
  // "Choose" or one that contains "Address" anywhere.
  await phone.press('button', /^Choose|Address/);
  await phone.press('radio', address);
  await phone.press('button', 'Continue');
  await phone.press('button', 'Start Ordering');
  await phone.waitForRoute('ShopHome');
  return phone;
}

/**
 * Needs a signed-in customer, because Checkout would take a guest to a sign-in screen and the wait
 * for the Checkout route would fail. The message must appear before the cart opens, so that the
 * product is already in it.
 */
async function openCheckout(phone: Phone, productId: number) {
  phone.openLink(`/shop/product/${productId}`);
  await phone.press('button', 'Add to Cart');
  await phone.see('Added to your cart.');
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await phone.waitForRoute('Checkout');
}

test('keeps the delivery address and the restaurant for the next order', async () => {
  const phone = await startDeliveryOrder(/Lantern House/);
  // The address is selected only once, before the loop. The second round therefore passes only if
  // the first order has left both the address and the restaurant in place.
  for (const _ of ['first', 'second']) {
    await openCheckout(phone, 1015);
    await phone.see(/Lantern House/);
    // Check that the cart still has a restaurant. Without a restaurant, checkout doesn't offer this courier.
    await phone.find('radio', /^By bicycle/);
    await phone.press('checkbox');
    await phone.press('button', 'Continue to Payment');
    await phone.press('button', 'Confirm');
    await phone.press('button', 'Bank transfer');
    await phone.press('button', 'Place Order');
    await phone.waitForRoute('CheckoutComplete');
  }
});

test('keeps the selected delivery address after a cancelled payment, but resets it for the next order', async () => {
  const phone = await startPhone({
    customer: 'Every Member',
    link: '/order_method/ecom?storeCode=warehouse',
  });
  await phone.press('button', 'Start Shopping');
  await phone.waitForRoute('ShopHome');
  await openCheckout(phone, 1009);
  await phone.press('button', /^Delivery Address/);
  await phone.press('radio', /Temple House/);
  await phone.press('button', 'Continue');
  // The first round stops at the payment methods, restarts the app and cancels the payment, which
  // must bring back the form with the selected address. The second round leaves the loop at the
  // same point, so that the order can be paid in cash below.
  for (const isPaid of [false, true]) {
    await phone.see(/Temple House/);
    await phone.press('radio', /^Standard/);
    await phone.press('checkbox');
    await phone.press('button', 'Continue to Payment');
    await phone.press('button', 'Confirm');
    await phone.find('button', 'VISA ****4242');
    if (isPaid) continue;
    await phone.restart();
    phone.openLink('/cart');
    await phone.press('button', 'Checkout');
    await phone.press('button', 'Cancel Payment');
  }
  await phone.press('button', 'Cash');
  await phone.waitForRoute('CheckoutComplete');
  await phone.press('button', 'Continue');
  await phone.waitForRoute('ShopHome');
  await openCheckout(phone, 1045);
  // The address selected for the paid order must not carry over. The new checkout starts with the
  // customer's primary address again.
  await phone.see(/Ladder Court/);
  await phone.waitUntilIdle();

  // Change the customer's primary address. Checkout must then show the new primary address.
  await phone.callDevEndpoint('PUT', 'records/delivery_addresses/1', { isPrimary: false });
  // The old primary address was cleared first, so the customer doesn't have two of them between
  // the requests.
  await phone.callDevEndpoint('PUT', 'records/delivery_addresses/2', { isPrimary: true });
  await phone.restart();
  phone.openLink('/cart');
  await phone.press('button', 'Checkout');
  await phone.see(/Stone Mansions/);
});

test('switches to the restaurant that delivers to the new address', async () => {
  const phone = await startDeliveryOrder(/Ladder Court/);
  await openCheckout(phone, 1015);
  await phone.see('Lanvoy Kitchen Sheung Wan');
  await phone.press('button', /^Delivery Address/);
  await phone.press('radio', /Temple House/);
  await phone.press('button', 'Continue');
  await phone.see('Lanvoy Kitchen Jordan');

  // After a restart, the next checkout can only show the new address and restaurant if they were
  // stored outside the open screen.
  await phone.restart();
  await openCheckout(phone, 1016);
  await phone.see('Lanvoy Kitchen Jordan');
  await phone.see(/Temple House/);
  const { records } = await phone.callDevEndpoint('GET', 'records/carts');
  // Carts of other channels are left out. objectContaining compares just the two ids in each
  // shipment, but toEqual also compares the length, so a missing or an additional delivery cart
  // fails the test.
  const shipments = records
    .filter(({ channel }: Record<string, string>) => channel === 'delivery')
    .map(({ shipment }: Record<string, object>) => shipment);
  // Expect three carts: the original cart and the copy that each of the two checkouts has made.
  expect(shipments).toEqual(
    Array(3).fill(expect.objectContaining({ delivery_address_id: 3, pickup_store_id: 203 })),
  );
});
