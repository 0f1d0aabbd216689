import { SET_API_ENDPOINT } from '@/core/action-types';
import { refreshOrderMethodAction } from '@/core/actions';
import type { Order } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../shop-server/testing';
import * as api from '..';

const shop = setupTestServer();
const fetched = jest.spyOn(globalThis, 'fetch');

/** The request that a call sends, whatever the server answers. */
async function sent(call: () => Promise<unknown>) {
  fetched.mockClear();
  await call().catch(() => undefined);
  const [address, init] = fetched.mock.calls.at(-1) ?? [];
  if (!address) return null;
  const { pathname, searchParams } = new URL(String(address));
  const query: Record<string, unknown> = {};
  for (const key of new Set(searchParams.keys())) {
    query[key] = key.endsWith('[]') ? searchParams.getAll(key) : searchParams.get(key);
  }
  return {
    request: `${init?.method} ${pathname.replace(/^\/api\/v2\/en-HK\/mobile_/, '')}`,
    query,
    body: init?.body ? JSON.parse(String(init.body)) : undefined,
  };
}

beforeAll(() => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  stateStore.dispatch(refreshOrderMethodAction({ store: { id: 1, code: 'S01' } }));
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

const order: Order = { id: 5, priceDetails: { orderTotalPrice: '12.5' } };

test.each<[string, () => Promise<unknown>, object | null]>([
  [
    'a cart is read with what its screen shows',
    () => api.fetchCart({ id: 'c1' }),
    { request: 'GET ecom/carts/c1', query: { refresh_cart: 'true', inventory_store_code_eq: 'S01' } },
  ],
  [
    'at the start without new prices',
    () => api.fetchCart({ id: 'c1', schemaType: 'init' }),
    { query: { refresh_cart: 'false', includes: expect.stringMatching(/^await_confirm_order,/) } },
  ],
  [
    'a guest’s cart goes into the customer’s',
    () => api.createCart({ id: 'c1' }),
    { request: 'POST ecom/carts', body: { data: { cart: { merging_cart_id: 'c1' } } } },
  ],
  [
    'a table’s cart tells when it is closed',
    () => api.createCart({ schemaType: 'dineIn', cart: { nfcData: { u: 'K01-05' } } }),
    { body: { data: { cart: { nfc_data: { u: 'K01-05' } }, return_closed_cart_error: true } } },
  ],
  [
    'the hearts’ own query leaves without a placeholder',
    () => api.fetchFavourites(),
    { query: { page_size: '12', store_code_eq: '' } },
  ],
  [
    'that of the departments names the store',
    () => api.fetchDepartments(),
    { query: { store_code_eq: 'S01', brand_code_eq: '' } },
  ],
  [
    'a cart changes in one batch',
    () => api.updateCart({ id: 'c1', refresh: false }),
    {
      request: 'PUT ecom/carts/c1',
      query: { refresh_cart: 'false' },
      body: { schema_version: '2023-03-09', data: { actions: [] }, batch_update_mode: 2 },
    },
  ],
  [
    'a membership has a channel of its own',
    () => api.updateCart({ id: 'c1', schemaType: 'membership' }),
    {
      request: 'PUT membership_upgrade/carts/c1',
      query: { price_template: 'fnb_mobile_v3', 'includes[]': expect.objectContaining({ length: 10 }) },
    },
  ],
  [
    'a checkout needs the version of the cart',
    () => api.createCartCheckout({ id: 'c1', checksum: '' }),
    null,
  ],
  [
    'and may carry nothing else',
    () => api.createCartCheckout({ id: 'c1', checksum: 'x' }),
    { query: { includes: '' }, body: { data: { cart: { checksum: 'x' }, order: {} } } },
  ],
  [
    'reasons to call the staff are those for a table',
    () => api.fetchOperationReasons({ schemaType: 'assistance' }),
    { query: { 'operation_types[]': ['assistance'], schema_type: 'assistance', includes: '' } },
  ],
  [
    'the server’s query for orders gives way to the caller’s',
    () => api.fetchOrders({ pageSize: 5 }),
    { query: { page_size: '5', countless: 'true' } },
  ],
  [
    'an unpaid order is given up',
    () => api.updateOrderByReferenceNumber({ referenceNumber: 'LV1', action: 'decline' }),
    { request: 'PUT ecom/orders/by_reference_number/LV1', body: { data: { __try_decline_order: {} } } },
  ],
  [
    'an order is paid with its total',
    () => api.createPaymentRequest({ order, options: { mode: 'SA' } }),
    { body: { data: { payment_request: { amount: '12.5', order_id: 5, order_uuid: '', mode: 'SA' } } } },
  ],
  [
    'also when that is zero',
    () => api.createPaymentRequest({ order: { id: 5, priceDetails: { totalPrice: '0.0' } } }),
    { body: { data: { payment_request: { amount: '0.0' } } } },
  ],
  ['but not when it is unknown', () => api.createPaymentRequest({ order: { id: 5 } }), null],
  [
    'coupons are those of the store, as the server wants them',
    () => api.fetchCouponTokens({ filters: { store_code: 'S"1' }, couponId: [3, 4] }),
    { query: { store_code_eq: 'S"1', 'scopes[]': ['only'], coupon_id: '3,4', page_size: '18' } },
  ],
  [
    'or of all stores, where none is given',
    () => api.fetchCouponTokens({ couponId: 3 }),
    { query: { store_code_eq: '' } },
  ],
  [
    'and what else a setting leaves open is empty, but not what a customer has typed',
    () => api.fetchProducts({ filters: { keywords: '{{brand}}' } }),
    { query: { q: 'name:{{brand}}', brand_code_eq: '' } },
  ],
  [
    'points that expire keep the server’s spelling',
    () => api.fetchLoyaltyPointTransactions({ schemaType: 'expiry' }),
    { query: { sort_by: 'expire_at_dsec', 'scopes[]': ['unspent'], page_size: '25' } },
  ],
  [
    'a sign-in holds what was given',
    () => api.createSession({ approach: 'email', email: 'a@b.c', password: 'x', token: '', guestToken: '' }),
    { body: { data: { session: { approach: 'email', email: 'a@b.c', password: 'x' }, guest: {} } } },
  ],
  [
    'a registration names the language',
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
  ['a new password needs an address', () => api.createResetPasswordRequest({ email: '' }), null],
  [
    'tokens of a social sign-in are encoded once',
    () => api.fetchUserSocialMedia({ token: 'a&b', accessToken: 'c=d' }),
    { request: 'GET /auth/facebook_auth/callback', query: { token: 'a&b', access_token: 'c=d' } },
  ],
  [
    'only what a customer may change is sent',
    () => api.updateUser({ user: { id: 3, locale: 'zh-HK', ...{ roles: ['tester'] } } }),
    { request: 'PUT ecom/users/3', body: { data: { user: { locale: 'zh-HK' } } } },
  ],
  [
    'an address has its lines and its place',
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
    'a zip code is looked up by the names as they are',
    () => api.fetchAddressZip({ countryCode: 'TW', state: '台北市', city: '大安區' }),
    { request: 'GET ecom/addresses/countries/TW/resolve/zip', query: { state: '台北市', city: '大安區' } },
  ],
  [
    'an event carries its own values over the defaults',
    () => api.createMetric({ eventName: 'view', extraParams: { eventValue: 3 } }),
    { request: 'POST /api/track_event', body: { metric: { event: 'view', event_value: 3, booth_id: null } } },
  ],
  [
    'a ticket leaves out what is empty',
    () => api.createSupportTicket({ details: 'x', meta: { other: 1 }, attachmentUuids: [] }),
    { body: { schema_version: '2023-03-09', data: { support_ticket: { details: 'x' } } } },
  ],
])('%s', async (_, call, expected) => {
  if (expected) {
    expect(await sent(call)).toMatchObject(expected);
    return;
  }
  const warned = jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  expect(await sent(call)).toBeNull();
  expect(warned).toHaveBeenCalledWith(expect.stringContaining('missing parameter'));
});

test('an order for checkout embeds how it can be paid, whatever else is asked', async () => {
  const names = async (schemaType: string, includeGroups?: string[]) => {
    const request = await sent(() => api.fetchOrder({ id: 1, schemaType, includeGroups, includes: ['x'] }));
    return String(request!.query.includes).split(',').length;
  };
  expect([await names('default'), await names('default', ['checkout', 'checkout'])]).toEqual([40, 43]);
  expect([await names('membership'), await names('membership', ['checkout'])]).toEqual([39, 42]);
});
