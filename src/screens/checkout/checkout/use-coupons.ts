/*
 * Splits the coupons in the cart into promo codes and the customer's own coupons, and offers
 * further coupons that the customer holds but has not applied yet. Changes go through the checkout
 * cart's `updateCart`, except those made in the coupon picker, which hands back finished responses
 * for `applyResponse`. Either way the new cart flows back in and the lists are derived from it
 * again. The suggestions come from a separate request, so handlers refresh them explicitly where a
 * change may have made them outdated.
 */
import { useMemo } from 'react';
import { fetchCartDiscountReminders } from '@/api/endpoints/checkout';
import { fetchCouponTokens } from '@/api/endpoints/coupons';
import type { RequestScope } from '@/api/scope';
import { alertCouponErrors } from '@/components/coupons/alert-coupon-errors';
import { isTransferPending } from '@/components/coupons/coupon-token-item/describe-token';
import { useRequest } from '@/components/hooks/request';
import { useStableCallback } from '@/components/hooks/use-stable-callback';
import type { ApiError } from '@/core/api-error';
import { t } from '@/core/locale';
import { useNavigator, useRouteName } from '@/core/navigator';
import type { Cart, CartCouponToken, Coupon, CouponToken, Store } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { showDialog } from '@/helpers/show-dialog';
import { handleFailure } from '@/services/account/expired-session';
import { getCartCouponTokenErrors } from '@/services/cart/cart-errors';
import type { CartResponse } from '@/services/cart/cart-queue';
import { CheckoutService } from '@/services/checkout/checkout-service';
import type { CheckoutCart } from './use-checkout-cart';

export type DiscountReminder = CouponToken & Pick<Coupon, 'cartDiscount'>;

export interface AppliedCoupon extends CartCouponToken {
  errors: string[];
}

/**
 * Returns whether the coupon belongs to the customer. Only the customer's own coupons have a `userAlias`
 * field, which may be empty.
 */
const isOwnCoupon = ({ couponToken }: CartCouponToken) => 'userAlias' in (couponToken ?? {});

/**
 * An entry is kept when its ownership equals `isOwned`, so calling this with `true` and `false`
 * puts each entry in exactly one of the two lists. A cart without coupon tokens gives an empty
 * list.
 */
const getAppliedCoupons = (cart: Cart, isOwned: boolean): AppliedCoupon[] =>
  (cart.cartCouponTokens ?? [])
    .filter((entry) => isOwnCoupon(entry) === isOwned)
    .map((cartCouponToken) => ({
      ...cartCouponToken,
      errors: getCartCouponTokenErrors({ cart, cartCouponToken }),
    }));

async function fetchDiscountReminders(id: string, scope: RequestScope): Promise<DiscountReminder[]> {
  const { cartDiscountReminders } = await fetchCartDiscountReminders({ id }, scope).catch((failure) => {
    // Skip the alert if the cart is invalid. Reloading the cart explains what has happened to it.
    if (!CheckoutService.isInvalid(failure)) alertErrorMessage(failure);
    // Rethrow so that the request still fails. Otherwise, the catch would resolve to undefined and
    // the destructuring would throw an unrelated error.
    throw failure;
  });
  // Maps each coupon to its discount, since the tokens fetched below are matched by coupon id. If
  // two reminders list the same coupon, the later one wins.
  const discountsByCouponId = new Map<number | undefined, Coupon['cartDiscount']>();
  for (const { coupons, cartDiscount } of cartDiscountReminders ?? []) {
    for (const coupon of coupons ?? []) discountsByCouponId.set(coupon.id, cartDiscount);
  }
  // Without coupon ids there is nothing to look up, so skip the second request.
  if (!discountsByCouponId.size) return [];
  const { couponTokens } = await fetchCouponTokens({ couponId: [...discountsByCouponId.keys()] }, scope);
  return couponTokens
    .filter((token) => !isTransferPending(token))
    .map((token) => ({ ...token, cartDiscount: discountsByCouponId.get(token.coupon?.id) }));
}

/** Manages the promo codes, the customer's coupons and the suggested coupons. */
export function useCoupons(
  { cart, shipment, latestCartRef, applyResponse, updateCart }: CheckoutCart,
  { isLoggedIn, onRequestLogin }: { isLoggedIn: boolean; onRequestLogin: () => void },
) {
  const navigator = useNavigator();
  const routeName = useRouteName() ?? 'Checkout';
  // The query contains only the cart id, so it doesn't reflect coupons being added or removed.
  const remindersRequest = useRequest((scope) => fetchDiscountReminders(cart.id, scope), {
    enabled: isLoggedIn,
    query: cart.id,
  });

  async function onApplyPromoCode(newToken: string, onDone?: (succeeded: boolean) => void) {
    // Read from the ref, because the modal calls this later, when `cart` from this render may be
    // outdated. Only the first promo code is replaced.
    const oldToken = getAppliedCoupons(latestCartRef.current, false)[0]?.couponToken?.token;
    const updatedCart = await updateCart(
      'couponToken',
      ({ cartId }) => CheckoutService.replaceCouponToken({ cartId, oldToken, newToken }),
      {
        onFailure: alertCouponErrors,
      },
    );
    // `updateCart` resolves to undefined after a failure instead of rejecting, so `onDone`
    // receives false in that case.
    onDone?.(Boolean(updatedCart));
  }

  const onPressDiscountReminder = useStableCallback(async ({ token }: CouponToken) => {
    const keyPrefix = 'screens.checkout.modalDialog.discountReminder';
    const buttons = [
      { text: t(`${keyPrefix}.buttons.apply`), answer: 'continue' as const },
      { text: t(`${keyPrefix}.buttons.dismiss`), answer: 'cancel' as const, outlined: true },
    ];
    const answer = await showDialog(
      { title: t(`${keyPrefix}.title`), html: t(`${keyPrefix}.html`), buttons },
      navigator,
    );
    if (answer !== 'continue' || !token) return;
    await updateCart('couponToken', ({ cartId }) => CheckoutService.addCouponToken({ cartId, token }), {
      onFailure(failure) {
        alertCouponErrors(failure);
        // Refresh the suggested coupons, because this coupon may have been used or given away on another
        // device.
        void remindersRequest.revalidate();
      },
    });
  });

  const onPressAddPromoCode = useStableCallback(() =>
    navigator.navigate('ApplyCouponModal', {
      onApplyPromoCode,
      onRequestLogin: isLoggedIn ? undefined : () => onRequestLogin(),
    }),
  );
  const onPressUseCoupons = useStableCallback(() => {
    // Ask guests to sign in first. They can see their table's bill, but have no coupons.
    if (!isLoggedIn) return onRequestLogin();
    navigator.navigate('CouponsModal', {
      mode: 'use',
      store: shipment?.inventoryStore as Store | null | undefined,
      cartId: cart.id,
      onApplyCouponTokenSuccess(response: CartResponse) {
        applyResponse(response);
        // Return to this screen. This also closes the coupon picker and all screens above it.
        navigator.navigate(routeName);
      },
      onRemoveCouponTokenSuccess: applyResponse,
    });
  });
  const onPressRemoveCoupon = useStableCallback(async ({ token }: CouponToken) => {
    await updateCart(
      'removeCoupon',
      ({ cartId }) => CheckoutService.removeCouponToken({ cartId, token: token ?? '' }),
      {
        // `||` also falls back to the whole failure when the first batch message is empty.
        onFailure: (failure) =>
          handleFailure((failure as ApiError | undefined)?.batchActionErrors?.[0]?.message || failure),
      },
    );
    // Runs after a failed removal too, because `updateCart` doesn't reject.
    void remindersRequest.revalidate();
  });

  // Suggestions already in the cart are filtered out here, without a new request. With suggested
  // tokens 7 and 9 and token 7 in the cart, only 9 remains. The list stays undefined while the
  // request has no data.
  return {
    ...useMemo(
      () => ({ promoCodes: getAppliedCoupons(cart, false), coupons: getAppliedCoupons(cart, true) }),
      [cart],
    ),
    cartDiscountReminders: useMemo(
      () =>
        remindersRequest.data?.filter(
          ({ id }) => !cart.cartCouponTokens?.some((cartCoupon) => cartCoupon.couponToken?.id === id),
        ),
      [remindersRequest.data, cart],
    ),
    onPressDiscountReminder,
    onPressAddPromoCode,
    onPressUseCoupons,
    onPressRemoveCoupon,
  };
}
