/*
 * Prices a purchase in steps that build on each other. Each main line forms a group with its
 * add-ons, and discounts then lower the group totals one after another. The delivery fee and
 * service charge are added to what is left, and vouchers finally pay off part of that sum. The
 * groups are created anew for each calculation and changed in place by the discounts, so the order
 * of the steps affects the result.
 */
import { getSkuPrice } from '../json/catalogue';
import { findCourierService } from '../seed/delivery';
import { roundToCents, type Text } from '../wire/text';
import type { CartLine } from './records';
import type { Shop } from './shop';

/** The discount or voucher that a coupon or promo code provides. */
export interface Benefit {
  title: Text;
  kind: 'amount' | 'percent' | 'free' | 'voucher';
  /**
   * A percentage for `percent`, and an upper limit in money for `amount` and `voucher`. `free`
   * ignores it.
   */
  value: number;
  /** Codes of the products that the benefit applies to. If missing, the benefit applies to all products. */
  products?: string[];
}

/**
 * One group's share of a benefit. Shares of the same benefit have the same `uuid`.
 */
export interface LineDiscount {
  uuid: string;
  title: Text;
  quantity: number;
  amount: number;
}

/** A main line and its add-ons, with their prices. */
export interface PricedGroup {
  mainLine: CartLine;
  lines: PricedLine[];
  subtotal: number;
  points: number;
  discounts: LineDiscount[];
  /**
   * Starts at `subtotal` and falls with each discount, while `subtotal` stays as it was.
   */
  total: number;
}

export interface PricedLine {
  line: CartLine;
  unitPrice: number;
  unitPoints: number;
  /**
   * Quantity for the price calculation. An add-on's own quantity is multiplied by its parent line's quantity.
   */
  calculationQuantity: number;
}

export interface Prices {
  groups: PricedGroup[];
  subtotal: number;
  deliveryFee: number;
  serviceCharge: number;
  discounts: { title: Text; amount: number }[];
  vouchers: { title: Text; amount: number }[];
  points: number;
  /**
   * What is left to pay after the vouchers.
   */
  total: number;
}

export interface Purchase {
  channel: string;
  lines: CartLine[];
  rank: string;
  courierServiceId: number | null;
  benefits: Benefit[];
}

const sumBy = <Item>(items: Item[], getAmount: (item: Item) => number) =>
  roundToCents(items.reduce((total, item) => total + getAmount(item), 0));

/** Returns the line's add-ons, including nested add-ons. */
export const getAddonLines = (lines: CartLine[], { identifierUuid }: CartLine): CartLine[] =>
  lines
    .filter((line) => line.parentIdentifierUuid === identifierUuid)
    .flatMap((line) => [line, ...getAddonLines(lines, line)]);

export const getMainLines = (lines: CartLine[]) => lines.filter((line) => line.parentIdentifierUuid === null);

function calculateLinePrice(
  shop: Shop,
  line: CartLine,
  rank: string,
  calculationQuantity: number,
): PricedLine {
  const sku = shop.index.skuById.get(line.skuId);
  // The price for the rank wins, even if it is 0, because `??` falls back only on null or
  // undefined. A line with an unknown SKU costs nothing.
  const unitPrice = sku ? Number(sku.memberPrice[rank] ?? getSkuPrice(shop, sku)) : 0;
  return { line, unitPrice, unitPoints: sku?.sellLoyaltyPoints ?? 0, calculationQuantity };
}

function calculateGroupPrices(shop: Shop, { lines, rank }: Purchase, mainLine: CartLine): PricedGroup {
  // The main line has to come first, because `calculateDiscount` takes the price of a free item
  // from `lines[0]`.
  const pricedLines = [calculateLinePrice(shop, mainLine, rank, mainLine.quantity)];
  // Quantities multiply at each level: for 2 main items, an add-on with quantity 3 counts 6 times,
  // and its own add-on with quantity 2 counts 12 times.
  const addAddonPrices = (parent: CartLine, parentQuantity: number) => {
    for (const line of lines.filter((item) => item.parentIdentifierUuid === parent.identifierUuid)) {
      pricedLines.push(calculateLinePrice(shop, line, rank, line.quantity * parentQuantity));
      addAddonPrices(line, line.quantity * parentQuantity);
    }
  };
  addAddonPrices(mainLine, mainLine.quantity);
  const subtotal = sumBy(
    pricedLines,
    ({ unitPrice, calculationQuantity }) => unitPrice * calculationQuantity,
  );
  const points = sumBy(
    pricedLines,
    ({ unitPoints, calculationQuantity }) => unitPoints * calculationQuantity,
  );
  return { mainLine, lines: pricedLines, subtotal, points, discounts: [], total: subtotal };
}

function getEligibleGroups(shop: Shop, groups: PricedGroup[], { products }: Pick<Benefit, 'products'>) {
  const getProductCode = ({ skuId }: CartLine) =>
    shop.index.productById.get(shop.index.skuById.get(skuId)?.productId ?? 0)?.code ?? '';
  // The main line alone decides for its whole group, so add-ons are discounted with it. An empty
  // `products` list matches no group, unlike a missing one.
  return groups.filter(({ mainLine }) => !products || products.includes(getProductCode(mainLine)));
}

/**
 * Uses the totals left by earlier discounts. `free` takes off a single unit of the first group's
 * main line, without add-ons, and `amount` can't exceed what the groups cost. Without groups, the
 * result is 0.
 */
function calculateDiscount(groups: PricedGroup[], benefit: Benefit) {
  const subtotal = sumBy(groups, ({ total }) => total);
  if (benefit.kind === 'percent') return roundToCents((subtotal * benefit.value) / 100);
  if (benefit.kind === 'free') return groups[0]?.lines[0]?.unitPrice ?? 0;
  return Math.min(subtotal, benefit.value);
}

/**
 * Splits a discount across the groups in proportion to their prices. The last group also gets the rounding
 * difference.
 */
function splitDiscount(groups: PricedGroup[], amount: number, title: Text, uuid: string) {
  const totalBeforeDiscount = sumBy(groups, ({ total }) => total);
  let remainingAmount = amount;
  // Splitting 10 across three groups of 20 gives 3.33, 3.33 and 3.34. The `|| 1` avoids a division
  // by zero when the groups cost nothing.
  groups.forEach((group, index) => {
    const groupDiscount =
      index === groups.length - 1
        ? remainingAmount
        : roundToCents((amount * group.total) / (totalBeforeDiscount || 1));
    remainingAmount = roundToCents(remainingAmount - groupDiscount);
    if (!groupDiscount) return;
    group.discounts.push({ uuid, title, quantity: 1, amount: groupDiscount });
    group.total = roundToCents(group.total - groupDiscount);
  });
}

export function calculatePrices(shop: Shop, purchase: Purchase): Prices {
  const groups = getMainLines(purchase.lines).map((mainLine) =>
    calculateGroupPrices(shop, purchase, mainLine),
  );
  const subtotal = sumBy(groups, (group) => group.subtotal);
  const discounts: Prices['discounts'] = [];
  // Benefits apply in the given order, each to the reduced totals: two discounts of 10% on 100
  // take off 10 and then 9.
  for (const [index, benefit] of purchase.benefits.entries()) {
    // Vouchers wait until the fees are known, because they can pay for those too.
    if (benefit.kind === 'voucher') continue;
    const eligibleGroups = getEligibleGroups(shop, groups, benefit);
    const amount = calculateDiscount(eligibleGroups, benefit);
    if (!amount) continue;
    // The number is the position among all benefits, so skipped ones leave gaps.
    splitDiscount(eligibleGroups, amount, benefit.title, `discount-${index + 1}`);
    discounts.push({ title: benefit.title, amount });
  }
  const courier = findCourierService(purchase.courierServiceId);
  // Compares the subtotal before discounts, so a discount doesn't cost the customer free delivery.
  // Reaching the threshold exactly is enough.
  const isDeliveryFree = courier?.freeFromSubtotal !== undefined && subtotal >= courier.freeFromSubtotal;
  const deliveryFee = courier && !isDeliveryFree && subtotal > 0 ? courier.fee : 0;
  const itemsTotal = sumBy(groups, ({ total }) => total);
  // 10% of the discounted items; the delivery fee isn't included.
  const serviceCharge = purchase.channel === 'dine_in' ? roundToCents(itemsTotal * 0.1) : 0;
  let amountDue = roundToCents(itemsTotal + deliveryFee + serviceCharge);
  const vouchers = purchase.benefits
    .filter(({ kind }) => kind === 'voucher')
    .map(({ title, value }) => {
      // Each voucher covers only what earlier ones left: with 80 due, two vouchers of 50 pay 50
      // and 30. A third would pay 0 and is filtered out below.
      const amount = Math.min(amountDue, value);
      amountDue = roundToCents(amountDue - amount);
      return { title, amount };
    });
  return {
    groups,
    subtotal,
    deliveryFee,
    serviceCharge,
    discounts,
    vouchers: vouchers.filter(({ amount }) => amount > 0),
    points: sumBy(groups, ({ points }) => points),
    total: amountDue,
  };
}
