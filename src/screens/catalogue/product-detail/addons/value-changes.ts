import { uuid } from '@/platform/random';
import type { AddonValueEntry } from '../addon-value';
import { getSectionMaximums, getTotalQuantity } from './section-rules';
import type { AddonOption, AddonSection, RowChange } from './types';

type AddonsValue = readonly AddonValueEntry[];

/** An option with its new quantity and customer note. */
interface RowValue {
  row: AddonOption;
  quantity: number;
  customerRemark?: string | null;
}

/** Removes the entries nested under the given units, at every depth. */
function removeNestedEntries(value: AddonsValue, unitUuids: readonly string[]): AddonsValue {
  const isNested = ({ parentIdentifierUuid }: AddonValueEntry) => unitUuids.includes(parentIdentifierUuid);
  const nestedEntries = value.filter(isNested);
  if (!nestedEntries.length) return value;
  return removeNestedEntries(
    value.filter((entry) => !isNested(entry)),
    nestedEntries.flatMap(({ identifierUuids }) => identifierUuids),
  );
}

const toEntry = ({ row, quantity, customerRemark }: RowValue): AddonValueEntry => ({
  productAddonId: row.productAddonId,
  parentIdentifierUuid: row.parentIdentifierUuid,
  addonId: row.addonId,
  skuId: row.id,
  skuCode: row.skuCode,
  title: row.name,
  stockLevel: row.stockLevel,
  quantity,
  identifierUuids: Array.from({ length: quantity }, (_, unit) => row.identifierUuids[unit] ?? uuid()),
  customerRemark: customerRemark || undefined,
});

/** Replaces the entries of `section` with `rows`, and returns the entries of all sections. */
export function parseSectionValue(
  value: AddonsValue,
  section: AddonSection,
  rows: readonly RowValue[],
): AddonsValue {
  const isInSection = (entry: AddonValueEntry) =>
    entry.productAddonId === section.id && entry.parentIdentifierUuid === section.parentIdentifierUuid;
  const currentEntries = value.filter(isInSection);
  // Keep the entries of a cleared section with quantity 0, so that selecting an option again restores its
  // nested add-ons.
  const nextEntries = rows.length
    ? rows.map(toEntry)
    : currentEntries.map((entry) => ({ ...entry, quantity: 0 }));
  if (section.type === 'quantity') {
    nextEntries.push(...currentEntries.filter(({ skuId }) => !rows.some(({ row }) => row.id === skuId)));
  }
  const keptUuids = nextEntries.flatMap(({ identifierUuids }) => identifierUuids);
  const removedUuids = currentEntries
    .flatMap(({ identifierUuids }) => identifierUuids)
    .filter((unit) => !keptUuids.includes(unit));
  return [
    ...removeNestedEntries(
      value.filter((entry) => !isInSection(entry)),
      removedUuids,
    ),
    ...nextEntries,
  ];
}

/**
 * Applies the change of one option, and returns the new entries. `sections` must have been built from
 * `value`.
 */
export function applyRowChange(
  value: AddonsValue,
  sections: readonly AddonSection[],
  change: RowChange,
): AddonsValue {
  const section = sections.find(
    ({ id, parentIdentifierUuid }) =>
      id === change.sectionId && parentIdentifierUuid === change.sectionParentIdentifierUuid,
  );
  const row = section?.options.find(({ id }) => id === change.item.id);
  if (!section || !row || row.disabled) return value;

  // Limit the quantity again, because the customer may have pressed the row before it re-rendered with its
  // new maximum.
  const quantity = Math.min(Number(change.value), Math.max(row.max, row.quantity));
  const changedRow = { row, quantity, customerRemark: change.customerRemark };
  const rows = section.options.map((other) =>
    other === row
      ? changedRow
      : { row: other, quantity: other.quantity, customerRemark: other.customerRemark },
  );
  if (section.type === 'quantity') return parseSectionValue(value, section, rows);
  const selectedRows = [changedRow, ...rows.filter((other) => other !== changedRow)].filter(
    (item) => item.quantity > 0,
  );
  return parseSectionValue(
    value,
    section,
    section.type === 'single' ? selectedRows.slice(0, 1) : selectedRows,
  );
}

function getDefaultSelection(section: AddonSection): RowValue[] {
  const rows: RowValue[] = [];
  const maximums = getSectionMaximums(section);
  for (const { code, quantity: defaultQuantity } of section.meta?.defaultSelectedSkuCodes ?? []) {
    const row = section.options.find(({ skuCode }) => skuCode === code);
    if (!row || rows.length >= maximums.skus || rows.some((other) => other.row === row)) continue;
    const quantity = Math.min(
      defaultQuantity ?? 1,
      section.type === 'quantity' ? Infinity : 1,
      row.max,
      maximums.units - getTotalQuantity(rows),
    );
    if (quantity > 0) rows.push({ row, quantity });
  }
  return rows;
}

/**
 * Applies the default selection to each section that has no selection and hasn't been changed before. Also
 * returns the IDs of the sections that received their default selection.
 */
export function applyDefaults(
  value: AddonsValue,
  sections: readonly AddonSection[],
  touchedSectionIds: readonly (number | null)[],
) {
  const changedSectionIds: (number | null)[] = [];
  let nextValue = value;
  for (const section of sections) {
    const defaultSelection =
      touchedSectionIds.includes(section.id) || getTotalQuantity(section.options) > 0
        ? []
        : getDefaultSelection(section);
    if (!defaultSelection.length) continue;
    nextValue = parseSectionValue(nextValue, section, defaultSelection);
    changedSectionIds.push(section.id);
  }
  return { value: nextValue, changedSectionIds };
}
