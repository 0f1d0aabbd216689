import type { Arguments } from '@/api/endpoint';
import * as api from '@/api/endpoints/cart';
import { isRejectedByServer } from '@/api/error';
import { newRequestScope } from '@/api/scope';
import { type ApiError, isSignInRequired, isUnauthorized } from '@/core/api-error';
import { OrderMethodService } from '@/core/order-method';
import type { Cart, CartLineProperty } from '@/core/records';
import { persistor, stateStore } from '@/core/store';
import { uuid } from '@/platform/random';
import { beforeRestart } from '@/platform/restart';
import { updateCartAction } from '../actions';
import { getChannelActions, isCurrentChannel } from './cart-order-method';
import { type CartResponse, readCart } from './cart-queue';
import { isCartInvalid, updateCart } from './cart-writes';

export interface NewCartResponse extends CartResponse {
  /** The previous cart's products that could not be moved to the new cart. */
  notCarriedOver?: CartLineProperty[];
}

export interface CreateCartOptions extends Arguments {
  /** The ID of a cart that the server merges into the new one. */
  id?: string;
  cartLines?: CartLineProperty[];
  /** Whether to ignore `cartLines` and the order method's settings. */
  clean?: boolean;
}

/** Changes that are added or dropped together: an order method setting, or a product with its add-ons. */
interface CartPart {
  mainLine?: CartLineProperty;
  actions: api.CartAction[];
}

/** Groups each product with its add-ons. */
export function groupLines(lines: readonly CartLineProperty[]): CartLineProperty[][] {
  const groups = new Map<unknown, CartLineProperty[]>();
  for (const line of lines) {
    const key = line.groupUuid ?? line;
    groups.set(key, [...(groups.get(key) ?? []), line]);
  }
  return [...groups.values()];
}

export const getMainLine = (group: readonly CartLineProperty[]) =>
  group.find((line) => line.isMainProperty) ?? group[0]!;

/** Returns the changes that copy the previous cart's products to a new cart, with new identifiers. */
function toCartParts(lines: CartLineProperty[]): CartPart[] {
  return groupLines(lines).map((group) => {
    const groupUuid = uuid();
    const newUuids = new Map(group.map((line) => [line.identifierUuid, uuid()]));
    const toAction = (line: CartLineProperty): api.CartLineAction => ({
      actionType: 'update_cart_line_property',
      skuId: line.skuId ?? line.sku?.id,
      quantity: line.quantity ?? 1,
      quantityMode: 'fixed',
      productAddonId: line.productAddonId ?? null,
      groupUuid,
      identifierUuid: newUuids.get(line.identifierUuid),
      parentIdentifierUuid: newUuids.get(line.parentIdentifierUuid ?? undefined) ?? null,
      customerRemark: line.customerRemark ?? undefined,
    });
    // Add each parent line before its add-ons.
    const getDescendants = (parent: string | null | undefined): CartLineProperty[] =>
      group
        .filter((line) => line.parentIdentifierUuid && line.parentIdentifierUuid === parent)
        .flatMap((line) => [line, ...getDescendants(line.identifierUuid)]);
    const mainLine = getMainLine(group);
    return { mainLine, actions: [mainLine, ...getDescendants(mainLine.identifierUuid)].map(toAction) };
  });
}

const isRejectedBy =
  ({ batchActionErrors }: ApiError) =>
  ({ actions: [firstAction] }: CartPart) =>
    batchActionErrors.some(({ actionType, actionParams }) =>
      firstAction && 'groupUuid' in firstAction
        ? actionParams.groupUuid === firstAction.groupUuid
        : actionType === firstAction?.actionType,
    );

/**
 * Adds settings and products to a new cart, and drops those that the server rejects. If the error response
 * doesn't identify the rejected changes, sends each setting and product separately.
 */
async function fillCart(cart: Cart, parts: CartPart[]): Promise<NewCartResponse> {
  if (!parts.length) return { cart };
  try {
    return await updateCart({ cartId: cart.id, actions: parts.flatMap(({ actions }) => actions) });
  } catch (failure) {
    // Don't drop products if the server has rejected the customer's session or the whole cart.
    if (
      !isRejectedByServer(failure) ||
      [isUnauthorized, isSignInRequired, isCartInvalid].some((matches) => matches(failure))
    )
      throw failure;
    const reportedParts = parts.filter(isRejectedBy(failure));
    if (!reportedParts.length && parts.length > 1) {
      const notCarriedOver: CartLineProperty[] = [];
      for (const part of parts) notCarriedOver.push(...((await fillCart(cart, [part])).notCarriedOver ?? []));
      return { ...(await readCart(cart.id)), notCarriedOver };
    }
    const rejectedParts = reportedParts.length ? reportedParts : parts;
    const response = await fillCart(
      cart,
      parts.filter((part) => !rejectedParts.includes(part)),
    );
    const droppedLines = rejectedParts.flatMap(({ mainLine }) => mainLine ?? []);
    return { ...response, notCarriedOver: [...droppedLines, ...(response.notCarriedOver ?? [])] };
  }
}

/**
 * Creates a cart and merges the existing cart with this `id` into the new one. If the server rejects the
 * merge, creates an empty cart instead, unless the customer has switched to another commerce channel by then.
 */
async function createCartOnServer({ id, ...options }: Arguments & { id?: string }, commerceChannel: string) {
  const scope = newRequestScope();
  try {
    return await api.createCart({ ...options, id }, scope);
  } catch (failure) {
    if (!id || !isRejectedByServer(failure) || !isCurrentChannel(commerceChannel)) throw failure;
    return api.createCart(options, scope);
  }
}

async function createAndFillCart({
  cartLines = [],
  clean = false,
  ...options
}: CreateCartOptions): Promise<NewCartResponse> {
  const { commerceChannel } = OrderMethodService.getOrderMethod();
  const storeCart = (cart: Cart) => void stateStore.dispatch(updateCartAction(cart, commerceChannel));
  const { cart } = await createCartOnServer(options, commerceChannel);
  // Some servers return the cart that the customer already has on another device. If it contains products,
  // don't copy `cartLines`, because the customer may have removed those products there.
  const hasProducts = Boolean(cart.cartLineProperties?.length);
  const settings = clean
    ? []
    : getChannelActions(cart, commerceChannel).map((action) => ({ actions: [action] }));
  const parts = clean ? [] : [...settings, ...toCartParts(hasProducts ? [] : cartLines)];
  // After a merge, store the new cart immediately, because the previous cart is now empty. Otherwise, keep
  // the previous cart until the new one has its products.
  if (options.id || !cartLines.length) storeCart(cart);
  if (!parts.length && !options.id && !hasProducts) return { cart };

  try {
    // The response to a merge has cart lines without products, so read the cart.
    const response = parts.length ? await fillCart(cart, parts) : await readCart(cart.id);
    storeCart(response.cart);
    return response;
  } catch (failure) {
    // If only the read failed, return the created cart. If `failure` is `undefined`, the customer has signed
    // out, so rethrow it.
    if (failure && !parts.length) return { cart };
    throw failure;
  }
}

/** Pending cart creations, by commerce channel. */
const pendingCreations = new Map<string, Promise<NewCartResponse>>();

export const findPendingCreation = (channel: string) => pendingCreations.get(channel);

// Delay a restart until all carts are created. Otherwise, a merge could empty the previous cart before the ID
// of the new one is stored.
beforeRestart(async () => {
  await Promise.allSettled(pendingCreations.values());
  await persistor.flush();
});

/**
 * Creates a cart for the current order method and also stores it. After a merge, the previous cart is empty,
 * so its products would be lost if a caller failed to store the new cart.
 */
export function createCart(options: CreateCartOptions = {}): Promise<NewCartResponse> {
  const { commerceChannel } = OrderMethodService.getOrderMethod();
  const creation = createAndFillCart(options).finally(() => {
    if (pendingCreations.get(commerceChannel) === creation) pendingCreations.delete(commerceChannel);
  });
  pendingCreations.set(commerceChannel, creation);
  return creation;
}
