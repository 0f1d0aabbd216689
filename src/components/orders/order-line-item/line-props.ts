import type { AddonPrices, LinePrices, OrderLine, Product, Sku } from '@/core/records';
import { addAmounts, getFirstAmount, multiplyAmounts } from '@/helpers/decimal';
import type { OrderLineGroup, OrderOther } from '@/services/orders/order-service';
import type { OrderLineItemProps } from './OrderLineItem';

const getThumbnailUrl = (sku?: Sku | null) => sku?.colorOption?.defaultImage?.versions?.mobileLarge;

/** Returns the product's title with its brand in front. */
export const getTitleWithBrand = (product?: Product | null) =>
  [product?.brands?.[0]?.name, product?.title].filter(Boolean).join(', ');

/**
 * Returns a SKU's colour and size names. A missing name becomes "-", and a name that the product hides
 * becomes `false`.
 */
function getVariantNames(sku?: Sku | null) {
  const getVariantName = (variant: 'colorOption' | 'sizeOption') =>
    !sku?.product?.[`${variant}VariantType`]?.hideVariant &&
    !sku?.product?.hideVariants?.includes(variant) &&
    (sku?.[variant]?.name ?? '-');
  return { colorName: getVariantName('colorOption'), sizeName: getVariantName('sizeOption') };
}

/**
 * Returns the `OrderLineItem` props for an order line without add-ons. Values from `item` take precedence
 * over those from `orderLine`.
 */
export function toOrderLineProps(item?: OrderLine, orderLine?: OrderLine): OrderLineItemProps {
  const getLineValue = <Value>(getValue: (line?: OrderLine) => Value) =>
    getValue(item) ?? getValue(orderLine);
  const product = getLineValue((line) => line?.sku?.product);
  const colorOption = getLineValue((line) => line?.sku?.colorOption);
  const sizeOption = getLineValue((line) => line?.sku?.sizeOption);
  const quantity = getLineValue((line) => line?.quantity);
  const priceBreakdown = getLineValue((line) => line?.priceDetails?.orderLineSubtotalPriceBreakdown) ?? [];
  const unitPrice = getFirstAmount(
    item?.sellingUnitPrice,
    getLineValue((line) => getFirstAmount(line?.unitPrice, line?.priceDetails?.orderLineUnitPrice)),
  );
  const totalPrice = getFirstAmount(
    item?.orderLineSubtotalPrice,
    getLineValue((line) => getFirstAmount(line?.subtotal, line?.priceDetails?.orderLineSubtotalPrice)),
  );
  const sumPriceBreakdown = (field: 'unitAmount' | 'totalAmount') =>
    addAmounts(...priceBreakdown.map((entry) => entry[field]));

  return {
    thumbnailUrl: colorOption?.defaultImage?.versions?.mobileLarge,
    title: getTitleWithBrand(product),
    colorName: !product?.hideVariants?.includes('colorOption') && colorOption?.name,
    sizeName: !product?.hideVariants?.includes('sizeOption') && sizeOption?.name,
    quantity,
    unitPrice: priceBreakdown.length ? sumPriceBreakdown('unitAmount') : unitPrice,
    originalPrice: multiplyAmounts(unitPrice, quantity),
    sellPrice: priceBreakdown.length ? sumPriceBreakdown('totalAmount') : totalPrice,
    promotions: priceBreakdown.filter(({ targetType }) => targetType === 'CouponUsage'),
  };
}

/** Returns the `OrderLineItem` props for the main line of a group, with the group's add-ons. */
export function toOrderLineGroupProps({
  sku,
  quantity,
  payload,
  priceDetails,
}: OrderLineGroup): OrderLineItemProps {
  const prices = (priceDetails ?? {}) as LinePrices;
  return {
    thumbnailUrl: getThumbnailUrl(sku),
    title: sku?.product?.title,
    ...getVariantNames(sku),
    quantity: quantity ?? 1,
    unitPrice: getFirstAmount(prices.mainPropertyUnitPrice, prices.orderLinePropertyGroupSubtotalPrice),
    unitLoyaltyPoints: getFirstAmount(
      prices.mainPropertyUnitLoyaltyPoints,
      prices.cartLinePropertyGroupUnitLoyaltyPoints,
    ),
    originalPrice: getFirstAmount(prices.mainPropertyTotalPrice, prices.orderLinePropertyGroupSubtotalPrice),
    sellPrice: getFirstAmount(prices.mainPropertySubtotalPrice, prices.orderLinePropertyGroupTotalPrice),
    sellLoyaltyPoints: getFirstAmount(
      prices.mainPropertyTotalLoyaltyPoints,
      prices.cartLinePropertyGroupTotalLoyaltyPoints,
    ),
    promotions: prices.mainPropertyDiscountGroup ?? [],
    addons: (payload ?? []).map((addon) => ({
      id: addon.id,
      groupUuid: addon.groupUuid,
      customerRemark: addon.customerRemark,
      title: addon.colorOption?.name || prices.orderLinePropertySubtotalPriceBreakdown?.[0]?.title,
      quantity: addon.quantity ?? 1,
      unitPrice: (addon.priceDetails as AddonPrices | null | undefined)?.propertyUnitPrice ?? '0.0',
    })),
  };
}

export const toOrderOtherProps = ({
  title,
  quantity,
  unitAmount,
  totalAmount,
}: OrderOther): OrderLineItemProps => ({
  title,
  quantity,
  showQuantityAbove: 1,
  unitPrice: unitAmount,
  originalPrice: totalAmount,
  sellPrice: totalAmount,
});
