import { isTransferPending } from '@/components/coupons/coupon-token-item/describe-token';
import { isNotFound } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import type { LoyaltyPointTransaction, Money } from '@/core/records';
import type { RouteParams } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { device } from '@/platform/device';
import { CouponTokenDetailView } from './CouponTokenDetailView';
import { siteOrigin } from './coupon-links';
import { canSelfUse, giftAreaOf, isFooterShown, qrAreaOf, type ShownToken } from './token-rules';
import { useActivation } from './use-activation';
import { useCouponCart } from './use-coupon-cart';
import { useCouponToken } from './use-coupon-token';
import { useFreshCode } from './use-fresh-code';
import { useGift } from './use-gift';

interface CouponTokenDetailControllerProps {
  params: RouteParams['CouponTokenDetail'];
  channelCartId?: string | null;
  isDineIn: boolean;
  enableDineInSelfCheckout: boolean;
  userUuid: string;
  pointsAvailable: Money | number;
  loyaltyPointTransactions: readonly LoyaltyPointTransaction[];
}

export function CouponTokenDetailController({ params, ...props }: CouponTokenDetailControllerProps) {
  const navigator = useNavigator();
  const { request, couponToken, setCouponToken, readAgain, ...known } = useCouponToken(params);
  const { activation, secret, isActivating, onPressActivateCode } = useActivation(
    couponToken,
    setCouponToken,
    readAgain,
    known.wasActivationStarted,
  );
  const gift = useGift(couponToken, setCouponToken, readAgain, params);
  const { consumerUuid, ...footer } = useCouponCart(couponToken, readAgain, params, props.channelCartId);

  const { mode } = params;
  const qrAreaFor = (token: ShownToken) =>
    qrAreaOf({
      couponToken: token,
      mode,
      secret: secret || params.couponTokenSecret || known.usageSecret,
      activation,
      isOtherDiner: props.isDineIn && props.enableDineInSelfCheckout && props.userUuid !== consumerUuid,
    });
  const qrArea = qrAreaFor(couponToken);
  const freshToken = useFreshCode(couponToken, {
    isShown: qrArea.kind === 'code' && Boolean(qrArea.expiresAt),
    isUsedInApp: activation === 'done' && canSelfUse(couponToken),
    reload: readAgain,
  });

  if (request.status === 'loading' && !known.awaitedTask) return <CouponTokenDetailView status="loading" />;
  if (request.status === 'failed' && !isNotFound(request.failure)) {
    return <CouponTokenDetailView status="failed" failure={request.failure} onRetry={request.reload} />;
  }
  if (known.hasTaskFailed) {
    return (
      <CouponTokenDetailView
        status="redemptionFailed"
        onPressRedeemCouponTaskErrorScreenButton={navigator.back}
      />
    );
  }
  const { coupon } = couponToken;
  if (!coupon) {
    return (
      <CouponTokenDetailView
        status="empty"
        onPressEmptyScreenContinue={() => navigator.navigate('MyCoupons')}
      />
    );
  }

  const footerDisplay = SystemSettingService.getThemeConfig(
    'screens.couponTokenDetail.applyCouponTokenButtonDisplay',
    'auto',
  );
  const canChangeCart = !known.awaitedTask && (footer.addedToCart || !isTransferPending(couponToken));
  return (
    <CouponTokenDetailView
      status="ready"
      coupon={coupon}
      couponToken={freshToken}
      mode={mode}
      awaitedTask={known.awaitedTask}
      points={
        device.os === 'ios'
          ? { loyaltyPoints: props.pointsAvailable, loyaltyPointTransactions: props.loyaltyPointTransactions }
          : undefined
      }
      qrArea={qrAreaFor(freshToken)}
      isActivating={isActivating}
      onPressActivateCode={onPressActivateCode}
      giftArea={giftAreaOf(couponToken, mode, siteOrigin() !== '' && coupon.meta?.shareable === true)}
      gift={gift}
      footer={canChangeCart && isFooterShown(mode, footerDisplay) ? footer : undefined}
    />
  );
}
