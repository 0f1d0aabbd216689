import { t } from '@/core/locale';
import type { CartLineProperty } from '@/core/records';
import { alertErrorMessage } from '@/helpers/errors';
import { getSingleLineTitle } from '@/helpers/names';
import { getOrderNumber } from '@/helpers/order-labels';
import { showAlert } from '@/platform/alert';
import type { FoundCartReply } from './cart-service';

/** Tells a customer who had products in a cart why another one has taken its place. */
export function alertReplacedCart({ cart, outcome, notCarriedOver = [] }: FoundCartReply) {
  if (!outcome) return;
  if (outcome.state !== 'gone' && outcome.order) {
    const title = t('screens.cart.cartOrdered', { number: getOrderNumber(outcome.order) });
    showAlert({ title, buttons: [{ text: t('ui.alert.ok') }] });
  } else if (!cart.cartLineProperties?.length && !notCarriedOver.length) {
    alertErrorMessage(t('screens.cart.cartReplaced'));
  }
}

/** Tells the customer which products a new cart could not take over. */
export function alertDroppedLines(lines: readonly CartLineProperty[] = []) {
  if (!lines.length) return;
  const titles = lines.map(({ sku }) => getSingleLineTitle(sku?.product?.title));
  alertErrorMessage(
    titles.every(Boolean)
      ? t('screens.cart.notCarriedOver', { name: titles.join(', ') })
      : t('screens.cart.someNotCarriedOver'),
  );
}
