import { fetchAvailableCourierServices } from '@/api/endpoints/shipments';
import { isRejectedByServer } from '@/api/error';
import { prefetch } from '@/api/prefetch';
import type { RequestScope } from '@/api/scope';
import { ALREADY_HANDLED, type ApiError } from '@/core/api-error';
import { t } from '@/core/locale';
import type { Cart } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import type { CartResponse } from '@/services/cart/cart-queue';
import { CartService } from '@/services/cart/cart-service';
import { AWAITING_PAYMENT_CODE } from '@/services/cart/cart-writes';
import {
  findCheckoutCopy,
  getDeliveryToRestore,
  hasDroppedCodes,
  hasDroppedInvoice,
} from '@/services/checkout/checkout-copy';
import { CheckoutService } from '@/services/checkout/checkout-service';
import { canLoadCouriers } from './checkout-rules';

const OUTDATED_CHECKSUM_CODE = 30102;

/**
 * Handles an unpaid order that locks the table's cart. The diner who started the payment can pay or cancel
 * the order. Other diners only see that a payment is in progress. Throws `ALREADY_HANDLED` if the checkout
 * can't continue.
 */
export async function resolveUnpaidTableOrder(id: string, scope: RequestScope) {
  const { cart } = await CartService.findCart(id, {}, scope);
  const { state } = await CartService.handleAwaitConfirmOrderAsync(cart.awaitConfirmOrder);
  if (state === 'cancelled') throw ALREADY_HANDLED;
}

async function createCartCopy(sourceCart: Cart | undefined, isShared: boolean, scope: RequestScope) {
  try {
    return await CheckoutService.createIsolatedCart(sourceCart ?? {}, scope);
  } catch (failure) {
    if (!sourceCart || !isShared) throw failure;
    const errorCode = (failure as ApiError | undefined)?.generalError?.code;
    if (errorCode === AWAITING_PAYMENT_CODE) await resolveUnpaidTableOrder(sourceCart.id, scope);
    else if (errorCode !== OUTDATED_CHECKSUM_CODE) throw failure;
    // Copy the latest cart instead, since other diners may have changed it in the meantime.
    const { cart } = await CartService.findCart(sourceCart.id, { schemaType: 'dineIn' }, scope);
    return CheckoutService.createIsolatedCart(cart, scope);
  }
}

interface IsolateCartOptions {
  /** Whether other diners share the cart. If so, a saved copy may be outdated and is not reused. */
  isShared: boolean;
  /** Whether the previous copy was invalid and must be replaced. */
  isReplacement?: boolean;
}

/**
 * Selects the delivery type and pickup store of the previous cart copy again. Asks the customer to check the
 * order if this fails, or if the new copy lacks the previous copy's invoice.
 */
async function restoreSelections(
  sourceCart: Cart,
  copy: Cart,
  { isReplacement }: IsolateCartOptions,
  scope: RequestScope,
): Promise<CartResponse> {
  let response: CartResponse = { cart: copy };
  const payload = getDeliveryToRestore(sourceCart, copy);
  const isTypeAvailable = copy.availableDeliveryTypes?.some(({ code }) => code === payload?.deliveryType);
  let needsCheck = hasDroppedInvoice(sourceCart, copy) || Boolean(payload && !isTypeAvailable);
  if (payload && isTypeAvailable) {
    const ids = { cartId: copy.id, shipmentId: copy.cartShipments?.[0]?.id };
    try {
      response = await CheckoutService.setDeliveryMethod({ ...ids, payload });
    } catch (failure) {
      needsCheck = true;
      // Reload the copy if there was no response, because the server may have saved the selections anyway.
      if (!isRejectedByServer(failure)) response = { cart: copy, isStale: true };
    }
  }
  // Skip the alert after an invalid copy, because the screen shows the same text in a dialog.
  if (needsCheck && !isReplacement && !scope.isClosed())
    alertErrorMessage(t('screens.checkout.modalDialog.checkChoices.html'));
  return response;
}

async function findOrCreateCartCopy(
  sourceCart: Cart | undefined,
  options: IsolateCartOptions,
  scope: RequestScope,
): Promise<CartResponse> {
  const { isShared, isReplacement } = options;
  if (sourceCart?.state === 'isolated') return CheckoutService.findIsolatedCart(sourceCart.id, scope);
  const savedCopy =
    sourceCart && !isShared && !isReplacement ? await findCheckoutCopy(sourceCart, scope) : undefined;
  if (savedCopy) return { cart: savedCopy };
  const { cart } = await createCartCopy(sourceCart, isShared, scope);
  if (!sourceCart) return { cart };
  if (hasDroppedCodes(sourceCart, cart)) alertErrorMessage(t('screens.checkout.codesDropped'));
  return restoreSelections(sourceCart, cart, options, scope);
}

/**
 * Prefetches the couriers while the cart is still reloading. Call this once the server has saved the delivery
 * address, because the couriers depend on it.
 */
function prefetchCouriers({ cartShipments }: Cart) {
  const shipment = cartShipments?.[0];
  if (!shipment || !canLoadCouriers(shipment, true)) return;
  // Ignore a failure here, because the screen shows its own error if the couriers can't be loaded.
  prefetch(`couriers ${shipment.id}`, (scope) =>
    fetchAvailableCourierServices({ id: shipment.id }, scope),
  ).catch(() => {});
}

/**
 * Returns a cart copy for the checkout, with the default addresses. Rejects only if the cart can't be copied.
 */
export async function isolateCart(
  sourceCart: Cart | undefined,
  options: IsolateCartOptions,
  scope: RequestScope,
): Promise<CartResponse> {
  const copyResponse = await findOrCreateCartCopy(sourceCart, options, scope);
  const { cart, isStale } = copyResponse;
  try {
    const response = await CheckoutService.setDefaultDeliveryAndBillingAddress({
      cartId: cart.id,
      // A stale copy may lack the restored delivery type. Let the screen reload the copy, add the delivery
      // address and load the couriers.
      shipments: isStale ? [] : (cart.cartShipments ?? []),
      billingAddressId: cart.billingAddressId,
      onAccepted: isStale ? undefined : () => prefetchCouriers(cart),
    });
    // If the cart could not be reloaded, the response may lack lines and prices. Return the original copy
    // instead.
    return response.isStale ? { cart, isStale: true } : response;
  } catch (failure) {
    if (!scope.isClosed()) alertErrorMessage(failure);
    // Mark the copy as stale if there was no response, because the addresses may have been saved anyway.
    return failure && !isRejectedByServer(failure) ? { cart, isStale: true } : copyResponse;
  }
}
