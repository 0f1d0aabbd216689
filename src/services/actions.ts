import { fetchUnreadPushMessages } from '@/api/endpoints/push-messages';
import {
  CACHE_CHECKSUM_CHANGED,
  CART_CHANGED,
  COUNTRY_LIST_LOADED,
  FETCH_SYSTEM_SETTINGS_SUCCESS,
  UPDATE_PUSH_NOTIFICATION_COUNT,
} from '@/core/action-types';
import { clearOrderMethodAction } from '@/core/actions';
import { Locale } from '@/core/locale';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import type { Cart, Country, SystemSetting } from '@/core/records';
import { getSetting } from '@/core/settings';
import { stateStore, type ThunkAction } from '@/core/store';
import { getTableCode } from '@/helpers/order-labels';
import { CountryService } from './address/country-service';
import { getOrderMethodActions, isCurrentChannel } from './cart/cart-order-method';
import { PushNotificationManager } from './system/push-notification-manager';

/** Updates the unread message count in the Redux store and on the app icon. */
export const refreshPushNotificationCountAction = (): ThunkAction<Promise<void>> => async (dispatch) => {
  try {
    const { count } = await fetchUnreadPushMessages();
    PushNotificationManager.setBadgeCount(count);
    dispatch({ type: UPDATE_PUSH_NOTIFICATION_COUNT, count });
  } catch (failure) {
    logger.warn('Failed to count the unread messages', failure);
  }
};

/**
 * Updates the cached checksums. If the settings have changed and no longer offer the selected order method,
 * clears the selection.
 */
export function updateCacheChecksumAction({
  cacheChecksum,
}: {
  cacheChecksum: Record<string, string | null | undefined>;
}) {
  const { systemSettingsValue } = cacheChecksum;
  if (
    systemSettingsValue &&
    systemSettingsValue !== stateStore.getState().checksums.cacheChecksum.systemSettingsValue
  ) {
    const { code } = OrderMethodService.getOrderMethod();
    const isMethodAvailable = OrderMethodService.getAvailableOrderMethod().some(
      (method) => method.code === code,
    );
    if (code && !isMethodAvailable) stateStore.dispatch(clearOrderMethodAction());
  }
  return { type: CACHE_CHECKSUM_CHANGED, cacheChecksum } as const;
}

/**
 * Updates the cart in the Redux store. Also clears the selected store if it is unavailable, or if the cart
 * belongs to another store and the next cart update won't switch the cart to the selected store. Always keeps
 * the warehouse, and a store that was found by the delivery address. If the customer has switched to another
 * commerce channel, keeps the order method and that channel's cart, and only stores the ID of `cart`.
 */
export function updateCartAction(cart: Partial<Cart>, commerceChannel?: string | null) {
  const { stores } = stateStore.getState();
  const { enableStores, selectStoreApproach, store: selectedStore } = OrderMethodService.getOrderMethod();
  const shipment = cart.cartShipments?.[0];
  const cartStoreId = cart.physicalStoreId ?? shipment?.pickupStore?.id ?? shipment?.inventoryStore?.id;
  // Until the store list has loaded, assume that the selected store is available.
  const availableStores = stores.updatedAt ? stores.stores : [selectedStore];
  const isStoreAvailable = availableStores.some(
    ({ id, code }) =>
      id === selectedStore.id && (!Array.isArray(enableStores) || (!!code && enableStores.includes(code))),
  );
  const willCartUseStore =
    cartStoreId === selectedStore.id ||
    getOrderMethodActions(cart).some((action) => 'pickupStoreId' in action);
  const shouldKeepStore =
    selectedStore.id === 'warehouse' ||
    selectStoreApproach.deliveryAddress ||
    (isStoreAvailable && willCartUseStore);
  return {
    type: CART_CHANGED,
    cart,
    commerceChannel,
    isOtherChannel: Boolean(commerceChannel) && !isCurrentChannel(commerceChannel),
    store: shouldKeepStore ? selectedStore : null,
    table: getTableCode(cart.meta),
  } as const;
}

/** Overrides the app's translations with those from the settings. */
export function applyTranslationOverrides(systemSettings: readonly SystemSetting[]) {
  const vendor = getSetting(systemSettings, 'vendor_specific_system_setting_key');
  Locale.addTranslations(
    getSetting(systemSettings, `vendor_specific_settings.${vendor}.translation.override.mobile`),
  );
}

/** Updates the settings in the Redux store, and applies their translation overrides. */
export function fetchSystemSettingsAction({ systemSettings }: { systemSettings: SystemSetting[] }) {
  applyTranslationOverrides(systemSettings);
  return {
    type: FETCH_SYSTEM_SETTINGS_SUCCESS,
    payload: systemSettings,
    updatedAt: new Date().toISOString(),
  } as const;
}

export const fetchCountriesAction =
  ({ countries }: { countries: Country[] }): ThunkAction<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: COUNTRY_LIST_LOADED, countries: await CountryService.processCountries(countries) });
  };
