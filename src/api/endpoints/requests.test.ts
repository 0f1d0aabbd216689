/*
 * Checks which path, query and body the API functions send, or that they send nothing.
 * `captureRequest` runs a call, ignores its outcome and reads the request from a spy on `fetch`.
 * The expected values depend on the store and the configured queries that `beforeAll` registers
 * once for all tests. A table covers the cases that need only one call, and separate tests cover a
 * missing order total and repeated include groups.
 */
import { SET_API_ENDPOINT } from '@/core/action-types';
import { refreshOrderMethodAction } from '@/core/actions';
import type { Order } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../shop-server/testing';
import * as api from '..';

const shop = setupTestServer();
const fetchSpy = jest.spyOn(globalThis, 'fetch');

/** Returns the request that `call` sends, or null if it sends none. Ignores the response. */
async function captureRequest(call: () => Promise<unknown>) {
  // Without this, a call that sends nothing would seem to have sent the request of the previous
  // case.
  fetchSpy.mockClear();
  // Errors are swallowed because only the request matters. It is recorded even if the server
  // rejects it, and a call that fails before sending leaves no record.
  await call().catch(() => undefined);
  // Takes the last request, so if a function sends several, the earlier ones go unchecked. The
  // fallback to an empty list leaves `url` undefined if there was none.
  const [url, init] = fetchSpy.mock.calls.at(-1) ?? [];
  if (!url) return null;
  const { pathname, searchParams } = new URL(String(url));
  const query: Record<string, unknown> = {};
  // A list parameter occurs once for each of its values, so the set reduces its name to a single
  // key.
  for (const key of new Set(searchParams.keys())) {
    // Names that end in '[]' always give an array, even for one value: `scopes[]=only` becomes
    // `['only']`. Other parameters give a string, which is why the expected values contain '12' or
    // 'true' instead of a number or boolean.
    query[key] = key.endsWith('[]') ? searchParams.getAll(key) : searchParams.get(key);
  }
  // Removes the common prefix to keep the expected values short:
  // '/api/v2/en-HK/mobile_ecom/carts/c1' becomes 'ecom/carts/c1'. Paths without this prefix, such
  // as '/auth/facebook_auth/callback', stay whole and keep their leading slash.
  return {
    request: `${init?.method} ${pathname.replace(/^\/api\/v2\/en-HK\/mobile_/, '')}`,
    query,
    body: init?.body ? JSON.parse(String(init.body)) : undefined,
  };
}

beforeAll(() => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  // The store code 'S01' appears in the expected cart query and replaces '{{data.store}}' in the
  // departments query.
  stateStore.dispatch(refreshOrderMethodAction({ store: { id: 1, code: 'S01' } }));
  // The configured queries contain placeholders that the cases resolve in different ways.
  // '{{store_code}}' gets its value from the filters and '{{data.store}}' from the selected store.
  // A placeholder without a value becomes an empty string, as the favourites case shows. Changing
  // a value here means changing the expected queries below.
  SystemSettingService.register({
    systemSettings: [
      {
        name: 'api.v2.coupon_tokens.index.my_coupons.mobile.query',
        value: { storeCodeEq: '{{store_code}}', scopes: ['only'] },
        valueType: 'json',
      },
      { name: 'api.v2.orders.index.my_orders.mobile.query', value: { pageSize: 20 } },
      {
        name: 'api.v2.skus.index.product_search.mobile.query',
        value: { q: 'name:{{keywords}}', brandCodeEq: '%{brand}' },
        valueType: 'json',
      },
      {
        name: 'api.v2.favourites.index.menu.mobile.query',
        value: { pageSize: 12, storeCodeEq: '{{store_code}}' },
        valueType: 'json',
      },
      {
        name: 'api.v2.departments.index.menu.mobile.query',
        value: { storeCodeEq: '{{data.store}}', brandCodeEq: '%{brand}' },
        valueType: 'json',
      },
    ],
  });
});

/**
 * Has no `totalPrice`, so the payment case has to fall back to `orderTotalPrice` and send '12.5'.
 */
const order: Order = { id: 5, priceDetails: { orderTotalPrice: '12.5' } };

// Each row contains a title, a call and the expected part of the request, or null if nothing may
// be sent. The calls are wrapped in functions because the table is built before `beforeAll` runs.
// Called directly, they would run without the server URL, the store and the settings.
test.each<[string, () => Promise<unknown>, object | null]>([
  [
    'asks the server to refresh the cart with the selected store’s inventory',
    () => api.fetchCart({ id: 'c1' }),
    { request: 'GET ecom/carts/c1', query: { refresh_cart: 'true', inventory_store_code_eq: 'S01' } },
  ],
  [
    'does not ask the server to refresh the cart on launch',
    () => api.fetchCart({ id: 'c1', schemaType: 'init' }),
    { query: { refresh_cart: 'false', includes: expect.stringMatching(/^await_confirm_order,/) } },
  ],
  [
    'asks the server to merge an existing cart into the new cart',
    () => api.createCart({ id: 'c1' }),
    { request: 'POST ecom/carts', body: { data: { cart: { merging_cart_id: 'c1' } } } },
  ],
  [
    'asks the server to return an error if a dine-in cart is closed',
    () => api.createCart({ schemaType: 'dineIn', cart: { nfcData: { u: 'K01-05' } } }),
    { body: { data: { cart: { nfc_data: { u: 'K01-05' } }, return_closed_cart_error: true } } },
  ],
  [
    'removes unknown placeholders from the configured favourites query',
    () => api.fetchFavourites(),
    { query: { page_size: '12', store_code_eq: '' } },
  ],
  [
    'inserts the store code into the configured departments query',
    () => api.fetchDepartments(),
    { query: { store_code_eq: 'S01', brand_code_eq: '' } },
  ],
  [
    'sends all cart changes in one batch',
    () => api.updateCart({ id: 'c1', refresh: false }),
    {
      request: 'PUT ecom/carts/c1',
      query: { refresh_cart: 'false' },
      body: { schema_version: '2023-03-09', data: { actions: [] }, batch_update_mode: 2 },
    },
  ],
  [
    'sends membership cart updates to the membership channel',
    () => api.updateCart({ id: 'c1', schemaType: 'membership' }),
    {
      request: 'PUT membership_upgrade/carts/c1',
      query: { price_template: 'fnb_mobile_v3', 'includes[]': expect.objectContaining({ length: 10 }) },
    },
  ],
  [
    'sends no checkout request without the cart’s checksum',
    () => api.createCartCheckout({ id: 'c1', checksum: '' }),
    null,
  ],
  [
    'sends an empty order record at checkout if there is no metadata',
    () => api.createCartCheckout({ id: 'c1', checksum: 'x' }),
    { query: { includes: '' }, body: { data: { cart: { checksum: 'x' }, order: {} } } },
  ],
  [
    'fetches only the reasons for calling the staff to a table',
    () => api.fetchOperationReasons({ schemaType: 'assistance' }),
    { query: { 'operation_types[]': ['assistance'], schema_type: 'assistance', includes: '' } },
  ],
  [
    'fetches orders with the requested page size instead of the configured page size',
    () => api.fetchOrders({ pageSize: 5 }),
    { query: { page_size: '5', countless: 'true' } },
  ],
  [
    'declines an unpaid order',
    () => api.updateOrderByReferenceNumber({ referenceNumber: 'LV1', action: 'decline' }),
    { request: 'PUT ecom/orders/by_reference_number/LV1', body: { data: { __try_decline_order: {} } } },
  ],
  [
    'requests a payment for the order total',
    () => api.createPaymentRequest({ order, options: { mode: 'SA' } }),
    { body: { data: { payment_request: { amount: '12.5', order_id: 5, order_uuid: '', mode: 'SA' } } } },
  ],
  [
    'requests a payment even if the order total is zero',
    () => api.createPaymentRequest({ order: { id: 5, priceDetails: { totalPrice: '0.0' } } }),
    { body: { data: { payment_request: { amount: '0.0' } } } },
  ],
  [
    'preserves quotes in the store code when fetching coupons',
    () => api.fetchCouponTokens({ filters: { store_code: 'S"1' }, couponId: [3, 4] }),
    { query: { store_code_eq: 'S"1', 'scopes[]': ['only'], coupon_id: '3,4', page_size: '18' } },
  ],
  [
    'fetches the coupons of all stores if no store is given',
    () => api.fetchCouponTokens({ couponId: 3 }),
    { query: { store_code_eq: '' } },
  ],
  [
    'sends search keywords unchanged even if they look like placeholders',
    () => api.fetchProducts({ filters: { keywords: '{{brand}}' } }),
    { query: { q: 'name:{{brand}}', brand_code_eq: '' } },
  ],
  [
    'sorts expiring points by the misspelt key that the server expects',
    () => api.fetchLoyaltyPointTransactions({ schemaType: 'expiry' }),
    { query: { sort_by: 'expire_at_dsec', 'scopes[]': ['unspent'], page_size: '25' } },
  ],
  [
    'omits empty tokens from the sign-in request',
    () => api.createSession({ approach: 'email', email: 'a@b.c', password: 'x', token: '', guestToken: '' }),
    { body: { data: { session: { approach: 'email', email: 'a@b.c', password: 'x' }, guest: {} } } },
  ],
  [
    'sends the current locale with a registration',
    () => api.createRegistration({ fields: { sex: 'female', email: 'a@b.c' } }),
    {
      body: {
        data: {
          registration: { gender: 'female', email: 'a@b.c', locale: 'en-HK' },
          guest: { auth_token: '' },
        },
      },
    },
  ],
  [
    'sends no password reset request without an e-mail address or phone number',
    () => api.createResetPasswordRequest({ email: '' }),
    null,
  ],
  [
    'URL-encodes social sign-in tokens only once',
    () => api.fetchUserSocialMedia({ token: 'a&b', accessToken: 'c=d' }),
    { request: 'GET /auth/facebook_auth/callback', query: { token: 'a&b', access_token: 'c=d' } },
  ],
  [
    'sends only editable fields when updating a profile',
    () => api.updateUser({ user: { id: 3, locale: 'zh-HK', ...{ roles: ['tester'] } } }),
    { request: 'PUT ecom/users/3', body: { data: { user: { locale: 'zh-HK' } } } },
  ],
  [
    'sends an address with numeric coordinates and default values for missing fields',
    () => api.createDeliveryAddress({ address: { countryCode: 'HK', streetLine1: 'A', lat: '22.3' } }),
    {
      body: {
        data: {
          delivery_address: {
            country: 'HK',
            street_line_1: 'A',
            street_line_2: '',
            lat: 22.3,
            long: null,
            is_primary: false,
            is_billing: false,
          },
        },
      },
    },
  ],
  [
    'sends area names unchanged when looking up a zip code',
    () => api.fetchAddressZip({ countryCode: 'TW', state: '台北市', city: '大安區' }),
    { request: 'GET ecom/addresses/countries/TW/resolve/zip', query: { state: '台北市', city: '大安區' } },
  ],
  [
    'lets callers override the default values of an analytics event',
    () => api.createMetric({ eventName: 'view', extraParams: { eventValue: 3 } }),
    { request: 'POST /api/track_event', body: { metric: { event: 'view', event_value: 3, booth_id: null } } },
  ],
  [
    'omits empty fields from a support ticket',
    () => api.createSupportTicket({ details: 'x', meta: { other: 1 }, attachmentUuids: [] }),
    { body: { schema_version: '2023-03-09', data: { support_ticket: { details: 'x' } } } },
  ],
])('%s', async (_title, call, expected) => {
  if (expected) {
    // Objects may have more properties than the row lists, so a row names only what its title is
    // about. Arrays must match in length, however: `actions: []` accepts only an empty list.
    expect(await captureRequest(call)).toMatchObject(expected);
    return;
  }
  // Keeps the expected warning out of the test output and records it for the check below. The spy
  // must be in place before the call, because the warning comes instead of a request.
  const warnSpy = jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  expect(await captureRequest(call)).toBeNull();
  // A skipped request must leave a trace that names the cause. Without this check, a row would
  // also pass if the call failed for an unrelated reason.
  expect(warnSpy).toHaveBeenCalledWith(expect.stringContaining('missing parameter'));
});

test('sends no payment request if the order has no total', async () => {
  // The order is given here, so no parameter is missing. Instead, `getPaymentAmount` throws while
  // the body is built. The null rows of the table also expect a warning about a missing parameter,
  // so this case is tested on its own.
  expect(await captureRequest(() => api.createPaymentRequest({ order: { id: 5 } }))).toBeNull();
});

test('requests each field only once if `includeGroups` contains a group twice', async () => {
  // Returns the number of comma-separated fields in the `includes` parameter. The count reveals
  // duplicates without repeating the whole list of fields here.
  const countIncludes = async (schemaType: string, includeGroups?: string[]) => {
    const request = await captureRequest(() =>
      api.fetchOrder({ id: 1, schemaType, includeGroups, includes: ['x'] }),
    );
    return String(request!.query.includes).split(',').length;
  };
  // The 'checkout' group adds three fields to the 40 of the default type. Naming it twice must
  // still give 43, not 46. These totals depend on the field lists of the order request, so they
  // have to be updated when a field is added or removed there.
  expect([await countIncludes('default'), await countIncludes('default', ['checkout', 'checkout'])]).toEqual([
    40, 43,
  ]);
  // The membership type starts from 39 fields and also grows by three, which shows that the group
  // is added to this type as well.
  expect([await countIncludes('membership'), await countIncludes('membership', ['checkout'])]).toEqual([
    39, 42,
  ]);
});
