/*
 * Draws one redeemable coupon, either as a wide card for the single-column list or as a grid card
 * for two columns. Both take the same props and share the helpers for price and state, so the list
 * can swap one for the other.
 */
import { CouponCard } from '@/components/coupons/CouponCard';
import { formatDateRange } from '@/components/coupons/coupon-dates';
import { CouponGridCard } from '@/components/coupons/coupon-grid-card/CouponGridCard';
import { couponGridCardStyles } from '@/components/coupons/coupon-grid-card/styles';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { t } from '@/core/locale';
import type { Coupon } from '@/core/records';
import { parseLoyaltyPoints } from '@/helpers/money';

interface CouponMarketItemProps {
  coupon: Coupon;
  hideLoyaltyPoints: boolean;
  onPress: () => void;
}

/**
 * A coupon without a required amount is priced at 0 points, so the price text is still shown.
 */
const formatPointsPrice = (coupon: Coupon) =>
  t('screens.pointsHistory.pointUnit', {
    points: parseLoyaltyPoints(coupon.redeemableRequiredLoyaltyPoints ?? 0),
  });

/**
 * The strict comparison turns a missing flag into `false`, so the cards receive a real boolean.
 */
const getCardState = ({ isTransferable }: Coupon) => ({ isTransferable: isTransferable === true });

export function CouponMarketItem({ coupon, hideLoyaltyPoints, onPress }: CouponMarketItemProps) {
  return (
    <CouponCard
      coupon={coupon}
      excerptLines={2}
      period={{
        title: t('screens.coupons.item.redemptionPeriod'),
        value: formatDateRange(coupon.startAt, coupon.endAt),
      }}
      note={hideLoyaltyPoints ? '' : formatPointsPrice(coupon)}
      state={getCardState(coupon)}
      onPress={onPress}
    />
  );
}

/**
 * Here the price is a child of the card, with an icon, so hiding points removes both together.
 */
export function CouponMarketGridItem({ coupon, hideLoyaltyPoints, onPress }: CouponMarketItemProps) {
  return (
    <CouponGridCard coupon={coupon} state={getCardState(coupon)} onPress={onPress}>
      {!hideLoyaltyPoints && (
        <>
          <Icon name="IconMyPoints" width={16} height={16} />
          <Text style={couponGridCardStyles().note}>{formatPointsPrice(coupon)}</Text>
        </>
      )}
    </CouponGridCard>
  );
}
