import { t } from '@/core/locale';
import type { Coupon, Time } from '@/core/records';
import { shopNow, toShopTime } from '@/core/shop-clock';
import type { SortByOption } from '@/helpers/sorting';
import { formatMonth } from './coupon-dates';

/**
 * Selects the theme and translation keys: "coupons" for coupons on offer, "couponTokens" for owned coupons.
 */
export type CouponListName = 'coupons' | 'couponTokens';

/**
 * Returns the sort order that the theme prefers, by value or by key. Falls back to the option marked as
 * default, then to `fallback`, then to the first option.
 */
export function getInitialSort(options: readonly SortByOption[], preferred: string, fallback: string) {
  const option =
    options.find(({ value }) => value === preferred) ??
    options.find(({ key }) => key === preferred) ??
    options.find((item) => item.default) ??
    options.find(({ value }) => value === fallback) ??
    options[0];
  return option?.value ?? fallback;
}

export interface CouponSorting {
  sortByValue: string;
  /** Whether the display mode is "coupon_group". */
  isGrouped: boolean;
}

interface SectionFields {
  coupon?: Coupon | null;
  endsAt?: Time | null;
}

/**
 * Returns a function that returns the section title of an item: its coupon group, the month in which it
 * expires, or an empty string.
 */
export function createSectionTitleGetter<Item>(
  name: CouponListName,
  { sortByValue, isGrouped }: CouponSorting,
  items: readonly Item[],
  getFields: (item: Item) => SectionFields,
) {
  const keyPrefix = `screens.${name}.sectionHeader` as const;
  const hasGroups = isGrouped && items.some((item) => getFields(item).coupon?.couponGroup);
  return (item: Item) => {
    const { coupon, endsAt } = getFields(item);
    const defaultTitle = t(`${keyPrefix}.couponGroupDefault`);
    if (hasGroups) return coupon?.couponGroup?.name || defaultTitle;
    if (!/(expires|end)_at_/.test(sortByValue)) return '';
    const value = formatMonth(endsAt);
    if (!value) return defaultTitle;
    return shopNow().isSame(toShopTime(endsAt), 'month')
      ? t(`${keyPrefix}.expiresSoon`)
      : t(`${keyPrefix}.expiresAtValue`, { value });
  };
}
