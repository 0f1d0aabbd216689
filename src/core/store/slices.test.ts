import { cart, type DineInCartItem } from './cart';
import { coupons } from './coupons';
import { favourite } from './favourite';
import { login } from './login';
import { orderMethod } from './order-method';
import { userProfile } from './user-profile';

const nothing = { type: 'NOTHING' } as unknown as { type: 'LOGIN_ERROR' };

test('the cart badge counts products, not their add-ons', () => {
  const lines = [
    { id: 1, groupUuid: 'a', quantity: 4, isMainProperty: false },
    { id: 2, groupUuid: 'a', quantity: 2, isMainProperty: true },
    { id: 3, groupUuid: 'b', quantity: 3 },
    { id: 4, groupUuid: 'b', quantity: 9 },
    { id: 5, quantity: 1 },
    { id: 6, groupUuid: null, quantity: 1 },
  ];
  const state = cart(undefined, { type: 'CART_CHANGED', cart: { id: 'x', cartLineProperties: lines } });
  expect(state).toMatchObject({ totalItems: 7, cartIds: {} });
});

test('clearing the cart of a channel spares the current cart of another one and the dine-in basket', () => {
  let state = cart(undefined, { type: 'CART_CHANGED', cart: { id: 'a' }, commerceChannel: 'ecom' });
  state = cart(state, {
    type: 'CART_CHANGED',
    cart: { id: 'b', cartLineProperties: [{ id: 1, quantity: 2 }] },
    commerceChannel: 'pos',
  });
  state = cart(state, { type: 'DINE_IN_CART_CHANGED', dineInCart: { items: [item('g', 1)] } });

  expect(cart(state, { type: 'CLEAR_CART', commerceChannel: 'ecom' })).toEqual({
    ...state,
    cartIds: { pos: 'b' },
  });
  const emptied = { ...state, cart: {}, totalItems: 0 };
  expect(cart(state, { type: 'CLEAR_CART', commerceChannel: 'pos' })).toEqual({
    ...emptied,
    cartIds: { ecom: 'a' },
  });
  expect(cart(state, { type: 'CLEAR_CART', commerceChannel: '' })).toEqual(emptied);
});

const item = (
  groupUuid: string,
  quantity: number,
  parentIdentifierUuid: string | null = null,
): DineInCartItem => ({
  groupUuid,
  identifierUuid: `${groupUuid}-${parentIdentifierUuid}`,
  parentIdentifierUuid,
  quantity,
});

test('the dine-in basket takes groups in and out', () => {
  const first = { items: [item('a', 1), item('a', 3, 'a-null')] };
  let state = cart(undefined, { type: 'DINE_IN_CART_CHANGED', dineInCart: first });
  state = cart(state, { type: 'DINE_IN_CART_CHANGED', dineInCart: { items: [item('b', 2)], table: '5' } });
  expect(state.dineInCart).toEqual({ items: [item('b', 2), ...first.items], table: '5' });
  expect(state.dineInTotalItems).toBe(3);

  state = cart(state, {
    type: 'DINE_IN_CART_CHANGED',
    dineInCart: { items: [item('a', 0), item('a', 0, 'a-null')] },
  });
  expect(state).toMatchObject({ dineInTotalItems: 2, dineInCart: { items: [item('b', 2)] } });
});

test('a new order method replaces the whole old one and keeps id and code of its store', () => {
  let state = orderMethod(undefined, { type: 'REFRESH_ORDER_METHOD', code: 'dine_in', table: '5' });
  state = orderMethod(state, {
    type: 'REFRESH_ORDER_METHOD',
    code: 'pickup',
    store: { id: 1, code: 'S1', name: 'Central' } as { id: number },
  });
  expect(state.orderMethod).toMatchObject({ code: 'pickup', table: '', commerceChannel: 'ecom' });
  expect(state.orderMethod.store).toEqual({ id: 1, code: 'S1' });
  expect(state.orderMethod).not.toHaveProperty('type');
  expect(orderMethod(state, { type: 'CART_CHANGED', cart: {}, store: null }).orderMethod.store).toEqual({});
});

const home = { id: 3, lat: 22.3, long: 114.2, streetLine1: 'Flat A' };
const renamed = { ...home, streetLine1: 'Flat B' };

test.each([
  ['follows an edit', 'USER_ADDRESSES_ADD_ITEM', renamed, renamed],
  ['is dropped when it moves', 'USER_ADDRESSES_ADD_ITEM', { ...home, lat: 22.4 }, {}],
  ['is dropped when it is deleted', 'USER_ADDRESSES_REMOVE_ITEM', { id: 3 }, {}],
  ['ignores an edit of another', 'USER_ADDRESSES_ADD_ITEM', { ...renamed, id: 4 }, home],
  ['ignores the deletion of another', 'USER_ADDRESSES_REMOVE_ITEM', { id: 4 }, home],
] as const)("the order method's delivery address %s", (_, type, address, expected) => {
  const state = orderMethod(undefined, { type: 'REFRESH_ORDER_METHOD', deliveryAddress: home });
  expect(orderMethod(state, { type, address }).orderMethod.deliveryAddress).toEqual(expected);
});

test('coupon tokens and redemptions are unique and in the order of their time', () => {
  const early = { id: 1, createdAt: '2025-03-01T09:00:00.000+08:00' };
  const late = { id: 2, createdAt: '2025-03-01T02:00:00.000Z' };
  let state = coupons(undefined, { type: 'ADD_COUPON_TOKEN', couponToken: late });
  state = coupons(state, { type: 'ADD_COUPON_TOKEN', couponToken: early });
  state = coupons(state, { type: 'ADD_COUPON_TOKEN', couponToken: { ...late, status: 'used' } });
  expect(state.couponTokens).toEqual([early, { ...late, status: 'used' }]);

  state = coupons(state, {
    type: 'ADD_REDEEM_COUPON_TASK',
    redeemCouponTasks: [{ id: 1 }, { id: 2 }],
    createdAt: early.createdAt,
  });
  state = coupons(state, {
    type: 'UPDATE_REDEEM_COUPON_TASK',
    redeemCouponTask: { id: 1, state: 'running' },
  });
  expect(state.redeemCouponTasks).toEqual([
    { id: 2, createdAt: early.createdAt },
    { id: 1, state: 'running' },
  ]);
});

test('a removed favourite is found by its item, also when the reply holds only ids', () => {
  const added = { id: 1, favourable: { id: 9 } };
  const state = favourite(undefined, { type: 'FAVOURITE_ADD_ITEM', favourite: added });
  for (const reply of [{ id: 1 }, { id: 1, favourableId: 9 }]) {
    const removed = favourite(state, { type: 'FAVOURITE_REMOVE_ITEM', favourite: reply });
    expect(removed.favourites).toMatchObject([{ favourable: { id: 9 }, isRemoved: true }]);
  }
  const again = { id: 2, favourable: { id: 9 } };
  const removed = favourite(state, { type: 'FAVOURITE_REMOVE_ITEM', favourite: added });
  expect(favourite(removed, { type: 'FAVOURITE_ADD_ITEM', favourite: again }).favourites[0]).toEqual(again);
});

test('sign-in states', () => {
  let state = login(login(undefined, nothing), { type: 'LOGIN_LOADING' });
  state = login(state, { type: 'LOGIN_AUTH_TOKEN_CHANGED', authToken: 't', userId: 7 });
  expect(state.auth).toMatchObject({ token: 't', userId: 7, isLoading: false, isSuccess: true });
  expect(login(state, { type: 'LOGIN_CANCEL' }).auth).toMatchObject({
    token: 't',
    userId: 7,
    isSuccess: false,
  });
  const imported = login(state, { type: 'AUTH_INIT_APP', authToken: 'u', userId: 8, cartId: '' });
  expect(imported.auth).toMatchObject({ token: 'u', userId: 8, cartId: null, isSuccess: true });
});

test('a partial user record keeps the rest, and only a guest is not signed in', () => {
  let state = userProfile(undefined, { type: 'USER_PROFILE_CHANGED', user: { id: 7, firstName: 'Ann' } });
  state = userProfile(state, { type: 'USER_PROFILE_CHANGED', user: { avatarImage: { large: 'a.png' } } });
  expect(state.user).toMatchObject({ id: 7, firstName: 'Ann', isLoggedIn: true, isLoaded: true });
  const guest = { isGuest: true } as unknown as { isGuest: null };
  expect(userProfile(state, { type: 'USER_PROFILE_CHANGED', user: guest }).user.isLoggedIn).toBe(false);

  state = userProfile(state, { type: 'USER_ADDRESSES_CHANGED', deliveryAddresses: [{ id: 1 }, { id: 2 }] });
  state = userProfile(state, { type: 'USER_ADDRESSES_ADD_ITEM', address: { id: 2, zip: '1' } });
  expect(state.deliveryAddresses).toEqual([{ id: 2, zip: '1' }, { id: 1 }]);
});
