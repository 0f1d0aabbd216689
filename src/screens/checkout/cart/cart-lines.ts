import { formatLineEntry } from '@/components/orders/order-line-item/format-line-entry';
import { t } from '@/core/locale';
import type { AddonPrices, Cart, CartLineProperty, LinePrices } from '@/core/records';
import { compareAmounts, getFirstAmount } from '@/helpers/decimal';
import { parseStockLevel } from '@/helpers/stock';
import { CartService } from '@/services/cart/cart-service';
import { PriceFormatService } from '@/services/price-format-service';

/** The cart line of a product. `payload` contains the lines of its add-ons. */
export interface CartLine extends CartLineProperty {
  payload: CartLineProperty[];
  /** The highest quantity that the stock and the cart's limits allow. */
  availableQuantity: number;
}

/** The number of selectable quantities if neither the stock nor a limit restricts the line. */
const DEFAULT_OPTION_COUNT = 99;
/**
 * The maximum number of options in the quantity picker. For products that never sell out, shops enter a stock
 * level of 999999, which would otherwise create just as many options.
 */
const MAX_OPTION_COUNT = 999;

export function getCartLines(cart?: Cart): CartLine[] {
  const allLines = cart?.cartLineProperties ?? [];
  const mainLines = allLines.filter((line) => line.isMainProperty);
  return mainLines.map((mainLine) => {
    const isFirstOfGroup = mainLines.find(({ groupUuid }) => groupUuid === mainLine.groupUuid) === mainLine;
    const addonLines = allLines.filter(
      (line) => isFirstOfGroup && !line.isMainProperty && line.groupUuid === mainLine.groupUuid,
    );
    const cartLine = { ...mainLine, payload: addonLines };
    return { ...cartLine, availableQuantity: CartService.getCartLineAvailableQuantity({ cart, cartLine }) };
  });
}

/**
 * Returns the options for the quantity picker. Always includes the current quantity, but disables all
 * quantities above the stock level or the cart's limits.
 */
export function getQuantityOptions({ availableQuantity, sku, quantity }: CartLine) {
  const limit = Math.min(availableQuantity, parseStockLevel(sku?.stockLevel));
  const currentQuantity = quantity ?? 0;
  const optionCount = Math.max(Number.isFinite(limit) ? limit : DEFAULT_OPTION_COUNT, currentQuantity);
  const quantities = Array.from({ length: Math.min(optionCount, MAX_OPTION_COUNT) }, (_, index) => index + 1);
  if (currentQuantity > MAX_OPTION_COUNT) quantities.push(currentQuantity);
  return quantities.map((id) => ({ id, name: String(id), disabled: id > limit }));
}

export function getLinePrices(line: CartLine) {
  const prices: LinePrices = (line.priceDetails as LinePrices | null) ?? {};
  const totalPrice = getFirstAmount(prices.mainPropertySubtotalPrice, prices.cartLinePropertyGroupTotalPrice);
  const originalPrice = getFirstAmount(
    prices.mainPropertyTotalPrice,
    prices.cartLinePropertyGroupSubtotalPrice,
  );
  return {
    unit: getFirstAmount(prices.mainPropertyUnitPrice, prices.cartLinePropertyGroupSubtotalPrice),
    unitPoints: prices.mainPropertyUnitLoyaltyPoints,
    total: totalPrice,
    totalPoints: getFirstAmount(
      prices.mainPropertyTotalLoyaltyPoints,
      prices.cartLinePropertyGroupTotalLoyaltyPoints,
    ),
    original: compareAmounts(originalPrice, totalPrice) === 0 ? undefined : originalPrice,
  };
}

export function getVariantText({ sku, colorOption }: CartLine) {
  const { sizeOptionVariantType: size, colorOptionVariantType: color } = sku?.product ?? {};
  return [
    !size?.hideVariant &&
      t('screens.cart.item.sizeValue', { label: size?.name, value: sku?.sizeOption?.name }),
    !color?.hideVariant &&
      t('screens.cart.item.colorValue', { label: color?.name, value: colorOption?.name }),
  ]
    .filter(Boolean)
    .join(' / ');
}

const getAddonPrices = (addon: CartLineProperty) => (addon.priceDetails as AddonPrices | null) ?? {};
const getFirstPriceBreakdown = (addon: CartLineProperty) =>
  getAddonPrices(addon).cartLinePropertySubtotalPriceBreakdown?.[0];

export const getAddonTitle = (addon: CartLineProperty) =>
  addon.colorOption?.name || getFirstPriceBreakdown(addon)?.title || '';

export function getAddonRows({ payload }: CartLine, currencyCode?: string | null) {
  return CartService.groupCartLineAddonsWithQuantity(payload).map((addon) => {
    const unitPrice = getFirstAmount(
      getAddonPrices(addon).propertyUnitPrice,
      getFirstPriceBreakdown(addon)?.unitAmount,
    );
    const text = formatLineEntry(
      { title: getAddonTitle(addon), quantity: addon.quantity, unitPrice },
      currencyCode,
    );
    return { id: addon.id, text, note: addon.customerRemark };
  });
}

export function getDiscountRows(line: CartLine, currencyCode?: string | null) {
  const discounts = (line.priceDetails as LinePrices | null)?.mainPropertyDiscountGroup ?? [];
  return discounts.map(({ uuid, title, quantity, totalAmount }, index) => ({
    key: uuid ?? index,
    text: formatLineEntry({ title, quantity }),
    amount: PriceFormatService.f(totalAmount, { code: currencyCode }),
  }));
}
