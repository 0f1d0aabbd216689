import { apiCallbacks, type Checksums } from '@/api/api-callbacks';
import type { RequestScope } from '@/api/scope';
import {
  fetchBrandsAction,
  fetchCommerceChannelsAction,
  fetchCurrenciesAction,
  fetchDepartmentsAction,
  fetchMetaDefinitionsAction,
  fetchStoresAction,
  updateUserAction,
} from '@/core/actions';
import { __CONF__ } from '@/core/config';
import { camelCase, convertKeysToCamelCase } from '@/core/key-case';
import { Locale } from '@/core/locale';
import { OrderMethodService } from '@/core/order-method';
import type { Json, Time } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { shopNow } from '@/core/shop-clock';
import { stateStore } from '@/core/store';
import { fetchMember, loadLoyaltyData } from '../account/member';
import { fetchCountriesAction, fetchSystemSettingsAction, updateCacheChecksumAction } from '../actions';
import { refreshOrderMethod } from '../cart/cart-order-method';

/** A cached dataset. It is refetched when its checksum no longer matches the server's. */
interface CacheEntry {
  /** The dataset's name followed by "Value", such as "storesValue". */
  key: string;
  fn: (scope?: RequestScope) => Promise<Json>;
  loading: boolean;
  /** The latest request of `CacheChecksumService.refresh`, which `ensureLoaded` waits for. */
  request?: Promise<Json>;
  /** The checksum of the cached data, or null if it is unknown. */
  value: string | null;
  updatedAt: Time | null;
  /** The ID of the refresh whose response is in the Redux store. */
  storedRefreshId?: number;
}

/**
 * Marks cached data as outdated. This value never equals a checksum from the server, so the next response
 * triggers a refetch.
 */
const INVALIDATED_CHECKSUM = '__REMOVED__';

const cacheEntries: CacheEntry[] = [];
let lastRefreshId = 0;
const findEntry = (key: string) => cacheEntries.find((entry) => entry.key === key);

const { dispatch } = stateStore;

/** Functions that write a dataset's response to the Redux store, by dataset name. */
const STORE_WRITERS: Record<string, (response: Json) => unknown> = {
  brands: (response) => dispatch(fetchBrandsAction(response)),
  categories: (response) => dispatch(fetchDepartmentsAction(response)),
  commerceChannels: (response) => dispatch(fetchCommerceChannelsAction(response)),
  countries: (response) => dispatch(fetchCountriesAction(response)),
  currencies: (response) => dispatch(fetchCurrenciesAction(response)),
  currentUser: (response) => dispatch(updateUserAction(response)),
  departments: (response) => dispatch(fetchDepartmentsAction(response)),
  metaDefinitions: (response) => dispatch(fetchMetaDefinitionsAction(response)),
  stores: (response) => dispatch(fetchStoresAction(response)),
  systemSettings(response) {
    dispatch(fetchSystemSettingsAction(response));
    SystemSettingService.register(response);
    refreshOrderMethod();
  },
};

/**
 * Returns the prefix of a dataset's cached checksum. It contains the channel, language or date that the
 * dataset depends on, so that changing one of these also triggers a refetch.
 */
function getChecksumPrefix(key: string) {
  const parts: string[] = [];
  if (key === 'departmentsValue' || key === 'categoriesValue') {
    parts.push(OrderMethodService.getOrderMethod().commerceChannel || __CONF__.COMMERCE_CHANNEL_CODE);
  }
  if (key !== 'commerceChannelsValue') parts.push(Locale.currentLocale());
  if (key === 'storesValue') parts.push(shopNow().format('YYYY-MM-DD'));
  return parts.map((part) => `${part}|`).join('');
}

/** Saves the checksums in the Redux store if any of them has changed. */
function saveChecksums(extraChecksums: Checksums = {}) {
  const cacheChecksum = {
    ...Object.fromEntries(cacheEntries.map(({ key, value }) => [key, value])),
    ...extraChecksums,
  };
  const storedChecksums = stateStore.getState().checksums.cacheChecksum;
  if (Object.entries(cacheChecksum).some(([key, value]) => storedChecksums[key] !== value)) {
    dispatch(updateCacheChecksumAction({ cacheChecksum }));
  }
}

/** Fetches a dataset regardless of its checksum and writes it to the Redux store. */
async function refresh(
  key: string,
  prefixedChecksum?: string,
  scope?: RequestScope,
  fetchDataset = findEntry(key)?.fn,
): Promise<Json> {
  const entry = findEntry(key);
  if (!entry || !fetchDataset) throw new Error('No function to call API');
  entry.loading = true;
  // Build the prefix before the request, because the language or channel may change before the response
  // arrives.
  const checksumPrefix = getChecksumPrefix(key);
  const refreshId = ++lastRefreshId;
  try {
    const response = await fetchDataset(scope);
    // Don't let a late response for the previous channel or language replace newer data.
    if (refreshId < (entry.storedRefreshId ?? 0)) return response;
    entry.storedRefreshId = refreshId;
    const updatedAt = new Date().toISOString();
    STORE_WRITERS[key.replace(/Value$/, '')]?.({ ...response, updatedAt });
    entry.value =
      prefixedChecksum || checksumPrefix + (convertKeysToCamelCase(response.cacheChecksum ?? {})[key] ?? '');
    entry.updatedAt = updatedAt;
    saveChecksums();
    // The customer's points may have changed too, for example after an order. Load them while `loading` is
    // still true: their responses also contain checksums, which would otherwise refetch the customer in an
    // endless loop.
    if (key === 'currentUserValue') await loadLoyaltyData(response.user.id).catch(() => undefined);
    return response;
  } catch (failure) {
    // Mark a dataset without cached data as outdated. Otherwise `update` would adopt the next checksum
    // without fetching the data.
    entry.value ||= INVALIDATED_CHECKSUM;
    throw failure;
  } finally {
    entry.loading = false;
  }
}

/** Compares a response's checksums with the cached ones, and refetches outdated datasets. */
function update(checksums?: Checksums) {
  // Departments and categories have the same fetch function, so one request is enough for both.
  const requests = new Map<CacheEntry['fn'], Promise<Json>>();
  const fetchOnce = (fn: CacheEntry['fn']) => () => {
    const request = requests.get(fn) ?? fn();
    requests.set(fn, request);
    return request;
  };
  const receivedChecksums: Checksums = convertKeysToCamelCase(checksums ?? {});
  for (const [key, checksum] of Object.entries(receivedChecksums)) {
    const entry = findEntry(key);
    const prefixedChecksum = getChecksumPrefix(key) + (checksum ?? '');
    if (!entry || entry.loading) {
      if (key === 'catalogUpdatedAt') saveChecksums({ catalogUpdatedAt: checksum });
    } else if (!entry.value) {
      entry.value = prefixedChecksum;
    } else if (entry.value !== prefixedChecksum) {
      // Ignore a failure here, because the next response triggers another attempt.
      refresh(key, prefixedChecksum, undefined, fetchOnce(entry.fn)).catch(() => undefined);
    }
  }
}

/** Registers a dataset. Has no effect if a dataset with this name is already registered. */
function register({
  key: name,
  fn,
  value = null,
  updatedAt = null,
}: {
  key: string;
  fn: CacheEntry['fn'];
  value?: string | null;
  updatedAt?: Time | null;
}) {
  const key = `${camelCase(name)}Value`;
  if (!findEntry(key)) cacheEntries.push({ key, fn, loading: false, value, updatedAt });
}

function startRefresh(key: string, prefixedChecksum?: string, scope?: RequestScope) {
  const request = refresh(key, prefixedChecksum, scope);
  const entry = findEntry(key);
  if (entry) entry.request = request;
  return request;
}

/** Returns whether the cached dataset was loaded for a different channel, language or day. */
function isStale(name: string) {
  const { key = '', value } = findEntry(`${name}Value`) ?? {};
  return Boolean(value?.includes('|') && !value.startsWith(getChecksumPrefix(key)));
}

export const CacheChecksumService = {
  register,
  refresh: startRefresh,
  update,
  find: (name: string) => findEntry(`${name}Value`),
  isStale,

  /**
   * Returns whether a cached checksum contains one from the server, which reveals later changes. If the server
   * sends no checksums, the cached checksum is only the app's prefix.
   */
  hasServerChecksum: (checksum?: string | null) =>
    Boolean(checksum) && checksum !== INVALIDATED_CHECKSUM && !checksum?.endsWith('|'),

  /**
   * Loads a dataset, or waits for the pending request if there is one. If the result is already stale, loads
   * the dataset again.
   */
  async ensureLoaded(name: string) {
    const { loading, request } = findEntry(`${name}Value`) ?? {};
    if (loading && request) await request;
    if (!loading || !request || isStale(name)) await startRefresh(`${name}Value`);
  },

  /** Marks the given datasets as outdated, so that the next response triggers a refetch. */
  cleanup(names: readonly string[] = []) {
    for (const name of names) {
      const entry = findEntry(`${name}Value`);
      if (entry) Object.assign(entry, { value: INVALIDATED_CHECKSUM, loading: false });
    }
  },
};

/**
 * Fetches the signed-in customer. Reads the user ID on every call, because another customer may have signed
 * in.
 */
const fetchCurrentUser = async () => ({ user: await fetchMember(stateStore.getState().login.auth.userId) });

apiCallbacks.onChecksums = update;
apiCallbacks.onUserFetched = () => register({ key: 'currentUser', fn: fetchCurrentUser });
