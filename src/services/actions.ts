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
import { getOrderMethodActions } from './cart/order-method-cart';
import { PushNotificationManager } from './system/push-notification-manager';

/** Brings the number of unread messages up to date, in the store and on the application's icon. */
export const refreshPushNotificationCountAction = (): ThunkAction<Promise<void>> => async (dispatch) => {
  try {
    const { count } = await fetchUnreadPushMessages();
    PushNotificationManager.setBadgeCount(count);
    dispatch({ type: UPDATE_PUSH_NOTIFICATION_COUNT, count });
  } catch (failure) {
    logger.warn('The unread messages cannot be counted', failure);
  }
};

/** Records checksums, and clears the order method when new settings no longer offer it. */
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
    const isOffered = OrderMethodService.getAvailableOrderMethod().some((method) => method.code === code);
    if (code && !isOffered) stateStore.dispatch(clearOrderMethodAction());
  }
  return { type: CACHE_CHECKSUM_CHANGED, cacheChecksum } as const;
}

/**
 * Stores a cart. Of a store that was chosen and that the cart does not hold, the next change of the cart tells the
 * server; one that the cart cannot take is dropped. The store that follows from an address belongs to the address.
 * A table follows its cart.
 */
export function updateCartAction(cart: Partial<Cart>, commerceChannel?: string | null) {
  const { stores } = stateStore.getState();
  const { enableStores, selectStoreApproach, store: chosen } = OrderMethodService.getOrderMethod();
  const shipment = cart.cartShipments?.[0];
  const cartStoreId = cart.physicalStoreId ?? shipment?.pickupStore?.id ?? shipment?.inventoryStore?.id;
  // Until the store list has loaded, the chosen store is assumed to be valid.
  const listed = stores.updatedAt ? stores.stores : [chosen];
  const isOffered = listed.some(
    ({ id, code }) =>
      id === chosen.id && (!Array.isArray(enableStores) || (!!code && enableStores.includes(code))),
  );
  const fits =
    cartStoreId === chosen.id || getOrderMethodActions(cart).some((action) => 'pickupStoreId' in action);
  const isKept = chosen.id === 'warehouse' || selectStoreApproach.deliveryAddress || (isOffered && fits);
  return {
    type: CART_CHANGED,
    cart,
    commerceChannel,
    store: isKept ? chosen : null,
    table: getTableCode(cart.meta),
  } as const;
}

/** Applies the translation overrides in the settings. */
export function applyTranslationOverrides(systemSettings: readonly SystemSetting[]) {
  const vendor = getSetting(systemSettings, 'vendor_specific_system_setting_key');
  Locale.addTranslations(
    getSetting(systemSettings, `vendor_specific_settings.${vendor}.translation.override.mobile`),
  );
}

/** Stores the settings and applies their translation overrides. */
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
