import dayjs from 'dayjs';
import { type Json, setupTestServer } from './testing';

const shop = setupTestServer();

let headers: Record<string, string>;

async function signIn(email = 'member') {
  const session = { approach: 'email', email: `${email}@example.com`, password: 'shop-server' };
  const data = await shop.fetchData('POST sessions', { body: { data: { session } } });
  return { 'x-auth-token': data.session.auth_token };
}

beforeEach(async () => {
  await shop.send('POST /dev/reset', { body: {} });
  headers = await signIn();
});

const skuId = async (code: string) => (await shop.fetchData(`GET skus?code_eq=${code}`)).skus[0].id;

const newCart = async (channel = 'ecom', cart = {}) =>
  (await shop.fetchData('POST carts', { channel, headers, body: { data: { cart } } })).cart;

const change = (cart: Json, actions: Json[], channel = 'ecom') =>
  shop.send(`PUT carts/${cart.id}`, { channel, headers, body: { batch_update_mode: 2, data: { actions } } });

const add = async (code: string, quantity = 1, more = {}) => ({
  action_type: 'update_cart_line_property',
  sku_id: await skuId(code),
  quantity,
  ...more,
});

const prices = ({ body }: { body: Json }) => {
  const { subtotal_price, delivery_fee, service_charge, total_price } = body.data.cart.price_details;
  return [subtotal_price, delivery_fee, service_charge, total_price].map(Number);
};

test('a line is found by sku, counted up, set and removed, and the checksum follows', async () => {
  const cart = await newCart();
  const first = await change(cart, [await add('MUG-01', 2)]);
  expect(prices(first)).toEqual([196, 0, 0, 196]);
  const second = (await change(cart, [await add('MUG-01')])).body.data.cart;
  expect(second.cart_line_properties).toMatchObject([
    { quantity: 3, is_main_property: true, price_details: { main_property_total_price: '294.0' } },
  ]);
  expect(second.checksum).not.toBe(first.body.data.cart.checksum);
  const { id } = second.cart_line_properties[0];
  const gone = await change(cart, [
    { action_type: 'update_cart_line_property', id, quantity: 0, quantity_mode: 'fixed' },
  ]);
  expect(gone.body.data.cart.cart_line_properties).toEqual([]);
});

test('records hold an include only when the request names it', async () => {
  const { id } = await newCart();
  await change({ id }, [await add('MUG-01')]);
  const read = (route: string, ...includes: string[]) =>
    shop.fetchData(`GET ${route}`, { headers, includes });

  const bare = (await read(`carts/${id}`)).cart;
  expect(bare).toMatchObject({ id, state: 'open' });
  expect(bare).not.toHaveProperty('cart_line_properties');

  const { cart } = await read(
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

  const [order] = (await read('orders', 'orders.shipments')).orders;
  expect(order.shipments[0]).not.toHaveProperty('delivery_type');
  expect(order).not.toHaveProperty('payment_requests');

  const [token] = (await read('coupon_tokens', 'coupon')).coupon_tokens;
  expect(token.coupon).not.toHaveProperty('images');

  const [plain] = (await read('skus')).skus;
  expect(Object.keys(plain)).toEqual([
    'id',
    'code',
    'product_id',
    'color_option_id',
    'size_option_id',
    'currency_code',
  ]);
  const [sku] = (await read('skus', 'checkout_settings', 'product', 'products.price_details')).skus;
  expect(sku).toMatchObject({ not_allowed_to_checkout: false, product: { sell_price: '480.0' } });
  expect(sku.product).not.toHaveProperty('brands');
});

test('add-ons count once for each unit of their main line and go with it', async () => {
  const cart = await newCart('take_away');
  const group = { group_uuid: 'g', quantity_mode: 'fixed' };
  const set = [
    await add('SET-LUNCH', 2, {
      ...group,
      identifier_uuid: 'main',
      action_type: 'add_main_cart_line_property',
    }),
    await add('ADD-STEAK', 1, {
      ...group,
      identifier_uuid: 'steak',
      parent_identifier_uuid: 'main',
      product_addon_id: 3,
    }),
    await add('ADD-MEDIUM', 1, {
      ...group,
      identifier_uuid: 'medium',
      parent_identifier_uuid: 'steak',
      product_addon_id: 6,
    }),
  ];
  const once = await change(cart, set, 'take_away');
  const twice = await change(cart, set, 'take_away');
  expect([prices(once), prices(twice)]).toEqual([
    [292, 0, 0, 292],
    [292, 0, 0, 292],
  ]);
  const [main, steak, medium] = twice.body.data.cart.cart_line_properties;
  expect(main.price_details).toMatchObject({
    main_property_unit_price: '108.0',
    cart_line_property_group_total_price: '292.0',
  });
  expect(main.price_details.main_property_total_price).toBeUndefined();
  expect([
    steak.calculation_quantity,
    steak.price_details.property_unit_price,
    medium.product_addon.id,
  ]).toEqual([2, '38.0', 6]);
  const remove = {
    action_type: 'update_cart_line_property',
    identifier_uuid: 'main',
    quantity: 0,
    quantity_mode: 'fixed',
  };
  expect((await change(cart, [remove], 'take_away')).body.data.cart.cart_line_properties).toEqual([]);
});

test('of a batch all actions count or none, and every refused one is named', async () => {
  const cart = await newCart();
  const actions = [
    await add('MUG-01'),
    await add('VASE-01'),
    { action_type: 'update_cart_line_property', sku_id: 1, quantity: 1 },
  ];
  const { status, body } = await change(cart, actions);
  expect([status, body.code]).toEqual([422, 20704]);
  expect(body.batch_action_errors).toMatchObject([
    { error_code: 20704, source: { action_type: 'update_cart_line_property', action_params: actions[1] } },
    { error_code: 20500, source: { action_params: actions[2] } },
  ]);
  expect((await shop.fetchData(`GET carts/${cart.id}`, { headers })).cart.cart_line_properties).toEqual([]);
});

test('an add-on whose parent is not in the cart is refused', async () => {
  const orphan = { ...(await add('MUG-01')), parent_identifier_uuid: 'unknown', product_addon_id: 3 };
  const { body } = await change(await newCart(), [orphan]);
  expect(body.batch_action_errors).toMatchObject([{ error_code: 422 }]);
});

test.each<[string, number, Json, number[], string[]]>([
  ['standard delivery', 1, { courier_service_id: 1 }, [98, 40, 0, 138], []],
  ['standard delivery from 500', 6, { courier_service_id: 1 }, [588, 0, 0, 588], []],
  [
    'a chosen day',
    3,
    { courier_service_id: 2 },
    [294, 60, 0, 354],
    ['delivery_date', 'delivery_time_slot_id'],
  ],
  ['collecting it', 1, { pickup_store_id: 101, delivery_type: 'collect_at_store' }, [98, 0, 0, 98], []],
])('the price with %s', async (_, quantity, shipment, expected, needed) => {
  const cart = await newCart();
  const result = await change(cart, [
    await add('MUG-01', quantity),
    { action_type: 'update_cart_shipment', ...shipment },
  ]);
  expect(prices(result)).toEqual(expected);
  const [{ required_fields }] = result.body.data.cart.cart_shipments;
  expect(required_fields.filter((name: string) => /date|slot/.test(name))).toEqual(needed);
});

test('members pay the price of their rank, guests the ordinary one', async () => {
  const action = [await add('SHIRT-01-white-M')];
  expect(prices(await change(await newCart(), action))[0]).toBe(420);
  headers = {};
  expect(prices(await change(await newCart(), action))[0]).toBe(480);
});

test('a guest’s cart is taken over at sign-in, and nobody else’s', async () => {
  const mine = headers;
  headers = {};
  const guest = await newCart();
  await change(guest, [await add('MUG-01')]);
  headers = mine;
  const merged = await newCart('ecom', { merging_cart_id: guest.id });
  expect(merged).toMatchObject({ is_guest: false, cart_line_properties: [{ quantity: 1 }] });
  expect((await shop.send(`GET carts/${guest.id}`)).body.code).toBe(21015);
  headers = await signIn('friend');
  expect((await shop.send(`GET carts/${merged.id}`, { headers })).body.code).toBe(404);
  const stolen = await shop.send('POST carts', {
    headers,
    body: { data: { cart: { merging_cart_id: merged.id } } },
  });
  expect(stolen.body.code).toBe(404);
});

async function isolated(actions: Json[]) {
  const cart = await newCart();
  const { checksum } = (await change(cart, [await add('MUG-01', 2), ...actions])).body.data.cart;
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

const checkout = ({ id, checksum }: Json) =>
  shop.send(`POST carts/${id}/checkout`, { headers, body: { data: { cart: { checksum }, order: {} } } });

const tomorrow = () => dayjs().add(1, 'day').format('YYYY-MM-DD');

const delivered = { action_type: 'update_cart_shipment', delivery_address_id: 1, courier_service_id: 1 };

test('checkout names everything that is missing', async () => {
  const { copy } = await isolated([]);
  const { body } = await checkout(copy);
  expect(body.errors.slice(1).map((error: Json) => [error.error_code, error.source.type])).toEqual([
    [20603, 'Cart'],
    [20604, 'Cart'],
  ]);
});

test.each<[string, Json]>([
  [
    'a validation error',
    { ...delivered, courier_service_id: 2, delivery_date: tomorrow(), delivery_time_slot_id: 1 },
  ],
  ['an unknown billing address', { action_type: 'update_cart', billing_address_id: 9999 }],
])('checkout refuses a cart with %s', async (_, action) => {
  const { copy } = await isolated([delivered, action]);
  expect((await checkout(copy)).body.code).toBe(422);
});

test('two copies of one cart give one order', async () => {
  const { cart, copy } = await isolated([delivered]);
  const { checksum } = (await shop.fetchData(`GET carts/${cart.id}`, { headers })).cart;
  const body = { data: { cart: { checksum } } };
  const other = (await shop.fetchData(`POST carts/${cart.id}/isolate`, { headers, body })).cart;
  const { order } = (await checkout(copy)).body.data;
  expect((await checkout(other)).body.code).toBe(20302);
  const bankTransfer = order.available_payment_providers.find(
    (one: Json) => one.payment_provider_internal_code === 'bank_transfer',
  );
  await pay(order, bankTransfer.id);
  expect((await checkout(other)).body.code).toBe(21015);
});

test('an order takes the stock, holds the cart, and gives both back when it is declined', async () => {
  const { cart, copy } = await isolated([delivered]);
  const stock = async () => (await shop.fetchData('GET skus?code_eq=MUG-01')).skus[0].stock_level;
  const before = await stock();
  const { order } = (await checkout(copy)).body.data;
  expect(order).toMatchObject({
    state: 'pending',
    payment_state: 'payment_pending',
    price_details: { total_price: '236.0' },
    is_checkout_operator: true,
  });
  expect(await stock()).toBe(before - 2);
  const held = (await shop.fetchData(`GET carts/${cart.id}`, { headers })).cart;
  expect(held.await_confirm_order.reference_number).toBe(order.reference_number);
  expect((await change(cart, [await add('MUG-01')])).body.code).toBe(20302);
  expect((await checkout(copy)).body.code).toBe(20302);

  const path = `PUT orders/by_reference_number/${order.reference_number}`;
  const declined = (await shop.fetchData(path, { headers, body: { data: { __try_decline_order: {} } } }))
    .order;
  expect([declined.state, declined.payment_state, await stock()]).toEqual([
    'declined',
    'payment_cancelled',
    before,
  ]);
  expect((await checkout(copy)).status).toBe(200);
});

const pay = (order: Json, paymentProviderId: number, more = {}) =>
  shop.send('POST payment_requests', {
    headers,
    body: {
      data: {
        payment_request: {
          amount: order.price_details.total_price,
          order_id: order.id,
          payment_provider_id: paymentProviderId,
          ...more,
        },
      },
    },
  });

const ordered = async () => (await checkout((await isolated([delivered])).copy)).body.data.order;

test('the pay page checks the form, fails, and is paid at the second attempt', async () => {
  const order = await ordered();
  expect((await pay(order, 1, { amount: '1.0' })).status).toBe(422);
  const request = (await pay(order, 1, { generate_payment_token: true })).body.data.payment_request;
  const { pay_url: url, pay_params: fields } = request.payment_data;
  const enter = (body: Json) => fetch(url, { method: 'POST', body: new URLSearchParams(body) });
  expect((await enter(fields)).status).toBe(200);
  expect((await enter({ ...fields, note: 'Gift ' })).status).toBe(422);

  const status = async () => (await shop.fetchData(`GET orders/${order.id}`, { headers })).order;
  await fetch(`${url}/failed`, { method: 'POST' });
  const failed = await status();
  expect([failed.state, failed.payment_state, failed.payment_requests[0].error_messages.length]).toEqual([
    'pending',
    'payment_failed',
    1,
  ]);
  const again = (await pay(order, 4)).body.data.payment_request;
  await fetch(`${again.payment_data.pay_url}/paid`, { method: 'POST' });
  expect(await status()).toMatchObject({
    state: 'confirmed',
    payment_state: 'payment_paid',
    can_cancel_order: true,
    payment_requests: [{ paid_amount: '236.0', state: 'completed' }, { state: 'failed' }],
  });
});

test('the card sheet reports its outcome, bank transfers are paid later', async () => {
  const order = await ordered();
  const { client_secret } = (await pay(order, 3)).body.data.payment_request.payment_data.pay_params;
  const settle = async (outcome: string) =>
    (await shop.send('POST /dev/payments/settle', { body: { clientSecret: client_secret, outcome } })).body
      .state;
  expect(await settle('cancelled')).toBe('payment_pending');
  expect(await settle('paid')).toBe('payment_paid');

  const other = await ordered();
  const { payment_data } = (await pay(other, 7)).body.data.payment_request;
  const { state, payment_state } = (await shop.fetchData(`GET orders/${other.id}`, { headers })).order;
  expect([payment_data, state, payment_state]).toEqual([{}, 'reserved', 'payment_pending']);
});

test('who pays by bank transfer is told where, how much and for which order', async () => {
  await shop.send('PUT /dev/records/users/1', { body: { email: '', phone: '+85200000001' } });
  await pay(await ordered(), 8);
  expect((await shop.send('GET /dev/messages')).body.messages).toEqual([]);

  const order = await ordered();
  const { description } = order.available_payment_providers.find(({ id }: Json) => id === 7);
  expect(description).toContain('+85200000001');
  await pay(order, 7);
  const [{ to, kind, text }] = (await shop.send('GET /dev/messages')).body.messages;
  expect([to, kind]).toEqual(['+85200000001', 'SMS']);
  expect(text).toContain(`HK$${Number(order.price_details.total_price).toFixed(2)} to`);
  expect(text).toContain(order.cart_reference_number);
});

test('an unknown saved card and the payment of a declined order are refused', async () => {
  const order = await ordered();
  expect((await pay(order, 2, { mode: 'TOKEN', payment_provider_token_id: 999 })).status).toBe(422);

  const { id } = (await pay(order, 3)).body.data.payment_request;
  const decline = { data: { __try_decline_order: {} } };
  await shop.fetchData(`PUT orders/by_reference_number/${order.reference_number}`, {
    headers,
    body: decline,
  });
  const body = { data: { payment_response: { payment_request_id: id } } };
  expect((await shop.send('POST payment_responses', { headers, body })).status).toBe(422);
  expect((await shop.fetchData(`GET orders/${order.id}`, { headers })).order.state).toBe('declined');
});

test('the way back from the pay page does not start the application inside it', async () => {
  const reply = await fetch(`${shop.url}/en-HK/checkout/`, { headers: { accept: 'text/html' } });
  expect(await reply.text()).toContain('One moment');
});

test('a paid order gives points, and enough of them the next rank', async () => {
  await shop.send('PUT /dev/records/skus/MUG-01', { body: { sell_price: '900.0' } });
  const order = await ordered();
  const { pay_url } = (await pay(order, 4)).body.data.payment_request.payment_data;
  await fetch(`${pay_url}/paid`, { method: 'POST' });
  expect(
    (await shop.fetchData('GET users/1/loyalty_information', { headers })).loyalty_information,
  ).toMatchObject({
    total_loyalty_points: '5040.0',
    current_customer_rank: { code: 'gold' },
  });
});

test('a cancelled order gives back the money and the points that it has cost, which count towards no rank', async () => {
  const { copy } = await isolated([delivered, await add('BAG-01')]);
  const { order } = (await checkout(copy)).body.data;
  const { pay_url } = (await pay(order, 4)).body.data.payment_request.payment_data;
  await fetch(`${pay_url}/paid`, { method: 'POST' });
  const points = async () => {
    const { loyalty_information: standing } = await shop.fetchData('GET users/1/loyalty_information', {
      headers,
    });
    return [standing.total_loyalty_points, standing.next_customer_rank_points_required];
  };
  expect(await points()).toEqual(['2976.0', '1524.0']);
  const path = `PUT orders/by_reference_number/${order.reference_number}`;
  await shop.fetchData(path, { headers, body: { data: { __cancel_order: {} } } });
  expect(await points()).toEqual(['3476.0', '1524.0']);
  const { order: cancelled } = await shop.fetchData(
    `GET orders/${order.id}?includes=orders.payment_requests`,
    {
      headers,
    },
  );
  expect(cancelled.payment_requests).toMatchObject([{ state: 'refunded' }]);
});

test('Every Member’s orders fill three pages and thirty bought items', async () => {
  const { orders, orders_pagination: pages } = await shop.fetchData('GET orders', { headers });
  expect([pages.total_pages, pages.total_count]).toEqual([3, 25]);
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
  expect(times).toEqual([...times].sort().reverse());
  const [ready, atTable, , , shipped, waiting] = orders;
  expect(ready.shipments[0].store_pickup_qr_code_value).toMatch(/./);
  expect(atTable.shipments[0]).toMatchObject({
    order_lines: [],
    order_line_properties: [{ is_main_property: true }, {}, {}, {}, {}],
  });
  expect(atTable.price_details.service_charge).toBe('24.0');
  expect(
    shipped.shipments.map(({ order_lines }: Json) => order_lines.map((line: Json) => line.returnable_quota)),
  ).toEqual([[1, 2], [1]]);
  expect(waiting).toMatchObject({
    price_details: { total_price: '320.0' },
    payment_requests: [{ provider: 'newebpay' }],
  });
});

test.each([
  ['a link', { raw_data: 'http://shop/or/OR-READY?x=1' }, undefined],
  ['another member’s order', { reference_number: 'OR-OTHER' }, 70014],
  ['an order too early', { reference_number: 'OR-EARLY' }, 70017],
  ['an order that has not arrived', { reference_number: 'OR-IMPORT' }, 70018],
  ['nothing known', { raw_data: 'hello' }, 404],
])('claiming %s', async (_, data, code) => {
  const { body } = await shop.send('POST orders/assign_to_customer', { headers, body: { data } });
  expect(body.code).toBe(code);
});

test('addresses know what their country needs, and only one is the first', async () => {
  const address = {
    first_name: 'A',
    country: 'HK',
    state: '九龍',
    district: '旺角',
    street_line_1: '1 Willow Street',
    is_primary: true,
  };
  const send = (delivery_address: Json) =>
    shop.send('POST delivery_addresses', { headers, body: { data: { delivery_address } } });
  const { errors } = (await send({ ...address, district: '' })).body.errors[1].data.delivery_address;
  expect(Object.keys(errors)).toEqual(['district']);
  const { delivery_address } = (await send(address)).body.data;
  expect(delivery_address.formatted_address_lines).toEqual([
    '1 Willow Street',
    'Mong Kok',
    'Kowloon',
    'Hong Kong',
  ]);
  const all = (await shop.fetchData('GET delivery_addresses?page_size=99', { headers })).delivery_addresses;
  expect(all.filter((one: Json) => one.is_primary).map((one: Json) => one.id)).toEqual([delivery_address.id]);
});
