import { fetchCountriesAll } from '@/api/endpoints/addresses';
import {
  fetchCommerceChannel,
  fetchCurrenciesAll,
  fetchSystemSettings,
} from '@/api/endpoints/reference-data';
import { fetchStoresAll } from '@/api/endpoints/stores';
import { fetchBrandsAll, fetchDepartmentsAll, fetchMetaDefinitionsAll } from '@/api/endpoints/taxonomy';
import { getAllDataInParallel } from '@/api/whole-list';
import { __CONF__ } from '@/core/config';
import { OrderMethodService } from '@/core/order-method';
import type { Json } from '@/core/records';

/** The channels in which the customer can order, the build's own first. */
export async function fetchStartupCommerceChannels() {
  const offered = OrderMethodService.getAvailableOrderMethod().map(({ commerceChannel }) => commerceChannel);
  const codes = new Set([__CONF__.COMMERCE_CHANNEL_CODE, ...offered]);
  const replies = await Promise.all([...codes].filter(Boolean).map((code) => fetchCommerceChannel({ code })));
  return { commerceChannels: replies.map(({ commerceChannel }) => commerceChannel) };
}

/** What the application keeps of the server's reference data, in the order in which the start needs it. */
export const DATASETS: Record<string, () => Promise<Json>> = {
  systemSettings: () => getAllDataInParallel({ key: 'systemSettings', fn: fetchSystemSettings }),
  countries: () => fetchCountriesAll(),
  stores: () => fetchStoresAll(),
  departments: fetchDepartments,
  categories: fetchDepartments,
  brands: () => fetchBrandsAll(),
  metaDefinitions: () => fetchMetaDefinitionsAll(),
  currencies: () => fetchCurrenciesAll(),
  commerceChannels: fetchStartupCommerceChannels,
};

/** One function for both sets, so that a change of both is one request. */
function fetchDepartments() {
  return fetchDepartmentsAll();
}
