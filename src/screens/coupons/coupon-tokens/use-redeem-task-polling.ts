import { useEffect } from 'react';
import { useRequestScope } from '@/api/scope';
import { pollRedeemTask } from '@/components/coupons/redeem-tasks';
import { useToast } from '@/components/overlays/toast-kit';
import { t } from '@/core/locale';
import type { RedeemCouponTask } from '@/core/records';

/** Polls each redemption task separately, so that a failed request doesn't delay the other tasks. */
export function useRedeemTaskPolling(tasks: readonly RedeemCouponTask[]) {
  const scope = useRequestScope();
  const toast = useToast();
  useEffect(() => {
    function onEnd({ state }: RedeemCouponTask, isFirstReport: boolean) {
      // Skip the toast if another screen has already reported the failure.
      if (state !== 'error' || !isFirstReport) return;
      toast.show(t('screens.couponTokenDetail.redeemCouponTaskErrorScreen.title'), {
        state: 'error',
        duration: 5000,
      });
    }
    const stopPollingFunctions = tasks.map((task) => pollRedeemTask(task, { ownerScope: scope, onEnd }));
    return () => {
      for (const stopPolling of stopPollingFunctions) stopPolling();
    };
  }, [tasks, scope, toast]);
}
