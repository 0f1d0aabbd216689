import { courierOf } from '../seed/delivery';
import { priceOf } from '../views/catalogue';
import { roundToCents, type Text } from '../wire/text';
import type { CartLine } from './records';
import type { Shop } from './shop';

/** What a coupon or promo code takes off. */
export interface Benefit {
  title: Text;
  kind: 'amount' | 'percent' | 'free' | 'voucher';
  value: number;
  /** Only these products; all when absent. */
  products?: string[];
}

export interface LineDiscount {
  uuid: string;
  title: Text;
  quantity: number;
  amount: number;
}

/** A main line with its add-ons. */
export interface PricedGroup {
  main: CartLine;
  lines: PricedLine[];
  subtotal: number;
  points: number;
  discounts: LineDiscount[];
  total: number;
}

export interface PricedLine {
  line: CartLine;
  unit: number;
  unitPoints: number;
  /** Add-ons count once for each unit of their main line. */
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
  total: number;
}

export interface Purchase {
  channel: string;
  lines: CartLine[];
  rank: string;
  courierServiceId: number | null;
  benefits: Benefit[];
}

const sum = <Item>(items: Item[], amount: (item: Item) => number) =>
  roundToCents(items.reduce((total, item) => total + amount(item), 0));

export const belowOf = (lines: CartLine[], { identifierUuid }: CartLine): CartLine[] =>
  lines
    .filter((line) => line.parentIdentifierUuid === identifierUuid)
    .flatMap((line) => [line, ...belowOf(lines, line)]);

export const mainLines = (lines: CartLine[]) => lines.filter((line) => line.parentIdentifierUuid === null);

function priceLine(shop: Shop, line: CartLine, rank: string, calculationQuantity: number): PricedLine {
  const sku = shop.index.sku.get(line.skuId);
  const unit = sku ? Number(sku.memberPrice[rank] ?? priceOf(shop, sku)) : 0;
  return { line, unit, unitPoints: sku?.sellLoyaltyPoints ?? 0, calculationQuantity };
}

function priceGroup(shop: Shop, { lines, rank }: Purchase, main: CartLine): PricedGroup {
  const priced = [priceLine(shop, main, rank, main.quantity)];
  const addBelow = (parent: CartLine, times: number) => {
    for (const line of lines.filter((one) => one.parentIdentifierUuid === parent.identifierUuid)) {
      priced.push(priceLine(shop, line, rank, line.quantity * times));
      addBelow(line, line.quantity * times);
    }
  };
  addBelow(main, main.quantity);
  const subtotal = sum(priced, ({ unit, calculationQuantity }) => unit * calculationQuantity);
  const points = sum(priced, ({ unitPoints, calculationQuantity }) => unitPoints * calculationQuantity);
  return { main, lines: priced, subtotal, points, discounts: [], total: subtotal };
}

function applicableGroups(shop: Shop, groups: PricedGroup[], { products }: Pick<Benefit, 'products'>) {
  const codeOf = ({ skuId }: CartLine) =>
    shop.index.product.get(shop.index.sku.get(skuId)?.productId ?? 0)?.code ?? '';
  return groups.filter(({ main }) => !products || products.includes(codeOf(main)));
}

function amountOff(groups: PricedGroup[], benefit: Benefit) {
  const left = sum(groups, ({ total }) => total);
  if (benefit.kind === 'percent') return roundToCents((left * benefit.value) / 100);
  if (benefit.kind === 'free') return groups[0]?.lines[0]?.unit ?? 0;
  return Math.min(left, benefit.value);
}

/** Spreads an amount over the groups by their price; the last one takes what rounding leaves. */
function spread(groups: PricedGroup[], amount: number, title: Text, uuid: string) {
  const before = sum(groups, ({ total }) => total);
  let left = amount;
  groups.forEach((group, index) => {
    const share = index === groups.length - 1 ? left : roundToCents((amount * group.total) / (before || 1));
    left = roundToCents(left - share);
    if (!share) return;
    group.discounts.push({ uuid, title, quantity: 1, amount: share });
    group.total = roundToCents(group.total - share);
  });
}

export function priceOfPurchase(shop: Shop, purchase: Purchase): Prices {
  const groups = mainLines(purchase.lines).map((main) => priceGroup(shop, purchase, main));
  const subtotal = sum(groups, (group) => group.subtotal);
  const discounts: Prices['discounts'] = [];
  for (const [index, benefit] of purchase.benefits.entries()) {
    if (benefit.kind === 'voucher') continue;
    const fitting = applicableGroups(shop, groups, benefit);
    const amount = amountOff(fitting, benefit);
    if (!amount) continue;
    spread(fitting, amount, benefit.title, `discount-${index + 1}`);
    discounts.push({ title: benefit.title, amount });
  }
  const courier = courierOf(purchase.courierServiceId);
  const free = courier?.freeFrom !== undefined && subtotal >= courier.freeFrom;
  const deliveryFee = courier && !free && subtotal > 0 ? courier.fee : 0;
  const goods = sum(groups, ({ total }) => total);
  const serviceCharge = purchase.channel === 'dine_in' ? roundToCents(goods * 0.1) : 0;
  let left = roundToCents(goods + deliveryFee + serviceCharge);
  const vouchers = purchase.benefits
    .filter(({ kind }) => kind === 'voucher')
    .map(({ title, value }) => {
      const amount = Math.min(left, value);
      left = roundToCents(left - amount);
      return { title, amount };
    });
  return {
    groups,
    subtotal,
    deliveryFee,
    serviceCharge,
    discounts,
    vouchers: vouchers.filter(({ amount }) => amount > 0),
    points: sum(groups, ({ points }) => points),
    total: left,
  };
}
