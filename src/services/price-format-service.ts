/*
 * Formats prices with the currency data that the Redux store holds at the time of the call. Text
 * formatted before the currencies load uses the defaults of `formatCurrency`.
 */
import { stateStore } from '@/core/store';
import type { Amount } from '@/helpers/decimal';
import { formatCurrency } from '@/helpers/money';

interface PriceFormatOptions {
  /** Currency code. Defaults to the shop's first currency. */
  code?: string | null;
  /** Text to return instead of the formatted price. */
  customPriceText?: string | null;
}

export const PriceFormatService = {
  f(price: Amount, { code, customPriceText }: PriceFormatOptions = {}): string {
    if (customPriceText) return customPriceText;
    const { currencies } = stateStore.getState().currencies;
    // An unknown code selects the first currency. The final `{}` keeps the destructuring from
    // throwing while the list is empty.
    const { formatData } = currencies.find((currency) => currency.code === code) ?? currencies[0] ?? {};
    if (!formatData) return formatCurrency(price);
    return formatCurrency(price, {
      symbol: formatData.disambiguateSymbol || formatData.symbol,
      thousand: formatData.thousandsSeparator,
      decimal: formatData.decimalMark,
      precision: formatData.decimalPlaces,
      format: (formatData.symbolFirst ?? true) ? '%s%v' : '%v%s',
    });
  },
};
