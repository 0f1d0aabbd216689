import { uuid } from '@/platform/random';

/** A sku that the customer has chosen in a section of add-ons. */
export interface AddonValueEntry {
  /** The section; null for the one that offers the product's siblings. */
  productAddonId: number | null;
  /** The uuid of the main line, or of the add-on unit that this choice is nested under. */
  parentIdentifierUuid: string;
  addonId?: number | null;
  skuId: number;
  skuCode?: string | null;
  title?: string | null;
  /** A deselected entry stays with 0, so that its nested choices return when it is selected again. */
  quantity: number;
  /** One for each unit. */
  identifierUuids: readonly string[];
  /** Infinite without a limit. */
  stockLevel: number;
  customerRemark?: string | null;
  /** Only set on entries made from an edited cart line. */
  groupUuid?: string | null;
}

export interface AddonUnit extends Omit<AddonValueEntry, 'identifierUuids'> {
  identifierUuid: string;
}

/** The sibling that is bought instead of the product itself. */
export const chosenSibling = (value: readonly AddonValueEntry[]) =>
  value.find(({ productAddonId, quantity }) => productAddonId === null && quantity > 0);

const unitsOf = ({ identifierUuids, ...entry }: AddonValueEntry): AddonUnit[] =>
  Array.from({ length: entry.quantity }, (_, index) => ({
    ...entry,
    quantity: 1,
    identifierUuid: identifierUuids[index] ?? uuid(),
  }));

/** The chosen units of a line, each after its parent, without those nested under a deselected entry. */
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
