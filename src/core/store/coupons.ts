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

type StampedTask = RedeemCouponTask & { createdAt?: Time | null };

export interface CouponsState {
  couponTokens: CouponToken[];
  /** Redemptions that the server still works on. */
  redeemCouponTasks: StampedTask[];
}

const initial: CouponsState = { couponTokens: [], redeemCouponTasks: [] };

const without = <Item extends { id: number }>(items: Item[], removed: { id: number }[]) =>
  items.filter(({ id }) => !removed.some((item) => item.id === id));

/** Oldest first; what has no time comes last. */
function byAge<Item extends { createdAt?: Time | null }>(items: Item[]) {
  const age = ({ createdAt }: Item) => (createdAt ? dayjs(createdAt).valueOf() : Number.MAX_VALUE);
  return items.sort((a, b) => age(a) - age(b));
}

export function coupons(state: CouponsState = initial, action: Action): CouponsState {
  const { couponTokens, redeemCouponTasks } = state;
  switch (action.type) {
    case ADD_COUPON_TOKEN:
      return {
        ...state,
        couponTokens: byAge([action.couponToken, ...without(couponTokens, [action.couponToken])]),
      };
    case REMOVE_COUPON_TOKEN:
      return { ...state, couponTokens: without(couponTokens, [action.couponToken]) };
    case CLEAR_COUPON_TOKENS:
      return { ...state, couponTokens: [] };
    case ADD_REDEEM_COUPON_TASK: {
      const added = action.redeemCouponTasks.map((task) => ({ ...task, createdAt: action.createdAt }));
      return { ...state, redeemCouponTasks: byAge([...added, ...without(redeemCouponTasks, added)]) };
    }
    case UPDATE_REDEEM_COUPON_TASK: {
      const task = action.redeemCouponTask;
      return {
        ...state,
        redeemCouponTasks: byAge<StampedTask>([...without(redeemCouponTasks, [task]), task]),
      };
    }
    case REMOVE_REDEEM_COUPON_TASK:
      return { ...state, redeemCouponTasks: without(redeemCouponTasks, [action.redeemCouponTask]) };
    case CLEAR_STORE_STATE:
      return initial;
    default:
      return state;
  }
}
