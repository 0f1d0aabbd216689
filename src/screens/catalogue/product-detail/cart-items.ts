import type { Product, Sku } from '@/core/records';
import { uuid } from '@/platform/random';
import { type AddonUnit, type AddonValueEntry, findSelectedSibling, getSelectedUnits } from './addon-value';
import type { CartOrBasketLine as EditedLine } from './edited-lines';

export interface ProductSelection {
  sku?: Partial<Sku> | null;
  product: Partial<Product>;
  quantity: number;
  addons: readonly AddonValueEntry[];
  /** Temporary UUID of the main line, used as the parent UUID of top-level add-ons. */
  mainIdentifierUuid: string;
  /** The cart line that the customer is editing. The new line replaces it. */
  editedLine?: EditedLine;
  /** Whether the product has add-ons or siblings. */
  hasSections: boolean;
  /** Whether a line can hold several units. If not, each unit gets its own line and its own add-ons. */
  multipleQuantity: boolean;
}

type ItemFields = Omit<AddonUnit, 'parentIdentifierUuid' | 'stockLevel'> & {
  parentIdentifierUuid: string | null;
  stockLevel?: number;
  actionType?: 'add';
};

/** An item to add to the cart or to the dine-in basket. */
export type NewCartItem = ItemFields & { groupUuid: string; quantityMode: 'fixed' };

/** Assigns new UUIDs to the group and its lines, and updates the parent UUIDs to match. */
function assignNewUuids(lines: readonly ItemFields[]): NewCartItem[] {
  const groupUuid = uuid();
  const newUuidsByOldUuid = new Map(lines.map(({ identifierUuid }) => [identifierUuid, uuid()]));
  return lines.map((line) => ({
    ...line,
    groupUuid,
    identifierUuid: newUuidsByOldUuid.get(line.identifierUuid) ?? uuid(),
    parentIdentifierUuid: newUuidsByOldUuid.get(line.parentIdentifierUuid ?? '') ?? null,
    quantityMode: 'fixed',
  }));
}

/** Creates an item with quantity 0, which removes the edited line from the cart. */
const createRemovalItem = ({
  sku,
  skuId,
  groupUuid,
  identifierUuid,
  parentIdentifierUuid,
}: EditedLine): NewCartItem => ({
  skuId: sku?.id ?? skuId ?? 0,
  quantity: 0,
  quantityMode: 'fixed',
  productAddonId: null,
  groupUuid: groupUuid ?? '',
  identifierUuid: identifierUuid ?? '',
  parentIdentifierUuid: parentIdentifierUuid ?? null,
});

/** Converts the selection to cart items. Returns an empty list if no SKU is selected. */
export function buildCartItems(selection: ProductSelection): NewCartItem[] {
  const { sku, product, quantity, addons, mainIdentifierUuid, editedLine, hasSections, multipleQuantity } =
    selection;
  const sibling = findSelectedSibling(addons);
  const { identifierUuids = [mainIdentifierUuid], ...mainItem } = sibling ?? {
    skuId: sku?.id,
    skuCode: sku?.code,
    productAddonId: null,
    addonId: product.id,
    title: product.title,
  };
  // Without a SKU, no new line can replace the edited line, so return no items and keep the edited line.
  const { skuId } = mainItem;
  if (typeof skuId !== 'number') return [];

  const identifierUuid = identifierUuids[0] ?? mainIdentifierUuid;
  const addonUnits = getSelectedUnits(addons, identifierUuid).filter(
    ({ productAddonId }) => productAddonId !== null,
  );
  const usesAddAction = multipleQuantity && !hasSections;
  const createGroup = (count: number) =>
    assignNewUuids([
      {
        ...mainItem,
        skuId,
        ...(usesAddAction && { actionType: 'add' }),
        identifierUuid,
        parentIdentifierUuid: null,
        quantity: count,
      },
      ...addonUnits,
    ]);
  return [
    ...(editedLine ? [createRemovalItem(editedLine)] : []),
    ...(multipleQuantity
      ? createGroup(quantity)
      : Array.from({ length: quantity }, () => createGroup(1)).flat()),
  ];
}

const toComparableString = (items: readonly NewCartItem[]) =>
  JSON.stringify(items.map((item) => [item.skuId, item.quantity, item.productAddonId, item.customerRemark]));

/** Whether two lists contain the same items, ignoring their UUIDs. */
export const hasSameItems = (items: readonly NewCartItem[], otherItems: readonly NewCartItem[]) =>
  toComparableString(items) === toComparableString(otherItems);
