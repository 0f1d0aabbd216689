import { type Amount, compareAmounts } from '@/helpers/decimal';
import { PriceFormatService } from '@/services/price-format-service';

interface LineEntry {
  title?: string | null;
  quantity?: number | null;
  unitPrice?: Amount;
}

/**
 * Formats a line's add-on or discount, such as "Cheese (+ $5.00)x2". The non-breaking space keeps the
 * surcharge on one line.
 */
export function formatLineEntry({ title, quantity, unitPrice }: LineEntry, currencyCode?: string | null) {
  const surchargeText =
    compareAmounts(unitPrice, 0) > 0
      ? `(+\u00a0${PriceFormatService.f(unitPrice, { code: currencyCode })})`
      : '';
  return `${title ?? ''} ${surchargeText}${(quantity ?? 1) > 1 ? `x${quantity}` : ''}`.trim();
}
