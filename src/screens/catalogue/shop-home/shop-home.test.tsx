import { act, screen, waitFor } from '@testing-library/react-native';
import { createCart } from '@/api/endpoints/cart';
import * as OrdersApi from '@/api/endpoints/orders';
import { SET_CURRENT_ROUTE } from '@/core/action-types';
import { refreshOrderMethodAction, updateDineInCartAction } from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { pressButton, setupTestShop } from '@/navigation/screen-testing';
import { appStateFake } from '@/platform/app-state/fake';
import { updateCartAction } from '@/services/actions';
import { CartService } from '@/services/cart/cart-service';
import { OrderService } from '@/services/orders/order-service';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';

const shop = setupTestShop();
const { dispatch, getState } = stateStore;
const goTo = (routeName: string) =>
  act(() => void dispatch({ type: SET_CURRENT_ROUTE, currentRoute: { routeName } }));
const landingPage = () => screen.findByRole('link', { name: 'Mains' });

function orderBy(code: string, storeCode: string, table = '') {
  const method = OrderMethodService.getAvailableOrderMethod().find((one) => one.code === code);
  const store = getState().stores.stores.find((one) => one.code === storeCode);
  act(() => void dispatch(refreshOrderMethodAction({ ...method, store, table })));
}

beforeEach(async () => {
  jest.restoreAllMocks();
  await shop.loadData();
  goTo('ShopHome');
});

test('the gates follow the store once the shop home is the active route again', async () => {
  await renderScreen('ShopHome');
  screen.getByText('Choose your order method to continue.');
  orderBy('takeAway', 'K03');
  await screen.findByText(/unable to accept app orders/);

  goTo('OrderMethodModal');
  await act(() => shop.setRules({ path: 'disable_checkouts', drop: true }));
  orderBy('takeAway', 'K02');
  await landingPage();
  goTo('ShopHome');
  screen.getByText('Our shop is currently closed.');
  orderBy('takeAway', 'K01');
  await landingPage();
});

test("another channel's departments are neither shown nor let in late", async () => {
  orderBy('ecom', 'S01');
  await shop.setRules(
    { path: 'departments', times: 1, delay: 500 },
    { path: 'departments', times: 1, drop: true },
  );
  await renderScreen('ShopHome');
  const late = CacheChecksumService.find('departments')?.request;
  await screen.findByText('New in');

  orderBy('takeAway', 'K01');
  await pressButton(/retry|try again/i);
  await landingPage();
  await act(async () => void (await late));
  screen.getByRole('link', { name: 'Mains' });
});

describe('at a table', () => {
  const cart = { id: 'table-cart', referenceNumber: 'T12', physicalStoreId: 201 };
  const refusal = (code: number) => ({ generalError: { code, message: '' } });
  const returnToForeground = async () => {
    act(() => appStateFake.set('background'));
    await act(async () => appStateFake.set('active'));
  };
  beforeEach(() => {
    orderBy('dineIn', 'K01', '12');
    dispatch(updateCartAction(cart, 'dine_in'));
  });

  test("the cart is read again in the foreground, but only on the shop's routes", async () => {
    const read = jest.spyOn(CartService, 'findCart').mockResolvedValue({ cart });
    await renderScreen('ShopHome');
    await landingPage();
    await returnToForeground();
    expect(read).toHaveBeenCalledTimes(2);
    goTo('AccountHome');
    await returnToForeground();
    expect(read).toHaveBeenCalledTimes(2);
  });

  test('a member whose rank prices the table reads so in the banner and in its explanation', async () => {
    await shop.signIn();
    const sitDown = { schemaType: 'dineIn', cart: { nfcData: { t: 'tbl', u: 'K01-12B' } } };
    const { id } = (await createCart(sitDown)).cart;
    dispatch(updateCartAction({ id }, 'dine_in'));
    await renderScreen('ShopHome');
    await screen.findByText(/^Your membership discount/);
    await pressButton('Member Discount');
    await screen.findByText(/^Your membership is the highest/);
  });

  test('a diner with an unfinished payment is asked about it, once for each return to the application', async () => {
    const awaitConfirmOrder = { id: 5, referenceNumber: 'R5', isCheckoutOperator: true };
    const read = jest.spyOn(CartService, 'findCart');
    read.mockResolvedValue({ cart: { ...cart, awaitConfirmOrder } });
    const { navigator, blur, focus } = await renderScreen('ShopHome');
    const questions = () =>
      navigator.navigate.mock.calls
        .filter(([name]) => name === 'ModalDialog')
        .map(([, params]) => params as ParamsOf<'ModalDialog'>);
    await waitFor(() => expect(questions()).toMatchObject([{ key: 'declineOrderConfirmation' }]));
    blur();
    await act(async () => questions()[0]?.onCancel?.());
    await act(async () => focus());
    expect([read.mock.calls.length, questions().length]).toEqual([2, 1]);

    await returnToForeground();
    await waitFor(() => expect(questions()).toHaveLength(2));
    read.mockResolvedValue({ cart });
    const decline = jest.spyOn(OrdersApi, 'updateOrderByReferenceNumber').mockResolvedValue({});
    await act(async () => questions()[1]?.onContinue?.());
    expect(decline).toHaveBeenCalledWith({ referenceNumber: 'R5', action: 'decline' });
    await waitFor(() => expect(read).toHaveBeenCalledTimes(4));
  });

  test('the placed orders open although the cart cannot be read', async () => {
    await shop.setRules({ path: 'carts/*', drop: true });
    const { navigator } = await renderScreen('ShopHome');
    await pressButton('View Placed Orders');
    expect(navigator.navigate).toHaveBeenCalledWith('DineInOrderPlaced', { cart });
  });

  test('a closed cart and the basket are kept until the order has been looked up', async () => {
    const dish = { groupUuid: 'g', identifierUuid: 'i', parentIdentifierUuid: null, quantity: 1 };
    dispatch(updateDineInCartAction({ items: [dish] }));
    const lookUp = jest
      .spyOn(OrderService, 'findOrderByCartReferenceNumber')
      .mockRejectedValueOnce(refusal(500));
    lookUp.mockResolvedValue({ order: { id: 1, referenceNumber: 'R1' } });
    const { navigator } = await renderScreen('ShopHome');
    await waitFor(() => expect(lookUp).toHaveBeenCalled());
    await landingPage();
    expect([getState().cart.cartIds.dine_in, navigator.reset.mock.calls]).toEqual([cart.id, []]);
    expect(getState().cart.dineInTotalItems).toBe(1);

    await returnToForeground();
    await waitFor(() =>
      expect(navigator.reset).toHaveBeenCalledWith('DineInOrderComplete', {
        orderId: 1,
        orderReferenceNumber: 'R1',
      }),
    );
    expect([lookUp.mock.lastCall?.[0], getState().cart.cartIds.dine_in]).toEqual(['T12', undefined]);
    expect(getState().cart.dineInTotalItems).toBe(0);
  });
});
