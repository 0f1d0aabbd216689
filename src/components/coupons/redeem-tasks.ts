import { fetchRedeemCouponTask } from '@/api/endpoints/coupons';
import { startPoll } from '@/api/poll';
import type { RequestScope } from '@/api/scope';
import { removeRedeemCouponTaskAction, updateRedeemCouponTaskAction } from '@/core/actions';
import { isNotFound } from '@/core/api-error';
import type { RedeemCouponTask } from '@/core/records';
import { onSignOut, stateStore } from '@/core/store';
import { notifyOwnedCouponsChanged } from './owned-coupons';

const POLL_INTERVAL = 2000;

/**
 * Finished tasks by ID. The Redux store keeps only unfinished tasks, so screens that open later get the
 * outcome from this map.
 */
const finishedTasksById = new Map<string, RedeemCouponTask>();
onSignOut(() => finishedTasksById.clear());

const findStoredTask = (id: number | string) =>
  stateStore.getState().coupons.redeemCouponTasks.find((task) => String(task.id) === String(id));

export const findRedeemTask = (id: number | string) =>
  findStoredTask(id) ?? finishedTasksById.get(String(id));

export const isTaskSuccessful = ({ state }: RedeemCouponTask) =>
  state === 'completed' || state === 'completed_with_error';

export const isTaskFinished = (task: RedeemCouponTask) => isTaskSuccessful(task) || task.state === 'error';

interface RedeemTaskPollOptions {
  ownerScope: RequestScope;
  onProgress?: (task: RedeemCouponTask) => void;
  /** `isFirstReport` is false if another screen has already handled the outcome. */
  onEnd: (task: RedeemCouponTask, isFirstReport: boolean) => void;
}

/**
 * Polls a coupon redemption task until it ends, and updates the task in the Redux store. Returns a function
 * that stops polling.
 */
export function pollRedeemTask(
  task: RedeemCouponTask,
  { ownerScope, onProgress, onEnd }: RedeemTaskPollOptions,
) {
  function finishTask(redeemCouponTask: RedeemCouponTask) {
    const isFirstReport = findStoredTask(task.id) !== undefined;
    if (isFirstReport) {
      finishedTasksById.set(String(task.id), redeemCouponTask);
      stateStore.dispatch(removeRedeemCouponTaskAction({ redeemCouponTask }));
      if (isTaskSuccessful(redeemCouponTask)) notifyOwnedCouponsChanged();
    }
    onEnd(redeemCouponTask, isFirstReport);
  }

  if (isTaskFinished(task)) {
    finishTask(task);
    return () => {};
  }
  return startPoll({
    ownerScope,
    interval: POLL_INTERVAL,
    async check(scope) {
      const { redeemCouponTask: fetchedTask } = await fetchRedeemCouponTask({ id: task.id }, scope);
      if (isTaskFinished(fetchedTask)) return fetchedTask;
      const storedTask = findStoredTask(task.id);
      // Update the task only if it is still in the Redux store, because updating a removed task would add it
      // again. Keep `createdAt`, which determines the task's position in the list.
      if (storedTask && storedTask.state !== fetchedTask.state) {
        const redeemCouponTask = { ...fetchedTask, createdAt: storedTask.createdAt };
        stateStore.dispatch(updateRedeemCouponTaskAction({ redeemCouponTask }));
      }
      onProgress?.(fetchedTask);
    },
    onResult: finishTask,
    isFatal: isNotFound,
    onFailure: () => finishTask({ ...task, state: 'error' }),
  });
}
