import type { RequestScope } from '@/api/scope';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { lastKnownCart } from '../cart/cart-queue';
import { CheckoutService } from './checkout-service';

/** The copy of each cart that checkout edited last. It holds codes, courier and dates that the cart does not. */
const copies = new Map<string, { content: string; copyId: string }>();

/** What the customer has put into a cart and chosen for it. */
function contentOf({ cartLineProperties, cartCouponTokens }: Cart) {
  const { code, store, deliveryAddress } = OrderMethodService.getOrderMethod();
  const lines = (cartLineProperties ?? []).map((line) => [line.id, line.quantity, line.customerRemark]);
  const coupons = (cartCouponTokens ?? []).map(({ id }) => id);
  return JSON.stringify([code, store?.id, deliveryAddress?.id, lines, coupons]);
}

export function rememberCopy(cart: Cart, copyId: string) {
  copies.set(cart.id, { content: contentOf(cart), copyId });
}

export const forgetCopy = (cart?: Cart) => copies.delete(cart?.id ?? '');

/** The copy that was made of an unchanged cart, as long as the server takes it. */
export async function findCopy(cart: Cart, scope?: RequestScope): Promise<Cart | undefined> {
  const latest = copies.get(cart.id);
  if (latest?.content !== contentOf(cart)) return undefined;
  try {
    return (await CheckoutService.findIsolatedCart(latest.copyId, scope)).cart;
  } catch (failure) {
    if (!CheckoutService.isInvalid(failure)) throw failure;
  }
}

/** Whether the last copy of this cart had a coupon or promo code that a new one lacks. */
export function hasLostCodes(cart: Cart, copy: Cart) {
  const before = lastKnownCart(copies.get(cart.id)?.copyId ?? '')?.cartCouponTokens;
  const held = copy.cartCouponTokens?.map(({ couponToken }) => couponToken?.id);
  return Boolean(before?.some(({ couponToken }) => !held?.includes(couponToken?.id)));
}
