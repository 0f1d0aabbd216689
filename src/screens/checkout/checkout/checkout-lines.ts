/*
 * Turns the flat list of cart entries into the lines that the checkout shows. Main products become
 * lines, and add-ons are attached to them through `groupUuid`. Identical add-ons are merged for
 * display, but the stock check runs on the entries before merging. A single entry that fails this
 * check marks the whole line with an error.
 */
import type { OrderLineItemProps } from '@/components/orders/order-line-item/OrderLineItem';
import { isEmpty } from '@/core/json';
import { t } from '@/core/locale';
import type { AddonPrices, Cart, CartLineProperty, LinePrices } from '@/core/records';
import { getFirstAmount } from '@/helpers/decimal';
import { isSkuAllowToCheckout } from '@/helpers/stock';
import { isLockedByOrder } from '@/services/cart/cart-errors';
import { groupCartLineAddonsWithQuantity } from '@/services/cart/cart-limits';
import { isTableBill } from './checkout-rules';

export interface CheckoutLine {
  id: number;
  item: OrderLineItemProps;
  /**
   * Null means that nothing prevents the checkout of this line.
   */
  inlineError: string | null;
}

/**
 * Expects add-ons that are already merged. The currency is missing here, because it belongs to the
 * cart, and `toCheckoutLines` adds it.
 */
function toItemProps(line: CartLineProperty, addons: CartLineProperty[]): OrderLineItemProps {
  const { sku, colorOption } = line;
  const product = sku?.product;
  // Without price details, each lookup below gives undefined. The main product's own prices are
  // tried first, then those of the group. With only a group subtotal of 12.5 and a group total of
  // 0.0, the original price is 12.5 and the selling price 0.0.
  const prices = (line.priceDetails ?? {}) as LinePrices;
  return {
    thumbnailUrl: colorOption?.defaultImage?.versions?.mobileMedium,
    enableThumbnail: true,
    brandName: product?.brands?.[0]?.name,
    title: product?.title,
    colorName: product?.colorOptionVariantType?.hideVariant ? undefined : colorOption?.name,
    sizeName: product?.sizeOptionVariantType?.hideVariant ? undefined : sku?.sizeOption?.name,
    quantity: line.quantity ?? 1,
    unitPrice: getFirstAmount(prices.mainPropertyUnitPrice, prices.cartLinePropertyGroupSubtotalPrice),
    unitLoyaltyPoints: getFirstAmount(
      prices.mainPropertyUnitLoyaltyPoints,
      prices.cartLinePropertyGroupUnitLoyaltyPoints,
    ),
    originalPrice: getFirstAmount(prices.mainPropertyTotalPrice, prices.cartLinePropertyGroupSubtotalPrice),
    sellPrice: getFirstAmount(prices.mainPropertySubtotalPrice, prices.cartLinePropertyGroupTotalPrice),
    sellLoyaltyPoints: getFirstAmount(
      prices.mainPropertyTotalLoyaltyPoints,
      prices.cartLinePropertyGroupTotalLoyaltyPoints,
    ),
    showMemberPriceLabel: !isEmpty(sku?.meta?.memberPrice),
    promotions: prices.mainPropertyDiscountGroup ?? [],
    addons: addons.map((addon) => ({
      id: addon.id,
      groupUuid: addon.groupUuid,
      title: addon.colorOption?.name,
      quantity: addon.quantity ?? 1,
      unitPrice: (addon.priceDetails as AddonPrices | null | undefined)?.propertyUnitPrice ?? '0.0',
      customerRemark: addon.customerRemark,
    })),
  };
}

/**
 * For reserved stock, the stock level is withheld so that it can't block the line, but the
 * inactive flag is still passed on.
 */
const canCheckOutLine = (line: CartLineProperty, isStockReserved: boolean) => {
  // `calculationQuantity` takes precedence over the entry's own quantity. Two equal add-ons with a
  // quantity of 1 and a `calculationQuantity` of 3 fail against a stock of 2, although each would
  // pass by its own quantity.
  const { sku, calculationQuantity, quantity, skuIsInactive } = line;
  return isSkuAllowToCheckout({
    stockLevel: isStockReserved ? null : sku?.stockLevel,
    quantity: calculationQuantity ?? quantity,
    skuIsInactive,
  });
};

/** Returns the cart's products in their original order, each with its add-ons. */
export function toCheckoutLines(cart: Cart): CheckoutLine[] {
  const { cartLineProperties, currencyCode } = cart;
  const lines = cartLineProperties ?? [];
  const mainLines = lines.filter(({ isMainProperty }) => isMainProperty);
  // Returns the first main product of the add-on's group, or undefined if there is none. An add-on
  // without a main product therefore appears on no line.
  const findMainLine = (addon: CartLineProperty) =>
    mainLines.find(({ groupUuid }) => groupUuid === addon.groupUuid);
  return mainLines.map((mainLine) => {
    // Compares with the main line that was found instead of comparing the group ids. If two main
    // products shared a group, the add-ons would go to the first one and not appear twice.
    const addons = lines.filter((line) => !line.isMainProperty && findMainLine(line) === mainLine);
    // A table's bill skips the check completely. For other carts, the main product and each of its
    // add-ons have to pass.
    return {
      id: mainLine.id,
      item: { ...toItemProps(mainLine, groupCartLineAddonsWithQuantity(addons)), currencyCode },
      inlineError:
        isTableBill(cart) ||
        [mainLine, ...addons].every((line) => canCheckOutLine(line, isLockedByOrder(cart)))
          ? null
          : t('screens.cart.inlineErrors.checkoutNotAllowed'),
    };
  });
}
