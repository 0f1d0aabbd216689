/*
 * Turns a cart into the list of price rows that the cart screen shows. Amounts are first collected
 * from the cart's price details into a table keyed by row code. The theme's row settings are then
 * walked in order, and each one picks its amount by code and is kept or dropped by its visibility
 * rule. No state is kept between calls.
 */
import { t } from '@/core/locale';
import type { Cart } from '@/core/records';
import { SystemSettingService } from '@/core/settings';
import { type Amount, addAmounts, compareAmounts, getFirstAmount, isAmount } from '@/helpers/decimal';

interface PriceRowConfig {
  code: string;
  visibility?: string;
}

const DEFAULT_PRICE_ROWS: PriceRowConfig[] = [{ code: 'subtotalWithQty', visibility: 'visible' }];

function getPriceRowAmounts({ priceDetails }: Cart): Record<string, { amount: Amount; points?: Amount }> {
  const prices = priceDetails ?? {};
  const subtotal = {
    amount: getFirstAmount(prices.subtotalPrice, prices.cartSubtotalPrice),
    points: prices.totalLoyaltyPoints,
  };
  const reductions = [...(prices.discountGroup ?? []), ...(prices.voucherAmount ?? [])];
  // Sums discounts and vouchers: 2 and 3 give 5, and `cartDiscount` is ignored. It is tried first
  // only when the sum is 0.
  const discount = addAmounts(...reductions.map(({ totalAmount }) => totalAmount));
  return {
    subtotalWithQty: subtotal,
    subtotal,
    deliveryFee: { amount: getFirstAmount(prices.deliveryFee, prices.cartDeliveryFee) },
    serviceCharge: { amount: getFirstAmount(prices.serviceCharge, prices.cartServiceCharge) },
    discount: {
      amount: compareAmounts(discount, 0) === 0 ? getFirstAmount(prices.cartDiscount, discount) : discount,
    },
    total: { amount: getFirstAmount(prices.totalPrice, prices.cartTotalPrice) },
  };
}

function isRowVisible(visibility: PriceRowConfig['visibility'], amount: Amount) {
  if (visibility === 'hidden') return false;
  // A missing amount can't be compared with zero, so its row stays unless it is hidden.
  if (!isAmount(amount)) return true;
  if (visibility === 'greaterThanZero') return compareAmounts(amount, 0) > 0;
  return visibility !== 'lessThanZero' || compareAmounts(amount, 0) < 0;
}

/** Returns the price rows above the Checkout button. The theme sets their order and visibility. */
export function getPriceRows(cart: Cart) {
  const amounts = getPriceRowAmounts(cart);
  // Only main lines count, so add-ons don't raise the number in the label.
  const itemCount = (cart.cartLineProperties ?? [])
    .filter((line) => line.isMainProperty)
    .reduce((sum, { quantity }) => sum + (quantity ?? 0), 0);
  const rowConfigs =
    SystemSettingService.getThemeConfig('screens.cart.priceDetails', DEFAULT_PRICE_ROWS) ??
    DEFAULT_PRICE_ROWS;
  return rowConfigs.flatMap(({ code, visibility }) => {
    // A theme code without an entry in the table counts as zero instead of throwing.
    const { amount, points } = amounts[code] ?? { amount: '0.0' };
    if (!isRowVisible(visibility, amount)) return [];
    return { code, label: t(`screens.cart.${code}`, { count: itemCount, defaults: [] }), amount, points };
  });
}
