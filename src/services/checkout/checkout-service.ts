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
import { getDeliveryTypeCode } from '../cart/cart-order-method';
import { cacheCart } from '../cart/cart-queue';
import { CartService } from '../cart/cart-service';
import { getPriceSummary } from '../orders/price-summary';
import { validateSku } from './sku-check';

/** The shipment fields to change. `null` clears a field. */
export type ShipmentChange = Omit<
  Extract<CartAction, { actionType: 'update_cart_shipment' }>,
  'actionType' | 'id'
>;

interface CartOptions {
  cartId: string;
}

interface ShipmentOptions extends CartOptions {
  shipmentId?: number;
}

interface AddressOptions {
  address?: Pick<DeliveryAddress, 'id'> | null;
}

const ISOLATED_SCHEMA = { schemaType: 'isolate' };

const updateIsolatedCart = (cartId: string, actions: CartAction[], onAccepted?: () => void) =>
  CartService.updateCart({ ...ISOLATED_SCHEMA, cartId, actions, onAccepted });

const createApplyCouponAction = (token: string): CartAction => ({
  actionType: 'apply_coupon_token',
  couponTokenToken: token,
});
const createRemoveCouponAction = (token: string): CartAction => ({
  actionType: 'remove_coupon_token',
  couponTokenToken: token,
});

const setDeliveryMethod = ({
  cartId,
  shipmentId,
  payload = {},
}: ShipmentOptions & { payload?: ShipmentChange }) =>
  updateIsolatedCart(cartId, [{ ...payload, actionType: 'update_cart_shipment', id: shipmentId }]);

async function setDeliveryAddress({
  address,
  deliveryType = 'shipped_from_warehouse',
  store,
  ...shipment
}: ShipmentOptions & AddressOptions & { deliveryType?: string; store?: Pick<Store, 'id'> }) {
  if (!hasRequiredArguments('setDeliveryAddress', [{ address }])) throw MISSING_ARGUMENT;
  return setDeliveryMethod({
    ...shipment,
    payload: { deliveryType, deliveryAddressId: address?.id, ...(store && { pickupStoreId: store.id }) },
  });
}

async function setBillingAddress({ cartId, address }: CartOptions & AddressOptions) {
  if (!hasRequiredArguments('setBillingAddress', [{ address }])) throw MISSING_ARGUMENT;
  return updateIsolatedCart(cartId, [{ actionType: 'update_cart', billingAddressId: address?.id }]);
}

/**
 * Sets a default delivery and billing address if the cart has none. Throws `MISSING_ARGUMENT` if there is
 * nothing to set.
 */
async function setDefaultDeliveryAndBillingAddress({
  cartId,
  shipments = [],
  billingAddressId,
  onAccepted,
}: CartOptions & { shipments?: CartShipment[]; billingAddressId?: number | null; onAccepted?: () => void }) {
  const addresses = stateStore.getState().userProfile.deliveryAddresses;
  const { deliveryAddress, selectStoreApproach } = OrderMethodService.getOrderMethod();
  const selectedAddress = addresses.find(({ id }) => id === deliveryAddress?.id);
  // If the customer's address has determined the store, don't fall back to a default address. The store may
  // not deliver there.
  const newDeliveryAddress =
    selectedAddress || selectStoreApproach.deliveryAddress
      ? selectedAddress
      : (addresses.find(({ isPrimary }) => isPrimary) ?? addresses[0]);
  const newBillingAddress = addresses.find(({ isBilling }) => isBilling) ?? addresses[0];
  const actions: CartAction[] = [];
  for (const { id, usableFields, deliveryAddressId, deliveryType } of shipments) {
    if (!newDeliveryAddress?.id || deliveryAddressId || !usableFields?.includes('delivery_address_id'))
      continue;
    actions.push({
      actionType: 'update_cart_shipment',
      id,
      deliveryType: getDeliveryTypeCode(deliveryType),
      deliveryAddressId: newDeliveryAddress.id,
    });
  }
  if (newBillingAddress?.id && !billingAddressId)
    actions.push({ actionType: 'update_cart', billingAddressId: newBillingAddress.id });
  if (!actions.length) throw MISSING_ARGUMENT;
  return updateIsolatedCart(cartId, actions, onAccepted);
}

/** Edits the isolated copy of a cart at checkout. Every change resolves with the updated copy. */
export const CheckoutService = {
  createIsolatedCart: ({ id = '', checksum }: Partial<Pick<Cart, 'id' | 'checksum'>>, scope?: RequestScope) =>
    createCartIsolate({ id, checksum }, scope).then(cacheCart),
  findIsolatedCart: (id: string, scope?: RequestScope) => CartService.findCart(id, ISOLATED_SCHEMA, scope),
  setDeliveryMethod,
  setDeliveryAddress,
  setPickupStore: ({ store, ...shipment }: ShipmentOptions & { store: Pick<Store, 'id'> }) =>
    setDeliveryMethod({ ...shipment, payload: { pickupStoreId: store.id } }),
  setBillingAddress,
  setPickupTime: ({ cartId, pickupTime }: CartOptions & { pickupTime: string | null }) =>
    updateIsolatedCart(cartId, [{ actionType: 'update_cart', mergeMeta: { takeAwayTime: pickupTime } }]),
  addCartMeta: ({
    cartId,
    newMeta,
    removeKeys = [],
  }: CartOptions & { newMeta: Query; removeKeys?: string[] }) =>
    updateIsolatedCart(cartId, [{ actionType: 'update_cart', mergeMeta: newMeta, removeMeta: removeKeys }]),
  addCouponToken: ({ cartId, token }: CartOptions & { token: string }) =>
    updateIsolatedCart(cartId, [createApplyCouponAction(token)]),
  removeCouponToken: ({ cartId, token }: CartOptions & { token: string }) =>
    updateIsolatedCart(cartId, [createRemoveCouponAction(token)]),
  replaceCouponToken: ({
    cartId,
    oldToken,
    newToken,
  }: CartOptions & { oldToken?: string | null; newToken: string }) =>
    updateIsolatedCart(cartId, [
      ...(oldToken ? [createRemoveCouponAction(oldToken)] : []),
      createApplyCouponAction(newToken),
    ]),
  setDefaultDeliveryAndBillingAddress,
  getCartSummary: (cart?: Partial<Cart> | null) => getPriceSummary(cart, 'cart'),
  isInvalid: (failure: unknown) => CartService.isCartInvalid(failure),
  validateSku,
  /**
   * Cancels the cart requests that were sent without a request scope. Other requests are cancelled when their
   * scope closes.
   */
  cleanup: () => cancelRequest.cancel(['createCart', 'fetchCart', 'updateCart']),
};
