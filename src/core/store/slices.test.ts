import { cart, type DineInCartItem } from './cart';
import { coupons } from './coupons';
import { favourite } from './favourite';
import { login } from './login';
import { orderMethod } from './order-method';
import { userProfile } from './user-profile';

const unknownAction = { type: 'NOTHING' } as unknown as { type: 'LOGIN_ERROR' };

test('does not count add-ons as cart items', () => {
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

test('stores only the ID of a late cart from another commerce channel, unless there is no current cart', () => {
  const lateCart = { id: 'late' };
  const action = {
    type: 'CART_CHANGED',
    cart: lateCart,
    commerceChannel: 'ecom',
    isOtherChannel: true,
  } as const;
  const emptyState = { ...cart(undefined, unknownAction), cartIds: { ecom: 'previous' } };
  const tableState = { ...emptyState, cart: { id: 'table' } };
  expect(cart(tableState, action)).toEqual({ ...tableState, cartIds: { ecom: 'late' } });
  expect(cart(emptyState, action)).toEqual({ ...emptyState, cart: lateCart, cartIds: { ecom: 'late' } });
});

test('keeps the current cart when the cart of another commerce channel is cleared', () => {
  let state = cart(undefined, { type: 'CART_CHANGED', cart: { id: 'a' }, commerceChannel: 'ecom' });
  state = cart(state, {
    type: 'CART_CHANGED',
    cart: { id: 'b', cartLineProperties: [{ id: 1, quantity: 2 }] },
    commerceChannel: 'pos',
  });
  state = cart(state, { type: 'DINE_IN_CART_CHANGED', dineInCart: { items: [createBasketItem('g', 1)] } });

  expect(cart(state, { type: 'CLEAR_CART', commerceChannel: 'ecom' })).toEqual({
    ...state,
    cartIds: { pos: 'b' },
  });
  const clearedState = { ...state, cart: {}, totalItems: 0 };
  expect(cart(state, { type: 'CLEAR_CART', commerceChannel: 'pos' })).toEqual({
    ...clearedState,
    cartIds: { ecom: 'a' },
  });
  expect(cart(state, { type: 'CLEAR_CART', commerceChannel: '' })).toEqual(clearedState);
});

const createBasketItem = (
  groupUuid: string,
  quantity: number,
  parentIdentifierUuid: string | null = null,
): DineInCartItem => ({
  groupUuid,
  identifierUuid: `${groupUuid}-${parentIdentifierUuid}`,
  parentIdentifierUuid,
  quantity,
});

test('adds products to the dine-in basket and removes them with their add-ons', () => {
  const firstChange = { items: [createBasketItem('a', 1), createBasketItem('a', 3, 'a-null')] };
  let state = cart(undefined, { type: 'DINE_IN_CART_CHANGED', dineInCart: firstChange });
  state = cart(state, {
    type: 'DINE_IN_CART_CHANGED',
    dineInCart: { items: [createBasketItem('b', 2)], table: '5' },
  });
  expect(state.dineInCart).toEqual({ items: [createBasketItem('b', 2), ...firstChange.items], table: '5' });
  expect(state.dineInTotalItems).toBe(3);

  state = cart(state, {
    type: 'DINE_IN_CART_CHANGED',
    dineInCart: { items: [createBasketItem('a', 0), createBasketItem('a', 0, 'a-null')] },
  });
  expect(state).toMatchObject({ dineInTotalItems: 2, dineInCart: { items: [createBasketItem('b', 2)] } });
});

test('resets the fields of the previous order method when another order method is selected', () => {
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

const homeAddress = { id: 3, lat: 22.3, long: 114.2, streetLine1: 'Flat A' };
const editedAddress = { ...homeAddress, streetLine1: 'Flat B' };

test.each([
  [
    'updates the selected delivery address when the customer edits it',
    'USER_ADDRESSES_ADD_ITEM',
    editedAddress,
    editedAddress,
  ],
  [
    'clears the selected delivery address when its coordinates change',
    'USER_ADDRESSES_ADD_ITEM',
    { ...homeAddress, lat: 22.4 },
    {},
  ],
  [
    'clears the selected delivery address when the customer deletes it',
    'USER_ADDRESSES_REMOVE_ITEM',
    { id: 3 },
    {},
  ],
  [
    'keeps the selected delivery address when the customer edits another address',
    'USER_ADDRESSES_ADD_ITEM',
    { ...editedAddress, id: 4 },
    homeAddress,
  ],
  [
    'keeps the selected delivery address when the customer deletes another address',
    'USER_ADDRESSES_REMOVE_ITEM',
    { id: 4 },
    homeAddress,
  ],
] as const)('%s', (_title, type, address, expected) => {
  const state = orderMethod(undefined, {
    type: 'REFRESH_ORDER_METHOD',
    selectStoreApproach: { deliveryAddress: true },
    deliveryAddress: homeAddress,
  });
  expect(orderMethod(state, { type, address }).orderMethod.deliveryAddress).toEqual(expected);
});

test('keeps a selected delivery address with new coordinates if it does not determine the store', () => {
  const state = orderMethod(undefined, { type: 'REFRESH_ORDER_METHOD', deliveryAddress: homeAddress });
  const address = { ...homeAddress, lat: 22.4 };
  expect(
    orderMethod(state, { type: 'USER_ADDRESSES_ADD_ITEM', address }).orderMethod.deliveryAddress,
  ).toEqual(address);
});

test('replaces an existing coupon token or redemption instead of adding a duplicate', () => {
  const earlierToken = { id: 1, createdAt: '2025-03-01T09:00:00.000+08:00' };
  const laterToken = { id: 2, createdAt: '2025-03-01T02:00:00.000Z' };
  let state = coupons(undefined, { type: 'ADD_COUPON_TOKEN', couponToken: laterToken });
  state = coupons(state, { type: 'ADD_COUPON_TOKEN', couponToken: earlierToken });
  state = coupons(state, { type: 'ADD_COUPON_TOKEN', couponToken: { ...laterToken, status: 'used' } });
  expect(state.couponTokens).toEqual([earlierToken, { ...laterToken, status: 'used' }]);

  state = coupons(state, {
    type: 'ADD_REDEEM_COUPON_TASK',
    redeemCouponTasks: [{ id: 1 }, { id: 2 }],
    createdAt: earlierToken.createdAt,
  });
  state = coupons(state, {
    type: 'UPDATE_REDEEM_COUPON_TASK',
    redeemCouponTask: { id: 1, state: 'running' },
  });
  expect(state.redeemCouponTasks).toEqual([
    { id: 2, createdAt: earlierToken.createdAt },
    { id: 1, state: 'running' },
  ]);
});

test("keeps the item of a removed favourite if the server's response contains only IDs", () => {
  const addedFavourite = { id: 1, favourable: { id: 9 } };
  const state = favourite(undefined, { type: 'FAVOURITE_ADD_ITEM', favourite: addedFavourite });
  for (const response of [{ id: 1 }, { id: 1, favourableId: 9 }]) {
    const stateAfterRemoval = favourite(state, { type: 'FAVOURITE_REMOVE_ITEM', favourite: response });
    expect(stateAfterRemoval.favourites).toMatchObject([{ favourable: { id: 9 }, isRemoved: true }]);
  }
  const newFavourite = { id: 2, favourable: { id: 9 } };
  const stateAfterRemoval = favourite(state, { type: 'FAVOURITE_REMOVE_ITEM', favourite: addedFavourite });
  expect(
    favourite(stateAfterRemoval, { type: 'FAVOURITE_ADD_ITEM', favourite: newFavourite }).favourites[0],
  ).toEqual(newFavourite);
});

test('keeps the login token and the user ID when a sign-in is cancelled', () => {
  let state = login(login(undefined, unknownAction), { type: 'LOGIN_LOADING' });
  state = login(state, { type: 'LOGIN_AUTH_TOKEN_CHANGED', authToken: 't', userId: 7 });
  expect(state.auth).toMatchObject({ token: 't', userId: 7, isLoading: false, isSuccess: true });
  expect(login(state, { type: 'LOGIN_CANCEL' }).auth).toMatchObject({
    token: 't',
    userId: 7,
    isSuccess: false,
  });
  const importedState = login(state, { type: 'AUTH_INIT_APP', authToken: 'u', userId: 8, cartId: '' });
  expect(importedState.auth).toMatchObject({ token: 'u', userId: 8, cartId: null, isSuccess: true });
});

test('merges partial user records into the stored profile', () => {
  let state = userProfile(undefined, { type: 'USER_PROFILE_CHANGED', user: { id: 7, firstName: 'Ann' } });
  state = userProfile(state, { type: 'USER_PROFILE_CHANGED', user: { avatarImage: { large: 'a.png' } } });
  expect(state.user).toMatchObject({ id: 7, firstName: 'Ann', isLoggedIn: true, isLoaded: true });
  const guest = { isGuest: true } as unknown as { isGuest: null };
  expect(userProfile(state, { type: 'USER_PROFILE_CHANGED', user: guest }).user.isLoggedIn).toBe(false);

  state = userProfile(state, { type: 'USER_ADDRESSES_CHANGED', deliveryAddresses: [{ id: 1 }, { id: 2 }] });
  state = userProfile(state, { type: 'USER_ADDRESSES_ADD_ITEM', address: { id: 2, zip: '1' } });
  expect(state.deliveryAddresses).toEqual([{ id: 2, zip: '1' }, { id: 1 }]);
});
