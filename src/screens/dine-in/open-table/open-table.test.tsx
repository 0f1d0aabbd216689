/*
 * Opens table and cart links on the `OpenTableModal` screen against a test shop, and checks the
 * navigation calls, the alerts, and the order method and carts in the shared store. A link either
 * goes straight to `ShopHome` or first opens a `ModalDialog`, whose first button confirms the
 * change. Tests that open several links unmount the screen in between, because unmounting runs the
 * cleanup function of `openTable`, and the store keeps its state for the next link.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import * as endpoints from '@/api/endpoints/cart';
import { createCartIsolate } from '@/api/endpoints/checkout';
import { refreshOrderMethodAction, updateDineInCartAction } from '@/core/actions';
import type { Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { renderScreen } from '@/navigation/render-screen';
import { setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { updateCartAction } from '@/services/actions';
import { getCartField, type TableParams } from './table-link';

const shop = setupTestShop();
const getOrderMethod = () => stateStore.getState().orderMethod.orderMethod;

async function openTableLink(params: TableParams) {
  const route = await renderScreen('OpenTableModal', params);
  // Returns the parameters of the first call for this route, or undefined for a route without
  // parameters. The assertion inside `waitFor` is what makes it try again until the call exists.
  const waitForRoute = (name: string): Promise<Json> =>
    waitFor(() => {
      const call = route.navigator.navigate.mock.calls.find(([routeName]) => routeName === name);
      expect(call).toBeDefined();
      return call?.[1];
    });
  return {
    ...route,
    waitForRoute,
    confirmChange: async () => (await waitForRoute('ModalDialog')).buttons[0].onPress(),
  };
}

/** Opens a table link and confirms the location change. */
async function openTableLinkAndConfirm(params: TableParams) {
  const route = await openTableLink(params);
  await route.confirmChange();
  return route;
}

// Starts each test with `ecom` selected, so a plain dine-in link counts as a change of order
// method and asks for confirmation. Tests that need a different start dispatch another order
// method afterwards.
beforeEach(async () => {
  await shop.loadData();
  stateStore.dispatch(
    refreshOrderMethodAction({ code: 'ecom', commerceChannel: 'ecom', store: { id: 'warehouse' } }),
  );
});

// `openTable` sends the link's query under this field when it creates a cart. A missing or
// unexpected name falls back to `nfcData`, so a link can't fill a field such as `mergingCartId`.
test.each([
  ['tableData', 'tableData'],
  [undefined, 'nfcData'],
  ['mergingCartId', 'nfcData'],
  ['merging_cart_id', 'nfcData'],
  ['__proto__', 'nfcData'],
  ['a|b', 'nfcData'],
])('maps the requested cart field %s to %s', (d, field) => {
  expect(getCartField({ d })).toBe(field);
});

test('asks for confirmation before a table link switches away from a cart with items, and keeps that cart', async () => {
  stateStore.dispatch(updateCartAction({ id: 'c', cartLineProperties: [{ id: 1, quantity: 1 }] }, 'ecom'));
  const declinedRoute = await openTableLink({ t: 'tbl', u: 'K01-12B' });
  // Closing the dialog counts as declining. The link has no `onCancel`, so the screen goes back
  // instead.
  (await declinedRoute.waitForRoute('ModalDialog')).onRequestClose();
  await waitFor(() => expect(declinedRoute.navigator.back).toHaveBeenCalled());
  expect(getOrderMethod().code).toBe('ecom');
  screen.unmount();

  const { waitForRoute } = await openTableLinkAndConfirm({ t: 'tbl', u: 'K01-12B' });
  await waitForRoute('ShopHome');
  screen.unmount();
  expect(getOrderMethod()).toMatchObject({ code: 'dineIn', table: '12B', store: { code: 'K01' } });
  expect(stateStore.getState().cart.cartIds.ecom).toBe('c');

  // The dine-in cart is now among the stored `cartIds`, so a link to it refers to the diner's own
  // cart and opens without a dialog, even though the order method has been cleared.
  const cartId = stateStore.getState().cart.cartIds.dine_in;
  stateStore.dispatch(refreshOrderMethodAction({}));
  await (await openTableLink({ cartId })).waitForRoute('ShopHome');
  expect(getOrderMethod().table).toBe('12B');
});

test('asks for confirmation before a link changes the order method or opens a shared cart, even if the current cart is empty', async () => {
  const tableRoute = await openTableLink({ t: 'tbl', u: 'K01-05' });
  expect(await tableRoute.waitForRoute('ModalDialog')).toMatchObject({
    title: 'Change Location?',
    html: undefined,
    text: 'New location: Lanvoy Kitchen Sheung Wan – Table 5',
  });
  // The dialog is still open here. `openTable` has already put `ecom` back, although it switched
  // to `dineIn` for the request.
  expect(getOrderMethod().code).toBe('ecom');
  screen.unmount();

  // Creates the cart directly on the server, so its ID isn't in the store and it counts as another
  // diner's cart. With the order method cleared as well, the cart ID in the link is the only
  // reason left to ask.
  const { cart } = await endpoints.createCart({ schemaType: 'dineIn', cart: { nfcData: { u: 'K01-05' } } });
  stateStore.dispatch(refreshOrderMethodAction({}));
  const sharedCartRoute = await openTableLink({ cartId: cart.id });
  (await sharedCartRoute.waitForRoute('ModalDialog')).onRequestClose();
  await waitFor(() => expect(sharedCartRoute.navigator.back).toHaveBeenCalled());
  expect(stateStore.getState().cart.cartIds).toEqual({});
});

test('assigns members to a table only after they confirm the change, unless the table rejects guests', async () => {
  await shop.signIn();
  stateStore.dispatch(refreshOrderMethodAction({}));
  // The order method is empty, but one item in the `ecom` cart is enough to make the first table
  // link ask for confirmation. The second link asks because the diner is already at table 5.
  stateStore.dispatch(updateCartAction({ id: 'c', cartLineProperties: [{ id: 1, quantity: 1 }] }, 'ecom'));
  // Finds the table's cart in the server's records and returns the member assigned to it, or
  // undefined if there is none. This reads the server's state, which the app's store doesn't show
  // while the dialog is open.
  const fetchConsumerId = async (u: string) => {
    const { records } = (await shop.send('GET /dev/records/carts')).body;
    const { id } = records.find(({ table }: Json) => table === u);
    return (await shop.fetchData(`GET carts/${id}`, { channel: 'dine_in' })).cart.consumer?.id;
  };
  // The table "K01-MEMBER" rejects guests, so the app has to request its cart as a member. The server then
  // assigns the member to the table before the confirmation.
  for (const [u, initialConsumerId] of [
    ['K01-05', undefined],
    ['K01-MEMBER', 1],
  ] as const) {
    const { waitForRoute, confirmChange, navigator } = await openTableLink({ t: 'tbl', u });
    await waitForRoute('ModalDialog');
    expect(await fetchConsumerId(u)).toBe(initialConsumerId);
    await confirmChange();
    await waitForRoute('ShopHome');
    // For "K01-05", confirming loads the cart a second time, now as a member, and this request
    // makes the assignment. Both the server and the stored cart must then contain member 1.
    expect([await fetchConsumerId(u), stateStore.getState().cart.cart.consumer?.id]).toEqual([1, 1]);
    // The two calls are the dialog and `ShopHome`, so requesting the cart again doesn't ask the
    // customer twice.
    expect(navigator.navigate).toHaveBeenCalledTimes(2);
    screen.unmount();
  }
});

test('opens a cart link for a member even if guests cannot access the cart', async () => {
  await shop.signIn();
  const { cart } = await endpoints.createCart({ schemaType: 'dineIn' });
  // The link needs confirmation, so the first request goes out as a guest. After the server
  // rejects it, the cart is requested as a member, and only then does the dialog open.
  const { waitForRoute, confirmChange } = await openTableLink({ cartId: cart.id });
  await confirmChange();
  await waitForRoute('ShopHome');
  screen.unmount();
  expect([getOrderMethod().code, stateStore.getState().cart.cartIds.dine_in]).toEqual(['dineIn', cart.id]);
});

test('asks for confirmation before a link changes the table, unless the code was scanned in the app', async () => {
  const link = { t: 'tbl', u: 'K01-05' };
  const otherLink = { t: 'tbl', u: 'K01-12B' };
  const scanParams = { inAppCameraScanData: 'the code' };
  // The order matters, because each link starts from the table that the previous one opened. The
  // second link leads to the cart that is already open. The last one changes from 12B to 5 without
  // scan data, but its `orderMethodCode` also makes it open without a dialog.
  for (const [params, table] of [
    [{ ...link, ...scanParams }, '5'],
    [link, '5'],
    [{ ...otherLink, ...scanParams }, '12B'],
    [{ ...link, orderMethodCode: 'dineIn' }, '5'],
  ] as const) {
    const { waitForRoute, navigator } = await openTableLink(params);
    await waitForRoute('ShopHome');
    // A single navigation call means that no dialog came before `ShopHome`.
    expect([getOrderMethod().table, navigator.navigate.mock.calls.length]).toEqual([table, 1]);
    screen.unmount();
  }
  const { waitForRoute, navigator } = await openTableLink(otherLink);
  const { text, onRequestClose } = await waitForRoute('ModalDialog');
  expect(text).toMatch(/Table 12B$/);
  onRequestClose();
  await waitFor(() => expect(navigator.back).toHaveBeenCalled());
  expect(getOrderMethod()).toMatchObject({ table: '5', store: { code: 'K01' } });
});

describe('with a dish in the basket', () => {
  const scanTable = (u: string) => openTableLink({ t: 'tbl', u, inAppCameraScanData: 'the code' });
  // Closes the table on the server only. The app finds out when it next requests the cart.
  const closeTable = () => shop.send('POST /dev/staff/tables/K01-05/close', { body: { withOrder: false } });

  // Joining the table stores its number and cart ID, and the update adds one dish. `openTable`
  // looks at the previous cart only if all three exist.
  beforeEach(async () => {
    await (await scanTable('K01-05')).waitForRoute('ShopHome');
    screen.unmount();
    const item = { groupUuid: 'g', identifierUuid: 'i', parentIdentifierUuid: null, title: 'Curry' };
    stateStore.dispatch(updateDineInCartAction({ items: [{ ...item, quantity: 1 }] }));
  });

  test.each([
    ['keeps the basket if the diner only changes tables', { isClosed: false }, 1],
    ['empties the basket if the previous table has been closed', { isClosed: true }, 0],
    ['keeps the basket if the previous cart fails to load', { isClosed: true, fails: true }, 1],
  ])('%s', async (_title, { isClosed, fails }: { isClosed: boolean; fails?: boolean }, itemCount) => {
    if (isClosed) await closeTable();
    // Drops only the requests that load a cart, so the new table's cart can still be created. A
    // dropped request doesn't show that the table is closed, so the basket stays.
    if (fails) await shop.setRules({ path: 'carts/*', method: 'GET', drop: true });
    await (await scanTable('K01-12B')).waitForRoute('ShopHome');
    expect([getOrderMethod().table, stateStore.getState().cart.dineInTotalItems]).toEqual(['12B', itemCount]);
    // Emptying the basket shows one alert that names the lost dish. Keeping it shows none.
    expect(alertFake.alerts.map(({ message }) => message)).toEqual(
      itemCount ? [] : [expect.stringContaining('Curry')],
    );
  });

  test("keeps a pre-order in the basket, even if the previous visit's table has been closed", async () => {
    await closeTable();
    // This order method has no `table`, so the dishes don't belong to the closed table, although
    // the cart ID of that visit is still stored under `dine_in`.
    const preOrder = { code: 'dineInPreOrder', commerceChannel: 'dine_in', commerceType: 'dineIn' };
    stateStore.dispatch(refreshOrderMethodAction(preOrder));
    await (await scanTable('K01-12B')).waitForRoute('ShopHome');
    expect(stateStore.getState().cart.dineInTotalItems).toBe(1);
  });

  test('empties the basket if the diner scans a closed table and the previous table has been closed too', async () => {
    await closeTable();
    // The request for the new table fails, so the basket is checked on the error path, before the
    // screen resets to `DineInComplete`.
    const { navigator } = await scanTable('K01-CLOSED');
    await waitFor(() => expect(navigator.reset).toHaveBeenCalledWith('DineInComplete'));
    expect(stateStore.getState().cart.dineInTotalItems).toBe(0);
  });
});

test('opens a table link without confirmation if the current order method was applied automatically', async () => {
  const { value } = stateStore
    .getState()
    .systemSetting.systemSettings.find(({ name }) => name === 'theme.mobile.config')!;
  // Keeps only `ecom`, now applied automatically, and `dineIn`. The empty array removes the other
  // order methods from the list. An automatically applied `ecom` doesn't count as the customer's
  // choice, so the link has nothing to confirm.
  const availableOrderMethod = value.availableOrderMethod.flatMap((item: Json) =>
    item.code === 'ecom' ? { ...item, autoApply: true } : item.code === 'dineIn' ? item : [],
  );
  const theme = { ...value, availableOrderMethod };
  SystemSettingService.register({ systemSettings: [{ name: 'theme.mobile.config', value: theme }] });
  await (await openTableLink({ t: 'tbl', u: 'K01-05' })).waitForRoute('ShopHome');
  expect(getOrderMethod()).toMatchObject({ code: 'dineIn', table: '5' });
});

test('asks guests to sign in before they open a members-only table', async () => {
  const params = { t: 'tbl', u: 'K01-MEMBER' };
  const { waitForRoute } = await openTableLink(params);
  // The sign-in screen receives the original link, so that the table can be opened again
  // afterwards.
  expect((await waitForRoute('LoginRegisterModal')).attemptedPathAndParams).toEqual({
    routeName: 'OpenTableModal',
    params,
  });
  expect(getOrderMethod()).toMatchObject({ code: 'ecom', store: { id: 'warehouse' } });
});

test('opens the order assignment screen if the table requires it, then restores the order method', async () => {
  const { waitForRoute, navigator, blur, focus } = await openTableLink({
    t: 'tbl',
    u: 'K01-CLAIM',
    orderMethodCode: 'dineIn',
  });
  // The link has no scan data, so the assignment screen gets a link that is rebuilt from the
  // parameters.
  expect(await waitForRoute('AssignOrderModal')).toEqual({
    data: `${shop.getUrl()}/ot/v/?t=tbl&u=K01-CLAIM`,
  });
  expect([getOrderMethod().code, navigator.back.mock.calls.length]).toEqual(['dineIn', 0]);
  // Gaining focus closes the screen only after it has lost focus once, so the order assignment has
  // to open and close before `back` is called.
  blur();
  focus();
  expect(navigator.back).toHaveBeenCalledTimes(1);
  screen.unmount();
  expect(getOrderMethod().code).toBe('ecom');
});

test('restores the previous order method with its current settings', async () => {
  const { orderMethod } = stateStore.getState().orderMethod;
  // Gives the stored order method a setting that differs from the configured one. Restoring must
  // bring back the configured value, false, and not this copy.
  stateStore.dispatch(refreshOrderMethodAction({ ...orderMethod, pdpHideAddToCartButton: true }));
  const { waitForRoute } = await openTableLink({ t: 'tbl', u: 'K01-CLAIM' });
  await waitForRoute('AssignOrderModal');
  screen.unmount();
  expect(getOrderMethod()).toMatchObject({ code: orderMethod.code, pdpHideAddToCartButton: false });
});

test("recognises the diner's own cart even if its ID is a number in the response", async () => {
  // Some servers send a numeric ID, although the type is `string`.
  const cart = { id: 7 as unknown as string };
  // The diner already sits at table 5, so a cart that isn't recognised as their own would open a
  // dialog. The stored ID is the number 7 and the link contains the string '7', which match only
  // when both are compared as strings.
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
  const { waitForRoute, navigator } = await openTableLink({ cartId: '7' });
  await waitForRoute('ShopHome');
  expect(navigator.navigate).toHaveBeenCalledTimes(1);
});

test("resets the order method for a closed table only if the table's code was scanned in the app", async () => {
  const link = { t: 'tbl', u: 'K01-CLOSED' };
  const linkRoute = await openTableLink(link);
  // From `ecom`, this link would need confirmation, so the closed table only shows an alert and
  // leaves the order method alone.
  await waitFor(() => expect(linkRoute.navigator.back).toHaveBeenCalled());
  expect([alertFake.alerts[0]?.message, getOrderMethod().code]).toEqual(['This table is closed.', 'ecom']);
  screen.unmount();

  const { navigator } = await openTableLink({ ...link, inAppCameraScanData: 'the code' });
  await waitFor(() => expect(navigator.reset).toHaveBeenCalledWith('DineInComplete'));
  screen.unmount();
  // `openTable` only navigates to this screen. The order method is cleared once the screen
  // renders.
  await renderScreen('DineInComplete');
  expect(getOrderMethod().code).toBe('');
});

test('shows an alert and calls onCancel if the server rejects the request', async () => {
  await shop.setRules({ path: 'carts', code: 422, message: 'No' });
  const onCancel = jest.fn();
  await openTableLink({ t: 'tbl', u: 'K01-05', onCancel });
  // `onCancel` takes the place of going back, and must run once even though the failure also
  // restores the order method.
  await waitFor(() => expect(onCancel).toHaveBeenCalledTimes(1));
  expect([alertFake.alerts[0]?.message, getOrderMethod().code]).toEqual(['No', 'ecom']);
});

test('rejects the QR code that diners show to the cashier', async () => {
  const { cart } = await endpoints.createCart({ schemaType: 'dineIn', cart: { nfcData: { u: 'K01-05' } } });
  // The copy has its own ID, and the app recognises it by the state of the loaded cart. The error
  // therefore comes after a successful request.
  const { cart: isolatedCart } = await createCartIsolate({ id: cart.id, checksum: cart.checksum });
  const { navigator } = await openTableLink({ cartId: isolatedCart.id });
  await waitFor(() => expect(navigator.back).toHaveBeenCalled());
  expect([alertFake.alerts[0]?.message, getOrderMethod().code]).toEqual(['QR code not recognised', 'ecom']);
});

test('keeps the current order method if the requested order method is unavailable', async () => {
  const { waitForRoute } = await openTableLink({ u: 'K01-05', orderMethodCode: 'catering' });
  // No request is sent for an unknown order method, and `ecom` is never replaced, so there is
  // nothing to restore.
  expect((await waitForRoute('ModalDialog')).key).toBe('openTableOrderMethodDineInUnavailable');
  expect(getOrderMethod().code).toBe('ecom');
});

test('keeps an order method that the customer selects while the table is opening', async () => {
  await shop.setRules({ path: 'carts', delay: 300 });
  await openTableLink({ t: 'tbl', u: 'K01-05' });
  // The order method changes before the request is sent, so `dineIn` shows that the delayed
  // request is under way.
  await waitFor(() => expect(getOrderMethod().code).toBe('dineIn'));
  act(() => void stateStore.dispatch(refreshOrderMethodAction({ code: 'takeAway' })));
  // The cleanup restores `ecom` only while the order method is still the link's own and has no
  // table. Here it finds `takeAway` and leaves it.
  screen.unmount();
  expect(getOrderMethod().code).toBe('takeAway');
});

test('restores the order method and ignores the response if the screen closes during the request', async () => {
  await shop.setRules({ path: 'carts', delay: 300 });
  const { navigator } = await openTableLink({ t: 'tbl', u: 'K01-05' });
  await waitFor(() => expect(getOrderMethod().code).toBe('dineIn'));
  screen.unmount();
  // Send another request with the same delay. When it finishes, the cancelled request has finished too.
  await act(() => shop.send('POST carts', { body: {} }));
  // The late response must neither store its cart nor bring `dineIn` back.
  expect([getOrderMethod().code, stateStore.getState().cart.cartIds.dine_in]).toEqual(['ecom', undefined]);
  expect(navigator.navigate).not.toHaveBeenCalledWith('ShopHome');
});
