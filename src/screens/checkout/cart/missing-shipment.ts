import type { Cart, Store } from '@/core/records';

/** The delivery type and pickup store to write before checkout; nothing when the cart holds them already. */
export function missingShipment(cart: Cart, store?: Pick<Store, 'id'>) {
  const shipment = cart.cartShipments?.[0];
  const offered = cart.availableDeliveryTypes ?? [];
  const held = shipment?.deliveryType?.code;
  const deliveryType = held ?? (offered.length === 1 ? offered[0]?.code : undefined);
  if (!shipment || !deliveryType) return undefined;

  const takesStore = !held || (shipment.usableFields?.includes('pickup_store_id') ?? true);
  const lacksStore = store && takesStore && store.id !== (shipment.pickupStore?.id ?? shipment.pickupStoreId);
  if (held && !lacksStore) return undefined;
  return { id: shipment.id, deliveryType, ...(lacksStore && { pickupStoreId: store.id }) };
}
