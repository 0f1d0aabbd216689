import { t } from '@/core/locale';
import type { CartLineProperty } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { titleInLine } from '@/helpers/names';

/** Names the products that a new cart could not take over from the old one. */
export function alertLostLines(lines: readonly CartLineProperty[] = []) {
  const titles = lines.map(({ sku }) => titleInLine(sku?.product?.title)).filter(Boolean);
  if (titles.length) alertErrorMessage(t('screens.cart.notCarriedOver', { name: titles.join(', ') }));
}
