import { t } from '@/core/locale';
import type { Cart, LinePrices } from '@/core/records';
import type { RouteParams } from '@/core/routes';
import { type Amount, addAmounts, compareAmounts, getFirstAmount } from '@/helpers/decimal';
import { parseLoyaltyPoints } from '@/helpers/money';
import { PriceFormatService } from '@/services/price-format-service';

export type OfferedRank = NonNullable<RouteParams['MemberCheckoutHome']['rank']>;

export const getPromoCode = (cart?: Cart) => cart?.cartCouponTokens?.[0]?.couponToken?.token ?? '';

/** Returns a membership cart's formatted lines and totals, in the cart's currency. */
export function createCartSummary(cart: Cart, rank: OfferedRank) {
  const formatMoney = (amount: Amount) => PriceFormatService.f(amount, { code: cart.currencyCode });
  // Include the price in points. Otherwise, an extension that is paid for with points would look free.
  function formatCost(amount: Amount, points: Amount) {
    if (!(compareAmounts(points, 0) > 0)) return formatMoney(amount);
    const pointsText = t('screens.pointsHistory.pointUnit', { points: parseLoyaltyPoints(points) });
    return compareAmounts(amount, 0) > 0 ? `${pointsText} + ${formatMoney(amount)}` : pointsText;
  }
  const prices = cart.priceDetails ?? {};
  const discounts = [...(prices.discountGroup ?? []), ...(prices.voucherAmount ?? [])];
  const totalDiscount = addAmounts(...discounts.map(({ totalAmount }) => totalAmount));

  const lines = (cart.cartLineProperties ?? []).map(({ id, quantity, colorOption, priceDetails }) => {
    // Memberships have no add-ons, so `priceDetails` always has the prices of a single line.
    const linePrices = priceDetails as LinePrices | null | undefined;
    const price = getFirstAmount(
      linePrices?.mainPropertySubtotalPrice,
      linePrices?.cartLinePropertyGroupTotalPrice,
    );
    const originalPrice = getFirstAmount(
      linePrices?.mainPropertyTotalPrice,
      linePrices?.cartLinePropertyGroupSubtotalPrice,
      price,
    );
    const unitPrice = getFirstAmount(
      linePrices?.mainPropertyUnitPrice,
      linePrices?.cartLinePropertyGroupSubtotalPrice,
    );
    return {
      id,
      title: rank.payload?.product?.title || t('screens.memberCart.membershipUpgradeTitle'),
      subtitle: colorOption?.name || rank.name,
      unitPrice: `${formatCost(unitPrice, linePrices?.mainPropertyUnitLoyaltyPoints)} x ${quantity ?? 1}`,
      price: formatCost(price, linePrices?.mainPropertyTotalLoyaltyPoints),
      originalPrice: compareAmounts(originalPrice, price) === 0 ? '' : formatMoney(originalPrice),
    };
  });
  return {
    lines,
    subtotal: formatCost(
      getFirstAmount(prices.subtotalPrice, prices.cartSubtotalPrice),
      prices.totalLoyaltyPoints,
    ),
    discount: formatMoney(
      compareAmounts(totalDiscount, 0) === 0 ? (prices.cartDiscount ?? 0) : totalDiscount,
    ),
    total: formatCost(getFirstAmount(prices.totalPrice, prices.cartTotalPrice), prices.totalLoyaltyPoints),
  };
}

export type MemberCartSummary = ReturnType<typeof createCartSummary>;
