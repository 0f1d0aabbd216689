/*
 * Runs the coupon, loyalty, assistance and return endpoints end to end against the server from
 * `setupTestServer`. Each test feeds IDs and tokens from one response into the next request, so
 * the calls within a test depend on their order. The tests share that server and the global
 * `stateStore`, in which the latest `signIn` decides who the current customer is.
 */
import { AUTH_INIT_APP, LOGIN_AUTH_TOKEN_CHANGED, SET_API_ENDPOINT } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../shop-server/testing';
import * as api from '..';

const shop = setupTestServer();

/**
 * Resets the auth state first, then creates a session and stores its token and user ID. A second
 * call switches to another customer. The ID is returned because some endpoints take it as an
 * argument.
 */
async function signIn(email: string) {
  stateStore.dispatch({ type: AUTH_INIT_APP });
  const { session } = await api.createSession({ approach: 'email', email, password: 'shop-server' });
  // The cast only informs the compiler. Nothing checks at run time that the session has both
  // fields.
  const { authToken, userId } = session as { authToken: string; userId: number };
  stateStore.dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken, userId });
  return userId;
}

beforeAll(() => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
});

test('lets a customer redeem a coupon that was received as a gift', async () => {
  const userId = await signIn('member@example.com');
  const { coupons } = await api.fetchCoupons({ sortBy: 'end_at_asc' });
  const offeredCoupon = coupons.find(({ name }) => name === 'Ten off')!;
  // Collecting a coupon creates a token for this user. The token's nested coupon must point back
  // to the coupon that was offered.
  const { couponToken: collectedCoupon } = await api.createCouponToken({ id: offeredCoupon.id, userId });
  expect(collectedCoupon.coupon?.id).toBe(offeredCoupon.id);

  const { couponTokens } = await api.fetchCouponTokens();
  // Only a token whose `canActions` includes `transfer_out` can be given away. If the test data
  // had none, reading `gift.id` would throw.
  const gift = couponTokens.find(({ canActions }) => canActions?.includes('transfer_out'))!;
  const offeredGift = (await api.createCouponTokenTransfer({ id: gift.id, actionType: 'transfer_out' }))
    .couponToken;

  // From here on, the recipient is signed in. `offeredGift` was kept from the giver's session
  // because its two tokens identify the gift.
  await signIn('friend@example.com');
  const { token, transferToken } = offeredGift;
  // The alias is undefined before the gift is accepted and set after `transfer_in`, so the two
  // checks together show that accepting the gift assigns it.
  expect(
    (await api.fetchCouponTokensByToken({ token, transferToken })).couponToken.userAlias,
  ).toBeUndefined();
  const transferArgs = { token, transferToken, actionType: 'transfer_in' };
  const receivedCoupon = (await api.createCouponTokenByTokenTransfer(transferArgs)).couponToken;
  expect(receivedCoupon.userAlias).toBeTruthy();
  // The gift that was just received must be the first transaction in the list.
  const { couponTokenTransferTransactions: gifts } = await api.fetchCouponTokenTransferTransactions();
  expect(gifts[0]?.couponToken?.id).toBe(receivedCoupon.id);

  const couponTokenQrCode = receivedCoupon.qrCodeValue;
  const { couponUsage } = await api.createCouponUsages({ couponTokenQrCode });
  expect((await api.fetchCouponUsages()).couponUsages.map(({ id }) => id)).toContain(couponUsage.id);
  // The second task is read below, so this redeem token must produce at least two tasks.
  const { redeemCouponTasks } = await api.createRedeemCouponTasksByRedeemToken({ redeemToken: 'TWO' });
  expect((await api.fetchRedeemCouponTask({ id: redeemCouponTasks[1]!.id })).redeemCouponTask.state).toBe(
    'pending',
  );
});

test('fetches loyalty points, customer ranks and affiliation data', async () => {
  const id = await signIn('member@example.com');
  const { loyaltyInformation } = await api.fetchUserLoyaltyInformation({ id });
  expect(loyaltyInformation).toMatchObject({ currentCustomerRank: { code: 'silver' } });
  // This schema type must return a single transaction, and that one must have an expiry date.
  const nextExpiry = await api.fetchLoyaltyPointTransactions({ schemaType: 'mostRecentExpiry' });
  expect(nextExpiry.loyaltyPointTransactions).toHaveLength(1);
  expect(nextExpiry.loyaltyPointTransactions[0]!.expireAt).toBeTruthy();
  const { customerRanks } = await api.fetchCustomerRanks({
    type: 'membership',
    extraParams: { pageSize: 100 },
  });
  // `toEqual` compares the whole array, so a missing, additional or reordered rank fails the test.
  expect(customerRanks.map(({ code }) => code)).toEqual(['base', 'silver', 'gold', 'black', 'staff']);
  expect((await api.fetchUserAffiliationData({ id })).affiliationData).toHaveProperty(
    'totalAffiliatedUserCount',
  );
});

test('creates an assistance request for a table and a return request for an order', async () => {
  // The cart comes from the table's NFC data, and its `physicalStoreId` then supplies the store
  // for the assistance request.
  const { cart } = await api.createCart({
    schemaType: 'dineIn',
    cart: { nfcData: { t: 'tbl', u: 'K01-05' } },
  });
  const { operationReasons } = await api.fetchOperationReasons({ schemaType: 'assistance' });
  const { assistanceRequest } = await api.createAssistanceRequests({
    cartId: cart.id,
    storeId: cart.physicalStoreId,
    assistanceReasonId: operationReasons[0]!.id,
  });
  expect(assistanceRequest.cartId).toBe(cart.id);

  await signIn('member@example.com');
  const firstPage = await api.fetchReturnRequestReasons();
  // The assertion on `next` requires a second page. The seven reasons must be spread over these
  // two pages.
  const secondPage = await firstPage.next!();
  expect(firstPage.returnRequestReasons.length + secondPage.returnRequestReasons.length).toBe(7);
  const { order } = await api.fetchOrderByReferenceNumber({ referenceNumber: 'LV10021' });
  // Skips lines whose quota is 0 or missing, so that returning a quantity of 1 is possible.
  const line = order.orderLines!.find(({ returnableQuota }) => returnableQuota)!;
  await api.createReturnRequests({
    orderId: order.id,
    returnRequestLines: [
      { orderLineId: line.id, quantity: 1, returnRequestReasonId: firstPage.returnRequestReasons[0]!.id },
    ],
  });
  // Fetches the order again, because `order` was loaded before the return request existed.
  expect((await api.fetchOrder({ id: order.id })).order.returnRequests).toHaveLength(1);
});
