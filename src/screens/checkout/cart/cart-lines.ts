import { entryText } from '@/components/orders/order-line-item/line-texts';
import { t } from '@/core/locale';
import type { AddonPrices, Cart, CartLineProperty, LinePrices } from '@/core/records';
import { compareAmounts, getFirstAmount } from '@/helpers/decimal';
import { parseStockLevel } from '@/helpers/stock';
import { CartService } from '@/services/cart/cart-service';
import { PriceFormatService } from '@/services/price-format-service';

/** A main line with its add-on lines. */
export interface CartLine extends CartLineProperty {
  payload: CartLineProperty[];
  /** The highest quantity that stock and limits allow. */
  availableQuantity: number;
}

/** How many quantities are offered when nothing limits a line. */
const UNLIMITED_CHOICES = 99;
/** Shops write a stock of 999999 for "enough". */
const MOST_CHOICES = 999;

export function cartLinesOf(cart?: Cart): CartLine[] {
  const all = cart?.cartLineProperties ?? [];
  const mains = all.filter((line) => line.isMainProperty);
  return mains.map((main) => {
    const isFirst = mains.find(({ groupUuid }) => groupUuid === main.groupUuid) === main;
    const payload = all.filter(
      (line) => isFirst && !line.isMainProperty && line.groupUuid === main.groupUuid,
    );
    const cartLine = { ...main, payload };
    return { ...cartLine, availableQuantity: CartService.getCartLineAvailableQuantity({ cart, cartLine }) };
  });
}

/** A quantity above the limit stays visible, with the excess choices disabled. */
export function quantityChoices({ availableQuantity, sku, quantity }: CartLine) {
  const limit = Math.min(availableQuantity, parseStockLevel(sku?.stockLevel));
  const own = quantity ?? 0;
  const count = Math.max(Number.isFinite(limit) ? limit : UNLIMITED_CHOICES, own);
  const quantities = Array.from({ length: Math.min(count, MOST_CHOICES) }, (_, index) => index + 1);
  if (own > MOST_CHOICES) quantities.push(own);
  return quantities.map((id) => ({ id, name: String(id), disabled: id > limit }));
}

export function linePrices(line: CartLine) {
  const prices: LinePrices = (line.priceDetails as LinePrices | null) ?? {};
  const total = getFirstAmount(prices.mainPropertySubtotalPrice, prices.cartLinePropertyGroupTotalPrice);
  const original = getFirstAmount(prices.mainPropertyTotalPrice, prices.cartLinePropertyGroupSubtotalPrice);
  return {
    unit: getFirstAmount(prices.mainPropertyUnitPrice, prices.cartLinePropertyGroupSubtotalPrice),
    unitPoints: prices.mainPropertyUnitLoyaltyPoints,
    total,
    totalPoints: getFirstAmount(
      prices.mainPropertyTotalLoyaltyPoints,
      prices.cartLinePropertyGroupTotalLoyaltyPoints,
    ),
    original: compareAmounts(original, total) === 0 ? undefined : original,
  };
}

export function variantText({ sku, colorOption }: CartLine) {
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

const addonPrices = (addon: CartLineProperty) => (addon.priceDetails as AddonPrices | null) ?? {};
const firstBreakdown = (addon: CartLineProperty) =>
  addonPrices(addon).cartLinePropertySubtotalPriceBreakdown?.[0];

export const addonTitle = (addon: CartLineProperty) =>
  addon.colorOption?.name || firstBreakdown(addon)?.title || '';

export function addonRows({ payload }: CartLine, currencyCode?: string | null) {
  return CartService.groupCartLineAddonsWithQuantity(payload).map((addon) => {
    const unitPrice = getFirstAmount(addonPrices(addon).propertyUnitPrice, firstBreakdown(addon)?.unitAmount);
    const text = entryText({ title: addonTitle(addon), quantity: addon.quantity, unitPrice }, currencyCode);
    return { id: addon.id, text, remark: addon.customerRemark };
  });
}

export function discountRows(line: CartLine, currencyCode?: string | null) {
  const discounts = (line.priceDetails as LinePrices | null)?.mainPropertyDiscountGroup ?? [];
  return discounts.map(({ uuid, title, quantity, totalAmount }, index) => ({
    key: uuid ?? index,
    text: entryText({ title, quantity }),
    amount: PriceFormatService.f(totalAmount, { code: currencyCode }),
  }));
}
