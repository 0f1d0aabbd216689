import { View } from 'react-native';
import { formatDateRange, getTokenExpiry } from '@/components/coupons/coupon-dates';
import { CouponPage } from '@/components/coupons/coupon-page/CouponPage';
import { CouponStateLabel } from '@/components/coupons/coupon-state-label/CouponStateLabel';
import { EmptyScreen } from '@/components/feedback/empty-screen';
import { LoadingView } from '@/components/feedback/loading-views';
import { type LoadingOrFailedProps, StatusView } from '@/components/feedback/status-view';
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
  type PartialToken,
  type QrArea,
} from './token-rules';
import type { GiftActions } from './use-gift';

export type CouponTokenDetailViewProps =
  | LoadingOrFailedProps
  | { status: 'empty'; onPressEmptyScreenContinue: () => void }
  | { status: 'redemptionFailed'; onPressRedeemCouponTaskErrorScreenButton: () => void }
  | {
      status: 'ready';
      coupon: Coupon;
      couponToken: PartialToken;
      /** "use" in the checkout's coupon picker, "usage" for the details of a used or expired coupon. */
      mode?: string;
      pendingTask?: RedeemCouponTask;
      points?: MyPointsBarProps;
      qrArea: QrArea;
      isActivating: boolean;
      onPressActivateCode: () => void;
      giftArea: GiftArea;
      gift: GiftActions;
      footer?: { addedToCart: boolean; footerLoading: boolean; onPressApply: () => void };
    };

type ReadyProps = Extract<CouponTokenDetailViewProps, { status: 'ready' }>;

const renderMessage = (messageKey: 'emptyScreen' | 'redeemCouponTaskErrorScreen', onPress: () => void) => (
  <EmptyScreen
    title={t(`screens.couponTokenDetail.${messageKey}.title`)}
    buttons={[{ title: t(`screens.couponTokenDetail.${messageKey}.button`), onPress }]}
  />
);

export function CouponTokenDetailView(props: CouponTokenDetailViewProps) {
  switch (props.status) {
    case 'empty':
      return renderMessage('emptyScreen', props.onPressEmptyScreenContinue);
    case 'redemptionFailed':
      return renderMessage('redeemCouponTaskErrorScreen', props.onPressRedeemCouponTaskErrorScreenButton);
    case 'ready':
      return <TokenDetails {...props} />;
    default:
      return <StatusView {...props} />;
  }
}

function getStatusText({ couponToken: { status, statusLabel }, mode, pendingTask }: ReadyProps) {
  if (pendingTask) return t(`screens.couponTokens.item.status.${pendingTask.state}`, { defaultValue: '' });
  if (status !== 'used' && mode !== 'usage') return '';
  return status === 'usable' ? t('screens.usedCoupons.status.usable') : statusLabel;
}

function TokenDetails(props: ReadyProps) {
  const { coupon, couponToken, mode, pendingTask, points, footer } = props;
  const { startAt, status, transferState } = couponToken;
  const usageLeft = couponToken.usageLeft ?? 0;
  const isReadOnly = mode === 'usage';
  return (
    <CouponPage
      coupon={coupon}
      period={formatDate(startAt) && formatDateRange(startAt, getTokenExpiry(couponToken))}
      header={points && <MyPointsBar {...points} />}
      label={
        <CouponStateLabel
          isExpired={!isReadOnly && isExpired(couponToken)}
          isNonStarted={!isReadOnly && isNonStarted(couponToken)}
          isUsable={!isReadOnly && status === 'usable'}
          isTransferable={mode !== 'use' && isTransferable(couponToken)}
          isTransferInProgress={mode !== 'use' && transferState === 'transfer_in_progress'}
          style={styles().label}
        />
      }
      aside={
        <Text role="status" style={styles().status}>
          {getStatusText(props)}
        </Text>
      }
      note={
        usageLeft > 1 && !isReadOnly ? t('screens.couponDetail.usageLeft', { count: usageLeft }) : undefined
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
      {pendingTask ? (
        <View style={styles().pendingContent}>
          <LoadingView />
        </View>
      ) : (
        <TokenSections {...props} />
      )}
    </CouponPage>
  );
}

function TokenSections({
  couponToken,
  qrArea,
  giftArea,
  gift,
  isActivating,
  onPressActivateCode,
}: ReadyProps) {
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
