import { AUTH_INIT_APP, LOGIN_AUTH_TOKEN_CHANGED, SET_API_ENDPOINT } from '@/core/action-types';
import type { ApiError } from '@/core/api-error';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../shop-server/testing';
import * as api from '..';

const shop = setupTestServer();
const { dispatch } = stateStore;
const refusal = (request: Promise<unknown>): Promise<ApiError> =>
  request.then(
    () => Promise.reject(new Error('not refused')),
    (failure) => failure,
  );

async function signIn(email = 'member@example.com') {
  const { session } = await api.createSession({ approach: 'email', email, password: 'shop-server' });
  const { authToken, userId } = session as { authToken: string; userId: number };
  dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken, userId });
  return userId;
}

const firstSku = async (code: string) => (await api.fetchProductsByProductCode({ code })).skus[0]!;

beforeAll(() => {
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
});
beforeEach(() => {
  dispatch({ type: AUTH_INIT_APP });
});

test('a customer signs in, changes the profile, and keeps addresses', async () => {
  const wrong = { approach: 'email', email: 'member@example.com', password: 'x' };
  expect((await refusal(api.createSession(wrong))).generalError.message).toBe('Incorrect Password provided');
  expect((await refusal(api.fetchUser({ id: 1 }))).generalError.code).toBe(401);

  const id = await signIn();
  expect((await api.fetchUser({ id })).user).toMatchObject({ id, email: 'member@example.com' });
  expect((await api.updateUser({ user: { id, lastName: 'Li' } })).user.lastName).toBe('Li');

  const address = { firstName: 'A', lastName: 'B', phone: '+852 00000001', countryCode: 'HK', lat: '22.3' };
  const incomplete = await refusal(api.createDeliveryAddress({ address }));
  expect(incomplete.validationError.data?.deliveryAddress.errors).toHaveProperty('streetLine1');
  const { states } = await api.fetchStatesCitiesAndDistricts({ code: 'HK' });
  expect(Object.keys(states[0]!)).toEqual(['香港島']);
});

test('what a guest put into the cart is ordered by the customer, who may still give it up', async () => {
  const sku = await firstSku('MUG-01');
  const line = { skuId: sku.id, quantityMode: 'fixed' } as const;
  const guest = (await api.createCart()).cart;
  const add = (quantity: number) =>
    api.updateCart({
      id: guest.id,
      refresh: false,
      actions: [{ actionType: 'update_cart_line_property', ...line, quantity }],
    });
  const { batchActionErrors } = await refusal(add(100_000));
  expect(batchActionErrors[0]).toMatchObject({
    code: 20704,
    actionType: 'update_cart_line_property',
    index: 0,
  });
  await add(2);

  await signIn();
  const { cart } = await api.createCart({ id: guest.id });
  expect(cart.cartLineProperties).toMatchObject([{ skuId: sku.id, quantity: 2 }]);
  expect((await refusal(api.fetchCart({ id: guest.id }))).generalError.code).toBe(21015);

  const { deliveryAddresses } = await api.fetchDeliveryAddressesAll();
  const isolated = (await api.createCartIsolate({ id: cart.id, checksum: cart.checksum })).cart;
  const shipment = isolated.cartShipments![0]!;
  const { courierServices } = await api.fetchAvailableCourierServices({ id: shipment.id });
  const ready = await api.updateCart({
    id: isolated.id,
    schemaType: 'isolate',
    actions: [
      {
        actionType: 'update_cart_shipment',
        id: shipment.id,
        deliveryAddressId: deliveryAddresses[0]!.id,
        courierServiceId: courierServices[0]!.id,
      },
    ],
  });
  const made = await api.createCartCheckout({ id: isolated.id, checksum: ready.cart.checksum });
  const { order } = await api.fetchOrder({ id: made.order.id, includeGroups: ['checkout'] });
  const { paymentRequest } = await api.createPaymentRequest({
    order,
    options: { paymentProviderId: order.availablePaymentProviders![0]!.id, mode: 'SA' },
  });
  // The gateway knows its own fields only.
  expect(paymentRequest.paymentData?.payParams).toHaveProperty('merchant_id');
  expect((await api.fetchOrderStatus({ id: order.id })).order.paymentState).toBe('payment_pending');

  await api.updateOrderByReferenceNumber({ referenceNumber: order.referenceNumber, action: 'decline' });
  const { orders } = await api.fetchOrders({ c: 'cart_reference_number', q: order.cartReferenceNumber });
  expect(orders).toMatchObject([{ id: order.id, state: 'declined' }]);
});

test('hearts, reviews and messages are the customer’s own', async () => {
  expect((await api.fetchFavourites()).favourites).toEqual([]);
  await signIn('new@example.com');
  const { colorOptionId: id, productId } = await firstSku('MUG-01');
  const { favourite } = await api.createFavourite({ id });
  expect(favourite).toMatchObject({ favourableId: id, liked: true });
  expect((await api.fetchFavourites()).favourites.map((heart) => heart.favourable?.id)).toEqual([id]);
  expect((await api.deleteFavourite({ id })).favourite).toMatchObject({ liked: false, favourable: { id } });
  expect((await api.fetchFavourites()).count).toBe(0);

  const { review } = await api.createReview({ productId, comment: 'Good' });
  expect((await api.fetchReviews({ productId })).reviews[0]).toEqual(review);

  await signIn();
  const unread = await api.fetchUnreadPushMessages();
  expect(unread.count).toBe(5);
  await api.createPushMessageReadRecord({ id: unread.pushMessages[0]!.id });
  expect((await api.fetchUnreadPushMessages()).count).toBe(4);
  expect((await api.fetchPushMessages()).count).toBe(26);
  expect((await api.updateCurrentDevice({ token: 'push' })).errors).toBeUndefined();
});

test('articles, pages, shopping lists and single items are found by what names them', async () => {
  const { tags } = await api.fetchArticlesTagsAll();
  const { articles, count } = await api.fetchArticles({ tag: tags[0] });
  expect([articles.length, count > 0]).toEqual([count, true]);
  expect((await api.fetchArticle({ id: articles[0]!.id })).article.title).toBe(articles[0]!.title);
  expect((await api.fetchPage({ slug: 'returns', id: 1 })).page.slug).toBe('returns');
  expect(
    (await api.fetchContentGroupByCode({ code: 'mobile_menu_more' })).contentGroup.contentGroupLines,
  ).toHaveLength(5);

  const { dataBin } = await api.fetchDatabinsBySlugName({ slugName: 'kiosk-demo' });
  const closed = { ...dataBin, data: { ...dataBin.data, status: 'closed' as const } };
  await api.updateDatabinsStatusBySlugName({ slugName: 'kiosk-demo', dataBin: closed });
  expect((await api.fetchDatabinsBySlugName({ slugName: 'kiosk-demo' })).dataBin).toEqual(closed);
  expect((await api.fetchItemByRef({ ref: 'LV-0001' })).item.productId).toBeGreaterThan(0);
});
