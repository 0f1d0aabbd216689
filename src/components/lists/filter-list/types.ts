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

/** A further page of options, under the name of the list. */
export type NextOptions = (() => Promise<{ next?: NextOptions; [list: string]: unknown }>) | null;

/** A row of the filters' first page: a kind of options and the page that offers them. */
export interface FilterCategory {
  id: string;
  name: string;
  screen: 'FilterCategory' | 'FilterBrand' | 'FilterColorMaster' | 'FilterSizeMaster';
  filterType: string;
  data: readonly FilterOption[];
  next?: NextOptions;
}

export type Listed = FilterOption | FilterCategory;
