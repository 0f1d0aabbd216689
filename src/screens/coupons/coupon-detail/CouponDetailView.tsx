import { View } from 'react-native';
import { formatDateRange } from '@/components/coupons/coupon-dates';
import { CouponPage } from '@/components/coupons/coupon-page/CouponPage';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
import { FooterView } from '@/components/layout/footer-view';
import { Text } from '@/components/layout/text';
import { Icon } from '@/components/media/icon';
import { MyPointsBar } from '@/components/membership/my-points-bar';
import { t } from '@/core/locale';
import type { Coupon, LoyaltyPointTransaction, Money } from '@/core/records';
import { parseLoyaltyPoints } from '@/helpers/money';
import { isNotNullOrUndefined } from '@/helpers/utils';
import styles from './styles';

export type CouponDetailViewProps =
  | LoadingOrFailedProps
  | { status: 'empty'; onPressEmptyScreenContinue: () => void }
  | {
      status: 'ready';
      coupon: Coupon;
      hideLoyaltyPoints: boolean;
      pointsAvailable: Money | number;
      loyaltyPointTransactions: readonly LoyaltyPointTransaction[];
      redeemable: boolean;
      redeemed: boolean;
      redeeming: boolean;
      onPressRedeem: () => void;
    };

export function CouponDetailView(props: CouponDetailViewProps) {
  switch (props.status) {
    case 'empty':
      return (
        <EmptyScreen
          title={t('screens.couponDetail.emptyScreen.title')}
          buttons={[
            {
              title: t('screens.couponDetail.emptyScreen.button'),
              onPress: props.onPressEmptyScreenContinue,
            },
          ]}
        />
      );
    case 'ready':
      return <CouponOffer {...props} />;
    default:
      return <StatusView {...props} />;
  }
}

function CouponOffer(props: Extract<CouponDetailViewProps, { status: 'ready' }>) {
  const { coupon, hideLoyaltyPoints, redeemable, redeemed, redeeming } = props;
  const pointsPrice = coupon.redeemableRequiredLoyaltyPoints;
  return (
    <CouponPage
      coupon={coupon}
      period={formatDateRange(coupon.startAt, coupon.endAt)}
      header={
        <MyPointsBar
          loyaltyPoints={props.pointsAvailable}
          loyaltyPointTransactions={props.loyaltyPointTransactions}
        />
      }
      aside={
        isNotNullOrUndefined(pointsPrice) &&
        !hideLoyaltyPoints && (
          <View style={styles().price}>
            <Icon name="IconMyPoints" width={16} height={16} />
            <Text style={styles().priceText}>
              {t('screens.couponDetail.points.prefix')}
              <Text style={styles().points}>{parseLoyaltyPoints(pointsPrice)}</Text>
              {t('screens.couponDetail.points.suffix')}
            </Text>
          </View>
        )
      }
      footer={
        <FooterView
          title={t(`screens.couponDetail.button.${redeemed && redeemable ? 'redeemAgain' : 'redeemCoupon'}`)}
          disabled={!redeemable || redeeming}
          loading={redeeming}
          onPress={props.onPressRedeem}
        />
      }
    />
  );
}
