import type { PagedList } from '@/components/lists/paged-list';
import { PointsList, PointsRow } from '@/components/membership/points-list/PointsList';
import { t } from '@/core/locale';
import type { LoyaltyPointTransaction } from '@/core/records';
import { formatDate } from '@/helpers/dates';
import { parseLoyaltyPoints } from '@/helpers/money';
import { color } from '@/theme';

export interface PointsHistoryViewProps {
  list: PagedList<LoyaltyPointTransaction>;
}

export function PointsHistoryView({ list }: PointsHistoryViewProps) {
  return (
    <PointsList
      list={list}
      groupBy="activeAt"
      showsSpinnerUntilLastPage
      emptyTitle={t('screens.pointsHistory.emptyScreen.title')}
      renderItem={(transaction) => <PointsHistoryItem {...transaction} />}
    />
  );
}

function PointsHistoryItem(transaction: LoyaltyPointTransaction) {
  const { codeLabel, couponToken, description, store, activeAt, activeAtLabel, points } = transaction;
  const date = formatDate(activeAt, 'L LT');
  return (
    <PointsRow
      title={codeLabel}
      lines={[
        { text: couponToken?.coupon?.name, styleName: 'content' },
        { text: description, styleName: 'info' },
        { text: store && t('screens.pointsExpiry.item.store', { store }), styleName: 'info' },
        { text: date && activeAtLabel ? `${activeAtLabel}: ${date}` : date, styleName: 'content' },
      ]}
      points={t('screens.pointsHistory.pointUnit', { points: parseLoyaltyPoints(points) })}
      pointsColor={color('pointsHistory.item.points')}
    />
  );
}
