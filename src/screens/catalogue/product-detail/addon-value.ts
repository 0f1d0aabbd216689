import { uuid } from '@/platform/random';

/** A sku that the customer has chosen in a section of add-ons. */
export interface AddonValueEntry {
  /** The section; null for the one that offers the product's siblings. */
  productAddonId: number | null;
  /** What the choice belongs to: the product itself, or one unit of another add-on. */
  parentIdentifierUuid: string;
  addonId?: number | null;
  skuId: number;
  skuCode?: string | null;
  title?: string | null;
  /** 0 where a choice was taken back: what hangs under it returns with it. */
  quantity: number;
  /** One for each unit. */
  identifierUuids: readonly string[];
  /** Infinite without a limit. */
  stockLevel: number;
  customerRemark?: string | null;
  /** Only on what comes from the cart. */
  groupUuid?: string | null;
}

export interface AddonUnit extends Omit<AddonValueEntry, 'identifierUuids'> {
  identifierUuid: string;
}

/** The sibling that the customer takes in place of the product. */
export const chosenSibling = (value: readonly AddonValueEntry[]) =>
  value.find(({ productAddonId, quantity }) => productAddonId === null && quantity > 0);

const unitsOf = ({ identifierUuids, ...entry }: AddonValueEntry): AddonUnit[] =>
  Array.from({ length: entry.quantity }, (_, index) => ({
    ...entry,
    quantity: 1,
    identifierUuid: identifierUuids[index] ?? uuid(),
  }));

/** The units chosen for a line, each behind its parent. What hangs under a choice taken back is not among them. */
export function chosenUnits(value: readonly AddonValueEntry[], lineUuid: string): AddonUnit[] {
  const chosen: AddonUnit[] = [];
  const parents = new Set([lineUuid]);
  const waiting: AddonUnit[] = [];
  const take = (unit: AddonUnit) => {
    chosen.push(unit);
    parents.add(unit.identifierUuid);
    for (const child of waiting) if (child.parentIdentifierUuid === unit.identifierUuid) take(child);
  };
  for (const unit of value.flatMap(unitsOf)) {
    if (parents.has(unit.parentIdentifierUuid)) take(unit);
    else waiting.push(unit);
  }
  return chosen;
}
