import type { Picture } from '@/core/records';

/** A filter option, or a group of options. */
export interface FilterOption {
  code?: string | null;
  name?: string | null;
  /** The option's name on the first filter screen, if `name` alone is ambiguous there. */
  summaryName?: string | null;
  disabled?: boolean;
  hexValue?: string | null;
  image?: Picture | null;
  brandLogo?: string | null;
  children?: FilterOption[];
}

/**
 * Fetches the next page of options. The response contains the options under the list's name, such as
 * `brands`.
 */
export type FetchNextOptions = (() => Promise<{ next?: FetchNextOptions; [list: string]: unknown }>) | null;

/** A row on the first filter screen: a filter type, and the route of the screen that lists its options. */
export interface FilterCategory {
  id: string;
  name: string;
  screen: 'FilterCategory' | 'FilterBrand' | 'FilterColorMaster' | 'FilterSizeMaster';
  filterType: string;
  data: readonly FilterOption[];
  next?: FetchNextOptions;
}

export type FilterListItem = FilterOption | FilterCategory;
