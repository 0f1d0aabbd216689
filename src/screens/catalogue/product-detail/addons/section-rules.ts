import type { ProductAddon } from '@/core/records';
import type { AddonValueEntry } from '../addon-value';
import { remarkError } from './remark-limits';
import type { SelectionType } from './types';

type Limits = Omit<ProductAddon, 'id' | 'addons'>;
type Chosen = Pick<AddonValueEntry, 'quantity' | 'skuCode' | 'customerRemark'>;

export function selectionType({
  minimumSkuSelect,
  maximumPerSkuQuantity,
  maximumSkuSelect,
}: Limits): SelectionType {
  if ((maximumPerSkuQuantity ?? 0) > 1) return 'quantity';
  return (maximumSkuSelect ?? 0) > 1 || (minimumSkuSelect ?? 0) < 1 ? 'multiple' : 'single';
}

export const isRequired = ({ minimumSkuSelect, minimumPerSkuQuantity, minimumTotalQuantity }: Limits = {}) =>
  (minimumSkuSelect ?? 0) + (minimumPerSkuQuantity ?? 0) + (minimumTotalQuantity ?? 0) > 0;

export const totalOf = (chosen: readonly { quantity: number }[]) =>
  chosen.reduce((sum, { quantity }) => sum + quantity, 0);

/** How many different skus and how many units a section takes. In a single-choice section both are 1. */
export function maximaOf(addon: Limits) {
  if (selectionType(addon) === 'single') return { skus: 1, units: 1 };
  return { skus: addon.maximumSkuSelect ?? Infinity, units: addon.maximumTotalQuantity ?? Infinity };
}

/** Whether the chosen rows meet the three minimums of their section. */
export const isFulfilled = (addon: Limits, chosen: readonly Chosen[]) =>
  totalOf(chosen) >= (addon.minimumTotalQuantity ?? 0) &&
  chosen.length >= (addon.minimumSkuSelect ?? 0) &&
  chosen.every(({ quantity }) => quantity >= (addon.minimumPerSkuQuantity ?? 0));

export const remarkLimitsOf = ({ meta }: Limits, skuCode?: string | null) =>
  meta?.addonCustomerRemarks?.find(({ code }) => code === skuCode);

/** Whether the chosen rows meet the minimums, and each of their remarks its limits. */
export const isComplete = (addon: Limits, chosen: readonly Chosen[]) =>
  isFulfilled(addon, chosen) &&
  chosen.every(({ skuCode, customerRemark }) => {
    const limits = remarkLimitsOf(addon, skuCode);
    return !limits || !remarkError(customerRemark, limits);
  });
