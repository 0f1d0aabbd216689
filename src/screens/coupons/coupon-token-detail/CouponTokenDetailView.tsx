import { View } from 'react-native';
import { formatDateRange, getTokenExpiry } from '@/components/coupons/coupon-dates';
import { CouponPage } from '@/components/coupons/coupon-page/CouponPage';
import { CouponStateLabel } from '@/components/coupons/coupon-state-label/CouponStateLabel';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { FailureView } from '@/components/feedback/failure-view';
import { LoadingView } from '@/components/feedback/loading-views';
import { FooterView } from '@/components/layout/footer-view';
import { Text } from '@/components/layout/text';
import { MyPointsBar, type MyPointsBarProps } from '@/components/membership/my-points-bar';
import { t } from '@/core/locale';
import type { Coupon, RedeemCouponTask } from '@/core/records';
import { formatDate } from '@/helpers/dates';
import { ShareSection, TransferSection } from './GiftSections';
import { QrCodeBlock, QrCodeMask } from './QrCodeSections';
import styles from './styles';
import {
  type GiftArea,
  isExpired,
  isNonStarted,
  isTransferable,
  type QrArea,
  type ShownToken,
} from './token-rules';
import type { Gift } from './use-gift';

export type CouponTokenDetailViewProps =
  | { status: 'loading' }
  | { status: 'failed'; failure: unknown; onRetry: () => void }
  | { status: 'empty'; onPressEmptyScreenContinue: () => void }
  | { status: 'redemptionFailed'; onPressRedeemCouponTaskErrorScreenButton: () => void }
  | {
      status: 'ready';
      coupon: Coupon;
      couponToken: ShownToken;
      /** "use" in the checkout's picker, "usage" for the read-only record of a used or expired coupon. */
      mode?: string;
      awaitedTask?: RedeemCouponTask;
      points?: MyPointsBarProps;
      qrArea: QrArea;
      isActivating: boolean;
      onPressActivateCode: () => void;
      giftArea: GiftArea;
      gift: Gift;
      footer?: { addedToCart: boolean; footerLoading: boolean; onPressApply: () => void };
    };

type Ready = Extract<CouponTokenDetailViewProps, { status: 'ready' }>;

const notice = (texts: 'emptyScreen' | 'redeemCouponTaskErrorScreen', onPress: () => void) => (
  <EmptyScreen
    title={t(`screens.couponTokenDetail.${texts}.title`)}
    buttons={[{ title: t(`screens.couponTokenDetail.${texts}.button`), onPress }]}
  />
);

export function CouponTokenDetailView(props: CouponTokenDetailViewProps) {
  switch (props.status) {
    case 'loading':
      return <LoadingView />;
    case 'failed':
      return <FailureView failure={props.failure} onRetry={props.onRetry} />;
    case 'empty':
      return notice('emptyScreen', props.onPressEmptyScreenContinue);
    case 'redemptionFailed':
      return notice('redeemCouponTaskErrorScreen', props.onPressRedeemCouponTaskErrorScreenButton);
    case 'ready':
      return <Detail {...props} />;
  }
}

function statusText({ couponToken: { status, statusLabel }, mode, awaitedTask }: Ready) {
  if (awaitedTask) return t(`screens.couponTokens.item.status.${awaitedTask.state}`, { defaultValue: '' });
  if (status !== 'used' && mode !== 'usage') return '';
  return status === 'usable' ? t('screens.usedCoupons.status.usable') : statusLabel;
}

function Detail(props: Ready) {
  const { coupon, couponToken, mode, awaitedTask, points, footer } = props;
  const { startAt, status, transferState } = couponToken;
  const usageLeft = couponToken.usageLeft ?? 0;
  const isRecord = mode === 'usage';
  return (
    <CouponPage
      coupon={coupon}
      period={formatDate(startAt) && formatDateRange(startAt, getTokenExpiry(couponToken))}
      header={points && <MyPointsBar {...points} />}
      label={
        <CouponStateLabel
          isExpired={!isRecord && isExpired(couponToken)}
          isNonStarted={!isRecord && isNonStarted(couponToken)}
          isUsable={!isRecord && status === 'usable'}
          isTransferable={mode !== 'use' && isTransferable(couponToken)}
          isTransferInProgress={mode !== 'use' && transferState === 'transfer_in_progress'}
          style={styles().label}
        />
      }
      aside={
        <Text role="status" style={styles().status}>
          {statusText(props)}
        </Text>
      }
      note={
        usageLeft > 1 && !isRecord ? t('screens.couponDetail.usageLeft', { count: usageLeft }) : undefined
      }
      footer={
        footer && (
          <FooterView
            title={t(`screens.couponDetail.${footer.addedToCart ? 'removeFromCart' : 'addToCart'}`)}
            buttonProps={{ outlined: footer.addedToCart }}
            disabled={footer.footerLoading}
            loading={footer.footerLoading}
            onPress={footer.onPressApply}
          />
        )
      }
    >
      {awaitedTask ? (
        <View style={styles().waiting}>
          <LoadingView />
        </View>
      ) : (
        <Sections {...props} />
      )}
    </CouponPage>
  );
}

function Sections({ couponToken, qrArea, giftArea, gift, isActivating, onPressActivateCode }: Ready) {
  return (
    <>
      {qrArea.kind === 'mask' && (
        <QrCodeMask
          isTransferable={isTransferable(couponToken)}
          disabled={!qrArea.canActivate || gift.isTransferring}
          loading={isActivating}
          onPressActivateCode={onPressActivateCode}
        />
      )}
      {qrArea.kind === 'code' && (
        <QrCodeBlock
          value={qrArea.value}
          hasStar={qrArea.hasStar}
          isExpired={isExpired(couponToken)}
          expiresAt={qrArea.expiresAt}
        />
      )}
      {giftArea.kind === 'transfer' && (
        <TransferSection state={giftArea.state} gift={gift} disabled={isActivating} />
      )}
      {giftArea.kind === 'share' && <ShareSection sharedAt={couponToken.sharedAt} gift={gift} />}
    </>
  );
}
