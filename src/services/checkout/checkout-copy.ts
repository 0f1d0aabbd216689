import type { RequestScope } from '@/api/scope';
import { updateCheckoutCopyAction } from '@/core/actions';
import { isDeepEqual } from '@/core/json';
import { OrderMethodService } from '@/core/order-method';
import type { Cart } from '@/core/records';
import { stateStore } from '@/core/store';
import type { CheckoutCopy } from '@/core/store/cart';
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

const getCouponTokenIds = ({ cartCouponTokens }: Cart) =>
  (cartCouponTokens ?? []).flatMap(({ couponToken }) => couponToken?.id ?? []);

const findLatestCopy = ({ id }: Cart) => stateStore.getState().cart.checkoutCopies[id];

const hasInvoice = ({ meta }: Cart) => Boolean(meta?.twInvoiceType);

function getOrderMethodKey() {
  const { code, store } = OrderMethodService.getOrderMethod();
  return [code, store?.id].join();
}

/** Returns the code of a copy's delivery type. The shipment only contains the ID, but changes need the code. */
const findDeliveryTypeCode = ({ availableDeliveryTypes, cartShipments }: Cart) =>
  availableDeliveryTypes?.find(({ id }) => id === cartShipments?.[0]?.deliveryTypeId)?.code;

/**
 * Returns the selected delivery type and pickup store, even while they are still being saved in the copy.
 * Returns `undefined` if the copy offers only one delivery type, because the customer hasn't selected it.
 */
function getSelectedDelivery(
  cart: Cart,
  copy: Cart,
  { deliveryType, pickupStoreId }: ShipmentChange,
): CheckoutCopy['delivery'] {
  if (!deliveryType || copy.availableDeliveryTypes?.length === 1) return undefined;
  // Until a new delivery type is saved, the copy has the store of the previous one.
  const storeId = (deliveryType === findDeliveryTypeCode(copy) && pickupStoreId) || undefined;
  const previousCopy = findLatestCopy(cart);
  const previousDelivery = previousCopy?.id === copy.id ? previousCopy.delivery : undefined;
  const isSelectionUnchanged =
    previousDelivery?.deliveryType === deliveryType && previousDelivery.pickupStoreId === storeId;
  // Keep the order method of the time of the selection, because a link can change it while the checkout is
  // open. But use the new one if it has the pickup store, because checkout also saves that store there.
  const isOrderMethodStore = storeId && storeId === OrderMethodService.getOrderMethod().store?.id;
  if (isSelectionUnchanged && !isOrderMethodStore) return previousDelivery;
  return { deliveryType, pickupStoreId: storeId, orderMethodKey: getOrderMethodKey() };
}

/**
 * Stores the ID of the cart copy that checkout edits, so that the copy can be reused even after a restart.
 * The copy contains promo codes, a courier and dates that the cart doesn't have. Also stores the
 * customer's `selection`, so that a new copy can have it too.
 */
export function saveCheckoutCopy(cart: Cart, copy: Cart, selection: ShipmentChange = {}) {
  const newCopy = {
    id: copy.id,
    content: serializeCartContent(cart, Boolean(getAddressId(copy))),
    couponTokenIds: getCouponTokenIds(copy),
    hasInvoice: hasInvoice(copy),
    delivery: getSelectedDelivery(cart, copy, selection),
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

/** Returns whether the cart's previous checkout copy had an invoice that the new copy lacks. */
export const hasDroppedInvoice = (cart: Cart, copy: Cart) =>
  Boolean(findLatestCopy(cart)?.hasInvoice) && !hasInvoice(copy);

/**
 * Returns the change that selects the delivery type and pickup store of the cart's previous checkout copy.
 * Returns `undefined` if the new copy already has them, or if the customer has selected another order method
 * or store since then.
 */
export function getDeliveryToRestore(cart: Cart, copy: Cart): ShipmentChange | undefined {
  const previousDelivery = findLatestCopy(cart)?.delivery;
  if (previousDelivery?.orderMethodKey !== getOrderMethodKey()) return undefined;
  const { deliveryType, pickupStoreId } = previousDelivery;
  const isUnchanged =
    deliveryType === findDeliveryTypeCode(copy) &&
    (!pickupStoreId || pickupStoreId === copy.cartShipments?.[0]?.pickupStoreId);
  return isUnchanged ? undefined : { deliveryType, pickupStoreId };
}
