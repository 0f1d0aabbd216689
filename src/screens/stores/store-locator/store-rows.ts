import { t } from '@/core/locale';
import type { StoreOrWarehouse } from '@/core/records';
import { formatAddress } from '@/helpers/address';
import { escapeHtml, getTextFromHtml } from '@/helpers/html';
import { convertItemsToSectionList } from '@/helpers/lists';

/** A row of the store list: either a section heading or a store. */
export type StoreRow = { title: string } | { store: StoreOrWarehouse };

export const formatStoreAddress = ({ description, address }: StoreOrWarehouse, separator = ', ') =>
  formatAddress(getTextFromHtml(description, 'address') || address?.formattedAddressLines, separator);

function createWarehouseEntry(): StoreOrWarehouse {
  const name = t('screens.storeLocator.warehouse.name');
  const description = `<address>${escapeHtml(t('screens.storeLocator.warehouse.description'))}</address>`;
  return { id: 'warehouse', code: 'warehouse', name, address: { name }, description };
}

interface StoreRowsOptions {
  stores: readonly StoreOrWarehouse[];
  search: string;
  includesWarehouse: boolean;
  isSortedByDistance: boolean;
}

/**
 * Returns the stores that match the search, grouped under section headings. If the warehouse is included, it
 * always comes first, even if it doesn't match.
 */
export function createStoreRows({
  stores,
  search,
  includesWarehouse,
  isSortedByDistance,
}: StoreRowsOptions): StoreRow[] {
  // Trim the search term, because keyboards add a space after an autocompleted word.
  const searchTerm = search.trim().toLowerCase();
  const matchesSearch = (store: StoreOrWarehouse) =>
    [store.name, formatStoreAddress(store), formatStoreAddress(store, ' ')].some((text) =>
      text?.toLowerCase().includes(searchTerm),
    );
  const getSectionTitle = ({ id }: StoreOrWarehouse) => {
    if (id === 'warehouse') return t('screens.storeLocator.online');
    if (isSortedByDistance) return t('screens.storeLocator.nearest');
    return includesWarehouse ? t('screens.storeLocator.others') : '';
  };
  const items = [...(includesWarehouse ? [createWarehouseEntry()] : []), ...stores.filter(matchesSearch)];
  return convertItemsToSectionList({ items, sectionTitle: getSectionTitle }).flatMap(
    ({ title, data }): StoreRow[] => [...(title ? [{ title }] : []), ...data.map((store) => ({ store }))],
  );
}
