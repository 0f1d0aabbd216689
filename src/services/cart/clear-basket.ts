import { clearDineInCartItemsAction } from '@/core/actions';
import { t } from '@/core/locale';
import { stateStore } from '@/core/store';
import { alertErrorMessage } from '@/helpers/errors';

/**
 * Empties the basket after a meal. Shows an alert with the dishes that were never ordered, because the diner
 * may be waiting for them. Skips unconfirmed dishes, which may have reached the kitchen.
 */
export function clearBasket() {
  const { dispatch, getState } = stateStore;
  const { items = [] } = getState().cart.dineInCart;
  dispatch(clearDineInCartItemsAction());
  const unorderedItems = items.filter(({ parentIdentifierUuid, sentTo }) => !parentIdentifierUuid && !sentTo);
  const name = unorderedItems.flatMap(({ title }) => title || []).join(', ');
  if (name) alertErrorMessage(t('screens.cart.dineIn.notOrdered', { name }));
}
