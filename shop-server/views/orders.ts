/*
 * Turns an order, with its priced groups, shipments, payment requests and returns, into the
 * response that clients read. A group is a main line with its add-ons, and each line can appear in
 * two forms: as an order line, with returns and discounts, or as an order line property, with a
 * link to its parent line. At order level both lists hold every line, while a shipment splits its
 * groups between them. Payment requests and the list of available providers share one provider
 * view, which depends on the order's customer.
 */
import { deliveryTimeSlots, findCourierService, getDeliveryType } from '../seed/delivery';
import { findPaymentProvider, type PaymentProvider, paymentProviders } from '../seed/payment-providers';
import { toChannelView } from '../seed/reference';
import { canCancelOrder, findCustomer } from '../state/orders';
import type { PricedGroup, PricedLine } from '../state/pricing';
import type { Order, PaymentProviderToken, PaymentRequest, ReturnRequest, Shipment } from '../state/records';
import type { Shop } from '../state/shop';
import { getContact } from '../state/verification-codes';
import type { ShopRequest } from '../wire/shop-request';
import { buildText, defineText, escapeHtml, formatAmount, RawValue } from '../wire/text';
import { toAddressView } from './addresses';
import { toCourierView, toDeliveryTypeView, toLinePricesView, toPriceDetailsView } from './carts';
import { toColorOptionView, toSkuView } from './catalogue';
import { toStoreView } from './stores';

const dayInMs = 86_400_000;
/**
 * Measured in elapsed milliseconds from the moment of shipping, not in calendar days: 14 ×
 * 86,400,000 = 1,209,600,000. An age of exactly that much still passes, one millisecond more does
 * not.
 */
const returnPeriodInDays = 14;

/**
 * Whether the line has no add-ons and is neither food nor a membership. Customers can only return such
 * products.
 */
const isSimpleProduct = (shop: Shop, group: PricedGroup) => {
  // The zeros stand in for a missing id so that the lookup simply finds nothing. A product that
  // isn't found passes both checks below, so the number of lines alone then decides.
  const product = shop.index.productById.get(shop.index.skuById.get(group.mainLine.skuId)?.productId ?? 0);
  return group.lines.length === 1 && product?.department !== 'kitchen' && product?.code !== 'membership';
};

/**
 * Gives how many pieces of the main line can still be returned. With 3 bought, an open request for
 * 1 and a cancelled request for 2, the result is 3 - 1 = 2. It is 0 for a group that hasn't
 * shipped, whose period is over or that isn't a simple product.
 */
export function getReturnableQuantity(shop: Shop, order: Order, group: PricedGroup) {
  // The main line alone ties a group to its shipment. Each group can have its own shipping date,
  // so the return period can differ within one order.
  const shipment = order.shipments.find(({ lineIds }) => lineIds.includes(group.mainLine.id));
  const timeSinceShipping = shipment?.shippedAt && shop.clock.now().getTime() - shipment.shippedAt.getTime();
  // The first check covers both a missing shipment and one without a shipping date, since the time
  // is undefined in either case. It must come first, because the comparison needs a number.
  if (!timeSinceShipping || timeSinceShipping > returnPeriodInDays * dayInMs || !isSimpleProduct(shop, group))
    return 0;
  // A cancelled request gives its quantity back. Requests in any other state keep counting, so the
  // same piece can't be asked for twice.
  const returnedQuantity = order.returnRequests
    .filter(({ state }) => state !== 'cancelled')
    .flatMap(({ lines }) => lines)
    .filter(({ orderLineId }) => orderLineId === group.mainLine.id)
    .reduce((sum, { quantity }) => sum + quantity, 0);
  return group.mainLine.quantity - returnedQuantity;
}

/**
 * Looks up the SKU and its colour for the two line views. Either one stays undefined if the index
 * doesn't have it, and the line is still shown.
 */
function toLineProductView({ line }: PricedLine, req: ShopRequest) {
  const { index } = req.shop;
  const sku = index.skuById.get(line.skuId);
  const option = index.colorOptionById.get(sku?.colorOptionId ?? 0);
  return { sku: sku && toSkuView(sku, req), colorOption: option && toColorOptionView(option, req) };
}

function toOrderLineView(order: Order, group: PricedGroup, pricedLine: PricedLine, req: ShopRequest) {
  const { line, unitPrice, calculationQuantity } = pricedLine;
  // Compares object identity, not ids. The main line has to be the very object that also sits in
  // the group's lines; with a copy, no line would count as the main one, and discounts and returns
  // would vanish from the view.
  const isMainLine = line === group.mainLine;
  // The price before discounts. It stays the subtotal even when the breakdown below lists
  // discounts.
  const subtotal = formatAmount(unitPrice * calculationQuantity);
  const itemPrice = {
    uuid: `goods-${line.id}`,
    title: defineText('Goods', '貨品'),
    targetType: 'OrderLine',
    quantity: calculationQuantity,
    unitAmount: formatAmount(unitPrice),
    totalAmount: subtotal,
  };
  // Discounts belong to the whole group, so they are shown on the main line only; otherwise each
  // add-on would repeat them. The breakdown then starts with the goods and lists each discount as
  // a negative total: 2 pieces at 50 with 10 off give 100 and -10. Without discounts the breakdown
  // is empty.
  const discounts = isMainLine ? group.discounts : [];
  return {
    id: line.id,
    relatedOrderLineId: line.id,
    quantity: calculationQuantity,
    returnableQuota: isMainLine ? getReturnableQuantity(req.shop, order, group) : 0,
    unitPrice: formatAmount(unitPrice),
    sellingUnitPrice: formatAmount(unitPrice),
    subtotal,
    ...toLineProductView(pricedLine, req),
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
 * Shows the line's own quantity, whereas the order line view shows the quantity used for the price
 * calculation. The two can differ, so don't swap one for the other.
 */
function toOrderLinePropertyView(group: PricedGroup, pricedLine: PricedLine, req: ShopRequest) {
  const { line } = pricedLine;
  // Parents are linked by UUID but reported by line id, so the UUID is resolved within the group.
  // A line without a parent there gets null.
  const parentLine = group.lines.find(({ line: item }) => item.identifierUuid === line.parentIdentifierUuid);
  return {
    id: line.id,
    ...toLineProductView(pricedLine, req),
    quantity: line.quantity,
    isMainProperty: line === group.mainLine,
    groupUuid: line.groupUuid,
    parentOrderLinePropertyId: parentLine?.line.id ?? null,
    relatedOrderLineId: line.id,
    customerRemark: line.customerRemark,
    priceDetails: toLinePricesView(group, pricedLine, 'orderLineProperty'),
  };
}

const getOrderLineFields = (order: Order, groups: PricedGroup[], req: ShopRequest) => ({
  orderLines: groups.flatMap((group) =>
    group.lines.map((pricedLine) => toOrderLineView(order, group, pricedLine, req)),
  ),
});

const getOrderLinePropertyFields = (groups: PricedGroup[], req: ShopRequest) => ({
  orderLineProperties: groups.flatMap((group) =>
    group.lines.map((pricedLine) => toOrderLinePropertyView(group, pricedLine, req)),
  ),
});

/**
 * Unlike the order view, this puts each group in one list only: simple products become order
 * lines, and groups with add-ons, food or memberships become order line properties.
 */
function toShipmentView(order: Order, shipment: Shipment, req: ShopRequest) {
  const { shop } = req;
  // A group goes with its main line. Its add-ons follow even if the shipment doesn't list their
  // ids.
  const groups = order.prices.groups.filter(({ mainLine }) => shipment.lineIds.includes(mainLine.id));
  const courier = findCourierService(shipment.courierServiceId);
  const timeSlot = deliveryTimeSlots.find(({ id }) => id === shipment.deliveryTimeSlotId);
  // Serves both the pickup store and the shipment's store. An id of null matches no store and
  // gives null.
  const findStoreView = (storeId: number | null) => {
    const store = shop.stores.find(({ id }) => id === storeId);
    return store ? toStoreView(store, shop.clock) : null;
  };
  return {
    id: shipment.id,
    uuid: `shipment-${shipment.id}`,
    ticketNumber: shipment.ticketNumber,
    packageNumber: shipment.packageNumber,
    state: shipment.state,
    frontendState: shipment.state,
    shippedAt: shipment.shippedAt,
    deliveryType: toDeliveryTypeView(getDeliveryType(shipment.deliveryType)),
    courierService: courier ? toCourierView(courier) : null,
    deliveryAddress: shipment.deliveryAddress && toAddressView(shipment.deliveryAddress),
    pickupStore: findStoreView(shipment.pickupStoreId),
    store: findStoreView(shipment.storeId),
    proposedDeliveryDate: shipment.deliveryDate,
    proposedDeliveryTime: timeSlot ? { fromTime: timeSlot.fromTime, toTime: timeSlot.toTime } : null,
    storePickupQrCodeValue: shipment.storePickupQrCodeValue,
    meta: {},
    ...getOrderLineFields(
      order,
      groups.filter((group) => isSimpleProduct(shop, group)),
      req,
    ),
    ...getOrderLinePropertyFields(
      groups.filter((group) => !isSimpleProduct(shop, group)),
      req,
    ),
  };
}

/**
 * Picks the fields by name, so anything else on the stored token stays out of the response.
 */
export const toCardView = ({ id, cardType, displayCardNumber }: PaymentProviderToken) => ({
  id,
  cardType,
  displayCardNumber,
});

/**
 * The payment flow and the excluded channels are taken out here because the rest of the provider
 * is spread into the response. A new internal field on a provider has to be taken out in the same
 * way.
 */
function toProviderView(
  { paymentFlow, excludedChannels, ...provider }: PaymentProvider,
  order: Order,
  { shop }: ShopRequest,
) {
  // Only this provider can charge a saved card. The others get an empty list, even if the customer
  // has cards on file.
  const supportsSavedCards = provider.paymentProviderInternalCode === 'cybs_vm_token';
  const customer = findCustomer(shop, order);
  // Escaped because it is inserted into the description. The replacement below is a function,
  // since a plain string would have sequences such as "$&" expanded by replace. An order without a
  // known customer gets an empty contact.
  const contact = customer ? escapeHtml(getContact(customer).to) : '';
  return {
    ...provider,
    description: buildText((translate) =>
      translate(provider.description).replace('{{contact}}', () => contact),
    ),
    availablePaymentProviderTokens: supportsSavedCards
      ? shop.paymentProviderTokens.filter(({ userId }) => userId === order.userId).map(toCardView)
      : [],
    extraParams: {},
  };
}

export const getProviderViews = (order: Order, req: ShopRequest) =>
  paymentProviders
    .filter(({ excludedChannels }) => !excludedChannels.includes(order.channel))
    .map((provider) => toProviderView(provider, order, req));

/**
 * The record type requires an entry for each flow, so a new flow doesn't compile until it is
 * decided here. Undefined means that there is no page to open, and the payment request then has no
 * payUrl.
 */
const payUrlMethodByFlow: Record<PaymentProvider['paymentFlow'], string | undefined> = {
  form: 'post',
  'fetched page': 'post',
  page: 'get',
  sheet: undefined,
  later: undefined,
};

export function toPaymentRequestView(paymentRequest: PaymentRequest, order: Order, req: ShopRequest) {
  // The provider can be missing from the list. The request is still shown, but without a provider
  // view, a payUrl or a method.
  const provider = findPaymentProvider(paymentRequest.providerId);
  // The method also controls the address: payUrl is filled in only if there is a method to open it
  // with.
  const payUrlMethod = provider && payUrlMethodByFlow[provider.paymentFlow];
  return {
    id: paymentRequest.id,
    state: paymentRequest.state,
    provider: paymentRequest.offlineParams ? 'newebpay' : provider?.paymentGatewayServiceCode,
    providerComputedName: paymentRequest.cardType || provider?.name,
    providerPaymentType: paymentRequest.cardType,
    paidAmount: formatAmount(paymentRequest.paidAmount),
    errorMessages: paymentRequest.errorMessages,
    paymentProvider: provider && toProviderView(provider, order, req),
    meta: {},
    paymentData: {
      payUrl: payUrlMethod && `{{origin}}/dev/pay/${paymentRequest.id}`,
      payUrlMethod,
      payParams: paymentRequest.payParams ? new RawValue(paymentRequest.payParams) : undefined,
      newebpayOfflineParams: paymentRequest.offlineParams ?? undefined,
    },
  };
}

const toReturnRequestView = ({ id, referenceNumber, state, shipmentId, lines }: ReturnRequest) => ({
  id,
  referenceNumber,
  state,
  meta: { shipmentId },
  returnRequestLines: lines,
});

/**
 * Reads the stored prices of the order and doesn't price anything again. The other items are the
 * exception, as their totals are multiplied here: 2 at 15 give 30.
 */
export function toOrderView(order: Order, req: ShopRequest) {
  const { shop } = req;
  const { prices, otherItems } = order;
  // An order whose channel code is no longer in the shop's list has no commerceChannel, and the
  // rest of the view is unaffected.
  const channel = shop.channels.find(({ code }) => code === order.channel);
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
    commerceChannel: channel && toChannelView(channel),
    priceDetails: {
      ...toPriceDetailsView(prices),
      orderOthers: otherItems.map(({ title, quantity, unitAmount }) => ({
        title,
        quantity,
        unitAmount: formatAmount(unitAmount),
        totalAmount: formatAmount(unitAmount * quantity),
      })),
    },
    ...getOrderLineFields(order, prices.groups, req),
    ...getOrderLinePropertyFields(prices.groups, req),
    shipments: order.shipments.map((shipment) => toShipmentView(order, shipment, req)),
    paymentRequests: order.paymentRequests.map((paymentRequest) =>
      toPaymentRequestView(paymentRequest, order, req),
    ),
    availablePaymentProviders: getProviderViews(order, req),
    returnRequests: order.returnRequests.map(toReturnRequestView),
    billingAddress: order.billingAddress && toAddressView(order.billingAddress),
    cartMeta: order.cartMeta,
    meta: order.meta,
  };
}
