import type { RequestScope } from '@/api/scope';
import { updateCheckoutCopyAction } from '@/core/actions';
import { isDeepEqual } from '@/core/json';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import { CheckoutService } from './checkout-service';

/**
 * Returns a string that changes when the cart's products or coupons change, or when the customer selects
 * another order method or store. If `hasAddress` is true, it also changes when they select another address.
 */
function serializeCartContent({ cartLineProperties, cartCouponTokens }: Cart, hasAddress: boolean) {
  const { code, store, deliveryAddress } = OrderMethodService.getOrderMethod();
  const lines = (cartLineProperties ?? []).map((line) => [line.id, line.quantity, line.customerRemark]);
  const cartCouponTokenIds = (cartCouponTokens ?? []).map(({ id }) => id);
  return JSON.stringify([code, store?.id, hasAddress && deliveryAddress?.id, lines, cartCouponTokenIds]);
}

const getCouponTokenIds = ({ cartCouponTokens }: Cart) =>
  (cartCouponTokens ?? []).flatMap(({ couponToken }) => couponToken?.id ?? []);

const findLatestCopy = ({ id }: Cart) => stateStore.getState().cart.checkoutCopies[id];

/**
 * Stores the ID of the cart copy that checkout edits, so that the copy can be reused even after a restart.
 * The copy contains promo codes, a courier and dates that the cart doesn't have.
 */
export function saveCheckoutCopy(cart: Cart, copy: Cart) {
  const newCopy = {
    id: copy.id,
    content: serializeCartContent(cart, Boolean(getAddressId(copy))),
    couponTokenIds: getCouponTokenIds(copy),
  };
  // Update the Redux store only if the copy has changed. Each update saves all carts, which could overwrite
  // products that another tab has just added.
  if (!isDeepEqual(newCopy, findLatestCopy(cart)))
    stateStore.dispatch(updateCheckoutCopyAction(cart.id, newCopy));
}

const getAddressId = ({ cartShipments }: Cart) => cartShipments?.[0]?.deliveryAddressId;

/** Returns whether a copy would ship to a previous default address that the customer has not selected. */
function hasOutdatedAddress(cart: Cart, copy: Cart) {
  const { deliveryAddresses } = stateStore.getState().userProfile;
  const primaryAddress = deliveryAddresses.find(({ isPrimary }) => isPrimary);
  const selectedAddressId = OrderMethodService.getOrderMethod().deliveryAddress?.id || getAddressId(cart);
  return Boolean(
    primaryAddress && !selectedAddressId && getAddressId(copy) && getAddressId(copy) !== primaryAddress.id,
  );
}

/**
 * Returns the stored copy if the cart has not changed since it was copied and the server still accepts the
 * copy.
 */
export async function findCheckoutCopy(cart: Cart, scope?: RequestScope): Promise<Cart | undefined> {
  const latestCopy = findLatestCopy(cart);
  // A copy without an address, such as for a pickup at a store, stays valid if the selected address changes.
  const hadNoAddress = latestCopy?.content === serializeCartContent(cart, false);
  if (!hadNoAddress && latestCopy?.content !== serializeCartContent(cart, true)) return undefined;
  try {
    const { cart: copy } = await CheckoutService.findIsolatedCart(latestCopy.id, scope);
    // The server may have added an address after the customer had left the checkout.
    const isOutdated = hadNoAddress ? getAddressId(copy) : hasOutdatedAddress(cart, copy);
    return isOutdated ? undefined : copy;
  } catch (failure) {
    if (!CheckoutService.isInvalid(failure)) throw failure;
  }
}

/** Returns whether the cart's previous checkout copy had a coupon or promo code that the new copy lacks. */
export function hasDroppedCodes(cart: Cart, copy: Cart) {
  const newTokenIds = getCouponTokenIds(copy);
  return Boolean(findLatestCopy(cart)?.couponTokenIds.some((id) => !newTokenIds.includes(id)));
}
