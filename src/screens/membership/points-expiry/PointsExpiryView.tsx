import type { PagedList } from '@/components/lists/paged-list';
import { PointsList, PointsRow } from '@/components/membership/points-list/PointsList';
import { dayjs } from '@/core/dates';
import { t } from '@/core/locale';
import type { LoyaltyPointTransaction } from '@/core/records';
import { serverNow } from '@/core/shop-clock';
import { formatDate } from '@/helpers/dates';
import { parseLoyaltyPoints } from '@/helpers/money';
import { color } from '@/theme';

export interface PointsExpiryViewProps {
  list: PagedList<LoyaltyPointTransaction>;
}

export function PointsExpiryView({ list }: PointsExpiryViewProps) {
  return (
    <PointsList
      list={list}
      groupBy="expireAt"
      emptyTitle={t('screens.pointsExpiry.emptyScreen.title')}
      renderItem={(transaction) => <PointsExpiryItem {...transaction} />}
    />
  );
}

function PointsExpiryItem({ expireAt, store, couponToken, unspentPoints }: LoyaltyPointTransaction) {
  const labelKey = !expireAt
    ? 'labelNoExpiryDate'
    : dayjs(expireAt).isBefore(serverNow())
      ? 'labelExpired'
      : 'label';
  return (
    <PointsRow
      title={t(`screens.pointsExpiry.item.${labelKey}`)}
      lines={[
        { text: expireAt && store && t('screens.pointsExpiry.item.store', { store }), styleName: 'info' },
        { text: formatDate(expireAt, 'L LT'), styleName: 'content' },
        { text: couponToken?.coupon?.name, styleName: 'content' },
      ]}
      points={t('screens.pointsExpiry.item.pointUnit', { points: parseLoyaltyPoints(unspentPoints) })}
      pointsColor={color('pointsExpiry.item.points')}
    />
  );
}
