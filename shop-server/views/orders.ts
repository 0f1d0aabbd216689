import { courierOf, deliveryTypeOf, timeSlots } from '../seed/delivery';
import { type PaymentProvider, paymentProviders, providerOf } from '../seed/payment-providers';
import { channelView } from '../seed/reference';
import { canCancel, customerOf } from '../state/orders';
import type { PricedGroup, PricedLine } from '../state/pricing';
import { contactOf } from '../state/proofs';
import type { Order, PaymentProviderToken, PaymentRequest, ReturnRequest, Shipment } from '../state/records';
import type { Shop } from '../state/shop';
import type { ShopRequest } from '../wire/shop-request';
import { buildText, defineText, escapeHtml, formatAmount, RawValue } from '../wire/text';
import { addressView } from './addresses';
import { courierView, deliveryTypeView, linePricesView, priceDetailsView } from './carts';
import { colorOptionView, skuView } from './catalogue';
import { storeView } from './stores';

const dayInMs = 86_400_000;
const returnDays = 14;

/** Shop goods can be sent back; dishes and everything with choices of its own cannot. */
const isPlain = (shop: Shop, group: PricedGroup) => {
  const product = shop.index.product.get(shop.index.sku.get(group.main.skuId)?.productId ?? 0);
  return group.lines.length === 1 && product?.department !== 'kitchen' && product?.code !== 'membership';
};

export function returnableQuota(shop: Shop, order: Order, group: PricedGroup) {
  const shipment = order.shipments.find(({ lineIds }) => lineIds.includes(group.main.id));
  const since = shipment?.shippedAt && shop.clock.now().getTime() - shipment.shippedAt.getTime();
  if (!since || since > returnDays * dayInMs || !isPlain(shop, group)) return 0;
  const returned = order.returnRequests
    .filter(({ state }) => state !== 'cancelled')
    .flatMap(({ lines }) => lines)
    .filter(({ orderLineId }) => orderLineId === group.main.id)
    .reduce((sum, { quantity }) => sum + quantity, 0);
  return group.main.quantity - returned;
}

function partsOf({ line }: PricedLine, req: ShopRequest) {
  const { index } = req.shop;
  const sku = index.sku.get(line.skuId);
  const option = index.colorOption.get(sku?.colorOptionId ?? 0);
  return { sku: sku && skuView(sku, req), colorOption: option && colorOptionView(option, req) };
}

function orderLineView(order: Order, group: PricedGroup, priced: PricedLine, req: ShopRequest) {
  const { line, unit, calculationQuantity } = priced;
  const isMain = line === group.main;
  const subtotal = formatAmount(unit * calculationQuantity);
  const goods = {
    uuid: `goods-${line.id}`,
    title: defineText('Goods', '貨品'),
    targetType: 'OrderLine',
    quantity: calculationQuantity,
    unitAmount: formatAmount(unit),
    totalAmount: subtotal,
  };
  const discounts = isMain ? group.discounts : [];
  return {
    id: line.id,
    relatedOrderLineId: line.id,
    quantity: calculationQuantity,
    returnableQuota: isMain ? returnableQuota(req.shop, order, group) : 0,
    unitPrice: formatAmount(unit),
    sellingUnitPrice: formatAmount(unit),
    subtotal,
    ...partsOf(priced, req),
    priceDetails: {
      orderLineUnitPrice: formatAmount(unit),
      orderLineSubtotalPrice: subtotal,
      orderLineSubtotalPriceBreakdown: discounts.length
        ? [
            goods,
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

function orderLinePropertyView(group: PricedGroup, priced: PricedLine, req: ShopRequest) {
  const { line } = priced;
  const parent = group.lines.find(({ line: one }) => one.identifierUuid === line.parentIdentifierUuid);
  return {
    id: line.id,
    ...partsOf(priced, req),
    quantity: line.quantity,
    isMainProperty: line === group.main,
    groupUuid: line.groupUuid,
    parentOrderLinePropertyId: parent?.line.id ?? null,
    relatedOrderLineId: line.id,
    customerRemark: line.customerRemark,
    priceDetails: linePricesView(group, priced, 'orderLineProperty'),
  };
}

const linesOf = (order: Order, groups: PricedGroup[], req: ShopRequest) => ({
  orderLines: groups.flatMap((group) =>
    group.lines.map((priced) => orderLineView(order, group, priced, req)),
  ),
});

const propertiesOf = (groups: PricedGroup[], req: ShopRequest) => ({
  orderLineProperties: groups.flatMap((group) =>
    group.lines.map((priced) => orderLinePropertyView(group, priced, req)),
  ),
});

function shipmentView(order: Order, shipment: Shipment, req: ShopRequest) {
  const { shop } = req;
  const groups = order.prices.groups.filter(({ main }) => shipment.lineIds.includes(main.id));
  const courier = courierOf(shipment.courierServiceId);
  const slot = timeSlots.find(({ id }) => id === shipment.deliveryTimeSlotId);
  const storeBy = (storeId: number | null) => {
    const store = shop.stores.find(({ id }) => id === storeId);
    return store ? storeView(store, shop.clock) : null;
  };
  return {
    id: shipment.id,
    uuid: `shipment-${shipment.id}`,
    ticketNumber: shipment.ticketNumber,
    packageNumber: shipment.packageNumber,
    state: shipment.state,
    frontendState: shipment.state,
    shippedAt: shipment.shippedAt,
    deliveryType: deliveryTypeView(deliveryTypeOf(shipment.deliveryType)),
    courierService: courier ? courierView(courier) : null,
    deliveryAddress: shipment.deliveryAddress && addressView(shipment.deliveryAddress),
    pickupStore: storeBy(shipment.pickupStoreId),
    store: storeBy(shipment.storeId),
    proposedDeliveryDate: shipment.deliveryDate,
    proposedDeliveryTime: slot ? { fromTime: slot.fromTime, toTime: slot.toTime } : null,
    storePickupQrCodeValue: shipment.storePickupQrCodeValue,
    meta: {},
    ...linesOf(
      order,
      groups.filter((group) => isPlain(shop, group)),
      req,
    ),
    ...propertiesOf(
      groups.filter((group) => !isPlain(shop, group)),
      req,
    ),
  };
}

export const cardView = ({ id, cardType, displayCardNumber }: PaymentProviderToken) => ({
  id,
  cardType,
  displayCardNumber,
});

function providerView({ runs, not, ...provider }: PaymentProvider, order: Order, { shop }: ShopRequest) {
  const cards = provider.paymentProviderInternalCode === 'cybs_vm_token';
  const customer = customerOf(shop, order);
  const contact = customer ? escapeHtml(contactOf(customer).to) : '';
  return {
    ...provider,
    description: buildText((say) => say(provider.description).replace('{{contact}}', () => contact)),
    availablePaymentProviderTokens: cards
      ? shop.paymentProviderTokens.filter(({ userId }) => userId === order.userId).map(cardView)
      : [],
    extraParams: {},
  };
}

/** The customer's own cards are offered only where there are some. */
export const providersFor = (order: Order, req: ShopRequest) =>
  paymentProviders
    .filter(({ not }) => !not.includes(order.channel))
    .map((one) => providerView(one, order, req));

const payUrlMethods: Record<PaymentProvider['runs'], string | undefined> = {
  form: 'post',
  'fetched page': 'post',
  page: 'get',
  sheet: undefined,
  later: undefined,
};

export function paymentRequestView(request: PaymentRequest, order: Order, req: ShopRequest) {
  const provider = providerOf(request.providerId);
  const payUrlMethod = provider && payUrlMethods[provider.runs];
  return {
    id: request.id,
    state: request.state,
    provider: request.offlineParams ? 'newebpay' : provider?.paymentGatewayServiceCode,
    providerComputedName: request.cardType || provider?.name,
    providerPaymentType: request.cardType,
    paidAmount: formatAmount(request.paidAmount),
    errorMessages: request.errorMessages,
    paymentProvider: provider && providerView(provider, order, req),
    meta: {},
    paymentData: {
      payUrl: payUrlMethod && `{{origin}}/dev/pay/${request.id}`,
      payUrlMethod,
      payParams: request.payParams ? new RawValue(request.payParams) : undefined,
      newebpayOfflineParams: request.offlineParams ?? undefined,
    },
  };
}

const returnRequestView = ({ id, referenceNumber, state, shipmentId, lines }: ReturnRequest) => ({
  id,
  referenceNumber,
  state,
  meta: { shipmentId },
  returnRequestLines: lines,
});

export function orderView(order: Order, req: ShopRequest) {
  const { shop } = req;
  const { prices, others } = order;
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
    canCancelOrder: canCancel(order),
    isCheckoutOperator: order.operatorId === req.customer?.id,
    currencyCode: req.shop.currencyCode,
    commerceChannel: channel && channelView(channel),
    priceDetails: {
      ...priceDetailsView(prices),
      orderOthers: others.map(({ title, quantity, unitAmount }) => ({
        title,
        quantity,
        unitAmount: formatAmount(unitAmount),
        totalAmount: formatAmount(unitAmount * quantity),
      })),
    },
    ...linesOf(order, prices.groups, req),
    ...propertiesOf(prices.groups, req),
    shipments: order.shipments.map((shipment) => shipmentView(order, shipment, req)),
    paymentRequests: order.paymentRequests.map((request) => paymentRequestView(request, order, req)),
    availablePaymentProviders: providersFor(order, req),
    returnRequests: order.returnRequests.map(returnRequestView),
    billingAddress: order.billingAddress && addressView(order.billingAddress),
    cartMeta: order.cartMeta,
    meta: order.meta,
  };
}
