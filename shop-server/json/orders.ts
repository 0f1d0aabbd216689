/*
 * Builds the JSON of an order with its lines, shipments, payment requests, available providers and
 * return requests. toOrderJson is the root, and the priced groups in order.prices feed both the
 * order and its shipments. A group is a main line plus any add-ons, and each line can be written
 * in two shapes, as an order line or as an order line property. The order lists its groups in both
 * shapes, while a shipment puts each group in just one, depending on whether the product can be
 * returned.
 */
import { deliveryTimeSlots, findCourierService, getDeliveryType } from '../seed/delivery';
import { findPaymentProvider, type PaymentProvider, paymentProviders } from '../seed/payment-providers';
import { toChannelJson } from '../seed/reference';
import { canCancelOrder, findCustomer } from '../state/orders';
import type { PricedGroup, PricedLine } from '../state/pricing';
import type { Order, PaymentProviderToken, PaymentRequest, ReturnRequest, Shipment } from '../state/records';
import type { Shop } from '../state/shop';
import { getMessageRecipient } from '../state/verification-codes';
import type { ShopRequest } from '../wire/shop-request';
import { buildText, defineText, escapeHtml, formatAmount, RawValue } from '../wire/text';
import { toAddressJson } from './addresses';
import { toCourierJson, toDeliveryTypeJson, toLinePricesJson, toPriceDetailsJson } from './carts';
import { toColorOptionJson, toSkuJson } from './catalogue';
import { toStoreJson } from './stores';

const dayInMs = 86_400_000;
const returnPeriodInDays = 14;

/**
 * Returns whether customers can return the product. Food, memberships and products with add-ons can't be
 * returned.
 */
const isReturnableProduct = (shop: Shop, group: PricedGroup) => {
  // The fallback 0 keeps the lookup key a number when the SKU is unknown.
  const product = shop.index.productById.get(shop.index.skuById.get(group.mainLine.skuId)?.productId ?? 0);
  // A group with one line has only its main line, which is how products with add-ons are
  // recognised.
  return group.lines.length === 1 && product?.department !== 'kitchen' && product?.code !== 'membership';
};

/**
 * Gives how many units of the main line can still be returned, or 0 if the group doesn't qualify.
 * With 3 bought, 1 in an open return request and 1 in a cancelled request, the result is 3 - 1 =
 * 2.
 */
export function getReturnableQuantity(shop: Shop, order: Order, group: PricedGroup) {
  const shipment = order.shipments.find(({ lineIds }) => lineIds.includes(group.mainLine.id));
  // Stays empty when no shipment holds the main line or it hasn't shipped yet, and the check below
  // turns that into 0. The limit is 14 × 86,400,000 = 1,209,600,000 ms, and a return at exactly
  // that age is still accepted.
  const timeSinceShipping = shipment?.shippedAt && shop.clock.now().getTime() - shipment.shippedAt.getTime();
  if (
    !timeSinceShipping ||
    timeSinceShipping > returnPeriodInDays * dayInMs ||
    !isReturnableProduct(shop, group)
  )
    return 0;
  // Requests in any state but cancelled count, so units in a request that is still being handled
  // can't be requested twice. Cancelling a request frees its units again.
  const returnedQuantity = order.returnRequests
    .filter(({ state }) => state !== 'cancelled')
    .flatMap(({ lines }) => lines)
    .filter(({ orderLineId }) => orderLineId === group.mainLine.id)
    .reduce((sum, { quantity }) => sum + quantity, 0);
  return group.mainLine.quantity - returnedQuantity;
}

function toLineProductJson({ line }: PricedLine, req: ShopRequest) {
  const { index } = req.shop;
  const sku = index.skuById.get(line.skuId);
  const colorOption = index.colorOptionById.get(sku?.colorOptionId ?? 0);
  return { sku: sku && toSkuJson(sku, req), colorOption: colorOption && toColorOptionJson(colorOption, req) };
}

/**
 * Writes a priced line in the order line shape. Group-wide values, namely the discounts and the
 * returnable quota, go on the main line only; otherwise each add-on would repeat them.
 */
function toOrderLineJson(order: Order, group: PricedGroup, pricedLine: PricedLine, req: ShopRequest) {
  const { line, unitPrice, calculationQuantity } = pricedLine;
  const isMainLine = line === group.mainLine;
  // Discounts aren't subtracted here. At a unit price of 50 and a quantity of 3 the subtotal is
  // 150; a discount of 20 leaves it at 150 and appears as a separate entry of -20 in the
  // breakdown.
  const subtotal = formatAmount(unitPrice * calculationQuantity);
  const itemPrice = {
    uuid: `goods-${line.id}`,
    title: defineText('Goods', '貨品'),
    targetType: 'OrderLine',
    quantity: calculationQuantity,
    unitAmount: formatAmount(unitPrice),
    totalAmount: subtotal,
  };
  // Also decides whether there is a breakdown at all: without discounts it is empty and even the
  // goods entry is left out.
  const discounts = isMainLine ? group.discounts : [];
  return {
    id: line.id,
    relatedOrderLineId: line.id,
    quantity: calculationQuantity,
    returnableQuota: isMainLine ? getReturnableQuantity(req.shop, order, group) : 0,
    unitPrice: formatAmount(unitPrice),
    sellingUnitPrice: formatAmount(unitPrice),
    subtotal,
    ...toLineProductJson(pricedLine, req),
    priceDetails: {
      orderLineUnitPrice: formatAmount(unitPrice),
      orderLineSubtotalPrice: subtotal,
      orderLineSubtotalPriceBreakdown: discounts.length
        ? [
            itemPrice,
            ...discounts.map(({ uuid, title, quantity, amount }) => ({
              uuid,
              title,
              targetType: 'CouponUsage',
              quantity,
              unitAmount: formatAmount(0),
              totalAmount: formatAmount(-amount),
            })),
          ]
        : [],
    },
  };
}

/**
 * Writes the same line in the property shape, which links add-ons to their parent. The quantity
 * here is the line's own, whereas toOrderLineJson reports calculationQuantity.
 */
function toOrderLinePropertyJson(group: PricedGroup, pricedLine: PricedLine, req: ShopRequest) {
  const { line } = pricedLine;
  // Only the line's own group is searched, so a parent must belong to the same group. The main
  // line or any other line without a match gets a null parent id.
  const parentLine = group.lines.find(({ line: item }) => item.identifierUuid === line.parentIdentifierUuid);
  return {
    id: line.id,
    ...toLineProductJson(pricedLine, req),
    quantity: line.quantity,
    isMainProperty: line === group.mainLine,
    groupUuid: line.groupUuid,
    parentOrderLinePropertyId: parentLine?.line.id ?? null,
    relatedOrderLineId: line.id,
    customerRemark: line.customerRemark,
    priceDetails: toLinePricesJson(group, pricedLine, 'orderLineProperty'),
  };
}

/**
 * Returns an object rather than an array so that callers can spread it straight into an order or a
 * shipment. The property version below works the same way.
 */
const getOrderLineFields = (order: Order, groups: PricedGroup[], req: ShopRequest) => ({
  orderLines: groups.flatMap((group) =>
    group.lines.map((pricedLine) => toOrderLineJson(order, group, pricedLine, req)),
  ),
});

const getOrderLinePropertyFields = (groups: PricedGroup[], req: ShopRequest) => ({
  orderLineProperties: groups.flatMap((group) =>
    group.lines.map((pricedLine) => toOrderLinePropertyJson(group, pricedLine, req)),
  ),
});

function toShipmentJson(order: Order, shipment: Shipment, req: ShopRequest) {
  const { shop } = req;
  // Groups are matched by their main line, and the add-ons follow along. A shipment that listed
  // only an add-on's id would show nothing for it, so lineIds must contain the main line's id.
  const groups = order.prices.groups.filter(({ mainLine }) => shipment.lineIds.includes(mainLine.id));
  const courier = findCourierService(shipment.courierServiceId);
  const timeSlot = deliveryTimeSlots.find(({ id }) => id === shipment.deliveryTimeSlotId);
  // Serves both pickupStore and store; a null or unknown id gives null.
  const findStoreJson = (storeId: number | null) => {
    const store = shop.stores.find(({ id }) => id === storeId);
    return store ? toStoreJson(store, shop.clock) : null;
  };
  // The two filters are exact opposites, so each group lands in one list only: a kitchen dish
  // under orderLineProperties, a plain product without add-ons under orderLines. The split ignores
  // the return period, so a product stays in orderLines after 14 days and merely has a quota of 0.
  return {
    id: shipment.id,
    uuid: `shipment-${shipment.id}`,
    ticketNumber: shipment.ticketNumber,
    packageNumber: shipment.packageNumber,
    state: shipment.state,
    frontendState: shipment.state,
    shippedAt: shipment.shippedAt,
    deliveryType: toDeliveryTypeJson(getDeliveryType(shipment.deliveryType)),
    courierService: courier ? toCourierJson(courier) : null,
    deliveryAddress: shipment.deliveryAddress && toAddressJson(shipment.deliveryAddress),
    pickupStore: findStoreJson(shipment.pickupStoreId),
    store: findStoreJson(shipment.storeId),
    proposedDeliveryDate: shipment.deliveryDate,
    proposedDeliveryTime: timeSlot ? { fromTime: timeSlot.fromTime, toTime: timeSlot.toTime } : null,
    storePickupQrCodeValue: shipment.storePickupQrCodeValue,
    meta: {},
    ...getOrderLineFields(
      order,
      groups.filter((group) => isReturnableProduct(shop, group)),
      req,
    ),
    ...getOrderLinePropertyFields(
      groups.filter((group) => !isReturnableProduct(shop, group)),
      req,
    ),
  };
}

export const toCardJson = ({ id, cardType, displayCardNumber }: PaymentProviderToken) => ({
  id,
  cardType,
  displayCardNumber,
});

/**
 * Takes paymentFlow and excludedChannels out of the provider so that the spread below doesn't send
 * them. Any other field added to PaymentProvider will be sent unless it is taken out here too.
 */
function toProviderJson(
  { paymentFlow, excludedChannels, ...provider }: PaymentProvider,
  order: Order,
  { shop }: ShopRequest,
) {
  // Only this provider lists saved cards, and they are those of the order's user, not of whoever
  // makes the request.
  const supportsSavedCards = provider.paymentProviderInternalCode === 'cybs_vm_token';
  const customer = findCustomer(shop, order);
  // Escaped here because it is inserted into the description after translation. An order without a
  // known customer gets an empty contact.
  const contact = customer ? escapeHtml(getMessageRecipient(customer).to) : '';
  // The replacement is a function because replace() gives sequences such as "$&" in a replacement
  // string a special meaning, which could garble the contact.
  return {
    ...provider,
    description: buildText((translate) =>
      translate(provider.description).replace('{{contact}}', () => contact),
    ),
    availablePaymentProviderTokens: supportsSavedCards
      ? shop.paymentProviderTokens.filter(({ userId }) => userId === order.userId).map(toCardJson)
      : [],
    extraParams: {},
  };
}

export const getAvailableProvidersJson = (order: Order, req: ShopRequest) =>
  paymentProviders
    .filter(({ excludedChannels }) => !excludedChannels.includes(order.channel))
    .map((provider) => toProviderJson(provider, order, req));

/**
 * Undefined means the flow has no pay URL. Since the record is keyed by the flow type, a new flow
 * won't compile until it is given an entry here.
 */
const payUrlMethodByFlow: Record<PaymentProvider['paymentFlow'], string | undefined> = {
  form: 'post',
  'fetched page': 'post',
  page: 'get',
  sheet: undefined,
  later: undefined,
};

export function toPaymentRequestJson(paymentRequest: PaymentRequest, order: Order, req: ShopRequest) {
  const provider = findPaymentProvider(paymentRequest.providerId);
  // Controls payUrl as well as payUrlMethod, so the two are either both set or both undefined. An
  // unknown provider or a sheet flow has neither.
  const payUrlMethod = provider && payUrlMethodByFlow[provider.paymentFlow];
  // Offline parameters take precedence over the provider's own gateway code, and a card type takes
  // precedence over the provider's name.
  return {
    id: paymentRequest.id,
    state: paymentRequest.state,
    provider: paymentRequest.offlineParams ? 'newebpay' : provider?.paymentGatewayServiceCode,
    providerComputedName: paymentRequest.cardType || provider?.name,
    providerPaymentType: paymentRequest.cardType,
    paidAmount: formatAmount(paymentRequest.paidAmount),
    errorMessages: paymentRequest.errorMessages,
    paymentProvider: provider && toProviderJson(provider, order, req),
    meta: {},
    paymentData: {
      payUrl: payUrlMethod && `{{origin}}/dev/pay/${paymentRequest.id}`,
      payUrlMethod,
      payParams: paymentRequest.payParams ? new RawValue(paymentRequest.payParams) : undefined,
      newebpayOfflineParams: paymentRequest.offlineParams ?? undefined,
    },
  };
}

const toReturnRequestJson = ({ id, referenceNumber, state, shipmentId, lines }: ReturnRequest) => ({
  id,
  referenceNumber,
  state,
  meta: { shipmentId },
  returnRequestLines: lines,
});

export function toOrderJson(order: Order, req: ShopRequest) {
  const { shop } = req;
  const { prices, otherItems } = order;
  // A code that matches no channel leaves commerceChannel undefined.
  const channel = shop.channels.find(({ code }) => code === order.channel);
  // All groups go into both orderLines and orderLineProperties, where relatedOrderLineId ties the
  // two entries of a line together. Other items are totalled from their unit amount: 2 at 15 give
  // 30 before formatting.
  return {
    id: order.id,
    uuid: order.uuid,
    referenceNumber: order.referenceNumber,
    cartReferenceNumber: order.cartReferenceNumber,
    externalReferenceNumber: order.externalReferenceNumber,
    state: order.state,
    paymentState: order.paymentState,
    frontendStateLabel: order.label,
    createdAt: order.createdAt,
    computedCreatedAt: order.createdAt,
    holdAt: order.holdAt,
    reservedAt: order.reservedAt,
    confirmedAt: order.confirmedAt,
    completedAt: order.completedAt,
    cancelledAt: order.cancelledAt,
    declinedAt: order.declinedAt,
    canCancelOrder: canCancelOrder(order),
    isCheckoutOperator: order.operatorId === req.customer?.id,
    currencyCode: req.shop.currencyCode,
    commerceChannel: channel && toChannelJson(channel),
    priceDetails: {
      ...toPriceDetailsJson(prices),
      orderOthers: otherItems.map(({ title, quantity, unitAmount }) => ({
        title,
        quantity,
        unitAmount: formatAmount(unitAmount),
        totalAmount: formatAmount(unitAmount * quantity),
      })),
    },
    ...getOrderLineFields(order, prices.groups, req),
    ...getOrderLinePropertyFields(prices.groups, req),
    shipments: order.shipments.map((shipment) => toShipmentJson(order, shipment, req)),
    paymentRequests: order.paymentRequests.map((paymentRequest) =>
      toPaymentRequestJson(paymentRequest, order, req),
    ),
    availablePaymentProviders: getAvailableProvidersJson(order, req),
    returnRequests: order.returnRequests.map(toReturnRequestJson),
    billingAddress: order.billingAddress && toAddressJson(order.billingAddress),
    cartMeta: order.cartMeta,
    meta: order.meta,
  };
}
