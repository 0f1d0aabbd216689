import type { Picture } from '@/core/records';

/** A choice of the filters, or a group of them. */
export interface FilterOption {
  code?: string | null;
  name?: string | null;
  disabled?: boolean;
  hexValue?: string | null;
  image?: Picture | null;
  brandLogo?: string | null;
  children?: FilterOption[];
}

/** Fetches the next page of options, which arrive under the list's name. */
export type NextOptions = (() => Promise<{ next?: NextOptions; [list: string]: unknown }>) | null;

/** A row of the filters' first page: a filter type and the screen that lists its options. */
export interface FilterCategory {
  id: string;
  name: string;
  screen: 'FilterCategory' | 'FilterBrand' | 'FilterColorMaster' | 'FilterSizeMaster';
  filterType: string;
  data: readonly FilterOption[];
  next?: NextOptions;
}

export type Listed = FilterOption | FilterCategory;
