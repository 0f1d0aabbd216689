/*
 * Runs dine-in, service-call and return scenarios over HTTP against a shop server started for this
 * test file alone. Tests reach a table through `joinTable`, as a guest or with the token from
 * `signIn`, and then follow the cart by its id and checksum through ordering, isolating and
 * checkout. Staff actions and changes to records go through `/dev` routes. Use `send` where an
 * error is expected, and `fetchData` where any status but 200 must fail the test.
 */
import { type Json, setupTestServer } from './testing';

/**
 * Registers the hooks that start and stop the server, so it has to be called while the test file
 * loads. `shop.url` stays empty until the start hook has run, so read it inside tests.
 */
const shop = setupTestServer();

type Session = { headers: Record<string, string> };

async function signIn(email: string): Promise<Session> {
  const session = { approach: 'email', email: `${email}@example.com`, password: 'shop-server' };
  const data = await shop.fetchData('POST sessions', { body: { data: { session } } });
  return { headers: { 'x-auth-token': data.session.auth_token } };
}

const guest: Session = { headers: {} };

// The tests share one server. Without the reset, a table closed or a stock level changed by one
// test would carry over into the next.
beforeEach(() => shop.send('POST /dev/reset', { body: {} }));

/**
 * `field` is the key that the table code travels under, which one test varies. Error responses
 * don't throw here, because callers check their codes.
 */
const joinTable = (code: string, session = guest, field = 'nfc_data') =>
  shop.send('POST carts', {
    ...session,
    channel: 'dine_in',
    body: { data: { cart: { [field]: { t: 'tbl', u: code } }, return_closed_cart_error: true } },
  });

test.each([
  ['opens an available table', 'K01-05', guest, undefined],
  ['rejects guests at a members-only table', 'K01-MEMBER', guest, 20009],
  ['rejects a table until a member has added its last order to their account', 'K01-CLAIM', guest, 21014],
  ['rejects a closed table', 'K01-CLOSED', guest, 21015],
  ['rejects an unknown table', 'K01-99', guest, 404],
])('%s', async (_, code, session, errorCode) => {
  // A table that opens has no `code` in its body, hence `undefined` in the first row. The 404 is
  // also compared with the body's code, not with the HTTP status.
  expect((await joinTable(code, session)).body.code).toBe(errorCode);
});

test('shares one cart per table until staff close the table, with the prices of the highest-ranked diner', async () => {
  const { cart } = (await joinTable('K01-12B')).body.data;
  expect(cart).toMatchObject({
    physical_store_id: 201,
    meta: { dine_in_table_number: '12', dine_in_table_sub_number: 'B' },
    cart_shipments: [{ inventory_store: { code: 'K01' } }],
    consumer: null,
  });
  const member = await signIn('member');
  const friend = await signIn('friend');
  await joinTable('K01-12B', member);
  // The third join sends the table code under another key and must still land in the guest's cart.
  const sharedCart = (await joinTable('K01-12B', friend, 'another_name')).body.data.cart;
  expect([sharedCart.id, sharedCart.consumer.current_customer_rank.code]).toEqual([cart.id, 'black']);

  const { skus } = await shop.fetchData('GET skus?code_eq=CURRY-01');
  const action = {
    action_type: 'add_main_cart_line_property',
    sku_id: skus[0].id,
    quantity: 2,
    place_order_sequence: 1,
  };
  const { body } = await shop.send(`PUT carts/${cart.id}`, {
    channel: 'dine_in',
    body: { data: { actions: [action] } },
  });
  // 180.4 less the charge of 16.4 leaves 164 for two portions, or 82 each, and 16.4 is 10% of 164.
  expect(body.data.cart.price_details).toMatchObject({ service_charge: '16.4', total_price: '180.4' });

  await shop.send('POST /dev/staff/tables/K01-12B/close', { body: { withOrder: true } });
  expect((await shop.send(`GET carts/${cart.id}`)).body.code).toBe(21015);
  const response = await shop.fetchData(
    `GET orders?c=cart_reference_number&q=${cart.reference_number}`,
    friend,
  );
  // `toMatchObject` also compares the length of the array, so closing the table must leave exactly
  // one order, and the friend must be able to find it.
  expect(response.orders).toMatchObject([
    { payment_state: 'payment_paid', price_details: { total_price: '180.4' }, can_cancel_order: false },
  ]);
  expect((await joinTable('K01-12B')).body.data.cart.id).not.toBe(cart.id);
});

test("rejects an outdated copy of a table's cart after another diner has ordered more", async () => {
  const { id, checksum } = (await joinTable('K01-05')).body.data.cart;
  const { cart: copy } = await shop.fetchData(`POST carts/${id}/isolate`, {
    body: { data: { cart: { checksum } } },
  });
  // Shows that the copy was readable at first, so that the error below comes from the change to
  // the table's cart.
  expect((await shop.send(`GET carts/${copy.id}`)).status).toBe(200);
  const { skus } = await shop.fetchData('GET skus?code_eq=CURRY-01');
  const actions = [{ action_type: 'add_main_cart_line_property', sku_id: skus[0].id }];
  await shop.fetchData(`PUT carts/${id}`, { channel: 'dine_in', body: { data: { actions } } });
  expect((await shop.send(`GET carts/${copy.id}`)).body.code).toBe(21015);
});

test('checks the stock when diners order, but not when they pay', async () => {
  const member = await signIn('member');
  const channel = 'dine_in';
  const { id } = (await joinTable('K01-05', member)).body.data.cart;
  const { skus } = await shop.fetchData('GET skus?code_eq=CURRY-01');
  const actions = [{ action_type: 'add_main_cart_line_property', sku_id: skus[0].id }];
  const orderCurry = () => shop.send(`PUT carts/${id}`, { ...member, channel, body: { data: { actions } } });
  const { checksum } = (await orderCurry()).body.data.cart;

  await shop.send('PUT /dev/records/skus/CURRY-01', { body: { stock_level: 0 } });
  expect((await orderCurry()).body.code).toBe(20704);
  await shop.send('PUT /dev/records/skus/CURRY-01', { body: { active: false } });
  const post = (route: string, cart: Json) =>
    shop.fetchData(`POST carts/${route}`, { ...member, channel, body: { data: { cart } } });
  // The checksum is still the one from the accepted order. `post` throws unless the status is 200,
  // so a stock check in either step would fail the test.
  const { cart: bill } = await post(`${id}/isolate`, { checksum });
  const { order } = await post(`${bill.id}/checkout`, { checksum: bill.checksum });
  expect(order.state).toBe('pending');
});

test('rejects a payment in the app after the bill was paid at the till', async () => {
  const member = await signIn('member');
  const channel = 'dine_in';
  const { id } = (await joinTable('K01-05', member)).body.data.cart;
  const { skus } = await shop.fetchData('GET skus?code_eq=CURRY-01');
  const actions = [{ action_type: 'add_main_cart_line_property', sku_id: skus[0].id }];
  const { cart } = await shop.fetchData(`PUT carts/${id}`, {
    ...member,
    channel,
    body: { data: { actions } },
  });
  const send = async (route: string, data: Json) =>
    shop.fetchData(`POST ${route}`, { ...member, channel, body: { data } });
  // The app pays for an order made from an isolated copy, which leaves the table's own cart open
  // for staff to close.
  const { cart: copy } = await send(`carts/${id}/isolate`, { cart: { checksum: cart.checksum } });
  const { order } = await send(`carts/${copy.id}/checkout`, { cart: { checksum: copy.checksum } });
  const { payment_request } = await send('payment_requests', {
    payment_request: { amount: order.price_details.total_price, order_id: order.id, payment_provider_id: 1 },
  });

  await shop.send('POST /dev/staff/tables/K01-05/close', { body: { withOrder: true } });
  // `pay_url` is a complete URL, so this calls `fetch` directly: `send` would put the server's URL
  // in front of it.
  const response = await fetch(`${payment_request.payment_data.pay_url}/paid`, { method: 'POST' });
  expect(response.status).toBe(422);
  const { orders } = await shop.fetchData(
    `GET orders?c=cart_reference_number&q=${cart.reference_number}`,
    member,
  );
  // Both orders are found under the reference number of the table's cart, even the one checked out
  // from the copy. `toEqual` also fixes their sequence in the response.
  expect(orders.map(({ state }: Json) => state)).toEqual(['confirmed', 'declined']);
});

test('makes a table available once a member has added its last order to their account', async () => {
  const member = await signIn('member');
  const link = { raw_data: `${shop.url}/ot/v/?t=tbl&u=K01-CLAIM` };
  expect(
    (await shop.fetchData('POST orders/assign_to_customer', { ...member, body: { data: link } })).order
      .reference_number,
  ).toBe('OR-TABLE');
  expect((await joinTable('K01-CLAIM')).status).toBe(200);
});

test("shows a service call to staff, and sends their response to the diner's device", async () => {
  const { cart } = (await joinTable('K01-05')).body.data;
  const { operation_reasons: reasons } = await shop.fetchData(
    'GET operation_reasons?operation_types[]=assistance',
  );
  const serviceCall = { cart_id: cart.id, store_id: 201, assistance_reason_id: reasons[1].id };
  await shop.fetchData('POST assistance_requests', {
    headers: { 'x-device-udid': 'table-phone' },
    body: { data: { assistance_request: serviceCall } },
  });
  const [{ id }] = (await shop.send('GET /dev/staff')).body.calls;
  // `send` waits for the end of the body, which doesn't suit a stream that stays open, so the test
  // reads this response chunk by chunk.
  const reader = (await fetch(`${shop.url}/dev/push/table-phone`)).body?.getReader();
  // Reads past the first chunk before staff respond, so that the next read waits for their
  // message.
  await reader?.read();
  await shop.send(`POST /dev/staff/calls/${id}/attend`);
  const text = new TextDecoder().decode((await reader?.read())?.value);
  expect(JSON.parse(text.replace('data: ', '')).data).toMatchObject({
    type: 'assistance_request',
    title: 'Somebody is on the way',
  });
  await reader?.cancel();
  expect((await shop.send('GET /dev/staff')).body.calls).toEqual([]);
});

test('creates one return request per shipment, and lowers the returnable quantity', async () => {
  const member = await signIn('member');
  const fetchOrder = async () =>
    (await shop.fetchData('GET orders/by_reference_number/LV10021', member)).order;
  const { id, shipments } = await fetchOrder();
  const lines = shipments.flatMap((shipment: Json) => shipment.order_lines);
  // The two chosen lines lie in different shipments, which is why a single accepted request yields
  // two return requests.
  const requestReturn = (quantity: number) =>
    shop.send('POST return_requests', {
      ...member,
      body: {
        data: {
          return_request: {
            order_id: id,
            return_request_lines: [lines[1], lines[2]].map((line) => ({
              order_line_id: line.id,
              quantity,
              return_request_reason_id: 1,
              remark: '',
            })),
          },
        },
      },
    });
  expect((await requestReturn(3)).status).toBe(422);
  expect((await requestReturn(1)).body.data.return_requests).toHaveLength(2);
  const remainingQuotas = (await fetchOrder()).order_lines.map((line: Json) => line.returnable_quota);
  expect(remainingQuotas).toEqual([1, 1, 0]);
  const reasons = await shop.fetchData('GET return_request_reasons?page=2');
  // `total_count` covers all pages: 7 reasons in total, of which this page holds 3.
  expect([
    reasons.return_request_reasons.length,
    reasons.return_request_reasons_pagination.total_count,
  ]).toEqual([3, 7]);
});
