import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createCart } from '@/api/endpoints/cart';
import * as OrdersApi from '@/api/endpoints/orders';
import { SET_CURRENT_ROUTE } from '@/core/action-types';
import { refreshOrderMethodAction, updateDineInCartAction } from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { appStateFake } from '@/platform/app-state/fake';
import { updateCartAction } from '@/services/actions';
import { track } from '@/services/analytics/track';
import { CartService } from '@/services/cart/cart-service';
import { OrderService } from '@/services/orders/order-service';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';

jest.mock('@/services/analytics/track');
const shop = setupTestShop();
const { dispatch, getState } = stateStore;
const setCurrentRoute = (routeName: string) =>
  act(() => void dispatch({ type: SET_CURRENT_ROUTE, currentRoute: { routeName } }));
const returnToForeground = async () => {
  act(() => appStateFake.set('background'));
  await act(async () => appStateFake.set('active'));
};
const findLandingPage = () => screen.findByRole('link', { name: 'Mains' });

function selectOrderMethod(code: string, storeCode: string, table = '', settings = {}) {
  const method = OrderMethodService.getAvailableOrderMethod().find((item) => item.code === code);
  const store = getState().stores.stores.find((item) => item.code === storeCode);
  act(() => void dispatch(refreshOrderMethodAction({ ...method, store, table, ...settings })));
}

beforeEach(async () => {
  jest.restoreAllMocks();
  await shop.loadData();
  setCurrentRoute('ShopHome');
});

test('checks for order restrictions only while the shop home is the active route', async () => {
  await renderScreen('ShopHome');
  screen.getByText('Choose your order method to continue.');
  selectOrderMethod('takeAway', 'K03');
  await screen.findByText(/unable to accept app orders/);

  setCurrentRoute('OrderMethodModal');
  await act(() => shop.setRules({ path: 'disable_checkouts', drop: true }));
  selectOrderMethod('takeAway', 'K02');
  await findLandingPage();
  setCurrentRoute('ShopHome');
  screen.getByText('Our shop is currently closed.');
  selectOrderMethod('takeAway', 'K01');
  await findLandingPage();
});

test('checks whether the store accepts orders again when the app returns to the foreground', async () => {
  selectOrderMethod('takeAway', 'K03');
  await renderScreen('ShopHome');
  await screen.findByText(/unable to accept app orders/);
  await shop.send('PUT /dev/records/stores/K03', { body: { disabledChannels: [] } });
  await returnToForeground();
  await findLandingPage();
});

test('ignores a late response with the departments of the previous commerce channel', async () => {
  selectOrderMethod('ecom', 'S01');
  await shop.setRules({ path: 'departments', times: 1, delay: 500 });
  await renderScreen('ShopHome');
  const lateRequest = CacheChecksumService.find('departments')?.request;
  await screen.findByText('New in');

  await shop.setRules({ path: 'departments', drop: true });
  selectOrderMethod('takeAway', 'K01');
  const retryButton = await findButton(/retry|try again/i);
  await shop.setRules();
  fireEvent.press(retryButton);
  await findLandingPage();
  await act(async () => void (await lateRequest));
  screen.getByRole('link', { name: 'Mains' });
});

test('reloads the menu when its filters change while the page is open', async () => {
  const setHour = (hour: number) =>
    jest.spyOn(Date, 'now').mockReturnValue(new Date().setHours(hour, 0, 0, 0));
  setHour(10);
  selectOrderMethod('takeAway', 'K01', '', { menuNotFilters: ['timeSlot'] });
  const { blur, focus } = await renderScreen('ShopHome');
  const waitForMenu = (slotCode: string) =>
    waitFor(() => expect(Object.values(getState().department.query ?? {})).toContainEqual([slotCode]));
  await waitForMenu('breakfast');
  setHour(12);
  blur();
  focus();
  await waitForMenu('lunch');
});

test('keeps the page on a new day while the opening hours are loading', async () => {
  selectOrderMethod('takeAway', 'K01');
  await renderScreen('ShopHome');
  await findLandingPage();
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 24 * 3_600_000);
  const request = CacheChecksumService.refresh('storesValue');
  await returnToForeground();
  screen.getByRole('link', { name: 'Mains' });
  await act(async () => void (await request));
  screen.getByRole('link', { name: 'Mains' });
});

test('refreshes the page on a new day, without an alert if this fails', async () => {
  selectOrderMethod('ecom', 'S01');
  await renderScreen('ShopHome');
  await screen.findByText('New in');
  const fetchSpy = jest.spyOn(globalThis, 'fetch');
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 24 * 3_600_000);
  await shop.setRules({ path: 'departments', drop: true });
  await returnToForeground();
  await waitFor(() => {
    const urls = fetchSpy.mock.calls.map(([url]) => String(url));
    for (const path of ['departments', 'mobile_shop_page'])
      expect(urls).toContainEqual(expect.stringContaining(path));
  });
  const request = CacheChecksumService.find('departments')?.request;
  await act(() => expect(request).rejects.toBeDefined());
  expect(alertFake.alerts).toEqual([]);
});

describe('at a table', () => {
  const cart = { id: 'table-cart', referenceNumber: 'T12', physicalStoreId: 201 };
  const createErrorResponse = (code: number) => ({ generalError: { code, message: '' } });
  beforeEach(() => {
    selectOrderMethod('dineIn', 'K01', '12');
    dispatch(updateCartAction(cart, 'dine_in'));
  });

  test('refreshes the cart when the app returns to the foreground on a shop route', async () => {
    const findCartSpy = jest.spyOn(CartService, 'findCart').mockResolvedValue({ cart });
    const { blur } = await renderScreen('ShopHome');
    await findLandingPage();
    await returnToForeground();
    expect(findCartSpy).toHaveBeenCalledTimes(2);
    blur();
    setCurrentRoute('Products');
    await returnToForeground();
    expect(findCartSpy).toHaveBeenCalledTimes(3);
    setCurrentRoute('AccountHome');
    await returnToForeground();
    expect(findCartSpy).toHaveBeenCalledTimes(3);
  });

  test("shows members whether the table's prices are based on their own membership rank", async () => {
    await shop.signIn();
    const cartOptions = { schemaType: 'dineIn', cart: { nfcData: { t: 'tbl', u: 'K01-12B' } } };
    const { id } = (await createCart(cartOptions)).cart;
    dispatch(updateCartAction({ id }, 'dine_in'));
    await renderScreen('ShopHome');
    await screen.findByText(/^Your membership discount/);
    await pressButton('Member Discount');
    await screen.findByText(/^Your membership is the highest/);
  });

  test("doesn't ask about a pending payment again until the app has been in the background", async () => {
    const awaitConfirmOrder = { id: 5, referenceNumber: 'R5', isCheckoutOperator: true };
    const findCartSpy = jest.spyOn(CartService, 'findCart');
    findCartSpy.mockResolvedValue({ cart: { ...cart, awaitConfirmOrder } });
    const { navigator, blur, focus } = await renderScreen('ShopHome');
    const getDialogParams = () =>
      navigator.navigate.mock.calls
        .filter(([name]) => name === 'ModalDialog')
        .map(([, params]) => params as ParamsOf<'ModalDialog'>);
    await waitFor(() => expect(getDialogParams()).toMatchObject([{ key: 'declineOrderConfirmation' }]));
    blur();
    await act(async () => getDialogParams()[0]?.onCancel?.());
    await act(async () => focus());
    expect([findCartSpy.mock.calls.length, getDialogParams().length]).toEqual([2, 1]);

    await returnToForeground();
    await waitFor(() => expect(getDialogParams()).toHaveLength(2));
    findCartSpy.mockResolvedValue({ cart });
    const updateOrderSpy = jest.spyOn(OrdersApi, 'updateOrderByReferenceNumber').mockResolvedValue({});
    await act(async () => getDialogParams()[1]?.onContinue?.());
    expect(updateOrderSpy).toHaveBeenCalledWith({ referenceNumber: 'R5', action: 'decline' });
    await waitFor(() => expect(findCartSpy).toHaveBeenCalledTimes(4));
  });

  test('opens the placed orders even if the cart fails to load', async () => {
    await shop.setRules({ path: 'carts/*', drop: true });
    const { navigator } = await renderScreen('ShopHome');
    await pressButton('View Placed Orders');
    expect(navigator.navigate).toHaveBeenCalledWith('DineInOrderPlaced', { cart });
  });

  test('keeps the placed orders available after the restaurant has closed', async () => {
    selectOrderMethod('dineInPreOrder', 'K02');
    await renderScreen('ShopHome');
    await screen.findByText('Our shop is currently closed.');
    selectOrderMethod('dineIn', 'K02', '12');
    await findButton('View Placed Orders');
  });

  test('keeps the placed orders available while the restaurant accepts no orders', async () => {
    await shop.send('PUT /dev/records/stores/K01', { body: { disabledChannels: ['dine_in'] } });
    jest.spyOn(CartService, 'findCart').mockResolvedValue({ cart });
    const { navigator } = await renderScreen('ShopHome');
    await screen.findByText(/unable to accept app orders/);
    await pressButton('View Placed Orders');
    expect(navigator.navigate).toHaveBeenCalledWith('DineInOrderPlaced', { cart });
  });

  test('keeps the ordered cart and the basket until the order has loaded', async () => {
    const dish = { groupUuid: 'g', identifierUuid: 'i', parentIdentifierUuid: null, quantity: 1 };
    dispatch(updateDineInCartAction({ items: [dish] }));
    const findOrderSpy = jest
      .spyOn(OrderService, 'findOrderByCartReferenceNumber')
      .mockRejectedValueOnce(createErrorResponse(500));
    findOrderSpy.mockResolvedValue({ order: { id: 1, referenceNumber: 'R1' } });
    const { navigator } = await renderScreen('ShopHome');
    await waitFor(() => expect(findOrderSpy).toHaveBeenCalled());
    await findLandingPage();
    expect([getState().cart.cartIds.dine_in, navigator.reset.mock.calls]).toEqual([cart.id, []]);
    expect(getState().cart.dineInTotalItems).toBe(1);

    await returnToForeground();
    await waitFor(() =>
      expect(navigator.reset).toHaveBeenCalledWith('DineInOrderComplete', {
        orderId: 1,
        orderReferenceNumber: 'R1',
      }),
    );
    expect([findOrderSpy.mock.lastCall?.[0], getState().cart.cartIds.dine_in]).toEqual(['T12', undefined]);
    expect(getState().cart.dineInTotalItems).toBe(0);
  });

  /** Returns to the app after the table has been closed, and opens another route while the cart is loading. */
  async function returnAfterMeal(routeName: string) {
    await shop.signIn();
    const order = { id: 1, referenceNumber: 'LV10022' };
    jest.spyOn(OrderService, 'findOrderByCartReferenceNumber').mockResolvedValue({ order });
    const findCartSpy = jest.spyOn(CartService, 'findCart').mockResolvedValue({ cart });
    const { navigator, blur } = await renderScreen('ShopHome');
    await findLandingPage();
    let closeTable = () => {};
    findCartSpy.mockReturnValue(
      new Promise((_, reject) => {
        closeTable = () => reject(createErrorResponse(404));
      }),
    );
    await returnToForeground();
    blur();
    setCurrentRoute(routeName);
    await act(async () => closeTable());
    await waitFor(() => expect(getState().cart.cartIds.dine_in).toBeUndefined());
    return navigator;
  }

  test.each([
    ['opens the order if the diner has opened the bill in the meantime', 'DineInOrderPlaced'],
    ['opens the order if the diner has opened the basket in the meantime', 'CartHome'],
  ])('%s', async (_title, routeName) => {
    const dish = { groupUuid: 'g', identifierUuid: 'i', parentIdentifierUuid: null, quantity: 1 };
    dispatch(updateDineInCartAction({ items: [dish] }));
    const navigator = await returnAfterMeal(routeName);
    expect(navigator.reset).toHaveBeenCalledWith('DineInOrderComplete', expect.anything());
  });

  test('keeps a linked page open, but resets the order method and reports the order to analytics once', async () => {
    const navigator = await returnAfterMeal('ProductDetail');
    expect([getState().orderMethod.orderMethod.code, navigator.reset.mock.calls]).toEqual(['', []]);
    // Analytics ignores orders without products.
    const order = expect.objectContaining({ orderLineProperties: [expect.anything()] });
    await waitFor(() => expect(track).toHaveBeenCalledWith('trackCheckoutCompleteOrder', { order }));
    screen.unmount();

    // The order's screen may still have been loading when the meal ended.
    await renderScreen('DineInOrderComplete', { orderReferenceNumber: 'LV10022' });
    await screen.findByText('Thank you for your order');
    expect(track).toHaveBeenCalledTimes(1);
  });
});
