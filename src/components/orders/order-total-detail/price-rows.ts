import { SystemSettingService } from '@/core/settings';
import { type Amount, addAmounts, compareAmounts, getFirstAmount, isAmount } from '@/helpers/decimal';
import type { SummaryAmounts } from '@/services/orders/price-summary';

export interface RowDefinition {
  code?: string;
  visibility?: 'visible' | 'hidden' | 'greaterThanZero' | 'lessThanZero' | (string & {});
}

export interface PriceRow {
  code: string;
  amount: Amount;
  /** The individual items of the row, such as vouchers. Undefined for rows with a single amount. */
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

const SUMMARY_FIELDS_BY_CODE = new Map<string, Exclude<keyof SummaryAmounts, 'currencyCode'>>([
  ['subtotal', 'subtotal'],
  ['deliveryFee', 'delivery'],
  ['serviceCharge', 'serviceCharge'],
  ['voucher', 'vouchers'],
  ['discount', 'discounts'],
  ['points', 'totalLoyaltyPoints'],
  ['total', 'total'],
]);

function toPriceRow(
  { code = 'default', visibility }: RowDefinition,
  summary: SummaryAmounts,
): PriceRow | undefined {
  if (visibility === 'hidden') return;
  const summaryField = SUMMARY_FIELDS_BY_CODE.get(code);
  const summaryValue = summaryField && summary[summaryField];
  const isAmountVisible = (amount: Amount) => visibility !== 'lessThanZero' || compareAmounts(amount, 0) < 0;

  if (!Array.isArray(summaryValue)) {
    const amount = isAmount(summaryValue) ? summaryValue : '0.0';
    if (visibility === 'greaterThanZero' && compareAmounts(amount, 0) <= 0) return;
    return isAmountVisible(amount) ? { code, amount } : undefined;
  }
  const entries = summaryValue.map(({ title, totalAmount, voucherAmount }) => ({
    title: title ?? '',
    amount: getFirstAmount(totalAmount, voucherAmount) ?? '0.0',
  }));
  const sum = addAmounts(...entries.map(({ amount }) => amount));
  return isAmountVisible(sum)
    ? { code, amount: sum, entries: entries.filter(({ amount }) => isAmountVisible(amount)) }
    : undefined;
}

/**
 * Returns the visible price rows, sorted as configured in the theme. `overrides` can change existing rows but
 * not add new rows.
 */
export function getPriceRows(
  summary: SummaryAmounts,
  overrides?: readonly RowDefinition[] | null,
): PriceRow[] {
  const { getThemeConfig } = SystemSettingService;
  const configuredRows =
    getThemeConfig('ui.orderTotalDetail.priceSummary') ??
    getThemeConfig('config.ui.orderTotalDetail.priceSummary');
  const rowDefinitions: RowDefinition[] = Array.isArray(configuredRows) ? configuredRows : DEFAULT_ROWS;
  return rowDefinitions.flatMap(
    (row) => toPriceRow({ ...row, ...overrides?.find(({ code }) => code === row.code) }, summary) ?? [],
  );
}
