import { AUTH_INIT_APP, LOGIN_AUTH_TOKEN_CHANGED, SET_API_ENDPOINT } from '@/core/action-types';
import { stateStore } from '@/core/store';
import { setupTestServer } from '../../../shop-server/testing';
import * as api from '..';

const shop = setupTestServer();

async function signIn(email: string) {
  stateStore.dispatch({ type: AUTH_INIT_APP });
  const { session } = await api.createSession({ approach: 'email', email, password: 'shop-server' });
  const { authToken, userId } = session as { authToken: string; userId: number };
  stateStore.dispatch({ type: LOGIN_AUTH_TOKEN_CHANGED, authToken, userId });
  return userId;
}

beforeAll(() => {
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
});

test('a coupon is collected, given away, taken and used', async () => {
  const userId = await signIn('member@example.com');
  const { coupons } = await api.fetchCoupons({ sortBy: 'end_at_asc' });
  const offered = coupons.find(({ name }) => name === 'Ten off')!;
  const { couponToken: own } = await api.createCouponToken({ id: offered.id, userId });
  expect(own.coupon?.id).toBe(offered.id);

  const { couponTokens } = await api.fetchCouponTokens();
  const gift = couponTokens.find(({ canActions }) => canActions?.includes('transfer_out'))!;
  const open = (await api.createCouponTokenTransfer({ id: gift.id, actionType: 'transfer_out' })).couponToken;

  await signIn('friend@example.com');
  const { token, transferToken } = open;
  expect(
    (await api.fetchCouponTokensByToken({ token, transferToken })).couponToken.userAlias,
  ).toBeUndefined();
  const taken = { token, transferToken, actionType: 'transfer_in' };
  const received = (await api.createCouponTokenByTokenTransfer(taken)).couponToken;
  expect(received.userAlias).toBeTruthy();
  const { couponTokenTransferTransactions: gifts } = await api.fetchCouponTokenTransferTransactions();
  expect(gifts[0]?.couponToken?.id).toBe(received.id);

  const couponTokenQrCode = received.qrCodeValue;
  const { couponUsage } = await api.createCouponUsages({ couponTokenQrCode });
  expect((await api.fetchCouponUsages()).couponUsages.map(({ id }) => id)).toContain(couponUsage.id);
  const { redeemCouponTasks } = await api.createRedeemCouponTasksByRedeemToken({ redeemToken: 'TWO' });
  expect((await api.fetchRedeemCouponTask({ id: redeemCouponTasks[1]!.id })).redeemCouponTask.state).toBe(
    'pending',
  );
});

test('points and ranks are told as each screen needs them', async () => {
  const id = await signIn('member@example.com');
  const { loyaltyInformation } = await api.fetchUserLoyaltyInformation({ id });
  expect(loyaltyInformation).toMatchObject({ currentCustomerRank: { code: 'silver' } });
  const next = await api.fetchLoyaltyPointTransactions({ schemaType: 'mostRecentExpiry' });
  expect(next.loyaltyPointTransactions).toHaveLength(1);
  expect(next.loyaltyPointTransactions[0]!.expireAt).toBeTruthy();
  const { customerRanks } = await api.fetchCustomerRanks({
    type: 'membership',
    extraParams: { pageSize: 100 },
  });
  expect(customerRanks.map(({ code }) => code)).toEqual(['base', 'silver', 'gold', 'black', 'staff']);
  expect((await api.fetchUserAffiliationData({ id })).affiliationData).toHaveProperty(
    'totalAffiliatedUserCount',
  );
});

test('a table is opened, calls the staff, and goods can be sent back', async () => {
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
  const reasons = await api.fetchReturnRequestReasons();
  const others = await reasons.next!();
  expect(reasons.returnRequestReasons.length + others.returnRequestReasons.length).toBe(7);
  const { order } = await api.fetchOrderByReferenceNumber({ referenceNumber: 'LV10021' });
  const line = order.orderLines!.find(({ returnableQuota }) => returnableQuota)!;
  await api.createReturnRequests({
    orderId: order.id,
    returnRequestLines: [
      { orderLineId: line.id, quantity: 1, returnRequestReasonId: reasons.returnRequestReasons[0]!.id },
    ],
  });
  expect((await api.fetchOrder({ id: order.id })).order.returnRequests).toHaveLength(1);
});
