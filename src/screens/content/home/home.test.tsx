import { act, screen, waitFor } from '@testing-library/react-native';
import { createCart } from '@/api/endpoints/cart';
import { refreshOrderMethodAction } from '@/core/actions';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';
import { appStateFake } from '@/platform/app-state/fake';
import { updateCartAction } from '@/services/actions';

const shop = setupTestShop();
const { now } = Date;
afterEach(() => jest.restoreAllMocks());

test('reloads the home page when the app returns to the foreground on a later day', async () => {
  await shop.signIn();
  await renderScreen('Home');
  await screen.findByText(/pts will expire on/);
  act(() => appStateFake.set('background'));
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 40 * 86_400_000);
  const fetchMock = jest.spyOn(globalThis, 'fetch');
  act(() => appStateFake.set('active'));
  await waitFor(() => expect(screen.queryByText(/pts will expire on/)).not.toBeOnTheScreen());
  expect(fetchMock.mock.calls.some(([url]) => String(url).includes('by_code/mobile_home_page'))).toBe(true);
});

describe('at a table', () => {
  const getTable = () => stateStore.getState().orderMethod.orderMethod.table;

  beforeEach(async () => {
    await shop.loadData();
    const tableOrderMethod = {
      code: 'dineIn',
      commerceType: 'dineIn',
      commerceChannel: 'dine_in',
      table: '5',
    };
    stateStore.dispatch(refreshOrderMethodAction(tableOrderMethod));
  });

  test('ends the meal without opening another screen once the table has been closed', async () => {
    const { cart } = await createCart({ schemaType: 'dineIn', cart: { nfcData: { t: 'tbl', u: 'K01-05' } } });
    stateStore.dispatch(updateCartAction(cart, 'dine_in'));
    const { navigator, blur, focus } = await renderScreen('Home');
    await act(() => shop.send('POST /dev/staff/tables/K01-05/close', { body: { withOrder: true } }));
    expect(getTable()).toBe('5');
    blur();
    focus();
    await waitFor(() => expect(getTable()).toBe(''));
    expect([stateStore.getState().cart.cartIds.dine_in, navigator.reset.mock.calls]).toEqual([undefined, []]);
  });

  test("ends the meal if another browser tab has removed the closed table's cart", async () => {
    await renderScreen('Home');
    await waitFor(() => expect(getTable()).toBe(''));
  });
});
