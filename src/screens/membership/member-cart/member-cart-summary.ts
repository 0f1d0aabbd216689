import { t } from '@/core/locale';
import type { Cart, LinePrices } from '@/core/records';
import type { RouteParams } from '@/core/routes';
import { type Amount, addAmounts, compareAmounts, getFirstAmount } from '@/helpers/decimal';
import { parseLoyaltyPoints } from '@/helpers/money';
import { PriceFormatService } from '@/services/price-format-service';

export type Rank = NonNullable<RouteParams['MemberCheckoutHome']['rank']>;

export const promoCodeOf = (cart?: Cart) => cart?.cartCouponTokens?.[0]?.couponToken?.token ?? '';

/** The lines and totals of a membership cart as texts, in the cart's own currency. */
export function summaryOf(cart: Cart, rank: Rank) {
  const format = (amount: Amount) => PriceFormatService.f(amount, { code: cart.currencyCode });
  // An extension that is paid with points must not look free.
  function cost(amount: Amount, points: Amount) {
    if (!(compareAmounts(points, 0) > 0)) return format(amount);
    const inPoints = t('screens.pointsHistory.pointUnit', { points: parseLoyaltyPoints(points) });
    return compareAmounts(amount, 0) > 0 ? `${inPoints} + ${format(amount)}` : inPoints;
  }
  const prices = cart.priceDetails ?? {};
  const reductions = [...(prices.discountGroup ?? []), ...(prices.voucherAmount ?? [])];
  const reduction = addAmounts(...reductions.map(({ totalAmount }) => totalAmount));

  const lines = (cart.cartLineProperties ?? []).map(({ id, quantity, colorOption, priceDetails }) => {
    // A membership has no add-ons.
    const line = priceDetails as LinePrices | null | undefined;
    const price = getFirstAmount(line?.mainPropertySubtotalPrice, line?.cartLinePropertyGroupTotalPrice);
    const before = getFirstAmount(
      line?.mainPropertyTotalPrice,
      line?.cartLinePropertyGroupSubtotalPrice,
      price,
    );
    const unit = getFirstAmount(line?.mainPropertyUnitPrice, line?.cartLinePropertyGroupSubtotalPrice);
    return {
      id,
      title: rank.payload?.product?.title || t('screens.memberCart.membershipUpgradeTitle'),
      subtitle: colorOption?.name || rank.name,
      unitPrice: `${cost(unit, line?.mainPropertyUnitLoyaltyPoints)} x ${quantity ?? 1}`,
      price: cost(price, line?.mainPropertyTotalLoyaltyPoints),
      priceBefore: compareAmounts(before, price) === 0 ? '' : format(before),
    };
  });
  return {
    lines,
    subtotal: cost(getFirstAmount(prices.subtotalPrice, prices.cartSubtotalPrice), prices.totalLoyaltyPoints),
    discount: format(compareAmounts(reduction, 0) === 0 ? (prices.cartDiscount ?? 0) : reduction),
    total: cost(getFirstAmount(prices.totalPrice, prices.cartTotalPrice), prices.totalLoyaltyPoints),
  };
}

export type MemberCartSummary = ReturnType<typeof summaryOf>;
