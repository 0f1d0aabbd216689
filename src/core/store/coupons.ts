/*
 * Tracks coupon tokens and pending redemptions as two lists without duplicate IDs. Additions and
 * updates first remove the entry with the same ID, then insert the new one and sort by creation
 * time.
 */
import dayjs from 'dayjs';
import {
  type Action,
  ADD_COUPON_TOKEN,
  ADD_REDEEM_COUPON_TASK,
  CLEAR_COUPON_TOKENS,
  CLEAR_STORE_STATE,
  REMOVE_COUPON_TOKEN,
  REMOVE_REDEEM_COUPON_TASK,
  UPDATE_REDEEM_COUPON_TASK,
} from '../action-types';
import type { CouponToken, RedeemCouponTask, Time } from '../records';

type TimestampedTask = RedeemCouponTask & { createdAt?: Time | null };

export interface CouponsState {
  couponTokens: CouponToken[];
  /** Redemptions that the server is still processing. */
  redeemCouponTasks: TimestampedTask[];
}

const initialState: CouponsState = { couponTokens: [], redeemCouponTasks: [] };

const removeById = <Item extends { id: number }>(items: Item[], removedItems: { id: number }[]) =>
  items.filter(({ id }) => !removedItems.some((item) => item.id === id));

/** Sorts items by creation time, oldest first. Items without a time come last. */
function sortByCreatedAt<Item extends { createdAt?: Time | null }>(items: Item[]) {
  // A finite maximum keeps the comparison of two items without a time at 0, whereas subtracting
  // Infinity from itself would give NaN.
  const getTimestamp = ({ createdAt }: Item) => (createdAt ? dayjs(createdAt).valueOf() : Number.MAX_VALUE);
  // This sorts the array in place, so callers must pass a new array, never one from the state.
  return items.sort((a, b) => getTimestamp(a) - getTimestamp(b));
}

export function coupons(state: CouponsState = initialState, action: Action): CouponsState {
  const { couponTokens, redeemCouponTasks } = state;
  switch (action.type) {
    case ADD_COUPON_TOKEN:
      return {
        ...state,
        couponTokens: sortByCreatedAt([
          action.couponToken,
          ...removeById(couponTokens, [action.couponToken]),
        ]),
      };
    case REMOVE_COUPON_TOKEN:
      return { ...state, couponTokens: removeById(couponTokens, [action.couponToken]) };
    case CLEAR_COUPON_TOKENS:
      return { ...state, couponTokens: [] };
    case ADD_REDEEM_COUPON_TASK: {
      // All tasks of one action share its time, so the stable sort keeps them in the order given.
      const addedTasks = action.redeemCouponTasks.map((task) => ({ ...task, createdAt: action.createdAt }));
      return {
        ...state,
        redeemCouponTasks: sortByCreatedAt([...addedTasks, ...removeById(redeemCouponTasks, addedTasks)]),
      };
    }
    case UPDATE_REDEEM_COUPON_TASK: {
      const task = action.redeemCouponTask;
      // Replaces the stored task as a whole instead of merging fields, and adds the task if its ID
      // is not in the list.
      return {
        ...state,
        redeemCouponTasks: sortByCreatedAt<TimestampedTask>([...removeById(redeemCouponTasks, [task]), task]),
      };
    }
    case REMOVE_REDEEM_COUPON_TASK:
      return { ...state, redeemCouponTasks: removeById(redeemCouponTasks, [action.redeemCouponTask]) };
    case CLEAR_STORE_STATE:
      return initialState;
    default:
      return state;
  }
}
