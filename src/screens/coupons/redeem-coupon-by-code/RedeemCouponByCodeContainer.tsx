/*
 * Takes the completion callback from the route parameters and hands it to the redemption code
 * sheet.
 */
import { useRouteParams } from '@/core/navigator';
import { RedeemCouponByCodeController } from './RedeemCouponByCodeController';

export function RedeemCouponByCodeContainer() {
  const { onRedemptionCompleted } = useRouteParams<'RedeemCouponByCodeModal'>();
  return <RedeemCouponByCodeController onRedemptionCompleted={onRedemptionCompleted} />;
}
