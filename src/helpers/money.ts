import { __CONF__ } from '@/core/config';
import { t } from '@/core/locale';
import { type Amount, compareAmounts, isAmount, roundAmount } from './decimal';
import { isNotNullOrUndefined } from './utils';

interface NumberFormat {
  precision: number;
  thousand: string;
  decimal: string;
}

interface MoneyFormat extends NumberFormat {
  symbol: string;
  /** The template for the price. "%s" stands for the currency symbol and "%v" for the formatted number. */
  format: string;
}

type FormatOptions<Format> = { [Key in keyof Format]?: Format[Key] | null };

const DEFAULT_MONEY_FORMAT: MoneyFormat = {
  symbol: '$',
  format: '%s%v',
  precision: 2,
  thousand: ',',
  decimal: '.',
};
const DEFAULT_NUMBER_FORMAT: NumberFormat = { precision: 0, thousand: ',', decimal: '.' };

/** Shown instead of an unknown price, because a zero would mean that the product is free. */
const PRICE_PLACEHOLDER = '–';

function mergeFormat<Format extends NumberFormat>(defaults: Format, options: FormatOptions<Format>): Format {
  const definedOptions = Object.entries(options).filter(([, value]) => isNotNullOrUndefined(value));
  const format = { ...defaults, ...Object.fromEntries(definedOptions) };
  // Convert the number of decimal places, because some servers send it as a string.
  return { ...format, precision: Number(format.precision) };
}

function groupThousands(number: string, { thousand, decimal }: NumberFormat) {
  const [whole = '', decimals] = number.split('.');
  const groupedWhole = whole.replace(/\B(?=(\d{3})+$)/g, () => thousand);
  return decimals ? groupedWhole + decimal + decimals : groupedWhole;
}

export function formatCurrency(value: Amount, options: FormatOptions<MoneyFormat> = {}): string {
  const format = mergeFormat(DEFAULT_MONEY_FORMAT, options);
  const amount = roundAmount(value, format.precision);
  if (amount === null) return PRICE_PLACEHOLDER;
  const price = format.format.replace(/%[sv]/g, (placeholder) =>
    placeholder === '%s' ? format.symbol : groupThousands(amount.replace('-', ''), format),
  );
  return amount.startsWith('-') ? `-${price}` : price;
}

/** Formats a number. Returns "0" if the value is missing or not a number. */
export function formatNumber(value: Amount, options: FormatOptions<NumberFormat> = {}): string {
  const format = mergeFormat(DEFAULT_NUMBER_FORMAT, options);
  return groupThousands(roundAmount(value, format.precision) ?? '0', format);
}

/** Formats loyalty points. Keeps the decimals that the server sends, unless they are all zeros. */
export function parseLoyaltyPoints(value: Amount): string {
  const [whole = '', decimals = ''] = isAmount(value) ? String(value).trim().split('.') : [];
  const sign = compareAmounts(value, 0) < 0 ? '-' : '';
  const points = sign + formatNumber(whole.replace('-', ''));
  return Number.parseInt(decimals, 10) > 0 ? `${points}.${decimals}` : points;
}

const addTaxLabel = (price: string, label: string) => (__CONF__.HIDE_TAX ? price : `${price} ${label}`);

export const taxHelper = {
  labelIncl: (price = '') => addTaxLabel(price, `(${t('helpers.tax.inclTax')})`),
  labelPlus: (price = '') => addTaxLabel(price, t('helpers.tax.plusTax')),
};
