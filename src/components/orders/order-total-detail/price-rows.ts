import { SystemSettingService } from '@/core/settings';
import { type Amount, addAmounts, compareAmounts, getFirstAmount, isAmount } from '@/helpers/decimal';
import type { Summary } from '@/services/orders/price-summary';

export interface RowDefinition {
  code?: string;
  visibility?: 'visible' | 'hidden' | 'greaterThanZero' | 'lessThanZero' | (string & {});
}

export interface PriceRow {
  code: string;
  amount: Amount;
  /** Only in the row of a list, whose sum is `amount`. */
  entries?: { title: string; amount: Amount }[];
}

const DEFAULT_ROWS: RowDefinition[] = [
  { code: 'subtotal', visibility: 'visible' },
  { code: 'deliveryFee', visibility: 'greaterThanZero' },
  { code: 'serviceCharge', visibility: 'greaterThanZero' },
  { code: 'voucher', visibility: 'lessThanZero' },
  { code: 'discount', visibility: 'visible' },
  { code: 'points', visibility: 'greaterThanZero' },
  { code: 'total', visibility: 'visible' },
];

const FIELDS = new Map<string, Exclude<keyof Summary, 'currencyCode'>>([
  ['subtotal', 'subtotal'],
  ['deliveryFee', 'delivery'],
  ['serviceCharge', 'serviceCharge'],
  ['voucher', 'vouchers'],
  ['discount', 'discounts'],
  ['points', 'totalLoyaltyPoints'],
  ['total', 'total'],
]);

function rowOf({ code = 'default', visibility }: RowDefinition, summary: Summary): PriceRow | undefined {
  if (visibility === 'hidden') return;
  const field = FIELDS.get(code);
  const value = field && summary[field];
  const isShown = (amount: Amount) => visibility !== 'lessThanZero' || compareAmounts(amount, 0) < 0;

  if (!Array.isArray(value)) {
    const amount = isAmount(value) ? value : '0.0';
    if (visibility === 'greaterThanZero' && compareAmounts(amount, 0) <= 0) return;
    return isShown(amount) ? { code, amount } : undefined;
  }
  const entries = value.map(({ title, totalAmount, voucherAmount }) => ({
    title: title ?? '',
    amount: getFirstAmount(totalAmount, voucherAmount) ?? '0.0',
  }));
  const sum = addAmounts(...entries.map(({ amount }) => amount));
  return isShown(sum)
    ? { code, amount: sum, entries: entries.filter(({ amount }) => isShown(amount)) }
    : undefined;
}

/** The rows to show, in the theme's order. `overrides` can change a row but cannot add one. */
export function priceRows(summary: Summary, overrides?: readonly RowDefinition[] | null): PriceRow[] {
  const { getThemeConfig } = SystemSettingService;
  const configured =
    getThemeConfig('ui.orderTotalDetail.priceSummary') ??
    getThemeConfig('config.ui.orderTotalDetail.priceSummary');
  const definitions: RowDefinition[] = Array.isArray(configured) ? configured : DEFAULT_ROWS;
  return definitions.flatMap(
    (row) => rowOf({ ...row, ...overrides?.find(({ code }) => code === row.code) }, summary) ?? [],
  );
}
