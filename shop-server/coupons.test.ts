import { type Json, setupTestServer } from './testing';

const shop = setupTestServer();

async function signIn(email: string) {
  const session = { approach: 'email', email: `${email}@example.com`, password: 'shop-server' };
  const data = await shop.fetchData('POST sessions', { body: { data: { session } } });
  return { headers: { 'x-auth-token': data.session.auth_token } };
}

let me: { headers: Record<string, string> };
let friend: typeof me;

beforeEach(async () => {
  await shop.send('POST /dev/reset', { body: {} });
  [me, friend] = [await signIn('member'), await signIn('friend')];
});

const send = (route: string, data: Json, who = me) => shop.send(route, { ...who, body: { data } });

const owned = async (query = '', who = me): Promise<Json[]> =>
  (await shop.fetchData(`GET coupon_tokens?page_size=99&${query}`, who)).coupon_tokens;

const named = (tokens: Json[], name: string) => tokens.filter(({ coupon }) => coupon.name === name);

async function cartWith(code: string, quantity: number, channel = 'ecom', who = me) {
  const { cart } = await shop.fetchData('POST carts', { ...who, channel, body: {} });
  const { skus } = await shop.fetchData(`GET skus?code_eq=${code}`);
  const action = { action_type: 'update_cart_line_property', sku_id: skus[0].id, quantity };
  await shop.fetchData(`PUT carts/${cart.id}`, { ...who, channel, body: { data: { actions: [action] } } });
  return { id: cart.id, channel };
}

const apply = ({ id, channel }: Json, token: string, who = me) =>
  shop.send(`PUT carts/${id}`, {
    ...who,
    channel,
    body: { data: { actions: [{ action_type: 'apply_coupon_token', coupon_token_token: token }] } },
  });

test('coupons on offer, by price and by store', async () => {
  const names = async (query: string) =>
    (await shop.fetchData(`GET coupons?${query}`, me)).coupons.map(({ name }: Json) => name);
  expect((await names('sort_by=loyalty_points')).slice(0, 3)).toEqual([
    'Opening party',
    'Store treat',
    'Friends’ tea',
  ]);
  expect(await names('store_code_eq=S02')).not.toContain('Store treat');
  expect(await names('store_code_eq=S01')).toContain('Store treat');
  expect(await names('store_code_eq=')).toContain('Store treat');
  expect((await shop.send('GET coupons?store_code_eq={{store_code}}', me)).status).toBe(422);
  expect((await names('sort_by=coupon_group,end_at_asc')).at(-1)).toBe('Friends’ tea');
});

test('collecting a coupon costs points, and too few are refused', async () => {
  const points = async () =>
    Number(
      (await shop.fetchData('GET users/1/loyalty_information', me)).loyalty_information.total_loyalty_points,
    );
  const collect = (id: number) => send(`POST coupons/${id}/coupon_tokens`, { coupon_token: { user_id: 1 } });
  expect((await collect(1)).body.data.coupon_token).toMatchObject({ status: 'usable', user_alias: 'Every' });
  expect([await points(), (await collect(9)).status, await points()]).toEqual([3040, 422, 3040]);
  const [latest] = (await shop.fetchData('GET loyalty_point_transactions', me)).loyalty_point_transactions;
  expect(latest).toMatchObject({ points: '-200.0', coupon_token: { coupon: { name: 'Ten off' } } });
});

test.each([
  ['usable and coming ones', '', 10],
  ['one of each coupon', 'unique_by_coupon=true', 7],
  ['expired ones', 'scopes[]=expired', 1],
  ['vouchers', 'scopes[]=exclude_expired&scopes[]=with_require_secret|require_secret:true', 2],
  ['those of two coupons', 'coupon_id=1,3', 4],
])('the customer’s coupons: %s', async (_, query, count) => {
  expect(await owned(query)).toHaveLength(count);
});

test.each<[string, string, number, string, string, number | undefined, Json]>([
  ['a promo code', 'MUG-01', 2, 'ecom', 'WELCOME20', undefined, { total_price: '176.0' }],
  ['one in small letters', 'MUG-01', 2, 'ecom', 'welcome20', undefined, { total_price: '176.0' }],
  ['one that has run out', 'MUG-01', 1, 'ecom', 'EXPIRED', 20401, {}],
  ['one of another channel', 'MUG-01', 1, 'ecom', 'KITCHEN', 20404, {}],
  ['an unknown one', 'MUG-01', 1, 'ecom', 'HELLO', 20403, {}],
  ['one that wants a larger cart', 'MUG-01', 1, 'ecom', 'BIGCART', undefined, { total_price: '98.0' }],
])('applying %s', async (_, code, quantity, channel, token, refusal, prices) => {
  const { body } = await apply(await cartWith(code, quantity, channel), token);
  expect(body.batch_action_errors?.[0].error_code).toBe(refusal);
  if (refusal) return;
  const {
    price_details,
    cart_coupon_tokens: [{ coupon_token }],
  } = body.data.cart;
  expect(price_details).toMatchObject(prices);
  expect(coupon_token.user_alias).toBeUndefined();
  expect(coupon_token.errors).toEqual(token === 'BIGCART' ? { not_fulfilled_cart_total_amount: true } : {});
});

test('own coupons: a discount on the lines, a voucher on the total, and one promo code at most', async () => {
  const cart = await cartWith('MUG-01', 4);
  const all = await owned();
  const token = (name: string) => named(all, name)[0].token;
  await apply(cart, 'WELCOME20');
  expect((await apply(cart, 'BIGCART')).body.batch_action_errors[0].error_code).toBe(20405);
  await apply(cart, token('A tenth off everything'));
  const { body } = await apply(cart, token('Cash voucher HK$50'));
  const {
    price_details: prices,
    cart_line_properties: [line],
  } = body.data.cart;
  expect(prices).toMatchObject({
    subtotal_price: '392.0',
    discount_group: [{ total_amount: '-20.0' }, { total_amount: '-37.2' }],
    voucher_amount: [{ total_amount: '-50.0' }],
    total_price: '284.8',
  });
  expect(line.price_details.main_property_subtotal_price).toBe('334.8');
});

test('a coupon without a fitting line says so, and the cake is free with a cake', async () => {
  const token = named(await owned(), 'Free cake').find(
    ({ transfer_state }) => transfer_state === 'transferable',
  ).token;
  const noodles = (await apply(await cartWith('NOODLE-01', 1, 'take_away'), token)).body.data.cart;
  expect(Object.keys(noodles.validation_errors)).toEqual(['cart_coupon_token_has_no_applicable_sku']);
  expect(
    (await apply(await cartWith('CAKE-01', 2, 'take_away'), token)).body.data.cart.price_details.total_price,
  ).toBe('46.0');
});

test('a cart reminds of the coupons that would help it', async () => {
  const reminders = async (quantity: number) => {
    const { id } = await cartWith('MUG-01', quantity);
    const data = await shop.fetchData(`GET carts/${id}/cart_discount_reminders`, me);
    return data.cart_discount_reminders.map(({ coupons: [coupon] }: Json) => coupon.id);
  };
  expect([await reminders(1), await reminders(4)]).toEqual([[6], [1, 3, 6]]);
});

test('an order uses its coupon up and gives it back when it is declined', async () => {
  const { token } = named(await owned(), 'A tenth off everything')[0];
  const count = async () => named(await owned(), 'A tenth off everything').length;
  const cart = await cartWith('MUG-01', 4);
  const shipment = { action_type: 'update_cart_shipment', delivery_address_id: 1, courier_service_id: 1 };
  await send(`PUT carts/${cart.id}`, { actions: [shipment] });
  const { checksum } = (await apply(cart, token)).body.data.cart;
  const copy = (await send(`POST carts/${cart.id}/isolate`, { cart: { checksum } })).body.data.cart;
  const checkout = () => send(`POST carts/${copy.id}/checkout`, { cart: { checksum: copy.checksum } });
  const { order } = (await checkout()).body.data;
  expect([order.price_details.total_price, await count()]).toEqual(['392.8', 0]);
  await send(`PUT orders/by_reference_number/${order.reference_number}`, { __try_decline_order: {} });
  expect([await count(), (await checkout()).status]).toEqual([1, 200]);
});

test('a gift goes to whoever holds its link, once', async () => {
  const gift = named(await owned(), 'Free cake').find(
    ({ transfer_state }) => transfer_state === 'transferable',
  );
  const act = async (action: string) =>
    (await send(`POST coupon_tokens/${gift.id}/transfer`, { action_type: action })).body.data.coupon_token;
  await act('transfer_out');
  expect(await act('transfer_undo')).toMatchObject({
    transfer_state: 'transferable',
    can_actions: ['transfer_out'],
    transfer_token: null,
  });
  const { token, transfer_token: secret, can_actions } = await act('transfer_out');
  expect(can_actions).toEqual(['transfer_undo']);

  const look = (transfer: string) =>
    shop.send(`GET coupon_tokens/by_token/${token}?transfer_token=${transfer}`, friend);
  expect((await look('x')).body.code).toBe(404);
  const seen = (await look(secret)).body.data.coupon_token;
  expect([seen.transfer_state, 'user_alias' in seen]).toEqual(['transfer_in_progress', false]);
  const accept = () =>
    send(
      `POST coupon_tokens/by_token/${token}/transfer`,
      { action_type: 'transfer_in', coupon_token: { transfer_token: secret } },
      friend,
    );
  expect((await accept()).body.data.coupon_token).toMatchObject({
    transfer_state: 'completed',
    user_alias: 'Gift',
  });
  expect((await accept()).body.code).toBe(404);
  const history = async (who: typeof me) =>
    (await shop.fetchData('GET coupon_token_transfer_transactions', who)).coupon_token_transfer_transactions;
  expect([(await history(me))[0].user_from, (await history(friend))[0].user_to]).toEqual([
    { alias: 'Every' },
    { alias: 'Gift' },
  ]);
  expect(await history(me)).toHaveLength(4);
});

test('a coupon that was given away no longer pays for the giver’s order', async () => {
  const { id, token } = named(await owned(), 'Free cake').find(
    ({ transfer_state }) => transfer_state === 'transferable',
  );
  const cart = await cartWith('CAKE-01', 2, 'take_away');
  await apply(cart, token);
  const look = async () => {
    const { price_details, validation_errors } = (
      await shop.fetchData(`GET carts/${cart.id}`, { ...me, channel: cart.channel })
    ).cart;
    return [price_details.total_price, Object.keys(validation_errors)];
  };
  const act = async (action_type: string) =>
    (await send(`POST coupon_tokens/${id}/transfer`, { action_type })).body.data.coupon_token;
  expect(await look()).toEqual(['46.0', []]);
  await act('transfer_out');
  expect(await look()).toEqual(['92.0', ['invalid_coupon_token']]);
  await act('transfer_undo');
  expect(await look()).toEqual(['46.0', []]);
  const { transfer_token } = await act('transfer_out');
  const gift = { action_type: 'transfer_in', coupon_token: { transfer_token } };
  await send(`POST coupon_tokens/by_token/${token}/transfer`, gift, friend);
  expect(await look()).toEqual(['92.0', ['invalid_coupon_token']]);
});

test('a coupon cannot be used while its gift is open, nor given once it is kept', async () => {
  const [{ id, qr_code_value }] = named(await owned(), 'Gift voucher HK$100');
  const act = async (action_type: string) =>
    (await send(`POST coupon_tokens/${id}/transfer`, { action_type })).status;
  const use = async () =>
    (await send('POST coupon_usages', { coupon_usage: { coupon_token_qr_code: qr_code_value } })).status;
  expect([await act('transfer_out'), await use()]).toEqual([200, 422]);
  expect([await act('transfer_undo'), await act('complete_transfer')]).toEqual([200, 200]);
  expect([await act('transfer_out'), await use()]).toEqual([422, 200]);
});

test('a voucher shows its secret once it was used, sharing counts once', async () => {
  const [voucher] = named(await owned(), 'Cash voucher HK$50');
  const use = () =>
    send('POST coupon_usages', {
      coupon_usage: { coupon_token_qr_code: voucher.qr_code_value, source: 'mobile' },
    });
  expect((await use()).body.data.coupon_usage.coupon_token_secret).toMatch(/\w+/);
  expect((await use()).body.code).toBe(20400);
  const { coupon_usages: usages } = await shop.fetchData('GET coupon_usages?coupon_token_owned=true', me);
  expect(usages).toHaveLength(2);

  const tea = named(await owned(), 'Friends’ tea')[0];
  expect(
    (await send(`POST coupon_tokens/${tea.id}/mark_shared`, {})).body.data.coupon_token.shared_at,
  ).toMatch(/T/);
  expect((await send(`POST coupon_tokens/${tea.id}/mark_shared`, {})).body.errors[1]).toMatchObject({
    error_code: 120111,
    source: { type: 'CouponToken' },
  });
});

test('a redeem code works for a while and then gives its coupons once', async () => {
  const redeem = async (code: string) =>
    (await send('POST redeem_coupon_tasks/redeem_token', { redeem_token: code })).body.data
      .redeem_coupon_tasks;
  const now = Date.now();
  expect([await redeem('hello'), (await redeem('TWO')).length]).toEqual([[], 2]);
  const [task] = await redeem('ONE');
  const [broken] = await redeem('BROKEN');
  const state = async ({ id }: Json) =>
    (await shop.fetchData(`GET redeem_coupon_tasks/${id}`, me)).redeem_coupon_task;
  const clock = jest.spyOn(Date, 'now');
  const seen = [];
  for (const seconds of [0, 4, 8, 9]) {
    clock.mockReturnValue(now + 1000 * seconds + 500);
    seen.push(await state(task));
  }
  expect(seen.map((one) => `${one.state} ${one.coupon_tokens.length}`)).toEqual([
    'pending 0',
    'running 0',
    'completed 1',
    'completed 1',
  ]);
  expect((await state(broken)).state).toBe('error');
  // Nobody has polled the tasks of "TWO".
  const { coupon_tokens: teas } = await shop.fetchData('GET coupon_tokens?coupon_id=7', me);
  expect(teas).toHaveLength(2);
  expect((await send('POST redeem_coupon_tasks/redeem_token', { redeem_token: 'TWO' })).status).toBe(422);
  clock.mockRestore();
});

test('points and ranks: what is missing for the next, what runs out first', async () => {
  const { loyalty_information: standing } = await shop.fetchData('GET users/1/loyalty_information', me);
  expect(standing).toMatchObject({
    total_loyalty_points: '3240.0',
    next_customer_rank: { code: 'gold' },
    next_customer_rank_points_required: '1760.0',
  });
  expect(
    (await shop.fetchData('GET users/2/loyalty_information', friend)).loyalty_information.next_customer_rank,
  ).toBeUndefined();
  const lots = async (query: string) =>
    (await shop.fetchData(`GET loyalty_point_transactions?${query}`, me)).loyalty_point_transactions.map(
      (lot: Json) => lot.unspent_points,
    );
  expect(
    await lots('scopes[]=will_expire&scopes[]=unexpired&scopes[]=unspent&sort_by=expire_at&page_size=1'),
  ).toEqual(['440.0']);
  expect(await lots('scopes[]=unspent&sort_by=expire_at_dsec')).toEqual([
    '420.0',
    '1180.0',
    '700.0',
    '440.0',
    '500.0',
  ]);
  const { user } = await shop.fetchData('GET users/1?order_confirmed_at_gteq=2000-01-01', me);
  expect(Number(user.order_price_information[0].confirmed_order_total_price)).toBeGreaterThan(5000);
});

test('a membership is bought without isolating its cart, with points or with money, and only where it begins', async () => {
  const channel = 'membership_upgrade';
  const checkOut = async (code: string) => {
    const cart = await cartWith(code, 1, channel);
    const { checksum } = (await shop.fetchData(`GET carts/${cart.id}`, { ...me, channel })).cart;
    const { body } = await shop.send(`POST carts/${cart.id}/checkout`, {
      ...me,
      channel,
      body: { data: { cart: { checksum } } },
    });
    return body.data?.order;
  };
  const startPaying = async ({ id: order_id, price_details: { total_price: amount } }: Json) =>
    (await send('POST payment_requests', { payment_request: { amount, order_id, payment_provider_id: 1 } }))
      .body.data.payment_request.payment_data.pay_url;
  const standing = async () =>
    (await shop.fetchData('GET users/1/loyalty_information', me)).loyalty_information;

  const extension = await checkOut('MEMBER-SILVER-POINTS');
  expect(extension.payment_state).toBe('payment_paid');
  expect((await shop.fetchData(`GET orders/${extension.id}`, me)).order.can_cancel_order).toBe(false);
  expect((await standing()).total_loyalty_points).toBe('1240.0');
  expect(await checkOut('MEMBER-SILVER-POINTS')).toBeUndefined();
  expect((await standing()).total_loyalty_points).toBe('1240.0');

  const orders = [await checkOut('MEMBER-GOLD'), await checkOut('MEMBER-GOLD')];
  expect(orders[0].available_payment_providers).toHaveLength(3);
  const setRank = (rank: string) => shop.send('PUT /dev/records/users/1', { body: { rank } });
  await setRank('black');
  await expect(startPaying(orders[0])).rejects.toThrow();
  await setRank('silver');
  const [first, second] = [await startPaying(orders[0]), await startPaying(orders[1])];
  await fetch(`${first}/paid`, { method: 'POST' });
  expect((await standing()).current_customer_rank.code).toBe('gold');
  expect((await fetch(`${second}/paid`, { method: 'POST' })).status).toBe(422);
  expect((await shop.fetchData(`GET orders/${orders[1].id}`, me)).order.state).toBe('declined');
  expect(await checkOut('MEMBER-GOLD')).toBeUndefined();
});
