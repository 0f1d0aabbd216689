import { uuid } from '@/platform/random';

/** A SKU that the customer has selected in an add-on section. */
export interface AddonValueEntry {
  /** ID of the section, or null for the section with the product's siblings. */
  productAddonId: number | null;
  /** UUID of the parent: the main line or, for a nested add-on, the add-on unit that it belongs to. */
  parentIdentifierUuid: string;
  addonId?: number | null;
  skuId: number;
  skuCode?: string | null;
  title?: string | null;
  /**
   * 0 if the customer has deselected the SKU. The entry stays in the list, so that selecting the SKU again
   * restores its nested add-ons.
   */
  quantity: number;
  /** One UUID per unit. */
  identifierUuids: readonly string[];
  /** Infinity if the stock is unlimited. */
  stockLevel: number;
  customerRemark?: string | null;
  /** Only set if the entry comes from an edited cart line. */
  groupUuid?: string | null;
}

export interface AddonUnit extends Omit<AddonValueEntry, 'identifierUuids'> {
  identifierUuid: string;
}

/** Returns the sibling product that the customer has selected instead of the product itself. */
export const findSelectedSibling = (value: readonly AddonValueEntry[]) =>
  value.find(({ productAddonId, quantity }) => productAddonId === null && quantity > 0);

const splitIntoUnits = ({ identifierUuids, ...entry }: AddonValueEntry): AddonUnit[] =>
  Array.from({ length: entry.quantity }, (_, index) => ({
    ...entry,
    quantity: 1,
    identifierUuid: identifierUuids[index] ?? uuid(),
  }));

/**
 * Returns the selected add-ons of a line as separate units. Nested units follow their parent. Units whose
 * parent is deselected are omitted.
 */
export function getSelectedUnits(value: readonly AddonValueEntry[], lineUuid: string): AddonUnit[] {
  const selectedUnits: AddonUnit[] = [];
  const parentUuids = new Set([lineUuid]);
  const orphanedUnits: AddonUnit[] = [];
  const addUnit = (unit: AddonUnit) => {
    selectedUnits.push(unit);
    parentUuids.add(unit.identifierUuid);
    for (const child of orphanedUnits) if (child.parentIdentifierUuid === unit.identifierUuid) addUnit(child);
  };
  for (const unit of value.flatMap(splitIntoUnits)) {
    if (parentUuids.has(unit.parentIdentifierUuid)) addUnit(unit);
    else orphanedUnits.push(unit);
  }
  return selectedUnits;
}
