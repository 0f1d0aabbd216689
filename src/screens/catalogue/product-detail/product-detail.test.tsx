/*
 * Drives the product page as a customer would, against a test shop whose records, delays and
 * errors the tests control. Most checks read the button label, because it sums up the state of the
 * page, and then the cart in the state store. The sequence matters in many tests: they wait until
 * the page has loaded, change the shop or the order method, and then press the button, so that the
 * page works with outdated data. Alerts, analytics and the app state are fakes that record or
 * trigger events.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';
import { fetchStoresAction, refreshOrderMethodAction } from '@/core/actions';
import type { Json } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderInRoute, renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton, setupTestShop } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { analyticsFake } from '@/platform/analytics/fake';
import { appStateFake } from '@/platform/app-state/fake';
import { logoutUserAction } from '@/services/account/user-actions';
import { CartService } from '@/services/cart/cart-service';
import { usePageNavigation } from './use-page-navigation';

const shop = setupTestShop();

const openPage = (params: Partial<ParamsOf<'ProductDetail'>>) => renderScreen('ProductDetail', params);

/**
 * Returns pairs of SKU ID and quantity, such as [[12, 1]], in cart order. The result is undefined
 * if the stored cart has no lines, which is why some callers add a fallback.
 */
const getCartLines = () =>
  stateStore.getState().cart.cart.cartLineProperties?.map(({ skuId, quantity }) => [skuId, quantity]);
/**
 * Looks the ID up by its code, so that the tests don't depend on the IDs of the shop's records.
 */
const fetchSkuId = async (code: string) => (await shop.fetchData(`GET skus?code_eq=${code}`)).skus[0].id;

async function selectSize(name: string) {
  // Open the size picker. The disabled add-to-cart button has the same name, but `pressButton` ignores it.
  await pressButton(/^Select Size/);
  fireEvent.press(await screen.findByRole('radio', { name }));
}

test('disables the add-to-cart button once the cart has the maximum quantity of the selected size', async () => {
  const skuId = await fetchSkuId('SHIRT-01-white-S');
  await openPage({ productId: 1001 });
  await findButton('Select Size', true);
  fireEvent.press(screen.getByRole('radio', { name: 'White' }));
  await selectSize('S');
  await pressButton('Add to Cart');
  await waitFor(() => expect(getCartLines()).toEqual([[skuId, 1]]));
  await pressButton('Add to Cart');
  // Each press creates its own line, so the limit has to count the quantity of the SKU across
  // lines. Looking at a single line would leave the button enabled.
  await findButton('Max. Quantity Reached', true);
  expect(getCartLines()).toHaveLength(2);

  // Check that the other sizes are still available after the page is reopened.
  screen.unmount();
  await openPage({ productId: 1001 });
  fireEvent.press(await screen.findByRole('radio', { name: 'White' }));
  await findButton('Select Size', true);
  await selectSize('M');
  await findButton('Add to Cart');
});

test('shows the error message and allows a retry if the server rejects an item', async () => {
  // The rule applies once, so the second press reaches the shop normally.
  const rule = {
    path: 'carts/*',
    method: 'PUT',
    times: 1,
    status: 422,
    message: 'The lamp has just sold out.',
  };
  await openPage({ productId: 1009 });
  await findButton('Add to Cart');
  await shop.setRules(rule);
  await pressButton('Add to Cart');
  // The alert must show the server's own message, not a general one.
  await waitFor(() => expect(alertFake.alerts.map(({ message }) => message)).toEqual([rule.message]));
  await pressButton('Add to Cart');
  await waitFor(() => expect(getCartLines()).toHaveLength(1));
});

test.each([
  ['creates the cart in the online shop even if the customer has selected take-away by then', false],
  ['adds the item to the cart of the online shop even if the customer has selected take-away by then', true],
])('%s', async (_title, hasCart) => {
  // Clear earlier calls, because the test waits for an analytics event to know that the item was
  // added.
  analyticsFake.reset();
  if (hasCart) await CartService.createCart();
  await openPage({ productId: 1009 });
  await findButton('Add to Cart');
  // The delay keeps the cart request pending while the order method changes below.
  await shop.setRules({ path: 'carts/*', delay: 200 });
  await pressButton('Add to Cart');
  const takeAway = {
    code: 'takeAway',
    commerceChannel: 'take_away',
    extraCartMeta: { diningMode: 'pickup' },
  };
  act(() => void stateStore.dispatch(refreshOrderMethodAction(takeAway)));
  await waitFor(() =>
    expect(analyticsFake.calls).toContainEqual(expect.objectContaining({ event: 'logAddToCart' })),
  );
  const { cartIds } = stateStore.getState().cart;
  const { cart } = await CartService.findCart(cartIds.ecom!);
  // There must be no take-away cart, and the "pickup" dining mode must not end up in the metadata
  // of the online cart.
  expect([Object.keys(cartIds), cart.cartLineProperties?.length, cart.meta]).toEqual([['ecom'], 1, {}]);
});

test('shows "Sold Out" if the server rejects an item that has sold out in the meantime', async () => {
  await openPage({ productId: 1009 });
  await findButton('Add to Cart');
  // Change the stock behind the page's back. The button is still enabled, so the rejection is what
  // tells the page about the new stock.
  await shop.send('PUT /dev/records/skus/LAMP-01-mustard', { body: { stock_level: 0 } });
  await pressButton('Add to Cart');
  await findButton('Sold Out', true);
  expect(alertFake.alerts).toHaveLength(1);
});

test('opens the first colour in stock if the link names no colour, and keeps it if it sells out', async () => {
  const setStockLevel = (color: string, stock_level: number) =>
    shop.send(`PUT /dev/records/skus/LAMP-01-${color}`, { body: { stock_level } });
  // Mustard normally opens first, so without stock the page has to move on to Teal.
  await setStockLevel('mustard', 0);
  await openPage({ productId: 1009 });
  await findButton('Add to Cart');
  screen.getByRole('radio', { name: 'Teal', checked: true });
  // Swap the stock of the two colours while the page is open. The failed press must lead to "Sold
  // Out" for Teal, not to a silent switch to Mustard.
  await setStockLevel('mustard', 5);
  await setStockLevel('teal', 0);
  await pressButton('Add to Cart');
  await findButton('Sold Out', true);
  screen.unmount();

  // The product details are cached, but the stock is not.
  await openPage({ productId: 1009 });
  await findButton('Add to Cart');
  screen.getByRole('radio', { name: 'Mustard', checked: true });
});

test('lets the customer retry if the session expires while the product is loading', async () => {
  await shop.signIn();
  // The delay keeps the product request pending, so the sign-out happens in the middle of loading.
  await shop.setRules({ path: 'products/*', delay: 300 });
  await openPage({ productId: 1009 });
  act(() => void stateStore.dispatch(logoutUserAction()));
  // The page must end in a state with a retry button instead of loading forever.
  await pressButton('Try Again');
  await findButton('Add to Cart');
});

test('disables the add-to-cart button if the product is not allowed at checkout', async () => {
  // Only the colour that the page opens by default gets the flag.
  await shop.send('PUT /dev/records/skus/LAMP-01-mustard', { body: { not_allowed_to_checkout: true } });
  await openPage({ productId: 1009 });
  await findButton('Unavailable At The Moment', true);
});

test('loads the brand story and related products if the route contains only a product ID', async () => {
  await openPage({ productId: 1001 });
  await screen.findByText('BRAND STORY');
  // Several cards can show this label, so the query must accept more than one match.
  await screen.findAllByText('+ COLOURS');
});

test('signs out a customer whose session has expired, but only after the product has loaded', async () => {
  await shop.signIn();
  await CartService.createCart();
  // This ends the session on the server only. The app still believes that the customer is signed
  // in until a request fails.
  await shop.send('POST /dev/sign_out');
  // Slow down the prices, so that the sign-out and the loading of the product overlap.
  await shop.setRules({ path: 'skus', delay: 500 });
  const { navigator } = await openPage({ productId: 1009 });
  await waitFor(() => expect(alertFake.alerts).toMatchObject([{ message: 'Please sign in again.' }]));
  await act(async () => alertFake.press('OK'));
  // Comparing the full list of calls also proves that the sign-in opens just once. The parameter
  // keeps the customer on the product page afterwards.
  expect(navigator.navigate.mock.calls).toEqual([
    ['LoginRegisterModal', { attemptedPathAndParams: { staysOnScreen: true } }],
  ]);
  // The button appears only if the product finishes loading despite the sign-out.
  await findButton('Add to Cart');
  screen.unmount();

  // After the customer has skipped the sign-in, other product pages must not ask again.
  await openPage({ productId: 1001 });
  await findButton('Select Size', true);
  // The count is still 1, so the second page didn't raise another alert.
  expect(alertFake.alerts).toHaveLength(1);
});

test('keeps the customer signed in if the cart fails to load for another reason', async () => {
  await shop.signIn();
  await CartService.createCart();
  // A 422 is an ordinary rejection. It must show its message without being mistaken for an expired
  // session.
  await shop.setRules({ path: 'carts/*', status: 422, message: 'The till is busy.' });
  const { navigator } = await openPage({ productId: 1009 });
  await waitFor(() => expect(alertFake.alerts).toMatchObject([{ message: 'The till is busy.' }]));
  await act(async () => alertFake.press('OK'));
  expect(navigator.navigate).not.toHaveBeenCalled();
  // The user ID proves that the session survived, in addition to the missing navigation to the
  // sign-in.
  expect(stateStore.getState().login.auth.userId).not.toBeNull();
});

test('moves the cart to the selected store when an item is added', async () => {
  // The slot spans a century, so the stores are open whenever the test runs.
  const todayOpenTimeSlots = [{ start: '2000-01-01', end: '2100-01-01' }];
  const stores = ['K01', 'K03'].map((code, index) => ({ id: [201, 203][index]!, code, todayOpenTimeSlots }));
  stateStore.dispatch(fetchStoresAction({ stores }));
  const takeAwayMethod = {
    code: 'takeAway',
    commerceChannel: 'take_away',
    deliveryType: 'collect_at_store',
    selectStoreApproach: { user: true },
  };
  const selectStore = (store: object) =>
    stateStore.dispatch(refreshOrderMethodAction({ ...takeAwayMethod, store }));
  // Puts the number of lines, the store of the cart's first shipment and the selected store side
  // by side, so that one comparison shows whether they agree.
  const getCartAndStore = () => {
    const { cart, orderMethod } = stateStore.getState();
    const [shipment] = cart.cart.cartShipments ?? [];
    return [getCartLines()?.length, shipment?.pickupStore?.code, orderMethod.orderMethod.store.code];
  };
  selectStore(stores[0]!);
  // The cart is created while K01 is selected, so its store differs from the selection after the
  // next step.
  await CartService.createCart();
  // Change the store without updating the stored cart, as checkout does.
  selectStore(stores[1]!);
  await openPage({ productId: 1015 });
  await pressButton('Add to Cart');
  await waitFor(() => expect(getCartAndStore()).toEqual([1, 'K03', 'K03']));

  // Select a store that the server rejects. This must clear the selected store, but still add the item.
  selectStore({ id: 999, code: 'K99' });
  await pressButton('Add to Cart');
  // The second item was added, the cart keeps K03, and the rejected K99 is no longer selected. The
  // rejection must not show an alert either.
  await waitFor(() => expect(getCartAndStore()).toEqual([2, 'K03', undefined]));
  expect(alertFake.alerts).toEqual([]);
});

test('adds dine-in items to the basket on the device instead of the cart', async () => {
  // The channel is the same as in the online shop, so the commerce type alone has to send the item
  // to the basket.
  stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom', commerceType: 'dineIn' }));
  await openPage({ productId: 1009 });
  await pressButton('Add to Cart');
  await waitFor(() => expect(stateStore.getState().cart.dineInTotalItems).toBe(1));
  // An item that also went to the server's cart would show up here.
  expect(getCartLines() ?? []).toEqual([]);
});

test('replaces an edited cart line and navigates back', async () => {
  await openPage({ productId: 1009 });
  await pressButton('Add to Cart');
  await waitFor(() => expect(getCartLines()).toHaveLength(1));
  // Fetch the cart with the SKUs of its lines, as the cart screen does.
  const { cart } = await CartService.findCart(stateStore.getState().cart.cart.id ?? '');
  const [line] = cart.cartLineProperties ?? [];
  screen.unmount();

  // The group UUID identifies the line to edit, and the flag puts the page in editing mode, which
  // changes the button to "Update".
  const { navigator } = await openPage({
    productId: 1009,
    sku: line?.sku ?? {},
    groupUuid: line?.groupUuid ?? '',
    fromShoppingCart: true,
  });
  await pressButton('Update');
  await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
  expect(getCartLines()).toEqual([[line?.skuId, 1]]);
  // A different group UUID shows that the page replaced the line instead of changing it in place.
  expect(stateStore.getState().cart.cart.cartLineProperties?.[0]?.groupUuid).not.toBe(line?.groupUuid);
});

test('keeps the colour while an item is being added, and allows a change after a failure', async () => {
  const [mustardId, tealId] = [await fetchSkuId('LAMP-01-mustard'), await fetchSkuId('LAMP-01-teal')];
  await openPage({ productId: 1009 });
  await findButton('Add to Cart');
  // The delay leaves time to press another colour while the request is pending.
  await shop.setRules({ path: 'carts/*', method: 'PUT', delay: 200 });
  await pressButton('Add to Cart');
  fireEvent.press(screen.getByRole('radio', { name: 'Teal' }));
  // Mustard is still checked, so the press on Teal had no effect. Otherwise, the page could show
  // one colour while the other is being added.
  screen.getByRole('radio', { name: 'Mustard', checked: true });
  await waitFor(() => expect(getCartLines()).toEqual([[mustardId, 1]]));

  await shop.setRules({
    path: 'carts/*',
    method: 'PUT',
    times: 1,
    status: 422,
    message: 'The till is busy.',
  });
  await pressButton('Add to Cart');
  // Wait for the alert, because the colour stays locked until the request has failed.
  await waitFor(() => expect(alertFake.alerts).toHaveLength(1));
  fireEvent.press(screen.getByRole('radio', { name: 'Teal' }));
  await pressButton('Add to Cart');
  // Mustard appears once, so the failed attempt left no line behind.
  await waitFor(() =>
    expect(getCartLines()).toEqual([
      [mustardId, 1],
      [tealId, 1],
    ]),
  );
});

test('disables the update button if the SKU of an edited line is no longer sold', async () => {
  await openPage({ productId: 1009 });
  await pressButton('Add to Cart');
  await waitFor(() => expect(getCartLines()).toHaveLength(1));
  const { cart } = await CartService.findCart(stateStore.getState().cart.cart.id ?? '');
  const { sku, groupUuid } = cart.cartLineProperties![0]!;
  screen.unmount();
  // Withdraw the SKU only after its line is in the cart, because the page wouldn't have let the
  // customer add it.
  await shop.send(`PUT /dev/records/skus/${sku?.id}`, { body: { active: false } });
  // The route has no SKU ID, only the colour and size, so the page has to identify the SKU by
  // these options.
  const selectedSku = { colorOption: sku?.colorOption, sizeOption: sku?.sizeOption };
  await openPage({ productId: 1009, sku: selectedSku, groupUuid: groupUuid!, fromShoppingCart: true });
  await findButton('Not for sale', true);
});

test('asks for another size if the purchased size is no longer sold', async () => {
  const sku = (await shop.fetchData('GET skus?code_eq=SHIRT-01-white-M')).skus[0];
  const colorOption = { id: sku.color_option_id };
  await shop.send(`PUT /dev/records/skus/${sku.id}`, { body: { active: false } });
  // The route names the withdrawn size M but doesn't mark the page as editing, so the page may
  // drop the size and ask for another one.
  await openPage({
    productId: 1001,
    colorOptionId: colorOption.id,
    sku: { colorOption, sizeOption: { id: sku.size_option_id } },
  });
  await findButton('Select Size', true);
  screen.getByText(/480/);
  await selectSize('L');
  await findButton('Add to Cart');
});

test('keeps the size of an edited cart line even if only another size is still sold', async () => {
  const sku = (await shop.fetchData('GET skus?code_eq=SHIRT-01-white-S')).skus[0];
  // With S and L withdrawn, M is the size that remains. The page must not select it for the
  // customer, because the edited line has size S.
  for (const size of ['S', 'L'])
    await shop.send(`PUT /dev/records/skus/SHIRT-01-white-${size}`, { body: { active: false } });
  await openPage({
    productId: 1001,
    colorOptionId: sku.color_option_id,
    sku: { sizeOption: { id: sku.size_option_id } },
    fromShoppingCart: true,
  });
  await findButton('Not for sale', true);
});

test('shows "Not for sale" if the product is no longer sold', async () => {
  const { color_option_id: id } = (await shop.fetchData('GET skus?code_eq=LAMP-01-teal')).skus[0];
  // Withdraw both lamp colours, so that the page has no other colour to switch to.
  for (const code of ['LAMP-01-mustard', 'LAMP-01-teal', 'SET-LUNCH'])
    await shop.send(`PUT /dev/records/skus/${code}`, { body: { active: false } });
  // Open the page from the favourites, where the colour is out of stock.
  await openPage({ productId: 1009, colorOptionId: id, sku: { colorOption: { id, stockLevel: 0 } } });
  await findButton('Not for sale', true);
  screen.unmount();
  // Open a set menu, whose add-ons are still available.
  await openPage({ productId: 1014 });
  await findButton('Not for sale', true);
});

describe('add-ons', () => {
  const [CARD, LUNCH, TEA_SET] = [1013, 1014, 1079];
  // Requires an enabled option, so the query waits while the option is still disabled during
  // loading.
  const selectOption = async (role: string, name: RegExp) =>
    fireEvent.press(await screen.findByRole(role, { name, disabled: false }));
  const getBasketItems = () => stateStore.getState().cart.dineInCart.items ?? [];

  test('disables the add-to-cart button until the selected add-on has a valid note', async () => {
    await openPage({ productId: CARD });
    await findButton('Select Addons', true);
    await selectOption('radio', /Handwritten/);
    // A function, because the field disappears with the selection after the item is added. A
    // stored element would be outdated by then.
    const getField = () => screen.getByPlaceholderText('(Please write greeting message)');
    // "Hi" has 2 of the 10 required characters, so the message appears and the button stays
    // disabled. "Many happy returns" has 18.
    fireEvent.changeText(getField(), 'Hi');
    screen.getByText('10 characters minimum required');
    await findButton('Select Addons', true);
    fireEvent.changeText(getField(), 'Many happy returns');
    await pressButton('Add to Cart');
    // The label returns to "Select Addons" because adding the item resets the selection.
    await findButton('Select Addons', true);
    // The main line comes first, so the add-on with its note has the index 1.
    expect(stateStore.getState().cart.cart.cartLineProperties?.[1]?.customerRemark).toBe(
      'Many happy returns',
    );
    // Check that the page has cleared the note for the next item.
    await selectOption('radio', /Handwritten/);
    expect(getField().props.value).toBe('');
  });

  test('adds a set menu to the cart if the colour and size of all dishes have the ID 0', async () => {
    // Rewrites the server's responses while they are parsed. An ID of 0 is valid but falsy, so
    // code that tests an ID for truthiness would treat the option as missing.
    const resetOptionIds = (key: string, value: Json) => {
      // Remove the checksums, so that the app doesn't cache these responses for the next tests.
      if (key === 'cache_checksum') return undefined;
      // Returning 0 here gives all SKUs the same colour and size ID, and the option lists below
      // shrink to a single option with that ID, so the two still match.
      if (/^(color|size)_option_id$/.test(key)) return 0;
      return /^(color|size)_options$/.test(key) ? [{ ...value[0], id: 0 }] : value;
    };
    // Keep the real function, because the mock has to call it without calling itself.
    const { fetch } = globalThis;
    const fetchSpy = jest.spyOn(globalThis, 'fetch').mockImplementation(async (...request) => {
      const response = await fetch(...request);
      const body = JSON.parse(await response.text(), resetOptionIds);
      // Passing the old response as the options carries over its status and headers.
      return new Response(JSON.stringify(body), response);
    });
    await openPage({ productId: TEA_SET });
    await findButton('Select Addons', true);
    for (const name of ['Slice of layer cake', 'Slice of layer cake', 'Pot of red tea'])
      await pressButton(`More, ${name}`);
    await selectOption('radio', /Lemon/);
    await pressButton('Add to Cart');
    await waitFor(() => expect(getCartLines()?.length).toBeGreaterThan(1));
    // Restore the real responses before the SKU lookup below.
    fetchSpy.mockRestore();
    expect(getCartLines()?.[0]).toEqual([await fetchSkuId('SET-TEA'), 1]);
  });

  test('restores the quantity and add-ons when the customer edits a cart line', async () => {
    await openPage({ productId: LUNCH, quantity: 2 });
    await findButton('Select Addons', true);
    await screen.findByRole('checkbox', { name: /greens/, checked: true });
    // The greens are selected by default, so this press deselects them. That makes four lines
    // instead of the five in the next test.
    await selectOption('checkbox', /greens/);
    await selectOption('radio', /steak/);
    await selectOption('radio', /Medium/);
    await pressButton('Add to Cart');
    await waitFor(() => expect(getCartLines()).toHaveLength(4));
    const { id, cartLineProperties } = stateStore.getState().cart.cart;
    screen.unmount();

    // Remove the lines from the stored cart, so that the page has to fetch them.
    stateStore.dispatch({ type: 'CART_CHANGED', cart: { id } });
    await openPage({
      productId: LUNCH,
      sku: {
        colorOption: { id: (await shop.fetchData('GET skus?code_eq=SET-LUNCH')).skus[0].color_option_id },
      },
      groupUuid: cartLineProperties?.[0]?.groupUuid ?? '',
      fromShoppingCart: true,
    });
    // Wait until the old selection is back. Choosing the noodles earlier would not show that the
    // page restored it.
    await screen.findByRole('radio', { name: /Medium/, checked: true });
    await selectOption('radio', /noodles/i);
    await pressButton('Update');
    // The noodles replace the steak and its doneness, so 4 - 2 + 1 = 3 lines remain. The menu
    // keeps its quantity of 2, and the add-ons have a quantity of 1 each, as they count per menu.
    const expected = [
      [await fetchSkuId('SET-LUNCH'), 2],
      [expect.any(Number), 1],
      [expect.any(Number), 1],
    ];
    await waitFor(() => expect(getCartLines()).toEqual(expected));
  });

  test('keeps a dish that the customer selects before the prices of an edited set menu have loaded', async () => {
    await openPage({ productId: LUNCH });
    await findButton('Select Addons', true);
    await selectOption('radio', /steak/);
    await selectOption('radio', /Medium/);
    await pressButton('Add to Cart');
    await waitFor(() => expect(getCartLines()).toHaveLength(5));
    const { id, cartLineProperties } = stateStore.getState().cart.cart;
    const line = cartLineProperties![0]!;
    screen.unmount();

    // Change the quantity without updating the stored cart, as if the customer had left the cart at once.
    await CartService.updateCartItemQuantity({ cartId: id!, items: [{ ...line, quantity: 3 }] });
    // The delay holds back the prices, so that the customer can choose a dish before they arrive.
    await shop.setRules({ path: 'skus', delay: 300 });
    await openPage({ productId: LUNCH, groupUuid: line.groupUuid ?? '', fromShoppingCart: true });
    // The "Loading" in the name proves that the press comes before the price is known.
    await selectOption('radio', /curry - Loading/);
    await pressButton('Update');
    // The curry replaces the steak and its doneness: 5 - 2 + 1 = 4 lines. When the prices arrive,
    // the restored selection must not overwrite the curry.
    await waitFor(() => expect(getCartLines()).toHaveLength(4));
    // The quantity of 3 exists only on the server, so the page must have fetched the cart instead
    // of relying on the stored one.
    expect(getCartLines()?.[0]).toEqual([line.skuId, 3]);
    expect(getCartLines()?.at(-1)).toEqual([await fetchSkuId('ADD-CURRY'), 1]);
  });

  test('reports the price of two set menus with their paid add-ons when they are added to the cart', async () => {
    analyticsFake.reset();
    await openPage({ productId: LUNCH, quantity: 2 });
    await findButton('Select Addons', true);
    await selectOption('radio', /steak/);
    await selectOption('radio', /Medium/);
    await pressButton('Add to Cart');
    // Each menu costs 108 plus 38 for its add-ons, so two cost 2 × 146 = 292. Multiplying only the
    // price of the menu would give 254.
    const params = expect.objectContaining({ value: 2 * (108 + 38) });
    await waitFor(() =>
      expect(analyticsFake.calls).toContainEqual({ to: 'firebase', event: 'logAddToCart', params }),
    );
  });

  test('adds a set menu and its read-only add-on to the dine-in basket', async () => {
    stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom', commerceType: 'dineIn' }));
    await openPage({ productId: TEA_SET });
    // The scones are selected but disabled: they are part of the menu, and the customer can't
    // change them.
    await screen.findByRole('radio', { name: /Scones/, checked: true, disabled: true });
    for (const name of ['Slice of layer cake', 'Slice of layer cake', 'Pot of red tea'])
      await pressButton(`More, ${name}`);
    await selectOption('radio', /Lemon/);
    await pressButton('Add to Cart');
    await waitFor(() => expect(getBasketItems()).toHaveLength(6));
    expect(getBasketItems().map(({ title }) => title)).toContain('Pot of red tea');
    // Only one slice is left in stock, so the first press disables the button.
    await pressButton('More, Slice of layer cake');
    await findButton('More, Slice of layer cake', true);
  });

  test('restores the quantity and add-ons when the customer edits a basket item', async () => {
    stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom', commerceType: 'dineIn' }));
    await openPage({ productId: LUNCH, quantity: 2 });
    await findButton('Select Addons', true);
    await selectOption('radio', /steak/);
    await selectOption('radio', /Medium/);
    await pressButton('Add to Cart');
    await waitFor(() => expect(getBasketItems()).toHaveLength(5));
    // Take these values before the page closes, because they tell the next page which basket item
    // to edit.
    const { skuId, groupUuid } = getBasketItems()[0]!;
    screen.unmount();

    await openPage({
      productId: LUNCH,
      sku: { id: skuId },
      groupUuid: groupUuid ?? '',
      fromShoppingCart: true,
    });
    // Wait for the restored selection, so that the curry replaces the steak instead of being
    // chosen on an empty page.
    await screen.findByRole('radio', { name: /Medium/, checked: true });
    await selectOption('radio', /curry/);
    await pressButton('Update');
    // The steak and its doneness make way for the curry: 5 - 2 + 1 = 4 items.
    await waitFor(() => expect(getBasketItems()).toHaveLength(4));
    expect(getBasketItems()[0]).toMatchObject({ skuId, quantity: 2 });
    expect(getBasketItems().map(({ title }) => title)).toContain('Vegetable curry');
  });

  // The range holds the minimum and maximum number of add-ons. A minimum of 0 makes the section
  // optional, and a minimum of 1 makes it required.
  test.each([
    ['hides an optional add-on section without products', [0, 2], 'Add to Cart'],
    ['offers a retry if a required add-on section has no products', [1, 1], 'Try Again'],
  ])('%s', async (_title, skuCountRange, button) => {
    await shop.send(`PUT /dev/records/products/${CARD}`, {
      body: { addons: [{ id: 99, products: [], skuCountRange, title: ['Extras', '加配'] }] },
    });
    await openPage({ productId: CARD });
    await findButton(button);
    // The title of the required section stays visible, so the customer can see what is missing.
    // The optional one disappears altogether.
    expect(screen.queryAllByText(/^Extras/)).toHaveLength(button === 'Try Again' ? 1 : 0);
  });

  test('adds an available sibling product to the cart if the product itself is sold out', async () => {
    const skuId = await fetchSkuId('MUG-02');
    const { product_id } = (await shop.fetchData('GET skus?code_eq=MUG-01')).skus[0];
    await shop.send('PUT /dev/records/skus/MUG-01', { body: { stockLevel: 0 } });
    await openPage({ productId: product_id ?? 1006 });
    await findButton('Sold Out', true);
    await selectOption('radio', /^Large/);
    await pressButton('Add to Cart');
    // The sibling is the only line. It replaces the product itself instead of being attached to it
    // as an add-on.
    await waitFor(() => expect(getCartLines()).toEqual([[skuId, 1]]));
  });

  test('offers a retry if the server does not return the expected sibling products', async () => {
    // No product has this code, so the request succeeds but returns no siblings. The page has to
    // treat the empty section as a failure, because the customer couldn't make the required
    // choice.
    await shop.send('PUT /dev/records/products/1006', { body: { siblings: { codes: ['GONE'] } } });
    await openPage({ productId: 1006 });
    await findButton('Try Again');
  });

  test('loads the sibling products when the customer retries after a network error', async () => {
    // Dropping just one request makes the first load fail and lets the retry succeed.
    await shop.setRules({ path: 'skus', times: 1, drop: true });
    await openPage({ productId: 1006 });
    await pressButton('Try Again');
    await findButton('Select Addons', true);
    await selectOption('radio', /^Large/);
    await pressButton('Add to Cart');
    const skuId = await fetchSkuId('MUG-02');
    await waitFor(() => expect(getCartLines()).toEqual([[skuId, 1]]));
  });
});

test('shows the title from the route parameters and a retry button if the product fails to load', async () => {
  await shop.setRules({ path: 'products/*', times: 1, drop: true });
  // The route supplies the title, and the page merges the loaded product over it. If loading
  // fails, the title from the route remains.
  await openPage({ productId: 1009, sku: { product: { id: 1009, title: 'Ash table lamp' } } });
  screen.getByText('Ash table lamp');
  await pressButton('Try Again');
  await findButton('Add to Cart');
});

test('keeps the product available if it fails to reload on the next day', async () => {
  await openPage({ productId: 1009 });
  await findButton('Add to Cart');
  // Without a limit on the number of times, this rule also fails any further attempts.
  await shop.setRules({ path: 'skus', drop: true });
  const fetchSpy = jest.spyOn(globalThis, 'fetch');
  const { now } = Date;
  // Moving the clock by 24 hours makes the loaded data a day old, so returning to the foreground
  // triggers a reload.
  const clockSpy = jest.spyOn(Date, 'now').mockImplementation(() => now() + 24 * 3_600_000);
  act(() => appStateFake.set('background'));
  act(() => appStateFake.set('active'));
  await waitFor(() => expect(fetchSpy.mock.calls.join()).toContain('/skus'));
  // Wait until the failed requests have settled. Otherwise, the checks below would pass before the
  // page had a chance to react to the failure.
  await act(() => Promise.allSettled(fetchSpy.mock.results.map(({ value }) => value)));
  await findButton('Add to Cart');
  expect(screen.queryByText('Try Again')).not.toBeOnTheScreen();
  clockSpy.mockRestore();
});

test('selects the colour from the link even if the SKU in the route parameters has another colour', async () => {
  // The two colour IDs contradict each other on purpose. Mustard is the one from the link.
  await openPage({ productId: 1002, colorOptionId: 2004, sku: { colorOption: { id: 2003 } } });
  await findButton('Select Size', true);
  screen.getByRole('radio', { name: 'Mustard', checked: true });
});

test('keeps a separate cart for each order method', async () => {
  const addToCart = async (commerceChannel: string) => {
    stateStore.dispatch(refreshOrderMethodAction({ commerceChannel }));
    await openPage({ productId: 1009 });
    await pressButton('Add to Cart');
    // The cart IDs are stored by channel, so this waits for the cart of the current order method.
    await waitFor(() => expect(stateStore.getState().cart.cartIds[commerceChannel]).toBeDefined());
    await findButton('Add to Cart');
    // One line each time means that the take-away cart didn't take over the line from the online
    // cart.
    expect(getCartLines()).toEqual([[expect.any(Number), 1]]);
    screen.unmount();
  };
  await addToCart('ecom');
  await addToCart('take_away');
});

test('opens the selected related product even if it has no colour', () => {
  // Neither product has a colour ID. A search by colour would compare undefined with undefined and
  // return product 1, so opening product 2 proves that the product ID is used.
  const relatedProducts = [1, 2].map((productId) => ({ productId, totalColorOptions: 1 }));
  const { navigator } = renderInRoute(<View />);
  const { result } = renderHook(() => usePageNavigation({ quickAddMode: false, relatedProducts }));
  result.current.onShowProductDetail({ productId: 2 });
  const sku = expect.objectContaining({ product: expect.objectContaining({ id: 2 }) });
  expect(navigator.push).toHaveBeenCalledWith(
    'ProductDetail',
    expect.objectContaining({ productId: 2, sku }),
  );
});

test('ignores a tap on an image right after the page has opened', () => {
  const now = Date.now();
  // Freeze the clock, so that the first tap comes 0 ms after opening, however slow the test runs.
  const dateNowSpy = jest.spyOn(Date, 'now').mockReturnValue(now);
  const { navigator } = renderInRoute(<View />);
  const { result } = renderHook(() => usePageNavigation({ quickAddMode: false, relatedProducts: [] }));
  result.current.onCarouselPress('tee.jpg');
  expect(navigator.navigate).not.toHaveBeenCalled();
  // After 400 ms the same tap must open the viewer, which shows that the page ignores early taps
  // only for a short time.
  dateNowSpy.mockReturnValue(now + 400);
  result.current.onCarouselPress('tee.jpg');
  expect(navigator.navigate).toHaveBeenCalledWith('ImageViewerModal', { url: 'tee.jpg' });
  dateNowSpy.mockRestore();
});
