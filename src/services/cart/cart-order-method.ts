import type { CartAction } from '@/api/endpoints/cart';
import { isRejectedByServer } from '@/api/error';
import { refreshOrderMethodAction } from '@/core/actions';
import { isDeepEqual, isEmpty } from '@/core/json';
import { toSnakeCaseKey } from '@/core/key-case';
import { type OrderMethod, OrderMethodService } from '@/core/order-method';
import type { Cart, CartShipment, DeliveryAddress } from '@/core/records';
import { stateStore } from '@/core/store';
import type { StoredOrderMethod } from '@/core/store/order-method';

type PartialOrderMethod = Partial<OrderMethod>;

export const getDeliveryTypeCode = (type: CartShipment['deliveryType']) =>
  (typeof type === 'string' ? type : type?.code) || undefined;

/**
 * Returns the order method's delivery type. Some order methods have a separate delivery type for the
 * warehouse. It applies if the warehouse is selected, or if no store is selected and the warehouse supplies
 * the cart.
 */
export function getDeliveryType(
  { deliveryType, deliveryTypeForWarehouse, store }: PartialOrderMethod,
  shipment?: Pick<CartShipment, 'inventoryStore'>,
): string | undefined {
  const storeId = store?.id || shipment?.inventoryStore?.id;
  return (storeId === 'warehouse' && deliveryTypeForWarehouse) || deliveryType || undefined;
}

/**
 * Returns the order method's address and pickup store, as far as the shipment accepts them.
 * `newDeliveryType` is undefined if the server chooses the delivery type.
 */
function getLocationFields(
  { deliveryType, usableFields }: CartShipment,
  { code, store, deliveryAddress, selectStoreApproach }: PartialOrderMethod,
  newDeliveryType?: string,
) {
  if (!code) return {};
  const addressField = deliveryAddress?.id ? { deliveryAddressId: deliveryAddress.id } : {};
  // Never set the warehouse as the pickup store, since customers can't collect orders there.
  const storeField = store?.id && store.id !== 'warehouse' ? { pickupStoreId: Number(store.id) } : {};

  // If the delivery address determines the store, always set both. The customer selects only the address, but
  // the order needs the store too.
  if (selectStoreApproach?.deliveryAddress) return { ...addressField, ...storeField };

  // Ignore `usableFields` if the delivery type changes, because it lists the fields for the current type.
  if (newDeliveryType && newDeliveryType !== getDeliveryTypeCode(deliveryType)) return storeField;

  const acceptsAddress = usableFields?.includes('delivery_address_id');
  // The server may choose a delivery type with a pickup store even if the current type has none.
  const acceptsStore = !newDeliveryType || !usableFields || usableFields.includes('pickup_store_id');
  return { ...(acceptsAddress && addressField), ...(acceptsStore && storeField) };
}

function createShipmentAction(
  { cartShipments, availableDeliveryTypes }: Partial<Cart>,
  method: PartialOrderMethod,
): CartAction | undefined {
  const shipment = cartShipments?.[0];
  if (!shipment) return undefined;
  const currentFields = {
    deliveryType: getDeliveryTypeCode(shipment.deliveryType),
    deliveryAddressId: shipment.deliveryAddressId,
    pickupStoreId: shipment.pickupStore?.id ?? shipment.pickupStoreId,
  };
  const onlyAvailableType =
    availableDeliveryTypes?.length === 1 ? getDeliveryTypeCode(availableDeliveryTypes[0]) : undefined;
  const methodDeliveryType = method.code ? getDeliveryType(method, shipment) : undefined;
  // If neither the order method nor the cart has a delivery type, select the only available type.
  const newDeliveryType = methodDeliveryType ?? (currentFields.deliveryType ? undefined : onlyAvailableType);
  const newFields = {
    ...(newDeliveryType && { deliveryType: newDeliveryType }),
    ...getLocationFields(shipment, method, newDeliveryType),
  };
  if (isDeepEqual({ ...currentFields, ...newFields }, currentFields)) return undefined;
  return { actionType: 'update_cart_shipment', id: shipment.id, ...newFields };
}

/**
 * Returns a change that adds the order method's metadata to the cart and removes the metadata of other order
 * methods in the same commerce channel.
 */
function createMetaAction(
  { meta }: Partial<Cart>,
  { code, commerceChannel, extraCartMeta }: PartialOrderMethod,
) {
  const methodMeta: Record<string, unknown> = (code && extraCartMeta) || {};
  const channelMethods = OrderMethodService.getAvailableOrderMethod().filter(
    (method) => method.commerceChannel === commerceChannel,
  );
  const staleKeys = channelMethods
    .flatMap((method) => Object.keys(method.extraCartMeta ?? {}))
    .filter((key) => code && meta?.[key] !== undefined && !(key in methodMeta));
  const needsMerge = Object.keys(methodMeta).some((key) => !isDeepEqual(meta?.[key], methodMeta[key]));
  if (!needsMerge && !staleKeys.length) return undefined;
  return {
    actionType: 'update_cart',
    ...(needsMerge && { mergeMeta: methodMeta }),
    ...(staleKeys.length > 0 && { removeMeta: [...new Set(staleKeys)].map(toSnakeCaseKey) }),
  } as const;
}

/**
 * Returns the changes that the cart needs to match the order method: delivery type, address, store and
 * metadata. Returns no changes for a dine-in cart.
 */
export function getOrderMethodActions(
  cart: Partial<Cart>,
  method: PartialOrderMethod = OrderMethodService.getOrderMethod(),
): CartAction[] {
  if (method.commerceType === 'dineIn') return [];
  return [createShipmentAction(cart, method), createMetaAction(cart, method)].filter(
    (action) => action !== undefined,
  );
}

/** Returns whether the selected order method uses this commerce channel. */
export const isCurrentChannel = (commerceChannel?: string | null) =>
  OrderMethodService.getOrderMethod().commerceChannel === commerceChannel;

/**
 * Like `getOrderMethodActions`, but returns no changes if the customer has switched to another commerce
 * channel since the cart was requested. Otherwise, a lamp could become a take-away order.
 */
export const getChannelActions = (cart: Partial<Cart>, commerceChannel: string) =>
  isCurrentChannel(commerceChannel) ? getOrderMethodActions(cart) : [];

/**
 * Sends a cart change together with the order method's settings, so that the returned cart has the selected
 * store and address. If the server rejects a setting, retries without that setting. The cart screen then
 * reports the problem.
 */
export async function sendWithOrderMethod<Result>(
  settings: CartAction[],
  send: (settings: CartAction[]) => Promise<Result>,
): Promise<Result> {
  try {
    return await send(settings);
  } catch (failure) {
    const rejectedActions = isRejectedByServer(failure) ? failure.batchActionErrors : [];
    const acceptedSettings = settings.filter((setting) =>
      rejectedActions.every(({ actionType }) => actionType !== setting.actionType),
    );
    if (acceptedSettings.length === settings.length) throw failure;
    return sendWithOrderMethod(acceptedSettings, send);
  }
}

/**
 * Updates the order method's store or address after the customer has selected another one elsewhere, such as
 * at checkout. The header and the next cart then use the new selection.
 */
export function changeOrderLocation(change: Partial<Pick<StoredOrderMethod, 'store' | 'deliveryAddress'>>) {
  const { orderMethod } = stateStore.getState().orderMethod;
  stateStore.dispatch(refreshOrderMethodAction({ ...orderMethod, ...change }));
}

/**
 * Stores an order method with its current settings, which may have changed since `orderMethod` was read.
 * Otherwise, settings that the brand has deleted would still apply. By default, updates the selected order
 * method.
 */
export function refreshOrderMethod(
  orderMethod: Partial<StoredOrderMethod> = stateStore.getState().orderMethod.orderMethod,
) {
  const { code, store, table = '', deliveryAddress = {} } = orderMethod;
  const method = OrderMethodService.getAvailableOrderMethod().find((item) => item.code === code);
  const { warehouse, user, deliveryAddress: isStoreSetByAddress } = method?.selectStoreApproach ?? {};
  // If customers can no longer select a store, replace the selected one. Otherwise, orders would still go
  // there.
  const newStore =
    warehouse && !user && !isStoreSetByAddress ? { id: 'warehouse', code: 'warehouse' } : store;
  const refreshedMethod = method ? { ...method, store: newStore, table, deliveryAddress } : orderMethod;
  stateStore.dispatch(refreshOrderMethodAction(refreshedMethod));
}

/**
 * Updates the order method after the customer has set a new default address. If the address determines the
 * store, clears the selected address, so that the app asks for it again. Otherwise, replaces the previous
 * default address, but keeps any other address that the customer has selected. Call this before updating the
 * stored addresses, which contain the previous default address.
 */
export function applyNewDefaultAddress(newAddress: DeliveryAddress) {
  const { cart, userProfile } = stateStore.getState();
  const { deliveryAddress, selectStoreApproach } = OrderMethodService.getOrderMethod();
  const selectedId = deliveryAddress.id || cart.cart.cartShipments?.[0]?.deliveryAddressId;
  if (!selectedId || selectedId === newAddress.id) return;
  const otherAddresses = userProfile.deliveryAddresses.filter(({ id }) => id !== newAddress.id);
  // If there was no default address, replace the first address with the same recipient. It is usually the
  // customer's previous home.
  const previousAddress =
    otherAddresses.find(({ isPrimary }) => isPrimary) ??
    otherAddresses.find(
      ({ firstName, lastName }) => firstName === newAddress.firstName && lastName === newAddress.lastName,
    );
  if (selectStoreApproach.deliveryAddress) changeOrderLocation({ deliveryAddress: {} });
  else if (selectedId === previousAddress?.id) changeOrderLocation({ deliveryAddress: newAddress });
}

/**
 * Clears the address that the customer selected at checkout, so that the next order isn't sent there by
 * mistake. Keeps the address of restaurant deliveries, because the header shows it.
 */
export function clearSelectedAddress() {
  const { deliveryAddress, selectStoreApproach } = OrderMethodService.getOrderMethod();
  if (!selectStoreApproach.deliveryAddress && !isEmpty(deliveryAddress))
    changeOrderLocation({ deliveryAddress: {} });
}
