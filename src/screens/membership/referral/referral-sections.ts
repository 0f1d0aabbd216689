import { dayjs } from '@/core/dates';
import { t } from '@/core/locale';
import type { AffiliationData } from '@/core/records';
import { shopNow } from '@/core/shop-clock';
import { convertItemsToSectionList } from '@/helpers/lists';
import { PriceFormatService } from '@/services/price-format-service';

export interface ReferralRow {
  section: string;
  title: string;
  description?: string;
  value: string;
}

const COUNTS = ['totalAffiliatedUserCount', 'totalPurchasedAffiliatedUserCount'] as const;

function spendingRows(entries: AffiliationData['affiliatedUsersSpending']): ReferralRow[] {
  const today = shopNow();
  return (entries ?? [])
    .flatMap(({ month, year, totalSpending }) => {
      if (!month || !year) return [];
      const monthDiffs = (today.year() - year) * 12 + today.month() + 1 - month;
      const date = dayjs(new Date(year, month - 1, 1)).format(t('screens.referral.spendings.itemDateFormat'));
      return {
        monthDiffs,
        section: t('screens.referral.spendings.title'),
        title: t('screens.referral.spendings.itemTitle', { date, count: monthDiffs }),
        description: t('screens.referral.spendings.itemDescription', {
          date: today.format('L'),
          count: monthDiffs,
        }),
        value: PriceFormatService.f(totalSpending),
      };
    })
    .sort((one, other) => one.monthDiffs - other.monthDiffs);
}

/** The two counts, then what the referred customers have spent, from this month backwards. */
export function referralSections(data: AffiliationData | undefined, enableSpendings: boolean) {
  const counts = COUNTS.map(
    (name): ReferralRow => ({
      section: t('screens.referral.totalCount.title'),
      title: t(`screens.referral.totalCount.${name}`),
      value: String(data?.[name] ?? 0),
    }),
  );
  return convertItemsToSectionList({
    items: [...counts, ...(enableSpendings ? spendingRows(data?.affiliatedUsersSpending) : [])],
    sectionTitle: ({ section }) => section,
  });
}
