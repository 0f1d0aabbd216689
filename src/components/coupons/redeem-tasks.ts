import { fetchRedeemCouponTask } from '@/api/endpoints/coupons';
import { startPoll } from '@/api/poll';
import type { RequestScope } from '@/api/scope';
import { removeRedeemCouponTaskAction, updateRedeemCouponTaskAction } from '@/core/actions';
import { isNotFound } from '@/core/api-error';
import type { RedeemCouponTask } from '@/core/records';
import { onSignOut, stateStore } from '@/core/store';
import { notifyOwnedCouponsChanged } from './owned-coupons';

const POLL_INTERVAL = 2000;

/** A screen that opens after another one has removed its task from the store finds the outcome here. */
const endedTasks = new Map<string, RedeemCouponTask>();
onSignOut(() => endedTasks.clear());

const storedTask = (id: number | string) =>
  stateStore.getState().coupons.redeemCouponTasks.find((task) => String(task.id) === String(id));

export const findRedeemTask = (id: number | string) => storedTask(id) ?? endedTasks.get(String(id));

export const hasSucceeded = ({ state }: RedeemCouponTask) =>
  state === 'completed' || state === 'completed_with_error';

export const hasEnded = (task: RedeemCouponTask) => hasSucceeded(task) || task.state === 'error';

interface RedeemTaskPoll {
  ownerScope: RequestScope;
  onProgress?: (task: RedeemCouponTask) => void;
  /** `isFirst` is false when another screen has seen the end already. */
  onEnd: (task: RedeemCouponTask, isFirst: boolean) => void;
}

/** Polls a task until it ends and keeps the store in step. Returns the function that stops it. */
export function pollRedeemTask(task: RedeemCouponTask, { ownerScope, onProgress, onEnd }: RedeemTaskPoll) {
  function end(redeemCouponTask: RedeemCouponTask) {
    const isFirst = storedTask(task.id) !== undefined;
    if (isFirst) {
      endedTasks.set(String(task.id), redeemCouponTask);
      stateStore.dispatch(removeRedeemCouponTaskAction({ redeemCouponTask }));
      if (hasSucceeded(redeemCouponTask)) notifyOwnedCouponsChanged();
    }
    onEnd(redeemCouponTask, isFirst);
  }

  if (hasEnded(task)) {
    end(task);
    return () => {};
  }
  return startPoll({
    ownerScope,
    interval: POLL_INTERVAL,
    async check(scope) {
      const { redeemCouponTask: fetched } = await fetchRedeemCouponTask({ id: task.id }, scope);
      if (hasEnded(fetched)) return fetched;
      const stored = storedTask(task.id);
      // An update would bring back a task that has left the store, and the stored time keeps its place.
      if (stored && stored.state !== fetched.state) {
        const redeemCouponTask = { ...fetched, createdAt: stored.createdAt };
        stateStore.dispatch(updateRedeemCouponTaskAction({ redeemCouponTask }));
      }
      onProgress?.(fetched);
    },
    onResult: end,
    isFatal: isNotFound,
    onFailure: () => end({ ...task, state: 'error' }),
  });
}
