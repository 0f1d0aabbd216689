import * as api from '@/api/endpoints/cart';
import { isRejectedByServer } from '@/api/error';
import { hasRequiredArguments } from '@/api/required-arguments';
import { newRequestScope, type RequestScope } from '@/api/scope';
import { ALREADY_HANDLED, CANCELLED, MISSING_ARGUMENT } from '@/core/api-error';
import type { Cart, CartLineProperty, CartShipment } from '@/core/records';
import { type CartResponse, type FetchCartOptions, getCachedCart, writeCart } from './cart-queue';
import { getOptimisticCart, includesChanges } from './optimistic-cart';
import { handleAwaitConfirmOrderAsync } from './pending-order';

interface UpdateCartOptions extends FetchCartOptions {
  cartId: string;
  /** Additional changes. They are sent before the changes that functions such as `addCartItems` create. */
  actions?: api.CartAction[];
  /** Called as soon as the server has accepted the changes, before the app reads the cart again. */
  onAccepted?: () => void;
}

/** A cart line, or a product to add. */
export type CartItem = Omit<Partial<CartLineProperty>, 'quantity'> & {
  /** A string if the quantity comes from a form. */
  quantity?: number | string | null;
  quantityMode?: 'increment' | 'fixed';
  /** Set this to "add" to create a new main line even if the cart already contains the SKU. */
  actionType?: string;
  skuMeasure?: string | null;
  skuMeasureId?: number | null;
};

/** The error code for a cart that is locked by an unpaid order. */
export const AWAITING_PAYMENT_CODE = 20302;
export const NOT_FOUND_CODE = 404;
/** The error codes for carts that are missing, locked by an unpaid order or closed. */
const INVALID_CART_CODES = [NOT_FOUND_CODE, AWAITING_PAYMENT_CODE, 21014, 21015];
const MAX_ATTEMPTS = 3;

/** Returns whether a failure means that the cart can no longer be used. */
export const isCartInvalid = (failure: unknown) =>
  isRejectedByServer(failure) && INVALID_CART_CODES.includes(failure.generalError.code);

/**
 * Asks the customer what to do with the unpaid order that locks the cart. Throws `failure` if no order locks
 * the cart.
 */
async function unlockCart(id: string, failure: unknown, scope: RequestScope) {
  const { cart } = await api.fetchCart({ id }, scope).catch(() => {
    throw failure;
  });
  const { state } = await handleAwaitConfirmOrderAsync(cart.awaitConfirmOrder);
  if (state === 'cancelled') throw ALREADY_HANDLED;
  if (state === 'noAwaitConfirmOrder') throw failure;
}

/**
 * Sends the changes. If an unpaid order locks the cart, retries after the customer has declined the order.
 */
async function sendBatch(id: string, actions: api.CartAction[], scope: RequestScope) {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await api.updateCart({ id, actions, refresh: false }, scope);
    } catch (failure) {
      const isLocked = isRejectedByServer(failure) && failure.generalError.code === AWAITING_PAYMENT_CODE;
      if (attempt === MAX_ATTEMPTS || !isLocked) throw failure;
      await unlockCart(id, failure, scope);
    }
  }
}

/** Reads the cart after a write, with one retry. Returns null if both attempts fail. */
async function readAfterWrite(
  id: string,
  fetchOptions: FetchCartOptions,
  scope: RequestScope,
  attempts = 2,
): Promise<CartResponse | null> {
  try {
    return await api.fetchCart({ ...fetchOptions, id }, scope);
  } catch (failure) {
    // `CANCELLED` means that the customer has signed out. Rethrow it, so that the cart isn't stored.
    if (failure === CANCELLED) throw failure;
    return attempts > 1 && !isRejectedByServer(failure)
      ? readAfterWrite(id, fetchOptions, scope, attempts - 1)
      : null;
  }
}

/**
 * Sends changes in one batch and returns the updated cart. Succeeds even if the cart cannot be read after the
 * server has accepted the changes. If this failed, customers would send the same changes again.
 */
export async function updateCart({
  cartId,
  actions = [],
  onAccepted,
  ...fetchOptions
}: UpdateCartOptions): Promise<CartResponse> {
  if (!hasRequiredArguments('updateCart', [{ actions }])) throw MISSING_ARGUMENT;
  // Use a separate request scope, so that closing the screen doesn't cancel the change.
  const scope = newRequestScope();
  return writeCart(cartId, fetchOptions, async (isSuperseded) => {
    const previousCart = getCachedCart(cartId);
    let updatedCart: Cart;
    try {
      updatedCart = (await sendBatch(cartId, actions, scope)).cart;
    } catch (failure) {
      if (!failure || isRejectedByServer(failure)) throw failure;
      // After a network error, read the cart to find out whether the server has made the changes.
      const response = await readAfterWrite(cartId, fetchOptions, scope);
      if (response && includesChanges(response.cart, actions, previousCart)) return response;
      throw failure;
    }
    onAccepted?.();
    const response = isSuperseded() ? null : await readAfterWrite(cartId, fetchOptions, scope);
    // Write responses have no lines or prices, so apply the changes to the cached cart.
    return response ?? { cart: getOptimisticCart(previousCart ?? updatedCart, actions), isStale: true };
  });
}

const parseQuantity = ({ quantity }: CartItem) =>
  quantity === undefined || quantity === null || quantity === '' ? undefined : Number(quantity);

const COPIED_FIELDS = [
  'id',
  'skuId',
  'productAddonId',
  'identifierUuid',
  'parentIdentifierUuid',
  'groupUuid',
  'customerRemark',
  'skuMeasure',
  'skuMeasureId',
  'placeOrderSequence',
] as const;

const pickLineFields = (item: CartItem): Partial<api.CartLineAction> =>
  Object.fromEntries(COPIED_FIELDS.filter((key) => item[key] !== undefined).map((key) => [key, item[key]]));

export const addCartItems = ({
  items = [],
  actions = [],
  ...batch
}: UpdateCartOptions & { items?: CartItem[] }) =>
  updateCart({
    ...batch,
    actions: [
      ...actions,
      ...items.map(
        (item): api.CartLineAction => ({
          ...pickLineFields(item),
          actionType: item.actionType === 'add' ? 'add_main_cart_line_property' : 'update_cart_line_property',
          quantity: parseQuantity(item),
          quantityMode: item.quantityMode ?? 'increment',
        }),
      ),
    ],
  });

/** Sets the quantities of existing cart lines. A quantity of 0 removes the line, including its add-ons. */
export const updateCartItemQuantity = ({
  items,
  actions = [],
  ...batch
}: UpdateCartOptions & { items: CartItem[] }) =>
  updateCart({
    ...batch,
    actions: [
      ...actions,
      ...items
        .filter(({ id }) => id)
        .map(
          (item): api.CartLineAction => ({
            actionType: 'update_cart_line_property',
            id: item.id,
            skuId: item.skuId ?? item.sku?.id,
            groupUuid: item.groupUuid ?? null,
            identifierUuid: item.identifierUuid ?? null,
            parentIdentifierUuid: item.parentIdentifierUuid ?? null,
            productAddonId: item.productAddonId ?? null,
            quantity: parseQuantity(item),
            quantityMode: 'fixed',
          }),
        ),
    ],
  });

type ShipmentChange = Omit<Extract<api.CartAction, { actionType: 'update_cart_shipment' }>, 'actionType'>;

export const updateCartShipments = ({
  shipments,
  actions = [],
  ...batch
}: UpdateCartOptions & { shipments: (ShipmentChange & Partial<Pick<CartShipment, 'id'>>)[] }) =>
  updateCart({
    ...batch,
    actions: [
      ...actions,
      ...shipments
        .filter(({ id }) => id)
        .map((shipment) => ({ ...shipment, actionType: 'update_cart_shipment' as const })),
    ],
  });
