import { useEffect, useState } from 'react';
import {
  fetchCoupon,
  fetchCouponToken,
  fetchCouponTokensByToken,
  fetchCouponUsage,
} from '@/api/endpoints/coupons';
import { type RequestScope, useRequestScope } from '@/api/scope';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import { findRedeemTask, hasEnded, hasSucceeded, pollRedeemTask } from '@/components/coupons/redeem-tasks';
import { useRequest } from '@/components/hooks/request';
import { isNotFound } from '@/core/api-error';
import type { RouteParams } from '@/core/routes';
import { wasActivationStarted } from './started-activations';
import { asSeenFromGiftLink, type ShownToken } from './token-rules';
import { findLastUsage } from './token-writes';

type Params = RouteParams['CouponTokenDetail'];

interface Loaded {
  couponToken?: ShownToken | null;
  secret?: string | null;
  /** An earlier visit has begun to activate the token and could not finish. */
  wasActivationStarted?: boolean;
}

async function loadGift(
  { token = '', transfer = '', couponId }: Params,
  scope: RequestScope,
): Promise<Loaded> {
  try {
    const wanted = { token: token.trim(), transferToken: transfer.trim() };
    return { couponToken: asSeenFromGiftLink((await fetchCouponTokensByToken(wanted, scope)).couponToken) };
  } catch (failure) {
    if (!couponId || !isNotFound(failure)) throw failure;
    const { coupon } = await fetchCoupon({ id: couponId }, scope);
    return { couponToken: { coupon, isValid: true, transferState: 'transfer_in', canActions: [] } };
  }
}

async function loadOwned({ couponTokenId = 0, mode }: Params, scope: RequestScope): Promise<Loaded> {
  const { couponToken } = await fetchCouponToken({ id: couponTokenId }, scope);
  const hasSecret =
    couponToken.status === 'used' && couponToken.coupon?.tokenDisplayMode === 'secret_after_usage';
  if (!hasSecret || mode === 'usage') {
    return { couponToken, wasActivationStarted: await wasActivationStarted(couponToken) };
  }
  // A reload at the till must not take away the code for which the voucher was just spent.
  return { couponToken, secret: (await findLastUsage(couponToken, scope))?.couponTokenSecret };
}

async function load(params: Params, scope: RequestScope): Promise<Loaded> {
  if (params.couponTokenId) return loadOwned(params, scope);
  if (params.couponUsageId) {
    const { couponUsage } = await fetchCouponUsage({ id: params.couponUsageId }, scope);
    return { couponToken: couponUsage.couponToken, secret: couponUsage.couponTokenSecret };
  }
  return params.token?.trim() && params.transfer?.trim() ? loadGift(params, scope) : {};
}

function useRedeemTask(id: Params['redeemCouponTaskId']) {
  const ownerScope = useRequestScope();
  const [first] = useState(() => (id ? findRedeemTask(id) : undefined));
  const [task, setTask] = useState(first);
  useEffect(
    () => first && pollRedeemTask(first, { ownerScope, onProgress: setTask, onEnd: setTask }),
    [first, ownerScope],
  );
  return task;
}

/** The token that the route names: an owned one, that of a usage, a gift, or the result of a redeem code. */
export function useCouponToken(params: Params) {
  const scope = useRequestScope();
  const task = useRedeemTask(params.redeemCouponTaskId);
  // A task embeds too little of its token to use it, for example not the item that the coupon gives.
  const madeId = task && hasSucceeded(task) ? task.couponTokens?.[0]?.id : undefined;
  const request = useRequest(
    (own) => load({ ...params, couponTokenId: madeId ?? params.couponTokenId }, own),
    {
      query: madeId,
    },
  );
  const isAwaited = task !== undefined && (!hasEnded(task) || request.status === 'loading');
  const [changed, setChanged] = useState<ShownToken>();
  const ofTask: ShownToken | undefined = task && {
    ...(hasSucceeded(task) ? task.couponTokens?.[0] : { isValid: true }),
    coupon: task.coupon,
  };
  const couponToken = changed ?? request.data?.couponToken ?? ofTask ?? {};

  /** For after a refusal: a friend or the customer's other phone may have changed the token. */
  async function readAgain() {
    const wanted = params.transfer ? params : { couponTokenId: couponToken.id, mode: params.mode };
    const latest = await load(wanted, scope).catch((failure): Loaded => {
      if (isNotFound(failure)) return { couponToken: {} };
      throw failure;
    });
    request.setData(latest);
    setChanged(undefined);
    notifyOwnedCouponsChanged();
    return latest;
  }

  return {
    request,
    couponToken,
    // The reply of an action embeds less of the coupon than the first load, for example no cart discount.
    setCouponToken: (next: ShownToken) =>
      setChanged({ ...next, coupon: next.coupon && { ...couponToken.coupon, ...next.coupon } }),
    readAgain,
    usageSecret: request.data?.secret,
    wasActivationStarted: request.data?.wasActivationStarted ?? false,
    /** The task until its token can be used. */
    awaitedTask: isAwaited ? task : undefined,
    hasTaskFailed: task?.state === 'error',
  };
}
