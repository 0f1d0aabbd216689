import { act, screen, waitFor } from '@testing-library/react-native';
import { fetchDeliveryAddress } from '@/api/endpoints/addresses';
import { newRequestScope } from '@/api/scope';
import { addAddressAction, removeAddressAction, updateDineInCartAction } from '@/core/actions';
import { OrderMethodService } from '@/core/order-method';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { NO_DELIVERING_STORE } from '@/services/cart/delivering-store';
import { getDeliveryTypeCode } from '@/services/cart/order-method-cart';
import { updateOrderMethod } from './update-order-method';

const shop = setupTestShop();
const realFetch = globalThis.fetch;
const fetched = jest.spyOn(globalThis, 'fetch');
const writes = () =>
  fetched.mock.calls.filter(([url, init]) => init?.method === 'PUT' && String(url).includes('/carts/'));
const { getState, dispatch } = stateStore;
const current = () => {
  const { code, store } = OrderMethodService.getOrderMethod();
  return `${code} ${store.code}`;
};

async function choose(code: string, storeCode?: string, addressId?: number) {
  const method = OrderMethodService.getAvailableOrderMethod().find((one) => one.code === code)!;
  const store =
    storeCode === 'warehouse'
      ? ({ id: storeCode, code: storeCode } as const)
      : getState().stores.stores.find((one) => one.code === storeCode);
  const address = addressId ? (await fetchDeliveryAddress({ id: addressId })).deliveryAddress : undefined;
  const cart = await updateOrderMethod({ method, store, address }, newRequestScope());
  const shipment = cart?.cartShipments?.[0];
  return [getDeliveryTypeCode(shipment?.deliveryType), shipment?.pickupStore?.code];
}

beforeEach(async () => {
  await shop.loadData();
  await shop.signIn();
  await choose('ecom', 'warehouse');
  fetched.mockClear();
});

describe('the update step', () => {
  test('writes another store of the same method, never the warehouse, and nothing when nothing differs', async () => {
    expect(await choose('ecom', 'S01')).toEqual(['collect_at_store', 'S01']);
    expect(await choose('ecom', 'S02')).toEqual(['collect_at_store', 'S02']);
    expect(await choose('ecom', 'S02')).toEqual(['collect_at_store', 'S02']);
    expect(await choose('ecom', 'warehouse')).toEqual(['shipped_from_warehouse', undefined]);
    expect([current(), writes().length]).toEqual(['ecom warehouse', 3]);
  });

  test("gives the cart of the method's channel its meta, or the address and the store that delivers", async () => {
    await choose('takeAway', 'K01');
    expect(getState().cart.cart.meta).toMatchObject({ diningMode: 'pickup' });
    expect(await choose('delivery', undefined, 3)).toEqual(['delivered_by_store', 'K03']);
    expect([current(), OrderMethodService.isValid()]).toEqual(['delivery K03', true]);
    expect(Object.keys(getState().cart.cartIds)).toEqual(['ecom', 'take_away', 'delivery']);
  });

  test('names the restaurant of another address, also where a delivery takes no store by hand', async () => {
    fetched.mockImplementation(async (url, init) => {
      const reply = await realFetch(url, init);
      const text = await reply.text();
      const { status, headers } = reply;
      return new Response(
        text.replaceAll(/"usable_fields":\[[^\]]*\]/g, '"usable_fields":["delivery_address_id"]'),
        { status, headers },
      );
    });
    const chosen = [await choose('delivery', undefined, 1), await choose('delivery', undefined, 3)];
    fetched.mockImplementation(realFetch);
    expect(chosen).toEqual([
      ['delivered_by_store', 'K01'],
      ['delivered_by_store', 'K03'],
    ]);
  });

  test('puts the previous method and cart back when nobody delivers', async () => {
    const { id } = getState().cart.cart;
    await expect(choose('delivery', undefined, 12)).rejects.toBe(NO_DELIVERING_STORE);
    expect([current(), getState().cart.cart.id, writes()]).toEqual(['ecom warehouse', id, []]);
  });

  test('keeps the new store when the cart took it but cannot be read back', async () => {
    await shop.setRules({ path: 'carts/*', method: 'GET', drop: true });
    await choose('takeAway', 'K01');
    expect([current(), OrderMethodService.isValid()]).toEqual(['takeAway K01', true]);
  });

  test('does not count as valid, for a restart, before the cart has the address', async () => {
    await shop.setRules({ path: 'carts/*', method: 'PUT', delay: 200 });
    const choosing = choose('delivery', undefined, 3);
    await waitFor(() => expect(writes()).toHaveLength(1));
    expect(OrderMethodService.isValid()).toBe(false);
    await choosing;
  });

  test('replaces an invalid cart once', async () => {
    const { id } = getState().cart.cart;
    await shop.setRules({ path: 'carts/*', method: 'PUT', times: 1, code: 21015 });
    expect(await choose('ecom', 'S01')).toEqual(['collect_at_store', 'S01']);
    expect([current(), getState().cart.cartIds.ecom === id]).toEqual(['ecom S01', false]);

    fetched.mockClear();
    await shop.setRules({ path: 'carts/*', method: 'PUT', code: 21015 });
    await expect(choose('ecom', 'S02')).rejects.toMatchObject({ generalError: { code: 21015 } });
    expect([current(), writes().length]).toEqual(['ecom S01', 2]);
  });
});

describe('the sheet', () => {
  const TITLE = 'How would you like to order?';

  test('a shortcut that fails says why and shows the sheet, where it can be confirmed again', async () => {
    await shop.setRules({ path: 'carts', times: 1, status: 422, message: 'Not now.' });
    const { navigator } = await renderScreen('OrderMethodModal', {
      code: 'takeAway',
      storeCode: 'K01',
      isChosen: true,
      continue: 'shop/brands',
    });
    expect(screen.queryByText(TITLE)).not.toBeOnTheScreen();
    await screen.findByText(TITLE);
    expect([current(), alertFake.shown.map(({ message }) => message)]).toEqual([
      'ecom warehouse',
      ['Not now.'],
    ]);
    await pressButton('Start Ordering');
    await waitFor(() => expect(navigator.openLink).toHaveBeenCalledWith('shop/brands'));
    expect([current(), navigator.back.mock.calls.length]).toEqual(['takeAway K01', 1]);
  });

  test('confirming without a change writes nothing and hands over the stored cart', async () => {
    const onContinue = jest.fn();
    await renderScreen('OrderMethodModal', { onContinue, continueButtonLabel: 'continue' });
    await pressButton('Continue');
    await waitFor(() => expect(onContinue.mock.lastCall?.[0].cart).toBe(getState().cart.cart));
    expect(fetched).not.toHaveBeenCalled();
  });

  test('the delivery address follows the address book, and a deleted one cannot be confirmed', async () => {
    await choose('delivery', undefined, 3);
    await renderScreen('OrderMethodModal');
    await findButton(/Temple House/);
    act(() => void dispatch(addAddressAction({ id: 3, formattedAddressLines: ['Moon House'] })));
    await findButton(/Moon House/);
    act(() => void dispatch(removeAddressAction({ id: 3 })));
    await findButton('Start Ordering', true);
  });

  test('the dine-in basket is emptied only after the customer has agreed and the change has worked', async () => {
    await choose('dineInPreOrder', 'K01');
    dispatch(
      updateDineInCartAction({
        items: [{ groupUuid: 'a', identifierUuid: 'a', parentIdentifierUuid: null, quantity: 2 }],
      }),
    );
    const onCancel = jest.fn();
    const { navigator } = await renderScreen('OrderMethodModal', {
      code: 'ecom',
      storeCode: 'S01',
      isChosen: true,
      onCancel,
    });
    const dialog = () => navigator.navigate.mock.lastCall![1] as ParamsOf<'ModalDialog'>;
    const agree = async () => {
      await pressButton('Start Shopping');
      await act(async () => dialog().buttons![0]!.onPress!());
    };
    const basket = () => [current(), getState().cart.dineInTotalItems];

    expect(dialog().text).toMatch(/^New location: Retail – ./);
    await act(async () => dialog().onRequestClose!());
    expect([basket(), onCancel.mock.calls.length]).toEqual([['dineInPreOrder K01', 2], 1]);
    await act(() => shop.setRules({ path: 'carts/*', method: 'PUT', times: 1, status: 422 }));
    await agree();
    await waitFor(() => expect(alertFake.shown).toHaveLength(1));
    expect(basket()).toEqual(['dineInPreOrder K01', 2]);
    await agree();
    await waitFor(() => expect(navigator.navigate).toHaveBeenLastCalledWith('ShopHome'));
    expect(basket()).toEqual(['ecom S01', 0]);
  });
});
