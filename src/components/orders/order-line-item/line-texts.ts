import { type Amount, compareAmounts } from '@/helpers/decimal';
import { PriceFormatService } from '@/services/price-format-service';

interface Entry {
  title?: string | null;
  quantity?: number | null;
  unitPrice?: Amount;
}

/** An add-on or a discount of a line: "Cheese (+ $5.00)x2". The surcharge never breaks across lines. */
export function entryText({ title, quantity, unitPrice }: Entry, currencyCode?: string | null) {
  const surcharge =
    compareAmounts(unitPrice, 0) > 0
      ? `(+\u00a0${PriceFormatService.f(unitPrice, { code: currencyCode })})`
      : '';
  return `${title ?? ''} ${surcharge}${(quantity ?? 1) > 1 ? `x${quantity}` : ''}`.trim();
}
