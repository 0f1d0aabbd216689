import { t } from '@/core/locale';
import type { Coupon, Time } from '@/core/records';
import { shopNow, toShopTime } from '@/core/shop-clock';
import type { SortByOption } from '@/helpers/sorting';
import { formatMonth } from './coupon-dates';

/**
 * The list of coupons on offer ("coupons") or of owned coupons ("couponTokens"). The name is part of the
 * list's theme and translation keys.
 */
export type CouponListName = 'coupons' | 'couponTokens';

/**
 * Returns the initial sort value. `preferred` is the value or key of the theme's preferred option. If there
 * is no such option, uses the default option, then `fallback`, then the first option.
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
  /** Whether to group the list by coupon group. */
  isGrouped: boolean;
}

interface SectionFields {
  coupon?: Coupon | null;
  endsAt?: Time | null;
}

/**
 * Returns a function that returns an item's section title. Depending on how the list is grouped and sorted,
 * the title is the coupon group, the expiry month or an empty string.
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
    const expiryMonth = formatMonth(endsAt);
    if (!expiryMonth) return defaultTitle;
    return shopNow().isSame(toShopTime(endsAt), 'month')
      ? t(`${keyPrefix}.expiresSoon`)
      : t(`${keyPrefix}.expiresAtValue`, { value: expiryMonth });
  };
}
