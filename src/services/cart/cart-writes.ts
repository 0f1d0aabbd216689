import * as api from '@/api/endpoints/cart';
import { hasAll } from '@/api/required';
import { newRequestScope } from '@/api/scope';
import { ALREADY_HANDLED, MISSING_ARGUMENT } from '@/core/api-error';
import type { CartLineProperty, CartShipment, Json } from '@/core/records';
import { handleAwaitConfirmOrderAsync } from './awaiting-order';
import { answerInTime, type CartReply, type CartView, writeCart } from './cart-queue';

interface Batch extends CartView {
  cartId: string;
  /** Sent before what the call itself makes. */
  actions?: api.CartAction[];
}

/** A line of the cart, or one that is to come into it. */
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
const AWAITING_PAYMENT = 20302;
const NO_REPLY = 0;
const ATTEMPTS = 3;

const codeOf = (failure: Json): number | undefined => failure?.generalError?.code;

/** Asks the customer to give up the order that holds the cart; fails with `failure` when there is none. */
async function freeCart(id: string, failure: unknown) {
  const { cart } = await answerInTime(api.fetchCart({ id })).catch(() => {
    throw failure;
  });
  const { state } = await handleAwaitConfirmOrderAsync(cart.awaitConfirmOrder);
  if (state === 'cancelled') throw ALREADY_HANDLED;
  if (state === 'noAwaitConfirmOrder') throw failure;
}

/** Sends changes as one batch and gives the cart as the server holds it then. */
export async function updateCart({ cartId, actions = [], ...view }: Batch): Promise<CartReply> {
  if (!hasAll('updateCart', [{ actions }])) throw MISSING_ARGUMENT;
  // A change goes through, whatever screen closes meanwhile.
  const scope = newRequestScope();
  return writeCart(cartId, view, async (isOvertaken) => {
    let isWritten = false;
    for (let attempt = 1; ; attempt += 1) {
      try {
        // What the server has taken must not count twice: after it only the reading is repeated.
        if (!isWritten) {
          await answerInTime(api.updateCart({ id: cartId, actions, refresh: false }, scope));
          isWritten = true;
        }
        if (isOvertaken()) return null;
        return await answerInTime(api.fetchCart({ ...view, id: cartId }, scope));
      } catch (failure) {
        const code = codeOf(failure);
        const isReadingLost = isWritten && code === NO_REPLY;
        if (attempt === ATTEMPTS || !(isReadingLost || code === AWAITING_PAYMENT)) throw failure;
        if (!isReadingLost) await freeCart(cartId, failure);
      }
    }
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
