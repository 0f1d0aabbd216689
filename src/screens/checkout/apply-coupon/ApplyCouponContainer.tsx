/*
 * Joins the modal's route parameters with the selected order method for the controller. For a
 * membership purchase, promo codes are checked against `membership_upgrade` instead of the order
 * method's own channel.
 */
import { useRouteParams } from '@/core/navigator';
import { useAppSelector } from '@/core/store';
import { ApplyCouponController } from './ApplyCouponController';

export function ApplyCouponContainer() {
  const { commerceType, onApplyPromoCode, onRequestLogin } = useRouteParams<'ApplyCouponModal'>();
  const { commerceChannel, code } = useAppSelector(({ orderMethod }) => orderMethod.orderMethod);
  return (
    <ApplyCouponController
      commerceChannel={commerceType === 'membership' ? 'membership_upgrade' : commerceChannel}
      orderMethodCode={code}
      onApplyPromoCode={onApplyPromoCode}
      onRequestLogin={onRequestLogin}
    />
  );
}
