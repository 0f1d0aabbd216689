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

/** The enabled sort options in the theme's order; those without a position come last. */
export function getSortByList(
  sortKeys: readonly string[] = [],
  config?: Record<string, Partial<SortByOption> | null> | null,
): SortByOption[] {
  const place = ({ displaySequence }: SortByOption) => displaySequence ?? Number.POSITIVE_INFINITY;
  return sortKeys
    .map((value) => {
      const key = camelCase(value);
      const { enabled = true, default: isDefault = false, displaySequence } = config?.[key] ?? {};
      return { key, value, enabled, default: isDefault, displaySequence };
    })
    .sort((a, b) => (place(a) === place(b) ? 0 : place(a) - place(b)))
    .filter(({ enabled }) => enabled === true);
}

export interface SortingEntry {
  name?: Record<string, string>;
  query?: { sortBy?: string; [filter: string]: Json };
  default?: boolean;
}

/** The product sort option with this key, else the shop's default one. */
export function getDefaultSortOption(sortBy?: string | null): SortingEntry | undefined {
  const entries: SortingEntry[] = SystemSettingService.get('product.available_sorting.mobile', []);
  return (
    entries.find(({ query }) => query?.sortBy === sortBy) ?? entries.find((entry) => entry.default === true)
  );
}

/** A list is always sorted in some way, so this is no filter that can be set or cleared. */
export const getFilterTypeExcludeClear = () => ['sortBy'];
