import { act, screen, waitFor } from '@testing-library/react-native';
import * as endpoints from '@/api/endpoints/coupons';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, getLastDialog, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';

const shop = setupTestShop();

const TEN_OFF_PARAMS = { couponId: 1 };
/** The route parameters of a coupon that only some stores accept. */
const STORE_TREAT_PARAMS = { couponId: 8 };
const REDEMPTION_RULE = { method: 'POST', path: 'coupons/*/coupon_tokens', times: 1 };
const getPoints = () => Number(stateStore.getState().userProfile.loyaltyInformation.totalLoyaltyPoints);

async function redeemCoupon(route: Parameters<typeof getLastDialog>[0]) {
  await pressButton('Redeem Coupon');
  await act(async () => getLastDialog(route)?.buttons?.[0]?.onPress?.());
}

test('treats a redemption as successful if the server processed it but the response was lost', async () => {
  await shop.loadData();
  await shop.signIn();
  const previousPoints = getPoints();
  await shop.setRules({ ...REDEMPTION_RULE, loseResponse: true });
  await redeemCoupon(await renderScreen('CouponDetail', STORE_TREAT_PARAMS));
  await findButton('Redeem Again');
  await waitFor(() => expect(getPoints()).toBe(previousPoints - 120));
  expect(alertFake.alerts).toEqual([]);
});

test('shows an error if the redemption never reached the server, even if the customer already owns the same coupon', async () => {
  await shop.signIn();
  const previousPoints = getPoints();
  await shop.setRules({ ...REDEMPTION_RULE, drop: true });
  const route = await renderScreen('CouponDetail', TEN_OFF_PARAMS);
  await redeemCoupon(route);
  await waitFor(() => expect(alertFake.alerts).toHaveLength(1));
  expect(screen.queryByRole('button', { name: 'Redeem Again' })).not.toBeOnTheScreen();

  await redeemCoupon(route);
  await findButton('Redeem Again');
  await waitFor(() => expect(getPoints()).toBe(previousPoints - 200));
});

test('treats a redemption with a lost response as successful even if the first request for the owned coupons failed', async () => {
  await shop.signIn();
  await shop.setRules(
    { method: 'GET', path: 'coupon_tokens', times: 1, status: 500 },
    { ...REDEMPTION_RULE, loseResponse: true },
  );
  await redeemCoupon(await renderScreen('CouponDetail', TEN_OFF_PARAMS));
  await findButton('Redeem Again');
  expect(alertFake.alerts).toEqual([]);
});

test('updates the points balance after a redemption even if the first request for the balance fails', async () => {
  await shop.signIn();
  const previousPoints = getPoints();
  await shop.setRules({ path: 'users/*/loyalty_information', times: 1, status: 503 });
  await redeemCoupon(await renderScreen('CouponDetail', TEN_OFF_PARAMS));
  await waitFor(() => expect(getPoints()).toBe(previousPoints - 200));
});

test('asks guests to sign in before they redeem a coupon', async () => {
  const coupon = { id: 1, name: 'Free', redeemableAvailableForUserRedeem: true };
  jest.spyOn(endpoints, 'fetchCoupon').mockResolvedValueOnce({ coupon });
  const route = await renderScreen('CouponDetail', TEN_OFF_PARAMS);
  await redeemCoupon(route);
  expect(route.navigator.navigate).toHaveBeenLastCalledWith('LoginRegisterModal', {
    attemptedPathAndParams: { routeName: 'CouponDetail', params: TEN_OFF_PARAMS },
  });
});
