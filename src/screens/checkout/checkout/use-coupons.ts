import { useMemo } from 'react';
import { fetchCartDiscountReminders } from '@/api/endpoints/checkout';
import { fetchCouponTokens } from '@/api/endpoints/coupons';
import type { RequestScope } from '@/api/scope';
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
import type { CartWrites } from './use-cart-writes';

export type RemindedToken = CouponToken & Pick<Coupon, 'cartDiscount'>;

export interface AppliedCoupon extends CartCouponToken {
  errors: string[];
}

/** Only the customer's own coupons carry this field, even if it is empty. */
const isOwned = ({ couponToken }: CartCouponToken) => 'userAlias' in (couponToken ?? {});

const applied = (cart: Cart, owned: boolean): AppliedCoupon[] =>
  (cart.cartCouponTokens ?? [])
    .filter((entry) => isOwned(entry) === owned)
    .map((cartCouponToken) => ({
      ...cartCouponToken,
      errors: getCartCouponTokenErrors({ cart, cartCouponToken }),
    }));

const refusalsOf = (failure: unknown) => (failure as ApiError | undefined)?.batchActionErrors ?? [];

function alertEachRefusal(failure: unknown) {
  const refusals = refusalsOf(failure);
  if (!refusals.length) handleFailure(failure);
  for (const refusal of refusals) {
    if (refusals.find(({ code }) => code === refusal.code) === refusal) alertErrorMessage(refusal.message);
  }
}

async function fetchRemindedTokens(id: string, scope: RequestScope): Promise<RemindedToken[]> {
  const { cartDiscountReminders } = await fetchCartDiscountReminders({ id }, scope).catch((failure) => {
    // Reading the cart tells what became of one that is gone.
    if (!CheckoutService.isInvalid(failure)) alertErrorMessage(failure);
    throw failure;
  });
  const discounts = new Map<number | undefined, Coupon['cartDiscount']>();
  for (const { coupons, cartDiscount } of cartDiscountReminders ?? []) {
    for (const coupon of coupons ?? []) discounts.set(coupon.id, cartDiscount);
  }
  if (!discounts.size) return [];
  const { couponTokens } = await fetchCouponTokens({ couponId: [...discounts.keys()] }, scope);
  return couponTokens
    .filter((token) => !isTransferPending(token))
    .map((token) => ({ ...token, cartDiscount: discounts.get(token.coupon?.id) }));
}

/** Promo codes, the customer's coupons, and the coupons that the server suggests. */
export function useCoupons(
  { cart, shipment, latestCart, take, write }: CartWrites,
  { isLoggedIn, onRequestLogin }: { isLoggedIn: boolean; onRequestLogin: () => void },
) {
  const navigator = useNavigator();
  const routeName = useRouteName() ?? 'Checkout';
  const reminders = useRequest((scope) => fetchRemindedTokens(cart.id, scope), {
    enabled: isLoggedIn,
    query: cart.id,
  });

  async function onApplyPromoCode(newToken: string, done?: (succeeded: boolean) => void) {
    const oldToken = applied(latestCart.current, false)[0]?.couponToken?.token;
    const next = await write(
      'couponToken',
      ({ cartId }) => CheckoutService.replaceCouponToken({ cartId, oldToken, newToken }),
      {
        onFailure: alertEachRefusal,
      },
    );
    done?.(Boolean(next));
  }

  const onPressDiscountReminder = useStableCallback(async ({ token }: CouponToken) => {
    const key = 'screens.checkout.modalDialog.discountReminder';
    const buttons = [
      { text: t(`${key}.buttons.apply`), answer: 'continue' as const },
      { text: t(`${key}.buttons.dismiss`), answer: 'cancel' as const, outlined: true },
    ];
    const answer = await showDialog({ title: t(`${key}.title`), html: t(`${key}.html`), buttons }, navigator);
    if (answer !== 'continue' || !token) return;
    await write('couponToken', ({ cartId }) => CheckoutService.addCouponToken({ cartId, token }), {
      onFailure(failure) {
        alertEachRefusal(failure);
        // The coupon may have been used or given away on another phone.
        void reminders.revalidate();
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
    // Guests see the bill of their table, but own no coupons.
    if (!isLoggedIn) return onRequestLogin();
    navigator.navigate('CouponsModal', {
      mode: 'use',
      store: shipment?.inventoryStore as Store | null | undefined,
      cartId: cart.id,
      onApplyCouponTokenSuccess(reply: CartResponse) {
        take(reply);
        // Returning to this screen closes the picker with whatever it has opened.
        navigator.navigate(routeName);
      },
      onRemoveCouponTokenSuccess: take,
    });
  });
  const onPressRemoveCoupon = useStableCallback(async ({ token }: CouponToken) => {
    await write(
      'removeCoupon',
      ({ cartId }) => CheckoutService.removeCouponToken({ cartId, token: token ?? '' }),
      { onFailure: (failure) => handleFailure(refusalsOf(failure)[0]?.message || failure) },
    );
    void reminders.revalidate();
  });

  return {
    ...useMemo(() => ({ promoCodes: applied(cart, false), coupons: applied(cart, true) }), [cart]),
    cartDiscountReminders: useMemo(
      () =>
        reminders.data?.filter(({ id }) => !cart.cartCouponTokens?.some((one) => one.couponToken?.id === id)),
      [reminders.data, cart],
    ),
    onPressDiscountReminder,
    onPressAddPromoCode,
    onPressUseCoupons,
    onPressRemoveCoupon,
  };
}
