/*
 * Tests the coupon token lists by rendering whole screens against a test shop, then checking the
 * visible text and the coupon state in the store. Server rules make chosen paths fail, and store
 * actions add or remove local tokens and tasks. Some tests change these between steps, so the
 * order of the steps matters.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { createRedeemCouponTasksByRedeemToken } from '@/api/endpoints/coupons';
import {
  addCouponTokenAction,
  addRedeemCouponTaskAction,
  removeRedeemCouponTaskAction,
} from '@/core/actions';
import type { RouteParams } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { appStateFake } from '@/platform/app-state/fake';

const shop = setupTestShop();
const getCouponState = () => stateStore.getState().coupons;

test('removes completed and unknown redemption tasks even if polling another task fails', async () => {
  await shop.signIn('new');
  const { redeemCouponTasks } = await createRedeemCouponTasksByRedeemToken({ redeemToken: 'TWO' });
  // The three tasks cover three outcomes: polling the first fails, the second has finished because
  // its start time lies far in the past, and 999 is unknown to the server. The first must be the
  // one that remains.
  const [failingTask, completedTask] = redeemCouponTasks;
  stateStore.dispatch(
    addRedeemCouponTaskAction({ redeemCouponTasks: [...redeemCouponTasks, { id: 999, state: 'pending' }] }),
  );
  await shop.setRules({ path: `redeem_coupon_tasks/${failingTask?.id}`, status: 500 });
  await shop.send(`PUT /dev/records/redeemTasks/${completedTask?.id}`, {
    body: { startedAt: '2020-01-01T00:00' },
  });
  await renderScreen('MyCoupons');
  await waitFor(() =>
    expect(getCouponState().redeemCouponTasks.map(({ id }) => id)).toEqual([failingTask?.id]),
  );
  await findButton(/Friends’ tea/);
});

test('lists every token of a coupon without clearing the locally added tokens', async () => {
  await shop.signIn();
  // Loading the list of all coupons would clear this token from the store, so the final count of 1
  // shows that the single-coupon list didn't.
  stateStore.dispatch(addCouponTokenAction({ couponToken: { id: 900 } }));
  await renderScreen('CouponTokensGroup', { filters: { couponId: 1 } });
  expect(await screen.findAllByRole('button', { name: /Ten off/ })).toHaveLength(3);
  expect(screen.queryByText(/COUPONS/)).not.toBeOnTheScreen();
  expect(getCouponState().couponTokens).toHaveLength(1);
});

test('removes coupons that expired while the app was in the background', async () => {
  await shop.signIn();
  await renderScreen('MyCoupons');
  await findButton(/A tenth off everything/);
  act(() => appStateFake.set('background'));
  // Keeps the real function for the mock to call. Calling `Date.now()` inside the mock would call
  // the mock itself without end.
  const { now } = Date;
  // Moves the clock 100 days ahead while the app is in the background, so the coupons have expired
  // by the time it returns.
  const dateNowSpy = jest.spyOn(Date, 'now').mockImplementation(() => now() + 100 * 86_400_000);
  act(() => appStateFake.set('active'));
  await waitFor(() => expect(screen.queryByText('A tenth off everything')).not.toBeOnTheScreen());
  dateNowSpy.mockRestore();
});

test('keeps the toolbar visible if the selected store has no coupons', async () => {
  await shop.signIn('new');
  shop.setSettings({ 'theme.mobile.config': { screens: { myCoupons: { enableFilters: true } } } });
  // The pending task gives the list a row, so the toolbar is visible before a store is selected.
  // The failing rule below keeps polling from removing the task too early.
  stateStore.dispatch(addRedeemCouponTaskAction({ redeemCouponTasks: [{ id: 1, state: 'pending' }] }));
  await shop.setRules({ path: 'redeem_coupon_tasks/*', status: 500 });
  const { navigator } = await renderScreen('MyCoupons');
  await pressButton('FILTERS');
  // Takes the callback passed to the store locator, so the test can select a store without
  // rendering that screen.
  const { onSelect } = navigator.navigate.mock.lastCall![1] as RouteParams['StoreLocatorModal'];
  // Removing the task along with selecting the store empties the list, so the filter is what keeps
  // the toolbar visible.
  act(() => {
    onSelect?.({ id: 1, code: 'S02' });
    stateStore.dispatch(removeRedeemCouponTaskAction({ redeemCouponTask: { id: 1 } }));
  });
  await findButton('Redeem Now');
  await findButton('FILTERS');
  // Without a filter, rows or a failure, nothing keeps the toolbar visible.
  act(() => onSelect?.(null));
  await findButton('Redeem Now');
  expect(screen.queryByRole('button', { name: 'FILTERS' })).not.toBeOnTheScreen();
});

test('keeps the toolbar visible if the coupons of the selected store fail to load', async () => {
  await shop.signIn();
  shop.setSettings({ 'theme.mobile.config': { screens: { myCoupons: { enableFilters: true } } } });
  const { navigator } = await renderScreen('MyCoupons');
  await pressButton('FILTERS');
  const { onSelect } = navigator.navigate.mock.lastCall![1] as RouteParams['StoreLocatorModal'];
  // Set after the first load, so that the request for the selected store is the one that fails.
  await shop.setRules({ path: 'coupon_tokens', status: 500 });
  act(() => onSelect?.({ id: 1, code: 'S02' }));
  await findButton(/try again|retry/i);
  await findButton('FILTERS');
  // Lifts the failure, so that clearing the store loads the coupons again.
  await shop.setRules();
  act(() => onSelect?.(null));
  await screen.findAllByRole('button', { name: /Ten off/ });
});
