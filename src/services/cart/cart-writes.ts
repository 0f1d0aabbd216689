import * as api from '@/api/endpoints/cart';
import { isRejectedByServer } from '@/api/error';
import { hasRequiredArguments } from '@/api/required-arguments';
import { newRequestScope, type RequestScope } from '@/api/scope';
import { ALREADY_HANDLED, CANCELLED, MISSING_ARGUMENT } from '@/core/api-error';
import type { Cart, CartLineProperty, CartShipment } from '@/core/records';
import { handleAwaitConfirmOrderAsync } from './awaiting-order';
import { type CartResponse, type CartView, getCachedCart, writeCart } from './cart-queue';
import { expectedCart, showsBatch } from './expected-cart';

interface Batch extends CartView {
  cartId: string;
  /** Sent before what the call itself makes. */
  actions?: api.CartAction[];
  /** Called when the server has taken the batch, for requests that need not wait for the read after it. */
  onStored?: () => void;
}

/** A cart line, or one to be added. */
export type CartItem = Omit<Partial<CartLineProperty>, 'quantity'> & {
  /** Forms give it as text. */
  quantity?: number | string | null;
  quantityMode?: 'increment' | 'fixed';
  /** "add" asks for a new main line. */
  actionType?: string;
  skuMeasure?: string | null;
  skuMeasureId?: number | null;
};

/** An order made from the cart waits for its payment. */
export const AWAITING_PAYMENT_CODE = 20302;
export const NOT_FOUND = 404;
/** Not found, held by an order that waits for its payment, or closed in another way. */
const INVALID_CART = [NOT_FOUND, AWAITING_PAYMENT_CODE, 21014, 21015];
const ATTEMPTS = 3;

/** Whether a failure says that the cart can no longer be used. */
export const isCartInvalid = (failure: unknown) =>
  isRejectedByServer(failure) && INVALID_CART.includes(failure.generalError.code);

/** Asks the customer to decline the order that locks the cart; fails with `failure` when there is none. */
async function freeCart(id: string, failure: unknown, scope: RequestScope) {
  const { cart } = await api.fetchCart({ id }, scope).catch(() => {
    throw failure;
  });
  const { state } = await handleAwaitConfirmOrderAsync(cart.awaitConfirmOrder);
  if (state === 'cancelled') throw ALREADY_HANDLED;
  if (state === 'noAwaitConfirmOrder') throw failure;
}

/** Sends a batch, and again only after the server has refused it for an order that is declined now. */
async function sendBatch(id: string, actions: api.CartAction[], scope: RequestScope) {
  for (let attempt = 1; ; attempt += 1) {
    try {
      return await api.updateCart({ id, actions, refresh: false }, scope);
    } catch (failure) {
      const isHeld = isRejectedByServer(failure) && failure.generalError.code === AWAITING_PAYMENT_CODE;
      if (attempt === ATTEMPTS || !isHeld) throw failure;
      await freeCart(id, failure, scope);
    }
  }
}

/** The read after a write, with a second try; null when the cart cannot be read. */
async function readBack(
  id: string,
  view: CartView,
  scope: RequestScope,
  tries = 2,
): Promise<CartResponse | null> {
  try {
    return await api.fetchCart({ ...view, id }, scope);
  } catch (failure) {
    // The customer has signed out, and the cart is no longer theirs to store.
    if (failure === CANCELLED) throw failure;
    return tries > 1 && !isRejectedByServer(failure) ? readBack(id, view, scope, tries - 1) : null;
  }
}

/**
 * Sends changes as one batch and returns the updated cart. An accepted batch counts as a success even when
 * the read fails, or the customer would send it again.
 */
export async function updateCart({ cartId, actions = [], onStored, ...view }: Batch): Promise<CartResponse> {
  if (!hasRequiredArguments('updateCart', [{ actions }])) throw MISSING_ARGUMENT;
  // A change goes through, whatever screen closes meanwhile.
  const scope = newRequestScope();
  return writeCart(cartId, view, async (isOvertaken) => {
    const before = getCachedCart(cartId);
    let written: Cart;
    try {
      written = (await sendBatch(cartId, actions, scope)).cart;
    } catch (failure) {
      if (!failure || isRejectedByServer(failure)) throw failure;
      // Only the reply may have been lost.
      const reply = await readBack(cartId, view, scope);
      if (reply && showsBatch(reply.cart, actions, before)) return reply;
      throw failure;
    }
    onStored?.();
    const reply = isOvertaken() ? null : await readBack(cartId, view, scope);
    // The reply to a write comes without lines and prices.
    return reply ?? { cart: expectedCart(before ?? written, actions), isStale: true };
  });
}

const quantityOf = ({ quantity }: CartItem) =>
  quantity === undefined || quantity === null || quantity === '' ? undefined : Number(quantity);

const COPIED = [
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

const given = (item: CartItem): Partial<api.LineAction> =>
  Object.fromEntries(COPIED.filter((key) => item[key] !== undefined).map((key) => [key, item[key]]));

export const addCartItems = ({ items = [], actions = [], ...batch }: Batch & { items?: CartItem[] }) =>
  updateCart({
    ...batch,
    actions: [
      ...actions,
      ...items.map(
        (item): api.LineAction => ({
          ...given(item),
          actionType: item.actionType === 'add' ? 'add_main_cart_line_property' : 'update_cart_line_property',
          quantity: quantityOf(item),
          quantityMode: item.quantityMode ?? 'increment',
        }),
      ),
    ],
  });

/** Sets the quantities of lines that are in the cart; 0 removes a main line with its add-ons. */
export const updateCartItemQuantity = ({ items, actions = [], ...batch }: Batch & { items: CartItem[] }) =>
  updateCart({
    ...batch,
    actions: [
      ...actions,
      ...items
        .filter(({ id }) => id)
        .map(
          (item): api.LineAction => ({
            actionType: 'update_cart_line_property',
            id: item.id,
            skuId: item.skuId ?? item.sku?.id,
            groupUuid: item.groupUuid ?? null,
            identifierUuid: item.identifierUuid ?? null,
            parentIdentifierUuid: item.parentIdentifierUuid ?? null,
            productAddonId: item.productAddonId ?? null,
            quantity: quantityOf(item),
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
}: Batch & { shipments: (ShipmentChange & Partial<Pick<CartShipment, 'id'>>)[] }) =>
  updateCart({
    ...batch,
    actions: [
      ...actions,
      ...shipments
        .filter(({ id }) => id)
        .map((shipment) => ({ ...shipment, actionType: 'update_cart_shipment' as const })),
    ],
  });
