import { createHash } from 'node:crypto';
import { countries } from '../seed/countries';
import { currencies } from '../seed/reference';
import { brands, departments } from '../seed/taxonomy';
import { getUsableTokens } from '../state/coupons';
import type { Shop } from '../state/shop';
import { getPointsBalance } from '../views/customers';
import type { ShopRequest } from './shop-request';

export const createShortHash = (value: unknown) =>
  createHash('sha1').update(JSON.stringify(value)).digest('hex').slice(0, 12);

/**
 * Data that the app caches until its checksum changes. Leave out values that depend on the time, such as
 * today's opening hours, because each change would make the app load the data again.
 */
const cachedData: Record<string, (shop: Shop) => unknown> = {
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

/** Call this after a developer has edited the data. */
export const clearChecksums = (shop: Shop) => checksumsByShop.delete(shop);

export function getChecksums(req: ShopRequest) {
  const { shop, customer } = req;
  let hashes = checksumsByShop.get(shop);
  if (!hashes) {
    hashes = Object.fromEntries(
      Object.entries(cachedData).map(([name, getData]) => [name, createShortHash(getData(shop))]),
    );
    checksumsByShop.set(shop, hashes);
  }
  return {
    ...hashes,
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
