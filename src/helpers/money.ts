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
  /** "%s" stands for the symbol, "%v" for the value. */
  format: string;
}

type Options<Format> = { [Key in keyof Format]?: Format[Key] | null };

const MONEY: MoneyFormat = { symbol: '$', format: '%s%v', precision: 2, thousand: ',', decimal: '.' };
const NUMBER: NumberFormat = { precision: 0, thousand: ',', decimal: '.' };

/** Shown for an unknown price, since zero would read as free. */
const NO_PRICE = '–';

function withDefaults<Format extends NumberFormat>(defaults: Format, options: Options<Format>): Format {
  const given = Object.entries(options).filter(([, value]) => isNotNullOrUndefined(value));
  const format = { ...defaults, ...Object.fromEntries(given) };
  // A server may send the number of decimals as a text.
  return { ...format, precision: Number(format.precision) };
}

function grouped(number: string, { thousand, decimal }: NumberFormat) {
  const [whole = '', decimals] = number.split('.');
  const groups = whole.replace(/\B(?=(\d{3})+$)/g, () => thousand);
  return decimals ? groups + decimal + decimals : groups;
}

export function formatCurrency(value: Amount, options: Options<MoneyFormat> = {}): string {
  const format = withDefaults(MONEY, options);
  const amount = roundAmount(value, format.precision);
  if (amount === null) return NO_PRICE;
  const price = format.format.replace(/%[sv]/g, (sign) =>
    sign === '%s' ? format.symbol : grouped(amount.replace('-', ''), format),
  );
  return amount.startsWith('-') ? `-${price}` : price;
}

/** A value that is not a number counts as 0. */
export function formatNumber(value: Amount, options: Options<NumberFormat> = {}): string {
  const format = withDefaults(NUMBER, options);
  return grouped(roundAmount(value, format.precision) ?? '0', format);
}

/** Points keep their decimals as the server writes them, unless they are all zeros. */
export function parseLoyaltyPoints(value: Amount): string {
  const [whole = '', decimals = ''] = isAmount(value) ? String(value).trim().split('.') : [];
  const sign = compareAmounts(value, 0) < 0 ? '-' : '';
  const points = sign + formatNumber(whole.replace('-', ''));
  return Number.parseInt(decimals, 10) > 0 ? `${points}.${decimals}` : points;
}

const suffixed = (price: string, suffix: string) => (__CONF__.HIDE_TAX ? price : `${price} ${suffix}`);

export const taxHelper = {
  labelIncl: (price = '') => suffixed(price, `(${t('helpers.tax.inclTax')})`),
  labelPlus: (price = '') => suffixed(price, t('helpers.tax.plusTax')),
};
