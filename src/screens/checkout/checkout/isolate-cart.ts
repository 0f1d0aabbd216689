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
import { findCheckoutCopy, hasDroppedCodes } from '@/services/checkout/checkout-copy';
import { CheckoutService } from '@/services/checkout/checkout-service';
import { offersCouriers } from './checkout-rules';

const OLD_CHECKSUM = 30102;

/** A table has no cart screen, so its bill is where a payer gives up an unfinished payment or others hear of it. */
export async function freeTableCart(id: string, scope: RequestScope) {
  const { cart } = await CartService.findCart(id, {}, scope);
  const { state } = await CartService.handleAwaitConfirmOrderAsync(cart.awaitConfirmOrder);
  if (state === 'cancelled') throw ALREADY_HANDLED;
}

async function createCopy(source: Cart | undefined, isShared: boolean, scope: RequestScope) {
  try {
    return await CheckoutService.createIsolatedCart(source ?? {}, scope);
  } catch (failure) {
    if (!source || !isShared) throw failure;
    const code = (failure as ApiError | undefined)?.generalError?.code;
    if (code === AWAITING_PAYMENT_CODE) await freeTableCart(source.id, scope);
    else if (code !== OLD_CHECKSUM) throw failure;
    // Others at the table change its cart all the time, and the customer has come to see it as it is now.
    const { cart } = await CartService.findCart(source.id, { schemaType: 'dineIn' }, scope);
    return CheckoutService.createIsolatedCart(cart, scope);
  }
}

interface Isolation {
  /** Others at the table may have paid or ordered since the last copy was made. */
  isShared: boolean;
  /** The last copy has turned out to be invalid. */
  isRenewal?: boolean;
}

async function isolate(source: Cart | undefined, { isShared, isRenewal }: Isolation, scope: RequestScope) {
  if (source?.state === 'isolated') return CheckoutService.findIsolatedCart(source.id, scope);
  const kept = source && !isShared && !isRenewal ? await findCheckoutCopy(source, scope) : undefined;
  if (kept) return { cart: kept };
  const reply = await createCopy(source, isShared, scope);
  if (source && hasDroppedCodes(source, reply.cart)) alertErrorMessage(t('screens.checkout.codesDropped'));
  return reply;
}

/** The couriers need the address on the server but not the cart's read, so both requests go side by side. */
function prefetchCouriers({ cartShipments }: Cart) {
  const shipment = cartShipments?.[0];
  if (!shipment || !offersCouriers(shipment, true)) return;
  // After a failure the screen asks again and reports it.
  prefetch(`couriers ${shipment.id}`, (scope) =>
    fetchAvailableCourierServices({ id: shipment.id }, scope),
  ).catch(() => {});
}

/** Makes the copy that checkout edits and fills in the default addresses. Only a failed copy is a failure. */
export async function isolateCart(
  source: Cart | undefined,
  isolation: Isolation,
  scope: RequestScope,
): Promise<CartResponse> {
  const { cart } = await isolate(source, isolation, scope);
  try {
    const reply = await CheckoutService.setDefaultDeliveryAndBillingAddress({
      cartId: cart.id,
      shipments: cart.cartShipments ?? [],
      billingAddressId: cart.billingAddressId,
      onStored: () => prefetchCouriers(cart),
    });
    // The reply to the write has no lines, so without the read after it the copy itself is shown.
    return reply.isStale ? { cart, isStale: true } : reply;
  } catch (failure) {
    if (!scope.isClosed()) alertErrorMessage(failure);
    // Without a reply the addresses may have been stored all the same.
    return failure && !isRejectedByServer(failure) ? { cart, isStale: true } : { cart };
  }
}
