import { useEffect, useState } from 'react';
import {
  fetchCoupon,
  fetchCouponToken,
  fetchCouponTokensByToken,
  fetchCouponUsage,
} from '@/api/endpoints/coupons';
import { type RequestScope, useRequestScope } from '@/api/scope';
import { isTransferPending } from '@/components/coupons/coupon-token-item/describe-token';
import { notifyOwnedCouponsChanged } from '@/components/coupons/owned-coupons';
import {
  findRedeemTask,
  isTaskFinished,
  isTaskSuccessful,
  pollRedeemTask,
} from '@/components/coupons/redeem-tasks';
import { useRequest } from '@/components/hooks/request';
import { useOnReturn } from '@/components/hooks/use-foreground';
import { isNotFound } from '@/core/api-error';
import type { RouteParams } from '@/core/routes';
import { wasActivationStarted } from './started-activations';
import { markIncomingGift, type PartialToken } from './token-rules';
import { findLastUsage } from './token-writes';

type Params = RouteParams['CouponTokenDetail'];

interface LoadedToken {
  couponToken?: PartialToken | null;
  secret?: string | null;
  /** Whether an activation was started on an earlier visit to this screen, but did not finish. */
  wasActivationStarted?: boolean;
}

async function loadGift(
  { token = '', transfer = '', couponId }: Params,
  scope: RequestScope,
): Promise<LoadedToken> {
  try {
    const giftParams = { token: token.trim(), transferToken: transfer.trim() };
    return { couponToken: markIncomingGift((await fetchCouponTokensByToken(giftParams, scope)).couponToken) };
  } catch (failure) {
    // If the gift no longer exists, show its coupon as unavailable.
    if (!couponId || !isNotFound(failure)) throw failure;
    const { coupon } = await fetchCoupon({ id: couponId }, scope);
    return { couponToken: { coupon, isValid: true, transferState: 'transfer_in', canActions: [] } };
  }
}

async function loadOwnedToken(
  { couponTokenId = 0, mode }: Params,
  scope: RequestScope,
): Promise<LoadedToken> {
  const { couponToken } = await fetchCouponToken({ id: couponTokenId }, scope);
  const hasSecret =
    couponToken.status === 'used' && couponToken.coupon?.tokenDisplayMode === 'secret_after_usage';
  if (!hasSecret || mode === 'usage') {
    return { couponToken, wasActivationStarted: await wasActivationStarted(couponToken) };
  }
  // Load the redemption code of a used voucher, so that the customer can still show it at the till after a
  // reload.
  return { couponToken, secret: (await findLastUsage(couponToken, scope))?.couponTokenSecret };
}

async function loadToken(params: Params, scope: RequestScope): Promise<LoadedToken> {
  if (params.couponTokenId) return loadOwnedToken(params, scope);
  if (params.couponUsageId) {
    const { couponUsage } = await fetchCouponUsage({ id: params.couponUsageId }, scope);
    return { couponToken: couponUsage.couponToken, secret: couponUsage.couponTokenSecret };
  }
  return params.token?.trim() && params.transfer?.trim() ? loadGift(params, scope) : {};
}

function useRedeemTask(id: Params['redeemCouponTaskId']) {
  const ownerScope = useRequestScope();
  const [initialTask] = useState(() => (id ? findRedeemTask(id) : undefined));
  const [task, setTask] = useState(initialTask);
  useEffect(
    () => initialTask && pollRedeemTask(initialTask, { ownerScope, onProgress: setTask, onEnd: setTask }),
    [initialTask, ownerScope],
  );
  return task;
}

/** Loads the token that the route identifies: an owned or used token, a gift, or a redeem task's result. */
export function useCouponToken(params: Params) {
  const scope = useRequestScope();
  const task = useRedeemTask(params.redeemCouponTaskId);
  // Load a redeemed token separately, because the redeem task omits fields such as the free product.
  const redeemedTokenId = task && isTaskSuccessful(task) ? task.couponTokens?.[0]?.id : undefined;
  const request = useRequest(
    (requestScope) =>
      loadToken({ ...params, couponTokenId: redeemedTokenId ?? params.couponTokenId }, requestScope),
    {
      query: redeemedTokenId,
      onData({ couponToken: loadedToken }) {
        const { status } = couponToken;
        if (status && loadedToken?.status !== status) notifyOwnedCouponsChanged();
      },
    },
  );
  const isTaskPending = task !== undefined && (!isTaskFinished(task) || request.status === 'loading');
  const [updatedToken, setUpdatedToken] = useState<PartialToken>();
  const taskToken: PartialToken | undefined = task && {
    ...(isTaskSuccessful(task) ? task.couponTokens?.[0] : { isValid: true }),
    coupon: task.coupon,
  };
  const couponToken = updatedToken ?? request.data?.couponToken ?? taskToken ?? {};
  // The customer may have used the coupon in a store or on another device in the meantime. Don't reload a
  // gift, because the server no longer returns it once the friend has accepted it.
  useOnReturn(() => (isTransferPending(couponToken) ? undefined : request.revalidate()));

  /** Reloads the token after a rejected request, because a friend or another device may have changed it. */
  async function reloadToken() {
    const reloadParams = params.transfer ? params : { couponTokenId: couponToken.id, mode: params.mode };
    const loadedToken = await loadToken(reloadParams, scope).catch((failure): LoadedToken => {
      if (isNotFound(failure)) return { couponToken: {} };
      throw failure;
    });
    request.setData(loadedToken);
    setUpdatedToken(undefined);
    notifyOwnedCouponsChanged();
    return loadedToken;
  }

  return {
    request,
    couponToken,
    // Keep the fields of the loaded coupon, because responses to actions omit some of them, such as the cart
    // discount.
    setCouponToken: (newToken: PartialToken) =>
      setUpdatedToken({
        ...newToken,
        coupon: newToken.coupon && { ...couponToken.coupon, ...newToken.coupon },
      }),
    reloadToken,
    usageSecret: request.data?.secret,
    wasActivationStarted: request.data?.wasActivationStarted ?? false,
    /** The redeem task, while it is running or its token is loading. */
    pendingTask: isTaskPending ? task : undefined,
    hasTaskFailed: task?.state === 'error',
  };
}
