import {
  type Action,
  CART_CHANGED,
  CLEAR_ORDER_METHOD,
  CLEAR_STORE_STATE,
  REFRESH_ORDER_METHOD,
  USER_ADDRESSES_ADD_ITEM,
  USER_ADDRESSES_REMOVE_ITEM,
} from '../action-types';
import { __CONF__ } from '../config';
import type { DeliveryAddress, Json } from '../records';

/** The stored order method. Read it through `OrderMethodService`, which adds its configuration. */
export interface StoredOrderMethod {
  assistantServices: Json;
  code: string;
  commerceChannel: string;
  commerceType: string;
  defaultStore: string | null;
  deliveryAddress: Partial<DeliveryAddress>;
  deliveryType: string;
  deliveryTypeForWarehouse: string;
  dineInCartSkuCheckExclusions: Record<string, boolean>;
  enableDineInSelfCheckout: Json;
  enableDineInQrCodeCheckout: Json;
  enableStores: string[] | null;
  pdpHideAddToCartButton: boolean;
  pdpSkuCheckExclusions: Record<string, boolean>;
  selectStoreApproach: Record<string, boolean>;
  /** Empty, or the chosen store; the online warehouse has the id "warehouse". */
  store: { id?: number | string | null; code?: string | null };
  table: string;
  uiPosition: Json;
  [member: string]: Json;
}

export interface OrderMethodState {
  orderMethod: StoredOrderMethod;
}

const initial: OrderMethodState = {
  orderMethod: {
    assistantServices: null,
    code: '',
    commerceChannel: __CONF__.COMMERCE_CHANNEL_CODE,
    commerceType: '',
    defaultStore: null,
    deliveryAddress: {},
    deliveryType: '',
    deliveryTypeForWarehouse: '',
    dineInCartSkuCheckExclusions: {},
    enableDineInSelfCheckout: false,
    enableDineInQrCodeCheckout: false,
    enableStores: null,
    pdpHideAddToCartButton: false,
    pdpSkuCheckExclusions: {},
    selectStoreApproach: {},
    store: {},
    table: '',
    uiPosition: [],
  },
};

const storeChoice = (store?: StoredOrderMethod['store'] | null) =>
  store?.id || store?.code ? { id: store.id, code: store.code } : {};

/** Whether an address lies elsewhere than when the store for it was found. */
export const hasLocationChanged = (address: Partial<DeliveryAddress>, known: Partial<DeliveryAddress>) =>
  address.lat !== known.lat || address.long !== known.long;

export function orderMethod(state: OrderMethodState = initial, action: Action): OrderMethodState {
  switch (action.type) {
    case REFRESH_ORDER_METHOD: {
      const { type, store, ...fields } = action;
      return { orderMethod: { ...initial.orderMethod, ...fields, store: storeChoice(store) } };
    }
    case CART_CHANGED: {
      const { table } = state.orderMethod;
      // Staff may move the diners, and the dishes go to where their cart is.
      const newTable = table && action.table ? action.table : table;
      const { id, code } = state.orderMethod.store;
      const store = storeChoice(action.store);
      // Every read of a cart comes here, and a new record would render all screens again.
      if (newTable === table && store.id === id && store.code === code) return state;
      return { orderMethod: { ...state.orderMethod, store, table: newTable } };
    }
    case USER_ADDRESSES_ADD_ITEM: {
      const known = state.orderMethod.deliveryAddress ?? {};
      if (action.address.id !== known.id) return state;
      // The store was found by the address's position, so a moved address has to be chosen again.
      const deliveryAddress = hasLocationChanged(action.address, known) ? {} : action.address;
      return { orderMethod: { ...state.orderMethod, deliveryAddress } };
    }
    case USER_ADDRESSES_REMOVE_ITEM:
      if (action.address.id !== state.orderMethod.deliveryAddress?.id) return state;
      return { orderMethod: { ...state.orderMethod, deliveryAddress: {} } };
    case CLEAR_ORDER_METHOD:
    case CLEAR_STORE_STATE:
      return initial;
    default:
      return state;
  }
}
