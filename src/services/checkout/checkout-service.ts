import { cancelRequest } from '@/api/cancel-request';
import type { Query } from '@/api/client';
import type { CartAction } from '@/api/endpoints/cart';
import { createCartIsolate } from '@/api/endpoints/checkout';
import { hasRequiredArguments } from '@/api/required-arguments';
import type { RequestScope } from '@/api/scope';
import { MISSING_ARGUMENT } from '@/core/api-error';
import { OrderMethodService } from '@/core/order-method';
import type { Cart, CartShipment, DeliveryAddress, Store } from '@/core/records';
import { stateStore } from '@/core/store';
import { cacheCart } from '../cart/cart-queue';
import { CartService } from '../cart/cart-service';
import { getDeliveryTypeCode } from '../cart/order-method-cart';
import { getPriceSummary } from '../orders/price-summary';
import { validateSku } from './sku-check';

/** The fields of a shipment to set; null clears one. */
export type ShipmentChange = Omit<
  Extract<CartAction, { actionType: 'update_cart_shipment' }>,
  'actionType' | 'id'
>;

interface OfCart {
  cartId: string;
}

interface OfShipment extends OfCart {
  shipmentId?: number;
}

interface WithAddress {
  address?: Pick<DeliveryAddress, 'id'> | null;
}

const ISOLATED = { schemaType: 'isolate' };

const write = (cartId: string, actions: CartAction[], onStored?: () => void) =>
  CartService.updateCart({ ...ISOLATED, cartId, actions, onStored });

const apply = (token: string): CartAction => ({ actionType: 'apply_coupon_token', couponTokenToken: token });
const remove = (token: string): CartAction => ({
  actionType: 'remove_coupon_token',
  couponTokenToken: token,
});

const setDeliveryMethod = ({ cartId, shipmentId, payload = {} }: OfShipment & { payload?: ShipmentChange }) =>
  write(cartId, [{ ...payload, actionType: 'update_cart_shipment', id: shipmentId }]);

async function setDeliveryAddress({
  address,
  deliveryType = 'shipped_from_warehouse',
  store,
  ...shipment
}: OfShipment & WithAddress & { deliveryType?: string; store?: Pick<Store, 'id'> }) {
  if (!hasRequiredArguments('setDeliveryAddress', [{ address }])) throw MISSING_ARGUMENT;
  return setDeliveryMethod({
    ...shipment,
    payload: { deliveryType, deliveryAddressId: address?.id, ...(store && { pickupStoreId: store.id }) },
  });
}

async function setBillingAddress({ cartId, address }: OfCart & WithAddress) {
  if (!hasRequiredArguments('setBillingAddress', [{ address }])) throw MISSING_ARGUMENT;
  return write(cartId, [{ actionType: 'update_cart', billingAddressId: address?.id }]);
}

/** Fills in the addresses that the cart lacks. Fails without a value when there is nothing to set. */
async function setDefaultDeliveryAndBillingAddress({
  cartId,
  shipments = [],
  billingAddressId,
  onStored,
}: OfCart & { shipments?: CartShipment[]; billingAddressId?: number | null; onStored?: () => void }) {
  const addresses = stateStore.getState().userProfile.deliveryAddresses;
  const { deliveryAddress, selectStoreApproach } = OrderMethodService.getOrderMethod();
  const chosen = addresses.find(({ id }) => id === deliveryAddress?.id);
  // The store of the cart serves no other address than the one that it was found for.
  const delivery =
    chosen || selectStoreApproach.deliveryAddress
      ? chosen
      : (addresses.find(({ isPrimary }) => isPrimary) ?? addresses[0]);
  const billing = addresses.find(({ isBilling }) => isBilling) ?? addresses[0];
  const actions: CartAction[] = [];
  for (const { id, usableFields, deliveryAddressId, deliveryType } of shipments) {
    if (!delivery?.id || deliveryAddressId || !usableFields?.includes('delivery_address_id')) continue;
    actions.push({
      actionType: 'update_cart_shipment',
      id,
      deliveryType: getDeliveryTypeCode(deliveryType),
      deliveryAddressId: delivery.id,
    });
  }
  if (billing?.id && !billingAddressId)
    actions.push({ actionType: 'update_cart', billingAddressId: billing.id });
  if (!actions.length) throw MISSING_ARGUMENT;
  return write(cartId, actions, onStored);
}

/** Edits the isolated copy of a cart. Every write resolves with that copy as the server holds it afterwards. */
export const CheckoutService = {
  createIsolatedCart: ({ id = '', checksum }: Partial<Pick<Cart, 'id' | 'checksum'>>, scope?: RequestScope) =>
    createCartIsolate({ id, checksum }, scope).then(cacheCart),
  findIsolatedCart: (id: string, scope?: RequestScope) => CartService.findCart(id, ISOLATED, scope),
  setDeliveryMethod,
  setDeliveryAddress,
  setPickupStore: ({ store, ...shipment }: OfShipment & { store: Pick<Store, 'id'> }) =>
    setDeliveryMethod({ ...shipment, payload: { pickupStoreId: store.id } }),
  setBillingAddress,
  setPickupTime: ({ cartId, pickupTime }: OfCart & { pickupTime: string | null }) =>
    write(cartId, [{ actionType: 'update_cart', mergeMeta: { takeAwayTime: pickupTime } }]),
  addCartMeta: ({ cartId, newMeta, removeKeys = [] }: OfCart & { newMeta: Query; removeKeys?: string[] }) =>
    write(cartId, [{ actionType: 'update_cart', mergeMeta: newMeta, removeMeta: removeKeys }]),
  addCouponToken: ({ cartId, token }: OfCart & { token: string }) => write(cartId, [apply(token)]),
  removeCouponToken: ({ cartId, token }: OfCart & { token: string }) => write(cartId, [remove(token)]),
  replaceCouponToken: ({
    cartId,
    oldToken,
    newToken,
  }: OfCart & { oldToken?: string | null; newToken: string }) =>
    write(cartId, [...(oldToken ? [remove(oldToken)] : []), apply(newToken)]),
  setDefaultDeliveryAndBillingAddress,
  getCartSummary: (cart?: Partial<Cart> | null) => getPriceSummary(cart, 'cart'),
  isInvalid: (failure: unknown) => CartService.isCartInvalid(failure),
  validateSku,
  /** Cancels the cart requests that were sent without a scope; a screen's own end with its scope. */
  cleanup: () => cancelRequest.cancel(['createCart', 'fetchCart', 'updateCart']),
};
