/*
 * Runs customer journeys against a test shop server: signing in, ordering, favourites, reviews,
 * messages and content. `signIn` creates a session and puts its token and user ID into the shared
 * `stateStore`, after which requests are made for that customer. Before each test the sign-in
 * state is reset, so a test acts as a guest until it calls `signIn`. Within a test the order of
 * the calls matters, because later steps use IDs, checksums and records from earlier responses.
 */
import { AUTH_INIT_APP, LOGIN_AUTH_TOKEN_CHANGED, SET_API_ENDPOINT } from '@/core/action-types';
import type { ApiError } from '@/core/api-error';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../shop-server/testing';
import * as api from '..';

const shop = setupTestServer();
const { dispatch } = stateStore;
/**
 * Swaps the outcomes: a rejection resolves with its reason, and a success rejects. Both handlers
 * are passed to one `then`, so the error for an unexpected success is not caught by the second
 * handler. With a chained `catch`, that error would be returned as if it were the expected
 * failure.
 */
const getFailure = (request: Promise<unknown>): Promise<ApiError> =>
  request.then(
    () => Promise.reject(new Error('Expected the request to fail')),
    (failure) => failure,
  );

async function signIn(email = 'member@example.com') {
  const { session } = await api.createSession({ approach: 'email', email, password: 'shop-server' });
  const { authToken, userId } = session as { authToken: string; userId: number };
  // Creating the session does not change the store in this helper. Without this dispatch, the
  // following requests would still be made as before the sign-in.
  dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken, userId });
  return userId;
}

/**
 * The `!` only satisfies the type checker. An unknown product code gives `undefined` here, and the
 * test fails later when it reads a property of the SKU.
 */
const fetchFirstSku = async (code: string) => (await api.fetchProductsByProductCode({ code })).skus[0]!;

beforeAll(() => {
  dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
});
beforeEach(() => {
  dispatch({ type: AUTH_INIT_APP });
});

test('lets only signed-in customers fetch and update their profile', async () => {
  const wrongCredentials = { approach: 'email', email: 'member@example.com', password: 'x' };
  expect((await getFailure(api.createSession(wrongCredentials))).generalError.message).toBe(
    'Incorrect Password provided',
  );
  // Must come before `signIn`, because the 401 is expected only while no customer is signed in.
  expect((await getFailure(api.fetchUser({ id: 1 }))).generalError.code).toBe(401);

  const id = await signIn();
  expect((await api.fetchUser({ id })).user).toMatchObject({ id, email: 'member@example.com' });
  expect((await api.updateUser({ user: { id, lastName: 'Li' } })).user.lastName).toBe('Li');

  // Leaves out `streetLine1` on purpose. The server must name that field in the validation errors,
  // which are grouped under `deliveryAddress`.
  const address = { firstName: 'A', lastName: 'B', phone: '+852 00000001', countryCode: 'HK', lat: '22.3' };
  const addressFailure = await getFailure(api.createDeliveryAddress({ address }));
  expect(addressFailure.validationError.data?.deliveryAddress.errors).toHaveProperty('streetLine1');
  const { states } = await api.fetchStatesCitiesAndDistricts({ code: 'HK' });
  // Each entry is an object with the state's name as its key. The names are data, so they must
  // arrive unchanged.
  expect(Object.keys(states[0]!)).toEqual(['香港島']);
});

test('orders the items of a guest cart after the customer has signed in', async () => {
  const sku = await fetchFirstSku('MUG-01');
  const line = { skuId: sku.id, quantityMode: 'fixed' } as const;
  const guestCart = (await api.createCart()).cart;
  // Builds the same update for both calls, so the failing and the successful request differ only
  // in the quantity.
  const setQuantity = (quantity: number) =>
    api.updateCart({
      id: guestCart.id,
      refresh: false,
      actions: [{ actionType: 'update_cart_line_property', ...line, quantity }],
    });
  // A failed action is reported with its position in `actions`. There is only one action here, so
  // the index is 0.
  const { batchActionErrors } = await getFailure(setQuantity(100_000));
  expect(batchActionErrors[0]).toMatchObject({
    code: 20704,
    actionType: 'update_cart_line_property',
    index: 0,
  });
  await setQuantity(2);

  await signIn();
  const { cart } = await api.createCart({ id: guestCart.id });
  // Passing the guest cart's ID moves its items into the signed-in customer's cart. The quantity
  // is exactly 2, so the rejected update to 100,000 left nothing behind.
  expect(cart.cartLineProperties).toMatchObject([{ skuId: sku.id, quantity: 2 }]);
  // After its items have been taken over, the guest cart can no longer be fetched by its old ID.
  expect((await getFailure(api.fetchCart({ id: guestCart.id }))).generalError.code).toBe(21015);

  const { deliveryAddresses } = await api.fetchDeliveryAddressesAll();
  const isolatedCart = (await api.createCartIsolate({ id: cart.id, checksum: cart.checksum })).cart;
  const shipment = isolatedCart.cartShipments![0]!;
  const { courierServices } = await api.fetchAvailableCourierServices({ id: shipment.id });
  // The address and the courier service are set on the isolated copy. The courier service must be
  // one of those offered for this shipment, which is why they were fetched with its ID.
  const updateResponse = await api.updateCart({
    id: isolatedCart.id,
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
  // Uses the checksum from the update response. The one from `createCartIsolate` describes the
  // cart before its shipment was changed.
  const checkoutResponse = await api.createCartCheckout({
    id: isolatedCart.id,
    checksum: updateResponse.cart.checksum,
  });
  const { order } = await api.fetchOrder({ id: checkoutResponse.order.id, includeGroups: ['checkout'] });
  const { paymentRequest } = await api.createPaymentRequest({
    order,
    options: { paymentProviderId: order.availablePaymentProviders![0]!.id, mode: 'SA' },
  });
  // The payment gateway expects snake-case field names, so they must not be converted to camel case.
  expect(paymentRequest.paymentData?.payParams).toHaveProperty('merchant_id');
  // Creating a payment request does not complete the payment, so the order is still waiting for
  // it.
  expect((await api.fetchOrderStatus({ id: order.id })).order.paymentState).toBe('payment_pending');

  // The update is checked through a new search by the cart's reference number, which must find
  // exactly this order in its declined state.
  await api.updateOrderByReferenceNumber({ referenceNumber: order.referenceNumber, action: 'decline' });
  const { orders } = await api.fetchOrders({ c: 'cart_reference_number', q: order.cartReferenceNumber });
  expect(orders).toMatchObject([{ id: order.id, state: 'declined' }]);
});

test('stores favourites, reviews and read messages per customer', async () => {
  // A guest receives an empty list here, whereas fetching a profile as a guest fails.
  expect((await api.fetchFavourites()).favourites).toEqual([]);
  await signIn('new@example.com');
  // Favourites refer to colour options, not to SKUs or products, so the colour option's ID is the
  // one to like. Reviews belong to the product and use `productId`.
  const { colorOptionId: id, productId } = await fetchFirstSku('MUG-01');
  const { favourite } = await api.createFavourite({ id });
  expect(favourite).toMatchObject({ favourableId: id, liked: true });
  expect((await api.fetchFavourites()).favourites.map((item) => item.favourable?.id)).toEqual([id]);
  // The response still contains the favourite, now with `liked: false`. Only the list fetched
  // afterwards shows that it is gone.
  expect((await api.deleteFavourite({ id })).favourite).toMatchObject({ liked: false, favourable: { id } });
  expect((await api.fetchFavourites()).count).toBe(0);

  const { review } = await api.createReview({ productId, comment: 'Good' });
  // The new review must be the first entry of the list and equal to the record returned when it
  // was created.
  expect((await api.fetchReviews({ productId })).reviews[0]).toEqual(review);

  // Switches from the new customer to the default member, whose messages are counted below.
  await signIn();
  const unreadMessages = await api.fetchUnreadPushMessages();
  expect(unreadMessages.count).toBe(5);
  await api.createPushMessageReadRecord({ id: unreadMessages.pushMessages[0]!.id });
  // Reading one message lowers the unread count from 5 to 4. The full list still contains all 26
  // messages, read or not.
  expect((await api.fetchUnreadPushMessages()).count).toBe(4);
  expect((await api.fetchPushMessages()).count).toBe(26);
  expect((await api.updateCurrentDevice({ token: 'push' })).errors).toBeUndefined();
});

test('fetches articles, pages, shopping lists and items by their ID, slug or reference', async () => {
  const { tags } = await api.fetchArticlesTagsAll();
  const { articles, count } = await api.fetchArticles({ tag: tags[0] });
  // An article count equal to the total means that the tag's articles fit on one page. The second
  // value rules out an empty result, for which the lengths would also match.
  expect([articles.length, count > 0]).toEqual([count, true]);
  expect((await api.fetchArticle({ id: articles[0]!.id })).article.title).toBe(articles[0]!.title);
  // The slug takes precedence over the ID if both are given.
  expect((await api.fetchPage({ slug: 'returns', id: 1 })).page.slug).toBe('returns');
  expect(
    (await api.fetchContentGroupByCode({ code: 'mobile_menu_more' })).contentGroup.contentGroupLines,
  ).toHaveLength(5);

  const { dataBin } = await api.fetchDatabinsBySlugName({ slugName: 'kiosk-demo' });
  // Copies the record and its `data` instead of changing them, and replaces only the status. `as
  // const` keeps the type as the literal "closed" rather than any string.
  const closedDataBin = { ...dataBin, data: { ...dataBin.data, status: 'closed' as const } };
  await api.updateDatabinsStatusBySlugName({ slugName: 'kiosk-demo', dataBin: closedDataBin });
  // Fetches the list again, because only this shows what was stored. Comparing the whole record
  // also proves that the update kept the other fields.
  expect((await api.fetchDatabinsBySlugName({ slugName: 'kiosk-demo' })).dataBin).toEqual(closedDataBin);
  expect((await api.fetchItemByRef({ ref: 'LV-0001' })).item.productId).toBeGreaterThan(0);
});
