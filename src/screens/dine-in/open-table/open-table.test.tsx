import { act, screen, waitFor } from '@testing-library/react-native';
import * as endpoints from '@/api/endpoints/cart';
import { createCartIsolate } from '@/api/endpoints/checkout';
import { refreshOrderMethodAction } from '@/core/actions';
import type { Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { updateCartAction } from '@/services/actions';
import { cartFieldOf, type TableParams } from './table-link';

const shop = setupTestShop();
const method = () => stateStore.getState().orderMethod.orderMethod;

async function open(params: TableParams) {
  const route = await renderScreen('OpenTableModal', params);
  const opened = (name: string): Promise<Json> =>
    waitFor(() => {
      const call = route.navigator.navigate.mock.calls.find(([one]) => one === name);
      expect(call).toBeDefined();
      return call?.[1];
    });
  return { ...route, opened, agree: async () => (await opened('ModalDialog')).buttons[0].onPress() };
}

/** Opens a table and agrees to leave the online shop for it. */
async function change(params: TableParams) {
  const route = await open(params);
  await route.agree();
  return route;
}

beforeEach(async () => {
  await shop.loadData();
  stateStore.dispatch(
    refreshOrderMethodAction({ code: 'ecom', commerceChannel: 'ecom', store: { id: 'warehouse' } }),
  );
});

test.each([
  ['tableData', 'tableData'],
  [undefined, 'nfcData'],
  ['mergingCartId', 'nfcData'],
  ['merging_cart_id', 'nfcData'],
  ['__proto__', 'nfcData'],
  ['a|b', 'nfcData'],
])('a link that names the field %s is sent as %s', (d, field) => {
  expect(cartFieldOf({ d })).toBe(field);
});

test('a filled cart is left only when the customer agrees, and keeps its goods', async () => {
  stateStore.dispatch(updateCartAction({ id: 'c', cartLineProperties: [{ id: 1, quantity: 1 }] }, 'ecom'));
  const refused = await open({ t: 'tbl', u: 'K01-12B' });
  (await refused.opened('ModalDialog')).onRequestClose();
  await waitFor(() => expect(refused.navigator.back).toHaveBeenCalled());
  expect(method().code).toBe('ecom');
  screen.unmount();

  const { opened } = await change({ t: 'tbl', u: 'K01-12B' });
  await opened('ShopHome');
  screen.unmount();
  expect(method()).toMatchObject({ code: 'dineIn', table: '12B', store: { code: 'K01' } });
  expect(stateStore.getState().cart.cartIds.ecom).toBe('c');

  const cartId = stateStore.getState().cart.cartIds.dine_in;
  stateStore.dispatch(refreshOrderMethodAction({}));
  await (await open({ cartId })).opened('ShopHome');
  expect(method().table).toBe('12B');
});

test('with an empty cart too, a link changes neither the order method nor the cart without a question', async () => {
  const table = await open({ t: 'tbl', u: 'K01-05' });
  expect(await table.opened('ModalDialog')).toMatchObject({
    title: 'Change Location?',
    html: undefined,
    text: 'New location: Lanvoy Kitchen Sheung Wan – Table 5',
  });
  expect(method().code).toBe('ecom');
  screen.unmount();

  const { cart } = await endpoints.createCart({ schemaType: 'dineIn', cart: { nfcData: { u: 'K01-05' } } });
  stateStore.dispatch(refreshOrderMethodAction({}));
  const foreign = await open({ cartId: cart.id });
  (await foreign.opened('ModalDialog')).onRequestClose();
  await waitFor(() => expect(foreign.navigator.back).toHaveBeenCalled());
  expect(stateStore.getState().cart.cartIds).toEqual({});
});

test('goods without an order method ask too, and a member sits down with the answer, which is given once', async () => {
  await shop.signIn();
  stateStore.dispatch(refreshOrderMethodAction({}));
  stateStore.dispatch(updateCartAction({ id: 'c', cartLineProperties: [{ id: 1, quantity: 1 }] }, 'ecom'));
  const consumerAt = async (u: string) => {
    const { records } = (await shop.send('GET /dev/records/carts')).body;
    const { id } = records.find(({ table }: Json) => table === u);
    return (await shop.fetchData(`GET carts/${id}`, { channel: 'dine_in' })).cart.consumer?.id;
  };
  // Only a member learns where a table for members is.
  for (const [u, before] of [
    ['K01-05', undefined],
    ['K01-MEMBER', 1],
  ] as const) {
    const { opened, agree, navigator } = await open({ t: 'tbl', u });
    await opened('ModalDialog');
    expect(await consumerAt(u)).toBe(before);
    await agree();
    await opened('ShopHome');
    expect([await consumerAt(u), stateStore.getState().cart.cart.consumer?.id]).toEqual([1, 1]);
    expect(navigator.navigate).toHaveBeenCalledTimes(2);
    screen.unmount();
  }
});

test('a member opens a cart from a link also where the server hides it from guests', async () => {
  await shop.signIn();
  const { cart } = await endpoints.createCart({ schemaType: 'dineIn' });
  const { opened, agree } = await open({ cartId: cart.id });
  await agree();
  await opened('ShopHome');
  expect(stateStore.getState().cart.cartIds.dine_in).toBe(cart.id);
});

test('at a table only a link from outside to another one asks, not a code scanned here', async () => {
  const link = { t: 'tbl', u: 'K01-05' };
  const other = { t: 'tbl', u: 'K01-12B' };
  const scanned = { inAppCameraScanData: 'the code' };
  for (const [params, table] of [
    [{ ...link, ...scanned }, '5'],
    [link, '5'],
    [{ ...other, ...scanned }, '12B'],
    [{ ...link, orderMethodCode: 'dineIn' }, '5'],
  ] as const) {
    const { opened, navigator } = await open(params);
    await opened('ShopHome');
    expect([method().table, navigator.navigate.mock.calls.length]).toEqual([table, 1]);
    screen.unmount();
  }
  const { opened, navigator } = await open(other);
  const { text, onRequestClose } = await opened('ModalDialog');
  expect(text).toMatch(/Table 12B$/);
  onRequestClose();
  await waitFor(() => expect(navigator.back).toHaveBeenCalled());
  expect(method()).toMatchObject({ table: '5', store: { code: 'K01' } });
});

test("whoever has not chosen the shop's only method is not asked to leave it", async () => {
  const { value } = stateStore
    .getState()
    .systemSetting.systemSettings.find(({ name }) => name === 'theme.mobile.config')!;
  const availableOrderMethod = value.availableOrderMethod.flatMap((one: Json) =>
    one.code === 'ecom' ? { ...one, autoApply: true } : one.code === 'dineIn' ? one : [],
  );
  const theme = { ...value, availableOrderMethod };
  SystemSettingService.register({ systemSettings: [{ name: 'theme.mobile.config', value: theme }] });
  await (await open({ t: 'tbl', u: 'K01-05' })).opened('ShopHome');
  expect(method()).toMatchObject({ code: 'dineIn', table: '5' });
});

test('a table for members restores the method and comes back after the sign-in', async () => {
  const params = { t: 'tbl', u: 'K01-MEMBER' };
  const { opened } = await open(params);
  expect((await opened('LoginRegisterModal')).attemptedPathAndParams).toEqual({
    routeName: 'OpenTableModal',
    params,
  });
  expect(method()).toMatchObject({ code: 'ecom', store: { id: 'warehouse' } });
});

test('an order to claim gets the link, and the screen closes with the old method when it is back in front', async () => {
  const { opened, navigator, blur, focus } = await open({
    t: 'tbl',
    u: 'K01-CLAIM',
    orderMethodCode: 'dineIn',
  });
  expect(await opened('AssignOrderModal')).toEqual({ data: `${shop.getUrl()}/ot/v/?t=tbl&u=K01-CLAIM` });
  expect([method().code, navigator.back.mock.calls.length]).toEqual(['dineIn', 0]);
  blur();
  focus();
  expect(navigator.back).toHaveBeenCalledTimes(1);
  screen.unmount();
  expect(method().code).toBe('ecom');
});

test('a link names a numbered cart by a text, and still asks no diner about their own table', async () => {
  // The type holds for servers that send texts.
  const cart = { id: 7 as unknown as string };
  stateStore.dispatch(
    refreshOrderMethodAction({
      code: 'dineIn',
      commerceType: 'dineIn',
      commerceChannel: 'dine_in',
      table: '5',
    }),
  );
  stateStore.dispatch(updateCartAction(cart, 'dine_in'));
  jest.spyOn(endpoints, 'fetchCart').mockResolvedValueOnce({ cart });
  const { opened, navigator } = await open({ cartId: '7' });
  await opened('ShopHome');
  expect(navigator.navigate).toHaveBeenCalledTimes(1);
});

test('a closed table leads to the end screen, which clears the method, but not from a link to the shop', async () => {
  const link = { t: 'tbl', u: 'K01-CLOSED' };
  const refused = await open(link);
  await waitFor(() => expect(refused.navigator.back).toHaveBeenCalled());
  expect([alertFake.shown[0]?.message, method().code]).toEqual(['This table is closed.', 'ecom']);
  screen.unmount();

  const { navigator } = await open({ ...link, inAppCameraScanData: 'the code' });
  await waitFor(() => expect(navigator.reset).toHaveBeenCalledWith('DineInComplete'));
  screen.unmount();
  await renderScreen('DineInComplete');
  expect(method().code).toBe('');
});

test('any other failure is shown and cancels', async () => {
  await shop.setRules({ path: 'carts', code: 422, message: 'No' });
  const onCancel = jest.fn();
  await open({ t: 'tbl', u: 'K01-05', onCancel });
  await waitFor(() => expect(onCancel).toHaveBeenCalledTimes(1));
  expect([alertFake.shown[0]?.message, method().code]).toEqual(['No', 'ecom']);
});

test('the code that a diner shows to the cashier opens no table', async () => {
  const { cart } = await endpoints.createCart({ schemaType: 'dineIn', cart: { nfcData: { u: 'K01-05' } } });
  const { cart: copy } = await createCartIsolate({ id: cart.id, checksum: cart.checksum });
  const { navigator } = await open({ cartId: copy.id });
  await waitFor(() => expect(navigator.back).toHaveBeenCalled());
  expect([alertFake.shown[0]?.message, method().code]).toEqual(['QR code not recognised', 'ecom']);
});

test('a method that is not offered is reported and changes nothing', async () => {
  const { opened } = await open({ u: 'K01-05', orderMethodCode: 'catering' });
  expect((await opened('ModalDialog')).key).toBe('openTableOrderMethodDineInUnavailable');
  expect(method().code).toBe('ecom');
});

test('leaving while the request runs restores the method and ignores the reply', async () => {
  await shop.setRules({ path: 'carts', delay: 300 });
  const { navigator } = await open({ t: 'tbl', u: 'K01-05' });
  await waitFor(() => expect(method().code).toBe('dineIn'));
  screen.unmount();
  // A later request with the same delay ends after the abandoned one.
  await act(() => shop.send('POST carts', { body: {} }));
  expect([method().code, stateStore.getState().cart.cartIds.dine_in]).toEqual(['ecom', undefined]);
  expect(navigator.navigate).not.toHaveBeenCalledWith('ShopHome');
});
