/*
 * Builds the JSON for a cart: its lines, shipment, coupons, prices and validation errors. Control
 * starts in toCartJson, which prices the cart once and passes the result to the helpers for lines,
 * coupons, totals and errors, so that these agree with each other. The checksum prices the cart
 * again by itself, because it takes only a shop and a cart. An address, pickup store or courier
 * that can't be found becomes null in the shipment, while its ID is still reported.
 */
import {
  type CourierService,
  type DeliveryType,
  deliveryTypesByChannel,
  findCourierService,
  getDeliveryType,
} from '../seed/delivery';
import { getRank, toRankJson } from '../seed/ranks';
import { calculateCartPrices, findConsumer } from '../state/carts';
import { getAppliedTokens, getCoupon, hasEligibleProduct, isTokenInEffect } from '../state/coupons';
import type { PricedGroup, PricedLine, Prices } from '../state/pricing';
import type { Cart, CouponToken } from '../state/records';
import type { Shop } from '../state/shop';
import { createShortHash } from '../wire/checksums';
import type { ShopRequest } from '../wire/shop-request';
import { formatAmount } from '../wire/text';
import { toAddressJson } from './addresses';
import { findAddon, toColorOptionJson, toProductAddonJson, toSkuJson } from './catalogue';
import { toCouponTokenJson } from './coupons';
import { getPointsBalance } from './customers';
import { toStoreJson } from './stores';

/**
 * The flags test only whether the field is listed for the delivery type, whatever its value.
 * getShipmentFields also looks at the value.
 */
export const toDeliveryTypeJson = ({ id, code, name, fields }: DeliveryType) => ({
  id,
  code,
  name,
  requireDeliveryAddress: 'delivery_address_id' in fields,
  requireCourierService: 'courier_service_id' in fields,
  requirePickupStore: 'pickup_store_id' in fields,
});

/**
 * Fields are picked by name, so others, such as the minimum subtotal that getValidationErrors
 * checks, stay out of the JSON.
 */
export const toCourierJson = ({ id, code, name, summary }: CourierService) => ({ id, code, name, summary });

/**
 * Returns a checksum of the cart's content and total price. Checkout rejects an outdated checksum, so
 * customers never pay a price that they haven't seen.
 */
export const getCartChecksum = (shop: Shop, cart: Cart) =>
  createShortHash([cart.referenceNumber, cart.version, calculateCartPrices(shop, cart).total]);

/** Returns the names of the shipment fields that a cart accepts. All of them are required. */
export function getShipmentFields({ channel, shipment }: Cart) {
  const { fields } = getDeliveryType(shipment.deliveryType);
  // If no courier is found, this is false and the stricter rule below applies.
  const isPlannedDelivery = findCourierService(shipment.courierServiceId)?.code === 'planned';
  // A planned delivery accepts every listed field, any other only those marked 'needs'. For
  // example, with one field marked 'needs' and one marked otherwise, a planned delivery gets both
  // and any other gets one. Takeaway carts get the pickup time in addition, whatever the delivery
  // type.
  const usableFields = [
    ...Object.keys(fields).filter((name) => isPlannedDelivery || fields[name] === 'needs'),
    ...(channel === 'take_away' ? ['take_away_time'] : []),
  ];
  return { usableFields, requiredFields: usableFields };
}

/**
 * Discounts and vouchers are stored as positive amounts, so a discount of 20 is passed on as -20.
 */
const formatDeduction = (amount: number) => formatAmount(-amount);

export const toPriceDetailsJson = (prices: Prices) => ({
  subtotalPrice: formatAmount(prices.subtotal),
  deliveryFee: formatAmount(prices.deliveryFee),
  serviceCharge: formatAmount(prices.serviceCharge),
  totalPrice: formatAmount(prices.total),
  totalLoyaltyPoints: formatAmount(prices.points),
  discountGroup: prices.discounts.map(({ title, amount }) => ({
    title,
    totalAmount: formatDeduction(amount),
  })),
  voucherAmount: prices.vouchers.map(({ title, amount }) => ({
    title,
    totalAmount: formatDeduction(amount),
  })),
});

/**
 * Returns the price details of a cart line or order line. Add-ons only have a unit price. The main line also
 * has the total price of the product with its add-ons and, if there are no add-ons, its own totals.
 */
export function toLinePricesJson(group: PricedGroup, pricedLine: PricedLine, fieldPrefix: string) {
  // This compares object identity, not IDs. The priced line must hold the same line object as the
  // group, because a copy of the main line would be treated as an add-on.
  if (pricedLine.line !== group.mainLine) return { propertyUnitPrice: formatAmount(pricedLine.unitPrice) };
  // These are the points of the whole group. The group's unit points below divide them by the main
  // line's quantity: 300 points at quantity 3 give 100. A quantity of 0 counts as 1 to avoid
  // dividing by zero.
  const points = formatAmount(group.points);
  // The prefix becomes part of two field names: 'cartLineProperty' gives
  // cartLinePropertyGroupSubtotalPrice and cartLinePropertyGroupTotalPrice. The other names are
  // the same for every caller.
  return {
    mainPropertyUnitPrice: formatAmount(pricedLine.unitPrice),
    mainPropertyDiscountGroup: group.discounts.map(({ uuid, title, quantity, amount }) => ({
      uuid,
      title,
      quantity,
      totalAmount: formatDeduction(amount),
    })),
    [`${fieldPrefix}GroupSubtotalPrice`]: formatAmount(group.subtotal),
    [`${fieldPrefix}GroupTotalPrice`]: formatAmount(group.total),
    ...(group.lines.length === 1 && {
      mainPropertyTotalPrice: formatAmount(group.subtotal),
      mainPropertySubtotalPrice: formatAmount(group.total),
    }),
    mainPropertyUnitLoyaltyPoints: formatAmount(pricedLine.unitPoints),
    mainPropertyTotalLoyaltyPoints: formatAmount(pricedLine.unitPoints * pricedLine.calculationQuantity),
    cartLinePropertyGroupUnitLoyaltyPoints: formatAmount(group.points / (group.mainLine.quantity || 1)),
    cartLinePropertyGroupTotalLoyaltyPoints: points,
  };
}

function toCartLineJson(group: PricedGroup, pricedLine: PricedLine, req: ShopRequest) {
  const { line, calculationQuantity } = pricedLine;
  const { index } = req.shop;
  // The SKU may be missing from the index. The line is still returned, without SKU details and
  // with skuIsInactive set to true.
  const sku = index.skuById.get(line.skuId);
  const colorOption = index.colorOptionById.get(sku?.colorOptionId ?? 0);
  // The parent is searched for only within the same group, so a line and its add-ons must stay in
  // one group.
  const parentLine = group.lines.find(
    ({ line: item }) => item.identifierUuid === line.parentIdentifierUuid,
  )?.line;
  // An add-on is defined on the parent's product, not on its own, so go from the parent line to
  // its SKU and then to the product. If any step finds nothing, productAddon becomes null.
  const parentProduct = index.productById.get(index.skuById.get(parentLine?.skuId ?? 0)?.productId ?? 0);
  return {
    id: line.id,
    skuId: line.skuId,
    sku: sku && toSkuJson(sku, req),
    colorOption: colorOption && toColorOptionJson(colorOption, req),
    quantity: line.quantity,
    calculationQuantity,
    isMainProperty: line === group.mainLine,
    groupUuid: line.groupUuid,
    identifierUuid: line.identifierUuid,
    parentIdentifierUuid: line.parentIdentifierUuid,
    productAddonId: line.productAddonId,
    productAddon: toProductAddonJson(findAddon(parentProduct, line.productAddonId), req),
    customerRemark: line.customerRemark,
    skuIsInactive: !sku?.active,
    placeOrderSequence: line.placeOrderSequence,
    priceDetails: toLinePricesJson(group, pricedLine, 'cartLineProperty'),
  };
}

function toShipmentJson(cart: Cart, { shop }: ShopRequest) {
  const { id, deliveryType, deliveryAddressId, pickupStoreId, courierServiceId, deliveryDate } =
    cart.shipment;
  const deliveryTypeJson = toDeliveryTypeJson(getDeliveryType(deliveryType));
  const address = shop.deliveryAddresses.find((item) => item.id === deliveryAddressId);
  const pickupStore = shop.stores.find((store) => store.id === pickupStoreId);
  // Stock comes from the pickup store if one is chosen, otherwise from the cart's store. If
  // neither is found, the JSON names the warehouse instead.
  const inventoryStore = pickupStore ?? shop.stores.find((store) => store.id === cart.storeId);
  const courier = findCourierService(courierServiceId);
  return {
    id,
    deliveryType: deliveryTypeJson,
    deliveryTypeId: deliveryTypeJson.id,
    deliveryAddress: address ? toAddressJson(address) : null,
    pickupStore: pickupStore ? toStoreJson(pickupStore, shop.clock) : null,
    courierService: courier ? toCourierJson(courier) : null,
    deliveryAddressId,
    pickupStoreId,
    courierServiceId,
    deliveryTimeSlotId: cart.shipment.deliveryTimeSlotId,
    deliveryDate,
    inventoryStore: inventoryStore
      ? { id: inventoryStore.id, code: inventoryStore.code }
      : { id: 'warehouse', code: 'warehouse' },
    ...getShipmentFields(cart),
  };
}

function toCartCouponJson(token: CouponToken, prices: Prices, req: ShopRequest) {
  // A subtotal equal to the minimum is enough: with a minimum of 100, a subtotal of 100 passes and
  // 99 sets the error. The coupon stays in the list either way.
  const isBelowMinimumSubtotal = getCoupon(token).minimumSubtotal > prices.subtotal;
  return {
    id: token.id,
    couponToken: {
      ...toCouponTokenJson(token, req),
      errors: isBelowMinimumSubtotal ? { notFulfilledCartTotalAmount: true } : {},
    },
  };
}

function getCouponErrors(cart: Cart, { shop }: ShopRequest) {
  const tokens = getAppliedTokens(shop, cart);
  // The two checks are independent, so one token can appear in both errors.
  const invalidTokens = tokens.filter((token) => !isTokenInEffect(shop, cart, token));
  const inapplicableTokens = tokens.filter((token) => !hasEligibleProduct(shop, cart, getCoupon(token)));
  // An error key is added only if its list has entries. Spreading a length of 0 adds nothing, so a
  // cart without coupon problems gives an empty object.
  return {
    ...(invalidTokens.length && {
      invalidCouponToken: { data: { couponTokenIds: invalidTokens.map(({ id }) => id) } },
    }),
    ...(inapplicableTokens.length && {
      cartCouponTokenHasNoApplicableSku: {
        data: { cartCouponTokenIds: inapplicableTokens.map(({ id }) => id) },
      },
    }),
  };
}

/**
 * Collects all problems instead of stopping at the first, keyed by error name. An empty object
 * means that none was found. The prices must belong to the same cart, because the points and
 * courier checks rely on them.
 */
export function getValidationErrors(cart: Cart, prices: Prices, req: ShopRequest) {
  const errors: Record<string, { data: object }> = getCouponErrors(cart, req);
  const { shop } = req;
  // Diners must be able to pay for dishes that they have already ordered, even if these are no longer for sale.
  const inactiveLines = cart.table
    ? []
    : cart.lines.filter(({ skuId }) => !shop.index.skuById.get(skuId)?.active);
  // There is one entry per line, so a SKU on two lines is listed twice. A SKU that is missing from
  // the index counts as inactive.
  if (inactiveLines.length)
    errors.inactiveSku = { data: { skuIds: inactiveLines.map(({ skuId }) => skuId) } };
  // Carts that use no points skip this check, so guests can have them without an error.
  if (prices.points > 0) {
    const consumer = findConsumer(shop, cart);
    // At most one of the two points errors is set. A balance equal to the price is enough: 500
    // points pay for 500.
    if (!consumer) errors.userCannotUseLoyaltyPoints = { data: {} };
    else if (getPointsBalance(shop, consumer.id) < prices.points)
      errors.userNotEnoughLoyaltyPoints = { data: {} };
  }
  const courier = findCourierService(cart.shipment.courierServiceId);
  // Compare with undefined to skip couriers that have no minimum. A subtotal equal to the minimum
  // passes.
  if (courier?.minimumSubtotal !== undefined && prices.subtotal < courier.minimumSubtotal) {
    errors.cartPriceTotalInsufficientForCourierService = { data: { courierServiceId: courier.id } };
  }
  return errors;
}

export function toCartJson(cart: Cart, req: ShopRequest) {
  const { shop } = req;
  // Reuse this result for everything below that needs prices, so that the lines, totals and errors
  // describe the same calculation.
  const prices = calculateCartPrices(shop, cart);
  const consumer = findConsumer(shop, cart);
  // Without a matching order, awaitConfirmOrder is undefined and JSON serialisation leaves it out.
  const order = shop.orders.find(({ id }) => id === cart.orderId);
  return {
    id: cart.id,
    checksum: getCartChecksum(shop, cart),
    state: cart.state,
    referenceNumber: cart.referenceNumber,
    createdAt: cart.createdAt,
    cartUpdatedAt: cart.updatedAt,
    isGuest: !consumer,
    currencyCode: shop.currencyCode,
    physicalStoreId: cart.storeId,
    billingAddressId: cart.billingAddressId,
    consumer: consumer
      ? { id: consumer.id, uuid: consumer.uuid, currentCustomerRank: toRankJson(getRank(consumer.rank)) }
      : null,
    meta: cart.meta,
    cartMaxNumOfSku: 20,
    cartMaxNumOfQty: 50,
    cartMaxNumOfQtyPerSku: 10,
    availableDeliveryTypes: deliveryTypesByChannel[cart.channel]?.map((code) =>
      toDeliveryTypeJson(getDeliveryType(code)),
    ),
    awaitConfirmOrder: order && {
      id: order.id,
      referenceNumber: order.referenceNumber,
      isCheckoutOperator: order.operatorId === req.customer?.id,
    },
    cartLineProperties: prices.groups.flatMap((group) =>
      group.lines.map((pricedLine) => toCartLineJson(group, pricedLine, req)),
    ),
    cartShipments: [toShipmentJson(cart, req)],
    cartCouponTokens: getAppliedTokens(shop, cart).map((token) => toCartCouponJson(token, prices, req)),
    priceDetails: toPriceDetailsJson(prices),
    validationErrors: getValidationErrors(cart, prices, req),
  };
}
