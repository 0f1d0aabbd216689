import { camelCase } from '@/core/key-case';
import type { Json } from '@/core/records';
import { SystemSettingService } from '@/core/settings';

export interface SortByOption {
  key: string;
  value: string;
  enabled: boolean;
  default: boolean;
  displaySequence?: number;
}

/**
 * Returns the enabled sort options in the order that the theme defines. Options without a position come last.
 */
export function getSortByList(
  sortKeys: readonly string[] = [],
  config?: Record<string, Partial<SortByOption> | null> | null,
): SortByOption[] {
  const getPosition = ({ displaySequence }: SortByOption) => displaySequence ?? Number.POSITIVE_INFINITY;
  return sortKeys
    .map((value) => {
      const key = camelCase(value);
      const { enabled = true, default: isDefault = false, displaySequence } = config?.[key] ?? {};
      return { key, value, enabled, default: isDefault, displaySequence };
    })
    .sort((a, b) => (getPosition(a) === getPosition(b) ? 0 : getPosition(a) - getPosition(b)))
    .filter(({ enabled }) => enabled === true);
}

export interface SortingEntry {
  name?: Record<string, string>;
  query?: { sortBy?: string; [filter: string]: Json };
  default?: boolean;
}

/** Returns the product sort option that matches `sortBy`, or the shop's default option if none matches. */
export function getDefaultSortOption(sortBy?: string | null): SortingEntry | undefined {
  const entries: SortingEntry[] = SystemSettingService.get('product.available_sorting.mobile', []);
  return (
    entries.find(({ query }) => query?.sortBy === sortBy) ?? entries.find((entry) => entry.default === true)
  );
}

/**
 * Returns the filter types that customers cannot clear. This is only the sort order, which every product list
 * needs.
 */
export const getFilterTypeExcludeClear = () => ['sortBy'];
