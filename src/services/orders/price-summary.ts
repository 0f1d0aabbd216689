import type { Money, PriceDetails } from '@/core/records';
import { type Amount, getFirstAmount } from '@/helpers/decimal';

export interface SummaryEntry {
  title?: string | null;
  totalAmount?: Money | null;
  voucherAmount?: Money | null;
}

export interface SummaryAmounts {
  subtotal?: Amount;
  delivery?: Amount;
  serviceCharge?: Amount;
  vouchers?: Amount | SummaryEntry[];
  discounts?: Amount | SummaryEntry[];
  totalLoyaltyPoints?: Amount;
  total?: Amount;
  currencyCode?: string | null;
}

/** A cart or an order. Older servers send the amounts outside of `priceDetails`. */
export interface PricedRecord {
  priceDetails?: PriceDetails | null;
  currencyCode?: string | null;
  shippingCharge?: Amount;
  serviceCharge?: Amount;
  discountedPrice?: Amount;
  subtotalPrice?: Amount;
  totalPrice?: Amount;
}

/** Returns the amounts that `OrderTotalDetail` shows for a cart or an order. */
export function getPriceSummary(
  record: PricedRecord | null | undefined,
  kind: 'cart' | 'order',
): SummaryAmounts {
  const prices = record?.priceDetails ?? {};
  const serviceCharge = kind === 'cart' ? prices.cartServiceCharge : prices.ordersServiceCharge;
  return {
    delivery: getFirstAmount(prices.deliveryFee, prices[`${kind}DeliveryFee`], record?.shippingCharge),
    serviceCharge: getFirstAmount(prices.serviceCharge, serviceCharge, record?.serviceCharge),
    vouchers: prices.voucherAmount,
    discounts:
      prices.discountGroup ??
      prices[`${kind}DiscountGroup`] ??
      getFirstAmount(prices[`${kind}Discount`], record?.discountedPrice),
    subtotal: getFirstAmount(prices.subtotalPrice, prices[`${kind}SubtotalPrice`], record?.subtotalPrice),
    totalLoyaltyPoints: prices.totalLoyaltyPoints,
    total: getFirstAmount(prices.totalPrice, prices[`${kind}TotalPrice`], record?.totalPrice),
    currencyCode: record?.currencyCode,
  };
}
