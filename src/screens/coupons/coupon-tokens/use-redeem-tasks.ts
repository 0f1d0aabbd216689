/*
 * Runs one poll per redemption task while the calling component is mounted, and shows a toast when
 * a task ends in an error that has not been reported before.
 */
import { useEffect } from 'react';
import { useRequestScope } from '@/api/scope';
import { pollRedeemTask } from '@/components/coupons/redeem-tasks';
import { useToast } from '@/components/overlays/toast-kit';
import { t } from '@/core/locale';
import type { RedeemCouponTask } from '@/core/records';

/** Polls each task on its own, so that one which does not answer holds no other back. */
export function useRedeemTasks(tasks: readonly RedeemCouponTask[]) {
  const ownerScope = useRequestScope();
  const toast = useToast();
  useEffect(() => {
    function onEnd({ state }: RedeemCouponTask, isFirst: boolean) {
      if (state !== 'error' || !isFirst) return;
      toast.show(t('screens.couponTokenDetail.redeemCouponTaskErrorScreen.title'), {
        state: 'error',
        duration: 5000,
      });
    }
    const stops = tasks.map((task) => pollRedeemTask(task, { ownerScope, onEnd }));
    // This also runs whenever `tasks` changes identity, so callers need a stable array: a new one
    // on each render would restart every poll.
    return () => {
      for (const stop of stops) stop();
    };
  }, [tasks, ownerScope, toast]);
}
