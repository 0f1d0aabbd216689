import { t } from '@/core/locale';
import type { Coupon, Time } from '@/core/records';
import { shopNow, toShopTime } from '@/core/shop-clock';
import type { SortByOption } from '@/helpers/sorting';
import { formatMonth } from './coupon-dates';

/** The group of theme keys and texts: the market's, or that of the owned list. */
export type CouponListName = 'coupons' | 'couponTokens';

/** The theme's choice by value or by key, else the option flagged default, the list's fallback, or the first. */
export function getInitialSort(options: readonly SortByOption[], preferred: string, fallback: string) {
  const option =
    options.find(({ value }) => value === preferred) ??
    options.find(({ key }) => key === preferred) ??
    options.find((one) => one.default) ??
    options.find(({ value }) => value === fallback) ??
    options[0];
  return option?.value ?? fallback;
}

export interface CouponOrder {
  sortByValue: string;
  /** The display mode is "coupon_group". */
  byGroup: boolean;
}

interface Titled {
  coupon?: Coupon | null;
  endsAt?: Time | null;
}

/** Makes the function that names an entry's section: its coupon group, its month of expiry, or nothing. */
export function createSectionTitleGetter<Item>(
  name: CouponListName,
  { sortByValue, byGroup }: CouponOrder,
  items: readonly Item[],
  read: (item: Item) => Titled,
) {
  const texts = `screens.${name}.sectionHeader` as const;
  const hasGroups = byGroup && items.some((item) => read(item).coupon?.couponGroup);
  return (item: Item) => {
    const { coupon, endsAt } = read(item);
    const others = t(`${texts}.couponGroupDefault`);
    if (hasGroups) return coupon?.couponGroup?.name || others;
    if (!/(expires|end)_at_/.test(sortByValue)) return '';
    const value = formatMonth(endsAt);
    if (!value) return others;
    return shopNow().isSame(toShopTime(endsAt), 'month')
      ? t(`${texts}.expiresSoon`)
      : t(`${texts}.expiresAtValue`, { value });
  };
}
