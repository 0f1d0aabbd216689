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
import { type CartResponse, readCart } from './cart-queue';
import { isCartInvalid, updateCart } from './cart-writes';
import { getOrderMethodActions } from './order-method-cart';

export interface NewCartReply extends CartResponse {
  /** The products of the old cart that can no longer be had. */
  notCarriedOver?: CartLineProperty[];
}

export interface CreateOptions extends Arguments {
  /** A cart whose lines the server moves into the new one. */
  id?: string;
  cartLines?: CartLineProperty[];
  /** Leaves the cart as the server makes it. */
  clean?: boolean;
}

/** What a new cart takes or refuses as one: a setting, or a product with its add-ons. */
interface Part {
  main?: CartLineProperty;
  actions: api.CartAction[];
}

/** The lines of each product with its add-ons. */
export function groupsOf(lines: readonly CartLineProperty[]): CartLineProperty[][] {
  const groups = new Map<unknown, CartLineProperty[]>();
  for (const line of lines) {
    const key = line.groupUuid ?? line;
    groups.set(key, [...(groups.get(key) ?? []), line]);
  }
  return [...groups.values()];
}

export const mainOf = (group: readonly CartLineProperty[]) =>
  group.find((line) => line.isMainProperty) ?? group[0]!;

/** A cart's products and add-ons, with fresh identifiers for a new cart. */
function renewedGroups(lines: CartLineProperty[]): Part[] {
  return groupsOf(lines).map((group) => {
    const groupUuid = uuid();
    const renewed = new Map(group.map((line) => [line.identifierUuid, uuid()]));
    const action = (line: CartLineProperty): api.LineAction => ({
      actionType: 'update_cart_line_property',
      skuId: line.skuId ?? line.sku?.id,
      quantity: line.quantity ?? 1,
      quantityMode: 'fixed',
      productAddonId: line.productAddonId ?? null,
      groupUuid,
      identifierUuid: renewed.get(line.identifierUuid),
      parentIdentifierUuid: renewed.get(line.parentIdentifierUuid ?? undefined) ?? null,
      customerRemark: line.customerRemark ?? undefined,
    });
    // A parent line comes before its add-ons.
    const below = (parent: string | null | undefined): CartLineProperty[] =>
      group
        .filter((line) => line.parentIdentifierUuid && line.parentIdentifierUuid === parent)
        .flatMap((line) => [line, ...below(line.identifierUuid)]);
    const main = mainOf(group);
    return { main, actions: [main, ...below(main.identifierUuid)].map(action) };
  });
}

const isRefusedIn =
  ({ batchActionErrors }: ApiError) =>
  ({ actions: [first] }: Part) =>
    batchActionErrors.some(({ actionType, actionParams }) =>
      first && 'groupUuid' in first
        ? actionParams.groupUuid === first.groupUuid
        : actionType === first?.actionType,
    );

/**
 * Puts settings and the products of an old cart into a new one, and leaves out what the shop refuses. When it refuses
 * the whole without a reason that names a part, each part is sent alone.
 */
async function fill(cart: Cart, parts: Part[]): Promise<NewCartReply> {
  if (!parts.length) return { cart };
  try {
    return await updateCart({ cartId: cart.id, actions: parts.flatMap(({ actions }) => actions) });
  } catch (failure) {
    // The products are as good as before when the customer or the new cart has been refused.
    if (
      !isRejectedByServer(failure) ||
      [isUnauthorized, isSignInRequired, isCartInvalid].some((says) => says(failure))
    )
      throw failure;
    const named = parts.filter(isRefusedIn(failure));
    if (!named.length && parts.length > 1) {
      const notCarriedOver: CartLineProperty[] = [];
      for (const part of parts) notCarriedOver.push(...((await fill(cart, [part])).notCarriedOver ?? []));
      return { ...(await readCart(cart.id)), notCarriedOver };
    }
    const refused = named.length ? named : parts;
    const reply = await fill(
      cart,
      parts.filter((part) => !refused.includes(part)),
    );
    const lost = refused.flatMap(({ main }) => main ?? []);
    return { ...reply, notCarriedOver: [...lost, ...(reply.notCarriedOver ?? [])] };
  }
}

/** A cart that the server will not merge must not keep the customer from having one. */
async function create({ id, ...options }: Arguments & { id?: string }) {
  const scope = newRequestScope();
  try {
    return await api.createCart({ ...options, id }, scope);
  } catch (failure) {
    if (!id || !isRejectedByServer(failure)) throw failure;
    return api.createCart(options, scope);
  }
}

async function make({ cartLines = [], clean = false, ...options }: CreateOptions): Promise<NewCartReply> {
  const { commerceChannel } = OrderMethodService.getOrderMethod();
  const keep = (cart: Cart) => void stateStore.dispatch(updateCartAction(cart, commerceChannel));
  const { cart } = await create(options);
  const settings = clean ? [] : getOrderMethodActions(cart).map((action) => ({ actions: [action] }));
  const parts = clean ? [] : [...settings, ...renewedGroups(cartLines)];
  // A merge has emptied the old cart. Without one, its products stay on this device until the new cart has them.
  if (options.id || !cartLines.length) keep(cart);
  if (!parts.length && !options.id) return { cart };

  try {
    // The reply to a merge has the lines without their products.
    const reply = parts.length ? await fill(cart, parts) : await readCart(cart.id);
    keep(reply.cart);
    return reply;
  } catch (failure) {
    // A failure without a value means that the customer has signed out.
    if (failure && !parts.length) return { cart };
    throw failure;
  }
}

/** Cart creations in progress, by channel. */
const creations = new Map<string, Promise<NewCartReply>>();

/** The cart creation in progress for a channel, if any. */
export const creationFor = (channel: string) => creations.get(channel);

// A restart waits for it, or the old cart could be emptied before the new one's id is stored.
beforeRestart(async () => {
  await Promise.allSettled(creations.values());
  await persistor.flush();
});

/**
 * Creates a cart for the current order method and stores it at once, since the server may have emptied the
 * old one into it.
 */
export function createCart(options: CreateOptions = {}): Promise<NewCartReply> {
  const { commerceChannel } = OrderMethodService.getOrderMethod();
  const creation = make(options).finally(() => {
    if (creations.get(commerceChannel) === creation) creations.delete(commerceChannel);
  });
  creations.set(commerceChannel, creation);
  return creation;
}
