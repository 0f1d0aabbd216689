/*
 * Interprets the limits of an add-on section: how its options are selected, whether it is
 * required, how much fits in, and whether a selection is complete. The functions are pure and get
 * the entries from the caller, who must pass only selected ones to the completeness checks. An
 * entry with quantity 0 would count as a selected SKU and could fail the minimum per SKU.
 */
import type { ProductAddon } from '@/core/records';
import type { AddonValueEntry } from '../addon-value';
import { getNoteError } from './note-limits';
import type { SelectionType } from './types';

type SectionLimits = Omit<ProductAddon, 'id' | 'addons'>;
type SelectedEntry = Pick<AddonValueEntry, 'quantity' | 'skuCode' | 'customerRemark'>;

export function selectionType({
  minimumSkuSelect,
  maximumPerSkuQuantity,
  maximumSkuSelect,
}: SectionLimits): SelectionType {
  if ((maximumPerSkuQuantity ?? 0) > 1) return 'quantity';
  return (maximumSkuSelect ?? 0) > 1 || (minimumSkuSelect ?? 0) < 1 ? 'multiple' : 'single';
}

/**
 * The empty default lets callers pass `undefined`, for example for a title section with nothing
 * after it, which is then not required.
 */
export const isRequired = ({
  minimumSkuSelect,
  minimumPerSkuQuantity,
  minimumTotalQuantity,
}: SectionLimits = {}) =>
  (minimumSkuSelect ?? 0) + (minimumPerSkuQuantity ?? 0) + (minimumTotalQuantity ?? 0) > 0;

export const getTotalQuantity = (entries: readonly { quantity: number }[]) =>
  entries.reduce((sum, { quantity }) => sum + quantity, 0);

/** Returns how many different SKUs and how many units the customer can select in a section. */
export function getSectionMaximums(addon: SectionLimits) {
  // A single choice is exactly one unit, whatever the configured total maximum is.
  if (selectionType(addon) === 'single') return { skus: 1, units: 1 };
  return { skus: addon.maximumSkuSelect ?? Infinity, units: addon.maximumTotalQuantity ?? Infinity };
}

/** Whether the selected options meet the section's minimum quantities. */
export const meetsMinimumQuantities = (addon: SectionLimits, selectedEntries: readonly SelectedEntry[]) =>
  getTotalQuantity(selectedEntries) >= (addon.minimumTotalQuantity ?? 0) &&
  selectedEntries.length >= (addon.minimumSkuSelect ?? 0) &&
  selectedEntries.every(({ quantity }) => quantity >= (addon.minimumPerSkuQuantity ?? 0));

export const findNoteLimits = ({ meta }: SectionLimits, skuCode?: string | null) =>
  meta?.addonCustomerRemarks?.find(({ code }) => code === skuCode);

/** Whether the selected options meet the section's minimum quantities and have valid customer notes. */
export const isSelectionComplete = (addon: SectionLimits, selectedEntries: readonly SelectedEntry[]) =>
  meetsMinimumQuantities(addon, selectedEntries) &&
  selectedEntries.every(({ skuCode, customerRemark }) => {
    const noteLimits = findNoteLimits(addon, skuCode);
    // A SKU without note limits accepts any note. With a minimum length, a missing note counts as
    // 0 characters and makes the selection incomplete.
    return !noteLimits || !getNoteError(customerRemark, noteLimits);
  });
