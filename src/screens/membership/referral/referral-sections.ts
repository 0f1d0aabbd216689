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

const COUNT_FIELDS = ['totalAffiliatedUserCount', 'totalPurchasedAffiliatedUserCount'] as const;

function createSpendingRows(entries: AffiliationData['affiliatedUsersSpending']): ReferralRow[] {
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
    .sort((row, other) => row.monthDiffs - other.monthDiffs);
}

/**
 * Returns a section with the referral counts. If `enableSpendings` is true, also returns a section with the
 * referred customers' monthly spending, latest month first.
 */
export function createReferralSections(data: AffiliationData | undefined, enableSpendings: boolean) {
  const countRows = COUNT_FIELDS.map(
    (name): ReferralRow => ({
      section: t('screens.referral.totalCount.title'),
      title: t(`screens.referral.totalCount.${name}`),
      value: String(data?.[name] ?? 0),
    }),
  );
  return convertItemsToSectionList({
    items: [...countRows, ...(enableSpendings ? createSpendingRows(data?.affiliatedUsersSpending) : [])],
    sectionTitle: ({ section }) => section,
  });
}
