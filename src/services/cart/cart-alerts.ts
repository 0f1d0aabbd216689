import { t } from '@/core/locale';
import type { CartLineProperty } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { getSingleLineTitle } from '@/helpers/names';
import { getOrderNumber } from '@/helpers/order-labels';
import { showAlert } from '@/platform/alert';
import type { FoundCartResponse } from './cart-service';

/** Shows an alert that explains why a new cart has replaced the previous one. */
export function alertReplacedCart({ cart, outcome, notCarriedOver = [] }: FoundCartResponse) {
  if (!outcome) return;
  if (outcome.state !== 'gone' && outcome.order) {
    const title = t('screens.cart.cartOrdered', { number: getOrderNumber(outcome.order) });
    showAlert({ title, buttons: [{ text: t('ui.alert.ok') }] });
  } else if (!cart.cartLineProperties?.length && !notCarriedOver.length) {
    alertErrorMessage(t('screens.cart.cartReplaced'));
  }
}

/** Shows an alert with the products that could not be moved to the new cart. */
export function alertDroppedLines(lines: readonly CartLineProperty[] = []) {
  if (!lines.length) return;
  const titles = lines.map(({ sku }) => getSingleLineTitle(sku?.product?.title));
  alertErrorMessage(
    titles.every(Boolean)
      ? t('screens.cart.notCarriedOver', { name: titles.join(', ') })
      : t('screens.cart.someNotCarriedOver'),
  );
}
