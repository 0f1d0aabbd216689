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
import { camelCase, toCamelCase } from '@/core/key-case';
import { Locale } from '@/core/locale';
import { OrderMethodService } from '@/core/order-method';
import type { Json, Time } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { shopNow } from '@/core/shop-clock';
import { stateStore } from '@/core/store';
import { fetchMember, loadPoints } from '../account/member';
import { fetchCountriesAction, fetchSystemSettingsAction, updateCacheChecksumAction } from '../actions';

/** A cached dataset, which the server's checksums can invalidate. */
interface Entry {
  /** The name of the set followed by "Value". */
  key: string;
  fn: (scope?: RequestScope) => Promise<Json>;
  loading: boolean;
  /** The last refresh that was asked for by name; it is running while `loading` holds. */
  request?: Promise<Json>;
  /** The checksum of the cached data; null when unknown. */
  value: string | null;
  updatedAt: Time | null;
  /** The number of the refresh whose reply is in the store. */
  storedRun?: number;
}

/** Differs from every checksum, so that the next one fetches the set. */
const REMOVED = '__REMOVED__';

const entries: Entry[] = [];
let runs = 0;
const entryOf = (key: string) => entries.find((entry) => entry.key === key);

const { dispatch } = stateStore;

/** Puts a fetched set into the store. */
const STORED: Record<string, (reply: Json) => unknown> = {
  brands: (reply) => dispatch(fetchBrandsAction(reply)),
  categories: (reply) => dispatch(fetchDepartmentsAction(reply)),
  commerceChannels: (reply) => dispatch(fetchCommerceChannelsAction(reply)),
  countries: (reply) => dispatch(fetchCountriesAction(reply)),
  currencies: (reply) => dispatch(fetchCurrenciesAction(reply)),
  currentUser: (reply) => dispatch(updateUserAction(reply)),
  departments: (reply) => dispatch(fetchDepartmentsAction(reply)),
  metaDefinitions: (reply) => dispatch(fetchMetaDefinitionsAction(reply)),
  stores: (reply) => dispatch(fetchStoresAction(reply)),
  systemSettings(reply) {
    dispatch(fetchSystemSettingsAction(reply));
    SystemSettingService.register(reply);
  },
};

/** What a dataset depends on besides the server's data (channel, language, day); it prefixes the checksum. */
function circumstances(key: string) {
  const parts: string[] = [];
  if (key === 'departmentsValue' || key === 'categoriesValue') {
    parts.push(OrderMethodService.getOrderMethod().commerceChannel || __CONF__.COMMERCE_CHANNEL_CODE);
  }
  if (key !== 'commerceChannelsValue') parts.push(Locale.currentLocale());
  if (key === 'storesValue') parts.push(shopNow().format('YYYY-MM-DD'));
  return parts.map((part) => `${part}|`).join('');
}

/** Persists the checksums in the store, dispatching only when one has changed. */
function writeThrough(more: Checksums = {}) {
  const cacheChecksum = { ...Object.fromEntries(entries.map(({ key, value }) => [key, value])), ...more };
  const stored = stateStore.getState().checksums.cacheChecksum;
  if (Object.entries(cacheChecksum).some(([key, value]) => stored[key] !== value)) {
    dispatch(updateCacheChecksumAction({ cacheChecksum }));
  }
}

/** Fetches a set again, whatever its checksum says, and puts it into the store. */
async function refresh(
  key: string,
  value?: string,
  scope?: RequestScope,
  fetchSet = entryOf(key)?.fn,
): Promise<Json> {
  const entry = entryOf(key);
  if (!entry || !fetchSet) throw new Error('No function to call API');
  entry.loading = true;
  // Read before the request, since language or channel may change before the reply arrives.
  const asked = circumstances(key);
  const run = ++runs;
  try {
    const reply = await fetchSet(scope);
    // A late reply for the previous channel or language must not replace a newer one.
    if (run < (entry.storedRun ?? 0)) return reply;
    entry.storedRun = run;
    const updatedAt = new Date().toISOString();
    STORED[key.replace(/Value$/, '')]?.({ ...reply, updatedAt });
    entry.value = value || asked + (toCamelCase(reply.cacheChecksum ?? {})[key] ?? '');
    entry.updatedAt = updatedAt;
    writeThrough();
    // What has changed may be the points or the rank, for example after an order. Their replies bring checksums too,
    // which must not have the customer fetched again without end: until they are here, the set counts as loading.
    if (key === 'currentUserValue') await loadPoints(reply.user.id).catch(() => undefined);
    return reply;
  } catch (failure) {
    // With no data cached, the next checksum must trigger a fetch instead of being adopted.
    entry.value ||= REMOVED;
    throw failure;
  } finally {
    entry.loading = false;
  }
}

/** Takes the checksums of a reply, and fetches the sets that they say are out of date. */
function update(checksums?: Checksums) {
  // Departments and categories come from one request.
  const requests = new Map<Entry['fn'], Promise<Json>>();
  const once = (fn: Entry['fn']) => () => {
    const request = requests.get(fn) ?? fn();
    requests.set(fn, request);
    return request;
  };
  const received: Checksums = toCamelCase(checksums ?? {});
  for (const [key, checksum] of Object.entries(received)) {
    const entry = entryOf(key);
    const value = circumstances(key) + (checksum ?? '');
    if (!entry || entry.loading) {
      if (key === 'catalogUpdatedAt') writeThrough({ catalogUpdatedAt: checksum });
    } else if (!entry.value) {
      entry.value = value;
    } else if (entry.value !== value) {
      // The next reply tries again.
      refresh(key, value, undefined, once(entry.fn)).catch(() => undefined);
    }
  }
}

/** Adds a set under its name; the first registration of a name stays. */
function register({
  key: name,
  fn,
  value = null,
  updatedAt = null,
}: {
  key: string;
  fn: Entry['fn'];
  value?: string | null;
  updatedAt?: Time | null;
}) {
  const key = `${camelCase(name)}Value`;
  if (!entryOf(key)) entries.push({ key, fn, loading: false, value, updatedAt });
}

function refreshNamed(key: string, value?: string, scope?: RequestScope) {
  const request = refresh(key, value, scope);
  const entry = entryOf(key);
  if (entry) entry.request = request;
  return request;
}

/** Whether the stored set was loaded for another channel, language or day than the current one. */
function isForeign(name: string) {
  const { key = '', value } = entryOf(`${name}Value`) ?? {};
  return Boolean(value?.includes('|') && !value.startsWith(circumstances(key)));
}

export const CacheChecksumService = {
  register,
  refresh: refreshNamed,
  update,
  find: (name: string) => entryOf(`${name}Value`),
  isForeign,

  /** Loads a set that is missing, or waits for the request of the start, which may still be running. */
  async join(name: string) {
    const { loading, request } = entryOf(`${name}Value`) ?? {};
    if (loading && request) await request;
    if (!loading || !request || isForeign(name)) await refreshNamed(`${name}Value`);
  },

  /** Invalidates these datasets, so that the next reply's checksums refetch them. */
  cleanup(names: readonly string[] = []) {
    for (const name of names) {
      const entry = entryOf(`${name}Value`);
      if (entry) Object.assign(entry, { value: REMOVED, loading: false });
    }
  },
};

/** Reads the login at each call, so that it never fetches an earlier customer. */
const fetchCurrentUser = async () => ({ user: await fetchMember(stateStore.getState().login.auth.userId) });

apiCallbacks.onChecksums = update;
apiCallbacks.onUserFetched = () => register({ key: 'currentUser', fn: fetchCurrentUser });
