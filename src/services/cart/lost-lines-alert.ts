import { t } from '@/core/locale';
import type { CartLineProperty } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { titleInLine } from '@/helpers/names';

/** Tells the customer which products a new cart could not take over. */
export function alertLostLines(lines: readonly CartLineProperty[] = []) {
  if (!lines.length) return;
  const titles = lines.map(({ sku }) => titleInLine(sku?.product?.title));
  alertErrorMessage(
    titles.every(Boolean)
      ? t('screens.cart.notCarriedOver', { name: titles.join(', ') })
      : t('screens.cart.someNotCarriedOver'),
  );
}
