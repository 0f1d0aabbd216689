import { createHash } from 'node:crypto';
import { getPointsBalance } from '../json/customers';
import { countries } from '../seed/countries';
import { currencies } from '../seed/reference';
import { brands, departments } from '../seed/taxonomy';
import { getUsableTokens } from '../state/coupons';
import type { Shop } from '../state/shop';
import type { ShopRequest } from './shop-request';

export const createShortHash = (value: unknown) =>
  createHash('sha1').update(JSON.stringify(value)).digest('hex').slice(0, 12);

/**
 * Functions that return the data that the app caches. The app reloads the data when its checksum changes, so
 * don't include time-dependent values, such as today's opening hours.
 */
const cachedDataGetters: Record<string, (shop: Shop) => unknown> = {
  systemSettingsValue: (shop) => shop.settings,
  countriesValue: () => countries,
  storesValue: (shop) => shop.stores,
  departmentsValue: () => departments,
  categoriesValue: () => departments,
  brandsValue: () => brands,
  metaDefinitionsValue: (shop) => shop.metaDefinitions,
  currenciesValue: () => currencies,
  commerceChannelsValue: (shop) => shop.channels,
};

const checksumsByShop = new WeakMap<Shop, Record<string, string>>();

/** Clears the cached checksums. Call this after changing records on the developer pages. */
export const clearChecksums = (shop: Shop) => checksumsByShop.delete(shop);

export function getChecksums(req: ShopRequest) {
  const { shop, customer } = req;
  let checksums = checksumsByShop.get(shop);
  if (!checksums) {
    checksums = Object.fromEntries(
      Object.entries(cachedDataGetters).map(([name, getData]) => [name, createShortHash(getData(shop))]),
    );
    checksumsByShop.set(shop, checksums);
  }
  return {
    ...checksums,
    currentUserValue:
      customer &&
      createShortHash([
        customer,
        getPointsBalance(shop, customer.id),
        getUsableTokens(shop, customer.id).length,
      ]),
    catalogUpdatedAt: shop.catalogUpdatedAt,
  };
}
