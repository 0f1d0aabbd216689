import { createHash } from 'node:crypto';
import { countries } from '../seed/countries';
import { currencies } from '../seed/reference';
import { brands, departments } from '../seed/taxonomy';
import { usableTokens } from '../state/coupons';
import type { Shop } from '../state/shop';
import { pointsOf } from '../views/customers';
import type { ShopRequest } from './shop-request';

export const shortHash = (value: unknown) =>
  createHash('sha1').update(JSON.stringify(value)).digest('hex').slice(0, 12);

/** The stored sets that the application keeps; what changes by itself is no part of them. */
const sets: Record<string, (shop: Shop) => unknown> = {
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

const remembered = new WeakMap<Shop, Record<string, string>>();

/** To be called when stored data was changed by hand. */
export const forgetChecksums = (shop: Shop) => remembered.delete(shop);

export function checksums(req: ShopRequest) {
  const { shop, customer } = req;
  let hashes = remembered.get(shop);
  if (!hashes) {
    hashes = Object.fromEntries(Object.entries(sets).map(([name, read]) => [name, shortHash(read(shop))]));
    remembered.set(shop, hashes);
  }
  return {
    ...hashes,
    currentUserValue:
      customer && shortHash([customer, pointsOf(shop, customer.id), usableTokens(shop, customer.id).length]),
    catalogUpdatedAt: shop.catalogUpdatedAt,
  };
}
