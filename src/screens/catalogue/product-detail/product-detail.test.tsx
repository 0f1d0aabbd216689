import { fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { View } from 'react-native';
import { CLEAR_STORE_STATE, SET_API_ENDPOINT } from '@/core/action-types';
import { fetchStoresAction, refreshOrderMethodAction } from '@/core/actions';
import type { ParamsOf } from '@/core/routes';
import { stateStore } from '@/core/store';
import { renderInRoute, renderScreen } from '@/navigation/render-screen';
import { findButton, pressButton } from '@/navigation/screen-testing';
import { alertFake } from '@/platform/alert/fake';
import { CartService } from '@/services/cart/cart-service';
import { setupTestServer } from '../../../../shop-server/testing';
import { usePageLinks } from './use-page-links';

const shop = setupTestServer();

beforeEach(async () => {
  jest.clearAllMocks();
  alertFake.reset();
  await shop.send('POST /dev/reset');
  stateStore.dispatch({ type: SET_API_ENDPOINT, apiEndpoint: shop.url });
  stateStore.dispatch({ type: CLEAR_STORE_STATE });
  stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom' }));
});

const open = (params: Partial<ParamsOf<'ProductDetail'>>) => renderScreen('ProductDetail', params);

const lines = () =>
  stateStore.getState().cart.cart.cartLineProperties?.map(({ skuId, quantity }) => [skuId, quantity]);
const skuIdOf = async (code: string) => (await shop.fetchData(`GET skus?code_eq=${code}`)).skus[0].id;

async function chooseSize(name: string) {
  // The button at the foot has the same name until a size is chosen, but is disabled.
  await pressButton(/^Select Size/);
  fireEvent.press(await screen.findByRole('radio', { name }));
}

test('a colour and a size go into the cart until there are no more', async () => {
  const skuId = await skuIdOf('SHIRT-01-white-S');
  await open({ productId: 1001 });
  await findButton('Select Size', true);
  fireEvent.press(screen.getByRole('radio', { name: 'White' }));
  await chooseSize('S');
  await pressButton('Add to Cart');
  await waitFor(() => expect(lines()).toEqual([[skuId, 1]]));
  await pressButton('Add to Cart');
  await findButton('Max. Quantity Reached', true);
  expect(lines()).toHaveLength(2);

  // The other sizes are still there for the next visit.
  screen.unmount();
  await open({ productId: 1001 });
  fireEvent.press(await screen.findByRole('radio', { name: 'White' }));
  await findButton('Select Size', true);
  await chooseSize('M');
  await findButton('Add to Cart');
});

test('a refusal of the server is shown, and the button can be pressed again', async () => {
  const rule = {
    path: 'carts/*',
    method: 'PUT',
    times: 1,
    status: 422,
    message: 'The lamp has just sold out.',
  };
  await open({ productId: 1009 });
  await findButton('Add to Cart');
  await shop.send('PUT /dev/switches', { body: { rules: [rule] } });
  await pressButton('Add to Cart');
  await waitFor(() => expect(alertFake.shown.map(({ message }) => message)).toEqual([rule.message]));
  await pressButton('Add to Cart');
  await waitFor(() => expect(lines()).toHaveLength(1));
});

test('a product that has sold out since the page opened says so after the refusal', async () => {
  await open({ productId: 1009 });
  await findButton('Add to Cart');
  await shop.send('PUT /dev/records/skus/LAMP-01-mustard', { body: { stock_level: 0 } });
  await pressButton('Add to Cart');
  await findButton('Sold Out', true);
  expect(alertFake.shown).toHaveLength(1);
});

test('a product that may not be sold cannot be put into the cart', async () => {
  await shop.send('PUT /dev/records/skus/LAMP-01-mustard', { body: { not_allowed_to_checkout: true } });
  await open({ productId: 1009 });
  await findButton('Unavailable At The Moment', true);
});

test('a page that a link opens tells of the brand, and which related products have other colours', async () => {
  await open({ productId: 1001 });
  await screen.findByText('BRAND STORY');
  await screen.findAllByText('+ COLOURS');
});

test('the cart goes to the store that was chosen since, and takes the item even when that store is refused', async () => {
  const todayOpenTimeSlots = [{ start: '2000-01-01', end: '2100-01-01' }];
  const stores = ['K01', 'K03'].map((code, index) => ({ id: [201, 203][index]!, code, todayOpenTimeSlots }));
  stateStore.dispatch(fetchStoresAction({ stores }));
  const method = {
    code: 'takeAway',
    commerceChannel: 'take_away',
    deliveryType: 'collect_at_store',
    selectStoreApproach: { user: true },
  };
  const chooseStore = (store: object) => stateStore.dispatch(refreshOrderMethodAction({ ...method, store }));
  const held = () => {
    const { cart, orderMethod } = stateStore.getState();
    const [shipment] = cart.cart.cartShipments ?? [];
    return [lines()?.length, shipment?.pickupStore?.code, orderMethod.orderMethod.store.code];
  };
  chooseStore(stores[0]!);
  await CartService.createCart();
  // Checkout changes the order method and its own copy of the cart.
  chooseStore(stores[1]!);
  await open({ productId: 1015 });
  await pressButton('Add to Cart');
  await waitFor(() => expect(held()).toEqual([1, 'K03', 'K03']));

  chooseStore({ id: 999, code: 'K99' });
  await pressButton('Add to Cart');
  await waitFor(() => expect(held()).toEqual([2, 'K03', undefined]));
  expect(alertFake.shown).toEqual([]);
});

test('at a table the basket on the device takes the item', async () => {
  stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom', commerceType: 'dineIn' }));
  await open({ productId: 1009 });
  await pressButton('Add to Cart');
  await waitFor(() => expect(stateStore.getState().cart.dineInTotalItems).toBe(1));
  expect(lines() ?? []).toEqual([]);
});

test('an edited line is replaced, and the page goes back to the cart', async () => {
  await open({ productId: 1009 });
  await pressButton('Add to Cart');
  await waitFor(() => expect(lines()).toHaveLength(1));
  // The cart screen reads its lines with their skus.
  const { cart } = await CartService.findCart(stateStore.getState().cart.cart.id ?? '');
  const [line] = cart.cartLineProperties ?? [];
  screen.unmount();

  const { navigator } = await open({
    productId: 1009,
    sku: line?.sku ?? {},
    groupUuid: line?.groupUuid ?? '',
    fromShoppingCart: true,
  });
  await pressButton('Update');
  await waitFor(() => expect(navigator.back).toHaveBeenCalledTimes(1));
  expect(lines()).toEqual([[line?.skuId, 1]]);
  expect(stateStore.getState().cart.cart.cartLineProperties?.[0]?.groupUuid).not.toBe(line?.groupUuid);
});

test('a line whose sku is no longer sold cannot be updated', async () => {
  await open({ productId: 1009 });
  await pressButton('Add to Cart');
  await waitFor(() => expect(lines()).toHaveLength(1));
  const { cart } = await CartService.findCart(stateStore.getState().cart.cart.id ?? '');
  const { sku, groupUuid } = cart.cartLineProperties![0]!;
  screen.unmount();
  await shop.send(`PUT /dev/records/skus/${sku?.id}`, { body: { active: false } });
  const chosen = { colorOption: sku?.colorOption, sizeOption: sku?.sizeOption };
  await open({ productId: 1009, sku: chosen, groupUuid: groupUuid!, fromShoppingCart: true });
  await findButton('Not for sale', true);
});

describe('add-ons', () => {
  const [CARD, LUNCH, TEA_SET] = [1013, 1014, 1079];
  const choose = async (role: string, name: RegExp) =>
    fireEvent.press(await screen.findByRole(role, { name, disabled: false }));
  const basket = () => stateStore.getState().cart.dineInCart.items ?? [];

  test('a message has to fit, and does not go out again with the next card', async () => {
    await open({ productId: CARD });
    await findButton('Select Addons', true);
    await choose('radio', /Handwritten/);
    const field = () => screen.getByPlaceholderText('(Please write greeting message)');
    fireEvent.changeText(field(), 'Hi');
    screen.getByText('10 characters minimum required');
    await findButton('Select Addons', true);
    fireEvent.changeText(field(), 'Many happy returns');
    await pressButton('Add to Cart');
    await findButton('Select Addons', true);
    expect(stateStore.getState().cart.cart.cartLineProperties?.[1]?.customerRemark).toBe(
      'Many happy returns',
    );
    await choose('radio', /Handwritten/);
    expect(field().props.value).toBe('');
  });

  test('an edited line opens with its quantity and choices, gets no defaults, and is replaced whole', async () => {
    await open({ productId: LUNCH, quantity: 2 });
    await findButton('Select Addons', true);
    await screen.findByRole('checkbox', { name: /greens/, checked: true });
    await choose('checkbox', /greens/);
    await choose('radio', /steak/);
    await choose('radio', /Medium/);
    await pressButton('Add to Cart');
    await waitFor(() => expect(lines()).toHaveLength(4));
    const { id, cartLineProperties } = stateStore.getState().cart.cart;
    screen.unmount();

    // The stored cart knows nothing of the line, so that it comes only with the page's own read.
    stateStore.dispatch({ type: 'CART_CHANGED', cart: { id } });
    await open({
      productId: LUNCH,
      sku: {
        colorOption: { id: (await shop.fetchData('GET skus?code_eq=SET-LUNCH')).skus[0].color_option_id },
      },
      groupUuid: cartLineProperties?.[0]?.groupUuid ?? '',
      fromShoppingCart: true,
    });
    await screen.findByRole('radio', { name: /Medium/, checked: true });
    await choose('radio', /noodles/i);
    await pressButton('Update');
    const expected = [
      [await skuIdOf('SET-LUNCH'), 2],
      [expect.any(Number), 1],
      [expect.any(Number), 1],
    ];
    await waitFor(() => expect(lines()).toEqual(expected));
  });

  test('at a table the basket takes a set with its fixed part, under plain names', async () => {
    stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom', commerceType: 'dineIn' }));
    await open({ productId: TEA_SET });
    await screen.findByRole('radio', { name: /Scones/, checked: true, disabled: true });
    for (const name of ['Slice of layer cake', 'Slice of layer cake', 'Pot of red tea'])
      await pressButton(`More, ${name}`);
    await choose('radio', /Lemon/);
    await pressButton('Add to Cart');
    await waitFor(() => expect(basket()).toHaveLength(6));
    expect(basket().map(({ title }) => title)).toContain('Pot of red tea');
    // One slice is left, and two are the least.
    await pressButton('More, Slice of layer cake');
    await findButton('More, Slice of layer cake', true);
  });

  test('a line of the basket at a table opens with its choices and is replaced whole', async () => {
    stateStore.dispatch(refreshOrderMethodAction({ commerceChannel: 'ecom', commerceType: 'dineIn' }));
    await open({ productId: LUNCH, quantity: 2 });
    await findButton('Select Addons', true);
    await choose('radio', /steak/);
    await choose('radio', /Medium/);
    await pressButton('Add to Cart');
    await waitFor(() => expect(basket()).toHaveLength(5));
    const { skuId, groupUuid } = basket()[0]!;
    screen.unmount();

    await open({ productId: LUNCH, sku: { id: skuId }, groupUuid: groupUuid ?? '', fromShoppingCart: true });
    await screen.findByRole('radio', { name: /Medium/, checked: true });
    await choose('radio', /curry/);
    await pressButton('Update');
    await waitFor(() => expect(basket()).toHaveLength(4));
    expect(basket()[0]).toMatchObject({ skuId, quantity: 2 });
    expect(basket().map(({ title }) => title)).toContain('Vegetable curry');
  });

  test.each([
    ['nothing', [0, 2], 'Add to Cart'],
    ['a choice', [1, 1], 'Try Again'],
  ])('an empty section that asks for %s', async (_, skus, button) => {
    await shop.send(`PUT /dev/records/products/${CARD}`, {
      body: { addons: [{ id: 99, products: [], skus, title: ['Extras', '加配'] }] },
    });
    await open({ productId: CARD });
    await findButton(button);
    expect(screen.queryAllByText(/^Extras/)).toHaveLength(button === 'Try Again' ? 1 : 0);
  });

  test('a sibling in stock can be bought from the page of a product that is sold out', async () => {
    const skuId = await skuIdOf('MUG-02');
    const { product_id } = (await shop.fetchData('GET skus?code_eq=MUG-01')).skus[0];
    await shop.send('PUT /dev/records/skus/MUG-01', { body: { stockLevel: 0 } });
    await open({ productId: product_id ?? 1006 });
    await findButton('Sold Out', true);
    await choose('radio', /^Large/);
    await pressButton('Add to Cart');
    await waitFor(() => expect(lines()).toEqual([[skuId, 1]]));
  });

  test('siblings that are announced but not sent are a failure, not a choice to make', async () => {
    await shop.send('PUT /dev/records/products/1006', { body: { siblings: { codes: ['GONE'] } } });
    await open({ productId: 1006 });
    await findButton('Try Again');
  });

  test('a product whose siblings cannot be loaded cannot be added', async () => {
    await shop.send('PUT /dev/switches', { body: { rules: [{ path: 'skus', times: 1, drop: true }] } });
    await open({ productId: 1006 });
    await pressButton('Try Again');
    await findButton('Select Addons', true);
    await choose('radio', /^Large/);
    await pressButton('Add to Cart');
    const skuId = await skuIdOf('MUG-02');
    await waitFor(() => expect(lines()).toEqual([[skuId, 1]]));
  });
});

test('what is known is shown at once, and what fails can be asked for again', async () => {
  await shop.send('PUT /dev/switches', { body: { rules: [{ path: 'products/*', times: 1, drop: true }] } });
  await open({ productId: 1009, sku: { product: { id: 1009, title: 'Ash table lamp' } } });
  screen.getByText('Ash table lamp');
  await pressButton('Try Again');
  await findButton('Add to Cart');
});

test('a link brings its colour to the page that is open', async () => {
  await open({ productId: 1002, colorOptionId: 2004, sku: { colorOption: { id: 2003 } } });
  await findButton('Select Size', true);
  screen.getByRole('radio', { name: 'Mustard', checked: true });
});

test('another order method has a cart of its own', async () => {
  const buy = async (commerceChannel: string) => {
    stateStore.dispatch(refreshOrderMethodAction({ commerceChannel }));
    await open({ productId: 1009 });
    await pressButton('Add to Cart');
    await waitFor(() => expect(stateStore.getState().cart.cartIds[commerceChannel]).toBeDefined());
    await findButton('Add to Cart');
    expect(lines()).toEqual([[expect.any(Number), 1]]);
    screen.unmount();
  };
  await buy('ecom');
  await buy('take_away');
});

test('a related product without a colour opens its own page', () => {
  const relatedProducts = [1, 2].map((productId) => ({ productId, totalColorOptions: 1 }));
  const { navigator } = renderInRoute(<View />);
  const { result } = renderHook(() => usePageLinks({ quickAddMode: false, relatedProducts }));
  result.current.onShowProductDetail({ productId: 2 });
  const sku = expect.objectContaining({ product: expect.objectContaining({ id: 2 }) });
  expect(navigator.push).toHaveBeenCalledWith(
    'ProductDetail',
    expect.objectContaining({ productId: 2, sku }),
  );
});

test('the second tap on a card does not open the picture that has come beneath the finger', () => {
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now);
  const { navigator } = renderInRoute(<View />);
  const { result } = renderHook(() => usePageLinks({ quickAddMode: false, relatedProducts: [] }));
  result.current.onCarouselPress('tee.jpg');
  expect(navigator.navigate).not.toHaveBeenCalled();
  clock.mockReturnValue(now + 400);
  result.current.onCarouselPress('tee.jpg');
  expect(navigator.navigate).toHaveBeenCalledWith('ImageViewerModal', { url: 'tee.jpg' });
  clock.mockRestore();
});
