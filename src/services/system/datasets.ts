import { getAllDataInParallel } from '@/api/create-fetch-all';
import { fetchCountriesAll } from '@/api/endpoints/addresses';
import {
  fetchCommerceChannel,
  fetchCurrenciesAll,
  fetchSystemSettings,
} from '@/api/endpoints/reference-data';
import { fetchStoresAll } from '@/api/endpoints/stores';
import { fetchBrandsAll, fetchDepartmentsAll, fetchMetaDefinitionsAll } from '@/api/endpoints/taxonomy';
import type { RequestScope } from '@/api/scope';
import { __CONF__ } from '@/core/config';
import { OrderMethodService } from '@/core/order-method';
import type { Json } from '@/core/records';

/**
 * Fetches the commerce channels in which the customer can order, starting with the build's default channel.
 */
export async function fetchStartupCommerceChannels(scope?: RequestScope) {
  const availableChannels = OrderMethodService.getAvailableOrderMethod().map(
    ({ commerceChannel }) => commerceChannel,
  );
  const channelCodes = new Set([__CONF__.COMMERCE_CHANNEL_CODE, ...availableChannels]);
  const requests = [...channelCodes].filter(Boolean).map((code) => fetchCommerceChannel({ code }, scope));
  // Wait for all requests, even if one fails. Otherwise, the checksums in a response that arrives after the
  // failure would trigger another refetch, which would fail again, in an endless loop.
  await Promise.allSettled(requests);
  const responses = await Promise.all(requests);
  return { commerceChannels: responses.map(({ commerceChannel }) => commerceChannel) };
}

type FetchDataset = (scope?: RequestScope) => Promise<Json>;

/** Departments and categories share this function, so that one request is enough when both have changed. */
const fetchDepartments: FetchDataset = (scope) => fetchDepartmentsAll(undefined, scope);

/** The reference data that the app caches, in the order in which it is loaded on launch. */
export const DATASETS = {
  systemSettings: (scope) =>
    getAllDataInParallel({
      key: 'systemSettings',
      fn: (page) => fetchSystemSettings(page, scope),
    }),
  countries: (scope) => fetchCountriesAll(undefined, scope),
  stores: (scope) => fetchStoresAll(undefined, scope),
  departments: fetchDepartments,
  categories: fetchDepartments,
  brands: (scope) => fetchBrandsAll(undefined, scope),
  metaDefinitions: (scope) => fetchMetaDefinitionsAll(undefined, scope),
  currencies: (scope) => fetchCurrenciesAll(undefined, scope),
  commerceChannels: fetchStartupCommerceChannels,
} satisfies Record<string, FetchDataset>;
