/*
 * Builds the response for a cart, from its lines and shipment to its coupons, prices and
 * validation errors. `cartView` prices the cart once and hands the same result to the line, coupon
 * and error views, so their amounts agree. `checksumOf` prices the cart again by itself, which
 * lets it be used without building a view. Problems such as inactive skus or missing points are
 * listed in the response instead of being thrown, so a cart with problems can still be shown.
 */
import {
  type CourierService,
  courierOf,
  type DeliveryType,
  deliveryTypeOf,
  offeredTypes,
} from '../seed/delivery';
import { rankOf, rankView } from '../seed/ranks';
import { consumerOf, pricesOf } from '../state/carts';
import { appliedTokens, couponOf, fitsLines, isInForce } from '../state/coupons';
import type { PricedGroup, PricedLine, Prices } from '../state/pricing';
import type { Cart, CouponToken } from '../state/records';
import type { Shop } from '../state/shop';
import { shortHash } from '../wire/checksums';
import type { ShopRequest } from '../wire/shop-request';
import { formatAmount } from '../wire/text';
import { addressView } from './addresses';
import { addonOf, colorOptionView, productAddonView, skuView } from './catalogue';
import { couponTokenView } from './coupons';
import { pointsOf } from './customers';
import { storeView } from './stores';

/**
 * The mere presence of a key in `fields` sets these flags, whatever its value. `shipmentFields` is
 * stricter and looks at whether the value is 'needs'.
 */
export const deliveryTypeView = ({ id, code, name, fields }: DeliveryType) => ({
  id,
  code,
  name,
  requireDeliveryAddress: 'delivery_address_id' in fields,
  requireCourierService: 'courier_service_id' in fields,
  requirePickupStore: 'pickup_store_id' in fields,
});

export const courierView = ({ id, code, name, summary }: CourierService) => ({ id, code, name, summary });

/** Changes with the content and with every price, so that nobody pays another amount than they saw. */
export const checksumOf = (shop: Shop, cart: Cart) =>
  shortHash([cart.referenceNumber, cart.version, pricesOf(shop, cart).total]);

/** Which fields a shipment takes and which of them it needs now. */
export function shipmentFields({ channel, shipment }: Cart) {
  // With the 'planned' courier a shipment takes every field of its delivery type, otherwise just
  // those marked 'needs'. If one of two fields is marked 'needs', the other one appears only once
  // that courier is chosen. Take-away carts get `take_away_time` on top, whatever the delivery
  // type.
  const { fields } = deliveryTypeOf(shipment.deliveryType);
  const planned = courierOf(shipment.courierServiceId)?.code === 'planned';
  const usableFields = [
    ...Object.keys(fields).filter((name) => planned || fields[name] === 'needs'),
    ...(channel === 'take_away' ? ['take_away_time'] : []),
  ];
  return { usableFields, requiredFields: usableFields };
}

/**
 * Prices hold discounts and vouchers as positive amounts, and the response shows them as
 * deductions: 25 is formatted as -25.
 */
const negative = (amount: number) => formatAmount(-amount);

export const priceDetailsView = (prices: Prices) => ({
  subtotalPrice: formatAmount(prices.subtotal),
  deliveryFee: formatAmount(prices.deliveryFee),
  serviceCharge: formatAmount(prices.serviceCharge),
  totalPrice: formatAmount(prices.total),
  totalLoyaltyPoints: formatAmount(prices.points),
  discountGroup: prices.discounts.map(({ title, amount }) => ({ title, totalAmount: negative(amount) })),
  voucherAmount: prices.vouchers.map(({ title, amount }) => ({ title, totalAmount: negative(amount) })),
});

/** The group's prices go with the main line; without add-ons it has prices of its own too. */
export function linePricesView(group: PricedGroup, priced: PricedLine, prefix: string) {
  // Compares by identity, so `group.main` has to be the same object as the line in `group.lines`,
  // not a copy. Add-on lines stop here with just their unit price.
  if (priced.line !== group.main) return { propertyUnitPrice: formatAmount(priced.unit) };
  const points = formatAmount(group.points);
  // `prefix` names the group's price fields: 'cartLineProperty' gives
  // `cartLinePropertyGroupTotalPrice`. The points per unit are the group's points divided by the
  // main line's quantity, so 300 points for 3 pieces give 100. A quantity of 0 divides by 1
  // instead, which avoids NaN or Infinity.
  return {
    mainPropertyUnitPrice: formatAmount(priced.unit),
    mainPropertyDiscountGroup: group.discounts.map(({ uuid, title, quantity, amount }) => ({
      uuid,
      title,
      quantity,
      totalAmount: negative(amount),
    })),
    [`${prefix}GroupSubtotalPrice`]: formatAmount(group.subtotal),
    [`${prefix}GroupTotalPrice`]: formatAmount(group.total),
    ...(group.lines.length === 1 && {
      mainPropertyTotalPrice: formatAmount(group.subtotal),
      mainPropertySubtotalPrice: formatAmount(group.total),
    }),
    mainPropertyUnitLoyaltyPoints: formatAmount(priced.unitPoints),
    mainPropertyTotalLoyaltyPoints: formatAmount(priced.unitPoints * priced.calculationQuantity),
    cartLinePropertyGroupUnitLoyaltyPoints: formatAmount(group.points / (group.main.quantity || 1)),
    cartLinePropertyGroupTotalLoyaltyPoints: points,
  };
}

function lineView(group: PricedGroup, priced: PricedLine, req: ShopRequest) {
  const { line, calculationQuantity } = priced;
  const { index } = req.shop;
  // A sku that can't be found doesn't break the view: the line stays, without sku details, and
  // counts as inactive.
  const sku = index.sku.get(line.skuId);
  const option = index.colorOption.get(sku?.colorOptionId ?? 0);
  // An add-on is defined on the product it is added to, not on its own product. The lookup
  // therefore goes from the parent line in the same group to that line's sku, its product and then
  // the add-on. A line without a parent ends up with `productAddon: null`.
  const parent = group.lines.find(({ line: one }) => one.identifierUuid === line.parentIdentifierUuid)?.line;
  const parentProduct = index.product.get(index.sku.get(parent?.skuId ?? 0)?.productId ?? 0);
  return {
    id: line.id,
    skuId: line.skuId,
    sku: sku && skuView(sku, req),
    colorOption: option && colorOptionView(option, req),
    quantity: line.quantity,
    calculationQuantity,
    isMainProperty: line === group.main,
    groupUuid: line.groupUuid,
    identifierUuid: line.identifierUuid,
    parentIdentifierUuid: line.parentIdentifierUuid,
    productAddonId: line.productAddonId,
    productAddon: productAddonView(addonOf(parentProduct, line.productAddonId), req),
    customerRemark: line.customerRemark,
    skuIsInactive: !sku?.active,
    placeOrderSequence: line.placeOrderSequence,
    priceDetails: linePricesView(group, priced, 'cartLineProperty'),
  };
}

function shipmentView(cart: Cart, { shop }: ShopRequest) {
  const { id, deliveryType, deliveryAddressId, pickupStoreId, courierServiceId, deliveryDate } =
    cart.shipment;
  const type = deliveryTypeView(deliveryTypeOf(deliveryType));
  // If the address no longer exists, `deliveryAddress` is null while `deliveryAddressId` still
  // holds the stored id.
  const address = shop.deliveryAddresses.find((one) => one.id === deliveryAddressId);
  const pickupStore = shop.stores.find((one) => one.id === pickupStoreId);
  // Stock comes from the pickup store if one is chosen, else from the cart's own store, and from
  // the warehouse if there is neither.
  const supplier = pickupStore ?? shop.stores.find((one) => one.id === cart.storeId);
  const courier = courierOf(courierServiceId);
  return {
    id,
    deliveryType: type,
    deliveryTypeId: type.id,
    deliveryAddress: address ? addressView(address) : null,
    pickupStore: pickupStore ? storeView(pickupStore, shop.clock) : null,
    courierService: courier ? courierView(courier) : null,
    deliveryAddressId,
    pickupStoreId,
    courierServiceId,
    deliveryTimeSlotId: cart.shipment.deliveryTimeSlotId,
    deliveryDate,
    inventoryStore: supplier
      ? { id: supplier.id, code: supplier.code }
      : { id: 'warehouse', code: 'warehouse' },
    ...shipmentFields(cart),
  };
}

function cartCouponView(token: CouponToken, prices: Prices, req: ShopRequest) {
  // The coupon's minimum is compared with the subtotal, not the total, and reaching it is enough:
  // with a minimum of 200, a subtotal of 199 still waits and 200 doesn't. A waiting coupon stays
  // in the list with an error.
  const waits = couponOf(token).from > prices.subtotal;
  return {
    id: token.id,
    couponToken: {
      ...couponTokenView(token, req),
      errors: waits ? { notFulfilledCartTotalAmount: true } : {},
    },
  };
}

/**
 * The two checks are independent, so one token can appear under both errors. An empty list has
 * length 0, and spreading 0 adds no key.
 */
function couponErrors(cart: Cart, { shop }: ShopRequest) {
  const tokens = appliedTokens(shop, cart);
  const invalid = tokens.filter((token) => !isInForce(shop, cart, token));
  const idle = tokens.filter((token) => !fitsLines(shop, cart, couponOf(token)));
  return {
    ...(invalid.length && { invalidCouponToken: { data: { couponTokenIds: invalid.map(({ id }) => id) } } }),
    ...(idle.length && {
      cartCouponTokenHasNoApplicableSku: { data: { cartCouponTokenIds: idle.map(({ id }) => id) } },
    }),
  };
}

export function validationErrors(cart: Cart, prices: Prices, req: ShopRequest) {
  const errors: Record<string, { data: object }> = couponErrors(cart, req);
  const { shop } = req;
  // A sku missing from the index counts as inactive too. Two lines with the same sku list its id
  // twice.
  const inactive = cart.lines.filter(({ skuId }) => !shop.index.sku.get(skuId)?.active);
  if (inactive.length) errors.inactiveSku = { data: { skuIds: inactive.map(({ skuId }) => skuId) } };
  // The balance matters only if the cart costs points. A cart without a consumer gets its own
  // error, and a balance equal to the price is enough.
  if (prices.points > 0) {
    const consumer = consumerOf(shop, cart);
    if (!consumer) errors.userCannotUseLoyaltyPoints = { data: {} };
    else if (pointsOf(shop, consumer.id) < prices.points) errors.userNotEnoughLoyaltyPoints = { data: {} };
  }
  const courier = courierOf(cart.shipment.courierServiceId);
  // A courier without a minimum is skipped. With a minimum of 300, a subtotal of 299 gives the
  // error and 300 doesn't.
  if (courier?.from !== undefined && prices.subtotal < courier.from) {
    errors.cartPriceTotalInsufficientForCourierService = { data: { courierServiceId: courier.id } };
  }
  return errors;
}

export function cartView(cart: Cart, req: ShopRequest) {
  const { shop } = req;
  const prices = pricesOf(shop, cart);
  // Depends on the cart and not on who sends the request, so diners who share a table's cart all
  // see the same consumer and rank.
  const consumer = consumerOf(shop, cart);
  const order = shop.orders.find(({ id }) => id === cart.orderId);
  return {
    id: cart.id,
    checksum: checksumOf(shop, cart),
    state: cart.state,
    referenceNumber: cart.referenceNumber,
    createdAt: cart.createdAt,
    cartUpdatedAt: cart.updatedAt,
    isGuest: !consumer,
    currencyCode: shop.currencyCode,
    physicalStoreId: cart.storeId,
    billingAddressId: cart.billingAddressId,
    consumer: consumer
      ? { id: consumer.id, uuid: consumer.uuid, currentCustomerRank: rankView(rankOf(consumer.rank)) }
      : null,
    meta: cart.meta,
    cartMaxNumOfSku: 20,
    cartMaxNumOfQty: 50,
    cartMaxNumOfQtyPerSku: 10,
    availableDeliveryTypes: offeredTypes[cart.channel]?.map((code) => deliveryTypeView(deliveryTypeOf(code))),
    awaitConfirmOrder: order && {
      id: order.id,
      referenceNumber: order.referenceNumber,
      isCheckoutOperator: order.operatorId === req.customer?.id,
    },
    cartLineProperties: prices.groups.flatMap((group) =>
      group.lines.map((priced) => lineView(group, priced, req)),
    ),
    cartShipments: [shipmentView(cart, req)],
    cartCouponTokens: appliedTokens(shop, cart).map((token) => cartCouponView(token, prices, req)),
    priceDetails: priceDetailsView(prices),
    validationErrors: validationErrors(cart, prices, req),
  };
}
