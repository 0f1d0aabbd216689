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

/** The channels in which the customer can order, the build's own first. */
export async function fetchStartupCommerceChannels(scope?: RequestScope) {
  const offered = OrderMethodService.getAvailableOrderMethod().map(({ commerceChannel }) => commerceChannel);
  const codes = new Set([__CONF__.COMMERCE_CHANNEL_CODE, ...offered]);
  const requests = [...codes].filter(Boolean).map((code) => fetchCommerceChannel({ code }, scope));
  // After a failure the next reply's checksums ask for this set again: without end, if that were a reply of its own.
  await Promise.allSettled(requests);
  const replies = await Promise.all(requests);
  return { commerceChannels: replies.map(({ commerceChannel }) => commerceChannel) };
}

type Fetch = (scope?: RequestScope) => Promise<Json>;

/** One function for both sets, so that a change of both is one request. */
const fetchDepartments: Fetch = (scope) => fetchDepartmentsAll(undefined, scope);

/** The server's reference data that the application caches, in start-up order. */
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
} satisfies Record<string, Fetch>;
