import type { CartAction } from '@/api/endpoints/cart';
import { isRejectedByServer } from '@/api/error';
import { refreshOrderMethodAction } from '@/core/actions';
import { isDeepEqual, isEmpty } from '@/core/json';
import { toSnakeCaseKey } from '@/core/key-case';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import type { Cart, CartShipment } from '@/core/records';
import { stateStore } from '@/core/store';
import type { StoredOrderMethod } from '@/core/store/order-method';

type Method = Partial<OrderMethod>;

export const getDeliveryTypeCode = (type: CartShipment['deliveryType']) =>
  (typeof type === 'string' ? type : type?.code) || undefined;

/** The online store may deliver in another way than the others. Before a store is chosen, the cart's own counts. */
export function getDeliveryType(
  { deliveryType, deliveryTypeForWarehouse, store }: Method,
  shipment?: Pick<CartShipment, 'inventoryStore'>,
): string | undefined {
  const supplier = store?.id || shipment?.inventoryStore?.id;
  return (supplier === 'warehouse' && deliveryTypeForWarehouse) || deliveryType || undefined;
}

function shipmentAction(
  { cartShipments, availableDeliveryTypes }: Partial<Cart>,
  method: Method,
): CartAction | undefined {
  const shipment = cartShipments?.[0];
  if (!shipment) return undefined;
  const held = getDeliveryTypeCode(shipment.deliveryType);
  const only =
    availableDeliveryTypes?.length === 1 ? getDeliveryTypeCode(availableDeliveryTypes[0]) : undefined;
  const wanted = method.code ? getDeliveryType(method, shipment) : undefined;
  // With another type the server may take a store, or choose the type that a store needs.
  const deliveryType = wanted ?? (held ? undefined : only);
  const isSettled = !deliveryType || deliveryType === held;
  // Where the address decides on the store, nobody chooses it, but the order has to name both all the same.
  const isByAddress = method.selectStoreApproach?.deliveryAddress;
  const takes = (field: string) => isByAddress || shipment.usableFields?.includes(field);
  const takesStore = !isSettled || !wanted || takes('pickup_store_id');

  // Nobody can collect at the online warehouse.
  const isPlace = method.code && method.store?.id && method.store.id !== 'warehouse';
  const pickupStoreId = isPlace && takesStore !== false ? Number(method.store?.id) : undefined;
  // An address that was chosen at checkout stays chosen, but nobody collects at home.
  const takesAddress = isByAddress || (isSettled && takes('delivery_address_id'));
  const deliveryAddressId = (method.code && takesAddress && method.deliveryAddress?.id) || undefined;

  const hasStore =
    !pickupStoreId || pickupStoreId === (shipment.pickupStore?.id ?? shipment.pickupStoreId ?? undefined);
  const hasAddress = !deliveryAddressId || deliveryAddressId === shipment.deliveryAddressId;
  if (isSettled && hasStore && hasAddress) return undefined;
  return {
    actionType: 'update_cart_shipment',
    id: shipment.id,
    ...(deliveryType && { deliveryType }),
    ...(deliveryAddressId && { deliveryAddressId }),
    ...(pickupStoreId && { pickupStoreId }),
  };
}

/** The method's own entries, without those that another method of the same cart has left there. */
function metaAction({ meta }: Partial<Cart>, { code, commerceChannel, extraCartMeta }: Method) {
  const wanted: Record<string, unknown> = (code && extraCartMeta) || {};
  const others = OrderMethodService.getAvailableOrderMethod().filter(
    (method) => method.commerceChannel === commerceChannel,
  );
  const stale = others
    .flatMap((method) => Object.keys(method.extraCartMeta ?? {}))
    .filter((key) => code && meta?.[key] !== undefined && !(key in wanted));
  const lacks = Object.keys(wanted).some((key) => !isDeepEqual(meta?.[key], wanted[key]));
  if (!lacks && !stale.length) return undefined;
  return {
    actionType: 'update_cart',
    ...(lacks && { mergeMeta: wanted }),
    ...(stale.length > 0 && { removeMeta: [...new Set(stale)].map(toSnakeCaseKey) }),
  } as const;
}

/**
 * What the chosen order method asks of a cart, as the changes that the cart still lacks: delivery type, address,
 * store and the method's own entries. A table's cart belongs to the table and gets none.
 */
export function getOrderMethodActions(
  cart: Partial<Cart>,
  method: Method = OrderMethodService.getOrderMethod(),
): CartAction[] {
  if (method.commerceType === 'dineIn') return [];
  return [shipmentAction(cart, method), metaAction(cart, method)].filter((action) => action !== undefined);
}

/**
 * Sends a change of a cart together with what the order method asks of it, so that the cart that comes back goes where
 * the customer said. A setting that the shop refuses does not keep the change out: the cart screen tells about it.
 */
export async function sendWithOrderMethod<Reply>(
  cart: Partial<Cart>,
  send: (settings: CartAction[]) => Promise<Reply>,
  settings = getOrderMethodActions(cart),
): Promise<Reply> {
  try {
    return await send(settings);
  } catch (failure) {
    const refused = isRejectedByServer(failure) ? failure.batchActionErrors : [];
    const accepted = settings.filter((setting) =>
      refused.every(({ actionType }) => actionType !== setting.actionType),
    );
    if (accepted.length === settings.length) throw failure;
    return sendWithOrderMethod(cart, send, accepted);
  }
}

/** Keeps the order method, its header and the next cart in line with a choice that was made elsewhere. */
export function changeOrderMethod(change: Partial<Pick<StoredOrderMethod, 'store' | 'deliveryAddress'>>) {
  const { orderMethod } = stateStore.getState().orderMethod;
  stateStore.dispatch(refreshOrderMethodAction({ ...orderMethod, ...change }));
}

/**
 * Ends an address that was chosen at checkout together with its order, or the next parcel would go there unasked. A
 * restaurant's delivery keeps the one that its header shows.
 */
export function clearSelectedAddress() {
  const { deliveryAddress, selectStoreApproach } = OrderMethodService.getOrderMethod();
  if (!selectStoreApproach.deliveryAddress && !isEmpty(deliveryAddress))
    changeOrderMethod({ deliveryAddress: {} });
}
