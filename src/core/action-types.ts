/*
 * Defines the vocabulary of the store: a string constant for each action, and the union `Action`,
 * which ties each constant to the data that travels with it. Checking `type` narrows an action to
 * its own variant, so the other fields can then be read with their exact types. The creators in
 * `actions.ts` build many of these objects. A new action needs both a constant and a variant in
 * the union. The imports are types only, so they add no runtime dependency on the store modules.
 */
import type { ApiError } from './api-error';
import type {
  Brand,
  Cart,
  CommerceChannel,
  Country,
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
  SystemSetting,
  Time,
  User,
} from './records';
import type { CurrentRoute, InitialRoute } from './store/app';
import type { CheckoutCopy, DineInCart, ResumedCarts } from './store/cart';
import type { StoredOrderMethod } from './store/order-method';

/**
 * These constants have no type annotation, so each keeps its literal type, which `typeof` picks up
 * in the union. Annotating one as `string` would break the narrowing. The values must also stay
 * distinct, since two actions with the same text couldn't be told apart.
 */
export const ADD_COUPON_TOKEN = 'ADD_COUPON_TOKEN';
/**
 * Adding takes a list of tasks with one creation time, updating takes a single whole task, and
 * removing needs only an ID.
 */
export const ADD_REDEEM_COUPON_TASK = 'ADD_REDEEM_COUPON_TASK';
export const APP_LOADING_READY = 'APP_LOADING_READY';
export const AUTH_INIT_APP = 'AUTH_INIT_APP';
export const BRANDS_ERROR = 'BRANDS_ERROR';
export const BRANDS_LOADED = 'BRANDS_LOADED';
export const CACHE_CHECKSUM_CHANGED = 'CACHE_CHECKSUM_CHANGED';
export const CART_CHANGED = 'CART_CHANGED';
export const CHECKOUT_COPY_CHANGED = 'CHECKOUT_COPY_CHANGED';
/**
 * The channel is optional here, whereas `FORGET_GUEST_CART` requires one.
 */
export const CLEAR_CART = 'CLEAR_CART';
export const CLEAR_COUPON_TOKENS = 'CLEAR_COUPON_TOKENS';
/**
 * Carries no data, unlike `DINE_IN_CART_CHANGED`, which brings a `DineInCart`.
 */
export const CLEAR_DINE_IN_CART_ITEMS = 'CLEAR_DINE_IN_CART_ITEMS';
export const CLEAR_ORDER_METHOD = 'CLEAR_ORDER_METHOD';
export const CLEAR_STORE_STATE = 'CLEAR_STORE_STATE';
/**
 * Its failure counterpart is `FETCH_COUNTRIES_ERROR`, despite the different prefix. Unlike the
 * brand, currency and store lists, the countries arrive without an `updatedAt`.
 */
export const COUNTRY_LIST_LOADED = 'COUNTRY_LIST_LOADED';
export const CURRENCIES_ERROR = 'CURRENCIES_ERROR';
export const CURRENCIES_LOADED = 'CURRENCIES_LOADED';
/**
 * This variant holds its failure in `errors`, while the other variants with a `Failure` use
 * `error`.
 */
export const DEPARTMENT_CATEGORY_ERROR = 'DEPARTMENT_CATEGORY_ERROR';
export const DEPARTMENT_CATEGORY_LOADED = 'DEPARTMENT_CATEGORY_LOADED';
export const DEPARTMENT_SELECTED = 'DEPARTMENT_SELECTED';
export const DINE_IN_CART_CHANGED = 'DINE_IN_CART_CHANGED';
export const FAVOURITE_ADD_ITEM = 'FAVOURITE_ADD_ITEM';
/**
 * Takes the whole favourite, while removing an address, a coupon token or a redeem task needs only
 * an ID.
 */
export const FAVOURITE_REMOVE_ITEM = 'FAVOURITE_REMOVE_ITEM';
/**
 * Has no error action beside it, unlike the stores and system settings.
 */
export const FETCH_COMMERCE_CHANNELS_SUCCESS = 'FETCH_COMMERCE_CHANNELS_SUCCESS';
export const FETCH_COUNTRIES_ERROR = 'FETCH_COUNTRIES_ERROR';
export const FETCH_STORES_ERROR = 'FETCH_STORES_ERROR';
export const FETCH_STORES_SUCCESS = 'FETCH_STORES_SUCCESS';
export const FETCH_SYSTEM_SETTINGS_ERROR = 'FETCH_SYSTEM_SETTINGS_ERROR';
export const FETCH_SYSTEM_SETTINGS_SUCCESS = 'FETCH_SYSTEM_SETTINGS_SUCCESS';
export const FORGET_GUEST_CART = 'FORGET_GUEST_CART';
export const LOGIN_AUTH_TOKEN_CHANGED = 'LOGIN_AUTH_TOKEN_CHANGED';
export const LOGIN_CANCEL = 'LOGIN_CANCEL';
/**
 * Carries no reason for the failure, so code that wants to show one must get it elsewhere.
 */
export const LOGIN_ERROR = 'LOGIN_ERROR';
export const LOGIN_LOADING = 'LOGIN_LOADING';
export const META_DEFINITIONS_ERROR = 'META_DEFINITIONS_ERROR';
export const META_DEFINITIONS_LOADED = 'META_DEFINITIONS_LOADED';
export const REFRESH_ORDER_METHOD = 'REFRESH_ORDER_METHOD';
export const REMOVE_COUPON_TOKEN = 'REMOVE_COUPON_TOKEN';
export const REMOVE_REDEEM_COUPON_TASK = 'REMOVE_REDEEM_COUPON_TASK';
/**
 * Its `initialRoute` can only be null, so the set and reset actions both have the field.
 */
export const RESET_APP_LOADING_INITIAL_ROUTE = 'RESET_APP_LOADING_INITIAL_ROUTE';
export const RESUME_CARTS = 'RESUME_CARTS';
export const SET_API_ENDPOINT = 'SET_API_ENDPOINT';
export const SET_APP_LOADING_INITIAL_ROUTE = 'SET_APP_LOADING_INITIAL_ROUTE';
export const SET_CURRENT_ROUTE = 'SET_CURRENT_ROUTE';
export const SET_SHOW_DISCOVER_USER_GUIDE = 'SET_SHOW_DISCOVER_USER_GUIDE';
export const SET_SHOW_MEMBER_QR_CODE_ON_APP_LAUNCH = 'SET_SHOW_MEMBER_QR_CODE_ON_APP_LAUNCH';
export const UPDATE_PUSH_NOTIFICATION_COUNT = 'UPDATE_PUSH_NOTIFICATION_COUNT';
export const UPDATE_REDEEM_COUPON_TASK = 'UPDATE_REDEEM_COUPON_TASK';
/**
 * Takes one address, while `USER_ADDRESSES_CHANGED` takes a list and the removal only an ID.
 */
export const USER_ADDRESSES_ADD_ITEM = 'USER_ADDRESSES_ADD_ITEM';
export const USER_ADDRESSES_CHANGED = 'USER_ADDRESSES_CHANGED';
export const USER_ADDRESSES_REMOVE_ITEM = 'USER_ADDRESSES_REMOVE_ITEM';
export const USER_LOYALTY_INFORMATION_CHANGED = 'USER_LOYALTY_INFORMATION_CHANGED';
export const USER_LOYALTY_POINT_TRANSACTIONS_CHANGED = 'USER_LOYALTY_POINT_TRANSACTIONS_CHANGED';
export const USER_PROFILE_CHANGED = 'USER_PROFILE_CHANGED';
/**
 * Carries no user, only an optional flag for the spinner. The profile data travels in
 * `USER_PROFILE_CHANGED`.
 */
export const USER_PROFILE_FETCH = 'USER_PROFILE_FETCH';

/**
 * May be null or undefined, so check it before reading any details of the error.
 */
type Failure = ApiError | null | undefined;
/**
 * Looser than `Store`: either field may be missing or null, even both at once. An ID can be 5 or
 * '5', which a strict comparison treats as different.
 */
type StoreReference = { id?: number | string | null; code?: string | null };

/**
 * The field that holds the data differs between variants: some lists arrive in `payload`, others
 * under their own name, such as `brands` or `departments`. Narrow by `type` before reading either.
 */
export type Action =
  | { type: typeof APP_LOADING_READY }
  | { type: typeof SET_APP_LOADING_INITIAL_ROUTE; initialRoute: InitialRoute }
  | { type: typeof RESET_APP_LOADING_INITIAL_ROUTE; initialRoute: null }
  | { type: typeof SET_CURRENT_ROUTE; currentRoute: CurrentRoute }
  | { type: typeof SET_API_ENDPOINT; apiEndpoint: string | null }
  | { type: typeof SET_SHOW_DISCOVER_USER_GUIDE; payload: boolean }
  | { type: typeof SET_SHOW_MEMBER_QR_CODE_ON_APP_LAUNCH; payload: boolean }
  | {
      type: typeof CART_CHANGED;
      /**
       * Any field of the cart may be absent, so don't assume that this is a complete cart.
       */
      cart: Partial<Cart>;
      commerceChannel?: string | null;
      /** Whether the customer has switched to another commerce channel since the cart was requested. */
      isOtherChannel?: boolean;
      /**
       * Only a reference, so other details of the store can't be read from this action.
       */
      store?: StoreReference | null;
      /** The dine-in cart's current table. Differs from the selected table if staff have moved the diners. */
      table?: string;
    }
  | { type: typeof DINE_IN_CART_CHANGED; dineInCart: DineInCart }
  | { type: typeof CLEAR_DINE_IN_CART_ITEMS }
  | { type: typeof CLEAR_CART; commerceChannel?: string | null }
  | (ResumedCarts & { type: typeof RESUME_CARTS })
  | { type: typeof CHECKOUT_COPY_CHANGED; cartId: string; copy: CheckoutCopy }
  | { type: typeof FORGET_GUEST_CART; commerceChannel: string }
  | (Omit<Partial<StoredOrderMethod>, 'store'> & {
      /**
       * `store` is omitted from the stored type before it is declared again below. A plain
       * intersection would demand a value that satisfies both types, and a bare ID or code might
       * no longer be enough.
       */
      type: typeof REFRESH_ORDER_METHOD;
      store?: StoreReference | null;
    })
  | { type: typeof CLEAR_ORDER_METHOD }
  | { type: typeof ADD_COUPON_TOKEN; couponToken: CouponToken }
  | { type: typeof REMOVE_COUPON_TOKEN; couponToken: Pick<CouponToken, 'id'> }
  | { type: typeof CLEAR_COUPON_TOKENS }
  | { type: typeof ADD_REDEEM_COUPON_TASK; redeemCouponTasks: RedeemCouponTask[]; createdAt: Time }
  | { type: typeof UPDATE_REDEEM_COUPON_TASK; redeemCouponTask: RedeemCouponTask }
  | { type: typeof REMOVE_REDEEM_COUPON_TASK; redeemCouponTask: Pick<RedeemCouponTask, 'id'> }
  | { type: typeof FAVOURITE_ADD_ITEM; favourite: Favourite }
  | { type: typeof FAVOURITE_REMOVE_ITEM; favourite: Favourite }
  | { type: typeof LOGIN_LOADING }
  | { type: typeof LOGIN_CANCEL }
  | { type: typeof LOGIN_ERROR }
  | { type: typeof LOGIN_AUTH_TOKEN_CHANGED; authToken: string; userId: number }
  | {
      /**
       * All three values may be absent, so this action can also describe a start without a login.
       * `LOGIN_AUTH_TOKEN_CHANGED`, in contrast, requires a token and a numeric user ID.
       */
      type: typeof AUTH_INIT_APP;
      authToken?: string | null;
      /**
       * May be a string here, so convert it before comparing it with the numeric `userId` of a
       * login.
       */
      userId?: number | string | null;
      cartId?: string | null;
    }
  | { type: typeof USER_PROFILE_FETCH; isShowLoadSpinner?: boolean }
  | { type: typeof USER_PROFILE_CHANGED; user: Partial<User> }
  | { type: typeof USER_ADDRESSES_CHANGED; deliveryAddresses: DeliveryAddress[] }
  | { type: typeof USER_ADDRESSES_ADD_ITEM; address: DeliveryAddress }
  | { type: typeof USER_ADDRESSES_REMOVE_ITEM; address: Pick<DeliveryAddress, 'id'> }
  | { type: typeof USER_LOYALTY_INFORMATION_CHANGED; loyaltyInformation: LoyaltyInformation }
  | {
      type: typeof USER_LOYALTY_POINT_TRANSACTIONS_CHANGED;
      loyaltyPointTransactions: LoyaltyPointTransaction[];
    }
  | { type: typeof UPDATE_PUSH_NOTIFICATION_COUNT; count: number }
  | { type: typeof CACHE_CHECKSUM_CHANGED; cacheChecksum: Record<string, string | null | undefined> }
  | { type: typeof FETCH_SYSTEM_SETTINGS_SUCCESS; payload: SystemSetting[]; updatedAt?: Time | null }
  | { type: typeof FETCH_SYSTEM_SETTINGS_ERROR; error: Failure }
  | { type: typeof FETCH_COMMERCE_CHANNELS_SUCCESS; payload: CommerceChannel[]; updatedAt?: Time | null }
  | { type: typeof FETCH_STORES_SUCCESS; payload: Store[]; updatedAt?: Time | null }
  | { type: typeof FETCH_STORES_ERROR; error: Failure }
  | { type: typeof COUNTRY_LIST_LOADED; countries: Country[] }
  | { type: typeof FETCH_COUNTRIES_ERROR; error: Failure }
  | { type: typeof CURRENCIES_LOADED; payload: Currency[]; updatedAt?: Time | null }
  | { type: typeof CURRENCIES_ERROR; error: Failure }
  | { type: typeof BRANDS_LOADED; brands: Brand[]; updatedAt?: Time | null }
  | { type: typeof BRANDS_ERROR; error: Failure }
  | {
      type: typeof DEPARTMENT_CATEGORY_LOADED;
      departments: Department[];
      /**
       * Travels with the departments, so the receiver can tell which request they answer.
       */
      query: Record<string, Json>;
      /**
       * Optional in the type, but `fetchDepartmentsAction` fills it in with the current time as an
       * ISO string.
       */
      updatedAt?: Time | null;
    }
  | { type: typeof DEPARTMENT_CATEGORY_ERROR; errors: Failure }
  | { type: typeof DEPARTMENT_SELECTED; currentDeptCode: string }
  | { type: typeof META_DEFINITIONS_LOADED; payload: MetaDefinition[]; updatedAt?: Time | null }
  | { type: typeof META_DEFINITIONS_ERROR; error: Failure }
  | { type: typeof CLEAR_STORE_STATE };
