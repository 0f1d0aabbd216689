import type { Product, Sku } from '@/core/records';
import { uuid } from '@/platform/random';
import { type AddonUnit, type AddonValueEntry, chosenSibling, chosenUnits } from './addon-value';
import type { Line as EditedLine } from './edited-lines';

export interface Choice {
  sku?: Partial<Sku> | null;
  product: Partial<Product>;
  quantity: number;
  addons: readonly AddonValueEntry[];
  /** The temporary uuid of the main line, which top-level add-ons name as their parent. */
  mainIdentifierUuid: string;
  /** The cart line that is being edited, which the new one replaces. */
  editedLine?: EditedLine;
  /** Whether the product has add-ons or siblings. */
  hasSections: boolean;
  /** Whether one line may hold several units; otherwise each has its own, with its own add-ons. */
  multipleQuantity: boolean;
}

type Line = Omit<AddonUnit, 'parentIdentifierUuid' | 'stockLevel'> & {
  parentIdentifierUuid: string | null;
  stockLevel?: number;
  actionType?: 'add';
};

/** A line as it goes into the cart, or into the basket at a table. */
export type NewItem = Line & { groupUuid: string; quantityMode: 'fixed' };

/** Gives the lines a new group uuid and new identifiers, and keeps their parent links. */
function renewUuids(lines: readonly Line[]): NewItem[] {
  const groupUuid = uuid();
  const fresh = new Map(lines.map(({ identifierUuid }) => [identifierUuid, uuid()]));
  return lines.map((line) => ({
    ...line,
    groupUuid,
    identifierUuid: fresh.get(line.identifierUuid) ?? uuid(),
    parentIdentifierUuid: fresh.get(line.parentIdentifierUuid ?? '') ?? null,
    quantityMode: 'fixed',
  }));
}

const removalOf = ({ sku, skuId, groupUuid, identifierUuid, parentIdentifierUuid }: EditedLine): NewItem => ({
  skuId: sku?.id ?? skuId ?? 0,
  quantity: 0,
  quantityMode: 'fixed',
  productAddonId: null,
  groupUuid: groupUuid ?? '',
  identifierUuid: identifierUuid ?? '',
  parentIdentifierUuid: parentIdentifierUuid ?? null,
});

/** The cart items for a choice; empty when no sku is selected. */
export function cartItemsOf(choice: Choice): NewItem[] {
  const { sku, product, quantity, addons, mainIdentifierUuid, editedLine, hasSections, multipleQuantity } =
    choice;
  const sibling = chosenSibling(addons);
  const { identifierUuids = [mainIdentifierUuid], ...main } = sibling ?? {
    skuId: sku?.id,
    skuCode: sku?.code,
    productAddonId: null,
    addonId: product.id,
    title: product.title,
  };
  // Without the new line only the removal of the old one would remain.
  const { skuId } = main;
  if (typeof skuId !== 'number') return [];

  const identifierUuid = identifierUuids[0] ?? mainIdentifierUuid;
  const units = chosenUnits(addons, identifierUuid).filter(({ productAddonId }) => productAddonId !== null);
  const isPlain = multipleQuantity && !hasSections;
  const groupOf = (count: number) =>
    renewUuids([
      {
        ...main,
        skuId,
        ...(isPlain && { actionType: 'add' }),
        identifierUuid,
        parentIdentifierUuid: null,
        quantity: count,
      },
      ...units,
    ]);
  return [
    ...(editedLine ? [removalOf(editedLine)] : []),
    ...(multipleQuantity ? groupOf(quantity) : Array.from({ length: quantity }, () => groupOf(1)).flat()),
  ];
}

const contentOf = (items: readonly NewItem[]) =>
  JSON.stringify(items.map((item) => [item.skuId, item.quantity, item.productAddonId, item.customerRemark]));

/** Whether two lists of items differ only in their identifiers. */
export const isSameChoice = (one: readonly NewItem[], other: readonly NewItem[]) =>
  contentOf(one) === contentOf(other);
