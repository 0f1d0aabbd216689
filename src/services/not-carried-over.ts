import { t } from '@/core/locale';
import type { CartLineProperty } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';

/** Names the products that a new cart could not take over from the old one. */
export function tellNotCarriedOver(lines: readonly CartLineProperty[] = []) {
  const titles = lines.flatMap(({ sku }) => sku?.product?.title?.replace(/\s*\|\s*/g, ' ') || []);
  if (titles.length) alertErrorMessage(t('screens.cart.notCarriedOver', { name: titles.join(', ') }));
}
