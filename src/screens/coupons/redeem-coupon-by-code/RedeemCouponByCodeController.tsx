/*
 * Runs the sheet in which a customer enters a redemption code. Submitting sends the code, stores
 * the resulting tasks, confirms with a toast, then informs the opener and closes. If the code
 * yields no tasks or the request fails, the sheet stays open with the code still in the field, so
 * it can be corrected or sent again.
 */
import { useState } from 'react';
import { createRedeemCouponTasksByRedeemToken } from '@/api/endpoints/coupons';
import { useRequestScope } from '@/api/scope';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { useAction } from '@/components/hooks/action';
import { useToast } from '@/components/overlays/toast-kit';
import { addRedeemCouponTaskAction } from '@/core/actions';
import { t } from '@/core/locale';
import { useNavigator } from '@/core/navigator';
import type { RouteParams } from '@/core/routes';
import { useAppDispatch } from '@/core/store';
import { handleErrorMsg } from '@/helpers/errors';
import { handleFailure } from '@/services/account/expired-session';
import { RedeemCouponByCodeView } from './RedeemCouponByCodeView';

export function RedeemCouponByCodeController({
  onRedemptionCompleted,
}: RouteParams['RedeemCouponByCodeModal']) {
  const navigator = useNavigator();
  const dispatch = useAppDispatch();
  const toast = useToast();
  const scope = useRequestScope();
  const [redeemToken, setRedeemToken] = useState('');
  const [errors, setErrors] = useState<string>();
  const [visible, setVisible] = useState(true);

  // Hides the sheet and also leaves its route; hiding alone would keep the modal route on the
  // stack.
  function closeSheet() {
    setVisible(false);
    navigator.back();
  }

  const [submit, loading] = useAction(
    async () => {
      // Don't cancel this request when the sheet closes. The server may redeem the code anyway, and the app
      // needs the resulting tasks.
      const { redeemCouponTasks } = await createRedeemCouponTasksByRedeemToken({ redeemToken });
      // A successful response can still contain no tasks, which counts as an unknown code.
      if (!redeemCouponTasks?.length) return setErrors(t('screens.redeemCouponByCode.errors.code.notFound'));
      // The tasks are stored before the check for a closed sheet, so they reach the store even if
      // the customer has already left.
      dispatch(addRedeemCouponTaskAction({ redeemCouponTasks }));
      setRedeemToken('');
      setErrors(undefined);
      toast.show(t('screens.redeemCouponByCode.toast.success'), { duration: 2000 });
      // Past this point the code navigates. After the sheet has closed, that would move the
      // customer away from whatever screen they are on now.
      if (scope.isClosed()) return;
      onRedemptionCompleted?.(redeemCouponTasks);
      closeSheet();
    },
    (failure) => {
      setErrors(undefined);
      // The message is passed as a callback, so `handleFailure` decides whether it appears. The
      // old message is cleared first and does not linger if the callback is not run.
      handleFailure(failure, () => failure && setErrors(handleErrorMsg(failure)));
      // Reload the customer's coupons, because the server may have redeemed the code despite the failure.
      notifyOwnedCouponsChanged();
    },
  );

  return (
    <RedeemCouponByCodeView
      visible={visible}
      redeemToken={redeemToken}
      errors={errors}
      loading={loading}
      onChangeText={setRedeemToken}
      onSubmit={() => redeemToken && submit()}
      onClose={closeSheet}
    />
  );
}
