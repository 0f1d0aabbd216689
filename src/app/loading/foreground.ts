import { FETCH_STORES_ERROR } from '@/core/action-types';
import type { ApiError } from '@/core/api-error';
import { navigator as appNavigator } from '@/core/navigator';
import { persistor, stateStore } from '@/core/store';
import { onEachMinute } from '@/helpers/each-minute';
import { onForeground } from '@/helpers/foreground';
import { appState } from '@/platform/app-state';
import { device } from '@/platform/device';
import { restart } from '@/platform/restart';
import { logoutUserAction } from '@/services/account/user-actions';
import { syncCartsWithOtherTabs } from '@/services/cart/sync-carts';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';

async function refreshStores() {
  const { app, stores } = stateStore.getState();
  // A shop may have no stores.
  const isCurrent = stores.updatedAt !== null && !CacheChecksumService.isForeign('stores');
  if (!app.ready || isCurrent || CacheChecksumService.find('stores')?.loading) return;
  await CacheChecksumService.refresh('storesValue').catch((failure: ApiError | undefined) =>
    stateStore.dispatch({ type: FETCH_STORES_ERROR, error: failure }),
  );
}

/**
 * Opening hours are for one day, so the stores are loaded anew just after midnight, or on the first return to the
 * foreground after it. Until then a store that is open at midnight counts as closed, so this does not wait for the
 * `NEW_DAY_LOAD_DELAY`. Returns the function that ends this.
 */
export function keepStoresUpToDate() {
  const subscriptions = [
    onForeground(() => void refreshStores()),
    onEachMinute(() => {
      if (appState.current() === 'active') void refreshStores();
    }),
  ];
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe();
  };
}

/**
 * The tabs of a browser share one login and its carts. A tab that comes to the front after another one has signed in or
 * out starts anew, so that it shows nothing of a customer who has left. Returns the function that ends this.
 */
export function syncWithOtherTabs() {
  if (device.os !== 'web') return;
  async function startAnew() {
    stateStore.dispatch(logoutUserAction());
    // Without a connection the page cannot be loaded, and the loading screen covers what the customer has left open.
    appNavigator.navigate('AppLoading');
    await restart();
  }
  // The back button can bring back a page that was opened before somebody signed out.
  void persistor.isSessionOutdated().then(async (isOvertaken) => {
    if (isOvertaken) await startAnew();
  });
  return onForeground(async () => {
    if (await persistor.isSessionOutdated()) await startAnew();
    else await syncCartsWithOtherTabs();
  });
}
