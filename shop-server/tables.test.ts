import { type Json, setupTestServer } from './testing';

const shop = setupTestServer();

type Who = { headers: Record<string, string> };

async function signIn(email: string): Promise<Who> {
  const session = { approach: 'email', email: `${email}@example.com`, password: 'shop-server' };
  const data = await shop.fetchData('POST sessions', { body: { data: { session } } });
  return { headers: { 'x-auth-token': data.session.auth_token } };
}

const guest: Who = { headers: {} };

beforeEach(() => shop.send('POST /dev/reset', { body: {} }));

const sitAt = (code: string, who = guest, field = 'nfc_data') =>
  shop.send('POST carts', {
    ...who,
    channel: 'dine_in',
    body: { data: { cart: { [field]: { t: 'tbl', u: code } }, return_closed_cart_error: true } },
  });

test.each([
  ['an open table', 'K01-05', guest, undefined],
  ['a members’ table', 'K01-MEMBER', guest, 20009],
  ['a table with an order to claim', 'K01-CLAIM', guest, 21014],
  ['a closed table', 'K01-CLOSED', guest, 21015],
  ['an unknown table', 'K01-99', guest, 404],
])('sitting down at %s', async (_, code, who, refusal) => {
  expect((await sitAt(code, who)).body.code).toBe(refusal);
});

test('a table shares one cart, priced for its best customer, until the staff close it', async () => {
  const { cart } = (await sitAt('K01-12B')).body.data;
  expect(cart).toMatchObject({
    physical_store_id: 201,
    meta: { dine_in_table_number: '12', dine_in_table_sub_number: 'B' },
    cart_shipments: [{ inventory_store: { code: 'K01' } }],
    consumer: null,
  });
  const me = await signIn('member');
  const friend = await signIn('friend');
  await sitAt('K01-12B', me);
  const joined = (await sitAt('K01-12B', friend, 'another_name')).body.data.cart;
  expect([joined.id, joined.consumer.current_customer_rank.code]).toEqual([cart.id, 'black']);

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
  expect(body.data.cart.price_details).toMatchObject({ service_charge: '16.4', total_price: '180.4' });

  await shop.send('POST /dev/staff/tables/K01-12B/close', { body: { withOrder: true } });
  expect((await shop.send(`GET carts/${cart.id}`)).body.code).toBe(21015);
  const found = await shop.fetchData(`GET orders?c=cart_reference_number&q=${cart.reference_number}`, friend);
  expect(found.orders).toMatchObject([
    { payment_state: 'payment_paid', price_details: { total_price: '180.4' }, can_cancel_order: false },
  ]);
  expect((await sitAt('K01-12B')).body.data.cart.id).not.toBe(cart.id);
});

test('a copy of a table’s cart is refused once somebody has ordered more', async () => {
  const { id, checksum } = (await sitAt('K01-05')).body.data.cart;
  const { cart: copy } = await shop.fetchData(`POST carts/${id}/isolate`, {
    body: { data: { cart: { checksum } } },
  });
  expect((await shop.send(`GET carts/${copy.id}`)).status).toBe(200);
  const { skus } = await shop.fetchData('GET skus?code_eq=CURRY-01');
  const actions = [{ action_type: 'add_main_cart_line_property', sku_id: skus[0].id }];
  await shop.fetchData(`PUT carts/${id}`, { channel: 'dine_in', body: { data: { actions } } });
  expect((await shop.send(`GET carts/${copy.id}`)).body.code).toBe(21015);
});

test('a bill that is paid at the till can no longer be paid on the phone', async () => {
  const me = await signIn('member');
  const channel = 'dine_in';
  const { id } = (await sitAt('K01-05', me)).body.data.cart;
  const { skus } = await shop.fetchData('GET skus?code_eq=CURRY-01');
  const actions = [{ action_type: 'add_main_cart_line_property', sku_id: skus[0].id }];
  const { cart } = await shop.fetchData(`PUT carts/${id}`, { ...me, channel, body: { data: { actions } } });
  const send = async (route: string, data: Json) =>
    shop.fetchData(`POST ${route}`, { ...me, channel, body: { data } });
  const { cart: copy } = await send(`carts/${id}/isolate`, { cart: { checksum: cart.checksum } });
  const { order } = await send(`carts/${copy.id}/checkout`, { cart: { checksum: copy.checksum } });
  const { payment_request } = await send('payment_requests', {
    payment_request: { amount: order.price_details.total_price, order_id: order.id, payment_provider_id: 1 },
  });

  await shop.send('POST /dev/staff/tables/K01-05/close', { body: { withOrder: true } });
  const paid = await fetch(`${payment_request.payment_data.pay_url}/paid`, { method: 'POST' });
  expect(paid.status).toBe(422);
  const { orders } = await shop.fetchData(
    `GET orders?c=cart_reference_number&q=${cart.reference_number}`,
    me,
  );
  expect(orders.map(({ state }: Json) => state)).toEqual(['confirmed', 'declined']);
});

test('claiming its order opens a table', async () => {
  const me = await signIn('member');
  const link = { raw_data: `${shop.url}/ot/v/?t=tbl&u=K01-CLAIM` };
  expect(
    (await shop.fetchData('POST orders/assign_to_customer', { ...me, body: { data: link } })).order
      .reference_number,
  ).toBe('OR-TABLE');
  expect((await sitAt('K01-CLAIM')).status).toBe(200);
});

test('a service call reaches the staff, and the answer the guest’s own device', async () => {
  const { cart } = (await sitAt('K01-05')).body.data;
  const { operation_reasons: reasons } = await shop.fetchData(
    'GET operation_reasons?operation_types[]=assistance',
  );
  const call = { cart_id: cart.id, store_id: 201, assistance_reason_id: reasons[1].id };
  await shop.fetchData('POST assistance_requests', {
    headers: { 'x-device-udid': 'table-phone' },
    body: { data: { assistance_request: call } },
  });
  const [{ id }] = (await shop.send('GET /dev/staff')).body.calls;
  const reader = (await fetch(`${shop.url}/dev/push/table-phone`)).body?.getReader();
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

test('returns lower what can still be returned, one request for each parcel', async () => {
  const me = await signIn('member');
  const order = async () => (await shop.fetchData('GET orders/by_reference_number/LV10021', me)).order;
  const { id, shipments } = await order();
  const lines = shipments.flatMap((shipment: Json) => shipment.order_lines);
  const send = (quantity: number) =>
    shop.send('POST return_requests', {
      ...me,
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
  expect((await send(3)).status).toBe(422);
  expect((await send(1)).body.data.return_requests).toHaveLength(2);
  const after = (await order()).order_lines.map((line: Json) => line.returnable_quota);
  expect(after).toEqual([1, 1, 0]);
  const reasons = await shop.fetchData('GET return_request_reasons?page=2');
  expect([
    reasons.return_request_reasons.length,
    reasons.return_request_reasons_pagination.total_count,
  ]).toEqual([3, 7]);
});
