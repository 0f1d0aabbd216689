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

/**
 * The stored order method. Read it through `OrderMethodService`, which merges it with the configuration of
 * the order method.
 */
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
  /** The selected store, or an empty object. The online warehouse has the ID "warehouse". */
  store: { id?: number | string | null; code?: string | null };
  table: string;
  uiPosition: Json;
  [field: string]: Json;
}

export interface OrderMethodState {
  orderMethod: StoredOrderMethod;
}

const initialState: OrderMethodState = {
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

const toStoreReference = (store?: StoredOrderMethod['store'] | null) =>
  store?.id || store?.code ? { id: store.id, code: store.code } : {};

/** Returns whether the coordinates of an address have changed. */
export const hasLocationChanged = (
  address: Partial<DeliveryAddress>,
  previousAddress: Partial<DeliveryAddress>,
) => address.lat !== previousAddress.lat || address.long !== previousAddress.long;

export function orderMethod(state: OrderMethodState = initialState, action: Action): OrderMethodState {
  switch (action.type) {
    case REFRESH_ORDER_METHOD: {
      const { type, store, ...fields } = action;
      return { orderMethod: { ...initialState.orderMethod, ...fields, store: toStoreReference(store) } };
    }
    case CART_CHANGED: {
      if (action.isOtherChannel) return state;
      const { table } = state.orderMethod;
      // Use the cart's table, because staff may have moved the diners to another table.
      const newTable = table && action.table ? action.table : table;
      const { id, code } = state.orderMethod.store;
      const newStore = toStoreReference(action.store);
      // Keep the same object if nothing has changed. This code runs for every cart response, and a new object
      // would re-render all screens.
      if (newTable === table && newStore.id === id && newStore.code === code) return state;
      return { orderMethod: { ...state.orderMethod, store: newStore, table: newTable } };
    }
    case USER_ADDRESSES_ADD_ITEM: {
      const previousAddress = state.orderMethod.deliveryAddress ?? {};
      if (action.address.id !== previousAddress.id) return state;
      // If the address determines the store, clear it when its coordinates have changed, because another store
      // may have to deliver. The customer then has to select the address again.
      const mayNeedOtherStore =
        state.orderMethod.selectStoreApproach.deliveryAddress &&
        hasLocationChanged(action.address, previousAddress);
      const deliveryAddress = mayNeedOtherStore ? {} : action.address;
      return { orderMethod: { ...state.orderMethod, deliveryAddress } };
    }
    case USER_ADDRESSES_REMOVE_ITEM:
      if (action.address.id !== state.orderMethod.deliveryAddress?.id) return state;
      return { orderMethod: { ...state.orderMethod, deliveryAddress: {} } };
    case CLEAR_ORDER_METHOD:
    case CLEAR_STORE_STATE:
      return initialState;
    default:
      return state;
  }
}
