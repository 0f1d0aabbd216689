import { FETCH_STORES_ERROR } from '@/core/action-types';
import type { ApiError } from '@/core/api-error';
import { dayjs } from '@/core/dates';
import { navigator as appNavigator } from '@/core/navigator';
import { serverNow, shopNow, toShopTime } from '@/core/shop-clock';
import { persistor, stateStore } from '@/core/store';
import type { StoresState } from '@/core/store/stores';
import { onForeground } from '@/helpers/foreground';
import { onEachMinute } from '@/helpers/on-each-minute';
import { appState } from '@/platform/app-state';
import { device } from '@/platform/device';
import { restart } from '@/platform/restart';
import { logoutUserAction } from '@/services/account/user-actions';
import { syncCartsWithOtherTabs } from '@/services/cart/sync-carts';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';

/** Minutes between requests if the server still returns last night's hours after the store has closed. */
const LAST_NIGHT_RETRY_DELAY = 10;

/**
 * Returns whether a store still has last night's opening hours, although it has closed since then. If a store
 * is open past midnight, the server returns last night's hours until the store closes.
 */
function hasLastNightsHours({ stores, updatedAt }: StoresState) {
  if (dayjs(serverNow()).diff(updatedAt, 'minute') < LAST_NIGHT_RETRY_DELAY) return false;
  const today = shopNow();
  return stores.some(
    ({ todayOpenTimeSlots: slots }) =>
      slots?.length &&
      slots.every(
        ({ start, end }) => dayjs(end).isBefore(serverNow()) && toShopTime(start).isBefore(today, 'day'),
      ),
  );
}

async function refreshOutdatedStores() {
  const { app, stores } = stateStore.getState();
  // Check `updatedAt` instead of the store list, which stays empty if the shop has no stores.
  const isUpToDate =
    stores.updatedAt !== null && !CacheChecksumService.isStale('stores') && !hasLastNightsHours(stores);
  if (!app.ready || isUpToDate || CacheChecksumService.find('stores')?.loading) return;
  await CacheChecksumService.refresh('storesValue').catch((failure: ApiError | undefined) =>
    stateStore.dispatch({ type: FETCH_STORES_ERROR, error: failure }),
  );
}

/**
 * Reloads the stores just after midnight and after a late night, or when the app next returns to the
 * foreground, because their opening hours are only valid for one day. Skips the random delay
 * `NEW_DAY_LOAD_DELAY`, because a store that has closed would appear open until the reload. Returns the
 * unsubscribe function.
 */
export function keepStoresUpToDate() {
  const subscriptions = [
    onForeground(() => void refreshOutdatedStores()),
    onEachMinute(() => {
      if (appState.current() === 'active') void refreshOutdatedStores();
    }),
  ];
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}

/**
 * Syncs the session and the carts with other browser tabs. If the customer has signed in or out in another
 * tab, restarts the app when this tab returns to the foreground. Otherwise, the previous customer's data
 * would stay visible. Returns the unsubscribe function.
 */
export function syncWithOtherTabs() {
  if (device.os !== 'web') return;
  async function restartApp() {
    stateStore.dispatch(logoutUserAction());
    // Open the loading screen first. If the device is offline, the page cannot reload, and the previous
    // customer's screens would stay visible.
    appNavigator.navigate('AppLoading');
    await restart();
  }
  // Also check the session on launch, because the browser's back button can restore a page from before a
  // sign-out.
  void persistor.isSessionOutdated().then(async (isOutdated) => {
    if (isOutdated) await restartApp();
  });
  return onForeground(async () => {
    if (await persistor.isSessionOutdated()) await restartApp();
    else await syncCartsWithOtherTabs();
  });
}
