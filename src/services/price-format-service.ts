import { stateStore } from '@/core/store';
import type { Amount } from '@/helpers/decimal';
import { formatCurrency } from '@/helpers/money';

interface Options {
  /** Code of the price's currency. Defaults to the first currency of the shop. */
  code?: string | null;
  /** Returned instead of the formatted price. */
  customPriceText?: string | null;
}

export const PriceFormatService = {
  f(price: Amount, { code, customPriceText }: Options = {}): string {
    if (customPriceText) return customPriceText;
    const { currencies } = stateStore.getState().currencies;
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
