/*
 * Checks that the product page evaluates a dish's menu times again when the app becomes active.
 * The clock is moved while the app is in the background, so the page stays mounted throughout.
 */
import { act } from '@testing-library/react-native';
import { refreshOrderMethodAction } from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, setupTestShop } from '@/navigation/screen-testing';
import { appStateFake } from '@/platform/app-state/fake';

const shop = setupTestShop();
/**
 * Keep the real function, because the mock calls it. Going through the mocked one would recurse
 * endlessly.
 */
const { now: getRealTime } = Date;
afterEach(() => jest.restoreAllMocks());

/** Changes the current time for both the app and the shop server. */
function setClock(time: Date) {
  const clockOffset = time.getTime() - getRealTime();
  jest.spyOn(Date, 'now').mockImplementation(() => getRealTime() + clockOffset);
}

test('makes a weekend dish available when the app returns to the foreground on Saturday', async () => {
  // Months count from 0, so this is Friday, 12 June 2026, at 20:00.
  setClock(new Date(2026, 5, 12, 20));
  await shop.loadData();
  const takeAway = OrderMethodService.getAvailableOrderMethod().find(({ code }) => code === 'takeAway');
  const store = stateStore.getState().stores.stores.find(({ code }) => code === 'K01');
  stateStore.dispatch(refreshOrderMethodAction({ ...takeAway, store, useMenuCodeFilter: true }));
  const [{ product }] = (await shop.fetchData('GET skus?q=brunch', { channel: 'take_away' })).skus;

  await renderScreen('ProductDetail', { productId: product.id });
  // Wait for this state first, so that the later button proves a change.
  await findButton('Unavailable At The Moment', true);
  act(() => appStateFake.set('background'));
  setClock(new Date(2026, 5, 13, 12));
  act(() => appStateFake.set('active'));
  await findButton('Add to Cart');
});
