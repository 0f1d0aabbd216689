/*
 * Exercises the whole purchase over HTTP: carts, checkout, payments, orders, loyalty points and
 * addresses. The usual path is to create a cart, send it a batch of actions, isolate a copy by
 * checksum, check out that copy and start a payment for the resulting order, whose outcome is then
 * simulated with a further request. The helpers read the shared `headers` when they are called, so
 * a test changes the current customer by assigning that variable. Data is reset and the member
 * signed in again before each test, which is why fixed IDs, prices and balances can be expected.
 */
import dayjs from 'dayjs';
import { type Json, setupTestServer } from './testing';

const shop = setupTestServer();

/**
 * Empty headers make the following requests those of a guest. Tests can leave this changed,
 * because `beforeEach` assigns it again.
 */
let headers: Record<string, string>;

async function signIn(email = 'member') {
  const session = { approach: 'email', email: `${email}@example.com`, password: 'shop-server' };
  const data = await shop.fetchData('POST sessions', { body: { data: { session } } });
  return { 'x-auth-token': data.session.auth_token };
}

// The reset comes before the sign-in, so that the token is issued on the fresh data.
beforeEach(async () => {
  await shop.send('POST /dev/reset', { body: {} });
  headers = await signIn();
});

/**
 * Sends no channel, even for products that are then added to a `take_away` cart. An unknown code
 * makes this throw, because there is no first SKU to read.
 */
const getSkuId = async (code: string) => (await shop.fetchData(`GET skus?code_eq=${code}`)).skus[0].id;

const createCart = async (channel = 'ecom', cart = {}) =>
  (await shop.fetchData('POST carts', { channel, headers, body: { data: { cart } } })).cart;

/**
 * Returns the raw response instead of unwrapped data, so that tests can inspect rejected batches
 * as well. Only the cart's ID is used, so an outdated cart object will do, but the channel has to
 * be passed again for a cart that was created in another one.
 */
const updateCart = (cart: Json, actions: Json[], channel = 'ecom') =>
  shop.send(`PUT carts/${cart.id}`, { channel, headers, body: { batch_update_mode: 2, data: { actions } } });

/**
 * `extraFields` is spread last so that it can replace the defaults, as the main product of a set
 * menu does with `action_type`.
 */
const createAddAction = async (code: string, quantity = 1, extraFields = {}) => ({
  action_type: 'update_cart_line_property',
  sku_id: await getSkuId(code),
  quantity,
  ...extraFields,
});

/**
 * The API sends prices as strings such as '98.0', so they are converted to numbers. The order is
 * subtotal, delivery fee, service charge, total.
 */
const getPrices = ({ body }: { body: Json }) => {
  const { subtotal_price, delivery_fee, service_charge, total_price } = body.data.cart.price_details;
  return [subtotal_price, delivery_fee, service_charge, total_price].map(Number);
};

test('merges repeated additions of a product into one line, and removes the line when its quantity is 0', async () => {
  const cart = await createCart();
  const firstResponse = await updateCart(cart, [await createAddAction('MUG-01', 2)]);
  expect(getPrices(firstResponse)).toEqual([196, 0, 0, 196]);
  // Without a `quantity_mode`, the quantity is added to the existing line: 2 + 1 gives 3 mugs, and
  // 3 × 98 is 294.
  const updatedCart = (await updateCart(cart, [await createAddAction('MUG-01')])).body.data.cart;
  expect(updatedCart.cart_line_properties).toMatchObject([
    { quantity: 3, is_main_property: true, price_details: { main_property_total_price: '294.0' } },
  ]);
  // The checksum has to follow the contents, because isolating a cart relies on it to detect
  // outdated copies.
  expect(updatedCart.checksum).not.toBe(firstResponse.body.data.cart.checksum);
  const { id } = updatedCart.cart_line_properties[0];
  // With the mode `fixed`, the quantity replaces the old one instead of being added, so 0 empties
  // the line.
  const lastResponse = await updateCart(cart, [
    { action_type: 'update_cart_line_property', id, quantity: 0, quantity_mode: 'fixed' },
  ]);
  expect(lastResponse.body.data.cart.cart_line_properties).toEqual([]);
});

test('embeds related records only if the request lists them in `includes`', async () => {
  const { id } = await createCart();
  await updateCart({ id }, [await createAddAction('MUG-01')]);
  // Without further arguments, `includes` is an empty list, which differs from leaving the option
  // out: other tests omit it and do receive the cart's lines.
  const fetchRecord = (route: string, ...includes: string[]) =>
    shop.fetchData(`GET ${route}`, { headers, includes });

  const plainCart = (await fetchRecord(`carts/${id}`)).cart;
  expect(plainCart).toMatchObject({ id, state: 'open' });
  expect(plainCart).not.toHaveProperty('cart_line_properties');

  // Each path opens one level only. `price_details` applies to the cart and not to its lines, and
  // `cart_line_properties.sku` brings in the SKU without its product.
  const { cart } = await fetchRecord(
    `carts/${id}`,
    'cart_line_properties',
    'cart_line_properties.sku',
    'price_details',
  );
  const [line] = cart.cart_line_properties;
  expect(cart.price_details.total_price).toBe('98.0');
  expect(line).not.toHaveProperty('price_details');
  expect(line.sku).toHaveProperty('code');
  expect(line.sku).not.toHaveProperty('product');

  const [order] = (await fetchRecord('orders', 'orders.shipments')).orders;
  expect(order.shipments[0]).not.toHaveProperty('delivery_type');
  expect(order).not.toHaveProperty('payment_requests');

  const [token] = (await fetchRecord('coupon_tokens', 'coupon')).coupon_tokens;
  expect(token.coupon).not.toHaveProperty('images');

  const [plainSku] = (await fetchRecord('skus')).skus;
  // Comparing the keys as an array fixes their order and also fails on any additional field.
  expect(Object.keys(plainSku)).toEqual([
    'id',
    'code',
    'product_id',
    'color_option_id',
    'size_option_id',
    'currency_code',
  ]);
  const [sku] = (await fetchRecord('skus', 'checkout_settings', 'product', 'products.price_details')).skus;
  expect(sku).toMatchObject({ not_allowed_to_checkout: false, product: { sell_price: '480.0' } });
  expect(sku.product).not.toHaveProperty('brands');
});

test('charges add-ons for each unit of the main product, and removes the add-ons with the main product', async () => {
  const cart = await createCart('take_away');
  // The lines form a chain through their identifiers: medium belongs to steak, and steak to the
  // main product. `fixed` makes the batch repeatable, since sending it again sets the same
  // quantities.
  const sharedFields = { group_uuid: 'g', quantity_mode: 'fixed' };
  const actions = [
    await createAddAction('SET-LUNCH', 2, {
      ...sharedFields,
      identifier_uuid: 'main',
      action_type: 'add_main_cart_line_property',
    }),
    await createAddAction('ADD-STEAK', 1, {
      ...sharedFields,
      identifier_uuid: 'steak',
      parent_identifier_uuid: 'main',
      product_addon_id: 3,
    }),
    await createAddAction('ADD-MEDIUM', 1, {
      ...sharedFields,
      identifier_uuid: 'medium',
      parent_identifier_uuid: 'steak',
      product_addon_id: 6,
    }),
  ];
  const firstResponse = await updateCart(cart, actions, 'take_away');
  const secondResponse = await updateCart(cart, actions, 'take_away');
  // One set costs 108 plus 38 for the steak, and two sets make 292. The medium option adds nothing
  // to the price. The second response must match the first, or the repeated batch would have
  // doubled the quantities.
  expect([getPrices(firstResponse), getPrices(secondResponse)]).toEqual([
    [292, 0, 0, 292],
    [292, 0, 0, 292],
  ]);
  const [mainLine, steakLine, mediumLine] = secondResponse.body.data.cart.cart_line_properties;
  expect(mainLine.price_details).toMatchObject({
    main_property_unit_price: '108.0',
    cart_line_property_group_total_price: '292.0',
  });
  // A main product with add-ons reports a total for its group instead, unlike the single mug in
  // the first cart test.
  expect(mainLine.price_details.main_property_total_price).toBeUndefined();
  // The steak was added with quantity 1, but it is charged once for each of the two set menus.
  expect([
    steakLine.calculation_quantity,
    steakLine.price_details.property_unit_price,
    mediumLine.product_addon.id,
  ]).toEqual([2, '38.0', 6]);
  // Addresses the line by the identifier that the client chose rather than by its ID. Only the
  // main product is named, yet its add-ons must disappear too.
  const removeAction = {
    action_type: 'update_cart_line_property',
    identifier_uuid: 'main',
    quantity: 0,
    quantity_mode: 'fixed',
  };
  expect((await updateCart(cart, [removeAction], 'take_away')).body.data.cart.cart_line_properties).toEqual(
    [],
  );
});

test("applies none of a batch's actions if one is rejected, and reports every rejected action", async () => {
  const cart = await createCart();
  const actions = [
    await createAddAction('MUG-01'),
    await createAddAction('VASE-01'),
    { action_type: 'update_cart_line_property', sku_id: 1, quantity: 1 },
  ];
  const { status, body } = await updateCart(cart, actions);
  // The code of the whole response is that of the first rejected action, while
  // `batch_action_errors` lists both rejected ones and echoes their parameters.
  expect([status, body.code]).toEqual([422, 20704]);
  expect(body.batch_action_errors).toMatchObject([
    { error_code: 20704, source: { action_type: 'update_cart_line_property', action_params: actions[1] } },
    { error_code: 20500, source: { action_params: actions[2] } },
  ]);
  // Reads the cart again to make sure that the mug, which was acceptable on its own, was not saved
  // either.
  expect((await shop.fetchData(`GET carts/${cart.id}`, { headers })).cart.cart_line_properties).toEqual([]);
});

test('rejects an add-on if its parent product is not in the cart', async () => {
  const orphanAction = {
    ...(await createAddAction('MUG-01')),
    parent_identifier_uuid: 'unknown',
    product_addon_id: 3,
  };
  const { body } = await updateCart(await createCart(), [orphanAction]);
  expect(body.batch_action_errors).toMatchObject([{ error_code: 422 }]);
});

// A mug costs 98. Six of them make 588, which passes the limit of 500 and drops the fee of 40,
// while three make 294 plus 60 for the selected day.
test.each<[string, number, Json, number[], string[]]>([
  ['standard delivery', 1, { courier_service_id: 1 }, [98, 40, 0, 138], []],
  ['free standard delivery from HK$500', 6, { courier_service_id: 1 }, [588, 0, 0, 588], []],
  [
    'delivery on a selected day',
    3,
    { courier_service_id: 2 },
    [294, 60, 0, 354],
    ['delivery_date', 'delivery_time_slot_id'],
  ],
  ['store pickup', 1, { pickup_store_id: 101, delivery_type: 'collect_at_store' }, [98, 0, 0, 98], []],
])('calculates the price with %s', async (_, quantity, shipment, expected, requiredDateFields) => {
  const cart = await createCart();
  const result = await updateCart(cart, [
    await createAddAction('MUG-01', quantity),
    { action_type: 'update_cart_shipment', ...shipment },
  ]);
  expect(getPrices(result)).toEqual(expected);
  const [{ required_fields }] = result.body.data.cart.cart_shipments;
  // Looks only at fields for a date or time slot, so other required fields can change without
  // affecting this test.
  expect(required_fields.filter((name: string) => /date|slot/.test(name))).toEqual(requiredDateFields);
});

test('charges members the price for their rank, and guests the regular price', async () => {
  const action = [await createAddAction('SHIRT-01-white-M')];
  expect(getPrices(await updateCart(await createCart(), action))[0]).toBe(420);
  // Cleared before the second cart is created, so that both the creation and the update are made
  // as a guest. The same shirt then costs 480 instead of 420.
  headers = {};
  expect(getPrices(await updateCart(await createCart(), action))[0]).toBe(480);
});

test("merges the guest cart into the member's cart after sign-in, but refuses to merge another member's cart", async () => {
  // The guest cart has to be created without the member's token, so the token is kept aside and
  // restored for the merge.
  const memberHeaders = headers;
  headers = {};
  const guestCart = await createCart();
  await updateCart(guestCart, [await createAddAction('MUG-01')]);
  headers = memberHeaders;
  const mergedCart = await createCart('ecom', { merging_cart_id: guestCart.id });
  expect(mergedCart).toMatchObject({ is_guest: false, cart_line_properties: [{ quantity: 1 }] });
  // Once merged, the guest cart can no longer be read, not even by the guest.
  expect((await shop.send(`GET carts/${guestCart.id}`)).body.code).toBe(21015);
  headers = await signIn('friend');
  // Another member gets the same 404 as for a cart that does not exist, both when reading the cart
  // and when trying to merge it.
  expect((await shop.send(`GET carts/${mergedCart.id}`, { headers })).body.code).toBe(404);
  const response = await shop.send('POST carts', {
    headers,
    body: { data: { cart: { merging_cart_id: mergedCart.id } } },
  });
  expect(response.body.code).toBe(404);
});

/**
 * Fills a cart with two mugs and the given actions, then isolates a copy of it, which is what gets
 * checked out. On the way it checks that an outdated checksum is refused. The checksum comes from
 * the last update, so all changes must be in `actions`: a later one would make it outdated.
 */
async function createCartWithCopy(actions: Json[]) {
  const cart = await createCart();
  const { checksum } = (await updateCart(cart, [await createAddAction('MUG-01', 2), ...actions])).body.data
    .cart;
  expect(
    (
      await shop.send(`POST carts/${cart.id}/isolate`, {
        headers,
        body: { data: { cart: { checksum: 'old' } } },
      })
    ).body.code,
  ).toBe(30102);
  const copy = (
    await shop.fetchData(`POST carts/${cart.id}/isolate`, { headers, body: { data: { cart: { checksum } } } })
  ).cart;
  return { cart, copy };
}

/**
 * The ID and the checksum must come from the same cart object, normally the isolated copy. The raw
 * response is returned because many tests expect a refusal.
 */
const checkOut = ({ id, checksum }: Json) =>
  shop.send(`POST carts/${id}/checkout`, { headers, body: { data: { cart: { checksum }, order: {} } } });

/**
 * Gives the date in the local time zone of the test process. The table below calls it while the
 * tests are being defined, not while they run.
 */
const getTomorrow = () => dayjs().add(1, 'day').format('YYYY-MM-DD');

const deliveryAction = { action_type: 'update_cart_shipment', delivery_address_id: 1, courier_service_id: 1 };

test('reports all details that are missing from the cart at checkout', async () => {
  const { copy } = await createCartWithCopy([]);
  const { body } = await checkOut(copy);
  // The first entry is skipped, and the comparison covers the individual problems after it. Both
  // must be reported together rather than one per attempt.
  expect(body.errors.slice(1).map((error: Json) => [error.error_code, error.source.type])).toEqual([
    [20603, 'Cart'],
    [20604, 'Cart'],
  ]);
});

test.each<[string, Json]>([
  [
    "a subtotal below the courier's minimum",
    { ...deliveryAction, courier_service_id: 2, delivery_date: getTomorrow(), delivery_time_slot_id: 1 },
  ],
  ['an unknown billing address', { action_type: 'update_cart', billing_address_id: 9999 }],
])('rejects the checkout of a cart with %s', async (_, action) => {
  // The case's action comes last, so its courier replaces the standard one. Isolating the cart
  // still succeeds; only the checkout refuses it.
  const { copy } = await createCartWithCopy([deliveryAction, action]);
  expect((await checkOut(copy)).body.code).toBe(422);
});

test('creates only one order from two copies of a cart', async () => {
  const { cart, copy } = await createCartWithCopy([deliveryAction]);
  // The second copy is made from the cart's current checksum, so both copies are valid until one
  // of them is checked out.
  const { checksum } = (await shop.fetchData(`GET carts/${cart.id}`, { headers })).cart;
  const body = { data: { cart: { checksum } } };
  const otherCopy = (await shop.fetchData(`POST carts/${cart.id}/isolate`, { headers, body })).cart;
  const { order } = (await checkOut(copy)).body.data;
  // The refusal changes as the order progresses: the other copy is first blocked by the pending
  // order, and after the bank transfer has started it gets a different code.
  expect((await checkOut(otherCopy)).body.code).toBe(20302);
  const bankTransfer = order.available_payment_providers.find(
    (provider: Json) => provider.payment_provider_internal_code === 'bank_transfer',
  );
  await startPayment(order, bankTransfer.id);
  expect((await checkOut(otherCopy)).body.code).toBe(21015);
});

test('reserves stock and locks the cart for a pending order, and releases both when the order is declined', async () => {
  const { cart, copy } = await createCartWithCopy([deliveryAction]);
  const getStockLevel = async () => (await shop.fetchData('GET skus?code_eq=MUG-01')).skus[0].stock_level;
  // Compares against the level at the start instead of a fixed number, so the sample stock can
  // change freely.
  const initialStock = await getStockLevel();
  const { order } = (await checkOut(copy)).body.data;
  // The total is two mugs at 98 plus the delivery fee of 40.
  expect(order).toMatchObject({
    state: 'pending',
    payment_state: 'payment_pending',
    price_details: { total_price: '236.0' },
    is_checkout_operator: true,
  });
  expect(await getStockLevel()).toBe(initialStock - 2);
  const lockedCart = (await shop.fetchData(`GET carts/${cart.id}`, { headers })).cart;
  // The original cart, not only the copy, points to the pending order. Changing the cart and
  // checking out again are refused with the same code while it does.
  expect(lockedCart.await_confirm_order.reference_number).toBe(order.reference_number);
  expect((await updateCart(cart, [await createAddAction('MUG-01')])).body.code).toBe(20302);
  expect((await checkOut(copy)).body.code).toBe(20302);

  const path = `PUT orders/by_reference_number/${order.reference_number}`;
  const declinedOrder = (await shop.fetchData(path, { headers, body: { data: { __try_decline_order: {} } } }))
    .order;
  expect([declinedOrder.state, declinedOrder.payment_state, await getStockLevel()]).toEqual([
    'declined',
    'payment_cancelled',
    initialStock,
  ]);
  // The same copy with its old checksum can be checked out again, so declining must leave the cart
  // as it was.
  expect((await checkOut(copy)).status).toBe(200);
});

/**
 * The amount defaults to the order's total, and `extraFields` can override it to simulate a
 * changed request. Earlier tests can use this constant because their callbacks run only after the
 * whole module has loaded.
 */
const startPayment = (order: Json, paymentProviderId: number, extraFields = {}) =>
  shop.send('POST payment_requests', {
    headers,
    body: {
      data: {
        payment_request: {
          amount: order.price_details.total_price,
          order_id: order.id,
          payment_provider_id: paymentProviderId,
          ...extraFields,
        },
      },
    },
  });

/**
 * Produces a pending order with a total of 236 for the signed-in member. It reads `body.data`
 * directly, so a refused checkout makes it throw.
 */
const placeOrder = async () =>
  (await checkOut((await createCartWithCopy([deliveryAction])).copy)).body.data.order;

test('rejects a payment form with changed fields, and accepts another payment after a failed one', async () => {
  const order = await placeOrder();
  expect((await startPayment(order, 1, { amount: '1.0' })).status).toBe(422);
  const paymentRequest = (await startPayment(order, 1, { generate_payment_token: true })).body.data
    .payment_request;
  const { pay_url: url, pay_params: fields } = paymentRequest.payment_data;
  // `URLSearchParams` sends the fields form-encoded, as the browser would submit the payment form.
  const submitForm = (body: Json) => fetch(url, { method: 'POST', body: new URLSearchParams(body) });
  expect((await submitForm(fields)).status).toBe(200);
  // A single field that differs from the issued ones is enough for a rejection, even though all
  // the others are unchanged.
  expect((await submitForm({ ...fields, note: 'Gift ' })).status).toBe(422);

  const fetchOrder = async () => (await shop.fetchData(`GET orders/${order.id}`, { headers })).order;
  // Posting to `/failed` or `/paid` below the payment URL plays the part of the customer finishing
  // the payment page.
  await fetch(`${url}/failed`, { method: 'POST' });
  const failedOrder = await fetchOrder();
  expect([
    failedOrder.state,
    failedOrder.payment_state,
    failedOrder.payment_requests[0].error_messages.length,
  ]).toEqual(['pending', 'payment_failed', 1]);
  // The failed payment leaves the order pending, which is what allows a second request. The order
  // lists its payments newest first, so the completed one precedes the failed one.
  const secondRequest = (await startPayment(order, 4)).body.data.payment_request;
  await fetch(`${secondRequest.payment_data.pay_url}/paid`, { method: 'POST' });
  expect(await fetchOrder()).toMatchObject({
    state: 'confirmed',
    payment_state: 'payment_paid',
    can_cancel_order: true,
    payment_requests: [{ paid_amount: '236.0', state: 'completed' }, { state: 'failed' }],
  });
});

test('marks an order as paid after a card payment, but keeps a bank transfer pending', async () => {
  const order = await placeOrder();
  const { client_secret } = (await startPayment(order, 3)).body.data.payment_request.payment_data.pay_params;
  const settle = async (outcome: string) =>
    (await shop.send('POST /dev/payments/settle', { body: { clientSecret: client_secret, outcome } })).body
      .state;
  // Cancelling must leave the payment open, because the next line pays with the same client
  // secret.
  expect(await settle('cancelled')).toBe('payment_pending');
  expect(await settle('paid')).toBe('payment_paid');

  const otherOrder = await placeOrder();
  const { payment_data } = (await startPayment(otherOrder, 7)).body.data.payment_request;
  const { state, payment_state } = (await shop.fetchData(`GET orders/${otherOrder.id}`, { headers })).order;
  // A bank transfer has no payment page, so its payment data is empty. The order is reserved
  // although no money has arrived.
  expect([payment_data, state, payment_state]).toEqual([{}, 'reserved', 'payment_pending']);
});

test.each([
  ['reserves cash orders and no longer holds them for a payment', 8, [false, true]],
  ['holds orders with a bank transfer until the money arrives', 7, [true, true]],
])('%s', async (_title, providerId, expectedTimes) => {
  const order = await placeOrder();
  await startPayment(order, providerId);
  const { hold_at, reserved_at } = (await shop.fetchData(`GET orders/${order.id}`, { headers })).order;
  // The times themselves vary between runs, so only whether each is set gets compared: `hold_at`
  // first, then `reserved_at`.
  expect([hold_at, reserved_at].map(Boolean)).toEqual(expectedTimes);
});

test('sends the customer the bank account, amount and order number for a bank transfer', async () => {
  await shop.send('PUT /dev/records/users/1', { body: { email: '', phone: '+85200000001' } });
  await startPayment(await placeOrder(), 8);
  // The cash order is placed first to show that it sends nothing, so the first message read later
  // must belong to the bank transfer.
  expect((await shop.send('GET /dev/messages')).body.messages).toEqual([]);

  const order = await placeOrder();
  const { description } = order.available_payment_providers.find(({ id }: Json) => id === 7);
  expect(description).toContain('+85200000001');
  await startPayment(order, 7);
  const [{ to, kind, text }] = (await shop.send('GET /dev/messages')).body.messages;
  expect([to, kind]).toEqual(['+85200000001', 'SMS']);
  // The message shows two decimals, so a total of '236.0' must appear as HK$236.00.
  expect(text).toContain(`HK$${Number(order.price_details.total_price).toFixed(2)} to`);
  expect(text).toContain(order.cart_reference_number);
});

test('keeps the addresses of an order when the customer edits or deletes them, but updates carts', async () => {
  const openCart = await createCart();
  await updateCart(openCart, [deliveryAction]);
  const billingAction = { action_type: 'update_cart', billing_address_id: 1 };
  const { copy } = await createCartWithCopy([deliveryAction, billingAction]);
  const { order } = (await checkOut(copy)).body.data;
  // All 25 sample orders are spread over several pages by default, so a larger page is needed to
  // find this old one.
  const { orders } = await shop.fetchData('GET orders?page_size=99', { headers });
  const pastOrder = orders.find((item: Json) => item.reference_number === 'LV10001');
  const getAddresses = ({ shipments, billing_address }: Json) => [
    shipments[0].delivery_address,
    billing_address,
  ];
  expect(getAddresses(order)).toMatchObject([{ id: 1 }, { id: 1 }]);
  // Fetches both orders again and compares them with the addresses read before any edit. An order
  // must therefore keep its own copy of an address, while an open cart follows the saved record.
  const expectSameAddresses = async () => {
    for (const previousOrder of [order, pastOrder]) {
      const { order: currentOrder } = await shop.fetchData(`GET orders/${previousOrder.id}`, { headers });
      expect(getAddresses(currentOrder)).toEqual(getAddresses(previousOrder));
    }
  };
  const getCartAddress = async () =>
    (await shop.fetchData(`GET carts/${openCart.id}`, { headers })).cart.cart_shipments[0].delivery_address;

  // Edits the address used by the new order and the billing address of the past order, so that
  // each order has something to lose.
  for (const id of [1, pastOrder.billing_address.id]) {
    const body = { data: { delivery_address: { street_line_1: 'New building', is_billing: true } } };
    await shop.fetchData(`PUT delivery_addresses/${id}`, { headers, body });
  }
  await expectSameAddresses();
  expect(await getCartAddress()).toMatchObject({ id: 1, street_line_1: 'New building' });

  await shop.fetchData('DELETE delivery_addresses/1', { headers });
  await expectSameAddresses();
  // After the deletion the cart has no address left, whereas the orders checked just before still
  // show theirs.
  expect(await getCartAddress()).toBeNull();
});

test('returns all saved cards at once', async () => {
  // Each payment asks for a token so that its card is saved. The eight new cards join three from
  // the sample data, and all 11 must arrive without a page size in the request.
  for (let count = 0; count < 8; count += 1) {
    const { pay_url } = (await startPayment(await placeOrder(), 1, { generate_payment_token: true })).body
      .data.payment_request.payment_data;
    await fetch(`${pay_url}/paid`, { method: 'POST' });
  }
  const { payment_provider_tokens: cards } = await shop.fetchData('GET payment_provider_tokens', { headers });
  expect(cards).toHaveLength(11);
});

test('rejects payments with an unknown saved card or for a declined order', async () => {
  const order = await placeOrder();
  expect((await startPayment(order, 2, { mode: 'TOKEN', payment_provider_token_id: 999 })).status).toBe(422);

  // The payment request is made while the order is still pending and the order is declined
  // afterwards, so the response below arrives too late.
  const { id } = (await startPayment(order, 3)).body.data.payment_request;
  const decline = { data: { __try_decline_order: {} } };
  await shop.fetchData(`PUT orders/by_reference_number/${order.reference_number}`, {
    headers,
    body: decline,
  });
  const body = { data: { payment_response: { payment_request_id: id } } };
  expect((await shop.send('POST payment_responses', { headers, body })).status).toBe(422);
  // A late payment response must not bring the declined order back.
  expect((await shop.fetchData(`GET orders/${order.id}`, { headers })).order.state).toBe('declined');
});

test('serves a placeholder page instead of the web app when the payment page redirects to the shop', async () => {
  const response = await fetch(`${shop.url}/en-HK/checkout/`, { headers: { accept: 'text/html' } });
  expect(await response.text()).toContain('One moment');
});

test("adds points for a paid order, and upgrades the customer's rank", async () => {
  // At 900 each, two mugs make 1800 in one order, enough to lift the member to the next rank.
  await shop.send('PUT /dev/records/skus/MUG-01', { body: { sell_price: '900.0' } });
  const order = await placeOrder();
  const { pay_url } = (await startPayment(order, 4)).body.data.payment_request.payment_data;
  await fetch(`${pay_url}/paid`, { method: 'POST' });
  expect(
    (await shop.fetchData('GET users/1/loyalty_information', { headers })).loyalty_information,
  ).toMatchObject({
    total_loyalty_points: '5040.0',
    current_customer_rank: { code: 'gold' },
  });
});

test('refunds the money and points spent on a cancelled order, without counting the refund towards the next rank', async () => {
  // The bag is the part of this order that is paid for with points, next to mugs paid for with
  // money, so cancelling has to return both.
  const { copy } = await createCartWithCopy([deliveryAction, await createAddAction('BAG-01')]);
  const { order } = (await checkOut(copy)).body.data;
  const { pay_url } = (await startPayment(order, 4)).body.data.payment_request.payment_data;
  await fetch(`${pay_url}/paid`, { method: 'POST' });
  const getPoints = async () => {
    const { loyalty_information: loyalty } = await shop.fetchData('GET users/1/loyalty_information', {
      headers,
    });
    return [loyalty.total_loyalty_points, loyalty.next_customer_rank_points_required];
  };
  expect(await getPoints()).toEqual(['2976.0', '1524.0']);
  const path = `PUT orders/by_reference_number/${order.reference_number}`;
  await shop.fetchData(path, { headers, body: { data: { __cancel_order: {} } } });
  // Cancelling gives back 500 points, from 2976 to 3476. The points still required stay at 1524,
  // because returned points are not newly earned ones.
  expect(await getPoints()).toEqual(['3476.0', '1524.0']);
  const { order: cancelledOrder } = await shop.fetchData(
    `GET orders/${order.id}?includes=orders.payment_requests`,
    {
      headers,
    },
  );
  expect(cancelledOrder.payment_requests).toMatchObject([{ state: 'refunded' }]);
});

test("returns the sample member's orders, newest first", async () => {
  const { orders, orders_pagination: pagination } = await shop.fetchData('GET orders', { headers });
  // With 25 orders on three pages, the first page holds at least nine, so the eight compared below
  // all fit on it.
  expect([pagination.total_pages, pagination.total_count]).toEqual([3, 25]);
  expect(orders.map((order: Json) => `${order.reference_number} ${order.state}`).slice(0, 8)).toEqual([
    'LV10025 confirmed',
    'LV10024 confirmed',
    'LV10023 waiting_for_approval',
    'LV10022 confirmed',
    'LV10021 confirmed',
    'LV10020 reserved',
    'LV10019 reserved',
    'LV10018 completed',
  ]);
  expect((await shop.fetchData('GET order_items', { headers })).order_items_pagination.total_count).toBe(30);
  const times = orders.map((order: Json) => order.created_at);
  // `sort` changes an array in place, so a copy is sorted; otherwise the list would be compared
  // with itself.
  expect(times).toEqual([...times].sort().reverse());
  // Picks orders by their position in the list above: LV10025, LV10024, LV10021 and LV10020.
  // Adding a newer sample order would shift them all.
  const [readyOrder, tableOrder, , , shippedOrder, unpaidOrder] = orders;
  expect(readyOrder.shipments[0].store_pickup_qr_code_value).toMatch(/./);
  // A table order keeps its products in `order_line_properties`, as main product and add-ons, and
  // leaves `order_lines` empty.
  expect(tableOrder.shipments[0]).toMatchObject({
    order_lines: [],
    order_line_properties: [{ is_main_property: true }, {}, {}, {}, {}],
  });
  expect(tableOrder.price_details.service_charge).toBe('24.0');
  // The order is split into two shipments, and each line carries its own number of units that can
  // still be returned.
  expect(
    shippedOrder.shipments.map(({ order_lines }: Json) =>
      order_lines.map((line: Json) => line.returnable_quota),
    ),
  ).toEqual([[1, 2], [1]]);
  expect(unpaidOrder).toMatchObject({
    price_details: { total_price: '320.0' },
    payment_requests: [{ provider: 'newebpay' }],
  });
});

// The last column is the expected error code, and undefined means success. The order number may
// come directly or inside a scanned link, where the path around it and the query after it must be
// ignored.
test.each([
  [
    "adds an order to the member's account by its link",
    { raw_data: 'http://shop/or/OR-READY?x=1' },
    undefined,
  ],
  ['rejects an order that belongs to another member', { reference_number: 'OR-OTHER' }, 70014],
  ['rejects an order that cannot be added to an account yet', { reference_number: 'OR-EARLY' }, 70017],
  ['rejects an order that has not been imported yet', { reference_number: 'OR-IMPORT' }, 70018],
  ['rejects an unknown order number', { raw_data: 'hello' }, 404],
])('%s', async (_, data, code) => {
  const { body } = await shop.send('POST orders/assign_to_customer', { headers, body: { data } });
  expect(body.code).toBe(code);
});

test("validates an address by its country's rules, and keeps only one primary address", async () => {
  const address = {
    first_name: 'A',
    country: 'HK',
    state: '九龍',
    district: '旺角',
    street_line_1: '1 Willow Street',
    is_primary: true,
  };
  const createAddress = (delivery_address: Json) =>
    shop.send('POST delivery_addresses', { headers, body: { data: { delivery_address } } });
  // Only the district is invalid here, so no other field may be reported.
  const { errors } = (await createAddress({ ...address, district: '' })).body.errors[1].data.delivery_address;
  expect(Object.keys(errors)).toEqual(['district']);
  const { delivery_address } = (await createAddress(address)).body.data;
  // The address is stored with Chinese names for the state and district, but the formatted lines
  // use the English ones and run from the street to the country.
  expect(delivery_address.formatted_address_lines).toEqual([
    '1 Willow Street',
    'Mong Kok',
    'Kowloon',
    'Hong Kong',
  ]);
  const addresses = (await shop.fetchData('GET delivery_addresses?page_size=99', { headers }))
    .delivery_addresses;
  // The new address must take over as the primary one, so exactly its ID may remain after
  // filtering.
  expect(addresses.filter((item: Json) => item.is_primary).map((item: Json) => item.id)).toEqual([
    delivery_address.id,
  ]);
});
