/*
 * Exercises the shop server's coupon, cart, gift, redeem-code, loyalty-point and membership routes
 * by sending requests and comparing the responses. The sample data is reset before every test and
 * two customers sign in again; their auth headers are the shared state that the helpers read. A
 * typical test fetches the member's coupon tokens, picks one by coupon name, builds a cart,
 * applies the token and checks the recalculated prices. Helpers based on `shop.send` keep the
 * status and the error body, which the rejection checks need, while `shop.fetchData` leads
 * straight to the data. Expected ids, counts and amounts depend on the sample data, so a change
 * there can require changes here.
 */
import { type Json, setupTestServer } from './testing';

const shop = setupTestServer();

/**
 * Returns an object in the shape of request options, so that callers can pass it as it is or
 * spread it into a request that also has a body or a channel.
 */
async function signIn(email: string) {
  const session = { approach: 'email', email: `${email}@example.com`, password: 'shop-server' };
  const data = await shop.fetchData('POST sessions', { body: { data: { session } } });
  return { headers: { 'x-auth-token': data.session.auth_token } };
}

/**
 * Both variables get new values before every test. The helpers name `member` as a default
 * parameter, which JavaScript evaluates at call time, so they pick up the current session and not
 * the one from when they were defined.
 */
let member: { headers: Record<string, string> };
let friend: typeof member;

// The reset comes first, so that both sessions are created on top of the fresh sample data. The
// order matters because the tests spend points, use up coupons and change ranks.
beforeEach(async () => {
  await shop.send('POST /dev/reset', { body: {} });
  [member, friend] = [await signIn('member'), await signIn('friend')];
});

const sendData = (route: string, data: Json, customer = member) =>
  shop.send(route, { ...customer, body: { data } });

/**
 * The large page size keeps the tests that count tokens from being cut off by paging. Extra
 * filters are appended to the same query string.
 */
const fetchCouponTokens = async (query = '', customer = member): Promise<Json[]> =>
  (await shop.fetchData(`GET coupon_tokens?page_size=99&${query}`, customer)).coupon_tokens;

const filterByCouponName = (tokens: Json[], name: string) =>
  tokens.filter(({ coupon }) => coupon.name === name);

/**
 * Creates an empty cart, looks up the SKU id for the product code, and then sets the quantity of
 * that SKU. A code that matches no SKU fails at `skus[0].id`. The result carries the channel along
 * with the id, because later requests for the cart have to send the same channel.
 */
async function createCartWithProduct(code: string, quantity: number, channel = 'ecom', customer = member) {
  const { cart } = await shop.fetchData('POST carts', { ...customer, channel, body: {} });
  const { skus } = await shop.fetchData(`GET skus?code_eq=${code}`);
  const action = { action_type: 'update_cart_line_property', sku_id: skus[0].id, quantity };
  await shop.fetchData(`PUT carts/${cart.id}`, {
    ...customer,
    channel,
    body: { data: { actions: [action] } },
  });
  return { id: cart.id, channel };
}

/**
 * Returns the whole response instead of the cart, so callers can read either `batch_action_errors`
 * or the new prices. The token can be a promo code or the token of a coupon that the customer
 * owns.
 */
const applyCoupon = ({ id, channel }: Json, token: string, customer = member) =>
  shop.send(`PUT carts/${id}`, {
    ...customer,
    channel,
    body: { data: { actions: [{ action_type: 'apply_coupon_token', coupon_token_token: token }] } },
  });

test('sorts the available coupons by points, and filters them by store', async () => {
  const getNames = async (query: string) =>
    (await shop.fetchData(`GET coupons?${query}`, member)).coupons.map(({ name }: Json) => name);
  expect((await getNames('sort_by=loyalty_points')).slice(0, 3)).toEqual([
    'Opening party',
    'Store treat',
    'Friends’ tea',
  ]);
  expect(await getNames('store_code_eq=S02')).not.toContain('Store treat');
  expect(await getNames('store_code_eq=S01')).toContain('Store treat');
  expect(await getNames('store_code_eq=')).toContain('Store treat');
  expect((await shop.send('GET coupons?store_code_eq={{store_code}}', member)).status).toBe(422);
  expect((await getNames('sort_by=coupon_group,end_at_asc')).at(-1)).toBe('Friends’ tea');
});

test("charges points for a coupon, and rejects customers who don't have enough points", async () => {
  const getPoints = async () =>
    Number(
      (await shop.fetchData('GET users/1/loyalty_information', member)).loyalty_information
        .total_loyalty_points,
    );
  const collectCoupon = (id: number) =>
    sendData(`POST coupons/${id}/coupon_tokens`, { coupon_token: { user_id: 1 } });
  expect((await collectCoupon(1)).body.data.coupon_token).toMatchObject({
    status: 'usable',
    user_alias: 'Every',
  });
  // Array elements are awaited from left to right, so the balance is read before and after the
  // failed purchase. The sample balance of 3240 less 200 for the first coupon gives 3040, and the
  // rejected request must leave it there.
  expect([await getPoints(), (await collectCoupon(9)).status, await getPoints()]).toEqual([3040, 422, 3040]);
  const [latestTransaction] = (await shop.fetchData('GET loyalty_point_transactions', member))
    .loyalty_point_transactions;
  expect(latestTransaction).toMatchObject({
    points: '-200.0',
    coupon_token: { coupon: { name: 'Ten off' } },
  });
});

// The first two rows belong together: 10 tokens but 7 different coupons means that 3 tokens repeat
// a coupon that is already in the list.
test.each([
  ["the customer's usable and upcoming coupons", '', 10],
  ['one token per coupon', 'unique_by_coupon=true', 7],
  ['expired coupons', 'scopes[]=expired', 1],
  ["the customer's vouchers", 'scopes[]=exclude_expired&scopes[]=with_require_secret|require_secret:true', 2],
  ['the tokens of two coupons', 'coupon_id=1,3', 4],
])('lists %s', async (_, query, expectedCount) => {
  expect(await fetchCouponTokens(query)).toHaveLength(expectedCount);
});

// An undefined error code marks a row that must succeed, and the last column then lists the prices
// to compare. One mug costs 98.0, so two cost 196.0, and WELCOME20 takes off 20.0 to give 176.0.
test.each<[string, string, number, string, string, number | undefined, Json]>([
  ['accepts a promo code', 'MUG-01', 2, 'ecom', 'WELCOME20', undefined, { total_price: '176.0' }],
  [
    'accepts a promo code in lower case',
    'MUG-01',
    2,
    'ecom',
    'welcome20',
    undefined,
    { total_price: '176.0' },
  ],
  ['rejects an expired promo code', 'MUG-01', 1, 'ecom', 'EXPIRED', 20401, {}],
  ['rejects a promo code from another channel', 'MUG-01', 1, 'ecom', 'KITCHEN', 20404, {}],
  ['rejects an unknown promo code', 'MUG-01', 1, 'ecom', 'HELLO', 20403, {}],
  [
    'accepts a promo code but applies no discount if the cart total is too low',
    'MUG-01',
    1,
    'ecom',
    'BIGCART',
    undefined,
    { total_price: '98.0' },
  ],
])('%s', async (_, code, quantity, channel, token, errorCode, expectedPrices) => {
  const { body } = await applyCoupon(await createCartWithProduct(code, quantity, channel), token);
  // The optional chaining lets one assertion cover both outcomes: without batch errors the left
  // side is undefined, which equals the missing code of a successful row.
  expect(body.batch_action_errors?.[0].error_code).toBe(errorCode);
  if (errorCode) return;
  const {
    price_details,
    cart_coupon_tokens: [{ coupon_token }],
  } = body.data.cart;
  expect(price_details).toMatchObject(expectedPrices);
  // A promo code is not tied to an owner, unlike the tokens that a customer collects, which carry
  // a `user_alias`.
  expect(coupon_token.user_alias).toBeUndefined();
  // BIGCART stays on the cart although one mug is below its minimum. The unmet condition shows up
  // as a flag on the token, not as a batch error, and the price remains 98.0.
  expect(coupon_token.errors).toEqual(token === 'BIGCART' ? { not_fulfilled_cart_total_amount: true } : {});
});

test('applies several coupons to a cart, but only one promo code', async () => {
  const cart = await createCartWithProduct('MUG-01', 4);
  const couponTokens = await fetchCouponTokens();
  const getToken = (name: string) => filterByCouponName(couponTokens, name)[0].token;
  await applyCoupon(cart, 'WELCOME20');
  // WELCOME20 is already on the cart, so the second promo code is refused. The coupons applied
  // next are tokens from the customer's own list, which don't count towards that limit.
  expect((await applyCoupon(cart, 'BIGCART')).body.batch_action_errors[0].error_code).toBe(20405);
  await applyCoupon(cart, getToken('A tenth off everything'));
  const { body } = await applyCoupon(cart, getToken('Cash voucher HK$50'));
  const {
    price_details: priceDetails,
    cart_line_properties: [line],
  } = body.data.cart;
  // Discounts are applied one after the other: 4 × 98.0 = 392.0, less 20.0 is 372.0, and a tenth
  // of that is 37.2, not 39.2. The voucher comes last: 334.8 − 50.0 = 284.8.
  expect(priceDetails).toMatchObject({
    subtotal_price: '392.0',
    discount_group: [{ total_amount: '-20.0' }, { total_amount: '-37.2' }],
    voucher_amount: [{ total_amount: '-50.0' }],
    total_price: '284.8',
  });
  // The line price includes both discounts (392.0 − 20.0 − 37.2) but not the voucher, which
  // reduces the cart total alone.
  expect(line.price_details.main_property_subtotal_price).toBe('334.8');
});

test('makes one of two cakes free, and reports a coupon that matches no product in the cart', async () => {
  // The transfer state is part of the search because the customer's tokens for this coupon can
  // differ in it, and a match by name alone could pick another one.
  const token = filterByCouponName(await fetchCouponTokens(), 'Free cake').find(
    ({ transfer_state }) => transfer_state === 'transferable',
  ).token;
  const noodleCart = (await applyCoupon(await createCartWithProduct('NOODLE-01', 1, 'take_away'), token)).body
    .data.cart;
  // The response still contains a cart here: a coupon without a matching product is reported as a
  // validation error on that cart.
  expect(Object.keys(noodleCart.validation_errors)).toEqual(['cart_coupon_token_has_no_applicable_sku']);
  // Two cakes cost 92.0, so 46.0 means that exactly one of them is free.
  expect(
    (await applyCoupon(await createCartWithProduct('CAKE-01', 2, 'take_away'), token)).body.data.cart
      .price_details.total_price,
  ).toBe('46.0');
});

test('suggests coupons that would lower the cart total', async () => {
  const getReminders = async (quantity: number) => {
    const { id } = await createCartWithProduct('MUG-01', quantity);
    const data = await shop.fetchData(`GET carts/${id}/cart_discount_reminders`, member);
    return data.cart_discount_reminders.map(({ coupons: [coupon] }: Json) => coupon.id);
  };
  // The numbers are coupon ids, taken from the first coupon of each reminder. Going from one mug
  // (98.0) to four (392.0) adds coupons 1 and 3 to the suggestions.
  expect([await getReminders(1), await getReminders(4)]).toEqual([[6], [1, 3, 6]]);
});

test('uses up a coupon when an order is placed, and restores the coupon when the order is declined', async () => {
  const { token } = filterByCouponName(await fetchCouponTokens(), 'A tenth off everything')[0];
  const countCoupons = async () =>
    filterByCouponName(await fetchCouponTokens(), 'A tenth off everything').length;
  const cart = await createCartWithProduct('MUG-01', 4);
  const shipment = { action_type: 'update_cart_shipment', delivery_address_id: 1, courier_service_id: 1 };
  await sendData(`PUT carts/${cart.id}`, { actions: [shipment] });
  // The checksum is taken from the response to the last change of the cart and handed to the
  // isolate request. Checkout then uses the id and checksum of the isolated copy, not those of the
  // original cart.
  const { checksum } = (await applyCoupon(cart, token)).body.data.cart;
  const copy = (await sendData(`POST carts/${cart.id}/isolate`, { cart: { checksum } })).body.data.cart;
  const checkOut = () => sendData(`POST carts/${copy.id}/checkout`, { cart: { checksum: copy.checksum } });
  const { order } = (await checkOut()).body.data;
  // The mugs cost 392.0 less a tenth, which is 352.8. The other 40.0 of the total is added on top,
  // in a cart that also has a courier shipment.
  expect([order.price_details.total_price, await countCoupons()]).toEqual(['392.8', 0]);
  await sendData(`PUT orders/by_reference_number/${order.reference_number}`, { __try_decline_order: {} });
  // The coupons must be counted before the second checkout, because that checkout places an order
  // with the same coupon again. It also shows that the copy and its checksum can be used again
  // after a decline.
  expect([await countCoupons(), (await checkOut()).status]).toEqual([1, 200]);
});

test('transfers a gifted coupon only once, and only to a customer who has the gift link', async () => {
  const gift = filterByCouponName(await fetchCouponTokens(), 'Free cake').find(
    ({ transfer_state }) => transfer_state === 'transferable',
  );
  const transfer = async (action: string) =>
    (await sendData(`POST coupon_tokens/${gift.id}/transfer`, { action_type: action })).body.data
      .coupon_token;
  await transfer('transfer_out');
  expect(await transfer('transfer_undo')).toMatchObject({
    transfer_state: 'transferable',
    can_actions: ['transfer_out'],
    transfer_token: null,
  });
  // The gift token has to be read from this second `transfer_out`, since the undo above cleared
  // the `transfer_token`.
  const { token, transfer_token: giftToken, can_actions } = await transfer('transfer_out');
  expect(can_actions).toEqual(['transfer_undo']);

  const previewGift = (transferToken: string) =>
    shop.send(`GET coupon_tokens/by_token/${token}?transfer_token=${transferToken}`, friend);
  // These checks read the code in the response body and not the HTTP status.
  expect((await previewGift('x')).body.code).toBe(404);
  const preview = (await previewGift(giftToken)).body.data.coupon_token;
  // The `in` operator tests whether the key exists, so a preview that contained the giver's alias
  // as null would fail too.
  expect([preview.transfer_state, 'user_alias' in preview]).toEqual(['transfer_in_progress', false]);
  const acceptGift = () =>
    sendData(
      `POST coupon_tokens/by_token/${token}/transfer`,
      { action_type: 'transfer_in', coupon_token: { transfer_token: giftToken } },
      friend,
    );
  expect((await acceptGift()).body.data.coupon_token).toMatchObject({
    transfer_state: 'completed',
    user_alias: 'Gift',
  });
  expect((await acceptGift()).body.code).toBe(404);
  const fetchTransfers = async (customer: typeof member) =>
    (await shop.fetchData('GET coupon_token_transfer_transactions', customer))
      .coupon_token_transfer_transactions;
  expect([(await fetchTransfers(member))[0].user_from, (await fetchTransfers(friend))[0].user_to]).toEqual([
    { alias: 'Every' },
    { alias: 'Gift' },
  ]);
  expect(await fetchTransfers(member)).toHaveLength(4);
});

test("removes a coupon's discount from the giver's cart when the coupon is given away", async () => {
  const { id, token } = filterByCouponName(await fetchCouponTokens(), 'Free cake').find(
    ({ transfer_state }) => transfer_state === 'transferable',
  );
  const cart = await createCartWithProduct('CAKE-01', 2, 'take_away');
  await applyCoupon(cart, token);
  // Fetches the cart anew on every call. The coupon is applied once and never again, so each
  // change in price below results from a transfer alone.
  const getCartState = async () => {
    const { price_details, validation_errors } = (
      await shop.fetchData(`GET carts/${cart.id}`, { ...member, channel: cart.channel })
    ).cart;
    return [price_details.total_price, Object.keys(validation_errors)];
  };
  const transfer = async (action_type: string) =>
    (await sendData(`POST coupon_tokens/${id}/transfer`, { action_type })).body.data.coupon_token;
  expect(await getCartState()).toEqual(['46.0', []]);
  await transfer('transfer_out');
  // With the coupon out of the customer's hands, both cakes count at full price: 2 × 46.0 = 92.0.
  // The undo below brings the discount back without another `apply_coupon_token`.
  expect(await getCartState()).toEqual(['92.0', ['invalid_coupon_token']]);
  await transfer('transfer_undo');
  expect(await getCartState()).toEqual(['46.0', []]);
  const { transfer_token } = await transfer('transfer_out');
  const gift = { action_type: 'transfer_in', coupon_token: { transfer_token } };
  await sendData(`POST coupon_tokens/by_token/${token}/transfer`, gift, friend);
  expect(await getCartState()).toEqual(['92.0', ['invalid_coupon_token']]);
});

test('gives each coupon a QR code that is short enough to show on one line, and accepts the code', async () => {
  const tokens = await fetchCouponTokens();
  const codes: string[] = tokens.map(({ qr_code_data: { qr_code_value } }) => qr_code_value);
  expect(Math.max(...codes.map((code) => code.length))).toBeLessThanOrEqual(24);
  const usedTokenIds = [];
  // The codes are used one at a time, so that the collected ids have the same order as the tokens
  // they are compared with.
  for (const coupon_token_qr_code of codes.slice(0, 3)) {
    const { body } = await sendData('POST coupon_usages', { coupon_usage: { coupon_token_qr_code } });
    usedTokenIds.push(body.data.coupon_usage.coupon_token.id);
  }
  expect(usedTokenIds).toEqual(tokens.slice(0, 3).map(({ id }) => id));
});

test('rejects the use of a coupon during its transfer, and the transfer of a coupon that the customer chose to keep', async () => {
  const [{ id, qr_code_value }] = filterByCouponName(await fetchCouponTokens(), 'Gift voucher HK$100');
  const transfer = async (action_type: string) =>
    (await sendData(`POST coupon_tokens/${id}/transfer`, { action_type })).status;
  const redeem = async () =>
    (await sendData('POST coupon_usages', { coupon_usage: { coupon_token_qr_code: qr_code_value } })).status;
  // The order inside these arrays is part of the scenario, because every call depends on the state
  // that the previous one left behind.
  expect([await transfer('transfer_out'), await redeem()]).toEqual([200, 422]);
  // After the undo, `complete_transfer` ends the option to give the coupon away. The next line
  // therefore expects a refused transfer but a successful redemption.
  expect([await transfer('transfer_undo'), await transfer('complete_transfer')]).toEqual([200, 200]);
  expect([await transfer('transfer_out'), await redeem()]).toEqual([422, 200]);
});

test("reveals a voucher's redemption code when the voucher is used, and rejects a second request to mark a coupon as shared", async () => {
  const [voucher] = filterByCouponName(await fetchCouponTokens(), 'Cash voucher HK$50');
  const redeem = () =>
    sendData('POST coupon_usages', {
      coupon_usage: { coupon_token_qr_code: voucher.qr_code_value, source: 'mobile' },
    });
  // `toMatch` fails if the value is not a string, so this also proves that the secret is present.
  // Its exact text is left open.
  expect((await redeem()).body.data.coupon_usage.coupon_token_secret).toMatch(/\w+/);
  expect((await redeem()).body.code).toBe(20400);
  const { coupon_usages: usages } = await shop.fetchData('GET coupon_usages?coupon_token_owned=true', member);
  expect(usages).toHaveLength(2);

  const teaCoupon = filterByCouponName(await fetchCouponTokens(), 'Friends’ tea')[0];
  expect(
    (await sendData(`POST coupon_tokens/${teaCoupon.id}/mark_shared`, {})).body.data.coupon_token.shared_at,
  ).toMatch(/T/);
  expect((await sendData(`POST coupon_tokens/${teaCoupon.id}/mark_shared`, {})).body.errors[1]).toMatchObject(
    {
      error_code: 120111,
      source: { type: 'CouponToken' },
    },
  );
});

test('issues the coupons for a redeem code only once, after a delay', async () => {
  const redeem = async (code: string) =>
    (await sendData('POST redeem_coupon_tasks/redeem_token', { redeem_token: code })).body.data
      .redeem_coupon_tasks;
  // Read before any code is redeemed, so that the simulated times below count from a moment no
  // later than the creation of the tasks.
  const startTime = Date.now();
  // An unknown code gives an empty list instead of an error, while one code can start several
  // tasks.
  expect([await redeem('hello'), (await redeem('TWO')).length]).toEqual([[], 2]);
  const [task] = await redeem('ONE');
  const [failingTask] = await redeem('BROKEN');
  const fetchTask = async ({ id }: Json) =>
    (await shop.fetchData(`GET redeem_coupon_tasks/${id}`, member)).redeem_coupon_task;
  const nowSpy = jest.spyOn(Date, 'now');
  const taskStates = [];
  // Moves the clock to 0.5, 4.5, 8.5 and 9.5 seconds after the start instead of waiting. The extra
  // half second makes up for the time the redeem requests took after `startTime` was read. Polling
  // again after completion shows that no second coupon is issued.
  for (const seconds of [0, 4, 8, 9]) {
    nowSpy.mockReturnValue(startTime + 1000 * seconds + 500);
    taskStates.push(await fetchTask(task));
  }
  expect(taskStates.map((item) => `${item.state} ${item.coupon_tokens.length}`)).toEqual([
    'pending 0',
    'running 0',
    'completed 1',
    'completed 1',
  ]);
  // The mocked clock still stands at 9.5 seconds here and for the checks below, so this task has
  // had as much time as the one above, although it is polled for the first time.
  expect((await fetchTask(failingTask)).state).toBe('error');
  // The tasks for the code "TWO" must issue their coupons even though the test has not polled these tasks.
  const { coupon_tokens: teaCoupons } = await shop.fetchData('GET coupon_tokens?coupon_id=7', member);
  expect(teaCoupons).toHaveLength(2);
  expect((await sendData('POST redeem_coupon_tasks/redeem_token', { redeem_token: 'TWO' })).status).toBe(422);
  nowSpy.mockRestore();
});

test('returns the number of points needed for the next rank, and the points that expire first', async () => {
  const { loyalty_information: loyalty } = await shop.fetchData('GET users/1/loyalty_information', member);
  // The two amounts add up to the threshold of the next rank: 3240 + 1760 = 5000.
  expect(loyalty).toMatchObject({
    total_loyalty_points: '3240.0',
    next_customer_rank: { code: 'gold' },
    next_customer_rank_points_required: '1760.0',
  });
  expect(
    (await shop.fetchData('GET users/2/loyalty_information', friend)).loyalty_information.next_customer_rank,
  ).toBeUndefined();
  const getUnspentPoints = async (query: string) =>
    (await shop.fetchData(`GET loyalty_point_transactions?${query}`, member)).loyalty_point_transactions.map(
      (transaction: Json) => transaction.unspent_points,
    );
  expect(
    await getUnspentPoints(
      'scopes[]=will_expire&scopes[]=unexpired&scopes[]=unspent&sort_by=expire_at&page_size=1',
    ),
  ).toEqual(['440.0']);
  // The five amounts add up to 3240.0, which is the total balance checked above, so points that
  // have been spent are already left out.
  expect(await getUnspentPoints('scopes[]=unspent&sort_by=expire_at_dsec')).toEqual([
    '420.0',
    '1180.0',
    '700.0',
    '440.0',
    '500.0',
  ]);
  const { user } = await shop.fetchData('GET users/1?order_confirmed_at_gteq=2000-01-01', member);
  expect(Number(user.order_price_information[0].confirmed_order_total_price)).toBeGreaterThan(5000);
});

test('sells a membership for points or money, but only to customers with the required rank', async () => {
  const channel = 'membership_upgrade';
  // Returns undefined if the response has no data, which is how the checks below recognize a
  // refused checkout.
  const checkOut = async (code: string) => {
    const cart = await createCartWithProduct(code, 1, channel);
    const { checksum } = (await shop.fetchData(`GET carts/${cart.id}`, { ...member, channel })).cart;
    const { body } = await shop.send(`POST carts/${cart.id}/checkout`, {
      ...member,
      channel,
      body: { data: { cart: { checksum } } },
    });
    return body.data?.order;
  };
  // Has no optional chaining, unlike `checkOut`: if the response lacks a payment request, reading
  // its properties throws, and the check for the rank "black" relies on that rejection.
  const startPayment = async ({ id: order_id, price_details: { total_price: amount } }: Json) =>
    (
      await sendData('POST payment_requests', {
        payment_request: { amount, order_id, payment_provider_id: 1 },
      })
    ).body.data.payment_request.payment_data.pay_url;
  const fetchLoyaltyInformation = async () =>
    (await shop.fetchData('GET users/1/loyalty_information', member)).loyalty_information;

  const extensionOrder = await checkOut('MEMBER-SILVER-POINTS');
  expect(extensionOrder.payment_state).toBe('payment_paid');
  expect((await shop.fetchData(`GET orders/${extensionOrder.id}`, member)).order.can_cancel_order).toBe(
    false,
  );
  // The extension costs 2000 points: 3240 − 2000 = 1240. That is too little for a second one, and
  // the refused attempt must not change the balance.
  expect((await fetchLoyaltyInformation()).total_loyalty_points).toBe('1240.0');
  expect(await checkOut('MEMBER-SILVER-POINTS')).toBeUndefined();
  expect((await fetchLoyaltyInformation()).total_loyalty_points).toBe('1240.0');

  // Both orders are placed before either is paid, because checkout refuses this membership once
  // the customer has the gold rank, as the last check shows.
  const orders = [await checkOut('MEMBER-GOLD'), await checkOut('MEMBER-GOLD')];
  expect(orders[0].available_payment_providers).toHaveLength(3);
  const setRank = (rank: string) => shop.send('PUT /dev/records/users/1', { body: { rank } });
  await setRank('black');
  await expect(startPayment(orders[0])).rejects.toThrow();
  await setRank('silver');
  // Both payments are started while the customer is still silver. The second one can therefore
  // fail only on completion, after the first has raised the rank, and its order ends up declined.
  const [firstPayUrl, secondPayUrl] = [await startPayment(orders[0]), await startPayment(orders[1])];
  await fetch(`${firstPayUrl}/paid`, { method: 'POST' });
  expect((await fetchLoyaltyInformation()).current_customer_rank.code).toBe('gold');
  expect((await fetch(`${secondPayUrl}/paid`, { method: 'POST' })).status).toBe(422);
  expect((await shop.fetchData(`GET orders/${orders[1].id}`, member)).order.state).toBe('declined');
  expect(await checkOut('MEMBER-GOLD')).toBeUndefined();
});
