import type { RequestScope } from '@/api/scope';
import { updateCheckoutCopyAction } from '@/core/actions';
import { isDeepEqual } from '@/core/json';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { CheckoutService } from './checkout-service';

/** What the customer has put into a cart and chosen for it. */
function contentOf({ cartLineProperties, cartCouponTokens }: Cart) {
  const { code, store, deliveryAddress } = OrderMethodService.getOrderMethod();
  const lines = (cartLineProperties ?? []).map((line) => [line.id, line.quantity, line.customerRemark]);
  const coupons = (cartCouponTokens ?? []).map(({ id }) => id);
  return JSON.stringify([code, store?.id, deliveryAddress?.id, lines, coupons]);
}

const couponTokenIdsOf = ({ cartCouponTokens }: Cart) =>
  (cartCouponTokens ?? []).flatMap(({ couponToken }) => couponToken?.id ?? []);

const latestCopyOf = ({ id }: Cart) => stateStore.getState().cart.checkoutCopies[id];

/** Keeps the copy that checkout edits, also for the next start. It holds codes, courier and dates that the cart does not. */
export function saveCheckoutCopy(cart: Cart, copy: Cart) {
  const latest = { id: copy.id, content: contentOf(cart), couponTokenIds: couponTokenIdsOf(copy) };
  // Whatever is stored without need could replace what another tab has just put into the cart.
  if (!isDeepEqual(latest, latestCopyOf(cart)))
    stateStore.dispatch(updateCheckoutCopyAction(cart.id, latest));
}

const addressIdOf = ({ cartShipments }: Cart) => cartShipments?.[0]?.deliveryAddressId;

/** Whether a copy would go to an earlier default address, which nobody has chosen for it. */
function isForOldDefault(cart: Cart, copy: Cart) {
  const { deliveryAddresses } = stateStore.getState().userProfile;
  const primary = deliveryAddresses.find(({ isPrimary }) => isPrimary);
  const isChosen = OrderMethodService.getOrderMethod().deliveryAddress?.id || addressIdOf(cart);
  return Boolean(primary && !isChosen && addressIdOf(copy) && addressIdOf(copy) !== primary.id);
}

/** The copy that was made of an unchanged cart, as long as the server takes it. */
export async function findCheckoutCopy(cart: Cart, scope?: RequestScope): Promise<Cart | undefined> {
  const latest = latestCopyOf(cart);
  if (latest?.content !== contentOf(cart)) return undefined;
  try {
    const { cart: copy } = await CheckoutService.findIsolatedCart(latest.id, scope);
    return isForOldDefault(cart, copy) ? undefined : copy;
  } catch (failure) {
    if (!CheckoutService.isInvalid(failure)) throw failure;
  }
}

/** Whether the last copy of this cart had a coupon or promo code that a new one lacks. */
export function hasDroppedCodes(cart: Cart, copy: Cart) {
  const held = couponTokenIdsOf(copy);
  return Boolean(latestCopyOf(cart)?.couponTokenIds.some((id) => !held.includes(id)));
}
