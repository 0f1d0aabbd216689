import { t } from '@/core/locale';
import type { StoreChoice } from '@/core/records';
import { formatAddress } from '@/helpers/address';
import { escapeHtml, getTextFromHtml } from '@/helpers/html';
import { convertItemsToSectionList } from '@/helpers/lists';

/** A section's heading or a store, as one list renders them. */
export type StoreRow = { title: string } | { store: StoreChoice };

export const addressText = ({ description, address }: StoreChoice, separator = ', ') =>
  formatAddress(getTextFromHtml(description, 'address') || address?.formattedAddressLines, separator);

function warehouseEntry(): StoreChoice {
  const name = t('screens.storeLocator.warehouse.name');
  const description = `<address>${escapeHtml(t('screens.storeLocator.warehouse.description'))}</address>`;
  return { id: 'warehouse', code: 'warehouse', name, address: { name }, description };
}

interface Listing {
  stores: readonly StoreChoice[];
  search: string;
  withWarehouse: boolean;
  isSortedByDistance: boolean;
}

/** The stores that hold the search text under their headings. The warehouse comes first, whatever the text. */
export function storeRows({ stores, search, withWarehouse, isSortedByDistance }: Listing): StoreRow[] {
  // A keyboard adds a space after a word that it completes.
  const wanted = search.trim().toLowerCase();
  const matches = (store: StoreChoice) =>
    [store.name, addressText(store), addressText(store, ' ')].some((text) =>
      text?.toLowerCase().includes(wanted),
    );
  const sectionTitle = ({ id }: StoreChoice) => {
    if (id === 'warehouse') return t('screens.storeLocator.online');
    if (isSortedByDistance) return t('screens.storeLocator.nearest');
    return withWarehouse ? t('screens.storeLocator.others') : '';
  };
  const items = [...(withWarehouse ? [warehouseEntry()] : []), ...stores.filter(matches)];
  return convertItemsToSectionList({ items, sectionTitle }).flatMap(({ title, data }): StoreRow[] => [
    ...(title ? [{ title }] : []),
    ...data.map((store) => ({ store })),
  ]);
}
