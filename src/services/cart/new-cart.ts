import type { Arguments } from '@/api/endpoint';
import * as api from '@/api/endpoints/cart';
import { isRefusal } from '@/api/error';
import { newRequestScope } from '@/api/scope';
import type { ApiError } from '@/core/api-error';
import { OrderMethodService } from '@/core/order-method';
import type { Cart, CartLineProperty } from '@/core/records';
import { persistor, stateStore } from '@/core/store';
import { uuid } from '@/platform/random';
import { beforeRestart } from '@/platform/restart';
import { updateCartAction } from '../actions';
import { type CartReply, readCart } from './cart-queue';
import { updateCart } from './cart-writes';
import { orderMethodActions } from './order-method-cart';

export interface NewCartReply extends CartReply {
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

interface Group {
  main: CartLineProperty;
  actions: api.LineAction[];
}

/** A cart's products and add-ons, with fresh identifiers for a new cart. */
function renewedGroups(lines: CartLineProperty[]): Group[] {
  const groups = new Map<unknown, CartLineProperty[]>();
  for (const line of lines) {
    const key = line.groupUuid ?? line;
    groups.set(key, [...(groups.get(key) ?? []), line]);
  }
  return [...groups.values()].map((group) => {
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
    const main = group.find((line) => line.isMainProperty) ?? group[0]!;
    return { main, actions: [main, ...below(main.identifierUuid)].map(action) };
  });
}

/** Puts settings and the products of an old cart into a new one, and leaves out what the shop refuses. */
async function fill(cart: Cart, wanted: api.CartAction[], lines: CartLineProperty[]): Promise<NewCartReply> {
  const notCarriedOver: CartLineProperty[] = [];
  let groups = renewedGroups(lines);
  let settings = wanted;
  while (settings.length + groups.length) {
    try {
      const actions = [...settings, ...groups.flatMap((group) => group.actions)];
      return { ...(await updateCart({ cartId: cart.id, actions })), notCarriedOver };
    } catch (failure) {
      const refused = (failure as ApiError | undefined)?.batchActionErrors ?? [];
      const isRefused = ({ actions: [first] }: Group) =>
        refused.some(({ actionParams }) => actionParams.groupUuid === first?.groupUuid);
      const gone = groups.filter(isRefused);
      const kept = settings.filter((setting) =>
        refused.every(({ actionType }) => actionType !== setting.actionType),
      );
      if (!gone.length && kept.length === settings.length) throw failure;
      notCarriedOver.push(...gone.map(({ main }) => main));
      groups = groups.filter((group) => !gone.includes(group));
      settings = kept;
    }
  }
  return { cart, notCarriedOver };
}

/** A cart that the server will not merge must not keep the customer from having one. */
async function create({ id, ...options }: Arguments & { id?: string }) {
  const scope = newRequestScope();
  try {
    return await api.createCart({ ...options, id }, scope);
  } catch (failure) {
    if (!id || !isRefusal(failure)) throw failure;
    return api.createCart(options, scope);
  }
}

async function make({ cartLines = [], clean = false, ...options }: CreateOptions): Promise<NewCartReply> {
  const { commerceChannel, store } = OrderMethodService.getOrderMethod();
  const keep = (cart: Cart) => updateCartAction(cart, commerceChannel);
  const { cart } = await create(options);
  const settings = clean ? [] : orderMethodActions(cart);
  const isFilled = !clean && cartLines.length + settings.length > 0;
  // The chosen store is still to be written into the cart.
  stateStore.dispatch(isFilled ? { ...keep(cart), store } : keep(cart));
  if (!isFilled && !options.id) return { cart };

  try {
    // The reply to a merge has the lines without their products.
    const reply = isFilled ? await fill(cart, settings, cartLines) : await readCart(cart.id);
    stateStore.dispatch(keep(reply.cart));
    return reply;
  } catch (failure) {
    // A failure without a value means that the customer has signed out.
    if (failure) stateStore.dispatch(keep(cart));
    if (failure && !isFilled) return { cart };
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
