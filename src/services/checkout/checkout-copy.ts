import type { RequestScope } from '@/api/scope';
import { updateCheckoutCopyAction } from '@/core/actions';
import { isDeepEqual } from '@/core/json';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import type { CheckoutCopy } from '@/core/store/cart';
import { changeOrderLocation, getDeliveryTypeCode } from '../cart/cart-order-method';
import { CheckoutService, type ShipmentChange } from './checkout-service';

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

function getOrderMethodKey() {
  const { code, store } = OrderMethodService.getOrderMethod();
  return [code, store?.id].join();
}

const getCouponTokenIds = ({ cartCouponTokens }: Cart) =>
  (cartCouponTokens ?? []).flatMap(({ couponToken }) => couponToken?.id ?? []);

const findLatestCopy = ({ id }: Cart) => stateStore.getState().cart.checkoutCopies[id];

const hasInvoice = ({ meta }: Cart) => Boolean(meta?.twInvoiceType);

function getDelivery({ availableDeliveryTypes, cartShipments }: Cart): ShipmentChange {
  const { deliveryType, deliveryTypeId, pickupStore, pickupStoreId } = cartShipments?.[0] ?? {};
  // Look up the delivery type by its ID, because cart copies only contain the IDs.
  const availableType = availableDeliveryTypes?.find(({ id }) => id === deliveryTypeId);
  return {
    deliveryType: getDeliveryTypeCode(deliveryType ?? availableType),
    pickupStoreId: pickupStore?.id ?? pickupStoreId,
  };
}

function hasDelivery(cart: Cart, { deliveryType, pickupStoreId }: ShipmentChange) {
  const delivery = getDelivery(cart);
  return (
    delivery.deliveryType === deliveryType && (!pickupStoreId || delivery.pickupStoreId === pickupStoreId)
  );
}

/**
 * Returns the delivery type and pickup store if the customer has selected them at checkout, even while they are
 * still being saved. Returns `undefined` if the cart already had them, or if there is no other delivery type.
 */
function getSelectedDelivery(
  cart: Cart,
  copy: Cart,
  { deliveryType, pickupStoreId }: ShipmentChange,
): CheckoutCopy['delivery'] {
  if (!deliveryType || copy.availableDeliveryTypes?.length === 1) return undefined;
  // Until a new delivery type is saved, the copy has the store of the previous one.
  const hasStore = pickupStoreId && hasDelivery(copy, { deliveryType });
  const delivery = { deliveryType, ...(hasStore && { pickupStoreId }) };
  return hasDelivery(cart, delivery) ? undefined : delivery;
}

/**
 * Stores the ID of the cart copy that checkout edits, so that the copy can be reused even after a restart.
 * The copy contains promo codes, a courier and dates that the cart doesn't have. Also stores the
 * customer's `selection`, so that a new copy can have it too. Without `selection`, keeps the stored selection.
 */
export function saveCheckoutCopy(cart: Cart, copy: Cart, selection?: ShipmentChange) {
  const previousCopy = findLatestCopy(cart);
  const delivery = selection ? getSelectedDelivery(cart, copy, selection) : previousCopy?.delivery;
  const isSelectionUnchanged =
    !selection || (previousCopy?.id === copy.id && isDeepEqual(previousCopy.delivery, delivery));
  const newCopy = {
    id: copy.id,
    content: serializeCartContent(cart, Boolean(getAddressId(copy))),
    couponTokenIds: getCouponTokenIds(copy),
    hasInvoice: hasInvoice(copy),
    delivery,
    // A link can select another order method while the checkout is open. Keep the previous order method, so
    // that the selection counts as outdated.
    orderMethodKey: isSelectionUnchanged ? previousCopy?.orderMethodKey : getOrderMethodKey(),
  };
  // Update the Redux store only if the copy has changed. Each update saves all carts, which could overwrite
  // products that another tab has just added.
  if (!isDeepEqual(newCopy, previousCopy)) stateStore.dispatch(updateCheckoutCopyAction(cart.id, newCopy));
}

/**
 * Saves the address or store that the customer has selected at checkout in the order method. Selections in the
 * stored copies stay valid, because the customer hasn't selected another order method.
 */
export function changeLocationAtCheckout(location: Parameters<typeof changeOrderLocation>[0]) {
  const previousKey = getOrderMethodKey();
  changeOrderLocation(location);
  const orderMethodKey = getOrderMethodKey();
  if (orderMethodKey === previousKey) return;
  for (const [cartId, copy] of Object.entries(stateStore.getState().cart.checkoutCopies)) {
    if (copy?.orderMethodKey === previousKey)
      stateStore.dispatch(updateCheckoutCopyAction(cartId, { ...copy, orderMethodKey }));
  }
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

/** Returns whether the cart's previous checkout copy had an invoice that the new copy lacks. */
export const hasDroppedInvoice = (cart: Cart, copy: Cart) =>
  Boolean(findLatestCopy(cart)?.hasInvoice) && !hasInvoice(copy);

/**
 * Returns the change that selects the delivery type and pickup store of the cart's previous checkout copy.
 * Returns `undefined` if the new copy already has them, or if the customer has selected another order method
 * or store since then.
 */
export function getDeliveryToRestore(cart: Cart, copy: Cart): ShipmentChange | undefined {
  const { delivery, orderMethodKey } = findLatestCopy(cart) ?? {};
  const isOutdated = orderMethodKey !== getOrderMethodKey();
  return !delivery || isOutdated || hasDelivery(copy, delivery) ? undefined : delivery;
}
