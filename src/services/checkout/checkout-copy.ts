import type { RequestScope } from '@/api/scope';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { lastKnownCart } from '../cart/cart-queue';
import { CheckoutService } from './checkout-service';

/** The copy that checkout edited last. It holds codes, courier and dates that the shopping cart does not. */
let latest: { cartId: string; content: string; copyId: string } | undefined;

/** What the customer has put into a cart and chosen for it. */
function contentOf({ cartLineProperties, cartCouponTokens }: Cart) {
  const { code, store, deliveryAddress } = OrderMethodService.getOrderMethod();
  const lines = (cartLineProperties ?? []).map((line) => [line.id, line.quantity, line.customerRemark]);
  const coupons = (cartCouponTokens ?? []).map(({ id }) => id);
  return JSON.stringify([code, store?.id, deliveryAddress?.id, lines, coupons]);
}

export function rememberCopy(cart: Cart, copyId: string) {
  latest = { cartId: cart.id, content: contentOf(cart), copyId };
}

export const forgetCopy = () => {
  latest = undefined;
};

/** The copy that was made of an unchanged cart, as long as the server takes it. */
export async function findCopy(cart: Cart, scope?: RequestScope): Promise<Cart | undefined> {
  if (latest?.cartId !== cart.id || latest.content !== contentOf(cart)) return undefined;
  try {
    return (await CheckoutService.findIsolatedCart(latest.copyId, scope)).cart;
  } catch (failure) {
    if (!CheckoutService.isInvalid(failure)) throw failure;
  }
}

/** Whether the last copy of this cart had a coupon or promo code that a new one lacks. */
export function hasLostCodes(cart: Cart, copy: Cart) {
  const before = latest?.cartId === cart.id ? lastKnownCart(latest.copyId)?.cartCouponTokens : undefined;
  const held = copy.cartCouponTokens?.map(({ couponToken }) => couponToken?.id);
  return Boolean(before?.some(({ couponToken }) => !held?.includes(couponToken?.id)));
}
