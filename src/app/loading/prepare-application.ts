import { fetchMaintenanceState, fetchSystemSettings } from '@/api/endpoints/reference-data';
import { isRejectedByServer } from '@/api/error';
import { newRequestScope, type RequestScope } from '@/api/scope';
import { withTimeout } from '@/api/with-timeout';
import { FETCH_SYSTEM_SETTINGS_ERROR } from '@/core/action-types';
import { clearOrderMethodAction, updateUserAction } from '@/core/actions';
import { __CONF__ } from '@/core/config';
import { isEmpty } from '@/core/json';
import { Locale } from '@/core/locale';
import { logger } from '@/core/logger';
import { OrderMethodService } from '@/core/order-method';
import type { User } from '@/core/records';
import type { ParamsOf } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { stateStore } from '@/core/store';
import { connectivity } from '@/platform/connectivity';
import { signOutIfSessionExpired } from '@/services/account/expired-session';
import { importLegacySession } from '@/services/account/legacy-session';
import { fetchMember, loadMemberData } from '@/services/account/member';
import { retryMemberRequest } from '@/services/account/retry-member-request';
import {
  applyTranslationOverrides,
  refreshPushNotificationCountAction,
  updateCartAction,
} from '@/services/actions';
import { setUserId } from '@/services/analytics/facebook-analytics-service';
import { autoApplyOrderMethod } from '@/services/cart/auto-apply-order-method';
import { refreshOrderMethod } from '@/services/cart/cart-order-method';
import { CartService } from '@/services/cart/cart-service';
import { CacheChecksumService } from '@/services/system/cache-checksum-service';
import { setThemeConst } from '@/theme';
import { type Checksums, loadDataset, registerDatasets } from './load-dataset';

/** Milliseconds after which a start-up request counts as failed. */
const REQUEST_TIMEOUT = 8000;
/** Milliseconds after which the app opens with the data that has arrived. */
const LAUNCH_TIMEOUT = 20_000;

/**
 * Maximum time to wait for a member's addresses, points and unread message count, in milliseconds. Responses
 * that arrive later are still stored.
 */
const MEMBER_DATA_TIMEOUT = 1000;

const CONCURRENT_DATASETS = [
  'commerceChannels',
  'countries',
  'brands',
  'metaDefinitions',
  'currencies',
] as const;

const { dispatch, getState } = stateStore;

/** A screen that opens instead of the shop. */
export type BlockingScreen =
  | { route: 'Maintenance'; params: ParamsOf<'Maintenance'> }
  | { route: 'NetworkConnectionModal'; params: ParamsOf<'NetworkConnectionModal'> };

async function findBlockingScreen(): Promise<BlockingScreen | null> {
  const maintenanceRequest = withTimeout(REQUEST_TIMEOUT, fetchMaintenanceState(__CONF__.MAINTENANCE_URL));
  const maintenanceState = await maintenanceRequest.catch(() => null);
  if (maintenanceState?.maintenance) {
    const params = {
      html: maintenanceState.maintenanceHtml ?? undefined,
      url: maintenanceState.maintenancePageUrl ?? undefined,
      themeConfig: maintenanceState.maintenanceThemeConfig ?? undefined,
    };
    return { route: 'Maintenance', params };
  }
  // Check the connection last, because it may change during the maintenance check. An unknown connection
  // state does not block the launch.
  const isConnected = await withTimeout(REQUEST_TIMEOUT, connectivity.query()).catch(() => null);
  return isConnected === false ? { route: 'NetworkConnectionModal', params: { requireReload: false } } : null;
}

function applySettings() {
  const { systemSettings } = getState().systemSetting;
  SystemSettingService.register({ systemSettings });
  refreshOrderMethod();
  applyTranslationOverrides(systemSettings);
  const variables = SystemSettingService.getThemeConfig('variables');
  if (!isEmpty(variables)) setThemeConst(variables);
}

/** Loads and applies the settings. Call this before all other requests, which depend on the settings. */
async function loadSettings(storedChecksums: Checksums, launchScope: RequestScope) {
  await loadDataset('systemSettings', storedChecksums, launchScope);
  const hasSettings = () => getState().systemSetting.systemSettings.length > 0;
  if (!hasSettings()) {
    // The settings failed to load. Apply them after a later response has triggered a successful refetch.
    const unsubscribe = stateStore.subscribe(() => {
      if (!hasSettings()) return;
      unsubscribe();
      applySettings();
    });
  }
  applySettings();
}

async function loadCart(storesRequest: Promise<unknown>, launchScope: RequestScope) {
  const { commerceChannel } = OrderMethodService.getOrderMethod();
  const { cart: previousCart, cartIds } = getState().cart;
  try {
    // Don't create a cart while the shop is closed for maintenance. `awaitResponse` waits for the maintenance
    // check.
    if (!cartIds[commerceChannel]) await launchScope.awaitResponse(Promise.resolve());
    if (launchScope.isClosed()) return;
    // If this times out, the cart service still stores the new cart when the response arrives.
    const { cart } = await withTimeout(
      REQUEST_TIMEOUT,
      CartService.findOrCreateCart(
        { cart: { id: cartIds[commerceChannel] }, schemaType: 'init' },
        launchScope,
      ),
    );
    // Wait for the stores, which are needed to check whether the cart belongs to the selected store.
    await storesRequest;
    const isCartUnchanged = getState().cart.cart === previousCart;
    const isSameChannel = OrderMethodService.getOrderMethod().commerceChannel === commerceChannel;
    if (isCartUnchanged && isSameChannel) dispatch(updateCartAction(cart, commerceChannel));
  } catch (failure) {
    if (!launchScope.isClosed()) logger.warn('Could not load the cart on launch', failure);
  }
}

/**
 * Returns the member's record, "refused" if their session has expired, or null for guests and after other
 * failures.
 */
async function loadMember(launchScope: RequestScope): Promise<User | 'refused' | null> {
  const { userId } = getState().login.auth;
  if (!userId) return null;
  const memberDataRequest = Promise.all([
    dispatch(refreshPushNotificationCountAction()),
    loadMemberData(userId, launchScope).catch((failure) => {
      if (launchScope.isClosed()) return;
      logger.warn("Could not load the member's data", failure);
      retryMemberRequest(launchScope, (scope) => loadMemberData(userId, scope));
    }),
  ]);
  const loadUser = async (scope: RequestScope) => {
    const user = await fetchMember(userId, scope);
    dispatch(updateUserAction({ user }));
    setUserId(userId);
    return user;
  };
  try {
    const user = await loadUser(launchScope);
    await withTimeout(MEMBER_DATA_TIMEOUT, memberDataRequest).catch(() => {});
    return user;
  } catch (failure) {
    if (launchScope.isClosed()) return null;
    if (signOutIfSessionExpired(failure)) return 'refused';
    logger.warn('fetchUserError', failure);
    // Mark the member's record as outdated, so that the next response with a checksum for this record
    // triggers a refetch.
    CacheChecksumService.cleanup(['currentUser']);
    retryMemberRequest(launchScope, loadUser);
    return null;
  }
}

/**
 * Returns whether the selected order method's sales channel no longer exists. Every request URL contains the
 * channel, so even the settings request fails in that case.
 */
async function isChannelRetired(launchScope: RequestScope) {
  const { commerceChannel } = getState().orderMethod.orderMethod;
  if (!commerceChannel || commerceChannel === __CONF__.COMMERCE_CHANNEL_CODE) return false;
  if (!(await fetchSystemSettings({}, launchScope).then(() => false, isRejectedByServer))) return false;
  // Repeat the request for the app's default channel. If that fails too, the selected channel is not the
  // cause.
  const shopAvailabilityRequest = fetchSystemSettings({ type: 'build' }, launchScope).then(
    () => true,
    () => false,
  );
  return (await shopAvailabilityRequest) && !launchScope.isClosed();
}

/**
 * Loads the first screen's data concurrently. Returns true if all data must be reloaded, because the
 * customer, language or sales channel has changed.
 */
async function loadFirstScreenData(storedChecksums: Checksums, launchScope: RequestScope): Promise<boolean> {
  registerDatasets(storedChecksums);
  await loadSettings(storedChecksums, launchScope).catch((error) =>
    dispatch({ type: FETCH_SYSTEM_SETTINGS_ERROR, error }),
  );
  // Select the order method before loading the cart, because each sales channel has its own cart.
  autoApplyOrderMethod();
  const storesRequest = loadDataset('stores', storedChecksums, launchScope);
  const [member, storesFailure] = await Promise.all([
    loadMember(launchScope),
    storesRequest,
    loadCart(storesRequest, launchScope),
    ...CONCURRENT_DATASETS.map((name) => loadDataset(name, storedChecksums, launchScope)),
  ]);
  // Try again to apply an order method, because some order methods can only be applied once the stores have
  // loaded.
  if (!launchScope.isClosed()) autoApplyOrderMethod();
  if (isRejectedByServer(storesFailure) && (await isChannelRetired(launchScope))) {
    dispatch(clearOrderMethodAction());
    return true;
  }
  if (member === 'refused') return true;
  if (!member?.locale) return false;
  const previousLocale = Locale.currentLocale();
  // Ignore storage errors, because the new language takes effect anyway.
  await Locale.setLocale(member.locale).catch(() => {});
  return Locale.currentLocale() !== previousLocale;
}

async function runStartUpSequence(launchScope: RequestScope) {
  // Read the stored checksums first, because responses overwrite them.
  const storedChecksums = getState().checksums.cacheChecksum;
  try {
    await importLegacySession();
    if (await loadFirstScreenData(storedChecksums, launchScope)) await loadFirstScreenData({}, launchScope);
    // Load the departments last, because their menu filters depend on the channels, stores, cart and meta
    // definitions. Don't wait for the response, because the first screen doesn't need it.
    if (!launchScope.isClosed()) void loadDataset('departments', {}, launchScope);
  } catch (failure) {
    logger.error('Unexpected error in the start-up sequence', failure);
  }
}

let latestScope: RequestScope | undefined;

/**
 * Runs the start-up sequence. Resolves with null if the shop can open, or with the screen that must open
 * instead. Resolves with `undefined` if `prepareApplication` has been called again in the meantime. Slow
 * requests continue in the background.
 */
export async function prepareApplication(): Promise<BlockingScreen | null | undefined> {
  latestScope?.close();
  const startedAt = Date.now();
  // If the shop cannot open, close the scope to discard all responses.
  const blockingScreenRequest = findBlockingScreen().then((blockingScreen) => {
    if (blockingScreen) launchScope.close();
    return blockingScreen;
  });
  const launchScope = newRequestScope({
    timeout: REQUEST_TIMEOUT,
    holdResponsesUntil: blockingScreenRequest,
  });
  latestScope = launchScope;
  const preparation = runStartUpSequence(launchScope);

  const blockingScreen = await blockingScreenRequest;
  if (!blockingScreen)
    await withTimeout(LAUNCH_TIMEOUT + startedAt - Date.now(), preparation).catch(() => {});
  return latestScope === launchScope ? blockingScreen : undefined;
}
