import { uuid } from '@/platform/random';
import type { AddonValueEntry } from '../addon-value';
import { maximaOf, totalOf } from './section-rules';
import type { AddonOption, AddonSection, RowChange } from './types';

type Value = readonly AddonValueEntry[];

/** A row with its new quantity and remark. */
interface RowValue {
  row: AddonOption;
  quantity: number;
  customerRemark?: string | null;
}

/** Removes the entries nested under the given units, at every depth. */
function withoutNested(value: Value, units: readonly string[]): Value {
  const isNested = ({ parentIdentifierUuid }: AddonValueEntry) => units.includes(parentIdentifierUuid);
  const nested = value.filter(isNested);
  if (!nested.length) return value;
  return withoutNested(
    value.filter((entry) => !isNested(entry)),
    nested.flatMap(({ identifierUuids }) => identifierUuids),
  );
}

const entryOf = ({ row, quantity, customerRemark }: RowValue): AddonValueEntry => ({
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

/** The whole value list with a section's entries replaced by these rows. */
export function parseSectionValue(value: Value, section: AddonSection, rows: readonly RowValue[]): Value {
  const isOwn = (entry: AddonValueEntry) =>
    entry.productAddonId === section.id && entry.parentIdentifierUuid === section.parentIdentifierUuid;
  const current = value.filter(isOwn);
  // A cleared section keeps its units, so that their nested choices return when it is ticked again.
  const entries = rows.length ? rows.map(entryOf) : current.map((entry) => ({ ...entry, quantity: 0 }));
  if (section.type === 'quantity') {
    entries.push(...current.filter(({ skuId }) => !rows.some(({ row }) => row.id === skuId)));
  }
  const kept = entries.flatMap(({ identifierUuids }) => identifierUuids);
  const removed = current
    .flatMap(({ identifierUuids }) => identifierUuids)
    .filter((unit) => !kept.includes(unit));
  return [
    ...withoutNested(
      value.filter((entry) => !isOwn(entry)),
      removed,
    ),
    ...entries,
  ];
}

/** The value list after a change of one row; `sections` must have been built from `value`. */
export function applyRowChange(value: Value, sections: readonly AddonSection[], change: RowChange): Value {
  const section = sections.find(
    ({ id, parentIdentifierUuid }) =>
      id === change.sectionId && parentIdentifierUuid === change.sectionParentIdentifierUuid,
  );
  const row = section?.options.find(({ id }) => id === change.item.id);
  if (!section || !row || row.disabled) return value;

  // The row that has sent the change may not have seen the last one yet.
  const quantity = Math.min(Number(change.value), Math.max(row.max, row.quantity));
  const changed = { row, quantity, customerRemark: change.customerRemark };
  const rows = section.options.map((other) =>
    other === row ? changed : { row: other, quantity: other.quantity, customerRemark: other.customerRemark },
  );
  if (section.type === 'quantity') return parseSectionValue(value, section, rows);
  const chosen = [changed, ...rows.filter((other) => other !== changed)].filter((one) => one.quantity > 0);
  return parseSectionValue(value, section, section.type === 'single' ? chosen.slice(0, 1) : chosen);
}

function defaultRows(section: AddonSection): RowValue[] {
  const rows: RowValue[] = [];
  const maxima = maximaOf(section);
  for (const { code, quantity: wanted } of section.meta?.defaultSelectedSkuCodes ?? []) {
    const row = section.options.find(({ skuCode }) => skuCode === code);
    if (!row || rows.length >= maxima.skus || rows.some((taken) => taken.row === row)) continue;
    const quantity = Math.min(
      wanted ?? 1,
      section.type === 'quantity' ? Infinity : 1,
      row.max,
      maxima.units - totalOf(rows),
    );
    if (quantity > 0) rows.push({ row, quantity });
  }
  return rows;
}

/** Gives the untouched, empty sections their default choices, and tells which sections got any. */
export function applyDefaults(
  value: Value,
  sections: readonly AddonSection[],
  touched: readonly (number | null)[],
) {
  const defaulted: (number | null)[] = [];
  let next = value;
  for (const section of sections) {
    const rows = touched.includes(section.id) || totalOf(section.options) > 0 ? [] : defaultRows(section);
    if (!rows.length) continue;
    next = parseSectionValue(next, section, rows);
    defaulted.push(section.id);
  }
  return { value: next, defaulted };
}
