/*
 * Builds the plain objects that the store accepts as actions. Nothing is dispatched or fetched
 * here: a caller passes in data it already has and dispatches the result itself. `as const` keeps
 * each `type` literal, so the object matches its variant of `Action`. Creators that spread their
 * argument put `type` last, so a field of that name in the argument can't replace it. Those that
 * add a timestamp read the clock on each call, so equal input gives different objects over time.
 */
import {
  ADD_COUPON_TOKEN,
  ADD_REDEEM_COUPON_TASK,
  BRANDS_LOADED,
  CHECKOUT_COPY_CHANGED,
  CLEAR_CART,
  CLEAR_COUPON_TOKENS,
  CLEAR_DINE_IN_CART_ITEMS,
  CLEAR_ORDER_METHOD,
  CURRENCIES_LOADED,
  DEPARTMENT_CATEGORY_LOADED,
  DINE_IN_CART_CHANGED,
  FAVOURITE_ADD_ITEM,
  FAVOURITE_REMOVE_ITEM,
  FETCH_COMMERCE_CHANNELS_SUCCESS,
  FETCH_STORES_SUCCESS,
  FORGET_GUEST_CART,
  LOGIN_ERROR,
  META_DEFINITIONS_LOADED,
  REFRESH_ORDER_METHOD,
  REMOVE_COUPON_TOKEN,
  REMOVE_REDEEM_COUPON_TASK,
  RESET_APP_LOADING_INITIAL_ROUTE,
  RESUME_CARTS,
  SET_APP_LOADING_INITIAL_ROUTE,
  SET_SHOW_MEMBER_QR_CODE_ON_APP_LAUNCH,
  UPDATE_REDEEM_COUPON_TASK,
  USER_ADDRESSES_ADD_ITEM,
  USER_ADDRESSES_CHANGED,
  USER_ADDRESSES_REMOVE_ITEM,
  USER_LOYALTY_INFORMATION_CHANGED,
  USER_LOYALTY_POINT_TRANSACTIONS_CHANGED,
  USER_PROFILE_CHANGED,
} from './action-types';
import type {
  Brand,
  CommerceChannel,
  CouponToken,
  Currency,
  DeliveryAddress,
  Department,
  Favourite,
  Json,
  LoyaltyInformation,
  LoyaltyPointTransaction,
  MetaDefinition,
  RedeemCouponTask,
  Store,
  User,
} from './records';
import { serverNow } from './shop-clock';
import type { CheckoutCopy, DineInCart, ResumedCarts } from './store/cart';
import type { StoredOrderMethod } from './store/order-method';

/**
 * Uses the time from `serverNow` instead of reading the device clock here. The result is an ISO
 * string in UTC, so these timestamps also sort correctly as text. `toISOString` throws if the time
 * isn't a valid date.
 */
const getTimestamp = () => new Date(serverNow()).toISOString();

/**
 * Takes the address itself, while the coupon and redeem task creators expect an object with a
 * named property.
 */
export const addAddressAction = (address: DeliveryAddress) =>
  ({ type: USER_ADDRESSES_ADD_ITEM, address }) as const;

export const addCouponTokenAction = ({ couponToken }: { couponToken: CouponToken }) =>
  ({ type: ADD_COUPON_TOKEN, couponToken }) as const;

/**
 * The time is read once, so tasks added in the same call share one `createdAt`. It sits on the
 * action, and the tasks themselves aren't changed.
 */
export const addRedeemCouponTaskAction = ({ redeemCouponTasks }: { redeemCouponTasks: RedeemCouponTask[] }) =>
  ({ type: ADD_REDEEM_COUPON_TASK, redeemCouponTasks, createdAt: getTimestamp() }) as const;

/**
 * Sends an explicit null, because the variant in `Action` requires the field.
 */
export const clearAppInitialRoute = () =>
  ({ type: RESET_APP_LOADING_INITIAL_ROUTE, initialRoute: null }) as const;

/**
 * Without an argument, the action still has the key `commerceChannel`, with the value undefined.
 * Test the value, not the presence of the key.
 */
export const clearCartAction = (commerceChannel?: string | null) =>
  ({ type: CLEAR_CART, commerceChannel }) as const;

export const clearCouponTokensAction = () => ({ type: CLEAR_COUPON_TOKENS }) as const;

export const clearDineInCartItemsAction = () => ({ type: CLEAR_DINE_IN_CART_ITEMS }) as const;

export const clearOrderMethodAction = () => ({ type: CLEAR_ORDER_METHOD }) as const;

/**
 * The list stays under `brands`, whereas the channel, currency, store and meta definition creators
 * put theirs in `payload`.
 */
export const fetchBrandsAction = ({ brands }: { brands: Brand[] }) =>
  ({ type: BRANDS_LOADED, brands, updatedAt: getTimestamp() }) as const;

export const fetchCommerceChannelsAction = ({ commerceChannels }: { commerceChannels: CommerceChannel[] }) =>
  ({ type: FETCH_COMMERCE_CHANNELS_SUCCESS, payload: commerceChannels, updatedAt: getTimestamp() }) as const;

export const fetchCurrenciesAction = ({ currencies }: { currencies: Currency[] }) =>
  ({ type: CURRENCIES_LOADED, payload: currencies, updatedAt: getTimestamp() }) as const;

/**
 * Picks out two fields instead of spreading the response, so anything else the response contains
 * stays out of the action.
 */
export const fetchDepartmentsAction = (response: {
  departments: Department[];
  query: Record<string, Json>;
}) =>
  ({
    type: DEPARTMENT_CATEGORY_LOADED,
    departments: response.departments,
    query: response.query,
    updatedAt: getTimestamp(),
  }) as const;

/**
 * The property is renamed on the way: callers pass `metaDefinitions`, and the action holds the
 * list as `payload`.
 */
export const fetchMetaDefinitionsAction = ({ metaDefinitions }: { metaDefinitions: MetaDefinition[] }) =>
  ({ type: META_DEFINITIONS_LOADED, payload: metaDefinitions, updatedAt: getTimestamp() }) as const;

export const fetchStoresAction = ({ stores }: { stores: Store[] }) =>
  ({ type: FETCH_STORES_SUCCESS, payload: stores, updatedAt: getTimestamp() }) as const;

/**
 * The channel is required, since a forgotten cart is identified by nothing else in this action.
 */
export const forgetGuestCartAction = (commerceChannel: string) =>
  ({ type: FORGET_GUEST_CART, commerceChannel }) as const;

/**
 * Takes no error, so a caller that wants to tell the user the reason must do so separately.
 */
export const loginErrorAction = () => ({ type: LOGIN_ERROR }) as const;

/** Replaces the whole order method. Omitted fields are reset to their defaults. */
export const refreshOrderMethodAction = (orderMethod: Partial<StoredOrderMethod>) =>
  ({ ...orderMethod, type: REFRESH_ORDER_METHOD }) as const;

/**
 * An ID is enough, but a full address is accepted too and is then passed on whole.
 */
export const removeAddressAction = (address: Pick<DeliveryAddress, 'id'>) =>
  ({ type: USER_ADDRESSES_REMOVE_ITEM, address }) as const;

export const removeCouponTokenAction = ({ couponToken }: { couponToken: Pick<CouponToken, 'id'> }) =>
  ({ type: REMOVE_COUPON_TOKEN, couponToken }) as const;

export const removeFavouriteAction = (favourite: Favourite) =>
  ({ type: FAVOURITE_REMOVE_ITEM, favourite }) as const;

/**
 * Passes on the same object it receives, without copying it or reducing it to its ID.
 */
export const removeRedeemCouponTaskAction = (payload: { redeemCouponTask: Pick<RedeemCouponTask, 'id'> }) =>
  ({ type: REMOVE_REDEEM_COUPON_TASK, redeemCouponTask: payload.redeemCouponTask }) as const;

/**
 * Restores the carts of a member who signs in again. If a restored cart replaces a guest cart, the ID of the
 * guest cart moves to `guestCartIds`.
 */
export const resumeCartsAction = (carts: ResumedCarts) => ({ ...carts, type: RESUME_CARTS }) as const;

/**
 * Wraps both arguments in one `initialRoute` object. Without `params`, the object holds undefined
 * there, so code that reads the route must allow for undefined as well as null.
 */
export const setAppInitialRoute = (path: string, params?: Record<string, Json> | null) =>
  ({ type: SET_APP_LOADING_INITIAL_ROUTE, initialRoute: { path, params } }) as const;

export const setFavouriteAction = (favourite: Favourite) =>
  ({ type: FAVOURITE_ADD_ITEM, favourite }) as const;

export const setShowMemberQrCodeOnAppLaunchAction = (payload: boolean) =>
  ({ type: SET_SHOW_MEMBER_QR_CODE_ON_APP_LAUNCH, payload }) as const;

/**
 * The cart ID travels with the copy so that the receiver can match the copy to its cart.
 */
export const updateCheckoutCopyAction = (cartId: string, copy: CheckoutCopy) =>
  ({ type: CHECKOUT_COPY_CHANGED, cartId, copy }) as const;

export const updateDeliveryAddressesAction = (deliveryAddresses: DeliveryAddress[]) =>
  ({ type: USER_ADDRESSES_CHANGED, deliveryAddresses }) as const;

/** Adds items to the dine-in basket. Pass a product with quantity 0 to remove it and its add-ons. */
export const updateDineInCartAction = (dineInCart: DineInCart) =>
  ({ type: DINE_IN_CART_CHANGED, dineInCart }) as const;

/**
 * Takes one `LoyaltyInformation` record; the transactions have their own action below.
 */
export const updateLoyaltyInformationAction = (loyaltyInformation: LoyaltyInformation) =>
  ({ type: USER_LOYALTY_INFORMATION_CHANGED, loyaltyInformation }) as const;

export const updateLoyaltyPointTransactionsAction = (loyaltyPointTransactions: LoyaltyPointTransaction[]) =>
  ({ type: USER_LOYALTY_POINT_TRANSACTIONS_CHANGED, loyaltyPointTransactions }) as const;

/**
 * Expects the complete task, not just the changed fields, and adds no timestamp, unlike
 * `addRedeemCouponTaskAction`.
 */
export const updateRedeemCouponTaskAction = ({ redeemCouponTask }: { redeemCouponTask: RedeemCouponTask }) =>
  ({ type: UPDATE_REDEEM_COUPON_TASK, redeemCouponTask }) as const;

/** Updates the stored profile. Omitted fields keep their stored values. */
export const updateUserAction = ({ user }: { user: Partial<User> }) =>
  ({ type: USER_PROFILE_CHANGED, user }) as const;
