import { isTransferPending } from '@/components/coupons/coupon-token-item/describe-token';
import { isNotFound } from '@/core/api-error';
import { useNavigator } from '@/core/navigator';
import type { LoyaltyPointTransaction, Money } from '@/core/records';
import type { RouteParams } from '@/core/routes';
import { SystemSettingService } from '@/core/settings';
import { device } from '@/platform/device';
import { CouponTokenDetailView } from './CouponTokenDetailView';
import { getSiteOrigin } from './coupon-links';
import { canSelfUse, getGiftArea, getQrArea, type PartialToken, shouldShowFooter } from './token-rules';
import { useActivation } from './use-activation';
import { useCouponCart } from './use-coupon-cart';
import { useCouponToken } from './use-coupon-token';
import { useGift } from './use-gift';
import { useRotatingCode } from './use-rotating-code';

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
  const { request, couponToken, setCouponToken, reloadToken, ...tokenState } = useCouponToken(params);
  const { activation, secret, isActivating, onPressActivateCode } = useActivation(
    couponToken,
    setCouponToken,
    reloadToken,
    tokenState.wasActivationStarted,
  );
  const gift = useGift(couponToken, setCouponToken, reloadToken, params);
  const { consumerUuid, ...footer } = useCouponCart(couponToken, reloadToken, params, props.channelCartId);

  const { mode } = params;
  const getTokenQrArea = (token: PartialToken) =>
    getQrArea({
      couponToken: token,
      mode,
      secret: secret || params.couponTokenSecret || tokenState.usageSecret,
      activation,
      isOtherDiner: props.isDineIn && props.enableDineInSelfCheckout && props.userUuid !== consumerUuid,
    });
  const qrArea = getTokenQrArea(couponToken);
  const tokenWithCurrentCode = useRotatingCode(couponToken, {
    isVisible: qrArea.kind === 'code' && Boolean(qrArea.expiresAt),
    isUsedInApp: activation === 'done' && canSelfUse(couponToken),
    reload: reloadToken,
  });

  if (request.status === 'loading' && !tokenState.pendingTask)
    return <CouponTokenDetailView status="loading" />;
  if (request.status === 'failed' && !isNotFound(request.failure)) {
    return <CouponTokenDetailView status="failed" failure={request.failure} onRetry={request.reload} />;
  }
  if (tokenState.hasTaskFailed) {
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
  const canChangeCart = !tokenState.pendingTask && (footer.addedToCart || !isTransferPending(couponToken));
  return (
    <CouponTokenDetailView
      status="ready"
      coupon={coupon}
      couponToken={tokenWithCurrentCode}
      mode={mode}
      pendingTask={tokenState.pendingTask}
      points={
        device.os === 'ios'
          ? { loyaltyPoints: props.pointsAvailable, loyaltyPointTransactions: props.loyaltyPointTransactions }
          : undefined
      }
      qrArea={getTokenQrArea(tokenWithCurrentCode)}
      isActivating={isActivating}
      onPressActivateCode={onPressActivateCode}
      giftArea={getGiftArea(couponToken, mode, getSiteOrigin() !== '' && coupon.meta?.shareable === true)}
      gift={gift}
      footer={canChangeCart && shouldShowFooter(mode, footerDisplay) ? footer : undefined}
    />
  );
}
